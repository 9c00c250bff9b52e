/*
 * Plays a lift from the scoop through chest and shoulder height to high overhead, with the
 * victim's height reset for each stage as a share of the grappler's size. At tick 26 the counters
 * come first, then a table sends the combinations on into other moves, and what is left throws the
 * man forward and lets go at tick 38. A grappler who ran in skips the middle of the lift.
 */
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// The press slam family: scooped up and pushed high overhead. 228 throws him from there, the others hand him over at tick 26;
/// 332 Backbreaker leaves at tick 16.
void StandingMove::PressSlam() {
    // A row holds the move being played, the grappler's turn, the next move and its entry tick.
    // PressSlam itself has no row and so goes on to the throw.
    static constexpr HandOver ends[] = {
        {Anim::PressPowerslam, Turn::Steer, Anim::Powerslam, 6},
        {Anim::PressFacebuster, Turn::Keep, Anim::FallingFacebuster, 3},
        {Anim::PressGTS, Turn::Round, Anim::ShoulderKneeStrike, 19},
        {Anim::PressShoulderDrop, Turn::Round, Anim::SamoanDrop, 20},
        {Anim::PressF5, Turn::Keep, Anim::ShoulderFaceDrop, 20},
        {Anim::PressSuplex, Turn::Round, Anim::Suplex, 100},
        {Anim::PressGermanSuplex, Turn::Keep, Anim::GermanSuplex, 13},
        {Anim::PressDDT, Turn::Round, Anim::DDT, 6},
        {Anim::PressPiledriver, Turn::Keep, Anim::Piledriver, 14},
        {Anim::PressSnapmare, Turn::LikeVictim, Anim::Snapmare, 6},
        {Anim::PressTombstone, Turn::LikeVictim, Anim::Tombstone, 19},
        {Anim::PressBackbreaker, Turn::Keep, Anim::Backbreaker, 96},
    };
    OneLine();
    v.IgnoreItems();
    StartAt(4);
    // With a run behind him he goes from the scoop straight to shoulder height, so the chest hold,
    // the dip, the counter at 15 and the reversal at 16 are passed over.
    if (RanIn() && During(9, 16)) JumpTo(17);

    if (During(4, 8)) {  // the scoop
        Poses(49, 29).Tween(3, 4).FaceToFace();
        if (!Reversing()) g.Slide(1);
        Place(40).VictimUnder();
        g.Back(RightForearm | RightHand);
        v.Bend(RightThigh, 10).Front(RightLeg);
    }
    if (At(5)) g.StepSound();
    if (At(8)) LowHeadMoves();

    if (At(15)) Counter(1, Anim::FlyingCrossbody, 0);
    if (At(16)) Reversal(2);
    // Enters at the same tick, 96, as the PressBackbreaker row does from overhead.
    if (At(16) && Is(Anim::Backbreaker) && !Reversing()) return GoOnAs(Anim::Backbreaker, 96);
    if (During(9, 12)) {  // across the chest
        Poses(395, 396).Tween(3).SameWay().Place(-15);
        v.Raise(0.35 * g->pScale);
    }
    if (During(13, 16)) {  // dips to change the grip
        Poses(397, 398).Tween(3).SameWay().Place(-10);
        v.Raise(0.1 * g->pScale);
    }
    if (During(17, 20)) {  // at shoulder height
        Poses(399, 400).Tween(3).SameWay().Place(-25);
        v.Raise(0.45 * g->pScale);
        if (cameFrom == Anim::ChokePress) g.Snap(RightBicep | RightForearm, 399);
    }
    if (During(21, 26)) {  // high overhead
        Poses(401, 402).Tween(3).SameWay().Place(-20);
        v.Raise(0.9 * g->pScale);
    }
    // Comes on top of the stage's own height to make up for a shorter victim: with scales of 100
    // and 80 he gains 20, so overhead he is at 90 + 20 = 110. A taller victim is not lowered.
    if (During(9, 26) && v->pScale < g->pScale) v.Raise(g->pScale - v->pScale);
    if (During(9, 16)) g.Front(RightForearm | RightHand | LeftForearm | LeftHand);
    // The range reaches well past tick 38, where the move ends, so this layering holds through the
    // throw and landing.
    if (During(9, 89)) {
        VictimOver();
        v.Back(LeftLeg | LeftArm);
    }
    if (At(18)) Botch(Stat::Strength, 2);
    if (At(26)) {
        Counter(0, Anim::TornadoDDT, 8).Counter(0, Anim::Bulldog, 4).Counter(0, Anim::Hurricanranna, 8);
        Counter(0, Anim::ReverseHurricanranna, 8).Counter(0, Anim::VictoryRoll, 8);
        // Checked after the counters because it depends on which one the victim took, and before
        // the hand-over.
        if (v->pAnim == Anim::Hurricanranna) g.TurnRound();
        GoOnAs(ends);
    }

    if (At(27)) Steer(+1);
    if (During(27, 30)) {  // thrown
        Poses(403, 404).Tween(3).SameWay().Place(45);
        v.Raise(0.8 * g->pScale);
    }
    // The distance grows from 45 to 105 and then 130 while the extra height ends, which carries
    // him out and down.
    if (During(31, 34)) Poses(405, 406).Tween(3).SameWay().Place(105);
    if (At(33)) ThrowOut(Forward, Anim::DropForward);
    if (At(34)) ThrowOut(Forward, Anim::FlipForward);
    if (At(35)) ThrowOut(Forward, Anim::DropBackward);
    if (During(34, 38)) Smash(Hips, 1);
    if (During(35, 38)) {  // flat on his back
        Poses(133, 407).Tween(3).SameWay().Place(130);
        v.Lower(10);
    }
    if (At(36)) Impact(Blow::OnBack, 8, 0);
    if (At(38)) {
        if (Holding()) v.Nearer(1).Bounce(10).Stagger(30 * g->pDir).FallBack();
        g.Becomes(Anim::Stance);
        Release();
    }
}
