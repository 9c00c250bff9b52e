/*
 * Counts the week's accounts before the player's eyes, line by line, and leads to the new date.
 * Each line of gamFinances holds the amount shown at 0 and the final one at 1; game.foc is the
 * line being counted, 0 before the first and past Balance when all is done. CountLines moves the
 * first towards the second, and UpdateFinances rewrites the sheet from it in each frame. The bank
 * itself changes only when the balance has been counted out.
 */
#include "career/desk/finances_screen.h"

#include "adverts/occasions.h"
#include "career/career.h"
#include "career/dates.h"
#include "career/finances.h"
#include "career/schedule.h"
#include "characters/stats.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int gain = 0x00AA00, loss = 0xEE0000;
constexpr double sheetScale = 1.23;

struct AccountSheet : ScreenMemory {
    Clip sheet;
    int jump = 0;  ///< frames for which the balance is drawn larger
};

int Shown(const GameState& game, int line) { return game.gamFinances[line][0]; }

/// The amount has been counted to its end, and there is one.
bool IsComplete(const GameState& game, int line) { return Shown(game, line) == game.gamFinances[line][1] && Shown(game, line) > 0; }

// ---- What the lines say ----

void WriteGate(const GameState& game, Picture& sheet) {
    const bool show = IsShowWeek(game);
    sheet.SetText("Attendance", show ? DisplayFigure(game.gamAttendance) + " x $" + std::to_string(game.gamTicket) : "N/A");
    sheet.SetText("Revenue", show ? Dollars(Shown(game, Account::Gate)) : "N/A");
}

/// Whoever gets nothing is told why.
std::string ReasonForNoPay(const GameState& game) {
    // An injury is asked for first, so that it gets its own reason and is not told as a week
    // without a show.
    if (game.gamSchedule[game.gamDate] == Show::Injured) return " (No cover)";
    if (!IsShowWeek(game)) return " (No show)";
    return game.gamResult[game.gamDate] < 1 ? " (No win)" : "";
}

std::string ReasonForPay(const GameState& game) {
    const CharacterRecord& player = game.characters[game.gamChar];
    if (IsForCharity(game)) return " (Donated)";
    // The final amount is 0 from the start, but the reason waits until the count has come to this
    // line. Without a salary there is nothing to explain.
    if (game.gamFinances[Account::Pay][1] == 0 && player.charSalary > 0 && game.foc >= Account::Pay) return ReasonForNoPay(game);
    // A reason for being paid appears only once the full amount stands there. Until then, the
    // comparison with the salary would judge a half-counted number.
    if (!IsComplete(game, Account::Pay)) return "";
    if (game.gamResult[game.gamDate] < 1 && player.charClause[Clause::GuaranteedPay] > 0) return " (Guaranteed)";
    return Shown(game, Account::Pay) > player.charSalary ? " (Bonus)" : "";
}

std::string ReasonForCut(const GameState& game) {
    if (!IsComplete(game, Account::Manager)) return "";
    // Ten times the percentage is taken as the least a manager gets: with a cut of 15, an amount
    // of 150 reads "(Minimum)" and any other "(15%)".
    return Shown(game, Account::Manager) == game.gamManagerCut * 10 ? " (Minimum)" : " (" + std::to_string(game.gamManagerCut) + "%)";
}

void WriteCosts(const GameState& game, Picture& sheet) {
    constexpr struct { const char* text; int line, colour; } costs[] = {
        {"Salary", Account::Pay, gain}, {"Management", Account::Manager, loss}, {"Gimmick", Account::Look, loss}, {"Lifestyle", Account::Living, loss}};
    const bool wrestles = Wrestles(game);
    for (const auto& cost : costs) {
        PictureText& text = sheet.Text(cost.text);
        text.text = Dollars(Shown(game, cost.line));
        if (wrestles && cost.line == Account::Pay) text.text += ReasonForPay(game);
        if (wrestles && cost.line == Account::Manager) text.text += ReasonForCut(game);
        // Amounts take their colour when they rise above 0: green for pay, red for costs. At 0
        // they keep the colour they have, and so they do for whoever does not wrestle.
        if (wrestles && Shown(game, cost.line) > 0) text.colour = cost.colour;
    }
}

void WriteResult(const GameState& game, Picture& sheet) {
    const int profit = Shown(game, Account::Profit), balance = Shown(game, Account::Balance);
    // Only a booker's gain is given away. A loss is shown as it is, and the word waits until the
    // count has reached this line.
    const bool donated = Books(game) && IsForCharity(game) && game.foc >= Account::Profit && profit >= 0;
    sheet.SetText("Profit", donated ? "Donated" : Dollars(profit));
    if (profit != 0) sheet.Text("Profit").colour = profit > 0 ? gain : loss;
    sheet.SetText("Balance", Dollars(balance));
    // gamBank is still the old balance while the count runs, so the colour tells which way it
    // moves. FinishLine then makes both equal, and the colour stays as it was last set, except
    // that a debt is always red.
    if (balance > game.gamBank) sheet.Text("Balance").colour = gain;
    if (balance < game.gamBank || balance < 0) sheet.Text("Balance").colour = loss;
}

void UpdateFinances(const GameState& game, Picture& sheet) {
    WriteGate(game, sheet);
    WriteCosts(game, sheet);
    WriteResult(game, sheet);
}

/// A frame of light lies round the amount that is being counted.
void ShowFocus(const GameState& game, AccountSheet& view) {
    // Indexed by the line being counted, so it must follow the order of Account. The light goes no
    // further than Profit; the balance is marked by its size instead.
    constexpr int heights[] = {0, -57, -32, -7, 18, 43, 78, 78};
    Picture& focus = view.sheet->Child("MoneyFocus");
    focus.visible = game.foc >= Account::Gate && game.foc <= Account::Profit;
    if (focus.visible) focus.y = heights[game.foc];
    CountDown(view.jump);
    view.sheet->Text("Balance").size = view.jump > 0 ? 24 : 0;
}

// ---- Counting ----

void FinishLine(GameState& game, AccountSheet& view) {
    const int amount = game.gamFinances[game.foc][1];
    const bool isBalance = game.foc == Account::Balance;
    // Here the new balance becomes the player's money. Leaving is possible only after this line,
    // so the count cannot be cut off before it.
    if (isBalance) game.gamBank = amount, view.jump = 3, AdvertiseAfterCount(game);
    if (amount != 0) ProduceSound(game, isBalance ? sCash : sScribble);
}

void CountLine(GameState& game, AccountSheet& view) {
    auto& line = game.gamFinances[game.foc];
    // A line that already stands at its final amount passes without a sound, and CountLines may go
    // on to the next in the same frame.
    if (line[0] == line[1]) return;
    line[0] = PursueInt(line[0], line[1], game.foc == Account::Gate ? 3 : 5, 10);
    game.keytim = 5;
    if (line[0] == line[1]) FinishLine(game, view);
}

void CountLines(GameState& game, AccountSheet& view) {
    if (game.gotim > 10 && game.foc == 0) game.foc = Account::Gate;
    while (game.foc >= Account::Gate && game.foc <= Account::Balance) {
        CountLine(game, view);
        // Each step of CountLine sets keytim, so a line just finished stays in focus until it has
        // run down. Only then does foc move on.
        if (game.keytim > 0) return;
        game.foc += 1;
    }
}

}  // namespace

void SetUpFinances(GameState& game) {
    StartScreen(game);
    ShowMenuBackground(game, game.gamMode);
    game.foc = 0;
    game.fed = PlayersHouse(game);
    // Fills the lines that the sheet is written from, so it has to come before UpdateFinances. foc
    // must be 0 by then too, since the reasons depend on it.
    CalculateFinances(game);
    auto& view = game.Own<AccountSheet>();
    view.sheet = PlacePicture(game, Books(game) ? "BookingFinances" : "CareerFinances", 300, 200);
    view.sheet->scaleX *= sheetScale;
    view.sheet->scaleY *= sheetScale;
    // The sheet is stretched by both resolutions, and this takes the difference out again: with
    // resX 2 and resY 1.5, the words get 2 * 0.75 = 1.5 in width, the same as in height.
    for (const char* words : {"Headline", "Captions"}) view.sheet->Child(words).scaleX = game.resY / game.resX;  // letters are never stretched
    view.sheet->Child("Promotion").frame = game.fed;
    view.sheet->SetText("Dateline", DescribeDate(game, game.gamDate, 0));
    view.sheet->SetText("EventName", textEvent[game.gamSchedule[game.gamDate]]);
    UpdateFinances(game, *view.sheet);
    AskForPress(game, view.sheet->Child("GoesOnMark"), 140, 137, game.foc > Account::Balance);  // once all is counted
    LoadTextFields(game, 0);
    PrepareAccountsAdvert(game);
}

void FinanceScreen(GameState& game) {
    auto& view = game.Own<AccountSheet>();
    // Counting comes first, so that the sheet and the light show this frame's amounts.
    CountLines(game, view);
    UpdateFinances(game, *view.sheet);
    ShowFocus(game, view);
    AskForPress(game, view.sheet->Child("GoesOnMark"), 140, 137, game.foc > Account::Balance);  // once all is counted
    // Presses are taken only when foc has passed the balance. Earlier ones do not hurry the count.
    if (game.foc > Account::Balance && GoesOn(game)) {
        ProduceSound(game, sProceed);
        game.go = 1;
    }
    game.gotim += 1;
    CountDown(game.keytim);
    if (game.go == 0) return;
    AdvertiseAfterAccounts(game);
    game.screen = Screen::NewDate;
    LeaveScreen(game);
}
