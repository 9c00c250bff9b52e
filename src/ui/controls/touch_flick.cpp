/*
 * Turns a short stroke of finger 1 that starts near the body into a dive or a run, and a touch on
 * a perched man into a dive. Flick checks the stroke, then the stance, then whether the opponent
 * nearest to its end can be reached from this platform. Run is called even after a dive and goes
 * by the animation it finds. The length of a stroke is measured on the screen, while places are
 * compared in the world.
 */
#include "ui/controls/touch_flick.h"

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/opponents.h"
#include "ui/controls/touch_points.h"

namespace {

// Taken once the finger is up, with cTouchTim still below 10. The length is in screen units and so
// grows with resX: at 1.5 the stroke must be longer than 150.
bool IsFlicked(const GameState& game, const PlayerRecord& body) {
    const TouchRecord& finger = game.touches[1];
    const WorldPoint start = FingerStart(game, 1), stands = ReferencePoint(game, body);
    const double length = GetDistance(finger.cTouchSX, finger.cTouchSY, finger.cTouchX, finger.cTouchY);
    const bool free = game.cPinch == 0 && body.pRun <= 1 && body.pDizzy <= 0 && body.pBlind <= 0;
    return finger.cTouch == 0 && finger.cTouchTim < 10 && free && ReachedCord(start.x, start.y, stands.x, stands.y, 100) && length > 100 * game.resX;
}

// ---- Diving ----

bool StandsToDive(const GameState& game, const PlayerRecord& body) {
    const int platform = body.pPlatform;
    const bool openApron = game.arenaCage == 0 && Platform::Aprons.Has(platform) && platform != Platform::BackApron;
    const bool steady = body.pAnim == Anim::Stance || body.pAnim == Anim::Walk || body.pAnim == Anim::ClimbCage;
    const bool rising = Anim::OnOneKnee.Has(body.pAnim) && body.pDT <= 0;
    return (platform > Platform::BackLeftPost || openApron) && (steady || rising);
}

bool BeforeTheRing(const GameState& game, const PlayerRecord& body) { return body.pGround >= FrontEdge(game); }

// From the front apron he reaches only men before the ring, from another apron only men who are
// not; nobody inside the ring is reached.
bool OutOfReachFromApron(const GameState& game, const PlayerRecord& body, const PlayerRecord& target) {
    return InsideRing(game, target) || BeforeTheRing(game, target) != (body.pPlatform == Platform::FrontApron);
}

// Climber and target must be on the same side of the cage wall. On the left outer wall a stroke to
// the right, or on the right one a stroke to the left, would lead into the cage and is refused.
bool OutOfReachFromCage(const GameState& game, const PlayerRecord& body, const PlayerRecord& target, double flickX) {
    const bool inside = InsideRing(game, target);
    if (inside ? Platform::CageOutside.Has(body.pPlatform) : Platform::CageInside.Has(body.pPlatform)) return true;
    if (BeforeTheRing(game, target) != (body.pPlatform == Platform::CageFrontOutside)) return true;
    const bool intoLeftWall = body.pPlatform == Platform::CageLeftOutside && flickX > body.pX;
    return intoLeftWall || (body.pPlatform == Platform::CageRightOutside && flickX < body.pX);
}

bool MayDiveAt(const GameState& game, const PlayerRecord& body, const PlayerRecord& target, double flickX) {
    const bool onCage = Platform::Cage.Has(body.pPlatform);
    if (target.pPlatform == body.pPlatform) return false;
    if (Platform::Aprons.Has(body.pPlatform)) return !OutOfReachFromApron(game, body, target);
    return !(game.arenaCage > 0 && onCage && body.pAnim == Anim::ClimbCage && OutOfReachFromCage(game, body, target, flickX));
}

/// Where he lands is told by the finger while he takes off.
void Dive(PlayerRecord& body) {
    ChangeAnim(body, Anim::Dive);
    body.pLandX = body.pLandY = 0;
}

// ---- Running ----

void Run(GameState& game, PlayerRecord& body, const WorldPoint& end) {
    const bool strikes = Anim::Blow.Has(body.pAnim) && body.pAnimTim < 100;
    if (body.pAnim != Anim::Stance && body.pAnim != Anim::Walk && !strikes) return;
    body.pRunX = end.x;
    body.pRunY = end.y;
    // With start and end alike the length is 0, so the same lifted finger does not pass IsFlicked
    // again in the next frame.
    game.touches[1].cTouchSX = game.touches[1].cTouchX;  // the flick is used up
    game.touches[1].cTouchSY = game.touches[1].cTouchY;
    if (!strikes) return;
    body.pAttack = 0;
    ChangeAnim(body, Anim::Walk);
}

}  // namespace

void Flick(GameState& game, PlayerRecord& body) {
    if (!IsFlicked(game, body)) return;
    const WorldPoint end = FingerAt(game, 1);
    const bool ready = StandsToDive(game, body);
    if (ready && MayDiveAt(game, body, game.players[NearestOpponent(game, body, end.x, end.y)], end.x)) Dive(body);
    Run(game, body, end);
}

// Asks for a finger that is still down, where Flick waits for it to be lifted, so one touch cannot
// do both in a frame.
void LeapFromPerch(GameState& game, PlayerRecord& body) {
    const WorldPoint finger = FingerAt(game, 1), stands = ReferencePoint(game, body);
    const bool touched = game.touches[1].cTouch > 0 && ReachedCord(finger.x, finger.y, stands.x, stands.y, 60);
    if (body.pAnim == Anim::Perched && body.pAnimTim > 2 && game.matchState != 0 && touched) Dive(body);
}
