#pragma once

struct GameState;

void GenerateExhibition(GameState&);  ///< a whole random match: arena, federation, rules and cast
