/*
 * Opens the calendar of a new career and drags it sideways with a finger, sending pointer events
 * through the input queue of the running program.
 */
#include "career/new_career.h"
#include "program.h"

namespace {

struct CalendarTest : Program {
    void OpenCareer(int mode) {
        GameState& game = StartAtTitle();
        game.gamMode = mode;
        game.gamChar = 12;
        GenerateCareer(game);
        KeepCareer(game);
        game.gamDate = 22;
        game.screen = Screen::Calendar;
        LeaveScreen(game);
        Run(60);
    }
    void Point(InputKind kind, double x) {
        // Positions are scaled by the resolution, so the tests can use the same numbers at any
        // window size.
        running->inputQueue.Push({.kind = kind, .x = x * running->resX, .y = 160 * running->resY});
        Run(1);
    }
};

}  // namespace

TEST_F(CalendarTest, TheMonthsGoAsFarAsTheFinger) {
    OpenCareer(Career::Wrestler);
    const double before = running->scrollX;
    Point(InputKind::PointerDown, 400);
    for (int step = 1; step <= 10; ++step) Point(InputKind::PointerMove, 400 - 15 * step);
    // The finger has gone 10 steps of 15, from 400 to 250. It now rests, still down, so that the
    // scrolling can settle 150 lower.
    Run(60);
    EXPECT_NEAR(running->scrollX, before - 150, 1);
    Point(InputKind::PointerUp, 250);
}
