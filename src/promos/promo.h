#pragma once

struct GameState;

void CastActors(GameState&, int promo);        ///< who of the match plays which part
int FindActor(const GameState&, int cyc);      ///< the part that a slot plays, 0 none
void PlayScene(GameState&, int promo, int firstActor, int secondActor);  ///< a speech begins with its actors, by slot; 0 nobody
void PostMatchAngles(GameState&);  ///< what may follow a match that counts
