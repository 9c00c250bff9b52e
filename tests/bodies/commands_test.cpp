/*
 * Turns commands into states through TranslateInput and checks which are refused, then checks what
 * MonitorStatus does to health, heat and dizziness. The hero and his rival stand 60 apart, and the
 * choice of a state depends on the rival's posture, height and distance as well as on the hero.
 * Conditions set in a test last until it undoes them, so the order of the steps within a test
 * matters.
 */
#include "bodies/commands/command_translation.h"

#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "bodies/condition.h"
#include "scene.h"

namespace {

/// Two who face each other within an arm's length.
struct Commands : testing::Test {
    Scene game;
    PlayerRecord &hero = game.players[1], &rival = game.players[2];
    Commands() {
        game.Place(1, 680, 300);
        game.Place(2, 740, 300);
        rival.pDir = -1;
        hero.pFoc = 2;
        hero.pControl = Control::Buttons;
        for (PlayerRecord& body : game.players) {
            body.pAcknowledge.assign(3, 2);
            CharacterRecord& person = game.characters[body.pChar];
            // The numbers tell which table and slot was chosen: 1012 is slot 2 of the attacks,
            // 1214 is slot 4 of the crushes.
            for (int slot = 0; slot <= 4; ++slot) person.charAttack[slot] = 1010 + slot;
            for (int slot = 2; slot <= 4; ++slot) person.charCrush[slot] = 1210 + slot;
        }
    }
    /// The state that a command begins.
    int Begins(int PlayerRecord::*command, int value) {
        // Starts each trial from a man who stands at tick 0. A refused command therefore returns
        // Stance, and anything else is the state the command chose. The command field is not
        // cleared afterwards.
        hero.pAnim = Anim::Stance;
        hero.pAnimTim = 0;
        hero.*command = value;
        TranslateInput(game, hero);
        return hero.pAnim;
    }
};

}  // namespace

TEST_F(Commands, BlowsSuitWhoIsHit) {
    EXPECT_EQ(Begins(&PlayerRecord::pAttack, 2), 1012);
    EXPECT_EQ(Begins(&PlayerRecord::pAttack, 3), 1013);
    hero.pRunUp = 1;
    // The same command 2 that gave slot 2 now gives slot 4, 1010 + 4, because of the run-up.
    EXPECT_EQ(Begins(&PlayerRecord::pAttack, 2), 1014);
    // A rival on all fours moves the choice from the attacks to the crushes: slot 4 with a run-up,
    // slot 2 without.
    rival.pAnim = Anim::AllFours;
    EXPECT_EQ(Begins(&PlayerRecord::pAttack, 1), 1214) << "a running crush";
    hero.pRunUp = 0;
    EXPECT_EQ(Begins(&PlayerRecord::pAttack, 1), 1212) << "a stomp";
    rival.pAnim = Anim::Stance;
    // Since y grows downwards, taking 60 away raises the rival. Command 2 must then leave slot 2
    // for slot 0 or 1.
    rival.pY = hero.pY - 60;
    const int high = Begins(&PlayerRecord::pAttack, 2);
    EXPECT_TRUE(high == 1010 || high == 1011) << "whoever stands higher is not kicked in the legs";
    // The rival still stands higher, but the hero no longer has him in focus, so his height stops
    // counting.
    hero.pFoc = 0;
    EXPECT_EQ(Begins(&PlayerRecord::pAttack, 2), 1012) << "with nobody there a low blow stays low";
}

TEST_F(Commands, WaitForTheirMoment) {
    game.matchState = 0;
    EXPECT_EQ(Begins(&PlayerRecord::pAttack, 2), Anim::Stance) << "not before the bell";
    // Each obstacle is lifted before the next is set, so every refusal below has a single cause.
    game.matchState = 1;
    hero.pRun = 5;
    EXPECT_EQ(Begins(&PlayerRecord::pGrapple, 1), Anim::Stance) << "not while he is thrown";
    hero.pRun = 0;
    game.matchFists = 1;
    EXPECT_EQ(Begins(&PlayerRecord::pGrapple, 1), Anim::Stance) << "not with fists only";
    game.matchFists = 0;
    EXPECT_EQ(Begins(&PlayerRecord::pGrapple, 1), Anim::ReachStanding);
}

TEST_F(Commands, APartnerInTheRingKeepsHisHandsToHimself) {
    game.matchTeams = Teams::Tag;
    // The hero is body 1, so naming body 3 as the legal man of team 1 shuts him out.
    game.teams[1].teamLegal = 3;
    EXPECT_EQ(Begins(&PlayerRecord::pAttack, 2), Anim::Stance);
    hero.pChaosTim = 10;
    EXPECT_EQ(Begins(&PlayerRecord::pAttack, 2), 1012) << "unless there is chaos";
}

TEST_F(Commands, TheBlindStillWalkAndTheDizzyDoNot) {
    // Walking comes from a target 200 away, not from a command field, so TranslateInput is called
    // without Begins.
    hero.pTX = hero.pX + 200;
    hero.pBlind = 50;
    TranslateInput(game, hero);
    EXPECT_EQ(hero.pAnim, Anim::Walk);
    hero.pAnim = Anim::Stance;
    // He is still blind at this point, so the dizziness alone accounts for his standing still.
    hero.pDizzy = 50;
    TranslateInput(game, hero);
    EXPECT_EQ(hero.pAnim, Anim::Stance);
}

TEST_F(Commands, APinNeedsAManWhoIsWorseOff) {
    rival.pAnim = Anim::OnBack;
    rival.pDT = 100;
    const auto pins = [&] {
        // A pin that succeeds links the two and changes the rival's state, so each attempt starts
        // by undoing that.
        hero.pPinning = rival.pPinner = 0;
        rival.pAnim = Anim::OnBack;
        return Begins(&PlayerRecord::pPin, 2) == Anim::Pinning;
    };
    // Both now have a pDT of 100, and equal is not enough: the rival's has to be the greater.
    hero.pDT = 100;
    EXPECT_FALSE(pins());
    hero.pDT = 0;
    // With pDT settled, only the distance varies: 101 is too far and 90 is near enough.
    rival.pX = hero.pX + 101;
    EXPECT_FALSE(pins());
    rival.pX = hero.pX + 90;
    EXPECT_TRUE(pins());
    EXPECT_EQ(rival.pAnim, Anim::Pinned);
    EXPECT_EQ(game.meters[2].meterFoc, 2);
}

TEST_F(Commands, FullHeatBeginsTheSpecialAsSoonAsHeCanTaunt) {
    hero.pHeat = 1000;
    // The first call must leave him falling, and the heat has to outlast it for the second call to
    // begin the pose.
    hero.pAnim = Anim::BackFall;
    TranslateInput(game, hero);
    EXPECT_EQ(hero.pAnim, Anim::BackFall);
    hero.pAnim = Anim::Stance;
    TranslateInput(game, hero);
    EXPECT_EQ(hero.pAnim, Anim::SpecialPose);
}

// ---- The condition that a frame leaves ----

TEST_F(Commands, HealthRecoversNoFurtherThanItsCeiling) {
    game.optLength = 3;
    hero.pHealth = 10000;
    hero.pHealthLimit = 15000;
    for (int frame = 0; frame < 125; ++frame) {
        // Health is put back before each frame, so that recovery does not narrow its distance from
        // the ceiling while the ceiling sinks. That falls from 15000 to 13750, by 1250 in 125
        // frames or 10 a frame on average.
        hero.pHealth = 10000;
        MonitorStatus(game, hero);
    }
    EXPECT_EQ(hero.pHealthLimit, 13750);
    // Starts one below the ceiling and allows 20 frames, so that a recovery without a limit would
    // overshoot.
    hero.pHealth = 13749;
    for (int frame = 0; frame < 20; ++frame) MonitorStatus(game, hero);
    EXPECT_EQ(hero.pHealth, 13750);
}

TEST_F(Commands, ASpecialEndsWithLittleHeat) {
    // The special takes two calls to run out. After the first the heat is still full and the
    // dizziness gone; the second drops the heat to 250.
    hero.pSpecial = 2;
    hero.pDizzy = 40;
    MonitorStatus(game, hero);
    EXPECT_EQ(hero.pHeat, 1000);
    EXPECT_EQ(hero.pDizzy, 0);
    EXPECT_EQ(hero.pStat[Stat::Strength], 100);
    MonitorStatus(game, hero);
    EXPECT_EQ(hero.pHeat, 250);
    EXPECT_EQ(hero.pSpecial, 0);
}
