/*
 * Judges what the player offers somebody as a booker. Consider looks at loyalty, clauses, lump
 * sum, pay and length in turn and lets later findings write over earlier ones; GivesIn may then
 * turn a last refusal into a yes, and Impossible comes on top with what better terms hardly
 * change. They rest on negPayment and negMax, which GetContractVerdict must have summed up, and on
 * the wishes drawn when the talk was prepared. Moving a check therefore changes which answer is
 * given.
 */
#include "career/titles.h"
#include "contracts/contract_terms.h"
#include "contracts/contract_verdict.h"
#include "core/game_state.h"
#include "core/helpers.h"

/// Somebody judges what the player offers him as a booker. Of several reasons to refuse, the last one found is told.
namespace {

namespace Refusal {
enum : int {
    EnoughForToday = 1, TooBusy, LeftTheBusiness, NeverForYou, YouDontHaveIt, OwnsYourHouse,
    DoesNotCoverBuyOut = 10, TooLittleForShort, TooLittleForLong, NotDazzledByCash, WorthMoreToYou, TooLittleAWeek, SuitsOnlyYou, BuyOutIsNotMine,
    PutItIntoTheWage, WantsShareAtOnce, TooShort, CannotLiveOnIt, Pathetic, NotForFree, EarnsMoreAlready, TooLongForFilms, OnceWorkedForThat,
    TitleCountsForNothing, MoreThanThatLump,
    WantsClause = 30, DeservesClause = 33, NoBenefits = 37,  // the first two plus the clause
    LoyalToTitle = 41, LoyalToFriend, EnemyIsThere, Unhappy, WillNotStepDown, TooBigForYou, DidNotWorkLastTime, OtherProjects
};
}

const CharacterRecord& Him(const GameState& game) { return game.characters[game.negChar]; }
bool IsElsewhere(const GameState& game) { return Him(game).charFed != game.fed; }
int Extra(const GameState& game) { return game.negPayOff - game.negBuyOut; }  ///< what of the sum paid at once is his
// With a negMax of 24000 this takes 48000, and it silences the objections from loyalty, wished
// clauses and length.
bool IsFabulous(const GameState& game) { return game.negPayment >= 2 * game.negMax; }

bool WorksWith(const GameState& game, int relation, int fed) {
    const int other = Him(game).charRelationship[relation];
    return other > 0 && game.characters[other].charFed == fed;
}

// ---- Reasons to stay away ----

int LoveOfHisHouse(const GameState& game) {
    constexpr int content = 70, step = 5;
    const CharacterRecord& him = Him(game);
    int reason = 0;
    // Only somebody content, at 70 or more, clings to his house. A title outweighs a friend, and a
    // friend outweighs the better-known house.
    if (!IsElsewhere(game) || him.charFed == Fed::School || him.charStat[Stat::Happiness] < content) return reason;
    if (game.feds[him.House()].fedPop >= game.feds[game.fed].fedPop + step && him.charFed != Fed::Hollywood) reason = Refusal::WillNotStepDown;
    if (WorksWith(game, Relation::RealFriend, him.charFed)) reason = Refusal::LoyalToFriend;
    if (TitleHolder(game, him.id) != Belt::None) reason = Refusal::LoyalToTitle;
    return reason;
}

int ReasonToStayAway(const GameState& game) {
    constexpr int tooBig = 5, bearsEnemies = 80, unhappy = 70;
    const CharacterRecord& him = Him(game);
    int reason = 0;
    if (IsElsewhere(game) && him.charOldFed == game.fed) reason = Refusal::DidNotWorkLastTime;
    if (!IsElsewhere(game) && him.charOldFed == Fed::Hollywood) reason = Refusal::OtherProjects;
    if (him.charStat[Stat::Popularity] >= game.feds[game.fed].fedPop + tooBig && him.charFed != Fed::School) reason = Refusal::TooBigForYou;
    if (WorksWith(game, Relation::RealEnemy, game.fed) && him.charStat[Stat::Happiness] < bearsEnemies) reason = Refusal::EnemyIsThere;
    if (!IsElsewhere(game) && him.charStat[Stat::Happiness] < unhappy) reason = Refusal::Unhappy;
    const int loyalty = LoveOfHisHouse(game);
    return loyalty > 0 ? loyalty : reason;
}

// ---- Clauses ----

int MissingClause(const GameState& game, int reason) {
    // Runs from 3 down to 1, so that the lowest missing clause is the one told.
    for (int clause = Clause::HealthCover; clause >= Clause::CreativeControl; --clause)
        if (!IsFabulous(game) && game.negClause[clause] < game.negClausePrefer[clause]) reason = Refusal::WantsClause + clause;
    // Below this line the pay is short, and only then does he count the clauses he is entitled to.
    if (game.negPayment >= game.negMax) return reason;
    if (game.negClause[1] + game.negClause[2] + game.negClause[3] == 0) reason = Refusal::NoBenefits;
    for (int clause = Clause::HealthCover; clause >= Clause::CreativeControl; --clause)
        if (game.negClause[clause] == 0 && ClauseEntitled(game, game.negChar, clause, game.fed)) reason = Refusal::DeservesClause + clause;
    return reason;
}

bool InsistsOnClause(GameState& game, int reason) {
    // WantsClause makes 31 to 33 and DeservesClause 34 to 36, so the number 33 itself still
    // belongs to the wishes. He insists on a wish 1 time in 3 and on the others 1 time in 2;
    // otherwise a complaint about pay may take its place.
    if (reason > Refusal::WantsClause && reason <= Refusal::DeservesClause) return Rnd(game, 0, 2) == 0;
    return reason > Refusal::DeservesClause && reason <= Refusal::NoBenefits && game.random.OneIn(2);
}

// ---- Money ----

int BlameMoney(const GameState& game, int draw, bool runsOutOfReasons) {
    const bool wantsNothingAtOnce = game.negPayOffPrefer <= 0;
    int reason = 0;
    if (draw == 0 && game.negContract < 20) reason = Refusal::TooLittleForShort;
    if (draw == 1 && game.negContract >= 20) reason = Refusal::TooLittleForLong;
    if (draw == 2 && game.negSalary > 0 && wantsNothingAtOnce) reason = game.negSalary < game.negWorth / 2.0 ? Refusal::CannotLiveOnIt : Refusal::TooLittleAWeek;
    if (draw == 3 && Extra(game) > 0) reason = Refusal::MoreThanThatLump;
    if (draw >= 4 && draw <= 6 && Extra(game) > game.negMax / 4.0 && wantsNothingAtOnce) reason = Refusal::NotDazzledByCash;
    // Once other reasons have run out, draws 4 and 5 fit whatever the terms are, and replace what
    // the line above found.
    if (draw == 4 && runsOutOfReasons) reason = Refusal::SuitsOnlyYou;
    if (draw == 5 && runsOutOfReasons) reason = Refusal::WorthMoreToYou;
    if (draw == 7 && game.negBuyOut > 0 && game.negPayOff >= game.negBuyOut) reason = Refusal::BuyOutIsNotMine;
    return reason;
}

int ComplainOfPay(GameState& game) {
    constexpr int thinksLong = 8;
    int reason = 0;
    // Either 0 or 1 fits any length, so a reason soon comes up; the limit makes sure that the loop
    // ends. From the eighth draw on SuitsOnlyYou and WorthMoreToYou are let in.
    for (int draw = 1; draw <= 100 && reason == 0; ++draw) reason = BlameMoney(game, Rnd(game, 0, 7), draw >= thinksLong);
    if (game.negPayment >= Him(game).charWorth * game.negContract) reason = Refusal::OnceWorkedForThat;
    if (game.random.OneIn(2) && !IsElsewhere(game) && TitleHolder(game, game.negChar) != Belt::None) reason = Refusal::TitleCountsForNothing;
    // Below 0 he wants no lump sum, and that goes before the other complaints of pay.
    if (Extra(game) > 0 && game.negPayOffPrefer < 0) reason = Refusal::PutItIntoTheWage;
    return reason;
}

bool EarnsMore(const GameState& game) {
    const CharacterRecord& him = Him(game);
    // Compares over the new length: 900 a week now makes 21600 in 24 weeks, so an offer of 20000
    // in all is less than he has.
    return him.charContract > 0 && IsElsewhere(game) && game.negPayment < him.charSalary * game.negContract && !IsApproach(game);
}

int ComplainOfLength(const GameState& game) {
    const bool films = Him(game).charFed == Fed::Hollywood;
    if (films && game.negContract > 12) return Refusal::TooLongForFilms;
    return game.negContract <= (films ? 1 : 4) ? int(Refusal::TooShort) : 0;
}

int Consider(GameState& game) {
    int reason = IsFabulous(game) || IsApproach(game) ? 0 : ReasonToStayAway(game);
    reason = MissingClause(game, reason);
    // Must be asked before the next line can replace the clause as the reason. If he insists, low
    // pay does not push the reason aside.
    const bool insists = InsistsOnClause(game, reason);
    // With a negMax of 20000 and a wish for half, less than 10000 beyond the buy-out is not
    // enough.
    if (!IsFabulous(game) && game.negPayOffPrefer > 0 && Extra(game) < game.negMax * game.negPayOffPrefer) reason = Refusal::WantsShareAtOnce;
    if (!insists && game.negPayment < game.negMax) reason = ComplainOfPay(game);
    if (EarnsMore(game) && (reason == 0 || game.random.OneIn(2))) reason = Refusal::EarnsMoreAlready;
    if (const int length = IsFabulous(game) ? 0 : ComplainOfLength(game)) reason = length;
    if (game.negPayment < game.negMax / 2.0 && game.random.OneIn(2)) reason = Refusal::Pathetic;
    return game.negPayment == 0 ? int(Refusal::NotForFree) : reason;
}

/// He can use the work, and it is the last word.
bool GivesIn(GameState& game, int reason) {
    const CharacterRecord& him = Him(game);
    const bool needsIt = !IsElsewhere(game) || him.charFed == Fed::School || him.charContract <= 0;
    // The draw succeeds 1 time in 2 for the player's own people and 1 in 3 for others, and is made
    // only if he needs the work and gets more than half of negMax.
    return game.negChances <= 1 && reason > 0 && game.negPayment > game.negMax / 2.0 && needsIt && Rnd(game, 0, IsElsewhere(game) ? 2 : 1) == 0;
}

// ---- What no offer can change ----

/// He runs it, or it would be empty without him.
bool CannotBeSpared(const GameState& game) {
    constexpr int fortune = 100;  // weeks
    const FederationRecord& house = game.feds[Him(game).House()];
    // A booker leaves his house only for 100 weeks' worth: at a negWorth of 1500 that is 150000.
    const bool runsIt = house.fedBooker == game.negChar && game.negPayment < fortune * game.negWorth;
    return runsIt || (IsElsewhere(game) && house.id != Fed::Legends && house.fedSize <= 1);
}

int Impossible(const GameState& game, int reason) {
    const CharacterRecord& him = Him(game);
    // The test for above 0 matters when the bank is in debt, where even a sum of 0 would exceed
    // it.
    if (game.negPayOff > 0 && game.negPayOff > game.gamBank) reason = Refusal::YouDontHaveIt;
    if (game.negPayOff < game.negBuyOut) reason = Refusal::DoesNotCoverBuyOut;
    if (CannotBeSpared(game)) reason = Refusal::TooBusy;
    if (him.charRelationship[Relation::RealEnemy] == game.gamChar && !IsFabulous(game)) reason = Refusal::NeverForYou;
    if (IsElsewhere(game) && him.charOldFed == game.fed && him.charContract <= 0 && !IsFabulous(game)) reason = Refusal::DidNotWorkLastTime;
    if (game.feds[game.fed].fedOwner == him.id) reason = Refusal::OwnsYourHouse;
    if (him.charFed == Fed::Legends) reason = Refusal::LeftTheBusiness;
    if (him.gamNegotiated > 0) reason = Refusal::EnoughForToday;
    return reason;
}

}  // namespace

int JudgeAsWrestler(GameState& game) {
    int reason = Consider(game);
    if (game.negChanged == 0) game.negChances = 0;  // who only asks again has nothing more to say
    if (GivesIn(game, reason)) reason = Verdict::YesAllTheSame;
    // Impossible runs after GivesIn, so it can take back a yes. Somebody who came by himself is
    // spared its reasons.
    return IsApproach(game) ? reason : Impossible(game, reason);
}
