#pragma once
struct GameState;

/// The ten shows that most people watched, from the tenth to the first.
void SetUpCharts(GameState&);
void ChartsScreen(GameState&);
