/*
 * Finds whom the player talks to about a contract, and leaves that person in negChar. A player who
 * books gets a queue: his own people whose contracts have run out, then perhaps an outsider and a
 * friend of one of his wrestlers. The first is taken here, and CloseDeal works through the others
 * after each talk. A player who wrestles gets one booker at most. With nobody to talk to, the week
 * goes on to its other meetings.
 */
#include "contracts/contract_offers.h"

#include <algorithm>

#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "career/missions.h"
#include "career/records.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "meetings/meeting_topics.h"
#include "meetings/meetings.h"

namespace {

int TieOf(const GameState& game, int character, int relation) { return game.characters[character].charRelationship[relation]; }

/// He is in a house that could use the player, or the player him.
bool IsElsewhere(const GameState& game, int character) {
    const int house = game.characters[character].charFed;
    return house > Fed::Legends && house != PlayersHouse(game);
}

// ---- Who wants a wrestler ----

/// The better he is, and the sooner he is free, the more often somebody asks.
int RangeOfOffers(GameState& game) {
    constexpr int oftenest = 10;
    const CharacterRecord& player = game.characters[game.gamChar];
    // A small range means many offers, as FindOffer draws from 0 up to it and only a house number
    // counts. An average of 70 gives 40; a last result below 1 makes that 80, and ten weeks left
    // on the contract make it 800.
    int range = 110 - StatAverage(game, game.gamChar, 1);
    if (LastResult(game) < 1) range *= 2;
    if (player.charContract > 0) range *= player.charContract;
    if (player.charInjuryTime > 0) range *= player.charInjuryTime;
    if (player.charFed == Fed::School && player.charRelationship[Relation::Manager] > 0) range = Whole(range * 0.75);
    if (game.gamMission == WrestlersMission::LeaveSchool) range /= 2;
    // The floor keeps the range above the nine house numbers, however good he is.
    return std::max(range, oftenest);
}

/// The school and his own house are not moved by friends.
int BookerOfFriend(const GameState& game, int person) {
    // As in the functions below, 0 stands for nobody.
    if (person <= 0 || !IsElsewhere(game, person) || game.characters[person].charFed == Fed::School) return 0;
    return FindBooker(game, game.characters[person].charFed);
}

int BookerOfBeaten(GameState& game) {
    // Looks at the date before this one, and only if there was one. Only a result above 0 counts
    // as beating the opponent.
    const int before = game.gamDate - 1, beaten = game.gamDate > 1 && game.gamResult[before] > 0 ? game.gamOpponent[before] : 0;
    if (beaten <= 0) return 0;
    const int house = game.characters[beaten].House(), home = PlayersHouse(game);
    if (house == home || house == Fed::School) return 0;
    // Who is still in the school gets a second chance by the toss of a coin.
    const bool impresses = Rnd(game, 0, 4) == 0 || (home == Fed::School && game.random.OneIn(2));
    return impresses ? FindBooker(game, house) : 0;
}

bool IsSerious(const GameState& game, int booker) {
    const int home = PlayersHouse(game), house = game.characters[booker].charFed;
    if (house == Fed::Legends || booker == game.feds[Fed::School].fedBooker) return false;
    if (booker == game.feds[Fed::Hollywood].fedBooker && home == Fed::School) return false;
    if (TieOf(game, booker, Relation::RealEnemy) == game.gamChar) return false;
    // His own booker has nothing to offer while the contract still runs.
    return booker != game.feds[home].fedBooker || game.characters[game.gamChar].charContract <= 0;
}

int FindOffer(GameState& game) {
    constexpr int houses = 9;
    int offer = 0;
    // A later find replaces an earlier one, but 0 never does. The order of the calls is therefore
    // their rank: a house by chance, his friend, somebody who calls him a friend, and the house of
    // the one he has beaten.
    const auto takes = [&](int booker) { if (booker > 0) offer = booker; };
    const int range = RangeOfOffers(game);
    Trace(game, "Finding contract offers (chance=" + std::to_string(range) + ")");
    const int house = Rnd(game, 0, range);
    if (house >= 1 && house <= houses && house != Fed::School) takes(FindBooker(game, house));
    const int friendOfHis = BookerOfFriend(game, TieOf(game, game.gamChar, Relation::RealFriend));
    if (friendOfHis > 0 && Rnd(game, 0, 10) == 0) takes(friendOfHis);
    const int admirer = Rnd(game, 1, game.no_chars);
    if (TieOf(game, admirer, Relation::RealFriend) == game.gamChar) takes(BookerOfFriend(game, admirer));
    takes(BookerOfBeaten(game));
    // Only the last find is weighed. If it is turned down, the earlier ones are not taken up
    // again.
    if (offer > 0 && !IsSerious(game, offer)) offer = 0;
    const int home = PlayersHouse(game);
    // Comes after that check and goes before everything else: once his contract has run out, his
    // own house talks to him first, unless it is the school.
    if (home != Fed::School && game.characters[game.gamChar].charContract <= 0) takes(FindBooker(game, home));
    return offer;
}

// ---- Whom a booker has to talk to ----

/// Once a week is enough for everybody, also for those who would come for two reasons.
void Queue(GameState& game, int character, int topic) {
    // The queue shows who is waiting now, gamNegotiated who has had his talk, and either one keeps
    // him out.
    const bool waits = std::ranges::any_of(game.renewals, [&](const Renewal& renewal) { return renewal.negRenewChar == character; });
    if (!waits && game.characters[character].gamNegotiated == 0) game.renewals.push_back({character, topic});
}

void QueueRenewals(GameState& game) {
    const FederationRecord& house = game.feds[game.fed];
    // In these two houses nobody is asked to renew.
    if (house.id == Fed::School || house.id == Fed::Hollywood) return;
    // Place 0 of a roster is not a member. The player himself is left out.
    for (int place = 1; place <= house.fedSize; ++place)
        if (const int member = house.fedRoster[place]; member != game.gamChar && game.characters[member].charContract <= 0) Queue(game, member, ContractTopic::Renewal);
}

/// He neither runs his house, nor owns the player's, nor is the last of his own.
bool MayChangeHouse(const GameState& game, int character) {
    if (!IsElsewhere(game, character)) return false;
    const FederationRecord& house = game.feds[game.characters[character].charFed];
    return house.fedBooker != character && game.feds[game.fed].fedOwner != character && house.fedSize > 1;
}

void QueueOutsider(GameState& game) {
    // Drawn from five times as many numbers as there are people: with 200 of them, anything from
    // 201 to 1000 means nobody comes this time.
    const int somebody = Rnd(game, 1, 5 * game.no_chars);
    if (somebody > game.no_chars || !MayChangeHouse(game, somebody)) return;
    const CharacterRecord& outsider = game.characters[somebody];
    // Enmity on either side is enough to rule him out.
    if (TieOf(game, somebody, Relation::RealEnemy) == game.gamChar || TieOf(game, game.gamChar, Relation::RealEnemy) == somebody) return;
    // Who is in the school or has at most one week left comes without a toss; for others a coin
    // decides.
    if (outsider.charFed == Fed::School || outsider.charContract <= 1 || game.random.OneIn(2)) Queue(game, somebody, ContractTopic::Approach);
}

void QueueFriend(GameState& game) {
    constexpr int month = 4;
    const int member = DrawMember(game, game.fed), other = TieOf(game, member, Relation::RealFriend);
    if (member == game.gamChar || other <= 0 || other == game.gamChar || !MayChangeHouse(game, other)) return;
    // With 3 weeks left the division gives 0 and he comes for certain; with 20 it is a draw from 0
    // to 5, and only 0 brings him.
    if (Rnd(game, 0, game.characters[other].charContract / month) == 0) Queue(game, other, ContractTopic::ApproachThroughFriend);
}

void FindRenewals(GameState& game) {
    // Must be set first, as the three searches below go by game.fed.
    game.fed = PlayersHouse(game);
    game.renewals.clear();
    QueueRenewals(game);
    QueueOutsider(game);
    QueueFriend(game);
    if (game.renewals.empty()) return;
    game.negChar = game.renewals.front().negRenewChar;
    game.negTopic = game.renewals.front().negRenewTopic;
    // Emptied but not removed; TakeNextRenewal passes over such entries.
    game.renewals.front().negRenewChar = 0;
}

}  // namespace

void FindContractOffers(GameState& game) {
    // Cleared first, because a number left from an earlier talk would look like a find below.
    game.negChar = game.negTopic = 0;
    game.negSetting = MeetingPlace::Office;
    game.negView = 0;
    if (Books(game)) FindRenewals(game);
    else game.negChar = FindOffer(game);
    if (game.negChar > 0) {
        game.screen = Screen::Negotiations;
        return;
    }
    // The same step that ChooseNext takes when its queue is used up.
    game.gamMeetings += 1;
    FindMeetings(game);
}
