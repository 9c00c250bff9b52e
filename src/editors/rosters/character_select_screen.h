#pragma once
struct GameState;

/// The roster of a federation, and the card of whom the player looks at: here somebody is chosen.
void SetUpCharSelect(GameState&);
void CharSelectScreen(GameState&);
void TearDownCharSelect(GameState&);
