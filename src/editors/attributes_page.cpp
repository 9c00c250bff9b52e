/*
 * Works the page of percentages once a frame on record 0. The points left are counted from the
 * values first, then each box may change its own value within that budget.
 */
#include <algorithm>

#include "core/game_state.h"
#include "core/helpers.h"
#include "editors/editor_pages.h"
#include "editors/page_fields.h"
#include "ui/texts.h"

namespace {

constexpr int pointsOfBeginner = 335, pointsOfOthers = 999;

bool IsBeginner(const GameState& game) { return game.gamMode > Career::None && game.screenAgenda == Request::NewCareer; }

/// What the body can do shares a budget; 50 of each are everybody's.
int PointsLeft(const GameState& game) {
    // Points are counted afresh from the values, so nothing has to be paid back when one is
    // lowered. A beginner whose stats add up to 300 has 335 - 300 = 35 left; a sum of 340 gives 0,
    // not -5.
    const auto& stats = game.characters[0].charStat;
    int points = game.screenAgenda == Request::NewCareer ? pointsOfBeginner : pointsOfOthers;
    for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat) points -= stats[stat];
    return std::max(points, 0);
}

void TellPointsLeft(GameState& game) {
    constexpr int yellow = 0xFFE14A, red = 0xFF4444;
    const int points = game.editPoints;
    const std::string text = points > 0 ? std::to_string(points) + " Points Remaining" : "No Points Remaining!";
    DisplayText(game, game.menuTextCount + 1, text, game.menuBoxes[1].menuX, 20 * game.resY, {.size = 18, .colour = points > 0 ? yellow : red, .centred = true});
}

void BrowseStat(GameState& game, int stat) {
    int& value = game.characters[0].charStat[stat];
    const int wanted = Whole(BrowseOption(game, stat, value, {1, 1, 50, 99, AtEnds::Stop}));
    // With no points left a raise is dropped while a lower value still goes through, which frees
    // points for the next frame's count.
    if (game.editPoints > 0 || wanted < value) value = wanted;
    game.menuBoxes[stat].menuVariable = std::to_string(value) + "%";
}

}  // namespace

void RunAttributesPage(GameState& game) {
    game.editPoints = PointsLeft(game);
    if (IsBeginner(game)) TellPointsLeft(game);
    for (int stat : {Stat::Popularity, Stat::Attitude, Stat::Happiness}) AllowPresses(game, stat, stat, game.screenAgenda != Request::NewCareer);
    for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) BrowseStat(game, stat);
}
