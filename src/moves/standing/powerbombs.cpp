/*
 * Plays a family of lifts tick by tick: the head is pushed down and gripped through tick 13, then
 * the move being played decides the way on. The piledriver and the underhook branch off to their
 * own finishers before the lift, while the rest heave the man onto the shoulders by tick 23. There
 * the combinations are looked up in a table and go on as another move, and the two plain
 * powerbombs run finishers that hold a pin in a loop until it is broken. All of them share the
 * tick, both men and the move they came from.
 */
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

/// The powerbomb family: 225-227 and 232 finish here, the combinations hand the man on the shoulders over at tick 23.
void StandingMove::Powerbomb() {
    // Each row gives the move being played, how the grappler faces afterwards, the move that
    // follows and the tick at which it is entered. That tick decides what is skipped: the
    // Piledriver row enters at 19, past its reversal at 15 and its counter at 17, while the
    // Underhook row enters at 14, where its finisher begins.
    static constexpr HandOver ends[] = {
        {Anim::PowerbombFacebuster, Turn::Round, Anim::FallingFacebuster, 3},
        {Anim::PowerbombPiledriver, Turn::Keep, Anim::Piledriver, 19},
        {Anim::PowerbombPowerslam, Turn::Steer, Anim::Powerslam, 6},
        {Anim::PowerbombPancake, Turn::Keep, Anim::UnderhookFacebuster, 14},
        {Anim::PowerbombGTS, Turn::Keep, Anim::ShoulderKneeStrike, 19},
        {Anim::PowerbombPress, Turn::Round, Anim::PressSlam, 21},
        {Anim::PowerbombF5, Turn::Steer, Anim::ShoulderFaceDrop, 20},
        {Anim::PowerbombSuplex, Turn::Keep, Anim::Suplex, 100},
        {Anim::PowerbombBackSuplex, Turn::Round, Anim::BackSuplex, 10},
        {Anim::PowerbombAtomicDrop, Turn::Round, Anim::AtomicDrop, 10},
        {Anim::PowerbombDDT, Turn::Keep, Anim::DDT, 6},
        {Anim::PowerbombNorthernLights, Turn::Keep, Anim::NorthernLightsSuplex, 6},
        {Anim::PowerbombBellyToBelly, Turn::Keep, Anim::BellyToBellySuplex, 10},
        {Anim::PowerbombChokeSlam, Turn::Keep, Anim::ChokeSlam, 8},
        {Anim::PowerbombRockBottom, Turn::Keep, Anim::CollarBoneSlam, 12},
        {Anim::PowerbombSnapmare, Turn::LikeVictim, Anim::Snapmare, 6},
        {Anim::PowerbombBackbreaker, Turn::Keep, Anim::Backbreaker, 100},
        {Anim::SkyscraperPowerbomb, Turn::Keep, Anim::CrucifixPowerbomb, 27},
        {Anim::PowerbombXFactor, Turn::Keep, Anim::JumpingFacebuster, 7},
    };
    OneLine();
    g.IgnoreItems();
    v.IgnoreItems();
    RunInAt(9);

    if (During(0, 3)) {  // pushes the head down
        Poses(372, 373).Tween(3).FaceToFace();
        // He walks to a spot 70 short of the victim on his own side: with the victim at 400 and
        // pDir 1 that is 330, with pDir -1 it is 470.
        g.EaseTo(v->pX - 70 * g->pDir, v->pTransition).Front(RightArm);
        VictimOver();
    }
    if (During(4, 8)) Poses(370, 371).Tween(3).FaceToFace().Place(50);    // the head between the thighs
    if (During(9, 13)) {                                                  // the grip round the waist, or under both arms
        const bool underhook = Is(Anim::UnderhookFacebuster);
        Poses(underhook ? 426 : 374, underhook ? 427 : 375).Tween(3).FaceToFace().Place(50);
    }
    if (During(4, 13)) {
        VictimUnder();
        g.Back(LeftLeg | LeftArm);
        v.Front(RightThigh | RightForearm | RightHand);
    }
    if (At(4)) g.StepSound();
    // This stands ahead of the two early returns below, so the piledriver and the underhook offer
    // these counters as well.
    if (At(13)) BuriedHeadCounters();
    // Taken on every tick of this move, also before 14; the finisher does nothing until then, so
    // the shared opening above still plays.
    if (Is(Anim::Piledriver)) return PiledriverFinish();
    if (Is(Anim::UnderhookFacebuster)) return UnderhookFinish();

    if (At(21)) Steer(+1);
    if (During(14, 17)) {  // heaved up
        Poses(382, 383).Tween(3).FaceToFace().Place(15);
        // Heights follow the grappler's size: with a pScale of 100 the victim is raised 50 here
        // and 75 on the shoulders.
        v.Raise(0.5 * g->pScale);
    }
    if (During(18, 23)) {  // on the shoulders
        Poses(384, 385).Tween(3).FaceToFace().Place(0);
        v.Raise(0.75 * g->pScale);
    }
    // From tick 24 only Powerbomb keeps this layering, because the sitting version sets the victim
    // over the grappler from that tick.
    if (During(14, 23) || (From(24) && Is(Anim::Powerbomb))) {
        VictimUnder();
        g.Front(RightArm);
        v.Front(RightLeg | RightArm);
    }
    if (At(15)) Reversal(2).Botch(Stat::Skill, 2);
    if (At(23)) {
        Counter(0, Anim::TornadoDDT, 8).Counter(0, Anim::Bulldog, 4).Counter(0, Anim::UnderhookFacebuster, 14).Counter(1, Anim::Hurricanranna, 14);
        Counter(0, Anim::CodeBreaker, 8).Counter(1, Anim::Plancha, 14).Counter(1, Anim::PellgravePress, 1).Counter(0, Anim::SunsetFlip, 8);
        Counter(0, Anim::ReverseHurricanranna, 8).Counter(0, Anim::VictoryRoll, 8).Counter(1, Anim::FallingClothesline, 4);
        // Must come after the counters, since it reads the move they may have given the victim.
        // For these two the grappler takes over the victim's facing.
        if (v->pAnim == Anim::ReverseHurricanranna || v->pAnim == Anim::VictoryRoll) g->pDir = v->pDir;
    }
    // Powerbomb and SittingPowerbomb have no row in the table, so they carry on into the finishers
    // below.
    if (From(23)) GoOnAs(ends);
    if (Is(Anim::Powerbomb)) PowerbombFinish();
    if (Is(Anim::SittingPowerbomb)) SittingPowerbombFinish();
}

/// 226 Powerbomb: thrown down before him, folded over and pinned.
void StandingMove::PowerbombFinish() {
    if (During(24, 26)) Poses(386, 387).Tween(3).FaceToFace().Place(50);                    // thrown off the shoulders
    if (During(27, 30)) Poses(388, t < 30 ? 389 : 390).Tween(3, 2).FaceToFace().Place(70);  // on neck and back
    if (At(25)) ThrowOut(Forward, Anim::DropBackward);
    if (At(26)) ThrowOut(Forward, Anim::FlipBackward);
    if (During(25, 31)) Smash(Head, 1);
    if (At(28)) Impact(Blow::OnBack, 8, 2);
    if (At(31)) v.Bounce(10);
    if (From(32)) Poses(442, 443).Tween(3).Approach(35);  // folded over and pinned
    if (During(40, 50)) v.Tween(5).Bend(RightFoot, -30);
    if (During(46, 55)) g.Tween(5).Bend(Head, -45);
    if (During(51, 60)) v.Tween(5).Bend(LeftFoot, -30);

    if (From(31)) {
        // The pin is asked about on every tick from 31. Once it fails both men are parted, the
        // victim only if he is still held, and the return keeps the loop below from running.
        if (!Pin(Anim::Stance, Anim::BackFall)) {
            g.Nearer(-1).Becomes(Anim::Stance, catchesBreath);
            if (Holding()) v.Nearer(1).Stagger(30 * g->pDir).FallBack();
            return Release();
        }
        // Reached only while the pin holds, and then on about 11 ticks in 100, so the victim gets
        // repeated but irregular tries.
        if (Chance(11, 100)) Counter(1, Anim::FrontFaceLock, 0).Counter(1, Anim::Hurricanranna, 14);
    }
    // The kicks and head movements above all lie within ticks 40 to 60, so they repeat for as long
    // as the pin lasts.
    Loop(40, 60);
}

/// 227 Sitting Powerbomb: he jumps and sits down with the man on his shoulders, who is pinned between his legs.
void StandingMove::SittingPowerbombFinish() {
    if (During(24, 32)) g.Slide(3);
    if (During(24, 27)) {  // the jump
        Poses(391, 392).Tween(3).FaceToFace().Place(45);
        v.Raise(0.6 * g->pScale);
    }
    if (During(24, 28)) {
        // Ticks 24 to 28 give 15, 30, 45, 30, 15. Both men get the same height, or the victim
        // would part from the shoulders during the jump.
        const int jump = At(24, 28) ? 15 : At(26) ? 45 : 30;
        g.Raise(jump);
        v.Raise(jump);
    }
    if (From(28)) {  // seated, the thighs under his arms
        Poses(393, 394).Tween(3).FaceToFace();
        if (v->pFrictionX > 0) Approach(25);  // a wall or rope behind the victim: he comes to him
        else Place(25);
    }
    // Replaces the seated poses set just above for four ticks, so it has to follow them. Coming
    // from SunsetFlip, the seated poses stay.
    if (During(33, 36) && cameFrom != Anim::SunsetFlip) Poses(380, 55);  // both are shaken
    if (From(24)) {
        VictimOver();
        g.Front(RightArm, t < 28 ? 3000 : 4000);
        v.Back(LeftLeg | LeftArm);
    }
    if (From(28)) {
        g.Front(RightLeg);
        v.Front(RightArm);
    }
    if (During(26, 32)) Smash(Head, 0);
    if (At(30)) Impact(Blow::OnBack, 8, 2);
    if (At(32)) {
        g.Bounce(12);
        v.Bounce(12);
    }

    if (From(33)) {
        if (During(40, 50)) v.Tween(5).Bend(RightFoot, -30).Bend(LeftFoot, 30);
        if (During(51, 60)) v.Tween(5).Bend(RightFoot, 20).Bend(LeftFoot, -30);
        v.Bend(Head, During(46, 55) ? 30 : -20);
        if (!Pin(Anim::FlatOnBack, Anim::BackFall)) {
            if (Holding()) {
                // Drawn once and used twice, so that the fall and its starting tick match:
                // BackFall begins at 4, PlainBackFall at 0.
                const bool rollsBack = game.random.OneIn(2);
                v.Nearer(1).Stagger(50 * g->pDir).Becomes(rollsBack ? Anim::BackFall : Anim::PlainBackFall, rollsBack ? 4 : 0);
            }
            g.Nearer(-1).SettleFlat(4).Stagger(-15 * g->pDir);
            return Release();
        }
        // Tick 33 always gives the victim one try; after that it is left to chance.
        if (At(33) || Chance(11, 100)) Counter(1, Anim::SunsetFlip, 15);
    }
    Loop(40, 60);
}

/// 225 Piledriver: hoisted head down between the thighs, and sat down upon.
void StandingMove::PiledriverFinish() {
    if (From(14)) {
        VictimUnder();
        v.Front(RightThigh | RightForearm | RightHand);
    }
    const bool staysPut = cameFrom == Anim::SunsetPiledriver;
    // Played from tick 14 to 30 he shifts back 6 times 2 and 11 times 1, 23 in all.
    if (During(14, 30) && !staysPut) g.Slide(UpTo(19) ? -2 : -1);
    if (During(14, 19)) {  // upside down
        Poses(376, 377).Tween(3).FaceToFace().Place(25);
        // Hanging head down, the victim's own size counts too: scales of 100 and 100 give 55,
        // while 100 and 80 give 44.
        v.Raise(0.55 * g->pScale * v->pScale / 100);
    }
    if (During(15, 19)) {  // a jump
        // The hop reads 15, 30, 45, 45, 30 over ticks 15 to 19 and is over when the seated pose
        // begins at 20.
        const int jump = At(15) ? 15 : At(16, 19) ? 30 : 45;
        g.Raise(jump);
        v.Raise(jump);
    }
    if (During(20, 25)) Poses(378, 379).Tween(3).FaceToFace().Place(15);  // seated, the head between his legs
    if (During(20, 21) && cameFrom == Anim::PowerbombPiledriver) Countdown(21);  // off the shoulders, upside down before the blow
    if (During(24, 26)) v.Bend(Thighs, -45).Bend(Feet, 45);
    if (During(26, 30)) {  // he topples away
        Poses(380, 381).Tween(4);
        // Five ticks move the victim 25 forward while the grappler still slides back 1 a tick,
        // which opens the gap between them.
        v->pX += 5 * g->pDir;
    }
    if (At(15)) Reversal(2).Botch(Stat::Skill, 2);
    if (At(17)) Counter(0, Anim::Hurricanranna, 14);
    if (During(20, 27)) Smash(Head, 0);
    if (At(21)) Impact(Blow::OnHead, 8, 2);
    if (At(24)) {
        g.Bounce(10);
        v.Bounce(10);
    }
    if (At(26)) v.Sound(sFall, 0.3);
    if (At(31)) {
        if (Holding()) v.Nearer(1).Stagger(30 * g->pDir).Becomes(game.random.OneIn(2) ? Anim::FrontFall : Anim::FaceDown);
        g.Nearer(-1).Stagger(-15 * g->pDir).Becomes(Anim::OnBack);
        Release();
    }
}

/// 232 Underhook Facebuster: both arms hooked, a jump, and his face meets the mat.
void StandingMove::UnderhookFinish() {
    if (During(14, 23)) {
        g.Slide(-3);
        // The victim is shifted by the same 3 as the grappler, keeping the hooked arms together;
        // over ten ticks both travel 30 backward.
        v->pX -= 3 * g->pDir;
        VictimUnder();
        g.Back(LeftLeg | LeftArm).Front(RightBicep | RightForearm);
        v.Front(RightBicep).Front(RightForearm | RightHand, 4000);
    }
    if (During(14, 17)) {  // pulled up by the arms
        Poses(428, 429).Tween(3).FaceToFace().Place(50);
        // This combination comes in at tick 14 straight from the shoulders, so the victim starts
        // folded at the hips and 30 higher than after the usual grip.
        if (cameFrom == Anim::PowerbombPancake) v.Bend(Hips, 90).Raise(30);
    }
    if (During(14, 18)) {
        const int jump = At(14) ? 20 : At(15, 18) ? 40 : 60;
        g.Raise(jump);
        v.Raise(jump);
    }
    if (During(18, 23)) Poses(430, 431).Tween(3).FaceToFace().Place(50);  // down on the face
    if (At(15)) Reversal(3).Botch(Stat::Skill, 3);
    if (During(15, 21)) Smash(Head, 0);
    if (At(19)) g.HitMat();  // on his knees, as the face is
    if (At(19)) Impact(Blow::OnHead, 10, 2);
    if (At(22)) {
        g.Bounce(10);
        v.Bounce(10).Lower(20);
    }
    if (At(23)) {
        // The stagger falls anywhere between -25 and 25, so he may drift either way.
        if (Holding()) v.Nearer(1).Stagger(Whole(game.random.Real() * 50 - 25)).FallFront();
        g.Nearer(-1).Becomes(Anim::AllFours, catchesBreath);
        Release();
    }
}
