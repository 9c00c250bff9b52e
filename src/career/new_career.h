#pragma once
struct GameState;

/// A career begins for `gamChar` when he is picked, and is the player's once he says so.
void GenerateCareer(GameState&);
void KeepCareer(GameState&);  ///< it goes on from here

/// While another one may begin, the old career waits.
void LayCareerAside(GameState&);
/// No other begins: people, houses and the old career are as before. What was edited of him who was picked stays.
/// Answers whether one had been generated.
bool DropCareer(GameState&);
void KeepNewcomer(GameState&);  ///< saves him as he would be then
