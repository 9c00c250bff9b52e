/*
 * Raises one story of the week and lists the pages it can turn into. RaiseNews offers the story to
 * one person after another until AddEvent takes one. ReadNews does this with 40 seeds, in both
 * careers by turns, and keeps each wording once. A new wording is raised a second time to see what
 * it changes, and World puts the game's people, career and news back between the runs.
 */
#include "newsroom.h"

#include <algorithm>
#include <cctype>
#include <set>

#include "changes.h"
#include "characters/stats.h"
#include "news/articles.h"
#include "news/wording.h"

namespace {

/// The player, his booker or his champion where a story is about one of these; then everybody in the house, beginning anywhere.
std::vector<int> WhoMayBeMeant(GameState& game, int event) {
    const FederationRecord& house = game.feds[game.fed];
    const bool aboutPlayer = event >= 400 || event == 311 || event == 312, aboutChampion = event >= 227 && event <= 229;
    // At gamDate 10 this is the opponent of week 11, and nobody else is tried.
    if (event == 405) return {game.gamOpponent[game.gamDate + 1]};
    // The first place goes to whom the number points at: 228 the World champion, 250 the booker,
    // 150 nobody, a 0 that is erased below.
    std::vector<int> people{event == 310 ? game.eFatality : aboutPlayer ? game.gamChar : event >= 200 ? aboutChampion ? house.fedChamp[Title::World] : house.fedBooker : 0};
    people.insert(people.end(), house.fedRoster.begin() + 1, house.fedRoster.end());
    // The first place stays put while the roster turns: 1 2 3 4 with a draw of 2 is tried as 3 4 1
    // 2.
    std::rotate(people.begin() + 1, people.begin() + 1 + game.random.Below(house.fedSize), people.end());
    const auto isNobody = [&](int person) { return person == 0 || (event < 80 && person == game.gamChar); };
    std::erase_if(people, isNobody);
    return people;
}

/// Who held the titles, and which houses stood first and last.
void RememberLastWeek(GameState& game) {
    FederationRecord& house = game.feds[game.fed];
    house.fedOldChamp = house.fedChamp;
    // The house itself and the legends make way for another of the houses 1 to 6: house 1 gives 2,
    // house 6 gives 1.
    for (int* place : {&game.fedOldLeader, &game.fedOldLoser})
        if (*place == Fed::Legends || *place == game.fed) *place = game.fed % 6 + 1;
}

// Holds copies of three parts of the game. What a story writes elsewhere is not put back by this,
// so such a part would have to be added here.
struct World {
    CharactersState people;
    CareerState career;
    NewsState news;
    explicit World(const GameState& game) : people(game), career(game), news(game) {}
    void PutBack(GameState& game) const {
        static_cast<CharactersState&>(game) = people;
        static_cast<CareerState&>(game) = career;
        static_cast<NewsState&>(game) = news;
    }
};

/// What the page will have moved when it has been read.
void CarryOverAtOnce(CharacterRecord& person) {
    // FactsOf reads charStat, so a change in charNewStat would not show without this step.
    person.charStat = person.charNewStat;
    person.charHealth = person.charNewHealth;
    person.charSalary = person.charNewSalary;
    person.charContract = person.charNewContract;
}

std::string Printed(const NewsArticle& page) { return page.eHeadline + " / " + page.eSubline + ": " + page.eText; }

/// The words without what chance put into them.
std::string WordingOf(const GameState& game, const NewsArticle& page) {
    // "Ada is out for 3 weeks" and "Bob is out for 5 weeks" leave the same rest if eChar holds the
    // person named, and count as one wording.
    std::string text = Printed(page);
    for (int person : page.eChar.values)
        if (person > 0) text = FillIn(text, game.characters[person].charName, "");
    for (const FederationRecord& house : game.feds) text = FillIn(text, house.fedName, "");
    for (const char* injury : injuryWords) text = FillIn(text, injury, "");
    std::erase_if(text, [](char letter) { return std::isdigit(letter); });
    return text;
}

}  // namespace

int RaiseNews(GameState& game, int event, int character) {
    RememberLastWeek(game);
    if (character > 0) return AddEvent(game, character, event);
    for (int person : WhoMayBeMeant(game, event))
        if (const int who = AddEvent(game, person, event)) return who;
    return 0;
}

std::vector<std::string> ReadNews(GameState& game, int event) {
    constexpr int readings = 40;
    const World world(game);
    std::vector<std::string> pages;
    std::set<std::string> wordings;
    for (int reading = 0; reading < readings; ++reading) {
        const auto raise = [&] {
            game.gamMode = reading % 2 ? Career::Booker : Career::Wrestler;
            // The seed depends on the reading alone, so the second call, after PutBack, can raise
            // the same page again.
            game.random = Random(static_cast<std::uint64_t>(reading + 1));
            for (CharacterRecord& person : game.characters) ResetOldStats(person), ResetNewStats(person);
            return RaiseNews(game, event);
        };
        const int who = raise(), other = game.articles[std::max(game.no_events, 0)].eChar[2];
        const bool isNew = who > 0 && wordings.insert(WordingOf(game, game.articles[game.no_events])).second;
        const std::string text = isNew ? Printed(game.articles[game.no_events]) : "";
        world.PutBack(game);
        if (!isNew) continue;
        game.players.SetCount(2);
        // FactsOf looks only at slots, so both people of the page must stand there before the
        // first look.
        game.players[1].pChar = who, game.players[2].pChar = other;
        const Facts before = FactsOf(game);
        raise();
        CarryOverAtOnce(game.characters[who]);
        pages.push_back(text);
        const std::string changed = FillIn(Compare(before, FactsOf(game)), game.characters[who].charName + ": ", "");
        if (!changed.empty()) pages.push_back("    -> " + changed);
        world.PutBack(game);
    }
    return pages;
}
