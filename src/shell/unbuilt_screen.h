#pragma once
struct GameState;

constexpr int lessonsToCome = 18;  ///< a screen that stands for the training card until it teaches

/// Stands for a screen that the game does not have yet: shows its name and leads back to the title.
void SetUpUnbuilt(GameState&);
void UnbuiltScreen(GameState&);
