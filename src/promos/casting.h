#pragma once

struct GameState;

/// Who of the match plays in a speech.

void CastActors(GameState&, int promo);    ///< as the catalogue wants it
int FindActor(const GameState&, int cyc);  ///< the part that a slot plays, 0 none
void PlayScene(GameState&, int promo, int firstActor, int secondActor);  ///< a speech begins with its actors, by slot; 0 nobody
