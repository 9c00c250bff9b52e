#pragma once
struct GameState;

/// What becomes of a choice depends on why the screens of choice are open: `screenAgenda`.

void SelectCharacter(GameState&, int character);
int WayBackFromRosters(const GameState&);     ///< the screen behind the back arrow of the choice of a federation
int WayBackFromCharacters(const GameState&);  ///< and of that of a character
bool MayChangeRoster(const GameState&);       ///< whether the sign of the federation leads to the others
void RefuseChoice(GameState&);                ///< the block sound, not in every frame
