/*
 * Takes the number of somebody the world can do without and makes a new person of it for the house
 * in game.fed. FindPlaceForNewcomer draws candidates and puts them to MayBeReplaced, which turns
 * down whoever holds an office, stands close to the player or is still being talked about. Debut
 * then works on news.who: the old traces go first, then the person is generated, named and moved,
 * and last come the figures for the page. That order matters, as each step builds on the record
 * the one before has left.
 */
#include "news/week/newcomers.h"

#include <algorithm>

#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "career/dates.h"
#include "career/missions.h"
#include "career/records.h"
#include "characters/generation.h"
#include "characters/known_people.h"
#include "characters/names.h"
#include "characters/transfers.h"

namespace {

bool HasOffice(const GameState& game, int character) {
    return std::ranges::any_of(game.feds, [&](const FederationRecord& house) {
        // An owner counts wherever he is, but a booker only while he still belongs to that house.
        return house.fedOwner == character || (house.fedBooker == character && game.characters[character].charFed == house.id);
    });
}

bool IsDearToPlayer(const GameState& game, int character) {
    const auto& ties = game.characters[game.gamChar].charRelationship;
    return character == game.gamChar || character == ties[Relation::Manager] || character == ties[Relation::Partner];
}

/// A memorial show is held for whoever left last.
bool HasMemorial(const GameState& game, int character) {
    if (game.feds[Fed::Legends].fedRoster.back() != character) return false;
    // The search begins with the current week, so a memorial of an earlier week protects nobody.
    for (int date = game.gamDate; date <= lastWeek; ++date)
        if (game.gamSchedule[date] == Show::Memorial) return true;
    return false;
}

/// On a page of this magazine, or in a speech that is booked.
bool IsSpokenOf(const GameState& game, int character) {
    for (int page = 1; page <= game.no_events; ++page)
        if (game.articles[page].eChar[1] == character || game.articles[page].eChar[2] == character) return true;
    for (int date = game.gamDate; date <= lastWeek; ++date)
        if (game.gamPromoVariable[date] == character) return true;
    return false;
}

bool IsNeeded(const GameState& game, int character) {
    const bool isKnownByNumber = character == KnownPerson::GameMaker || character == KnownPerson::Trainer || character == KnownPerson::TrainersReferee;
    return isKnownByNumber || character == game.eFatality || HasOffice(game, character) || IsDearToPlayer(game, character) || HasMemorial(game, character) ||
           IsSpokenOf(game, character);
}

/// People who wrestle for a living are left alone, and no house loses its last member.
bool MayBeReplaced(const GameState& game, int character) {
    const int home = game.characters[character].charFed;
    const bool isIdle = home == Fed::Legends || home == Fed::School || home == Fed::Hollywood;
    if (!isIdle || (Books(game) && home == PlayersHouse(game)) || IsNeeded(game, character)) return false;
    // A house elsewhere must keep one member: with fedSize 1 the answer is no, with 2 it is yes.
    // The house in game.fed may give up its last one, because Debut moves the newcomer in there.
    return home == Fed::Legends || home == game.fed || game.feds[home].fedSize > 1;
}

// ---- Nothing remembers who was there before ----

void GiveUpOffices(GameState& game, int character) {
    for (FederationRecord& house : game.feds) {
        // Former champions are cleared like present ones, or the newcomer would have held a title
        // before he came. Owners are not touched, since HasOffice keeps them from being chosen.
        for (auto* champions : {&house.fedChamp, &house.fedOldChamp})
            for (int& champion : champions->values)
                if (champion == character) champion = 0;
        if (house.fedBooker == character) house.fedBooker = 0;
    }
}

void LeaveCalendar(GameState& game, int character) {
    RemoveOpponent(game, character);
    // Past weeks are cleared as well, because the number lives on and an old best match would
    // otherwise name the newcomer.
    for (int date = 1; date <= lastWeek; ++date)
        for (int* named : {&game.gamOpponent[date], &game.gamBestMatchChar[date]})
            if (*named == character) *named = 0;
}

void Forget(GameState& game, int character) {
    GiveUpOffices(game, character);
    LeaveCalendar(game, character);
    CallOffMission(game, character);
    // Read before Renew replaces the record and put back after it, so that MoveChar later starts
    // from the house he was in.
    const int home = game.characters[character].charFed;
    game.characters.Renew(character).charFed = home;  // his ties are cut as the new one is made
}

/// The page counts up what he can do and what he gets.
void ShowFromNothing(CharacterRecord& person) {
    constexpr int lowest = 50;
    // The generated values must be copied before the current ones are lowered. A generated 70
    // becomes 70 in charNewStat and 50 in charStat, which the page shows as a rise of 20.
    person.charNewStat = person.charStat;
    for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) person.charStat[stat] = lowest;
    person.charNewContract = person.charContract;
    person.charNewSalary = person.charSalary;
    person.charContract = person.charSalary = 0;
}

}  // namespace

int FindPlaceForNewcomer(const News& news) {
    GameState& game = news.game;
    const bool haveSomeLeft = game.feds[Fed::Legends].fedSize > 1;
    const auto draw = [&] { return haveSomeLeft ? DrawMember(game, Fed::Legends) : Rnd(game, 1, game.no_chars); };
    return ChooseOnly(draw, [&](int character) { return MayBeReplaced(game, character); });
}

void Debut(const News& news) {
    GameState& game = news.game;
    Forget(game, news.who);
    GenerateCharacter(game, news.who);
    GiveOwnName(game, news.who);
    MoveChar(game, news.who, game.fed);
    CharacterRecord& person = news.Person();
    person.charOldFed = person.charFed;
    ShowFromNothing(person);
    // Has to follow ShowFromNothing, which would overwrite it with the generated popularity.
    person.charNewStat[Stat::Popularity] = Rnd(game, 55, 65);
}

bool HasJoinedSchool(const News& news) { return news.Person().charFed == Fed::School; }
