/*
 * Works the menus for rules, props and arena by pressing their entries, and checks the settings,
 * captions and sounds that result. Open puts a running game straight on one of these screens and
 * can be called again to enter it afresh after fields were changed by hand. Several changes only
 * take effect when a screen is left or a frame has passed, which is why Run and Esc stand between
 * a press and its check.
 */
#include <algorithm>

#include "arena/arena_look.h"
#include "core/sounds.h"
#include "program.h"

namespace {

/// The screens on which a match is set up by hand.
struct MatchSettings : Program {
    // Starts a game only if none is running, so fields set before the call survive it. LeaveScreen
    // then does the work of entering the screen that was just assigned.
    GameState& Open(int screen, int mode = Career::None) {
        GameState& game = running ? *running : StartAtTitle();
        game.gamMode = mode;
        game.screen = screen;
        LeaveScreen(game);
        return game;
    }
    int Slot(int slot) const { return running->matchCast[slot]; }
    // Takes the sounds played so far out of the record. A call whose result is ignored therefore
    // clears it, so that the next one hears only what came in between.
    bool WasHeard(Sound sound) {
        const auto played = running->soundPlayer.TakePlayed();
        return std::any_of(played.begin(), played.end(), [&](const PlayedSound& heard) { return heard.name == sound; });
    }
};
namespace Rule { enum : int { Preset = 1, Wrestlers, Referees, Reward = 14 }; }

}  // namespace

TEST_F(MatchSettings, KeepThePeopleWithinTheLimit) {
    GameState& game = Open(Screen::Rules);
    game.optCastLimit = 8;
    for (int press = 0; press < 8; ++press) Press(Rule::Wrestlers);
    // Seven wrestlers and one referee make the eight that are allowed, so the eighth press changes
    // nothing, and neither does the press for another referee below.
    EXPECT_EQ(game.no_wrestlers, 7) << "a referee is booked";
    Press(Rule::Referees);
    EXPECT_EQ(game.no_refs, 1);
    game.optCastLimit = 2;
    // The lower limit is applied in the next frame. Wrestlers are cut to the minimum of two first,
    // which leaves no place for the referee.
    Run(1);
    EXPECT_EQ(game.no_wrestlers, 2) << "a match of one is none";
    EXPECT_EQ(game.no_refs, 0);
}

TEST_F(MatchSettings, ABookersRosterIsHisLimit) {
    GameState& game = StartAtTitle();
    game.fed = 3;
    game.feds[3].fedSize = 12;
    game.optCastLimit = 20;
    // The game is already running, so this only changes mode and screen and keeps the roster of 12
    // set above.
    Open(Screen::Rules, Career::Booker);
    Run(1);
    EXPECT_EQ(game.optCastLimit, 12);
}

TEST_F(MatchSettings, RefereesStayBehindTheWrestlers) {
    GameState& game = Open(Screen::Rules);
    game.no_refs = 2;
    // Two wrestlers in slots 1 and 2, two referees in 3 and 4. A third wrestler has to push the
    // referees to 4 and 5 and leave slot 3 open, instead of turning referee 21 into a wrestler.
    game.matchCast = {0, 11, 12, 21, 22};
    Open(Screen::Rules);
    Press(Rule::Wrestlers);
    Run(12);
    PressKey(Key::Esc);
    ASSERT_EQ(game.screen, Screen::Preview);
    EXPECT_EQ(Slot(4), 21);
    EXPECT_EQ(Slot(5), 22);
    EXPECT_NE(Slot(3), 0) << "the preview finds somebody for the empty place";

    Open(Screen::Rules);
    for (int press = 0; press < 2; ++press) Press(Rule::Referees, -1);
    EXPECT_EQ(game.no_refs, 0);
    Open(Screen::Props);  // leaves the rules
}

TEST_F(MatchSettings, AFreshRefereeIsNoFormerWrestler) {
    GameState& game = Open(Screen::Rules);
    game.no_refs = 0;
    // Only slots 1 and 2 are in use; 13 and 14 are left over from a larger match. The new referee
    // gets slot 3 and must not simply bring 13 back.
    game.matchCast = {0, 11, 12, 13, 14};
    Open(Screen::Rules);
    Press(Rule::Referees);
    Run(12);
    PressKey(Key::Esc);
    ASSERT_EQ(game.screen, Screen::Preview);
    EXPECT_EQ(game.characters[Slot(3)].charRole, Role::Referee);
}

TEST_F(MatchSettings, AnExhibitionIsForNothing) {
    GameState& game = Open(Screen::Rules);
    Run(12);
    WasHeard("");
    Press(Rule::Reward);
    EXPECT_TRUE(WasHeard(sBlock));
    // The press is refused with a sound, and both the value and its caption stay as they were.
    EXPECT_EQ(game.matchReward, Reward::NonTitle);
    EXPECT_EQ(game.menuBoxes[Rule::Reward].menuVariable, "Non-Title");
    game.gamMode = Career::Booker;
    Open(Screen::Rules, Career::Booker);
    Press(Rule::Reward);
    EXPECT_EQ(game.matchReward, Reward::AcknowledgeTitles);
}

TEST_F(MatchSettings, ABookerTakesSomethingFromTheRingForOneMatch) {
    constexpr int lighting = 9, ring = 10;
    GameState& game = Open(Screen::Props, Career::Booker);
    game.arenaRing = 1, game.arenaRopes = 4, game.arenaCrowd = 2;
    // Stores the arena of the week with its ring and crowd, so that there is something to return
    // to after the changes for one match.
    SaveArena(game);
    game.gamBlackOut = 1;
    Press(lighting);
    EXPECT_EQ(game.menuBoxes[lighting].menuVariable, "Blackout");
    for (int press = 0; press < 4; ++press) Press(ring);
    EXPECT_EQ(game.menuBoxes[ring].menuVariable, "Backstage");
    Run(12);
    PressKey(Key::Esc);
    // Backstage there is neither ring nor crowd. The ropes keep their setting, although they are
    // not to be seen without a ring.
    EXPECT_EQ(game.arenaRing + game.arenaCrowd, 0);
    EXPECT_EQ(game.arenaRopes, 4);
    RestoreArena(game);
    EXPECT_EQ(game.arenaRing, 1) << "the week keeps its ring";
}

TEST_F(MatchSettings, WithoutARingItsPartsRest) {
    constexpr int ring = 4, ropes = 5;
    GameState& game = Open(Screen::Arena);
    game.arenaRopes = 3;
    Press(ring);
    // Read after the ring has gone, so that the press on the ropes is the only thing that could
    // change it.
    const int before = game.arenaRopes;
    Press(ropes);
    EXPECT_EQ(game.arenaRopes, before);
    EXPECT_FALSE(game.gCanvas);
    Press(ring);
    Press(ropes);
    EXPECT_EQ(game.arenaRopes, before + 1);
    EXPECT_TRUE(game.gCanvas);
}

TEST_F(MatchSettings, TheBookerSeesWhoCameAndKeepsHisArena) {
    // Once with a crowd and once with an empty house: the stands and the cheering must follow the
    // number in both cases.
    for (int crowd : {2, 0}) {
        GameState& game = StartAtTitle();
        game.gamMode = Career::Booker;
        game.arenaCrowd = crowd;
        SaveArena(game);
        game.gamSchedule[game.gamDate] = Show::Taping;
        // The arena has not been set up for this show yet, so opening the calendar leads to the
        // arena screen first.
        game.arenaSetup = 0;
        Open(Screen::Calendar, Career::Booker);
        ASSERT_EQ(game.screen, Screen::Arena) << "it comes before the week";
        EXPECT_FALSE(game.gUpperCrowd);
        // Changes the canvas, the one thing here that the booker decides himself and that has to
        // be saved.
        Press(6);
        const int canvas = game.arenaCanvas;
        WasHeard("");
        Run(12);
        PressKey(Key::Esc);
        // Long enough for the crowd to appear, but short of the change to the calendar, which
        // takes the further frames below.
        Run(15);
        EXPECT_EQ(bool(game.gUpperCrowd), crowd > 0);
        EXPECT_EQ(WasHeard("CheerSound"), crowd > 0);
        Run(50);
        EXPECT_EQ(game.screen, Screen::Calendar);
        EXPECT_EQ(game.gamArena[6], canvas);
        EXPECT_EQ(game.gamArena[2], crowd);
    }
}
