#pragma once

struct GameState;

/// What makes a match worth watching, as of this frame.
void FindClose(GameState&);      ///< entClose: it could go either way
void FindChemistry(GameState&);  ///< entChemistry and entFeud: those who are at each other belong together, or hate each other
bool FindChaos(const GameState&);  ///< everybody brawls
