#pragma once
struct GameState;
struct PlayerRecord;

/// Players find themselves by a colour: in their meters, and on the floor round their feet.
int NameColour(const GameState&, const PlayerRecord&);  ///< 0xRRGGBB, or as drawn
void RingPlayers(GameState&);
