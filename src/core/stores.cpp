/*
 * Hands loading, saving and committing on to game.stores. After a load, a save or a commit,
 * Problem() goes into game.notice, so the latest of these calls decides the notice.
 */
#include "core/stores.h"

#include "core/game_state.h"

void LoadStore(GameState& game, std::string_view name, Store& store) {
    game.stores.Load(name, store);
    game.notice = game.stores.Problem();
}

void SaveStore(GameState& game, std::string_view name, const Store& store) {
    game.stores.Save(name, store);
    game.notice = game.stores.Problem();
}

void BeginSaving(GameState& game) { game.stores.Gather(); }

bool FinishSaving(GameState& game) {
    const bool saved = game.stores.Commit();
    game.notice = game.stores.Problem();
    return saved;
}
