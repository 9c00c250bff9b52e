#pragma once

struct GameState;
struct PlayerRecord;

/// Standing, posing, tagging and seats.

void Stand(GameState&, PlayerRecord&);  ///< state 0
void PoseForSpecial(GameState&, PlayerRecord&);  ///< state 1: a special begins
void Tag(GameState&, PlayerRecord&);  ///< states 2 and 3: out and in
void Sit(GameState&, PlayerRecord&);  ///< state 4
void LeaveSeat(GameState&, PlayerRecord&);  ///< state 5
void Ride(GameState&, PlayerRecord&);  ///< state 6: on a thing with wheels
void ReleaseSeat(GameState&, PlayerRecord&);  ///< whoever no longer sits frees his seat
