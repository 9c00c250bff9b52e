#pragma once

struct GameState;

void LoadSpeechBubble(GameState&);
void ManagePromos(GameState&);  ///< a frame of the speech that is being held
void CastActors(GameState&, int promo);        ///< who of the match plays which part
int FindActor(const GameState&, int cyc);      ///< the part that a slot plays, 0 none
void TriggerPromo(GameState&, int promo);  ///< a speech, an angle or a page of the tutorial begins; name its promoActor afterwards
void PlayScene(GameState&, int promo, int firstActor, int secondActor);  ///< the same with its actors, by slot; 0 nobody
void PostMatchAngles(GameState&);  ///< what may follow a match that counts
