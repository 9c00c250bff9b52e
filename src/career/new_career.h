#pragma once
struct GameState;

/// A career begins for `gamChar` when he is picked, and is the player's once he says so.
void GenerateCareer(GameState&);
void KeepCareer(GameState&);  ///< it goes on from here
void DropCareer(GameState&);  ///< people, houses and career are as before it; what was edited of him stays
