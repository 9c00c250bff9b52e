/*
 * Decides in every frame what a computer-controlled body wants, and holds the tests and walking
 * helpers shared by the decision steps. AI settles focus and plan first, resets the follow
 * distances, turns the plan into a walking target, and then lets later steps bend it. The steps
 * hand their results on in the fields of the body, so a later one overrules an earlier one.
 */
#include "match/computer/computer.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "match/computer/attack_decisions.h"
#include "match/computer/computer_steps.h"
#include "match/officials/legal_men.h"
#include "match/started_scenes.h"
#include "match/whispers.h"

bool IsOutOfPlay(const GameState& game, const PlayerRecord& body) { return body.pChaosTim <= 0 && !LegalMan(game, body); }

int CountFighters(const GameState& game) {
    int fighters = 0;
    for (const PlayerRecord& body : game.players) fighters += body.pRole == Role::Wrestler && body.pActive > 0 && body.pEliminated == 0 && body.id <= game.no_wrestlers;
    return fighters;
}

// Rests on the order of the Platform values: floor and aprons come before posts and cage walls.
bool OnFloorOrApron(const PlayerRecord& body) { return body.pPlatform <= Platform::FrontApron; }

bool MustEscape(const GameState& game, const PlayerRecord& body) {
    return game.matchState > 0 && game.arenaCage > 0 && game.matchCountOuts == CountOuts::Victory && LegalMan(game, body);
}

void WalkTo(const GameState& game, PlayerRecord& body, double x, double feet) {
    body.pTX = x;
    body.pTY = feet - game.optOffsetY;
}

void StayPut(const GameState& game, PlayerRecord& body) { WalkTo(game, body, body.pX, body.pY); }

namespace {

void ExpectToArrive(PlayerRecord& body) {
    body.pFollowX = 10;
    body.pFollowY = 5;
    CountDown(body.pSatisfied);
}

}  // namespace

void AI(GameState& game, PlayerRecord& body) {
    if (body.pOldAgenda == withoutWill) return;
    RollForFocus(game, body);
    OrderRuling(game, body);
    RollForAgenda(game, body);
    FetchTrophy(game, body);
    RollForClimb(game, body);
    EscapeFromCage(game, body);
    IdleDuringSpeeches(game, body);
    GiveUpGettingNowhere(game, body);
    ServeStudent(game, body);
    if (body.pBlind > 0 || body.pDizzy > 0) body.pAgenda = Agenda::Wander;
    // Must come before FollowAgenda, which widens or narrows these distances for its plan.
    ExpectToArrive(body);
    Wander(game, body);
    // Remembered before FollowAgenda, so a plan dropped there still differs from pOldAgenda in the
    // next frame.
    body.pOldAgenda = body.pAgenda;
    FollowAgenda(game, body);
    DecideAttack(game, body);
    KeepToFocus(game, body);
    HeadBackToRing(game, body);
    GoAroundRing(game, body);
    RollForRun(game, body);
    WaitForTag(game, body);
    LeaveViewFree(game, body);
    RollForTaunt(game, body);
    Whisper(game, body);
    StartScene(game, body);
}
