/*
 * Moves the career on by a week, lets the new date slide in on a ribbon and then opens the news or
 * the calendar. SetUpNewDate advances the date before anything is drawn, so the ribbon already
 * names the new week. NewDateScreen counts frames in gotim and leaves on a press or after a while,
 * and only then looks for news and meetings.
 */
#include "career/desk/new_date_screen.h"

#include <cmath>

#include "career/dates.h"
#include "career/weekly_tick.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "meetings/meetings.h"
#include "news/weekly_news.h"
#include "ui/controls/controllers.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int dateY = 350;

struct NewDateView : ScreenMemory {
    Clip streaks, ribbon;
    int rocking = 0;  ///< frames since the ribbon stopped
};

/// The ribbon carries the date in from the right and swings once when it stops.
void SlideIn(GameState& game, NewDateView& view) {
    // From 900 to 300 takes 12 steps of 50. The swing fills the frames up to the 19th, so it is
    // over before a press can end the screen.
    if (game.scrollX > 300) game.scrollX -= 50;
    const bool slides = game.scrollX > 300;
    if (!slides) view.rocking += 1;
    // One full wave in eight frames: about -2.8, -4, -2.8, 0, 2.8, 4, 2.8 and 0, which brings the
    // ribbon back to its resting place.
    const double swing = view.rocking > 0 && view.rocking <= 8 ? -4 * std::sin(view.rocking * PI / 4) : 0;
    view.ribbon->x = (game.scrollX + swing) * game.resX;
    view.streaks->x = view.ribbon->x;
    view.streaks->visible = slides;
    DisplayText(game, 1, DescribeDate(game, game.gamDate, 0), view.ribbon->x, dateY * game.resY, {.size = 30, .centred = true, .room = 340 * game.resX});
}

void BeginWeek(GameState& game) {
    game.screen = Screen::Calendar;
    game.gamMeetings = game.gamSaved = 0;
    FindWeeklyNews(game);
    if (game.no_events > 0) {
        game.screen = Screen::News;
        // Leaving here keeps gamMeetings at 0: with news to read, the week's meetings have not
        // been looked for yet.
        return;
    }
    game.gamMeetings = 1;
    FindMeetings(game);
}

}  // namespace

void SetUpNewDate(GameState& game) {
    StartScreen(game);
    AdvanceDate(game);
    ShowMenuBackground(game, game.gamMode);
    HangLamps(game);
    game.gLogo = PlacePicture(game, game.gamMode == Career::Booker ? "BookingLogo" : "GameLogo", 300, 245, 2);
    game.gLogo->Child("Plate").visible = false;  // it names the version on the title screen
    LoadTextFields(game, 10);
    game.scrollX = 900;
    auto& view = game.Own<NewDateView>();
    view.streaks = PlacePicture(game, "DateStreaks", game.scrollX, dateY);
    view.ribbon = PlacePicture(game, "DateRibbon", game.scrollX, dateY);
}

void NewDateScreen(GameState& game) {
    constexpr int earliest = 20, latest = 50;
    ResetText(game);
    SlideIn(game, game.Own<NewDateView>());
    game.gotim += 1;
    const bool asked = game.cClick > 0 || game.cExit > 0 || ButtonPressed(game);
    // Up to frame 20 a press does nothing, from 21 to 50 it ends the screen, and at 51 the screen
    // ends by itself.
    if (game.gotim <= latest && !(asked && game.gotim > earliest)) return;
    BeginWeek(game);
    LeaveScreen(game);
}
