/*
 * Numbers what a body can be doing and gathers neighbouring numbers into inclusive ranges, so that
 * a question about a whole family of states is one comparison of pAnim. The order of the numbers
 * therefore carries meaning: a new state placed inside a range is taken in by all code that tests
 * that range, and the script table of the animation tick needs its entries to rise.
 */
#pragma once

/// Numbers first..last, both included. A single number is a range too.
struct Range {
    int first, last;
    // Left implicit, so that a bare state number can stand wherever a Range is wanted, as in the
    // script table.
    constexpr Range(int only) : first(only), last(only) {}
    constexpr Range(int first, int last) : first(first), last(last) {}
    constexpr bool Has(int number) const { return number >= first && number <= last; }
};

/// What a body is doing. States are plain numbers: move ids are counted into them.
namespace Anim {
enum : int {
    Held = -1,  ///< another body's move places it
    Stance = 0,
    SpecialPose = 1,
    Tag = 2,
    TakeTag = 3,
    Seated = 4,
    LeaveSeat = 5,
    Ride = 6,
    Walk = 10,
    Rebound = 11,
    LeaveAtFront = 20,
    ReturnAtFront = 21,
    LeaveAtBack = 22,
    ReturnAtBack = 23,
    LeaveAtSide = 24,
    ReturnAtSide = 25,
    MountFrontApron = 26,
    DismountFrontApron = 27,
    MountSideApron = 28,
    DismountSideApron = 29,
    MountPlatform = 30,
    Perched = 31,
    DismountPlatform = 32,
    PutDown = 33,
    StepOntoApron = 34,
    ClimbCage = 35,
    CrossCage = 36,
    MoveOnCage = 37,
    PickUpItem = 40,
    Carry = 41,
    StackItem = 42,
    SetUpItem = 43,
    PickUpWeapon = 44,
    DropWeapon = 45,
    ThrowWeapon = 46,
    SnatchWeapon = 47,
    HoistWeapon = 48,
    SetFire = 49,
    BackFall = 50,
    FrontFall = 53,
    PlainFrontFall = 54,
    Stagger = 60,
    FlatOnBack = 68,  ///< he writhes where he lies
    FlatOnFront = 69,
    Crumple = 70,
    BigFall = 80,
    FallOut = 84,
    OnBack = 90,
    FaceDown = 91,
    PushUp = 92,
    AllFours = 93,
    Crawl = 94,
    Rise = 95,
    Groggy = 96,
    StandUp = 97,
    TurnOnAllFours = 98,
    KipUp = 99,
    Pinning = 100,
    Pinned = 101,
    GetOffPinned = 102,
    RollFree = 103,
    AskHeldMan = 109,
    CountAtMat = 110,
    SlapMat = 111,
    CountOutside = 112,
    CountSeveral = 113,
    DeclareFromKnees = 114,
    Declare = 115,
    WearProp = 130,
    TakeOffProp = 131,
    ReachStanding = 200,
    LockUp = 201,
    Greeting = 202,
    Celebration = 205,
    ReachLying = 400,
    SpinningStrike = 1019,
    StrikeFromKnees = 1020,
    Dive = 1300,
};
// Ropes is split without a gap: 25 still passes through the ropes, 26 already belongs to Aprons.
constexpr Range Every{-1, 9999}, Ropes{20, 29}, ThroughRopes{20, 25}, Aprons{26, 29}, Climb{30, 34}, CageClimb{35, 37}, InHand{40, 49}, HeightFall{80, 83}, Lying{90, 91}, Drill{140, 149};
// The grapple ranges take in the reach before a move, the move ranges do not: ReachStanding at 200
// is in StandingGrapple, but StandingMove begins at 210.
constexpr Range StandingGrapple{200, 399}, StandingMove{210, 399}, GroundGrapple{400, 499}, GroundMove{410, 499};
constexpr Range Strike{1001, 1199}, Crush{1201, 1299}, Flight{1300, 1399};
}  // namespace Anim
