#include <iomanip>

#include "arena/effects.h"
#include "arena/prop_kinds.h"
#include "arena/weapons.h"
#include "drive.h"

namespace {

int KindNamed(const std::string& name) {
    for (int kind = WeaponType::WorldTitle; kind <= WeaponType::Sword; ++kind)
        if (name == weaponKinds[kind].weapName) return kind;
    throw Failure("no weapon has that name");
}

WeaponRecord& TakeWeapon(Drive& drive, std::istringstream& words) {
    int number = 0;
    if (!(words >> number) || number < 1 || number > drive.Game().weapons.Count()) throw Failure("there is no such weapon");
    return drive.Game().weapons[number];
}

int Value(const WeaponRecord& weapon, const std::string& what) {
    if (what == "holder") return weapon.weapHolder;
    if (what == "worn") return weapon.weapWear;
    if (what == "on") return weapon.weapStacked;
    if (what == "burning") return weapon.weapFire > 0;
    if (what == "lies") return weapon.weapHolder == 0 && weapon.weapY == weapon.weapGround && weapon.weapFlight == 0;
    throw Failure("this cannot be awaited");
}

}  // namespace

void LayOutWeapon(Drive& drive, std::istringstream& words) {
    std::string name;
    double x = 0, y = 0;
    if (!(words >> std::quoted(name) >> x >> y)) throw Failure("it lacks a name or a place");
    double height = 0;
    words >> height;
    AddWeapon(drive.Game(), KindNamed(name), x, y).weapY -= height;
}

void ArmPerson(Drive& drive, std::istringstream& words) {
    int slot = 0, worn = 0;
    std::string name;
    if (!(words >> slot >> std::quoted(name)) || slot < 1 || slot > drive.Game().players.Count()) throw Failure("it lacks a slot or a name");
    words >> worn;
    PlayerRecord& body = drive.Game().players[slot];
    DropWeapon(drive.Game(), body, 9999);
    WeaponRecord& weapon = AddWeapon(drive.Game(), KindNamed(name), body.pX, body.pY);
    GiveWeapon(weapon, body);
    weapon.weapWear = worn;
}

void ClearWeapons(Drive& drive, std::istringstream&) {
    for (PlayerRecord& body : drive.Game().players) body.pHolding = 0;
    RemoveWeapons(drive.Game());
    drive.Game().no_weaps = 0;
}

void LightWeapon(Drive& drive, std::istringstream& words) { IgniteWeapon(drive.Game(), TakeWeapon(drive, words)); }

void AwaitWeapon(Drive& drive, std::istringstream& words) {
    const int number = TakeWeapon(drive, words).id;
    std::string what;
    int wanted = 0, frames = 0;
    if (!(words >> what >> wanted >> frames)) throw Failure("it lacks a field, a value or a number of frames");
    for (int i = 0; i < frames && Value(drive.Game().weapons[number], what) != wanted; ++i) drive.Frame();
    if (Value(drive.Game().weapons[number], what) != wanted) throw Failure("it does not come");
}

void BurstAt(Drive& drive, std::istringstream& words) {
    int style = 0;
    double x = 0, y = 0, height = 0;
    if (!(words >> style >> x >> y)) throw Failure("it lacks a style or a place");
    words >> height;
    CreateExplosion(drive.Game(), style, {x, y - height, y});
}

void PinchAt(Drive& drive, std::istringstream& words) {
    double x = 0, y = 0;
    if (!(words >> x >> y)) throw Failure("it lacks a place");
    GameState& game = drive.Game();
    const auto both = [&](InputKind kind, double apart) {
        for (int finger : {0, 1}) game.inputQueue.Push({.kind = kind, .id = finger, .x = x + game.camX + (finger == 0 ? -apart : apart), .y = y + game.camY});
        drive.Frame();
    };
    both(InputKind::FingerDown, 60);
    both(InputKind::FingerMove, 10);
    both(InputKind::FingerUp, 10);
}
