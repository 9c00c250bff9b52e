/*
 * Handles the end of a match and the way to the next screen. The setup is kept before the match
 * starts, so that an exhibition can be restored and played again. The exit key also skips
 * entrances and speeches, so RestAfterSkip and AsksToLeave share exitRest, a waiting time that
 * must run out before the key can end the match.
 */
#include "match/way_out.h"

#include <optional>

#include "career/career.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "match/match_plan.h"
#include "news/match_news.h"
#include "promos/lessons/practice.h"

namespace {

// Optional, so that restoring before anything was kept changes nothing.
struct PreparedMatch : ScreenMemory { std::optional<MatchPlan> plan; };

/// The card goes on where the lessons stand.
int NextSegment(const GameState& game) {
    // The last row that is reached wins, so the rows have to stay in ascending order of lesson.
    // Before the first of them the segment stays as it is, except that 7 becomes 8.
    constexpr struct { int lesson, segment; } progress[] = {{Practice::Running, 2}, {Practice::Grabs, 3}, {Practice::ThrowingOut, 4}, {Practice::Holds, 5}, {Practice::Refereeing, 6}, {Practice::Nothing, 7}};
    int segment = game.gamSegment == 7 ? 8 : game.gamSegment;
    for (const auto& row : progress)
        if (game.gamTutorial >= row.lesson) segment = row.segment;
    return segment;
}

void LeaveExhibition(GameState& game) {
    game.screen = Screen::Preview;
    if (game.gamCard == 0) game.screenAgenda = Request::Exhibition;
    if (game.gamCard == 1) game.gamSegment = NextSegment(game);
}

/// Entrances and speeches go on sooner by the same key.
bool HasSomethingToSkip(const GameState& game) { return game.matchState == 0 || game.matchEnter != 0 || game.matchPromo != 0; }

}  // namespace

void RestAfterSkip(GameState& game) {
    const int threeSeconds = 3 * game.optFrameRate;
    // While the key stays down the rest is renewed, even after the skipped thing is gone: at 60
    // frames a second it is 180 again on each call, and counts down only after the release. It has
    // to be called while there is still something to skip, or the rest never begins.
    if (game.cExit > 0 && (game.exitRest > 0 || HasSomethingToSkip(game))) game.exitRest = threeSeconds;
    else CountDown(game.exitRest);
}

bool AsksToLeave(const GameState& game) {
    const bool means = OnDesktop(game) && game.cExit > 0 && game.exitRest == 0 && !HasSomethingToSkip(game);
    return means && game.matchState > 0 && game.matchPaused == 0 && game.go == 0;
}

void KeepPreparedMatch(GameState& game) { game.Own<PreparedMatch>().plan = PlanOf(game); }

void RestorePreparedMatch(GameState& game) {
    const auto& prepared = game.Own<PreparedMatch>();
    if (prepared.plan && IsExhibition(game)) FollowPlan(game, *prepared.plan);
}

void ChooseNextScreen(GameState& game) {
    game.promoCategory = game.promoScript = 0;
    if (game.gamMode == Career::None) return LeaveExhibition(game);
    // A match that has begun counts even if the player had no part in it, and leads to the news
    // instead of the calendar.
    const bool wasHeld = Wrestles(game) || game.matchState != 0;
    game.screen = wasHeld ? Screen::News : Screen::Calendar;
    if (wasHeld) FindMatchNews(game);
}
