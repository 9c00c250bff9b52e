/*
 * Runs the career's calendar, where the player browses weeks, looks at people and chooses what to
 * do next. SetUpCalendar prepares the present week and puts a CalendarView on the screen;
 * CalendarScreen then runs once a frame on the week and the character that this view has in focus.
 * A choice only writes game.screen, and the end of the frame notices that it is no longer Calendar
 * and leaves. Books() splits nearly everything in two: a booker is led to his roster and his card,
 * anybody else to his own profile, training and match.
 */
#include "career/desk/calendar_screen.h"

#include "adverts/occasions.h"
#include "arena/arena_look.h"
#include "career/booking/booking.h"
#include "career/career.h"
#include "career/desk/calendar_view.h"
#include "career/schedule.h"
#include "characters/profile_cards.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "promos/openings/opening_promos.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

namespace Choice { enum : int { Proceed = 1, Edit, Train }; }

// Whatever is neither a pay-per-view nor an inter-promotional night gets 6, weeks without a show
// included. PrepareWeek stores the number in no_segments, by which the card screen lays out its
// rows.
int SegmentsOf(int show) { return show == Show::PayPerView ? 8 : show == Show::InterPromotional ? 3 : 6; }

// ---- Where it leads ----

void Leave(GameState& game, int screen, int agenda) {
    // Only notes where to go: the rest of the frame still runs, and CalendarScreen does the
    // leaving at its end. The character to edit and the house are set to the player's own, whoever
    // was looked at here.
    ProduceSound(game, sProceed);
    game.screen = screen;
    game.screenAgenda = agenda;
    game.editChar = game.gamChar;
    game.fed = PlayersHouse(game);
}

// Unless he books, a player who looks at another week is first brought back to the present one,
// and only the next press leads on. With gamDate 10 and focDate 14, the first press moves the
// focus to 10 and the second leaves.
void Proceed(GameState& game, CalendarView& view) {
    game.keytim = 5;
    if (!Books(game) && view.focDate != game.gamDate) {
        ProduceSound(game, sBrowse);
        FocusDate(game, view, game.gamDate);
        // FocusDate has just chosen that week's opponent and set scrollTim to 100. Both are
        // overruled here, so that the player's own card is shown.
        view.focChar = game.gamChar;
        game.scrollTim = 0;
        return;
    }
    if (IsShowWeek(game)) return Leave(game, Books(game) ? Screen::CardSelect : Screen::Match, Request::None);
    // A week without a show changes nothing for the house, so its old popularity is levelled with
    // the present one. Readers that compare the two, as the charts do for their colours, then find
    // no movement.
    if (Books(game)) game.feds[PlayersHouse(game)].fedOldPop = game.feds[PlayersHouse(game)].fedPop;
    Leave(game, Screen::Finances, Request::None);
}

// The booker first has to pick somebody, hence a selection screen with a request. Anybody else
// goes straight to the editor with himself, as Leave sets editChar to the player.
void OpenEditor(GameState& game) { Leave(game, Books(game) ? Screen::CharacterSelect : Screen::Editor, Books(game) ? Request::EditRoster : Request::None); }
void OpenTraining(GameState& game) { Leave(game, Books(game) ? Screen::RosterSelect : Screen::Training, Books(game) ? Request::Hire : Request::None); }

void RunButtons(GameState& game, CalendarView& view) {
    if (game.keytim > 0) return;
    if (game.menuBoxes[Choice::Proceed].menuClicked != 0) Proceed(game, view);
    if (game.menuBoxes[Choice::Edit].menuClicked != 0) OpenEditor(game);
    if (game.menuBoxes[Choice::Train].menuClicked != 0) OpenTraining(game);
}

// ---- The card and the bill take presses too ----

bool IsWithin(const GameState& game, double x, double y, const Box& area) { return area.Has(x / game.resX, y / game.resY); }

// The bounds are compared with the pointer as it is, while IsWithin first divides it by the
// resolution. Without a logo nothing is pressed.
bool PressesLogo(const GameState& game) {
    return game.gFed[0] && game.gFed[0]->Bounds().Has(game.cMouseSX, game.cMouseSY);
}

/// Whoever looks at somebody else comes back to himself first.
void UseCard(GameState& game, CalendarView& view, void (*open)(GameState&)) {
    if (view.focChar == game.gamChar) return open(game);
    ProduceSound(game, sBrowse);
    // RunButtons comes later in the same frame and does nothing while keytim is above 0, so one
    // press cannot both turn the card and push a button.
    game.keytim = 5;
    view.focChar = game.gamChar;
}

// Rules can be opened by a press only for a show from the present week on whose gamMatch is not
// negative; past weeks are left out.
bool MayShowRules(const GameState& game, const CalendarView& view) {
    const int show = game.gamSchedule[view.focDate];
    return Show::Any.Has(show) && game.gamMatch[view.focDate] >= 0 && view.focDate >= game.gamDate;
}

void TakePresses(GameState& game, CalendarView& view) {
    if (game.cClick <= 0 || !TakesInput(game)) return;
    if (PressesLogo(game)) return Leave(game, Screen::CharacterSelect, Books(game) ? Request::EditRoster : Request::Browse);
    // What follows concerns the player's own card and the bill. A booker is done after the logo,
    // though the access button still turns the rules for him.
    if (Books(game)) return;
    const double x = game.inputQueue.PointerX(), y = game.inputQueue.PointerY();
    if (IsWithin(game, x, y, {250, 15, 50, 100})) return UseCard(game, view, OpenEditor);
    if (IsWithin(game, x, y, {320, 35, 160, 80})) return UseCard(game, view, OpenTraining);
    if (!IsWithin(game, game.cMouseSX, game.cMouseSY, {200, 237, 200, 70}) || !MayShowRules(game, view)) return;
    ProduceSound(game, sBrowse);
    game.keytim = 10;
    TurnRules(view);
}

/// The access button shows the opponent, and the rules.
void TakeAccess(GameState& game, CalendarView& view) {
    if (game.cAccess <= 0 || !TakesInput(game)) return;
    ProduceSound(game, sBrowse);
    game.keytim = 10;
    // A gamOpponent below 0 names a house and not a person, see CharacterOfDate, so it must not be
    // used as a character. With 37 the presses alternate between 37 and the player; with -3 or 0
    // the card stays with the player and only the rules turn.
    const int opponent = game.gamSchedule[view.focDate] > Show::None ? game.gamOpponent[view.focDate] : 0;
    const bool showsPlayer = view.focChar == game.gamChar;
    view.focChar = showsPlayer && opponent > 0 ? opponent : game.gamChar;
    if (view.focChar != game.gamChar) game.scrollTim = 100;
    TurnRules(view);
}

// ---- The card ----

void ShowPeople(GameState& game, CalendarView& view) {
    if (view.focChar == 0) view.focChar = game.gamChar;
    // Portraits and profile are renewed only when the focus has changed, with oldFoc remembering
    // whose were loaded last. SetUpCalendar presets it to the player, whose profile it has just
    // loaded.
    if (!Books(game) && view.focChar != game.oldFoc) {
        UpdateProfilePortrait(game, 1, view.focChar);
        UpdateProfilePortrait(game, 2, game.players[2].pChar);
        UpdateProfile(game, view.focChar);
        game.oldFoc = view.focChar;
    }
    MoveProfileFigures(game);
}

void AddButtons(GameState& game) {
    const bool books = Books(game);
    const double edge = game.optTV > 0 ? 8 : 0;
    // Their order must match Choice, since the first box becomes menuBoxes[1]. With optTV on, the
    // boxes move 8 units inwards from the edges.
    const BoxRow boxes[] = {
        {BoxType::Button, 300, 364 - edge, books && IsShowWeek(game) ? "Card" : ">>> Proceed >>>"},
        {BoxType::Button, 105 + edge, 364 - edge, books ? "Edit Roster" : "Edit Character"},
        {BoxType::Button, 495 - edge, 364 - edge, books ? "Hire Talent" : "Training"}};
    LoadMenuBoxes(game, boxes);
    LoadTextFields(game, game.menuTextCount + 10);
}

void PrepareWeek(GameState& game) {
    // The house has to be known first, because it is the index for the booker's record below.
    game.fed = PlayersHouse(game);
    if (Books(game)) {
        game.feds[game.fed].fedBooker = game.gamChar;
        game.no_segments = SegmentsOf(game.gamSchedule[game.gamDate]);
    }
    RestoreArena(game);
    if (!Books(game)) BookDate(game, game.gamDate);
}

void CastTonight(GameState& game) {
    CastMatch(game, game.gamChar, game.gamOpponent[game.gamDate]);
    AssignPromo(game);
}

/// Whom the player meets then, or the player himself.
int CharacterOfDate(const GameState& game, int date) {
    // A positive opponent is a character. A negative one is a house with its sign turned, so -4 on
    // an inter-promotional night gives the booker found for house 4, and the player himself if
    // FindBooker gives 0.
    const int opponent = game.gamOpponent[date];
    if (game.gamSchedule[date] > Show::None && opponent > 0) return opponent;
    const int booker = game.gamSchedule[date] == Show::InterPromotional && opponent < 0 ? FindBooker(game, -opponent) : 0;
    return booker > 0 ? booker : game.gamChar;
}

}  // namespace

void FocusDate(GameState& game, CalendarView& view, int date) {
    view.focDate = date;
    view.focChar = CharacterOfDate(game, date);
    game.scrollTim = 100;
}

void SetUpCalendar(GameState& game) {
    StartScreen(game);
    PrepareWeek(game);
    ShowMenuBackground(game, game.gamMode);
    ShowBackArrow(game);
    auto& view = game.Own<CalendarView>();
    view.focDate = game.gamDate;
    view.focChar = game.gamChar;
    game.scrollTim = 0;
    HangMonths(game, view);
    AddButtons(game);
    const int left = game.optTV > 0 ? 370 : 375, top = game.optTV > 0 ? 33 : 28;
    LoadProfile(game, game.gamChar, left, top, Books(game) ? CardLogo::FederationCard : CardLogo::Beside, !Books(game));
    game.foc = Choice::Proceed;
    game.oldFoc = game.gamChar;
}

// The access button and the months may move the focus, so they run before the match, the bill and
// the card that are drawn from it. Presses are taken after that, and a card turned by them changes
// in the next frame.
void CalendarScreen(GameState& game) {
    auto& view = game.Own<CalendarView>();
    StartMenuFrame(game);
    if (GoesBack(game)) game.screen = Screen::Title;
    TakeAccess(game, view);
    RunMonths(game, view);
    LoadWeeksMatch(game, view);
    RunBill(game, view);
    ShowPeople(game, view);
    TakePresses(game, view);
    RunButtons(game, view);
    ShowPlannedAdvert(game);
    EndMenuFrame(game);
    if (game.screen == Screen::Calendar) return;
    // Only a match needs a cast and a promo. They are settled before LeaveScreen, once it is
    // certain that the player goes there.
    const bool fights = game.screen == Screen::Match;
    if (fights) CastTonight(game);
    LeaveScreen(game);
}
