#include "match/match_flow.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

namespace {

constexpr int framesOfSecond = 15;

void RunClock(GameState& game) {
    if (game.matchState <= 0 || game.matchPromo > 0) return;
    game.matchClock += 1;
    if (game.matchClock >= framesOfSecond) {
        game.matchClock = 0;
        game.matchSecs += 1;
    }
    if (game.matchSecs >= 60) {
        game.matchSecs = 0;
        game.matchMins += 1;
    }
    if (game.matchTimeLim > 0 && game.matchMins >= game.matchTimeLim) {
        game.matchMins = game.matchTimeLim;
        game.matchSecs = 0;
    }
}

/// Everybody stands in the ring: the match begins.
void RingBell(GameState& game) {
    if (game.matchState != 0 || game.matchEnterTim > 0) return;
    ProduceSound(game, sBell);
    Pop(game, 0, Crowd::Mixed, 0.5);
    game.matchBellTim = 10;
    game.matchState = 1;
}

/// The cast counts itself anew in this frame.
void ClearTallies(GameState& game) {
    Reset<MatchTallies>(game);
    for (TeamRecord& team : game.teams) team.teamSize = 0;
    if (game.matchType == Aim::LastFall) return;
    game.matchLeader = game.matchHi = 0;
}

}  // namespace

void ManageMatch(GameState& game) {
    for (int* timer : {&game.matchEnterTim, &game.matchBellTim, &game.matchDeclareTim}) CountDown(*timer);
    RunClock(game);
    RingBell(game);
    ClearTallies(game);
}

void ManageEntrance(GameState& game, PlayerRecord& body) {
    constexpr int counted = 100;
    if (body.pActive > 0 && body.pActive < counted && game.matchState > 0) body.pActive += 1;
}
