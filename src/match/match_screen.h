#pragma once

struct GameState;

void TearDownMatch(GameState&);
void GameScreen(GameState&);  ///< a frame of the match, from the first entrance until the screen is left
