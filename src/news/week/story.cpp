/*
 * Turns the entries of a story's row into steps, functions that work on one News and answer
 * whether the story still stands. The Take functions sort entries by their type, finders set
 * news.who or news.other, and the remaining steps fill the page or change the person it is about.
 * Because the steps share that one News, whoever a finder has set is the one that later steps and
 * words speak of. The steps of Place, With and If can end a story and do not touch the page
 * themselves, while those built with Always can use it and answer true.
 */
#include "news/week/story.h"

#include "career/dates.h"
#include "characters/names.h"
#include "characters/stats.h"
#include "moves/move_names.h"
#include "news/pages.h"

namespace Weekly {

namespace {

/// A step that cannot fail, once there is a page.
template <class Act>
Step Always(Act act) {
    // The comma throws away what the act returns, so functions without a result fit as well.
    return {[act](News& news) { return act(news), true; }};
}

const FederationRecord& HouseOf(const News& news, const CharacterRecord& person) { return news.game.feds[person.House()]; }
// Somebody with id 0 is nobody and gets an empty name.
std::string NameOf(const CharacterRecord& person) { return person.id > 0 ? person.charName : ""; }

// The braces belong to the mark, so {he} is not found inside {other.he}, and {he} and {He} are
// separate words.
constexpr Word<News> commonWords[] = {
    {"{name}", [](const News& news) { return NameOf(news.Person()); }},
    {"{he}", [](const News& news) { return ForGender(news.Person(), "he", "she"); }},
    {"{He}", [](const News& news) { return ForGender(news.Person(), "He", "She"); }},
    {"{his}", [](const News& news) { return ForGender(news.Person(), "his", "her"); }},
    {"{himself}", [](const News& news) { return ForGender(news.Person(), "himself", "herself"); }},
    {"{His}", [](const News& news) { return ForGender(news.Person(), "His", "Her"); }},
    {"{him}", [](const News& news) { return ForGender(news.Person(), "him", "her"); }},
    {"{age}", [](const News& news) { return std::to_string(CareerAge(news.game, news.who)); }},
    {"{born}", [](const News& news) { return std::to_string(BirthYear(news.game, news.who)); }},
    {"{year}", [](const News& news) { return std::to_string(news.game.gamYear); }},
    {"{injury}", [](const News& news) { return std::string(injuryWords[news.Person().charInjured]); }},
    {"{weeks}", [](const News& news) { return std::to_string(news.Person().charInjuryTime); }},
    {"{contract}", [](const News& news) { return std::to_string(news.Person().charNewContract); }},
    {"{other}", [](const News& news) { return NameOf(news.Other()); }},
    {"{other.he}", [](const News& news) { return ForGender(news.Other(), "he", "she"); }},
    {"{other.his}", [](const News& news) { return ForGender(news.Other(), "his", "her"); }},
    {"{other.him}", [](const News& news) { return ForGender(news.Other(), "him", "her"); }},
    {"{other.fed}", [](const News& news) { return HouseOf(news, news.Other()).fedName; }},
    {"{player}", [](const News& news) { return news.game.characters[news.game.gamChar].charName; }},
    {"{fed}", [](const News& news) { return HouseOf(news, news.Person()).fedName; }},
    {"{oldfed}", [](const News& news) { return news.game.feds[news.Person().charOldFed].fedName; }},
    {"{house}", [](const News& news) { return news.House().fedName; }},
    {"{ratings}", [](const News& news) { return std::to_string(news.House().fedPop) + "%"; }},
    {"{banned}", [](const News& news) { return MoveName(news.House().fedBannedMove); }},
    {"{first}", [](const News& news) { return news.House().fedBeltName[Title::World]; }},
    {"{second}", [](const News& news) { return news.House().fedBeltName[Title::Inter]; }}};

std::string FillGaps(std::string text, const News& news) {
    const auto fill = [&](const Word<News>& word) {
        // A word is worked out only if its mark occurs, so a story need not have valid data for
        // words it never uses.
        if (text.find(word.mark) != std::string::npos) text = FillIn(text, word.mark, word.says(news));
    };
    // The story's own words go first, so the text they bring in may contain common marks, which
    // are filled afterwards.
    for (const Word<News>& word : news.story.words) fill(word);
    for (const Word<News>& word : commonWords) fill(word);
    return text;
}

// The member pointer lets the same code set either who or other. If nobody is needed, a 0 is
// stored and the story goes on.
Step Place(Finder find, bool needed, int News::*place) {
    const auto found = [=](News& news) {
        news.*place = find(news);
        return !needed || news.*place > 0;
    };
    return {found, true};
}

}  // namespace

// ---- What a row is made of ----

void Story::Take(const char* title) {
    // A single title stays the subline. When a second one comes, the first moves up to the
    // headline.
    if (const char* first = subline.each[0]) headline = first;
    subline = title;
}

void Story::Take(Deed deed) { steps.push_back(Always(deed)); }

void Story::Take(Stand stand) {
    steps.push_back(Always([=](News& news) {
        auto& ways = news.Page().eDir;
        // The second person takes over whatever direction the first already has. In the other
        // stands the two get opposite signs: Facing gives 1 and -1, the remaining one -1 and 1.
        if (stand == SideBySide) ways[2] = ways[1];
        else ways[1] = stand == Facing ? 1 : -1, ways[2] = -ways[1];
    }));
}

void Story::Take(Clothes clothes) {
    steps.push_back(Always([=](News& news) {
        auto& worn = news.Page().eCostume;
        // Each test names the one case that leaves this person's clothes alone, so any other value
        // dresses both.
        if (clothes != CasualSecond) worn[1] = CostumeKind::Casual;
        if (clothes != CasualFirst) worn[2] = CostumeKind::Casual;
    }));
}

void Story::Take(Sound sound) {
    steps.push_back(Always([=](News& news) { news.Page().eReaction = static_cast<int>(sound); }));
}

Step About(Finder find) { return Place(find, true, &News::who); }
Step With(Finder find) { return Place(find, true, &News::other); }
Step PerhapsWith(Finder find) { return Place(find, false, &News::other); }
Step With(int tie) {
    // The tie is looked up from the person the story is about at that moment, so an About in the
    // same row has to come earlier.
    return {[=](News& news) { return (news.other = news.Person().charRelationship[tie]) > 0; }, true};
}
Step If(Test test) {
    return {[=](News& news) { return test(news); }, true};
}

Step Write(std::vector<const char*> texts, std::function<bool(News&)> applies) {
    return Always([=](News& news) {
        NewsArticle& page = news.Page();
        // A text on the page means that an earlier Write has applied, and this one then changes
        // nothing. Without a condition it applies to everybody.
        if (!page.eText.empty() || (applies && !applies(news))) return;
        page.eHeadline = FillGaps(news.story.headline, news);
        page.eSubline = FillGaps(ChooseTitle(news.game, page, news.story.subline), news);
        page.eText = FillGaps(ChooseText(news.game, page, texts), news);
    });
}

Step Change(int stat, int least, int most) {
    // With equal limits the amount is fixed and no random number is drawn. It is added to the new
    // value, so several changes in one story add up.
    return Always([=](News& news) { news.Person().charNewStat[stat] += least == most ? least : Rnd(news.game, least, most); });
}
Step Health(int value) {
    // Replaces the new health, unlike Change, which adds.
    return Always([=](News& news) { news.Person().charNewHealth = value; });
}
Step InPose(int number) {
    return Always([=](News& news) { news.Page().eAnim[1] = number; });
}

// ---- What several stories need ----

bool IsPlayer(const News& news, int character) { return character == news.game.gamChar; }
bool IsHeel(const News& news) { return news.Person().charHeel == Alignment::Heel; }
bool IsElsewhere(const News& news) { return news.Other().charFed != news.Person().charFed; }
// Somebody in his last week of injury no longer counts: 1 gives false, 2 gives true.
bool IsAwayForWeeks(const News& news) { return news.Person().charInjuryTime > 1; }

void ChangeOther(CharacterRecord& other, int stat, int by) {
    // Both values move together, so the difference between them stays the same until the limits
    // are applied: 60 and 62 changed by -2 become 58 and 60.
    other.charStat[stat] += by;
    other.charNewStat[stat] += by;
    CheckStatLimits(other);
}

}  // namespace Weekly
