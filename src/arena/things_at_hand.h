#pragma once
struct GameState;
struct PlayerRecord;

/// Weapons within reach.

int NearestWeapon(const GameState&, const PlayerRecord&, double checkX, double checkY, int offset);  ///< a slot, or 0
bool HoldsLongWeapon(const GameState&, const PlayerRecord&);

/// Where a thing lies that a body wants to pick up, as pPickUp names it.
struct ThingPlace { double x, y; };
ThingPlace PlaceOfThing(const GameState&, int pickUp);
