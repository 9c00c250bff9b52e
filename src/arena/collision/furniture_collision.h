#pragma once

struct GameState;
struct PlayerRecord;

/// Bodies on and against furniture. Whoever pushes on climbs onto it or off it.

void RideFurniture(GameState&, PlayerRecord&);  ///< he stands on a piece
int MeetFurniture(GameState&, PlayerRecord&);   ///< he walks into a piece: what a runner crashes into, 0 nothing
void LoseFooting(GameState&, PlayerRecord&);     ///< what he stands on is gone: he lets go of everybody and falls
bool IsFurnitureBetween(const GameState&, const PlayerRecord&, double x);  ///< it would stop him on his way to that side
