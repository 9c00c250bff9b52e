#pragma once
struct GameState;
struct PlayerRecord;

int Counterpart(const GameState&, const PlayerRecord&);  ///< his first opponent
int IncludeHuman(const GameState&);                      ///< whom a further human player takes over, 0 when everybody is taken
