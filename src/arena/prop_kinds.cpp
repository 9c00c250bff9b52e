/*
 * Holds the fixed properties of furniture and weapons in two tables and looks them up for a
 * record. The position of a row is the number of its kind, beginning with a blank row 0, so a row
 * can't be moved without changing what iType or weapType means. Layout relies on this order as
 * well: it draws kinds by number up to the last, and picks a chair from two neighbouring rows. The
 * measures take effect elsewhere, in reach, stacking and the height at which a piece lies on
 * another.
 */
#include "arena/prop_kinds.h"

#include "arena/arena_state.h"

// name, picture, sound, damage, burns, half-width, height, depth, height when carried, the same broken, seat
const ListFrom1<ItemKind, 15> itemKinds{{
    {},
    {"Table", "Table", "SmashWood", 100, 1, 75, 50, 10, 18, 70, 0},
    {"Desk", "Desk", "SmashWood", 100, 1, 70, 50, 10, 15, 60, 0},
    {"Ladder", "Ladder", "SmashMetal", 200, 1, 35, 158, 10, 5, 65, 0},
    {"Steps", "Steps", "SmashMetal", 200, 1, 60, 45, 10, 35, 70, 0},
    {"Crate", "Crate", "SmashWood", 100, 1, 50, 55, 10, 20, 60, 0},
    {"Trashcan", "Trashcan", "SmashCage", 100, 1, 40, 75, 10, 20, 75, 0},
    {"Cardboard Box", "CardboardBox", "SmashCard", 50, 1, 50, 55, 10, 20, 65, 0},
    {"Coffin", "Coffin", "SmashWood", 150, 1, 75, 35, 10, 50, 64, 0},
    {"Christmas Tree", "ChristmasTree", "SmashCard", 100, 1, 50, 120, 10, 5, 55, 0},
    {"Stretcher", "Stretcher", "SmashPlastic", 100, 1, 70, 50, 10, 24, 70, 0},
    {"Glass Pane", "GlassPane", "SmashGlass", 150, 0, 50, 90, 5, 20, 70, 0},
    {"Folding Chair", "FoldChair", "SmashMetal", 100, 0, 30, 41, 10, 25, 70, 1},
    {"Office Chair", "OfficeChair", "SmashPlastic", 100, 0, 40, 45, 10, 25, 60, 1},
    {"Motorcycle", "Motorcycle", "SmashMachine", 150, 2, 75, 55, 5, 30, 65, 2},
    {"Wheelchair", "Wheelchair", "SmashPlastic", 100, 0, 40, 45, 10, 20, 60, 2},
}};

// name, picture, sound, damage, half-width, depth, weight, hold, blast, burns, cost, taunt
const ListFrom1<WeaponKind, 38> weaponKinds{{
    {"None"},
    {"World Title", "WorldTitle", "LowImpact04", 50, 20, 10, 5, -1, 0, 1, 1000, 0},
    {"Inter Title", "InterTitle", "LowImpact04", 50, 20, 10, 5, -1, 0, 1, 1000, 0},
    {"Tag Title", "TagTitle", "LowImpact04", 50, 20, 10, 5, -1, 0, 1, 1000, 0},
    {"Microphone", "MicWeapon", "MicImpact", 50, 15, 10, 4, 0, 0, 1, 100, 0},
    {"Steel Chair", "ChairWeapon", "ChairImpact", 100, 40, 20, 5, 2, 0, 1, 100, 0},
    {"Guitar", "GuitarWeapon", "GuitarImpact", 100, 30, 15, 5, 1, 1, 1, 100, -25},
    {"Bell", "BellWeapon", "BellImpact", 100, 16, 10, 6, 0, 0, 1, 100, 0},
    {"Water Bottle", "WaterBottle", "BottleImpact", 50, 16, 10, 3, 0, 3, 0, 50, 979},
    {"Tennis Racket", "TennisRacket", "TennisImpact", 50, 30, 15, 4, 1, 0, 1, 100, 0},
    {"Golf Club", "GolfClub", "BladeImpact", 100, 45, 10, 5, 1, 0, 1, 100, 0},
    {"Snooker Cue", "SnookerCue", "CaneImpact", 100, 60, 10, 3, 1, 0, 1, 100, -40},
    {"Hockey Stick", "HockeyStick", "WoodImpact", 100, 40, 10, 3, 1, 0, 1, 100, 0},
    {"Baseball Bat", "BaseballBat", "WoodImpact", 100, 35, 10, 4, 1, 0, 1, 100, 0},
    {"Trophy", "Trophy", "MetalImpact", 100, 18, 10, 4, 0, 0, 1, 1000, -36},
    {"Dumbbell", "Dumbbell", "HammerImpact", 150, 18, 10, 6, 0, 0, 1, 100, -38},
    {"Beer Bottle", "BeerBottle", "BottleImpact", 50, 16, 10, 3, 0, 4, 1, 50, 979},
    {"Fork", "Fork", "BladeImpact", 50, 15, 10, 3, 3, 0, 1, 50, 0},
    {"Knife", "Knife", "BladeImpact", 150, 15, 10, 4, 3, 0, 1, 100, 0},
    {"Hammer", "Hammer", "HammerImpact", 100, 18, 10, 6, 1, 0, 1, 100, 0},
    {"Camera", "CameraWeapon", "GunImpact", 100, 20, 10, 5, 0, 1, 1, 1000, 1018},
    {"Monitor", "Monitor", "GunImpact", 100, 20, 10, 6, 0, 1, 1, 1000, 0},
    {"Cane", "Cane", "CaneImpact", 50, 60, 10, 3, 1, 0, 1, 100, 0},
    {"Broom", "Broom", "CaneImpact", 100, 60, 10, 3, 1, 0, 1, 100, -39},
    {"Plank", "Plank", "WoodImpact", 100, 30, 10, 4, 1, 0, 1, 100, 0},
    {"Pipe", "Pipe", "MetalImpact", 100, 30, 10, 4, 1, 0, 1, 100, 0},
    {"Nightstick", "Nightstick", "WoodImpact", 100, 25, 10, 3, 1, 0, 1, 100, 0},
    {"Gift", "Gift", "LowImpact03", 50, 18, 10, 4, 0, 0, 1, 100, 0},
    {"Explosive", "Explosive", "LowImpact03", 50, 18, 10, 3, 0, 1, 1, 1000, 0},
    {"Crutch", "Crutch", "GunImpact", 50, 40, 10, 3, 1, 0, 1, 100, 0},
    {"Thumbtacks", "Tacks", "BagImpact", 100, 30, 10, 4, 0, 0, 0, 100, 0},
    {"Briefcase", "Briefcase", "LowImpact03", 50, 30, 10, 4, 0, 0, 0, 100, 0},
    {"Extinguisher", "Extinguisher", "MetalImpact", 50, 20, 10, 4, 0, 2, 0, 250, 0},
    {"Sign", "Sign02", "TennisImpact", 50, 35, 10, 4, 1, 0, 1, 50, -52},
    {"Tablet", "Tablet", "GunImpact", 50, 15, 10, 4, 0, 1, 1, 500, 0},
    {"Mobile Phone", "MobilePhone", "GunImpact", 50, 5, 10, 3, 0, 1, 1, 500, 1001},
    {"Brass Knuckles", "BrassKnucks", "BladeImpact", 50, 5, 10, 4, 4, 0, 0, 100, -5},
    {"Money", "CashProp", "PaperImpact", 10, 5, 10, 2, 0, 0, 1, 1000, 0},
    {"Sword", "Sword", "BladeImpact", 150, 50, 10, 5, 1, 0, 0, 1000, 0},
}};

// Type 0 leads to the blank row, which has no name, picture or size, so a piece needs its iType
// before its sprite is made or its measures are asked for. The result refers to the shared row and
// not to a copy: it holds for all pieces of that kind, and whatever differs from piece to piece,
// such as being broken, is kept in the record.
const ItemKind& KindOf(const ItemRecord& item) { return itemKinds[item.iType]; }
// Works like the one for items, except that row 0 has a name, "None", and leaves the other fields
// at their defaults.
const WeaponKind& KindOf(const WeaponRecord& weapon) { return weaponKinds[weapon.weapType]; }
// A broken ladder takes up twice its half-width, 70 instead of 35, while other pieces keep theirs.
// Reach goes by this width, so with an offset of 10 the broken ladder is reached within 80 to
// either side. Stacking reads iWidth directly, where the doubling makes no difference, as nothing
// is laid on a broken piece.
int WidthOf(const ItemRecord& item) { return item.iType == ItemType::Ladder && item.iBroken > 0 ? 2 * KindOf(item).iWidth : KindOf(item).iWidth; }
