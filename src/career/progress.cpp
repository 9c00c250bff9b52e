#include "career/progress.h"

#include "core/game_state.h"
#include "core/stores.h"
#include "core/trace.h"

namespace {

struct SavedValue {
    const char* key;
    int GameState::*field;
    int min, max;
};
constexpr SavedValue savedValues[] = {
    {"gamActive", &GameState::gamActive, Career::None, Career::Booker},
    {"gamChar", &GameState::gamChar, 0, 350},
    {"gamDate", &GameState::gamDate, 1, 48},
};

}  // namespace

void ResetCard(GameState&) {}

void LoadProgress(GameState& game) {
    Trace(game, "Loading progress");
    Store store;
    LoadStore(game, "Progress", store);
    for (const SavedValue& saved : savedValues) {
        int value = game.*saved.field;
        if (store.Get(saved.key, value) && value >= saved.min && value <= saved.max) game.*saved.field = value;
    }
    store.Get("gamSchedule", game.gamSchedule);
}

void SaveProgress(GameState& game) {
    Trace(game, "Saving progress");
    Store store;
    LoadStore(game, "Progress", store);
    for (const SavedValue& saved : savedValues) store.Set(saved.key, game.*saved.field);
    store.Set("gamSchedule", game.gamSchedule);
    SaveStore(game, "Progress", store);
}

void BookDate(GameState&, int) {}
