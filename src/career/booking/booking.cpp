#include "career/booking/booking.h"

#include "career/booking/booking_steps.h"
#include "core/game_state.h"
#include "match/match_rules.h"

void BookDate(GameState& game, int date) {
    const int show = ShowOf(game, date);
    if (!Show::Any.Has(show)) return;
    if (game.gamOpponent[date] <= 0) game.gamOpponent[date] = AssignOpponent(game, game.gamChar, date, BookingTask::MainOpponent);
    if (game.gamMatch[date] >= 0) return;
    const int match = game.gamMatch[date] = AssignMatch(game, date);
    game.gamMatchSize[date] = GenerateMatchSize(game, match);
    game.gamGimmick[date] = AssignGimmick(game, date, match);
}
