#pragma once

struct GameState;

/// Who meets whom in what kind of match. The player's calendar will have wishes of its own; an exhibition has none.
int AssignMatch(GameState&);
int AssignGimmick(GameState&, int preset);
int AssignOpponent(GameState&, int character);     ///< somebody else of the federation who can wrestle
void CastMatch(GameState&, int star, int opponent);  ///< fills the cast around the two and brings it into the scene
