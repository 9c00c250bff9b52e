/*
 * Numbers the grapples as plain int constants, the standing ones from 210 and those on the ground
 * from 410. The same number serves as an entry in a character's list of moves, as the animation
 * that StartMove sets and as the key to the name tables in move_names.cpp, so one value carries a
 * move all the way through.
 */
#pragma once

/// Grapples by name, with the numbers that people's lists of moves hold.
namespace Anim {
// Only the first name of each run has its number written out and the others count on from it, so
// the place in the list is the value. A name put in or taken out in mid-run shifts all that
// follow, and with them the meaning of stored lists and the match with the name tables. Additions
// belong at the end of a run, in both places.
enum : int {
    // Suplex comes out at 218, DDT at 264 and RussianLegsweep at 381, which leaves 382 to 409 free
    // before the ground run starts at 410. Suplex, StallingSuplex and SnapSuplex must stay
    // neighbours, as WithPartner picks among them by adding to Suplex.
    IrishWhip = 210, BodySlam, ShoulderBoulder, ShoulderFaceDrop, ShoulderKneeStrike, SamoanDrop, Drag, RollIn, Suplex, StallingSuplex, SnapSuplex,
    Brainbuster, StallingBrainbuster, GermanSuplex, SleeperHold, Piledriver, Powerbomb, SittingPowerbomb, PressSlam, Powerslam, SittingFacebuster,
    FallingFacebuster, UnderhookFacebuster, SuplexSlam, SuplexPiledriver, SuplexPowerbomb, SuplexSittingPowerbomb, SuplexShoulderDrop,
    ShoulderFacebuster, ShoulderPress, SuplexFacebuster, PowerbombFacebuster, PowerbombPiledriver, SuplexPowerslam, ShoulderPowerslam,
    PowerbombPowerslam, PowerbombPancake, PowerbombGTS, PowerbombPress, PowerbombF5, PowerbombSuplex, PressPowerslam, PressFacebuster, PressGTS,
    PressShoulderDrop, PressF5, PressSuplex, SuplexGTS, SuplexF5, SuplexPressSlam, ShoulderSuplex, PressGermanSuplex, BackSuplex, GermanBackSuplex,
    DDT, TornadoDDT, AtomicDrop, Headlock, Bulldog, AbdominalStretch, BearHug, BackSuplexPowerbomb, BackSuplexFacebuster, PowerbombBackSuplex,
    PowerbombAtomicDrop, PowerbombDDT, PressDDT, SuplexDDT, ShoulderDDT, ShoulderBulldog, PressPiledriver, Hurricanranna, LeapingPancake, LeapingDDT,
    LeapingBulldog, NorthernLightsSuplex, BellyToBellySuplex, ShoulderNorthernLights, ShoulderBellyToBelly, PowerbombNorthernLights,
    PowerbombBellyToBelly, PowerbombChokeSlam, PowerbombRockBottom, FishermansSuplex, CollarBoneSlam, ChokeSlam, ChokeSpikeSlam, ChokePowerbomb,
    ChokeDDT, ChokeShoulderDrop, ChokeNorthernLights, ChokePress, ChokePowerslam, ChokeFacebuster, ShoulderChokeSlam, ShoulderRockBottom, FullNelson,
    FullNelsonSuplex, CobraClutch, SkullCrusher, TigerSuplex, UnderhookSuplex, UnderhookPowerbomb, UnderhookDDT, UnderhookPiledriver,
    UnderhookPancake, CradleDDT, ArmBar, HammerLock, Snapmare, ShoulderSnapmare, PowerbombSnapmare, SuplexSnapmare, PressSnapmare, Tombstone,
    ShoulderTombstone, PressTombstone, SuplexTombstone, ScoopTombstone, ShoulderBreaker, TombstoneSnapmare, InvertedPiledriver, Backbreaker,
    CorvaneDriver, ChokeBackbreaker, PowerbombBackbreaker, PressBackbreaker, CodeBreaker, Spear, GrabLegs, DragonScrew, HeadlockTakedown,
    BackBodyDrop, Plancha, PellgravePress, SunsetFlip, SunsetPiledriver, SchoolboyRollUp, SmallPackage, SuplexTakedown, DragonSleeper, ReverseSuplex,
    ReverseDDT, HighReverseDDT, SideSlam, SideBackbreaker, ReverseHurricanranna, VictoryRoll, LeapfrogBulldog, Spinebuster, InvertedAtomicDrop,
    TestOfStrength, BurningHammer, GutwrenchSuplex, ReverseShoulderBreaker, Dominator, CrucifixPowerbomb, Backslide, SittingNeckbreaker,
    FallingNeckbreaker, FallingClothesline, StepThroughNeckbreaker, ShoulderNeckbreaker, SkyscraperPowerbomb, CrucifixSittingPowerbomb,
    JumpingFacebuster, PowerbombXFactor, ArmDrag, FlyingCrossbody, SeatedRollUp, MonkeyFlip, RussianLegsweep,
    DragUpByHead = 410, DragUpByFeet, Sharpshooter, AnacondaVice, GroundSleeperHold, ElevatedCrab, Figure4Leglock, CrossfaceClutch, CamelClutch,
    LegStretch, AnkleLock, Surfboard, BostonCrab, HalfCrab, MountedPunches, ChokeHold, TriangleHold, GroundArmBar, FrontFaceLock, LyingHeadlock,
    GroundDragonSleeper, ChinLock, BowAndArrow, Slingshot, GroinStomp, GroinKick, HeadSnap
};
}  // namespace Anim
