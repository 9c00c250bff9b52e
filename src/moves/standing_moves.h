#pragma once
#include <initializer_list>
#include <span>

#include "bodies/anim.h"
#include "moves/move.h"

/// The moves, a function each, in the files named behind them. Members of a family share one.
struct StandingMove : Move {
    using Move::Move;
    void Travel(double px) { g->pX += px * g->pDir, v->pX += px * g->pDir; }  ///< both, the way the grappler faces
    void TakeAngles(MoveBody&, Limbs::Set, int pose);  ///< at once, but the limbs stay where they are
    void LockUp();                                                                                              // lock_up.cpp
    void Greet(), CatchStrike();                                                                                // greetings.cpp
    void Meet(double gap), GreetAnew(int greeting), ShakeHands(), Hug(), Celebrate();                           // parts of them
    void IrishWhip(), BodySlam(), Drag(), RollIn();                                                             // throws.cpp
    void ShoulderCarry();                                                                                       // shoulder_carries.cpp
    void ThrowOffShoulder(), DropOnFace(), DropBefore(), StrikeWithKnee(), SamoanDrop();                        // parts of it
    void SuplexLift(), SuplexFinish(), BrainbusterFinish(), GermanSuplex(), SleeperHold();                      // suplexes.cpp
    void Powerbomb();                                                                                           // powerbombs.cpp
    void PowerbombFinish(), SittingPowerbombFinish(), PiledriverFinish(), UnderhookFinish();                    // parts of it
    void PressSlam();                                                                                           // press_slams.cpp
    void Powerslam(), SittingFacebuster(), FallingFacebuster(), BackSuplex();                                   // powerslams.cpp
    void DDT(), TornadoDDT(), Bulldog();                                                                        // ddts.cpp
    void Headlock(), AbdominalStretch(), BearHug();                                                             // standing_holds.cpp
    void Leap(), NorthernLightsSuplex(), BellyToBellySuplex(), FishermansSuplex(), CollarBoneSlam();            // front_suplexes.cpp
    void ChokeLift(), NelsonSlam(), TigerSuplex(), Underhook();                                                 // choke_lifts.cpp
    void FullNelson(), CobraClutch(), ArmBar(), HammerLock(), Snapmare();                                       // arm_holds.cpp
    void Tombstone(), BreakShoulder(), Backbreaker();                                                           // tombstones.cpp
    void Spear(), GrabLegs(), DragonScrew(), HeadlockTakedown(), BackBodyDrop();                                // takedowns.cpp
    void SpringUp(), CodeBreaker(), Plancha(), PellgravePress(), SunsetFlip();                                  // springs.cpp
    void SchoolboyRollUp(), SmallPackage();                                                                     // roll_ups.cpp
    void Backslide(), SeatedRollUp();                                                                           // backslides.cpp
    void ReverseGrapple(), SideSlam(), ReverseLeap();                                                           // reverse_grapples.cpp
    void Spinebuster();                                                                                         // spinebuster.cpp
    void TestOfStrength();                                                                                      // test_of_strength.cpp
    void BurningHammer(), Gutwrench();                                                                          // strength_lifts.cpp
    void ShoulderOnKnee(), Dominate(), Crucify();                                                               // parts of them
    void SittingNeckbreaker(), FallingNeckbreaker(), FallingClothesline(), JumpingFacebuster();                 // neckbreakers.cpp
    void ArmDrag(), FlyingCrossbody(), MonkeyFlip(), RussianLegsweep();                                         // counters.cpp
};

/// Grapples on the ground.
struct GroundMove : Move {
    using Move::Move;
    void Reach(), Position(), HoldAtHead(), HoldAtLegs(), LetGoStanding(), LetGoGettingUp(), DragUp();       // ground_grabs.cpp
    void Keep(), HaulByLegs(), Confront();                                                                    // parts of them
    void Sharpshooter(), ElevatedCrab(), Figure4Leglock(), LegStretch(), AnkleLock(), BostonCrab(), HalfCrab();  // leg_holds.cpp
    void AnacondaVice(), SleeperHold(), CrossfaceClutch(), CamelClutch(), Surfboard(), DragonSleeper(), ChinLock(), BowAndArrow();  // head_holds.cpp
    void TriangleHold(), ArmBar(), FrontFaceLock(), LyingHeadlock();                                          // lying_holds.cpp
    void MountedPunches(), ChokeHold(), GroinStomp(), GroinKick(), RollThrough();                             // ground_strikes.cpp
    void Slingshot(), HeadSnap();                                                                             // ground_throws.cpp
};

/// A function and the moves that it serves. A list of them is the order in which they are run.
template <class Kind>
struct Script {
    void (Kind::*run)();
    std::initializer_list<Range> serves;
    constexpr bool Serves(int anim) const {
        for (Range moves : serves)
            if (moves.Has(anim)) return true;
        return false;
    }
};
std::span<const Script<StandingMove>> StandingScripts();
std::span<const Script<GroundMove>> GroundScripts();
