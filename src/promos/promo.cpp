#include "promos/promo.h"

#include "core/game_state.h"
#include "promos/speech.h"

void CastActors(GameState& game, int) { game.promoActor = {}; }

int FindActor(const GameState& game, int cyc) {
    int part = 0;
    for (int role = 1; role <= 4; ++role)
        if (game.promoActor[role] == cyc) part = role;
    return part;
}

void PostMatchAngles(GameState&) {}

void PlayScene(GameState& game, int promo, int firstActor, int secondActor) {
    TriggerPromo(game, promo);
    game.promoActor[1] = firstActor;
    game.promoActor[2] = secondActor;
}
