#pragma once
struct GameState;

/// The edited person's costumes after a change of gender. Who changes it back wears again what he wore before.
void DressForGender(GameState&);
