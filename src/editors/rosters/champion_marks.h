#pragma once

struct GameState;

/// The marks on the boxes of those who hold a title or book the shows.
void LoadChampIcons(GameState&);
/// Shows those that he holds in his own federation at a place on the stage. It never hides one.
void BindChampIcons(GameState&, int character, double x, double y);
void CrownByKey(GameState&, int character);  ///< an author's keys: titles and the booker's desk go to whom the player looks at
