/*
 * Puts a body into a state by hand, runs the animation or the rendering of single frames, and
 * compares the pose, the limbs or the bookkeeping that comes out. The tests of poses drive
 * ManageAnimations and read pAnimFrame. The tests of what is seen call Embody first and then
 * RenderFrame, as they look at limbs or at the direction shown. The last two tests run an
 * animation for several frames, to see what it hands over when it ends.
 */
#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "bodies/figure/pose_table.h"
#include "scene.h"

TEST(Standing, ShowsTheStateHeIsIn) {
    // The stance is set to 2 for each row, so pose 2 means that nothing overrode it. A manager
    // shows 1 in a match but 2 on the calendar, and blindness gives 237 in a match but not in the
    // editor.
    const struct { const char* who; int role, health, blind, screen, pose; } cases[] = {
        {"a fighter", Role::Wrestler, 10000, 0, Screen::Match, 2},   {"a manager", Role::Manager, 10000, 0, Screen::Match, 1},
        {"a manager's portrait", Role::Manager, 10000, 0, Screen::Calendar, 2}, {"a hurt man", Role::Wrestler, 100, 0, Screen::Match, 235},
        {"a blinded man", Role::Wrestler, 10000, 50, Screen::Match, 237}, {"a blinded man in the editor", Role::Wrestler, 10000, 50, Screen::Editor, 2}};
    for (const auto& row : cases) {
        Scene game;
        PlayerRecord& body = game.players[1];
        game.characters[body.pChar].charStance = 2;
        game.screen = row.screen;
        body.pRole = row.role;
        body.pHealth = row.health;
        body.pBlind = row.blind;
        ManageAnimations(game, body);
        EXPECT_EQ(body.pAnimFrame, row.pose) << row.who;
    }
}

TEST(Standing, AnInjuredLegKeepsItsPose) {
    Scene game;
    PlayerRecord& body = game.players[1];
    body.pInjured = Injury::Leg;
    ManageAnimations(game, body);
    const int pose = body.pAnimFrame;
    // Either pose will do, but whichever the first frame shows has to stay for the next 50, or the
    // body would flicker between the two.
    EXPECT_TRUE(pose == 98 || pose == 99);
    for (int frame = 0; frame < 50; ++frame) {
        ManageAnimations(game, body);
        ASSERT_EQ(body.pAnimFrame, pose);
    }
}

TEST(Standing, LaysASoleFlatAndLetsALiftedFootHang) {
    for (const int facing : {1, -1}) {
        Scene game;
        game.Embody();
        PlayerRecord& body = game.players[1];
        body.pDir = facing;
        body.pTransition = 1;
        Pose leaning = NeutralPose();
        leaning[5].A = 35;
        leaning[6].A = -90;
        // Three copies, so that frame 2, which the body shows, exists.
        game.frames.assign(3, leaning);
        body.pAnimFrame = 2;
        RenderFrame(game, body);
        EXPECT_NEAR(body.pLimb[5]->turn * facing, 35, 1e-9);
        // The joint turns back by what the limb leans: 35 and -35 add up to 0, in both facings.
        // The turn of the limb is mirrored with the facing, that of the joint is not.
        EXPECT_NEAR(body.pLimb[5]->joint.turn, -35, 1e-9) << "facing " << facing;
        EXPECT_NEAR(body.pLimb[7]->joint.turn, 0, 1e-9) << "facing " << facing;
    }
}

TEST(Standing, TheComputersPeopleAreSeenToTurnOnceTheyMeanIt) {
    // The body turns from 1 to -1 between two renderings. With the computer in control the first
    // rendering still shows 1 and the second shows -1; with buttons the first shows -1 already.
    const struct { int control, seenAtOnce; } cases[] = {{Control::Computer, 1}, {Control::Buttons, -1}};
    for (const auto& row : cases) {
        Scene game;
        game.Embody();
        PlayerRecord& body = game.players[1];
        body.pControl = row.control;
        body.pDir = 1;
        RenderFrame(game, body);
        body.pDir = -1;
        RenderFrame(game, body);
        EXPECT_EQ(body.pSeenDir, row.seenAtOnce);
        RenderFrame(game, body);
        EXPECT_EQ(body.pSeenDir, -1);
    }
}

TEST(Special, BeginsAfterItsPose) {
    Scene game;
    PlayerRecord& body = game.players[1];
    ChangeAnim(body, Anim::SpecialPose);
    // Twelve frames are enough for the pose to end: he is back in his stance, with a special of
    // 180 to 279.
    for (int frame = 0; frame < 12; ++frame) ManageAnimations(game, body);
    EXPECT_GE(body.pSpecial, 180);
    EXPECT_LT(body.pSpecial, 280);
    EXPECT_EQ(body.pAnim, Anim::Stance);
}

TEST(Tag, MakesThePartnerTheLegalMan) {
    Scene game(4);
    game.matchTeams = Teams::Tag;
    // Bodies 1 and 2 form team 1, bodies 3 and 4 team 2. The legal men are 1 and 3, which is why
    // the partner ends up facing 3.
    for (PlayerRecord& body : game.players) body.pTeam = body.id <= 2 ? 1 : 2;
    game.teams[1].teamLegal = 1;
    game.teams[2].teamLegal = 3;
    PlayerRecord &man = game.players[1], &partner = game.players[2];
    man.pControl = Control::Buttons;
    game.matchPlayer = man.id;
    ChangeAnim(man, Anim::Tag);
    ChangeAnim(partner, Anim::TakeTag);
    // Both halves of the tag have to advance together, so each frame runs through all the bodies.
    for (int frame = 0; frame < 8; ++frame)
        for (PlayerRecord& body : game.players) ManageAnimations(game, body);
    EXPECT_EQ(game.teams[1].teamLegal, partner.id);
    EXPECT_EQ(partner.pFoc, 3);
    EXPECT_EQ(partner.pControl, Control::Buttons) << "the player goes on with him";
    EXPECT_EQ(game.matchPlayer, partner.id);
    EXPECT_EQ(man.pChaosTim, 100);
    EXPECT_EQ(man.pAnimTim, -4) << "he catches his breath";
}
