#pragma once
struct GameState;

/// The roster of a federation, and the card of whom the player looks at: here somebody is chosen.
void SetUpCharSelect(GameState&);
void CharSelectScreen(GameState&);
void TearDownCharSelect(GameState&);
void KeepEditedPeople(GameState&);  ///< whom the editor left to its own end, or a booker's career to the way back to its calendar
