#pragma once
struct GameState;

void PrepareFollowUp(GameState&);  ///< a meeting may lead straight into a fight
