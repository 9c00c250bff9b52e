#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/computer/computer_steps.h"

namespace {

constexpr int toFly = 7;
constexpr int toStomp = 6, toDragUp = 15, toHold = 16, toPin = 18;  // lessons on somebody who lies
constexpr int longEnough = 300;  // frames

bool IsBetweenRopes(const GameState& game, double x, double feet) {
    return x >= game.ringDimX[Ring::FrontLeft] && x <= game.ringDimX[Ring::FrontRight] && feet >= game.ringDimY[Ring::BackRight] && feet <= game.ringDimY[Ring::FrontRight];
}

bool IsNear(const PlayerRecord& student, const PlayerRecord& trainer) { return Reached(student.pX, trainer.pX, 100) && Reached(student.pY, trainer.pY, 30); }

void Wait(const GameState& game, PlayerRecord& trainer) {
    StayPut(game, trainer);
    trainer.pAgenda = trainer.pOldAgenda = Agenda::Wander;
}

/// He neither climbs about nor fetches anything, and whoever threw him out of the ring soon finds him in it again. There he holds still.
void StayAtHand(const GameState& game, const PlayerRecord& student, PlayerRecord& trainer) {
    constexpr int wantsAnotherPlace = -1;
    if (trainer.pAgenda >= Agenda::Tag || !IsBetweenRopes(game, student.pX, student.pGround)) trainer.pAgenda = Agenda::Wander;
    if (IsBetweenRopes(game, trainer.pX, trainer.pGround) && IsNear(student, trainer)) return Wait(game, trainer);
    if (trainer.pAgenda == Agenda::Wander && !IsBetweenRopes(game, trainer.pTX, FeetAimedAt(game, trainer))) trainer.pOldAgenda = wantsAnotherPlace;
}

/// Of a dive, wherever in the ring the student climbs; and there he is when the student lands.
void ComeWithinReach(const GameState& game, const PlayerRecord& student, PlayerRecord& trainer) {
    if (Anim::Flight.Has(student.pAnim)) return Wait(game, trainer);
    if (InsideRing(game, student)) trainer.pAgenda = Agenda::Pursue;
}

/// The next blow waits for him.
void GetUpSoon(PlayerRecord& trainer) {
    constexpr int aMoment = 25;
    trainer.pDT = std::min(trainer.pDT, aMoment);
}

/// Any blow puts him down.
void LoseBalance(const GameState& game, PlayerRecord& trainer) {
    if (trainer.pHP <= 0) trainer.pDT = std::max(trainer.pDT, longEnough);
    else if (AttackViable(game, trainer) == Reach::Standing) trainer.pHP = 1;
}

void LieDown(const GameState& game, const PlayerRecord& student, PlayerRecord& trainer) {
    if (!IsNear(student, trainer) || !CollapseViable(game, trainer)) return;
    trainer.pHP = 0;
    trainer.pDT = longEnough;
    trainer.pStagger = trainer.pX;  // where he stands
}

}  // namespace

void ServeStudent(GameState& game, PlayerRecord& trainer) {
    if (!PlaysAlong(game, trainer) || game.matchState <= 0 || game.matchPromo > 0) return;
    const PlayerRecord& student = game.players[game.matchPlayer];
    StayAtHand(game, student, trainer);
    switch (game.gamTutorial) {
        case toFly: return ComeWithinReach(game, student, trainer);
        case toStomp: case toDragUp: case toHold: return LoseBalance(game, trainer);
        case toPin: return LieDown(game, student, trainer);
        default: return GetUpSoon(trainer);
    }
}
