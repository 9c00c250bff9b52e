/*
 * Checks the gym from the effect of a single drill up to whole visits. The first two tests call
 * the rules directly on a Scene. The others use Gymnasium, which runs the program frame by frame:
 * EnterGym starts a career and opens the gym, AwaitMenu waits out the greeting until page 1, and
 * from there input goes through the queue as a player's would. Input that is pushed has no effect
 * until frames are run.
 */
#include <gtest/gtest.h>

#include "career/gym/training_results.h"
#include "characters/transfers.h"
#include "program.h"
#include "scene.h"

TEST(Training, PaysByWhatTheMeterReached) {
    // The meter begins to pay at 1125, where one point can be won; 2250 can bring three and 4500
    // six. Whoever has charPeaked set gains nothing even from 4500.
    const struct { int progress, peaked, most; } drills[] = {{1124, 0, 0}, {1125, 0, 1}, {2250, 0, 3}, {4500, 0, 6}, {4500, 34, 0}};
    for (const auto& drill : drills) {
        int best = 0;
        // The gain varies with the seed, so the best of 300 is compared. That checks both that the
        // maximum can be reached and that it is not exceeded.
        for (int seed = 1; seed <= 300; ++seed) {
            Scene game(2, static_cast<std::uint64_t>(seed));
            CharacterRecord& person = game.characters[1];
            game.screenPage = Stat::Strength;
            game.trainOldStat = person.charStat[Stat::Strength] = 70;
            game.trainProgress = drill.progress;
            person.charPeaked = drill.peaked;
            person.charHealth = 60;
            TrainingEffects(game, 1);
            // A drill costs 25 of health whatever it achieved, also when the meter stayed too low
            // to pay.
            EXPECT_EQ(person.charHealth, 35);
            EXPECT_GE(person.charStat[Stat::Strength], 70);
            best = std::max(best, person.charStat[Stat::Strength] - 70);
        }
        EXPECT_EQ(best, drill.most) << drill.progress;
    }
}

TEST(Training, ShapesThePartOfTheBodyThatWorked) {
    // When he grows, part 0 widens everything listed here, 1 spares the hips and 2 leaves just the
    // arms. When he shrinks the part makes no difference: the last row asks for part 1, and his
    // hips narrow too.
    const struct { const char* story; int change, part; bool hips, chest, arms; } workouts[] = {
        {"all of him grows", 1, 0, true, true, true}, {"his upper body grows", 1, 1, false, true, true}, {"his arms grow", 1, 2, false, false, true},
        {"thinner he gets everywhere", -1, 1, true, true, true}};
    for (const auto& workout : workouts) {
        Scene game;
        auto& widths = game.characters[1].charScale;
        for (int limb = 0; limb <= 13; ++limb) widths[limb] = 100;
        ChangeWeight(game, 1, workout.change, workout.part);
        EXPECT_EQ(widths[Slot::Hips] != 100, workout.hips) << workout.story;
        EXPECT_EQ(widths[Slot::Body] != 100, workout.chest) << workout.story;
        EXPECT_EQ(widths[Slot::LeftHand] != 100, workout.arms) << workout.story;
        EXPECT_EQ(widths[Slot::Head], 100);
    }
}

namespace {

struct Gymnasium : Program {
    // The screen has to be named before LeaveScreen, which makes the program move on to it. Health
    // of 80 leaves enough strength for more than one drill.
    GameState& EnterGym(int mode = Career::Wrestler) {
        GameState& game = StartCareer(mode);
        game.editChar = game.gamChar;
        game.gamSchedule[game.gamDate] = Show::None;
        game.characters[12].charHealth = 80;
        game.screen = Screen::Training;
        LeaveScreen(game);
        return game;
    }
    void AwaitMenu() {
        for (int frames = 0; frames < 400 && running->screenPage != 1; ++frames) Run(1);
        ASSERT_EQ(running->screenPage, 1);
    }
    void HoldKey(int key) {
        running->inputQueue.Push({.kind = InputKind::KeyDown, .key = key});
        Run(3);
        // The release is just queued here; it is seen in the frames that the caller runs next.
        running->inputQueue.Push({.kind = InputKind::KeyUp, .key = key});
    }
    void Await(int screen) {
        for (int frames = 0; frames < 600 && running->screen != screen; ++frames) Run(1);
        ASSERT_EQ(running->screen, screen);
    }
};

// How somebody may work. Each is called on every other frame, with 0 and 1 in turn.
void ByMouse(GameState& game, int) {
    for (InputKind kind : {InputKind::PointerDown, InputKind::PointerUp}) game.inputQueue.Push({.kind = kind, .x = 100, .y = 300});
}
void ByFinger(GameState& game, int) {
    for (InputKind kind : {InputKind::FingerDown, InputKind::FingerUp}) game.inputQueue.Push({.kind = kind, .x = 100, .y = 300});
}
/// Each comes down before the other one lifts.
void ByThumbs(GameState& game, int beat) {
    // On beat 0 finger 0 lands and finger 1 lifts, on beat 1 the other way round, so from the
    // second stroke on there is a moment with both on the glass.
    game.inputQueue.Push({.kind = InputKind::FingerDown, .id = beat, .x = 100, .y = 300});
    game.inputQueue.Push({.kind = InputKind::FingerUp, .id = 1 - beat, .x = 100, .y = 300});
}
void ByKeys(GameState& game, int beat) {
    game.inputQueue.Push({.kind = InputKind::KeyUp, .key = beat == 0 ? 'S' : 'A'});
    game.inputQueue.Push({.kind = InputKind::KeyDown, .key = beat == 0 ? 'A' : 'S'});
}
void ByOneKey(GameState& game, int beat) { game.inputQueue.Push({.kind = beat == 0 ? InputKind::KeyDown : InputKind::KeyUp, .key = 'A'}); }
void ByButtons(GameState& game, int beat) {
    // A pad has to be plugged in before this is called, or there is no first one to take.
    const int pad = game.inputQueue.Pads()[0].id;
    game.inputQueue.MovePad(pad, PadPlace::South, beat == 0);
    game.inputQueue.MovePad(pad, PadPlace::West, beat == 1);
}
void ByOneButton(GameState& game, int beat) { game.inputQueue.MovePad(game.inputQueue.Pads()[0].id, PadPlace::South, beat == 0); }

}  // namespace

TEST_F(Gymnasium, ADrillTakesAnyHandThatAlternates) {
    const struct { const char* hand; int device; bool controller; void (*stroke)(GameState&, int beat); bool fills; } hands[] = {
        {"mouse", Device::Desktop, false, ByMouse, true}, {"two keys", Device::Desktop, false, ByKeys, true}, {"one key", Device::Desktop, false, ByOneKey, false},
        {"two buttons", Device::Desktop, true, ByButtons, true}, {"one button", Device::Desktop, true, ByOneButton, false},
        {"two buttons before a television", Device::Television, true, ByButtons, true}, {"a finger", Device::Android, false, ByFinger, true},
        {"two thumbs", Device::IOS, false, ByThumbs, true}};
    for (const auto& hand : hands) {
        SCOPED_TRACE(hand.hand);
        build.device = hand.device;
        GameState& game = EnterGym();
        if (hand.controller) game.inputQueue.PlugPad("Pad");
        AwaitMenu();
        Press(3);
        ASSERT_EQ(game.screenPage, Stat::Agility);
        Run(22);
        int best = 0;
        for (int beat = 0; beat < 40; ++beat) {
            hand.stroke(game, beat % 2);
            Run(2);
            // The highest reading is kept instead of the last, so a meter that sinks between
            // strokes does not spoil the result. It is held against 1125, the least that can pay.
            best = std::max(best, game.trainProgress);
        }
        EXPECT_EQ(best > 1125, hand.fills) << best;
    }
}

TEST_F(Gymnasium, WhatEndsTheGreetingChoosesNoDrill) {
    for (int key : {int('A'), int(Key::Enter), int(Key::Esc)}) {
        GameState& game = EnterGym();
        PressKey(Key::Down);  // from here on keys lead
        AwaitMenu();
        LeaveScreen(game);  // and all over again
        // The key goes down and up on alternate frames, so the menu may open while it is held or
        // while it is up.
        for (int frames = 0; frames < 400 && game.screenPage != 1; ++frames) game.inputQueue.Push({.kind = frames % 2 == 0 ? InputKind::KeyDown : InputKind::KeyUp, .key = key}), Run(1);
        // Releasing first covers both cases, and then comes one complete stroke. Even that, so
        // soon after the menu has opened, must not choose a drill.
        for (InputKind kind : {InputKind::KeyUp, InputKind::KeyDown, InputKind::KeyUp}) game.inputQueue.Push({.kind = kind, .key = key}), Run(1);
        Run(20);
        EXPECT_EQ(std::pair(game.screen, game.screenPage), std::pair(int(Screen::Training), 1));
    }
}

TEST_F(Gymnasium, WhoStillHoldsAKeyAfterADrillHearsWhatCameOfIt) {
    constexpr int verdict = -1;
    GameState& game = EnterGym();
    AwaitMenu();
    Press(1);
    // The key goes down during the drill and is never released. Forty frames into the verdict its
    // first page must still be showing, so a key held from before does not turn it.
    game.inputQueue.Push({.kind = InputKind::KeyDown, .key = 'A'});
    for (int frames = 0; frames < 400 && game.screenPage != verdict; ++frames) Run(1);
    Run(40);
    EXPECT_EQ(std::pair(game.screenPage, game.promoPage), std::pair(verdict, 1));
}

TEST_F(Gymnasium, SparringTiresButCountsForNothing) {
    for (int mode : {Career::Wrestler, Career::Booker}) {
        GameState& game = EnterGym(mode);
        AwaitMenu();
        game.optEntrances = 0;
        Press(6);
        Await(Screen::Match);
        EXPECT_EQ(game.matchLegit, 0);
        Run(90);
        HoldKey(Key::Esc);
        Run(12);
        HoldKey(Key::Esc);
        Await(Screen::News);
        ReadNews();
        // A wrestler is back at his calendar at once, while a booker first returns to the choice
        // of characters and needs one more Esc below.
        Await(mode == Career::Wrestler ? Screen::Calendar : Screen::CharacterSelect);
        EXPECT_EQ(game.gamResult[game.gamDate], 0);
        EXPECT_EQ(game.gamSegments, 0);
        EXPECT_EQ(game.characters[12].charWorked, 0);
        const double left = game.characters[12].charHealth;
        // He came with 80, and sparring takes at least the 25 that a drill costs.
        EXPECT_LE(left, 55);
        Run(12);
        if (mode == Career::Booker) HoldKey(Key::Esc);
        Await(Screen::Calendar);
        Run(20);
        EXPECT_EQ(StartAtTitle().characters[12].charHealth, left) << "he is as tired after a restart";
    }
}

/// With nobody to spar with the gym says no, and only that.
TEST_F(Gymnasium, SparringNeedsSomebody) {
    GameState& game = EnterGym();
    AwaitMenu();
    // With the school empty and everybody else away there is no partner at all. Once character 30
    // is back he is the one possible choice, which makes the answer certain.
    game.feds[Fed::School].fedSize = 0;
    for (CharacterRecord& person : game.characters)
        if (person.id != 12) person.charVacant = 1;
    Press(6);
    Run(5);
    EXPECT_EQ(game.screen, Screen::Training);
    game.characters[30].charVacant = 0;
    Press(6);
    Await(Screen::Match);
    EXPECT_EQ(game.players[game.matchPlayer == 1 ? 2 : 1].pChar, 30) << "a guest";
}

/// Whoever comes before somebody has followed him trains alone.
TEST_F(Gymnasium, ADeadBookerTrainsNobody) {
    GameState& game = EnterGym();
    // Without ties and with the booker dead, nobody is left to keep him company. The gym is
    // entered again afterwards, because the first visit was set up while the booker lived.
    game.characters[12].charRelationship = {};
    BuryChar(game, game.feds[game.characters[12].charFed].fedBooker);
    LeaveScreen(game);
    AwaitMenu();
    EXPECT_EQ(game.players[2].pChar, 12);
}

/// Through greeting, menu, a drill without input and the verdict.
TEST_F(Gymnasium, ADayInTheGymEndsWhenNoStrengthIsLeft) {
    GameState& game = StartAtTitle();
    game.gamMode = Career::Wrestler;
    game.gamChar = 12;
    game.optTraining = 0;
    // Sixty is enough for exactly two drills, 60 to 35 to 10, and with 10 left the gym sends him
    // home instead of opening the menu a third time.
    game.characters[12].charHealth = 60;
    game.screen = Screen::Training;
    LeaveScreen(game);
    for (int drill = 1; drill <= 2; ++drill) {
        for (int frames = 0; frames < 400 && game.screenPage != 1; ++frames) Run(1);
        ASSERT_EQ(game.screenPage, 1) << "the menu opens before drill " << drill;
        Press(drill);
        ASSERT_EQ(game.screenPage, drill + 1);
        Run(175);
        EXPECT_LT(game.trainState, 0);
        // The meter stands above zero although nobody touched anything, so some progress alone is
        // no sign of work.
        EXPECT_GT(game.trainProgress, 0);
    }
    for (int frames = 0; frames < 400 && game.screen == Screen::Training; ++frames) Run(1);
    EXPECT_EQ(game.screen, Screen::Calendar);
    EXPECT_EQ(game.characters[12].charHealth, 10);
}
