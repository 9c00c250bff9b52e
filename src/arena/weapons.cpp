#include "arena/weapons.h"

void LoadWeapons(GameState&) {}
void WeaponCycle(GameState&) {}
void DropWeapon(GameState&, PlayerRecord&, int) {}
bool HoldsCrutch(const GameState&, const PlayerRecord&) { return false; }
bool HoldsTwoHanded(const GameState&, const PlayerRecord&) { return false; }
bool WeaponRange(const GameState&, const PlayerRecord&, int) { return false; }
void SnatchWeapon(GameState&, PlayerRecord&, PlayerRecord&) {}
void WeaponImpact(GameState&, PlayerRecord&, PlayerRecord&, int, int) {}
