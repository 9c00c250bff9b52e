/*
 * Writes a page about an event from the table of stories. WriteStory lets FindStory choose the
 * story, picks one of its titles and texts, and has the braces filled from the word table, whose
 * functions read the Subject. TextsFor first takes out jokes that need a crowd when the hall was
 * empty. FindOther supplies both the word {other} and the second person on the page, so text and
 * picture agree. The page must already carry its event, and without a story it is left untouched.
 */
#include "news/match_stories.h"

#include <algorithm>
#include <cctype>

#include "arena/prop_kinds.h"
#include "career/dates.h"
#include "characters/names.h"
#include "characters/stats.h"
#include "core/game_state.h"
#include "moves/move_names.h"
#include "news/pages.h"
#include "news/tales.h"
#include "news/wording.h"

namespace {

const FederationRecord& House(const Subject& who) { return who.game.feds[who.person.House()]; }
// Character 0 stands for nobody, so an empty place in a pair of champions still yields a word.
std::string NameOf(const Subject& who, int character) { return character > 0 ? who.game.characters[character].charName : "nobody"; }

std::string TellRise(const Subject& who) {
    // Undoes the coding of Learn: an event 3 below statRose means stat 3. The clamp keeps a
    // foreign event from reaching outside the stats.
    const int stat = std::clamp(Tale::statRose - who.person.charEvent, 0, 8);
    const std::string value = std::to_string(who.person.charNewStat[stat]) + "%";
    return who.person.charName + "'s " + StatWord(stat) + " has risen to " + value + " after participating in that match.";
}

std::string NamePair(const Subject& who, const ListFrom1<int, 5>& champions) {
    return NameOf(who, champions[Title::TagOne]) + " and " + NameOf(who, champions[Title::TagTwo]);
}

/// A story's second person: the tie that it is about, or the other half of a team.
int FindOther(const Subject& who) {
    const auto& ties = who.person.charRelationship;
    // Picks the place where he is not: if he is TagOne it takes TagTwo, otherwise TagOne. After a
    // loss the old champions are asked, since the new ones are no longer his team.
    const auto otherOf = [&](const ListFrom1<int, 5>& champions) { return champions[champions[Title::TagOne] == who.person.id ? Title::TagTwo : Title::TagOne]; };
    switch (who.person.charEvent) {
        case Tale::MakesFriend: return ties[Relation::RealFriend];
        case Tale::MakesEnemy: return ties[Relation::RealEnemy];
        case Tale::TagTitles + Tale::asLoser: return otherOf(House(who).fedOldChamp);
        case Tale::TagTitles: return otherOf(House(who).fedChamp);
        default: return 0;
    }
}

/// Whatever he carries to the ring.
std::string DescribeProduct(const Subject& who) {
    if (who.person.charProp == 0) return "a product";
    std::string name = weaponKinds[who.person.charProp].weapName;
    // The detour through unsigned char is needed because std::tolower is undefined for negative
    // values, which a plain char may have.
    std::ranges::transform(name, name.begin(), [](unsigned char letter) { return static_cast<char>(std::tolower(letter)); });
    return "the " + name;
}

/// For which they fought.
std::string NameBelt(const Subject& who) {
    const int stake = who.game.matchReward;
    // Tag belts have no entry of their own among the names. The clamp gives a name even when no
    // title was at stake.
    return stake == Reward::Tags ? "Tag" : House(who).fedBeltName[std::clamp<int>(stake, Title::World, Title::Inter)];
}

// A word with a capital is an entry of its own, for the start of a sentence. {rise} is a complete
// sentence with the name already in it. A new word needs nothing but a row here, and its function
// must cope with a Subject whose body belongs to nobody.
constexpr Word<Subject> words[] = {
    {"{rise}", TellRise},
    {"{name}", [](const Subject& who) { return who.person.charName; }},
    {"{he}", [](const Subject& who) { return ForGender(who.person, "he", "she"); }},
    {"{He}", [](const Subject& who) { return ForGender(who.person, "He", "She"); }},
    {"{his}", [](const Subject& who) { return ForGender(who.person, "his", "her"); }},
    {"{His}", [](const Subject& who) { return ForGender(who.person, "His", "Her"); }},
    {"{him}", [](const Subject& who) { return ForGender(who.person, "him", "her"); }},
    {"{age}", [](const Subject& who) { return std::to_string(CareerAge(who.game, who.person.id)); }},
    {"{born}", [](const Subject& who) { return std::to_string(BirthYear(who.game, who.person.id)); }},
    {"{year}", [](const Subject& who) { return std::to_string(who.game.gamYear); }},
    {"{injury}", [](const Subject& who) { return std::string(injuryWords[who.person.charInjured]); }},
    {"{weeks}", [](const Subject& who) { return std::to_string(who.person.charInjuryTime); }},
    {"{away}", [](const Subject& who) { return std::to_string(who.person.charVacant); }},
    {"{falls}", [](const Subject& who) { return std::to_string(who.body.pFalls); }},
    {"{other}", [](const Subject& who) { return NameOf(who, FindOther(who)); }},
    {"{product}", DescribeProduct},
    {"{client}", [](const Subject& who) { return NameOf(who, who.game.players[who.body.pClient].pChar); }},
    {"{fed}", [](const Subject& who) { return House(who).fedName; }},
    {"{oldfed}", [](const Subject& who) { return who.game.feds[who.person.charOldFed].fedName; }},
    {"{move}", [](const Subject& who) { return MoveName(House(who).fedBannedMove); }},
    {"{belt}", NameBelt},
    {"{first}", [](const Subject& who) { return House(who).fedBeltName[Title::World]; }},
    {"{second}", [](const Subject& who) { return House(who).fedBeltName[Title::Inter]; }},
    {"{champions}", [](const Subject& who) { return NamePair(who, House(who).fedChamp); }},
    {"{losers}", [](const Subject& who) { return NamePair(who, House(who).fedOldChamp); }}};

const Story* FindStory(const Subject& who, int event) {
    const Story* found = nullptr;
    // The loop goes on after a hit, because the last story that applies wins: general ones stand
    // first in the table, special ones after them.
    for (const Story& story : MatchStories())
        if (story.event == event && (!story.applies || story.applies(who))) found = &story;
    return found;
}

/// Of an empty hall no joke is told that needs people in it.
bool NeedsCrowd(std::string_view text) {
    // Parts of words are enough, so "seat" also finds "seats". Capitals matter, which is why "row
    // " stands here twice.
    constexpr std::string_view crowd[] = {"crowd", "cheer", "fans", "row ", "Row ", "seat", "hall", "popcorn", "encore"};
    return std::ranges::any_of(crowd, [&](std::string_view word) { return text.find(word) != text.npos; });
}

std::vector<const char*> TextsFor(const GameState& game, const Story& story) {
    // Unused places in the array are null and end the list. With all eight filled the search runs
    // to the end of the array, which is right too.
    const std::vector<const char*> all(story.texts, std::ranges::find(story.texts, nullptr));
    std::vector<const char*> texts = all;
    if (game.arenaCrowd <= 0) std::erase_if(texts, NeedsCrowd);
    // If each of the texts needs a crowd, they all come back: an unfitting joke is better than an
    // empty page.
    return texts.empty() ? all : texts;
}

}  // namespace

void WriteStory(GameState& game, NewsArticle& page, const Subject& who) {
    const Story* story = FindStory(who, page.eEvent);
    if (!story) return;
    // Without a headline of its own the story leaves the one that the page already has.
    if (story->headline) page.eHeadline = Complete(story->headline, words, who);
    page.eSubline = Complete(ChooseTitle(game, page, story->subline), words, who);
    page.eText = Complete(ChooseText(game, page, TextsFor(game, *story)), words, who);
    page.eReaction = story->reaction;
    // A pose of 0 means none and keeps the page's animation, while the reaction above is copied
    // even when it is 0.
    if (story->pose > 0) page.eAnim[1] = story->pose;
    if (const int other = FindOther(who); other > 0) {
        page.eChar[2] = other;
        page.eDir[1] = 1, page.eDir[2] = -1;
    }
}
