#pragma once

struct GameState;

void GenerateExhibition(GameState&);  ///< a whole random match: arena, federation, rules and cast
void TakePartInExhibition(GameState&);  ///< the player is the first wrestler of the prepared match
