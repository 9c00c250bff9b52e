#pragma once

struct GameState;

/// How the place of the next match looks.
void GenerateArena(GameState&, int federation);  ///< a new look in the federation's style; a career keeps it for the week
int GenerateAttendance(GameState&, int federation);
void SaveArena(GameState&);     ///< keeps the look for the week
void RestoreArena(GameState&);  ///< and brings it back
