#include "match/end_conditions.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "match/match_end.h"
#include "match/way_out.h"

namespace {

int TeamOf(const GameState& game, int slot) { return slot > 0 ? game.players[slot].pTeam : 0; }

/// The team that is left wins through its last scorer or, when a tag match, its legal man.
void TestTeams(GameState& game) {
    for (const int emptied : {2, 1}) {
        if (game.teams[emptied].teamSize > 0) continue;
        const int winners = 3 - emptied;
        if (game.matchTeams == Teams::Tag) EndMatch(game, game.teams[winners].teamLegal);
        else EndMatch(game, TeamOf(game, game.matchScorer) == winners ? game.matchScorer : game.matchSurvivor);
    }
}

void TestTime(GameState& game) {
    if (game.matchTimeLim <= 0 || game.matchMins < game.matchTimeLim) return;
    const bool countsFalls = Aim::SeveralFalls.Has(game.matchType);
    if (countsFalls && game.matchLeader > 0) EndMatch(game, game.matchLeader);
    if (game.matchState <= 0 || game.matchTeams < 0) return;
    game.matchWinStyle = WinStyle::None;
    EndMatch(game, 0);
}

/// In a career it costs more, and the pause asks first.
void LeaveMatch(GameState& game) {
    if (game.gamMode != Career::None || !AsksToLeave(game)) return;
    EndMatch(game, 0);
    game.entScore = Whole(game.entScore / 2);
}

}  // namespace

void TestForEnd(GameState& game) {
    if (game.matchState <= 0) return;
    if (game.matchRemaining == 0) EndMatch(game, 0);
    if (game.matchTeams <= Teams::Individuals && game.matchRemaining == 1) EndMatch(game, game.matchSurvivor);
    if (game.matchTeams > Teams::Individuals) TestTeams(game);
    TestTime(game);
    LeaveMatch(game);
}
