/*
 * Runs the program up to the trainer's talk and checks how pages and questions react to pointer,
 * keys and controller. Greet starts a career and waits for the speech; Ask goes on to a question
 * with two options. The tests then queue input and run frames, because input takes effect only as
 * frames pass. A verdict of 1 is the upper answer, -1 the lower and 0 none yet.
 */
#include "program.h"
#include "promos/choices.h"

namespace {

/// The trainer speaks, and may ask something that has two answers.
struct Question : Program {
    // Leaving the training screen brings on the speech, and frames run until it has begun. A pad
    // is plugged in before that.
    GameState& Greet(bool byController) {
        GameState& game = StartCareer(Career::Wrestler);
        if (byController) game.inputQueue.PlugPad("Pad");
        game.screen = Screen::Training;
        LeaveScreen(game);
        while (game.matchPromo == 0) Run(1);
        return game;
    }
    GameState& Ask(bool byController) {
        GameState& game = Greet(byController);
        game.matchPlayer = 1, game.negVisitor = 2;
        // Both options are in place before the stage changes to the choice.
        game.optionA = "Yes, coach!", game.optionB = "No, coach!";
        NextStage(game, TalkStage::Choice);
        return game;
    }
    void Click(double x, double y) {
        // Only queues the press and the release; the caller has to run frames.
        for (InputKind kind : {InputKind::PointerDown, InputKind::PointerUp}) running->inputQueue.Push({.kind = kind, .x = x, .y = y});
    }
    void Push(PadPlace place) {
        // Uses the first pad, so the question must have been asked with byController. A frame runs
        // after the press and another after the release, so that both are noticed.
        const int pad = running->inputQueue.Pads()[0].id;
        running->inputQueue.MovePad(pad, place, 1);
        Run(1);
        running->inputQueue.MovePad(pad, place, 0);
        Run(1);
    }
};

}  // namespace

TEST_F(Question, IsAnsweredByAnyHand) {
    // The line between the answers is promoY: 20 above it is a yes, 20 below a no, and exactly on
    // it still counts as the lower one. A click far to the side answers nothing.
    const struct { const char* how; bool byController; void (*answers)(Question&, GameState&); int answer; } hands[] = {
        {"the upper line", false, [](Question& test, GameState& game) { test.Click(game.screenWidth / 2.0, game.promoY - 20); }, 1},
        {"the lower line", false, [](Question& test, GameState& game) { test.Click(game.screenWidth / 2.0, game.promoY + 20); }, -1},
        {"between both", false, [](Question& test, GameState& game) { test.Click(game.screenWidth / 2.0, game.promoY); }, -1},
        {"beside the bubble", false, [](Question& test, GameState& game) { test.Click(5, game.promoY); }, 0},
        {"the way out", false, [](Question& test, GameState&) { test.PressKey(Key::Esc); }, -1},
        {"an arrow and Enter", false, [](Question& test, GameState&) { test.PressKey(Key::Down), test.PressKey(Key::Enter); }, -1},
        {"a button", true, [](Question& test, GameState&) { test.Push(PadPlace::South); }, 1},
        {"down and a button", true, [](Question& test, GameState&) { test.Push(PadPlace::Down), test.Run(3), test.Push(PadPlace::South); }, -1}};
    for (const auto& hand : hands) {
        SCOPED_TRACE(hand.how);
        GameState& game = Ask(hand.byController);
        Run(11);
        EXPECT_EQ(game.promoLineA, "Yes, coach!");
        // The same hand acts twice: too early, when it must have no effect, and again after the
        // pause, when it must count.
        hand.answers(*this, game);
        Run(2);
        EXPECT_EQ(game.negVerdict, 0) << "the first moments take no answer";
        Run(10);
        hand.answers(*this, game);
        Run(2);
        EXPECT_EQ(game.negVerdict, hand.answer);
        // Colour 0 marks the chosen line, so without an answer neither line may have it.
        EXPECT_EQ(game.promoColourA == 0, hand.answer > 0);
        EXPECT_EQ(game.promoColourB == 0, hand.answer < 0);
        Run(200);
        EXPECT_EQ(game.negStage == TalkStage::Choice, hand.answer == 0) << "without an answer nobody goes on";
    }
}

TEST_F(Question, ShowsWhatEnterWouldAnswerBeforeItDoes) {
    GameState& game = Ask(false);
    Run(30);
    // Held down without a release, Enter only marks the upper line; the answer comes with the next
    // full press.
    game.inputQueue.Push({.kind = InputKind::KeyDown, .key = Key::Enter});
    Run(20);
    EXPECT_EQ(game.negVerdict, 0);
    EXPECT_EQ(game.promoColourA, 0) << "the upper one is marked";
    game.inputQueue.Push({.kind = InputKind::KeyUp, .key = Key::Enter});
    Run(2);
    PressKey(Key::Enter);
    EXPECT_EQ(game.negVerdict, 1);
}

TEST_F(Question, IsNotAnsweredByWhatSkippedThePage) {
    GameState& game = Ask(false);
    // Esc is down from the start and stays down for 100 frames, far past the pause, and still must
    // not answer. It has to be released and pressed anew.
    game.inputQueue.Push({.kind = InputKind::KeyDown, .key = Key::Esc});
    Run(100);
    EXPECT_EQ(game.negVerdict, 0);
    game.inputQueue.Push({.kind = InputKind::KeyUp, .key = Key::Esc});
    Run(2);
    PressKey(Key::Esc);
    EXPECT_EQ(game.negVerdict, -1);
}

TEST_F(Question, APageIsReadAsFastAsThePlayerLikes) {
    const struct { int clicks, frames; } readers[] = {{0, 111}, {1, 61}, {2, 17}, {9, 17}};
    for (const auto& reader : readers) {
        GameState& game = Greet(false);
        int frames = 0;
        for (; game.promoPage == 1 && frames < 200; ++frames) {
            // Clicks fall on frames 11, 16, 21 and so on. One shortens the page from about 111
            // frames to 61, a second ends it near 17, so of nine clicks the later ones are never
            // made.
            if (frames >= 11 && frames < 11 + reader.clicks * 5 && (frames - 11) % 5 == 0) Click(300, 300);
            Run(1);
        }
        EXPECT_NEAR(frames, reader.frames, 3) << reader.clicks;
    }
}

TEST_F(Question, TheBubblePointsAtWhoeverSpeaks) {
    GameState& game = Greet(false);
    Run(20);
    // The mouth's position is relative to the bubble and grows with its scale, so both are worked
    // in before it is compared with the speaker's place plus the camera's offset.
    const double mouth = game.gSpeech->x + game.gSpeech->Child("Mouth").x * game.gSpeech->scaleX;
    EXPECT_NEAR(mouth, game.players[game.promoFoc].pX + game.camX, 2 * game.resX);
}
