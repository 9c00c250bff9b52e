/*
 * Ties the numbers of moves to the methods that play them, in one table for standing moves and one
 * for holds on the ground. Run in moves.cpp walks a table from top to bottom, reads the grappler's
 * pAnim afresh at each row and calls the method of each row that lists it, so the order of the
 * rows is part of how the game plays. ChokeLift can hand over to DDT, whose row stands above and
 * waits a frame, or to Backbreaker, whose row stands below and plays at once.
 */
#include "moves/move_ids.h"
#include "moves/standing_moves.h"

namespace {

using S = StandingMove;
using G = GroundMove;

/// Handed over to a move further down, the new one plays in the same frame; to one further up, in the next.
constexpr Script<S> standing[] = {
    {&S::LockUp, {Anim::LockUp}},
    {&S::Greet, {{Anim::Greeting, Anim::Celebration}}},
    {&S::CatchStrike, {209}},
    {&S::IrishWhip, {Anim::IrishWhip}},
    {&S::BodySlam, {Anim::BodySlam, Anim::ScoopTombstone, Anim::CorvaneDriver}},
    {&S::ShoulderCarry, {{212, 215}, {238, 239}, 260, {278, 279}, {287, 288}, {304, 305}, 320, 325}},
    {&S::Drag, {Anim::Drag}},
    {&S::RollIn, {Anim::RollIn}},
    {&S::SuplexLift, {{218, 222}, {233, 237}, 240, 243, {257, 259}, 277, 322, 327, 349}},
    {&S::SuplexFinish, {{218, 220}}},
    {&S::BrainbusterFinish, {{221, 222}}},
    {&S::GermanSuplex, {Anim::GermanSuplex}},
    {&S::SleeperHold, {Anim::SleeperHold}},
    {&S::Powerbomb, {{225, 227}, 232, {241, 242}, {245, 250}, {273, 275}, {289, 292}, 321, 335, 373, 376}},
    {&S::PressSlam, {228, {251, 256}, 261, 276, 280, 323, 326, 332, 336}},
    {&S::Powerslam, {Anim::Powerslam}},
    {&S::SittingFacebuster, {Anim::SittingFacebuster}},
    {&S::FallingFacebuster, {Anim::FallingFacebuster}},
    {&S::BackSuplex, {{262, 263}, 266, {271, 272}}},
    {&S::DDT, {Anim::DDT}},
    {&S::TornadoDDT, {Anim::TornadoDDT}},
    {&S::Headlock, {Anim::Headlock}},
    {&S::Bulldog, {Anim::Bulldog}},
    {&S::AbdominalStretch, {Anim::AbdominalStretch}},
    {&S::BearHug, {Anim::BearHug}},
    {&S::Leap, {{281, 284}, 343}},
    {&S::NorthernLightsSuplex, {Anim::NorthernLightsSuplex}},
    {&S::BellyToBellySuplex, {Anim::BellyToBellySuplex}},
    {&S::FishermansSuplex, {Anim::FishermansSuplex, Anim::CradleDDT}},
    {&S::CollarBoneSlam, {Anim::CollarBoneSlam}},
    {&S::ChokeLift, {{295, 303}, 334}},
    {&S::FullNelson, {Anim::FullNelson}},
    {&S::NelsonSlam, {Anim::FullNelsonSuplex, Anim::SkullCrusher}},
    {&S::CobraClutch, {Anim::CobraClutch}},
    {&S::TigerSuplex, {Anim::TigerSuplex}},
    {&S::Underhook, {{311, 315}}},
    {&S::ArmBar, {Anim::ArmBar}},
    {&S::HammerLock, {Anim::HammerLock}},
    {&S::Snapmare, {Anim::Snapmare}},
    {&S::Tombstone, {244, 324, {329, 331}}},
    {&S::Backbreaker, {Anim::Backbreaker}},
    {&S::CodeBreaker, {Anim::CodeBreaker}},
    {&S::Spear, {Anim::Spear}},
    {&S::GrabLegs, {Anim::GrabLegs}},
    {&S::DragonScrew, {Anim::DragonScrew}},
    {&S::HeadlockTakedown, {Anim::HeadlockTakedown}},
    {&S::BackBodyDrop, {Anim::BackBodyDrop}},
    {&S::Plancha, {Anim::Plancha}},
    {&S::PellgravePress, {Anim::PellgravePress}},
    {&S::SunsetFlip, {{345, 346}}},
    {&S::SchoolboyRollUp, {Anim::SchoolboyRollUp}},
    {&S::SmallPackage, {Anim::SmallPackage}},
    {&S::ReverseGrapple, {{350, 353}}},
    {&S::SideSlam, {{354, 355}}},
    {&S::ReverseLeap, {{356, 358}}},
    {&S::Spinebuster, {{359, 360}}},
    {&S::TestOfStrength, {Anim::TestOfStrength}},
    {&S::BurningHammer, {Anim::BurningHammer}},
    {&S::Gutwrench, {{363, 366}, 372, 374}},
    {&S::Backslide, {Anim::Backslide}},
    {&S::SittingNeckbreaker, {Anim::SittingNeckbreaker}},
    {&S::FallingNeckbreaker, {Anim::FallingNeckbreaker}},
    {&S::FallingClothesline, {{370, 371}}},
    {&S::JumpingFacebuster, {Anim::JumpingFacebuster}},
    {&S::ArmDrag, {Anim::ArmDrag}},
    {&S::FlyingCrossbody, {Anim::FlyingCrossbody}},
    {&S::SeatedRollUp, {Anim::SeatedRollUp}},
    {&S::MonkeyFlip, {Anim::MonkeyFlip}},
    {&S::RussianLegsweep, {Anim::RussianLegsweep}},
};

// Rest leaves out 412 and 429. Run does not stop at the first row that fits, so an id listed twice
// is played by both methods in one frame: 218 plays SuplexLift and then SuplexFinish above, as
// long as the lift leaves pAnim alone. A range closed over these gaps would add Rest to the two
// ids.
constexpr Script<G> ground[] = {
    {&G::Sharpshooter, {Anim::Sharpshooter}},
    {&G::LyingHeadlock, {Anim::LyingHeadlock}},
    {&G::Rest, {{400, 411}, {413, 428}, {430, 499}}},
};

}  // namespace

// A view of the static table, which lasts as long as the program, so the caller has nothing to
// free. A new standing id needs a row: without one Run uncouples the pair and puts the grappler
// back in his stance.
std::span<const Script<StandingMove>> StandingScripts() { return standing; }
std::span<const Script<GroundMove>> GroundScripts() { return ground; }
