/*
 * Holds the data that make one dive differ from another: poses in the air, the blow, the way
 * furniture is met, the limbs drawn in front or behind, and what follows a hit or a miss. Small
 * constexpr helpers build the endings that several dives share, and the table combines them into
 * one row per dive. Dives() hands the rows out, and the frame code looks up the row whose id
 * equals the body's animation. Ticks below 1000 belong to the flight, those from 1000 on to the
 * time after landing.
 */
#include "arena/smashes.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "moves/flights/dive.h"
#include "moves/strikes/crush.h"

namespace {

using enum Limbs::Set;
using Limbs::operator|;

constexpr int feet = 0, hips = 1;  // what meets furniture first
// One short of 1000, where the landing poses begin, so a dive entered at this tick skips its
// flight and goes straight to its aftermath.
constexpr int nextFrame = 999;  // tick

// The tick should lie behind the last pose of the aftermath, or that pose is cut short: climbsOff
// shows its last one from 1004 and ends at 1007.
constexpr LeapEnd OntoAllFours(int tick) { return {tick, LeapEnd::Becomes, Anim::AllFours}; }
// With tick 1001 and no poses he stands almost at once, as after a missed axe handle or punch; the
// axe handle that hits shows one pose first and ends at 1006.
constexpr LeapEnd OntoFeet(int tick) { return {tick, LeapEnd::Becomes, Anim::Stance, catchesBreath}; }
// Serves the misses of the two kicks that end on the back. The elbow drops also fall back but need
// other numbers in the last fields, so they spell out their LeapEnd.
constexpr LeapEnd OntoBack(int tick) { return {tick, LeapEnd::FallsBack, 0, 0, 0, 30}; }

constexpr Aftermath climbsOffSlowly{{{1000, 249, 3}, {1004, 79, 4}}, OntoAllFours(1008)};
// Differs from the slow form only in the second pose, whose last number is 3 instead of 4; the end
// moves with it from 1008 to 1007. Change the two together.
constexpr Aftermath climbsOff{{{1000, 249, 3}, {1004, 79, 3}}, OntoAllFours(1007)};
// The miss of the moonsault, the splash and the frog splash. Dives that end through
// As(Aerial::Splash) arrive here too when they miss.
constexpr Aftermath flatOnFront{{{1000, 224, 3}}, {1004, LeapEnd::FallsOnFront, 0, 0, 0, 0, 5}};
// Frame 250 comes twice because he rises through it to 251 and sinks back through it before he
// lies down at 1016. The swanton bomb uses this for hit and miss alike, so both look the same.
constexpr Aftermath sitsUp{{{1000, 55, 3}, {1003, 250, 3}, {1006, 251, 4}, {1013, 250, 3}}, {1016, LeapEnd::Becomes, Anim::OnBack}};
constexpr Aftermath kneels{{{1001, 79, 3}}, OntoAllFours(1005)};
// The counterpart of kneels for the same two dives, the clothesline and the shoulder block: same
// pose, same end at 1005, but he falls on his front instead of getting onto all fours.
constexpr Aftermath slidesOnFront{{{1001, 79, 3}}, {1005, LeapEnd::FallsOnFront, Anim::FlatOnFront, 0, 4, 30}};
// Hands the landing over to another dive. A 450 splash becomes Splash at tick 999, and from then
// on the Splash row is the one looked up, which makes its own choice between hit and missed.
// Changing the aftermath of Splash, SwantonBomb or LegDrop therefore changes the somersaulting
// dives that borrow it.
constexpr Aftermath As(int dive) { return {{}, {1000, LeapEnd::Becomes, dive, nextFrame}}; }

// Designated initializers must keep the order of the fields in DiveRow. A field left out is zero
// or empty, so a row without turns never turns round. Poses are listed by rising start tick. In
// blow, {8, 80, 600, DiveAt::Standing, 1} means from tick 8, range 80, pain 600. Rows aimed at a
// lying man strike from tick 1 and meet furniture with the hips; rows aimed at a standing man
// start between ticks 3 and 8 and use the feet.
constexpr DiveRow dives[] = {
    {.id = Aerial::LegDrop, .poses = {{1, 76, 2}, {4, 126, 6}}, .blow = {1, 75, 750, DiveAt::Lying, 2}, .smash = {hips, Landing::OnBack}, .behind = LeftLeg | LeftArm,
     .hit = {{{1000, 127, 2}, {1004, 54, 3}, {1007, 56, 2, {}, 0, Hips}, {1009, 79, 2}}, OntoAllFours(1011)},
     .missed = {{{1000, 127, 2}}, {1004, LeapEnd::Becomes, Anim::FlatOnBack, 0, 5}}},
    {.id = Aerial::Dropkick, .turns = 3, .poses = {{1, 122, 2}, {3, 123, 2, {}, -10}, {6, 124, 3, {}, -30}}, .blow = {3, 100, 600, DiveAt::Standing, 0},
     .smash = {feet, Landing::OnFront}, .hit = {{{1001, 123, 2, {30, 30}, -40}, {1004, 56, 2}, {1007, 79, 2}}, OntoAllFours(1009)},
     .missed = {{{1001, 123, 2, {30, 30}, -40}}, {1004, LeapEnd::Becomes, Anim::FlatOnFront, 0, 5}}},
    {.id = Aerial::DoubleAxeHandle, .poses = {{1, 242, 3}, {7, 244, 3}}, .blow = {8, 100, 600, DiveAt::Standing, 1}, .smash = {feet, Landing::None},
     .hit = {{{1001, 245, 3}}, OntoFeet(1006)}, .missed = {{}, OntoFeet(1001)}},
    {.id = Aerial::Moonsault, .turns = 1, .poses = {{1, 248, 2, {-20, -25, -35}}, {4, 227, 4}, {9, 223, 4, {30}}}, .blow = {1, 75, 750, DiveAt::Lying, 2},
     .smash = {hips, Landing::OnFront}, .front = RightArm, .behind = LeftArm, .hit = climbsOffSlowly, .missed = flatOnFront},
    {.id = Aerial::SwantonBomb, .poses = {{1, 248, 2, {10, 30, 30}}, {3, 226, 3}, {6, 227, 3}, {10, 257, 3}}, .blow = {1, 60, 750, DiveAt::Lying, 2},
     .smash = {hips, Landing::OnBack}, .hit = sitsUp, .missed = sitsUp},
    {.id = Aerial::Splash, .poses = {{1, 248, 2, {10, 20, 30}}, {3, 258, 3, {10, 20, 30}, 30}, {4, 258, 3, {}, 30}, {9, 223, 3}},
     .blow = {1, 75, 700, DiveAt::Lying, 2}, .smash = {hips, Landing::OnFront}, .front = RightArm, .behind = LeftArm, .hit = climbsOff, .missed = flatOnFront},
    {.id = Aerial::ElbowDrop, .poses = {{1, 500, 2}, {5, 501, 3}, {9, 502, 3}}, .blow = {1, 75, 750, DiveAt::Lying, 2}, .smash = {hips, Landing::OnBack},
     .front = RightArm, .hit = {{}, {1000, LeapEnd::Becomes, Crush::ElbowDrop, nextFrame, 0, 50}}, .missed = {{}, {1000, LeapEnd::FallsBack, 0, 0, 0, 50}}},
    {.id = Aerial::ReverseElbowDrop, .turns = 1, .poses = {{1, 505, 2}, {5, 504, 3}, {9, 506, 3}}, .blow = {1, 75, 750, DiveAt::Lying, 2},
     .smash = {hips, Landing::OnBack}, .front = RightArm, .hit = {{}, {1000, LeapEnd::Becomes, Crush::ElbowDrop, nextFrame, 0, 0, 5}},
     .missed = {{}, {1000, LeapEnd::FallsBack, 0, 0, 0, 0, 5}}},
    {.id = Aerial::KneeDrop, .poses = {{1, 76, 2}, {6, 503, 5, {}, 50}, {7, 503, 5, {}, 25}, {8, 503, 5}}, .blow = {1, 75, 700, DiveAt::Lying, 2},
     .smash = {hips, Landing::None}, .front = RightArm, .hit = {{{1000, 79, 3}}, {1004, LeapEnd::Becomes, Anim::ForwardRoll, 0, 0, 0, 5}},
     .missed = {{{1000, 79, 3}}, {1004, LeapEnd::FallsOnFront, Anim::CollapseForward, 5, 0, 0, 5}}},
    {.id = Aerial::ShootingStarPress, .poses = {{1, 248, 2, {-10, -20, -30}}, {3, 511, 2}, {6, 227, 2}, {10, 223, 2}}, .blow = {1, 75, 750, DiveAt::Lying, 2},
     .smash = {hips, Landing::OnFront}, .front = RightArm, .behind = LeftArm, .hit = As(Aerial::Splash), .missed = As(Aerial::Splash)},
    {.id = Aerial::FourFiftySplash, .poses = {{1, 248, 2, {10, 20, 30}}, {3, 509, 2}, {5, 510, 2}, {7, 511, 2}, {9, 508, 2}, {11, 509, 2}, {13, 223, 2}},
     .blow = {1, 75, 800, DiveAt::Lying, 2}, .smash = {hips, Landing::None}, .front = RightArm, .behind = LeftArm, .hit = As(Aerial::Splash),
     .missed = As(Aerial::Splash)},
    {.id = Aerial::FrogSplash, .poses = {{1, 248, 2, {10, 20, 30}}, {3, 512, 3, {10, 20, 30}}, {4, 512, 3}, {9, 223, 3}}, .blow = {1, 75, 700, DiveAt::Lying, 2},
     .smash = {hips, Landing::OnFront}, .front = RightArm, .behind = LeftArm, .hit = climbsOff, .missed = flatOnFront},
    {.id = Aerial::FlyingClothesline, .poses = {{1, 550, 2}, {3, 551, 2}, {7, 552, 3}, {11, 553, 2}}, .blow = {8, 80, 600, DiveAt::Standing, 1},
     .smash = {feet, Landing::OnFront}, .hit = kneels, .missed = slidesOnFront},
    {.id = Aerial::ReverseFourFifty, .turns = 1,
     .poses = {{1, 248, 2, {10, 20, 30}}, {3, 509, 2}, {5, 510, 2}, {7, 511, 2}, {9, 508, 2}, {11, 509, 2}, {13, 223, 2}},
     .blow = {1, 75, 800, DiveAt::Lying, 2}, .smash = {hips, Landing::None}, .front = RightArm, .behind = LeftArm, .hit = As(Aerial::Splash),
     .missed = As(Aerial::Splash)},
    {.id = Aerial::SomersaultSenton,
     .poses = {{1, 248, 2, {10, 20, 30}}, {3, 509, 1}, {4, 510, 1}, {5, 511, 1}, {6, 508, 1}, {7, 509, 2}, {8, 227, 2}, {11, 257, 2}},
     .blow = {1, 75, 800, DiveAt::Lying, 2}, .smash = {hips, Landing::None}, .hit = As(Aerial::SwantonBomb), .missed = As(Aerial::SwantonBomb)},
    {.id = Aerial::SomersaultLegDrop, .poses = {{1, 248, 2, {10, 20, 30}}, {3, 509, 2}, {5, 510, 2}, {7, 511, 2}, {9, 126, 3}},
     .blow = {1, 75, 800, DiveAt::Lying, 2}, .smash = {hips, Landing::None}, .behind = LeftLeg | LeftArm, .hit = As(Aerial::LegDrop),
     .missed = As(Aerial::LegDrop)},
    {.id = Aerial::ShoulderBlock, .poses = {{1, 667, 2}, {3, 668, 2}, {7, 669, 3}, {11, 670, 2}}, .blow = {8, 70, 600, DiveAt::Standing, 1},
     .smash = {feet, Landing::OnFront}, .hit = kneels, .missed = slidesOnFront},
    {.id = Aerial::SpinningHeelKick, .poses = {{1, 671, 2}, {3, 672, 2}, {7, 673, 3}, {11, 676, 2}}, .blow = {8, 70, 600, DiveAt::Standing, 0},
     .smash = {feet, Landing::None}, .hit = {{{1001, 675, 2}, {1004, 10, 3}}, {1007, LeapEnd::Becomes, Anim::Groggy}},
     .missed = {{{1001, 675, 2}}, OntoBack(1002)}},
    {.id = Aerial::FrontDropkick, .poses = {{1, 122, 2}, {3, 1016, 2}, {7, 1017, 3, {}, -40}}, .blow = {5, 100, 600, DiveAt::Standing, 0},
     .smash = {feet, Landing::OnBack}, .hit = {{{1001, 1016, 2, {}, -40}, {1003, 84, 2}}, {1004, LeapEnd::Becomes, Anim::FlatOnBack}},
     .missed = {{{1001, 1016, 2, {}, -40}, {1003, 84, 2}}, OntoBack(1004)}},
    {.id = Aerial::SupermanPunch, .poses = {{1, 1172, 3}, {5, 1173, 2}, {7, 1174, 2}, {12, 1175, 3}}, .blow = {8, 80, 600, DiveAt::Standing, 1},
     .smash = {feet, Landing::None}, .hit = {{{1001, 1176, 3}, {1004, 1136, 3}}, {1006, LeapEnd::Becomes, Anim::StandUp, catchesBreath}},
     .missed = {{}, OntoFeet(1001)}},
};

}  // namespace

// The span points into a constant array that lives as long as the program, so callers may keep it.
// Lookup goes by id and takes the first match, so ids must stay unique while the order of rows is
// free.
std::span<const DiveRow> Dives() { return dives; }
