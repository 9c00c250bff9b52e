/*
 * Fills one picture of the feed: ComposePost draws an author, then somebody to write about, and
 * Write finds the text. A slot above 0 marks somebody drawn from the cast of the match, which
 * changes the odds and the wording. In Write a later step may replace the text of an earlier one,
 * so their order is their precedence. Templates are completed from the words table, which reads a
 * Post with the records of both people.
 */
#include "news/feed_posts.h"

#include "career/dates.h"
#include "career/ratings.h"
#include "career/titles.h"
#include "characters/names.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "news/feed_thoughts.h"
#include "news/wording.h"
#include "stage/text_field.h"

namespace {

std::string Handle(const CharacterRecord& person) { return "@" + RemoveSpaces(person.charName); }

// ---- Filling in ----

const FederationRecord& HouseOf(const Post& post, const CharacterRecord& person) { return post.game.feds[person.House()]; }
std::string BossOf(const Post& post, const CharacterRecord& person) {
    const int booker = FindBooker(post.game, person.House());
    return booker > 0 ? post.game.characters[booker].charName : "the boss";
}

// {he}, {He} and {his} speak of the other person; weeks, age, height and injury are the author's.
constexpr Word<Post> words[] = {
    {"{weeks}", [](const Post& post) { return CountWeeks(post.author.charContract); }},
    {"{pay}", [](const Post& post) { return DisplayFigure(post.author.charSalary); }},
    {"{otherpay}", [](const Post& post) { return DisplayFigure(post.other.charSalary); }},
    {"{age}", [](const Post& post) { return std::to_string(CareerAge(post.game, post.author.id)); }},
    {"{height}", [](const Post& post) { return DescribeHeight(post.author.charScale[0]); }},
    {"{injury}", [](const Post& post) { return std::string(injuryWords[post.author.charInjured]); }},
    {"{hurtweeks}", [](const Post& post) { return CountWeeks(post.author.charInjuryTime); }},
    {"{fed}", [](const Post& post) { return HouseOf(post, post.author).fedName; }},
    {"{otherfed}", [](const Post& post) { return HouseOf(post, post.other).fedName; }},
    {"{booker}", [](const Post& post) { return BossOf(post, post.author); }},
    {"{otherbooker}", [](const Post& post) { return BossOf(post, post.other); }},
    {"{city}", [](const Post& post) { return HouseOf(post, post.author).fedCity[post.game.arenaBackground]; }},
    {"{he}", [](const Post& post) { return ForGender(post.other, "he", "she"); }},
    {"{He}", [](const Post& post) { return ForGender(post.other, "He", "She"); }},
    {"{his}", [](const Post& post) { return ForGender(post.other, "his", "her"); }},
    {"{other}", [](const Post& post) { return post.other.charName; }},
    {"@", [](const Post& post) { return Handle(post.other); }}};

// ---- What comes to mind ----

void Think(GameState& game, const Post& post, std::span<const Thought> thoughts, std::string& text) {
    for (const Thought& thought : thoughts) {
        if (!thought.occurs(post)) continue;
        // A roll that no idea carries leaves the text alone, so a higher last makes the thought
        // rarer. lastInMatch takes its place when the other comes from the match.
        const int roll = Rnd(game, 0, post.otherSlot > 0 && thought.lastInMatch > 0 ? thought.lastInMatch : thought.last);
        const char* found = nullptr;
        // Of several ideas with the same roll the last one that holds wins, so a special idea
        // belongs behind a general one.
        for (const Idea& idea : thought.ideas)
            if (idea.text && idea.roll == roll && (!idea.holds || idea.holds(post))) found = idea.text;
        if (found) text = Complete(found, words, post);
    }
}

/// Everybody is a critic.
void RateMatch(GameState& game, const Post& post, std::string& text) {
    constexpr const char* verdicts[] = {"", "was a disaster!", "was pathetic.", "was depressing.", "was disappointing.", "could have been better.", "wasn't bad.",
                                        "was quite impressive.", "was great!", "was awesome!", "was the best ever!"};
    constexpr const char* stars[] = {"", "ZERO", "*", "*1/2", "**", "**1/2", "***", "***1/2", "****", "****1/2", "*****"};
    int rating = Rnd(game, 1, 10);
    if (game.matchRated > 0) rating = GetMatchRating(game.entTotal);
    // Roll 0 gives a verdict, 1 does so too if the other was in the match, 2 gives stars, and
    // higher ones keep the text. In Booker mode the roll ends at 10 instead of 20, so matches are
    // judged about twice as often.
    const int roll = Rnd(game, 0, game.gamMode == Career::Booker ? 10 : 20);
    const bool isWrestlers = post.otherSlot > 0 && post.otherSlot <= game.no_wrestlers;
    if (roll == 0 || (roll == 1 && post.otherSlot > 0)) text = (isWrestlers ? "That " + Handle(post.other) + " match " : std::string("That match ")) + verdicts[rating];
    if (roll != 2) return;
    // The stars stray up to two steps from the rating: 5 - 2 = 3 reads one and a half stars, while
    // 9 + 2 = 11 is held at 10, five stars.
    rating = std::clamp(rating + Rnd(game, -2, 2), 1, 10);
    text = (isWrestlers ? "I give the " + Handle(post.other) + " match " : std::string("I rate that match ")) + stars[rating];
}

void EnvyChampion(GameState& game, const Post& post, std::string& text) {
    constexpr const char* virtues[] = {"", "popular", "strong", "skilful", "agile", "fit", "tough", "reliable"};
    if (TitleHolder(game, post.other.id) == Belt::None) return;
    const int stat = Rnd(game, Stat::Popularity, Stat::Happiness);
    // The author must be strictly better at the drawn stat. virtues is indexed by that stat, so
    // its order has to follow Stat.
    if (post.other.charStat[stat] >= post.author.charStat[stat]) return;
    const std::string fault = stat == Stat::Happiness ? "is too miserable" : std::string("isn't ") + virtues[stat] + " enough";
    text = Handle(post.other) + " " + fault + " to be a champion!";
}

std::string Write(GameState& game, const Post& post) {
    std::string text = "I have nothing to post. #Bored";
    Think(game, post, ThoughtsOnLife(), text);
    if (post.otherSlot > 0 && post.other.charFed == Fed::Legends) return text;  // nobody judges how a man fought who has died of it
    Think(game, post, ThoughtsOnMatch(), text);
    RateMatch(game, post, text);
    EnvyChampion(game, post, text);
    Think(game, post, ThoughtsOnChampions(), text);
    return text;
}

// ---- Who writes, and about whom ----

struct Person {
    int character = 0, slot = 0;
};

/// Now and then somebody of the match that is over; 0 when it is not.
int DrawSlot(GameState& game, int outOf) {
    const int slot = Rnd(game, 1, std::max(game.no_plays, 1) * outOf);
    // With 8 men and outOf 4 the draw runs from 1 to 32 and 1 to 8 are hits, one chance in four.
    // With no men nothing hits.
    return slot <= std::min(game.no_plays, game.players.Count()) && game.players[slot].pChar > 0 ? slot : 0;
}

Person DrawAuthor(GameState& game) {
    Person author;
    for (int tries = 0; tries < mostTries; ++tries) {
        author.character = Rnd(game, 1, game.no_chars);
        author.slot = DrawSlot(game, 4);
        if (author.slot > 0) author.character = game.players[author.slot].pChar;
        // Character and slot are drawn anew together, so they belong to the same person. After
        // mostTries draws the last pair stands, even if it fails this test.
        if (game.characters[author.character].charFed > Fed::Legends && author.character != game.gamChar) break;
    }
    return author;
}

Person DrawOther(GameState& game, const Person& author) {
    // The next number, or 1 after the last, is the fallback in case the draws below keep hitting
    // the author.
    Person other{author.character == game.no_chars ? 1 : author.character + 1};
    for (int tries = 0; tries < mostTries; ++tries)
        if (const int drawn = Rnd(game, 1, game.no_chars); drawn != author.character) {
            other.character = drawn;
            break;
        }
    // Of the twelve rolls, -1 and 0 choose gamChar, 1 to RealEnemy choose somebody the author is
    // tied to if that place is filled, and the rest keep the character drawn above.
    const int relation = Rnd(game, -1, 10);
    if (relation <= 0) other.character = game.gamChar;
    else if (const int tied = relation <= Relation::RealEnemy ? game.characters[author.character].charRelationship[relation] : 0; tied > 0) other.character = tied;
    const int slot = DrawSlot(game, author.slot > 0 ? 2 : 4);
    // A man drawn from the match overrides the choices above. If none is drawn the slot stays 0,
    // even when the chosen character did take part.
    if (slot > 0 && slot != author.slot && game.players[slot].pChar != author.character) other = {game.players[slot].pChar, slot};
    return other;
}

// ---- The post ----

/// The handle stands behind the name, however long that is; where no room is left it stays away.
void PlaceHandle(GameState& game, Picture& post, const std::string& name) {
    constexpr double nameSize = 17, gap = 9, latest = 225;
    TextField ruler(game);
    ruler->text = name;
    ruler->size = nameSize * std::min(game.resX, game.resY);
    ruler->visible = false;
    Picture& handle = post.Child("At");
    // At resX 2 a name measuring 300 takes 150, and the gap puts the handle at 159. One measuring
    // 440 would put it at 229, past 225, so it is hidden.
    handle.x = ruler->Width() / game.resX + gap;
    handle.visible = handle.x < latest;
}

}  // namespace

int ComposePost(GameState& game, Picture& picture) {
    picture.Child("PortraitBG").frame = Rnd(game, 1, 9);
    const Person author = DrawAuthor(game), other = DrawOther(game, author);
    const CharacterRecord& person = game.characters[author.character];
    picture.SetText("Name", person.charName);
    picture.Child("At").SetText("Handle", Handle(person));
    PlaceHandle(game, picture, person.charName);
    // The slots go along with the records, since Think and RateMatch tell by otherSlot whether the
    // other was in the match.
    picture.SetText("Message", Write(game, {game, person, game.characters[other.character], author.slot, other.slot}));
    return author.character;
}
