#include "contracts/contract_verdict.h"

#include "career/career.h"
#include "contracts/contract_terms.h"
#include "contracts/opening_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"

/// For now both sides only count: what the whole deal pays beside what it is worth, and which term moved.
namespace {

namespace Reason { enum : int { Both = 3, PayOff, Salary, Longer, Shorter, Clauses = 9, NotSoCheap = 16, NotForFree = 23 }; }

int FairPay(const GameState& game, int character) {
    const auto& clause = game.negClause;
    return ClauseFilter(game, character, ContractFilter(game.negWorth, game.negContract), clause[1], clause[2], clause[3], game.fed) * game.negContract;
}

/// A clause that he did not have before and has not earned.
int UndeservedClause(const GameState& game) {
    for (int clause = Clause::CreativeControl; clause <= Clause::HealthCover; ++clause)
        if (game.negClause[clause] > game.negOldClause[clause] && !ClauseEntitled(game, game.gamChar, clause, game.fed)) return clause;
    return 0;
}

int WhatIsTooMuch(const GameState& game) {
    const bool payOff = game.negPayOff > game.negOldPayOff, salary = game.negSalary > game.negOldSalary;
    if (payOff || salary) return payOff && salary ? Reason::Both : payOff ? Reason::PayOff : Reason::Salary;
    if (const int clause = UndeservedClause(game)) return Reason::Clauses + 2 * clause;
    if (game.negContract != game.negOldContract) return game.negContract > game.negOldContract ? Reason::Longer : Reason::Shorter;
    return Verdict::TooMuch;
}

int JudgedByHouse(const GameState& game, int pay, int fair) { return pay <= fair ? int(Verdict::Yes) : WhatIsTooMuch(game); }

int JudgedByWrestler(int pay, int fair) {
    if (pay <= 0) return Reason::NotForFree;
    return pay >= fair ? int(Verdict::Yes) : int(Reason::NotSoCheap);
}

}  // namespace

void GetContractVerdict(GameState& game, int character) {
    const int pay = game.negSalary * game.negContract + game.negPayOff - game.negBuyOut, fair = FairPay(game, character);
    game.negVerdict = Books(game) ? JudgedByWrestler(pay, fair) : JudgedByHouse(game, pay, fair);
    if (game.negChanged == 0) game.negChances = 0;  // who only asks again has nothing more to say
    const bool nearEnough = Books(game) ? pay > fair / 2 : pay < 2 * fair;
    if (game.negVerdict > 0 && game.negChances <= 1 && nearEnough && Rnd(game, 0, 2) == 0) game.negVerdict = Verdict::YesAllTheSame;
}
