#pragma once
struct GameState;

void GenerateExhibition(GameState&);  ///< sets up a match between people of one federation
