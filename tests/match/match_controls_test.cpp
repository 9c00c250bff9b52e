/*
 * Checks how people at the keyboard, the screen or a controller are tied to the men in a match,
 * and what the screen then tells them. AssignControls, ControlNewPlayer and PassControl set
 * pControl and pGamepad. Prompts, warnings, the pictures of the controls and the rings under the
 * players are then derived from these and from the state of the men. The Cast fixture holds two
 * sides of two, with man 1 as the player's own, and writes the assignment as a short string, one
 * sign for each man.
 */
#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "scene.h"
#include "ui/controls/control_assignment.h"
#include "ui/controls/controllers.h"
#include "ui/controls/key_prompts.h"
#include "ui/controls/player_input.h"
#include "ui/controls/prompt_words.h"
#include "ui/player_marks.h"
#include "ui/texts.h"

namespace {

struct Cast : testing::Test {
    Scene game{4};
    Cast() {
        game.matchPlayer = 1;
        game.matchTeams = Teams::Sides;
        for (PlayerRecord& body : game.players) body.pTeam = body.id <= 2 ? 1 : 2;
        // The warnings and prompts are shown through text fields, so these have to exist first.
        LoadTextFields(game, 10);
    }
    /// Who plays each person: "k" the keyboard or the screen, a digit a controller, "t" touch, "-" the computer.
    std::string Players() const {
        std::string all;
        // The computer is asked about first: its men have controller 0 as well and would otherwise
        // read as the keyboard.
        for (const PlayerRecord& body : game.players)
            all += body.pControl == Control::Computer ? '-' : body.pControl == Control::Touch ? 't' : body.pGamepad == 0 ? 'k' : static_cast<char>('0' + body.pGamepad);
        return all;
    }
};

}  // namespace

TEST_F(Cast, IsSharedOutAmongTheDevices) {
    // A second human takes man 3 in a versus match, on the other side, and man 2 in co-op, on the
    // same one. If the chosen setting is a controller, it goes to man 1, and the keyboard is left
    // for the second human unless another controller is there.
    const struct { int device, control, gamepad, multiplayer, pads; const char* players; int gone = 0, lesson = 0; } settings[] = {
        {Device::Desktop, Scheme::Computer, -1, Humans::One, 0, "----"},
        {Device::Desktop, Scheme::Buttons, -1, Humans::One, 0, "k---"},
        {Device::Desktop, Scheme::Touch, 1, Humans::One, 1, "1---"},
        {Device::Android, Scheme::Touch, -1, Humans::One, 0, "t---"},
        {Device::Desktop, Scheme::Buttons, 0, Humans::Versus, 1, "k-1-"},
        {Device::Desktop, Scheme::Touch, 1, Humans::Versus, 1, "1-k-"},
        {Device::Desktop, Scheme::Touch, 1, Humans::Versus, 2, "1-2-"},
        {Device::Desktop, Scheme::Touch, 1, Humans::CoOp, 1, "1k--"},
        {Device::Desktop, Scheme::Buttons, -1, Humans::Versus, 2, "k-2-", 1},  // the first controller is gone
        {Device::Desktop, Scheme::Touch, 1, Humans::Versus, 2, "1---", 0, 5},  // nobody plays the trainer
        {Device::Desktop, Scheme::Buttons, 0, Humans::Versus, 4, "k412"}};
    for (const auto& row : settings) {
        game.optDevice = row.device;
        game.optControl = row.control;
        game.optGamepad = row.gamepad;
        game.optMultiplayer = row.multiplayer;
        game.gamTutorial = row.lesson;
        // The pads are numbered from 1. With two pads and number 1 gone only the second is
        // connected, so it goes to man 3.
        for (PadRecord& pad : game.pads) pad.padConnected = pad.id <= row.pads && pad.id != row.gone;
        // Clears the assignment of the row before, which could otherwise pass for the new one.
        for (PlayerRecord& body : game.players) body.pControl = body.pGamepad = 0;
        AssignControls(game);
        // With four controllers it is only checked that everybody has a human. The string in that
        // row is an example and isn't compared.
        if (row.pads < 4) EXPECT_EQ(Players(), row.players);
        else EXPECT_EQ(Players().find('-'), std::string::npos);
    }
}

TEST_F(Cast, ControlNeverGoesFromTheRingToThePartnerOnTheApron) {
    game.matchTeams = Teams::Tag;
    // Men 1 and 4 are legal. Partner 2 and opponent 3 wait on the apron, so control has to pass
    // over both and reach 4, and matchPlayer has to go with it.
    game.teams[1].teamLegal = 1;
    game.teams[2].teamLegal = 4;
    game.players[1].pControl = Control::Buttons;
    ControlNewPlayer(game, game.players[1], NewPlayer::Wrestler);
    EXPECT_EQ(Players(), "---k");
    EXPECT_EQ(game.matchPlayer, 4);
}

TEST_F(Cast, ControlStaysWhenNobodyIsFree) {
    game.players[1].pControl = Control::Buttons;
    // Each of the other three is ruled out for a different reason: eliminated, gone, or no
    // wrestler.
    game.players[2].pEliminated = 1;
    game.players[3].pActive = Active::Gone;
    game.players[4].pRole = Role::Referee;
    ControlNewPlayer(game, game.players[1], NewPlayer::Wrestler);
    EXPECT_EQ(Players(), "k---");
}

TEST_F(Cast, IsHeardBeforeHisTurnAlsoWhenKeysHaveLedTheMenus) {
    game.screen = Screen::Match;
    game.menuByKeys = game.cLeft = 1;
    game.players[4].pControl = Control::Buttons;
    // Keys that have led the menus are taken over here. The direction held must still be there
    // afterwards for the man to read.
    LetKeysLead(game);
    EXPECT_TRUE(DirPressed(game, game.players[4])) << "whoever pins him asks first";
}

TEST_F(Cast, PromptsNameWhatIsHeldAndCanBeClosed) {
    game.optKeyPrompts = 1;
    LoadKeyPrompts(game);
    ASSERT_EQ(game.no_keys, 13);
    // No key is released in this test. Each new one joins those already held, so the messages also
    // show which of them takes precedence.
    game.keyA = 1;
    DisplayKeyPrompts(game);
    EXPECT_EQ(game.keyMessage, "") << "they fade in first";
    // With the call above this makes 53 frames, enough for the prompts to fade in fully.
    for (int frame = 0; frame < 52; ++frame) DisplayKeyPrompts(game);
    EXPECT_EQ(game.keyMessage, "Attack (Low)");
    EXPECT_EQ(game.gKey[5]->alpha, 1);
    // Up doesn't name an action of its own here, but turns the low attack into the high one.
    game.cUp = 1;
    DisplayKeyPrompts(game);
    EXPECT_EQ(game.keyMessage, "Attack (High)");
    game.keyZ = 1;
    DisplayKeyPrompts(game);
    EXPECT_EQ(game.keyMessage, "Big Attack");
    game.players[1].pAnim = Anim::LockUp;  // below the keys stands what they do then
    game.keySpace = 1;
    DisplayKeyPrompts(game);
    EXPECT_EQ(game.keyMessage, "Taunt / Pin");
    game.cExit = 1;
    DisplayKeyPrompts(game);
    EXPECT_EQ(game.keyMessage, "Quit / Skip");
    // A click on the last of the 13 pictures closes the prompts, and they have to vanish in the
    // same call, without fading.
    game.cClick = 1;
    game.cMouseX = game.gKey[13]->x;
    game.cMouseY = game.gKey[13]->y;
    DisplayKeyPrompts(game);
    EXPECT_EQ(game.optKeyPrompts, 0);
    EXPECT_EQ(game.gKey[5]->alpha, 0);
}

TEST_F(Cast, ReadBelowAKeyWhatItDoesJustNow) {
    PlayerRecord& player = game.players[1];
    // How long he is down decides between two words: on his back 500 reads as dazed, but 20 as
    // ready to get up. Under a pin even 20 is dazed, and only 0 lets him kick out. Pause keeps its
    // word in any case.
    const struct { int state, down; const char *usual, *now; } moments[] = {
        {Anim::Stance, 0, "Attack", "Attack"}, {Anim::LockUp, 0, "Attack", "Throw"}, {Anim::Held, 0, "Run", "Held"}, {Anim::OnBack, 500, "Move", "Dazed"}, {Anim::OnBack, 20, "Move", "Get up"},
        {Anim::Pinned, 20, "Grapple", "Dazed"}, {Anim::Pinned, 0, "Grapple", "Kick out"}, {Anim::Pinned, 0, "Pause", "Pause"},
        {Anim::AllFours, 80, "Run", "Dazed"}, {Anim::AllFours, 20, "Run", "Get up"}, {Anim::Crawl, 20, "Move", "Move"}};
    for (const auto& row : moments) {
        player.pAnim = row.state;
        player.pDT = row.down;
        EXPECT_STREQ(WordNow(game, row.usual), row.now) << "state " << row.state << ", down for " << row.down;
    }
    player.pAnim = Anim::Held;
    EXPECT_STREQ(WordNow(game, "Move"), "Held");
    // The same hold, but now he is stretched and can move towards the ropes.
    player.pStretched = 1;
    EXPECT_STREQ(WordNow(game, "Move"), "Crawl") << "out of a hold the ropes save him";
}

TEST_F(Cast, ReadTheirOwnControlsWhenTheyPause) {
    game.optDevice = Device::Desktop, game.optControl = Scheme::Touch, game.optGamepad = 1, game.optMultiplayer = Humans::Versus;
    // With one controller man 1 has it and man 3 the keyboard. Select held on the controller shows
    // that its owner paused, so the buttons are shown, and otherwise the keys. With two
    // controllers nobody uses the keyboard, so the buttons appear without it.
    const struct { int pads; double select; const char* art; } pauses[] = {{1, 0, "KeyPrompts"}, {1, 1, "ButtonPrompts"}, {2, 0, "ButtonPrompts"}};
    for (const auto& row : pauses) {
        for (PadRecord& pad : game.pads) pad.padConnected = pad.id <= row.pads;
        for (PlayerRecord& body : game.players) body.pControl = body.pGamepad = 0;
        AssignControls(game);
        // Set after the assignment, so that it only says who asked for the pause.
        game.pads[1].padSelect = row.select;
        std::vector<Clip> pictures;
        NameControls(game, pictures);
        EXPECT_EQ(pictures.front()->Art(), row.art) << row.pads << " controllers, select " << row.select;
    }
}

TEST_F(Cast, AreToldWhatTheBellWaitsFor) {
    PlayerRecord& player = game.players[1];
    game.matchState = 0, game.arenaCage = 1;
    player.pRole = Role::Wrestler, player.pActive = Active::TakesPart, player.pAnimTim = 500;
    const double outside = 100, inside = game.ringX;
    // Place and platform count together: at the same x he is told to walk from the floor, but to
    // climb once he hangs on the cage. On the floor inside nothing is left to do, and EXPECT_STREQ
    // takes two null pointers as equal.
    const struct { double x; int platform; const char* told; } places[] = {
        {outside, Platform::Floor, "Walk to the ring!"}, {outside, Platform::CageLeftOutside, "Climb over the cage!"},
        {inside, Platform::CageLeftInside, "Climb down!"}, {inside, Platform::Floor, nullptr}};
    for (const auto& place : places) {
        player.pX = place.x, player.pY = player.pGround = game.ringY, player.pPlatform = place.platform;
        EXPECT_STREQ(WarningNow(game), place.told);
    }
}

TEST_F(Cast, AreToldHowToGetUpWhenTheyOnlyCrawl) {
    PlayerRecord& player = game.players[1];
    game.matchState = 1;
    player.pX = 100, player.pOutCount = 4;  // outside, and counted
    // The hint needs all three: he crawls, has done so for a while, and is no longer down. After 5
    // ticks, or with 100 still to lie, he gets the usual warning about the count instead.
    const struct { int state, ticks, down; const char* told; } moments[] = {
        {Anim::Crawl, 40, 0, "Any button gets you up!"}, {Anim::Crawl, 5, 0, "Back to the ring!"},
        {Anim::Crawl, 40, 100, "Back to the ring!"}, {Anim::Stance, 40, 0, "Back to the ring!"}};
    for (const auto& row : moments) {
        player.pAnim = row.state, player.pAnimTim = row.ticks, player.pDT = row.down;
        EXPECT_STREQ(WarningNow(game), row.told) << "state " << row.state << " for " << row.ticks << ", down for " << row.down;
    }
}

TEST_F(Cast, ARingGoesWithTheControl) {
    for (PlayerRecord& body : game.players) {
        body.pShadow = Clip(game, "ShadowClip");
        // Every shadow gets an x of its own, 100 times the man's number, so the x of a ring tells
        // whose it is.
        body.pShadow->x = 100 * body.id;
        body.pShadowID = LogEntity(game, &*body.pShadow, 0);
    }
    // Collects the x of the rings that can be seen. Hidden ones are left out, since a ring may
    // stay in the list without being shown.
    const auto ringsAt = [&] {
        std::vector<double> places;
        for (const auto& entity : game.unsortedEntities)
            if (entity.sprite->Art() == "PlayerRing" && entity.sprite->visible) places.push_back(entity.sprite->x);
        return places;
    };
    game.players[1].pControl = Control::Buttons;
    RingPlayers(game);
    EXPECT_EQ(ringsAt(), std::vector<double>{100});
    // Control goes from man 1 to man 3, so the one visible ring has to move from 100 to 300 and
    // leave none behind.
    PassControl(game, game.players[1], game.players[3]);
    RingPlayers(game);
    EXPECT_EQ(ringsAt(), std::vector<double>{300});
    // With the last human gone no ring may remain.
    game.players[3].pControl = Control::Computer;
    RingPlayers(game);
    EXPECT_TRUE(ringsAt().empty());
}
