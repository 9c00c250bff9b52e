/*
 * None of these steps changes the game or the body.
 */
#include "bodies/standing.h"

void Stand(GameState&, PlayerRecord&) {}
void PoseForSpecial(GameState&, PlayerRecord&) {}
void Tag(GameState&, PlayerRecord&) {}
void Sit(GameState&, PlayerRecord&) {}
void LeaveSeat(GameState&, PlayerRecord&) {}
void Ride(GameState&, PlayerRecord&) {}
void ReleaseSeat(GameState&, PlayerRecord&) {}
