/*
 * Moves the ring, its ropes and the cage after a blow and lets them settle. ShakeRing, WobbleRope
 * and ShakeCage only set a motion going; BounceRing, RopeCycle and CageCycle carry it on by one
 * step a call. The place functions then add the offsets to the camera and ring positions. The
 * ring's ringShakeY enters both, so ropes and cage follow its bounce.
 */
#include "arena/ring_shake.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

namespace {

constexpr int wobbleFrom = 4, wobbleEnd = 20;  // ticks
// A row for each motion, with a frame for each tick from 4 to 19. Both rows end on frame 1, which
// stays when the wobble is over.
constexpr int wobbles[2][wobbleEnd - wobbleFrom] = {{5, 3, 2, 2, 3, 5, 1, 4, 6, 7, 6, 4, 4, 1, 1, 1}, {4, 6, 7, 7, 6, 4, 1, 5, 3, 2, 3, 5, 5, 1, 1, 1}};

bool IsNearlyStill(double value) { return std::abs(value) < 0.1; }

void SwingTo(RingBounce& ring, double target) {
    ring.ringShakeTY = target;
    // Spreads the way over ringBounce steps: from 0 to 10 with a ringBounce of 5 makes 2 a step.
    // ringBounce must not be 0.
    ring.ringShakeSpeed = (target - ring.ringShakeY) / ring.ringBounce;
}

bool HasSwung(const RingBounce& ring) {
    // Added fractions can end a hair short of the target, and without this margin the swing would
    // take a step too many.
    constexpr double rounding = 1e-9;
    return ring.ringShakeTY < 0 ? ring.ringShakeY <= ring.ringShakeTY + rounding : ring.ringShakeTY > 0 && ring.ringShakeY >= ring.ringShakeTY - rounding;
}

void Wobble(RopeRecord& piece) {
    if (piece.ropeAnim <= 0) return;
    // WobbleRope starts the timer at 0, and this lifts it to the table's first tick.
    piece.ropeAnimTim = std::max(piece.ropeAnimTim, wobbleFrom);
    if (piece.ropeAnimTim >= wobbleEnd) {
        piece.ropeAnim = piece.ropeAnimTim = 0;
        return;
    }
    piece.ropeFrame = wobbles[piece.ropeAnim - 1][piece.ropeAnimTim - wobbleFrom];
    piece.rope->frame = piece.ropeFrame;
    piece.ropeAnimTim += 1;
}

/// Goes a pixel toward the target, and from there half as far back.
void Shake(int& offset, double& target) {
    // Ends the swinging. With a target of 3 the offset climbs to 3, the target turns to -1.5, at
    // -2 it turns to 0.75, and that counts as 0.
    if (std::abs(target) < 1) target = 0;
    if (offset < target) {
        offset += 1;
        if (offset >= target) target = -target / 2;
    }
    // Not an else: an offset that has just reached its target from below already takes its first
    // step back in the same call.
    if (offset > target) {
        offset -= 1;
        if (offset <= target) target = -target / 2;
    }
}

// Walls 1 to 4 stay as they are, and platforms 13 and 23 both give wall 3.
int SideOf(int sideOrPlatform) { return sideOrPlatform > 20 ? sideOrPlatform - 20 : sideOrPlatform > 10 ? sideOrPlatform - 10 : sideOrPlatform; }

void ShakeOff(GameState& game, PlayerRecord& climber) {
    if (!game.random.OneIn(2)) return;
    PainSound(game, climber, 1);
    climber.pHP = 0;
}

}  // namespace

void ShakeRing(GameState& game, int level) { SwingTo(game, game.random.Real() * level); }

void BounceRing(GameState& game) {
    RingBounce& ring = game;
    ring.ringShakeY += ring.ringShakeSpeed;
    // Each swing goes half as far to the other side: 8, -4, 2, -1, until the target is under 0.1.
    if (HasSwung(ring)) SwingTo(ring, -ring.ringShakeTY / 2);
    if (!IsNearlyStill(ring.ringShakeTY)) return;
    // From here each call aims at 0 anew, so the steps shrink with what is left until the last bit
    // is cut off.
    SwingTo(ring, 0);
    if (IsNearlyStill(ring.ringShakeY)) ring.ringShakeY = ring.ringShakeSpeed = 0;
}

void WobbleRope(GameState& game, int side, int motion) {
    game.ropes[side].ropeAnim = motion;
    game.ropes[side].ropeAnimTim = 0;
}

void RopeCycle(GameState& game) {
    for (RopeRecord& piece : game.ropes) Wobble(piece);
    PlaceRopes(game);
}

void PlaceRopes(GameState& game) {
    // The ropes go twice as far as the ring's own offset, the cage only once.
    for (RopeRecord& piece : game.ropes)
        if (piece.rope) piece.rope->MoveTo(game.camX + piece.ropeX, game.camY + piece.ropeY + 2 * game.ringShakeY);
}

void ShakeCage(GameState& game, int side, int shakeX, int shakeY, int shakeOff) {
    side = SideOf(side);
    CageRecord& wall = game.cages[side];
    // The back and front walls swing half as far as the sides.
    if (side >= 3) shakeX = Rounded(shakeX / 2.0), shakeY = Rounded(shakeY / 2.0);
    wall.cageShakeTX = 0;
    // Draws again so that the wall does move sideways. The limit matters when shakeX is 0, since
    // then nothing but 0 can come.
    for (int tries = 0; tries < mostTries && wall.cageShakeTX == 0; ++tries) wall.cageShakeTX = Rnd(game, -shakeX, shakeX);
    wall.cageShakeTY = Rnd(game, -shakeY, shakeY);
    if (shakeOff <= 0) return;
    // Side is a plain wall number by now, so climbers on both of its platforms are found.
    for (PlayerRecord& body : game.players)
        if (body.pPlatform == 10 + side || body.pPlatform == 20 + side) ShakeOff(game, body);
}

void CageCycle(GameState& game) {
    for (CageRecord& wall : game.cages) {
        Shake(wall.cageShakeX, wall.cageShakeTX);
        Shake(wall.cageShakeY, wall.cageShakeTY);
    }
    PlaceCage(game);
}

void PlaceCage(GameState& game) {
    for (CageRecord& wall : game.cages)
        if (wall.cage) wall.cage->MoveTo(game.camX + game.ringX + wall.cageShakeX, game.camY + game.ringY + wall.cageShakeY + game.ringShakeY);
}
