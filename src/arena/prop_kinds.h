#pragma once
#include "core/table.h"

struct ItemRecord;
struct WeaponRecord;

namespace Flammable { enum : int { Never, WhenLit, WhenBroken }; }
namespace Seat { enum : int { None, Chair, Vehicle }; }

/// A kind of furniture. Sizes in px: to each side, up to its top, and behind its base line.
struct ItemKind {
    const char* iName = "";
    const char* iFile = "";
    const char* iSound = "";
    int iDamage = 0, iFlammable = 0, iWidth = 0, iHeight = 0, iDepth = 0, iCarryHeight = 0, iCarryBroken = 0, iSeat = 0;
};
extern const ListFrom1<ItemKind, 15> itemKinds;
namespace Layout { enum : int { Random, Outside, Inside }; }  // where things are laid out

namespace ItemType {
enum : int {
    Table = 1, Desk, Ladder, Steps, Crate, Trashcan, CardboardBox, Coffin, ChristmasTree, Stretcher, GlassPane, FoldingChair, OfficeChair, Motorcycle, Wheelchair
};
}

namespace Hold { enum : int { Belt = -1, Small, OneHanded, TwoHanded, Blade, Fist }; }
namespace WeaponType {
enum : int {
    WorldTitle = 1, InterTitle, TagTitle, Microphone, SteelChair, Guitar, Bell, WaterBottle, Trophy = 14, Dumbbell, BeerBottle, Fork, Knife,
    Camera = 20, Monitor, Gift = 27, Explosive, Crutch, Thumbtacks, Sign = 33, MobilePhone = 35, Money = 37, Sword
};
}

/// A kind of thing to hold.
struct WeaponKind {
    const char* weapName = "";
    const char* weapFile = "";
    const char* weapSound = "";
    int weapDamage = 0, weapWidth = 0, weapDepth = 0, weapWeight = 0, weapHold = 0, weapExplode = 0, weapFlammable = 0, weapCost = 0;
    int weapTaunt = 0;  ///< what its holder does when he taunts with it
};
extern const ListFrom1<WeaponKind, 38> weaponKinds;

const ItemKind& KindOf(const ItemRecord&);
const WeaponKind& KindOf(const WeaponRecord&);
int WidthOf(const ItemRecord&);  ///< to each side; a ladder that has fallen takes twice as much
constexpr bool IsBelt(int weaponType) { return weaponType >= WeaponType::WorldTitle && weaponType <= WeaponType::TagTitle; }
