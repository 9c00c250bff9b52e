#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/falling.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/computer/computer_steps.h"
#include "promos/happenings.h"
#include "promos/lessons/lesson_way.h"
#include "promos/lessons/practice.h"

namespace {

constexpr int longEnough = 300;  // frames
constexpr int atArmsLength = 60;

void Wait(const GameState& game, PlayerRecord& trainer) {
    StayPut(game, trainer);
    trainer.pAgenda = trainer.pOldAgenda = Agenda::Wander;
}

/// Nobody hits somebody in whom he stands, or who stands further back.
void StandBeside(const GameState& game, const PlayerRecord& student, PlayerRecord& trainer) {
    constexpr int tooClose = 35, inLine = 6;
    Wait(game, trainer);
    const bool isClose = std::abs(trainer.pX - student.pX) < tooClose, isFree = student.pAnim == Anim::Stance || student.pAnim == Anim::Walk;
    if (isClose ? Anim::StandingGrapple.Has(student.pAnim) : !isFree || Reached(trainer.pGround, student.pGround, inLine)) return;
    const int side = trainer.pX < student.pX ? -1 : 1;
    const bool atRopes = !BetweenRopes(game, student.pX + side * atArmsLength, trainer.pGround);
    WalkTo(game, trainer, isClose ? student.pX + (atRopes ? -side : side) * atArmsLength : trainer.pX, student.pGround);
    trainer.pSatisfied = 0;
}

bool IsBeyondRopes(const GameState& game, const PlayerRecord& trainer) { return !InsideRing(game, trainer) || Platform::Aprons.Has(trainer.pPlatform); }

/// To his student, or to where he will come.
void ReturnToRing(const GameState& game, const PlayerRecord& student, PlayerRecord& trainer) {
    constexpr int offRopes = 20;
    const bool waits = BetweenRopes(game, student.pX, student.pGround);
    const double beside = student.pX + (student.pX < game.ringX ? atArmsLength : -atArmsLength);
    Wait(game, trainer);
    WalkTo(game, trainer, waits ? beside : game.ringX, std::clamp<double>(student.pGround, BackRopes(game) + offRopes, FrontRopes(game) - offRopes));
    trainer.pSatisfied = 0;
}

/// He neither climbs about nor fetches anything. In the ring he holds still.
void StayAtHand(const GameState& game, const PlayerRecord& student, PlayerRecord& trainer) {
    if (trainer.pAgenda >= Agenda::Tag || !BetweenRopes(game, student.pX, student.pGround)) trainer.pAgenda = Agenda::Wander;
    if (BetweenRopes(game, student.pX, student.pGround) && StandsBefore(student, trainer)) return StandBeside(game, student, trainer);
    if (trainer.pAgenda == Agenda::Wander && !BetweenRopes(game, trainer.pTX, TargetFeet(game, trainer))) WanderOn(trainer);
}

/// Whoever leaps from a post comes down near the ropes.
void StandBelow(const GameState& game, const PlayerRecord& student, PlayerRecord& trainer) {
    constexpr int leap = 70, offRopes = 4;
    const int inward = student.pX < game.ringX ? 1 : -1;
    const bool atFront = student.pPlatform == Platform::FrontRightPost || student.pPlatform == Platform::FrontLeftPost;
    Wait(game, trainer);
    WalkTo(game, trainer, student.pX + inward * leap, atFront ? FrontRopes(game) - offRopes : BackRopes(game) + offRopes);
    trainer.pSatisfied = 0;
}

/// Of a dive, wherever in the ring the student climbs; and there he is when the student lands.
void ComeWithinReach(const GameState& game, const PlayerRecord& student, PlayerRecord& trainer) {
    if (Anim::Flight.Has(student.pAnim)) return Wait(game, trainer);
    if (Platform::Posts.Has(student.pPlatform) && BetweenRopes(game, trainer.pX, trainer.pGround)) return StandBelow(game, student, trainer);
    if (InsideRing(game, student)) trainer.pAgenda = Agenda::Pursue;
}

/// The next blow waits for him.
void GetUpSoon(PlayerRecord& trainer) {
    constexpr int aMoment = 25;
    trainer.pDT = std::min(trainer.pDT, aMoment);
}

/// Who lies there is hit in another way, which comes later.
void KeepHisFeet(PlayerRecord& trainer) {
    trainer.pHP = std::max(trainer.pHP, 1.0);
    GetUpSoon(trainer);
}

/// Any blow puts him down.
void LoseBalance(const GameState& game, PlayerRecord& trainer) {
    const bool stands = AttackViable(game, trainer) == Reach::Standing;
    if (stands && trainer.pHP <= 0) trainer.pDT = std::max(trainer.pDT, longEnough);
    if (stands && trainer.pHP > 0) trainer.pHP = 1;
}

void LieDown(const GameState& game, const PlayerRecord& student, PlayerRecord& trainer) {
    if (!StandsBefore(student, trainer) || !CollapseViable(game, trainer)) return;
    trainer.pHP = 0;
    trainer.pDT = longEnough;
    trainer.pStagger = trainer.pX;  // where he stands
}

struct LastHold : ScreenMemory { bool dropsHim = false; };

/// On which he lies, or beyond the ropes beside which he lies; the floor where there are none.
int NearestApron(const GameState& game, const PlayerRecord& trainer) {
    constexpr int deep = 35, aside = 60;
    if (trainer.pPlatform != Platform::Floor) return Platform::Aprons.Has(trainer.pPlatform) ? trainer.pPlatform : int(Platform::Floor);
    if (!InsideRing(game, trainer)) return Platform::Floor;
    if (trainer.pGround >= FrontRopes(game) - deep) return Platform::FrontApron;
    if (std::abs(trainer.pX - game.ringX) >= HalfRing(game, trainer.pGround) - aside) return trainer.pX < game.ringX ? Platform::LeftApron : Platform::RightApron;
    return trainer.pGround <= BackRopes(game) + deep ? Platform::BackApron : Platform::Floor;
}

/// Not every move throws somebody over the ropes. After the others he rolls out under them, even after a pin.
void RollOut(GameState& game, const PlayerRecord& student, PlayerRecord& trainer) {
    constexpr Range falls{50, 79};
    bool& dropsHim = game.Own<LastHold>().dropsHim;
    const bool falling = falls.Has(trainer.pAnim) || Anim::Lying.Has(trainer.pAnim), pinned = trainer.pAnim == Anim::Pinned || trainer.pAnim == Anim::RollFree;
    const int apron = dropsHim && falling ? NearestApron(game, trainer) : int(Platform::Floor);
    dropsHim = trainer.pAnim == Anim::Held || (dropsHim && (falling || pinned || trainer.pHP <= 0));
    if (apron == Platform::Floor) return;
    dropsHim = false;
    if (apron != trainer.pPlatform) FallThrough(trainer, apron);
    Tell(game, {Event::ThrowsOut, student.id, trainer.id});
}

}  // namespace

void ServeStudent(GameState& game, PlayerRecord& trainer) {
    if (!PlaysAlong(game, trainer) || game.matchState <= 0) return;
    const PlayerRecord& student = game.players[game.matchPlayer];
    const bool beyondRopes = IsBeyondRopes(game, trainer);
    if (beyondRopes) ReturnToRing(game, student, trainer);  // while he speaks, too
    if (game.matchPromo > 0) return;
    if (trainer.pAnim == Anim::Seated) ChangeAnim(trainer, Anim::LeaveSeat);  // low blows pass under him there
    if (game.gamTutorial == Practice::ThrowingOut) RollOut(game, student, trainer);
    if (beyondRopes) return GetUpSoon(trainer);
    StayAtHand(game, student, trainer);
    switch (game.gamTutorial) {
        case Practice::Strikes: return KeepHisFeet(trainer);
        case Practice::Flying: return ComeWithinReach(game, student, trainer);
        case Practice::Stomps: case Practice::DraggingUp: case Practice::Holds: return LoseBalance(game, trainer);
        case Practice::Pins: return LieDown(game, student, trainer);
        default: return GetUpSoon(trainer);
    }
}
