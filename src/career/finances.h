#pragma once

struct GameState;

void CalculateFinances(GameState&);  ///< the week's money, into gamFinances
