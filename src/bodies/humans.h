#pragma once
struct GameState;

int IncludeHuman(const GameState&);  ///< whom a further human player takes over, 0 when everybody is taken
