/*
 * Rehearses wrestling moves on two bodies in a bare scene, without the program around it. A
 * Rehearsal locks the two up, starts a move and steps PlayerCycle until neither holds the other,
 * noting a fault as text on the way. The first test crosses the moves with the turns and ticks at
 * which something can interfere. The others use the same set-up for reversals, for the chances of
 * the grapple rules and for the choice of a move by buttons.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/pose_table.h"
#include "bodies/player_cycle.h"
#include "moves/grapple_rules.h"
#include "moves/impacts.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "moves/reach.h"
#include "pose_source.h"
#include "scene.h"

namespace {

// The ids form two blocks with a gap between 381 and DragUpByHead, which the sweep skips. A move
// added behind either block is rehearsed only once these bounds include it.
constexpr int lastStandingMove = 381, lastGroundMove = 436;

/// What can happen to a move at any tick, beside nothing.
struct Turn {
    const char* what;
    void (*happens)(GameState&, PlayerRecord& grappler, PlayerRecord& victim);
};
// The lambdas capture nothing and so convert to plain function pointers, which lets the table be
// constexpr. What a turn needs must come through its parameters.
constexpr Turn turns[] = {
    {"nothing happens", [](GameState&, PlayerRecord&, PlayerRecord&) {}},
    {"it is turned back", [](GameState& game, PlayerRecord& grappler, PlayerRecord& victim) {
         // A victim who is being pinned or stretched is left alone, so for him this turn is the
         // same as nothing happening.
         if (victim.pPinner == 0 && victim.pStretched == 0) ReverseMove(game, grappler);
     }},
    {"it is countered", [](GameState& game, PlayerRecord& grappler, PlayerRecord&) { CounterMove(game, grappler, Anim::SmallPackage, 0); }},
    {"it goes wrong", [](GameState& game, PlayerRecord& grappler, PlayerRecord&) { BotchMove(game, grappler); }},
    {"the victim is hit by a third man", [](GameState& game, PlayerRecord&, PlayerRecord& victim) {
         ImpactChecks(game, 0, victim);
         // Should the impact leave him in Held, he is made to stagger, for a held body without a
         // holder counts as a fault in Frame.
         if (victim.pAnim == Anim::Held) ChangeAnim(victim, Anim::Stagger);
     }},
    {"the grappler loses him", [](GameState& game, PlayerRecord& grappler, PlayerRecord&) { ImpactChecks(game, 0, grappler); }},
};

/// A move in the middle of the ring, frame by frame, until both are free.
struct Rehearsal {
    // Must stay above the two references: members are initialised in order of declaration, and
    // these are bound to its players.
    Scene game;
    PlayerRecord &grappler = game.players[1], &victim = game.players[2];
    std::string fault;

    Rehearsal(int move, const FrameTable& poses, std::uint64_t seed) : game(2, seed) {
        // Assigns just the FrameTable part of the scene; the rest keeps what its constructor set.
        static_cast<FrameTable&>(game) = poses;
        game.optLength = 3;
        game.Embody();
        game.Place(1, game.ringX - 25, 300);
        game.Place(2, game.ringX + 25, 300);
        victim.pDir = -1;
        ChangeAnim(grappler, Anim::LockUp);
        ExecuteMove(game, grappler, victim, move, 0);
    }
    // One link between the two is enough to make the sum positive. Animations from 200 up count as
    // still busy even when the links are already gone.
    bool Together() const { return grappler.pGrappling + grappler.pGrappler + victim.pGrappling + victim.pGrappler > 0 || grappler.pAnim >= 200 || victim.pAnim >= 200; }

    void Frame() {
        const double x = victim.pX, own = grappler.pX;
        PlayerCycle(game, CycleFor::Frame);
        // Later checks overwrite earlier ones, so when several things go wrong in one frame the
        // last is reported.
        if (std::abs(victim.pX - x) > 130 || std::abs(grappler.pX - own) > 130) fault = "a body leaps";
        if (grappler.pTransition < 0 || victim.pTransition < 0) fault = "a tween below 0";
        if (victim.pAnim == Anim::Held && victim.pGrappler == 0) fault = "the victim is held by nobody";
        if (grappler.pAnim == Anim::Held && grappler.pGrappler == 0) fault = "the grappler is held by nobody";
    }
    /// Holds and pins end when the referee wants it.
    void BreakUp() {
        // Only timers are moved on; the ending itself is left to PlayerCycle. As this is repeated
        // in each frame after the 90th, a pin that begins late is cut short as well.
        for (PlayerRecord* body : {&grappler, &victim}) {
            if (body->pStretched != 0) body->pStretchTim = 10001;
            if (body->pPinning > 0) body->pAnimTim = 9990;
        }
    }
    // Gives back "" when both got free without a fault. The turn happens at most once, at its
    // tick, and not at all if the grappler holds nobody by then.
    std::string Play(int tick, const Turn& turn) {
        constexpr int longEnough = 90, tooLong = 400;
        for (int frame = 0; frame < tooLong && Together() && fault.empty(); ++frame) {
            if (frame == tick && grappler.pGrappling > 0) turn.happens(game, grappler, victim);
            if (frame > longEnough) BreakUp();
            Frame();
        }
        return fault.empty() && Together() ? "it never ends" : fault;
    }
};

}  // namespace

/// Whoever writes a move needs no test for it: all are rehearsed here.
TEST(Moves, LetBothGoWhateverHappensToThem) {
    const FrameTable poses = LoadPoses();
    for (int move = Anim::IrishWhip; move <= lastGroundMove; ++move) {
        if (move > lastStandingMove && move < Anim::DragUpByHead) continue;
        // Six turns at ten ticks, 0 to 36 in steps of 4, make 60 rehearsals for each move. The
        // seed depends on move and tick alone, so the six turns at one tick start from the same
        // chance.
        for (const Turn& turn : turns)
            for (int tick = 0; tick <= 36; tick += 4) {
                const std::string fault = Rehearsal(move, poses, static_cast<std::uint64_t>(move + tick)).Play(tick, turn);
                ASSERT_EQ(fault, "") << "move " << move << ", tick " << tick << ": " << turn.what;
            }
    }
}

TEST(Moves, RunBackToTheLockUpWhenTheVictimTurnsThem) {
    Rehearsal slam(Anim::BodySlam, LoadPoses(), 1);
    slam.grappler.pSpecial = slam.victim.pSpecial = 1000;  // only what the test does happens
    for (int frame = 0; frame < 10; ++frame) slam.Frame();
    ReverseMove(slam.game, slam.grappler);
    const int tick = slam.grappler.pAnimTim;
    slam.Frame();
    EXPECT_EQ(slam.grappler.pAnimTim, tick - 1) << "a tick back in each frame";
    // The way back takes at most 20 frames here. At its end the roles are exchanged: the victim
    // holds, the grappler is held.
    for (int frame = 0; frame < 20 && slam.victim.pGrappling == 0; ++frame) slam.Frame();
    EXPECT_EQ(slam.victim.pGrappling, slam.grappler.id);
    EXPECT_EQ(slam.grappler.pAnim, Anim::Held);
}

TEST(GrappleRules, SpareWhoIsInHisSpecial) {
    Rehearsal slam(Anim::BodySlam, LoadPoses(), 1);
    slam.grappler.pSpecial = 1000;
    // No frame is run in between, so pSpecial does not run down. A single success among the 500
    // rounds would break the hold or set pReverse.
    for (int i = 0; i < 500; ++i) {
        RiskReversal(slam.game, slam.grappler, 3);
        RiskCounter(slam.game, slam.grappler, 5, Anim::SmallPackage, 0);
        BreakMove(slam.game, slam.grappler, Stat::Skill, 3);
    }
    EXPECT_EQ(slam.grappler.pGrappling, slam.victim.id);
    EXPECT_EQ(slam.victim.pReverse, 0);
}

/// Skill 80 on both sides, equal size: 6 reversals, and 2 counters with risk 1, in so many tries.
TEST(GrappleRules, GiveEqualMenTheirChances) {
    int reversals = 0, counters = 0;
    constexpr int tries = 20000;
    Rehearsal slam(Anim::BodySlam, LoadPoses(), 7);
    for (int i = 0; i < tries; ++i) {
        // The move is started anew before each draw, so that a reversal or counter from the last
        // one is not counted again.
        ExecuteMove(slam.game, slam.grappler, slam.victim, Anim::BodySlam, 5);
        RiskReversal(slam.game, slam.grappler, 1);
        reversals += slam.victim.pReverse;
        ExecuteMove(slam.game, slam.grappler, slam.victim, Anim::BodySlam, 5);
        RiskCounter(slam.game, slam.grappler, 1, Anim::SmallPackage, 0);
        counters += slam.victim.pGrappling == slam.grappler.id;
    }
    // 20000 tries give about 800 reversals and 286 counters. Their standard deviations are near 28
    // and 17, so both margins are wider than four of them.
    EXPECT_NEAR(reversals, tries * 6.0 / 150, 120);
    EXPECT_NEAR(counters, tries * 2.0 / 140, 80);
}

/// In the lock-up a button has four moves, the grab alone parts them and the grab with the stick whips.
TEST(MoveChoice, FollowsButtonsAndStick) {
    struct Held { const char* what; int grapple, attack, run, pickUp; double up, down, side; int taunt, move; };
    // The slots are filled with the numbers 1001 to 1016, so the animation that starts tells which
    // slot was chosen.
    constexpr int slot = 1000, parts = Anim::Stagger;
    // Within a button the order is alone, side, up, down, and each further button begins four
    // slots later: run with up is 4 + 3 = 7, pick up with down 8 + 4 = 12. With up and down
    // together, down wins. Attack with taunt takes slot 15 instead of 1.
    constexpr Held cases[] = {
        {"grab", 1, 0, 0, 0, 0, 0, 0, 0, parts},          {"grab, side", 1, 0, 0, 0, 0, 0, 1, 0, Anim::IrishWhip},
        {"attack", 0, 1, 0, 0, 0, 0, 0, 0, slot + 1},     {"attack, side", 0, 1, 0, 0, 0, 0, 1, 0, slot + 2},
        {"attack, up", 0, 1, 0, 0, 1, 0, 0, 0, slot + 3}, {"attack, up and down", 0, 1, 0, 0, 1, 1, 0, 0, slot + 4},
        {"run, up", 0, 0, 1, 0, 1, 0, 0, 0, slot + 7},    {"pick up, down", 0, 0, 0, 1, 0, 1, 0, 0, slot + 12},
        {"attack, taunt", 0, 1, 0, 0, 0, 0, 0, 1, slot + 15}};
    for (const Held& held : cases) {
        // An empty pose table will do, because no frame is run and only the chosen animation is
        // read.
        Rehearsal tie(Anim::LockUp, FrameTable(), 1);
        tie.game.gamTutorial = 1;  // the held man does not hit first
        for (int n = 1; n <= 16; ++n) tie.game.characters[tie.grappler.pChar].charMove[n] = slot + n;
        PadRecord& pad = tie.game.pads[tie.grappler.pGamepad];
        tie.grappler.pControl = Control::Buttons;
        tie.grappler.pAnimTim = 5;
        tie.grappler.pGrapple = held.grapple, tie.grappler.pAttack = held.attack, tie.grappler.pRun = held.run, tie.grappler.pPickUp = held.pickUp;
        pad.padUp = held.up, pad.padDown = held.down, pad.padLeft = held.side, pad.padTaunt = held.taunt;
        TriggerMoves(tie.game, tie.grappler, tie.victim);
        EXPECT_EQ(tie.grappler.pAnim, held.move) << held.what;
    }
}
