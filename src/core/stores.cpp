#include "core/stores.h"

#include "core/game_state.h"

void LoadStore(GameState& game, std::string_view name, Store& store) {
    if (game.stores.Load(name, store) == StoreState::Damaged) game.notice = game.stores.Problem();
}

void SaveStore(GameState& game, std::string_view name, const Store& store) {
    if (!game.stores.Save(name, store)) game.notice = game.stores.Problem();
}
