#include "news/feed_posts.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "ui/formatting.h"

namespace {

/// Who writes, and whom he may write about.
struct Post {
    const CharacterRecord &author, &other;
};

std::string Handle(const CharacterRecord& person) { return "@" + RemoveSpaces(person.charName); }

bool Ties(const Post& post, std::initializer_list<int> relations) {
    return std::ranges::any_of(relations, [&](int relation) { return post.author.charRelationship[relation] == post.other.id; });
}

bool Always(const GameState&, const Post&) { return true; }
bool WorksElsewhere(const GameState&, const Post& post) { return post.author.charFed != post.other.charFed; }
bool IsFriend(const GameState&, const Post& post) { return Ties(post, {Relation::Manager, Relation::Partner, Relation::Friend, Relation::RealFriend}); }
bool IsEnemy(const GameState&, const Post& post) { return Ties(post, {Relation::Enemy, Relation::RealEnemy}); }
bool IsHurt(const GameState&, const Post& post) { return post.author.charInjured > Injury::None; }
bool IsTired(const GameState&, const Post& post) { return post.author.charHealth < 50; }
bool IsChristmas(const GameState& game, const Post&) { return game.gamDate >= 45; }

/// What somebody may have to say; of several that come to mind he posts the last. "@" is the handle of the other.
struct Thought {
    bool (*occurs)(const GameState&, const Post&);
    const char* texts[5];  ///< one chance in eleven each
};
constexpr Thought thoughts[] = {
    {Always, {"New boots. Same old bunions.", "Does anybody know a good tailor for capes?", "I could sleep for a week. I have a day.", "Whoever took my towel: I know.", "Leg day. Pray for me."}},
    {Always, {"Airport food is a kind of training.", "My entrance music is stuck in my head. Again.", "Signed a cast, a hat and a sandwich today.", "The ropes know all my secrets.", "Lost my voice. The referee is relieved."}},
    {Always, {"My neighbour asked me if it hurts. Yes.", "Three shows, two beds, one pillow.", "I practise my pose in every shop window.", "Somebody painted my portrait on a cake.", "Ice bath. Then hot soup. Then bed."}},
    {WorksElsewhere, {"Saw @ on the other channel. Not bad!", "@ should come and work with us.", "@ wouldn't last a week over here.", "I would like to share a ring with @ one day."}},
    {IsFriend, {"Nobody has my back like @.", "Dinner is on @ tonight. He doesn't know yet.", "Proud to know @.", "Long drive with @. We sang all the way.", "@ snores, but I would miss it."}},
    {IsEnemy, {"@ knows where to find me.", "I have nothing to say about @. Not in public.", "@ parks like he wrestles.", "One of us has to go, @.", "Unfollowing @. Again."}},
    {IsHurt, {"Counting the weeks until I am back.", "The doctor says rest. The doctor is no fun.", "Can't wait to be in a ring again."}},
    {IsTired, {"Everything hurts. Even my hair."}},
    {IsChristmas, {"All I want for Christmas is a night off.", "We even work over the holidays."}},
};

std::string Write(GameState& game, const Post& post) {
    std::string text = "I have nothing to post. #Bored";
    for (const Thought& thought : thoughts) {
        const int roll = Rnd(game, 0, 10);
        if (roll < 5 && thought.texts[roll] && thought.occurs(game, post)) text = FillIn(thought.texts[roll], "@", Handle(post.other));
    }
    return text;
}

// ---- Who writes ----

int DrawSomebody(GameState& game) {
    const int slot = Rnd(game, 1, std::max(game.no_plays, 1) * 4);
    return slot <= std::min(game.no_plays, game.players.Count()) && game.players[slot].pChar > 0 ? game.players[slot].pChar : Rnd(game, 1, game.no_chars);
}

int DrawAuthor(GameState& game) {
    int author = 0;
    for (int tries = 0; tries < 1000; ++tries) {
        author = DrawSomebody(game);
        if (game.characters[author].charFed > 0 && author != game.gamChar) break;
    }
    return author;
}

int DrawOther(GameState& game, int author) {
    int other = author == game.no_chars ? 1 : author + 1;
    for (int tries = 0; tries < 1000; ++tries)
        if (const int drawn = Rnd(game, 1, game.no_chars); drawn != author) {
            other = drawn;
            break;
        }
    const int relation = Rnd(game, -1, 10);
    if (relation <= 0 && author != game.gamChar) return game.gamChar;
    const int tied = relation <= 6 ? game.characters[author].charRelationship[std::max(relation, 1)] : 0;
    return tied > 0 ? tied : other;
}

}  // namespace

int ComposePost(GameState& game, Picture& picture) {
    constexpr double letterWidth = 8.6;
    picture.Child("PortraitBG").frame = Rnd(game, 1, 9);
    const int author = DrawAuthor(game);
    const CharacterRecord& person = game.characters[author];
    picture.SetText("Name", person.charName);
    Picture& handle = picture.Child("At");  // stands behind the name, however long it is
    handle.x = static_cast<double>(person.charName.size()) * letterWidth + 14;
    handle.SetText("Handle", Handle(person));
    picture.SetText("Message", Write(game, {person, game.characters[DrawOther(game, author)]}));
    return author;
}
