#pragma once

struct GameState;

/// What a week brings to the house `fed`, and to the industry.
void FindNewsOfHouse(GameState&);
void FindNewsOfIndustry(GameState&);
