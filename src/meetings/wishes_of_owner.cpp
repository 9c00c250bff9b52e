/*
 * Decides what the owner of the player's house wants, and otherwise lets people from elsewhere
 * speak. ThinkAsOwner runs its functions in a fixed order over the shared GameState: shows, a
 * death, missions, then the outsiders. The outsiders act only while negTopic is still 0, so they
 * have to stay behind the owner's own functions.
 */
#include "career/dates.h"
#include "career/missions.h"
#include "career/schedule.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "meetings/wishes.h"

using namespace BookersTopic;

namespace {

const FederationRecord& House(const GameState& game) { return game.feds[game.fed]; }
int Champion(const GameState& game) { return House(game).fedChamp[Title::World]; }

/// No special night is planned for it; the year must reach that far.
bool IsUsualWeek(const GameState& game, int weeksAhead) {
    // The end of the year is tested first, which keeps the schedule from being read past lastWeek.
    return game.gamDate + weeksAhead <= lastWeek && game.gamSchedule[game.gamDate + weeksAhead] <= Show::PayPerView;
}

void PlanShows(GameState& game) {
    const int whim = Rnd(game, 0, 20);
    if (whim == 0 && IsUsualWeek(game, 4)) Wish(game, CharityNextMonth);
    // A tour takes three weeks in a row, so one special night among them is enough to prevent it.
    if (whim == 1 && IsUsualWeek(game, 3) && IsUsualWeek(game, 4) && IsUsualWeek(game, 5)) Wish(game, TourNextMonth);
    if (whim == 2 && game.gamSchedule[game.gamDate] > Show::None) WishOneOf(game, NoAudience, NoRopes);
    if (whim == 3 && IsShowWeek(game) && game.random.OneIn(2)) Wish(game, PowerCut);
}

void Mourn(GameState& game) {
    if (game.eFatality > 0) Wish(game, Death);
}

// ---- Missions ----

void Offer(GameState& game, int mission) { Wish(game, MissionTopic::Offered + mission); }

void WantBetterChampion(GameState& game) {
    if (!MayOfferMission(game) || Champion(game) <= 0) return;
    const int whim = Rnd(game, 0, 50);
    const auto& stats = game.characters[Champion(game)].charStat;
    const int fame = stats[Stat::Popularity];
    if (whim >= 9 && whim <= 15 && fame < House(game).fedPop && fame < 90) Offer(game, Stat::Popularity);
    // The whim is itself the number of a stat. If it hits one in which the champion has 75 or
    // less, that stat becomes the mission.
    if (whim >= Stat::Strength && whim <= Stat::Happiness && stats[whim] <= 75) Offer(game, whim);
}

void WantBetterHouse(GameState& game) {
    if (!MayOfferMission(game)) return;
    const int whim = Rnd(game, 0, 20), people = House(game).fedSize;
    // A very small or very large house makes five more whims count. With 50 people, 4 and 6 to 10
    // all ask for fewer; with 40, only 4 does.
    const bool isUrgent = whim >= 6 && whim <= 10;
    if ((whim == 0 && game.gamBank < 1000000) || game.gamBank < 0) Offer(game, BookersMission::Savings);
    if (whim == 1 && House(game).fedPop < 90 && game.fed != game.fedLeader) Offer(game, BookersMission::Ratings);
    if (whim == 2) Offer(game, BookersMission::Outsider);
    if ((whim == 3 && people < 42) || (isUrgent && people <= 30)) Offer(game, BookersMission::MorePeople);
    if ((whim == 4 && people > 36) || (isUrgent && people > 48)) Offer(game, BookersMission::FewerPeople);
    if (CountGender(game, game.fed, Gender::Female) == 0 && game.negTopic == 0) Offer(game, BookersMission::Woman);
}

// ---- People of other houses, when the owner has nothing to say ----

bool IsRival(const GameState& game, int fed) {
    return fed >= 1 && fed <= game.no_feds && fed != game.fed && fed != Fed::School && fed != Fed::Hollywood;
}

void ThinkAsChallenger(GameState& game) {
    if (game.negTopic != 0 || !IsUsualWeek(game, 4)) return;
    // The roll goes far beyond the usual house numbers, which makes guests rare; IsRival must pass
    // before the number is used to find a booker.
    if (const int house = Rnd(game, 0, 120); IsRival(game, house)) Wish(game, Guests, FindBooker(game, house));
}

/// He looks for somebody who takes over his own house. The last member of a house cannot leave it.
void ThinkAsLeaver(GameState& game) {
    if (game.negTopic != 0 || House(game).fedSize <= 1) return;
    const int house = Rnd(game, 0, 200);
    if (!IsRival(game, house)) return;
    Wish(game, Takeover, FindBooker(game, house));
    // The house changes only when the takeover stands. ThinkAsProducer comes next, but with a
    // topic set it stops before it reads the new house.
    if (game.negTopic == Takeover) game.fed = house;
}

void ThinkAsProducer(GameState& game) {
    // Fame brings the producer: a popularity of 90 leaves a range of 0 to 20, one of 30 a range of
    // 0 to 80.
    if (game.negTopic == 0 && Rnd(game, 0, 110 - House(game).fedPop) == 0) Wish(game, Rights, FindBooker(game, Fed::Hollywood));
}

}  // namespace

void ThinkAsOwner(GameState& game) {
    for (const auto think : {PlanShows, Mourn, WantBetterChampion, WantBetterHouse, JudgeMission, ThinkAsChallenger, ThinkAsLeaver, ThinkAsProducer}) think(game);
}
