#pragma once

struct GameState;

void AdvanceDate(GameState&);  ///< a week passes for everybody
