#include "match/end_conditions.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "match/match_end.h"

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
    const bool countsFalls = game.matchType >= Aim::BestOfThree && game.matchType <= Aim::LastFall;
    if (countsFalls && game.matchLeader > 0) EndMatch(game, game.matchLeader);
    if (game.matchState <= 0 || game.matchTeams < 0) return;
    game.matchWinStyle = WinStyle::None;
    EndMatch(game, 0);
}

// ---- Walking out ----

bool CanWin(const GameState& game, const PlayerRecord& body) {
    return body.pRole == Role::Wrestler && body.pEliminated == 0 && body.pTeam != TeamOf(game, game.matchPlayer);
}

/// One of the fit opponents; 0 when none is left.
int DrawWinner(GameState& game) {
    for (int tries = 0; tries < 1000; ++tries)
        if (const int slot = Rnd(game, 1, game.no_wrestlers); CanWin(game, game.players[slot])) return slot;
    return 0;
}

void Forfeit(GameState& game) {
    const bool wasOut = game.players[game.matchPlayer].pEliminated > 0;
    game.matchWinStyle = wasOut ? int(WinStyle::Disqualification) : int(WinStyle::None);
    if (game.matchType <= Aim::Aimless) return;
    if (game.matchLoser == 0 || !wasOut) game.matchLoser = game.matchPlayer;
    game.matchWinner = DrawWinner(game);
}

/// A key that was held before the bell has skipped the entrances: leaving takes a press of its own.
bool WalksOut(GameState& game) {
    if (game.cExit <= 0) game.exitHeldSinceBell = 0;
    return OnDesktop(game) && game.cExit > 0 && game.exitHeldSinceBell == 0 && game.matchState > 0 && game.matchEnter == 0 && game.matchPromo == 0 && game.go == 0;
}

void LeaveMatch(GameState& game) {
    if (!WalksOut(game)) return;
    if (game.gamMode == Career::Wrestler && DrawWinner(game) == 0) return;  // the next frame's count decides
    EndMatch(game, 0);
    game.entScore = Whole(game.entScore / 2);
    if (game.gamMode == Career::Wrestler) Forfeit(game);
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
