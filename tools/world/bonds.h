#pragma once

struct GameState;

/// Nobody works alone: whom the tables leave without a manager, a friend or an enemy may find one in his own house.
void FindBonds(GameState&);
