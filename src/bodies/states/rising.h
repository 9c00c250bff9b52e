#pragma once

struct GameState;
struct PlayerRecord;

/// From the floor to his feet, and what all men on the floor have in common.

void PushUp(GameState&, PlayerRecord&);      ///< state 92
void RiseToKnee(GameState&, PlayerRecord&);  ///< state 95
void RestOnKnee(GameState&, PlayerRecord&);  ///< state 96
void StandUp(GameState&, PlayerRecord&);     ///< state 97

bool WantsToRise(const GameState&, const PlayerRecord&);  ///< a player has to ask for it until the match is over
bool HoldsSideRope(const PlayerRecord&);
bool Relapses(GameState&, const PlayerRecord&);  ///< the pain comes back; the weaker he is, the likelier
void ShuffleOnFloor(GameState&, const PlayerRecord&);              ///< a soft step
void TurnOnFloor(GameState&, PlayerRecord&, int pose);       ///< he turns over or round, and from there moves on
