#include <string>

#include "career/dates.h"
#include "career/missions.h"
#include "career/progress.h"
#include "career/schedule.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/stores.h"

namespace {

/// What is kept gets these words after its name; where an older career was kept already, a number too.
std::string FreeEnding(GameState& game) {
    const std::string base = " set aside";
    std::string ending = base;
    Store kept;
    for (int number = 2; game.stores.Load("Progress" + ending, kept) != StoreState::Missing; ++number) ending = base + " " + std::to_string(number);
    return ending;
}

/// It stays in the player's folder with what is left of its world, and he can begin anew.
void SetAside(GameState& game) {
    const std::string ending = FreeEnding(game);
    game.stores.Gather();
    for (const std::string name : {"Progress", "Characters", "Rosters"})
        if (Store store; game.stores.Load(name, store) == StoreState::Loaded) game.stores.Save(name + ending, store);
    const bool isKept = game.stores.Commit();
    if (isKept) game.stores.Remove("Progress");
    Reset<CareerRecord>(game);
    Reset<Calendar>(game);
    Reset<PlayedSegments>(game);
    game.eFatality = 0;
    const std::string trouble = game.stores.Problem();
    game.notice = trouble + (trouble.empty() ? "" : "\n") + "Your career no longer fits its people" + (isKept ? " and was kept as \"Progress" + ending + "\"." : ".");
}

bool IsGuestHouse(const GameState& game, int date, int house) {
    return game.gamSchedule[date] == Show::InterPromotional && house != game.characters[game.gamChar].charFed && game.feds[house].fedSize > 0;
}

bool MayBeBooked(const GameState& game, int date) {
    const int opponent = game.gamOpponent[date];
    if (opponent == 0) return true;
    if (opponent < 0) return IsGuestHouse(game, date, -opponent);
    return opponent != game.gamChar && game.characters[opponent].charFed > Fed::Legends;
}

/// In this career there is such a mission, and whoever is to be signed exists.
bool MakesSense(const GameState& game, int mission) {
    if (game.gamActive == Career::Wrestler) return mission <= WrestlersMission::last;
    return mission != BookersMission::Outsider || (game.gamTarget > 0 && game.gamTarget <= game.no_chars);
}

}  // namespace

void CheckProgress(GameState& game, bool complete) {
    if (game.gamActive == Career::None) return;
    if (!complete || game.characters[game.gamChar].charFed <= Fed::Legends) return SetAside(game);
    for (int date = game.gamDate; date <= lastWeek; ++date)
        if (!MayBeBooked(game, date)) ResetDate(game, date);
    for (int date = 1; date < game.gamDate; ++date)
        if (game.gamOpponent[date] == game.gamChar) game.gamOpponent[date] = 0;
    if (game.characters[game.eFatality].charFed > Fed::Legends) game.eFatality = 0;
    if (!MakesSense(game, game.gamMission)) game.gamMission = 0;
}
