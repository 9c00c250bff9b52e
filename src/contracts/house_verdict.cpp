/*
 * Judges the terms the player asks for against what the house can pay and what it allows.
 * JudgeAsHouse first has ComplainOfPrice blame clauses or money by random draws, then lets the
 * checks on fee, length, policy and films write over that reason. They lean on the negOld fields,
 * which hold the first offer, and on negPayment and negMax, so GetContractVerdict must have summed
 * those up. At the end a lucky last try may turn the refusal into YesAllTheSame.
 */
#include "contracts/contract_terms.h"
#include "contracts/contract_verdict.h"
#include "core/game_state.h"
#include "core/helpers.h"

/// A house judges what the player asks for. Of several reasons to refuse, the last one found is told.
namespace {

namespace Refusal {
// Names without a number count on from the one before, so CushierForTheSame is 18; a name put in
// between shifts those behind it up to the next fixed number.
enum : int {
    TooMuch = 1, TooShort, BothTooHigh, TooHighFee, TooHighSalary, NotEvenForLonger, TooMuchForShorter, Outrageous, TooMuchAtOnce,
    CreativeControl = 11, GuaranteedPay = 13, HealthCover = 15, RichAndCushy = 17, CushierForTheSame, PoorSacrifice, OnceWorthIt,
    OnlyAtOnce = 31, OnlyWeekly, TooLongHere, TooShortHere, NobodyDecides, NobodyIsPaidIdle = 37, NobodyIsCovered = 39, LastsAsLongAsThePart = 50
};
}

int PolicyOfHouse(const GameState& game) { return game.feds[game.fed].fedPolicy; }
int CountClauses(const ListFrom1<int, 3>& clauses) { return clauses[1] + clauses[2] + clauses[3]; }
bool ChangedLength(const GameState& game) { return game.negContract != game.negOldContract; }
bool RaisedFee(const GameState& game) { return game.negPayOff > game.negOldPayOff; }
bool RaisedSalary(const GameState& game) { return game.negSalary > game.negOldSalary; }
bool ChangedMoney(const GameState& game) { return game.negPayOff != game.negOldPayOff || game.negSalary != game.negOldSalary || ChangedLength(game); }

/// New, and more than his name allows.
bool AsksFor(const GameState& game, int clause) {
    return game.negClause[clause] > 0 && game.negOldClause[clause] == 0 && !ClauseEntitled(game, game.gamChar, clause, game.fed);
}

bool GaveUpClause(const GameState& game) {
    for (int clause = Clause::CreativeControl; clause <= Clause::HealthCover; ++clause)
        if (game.negClause[clause] == 0 && game.negOldClause[clause] > 0) return true;
    return false;
}

// ---- Too much, and clauses are to blame ----

int BlameClauses(const GameState& game, int draw) {
    const int held = CountClauses(game.negClause), offered = CountClauses(game.negOldClause);
    const int money = game.negSalary + game.negPayOff, offeredMoney = game.negOldSalary + game.negOldPayOff;
    // Draws run from 1 to 9: the three complaints about the whole bundle get one number each, a
    // single clause gets two, with 8 and 9 falling to the default. A draw that does not fit gives
    // 0, and the caller draws again.
    switch (draw) {
        case 1: return GaveUpClause(game) || held == 0 ? int(Refusal::PoorSacrifice) : 0;
        case 2: return offered > 0 && held >= offered && money > offeredMoney ? int(Refusal::RichAndCushy) : 0;
        case 3: return offered > 0 && held > offered && money >= offeredMoney ? int(Refusal::CushierForTheSame) : 0;
        case 4: case 5: return AsksFor(game, Clause::HealthCover) ? int(Refusal::HealthCover) : 0;
        case 6: case 7: return AsksFor(game, Clause::GuaranteedPay) ? int(Refusal::GuaranteedPay) : 0;
        default: return AsksFor(game, Clause::CreativeControl) ? int(Refusal::CreativeControl) : 0;
    }
}

int DrawClauseComplaint(GameState& game) {
    int reason = 0;
    for (int draws = 0; draws < 100 && reason == 0; ++draws) reason = BlameClauses(game, Rnd(game, 1, 9));
    return reason;
}

/// Whoever moved the money as well may hear of that instead.
bool MayBlameMoney(GameState& game, int reason) {
    if (!ChangedMoney(game)) return false;
    // A clause he newly asks for yields to money 1 time in 4, the other clause complaints 2 times
    // in 4, and where there is no complaint yet money may be blamed whatever is drawn.
    const int draw = Rnd(game, 0, 3);
    if (reason == Refusal::CreativeControl || reason == Refusal::GuaranteedPay || reason == Refusal::HealthCover) return draw == 0;
    return reason == 0 || draw <= 1;
}

// ---- Too much, and money is to blame ----

int BlameMoney(const GameState& game, int draw) {
    int reason = 0;
    if (draw == 1 && RaisedSalary(game) && !RaisedFee(game)) reason = Refusal::TooHighSalary;
    if (draw == 2 && RaisedFee(game) && !RaisedSalary(game)) reason = Refusal::TooHighFee;
    if (draw == 3 && RaisedFee(game) && RaisedSalary(game)) reason = Refusal::BothTooHigh;
    // A house whose policy favours the new length does not complain of it. Draw 5 may still
    // replace the reason with OnceWorthIt below.
    if (draw >= 4 && game.negContract < game.negOldContract && PolicyOfHouse(game) != Policy::ShortContracts) reason = Refusal::TooMuchForShorter;
    if (draw >= 4 && game.negContract > game.negOldContract && PolicyOfHouse(game) != Policy::LongContracts) reason = Refusal::NotEvenForLonger;
    if (draw == 5 && game.characters[game.gamChar].charWorth * game.negContract > game.negPayment) reason = Refusal::OnceWorthIt;
    return reason;
}

int DrawMoneyComplaint(GameState& game) {
    int reason = 0;
    for (int draws = 0; draws < 99 && reason == 0; ++draws) reason = BlameMoney(game, Rnd(game, 1, 5));
    // Falls back on TooMuch, so a complaint about money is never 0.
    return reason > 0 ? reason : int(Refusal::TooMuch);
}

int ComplainOfPrice(GameState& game) {
    // With 1000 a week before clauses, 650 after them and 24 weeks, negMax is 15600. 20000 may be
    // blamed on clauses or, if he moved the money, on that; 25000 is above even 24000 and is
    // blamed on money whatever the clauses.
    const bool tooMuch = game.negPayment > game.negMax, evenWithoutClauses = game.negPayment > game.negContractWorth * game.negContract;
    const int reason = tooMuch ? DrawClauseComplaint(game) : 0;
    const bool mayBlameMoney = MayBlameMoney(game, reason);
    return (mayBlameMoney && tooMuch) || evenWithoutClauses ? DrawMoneyComplaint(game) : reason;
}

// ---- What cannot be had here at any price ----

bool IsTooShort(const GameState& game) {
    // A changed length of one week is too short at any price; 2 to 4 weeks are so only if he asks
    // for more than half of negMax and the house does not prefer short contracts.
    const bool dear = game.negPayment > game.negMax / 2.0 && PolicyOfHouse(game) != Policy::ShortContracts;
    return ChangedLength(game) && (game.negContract <= 1 || (game.negContract <= 4 && dear));
}

int BreaksPolicy(const GameState& game) {
    constexpr int halfYear = 24;
    switch (PolicyOfHouse(game)) {
        case Policy::PaidUpFront: return game.negSalary > 0 ? int(Refusal::OnlyAtOnce) : 0;
        case Policy::Salaries: return game.negPayOff > 0 ? int(Refusal::OnlyWeekly) : 0;
        // The first offer can be longer than this, as it is stretched to cover an injury, so an
        // unchanged length passes.
        case Policy::ShortContracts: return ChangedLength(game) && game.negContract > halfYear ? int(Refusal::TooLongHere) : 0;
        case Policy::LongContracts: return ChangedLength(game) && game.negContract < halfYear ? int(Refusal::TooShortHere) : 0;
        case Policy::NoCreativeControl: return game.negClause[Clause::CreativeControl] > 0 ? int(Refusal::NobodyDecides) : 0;
        case Policy::NoShowNoPay: return game.negClause[Clause::GuaranteedPay] > 0 ? int(Refusal::NobodyIsPaidIdle) : 0;
        case Policy::NoHealthCover: return game.negClause[Clause::HealthCover] > 0 ? int(Refusal::NobodyIsCovered) : 0;
        default: return 0;
    }
}

}  // namespace

int JudgeAsHouse(GameState& game) {
    int reason = ComplainOfPrice(game);
    if (game.negPayOff > game.negMax / 2.0 && RaisedFee(game) && PolicyOfHouse(game) != Policy::PaidUpFront) reason = Refusal::TooMuchAtOnce;
    if (game.negPayment > 2 * game.negMax && game.random.OneIn(2)) reason = Refusal::Outrageous;
    if (IsTooShort(game)) reason = Refusal::TooShort;
    if (const int policy = BreaksPolicy(game)) reason = policy;
    if (game.fed == Fed::Hollywood && ChangedLength(game)) reason = Refusal::LastsAsLongAsThePart;

    if (game.negChanged == 0) game.negChances = 0;  // who only asks again has nothing more to say
    // One chance in three, drawn only when the rest holds. It can lift any refusal above, policy
    // included, as long as the payment stays below twice negMax.
    const bool givesIn = game.negChances <= 1 && reason > 0 && game.negPayment < 2 * game.negMax && Rnd(game, 0, 2) == 0;
    return givesIn ? int(Verdict::YesAllTheSame) : reason;
}
