#include "chronicle.h"

#include <algorithm>
#include <cstdio>
#include <vector>

#include "career/dates.h"
#include "core/game_state.h"
#include "news/tales.h"
#include "news/week/events.h"
#include "tally.h"

namespace {

std::string NameOf(const GameState& game, int character) { return character > 0 ? game.characters[character].charName : "nobody"; }

std::string AgesOf(const GameState& game, const FederationRecord& house) {
    std::vector<int> ages;
    for (int place = 1; place <= house.fedSize; ++place) ages.push_back(CareerAge(game, house.fedRoster[static_cast<std::size_t>(place)]));
    if (ages.empty()) return "nobody";
    std::ranges::sort(ages);
    return std::to_string(ages.front()) + "-" + std::to_string(ages.back()) + " years, half below " + std::to_string(ages[ages.size() / 2]);
}

}  // namespace

void TellDecade(const GameState& game, const Tally& tally) {
    std::printf("%d: %d newcomers, %d deaths, %d retired, %d bought, %d released since the beginning\n", game.gamYear, tally.NewsOf({Week::Discovered}),
                tally.NewsOf({Week::DiesOfDrugs, Week::IsKilled, Week::TakesOwnLife, Week::DiesOfAge, 4, 8, Tale::Dies}), tally.NewsOf({Week::Retires}), tally.NewsOf({Week::Bought}),
                tally.NewsOf({Week::Released}));
    for (const FederationRecord& house : game.feds) {
        const auto& champions = house.fedChamp;
        std::printf("   %-25s %2d people, %s; ratings %d; %s books; champions %s, %s, %s & %s\n", house.fedName.c_str(), house.fedSize, AgesOf(game, house).c_str(), house.fedPop,
                    NameOf(game, house.fedBooker).c_str(), NameOf(game, champions[Title::World]).c_str(), NameOf(game, champions[Title::Inter]).c_str(),
                    NameOf(game, champions[Title::TagOne]).c_str(), NameOf(game, champions[Title::TagTwo]).c_str());
    }
}
