#pragma once

struct GameState;

void SimulateResult(GameState&);  ///< chance decides a match that is under way, and ends it
