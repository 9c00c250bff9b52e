/*
 * Writes the career to the "Progress" store and reads it back. Tables of key, field and range
 * drive both directions for single numbers and weekly lists, while the ForEach functions do the
 * same for lists of other types. Loading takes each number only if it is within its range, reads
 * the other lists as they are and corrects them afterwards, and at last looks at each week for
 * values that do not fit. Saving goes through Update, which changes some keys and leaves the rest
 * of the store alone. SaveGame puts people, rosters and career between one beginning and one
 * finish.
 */
#include "career/progress.h"

#include <algorithm>

#include "career/career.h"
#include "career/dates.h"
#include "career/missions.h"
#include "characters/people_store.h"
#include "core/game_state.h"
#include "core/stores.h"
#include "core/trace.h"
#include "match/gimmick_ids.h"
#include "promos/speech_ids.h"

namespace {

constexpr const char* storeName = "Progress";
// The limit for money is just below the largest 32-bit int, 2,147,483,647.
constexpr int mostMoney = 2'000'000'000, mostPoints = 100'000, people = 350;

// A number with the name it is stored under and the range it may have, both ends included. The
// member pointer lets one loop load or save all of them.
struct SavedValue {
    const char* key;
    int GameState::*field;
    int min, max;
};
// A new number needs only a row here to be saved, loaded and checked. The key is what older saves
// know it by, so changing it would lose their value.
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
    {"gamMission", &GameState::gamMission, 0, BookersMission::last},
    {"gamTarget", &GameState::gamTarget, -mostMoney, mostMoney},
    {"gamDeadline", &GameState::gamDeadline, 0, lastWeek},
    {"gamAttendance", &GameState::gamAttendance, 0, 1'000'000},
    {"gamTicket", &GameState::gamTicket, 9, 15},
    {"gamBlackOut", &GameState::gamBlackOut, 0, 1},
};

// The same for a list with a number for each week; the range holds for every week of it.
struct SavedWeeks {
    const char* key;
    ByWeek<int> GameState::*field;
    int min, max;
};
constexpr SavedWeeks savedWeeks[] = {
    {"gamSchedule", &GameState::gamSchedule, Show::None, Show::Injured},
    {"gamMatchSize", &GameState::gamMatchSize, 0, 50},
    {"gamGimmick", &GameState::gamGimmick, Gimmick::None, Gimmick::FullTheme},
    {"gamPromo", &GameState::gamPromo, 0, 400},
    {"gamPromoPerspective", &GameState::gamPromoPerspective, -people, people},
    {"gamPromoVariable", &GameState::gamPromoVariable, -1, people},
    {"gamOpponent", &GameState::gamOpponent, -9, people},
    {"gamResult", &GameState::gamResult, -1, mostPoints},
    {"gamDraw", &GameState::gamDraw, 0, mostMoney},
    {"gamCity", &GameState::gamCity, 0, 15},
    {"gamBestMatchScore", &GameState::gamBestMatchScore, 0, mostPoints},
    {"gamBestMatchChar", &GameState::gamBestMatchChar, 0, people},
};

// ---- Lists: the career's own, the booker's television, tonight's matches ----

template <class Act>
void ForEachCareerList(Act act) {
    // Loading and saving both walk through this list, so their keys cannot differ. The fields are
    // of different types, which is why act has to take any member pointer.
    act("gamMatch", &GameState::gamMatch);
    act("gamBestMatchDescribe", &GameState::gamBestMatchDescribe);
    act("gamArena", &GameState::gamArena);
    act("gamRights", &GameState::gamRights);
    act("gamHeard", &GameState::gamHeard);
}

template <class Act>
void ForEachChart(Act act) {
    act("showName", &GameState::showName);
    act("showPop", &GameState::showPop);
    act("showRanked", &GameState::showRanked);
}

// Kept apart from the career's lists, because only a booker's save writes these, together with
// gamSegments.
template <class Act>
void ForEachSegmentList(Act act) {
    act("segScore", &GameState::segScore);
    act("segHardcore", &GameState::segHardcore);
    act("segChar", &GameState::segChar);
    act("segDescription", &GameState::segDescription);
}

template <class List, class Value>
void KeepAll(List& list, Value min, Value max, Value otherwise) {
    // A value out of range is replaced, not moved to the nearest bound: a popularity of 140
    // becomes 75, not 100.
    for (auto& value : list.values)
        if (value < min || value > max) value = otherwise;
}

/// No list names anybody or anything that does not exist.
void KeepLists(GameState& game) {
    // The cast gives all three bounds one type, as KeepAll takes a single Value for them.
    KeepAll(game.gamMatch, -1, int(Preset::last), -1);
    KeepAll(game.gamRights, 0, mostMoney, 0);
    KeepAll(game.showPop, 0.0, 100.0, 75.0);
    KeepAll(game.showRanked, 0, TVChart::no_shows, 0);
    KeepAll(game.segScore, 0, mostPoints, 0);
    KeepAll(game.segHardcore, 0.0, 1e6, 0.0);
    KeepAll(game.segChar, 0, people, 0);
    constexpr struct { int min, max; } look[] = {{1, 14}, {0, 3}, {0, 1}, {0, 1}, {-1, 11}, {0, 6}, {1, 16}, {0, 5}};
    // Parts count from 1 and the table from 0. Here the nearest bound is taken: 20 for part 1
    // becomes 14, and 0 becomes 1.
    for (int part = 1; part <= 8; ++part) game.gamArena[part] = std::clamp(game.gamArena[part], look[part - 1].min, look[part - 1].max);
}

/// Most speeches name a person; some an injury, a house or an answer.
bool SuitsSpeech(int promo, int variable) {
    // Ranges of speeches whose variable is no person, each with the values it allows. The answers
    // alone may be -1.
    constexpr struct { int first, last, min, max; } others[] = {
        {SpeechId::ReturnFromInjury, SpeechId::ReturnFromInjury, Injury::None, Injury::Leg},
        {SpeechId::NotWelcome, SpeechId::NotWelcome, Fed::Legends, Fed::IronWill},
        {SpeechId::BribeOpponent, SpeechId::Wager, -1, 1}};
    for (const auto& speech : others)
        if (promo >= speech.first && promo <= speech.last) return variable >= speech.min && variable <= speech.max;
    // A person needs only the lower bound here, as the table has already refused numbers above the
    // last of the people.
    return variable >= 0;
}

// The tables check only the two ends of a range; this clears what lies in the gaps between valid
// values. It runs once all weeks are read, since a variable can be judged only beside its speech.
void KeepWeek(GameState& game, int date) {
    if (!SuitsSpeech(game.gamPromo[date], game.gamPromoVariable[date])) game.gamPromoVariable[date] = 0;
    if (game.gamSchedule[date] > Show::Memorial && game.gamSchedule[date] < Show::Injured) game.gamSchedule[date] = Show::None;
    if (game.gamGimmick[date] > Gimmick::Disco && game.gamGimmick[date] < Gimmick::FurnitureTheme) game.gamGimmick[date] = Gimmick::None;
    // A match of one cannot be, and 0 leaves the size open.
    if (game.gamMatchSize[date] == 1) game.gamMatchSize[date] = 0;
}

void ReadWeeks(GameState& game, const Store& store, const SavedWeeks& saved) {
    // Read into a copy, so that one bad week does not spoil the list: the good weeks are taken
    // over, and a bad one keeps the value the game has.
    ByWeek<int> weeks = game.*saved.field;
    store.Get(saved.key, weeks);
    for (int week = 1; week <= lastWeek; ++week)
        if (weeks[week] >= saved.min && weeks[week] <= saved.max) (game.*saved.field)[week] = weeks[week];
}

// Loads the store before writing to it, as saving replaces it whole. Keys that this write does not
// touch, such as the charts while only the card is saved, stay as they were.
template <class Write>
void Update(GameState& game, Write write) {
    Store store;
    LoadStore(game, storeName, store);
    write(store);
    SaveStore(game, storeName, store);
}

/// Of the booker's television.
void SaveCharts(GameState& game) {
    Trace(game, "Saving charts");
    Update(game, [&](Store& store) { ForEachChart([&](const char* key, auto field) { store.Set(key, game.*field); }); });
}

/// How tonight's matches went.
void SaveCard(GameState& game) {
    Trace(game, "Saving card");
    Update(game, [&](Store& store) {
        store.Set("gamSegments", game.gamSegments);
        ForEachSegmentList([&](const char* key, auto field) { store.Set(key, game.*field); });
    });
}

}  // namespace

void LoadProgress(GameState& game) {
    Trace(game, "Loading progress");
    Store store;
    LoadStore(game, storeName, store);
    for (const SavedValue& saved : savedValues) {
        // Begins with the present value, which stays if the key is missing or its number is out of
        // range.
        int value = game.*saved.field;
        if (store.Get(saved.key, value) && value >= saved.min && value <= saved.max) game.*saved.field = value;
    }
    // Stands after the loop because it compares with the gamYear just read. Without a start year,
    // or with one still to come, the career counts as begun in the present year.
    if (!store.Has("gamStartYear") || game.gamStartYear > game.gamYear) game.gamStartYear = game.gamYear;
    for (const SavedWeeks& saved : savedWeeks) ReadWeeks(game, store, saved);
    const auto read = [&](const char* key, auto field) { store.Get(key, game.*field); };
    ForEachCareerList(read);
    store.Get("gamSegments", game.gamSegments);
    // Not more segments than segScore has room for, whatever the store says.
    game.gamSegments = std::clamp(game.gamSegments, 0, game.segScore.last);
    ForEachSegmentList(read);
    ForEachChart(read);
    // The lists above were read unchecked, so this has to come before anything uses their values
    // as an index.
    KeepLists(game);
    for (int date = 1; date <= lastWeek; ++date) KeepWeek(game, date);
}

void SaveProgress(GameState& game) {
    Trace(game, "Saving progress");
    Update(game, [&](Store& store) {
        for (const SavedValue& saved : savedValues) store.Set(saved.key, game.*saved.field);
        for (const SavedWeeks& saved : savedWeeks) store.Set(saved.key, game.*saved.field);
        ForEachCareerList([&](const char* key, auto field) { store.Set(key, game.*field); });
    });
    // Charts and card belong to a booker only. Each goes through an Update of its own, on top of
    // what was just written.
    if (!Books(game)) return;
    SaveCharts(game);
    SaveCard(game);
}

bool SaveGame(GameState& game) {
    // With saving turned off there is nothing that could fail, so it counts as a success.
    if (game.optRestore <= 0) return true;
    BeginSaving(game);
    SaveDeviceChars(game, 0);
    SaveDeviceRosters(game);
    SaveProgress(game);
    // The answer for all three saves comes from here alone, so nothing may be saved outside this
    // pair of calls.
    return FinishSaving(game);
}
