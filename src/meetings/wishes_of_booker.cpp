/*
 * Lets a wrestler's booker think through what he might want to say, one subject after another. The
 * small functions look at such things as the player's fame, health, contract, ties and mission,
 * and most throw a random whim that has to hit before they make a wish. ThinkAsBooker runs them in
 * a fixed order on one shared topic, so the later subjects win. The film producer comes last and
 * speaks only when that topic is still empty.
 */
#include "career/dates.h"
#include "career/missions.h"
#include "career/records.h"
#include "career/schedule.h"
#include "career/titles.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "meetings/two_who_talk.h"
#include "meetings/wishes.h"
#include "promos/speech_ids.h"

using namespace WrestlersTopic;

namespace {

int Fame(const GameState& game) { return Player(game).charStat[Stat::Popularity]; }
int FameOfHouse(const GameState& game) { return game.feds[game.fed].fedPop; }
bool AtSchool(const GameState& game) { return game.fed == Fed::School; }
bool IsHurt(const GameState& game) { return Player(game).charInjured > Injury::None; }
bool HoldsTitle(const GameState& game) { return ::HoldsTitle(game, game.gamChar); }

/// Only men are asked for the moustache of November.
void ThinkOfMoustache(GameState& game) {
    if (game.gamDate == GetDate(Month::November, 1) && game.random.OneIn(2) && Player(game).charGender == Gender::Male) Wish(game, Moustache);
}

void AskAboutOthers(GameState& game) {
    // The more famous, the likelier: at fame 100 two of 21 whims hit, at fame 50 two of 121.
    const int whim = Rnd(game, 0, (110 - Fame(game)) * 2);
    if (whim <= 1 && !AtSchool(game)) WishOneOf(game, Outsider, Colleague);
}

void PlanCareer(GameState& game) {
    const int whim = Rnd(game, 0, 30);
    const auto& ties = Player(game).charRelationship;
    if (whim == 0 && ties[Relation::Manager] == 0) Wish(game, NewManager);
    if (whim == 1 && game.fed <= Fed::School && ties[Relation::Partner] == 0) Wish(game, NewPartner);
    if (whim == 2 && IsShowWeek(game) && !HoldsTitle(game) && Fame(game) < FameOfHouse(game)) Wish(game, LeftOffCard);
    if (whim == 3) Wish(game, Player(game).charHeel == Alignment::Face ? TurnHeel : TurnFace);
}

void PlanShow(GameState& game) {
    if (!IsShowWeek(game)) return;
    const int whim = Rnd(game, 0, 50);
    if (whim == 0 && game.optLighting > 0) Wish(game, PowerCut);
    if (whim == 1) WishOneOf(game, AgainstBullying, DontTryThis);
    if (whim == 2 && game.random.OneIn(2)) Wish(game, ComingOut);
}

/// Who has not won last week is soon too dear.
void CountCosts(GameState& game) {
    // Up to date 1 no earlier result is looked up, and the week before counts as won.
    const bool hasWon = game.gamDate <= 1 || game.gamResult[game.gamDate - 1] > 0;
    // At fame 60 the whim runs to 60 after a win but only to 20 otherwise, which makes a hit about
    // three times as likely.
    const int whim = Rnd(game, 0, hasWon ? Fame(game) : Fame(game) / 3);
    if (Player(game).charContract < 4 || Player(game).charSalary <= 0 || HoldsTitle(game)) return;
    if (whim == 0) Wish(game, PayCut);
    if (whim == 1) Wish(game, Dismissal);
}

/// Whoever is new gets something new.
void ChangeImage(GameState& game) {
    constexpr int ideas[] = {NewOutfit, NewHair, NewName, NewTheme, NewGestures, NewAttacks, NewMoves, OutsidersLook}, last = 7;
    const bool isNew = !AtSchool(game) && Player(game).charArrived == 0;
    const int whim = Rnd(game, -1, isNew ? last : AtSchool(game) ? 60 : 30);
    // A whim of -1 also gives the first idea, so NewOutfit is twice as likely as any other. For a
    // newcomer the range ends at last and some idea is always picked; others get one in 9 of 32
    // cases, at school in 9 of 62.
    if (whim <= last) Wish(game, ideas[std::max(whim, 0)]);
}

void SeeHimTired(GameState& game) {
    const int health = Whole(Player(game).charHealth);
    if (Player(game).charHealth >= 75 || IsHurt(game) || game.gamSchedule[game.gamDate] <= Show::None) return;
    // Health 40 gives two chances in 41 of a day off; below 10 the range stops shrinking, at two
    // in 11.
    const int whim = Rnd(game, 0, std::max(health, 10));
    if (whim <= 1) Wish(game, DayOff);
    if (whim == 2 && !HoldsTitle(game) && Fame(game) < FameOfHouse(game)) Wish(game, LeftOffCard);
}

void SeeHimHurt(GameState& game) {
    if (!IsHurt(game)) return;
    const int whim = Rnd(game, 0, 10);
    if (whim <= 1) WishOneOf(game, WrestleHurt, ForcedToWork);
    // What follows has to be paid for, by the player or by his health cover. The wish to make him
    // work hurt needs no money and stands before this.
    if (game.gamBank <= 0 && Player(game).charClause[Clause::HealthCover] <= 0) return;
    if (whim == 2 && Player(game).charInjuryTime > 1) Wish(game, FasterHealing);
    if (whim == 3 && PhysicalAverage(game, game.gamChar) < 80) Wish(game, Surgery);
}

void HearRumours(GameState& game) {
    if (game.gamPromo[game.gamDate - 1] == SpeechId::DrugScandal && game.random.OneIn(2)) Wish(game, DrugFine);
}

// ---- Missions ----

bool IsBelowPeak(const GameState& game, int stat) {
    const int value = Player(game).charStat[stat];
    return stat <= Stat::Toughness ? Player(game).charPeaked == 0 && value < 80 : value < 75;
}

void OfferMission(GameState& game) {
    if (!MayOfferMission(game) || IsHurt(game) || game.fed == Fed::Hollywood) return;
    // One number from 0 to 100 picks the mission; for stats it is the stat's own number, so each
    // has one chance in 101.
    const int whim = Rnd(game, 0, 100);
    const auto offer = [&](int mission) { Wish(game, MissionTopic::Offered + mission); };
    if (whim == Stat::Popularity && Fame(game) < FameOfHouse(game) - 5) offer(Stat::Popularity);
    if (whim >= Stat::Strength && whim <= Stat::Happiness && IsBelowPeak(game, whim)) offer(whim);
    // Debt calls for savings whatever the whim, and replaces a stat mission offered just above.
    if ((whim == 9 && game.gamBank < 100000 && !AtSchool(game)) || game.gamBank < 0) offer(WrestlersMission::Savings);
    if (whim == 11 && !HoldsTitle(game) && Fame(game) >= FameOfHouse(game) && !AtSchool(game)) offer(WrestlersMission::Title);
    if (whim == 12 && game.gamDate > 4 && MatchRecord(game, 1) < 75) offer(WrestlersMission::Wins);
    if (whim >= 15 && whim <= 20 && AtSchool(game)) offer(WrestlersMission::LeaveSchool);
}

/// Who has nothing to talk about with his booker may interest the film people.
void ThinkAsProducer(GameState& game) {
    if (game.negTopic != 0) return;
    const int whim = Rnd(game, 0, (110 - Fame(game)) * (AtSchool(game) ? 2 : 1)), producer = FindBooker(game, Fed::Hollywood);
    if (whim == 0) Wish(game, Advert, producer);
    if (whim == 1) Wish(game, Rights, producer);
}

}  // namespace

void ThinkAsBooker(GameState& game) {
    // JudgeMission follows OfferMission without a clash: one needs a running mission, the other
    // needs none.
    for (const auto think : {ThinkOfMoustache, AskAboutOthers, PlanCareer, PlanShow, CountCosts, ChangeImage, SeeHimTired, SeeHimHurt, HearRumours, OfferMission, JudgeMission,
                             ThinkAsProducer})
        think(game);
}
