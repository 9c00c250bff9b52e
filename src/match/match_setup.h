#pragma once
struct GameState;

void SetUpMatch(GameState&);  ///< arena, cast and controls of the match that was chosen
