#pragma once
struct GameState;

/// The character editor. It works on the copy in character 0, which is taken over when the screen is left.
void SetUpEditor(GameState&);
void EditScreen(GameState&);
void TearDownEditor(GameState&);
void KeepEdited(GameState&);  ///< as he is now: the player leaves the program
