/*
 * Plays standing moves from the hold to the end and checks how long they take and in which
 * animation they leave both men. Hold builds the scene with two men who already have each other,
 * Frame runs one tick of the grappler's move, and Play repeats it until the hold is over. Only the
 * grappler is driven: whatever happens to the victim comes from StandingMoves. The later tests
 * enter a move at a given tick and look at single frames.
 */
#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "pose_source.h"
#include "scene.h"

namespace {

/// Two men with nobody else's chances: in the editor's preview a move plays to its end.
struct Hold {
    Scene game;
    PlayerRecord &grappler = game.players[1], &victim = game.players[2];
    int frames = 0;

    explicit Hold(int move, int tick = 0) {
        static_cast<FrameTable&>(game) = LoadPoses();
        game.screen = Screen::Editor;
        game.Place(1, game.ringX - 25, 300);
        game.Place(2, game.ringX + 25, 300);
        grappler.pDir = 1;
        victim.pDir = -1;
        // The hold is written down on both sides, each man naming the other by his number.
        grappler.pGrappling = 2;
        victim.pGrappler = 1;
        ChangeAnim(victim, Anim::Held);
        ChangeAnim(grappler, move);
        // Set after the change of animation, so that the move really starts at the tick asked for.
        grappler.pAnimTim = tick;
    }
    void Frame() {
        StandingMoves(game, grappler);
        // The move sees the count before it goes up: started at 99, the first frame works on 99
        // and the second on 100.
        ++grappler.pAnimTim;
        ++frames;
    }
    // Stops when he lets go or when his animation is no standing move any more. The limit of 100
    // frames lies far above the longest move expected, 36, so a move that hangs shows up as a
    // wrong count.
    void Play() {
        while (grappler.pGrappling > 0 && Anim::StandingMove.Has(grappler.pAnim) && frames < 100) Frame();
    }
};

}  // namespace

TEST(Takedowns, EndInTheirTimeWithBothMenWhereTheyBelong) {
    // The ends are ranges, since some moves leave a man in one of several animations: {50, 52}
    // accepts 50, 51 and 52, a single number only itself.
    struct End { int move, from, frames; Range grappler, victim; };
    constexpr End ends[] = {
        {Anim::Tombstone, 0, 35, Anim::AllFours, Anim::OnBack},
        {Anim::ShoulderBreaker, 0, 36, Anim::AllFours, Anim::OnBack},  // topples as from a tombstone
        {Anim::InvertedPiledriver, 0, 35, Anim::OnBack, Anim::OnBack},
        {Anim::Backbreaker, 0, 28, Anim::Groggy, Anim::FaceDown},  // out of the press lift
        {Anim::CodeBreaker, 0, 19, 68, {71, 73}},
        {Anim::Spear, 0, 15, Anim::AllFours, Anim::OnBack},
        {Anim::GrabLegs, 0, 11, 403, Anim::Held},  // keeps them
        {Anim::DragonScrew, 0, 17, Anim::Groggy, Anim::OnBack},
        {Anim::HeadlockTakedown, 0, 14, Anim::AllFours, {50, 52}},
        {Anim::BackBodyDrop, 0, 18, Anim::Stance, {50, 52}},
        {Anim::PellgravePress, 0, 14, Anim::AllFours, 51},
        {Anim::Suplex, 0, 27, 68, {50, 52}},
        {Anim::Brainbuster, 0, 31, Anim::OnBack, 52},
        {Anim::GermanSuplex, 0, 20, 68, Anim::BackFall},
        {Anim::Piledriver, 0, 32, Anim::OnBack, {Anim::FrontFall, Anim::FaceDown}},
        {Anim::Powerbomb, 0, 32, Anim::Stance, {50, 52}},
        {Anim::SittingPowerbomb, 0, 34, 68, {50, 51}},
        {Anim::UnderhookFacebuster, 0, 24, Anim::AllFours, {53, 59}},
        {Anim::PressSlam, 0, 35, Anim::Stance, {50, 52}},
    };
    for (const End& end : ends) {
        Hold hold(end.move, end.from);
        hold.game.matchPins = 0;  // a pin would keep them together
        hold.Play();
        EXPECT_EQ(hold.frames, end.frames) << "move " << end.move;
        EXPECT_TRUE(end.grappler.Has(hold.grappler.pAnim)) << "move " << end.move << " leaves him in " << hold.grappler.pAnim;
        EXPECT_TRUE(end.victim.Has(hold.victim.pAnim)) << "move " << end.move << " leaves the victim in " << hold.victim.pAnim;
    }
}

TEST(Takedowns, ScoopARunnerUpWithoutTurningHimOverFirst) {
    Hold hold(Anim::Tombstone, 4);
    hold.victim.pRunUp = 3;
    hold.Frame();
    hold.Frame();
    // Two ordinary frames from 4 would end at 6. At 16 the move has left out ten ticks, as a
    // running victim needs no turning over first.
    EXPECT_EQ(hold.grappler.pAnimTim, 16);
    EXPECT_EQ(hold.victim.pAnimFrame, 701);
}

TEST(Takedowns, DropAManWithHisBackAcrossTheKneeFacingTheGrappler) {
    Hold hold(Anim::Backbreaker, 99);
    // At tick 99 the victim still faces the same way as the grappler; the next tick turns him
    // round.
    hold.Frame();
    EXPECT_EQ(hold.victim.pDir, hold.grappler.pDir);
    hold.Frame();
    EXPECT_EQ(hold.victim.pDir, -hold.grappler.pDir);
}
