#pragma once

struct GameState;

void TriggerPromo(GameState&, int promo);  ///< a speech, an angle or a page of the tutorial begins; name its promoActor afterwards
