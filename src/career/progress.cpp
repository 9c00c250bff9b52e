#include "career/progress.h"

#include <algorithm>

#include "career/dates.h"
#include "core/game_state.h"
#include "core/stores.h"
#include "core/trace.h"

namespace {

constexpr int mostMoney = 2'000'000'000, people = 350;

struct SavedValue {
    const char* key;
    int GameState::*field;
    int min, max;
};
constexpr SavedValue savedValues[] = {
    {"gamActive", &GameState::gamActive, Career::None, Career::Booker},
    {"gamChar", &GameState::gamChar, 1, people},
    {"gamBank", &GameState::gamBank, -mostMoney, mostMoney},
    {"gamBankMilestone", &GameState::gamBankMilestone, 0, mostMoney},
    {"gamManagerCut", &GameState::gamManagerCut, 0, 100},
    {"gamCostumeChanges", &GameState::gamCostumeChanges, 0, mostMoney},
    {"eFatality", &GameState::eFatality, 0, people},
    {"gamDate", &GameState::gamDate, 1, lastWeek},
    {"gamYear", &GameState::gamYear, 1, 9999},
    {"gamStartYear", &GameState::gamStartYear, 1, 9999},
    {"gamMission", &GameState::gamMission, 0, 1000},
    {"gamTarget", &GameState::gamTarget, -mostMoney, mostMoney},
    {"gamDeadline", &GameState::gamDeadline, 0, 2 * lastWeek},
    {"gamAttendance", &GameState::gamAttendance, 0, 1'000'000},
    {"gamTicket", &GameState::gamTicket, 9, 15},
    {"gamBlackOut", &GameState::gamBlackOut, 0, 1},
    {"gamSegments", &GameState::gamSegments, 0, 8},
};

struct SavedWeeks {
    const char* key;
    ByWeek<int> GameState::*field;
    int min, max;
};
constexpr SavedWeeks savedWeeks[] = {
    {"gamSchedule", &GameState::gamSchedule, Show::None, Show::Injured},
    {"gamMatchSize", &GameState::gamMatchSize, 0, 50},
    {"gamGimmick", &GameState::gamGimmick, 0, 103},
    {"gamPromo", &GameState::gamPromo, 0, 400},
    {"gamPromoPerspective", &GameState::gamPromoPerspective, -people, people},
    {"gamPromoVariable", &GameState::gamPromoVariable, -mostMoney, mostMoney},
    {"gamOpponent", &GameState::gamOpponent, -9, people},
    {"gamResult", &GameState::gamResult, -1, mostMoney},
    {"gamDraw", &GameState::gamDraw, 0, mostMoney},
    {"gamCity", &GameState::gamCity, 0, 15},
    {"gamBestMatchScore", &GameState::gamBestMatchScore, 0, mostMoney},
    {"gamBestMatchChar", &GameState::gamBestMatchChar, 0, people},
};

/// The lists that need no other care than a store's own.
template <class Act>
void ForEachList(Act act) {
    act("gamBestMatchDescribe", &GameState::gamBestMatchDescribe);
    act("gamArena", &GameState::gamArena);
    act("gamRights", &GameState::gamRights);
    act("segScore", &GameState::segScore);
    act("segHardcore", &GameState::segHardcore);
    act("segChar", &GameState::segChar);
    act("segDescription", &GameState::segDescription);
    act("showName", &GameState::showName);
    act("showPop", &GameState::showPop);
    act("showRanked", &GameState::showRanked);
}

void ReadWeeks(GameState& game, const Store& store, const SavedWeeks& saved) {
    ByWeek<int> weeks = game.*saved.field;
    store.Get(saved.key, weeks);
    for (int week = 1; week <= lastWeek; ++week)
        if (weeks[week] >= saved.min && weeks[week] <= saved.max) (game.*saved.field)[week] = weeks[week];
}

}  // namespace

void LoadProgress(GameState& game) {
    Trace(game, "Loading progress");
    Store store;
    LoadStore(game, "Progress", store);
    for (const SavedValue& saved : savedValues) {
        int value = game.*saved.field;
        if (store.Get(saved.key, value) && value >= saved.min && value <= saved.max) game.*saved.field = value;
    }
    if (!store.Has("gamStartYear")) game.gamStartYear = game.gamYear;
    for (const SavedWeeks& saved : savedWeeks) ReadWeeks(game, store, saved);
    store.Get("gamMatch", game.gamMatch);
    ForEachList([&](const char* key, auto field) { store.Get(key, game.*field); });
}

void CheckProgress(GameState&) {}

void SaveProgress(GameState& game) {
    Trace(game, "Saving progress");
    Store store;
    LoadStore(game, "Progress", store);
    for (const SavedValue& saved : savedValues) store.Set(saved.key, game.*saved.field);
    for (const SavedWeeks& saved : savedWeeks) store.Set(saved.key, game.*saved.field);
    store.Set("gamMatch", game.gamMatch);
    ForEachList([&](const char* key, auto field) { store.Set(key, game.*field); });
    SaveStore(game, "Progress", store);
}
