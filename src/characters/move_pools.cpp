/*
 * Holds the lists of move ids by kind and hands out the one that belongs to a slot or to an end of
 * the body. RemapMoves indexes all but the running list with stored places, so inserting or
 * swapping an entry changes what old records mean. The first entry of a list also stands in for
 * numbers that name no move. The arrays last as long as the program, so the spans stay valid.
 */
#include "characters/move_pools.h"

#include "characters/character_record.h"
#include "moves/flights/dive.h"
#include "moves/move_ids.h"
#include "moves/strikes/crush.h"
#include "moves/strikes/strike.h"

#include <array>

namespace {

// Widening the id range means raising 170 too: one id too many fails to compile, while one too few
// leaves a 0 at the end that can be drawn.
constexpr std::array<int, 170> moves = [] {
    std::array<int, 170> ids{};
    std::size_t at = 0;
    // A skipped id takes no place, so the ids after it move down by one.
    for (int id = Anim::IrishWhip; id <= Anim::RussianLegsweep; ++id)
        if (id != Anim::RollIn && id != Anim::HighReverseDDT) ids[at++] = id;
    return ids;
}();
// RemapMoves reads no place from this list; InsertRunningMove tests for membership and draws. The
// moves in SlowRunnersMove have to stay in it, or the next call would not recognise them and would
// replace them.
constexpr int runMoves[] = {
    Anim::TornadoDDT, Anim::Hurricanranna, Anim::LeapingPancake, Anim::LeapingDDT, Anim::LeapingBulldog, Anim::SkullCrusher,
    Anim::CodeBreaker, Anim::Spear, Anim::Plancha, Anim::PellgravePress, Anim::SunsetFlip, Anim::SunsetPiledriver,
    Anim::ReverseHurricanranna, Anim::VictoryRoll, Anim::LeapfrogBulldog, Anim::Spinebuster, Anim::FallingClothesline,
    Anim::StepThroughNeckbreaker, Anim::FlyingCrossbody};
// Ground places count from 0: a stored 3 is CrossfaceClutch.
constexpr int headMoves[] = {
    Anim::DragUpByHead, Anim::AnacondaVice, Anim::GroundSleeperHold, Anim::CrossfaceClutch, Anim::CamelClutch, Anim::MountedPunches,
    Anim::ChokeHold, Anim::TriangleHold, Anim::GroundArmBar, Anim::LyingHeadlock, Anim::GroundDragonSleeper, Anim::ChinLock,
    Anim::BowAndArrow, Anim::HeadSnap};
constexpr int legMoves[] = {
    Anim::DragUpByFeet, Anim::Sharpshooter, Anim::ElevatedCrab, Anim::Figure4Leglock, Anim::LegStretch, Anim::AnkleLock, Anim::Surfboard,
    Anim::BostonCrab, Anim::HalfCrab, Anim::Slingshot, Anim::GroinStomp, Anim::GroinKick};
// Strike places count from 1: a stored 3 is Slap.
constexpr int upperAttacks[] = {
    Attack::Punch, Attack::HeavyPunch, Attack::Slap, Attack::LeftJab, Attack::RightJab, Attack::Chop, Attack::HighKick, Attack::LeftHook,
    Attack::RightUppercut, Attack::LeftUppercut, Attack::LeftHammer, Attack::RightHammer, Attack::RightPalm, Attack::LeftPalm};
constexpr int lowerAttacks[] = {Attack::Kick, Attack::SideKick, Attack::LowPunch, Attack::RearKick};
// Crush::Splash can stand among the attacks because RemapMoves checks attacks and crushes against
// one id range.
constexpr int bigAttacks[] = {
    Attack::Dropkick, Attack::DoubleAxeHandle, Attack::BrogueKick, Attack::SpinningPunch, Attack::Clothesline, Attack::FlyingClothesline,
    Attack::ShoulderBlock, Attack::SpinningHeelKick, Attack::SuperKick, Attack::FlyingKick, Attack::BigBoot, Attack::Spear,
    Attack::Headbutt, Attack::HighKnee, Attack::PalmStrike, Attack::Shove, Crush::Splash, Attack::Spit, Attack::FrontDropkick,
    Attack::SupermanPunch};
constexpr int flyingAttacks[] = {
    Aerial::Dropkick, Aerial::DoubleAxeHandle, Aerial::Moonsault, Aerial::SwantonBomb, Aerial::Splash, Aerial::ShootingStarPress,
    Aerial::FourFiftySplash, Aerial::FlyingClothesline, Aerial::ShoulderBlock, Aerial::SpinningHeelKick, Aerial::FrontDropkick,
    Aerial::SupermanPunch};
constexpr int stomps[] = {Crush::Stomp, Crush::DoubleAxeHandle, Crush::Kick};
constexpr int crushes[] = {
    Crush::LegDrop, Crush::DoubleAxeHandle, Crush::Moonsault, Crush::SwantonBomb, Crush::Splash, Crush::ElbowDrop, Crush::ReverseElbowDrop,
    Crush::ForwardElbowDrop, Crush::KneeDrop, Crush::ShootingStarPress, Crush::FourFiftySplash, Crush::FrogSplash};
constexpr int flyingCrushes[] = {
    Aerial::LegDrop, Aerial::Moonsault, Aerial::SwantonBomb, Aerial::Splash, Aerial::ElbowDrop, Aerial::ReverseElbowDrop, Aerial::KneeDrop,
    Aerial::ShootingStarPress, Aerial::FourFiftySplash, Aerial::FrogSplash, Aerial::ReverseFourFifty, Aerial::SomersaultSenton,
    Aerial::SomersaultLegDrop};

}  // namespace

void LearnCommonMoves(CharacterRecord& person) {
    // HasOlderSlots looks for this very id in this slot.
    person.charMove[MoveSlot::Whip] = Anim::IrishWhip;
    person.charGroundMove[1][1] = Anim::DragUpByHead;
    person.charGroundMove[2][1] = Anim::DragUpByFeet;
}

std::span<const int> LibMove() { return moves; }
std::span<const int> LibRunMove() { return runMoves; }
std::span<const int> LibGroundMove(int end) {
    // Any end other than 1 is taken as the legs.
    if (end == 1) return headMoves;
    return legMoves;
}
std::span<const int> LibAttack(int slot) {
    // Slots 0 and 1 share a pool, as do 3 and 4, so a stored place means the same move in both.
    // From 5 upwards the flying attacks are given.
    if (slot <= 1) return upperAttacks;
    if (slot == 2) return lowerAttacks;
    if (slot <= 4) return bigAttacks;
    return flyingAttacks;
}
std::span<const int> LibCrush(int slot) {
    // Crushes pair up from slot 1 instead: 1 with 2, and 3 with 4.
    if (slot <= 2) return stomps;
    if (slot <= 4) return crushes;
    return flyingCrushes;
}
