/*
 * Carries out what a speaker does to a running match when he quarrels: he changes or leaves his
 * team, joins in, walks out or stops refereeing. Most of it is written to the body in his slot,
 * promoFoc, and what outlasts the match to his character record. The larger deeds are built from
 * the smaller ones, so a change to HandOver, GoHome or StayAway reaches several of them.
 */
#include "promos/fallings_out.h"

#include "bodies/body_moves.h"
#include "career/schedule.h"
#include "characters/stats.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"
#include "promos/script.h"

namespace {

PlayerRecord& Body(const Talk& talk) { return talk.game.players[talk.game.promoFoc]; }

// Has to run while pTeam is still the old one, since that finds the team whose legal man is
// replaced. The client's link back is cut before pClient is cleared, because pClient leads to him.
void HandOver(GameState& game, PlayerRecord& body) {
    if (game.matchTeams == Teams::Tag && game.teams[body.pTeam].teamLegal == body.id) GetNewLegal(game, body, 0);
    if (body.pClient > 0) game.players[body.pClient].pManager = 0;
    body.pClient = 0;
}

/// Where each fights for himself a wrestler has no side to leave. Then whoever helped him goes.
PlayerRecord& WhoGoes(const Talk& talk) {
    const bool isHisOwnSide = Body(talk).pRole == Role::Wrestler && talk.game.matchTeams <= Teams::Individuals;
    return isHisOwnSide ? talk.game.players[talk.Slot(A1)] : Body(talk);
}

}  // namespace

void Script::StandAlone(const Talk& talk) { Body(talk).pTeam = 0; }

void Script::LeaveSide(const Talk& talk) {
    HandOver(talk.game, Body(talk));
    StandAlone(talk);
}

void Script::ChangeSides(const Talk& talk) {
    PlayerRecord& body = WhoGoes(talk);
    HandOver(talk.game, body);
    // Teams 1 and 2 trade places, 3 - 1 = 2 and 3 - 2 = 1. A higher number goes up by one, 3 to 4.
    body.pTeam = body.pTeam <= 2 ? 3 - body.pTeam : body.pTeam + 1;
}

void Script::JoinFight(const Talk& talk) { Body(talk).pChaosTim = Body(talk).pAnger = 100; }

void Script::GoHome(const Talk& talk) {
    PlayerRecord& body = Body(talk);
    body.pEliminated = 1;
    WanderOn(body);
}

void Script::StayAway(const Talk& talk) {
    if (talk.game.gamMode == Career::None) return;
    CharacterRecord& person = talk[Speaker];
    person.charVacant = 2;
    // Each is drawn in a statement order that C++ guarantees; as arguments of one call their order
    // would be open.
    const int attitude = Rnd(talk.game, 1, 5), happiness = Rnd(talk.game, 1, 5);
    ChangeAttitude(person, -attitude, -happiness);
    const int next = talk.game.gamDate + 1;
    if (talk.game.gamOpponent[next] == person.id) ResetDate(talk.game, next);  // the player meets somebody else
}

// The role changes as well as the count, so casting by role no longer finds him as a referee.
// Count-outs are ignored from now on if they were fast or slow; other settings stay.
void Script::StopRefereeing(const Talk& talk) {
    GameState& game = talk.game;
    GoHome(talk);
    if (game.gamMode > Career::None) talk[Speaker].charWorked = 0;
    StayAway(talk);
    Body(talk).pRole = Role::Manager;
    game.no_refs -= 1;
    game.matchRules = Rules::Hardcore;
    if (game.matchCountOuts == CountOuts::Fast || game.matchCountOuts == CountOuts::Slow) game.matchCountOuts = CountOuts::Ignored;
}

void Script::BlameA1(const Talk& talk) {
    if (talk.Char(A2) > 0) talk[A2].charRelationship[Relation::Enemy] = talk.Char(A1);
}
