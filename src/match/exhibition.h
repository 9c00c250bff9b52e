#pragma once

struct GameState;

void GenerateExhibition(GameState&);  ///< a whole random match: arena, federation, rules and cast
bool GenerateTitleMatch(GameState&);  ///< gives the owner the better champion whom he waits for; false when he waits for none, or nobody is good enough
