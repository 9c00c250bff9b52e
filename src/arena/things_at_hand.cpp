#include "arena/things_at_hand.h"

int NearestWeapon(const GameState&, const PlayerRecord&, double, double, int) { return 0; }
bool HoldsLongWeapon(const GameState&, const PlayerRecord&) { return false; }
ThingPlace PlaceOfThing(const GameState&, int) { return {0, 0}; }
