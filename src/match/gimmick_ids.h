#pragma once

/// What can make a match special, by its number.
namespace Gimmick {
enum : int {
    None, Hardcore, FurnitureSmash, SteelCage, EmptyArena, LockedCell, HairVsHair, LoserLeaves, RaceAgainstTime, MultipleReferee, GuestReferee,
    MysteryGuest, Handicap, Backstage, NoRing, FurnitureMix, TagTeam, Team, Fisticuffs, Submission, ToTheDeath, FirstBlood, TortureChamber,
    NonTitle, GuestManager, RopelessRing, RopelessCage, BarbedWire, Exploding, ExplodingWire, Inferno, Blackout, Disco,
    FurnitureTheme = 101, WeaponTheme, FullTheme
};
constexpr int lastDrawn = Blackout;  ///< chance knows no later one
}
