/*
 * Decides what somebody on the staff wants from the player as booker. ThinkAsStaff draws one
 * member into negChar, gives up if that is the player or the member is not here, and then lets
 * each function test the member's stats, ties, contract and health against a roll of its own.
 * Topics go through Wish into negTopic, while negVariable carries the third person a topic is
 * about and negSetting the place.
 */
#include "career/booking/booking_steps.h"
#include "career/dates.h"
#include "career/missions.h"
#include "career/schedule.h"
#include "career/titles.h"
#include "characters/appearance.h"
#include "characters/relationships.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "meetings/two_who_talk.h"
#include "meetings/wishes.h"

using namespace BookersTopic;

namespace {

int StatOf(const GameState& game, int stat) { return Visitor(game).charStat[stat]; }
int HipsOf(const CharacterRecord& person) { return person.charLimb[CostumeKind::Wrestling][Slot::Hips]; }
bool HoldsTitle(const GameState& game) { return ::HoldsTitle(game, game.negChar); }
bool IsWrestler(const GameState& game) { return Visitor(game).charRole == Role::Wrestler; }
bool IsHurt(const GameState& game) { return Visitor(game).charInjured > Injury::None; }
/// Whoever has signed his terms this week stands by them for as long.
bool HasNewTerms(const GameState& game) { return Visitor(game).gamNegotiated > 0; }
/// Whoever he talks about comes along.
bool BringsTie(const GameState& game, int relation) {
    // The player does not count as the tie, since he sits in the meeting already.
    const int other = TieOf(Visitor(game), relation);
    return other != game.gamChar && IsHere(game, other);
}
bool IsOutOfShape(const GameState& game) { return PhysicalAverage(game, game.negChar) < 80; }

/// The moustache of November is a man's wish.
bool IsTimeForMoustache(const GameState& game) { return GetMonth(game.gamDate) == Month::November && Visitor(game).charGender == Gender::Male; }

void WantChange(GameState& game) {
    const int whim = Rnd(game, 0, 30);
    constexpr int ideas[] = {NewOutfit, NewHair, NewName, Moustache, NewTheme, NewGestures, NewAttacks, NewMoves};
    // The whim is the index into the ideas, so the bound must match their number. Whim 3 gives the
    // moustache, which is dropped outside its month or for a woman.
    if (whim <= 7 && (ideas[whim] != Moustache || IsTimeForMoustache(game))) Wish(game, ideas[whim]);
    if (whim == 8) WishOneOf(game, Heir, IdolsLook);
    if (whim == 9 && !HoldsTitle(game)) Wish(game, OtherRole);
}

/// The better he is, the sooner he speaks for all.
void SpeakForAll(GameState& game) {
    // An average of 90 rolls from 0 to 10, one of 60 from 0 to 40.
    if (Rnd(game, 0, 100 - StatAverage(game, game.negChar, 0)) == 0) Wish(game, Leader);
}

/// It happens to men and women alike.
void ReportHarm(GameState& game) {
    if (Rnd(game, 0, 100) == 0 && game.gamBank > 0) Wish(game, Grievance);
}

void ThinkOfTeam(GameState& game) {
    const int whim = Rnd(game, 0, 30), partner = TieOf(Visitor(game), Relation::Partner);
    // This must come first: the lines below use the partner's number to reach his record.
    if (partner == 0) {
        if (whim == 2 && IsWrestler(game)) Wish(game, NewPartner);
        return;
    }
    if (!BringsTie(game, Relation::Partner)) return;
    if (whim <= 1 && !HoldsTitle(game)) Wish(game, TeamSplit);
    if (whim >= 3 && whim <= 7 && HipsOf(Visitor(game)) != HipsOf(game.characters[partner])) Wish(game, PartnersLook);
}

void ThinkOfManager(GameState& game) {
    const int whim = Rnd(game, 0, 30);
    const bool bringsManager = BringsTie(game, Relation::Manager);
    if (whim == 0 && bringsManager) Wish(game, DropManager);
    if (whim == 1 && bringsManager) Wish(game, ManagerStops);
    if (whim == 2 && TieOf(Visitor(game), Relation::Manager) == 0 && IsWrestler(game)) Wish(game, NewManager);
}

void FeelTired(GameState& game) {
    // A poor attitude narrows the roll, so the low whims come up more often: 90 gives 0 to 20, 45
    // gives 0 to 5.
    const int whim = Rnd(game, 0, (StatOf(game, Stat::Attitude) - 30) / 3);
    const bool isWorn = Visitor(game).charHealth < 50 && !IsHurt(game);
    if (whim == 0 && isWorn) Wish(game, Exhausted);
    if (whim == 1 && isWorn) Wish(game, Painkillers);
    // A whim of 3 counts only for somebody who is in training; whim 2 is enough for anybody out of
    // shape.
    if ((whim == 2 || (whim == 3 && Visitor(game).charTraining > 0)) && IsOutOfShape(game)) Wish(game, TiredOfGym);
}

void FeelPain(GameState& game) {
    if (!IsHurt(game)) return;
    const int whim = Rnd(game, 0, 5);
    // With a week or less to go, the injury is no longer worth a talk.
    if (whim == 0 && Visitor(game).charInjuryTime > 1) Wish(game, LongInjury);
    if (whim == 1 && IsOutOfShape(game)) Wish(game, LostStat);
}

void NeedMoney(GameState& game) {
    const int whim = Rnd(game, 0, StatOf(game, Stat::Attitude) - 30);
    if (game.gamBank <= 0) return;
    // A champion asks for recognition on whim 1 as well as on 0, but either way only in a week
    // with a show.
    if (IsShowWeek(game) && (whim == 0 || (whim <= 1 && HoldsTitle(game)))) Wish(game, Recognition);
    if (whim == 2) Wish(game, Bail);
    if (whim == 3 && IsShowWeek(game) && !IsStripped(Visitor(game))) Wish(game, StolenClothes);
}

void WantOut(GameState& game) {
    // An unhappy member rolls in a smaller range, 0 to 10 at a happiness of 40 against 0 to 50 at
    // 80. Champions, new signings and those about to run out of contract stay quiet.
    if (Rnd(game, 0, StatOf(game, Stat::Happiness) - 30) == 0 && Visitor(game).charContract > 1 && !HoldsTitle(game) && !HasNewTerms(game)) Wish(game, WantsToLeave);
}

/// With somebody else of the house he compares himself.
void LookAtOthers(GameState& game) {
    const int other = game.negVariable = DrawMember(game, game.fed);
    if (other == game.gamChar || other == game.negChar) return;
    const CharacterRecord& envied = game.characters[other];
    const int whim = Rnd(game, -1, (StatOf(game, Stat::Attitude) - 30) / 2);
    // A quarrel needs no whim, only a rivalry, a free topic and the other man here. It stands
    // above the check on new terms because it is not about the contract.
    if (FindRivalry(game, game.negChar, other, 1) && game.negTopic == 0 && IsHere(game, other)) Wish(game, Quarrel);
    if (HasNewTerms(game)) return;
    // The roll starts at -1, so that both -1 and 0 lead to envy over salary.
    if (whim <= 0 && envied.charSalary > Visitor(game).charSalary) Wish(game, PayEnvy);
    // The whim is the number of a clause, and added to PayEnvy it gives the topic for that clause.
    // He complains only if the other man's terms are better there.
    if (whim >= Clause::CreativeControl && whim <= Clause::HealthCover && envied.charClause[whim] > Visitor(game).charClause[whim]) Wish(game, PayEnvy + whim);
}

/// Of another house, with a sum for somebody whose contract still runs.
int DrawBidder(GameState& game) {
    // The number of tries is bounded, so a world without a suitable booker ends in 0 instead of an
    // endless loop.
    for (int tries = 0; tries < mostTries; ++tries) {
        const int bidder = FindBooker(game, Rnd(game, 1, game.no_feds));
        if (bidder > 0 && bidder != game.feds[game.fed].fedBooker && bidder != game.feds[Fed::School].fedBooker) return bidder;
    }
    return 0;
}

void AttractBid(GameState& game) {
    const int weeks = Visitor(game).charContract, wanted = game.negChar;
    // While the mission asks for fewer people, the roll is halved and bids come sooner: 20 weeks
    // of contract give 0 to 10 instead of 0 to 20.
    const int whim = Rnd(game, 0, game.gamMission == BookersMission::FewerPeople ? weeks / 2 : weeks);
    if (whim != 0 || weeks < 4 || game.negTopic != 0) return;
    Wish(game, RivalBid, DrawBidder(game));
    if (game.negTopic != RivalBid) return;
    // The member was kept in wanted before the bidder was handed to Wish; he now becomes the
    // person the bid is about. Both lines wait until the topic is known to stand.
    game.negVariable = wanted;
    game.negSetting = MeetingPlace::Office;
}

}  // namespace

void ThinkAsStaff(GameState& game) {
    game.negChar = DrawMember(game, game.fed);
    if (game.negChar == game.gamChar || !IsHere(game, game.negChar)) return;
    // AttractBid comes last because it speaks only when nobody before it has set a topic.
    for (const auto think : {WantChange, SpeakForAll, ReportHarm, ThinkOfTeam, ThinkOfManager, FeelTired, FeelPain, NeedMoney, WantOut, LookAtOthers, AttractBid}) think(game);
    if (game.negTopic == Bail) game.negSetting = MeetingPlace::PoliceStation;
}
