#pragma once
#include "core/core_state.h"

struct GameState;

/// The calendar's screen: a row of months, the bill of the week looked at, and the card of somebody who matters in it.
struct CalendarView : ScreenMemory {
    int focDate = 1;       ///< the week looked at
    int focChar = 0;       ///< whose card is shown
    int oldDate = -1;      ///< whose match was loaded last
    int previewRules = 0;  ///< frames for which the rules are shown

    ListFrom1<Clip, 12> months;
    Clip focus, stars, warning, prompt;
    struct BillPictures {
        Clip plate, event, corner[2];
    } bill;
    struct OnBill {
        int date = 0, opponent = 0;
        bool rules = false;
        bool operator==(const OnBill&) const = default;
    } onBill;
};

void FocusDate(GameState&, CalendarView&, int date);

// ---- The months: month_row.cpp ----
void HangMonths(GameState&, CalendarView&);
void RunMonths(GameState&, CalendarView&);  ///< they follow the finger and come back to the present week

// ---- The bill: week_bill.cpp ----
void LoadWeeksMatch(GameState&, CalendarView&);  ///< its rules are those of the week looked at
void RunBill(GameState&, CalendarView&);
void TurnRules(CalendarView&);                   ///< in place of the bill's lines, and back
