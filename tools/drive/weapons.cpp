/*
 * Gives a drive script its commands for weapons: lay one out, arm a person, clear all, light one,
 * wait for one, and set off a burst. Each handler reads its own words from the stream and throws a
 * Failure when a needed one is missing or wrong. Weapons are then named by their number in the
 * game's list, counted from 1, and kinds by their exact name. The table at the end ties each
 * script word to its handler.
 */
#include <iomanip>

#include "arena/effects.h"
#include "arena/prop_kinds.h"
#include "arena/weapons.h"
#include "commands.h"

namespace {

int KindNamed(const std::string& name) {
    for (int kind = 1; kind <= weaponKinds.last; ++kind)
        if (name == weaponKinds[kind].weapName) return kind;
    throw Failure("no weapon has that name");
}

// The reference points into the game's own list, so changes made through it last.
WeaponRecord& TakeWeapon(Drive& drive, Words& words) {
    int number = 0;
    if (!(words >> number) || number < 1 || number > drive.Game().weapons.Count()) throw Failure("there is no such weapon");
    return drive.Game().weapons[number];
}

// Gives an int for each word, so AwaitWeapon can compare them all alike; burning and lies come out
// as 1 or 0.
int Value(const WeaponRecord& weapon, const std::string& what) {
    if (what == "holder") return weapon.weapHolder;
    if (what == "worn") return weapon.weapWear;
    if (what == "on") return weapon.weapStacked;
    if (what == "burning") return weapon.weapFire > 0;
    if (what == "lies") return weapon.weapHolder == 0 && weapon.weapY == weapon.weapGround && weapon.weapFlight == 0;
    throw Failure("this cannot be awaited");
}

/// At a place, or falling from so many px above it: weapon "Steel Chair" 600 320 90
void LayOutWeapon(Drive& drive, Words& words) {
    std::string name;
    double x = 0, y = 0;
    if (!(words >> std::quoted(name) >> x >> y)) throw Failure("it lacks a name or a place");
    double height = 0;
    words >> height;
    // Y grows downward: a height of 90 takes 90 from weapY, and a height left out stays 0.
    AddWeapon(drive.Game(), KindNamed(name), x, y).weapY -= height;
}

/// In a hand, or worn: arm 1 "World Title" 2
void ArmPerson(Drive& drive, Words& words) {
    int slot = 0, worn = 0;
    std::string name;
    if (!(words >> slot >> std::quoted(name)) || slot < 1 || slot > drive.Game().players.Count()) throw Failure("it lacks a slot or a name");
    words >> worn;
    PlayerRecord& body = drive.Game().players[slot];
    // His hand is emptied before GiveWeapon puts the new one in it.
    DropWeapon(drive.Game(), body, 9999);
    WeaponRecord& weapon = AddWeapon(drive.Game(), KindNamed(name), body.pX, body.pY);
    GiveWeapon(weapon, body);
    weapon.weapWear = worn;
}

/// None is left: disarm
void ClearWeapons(Drive& drive, Words&) {
    // Hands are emptied too, so that no pHolding still names a weapon that is gone.
    for (PlayerRecord& body : drive.Game().players) body.pHolding = 0;
    RemoveWeapons(drive.Game());
    drive.Game().no_weaps = 0;
}

/// ignite 1
void LightWeapon(Drive& drive, Words& words) { IgniteWeapon(drive.Game(), TakeWeapon(drive, words)); }

/// Holder, worn, on, burning or lies gets a value: weaponis 1 holder 2 60
void AwaitWeapon(Drive& drive, Words& words) {
    // The number is kept and the record looked up afresh each frame, so no reference has to
    // outlast a frame.
    const int number = TakeWeapon(drive, words).id;
    std::string what;
    int wanted = 0, frames = 0;
    if (!(words >> what >> wanted >> frames)) throw Failure("it lacks a field, a value or a number of frames");
    // A value that is already there costs no frame, and 0 frames makes this a plain test.
    for (int i = 0; i < frames && Value(drive.Game().weapons[number], what) != wanted; ++i) drive.Frame();
    if (Value(drive.Game().weapons[number], what) != wanted) throw Failure("it does not come");
}

/// Of a style on the floor, or so many px above it: burst 1 600 320 90
void BurstAt(Drive& drive, Words& words) {
    int style = 0;
    double x = 0, y = 0, height = 0;
    if (!(words >> style >> x >> y)) throw Failure("it lacks a style or a place");
    words >> height;
    CreateExplosion(drive.Game(), style, {x, y - height, y});
}

}  // namespace

const Commands weaponCommands{
    {"weapon", LayOutWeapon}, {"arm", ArmPerson}, {"disarm", ClearWeapons}, {"ignite", LightWeapon}, {"weaponis", AwaitWeapon}, {"burst", BurstAt}};
