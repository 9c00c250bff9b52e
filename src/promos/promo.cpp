/*
 * Triggers a speech, then casts its first two parts by slot.
 */
#include "promos/promo.h"

#include "core/game_state.h"
#include "promos/speech.h"

void PlayScene(GameState& game, int promo, int firstActor, int secondActor) {
    TriggerPromo(game, promo);
    game.promoActor[1] = firstActor;
    game.promoActor[2] = secondActor;
}
