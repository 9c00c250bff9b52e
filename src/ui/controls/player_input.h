#pragma once
struct GameState;
struct PlayerRecord;

void GetInput(GameState&, PlayerRecord&);  ///< what his player, or the computer, wants of him in this frame

bool DirPressed(const GameState&, const PlayerRecord&);
bool ActionPressed(const GameState&, const PlayerRecord&);
