/*
 * Builds and maintains the calendar, where each week has a kind of show and a set of booking
 * fields. ResetSchedule lays out new weeks and then hands over to AdjustSchedule, which fits them
 * to guests and to the player's injury. Clearing a booking and changing the kind of week are
 * separate steps, so that either can be done without the other.
 */
#include "career/schedule.h"

#include <algorithm>

#include "career/career.h"
#include "career/dates.h"
#include "core/game_state.h"
#include "core/helpers.h"

// The three blanks keep "Injured" at index 10.
const std::array<const char*, 11> textEvent{"None", "TV Taping", "Pay-Per-View", "Tournament", "Inter-Promotional", "Charity", "Memorial", "", "", "", "Injured"};

namespace {

// Each array names its own empty value through Nothing(), so the entries need not all be 0.
template <class... Fields>
void Clear(int date, Fields&... fields) {
    ((fields[date] = fields.Nothing()), ...);
}

bool MeetsGuest(const GameState& game, int date) {
    const int opponent = game.gamOpponent[date], show = game.gamSchedule[date];
    return (show == Show::Taping || show == Show::PayPerView) && opponent > 0 &&
           game.characters[opponent].charFed != game.characters[game.gamChar].charFed;
}

/// A week that an injury no longer takes is a show again, or free.
int RecoveredWeek(GameState& game, int date) {
    // Pay-per-views come round every four weeks, so the week four later tells what this one would
    // have been.
    const int show = game.gamSchedule[date + 4] == Show::PayPerView ? Show::PayPerView : Show::Taping;
    return Rnd(game, 0, 3) == 0 ? int(Show::None) : show;
}

void AdjustToInjury(GameState& game, int date) {
    const CharacterRecord& player = game.characters[game.gamChar];
    const int weeksOut = player.charInjured > Injury::None ? player.charInjuryTime : 0;
    // Injured in week 10 with 3 weeks to go, he misses weeks 10, 11 and 12. From 13 on only weeks
    // still marked as injured are changed back.
    if (date < game.gamDate + weeksOut) SetShow(game, date, Show::Injured);
    else if (game.gamSchedule[date] == Show::Injured) SetShow(game, date, RecoveredWeek(game, date));
}

}  // namespace

bool HasShow(const GameState& game, int date) { return Show::Any.Has(game.gamSchedule[date]); }
bool IsShowWeek(const GameState& game) { return HasShow(game, game.gamDate); }

void ResetDate(GameState& game, int date) {
    Clear(date, game.gamMatch, game.gamMatchSize, game.gamGimmick, game.gamPromo, game.gamPromoPerspective, game.gamPromoVariable, game.gamOpponent,
          game.gamResult, game.gamDraw, game.gamCity, game.gamBestMatchScore, game.gamBestMatchChar, game.gamBestMatchDescribe);
}

void SetShow(GameState& game, int date, int show) {
    game.gamSchedule[date] = show;
    game.gamOpponent[date] = std::max(game.gamOpponent[date], 0);
}

void ResetSchedule(GameState& game, int startDate) {
    int weekOfMonth = Rnd(game, 1, 6);
    // Turns 5 into 3 and 6 into 4. Starting at 3 gives a taping, a pay-per-view, three tapings and
    // the next pay-per-view.
    if (weekOfMonth > 4) weekOfMonth -= 2;
    for (int date = startDate; date <= lastWeek; ++date) {
        ResetDate(game, date);
        game.gamSchedule[date] = weekOfMonth >= 4 ? Show::PayPerView : Show::Taping;
        weekOfMonth = weekOfMonth >= 4 ? 1 : weekOfMonth + 1;
        // Emptied after the counter has moved on, so a free week does not shift the rhythm. Weeks
        // before today are emptied as well.
        if (Rnd(game, 0, 4) == 0 || date < game.gamDate) game.gamSchedule[date] = Show::None;
    }
    AdjustSchedule(game);
}

void AdjustSchedule(GameState& game) {
    if (!Wrestles(game)) return;
    for (int date = game.gamDate; date <= lastWeek; ++date) {
        if (MeetsGuest(game, date)) game.gamSchedule[date] = Show::InterPromotional;
        // Runs after the guest check, so an injury also overrides an inter-promotional night.
        AdjustToInjury(game, date);
    }
}

void SuggestSpeech(GameState& game) {
    constexpr int announcements = 1, appeal = 12, tribute = 13;
    const int show = game.gamSchedule[game.gamDate];
    if (!Books(game) || (show != Show::Charity && show != Show::Memorial)) return;
    game.promoCategory = announcements;
    game.promoScript = show == Show::Charity ? appeal : tribute;
}
