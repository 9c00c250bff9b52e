#pragma once
struct GameState;
struct PlayerRecord;

/// Weapons within reach. They come with the things themselves; until then nothing lies about.

inline int NearestWeapon(const GameState&, const PlayerRecord&, double /*x*/, double /*y*/, int /*offset*/) { return 0; }
inline bool HoldsLongWeapon(const GameState&, const PlayerRecord&) { return false; }

/// Where a thing stands that a body wants to pick up: as pPickUp names it.
struct ThingPlace { double x, y; };
inline ThingPlace PlaceOfThing(const GameState&, int /*pickUp*/) { return {0, 0}; }
