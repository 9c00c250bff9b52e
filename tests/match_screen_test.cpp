/*
 * Plays exhibitions through the running program and checks what the player sees and can do: clock,
 * meters, pause, menu, entrances and the way out. Input is pushed into the queue of the game and
 * takes effect in the frames run after it, so a push without a following Run would test nothing.
 * Where waiting would be long, the tests write fields such as the clock or the options themselves.
 * Options count from the moment the match is entered, so they are set between title and match.
 */
#include "core/helpers.h"
#include "match/match_end.h"
#include "program.h"

namespace {

/// The player's first exhibition, before the bell.
struct MatchScreen : Program {
    GameState& Open(bool entrances = false) {
        WriteStore("System", "{\"gamBootCount\": 3}");
        StartAtTitle();
        running->optEntrances = entrances;
        EnterMatch();
        return *running;
    }
    // The texts of the match lie behind those of the menu, hence the offset. A hidden text gives
    // "", so one comparison covers both wording and visibility.
    std::string Shown(int text) const {
        const TextField& field = running->textFields[running->menuTextCount + text].textMessage;
        return field->visible ? field->text : "";
    }
    // Takes one frame more than asked: the release gets its own, so that a later Hold of the same
    // key is a new press.
    void Hold(int key, int frames) {
        running->inputQueue.Push({.kind = InputKind::KeyDown, .key = key});
        Run(frames);
        running->inputQueue.Push({.kind = InputKind::KeyUp, .key = key});
        Run(1);
    }
};

}  // namespace

TEST_F(MatchScreen, ShowsClockAndMetersFromTheBellToTheEnd) {
    GameState& game = Open();
    Run(30);
    EXPECT_EQ(Shown(2), "One On One");
    EXPECT_EQ(Shown(1), "");
    EXPECT_FALSE(game.meters[1].meter->visible);
    Run(60);
    EXPECT_EQ(game.matchState, 1);
    EXPECT_TRUE(game.meters[1].meter->visible);
    // With a limit of 10 the clock counts down: 3:20 gone leaves 6:40, and 3:00 gone leaves 7:00,
    // not 6:60. Without a limit it shows the time gone, 4:05.
    const struct { int limit, minutes, seconds; const char* clock; } times[] = {{10, 3, 20, "6:40"}, {10, 3, 0, "7:00"}, {0, 4, 5, "4:05"}};
    for (const auto& time : times) {
        game.matchTimeLim = time.limit;
        game.matchMins = time.minutes;
        game.matchSecs = time.seconds;
        game.matchClock = 0;
        Run(1);
        EXPECT_EQ(Shown(1), time.clock);
    }
    EndMatch(game, 1);
    Run(2);
    EXPECT_FALSE(game.meters[1].meter->visible);
    EXPECT_EQ(Shown(1), "");
}

TEST_F(MatchScreen, AHeldKeyPausesOnceAndTimeStandsStill) {
    GameState& game = Open();
    Run(100);
    Hold('P', 40);
    // Were the pause switched in each of the 40 held frames, an even number, it would be back at 0
    // here.
    EXPECT_EQ(game.matchPaused, 1);
    const int clock = game.matchClock, frames = game.gotim;
    Run(40);
    EXPECT_EQ(game.matchClock, clock);
    EXPECT_EQ(game.gotim, frames);
    Hold('P', 40);
    EXPECT_EQ(game.matchPaused, 0);
    EXPECT_GT(game.gotim, frames);
}

TEST_F(MatchScreen, TheMenuSimulatesAndRestartsButNeverByItself) {
    GameState& game = Open();
    Run(100);
    const auto pause = [&] { Hold('P', 1), Run(6); };
    pause();
    Press(2);
    EXPECT_EQ(game.matchState, -1) << "simulated";
    Run(20);
    pause();
    EXPECT_EQ(game.matchPaused, 1);
    EXPECT_EQ(game.matchState, -1);
    // The same box simulates a running match and restarts one that is over.
    Press(2);
    EXPECT_EQ(game.matchState, 1) << "restarted";
}

TEST_F(MatchScreen, LeavesAWhileAfterTheEndAndRestoresTheLength) {
    // Open is not used here, because length and fists have to be set before the match is entered.
    WriteStore("System", "{\"gamBootCount\": 3}");
    GameState& game = StartAtTitle();
    game.optLength = 3;
    game.optEntrances = 0;
    game.matchFists = 1;  // fist fights are short
    EnterMatch();
    EXPECT_EQ(game.optLength, 1);
    EXPECT_EQ(game.players[1].pHealth, 5000);
    Run(100);
    EndMatch(game, 1);
    Run(250);
    EXPECT_EQ(game.screen, Screen::Match);
    Run(3);
    EXPECT_NE(game.screen, Screen::Match);
    EXPECT_EQ(game.optLength, 3);
}

TEST_F(MatchScreen, ATapOnAMeterHandsControlOnWhereTheMeterStands) {
    GameState& game = Open();
    Run(100);
    // Press and release are pushed before any frame runs, so a tap has to count even when both
    // arrive in the same frame.
    const auto tap = [&](double x) {
        game.inputQueue.Push({.kind = InputKind::PointerDown, .x = x * game.resX, .y = 22 * game.resY});
        game.inputQueue.Push({.kind = InputKind::PointerUp, .x = x * game.resX, .y = 22 * game.resY});
        Run(10);
    };
    tap(80);
    EXPECT_EQ(game.matchPlayer, 2);
    game.meters[2].meterFoc = 2;
    tap(300);
    EXPECT_EQ(game.matchPlayer, 2);
    tap(590);
    EXPECT_EQ(game.matchPlayer, 3);
}

/// Both walk in to their music, the last slot first. Esc skips it, and held over the bell it does not end the match.
TEST_F(MatchScreen, BringsPeopleToTheRingBeforeTheBell) {
    GameState& game = Open(true);
    EXPECT_EQ(game.players[1].pActive, Active::Waits);
    Run(60);
    EXPECT_EQ(game.matchEnter, 2);
    // The bound turns an entrance that does not start into a failed check below instead of an
    // endless loop.
    for (int frame = 0; frame < 400 && game.players[2].pActive < 1; ++frame) Run(1);
    EXPECT_EQ(game.chThemePlaying, game.characters[game.players[2].pChar].charTheme);
    EXPECT_EQ(game.players[1].pActive, Active::Waits) << "one after the other";
    // Hold would release the key, and here it has to stay down until after the bell.
    running->inputQueue.Push({.kind = InputKind::KeyDown, .key = Key::Esc});
    for (int frame = 0; frame < 3000 && game.matchState == 0; ++frame) Run(1);
    EXPECT_EQ(game.matchState, 1);
    Run(20);
    EXPECT_EQ(game.matchState, 1) << "the key that skipped the entrances is still held";
    running->inputQueue.Push({.kind = InputKind::KeyUp, .key = Key::Esc});
    Run(2);
    Hold(Key::Esc, 2);
    EXPECT_EQ(game.matchState, -1);
}
