/*
 * Answers questions about the player's year by scanning the per-week arrays of the calendar, which
 * are indexed from week 1 to lastWeek. Most scans run backwards from this week and stop at the
 * first hit, with 0 meaning nothing found. Only RemoveOpponent changes anything.
 */
#include "career/records.h"

#include <algorithm>

#include "career/dates.h"
#include "career/schedule.h"
#include "core/game_state.h"
#include "core/trace.h"

namespace {

// The opponent must be exactly 0, so a negative entry counts as booked as well.
bool IsFree(const GameState& game, int date) {
    const int show = game.gamSchedule[date];
    return (show == Show::Taping || show == Show::PayPerView) && game.gamOpponent[date] == 0 && game.gamMatch[date] < 0;
}

/// Whoever talks after the week's matches can no longer mean today, unless he wants to be hired.
bool IsTodayOver(const GameState& game, int date) {
    constexpr int allHeld = 4, joinsUs = 101, joinsThem = 111;
    const bool recruits = game.negTopic == joinsUs || game.negTopic == joinsThem;
    return game.screen == Screen::Meeting && game.gamMeetings >= allHeld && date == game.gamDate && !recruits;
}

}  // namespace

int NextFreeDate(const GameState& game, int date) {
    // The bool adds one week: asked about week 10 when that is today and already over, the search
    // begins at 11.
    for (int week = std::max(date + IsTodayOver(game, date), 1); week <= lastWeek; ++week)
        if (IsFree(game, week)) return week;
    return 0;
}

// In week 3 only weeks 1 and 2 are looked at. The current week is left out.
int PromoUsed(const GameState& game, int promo) {
    for (int date = std::max(game.gamDate - 4, 1); date < game.gamDate; ++date)
        if (game.gamPromo[date] == promo) return 1;
    return 0;
}

int LastResult(const GameState& game) {
    for (int date = game.gamDate; date >= 1; --date)
        if (game.gamResult[date] != 0) return game.gamResult[date];
    return 0;
}

int MatchRecord(const GameState& game, int task) {
    int shows = 0, wins = 0;
    for (int date = 1; date < game.gamDate; ++date) {
        if (!HasShow(game, date)) continue;
        shows += 1;
        wins += game.gamResult[date] > 0;
    }
    if (task == 0) return shows;
    // Integer division rounds down: 7 wins in 12 shows give 58. The test for shows prevents a
    // division by zero in week 1.
    return task == 1 && shows > 0 ? 100 * wins / shows : 0;
}

bool HasFoughtOften(const GameState& game) { return MatchRecord(game, 0) > 1; }

int OpponentHistory(const GameState& game, int character) {
    // Without the test for a positive character, 0 would match weeks that have no opponent.
    for (int date = game.gamDate - 1; date >= 1 && character > 0; --date)
        if (game.gamOpponent[date] == character) return game.gamResult[date];
    return 0;
}

int LastOpponent(const GameState& game) {
    // The product is 0 if either part is missing, which skips the week; opponent 12 with result -1
    // gives -12.
    for (int date = game.gamDate; date >= 1; --date)
        if (const int opponent = game.gamOpponent[date] * game.gamResult[date]; opponent != 0) return opponent;
    return 0;
}

// Measures from the latest win back to the earliest one after the last loss. Wins in weeks 5, 6
// and 8 with nothing in 7 give 8 - 5 + 1 = 4. A loss more recent than any win leaves first at 0,
// and so the answer.
int FindStreak(const GameState& game) {
    int wins = 0, latest = 0, first = 0;
    bool hasLost = false;
    for (int date = game.gamDate - 1; date >= 1; --date) {
        if (game.gamResult[date] < 0) hasLost = true;
        if (game.gamResult[date] <= 0) continue;
        wins += 1;
        if (latest == 0) latest = date;
        if (!hasLost) first = date;
    }
    return wins > 1 && first > 0 ? latest - first + 1 : 0;
}

/// Once the week's meetings are over today's match stands.
void RemoveOpponent(GameState& game, int character) {
    constexpr int lastMeeting = 3;
    for (int date = game.gamDate + (game.gamMeetings > lastMeeting); date <= lastWeek && character > 0; ++date) {
        if (game.gamOpponent[date] != character) continue;
        ResetDate(game, date);
        Trace(game, "Removed " + game.characters[character].charName + " from date " + std::to_string(date));
    }
}
