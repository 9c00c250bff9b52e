/*
 * Sets up a new career over the running world and can take it back. GenerateCareer first undoes an
 * earlier attempt, copies career, people, houses and arena into worldBefore, and then resets them
 * step by step. KeepCareer throws that copy away, which makes the new career final, while
 * DropCareer writes it back and leaves only what was edited of the chosen character.
 * LayCareerAside stores the career alone, for the time before anything is generated. Whether
 * worldBefore is there, and whether it has a world in it, is the state that all of them share.
 */
#include "career/new_career.h"

#include <algorithm>
#include <optional>

#include "arena/arena_look.h"
#include "career/dates.h"
#include "career/device_clock.h"
#include "career/schedule.h"
#include "career/show_card.h"
#include "career/tv_charts.h"
#include "characters/character_rules.h"
#include "characters/people_store.h"
#include "characters/stats.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "promos/speech_ids.h"

namespace {

// What the start of a career changes outside CareerState. Whatever else it comes to change has to
// be added here and in PutWorldBack, or it would outlast a dropped career.
struct World {
    decltype(GameState::characters) characters;
    decltype(GameState::feds) feds;
    ArenaRecord arena;
    int fed, fedLeader, fedOldLeader, fedLoser, fedOldLoser;
};

}  // namespace

/// What the player comes back to when he does not begin another career.
struct WorldBeforeCareer {
    CareerState career;
    std::optional<World> world;  ///< once another career was generated over it
};

namespace {

// GameState is handed over where a CareerState and an ArenaRecord are wanted, so only those parts
// of it are copied.
void RememberWorld(GameState& game) {
    game.worldBefore = std::make_shared<WorldBeforeCareer>(WorldBeforeCareer{
        game, World{game.characters, game.feds, game, game.fed, game.fedLeader, game.fedOldLeader, game.fedLoser, game.fedOldLoser}});
}

// ---- The player ----

void PreparePlayer(GameState& game) {
    CharacterRecord& player = game.characters[game.gamChar];
    player.charRole = game.gamMode == Career::Booker ? Role::Manager : Role::Wrestler;
    // Comes before StartCalendar and StartHouses, which both read his house: the one for the
    // speech of the first day, the other for game.fed and the arena.
    if (game.gamMode == Career::Wrestler && player.charFed == Fed::Hollywood) MoveChar(game, player.id, Fed::School);
    player.charArrived = 1;
    player.charProp = player.charEditBlock = player.charPeaked = 0;
    player.charWorth = CalculateWorth(game, player.id);
    player.charHealth = 100;
    player.charInjured = player.charInjuryTime = player.charVacant = player.charTraining = 0;
}

void StartRecord(GameState& game) {
    game.gamBank = game.gamMode == Career::Booker ? 250'000 : 10'000;
    game.gamBankMilestone = game.gamCostumeChanges = 0;
    // Taken from a fresh record, so that the default stands in one place only.
    game.gamManagerCut = CareerRecord{}.gamManagerCut;
    game.gamRights = {};
    game.gamHeard.clear();
    // Has to be set before StartCalendar, which books the first show in the week of gamDate.
    game.gamDate = GetDate(GetRealMonth(game), GetRealWeek(game));
    game.gamYear = game.gamStartYear = GetRealYear(game);
}

/// A wrestler is booked for the very week in which he comes.
void StartCalendar(GameState& game) {
    ResetSchedule(game, 1);
    if (game.gamMode == Career::Wrestler) {
        game.gamSchedule[game.gamDate] = Show::Taping;
        game.gamMatch[game.gamDate] = Preset::OneOnOne;
        const bool learns = game.characters[game.gamChar].charFed == Fed::School;
        if (learns) game.gamPromo[game.gamDate] = Rnd(game, SpeechId::FirstDayAtSchool, SpeechId::NewKid);
    }
    game.gamMission = game.gamTarget = game.gamDeadline = 0;
    game.gamMeetings = 4;
}

// ---- The business ----

/// To the player's career, or for good.
bool HasGone(const GameState& game, int character) { return character == game.gamChar || (character > 0 && game.characters[character].charFed <= Fed::Legends); }

/// A house that is booked by the player, or by nobody any more, gets its owner back at the desk; if he has gone, too, somebody of its own.
void ReturnToOwner(GameState& game, FederationRecord& house) {
    // Booker 0 is nobody, so such a house is always given one below if it can be.
    if (house.fedBooker > 0 && !HasGone(game, house.fedBooker)) return;
    // The owner comes first, then the first name on the roster, which counts from 1. With the
    // owner gone and the roster empty it is 0, and the desk stays vacant.
    const int successor = !HasGone(game, house.fedOwner) ? house.fedOwner : house.fedSize > 0 ? house.fedRoster[1] : 0;
    MoveChar(game, successor, house.id);
    house.fedBooker = successor;
}

void StartHouses(GameState& game) {
    game.fed = game.characters[game.gamChar].charFed;
    GenerateArena(game, game.fed);
    game.arenaSetup = 1;
    game.gamBlackOut = 0;
    game.fedLeader = FindTopFed(game);
    game.fedLoser = FindWorstFed(game);
    for (FederationRecord& house : game.feds) {
        house.fedPolicy = Policy::None;
        house.fedBannedMove = 0;
        ReturnToOwner(game, house);
        // Starts level with the present popularity, so that no house begins with a rise or a fall.
        house.fedOldPop = house.fedPop;
    }
    game.gamTicket = 12;
}

/// Most are fit; a few are hurt, or away.
void DrawCondition(GameState& game, CharacterRecord& person) {
    // The draw goes to 200 and is cut at 100, so about half of them are in full health: 150
    // becomes 100, while 40 stays 40.
    person.charHealth = std::min(Rnd(game, 0, 200), 100);
    // One draw decides both, 0 for an injury and 1 for an absence, so nobody is given the two at
    // once.
    const int misfortune = Rnd(game, 0, 50);
    if (misfortune == 0) {
        person.charInjured = Rnd(game, Injury::Head, Injury::Leg);
        person.charInjuryTime = Rnd(game, 1, 4);
        person.charHealth = 0;
    }
    if (misfortune == 1) person.charVacant = Rnd(game, 1, 4);
}

void StartPerson(GameState& game, CharacterRecord& person) {
    person.charHealth = 100;
    person.charInjured = person.charInjuryTime = person.charWorked = person.charTraining = person.charVacant = person.gamNegotiated = 0;
    person.charArrived = 1;
    person.charDebut = 0;
    if (person.charPeaked > person.charAge) person.charPeaked = 0;  // in the career before this one, and he is young again
    person.charOldFed = person.charFed;
    // The player is left out: he begins in full health, and his contract is not drawn here.
    if (person.id != game.gamChar) {
        DrawCondition(game, person);
        GenerateContract(game, person.id);
        // Only a contract that runs is drawn anew; one of 0 stays as it was generated.
        if (person.charContract > 0) person.charContract = Rnd(game, 0, 48);
    }
    // Others forget their tie to the player, while the ties among themselves remain.
    for (int& tie : person.charRelationship.values)
        if (tie == game.gamChar) tie = 0;
    ResetOldStats(person);
}

void StartShows(GameState& game) {
    if (game.gamMode != Career::Booker) return;
    ResetCard(game);
    // Drawn before the listings and the ranking are made, so that both find the new values.
    for (int show = 1; show <= TVChart::no_shows; ++show) game.showPop[show] = Rnd(game, 70, 90);
    UpdateTVListings(game);
    RankTVShows(game);
}

/// What the player made of somebody before he went back. What the start gave and took goes with it: debut, role, prop and friends.
void KeepWhatWasEdited(GameState& game, const CharacterRecord& edited) {
    CharacterRecord& person = game.characters[edited.id];
    const CharacterRecord was = person, workingCopy = game.characters[0];
    // CopyCharacter works by number, so entry 0 is borrowed to hold the edited record and gets its
    // own contents back afterwards. The caller must pass a copy, not a reference into the
    // characters, as those entries are overwritten here.
    game.characters[0] = edited;
    CopyCharacter(game, 0, person.id);
    game.characters[0] = workingCopy;
    person.charDebut = was.charDebut;
    person.charRole = was.charRole;
    person.charProp = was.charProp;
    person.charRelationship = was.charRelationship;
}

void PutWorldBack(GameState& game, const World& before) {
    // Copied out before the whole list is replaced. gamChar must still be the one who was picked,
    // so DropCareer puts CareerState back only after this.
    const CharacterRecord edited = game.characters[game.gamChar];
    game.characters = before.characters;
    game.feds = before.feds;
    static_cast<ArenaRecord&>(game) = before.arena;
    game.fed = before.fed;
    game.fedLeader = before.fedLeader, game.fedOldLeader = before.fedOldLeader;
    game.fedLoser = before.fedLoser, game.fedOldLoser = before.fedOldLoser;
    KeepWhatWasEdited(game, edited);
}

}  // namespace

void GenerateCareer(GameState& game) {
    Trace(game, "Generating rest of career");
    // DropCareer may bring back the old career together with its gamChar, so the new choice is
    // held here meanwhile.
    const int player = game.gamChar;
    // Undoing the last attempt first makes RememberWorld copy the real old career, and not one
    // that was merely tried.
    DropCareer(game);
    RememberWorld(game);
    game.gamChar = player;
    game.gamActive = game.gamMode;
    PreparePlayer(game);
    StartRecord(game);
    StartCalendar(game);
    StartHouses(game);
    // After StartHouses, so that charOldFed records the houses as they are once the owners are
    // back.
    for (CharacterRecord& person : game.characters) StartPerson(game, person);
    StartShows(game);
    game.gamSaved = 0;
}

// Without the copy DropCareer finds nothing to restore and answers false.
void KeepCareer(GameState& game) { game.worldBefore.reset(); }

void LayCareerAside(GameState& game) {
    // The world stays empty, as people and houses are still untouched; DropCareer then restores
    // the career alone and answers false.
    game.worldBefore = std::make_shared<WorldBeforeCareer>(WorldBeforeCareer{game, {}});
    game.gamActive = Career::None;
}

bool DropCareer(GameState& game) {
    // A second owner keeps the copy alive through the reset below, as the last line still reads
    // it.
    const std::shared_ptr<const WorldBeforeCareer> before = game.worldBefore;
    if (!before) return false;
    if (before->world) PutWorldBack(game, *before->world);
    // The mode just chosen outlives the old career, and GenerateCareer goes on to read it.
    const int mode = game.gamMode;
    static_cast<CareerState&>(game) = before->career;
    game.worldBefore.reset();
    game.gamMode = mode;
    return before->world.has_value();
}

void KeepNewcomer(GameState& game) {
    if (!game.worldBefore || !game.worldBefore->world) return;
    CharacterRecord& person = game.characters[game.gamChar];
    // The entry is exchanged only for the moment of saving: the old record with the edits goes to
    // the device, then the one of the new career returns.
    const CharacterRecord now = person;
    person = game.worldBefore->world->characters[person.id];
    KeepWhatWasEdited(game, now);
    SaveDeviceChars(game, person.id);
    person = now;
}
