/*
 * Shows six posts one after another and goes on when the reader has seen them. SetUpFeed composes
 * them all beforehand, because a joke is compared with the earlier ones and the text size must
 * suit the whole set; FeedScreen then merely uncovers them. game.foc counts the posts shown and
 * postTim runs up to the moment when the next is due. Pressing brings the next post early or,
 * after the last, ends the screen through game.go.
 */
#include "career/desk/feed_screen.h"

#include <algorithm>

#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/scene_cast.h"
#include "news/feed_posts.h"
#include "ui/controls/controllers.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int no_posts = 6, due = 50;

struct FeedView : ScreenMemory {
    Clip background;
    ListFrom1<Clip, no_posts> gPost;
    ListFrom1<int, no_posts> framesShown;
    // Starts close to due, so the first post comes after 5 frames. ShowNext sets it back to 35,
    // which leaves 15 between the others.
    int postTim = 45;
    Clip mark;  ///< once all have spoken, it asks for a press
};

bool HasPage(const GameState& game) { return !game.linkSocial.empty(); }  // else there is nobody to follow
double HeightOf(int post) { return 40 + 64 * (post - 1); }

/// A joke stays the same when only the name in it is another.
bool AreAlike(const std::string& one, const std::string& other) {
    constexpr std::ptrdiff_t enough = 20;
    // Twenty equal letters at the beginning or at the end are enough, so a name that differs in
    // the middle or at one end does not hide a repeated joke. Texts shorter than that, such as
    // most names, are alike only when they are equal. Both searches stop at the end of the shorter
    // text.
    const auto begins = std::ranges::mismatch(one, other).in1 - one.begin();
    const auto ends = std::mismatch(one.rbegin(), one.rend(), other.rbegin(), other.rend()).first - one.rbegin();
    return one == other || std::max(begins, ends) >= enough;
}

// Looks only at posts before this one, which therefore must have been composed already. SetUpFeed
// goes through them in order.
bool IsRepeated(FeedView& view, int post, const char* part) {
    for (int earlier = 1; earlier < post; ++earlier)
        if (AreAlike(view.gPost[earlier]->Text(part).text, view.gPost[post]->Text(part).text)) return true;
    return false;
}

/// Six people with something of their own to say, as far as there are so many.
int Compose(GameState& game, FeedView& view, int post) {
    int author = ComposePost(game, *view.gPost[post]);
    // After 20 further tries the last post stays even if it repeats another, so the loop ends when
    // there are too few people or jokes. The author is taken anew each time, as ComposePost writes
    // over the picture and the portrait must belong to the words that remain.
    for (int tries = 0; tries < 20 && (IsRepeated(view, post, "Name") || IsRepeated(view, post, "Message")); ++tries) author = ComposePost(game, *view.gPost[post]);
    return author;
}

void AddPost(GameState& game, FeedView& view, int post) {
    view.gPost[post] = PlacePicture(game, "Post", 300, HeightOf(post));
    const int author = Compose(game, view, post);
    LoadPortrait(game, post, author, game.characters[author].charRole, (300 - 252) * game.resX, (HeightOf(post) + 15) * game.resY, 1);
    // The first post's portrait gets depth 6 and the last one's 1. The mark that asks for a press
    // is given 7, above them all.
    game.menuPortrait[post]->depth = no_posts + 1 - post;  // a chin lies over the hair below it
    view.gPost[post]->Child("Follow").visible = HasPage(game);
    view.gPost[post]->visible = game.menuPortrait[post]->visible = false;
}

// Needs all six posts composed, since one size is chosen for the whole feed and a later post might
// be the longest.
void WriteAlike(GameState& game, FeedView& view) {
    constexpr double drawn = 16.5, least = 13.5, room = 377;  // longer ones break
    std::vector<std::string> messages;
    for (const Clip& post : view.gPost.values) messages.push_back(post ? post->Text("Message").text : "");
    const double size = std::max(SizeForAll(game, messages, drawn, room), least);
    for (int post = 1; post <= no_posts; ++post) view.gPost[post]->Text("Message").size = size;
}

/// The post whose button was clicked, 0 none.
int FollowedPost(const GameState& game) {
    if (!HasPage(game) || game.cClick <= 0 || !Reached(game.cMouseSX, 530 * game.resX, Whole(50 * game.resX))) return 0;
    // Only posts already shown can be followed. Rows lie 64 units apart and the reach is 20, so no
    // click can belong to two of them.
    for (int post = 1; post <= game.foc; ++post)
        if (Reached(game.cMouseSY, HeightOf(post) * game.resY, Whole(20 * game.resY))) return post;
    return 0;
}

void Follow(GameState& game, Picture& post) {
    ProduceSound(game, sClick);
    game.keytim = 10;
    // From here FeedScreen counts downwards and leaves once gotim is below -10, ten frames later
    // with this one included. That leaves time to see the button vanish.
    game.gotim = -1;  // it leaves in a moment
    post.Child("Follow").visible = false;
    game.OpenAddress(game.linkSocial);
}

void TakeInput(GameState& game, FeedView& view) {
    if (!GoesOn(game)) return;
    // Comes first, so that a click on the button does not also bring the next post or end the
    // screen.
    if (const int post = FollowedPost(game)) return Follow(game, *view.gPost[post]);
    if (game.foc >= no_posts) {
        ProduceSound(game, sProceed);
        game.go = 1;
    } else if (view.postTim < due) {
        // TakeInput runs before ShowNext, so the post that is made due here appears in the same
        // frame.
        view.postTim = due;
        game.keytim = 5;
        ForgetPresses(game);  // one that is held brings one post
    }
}

void ShowNext(GameState& game, FeedView& view) {
    if (view.postTim < due || game.foc >= no_posts) return;
    ProduceSound(game, sBrowse);
    game.foc += 1;
    view.postTim = 35;
    game.keytim = 5;
    view.gPost[game.foc]->visible = game.menuPortrait[game.foc]->visible = true;
}

/// A post pops out of its author's head.
void PopUp(const GameState& game, FeedView& view) {
    constexpr double sizes[] = {0.9, 0.97, 1.02, 1};
    for (int post = 1; post <= game.foc; ++post) {
        // The counter rises after it is read: 0.9, 0.97, 1.02, and from the fourth frame on the
        // last size, 1.
        const double size = sizes[std::min(view.framesShown[post]++, 3)];
        view.gPost[post]->scaleX = size * game.resX;
        view.gPost[post]->scaleY = size * game.resY;
    }
}

}  // namespace

void SetUpFeed(GameState& game) {
    StartScreen(game);
    auto& view = game.Own<FeedView>();
    view.background = PlacePicture(game, "FeedBG", 0, 0);
    game.foc = 0;
    for (int post = 1; post <= no_posts; ++post) AddPost(game, view, post);
    WriteAlike(game, view);
    view.mark = PlacePicture(game, "GoesOnMark", 562, 375);
    view.mark->depth = no_posts + 1;
    view.mark->visible = false;
    LoadTextFields(game, 0);
}

void FeedScreen(GameState& game) {
    auto& view = game.Own<FeedView>();
    view.postTim += 1;
    TakeInput(game, view);
    ShowNext(game, view);
    PopUp(game, view);
    AskForPress(game, *view.mark, 562 * game.resX, 375 * game.resY, game.foc >= no_posts);
    // gotim moves away from 0 on either side: upwards as a plain frame count, downwards once
    // Follow has made it negative.
    game.gotim += game.gotim < 0 ? -1 : 1;
    if (game.gotim < -10) game.go = 1;
    CountDown(game.keytim);
    if (game.go == 0) return;
    // A wrestler sees his accounts after the feed; the other modes return to the calendar.
    game.screen = game.gamMode == Career::Wrestler ? Screen::Finances : Screen::Calendar;
    LeaveScreen(game);
}

void TearDownFeed(GameState& game) { GivePreparedMatchBack(game); }
