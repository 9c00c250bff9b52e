/*
 * Plays matches in a running program, frame by frame, and checks the clock, meters, pauses,
 * entrances, control and the way out. MatchScreen starts at the title, enters a match and feeds it
 * input; TwoPlayers builds on it but casts its own match for a keyboard and a controller. Input is
 * pushed into a queue and takes effect as Run advances the frames, so the order of pushes and runs
 * is part of each case. Many expectations hang on frame counts, and a change to the game's delays
 * shifts them.
 */
#include <algorithm>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "career/booking/booking.h"
#include "match/exhibition.h"
#include "match/match_end.h"
#include "match/match_rules.h"
#include "match/officials/declarations.h"
#include "program.h"
#include "promos/casting.h"
#include "promos/choices.h"
#include "promos/speech.h"

namespace {

/// The player's first exhibition, before the bell.
struct MatchScreen : Program {
    // The store is written before the program starts and the entrances are chosen before the match
    // is entered, so both are in place in time. Without entrances the bell has rung after 90
    // frames, on which many tests rely.
    GameState& Open(bool entrances = false) {
        WriteStore("System", "{\"gamBootCount\": 3}");
        StartAtTitle();
        running->optEntrances = entrances;
        EnterMatch();
        return *running;
    }
    // The texts of the match follow those of the menu in one list, hence the offset. Field 1 is
    // the clock and 2 the name of the match. A hidden field reads as empty whatever it holds.
    std::string Shown(int text) const {
        const TextField& field = running->textFields[running->menuTextCount + text].textMessage;
        return field->visible ? field->text : "";
    }
    // Takes one frame more than asked for, so that the release has been handled before the caller
    // goes on.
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
    // Still before the bell: the name is shown, but neither clock nor meters. The 60 frames
    // further down lead past it.
    Run(30);
    EXPECT_EQ(Shown(2), "One On One");
    EXPECT_EQ(Shown(1), "");
    EXPECT_FALSE(game.meters[1].meter->visible);
    Run(60);
    EXPECT_EQ(game.matchState, 1);
    EXPECT_TRUE(game.meters[1].meter->visible);
    // With a limit the clock counts down: 3:20 gone of 10 minutes leaves 6:40, and 3:00 leaves
    // 7:00, not 6:60. Without one it counts up, and five seconds are padded to 05.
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

TEST_F(MatchScreen, ForgetsWhatWasSaidBeforeTheLastMatch) {
    WriteStore("System", "{\"gamBootCount\": 3}");
    GameState& game = StartAtTitle();
    // Raised at the title, as if left over from an earlier match; entering the new one has to
    // lower all four.
    game.promoNonsense = game.promoScrewUp = game.promoShoot = game.promoConsequence = 1;
    EnterMatch();
    ASSERT_EQ(game.screen, Screen::Match);
    EXPECT_EQ(game.promoNonsense + game.promoScrewUp + game.promoShoot + game.promoConsequence, 0);
}

TEST_F(MatchScreen, APauseNamesTheKeysUntilItEnds) {
    GameState& game = Open();
    // With the ordinary prompts off, whatever lights up comes from the pause.
    game.optKeyPrompts = 0;
    Run(100);
    // Counts just the key pictures at full strength; faint ones are left out.
    const auto litKeys = [&] { return std::ranges::count_if(game.ShownPictures(), [](const Picture* picture) { return picture->Art() == "KeyPrompts" && picture->alpha == 1; }); };
    EXPECT_EQ(litKeys(), 0);
    Hold('P', 5);
    EXPECT_EQ(litKeys(), 12);
    Hold('P', 5);
    EXPECT_EQ(litKeys(), 0);
}

TEST_F(MatchScreen, WhatHeDoesIsNotWrittenAcrossTheAdviceOfAPause) {
    GameState& game = Open();
    Run(200);
    // Searches all fields for the word, since its place in the list is not fixed here. A field
    // that is visible but fully faded does not count.
    const auto reads = [&] {
        return std::ranges::any_of(game.textFields, [](const TextPair& text) { return text.textMessage->text == "Grapple" && text.textMessage->visible && text.textMessage->alpha > 0; });
    };
    Hold('S', 2);
    EXPECT_TRUE(reads());
    // The pause has to hide the word without ending it, or it could not come back when the match
    // resumes.
    Hold('P', 5);
    EXPECT_FALSE(reads());
    Hold('P', 2);
    EXPECT_TRUE(reads()) << "it goes on";
}

TEST_F(MatchScreen, AHeldKeyPausesOnceAndTimeStandsStill) {
    GameState& game = Open();
    Run(100);
    // Held for 40 frames, the key must count once; if it switched on each frame, the match would
    // flicker between pause and play.
    Hold('P', 40);
    EXPECT_EQ(game.matchPaused, 1);
    // Noted during the pause. Both counters must be unchanged 40 frames later, and gotim must move
    // again once the second press has ended the pause.
    const int clock = game.matchClock, frames = game.gotim;
    Run(40);
    EXPECT_EQ(game.matchClock, clock);
    EXPECT_EQ(game.gotim, frames);
    Hold('P', 40);
    EXPECT_EQ(game.matchPaused, 0);
    EXPECT_GT(game.gotim, frames);
}

TEST_F(MatchScreen, APauseTakesNoKeyOfTheFightForTheWayOut) {
    GameState& game = Open();
    Run(100);
    // Each key takes two frames, so Esc goes down just after the pause has begun. Somebody still
    // fighting might hit it by accident, so it must neither resume nor leave.
    for (int key : {int('P'), int(Key::Esc)}) Hold(key, 1);
    EXPECT_EQ(std::pair(game.matchPaused, game.go), std::pair(1, 0)) << "too early";
    // After these frames the same key is taken for a decision and leads out of the match.
    Run(5);
    Hold(Key::Esc, 1);
    EXPECT_NE(game.screen, Screen::Match);
}

TEST_F(MatchScreen, TheMenuSimulatesAndRestartsButNeverByItself) {
    GameState& game = Open();
    Run(100);
    // The extra frames carry the test past the short time in which a new pause ignores keys.
    const auto pause = [&] { Hold('P', 1), Run(6); };
    pause();
    // The same entry serves both ways: while the match is played it simulates, and while it is
    // simulated it restarts.
    Press(2);
    EXPECT_EQ(game.matchState, -1) << "simulated";
    Run(20);
    pause();
    EXPECT_EQ(game.matchPaused, 1);
    // Pausing a simulation must leave it one; just the next press on the entry may bring the match
    // back.
    EXPECT_EQ(game.matchState, -1);
    Press(2);
    EXPECT_EQ(game.matchState, 1) << "restarted";
}

TEST_F(MatchScreen, LeavesAWhileAfterTheEndAndRestoresTheLength) {
    // Open is not used here, because length and fist fighting have to be set between the title and
    // the match.
    WriteStore("System", "{\"gamBootCount\": 3}");
    GameState& game = StartAtTitle();
    game.optLength = 3;
    game.optEntrances = 0;
    game.matchFists = 1;  // fist fights are short
    EnterMatch();
    // The fist fight lowers the player's chosen length from 3 to 1 while it lasts. Leaving has to
    // put the 3 back, or his setting would be lost.
    EXPECT_EQ(game.optLength, 1);
    EXPECT_EQ(game.players[1].pHealth, 5000);
    Run(100);
    EndMatch(game, 1);
    // The window is narrow: still in the match after 250 frames, gone after 253. A change to the
    // delay at the end has to move both numbers.
    Run(250);
    EXPECT_EQ(game.screen, Screen::Match);
    Run(3);
    EXPECT_NE(game.screen, Screen::Match);
    EXPECT_EQ(game.optLength, 3);
}

TEST_F(MatchScreen, ATapOnAMeterHandsControlOnWhereTheMeterStands) {
    GameState& game = Open();
    Run(100);
    // Positions are given in unscaled units and multiplied by resX and resY, so a tap meets the
    // same spot at any resolution.
    const auto tap = [&](double x) {
        game.inputQueue.Push({.kind = InputKind::PointerDown, .x = x * game.resX, .y = 22 * game.resY});
        game.inputQueue.Push({.kind = InputKind::PointerUp, .x = x * game.resX, .y = 22 * game.resY});
        Run(10);
    };
    // The first meter hands control from man 1 to man 2. The tap at 300 falls between the meters
    // and must change nothing.
    tap(80);
    EXPECT_EQ(game.matchPlayer, 2);
    tap(300);
    EXPECT_EQ(game.matchPlayer, 2);
    // Lets the right meter show the man now controlled, so that the tap at 590 moves on from him
    // to 3.
    game.meters[2].meterFoc = 2;
    tap(590);
    EXPECT_EQ(game.matchPlayer, 3) << "the referee comes next, and his own manager after him";
}

TEST_F(MatchScreen, MetersNeverShowTheSameManTwice) {
    GameState& game = Open();
    Run(100);
    // Following man 2 brings him to the first meter, so the second must show somebody else. Going
    // back to man 1 checks the change in the other direction.
    for (const int followed : {2, 1}) {
        game.matchPlayer = followed;
        Run(1);
        EXPECT_EQ(game.meters[1].meterFoc, followed);
        EXPECT_NE(game.meters[2].meterFoc, followed);
    }
}

/// Else he would miss his own celebration.
TEST_F(MatchScreen, AfterTheEndThePlayersManGetsUpByHimself) {
    quietPeople = true;
    GameState& game = Open();
    Run(100);
    PlayerRecord& body = game.players[1];
    ChangeAnim(body, Anim::AllFours);
    // Cleared so that he stays down for want of a key and not because he is still hurt: in this
    // state a press would get him up.
    body.pDT = 0;
    Run(100);
    EXPECT_EQ(body.pAnim, Anim::AllFours) << "nobody has asked him to";
    EndMatch(game, 1);
    // Looked at after each frame, since a taunt may be over again before the last one.
    bool celebrates = false;
    for (int frame = 0; frame < 200; ++frame) Run(1), celebrates |= body.pTaunt > 0;
    EXPECT_TRUE(celebrates);
}

/// Whoever came without strength lay in the hall, and nothing that he held ready for a fight got him up: the bell waited for him.
TEST_F(MatchScreen, EveryButtonGetsHimUpBeforeTheBell) {
    quietPeople = true;
    // Each key gets a match of its own, because the one before it has already got the man to his
    // feet.
    for (const int key : {int('A'), int('S'), int('Z'), int('X'), int(Key::Space)}) {
        GameState& game = Open();
        Run(20);
        PlayerRecord& body = game.players[1];
        ChangeAnim(body, Anim::AllFours);
        body.pDT = 0;
        Run(10);
        // Without this the key could take credit for a man who had risen by himself, or for one
        // who got up after the bell.
        ASSERT_EQ(std::pair(body.pAnim, game.matchState), std::pair(int(Anim::AllFours), 0));
        Hold(key, 3);
        EXPECT_NE(body.pAnim, Anim::AllFours) << char(key);
        EXPECT_EQ(game.matchState, 0);
    }
}

/// Both walk in to their music, the last slot first. Esc skips it, and neither held over the bell nor pressed again it ends the match.
TEST_F(MatchScreen, BringsPeopleToTheRingBeforeTheBell) {
    GameState& game = Open(true);
    EXPECT_EQ(game.players[1].pActive, Active::Waits);
    Run(60);
    EXPECT_EQ(game.matchEnter, 2);
    // The wait is bounded: if he never becomes active, the loop ends and the checks below fail
    // instead of the test hanging.
    for (int frame = 0; frame < 400 && game.players[2].pActive < 1; ++frame) Run(1);
    EXPECT_EQ(game.chThemePlaying, game.characters[game.players[2].pChar].charTheme);
    const std::vector<PlayedSound> played = game.soundPlayer.TakePlayed();
    // Guards the index below, where size minus two would wrap round to a huge number with fewer
    // sounds.
    ASSERT_GE(played.size(), 2u);
    EXPECT_GT(played[played.size() - 2].volume, 0) << "the hall is heard when his music starts";
    EXPECT_EQ(game.players[1].pActive, Active::Waits) << "one after the other";
    // No release follows until well after the bell, so the same press first skips the entrances
    // and is then still down in the match.
    running->inputQueue.Push({.kind = InputKind::KeyDown, .key = Key::Esc});
    for (int frame = 0; frame < 3000 && game.matchState == 0; ++frame) Run(1);
    EXPECT_EQ(game.matchState, 1);
    Run(20);
    EXPECT_EQ(game.matchState, 1) << "the key that skipped the entrances is still held";
    running->inputQueue.Push({.kind = InputKind::KeyUp, .key = Key::Esc});
    Run(15);
    Hold(Key::Esc, 2);
    EXPECT_EQ(game.matchState, 1) << "one press too many";
    // Three seconds of frames and one to spare. Up to then an Esc after skipped entrances is
    // ignored; afterwards it simulates the rest of the match.
    Run(3 * game.optFrameRate + 1);
    Hold(Key::Esc, 2);
    EXPECT_EQ(game.matchState, -1);
}

/// All others wait for that.
TEST_F(MatchScreen, NobodyStrollsOffBeforeHeHasShownHimselfInTheRing) {
    GameState& game = Open(true);
    PlayerRecord& body = game.players[2];
    // Brings him past the first stages of his entrance, with a bound in case he gets stuck.
    for (int frame = 0; frame < 900 && body.pActive <= 2; ++frame) Run(1);
    for (int frame = 0; frame < 60; ++frame) {
        // Forgetting his old plan makes him choose again on each of the 60 frames, which gives a
        // wrong choice many chances to show instead of one.
        body.pOldAgenda = -1;  // he changes his mind
        Run(1);
        const double feet = TargetFeet(game, body);
        ASSERT_TRUE(BetweenFrontPosts(game, body.pTX) && feet >= BackRopes(game) && feet <= FrontRopes(game)) << "to " << body.pTX << ", " << feet;
    }
    // Had he already taken part, he would be free to go elsewhere and the loop would have proved
    // nothing about his entrance.
    ASSERT_LT(body.pActive, Active::TakesPart) << "he was still on his way";
}

/// What lies under the clock can be picked up: of two fingers one always comes first.
TEST_F(MatchScreen, OneFingerOnTheClockPausesAndTwoPinch) {
    GameState& game = Open();
    Run(90);
    game.optControl = Scheme::Touch;
    // Two fingers come first because they must leave the match running. After one finger it would
    // be paused, and the second round could not start from play.
    for (const int fingers : {2, 1}) {
        // Both fingers go down before either is lifted, each on a frame of its own. So for a
        // moment a single finger lies on the clock, and that must not pause yet.
        for (const InputKind kind : {InputKind::FingerDown, InputKind::FingerUp})
            for (int finger = 0; finger < fingers; ++finger) {
                game.inputQueue.Push({.kind = kind, .id = finger, .x = game.gClockPlate->x + 20 * finger, .y = game.gClockPlate->y});
                Run(1);
            }
        Run(5);
        EXPECT_EQ(game.matchPaused, fingers == 1) << fingers;
    }
}

TEST_F(MatchScreen, HearsAQuickThumbAtOnceWhileTheOtherOneSteers) {
    // Chosen before the match opens, since the buttons on the screen depend on the device; the
    // assertion below makes sure that they exist.
    build.device = Device::IOS;
    GameState& game = Open();
    Run(90);
    ASSERT_TRUE(game.gButton[1]);
    // This finger is never lifted: it is the thumb that steers while the other one taps.
    game.inputQueue.Push({.kind = InputKind::FingerDown, .id = 0, .x = 100, .y = 300});
    Run(1);
    for (int tap = 0; tap < 10; ++tap) {
        // Lifting and pressing again fall into one frame. If a frame handled just one of the two,
        // a further event would be left waiting after each tap, about ten in the end.
        for (const InputKind kind : {InputKind::FingerUp, InputKind::FingerDown}) game.inputQueue.Push({.kind = kind, .id = 1, .x = game.gButton[1]->x, .y = game.gButton[1]->y});
        Run(1);
    }
    EXPECT_TRUE(game.heldEvents.empty()) << "his blows would come later and later";
}

TEST_F(MatchScreen, AThumbThatSteersAsItEndsDoesNotSwipeTheMatchAway) {
    build.device = Device::IOS;
    GameState& game = Open();
    Run(90);
    // The thumb goes down in the match, moves 65 units to the right and is lifted on the next
    // screen, where the whole path could pass for a swipe.
    const auto steer = [&](InputKind kind, double x) { game.inputQueue.Push({.kind = kind, .x = x * game.resX, .y = 330 * game.resY}); };
    steer(InputKind::FingerDown, 37);
    Run(1);
    steer(InputKind::FingerMove, 102);
    EndMatch(game, 1);
    for (int frame = 0; frame < 600 && game.screen == Screen::Match; ++frame) Run(1);
    ASSERT_EQ(game.screen, Screen::Preview);
    // A copy taken while the thumb is still down; a swipe would replace the cast once it is
    // lifted.
    const std::vector<int> before = game.matchCast;
    Run(5);
    steer(InputKind::FingerUp, 102);
    Run(40);
    EXPECT_EQ(game.matchCast, before);
}

TEST_F(MatchScreen, APressOnWordsWhereTheClockStoodHurriesThem) {
    // The press is spread over four frames. Words that ran on by one a frame would stand at 34, so
    // a higher count shows that they were hurried.
    constexpr int settled = 30, tapped = 4;
    GameState& game = Open();
    Run(90);
    TriggerPromo(game, 251);
    for (int frame = 0; frame < 200 && game.promoTim < settled; ++frame) Run(1);
    for (const InputKind kind : {InputKind::PointerDown, InputKind::PointerUp}) {
        game.inputQueue.Push({.kind = kind, .x = game.screenWidth / 2.0, .y = 380 * game.resY});
        Run(tapped / 2);
    }
    EXPECT_EQ(game.matchPaused, 0);
    EXPECT_GT(game.promoTim, settled + tapped);
}

namespace {

/// One at the keyboard, one with a controller, the others by the computer.
struct TwoPlayers : MatchScreen {
    int pad = 0;

    // Hides the Open of MatchScreen and casts the match itself instead of entering one. The
    // controller is plugged in and given a frame before the match is built. Preset, size and
    // gimmick come before CastMatch, so that the number of people is settled by then. Returns
    // after the bell or after 400 frames, whichever comes first, so callers who need the bell
    // assert it.
    GameState& Open(int preset, int humans = Humans::Versus, int size = 0) {
        StartAtTitle();
        GameState& game = *running;
        pad = game.inputQueue.PlugPad("Pad");
        Run(1);
        quietPeople = true;
        game.optEntrances = 0;
        game.optControl = Scheme::Buttons;
        game.optMultiplayer = humans;
        GenerateExhibition(game);
        GetMatchRules(game, preset);
        if (size > 0) ChangeMatchSize(game, size);
        AddGimmick(game, 0);
        CastMatch(game, game.players[1].pChar, game.players[2].pChar);
        game.screen = Screen::Match;
        LeaveScreen(game);
        for (int frame = 0; frame < 400 && game.matchState == 0; ++frame) Run(1);
        return game;
    }
    /// 0 the keyboard, 1 the controller.
    int ManOf(int port) const {
        // Control is asked first, because a man led by the computer may carry a port number too, 0
        // among them.
        for (const PlayerRecord& body : running->players)
            if (body.pControl > 0 && body.pGamepad == port) return body.id;
        // Bodies are numbered from 1, so 0 means that nobody answers to this device; callers check
        // for it before they use the number.
        return 0;
    }
    // Goes through the game's own declaration of a fall instead of marking the man, so that
    // control is handed on as in a real match. That happens in the frames that follow, hence the
    // short runs after each call.
    void Eliminate(int cyc) {
        running->matchWinStyle = WinStyle::KnockOut;
        DeclareFall(*running, 0, running->players[cyc]);
    }
    // Pushes to the right for 15 frames with the player's own device and then lets go. The man is
    // looked up once, at the start, so the distance is measured on the same body even if control
    // changes meanwhile.
    bool Moves(int port) {
        const PlayerRecord& body = running->players[ManOf(port)];
        const double from = body.pX + body.pY;
        if (port == 0) Hold(Key::Right, 15);
        else running->inputQueue.MovePad(pad, PadPlace::LeftX, 1), Run(15), running->inputQueue.MovePad(pad, PadPlace::LeftX, 0), Run(1);
        return body.pX + body.pY > from + 5;
    }
};

}  // namespace

TEST_F(TwoPlayers, GoOnWithSomebodyElseWhenTheirManIsOut) {
    GameState& game = Open(Preset::Elimination);
    ASSERT_EQ(game.matchState, 1);
    // The keyboard loses its man first, then the controller. Each time the other player must be
    // left alone, and matchPlayer must go on naming the man at the keyboard.
    for (const int port : {0, 1}) {
        const int lost = ManOf(port), others = ManOf(1 - port);
        ASSERT_GT(lost, 0);
        Eliminate(lost);
        Run(3);
        const int next = ManOf(port);
        ASSERT_GT(next, 0) << port;
        EXPECT_NE(next, lost);
        EXPECT_EQ(game.players[next].pEliminated, 0);
        EXPECT_EQ(ManOf(1 - port), others) << "the other player keeps his man";
        EXPECT_TRUE(Moves(port)) << port;
        EXPECT_EQ(game.matchPlayer, ManOf(0));
    }
}

TEST_F(TwoPlayers, AnswerForThemselves) {
    constexpr int asksForAnotherMatch = 302;
    GameState& game = Open(Preset::OneOnOne);
    const auto confirm = [&](int port) {
        for (int press = 0; press < 2; ++press) {  // the first on the keyboard only leads to an answer
            if (port == 0) Hold(Key::Enter, 2);
            else running->inputQueue.MovePad(pad, PadPlace::South, 1), Run(2), running->inputQueue.MovePad(pad, PadPlace::South, 0), Run(1);
        }
    };
    // Both directions are needed, since the keyboard and the controller reach the answer by
    // different paths.
    for (const int asked : {0, 1}) {
        // Gathers the crowd 20 to the left of the centre, with the one who asks in the middle. The
        // one asked is put 600 away, so anybody chosen for being close would be the wrong man.
        for (PlayerRecord& body : game.players) body.pX = game.ringX - 20, body.pY = body.pGround = game.ringY;
        game.players[ManOf(1 - asked)].pX = game.ringX;
        game.players[ManOf(asked)].pX = game.ringX - 600;  // others stand nearer to who asks
        PlayScene(game, asksForAnotherMatch, ManOf(asked), ManOf(1 - asked));
        for (int frame = 0; frame < 600 && game.negStage != TalkStage::Choice; ++frame) Run(1);
        Run(30);
        EXPECT_EQ(game.promoFoc, ManOf(asked));
        // The one who asks tries to confirm and then to back out. Neither may settle the answer,
        // which belongs to the other player.
        confirm(1 - asked);
        if (asked == 0) running->inputQueue.MovePad(pad, PadPlace::Select, 1), Run(2), running->inputQueue.MovePad(pad, PadPlace::Select, 0), Run(1);
        else Hold(Key::Esc, 2);
        EXPECT_EQ(game.negStage, TalkStage::Choice);
        EXPECT_EQ(game.negVerdict, 0) << "the other one has answered " << asked;
        confirm(asked);
        EXPECT_NE(game.negVerdict, 0) << asked;
    }
}

TEST_F(TwoPlayers, WhoStillRunAsItEndsDontBeginTheNextMatch) {
    GameState& game = Open(Preset::OneOnOne);
    // Never released: the button stays down through the end of the match and into the preview,
    // where it would otherwise be taken for a fresh press.
    running->inputQueue.MovePad(pad, PadPlace::South, 1);
    EndMatch(game, 1);
    for (int frame = 0; frame < 600 && game.screen == Screen::Match; ++frame) Run(1);
    Run(60);
    EXPECT_EQ(game.screen, Screen::Preview);
    EXPECT_EQ(game.screenAgenda, Request::Exhibition) << "they have pressed 'Play'";
}

TEST_F(TwoPlayers, PauseAlsoWhileTheOtherOneRunsOrLooksForAnotherMan) {
    // The button is still down when the pause comes and for 30 frames after it. It must not count
    // as a choice in the menu that has just opened.
    for (const PadPlace held : {PadPlace::South, PadPlace::LeftTrigger}) {
        GameState& game = Open(Preset::OneOnOne);
        Run(20);
        running->inputQueue.MovePad(pad, held, 1);
        Run(2);
        Hold('P', 1);
        Run(30);
        EXPECT_EQ(game.matchPaused, 1) << static_cast<int>(held);
    }
}

TEST_F(TwoPlayers, FightOnForAMomentWithoutLeavingAPause) {
    GameState& game = Open(Preset::OneOnOne);
    Run(20);
    Hold('P', 1);
    // With the menu led by keys, East on the controller and A on the keyboard could both be read
    // as answers to it. Two rounds of each must neither resume the match nor leave it.
    game.menuByKeys = 1;
    for (int press = 0; press < 2; ++press) {
        for (const int down : {1, 0}) running->inputQueue.MovePad(pad, PadPlace::East, down), Run(1);
        Hold('A', 1);
    }
    EXPECT_EQ(std::pair(game.screen, game.matchPaused), std::pair(int(Screen::Match), 1));
}

TEST_F(TwoPlayers, OfOneSideGoOnWithAPartnerWhomNobodyPlays) {
    GameState& game = Open(Preset::War, Humans::CoOp, 6);
    ASSERT_EQ(game.matchState, 1);
    // The side is noted before the fall, to be compared with that of the man who takes over. The
    // partner's number must stay the same, so the new man cannot be the one already played.
    const int lost = ManOf(0), others = ManOf(1), team = game.players[lost].pTeam;
    Eliminate(lost);
    Run(3);
    EXPECT_NE(ManOf(0), lost);
    EXPECT_EQ(game.players[ManOf(0)].pTeam, team);
    EXPECT_EQ(ManOf(1), others);
}

TEST_F(TwoPlayers, WaitForTheNextToComeInACountdown) {
    GameState& game = Open(Preset::CountdownElimination);
    ASSERT_EQ(game.matchState, 1);
    // The controller loses its man first and so gets the first newcomer, 3; the keyboard then gets
    // 4. Those who have yet to enter come in by slot.
    for (const int port : {1, 0}) {
        const int lost = ManOf(port);
        ASSERT_GT(lost, 0);
        Eliminate(lost);
        Run(3);
        EXPECT_EQ(ManOf(port), lost) << "nobody has come yet";
        // Moves the clock to the full interval, so that the next entrance is due at once instead
        // of after two minutes.
        game.matchMins = game.matchTimeLim;
        Run(2);
        const int next = ManOf(port);
        EXPECT_EQ(next, port == 1 ? 3 : 4) << port;
        EXPECT_EQ(game.matchEnter, next);
        // The newcomer already belongs to the player but still has to walk in, and can be steered
        // once he takes part.
        for (int frame = 0; frame < 600 && game.players[next].pActive < Active::TakesPart; ++frame) Run(1);
        EXPECT_TRUE(Moves(port)) << port;
    }
    EXPECT_EQ(game.matchPlayer, ManOf(0));
}
