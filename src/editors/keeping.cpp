/*
 * Decides when changes to people and rosters are written to the device. A career being played
 * holds them back and is marked as unsaved instead; otherwise they are written at once, if the
 * option to restore allows it.
 */
#include "editors/keeping.h"

#include "career/career.h"
#include "career/progress.h"
#include "characters/people_store.h"
#include "core/game_state.h"
#include "core/stores.h"

namespace {

/// People, federations and career always come from the same save.
bool WaitsForWeek(GameState& game) {
    const bool inCareer = game.gamMode > Career::None && game.gamActive > Career::None;
    if (inCareer) game.gamSaved = 0;
    return inCareer || game.optRestore <= 0;
}

}  // namespace

void KeepRosters(GameState& game) {
    if (!WaitsForWeek(game)) SaveDeviceRosters(game);
}

void KeepPerson(GameState& game, int character) {
    if (!WaitsForWeek(game)) SaveDeviceChars(game, character);
}

void KeepMove(GameState& game) {
    if (WaitsForWeek(game)) return;
    BeginSaving(game);
    SaveDeviceChars(game, 0);
    SaveDeviceRosters(game);
    // Reached only when no career is being played, so this is a career that exists but is not the
    // current mode.
    if (game.gamActive > Career::None) SaveProgress(game);
    FinishSaving(game);
}

void KeepEditedPeople(GameState& game) {
    const bool choosesTie = game.screenAgenda == Request::Tie;
    if (Books(game) && (choosesTie || game.screenAgenda == Request::EditRoster) && game.gamSaved == 0) SaveGame(game);
    else if (choosesTie) KeepPerson(game, game.editChar);
}
