#pragma once
#include "arena/arena_state.h"

struct GameState;

/// The steps of a weapon's frame, each in a file of its own. Only they call one another.

bool IsGone(const WeaponRecord&);  ///< it blew up and lies nowhere

/// Where it was when its frame began, in whole pixels.
struct WeaponPlace { int x, y, ground; };

void HitPeopleInFlight(GameState&, WeaponRecord&, const WeaponPlace&);  ///< weapon_flights.cpp
void Rebound(GameState&, WeaponRecord&);                                ///< off a body or the end of the arena
void ShowWeapon(GameState&, WeaponRecord&);                             ///< weapon_view.cpp: in the hand, on the body or on the floor
