#pragma once

struct GameState;

void LoadSpeechBubble(GameState&);
void ManagePromos(GameState&);  ///< a frame of the speech that is being held
void TriggerPromo(GameState&, int promo);  ///< a speech, an angle or a page of the tutorial begins; name its promoActor afterwards
