#pragma once
struct GameState;

/// Stands for a screen that the game does not have yet: shows its name and leads back to the title.
void SetUpUnbuilt(GameState&);
void UnbuiltScreen(GameState&);
