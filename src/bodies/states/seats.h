#pragma once

struct GameState;
struct PlayerRecord;

/// On chairs and on wheels.

void Sit(GameState&, PlayerRecord&);          ///< state 4
void LeaveSeat(GameState&, PlayerRecord&);    ///< state 5
void Ride(GameState&, PlayerRecord&);         ///< state 6
void ReleaseSeat(GameState&, PlayerRecord&);  ///< whoever no longer sits frees his seat
