#include "arena/weapons.h"

void LoadWeapons(GameState&) {}
void LoadWeapon(GameState&, int, int) {}
void RemoveWeapons(GameState&) {}
void WeaponCycle(GameState&) {}
void WobbleWeapon(WeaponRecord&) {}
void IgniteWeapon(GameState&, WeaponRecord&) {}
void RemoveWeapon(GameState&, WeaponRecord&) {}
void DropWeapon(GameState&, PlayerRecord&, int) {}
bool HoldsCrutch(const GameState&, const PlayerRecord&) { return false; }
bool HoldsTwoHanded(const GameState&, const PlayerRecord&) { return false; }
bool WeaponRange(const GameState&, const PlayerRecord&, int) { return false; }
bool WeaponRange(const GameState&, const PlayerRecord&, int, double, double, int) { return false; }
void SnatchWeapon(GameState&, PlayerRecord&, PlayerRecord&) {}
void WeaponImpact(GameState&, PlayerRecord&, PlayerRecord&, int, int) {}
