/*
 * Keeps the time of the match and, in a countdown match, calls the next man whenever the limit is
 * reached. Frames add up to seconds and seconds to minutes, and the clock halts while a promo
 * runs. CallNextEntrant reads the minutes that RunMatchClock holds at the limit and sets them back
 * to zero for the next interval. Lateness turns the same time into a number from 0 to 1.
 */
#include "match/match_clock.h"

#include <algorithm>

#include "core/game_state.h"
#include "core/sound.h"
#include "ui/banner.h"

namespace {

constexpr int framesOfSecond = 15;

bool IsUnderWay(const GameState& game) { return game.matchState > 0 && game.matchPromo == 0; }

/// A minute begins: the end of a limited match is announced.
void Announce(GameState& game) {
    // With a limit of 20 the crowd hears of it at minutes 15 and 19.
    if (game.matchTimeLim > 5 && game.matchMins == game.matchTimeLim - 5) PostMessage(game, "5 minutes remaining...");
    if (game.matchTimeLim > 1 && game.matchMins == game.matchTimeLim - 1) PostMessage(game, "One minute remaining!");
}

void StopAtLimit(GameState& game) {
    if (game.matchTimeLim <= 0 || game.matchMins < game.matchTimeLim) return;
    game.matchMins = game.matchTimeLim;
    game.matchSecs = 0;
}

// ---- The countdown ----

int FirstWaiting(const GameState& game) {
    for (int slot = 1; slot <= game.no_wrestlers; ++slot)
        if (game.players[slot].pActive == Active::Waits) return slot;
    return 0;
}

/// Who is out of the match goes on with the newcomer.
void HandOverControl(GameState& game, PlayerRecord& newcomer) {
    if (game.gamMode == Career::Wrestler || newcomer.pControl > 0) return;
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) {
        PlayerRecord& loser = game.players[slot];
        if (loser.pControl == Control::Computer || loser.pEliminated == 0) continue;
        newcomer.pControl = loser.pControl;
        newcomer.pGamepad = loser.pGamepad;
        loser.pControl = loser.pGamepad = 0;
        if (game.matchPlayer == loser.id) game.matchPlayer = game.meters[1].meterFoc = newcomer.id;
        return;
    }
}

void BeginInterval(GameState& game) {
    ProduceSound(game, sBuzzer);
    Pop(game, 0, Crowd::Mixed, 1);
    game.crowdTarget = 1;
    HandOverControl(game, game.players[game.matchEnter]);
    game.matchEnterTim = std::max(game.matchEnterTim, shortestWait);
    game.matchMins = game.matchSecs = game.matchClock = 0;
}

/// Everybody is in: from now on it is a match like others, and the clock shows how long it has lasted.
void EndCountdown(GameState& game) {
    game.matchTeams = Teams::Individuals;
    // Worked out before the limit is cleared. Two men are taken off as starters, so ten with a
    // limit of 2 give eight intervals, or 16 minutes.
    game.matchMins = (game.no_wrestlers - 2) * game.matchTimeLim;
    game.matchTimeLim = 0;
}

}  // namespace

void RunMatchClock(GameState& game) {
    constexpr int hurries = 99;
    if (!IsUnderWay(game)) return;
    game.matchClock += 1;
    // With nobody to fight and nobody on his way, each frame counts as a second, so a minute
    // passes in 60 frames instead of 900.
    if (game.matchTeams == Teams::Countdown && game.matchActive <= 1 && game.matchEnter == 0) game.matchClock = hurries;
    if (game.matchClock >= framesOfSecond) {
        game.matchSecs += 1;
        game.matchClock = 0;
    }
    if (game.matchSecs >= 60) {
        game.matchMins += 1;
        game.matchSecs = 0;
        Announce(game);
    }
    StopAtLimit(game);
}

/// It grows slowly, so that no minute ends more matches than others.
double Lateness(const GameState& game) {
    if (game.matchState <= 0) return 0;
    double late = 2.5 * (game.optLength + 1);
    // A limit of 1 makes late 0; the test at the end then returns 1 before anything is divided by
    // zero.
    if (game.matchTimeLim > 0 && game.matchTeams >= Teams::Individuals) late = std::min(late, game.matchTimeLim - 1.0);
    // With optLength 3 and no limit, late is 10 and young 1: at 5:30 that gives (5.5 - 1) / 9 =
    // 0.5.
    const double minutes = game.matchMins + game.matchSecs / 60.0, young = late / 10;
    return minutes >= late ? 1 : std::max(minutes - young, 0.0) / (late - young);
}

void CallNextEntrant(GameState& game) {
    if (!IsUnderWay(game) || game.matchTeams != Teams::Countdown || game.matchMins < game.matchTimeLim) return;
    game.matchEnter = FirstWaiting(game);
    if (game.matchEnter > 0) BeginInterval(game);
    // The last slot ends the countdown at once, but only after BeginInterval has cleared the
    // minutes that EndCountdown fills in.
    if (game.matchEnter == 0 || game.matchEnter >= game.no_wrestlers) EndCountdown(game);
}
