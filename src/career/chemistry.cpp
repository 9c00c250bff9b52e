/*
 * Judges what makes the match in progress interesting: whether it is close, whether those who
 * fight suit or hate each other, and whether it has become a brawl. FindClose sums up health and
 * falls in a Condition, then tests falls, teams and single men in that order. FindChemistry
 * chooses the pairs and lets Compare raise entChemistry and entFeud. Both write their findings
 * into the game, while FindChaos only returns its answer.
 */
#include "career/chemistry.h"

#include <cmath>

#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"

namespace {

bool IsInMatch(const PlayerRecord& body) { return body.pActive > 0 && body.pEliminated == 0; }
bool FightsInTurns(const GameState& game) { return game.no_wrestlers == 2 || game.matchTeams == Teams::Tag; }

// ---- Closeness ----

/// The health of both sides, and of those who fight now.
struct Condition {
    // Indexed by pTeam, so entry 0 of team stays unused.
    double team[3] = {}, legal = 0;
    int legalMen = 0;
    bool trails = false;  ///< somebody has fewer falls than the leader
};

Condition FindCondition(const GameState& game) {
    Condition found;
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) {
        const PlayerRecord& body = game.players[slot];
        if (!IsInMatch(body) || body.pRole != Role::Wrestler) continue;
        // Added before the test for legal men, so a partner who waits his turn still counts for
        // his team.
        if (game.matchTeams > 0 && (body.pTeam == 1 || body.pTeam == 2)) found.team[body.pTeam] += body.pHealth;
        if (!LegalMan(game, body)) continue;
        found.legal += body.pHealth;
        found.legalMen += 1;
        // Falls of single men matter only without teams; IsClose compares those of the teams.
        const bool comparesFalls = Aim::SeveralFalls.Has(game.matchType) && game.matchTeams <= 0 && game.matchLeader > 0;
        if (comparesFalls && body.pFalls < game.players[game.matchLeader].pFalls) found.trails = true;
    }
    return found;
}

bool TeamsAreEven(const GameState& game, const Condition& condition) {
    if (game.teams[1].teamSize != game.teams[2].teamSize) return false;
    // The allowance keeps small remainders from looking lopsided. With optLength 3 it is 300, so
    // 500 against 100 becomes 800 against 400, which is exactly twofold and still even.
    const double allowance = 100 * game.optLength, one = condition.team[1] + allowance, two = condition.team[2] + allowance;
    return one <= 2 * two && two <= 2 * one;
}

// Percent of 5000 times optLength: with optLength 3, a health of 7500 out of 15000 is 50.
double HealthShare(const GameState& game, double health) { return 100 * health / (5000.0 * game.optLength); }

/// Nobody who fights is far better or worse off than the others.
bool MenAreEven(const GameState& game, const Condition& condition) {
    constexpr double margin = 15;
    const double average = condition.legalMen > 0 ? Whole(condition.legal / condition.legalMen) : 0;
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) {
        const PlayerRecord& body = game.players[slot];
        // The margin is in points of that percentage. With optLength 2, healths of 6000 and 3000
        // average 4500, so 60 and 30 each lie 15 from 45 and still pass.
        if (IsInMatch(body) && LegalMan(game, body) && std::abs(HealthShare(game, body.pHealth) - HealthShare(game, average)) > margin) return false;
    }
    return true;
}

bool IsClose(const GameState& game) {
    // Such matches count as close whatever the health or the falls say.
    if (game.matchCountOuts == CountOuts::Elimination || game.matchSmashes > 0) return true;
    const Condition condition = FindCondition(game);
    if (condition.trails) return false;
    const bool byTeams = game.matchTeams > 0;
    if (byTeams && Aim::SeveralFalls.Has(game.matchType) && game.teams[1].teamFalls != game.teams[2].teamFalls) return false;
    if (byTeams && !TeamsAreEven(game, condition)) return false;
    // For Teams::Sides the comparison of the teams is enough; other team matches need even legal
    // men as well.
    return game.matchTeams == Teams::Sides || MenAreEven(game, condition);
}

// ---- Chemistry ----

bool Names(const GameState& game, const PlayerRecord& one, const PlayerRecord& other, int relation) {
    // Without the test for 0, somebody who has no such tie would match a slot without a character,
    // as both read 0.
    return other.pChar > 0 && game.characters[one.pChar].charRelationship[relation] == other.pChar;
}

/// Either names the other.
bool AreTied(const GameState& game, const PlayerRecord& a, const PlayerRecord& b, int relation) {
    return Names(game, a, b, relation) || Names(game, b, a, relation);
}

int Feud(const GameState& game, const PlayerRecord& a, const PlayerRecord& b) {
    // The mean of both, cut to a whole number: 80 and 61 give 70.
    return (game.characters[a.pChar].charStat[Stat::Popularity] + game.characters[b.pChar].charStat[Stat::Popularity]) / 2;
}

bool AreInContact(const PlayerRecord& a, const PlayerRecord& b) {
    const bool touched = a.pControl == Control::Touch || b.pControl == Control::Touch;
    // Where touch control is involved, an attack from either side is enough; otherwise both must
    // have each other in focus.
    if (touched) return a.pAttacker == b.id || b.pAttacker == a.id;
    return a.pFoc == b.id && b.pFoc == a.id;
}

void Compare(GameState& game, const PlayerRecord& a, const PlayerRecord& b) {
    // Two of the same team make no contrast, however different they are.
    const bool contrast = game.characters[a.pChar].charHeel != game.characters[b.pChar].charHeel && a.pTeam != b.pTeam;
    if (contrast || AreTied(game, a, b, Relation::RealFriend)) game.entChemistry = 1;
    // Sets the value instead of adding to it, so with several feuding pairs the last one compared
    // decides.
    if (AreTied(game, a, b, Relation::Enemy)) game.entFeud = Feud(game, a, b);
}

}  // namespace

void FindClose(GameState& game) { game.entClose = IsClose(game); }

void FindChemistry(GameState& game) {
    // Compare only raises these, so without clearing them an old feud would outlast the contact.
    game.entChemistry = game.entFeud = 0;
    // When men fight in turns just one pair counts, and it is compared even while the two are
    // apart.
    if (FightsInTurns(game)) {
        const bool tag = game.matchTeams == Teams::Tag;
        const int one = tag ? game.teams[1].teamLegal : 1, two = tag ? game.teams[2].teamLegal : 2;
        return Compare(game, game.players[one], game.players[two]);
    }
    // Each pair comes up twice, as 1 with 2 and 2 with 1; Compare finds the same values either
    // way.
    for (int a = 1; a <= game.no_wrestlers; ++a)
        for (int b = 1; b <= game.no_wrestlers; ++b) {
            const PlayerRecord &one = game.players[a], &two = game.players[b];
            if (a != b && IsInMatch(one) && IsInMatch(two) && AreInContact(one, two)) Compare(game, one, two);
        }
}

bool FindChaos(const GameState& game) {
    int brawlers = 0;
    // The count runs over the slots up to no_plays, so brawlers outside the wrestlers' slots can
    // help to reach the number of wrestlers.
    for (int slot = 1; slot <= game.no_plays; ++slot) brawlers += game.players[slot].pChaosTim > 0;
    return brawlers >= game.no_wrestlers;
}
