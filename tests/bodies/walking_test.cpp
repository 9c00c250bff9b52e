/*
 * Lets a body walk to a target or bounce off the ropes and checks its pace, poses, turning and
 * what it does to others on the way. SetOut starts a walk with a target on the same line, and Tick
 * runs ManageAnimations for that one body; nobody else moves. The tests of the ropes start in
 * Anim::Rebound instead, which turns into a walk when it is done.
 */
#include <gtest/gtest.h>

#include <vector>

#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "scene.h"

namespace {

// A positive wayX lies to the right. The target is measured from where the body stands now, so a
// body has to be placed first.
PlayerRecord& SetOut(Scene& game, double wayX, int run = 0) {
    PlayerRecord& body = game.players[1];
    game.characters[body.pChar].charWalk = 1;
    ChangeAnim(body, Anim::Walk);
    body.pTX = body.pX + wayX;
    body.pRun = run;
    return body;
}

void Tick(Scene& game, PlayerRecord& body, int frames = 1) {
    while (frames-- > 0) ManageAnimations(game, body);
}

}  // namespace

TEST(Walking, IsAsFastAsAgilityAndConditionAllow) {
    // The pace is the way covered in one frame. A hurt leg halves the 8 of a walk to 4 and cancels
    // a run of 1, but not the run of 20 of someone thrown. A target only 21 away slows the walk to
    // 1.68, and blindness reverses it.
    const struct { const char* who; int run, injury, blind; double way, pace; } cases[] = {
        {"walks", 0, 0, 0, 300, 8},          {"runs", 1, 0, 0, 300, 16},
        {"limps", 0, Injury::Leg, 0, 300, 4}, {"cannot run when hurt", 1, Injury::Leg, 0, 300, 4},
        {"is thrown even when hurt", 20, Injury::Leg, 0, 300, 16}, {"never creeps", 0, 0, 0, 21, 1.68},
        {"goes the other way when blinded", 0, 0, 50, 300, -4}};
    for (const auto& row : cases) {
        Scene game;
        PlayerRecord& body = SetOut(game, row.way, row.run);
        body.pControl = Control::Buttons;
        body.pInjured = row.injury;
        body.pBlind = row.blind;
        const double start = body.pX;
        Tick(game, body);
        EXPECT_NEAR(body.pX - start, row.pace, 1e-9) << row.who;
    }
}

TEST(Walking, StepsThroughItsPosesAndStopsAtTheTarget) {
    Scene game;
    PlayerRecord& body = SetOut(game, 300);
    std::vector<int> poses;
    for (int frame = 0; frame < 13; ++frame) {
        Tick(game, body);
        poses.push_back(body.pAnimFrame);
    }
    // Each pose lasts three frames; pose 14 has a fourth because of that first frame.
    EXPECT_EQ(poses, (std::vector{14, 14, 14, 14, 15, 15, 15, 16, 16, 16, 17, 17, 17})) << "the first frame stands before the cycle";
    for (int frame = 0; frame < 100 && body.pAnim == Anim::Walk; ++frame) Tick(game, body);
    EXPECT_EQ(body.pAnim, Anim::Stance);
    // He stops somewhere within pFollowX of the target, not exactly on it.
    EXPECT_NEAR(body.pX, body.pTX, body.pFollowX);
    EXPECT_EQ(body.pSatisfied, 10);
}

TEST(Walking, WhoOnlyWatchesTurnsBackOnceHeMeansIt) {
    // The frames are how long he keeps his old direction, the turning frame included. Only a
    // referee led by the computer hesitates, for 7 frames; the same referee led by buttons turns
    // at once.
    const struct { int control, role, frames; } cases[] = {{Control::Computer, Role::Wrestler, 1}, {Control::Computer, Role::Referee, 7}, {Control::Buttons, Role::Referee, 1}};
    for (const auto& row : cases) {
        Scene game;
        PlayerRecord& body = SetOut(game, 300);
        body.pControl = row.control;
        body.pRole = row.role;
        Tick(game, body);
        body.pTX = body.pX - 300;
        int frames = 0;
        // Capped at 10, so that someone who never turns gives a wrong count and not an endless
        // loop.
        for (; body.pDir > 0 && frames < 10; ++frames) {
            ChangeAnim(body, Anim::Walk);
            Tick(game, body);
        }
        EXPECT_EQ(frames, row.frames);
    }
}

TEST(Walking, ShowsWhoHeIsAndHowHeFeels) {
    // His own walk, style 2, shows 951 only while the match is on; in state 0 he shows the plain
    // 14. Low health or a hurt arm replaces it with 230.
    const struct { int health, injury, matchState, pose; } cases[] = {
        {10000, 0, 1, 951}, {10000, 0, 0, 14}, {100, 0, 1, 230}, {10000, Injury::Arm, 1, 230}};
    for (const auto& row : cases) {
        Scene game;
        PlayerRecord& body = SetOut(game, 300);
        game.characters[body.pChar].charWalk = 2;
        game.matchState = row.matchState;
        body.pHealth = row.health;
        body.pInjured = row.injury;
        Tick(game, body);
        EXPECT_EQ(body.pAnimFrame, row.pose);
    }
}

TEST(Rebound, ThrowsTheRunnerBackAcrossTheRingAfterFourTicks) {
    Scene game;
    PlayerRecord& body = game.Place(1, game.ringX - 200, game.ringY);
    body.pRun = 50;
    body.pSpecial = 100;  // he keeps his feet
    ChangeAnim(body, Anim::Rebound);
    Tick(game, body);
    EXPECT_EQ(body.pDir, 1);
    // The new target lies on the far side: he starts 200 left of the middle and is sent to 300
    // right of it.
    EXPECT_EQ(body.pRunX, game.ringX + 300);
    EXPECT_EQ(game.ropes[1].ropeAnim, 1);
    // Four ticks in all are spent in the ropes; the fifth makes him walk.
    Tick(game, body, 3);
    EXPECT_EQ(body.pAnim, Anim::Rebound);
    Tick(game, body);
    EXPECT_EQ(body.pAnim, Anim::Walk);
    const double rope = body.pX;
    Tick(game, body, 5);
    // Tells a run from a walk: five frames at 8 would give only 40, at 16 they give 80.
    EXPECT_GT(body.pX, rope + 50);
}

TEST(Rebound, ShakesOffWhoeverStandsBehindTheRope) {
    Scene game(4);
    PlayerRecord& runner = game.Place(1, game.ringX - 205, game.ringY);
    // Puts a man on the left apron, 35 behind the runner, so that only the place along the rope
    // and his HP differ.
    const auto stand = [&](int cyc, double y, int hp) {
        PlayerRecord& body = game.Place(cyc, game.ringX - 240, y);
        body.pPlatform = Platform::LeftApron;
        body.pHP = hp;
    };
    stand(2, game.ringY + 10, 1000);
    stand(3, game.ringY + 40, 1000);
    // Stands as close as the first man, but with no HP left, so he must not be made to stagger.
    stand(4, game.ringY + 10, 0);
    ChangeAnim(runner, Anim::Rebound);
    Tick(game, runner, 2);
    EXPECT_EQ(game.players[2].pAnim, Anim::Stagger);
    // The jolt takes all of the 1000 HP he had.
    EXPECT_EQ(game.players[2].pHP, 0);
    EXPECT_EQ(game.players[3].pAnim, Anim::Stance) << "too far along the apron";
    EXPECT_EQ(game.players[4].pAnim, Anim::Stance) << "about to fall anyway";
}

TEST(Rebound, BarbedWireHurtsWhoIsThrownIntoIt) {
    // A run of 1 is his own and costs nothing, a run of 20 means that he was thrown and costs 200
    // health. The cage shakes in both cases.
    for (int run : {1, 20}) {
        Scene game;
        PlayerRecord& body = game.Place(1, game.ringX + 200, game.ringY);
        game.arenaRopes = Ropes::BarbedWire;
        game.arenaCage = 1;
        body.pRun = run;
        const double health = body.pHealth;
        ChangeAnim(body, Anim::Rebound);
        Tick(game, body);
        EXPECT_EQ(health - body.pHealth, run > 1 ? 200 : 0);
        EXPECT_EQ(game.cages[2].cageShakeTX, 5);
    }
}
