#pragma once

struct GameState;

/// What the screens of choice change about people. Outside a career it is stored at once; a career stores it with its week.
void KeepRosters(GameState&);
void KeepPerson(GameState&, int character);
void KeepMove(GameState&);  ///< after somebody has left his federation: his friends, his contract and a saved career know of it
/// The player leaves the program over a screen of choice: saves whom the editor left to its own end, or a booker's career to the way back to its calendar.
void KeepEditedPeople(GameState&);
