/*
 * Judges a match that is over, and turns a win or a loss into popularity and happiness. The small
 * tests at the top look at slots of game.players and reach the person behind a slot through Who;
 * FindUnderdog and FindSquash combine them without changing the game. WinEffects stands apart: it
 * takes a character instead of a slot, and writes to charNewStat.
 */
#include "news/reputation.h"

#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

const CharacterRecord& Who(const GameState& game, int slot) { return game.characters[game.players[slot].pChar]; }

bool IsWorldChampion(const GameState& game, const CharacterRecord& person) { return game.feds[person.House()].fedChamp[Title::World] == person.id; }

// A world champion never looks weaker. For others a popularity of 70 against 80 is enough, as a
// gap of exactly 10 counts, but an average of 60 against 80 is not, as it has to be below three
// quarters.
bool LooksWeaker(const GameState& game, int slot, int other) {
    const CharacterRecord &person = Who(game, slot), &rival = Who(game, other);
    if (IsWorldChampion(game, person)) return false;
    return person.charStat[Stat::Popularity] <= rival.charStat[Stat::Popularity] - 10 || StatAverage(game, person.id, 0) < 0.75 * StatAverage(game, rival.id, 0);
}

// Against a rival at 80, 39 counts as tired and 40 does not. A rival at 50 or less rules it out.
bool CameInTired(const GameState& game, int slot, int other) {
    const double rivals = Who(game, other).charOldHealth;
    return rivals > 50 && Who(game, slot).charOldHealth < rivals / 2;
}

bool WasHurt(const GameState& game, int slot, int other) { return game.players[slot].pInjured > 0 && game.players[other].pInjured == 0; }

bool IsAloneAgainstTwo(const GameState& game, int slot) { return game.matchTeams > 0 && game.no_wrestlers == 3 && slot == 1; }

int FallsOf(const GameState& game, int slot) { return game.matchTeams > 0 ? game.teams[game.players[slot].pTeam].teamFalls : game.players[slot].pFalls; }

bool WonAtOnce(const GameState& game) {
    const bool isDuel = game.no_wrestlers == 2;
    const bool byFalls = game.matchType == Aim::BestOfThree || game.matchType == Aim::MostFalls;
    const double lead = game.players[game.matchWinner].pHealth - game.players[game.matchLoser].pHealth;
    // With an optLength of 10, a duel counts at a matchMins of up to 20 if the lead in health is
    // above 25000, and any match counts at up to 9.
    return (isDuel && game.matchMins <= game.optLength * 2 && lead > 2500 * game.optLength) || game.matchMins <= game.optLength - 1 ||
           (byFalls && (game.matchTeams > 0 || isDuel) && FallsOf(game, game.matchWinner) >= FallsOf(game, game.matchLoser) + 2);
}

}  // namespace

int FindUnderdog(const GameState& game, int a, int b) {
    if (a <= 0 || b <= 0) return 0;
    int underdog = 0;
    // A later reason overrules an earlier one: if a is less popular but only b is hurt, b is the
    // underdog. Standing alone against two is tested last and outweighs all three.
    for (const auto reason : {LooksWeaker, CameInTired, WasHurt}) {
        if (reason(game, a, b)) underdog = a;
        if (reason(game, b, a)) underdog = b;
    }
    for (int slot : {a, b})
        if (IsAloneAgainstTwo(game, slot)) underdog = slot;
    return underdog;
}

int FindSquash(const GameState& game) {
    const int winner = game.matchWinner, loser = game.matchLoser;
    if (winner <= 0 || loser <= 0 || game.players[winner].pTeam == game.players[loser].pTeam) return 0;
    const bool clean = game.matchWinStyle > WinStyle::None && game.matchWinStyle != WinStyle::Disqualification;
    if (!clean || game.matchSmashes != 0 || Who(game, loser).charInjured > Injury::None) return 0;
    // Slot 1 is the one who stands alone, so a quick win of the pair is no squash, while his own
    // over them can be.
    const bool twoBeatOne = game.matchTeams > 0 && game.no_wrestlers == 3 && winner != 1;
    return WonAtOnce(game) && !twoBeatOne;
}

void WinEffects(GameState& game, int character, int win) {
    CharacterRecord& person = game.characters[character];
    const auto draw = [&] { return win > 0 ? Rnd(game, 0, win) : -Rnd(game, 0, -win); };
    for (int stat : {Stat::Popularity, Stat::Happiness}) {
        int& value = person.charNewStat[stat];
        // First drops a change in the other direction: with an old 70, a new 67 goes back to 70
        // before a win is added, while a new 72 is kept. Each stat then gets its own draw.
        value = win > 0 ? std::max(value, person.charOldStat[stat]) : std::min(value, person.charOldStat[stat]);
    }
    person.charNewStat[Stat::Popularity] += draw();
    person.charNewStat[Stat::Happiness] += draw();
}
