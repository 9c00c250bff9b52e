/*
 * Gives a weapon its place, angle, frame and depth on the screen. ShowWeapon sends a held one
 * through ShowHeld, which takes position and floor from the holder, and a loose one through
 * ShowLoose, which works out the depth from the zone it is in. Both return the depth for the
 * weapon's entry in unsortedEntities, and Turn and Draw finish either kind. HeldDepth reads the
 * limbs' displayZ from that same list, so it relies on the holder's limbs having theirs already.
 */
#include "arena/weapon_steps.h"

#include <cmath>

#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

namespace Look { enum : int { Loose = 1, InHand, Spread = 3 }; }
constexpr int seenFromBehind = 3;  // a body's drawing

// ---- In somebody's hands, or on him ----

int LimbThatBears(const WeaponRecord& weapon) {
    if (weapon.weapWear == 0) return Slot::RightHand;
    // A weapWear of 1 sits at the hips, except for the guitar, which hangs on the body like higher
    // values.
    return weapon.weapWear == 1 && weapon.weapType != WeaponType::Guitar ? Slot::Hips : Slot::Body;
}

bool Dangles(const WeaponRecord& weapon) { return KindOf(weapon).weapHold == Hold::Belt && weapon.weapWear == 0; }

void Hang(GameState& game, WeaponRecord& weapon, const PlayerRecord& holder) {
    const Picture& limb = *holder.pLimb[LimbThatBears(weapon)];
    weapon.weapSprite->hangsOn = &limb;
    // The limb's picture includes the camera offset; it comes off here and Draw adds it again.
    weapon.weapX = limb.x - game.camX;
    weapon.weapY = limb.y - game.camY;
    // Kept up to date while held, so that a weapon let go falls to the floor its holder stood on.
    weapon.weapGround = holder.pGround;
    weapon.weapGravity = weapon.weapFlight = 0;
    weapon.weapStacked = 0;
    // Angle and target become equal, so Turn has nothing left to do; a dangling belt swings
    // towards a target of its own.
    if (!Dangles(weapon)) weapon.weapAngle = weapon.weapTargetAngle = limb.turn;
    else if (game.random.Below(10) <= 1 && holder.pAnim != 0) weapon.weapTargetAngle = game.random.Below(50) - 25;
}

bool IsOneOf(std::initializer_list<int> drawings, int drawing) { return std::ranges::find(drawings, drawing) != drawings.end(); }

double HeldDepth(const GameState& game, const WeaponRecord& weapon, const PlayerRecord& holder, bool swungWithBoth) {
    const auto depth = [&](int limb) { return game.unsortedEntities[holder.pLimbID[limb]].displayZ; };
    const bool behind = holder.pLimbOldFrame[Slot::Body] == seenFromBehind;
    // The order of these tests decides: a swing with both hands goes by the left hand, whatever
    // the right hand's drawing says.
    if (swungWithBoth) return depth(Slot::LeftHand) + 1;
    if (weapon.weapWear > 0 && !behind) return depth(FindBagginess(game, holder) == 2 ? Slot::Body : Slot::Hips) + 0.1;
    if (IsOneOf({2, 5, 7, 10, 12}, holder.pLimbOldFrame[Slot::RightHand]) && !behind) return depth(Slot::RightHand) + (Dangles(weapon) ? 11 : 1);
    if (Dangles(weapon) && holder.pLimbOldFrame[Slot::RightBicep] == 1) return depth(Slot::RightForearm) - 0.1;
    // A worn weapon on a body seen from behind ends up here as well, behind the right hand.
    return depth(Slot::RightHand) - 1;
}

double ShowHeld(GameState& game, WeaponRecord& weapon) {
    const PlayerRecord& holder = game.players[weapon.weapHolder];
    constexpr int firstSwing = 350, lastSwing = 352;  // poses
    const bool swungWithBoth = KindOf(weapon).weapHold == Hold::TwoHanded && holder.pAnimFrame >= firstSwing && holder.pAnimFrame <= lastSwing;
    Hang(game, weapon, holder);
    // A weapWear of 1 gives 2 + 1 = 3, the same frame number as the swing with both hands.
    weapon.weapFrame = swungWithBoth ? 3 : Look::InHand + weapon.weapWear;
    const bool turned = weapon.weapWear == 0 && IsOneOf({2, 7, 12}, holder.pLimbOldFrame[Slot::RightHand]);
    weapon.weapDir = turned ? -holder.pSeenDir : holder.pSeenDir;
    return HeldDepth(game, weapon, holder, swungWithBoth);
}

// ---- On the floor and in the air ----

/// What lies is drawn over the floor of its zone and under the people who stand there.
double DepthByRing(const GameState& game, const WeaponRecord& weapon) {
    if (game.arenaRing == 0 || weapon.weapStacked > 0) return weapon.weapZ;
    const bool overRing = OverRing(game, weapon.weapX);
    const int front = FrontEdge(game);
    if (weapon.weapY == weapon.weapGround) {
        if (!overRing) return 110 + weapon.weapZ / 100;
        return weapon.weapGround <= FrontRopes(game) + 5 ? 191 + weapon.weapZ / 100 : front + weapon.weapZ / 1000;
    }
    return !overRing && weapon.weapZ <= front - 5 ? BehindRing(weapon.weapZ) : weapon.weapZ;
}

double ShowLoose(const GameState& game, WeaponRecord& weapon) {
    const bool lies = weapon.weapGravity == 0 && weapon.weapFlight == 0;
    weapon.weapSprite->hangsOn = nullptr;
    weapon.weapFrame = weapon.weapType == WeaponType::Thumbtacks && lies ? Look::Spread : Look::Loose;
    weapon.weapFilterZ = DepthByRing(game, weapon);
    // The id separates weapons of equal depth: depth 113 and id 7 give 113007.
    return weapon.weapFilterZ * 1000 + weapon.id;
}

// ---- Its picture ----

void Turn(WeaponRecord& weapon) {
    const double way = weapon.weapTargetAngle - weapon.weapAngle;
    // A fifth of the way, or 1 when less than 5 is left: from 0 towards 20 it turns to 4, then to
    // 7.
    if (way != 0 && way != 1) weapon.weapAngle = Whole(weapon.weapAngle + (std::abs(way) < 5 ? std::copysign(1, way) : way / 5));
}

void Draw(const GameState& game, WeaponRecord& weapon) {
    Picture& sprite = *weapon.weapSprite;
    sprite.MoveTo(game.camX + weapon.weapX, game.camY + weapon.weapY);
    sprite.scaleX = weapon.weapDir;
    sprite.turn = weapon.weapAngle;
    sprite.frame = weapon.weapFrame;  // its parts show the same
    // FlyOn compares with this in the next frame to tell sliding from falling, so it is noted
    // after the rounding in ShowWeapon.
    weapon.weapOldY = weapon.weapY;
}

}  // namespace

void ShowWeapon(GameState& game, WeaponRecord& weapon) {
    const double depth = weapon.weapHolder > 0 ? ShowHeld(game, weapon) : ShowLoose(game, weapon);
    game.unsortedEntities[weapon.weapLogID].displayZ = Whole(depth);
    if (weapon.weapHolder == 0) {
        weapon.weapX = Rounded(weapon.weapX);
        weapon.weapY = Rounded(weapon.weapY);
    }
    Turn(weapon);
    Draw(game, weapon);
}
