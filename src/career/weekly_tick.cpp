/*
 * Moves the whole game on by a week. AdvanceDate turns the calendar, then lets the houses pass
 * their week, then every person, and last prepares the coming show. The order matters: rankings,
 * TV listings and bookers' moods read the popularity that the houses have just received. Within a
 * person's week the steps also build on each other, from healing through rest to training. What
 * the player runs himself is spared the random changes made elsewhere.
 */
#include "career/weekly_tick.h"

#include <algorithm>

#include "arena/arena_look.h"
#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "career/dates.h"
#include "career/gym/training_results.h"
#include "career/schedule.h"
#include "career/show_card.h"
#include "career/tv_charts.h"
#include "characters/relationships.h"
#include "characters/stats.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/exhibition.h"

namespace {

int Drift(GameState& game) { return Rnd(game, -1, 1); }
bool IsPlayer(const GameState& game, const CharacterRecord& person) { return person.id == game.gamChar; }

// The date goes back to 1 before the new schedule is made, since ResetSchedule empties weeks that
// lie before today. It also clears last year's bookings and results.
void TurnDate(GameState& game) {
    game.gamDate += 1;
    if (game.gamDate <= lastWeek) return;
    game.gamDate = 1;
    game.gamYear += 1;
    ResetSchedule(game, 1);
}

// ---- The houses ----

void DriftHouse(GameState& game, FederationRecord& house) {
    if (house.id == Fed::School || house.id == Fed::Hollywood) return;
    if (game.random.OneIn(2)) house.fedPop += Drift(game);
    if (game.random.OneIn(2)) house.fedRep += Drift(game);
    // Houses that drift stay at 65 or more, while the player's own may sink to the 60 allowed in
    // PassWeekInHouse.
    house.fedPop = std::max(house.fedPop, 65);
}

/// What the player books himself changes only by what he does.
void PassWeekInHouse(GameState& game, FederationRecord& house) {
    const bool isPlayers = Books(game) && house.id == PlayersHouse(game);
    // Whoever books a house that is not the player's becomes its owner.
    if (!isPlayers && house.fedBooker > 0) house.fedOwner = house.fedBooker;
    if (!isPlayers) DriftHouse(game, house);
    house.fedPop = std::clamp(house.fedPop, 60, 99);
    house.fedRep = std::clamp(house.fedRep, 50, 99);
}

void RankHouses(GameState& game) {
    // Each old place is saved before the new one is looked up, so a change at the top or bottom
    // can be noticed.
    game.fedOldLeader = game.fedLeader;
    game.fedLeader = FindTopFed(game);
    game.fedOldLoser = game.fedLoser;
    game.fedLoser = FindWorstFed(game);
}

// ---- A person's condition ----

void Heal(CharacterRecord& person) {
    CountDown(person.charInjuryTime);
    if (person.charInjuryTime <= 0) person.charInjured = Injury::None;
}

void Rest(GameState& game, CharacterRecord& person, const FederationRecord& house) {
    person.charOldHealth = person.charHealth;
    // Needs Heal to have run: whoever is healed this week already gains health, and the others are
    // put at 0. With stamina 80 and a draw of 0.5 the gain is 80 * 0.75 = 60.
    if (person.charInjured > Injury::None) person.charHealth = 0;
    else person.charHealth += person.charStat[Stat::Stamina] * (0.5 + game.random.Real() / 2);
    // Train asks for more than 50, so this cap matters there too.
    if (Books(game) && person.id == house.fedBooker) person.charHealth = std::min(person.charHealth, 50.0);
}

void CountPresence(CharacterRecord& person) {
    person.charOldVacant = person.charVacant;
    CountDown(person.charVacant);
    // A contract starts to run only after the first week of presence; someone still on his way
    // keeps its full length.
    if (person.charVacant == 0) person.charArrived += 1;
    if (person.charArrived > 0) CountDown(person.charContract);
}

// ---- A person's ties ----

/// Tag champions are partners.
void PairTagChampions(GameState& game, const FederationRecord& house) {
    const int one = house.fedChamp[Title::TagOne], two = house.fedChamp[Title::TagTwo];
    if (one <= 0 || two <= 0 || one == two) return;
    // Each link is made only if the partner it points to works for this house, so a champion who
    // has left is not tied anew.
    if (game.characters[two].charFed == house.id) game.characters[one].charRelationship[Relation::Partner] = two;
    if (game.characters[one].charFed == house.id) game.characters[two].charRelationship[Relation::Partner] = one;
}

void KeepTies(GameState& game, CharacterRecord& person, const FederationRecord& house) {
    const bool isImpartial = person.charRole == Role::Referee || person.id == game.feds[Fed::School].fedBooker;
    // Ties of the impartial are wiped before the champions are paired and the rest is made
    // consistent, so those steps work on the cleared list.
    if (Wrestles(game) && isImpartial) person.charRelationship = {};
    PairTagChampions(game, house);
    if (Wrestles(game)) ConsistentRelationships(game, person.id, -1);
}

/// A booker is as popular and as happy as his house.
void FollowHouse(CharacterRecord& person, const FederationRecord& house) {
    if (person.id != house.fedBooker) return;
    // One point a week towards the house: at 77 under a popularity of 80 he goes to 78, and at 80
    // he stays.
    for (int stat : {Stat::Popularity, Stat::Happiness}) person.charStat[stat] += (person.charStat[stat] < house.fedPop) - (person.charStat[stat] > house.fedPop);
}

// ---- What happens to those whose week nobody plays ----

bool LivesElsewhere(const GameState& game, const CharacterRecord& person) {
    // Rest leaves the injured at 0, so they are passed over here.
    if (person.charHealth <= 0 || person.charFed == Fed::Hollywood) return false;
    if (Books(game)) return person.charFed != PlayersHouse(game);
    // The opponent is this new week's, as the date has already been turned.
    return !IsPlayer(game, person) && person.id != game.gamOpponent[game.gamDate];
}

void TireElsewhere(GameState& game, CharacterRecord& person) {
    const int stamina = person.charStat[Stat::Stamina];
    const bool isPartner = Wrestles(game) && person.id == game.characters[game.gamChar].charRelationship[Relation::Partner];
    // Replaces what Rest gave. The player's partner gets at least half his stamina, so with 80 he
    // has 40 or more.
    person.charHealth = Rnd(game, isPartner ? stamina / 2 : 0, stamina);
    if (person.charInjured > Injury::None || Rnd(game, 0, 1000) != 0) return;
    person.charInjured = Rnd(game, Injury::Head, Injury::Leg);
    person.charInjuryTime = Rnd(game, 1, 4);
}

/// Whoever has peaked no longer grows stronger.
void ChangeElsewhere(GameState& game, CharacterRecord& person) {
    for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) {
        int& value = person.charStat[stat];
        if (game.random.OneIn(2)) value += Drift(game);
        const bool isPhysical = stat >= Stat::Strength && stat <= Stat::Toughness;
        // charOldStat is the ceiling for one who has peaked: a physical stat may fall, but not
        // rise above it. Popularity and the other stats outside that range still move both ways.
        if (person.charPeaked > 0 && isPhysical) value = std::min(value, person.charOldStat[stat]);
    }
}

// ---- Training ----

/// Only the fit train, and it costs half their strength.
void Train(GameState& game, CharacterRecord& person) {
    constexpr int halfFit = 50;
    int& stat = person.charTraining;
    // Drops the exercise for good when he is away, hurt or with another house; it has to be chosen
    // again afterwards.
    if (person.charVacant > 0 || person.charInjured > Injury::None || person.charFed != PlayersHouse(game)) stat = 0;
    if (!Books(game) || stat <= 0 || person.charHealth <= halfFit) return;
    // Paid before the check for the peak, so whoever has peaked loses the health and gains
    // nothing.
    person.charHealth = halfFit;
    if (person.charPeaked > 0) return;
    person.charStat[stat] += 1;
    TrainingSideEffects(game, person.id, stat);
    person.charStat[Stat::Attitude] += Drift(game);
    person.charStat[Stat::Happiness] += Drift(game);
}

void ShiftWeight(GameState& game, const CharacterRecord& player) {
    constexpr int slim = 85, heavy = 130;
    const int change = Drift(game), width = player.charScale[Slot::Body];
    // Stops a change that leads further from the middle: at width 80 a loss is dropped but a gain
    // passes, and at 135 it is the reverse.
    if ((change < 0 && width < slim) || (change > 0 && width > heavy)) return;
    ChangeWeight(game, player.id, change, 0);
}

void EndPersonsWeek(GameState& game, CharacterRecord& person) {
    CheckStatLimits(person);
    ResetNewStats(person);
    person.gamNegotiated = 0;
    if (Rnd(game, 0, 2) == 0) person.charEditBlock = EditLock::None;
}

// Old values are noted first, so the week's changes can be compared with them. Limits are checked
// at the end, after the steps that add to stats and health.
void PassWeek(GameState& game, CharacterRecord& person) {
    const FederationRecord& house = game.feds[person.House()];
    ResetOldStats(person);
    person.charOldInjured = person.charInjured;
    Heal(person);
    Rest(game, person, house);
    CountPresence(person);
    if (Books(game) && IsPlayer(game, person)) WorkFreely(person);
    KeepTies(game, person, house);
    FollowHouse(person, house);
    if (LivesElsewhere(game, person) && game.random.OneIn(2)) {
        TireElsewhere(game, person);
        ChangeElsewhere(game, person);
    }
    Train(game, person);
    if (Wrestles(game) && IsPlayer(game, person) && game.random.OneIn(2)) ShiftWeight(game, person);
    EndPersonsWeek(game, person);
}

void PrepareShow(GameState& game) {
    // Set before the arena, which is generated for this house.
    game.fed = PlayersHouse(game);
    GenerateArena(game, game.fed);
    game.arenaSetup = Wrestles(game) ? 1 : 0;
    game.gamBlackOut = 0;
    ResetCard(game);
    if (Books(game)) GenerateExhibition(game);
}

}  // namespace

void AdvanceDate(GameState& game) {
    TurnDate(game);
    game.gamCostumeChanges = 0;
    SuggestSpeech(game);
    for (FederationRecord& house : game.feds) PassWeekInHouse(game, house);
    // A policy of the player's house lasts for one week only.
    if (Books(game)) game.feds[PlayersHouse(game)].fedPolicy = Policy::None;
    RankHouses(game);
    UpdateTVListings(game);
    for (CharacterRecord& person : game.characters) PassWeek(game, person);
    PrepareShow(game);
}
