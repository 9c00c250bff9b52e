/*
 * Keeps a man crouching on a post, an apron or the cage until he is ready, then works out where he
 * lands and sends him off. TakeOff is the entry: it holds the pose, reads the finger and calls
 * Jump once LetsGo agrees. Jump first aims at the target, then trims the landing point in pLandX
 * and pLandY to his reach and to the hall, and sets the speed from what remains. Only then can the
 * jump be refused, in which case he returns to his earlier pose. The steps read pPlatform
 * throughout, so it becomes the floor at the very end.
 */
#include <cmath>

#include "arena/ring_geometry.h"
#include "arena/stings.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"
#include "match/opponents.h"
#include "moves/flights/dive.h"
#include "moves/flights/flight.h"
#include "ui/controls/touch_points.h"

namespace {

constexpr Range frontPosts{Platform::FrontRightPost, Platform::FrontLeftPost};

// pOldAnim tells how he was up there before he crouched, which parts a man sitting on top of the
// cage from one clinging to its side.
bool IsPerched(const PlayerRecord& body) { return body.pOldAnim == Anim::Perched; }
bool ClingsToCage(const PlayerRecord& body) { return Platform::Cage.Has(body.pPlatform) && !IsPerched(body); }
// Inside the left wall and outside the right one the cage is on his left, so the way is open only
// toward a larger x.
bool IsOnLeftWall(const PlayerRecord& body) { return body.pPlatform == Platform::CageLeftInside || body.pPlatform == Platform::CageRightOutside; }
bool IsOnRightWall(const PlayerRecord& body) { return body.pPlatform == Platform::CageRightInside || body.pPlatform == Platform::CageLeftOutside; }

// ---- He waits on high ----

void WaitOnHigh(const GameState& game, PlayerRecord& body) {
    if (Platform::Posts.Has(body.pPlatform) || Platform::Cage.Has(body.pPlatform)) body.pOverrideZ = body.pPlatformZ;
    if (Platform::Cage.Has(body.pPlatform)) body.pExcusedWorld = 1;
    ShowPose(body, squats, 2);
    // A computer man who climbed to get at somebody keeps turning to him as he moves; everyone
    // else faces his own pTX.
    const bool hunts = body.pControl == Control::Computer && body.pAgenda == Agenda::Climb && body.pFoc > 0;
    FaceTarget(body, hunts ? game.players[body.pFoc].pX : body.pTX);
}

// Zero means that no point is chosen yet, which is why FollowFinger lifts both values to at least
// 1.
bool HasLandingPoint(const PlayerRecord& body) { return body.pLandX > 0 && body.pLandY > 0; }

/// A finger draws the way to where he lands; a short touch calls him back.
void FollowFinger(GameState& game, PlayerRecord& body) {
    constexpr int below = 20;
    const TouchRecord& finger = game.touches[1];
    // Waits until the finger is lifted, and reads a stroke only while no landing point is set.
    if (body.pControl != Control::Touch || HasLandingPoint(body) || finger.cTouch > 0) return;
    const bool swiped = GetDistance(finger.cTouchSX, finger.cTouchSY, finger.cTouchX, finger.cTouchY) > 60 * game.resX;
    if (!swiped) return ChangeAnim(body, body.pOldAnim);
    const WorldPoint end = FingerAt(game, 1);
    body.pLandX = std::max(end.x, 1.0);  // also if he drew it out of the hall
    body.pLandY = std::max(end.y + below, 1.0);
    // The stroke picks a man rather than a spot: if one is found, ChooseLandingX replaces the
    // drawn point with his place.
    body.pFoc = NearestOpponent(game, body, body.pLandX, body.pLandY);
}

// He crouches for three ticks at least. Then one clinging to the cage goes at once, a touch player
// waits for his landing point, and the others go when attack is released.
bool LetsGo(const PlayerRecord& body) {
    if (body.pAnimTim < 3) return false;
    return ClingsToCage(body) || (body.pControl == Control::Touch ? HasLandingPoint(body) : body.pAttack == 0);
}

// ---- Where he lands ----

void ChooseLandingX(const GameState& game, PlayerRecord& body) {
    constexpr int offTheWall = 100;
    // Without a target the landing point stays as it was set before.
    if (body.pFoc > 0) {
        body.pLandX = game.players[body.pFoc].pX;
        body.pLandY = game.players[body.pFoc].pGround;
    }
    if (!IsPerched(body)) {
        // He cannot jump through the wall he clings to: at x 400 on the left wall, a landing at
        // 350 becomes 500.
        if (IsOnLeftWall(body) && body.pLandX < body.pX) body.pLandX = body.pX + offTheWall;
        if (IsOnRightWall(body) && body.pLandX > body.pX) body.pLandX = body.pX - offTheWall;
    }
    // A button player off the wall keeps the direction he chose, and SetSpeed sends him that way
    // even if the target is behind him.
    if (body.pControl != Control::Buttons || ClingsToCage(body)) FaceTarget(body, body.pLandX);
}

/// The agile reach further, up the hall and down.
void ReachBack(const GameState& game, PlayerRecord& body) {
    double reach = body.pStat[Stat::Agility];
    if (IsPerched(body) && Platform::IsCageFront(body.pPlatform)) {
        // From the top of the front wall his reach counts from the ropes or from the ring's edge,
        // by the side he aims for.
        body.pGround = body.pLandY < FrontEdge(game) ? FrontRopes(game) : FrontEdge(game);
        reach *= 2;
    }
    // A smaller y is further up the hall: from ground 400 an agility of 80 reaches 320, or 240
    // when doubled.
    body.pLandY = std::max(body.pLandY, body.pGround - reach);
}

// Must follow ReachBack, which may already have moved the pGround this reach is measured from.
void ReachAhead(const GameState& game, PlayerRecord& body) {
    double reach = body.pStat[Stat::Agility];
    if (body.pPlatform == Platform::FrontApron || frontPosts.Has(body.pPlatform)) body.pGround = FrontEdge(game);
    const bool outside = body.pFoc > 0 && !InsideRing(game, game.players[body.pFoc]);
    const bool besideRing = (Platform::SideAprons.Has(body.pPlatform) || Platform::Posts.Has(body.pPlatform)) && outside;
    // The reach doubles once, even when both conditions hold.
    if (besideRing || (IsPerched(body) && Platform::Cage.Has(body.pPlatform))) reach *= 2;
    body.pLandY = std::min(body.pLandY, body.pGround + reach);
}

// The order matters: the choice between ring and floor comes after the general limits, and a man
// facing the hall is put past the front edge last of all.
void KeepInHall(const GameState& game, PlayerRecord& body) {
    body.pLandY = std::max<double>(body.pLandY, BackRopes(game));
    if (!OverRing(game, body.pLandX)) body.pLandY = std::max<double>(body.pLandY, game.enterY + 15);
    ChooseSideOfRopes(game, body);
    const bool facesHall = body.pPlatform == Platform::FrontApron || (body.pPlatform == Platform::CageFrontOutside && !IsPerched(body));
    if (facesHall) body.pLandY = std::max<double>(body.pLandY, FrontEdge(game));
}

void SetSpeed(PlayerRecord& body, int target) {
    const double agility = body.pStat[Stat::Agility];
    // A twelfth of the way per tick, at least 5, but agility has the last word: 240 away gives 20,
    // which an agility of 90 cuts to 15, and one of 24 allows only 4.
    double speed = std::min(std::max(std::abs(body.pLandX - body.pX) / 12, 5.0), agility / 6);
    if (target == Reach::Standing || target == Reach::Low) speed -= speed / 8;
    body.pFlight = speed * body.pDir;
    body.pSpinner = 0;
    // Negative is upward: an agility of 90 starts him at -21.
    body.pGravity = -(12 + agility / 10);
}

// ---- What keeps him from it ----

bool WouldLeaveMatch(const GameState& game, const PlayerRecord& body) {
    if (body.pControl != Control::Computer || game.matchCountOuts != CountOuts::Elimination || body.pFoc == 0) return false;
    const PlayerRecord& target = game.players[body.pFoc];
    // In an elimination a computer man does not follow his target out of the ring or on to a side
    // apron.
    return !InsideRing(game, target) || Platform::SideAprons.Has(target.pPlatform);
}

bool HitsCage(const GameState& game, const PlayerRecord& body) {
    if (game.arenaCage == 0 || (body.pPlatform > Platform::BackLeftPost && body.pPlatform <= Platform::Items)) return false;
    // From outside, the cage stops a landing within the ring; from inside, one beyond its sides or
    // its front ropes.
    if (!InsideRing(game, body)) return OverRing(game, body.pLandX) && body.pLandY < FrontEdge(game);
    return body.pLandX < game.ringDimX[Ring::FrontLeft] || body.pLandX > game.ringDimX[Ring::FrontRight] || body.pLandY > FrontRopes(game);
}

bool IsRefused(const GameState& game, const PlayerRecord& body) {
    const bool intoRing = OverRing(game, body.pLandX) && body.pLandY <= FrontRopes(game);
    // An apron is too low to dive into the ring from, whatever RingBlock says.
    const bool closed = intoRing && (RingBlock(game, body) > Block::Free || Platform::Aprons.Has(body.pPlatform));
    return closed || WouldLeaveMatch(game, body) || HitsCage(game, body) || game.matchPromo > 0;
}

/// Else he would crouch and think better of it time after time.
void GiveUpTarget(PlayerRecord& body) {
    body.pFoc = 0;
    WanderOn(body);
}

void StayThere(GameState& game, PlayerRecord& body) {
    ChangeAnim(body, body.pOldAnim);
    if (body.pControl == Control::Computer && game.matchPromo == 0) GiveUpTarget(body);
    // FaceTarget may have turned him for the jump, so he is set to face his wall again.
    if (IsOnLeftWall(body)) body.pDir = -1;
    if (IsOnRightWall(body)) body.pDir = 1;
    if (body.pControl != Control::Touch) return;
    // With start and end in one place the stroke measures 0 and is not taken for a new swipe.
    game.touches[1].cTouchSX = game.touches[1].cTouchX;
    game.touches[1].cTouchSY = game.touches[1].cTouchY;
}

// ---- Off he goes ----

int ChooseDive(const GameState& game, const PlayerRecord& body, int target) {
    constexpr int flying = 5;  // slot of attacks
    const CharacterRecord& person = game.characters[body.pChar];
    if (target >= Reach::HandsAndKnees) return person.charCrush[flying];
    // A weapon in hand with weapWear 0 replaces his own flying attack, but not his dive on to a
    // man who is down.
    const bool armed = body.pHolding > 0 && game.weapons[body.pHolding].weapWear == 0;
    return armed ? int(Aerial::DoubleAxeHandle) : person.charAttack[flying];
}

void Jump(GameState& game, PlayerRecord& body) {
    const int target = body.pFoc > 0 ? AttackViable(game, game.players[body.pFoc]) : int(Reach::None);
    ChooseLandingX(game, body);
    ReachBack(game, body);
    ReachAhead(game, body);
    KeepInHall(game, body);
    SetSpeed(body, target);
    // Has to wait until the landing point is final, since each reason for refusal looks at where
    // he would come down.
    if (IsRefused(game, body)) return StayThere(game, body);
    ChangeAnim(body, ChooseDive(game, body, target));
    ResetStings(game, body);
    body.pPlatform = Platform::Floor;
}

}  // namespace

void TakeOff(GameState& game, PlayerRecord& body) {
    WaitOnHigh(game, body);
    FollowFinger(game, body);
    // Asks for the pose again because FollowFinger may just have called him back.
    if (body.pAnim == Anim::Dive && LetsGo(body)) Jump(game, body);
}
