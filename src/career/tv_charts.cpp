/*
 * Keeps a weekly chart of television shows in which the houses compete with invented rivals.
 * StartTVShows must come first, because it fills in the rivals whose viewers UpdateTVListings then
 * shifts week by week. RankTVShows sorts whatever those two have stored.
 */
#include "career/tv_charts.h"

#include "core/game_state.h"
#include "core/helpers.h"

namespace {

// Numbers below 10 are left to the houses, whose show number is their federation's number.
constexpr int shows = TVChart::no_shows, firstRival = 10;

struct RivalShow {
    const char* name;
    int viewers;
};
constexpr RivalShow rivals[] = {
    {"Casserole Court", 90}, {"Goat Island", 90}, {"Doctor Daybreak", 90}, {"The Long Lunch", 80}, {"The Hedge Next Door", 85},
    {"Midnight Plumbers", 80}, {"Granny Investigates", 75}, {"Gravel Kings", 75}, {"Nine Lives, One Cat", 80}, {"The Weather, Live", 75},
    {"Swap My Shed", 80}, {"Harbour Patrol Duck", 70}, {"Who Ate The Trophy?", 80}, {"Moonbase Tenants", 90}, {"Celebrity Queueing", 85},
    {"The Last Accountant", 75}, {"Paint Drying Masters", 70}, {"Sheriff Of Nothing", 85}, {"Love On A Roundabout", 80}, {"Late With Lucretia Lark", 75},
    {"Antique Or Lunch", 75}};
// The list must fill the numbers from 10 to the last exactly, or the lookups by rival - firstRival
// would miss.
static_assert(std::size(rivals) == shows - firstRival + 1);

int FindMostWatchedUnranked(const GameState& game) {
    int found = 0;
    double most = 0;
    // Only a strictly larger audience replaces the find, which settles ties. A show with no
    // viewers is never found, so the answer can be 0.
    for (int show = 1; show <= shows; ++show)
        if (game.showRanked[show] == 0 && game.showPop[show] > most) most = game.showPop[found = show];
    return found;
}

}  // namespace

void StartTVShows(GameState& game) {
    for (int show = 1; show <= shows; ++show) game.showRanked[show] = game.showOldRank[show] = game.chartShow[show] = show;
    for (int rival = firstRival; rival <= shows; ++rival) {
        game.showName[rival] = rivals[rival - firstRival].name;
        game.showPop[rival] = rivals[rival - firstRival].viewers;
    }
}

void UpdateTVListings(GameState& game) {
    for (int house = 1; house <= game.no_feds; ++house) {
        game.showName[house] = game.feds[house].fedName;
        // A popularity of 81 counts as 40.5 here; dividing by 2.0 keeps the half.
        game.showPop[house] = game.feds[house].fedPop / (house == Fed::Hollywood ? 2.0 : 1.0);
    }
    for (int rival = firstRival; rival <= shows; ++rival) game.showPop[rival] = std::clamp(game.showPop[rival] + Rnd(game, -1, 1), 65.0, 99.0);
}

/// Of two that draw the same, the first in the list stays ahead.
void RankTVShows(GameState& game) {
    game.showOldRank = game.showRanked;
    // Zero means not ranked yet, which the search relies on, so last week's places are saved
    // first.
    game.showRanked = {};
    for (int rank = 1; rank <= shows; ++rank) {
        const int show = FindMostWatchedUnranked(game);
        game.chartShow[rank] = show;
        if (show > 0) game.showRanked[show] = rank;
    }
}
