/*
 * Twelve month boxes hang in a row that slides sideways, and the week looked at, view.focDate,
 * decides what is lit, framed and starred. Both the drawing and the tap test take their positions
 * from game.scrollX, the place of the first month, which glides towards game.scrollTX. HangMonths
 * has to run first, because RunMonths uses the pictures it places without asking whether they are
 * there. In each frame input comes before scrolling and drawing, so a newly chosen week shows at
 * once.
 */
#include <cmath>

#include "career/dates.h"
#include "career/desk/calendar_view.h"
#include "career/show_card.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "ui/screen_flow.h"

namespace {

constexpr int monthWidth = 220, monthY = 190, weekY = 11, presentMonthX = 305, rest = 100;
// Offsets of the four weeks from the x of their month box, 49.5 apart. Weeks count from 1, so the
// entry at 0 only fills the place.
constexpr double weekXs[] = {0, -74.25, -24.75, 24.75, 74.25};

// The scroll position that brings the month of this date to presentMonthX. For month 3 it is 305 +
// 220 - 660 = -135, and MonthX then gives -135 + 440 = 305.
double TargetOf(int date) { return presentMonthX + monthWidth - monthWidth * GetMonth(date); }
double MonthX(const GameState& game, int month) { return game.scrollX + monthWidth * (month - 1); }
double WeekX(const GameState& game, int date) { return MonthX(game, GetMonth(date)) + weekXs[GetWeek(date)]; }

// ---- Moving along the year ----

int TappedWeek(const GameState& game) {
    for (int date = 1; date <= lastWeek; ++date)
        if (Reached(game.cMouseSX, WeekX(game, date) * game.resX, Whole(23 * game.resX)) && Reached(game.cMouseSY, (monthY + weekY) * game.resY, Whole(23 * game.resY)))
            return date;
    // Dates count from 1, so 0 is free to mean that no week was hit, and TakeTap relies on it.
    return 0;
}

void LookAt(GameState& game, CalendarView& view, int date) {
    if (date != view.focDate) ProduceSound(game, sBrowse);
    FocusDate(game, view, date);
}

void TakeTap(GameState& game, CalendarView& view) {
    // RunMonths counts cClick up at its end, so it is 1 only in the first frame of a press.
    // Without this test a finger dragging the row would choose each week it passes.
    const bool begins = game.cClick == 1 && HasSettled(game);
    if (const int date = begins ? TappedWeek(game) : 0) LookAt(game, view, date);
}

void TakeShoulders(GameState& game, CalendarView& view) {
    // A step sets keytim to 5 and the next one waits until it is used up; otherwise a held button
    // would race through the year.
    if (game.optGamepad <= 0 || game.keytim > 0) return;
    const PadRecord& pad = game.pads[1];
    const int step = (pad.padRightShoulder > 0 || pad.padRightTrigger > 0) - (pad.padLeftShoulder > 0 || pad.padLeftTrigger > 0);
    // At either end of the year the clamp gives back the same date, and the return below then
    // leaves out the sound and the scrolling.
    const int date = std::clamp(view.focDate + step, 1, lastWeek);
    if (step == 0 || date == view.focDate) return;
    LookAt(game, view, date);
    game.scrollTX = TargetOf(date);
    game.keytim = 5;
}

/// The row follows the finger, rests where it was left, and returns to the present week after a while.
void Scroll(GameState& game, CalendarView& view) {
    if (game.cClick > 0 && HasSettled(game)) {
        // Row and finger mark both move by a fifth of the gap, so they stay in step. With a gap of
        // 100 pixels and resX 2 the target lies 50 units off, the row moves 10 units, which is 20
        // pixels, and cMouseSX moves 20 too, leaving 80.
        const double way = game.inputQueue.PointerX() - game.cMouseSX;  // not yet followed
        game.scrollTX = game.scrollX + way / game.resX;
        game.cMouseSX += way / 5;
        game.scrollTim = rest;
    } else if (game.scrollTim > 0) {
        game.scrollTim -= 1;
    } else {
        // This happens in every frame once the rest is over, so a week looked at lasts only as
        // long as scrollTim runs. The date is set directly, without the sound of LookAt.
        view.focDate = game.gamDate;
        view.focChar = game.gamChar;
        game.scrollTX = TargetOf(view.focDate);
    }
    // The ends of the row stay near the screen's edges: January would want 305 but stops at 120,
    // and December would want -2115 but stops at -1935, which puts its box at 485.
    game.scrollTX = std::clamp(game.scrollTX, -1935.0, 120.0);
    game.scrollX += (game.scrollTX - game.scrollX) / 5;
}

// ---- How the weeks look ----

void TintWeek(const GameState& game, const CalendarView& view, int date, Picture& week) {
    const double light = date == view.focDate || date == game.gamDate ? 1 : 0.5;
    const int result = game.gamMode == Career::Wrestler && date < game.gamDate ? game.gamResult[date] : 0;
    // A win dims the first and third parts of the tint and a loss the second and third. The
    // present week would be 1, 1, 1, while a past win away from the focus is 0.25, 0.5, 0.25.
    // Weeks without a result keep an even tint.
    week.Tint(result > 0 ? light / 2 : light, result < 0 ? light / 2 : light, result != 0 ? light / 2 : light);
}

void ShowMonth(GameState& game, CalendarView& view, int month) {
    Picture& box = *view.months[month];
    box.x = MonthX(game, month) * game.resX;
    const double light = month == GetMonth(view.focDate) ? 1 : 0.75;
    box.Tint(light, light, light);
    for (int week = 1; week <= 4; ++week) TintWeek(game, view, GetDate(month, week), box.Child("Week0" + std::to_string(week)));
}

/// A frame that breathes lies round the week looked at and glides to the next one.
void ShowFocus(GameState& game, CalendarView& view) {
    Picture& frame = *view.focus;
    const double target = WeekX(game, view.focDate) * game.resX, size = 1 + 0.03 * std::sin(game.gotim * 0.25);
    // A frame 50 units away is 20, 8, 3.2 and 1.28 units away in the next frames and then snaps
    // into place. In the first frame it does not glide at all.
    const bool jumps = std::abs(frame.x - target) < 3 * game.resX || game.gotim <= 1;
    frame.x = jumps ? target : frame.x + (target - frame.x) * 0.6;
    frame.scaleX = size * game.resX;
    frame.scaleY = size * game.resY;
}

/// Whoever plays by controller reads how to turn the weeks.
void ShowPrompt(GameState& game, CalendarView& view) {
    constexpr int triggers = 8;
    // Dropping the prompt when the controller goes lets it be placed anew when one comes back;
    // while it hangs it is not placed twice.
    if (game.optGamepad <= 0) view.prompt = {};
    if (game.optGamepad <= 0 || view.prompt) return;
    view.prompt = PlacePicture(game, "ButtonPrompts", 68, 109, triggers);
    view.prompt->SetText("Word", "Weeks");
    view.prompt->alpha = 0.75;
}

void ShowStars(GameState& game, CalendarView& view) {
    const int score = view.focDate < game.gamDate ? game.gamResult[view.focDate] : 0;
    view.stars->visible = game.gamMode == Career::Booker && score > 0;
    view.stars->frame = GetShowRating(score);
    // For weeks far to the left the stars stop at 60 instead of leaving the screen with the row.
    view.stars->x = std::max(WeekX(game, view.focDate), 60.0) * game.resX;
}

void BlinkWarning(GameState& game, CalendarView& view) {
    game.flashTim = (game.flashTim + 1) % 20;
    view.warning->visible = game.gamMission > 0 && game.gamDeadline > 0 && game.flashTim < 10;
    // The place is worked out even while the sign is hidden, and a deadline of 0 is no date, so
    // the lookup uses at least 1.
    view.warning->x = (WeekX(game, std::max(game.gamDeadline, 1)) - 8) * game.resX;
}

}  // namespace

void HangMonths(GameState& game, CalendarView& view) {
    // Position and target start out equal, so the row opens on the week looked at without gliding
    // there. view.focDate must be set before this.
    game.scrollTX = game.scrollX = std::clamp(TargetOf(view.focDate), -1935.0, 120.0);
    for (int month = 1; month <= 12; ++month) {
        view.months[month] = PlacePicture(game, "MonthBox", MonthX(game, month), monthY);
        view.months[month]->SetText("Month", MonthName(month));
        for (int week = 1; week <= 4; ++week) view.months[month]->Child("Week0" + std::to_string(week)).frame = game.gamSchedule[GetDate(month, week)] + 1;
    }
    view.focus = PlacePicture(game, "WeekFocus", WeekX(game, view.focDate), monthY + weekY);
    view.stars = PlacePicture(game, "StarRating", 0, 145);
    view.stars->scaleX *= 0.85;
    view.stars->scaleY *= 0.85;  // so the month can be read below them
    view.warning = PlacePicture(game, "WarningIcon", 0, monthY + weekY - 18);
    view.stars->visible = view.warning->visible = false;
}

void RunMonths(GameState& game, CalendarView& view) {
    TakeTap(game, view);
    TakeShoulders(game, view);
    Scroll(game, view);
    for (int month = 1; month <= 12; ++month) ShowMonth(game, view, month);
    ShowFocus(game, view);
    ShowPrompt(game, view);
    ShowStars(game, view);
    BlinkWarning(game, view);
    if (game.cClick > 0) game.cClick += 1;
}
