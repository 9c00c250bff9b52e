/*
 * Drives the preview of an exhibition through button presses, keys, pad and pointer, and then
 * reads the state of the running game. Most tests call Open, which starts at the title, sets the
 * size of the match and walks through the menus; the others prepare a career or special rules
 * first and enter the screen themselves. Frames have to pass between inputs, since the screen
 * ignores some that come too soon and slides from one match to the next over several frames.
 */
#include "core/helpers.h"
#include "match/match_end.h"
#include "match/match_rules.h"
#include "match/scene_cast.h"
#include "match/setup/preview_steps.h"
#include "program.h"

namespace {

/// An exhibition that is being set up.
struct Preview : Program {
    GameState& Open(int wrestlers = 2, int referees = 1, int teams = Teams::Individuals) {
        // Stored before the game is started, so that it is there from the first frame.
        WriteStore("System", "{\"gamBootCount\": 3}");
        GameState& game = StartAtTitle();
        // The numbers are set on the title screen, before OpenExhibition, because the cast and the
        // places of the people are worked out on the way into the preview.
        game.no_wrestlers = wrestlers;
        game.no_refs = referees;
        game.matchTeams = teams;
        OpenExhibition();
        return game;
    }
    void OpenExhibition() {
        Press(1);
        Press(2);
        EXPECT_EQ(running->screen, Screen::Preview);
        // Gives the screen time to accept input; a key that follows a change at once may be
        // ignored, as ThePlayerChoosesWhomHeControls shows.
        Run(12);
    }
    // Positions are given in layout units and scaled by resX and resY, so the tests do not depend
    // on the window. Down, move and up each get a frame of their own, so that the game sees three
    // separate states of the pointer.
    void Drag(double fromX, double fromY, double toX) {
        const double y = fromY * running->resY;
        running->inputQueue.Push({.kind = InputKind::PointerDown, .x = fromX * running->resX, .y = y});
        Run(1);
        running->inputQueue.Push({.kind = InputKind::PointerMove, .x = toX * running->resX, .y = y});
        Run(1);
        running->inputQueue.Push({.kind = InputKind::PointerUp, .x = toX * running->resX, .y = y});
        Run(1);
    }
    // A drag that ends where it began, so whatever tells taps from swipes has to go by the
    // distance.
    void Tap(double x, double y) { Drag(x, y, x); }
    // Slot 0 is unused, hence the + 1. The result is a copy, so it can be compared with the cast
    // after the game has changed it.
    std::vector<int> Cast() const { return {running->matchCast.begin() + 1, running->matchCast.begin() + 1 + running->no_plays}; }
};

}  // namespace

TEST_F(Preview, PeopleStandBySides) {
    // Places are in layout units, wrestlers first and referees last. One referee stands at 300 and
    // two stand 30 to either side, at 270 and 330. In the tag match the second man of each side
    // stands further out: 200 and 100 against 400 and 500.
    const struct { int wrestlers, referees, teams; std::vector<int> places; } rows[] = {
        {2, 1, Teams::Individuals, {200, 400, 300}}, {2, 2, Teams::Individuals, {200, 400, 270, 330}}, {6, 0, Teams::Individuals, {100, 180, 260, 340, 420, 500}},
        {4, 1, Teams::Tag, {200, 100, 400, 500, 300}}, {3, 0, Teams::Sides, {200, 400, 533}}};
    for (const auto& row : rows) {
        const GameState& game = Open(row.wrestlers, row.referees, row.teams);
        for (int slot = 1; slot <= game.no_plays; ++slot) EXPECT_EQ(Rounded(game.players[slot].pX / game.resX), row.places[slot - 1]) << slot;
    }
}

TEST_F(Preview, WhoeverStandsAtTheEdgeHasHisWholeName) {
    GameState& game = Open(3, 0, Teams::Sides);
    // Twenty-four wide letters make a name that would run off the screen if it were centred on a
    // man at the edge.
    const std::string name(24, 'W');
    for (const PlayerRecord& body : game.players) game.characters[body.pChar].charName = name;
    Run(1);
    int names = 0;
    for (const TextPair& pair : game.textFields) {
        const Lettering& words = *pair.textMessage;
        if (!words.visible || words.text != name) continue;
        // Distance from the middle plus half the width must not exceed half the screen, which
        // covers the left and the right edge at once.
        EXPECT_LE(std::abs(words.x - game.screenWidth / 2.0) + words.Width() / 2, game.screenWidth / 2.0);
        names += 1;
    }
    // Without this count the test would also pass if no name had been shown at all.
    EXPECT_EQ(names, 3);
}

TEST_F(Preview, ATapReplacesSomebodyASwipeBringsAnotherMatch) {
    GameState& game = Open();
    const std::vector<int> before = Cast();
    // The first of two wrestlers stands at 200, so this also shows that a swipe across a person
    // does not select him.
    Drag(200, 280, 60);  // it begins on the first wrestler
    EXPECT_EQ(game.screen, Screen::Preview);
    Run(30);
    EXPECT_NE(Cast(), before);
    // The camera is back at rest once the slide is over.
    EXPECT_EQ(game.camX, 0);
    Tap(400, 280);
    EXPECT_EQ(game.screen, Screen::CharacterSelect);
    EXPECT_EQ(game.matchCastSlot, 2);
    // The selection opens on the federation of the man who is to be replaced.
    EXPECT_EQ(game.fed, game.characters[game.matchCast[2]].charFed);
}

TEST_F(Preview, DiceBringAnotherMatchAndASheetItsRules) {
    GameState& game = Open();
    const std::vector<int> before = Cast();
    Tap(540, 128);
    Run(30);
    EXPECT_NE(Cast(), before);
    // The button beside the dice goes back to the cast that stood there before the dice were
    // thrown.
    Tap(503, 128);
    Run(30);
    EXPECT_EQ(Cast(), before) << "nobody loses what he has set up";
    Tap(55, 110);
    EXPECT_EQ(game.screen, Screen::Rules) << "the back arrow lies close to it";
}

TEST_F(Preview, ThePlayerChoosesWhomHeControls) {
    GameState& game = Open();
    Press(1);
    // The menu is inactive, at -1, while the game waits for a tap on one of the wrestlers.
    EXPECT_EQ(game.menuBoxes[1].menuActive, -1);
    PressKey(Key::Esc);
    EXPECT_EQ(game.menuBoxes[1].menuActive, -1) << "too early";
    Run(12);
    PressKey(Key::Esc);
    EXPECT_EQ(game.menuBoxes[1].menuActive, 1) << "he may think again";
    Press(1);
    Run(12);
    Drag(400, 280, 340);
    // The swipe starts on the second wrestler and still chooses nobody; 0 means no choice yet.
    EXPECT_EQ(game.matchPlayer, 0);
    Tap(400, 280);
    EXPECT_EQ(game.matchPlayer, 2);
    Run(12);
    ASSERT_EQ(game.screen, Screen::Match);
    // The chosen man takes the control scheme from the options, and the other is left to the
    // computer.
    EXPECT_EQ(game.players[2].pControl, game.optControl);
    EXPECT_EQ(game.players[1].pControl, Control::Computer);
}

TEST_F(Preview, WhatTheMatchChangedIsUndone) {
    GameState& game = StartAtTitle();
    // The rules are set before the preview opens, because what it finds on entry is what has to
    // come back after the match.
    GetMatchRules(game, Preset::CountdownElimination);
    // With the computer in control there is nobody to choose, so a single press leads straight
    // into the match.
    game.optControl = Scheme::Computer;
    OpenExhibition();
    Press(1);
    ASSERT_EQ(game.screen, Screen::Match);
    game.matchState = 1;
    game.matchTeams = Teams::Individuals;  // everybody has entered
    EndMatch(game, 0);
    // An end followed by a restart and then an exit is the longest way out of a match. Teams and
    // lighting have been changed by then and must both be put back.
    RestartMatch(game);
    game.arenaLighting = Lighting::Blackout;
    game.go = 1;
    Run(2);
    EXPECT_EQ(game.screen, Screen::Preview);
    EXPECT_EQ(game.screenAgenda, Request::Exhibition);
    EXPECT_EQ(game.matchTeams, Teams::Countdown);
    EXPECT_EQ(game.matchTimeLim, 2);
    EXPECT_EQ(game.arenaLighting, Lighting::Normal);
}

/// Whatever the settings say, the match that is announced is the one that will be held.
TEST_F(Preview, WhereThereIsNoRingNobodyPromisesACage) {
    GameState& game = Open();
    // The captions of the preview follow the menu's own texts in textFields, hence the offset. The
    // text is looked up anew on each call because it changes from frame to frame.
    const auto caption = [&] { return game.textFields[game.menuTextCount + PreviewText::Caption].textMessage->text; };
    game.arenaCage = 1;
    Run(1);
    EXPECT_EQ(caption(), "Steel Cage");
    // The cage is still switched on here; the missing ring outranks it.
    game.arenaRing = 0;
    Run(1);
    EXPECT_EQ(caption(), "No Ring");
}

/// Every place is taken, nobody stands there twice, and no match has more people than it may.
TEST_F(Preview, HasRoomForFiftyAndNeverForMore) {
    for (int wrestlers : {1, 49, 50, 60}) {
        GameState& game = Open();
        game.optCastLimit = 50;
        game.no_wrestlers = wrestlers;
        game.no_refs = 2;
        // Fills the cast with the same person, in more places than a match may have, so that the
        // preview has to replace nearly all of them.
        game.matchCast.assign(80, 7);
        PressKey(Key::Esc);
        Press(1);
        Press(2);
        // Worked through: 1 becomes 2 wrestlers with 2 referees, 49 leave room for 1 referee, 50
        // for none, and 60 are cut to 50.
        EXPECT_EQ(game.no_wrestlers, std::clamp(wrestlers, 2, 50));
        EXPECT_EQ(game.no_refs, std::min(2, 50 - game.no_wrestlers));
        // The search gives one slot per person, so somebody standing in two slots would fail the
        // check in one of them.
        for (int slot = 1; slot <= game.no_plays; ++slot) EXPECT_EQ(FindInCast(game, game.matchCast[slot]), slot);
        game.optControl = Scheme::Computer;
        Press(1);
        Run(30);
        EXPECT_EQ(game.screen, Screen::Match);
        // Checked again in the match itself, where extras may have joined the booked people.
        EXPECT_LE(game.no_plays, 50);
    }
}

TEST_F(Preview, ASpeechIsChosenAndStaysForTheNextMatch) {
    GameState& game = Open();
    Tap(540, 50);
    EXPECT_GT(game.promoTim, 0);
    Press(2);
    Press(3);
    EXPECT_EQ(game.matchStartPromo, 201);
    // Slots 1 and 2 are the wrestlers, so 3 is the referee.
    EXPECT_EQ(game.promoActor[1], 3) << "a referee speaks";
    Run(110);
    EXPECT_EQ(game.menuBoxes[2].menuActive, -1) << "the options close by themselves";
    Drag(300, 345, 150);
    Run(30);
    // The swipe has brought other people, but the speech belongs to the match and not to its cast.
    EXPECT_EQ(game.matchStartPromo, 201);

    // A script number this high does not exist in the next category, so changing the category has
    // to reset the choice to 0.
    game.promoScript = 24;  // the last announcement
    Tap(540, 50);
    Press(2);
    EXPECT_EQ(game.promoCategory, 2);
    EXPECT_EQ(game.matchStartPromo, 0) << "there are fewer speeches about titles";
}

/// It also opens and closes the choice of a speech: whoever knows no other button still comes to his match.
TEST_F(Preview, TheStartButtonAloneLeadsIntoTheMatch) {
    GameState& game = Open();
    const int pad = game.inputQueue.PlugPad("Some Pad");
    for (int press = 0; press < 3; ++press) {
        // The button is let go after each press, as holding it would not count as a new one. The
        // comma keeps Run(2) inside the loop, so both states last long enough to be noticed.
        for (const bool down : {true, false}) game.inputQueue.MovePad(pad, PadPlace::Start, down), Run(2);
        Run(12);
    }
    EXPECT_EQ(game.screen, Screen::Match);
}

TEST_F(Preview, TheLastLessonLiesBesideTheFirst) {
    GameState& game = StartAtTitle();
    game.gamCard = 1;
    // Twelve is the last lesson, so a swipe forward has to wrap round to 1 and a swipe back has to
    // return to 12.
    game.gamSegment = 12;
    game.screen = Screen::Preview;
    LeaveScreen(game);
    Run(2);
    Drag(300, 345, 150);
    // Stops in the very frame in which the lesson changes, because the camera is only off centre
    // during the slide. The limit of 20 frames keeps a failure from looping for ever.
    for (int frame = 0; frame < 20 && game.gamSegment == 12; ++frame) Run(1);
    EXPECT_EQ(game.gamSegment, 1);
    EXPECT_GT(game.camX, 0) << "it comes from the right";
    Run(20);
    Drag(300, 345, 450);
    Run(30);
    EXPECT_EQ(game.gamSegment, 12);
}

TEST_F(Preview, ABookerHasOnlyHisOwnPeople) {
    GameState& game = Open(4);
    game.gamMode = Career::Booker;
    game.gamChar = game.feds[3].fedRoster[1];
    game.characters[game.feds[3].fedRoster[2]].charVacant = 1;
    // Slot 1 holds somebody suitable, slot 2 a vacant member, slot 3 a man of another federation,
    // and slots 4 and 5 are empty. Only the first may stay; the preview has to fill the rest from
    // federation 3, the referee included.
    game.matchCast = {0, game.feds[3].fedRoster[3], game.feds[3].fedRoster[2], game.feds[5].fedRoster[1], 0, 0};
    game.screen = Screen::Preview;
    LeaveScreen(game);
    EXPECT_EQ(game.matchCast[1], game.feds[3].fedRoster[3]);
    for (int slot = 1; slot <= game.no_plays; ++slot) {
        const CharacterRecord& person = game.characters[game.players[slot].pChar];
        EXPECT_EQ(person.charFed, 3);
        EXPECT_EQ(person.charVacant, 0);
    }
    Run(12);
    PressKey(Key::Esc);
    // In a career the way back leads to the card and not to the exhibition menu.
    EXPECT_EQ(game.screen, Screen::CardSelect);
}
