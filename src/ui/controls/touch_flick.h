#pragma once
struct GameState;
struct PlayerRecord;

void Flick(GameState&, PlayerRecord&);          ///< a short stroke away from the body: he dives or runs
void LeapFromPerch(GameState&, PlayerRecord&);  ///< a touch on a body that stands on a turnbuckle
