/*
 * Prints how the world fares, as one row for a year and a longer report for a decade. A Chronicle
 * is a snapshot of running totals: TellYear subtracts an earlier one from a later one, while
 * TellDecade prints the totals as they are. Money, people and champions come from the game as it
 * stands at the call.
 */
#include "chronicle.h"

#include <algorithm>
#include <cstdio>
#include <vector>

#include "career/dates.h"
#include "core/game_state.h"
#include "news/tales.h"
#include "news/week/events.h"
#include "life.h"

namespace {

std::string NameOf(const GameState& game, int character) { return character > 0 ? game.characters[character].charName : "nobody"; }

// The middle age is the upper one when the number is even: 20, 24, 30 and 41 give "20-41 years,
// half below 30".
std::string AgesOf(const GameState& game, const FederationRecord& house) {
    std::vector<int> ages;
    for (int place = 1; place <= house.fedSize; ++place) ages.push_back(CareerAge(game, house.fedRoster[place]));
    if (ages.empty()) return "nobody";
    std::ranges::sort(ages);
    return std::to_string(ages.front()) + "-" + std::to_string(ages.back()) + " years, half below " + std::to_string(ages[ages.size() / 2]);
}

}  // namespace

Chronicle::Chronicle(const Life& life)
    : matches(life.matches),
      talks(life.tally.Talks()),
      stories(life.tally.Stories()),
      newcomers(life.tally.NewsOf({Week::Discovered})),
      deaths(life.tally.NewsOf({Week::DiesOfDrugs, Week::IsKilled, Week::TakesOwnLife, Week::DiesOfAge, 4, 8, Tale::Dies})),
      retired(life.tally.NewsOf({Week::Retires})),
      bought(life.tally.NewsOf({Week::Bought})),
      released(life.tally.NewsOf({Week::Released})) {}

// The heading comes with year 1, so the rows have to start there. With 140 matches before and 190
// now, the row says 50.
void TellYear(const GameState& game, int year, const Chronicle& before, const Chronicle& now) {
    if (year == 1) std::printf("year       money  matches  talks  stories  newcomers  deaths  retired  at work  world champions\n");
    int atWork = 0;
    std::string champions;
    for (const FederationRecord& house : game.feds) {
        // Houses up to Fed::Legends do not count as work, but their world champions would still be
        // named below.
        if (house.id > Fed::Legends) atWork += house.fedSize;
        if (house.fedChamp[Title::World] > 0) champions += (champions.empty() ? "" : ", ") + NameOf(game, house.fedChamp[Title::World]);
    }
    std::printf("%4d  %10d  %7d  %5d  %7d  %9d  %6d  %7d  %7d  %s\n", year, game.gamBank, now.matches - before.matches, now.talks - before.talks, now.stories - before.stories,
                now.newcomers - before.newcomers, now.deaths - before.deaths, now.retired - before.retired, atWork, champions.c_str());
}

// Unlike the rows of TellYear, this needs no earlier snapshot.
void TellDecade(const GameState& game, const Chronicle& now) {
    std::printf("%d newcomers, %d deaths, %d retired, %d bought, %d released since the beginning\n", now.newcomers, now.deaths, now.retired, now.bought, now.released);
    for (const FederationRecord& house : game.feds) {
        const auto& champions = house.fedChamp;
        std::printf("   %-25s %2d people, %s; ratings %d; %s books; champions %s, %s, %s & %s\n", house.fedName.c_str(), house.fedSize, AgesOf(game, house).c_str(), house.fedPop,
                    NameOf(game, house.fedBooker).c_str(), NameOf(game, champions[Title::World]).c_str(), NameOf(game, champions[Title::Inter]).c_str(),
                    NameOf(game, champions[Title::TagOne]).c_str(), NameOf(game, champions[Title::TagTwo]).c_str());
    }
}
