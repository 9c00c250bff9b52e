#pragma once

struct GameState;

/// A world that the game makes up, or mends after a damaged file, has in every house what ours has: a booker,
/// managers and referees, champions who wrestle there, and teams.

void MakeUpPeople(GameState&, int first);  ///< from this number on; they take after those before them
void GenerateUniverse(GameState&);         ///< everybody anew, in the houses that stand
void SettleHouses(GameState&);             ///< fills what is missing where the game made people up; a world as it came stays
