/*
 * Decides whom a blow may reach and what it leaves behind. InLine compares two bodies in depth,
 * with other limits around the ring and the cage, and lets ArePartedByRing overrule the result.
 * GetDT and AddDT turn pain into time on the ground, GroundReaction picks the state for a body
 * that is hit there, and RisingImmunity tells whether it is already getting up.
 */
#include "moves/hits.h"

#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "moves/flights/dive.h"
#include "moves/strikes/crush.h"
#include "ui/controls/player_input.h"

namespace {

bool IsFloorOrSide(int platform) { return platform <= Platform::RightApron; }
bool IsBackOrFront(int platform) { return platform == Platform::BackApron || platform == Platform::FrontApron; }

/// A climber on the cage hangs within arm's reach of one who stands under him.
bool ReachesClimber(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    const int from = body.pPlatform, to = other.pPlatform;
    const bool sameSide = (to == Platform::CageLeftOutside && from == Platform::LeftApron) || (to == Platform::CageRightOutside && from == Platform::RightApron);
    const bool underFront = Platform::IsCageFront(to) &&
                            body.pGround > FrontRopes(game) - 10 && body.pGround < FrontEdge(game) + 20;
    // Smaller pY is higher up: with pGround 400 and pScale 70 a climber is in reach between 260
    // and 450.
    return (sameSide || underFront) && other.pY > body.pGround - 2 * body.pScale && other.pY < body.pGround + 50;
}

/// The ring's edge or a height parts them.
bool ArePartedByRing(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    const int from = body.pPlatform, to = other.pPlatform;
    const bool inside = InsideRing(game, body), otherInside = InsideRing(game, other);
    if (!inside && from == Platform::Floor && otherInside && (to == Platform::Floor || to > Platform::Items)) return true;
    if (inside && !otherInside && to == Platform::Floor) return true;
    if (from >= Platform::BackRightPost && to <= Platform::FrontApron) return true;
    return to >= Platform::BackRightPost && from != to && AttackViable(game, other) >= Reach::HandsAndKnees;
}

/// A body that is hit where it lies writhes on the side on which it lies.
int ChooseGroundReaction(const PlayerRecord& body) {
    const int anim = body.pAnim, tick = body.pAnimTim;
    if (anim == Anim::Groggy) return Anim::SinkOnHands;
    if (anim == Anim::Pinning) return Anim::GetOffPinned;
    constexpr Range always[] = {Anim::Held, {Anim::PlainBackFall, Anim::SlidingBackFall}, Anim::FlatOnBack, Anim::OnBack, Anim::KipUp, Anim::Pinned,
                                Crush::SwantonBomb, Crush::ForwardElbowDrop, Aerial::LegDrop};
    for (Range range : always)
        if (range.Has(anim)) return Anim::FlatOnBack;
    // The same fall can end on either side, depending on how far it got: a FrontFall at tick 5
    // leaves him on his front, from tick 6 on his back.
    const bool turnedOver = (anim == Anim::BackFall && tick <= 5) || (anim == Anim::FrontFall && tick >= 6) || (anim == Anim::ForwardRoll && tick >= 8) ||
                            (anim == Anim::RollFree && tick < 2);
    return turnedOver || (anim == Anim::SlumpOnBack && body.pAnimFrame == 54) ? Anim::FlatOnBack : Anim::FlatOnFront;
}

}  // namespace

int GetDT(GameState& game, const PlayerRecord& body, double pain) {
    // Health counts as a percentage of 5000 per optLength, and the less he has, the longer he
    // stays down: pain 500 gives 150 at 100 percent and 250 at 0, then spread by a quarter either
    // way.
    const double health = body.pHealth / (game.optLength * 5000.0) * 100, factor = (250 - health) / 5;
    return Whole(Whole(pain / 100 * factor) * (0.75 + game.random.Real() * 0.5));
}

// Gives between half and the whole of the pain, whatever his health.
int AddDT(GameState& game, double pain) { return Whole(pain * (0.5 + game.random.Real() * 0.5)); }

bool IsOnCage(const PlayerRecord& body) { return Platform::Cage.Has(body.pPlatform); }

bool InLine(const GameState& game, const PlayerRecord& body, const PlayerRecord& other, int rangeY) {
    const int from = body.pPlatform, to = other.pPlatform;
    double line = other.pGround;
    if ((IsFloorOrSide(from) && IsBackOrFront(to)) || (IsBackOrFront(from) && IsFloorOrSide(to))) rangeY = std::max(rangeY, 15);
    if (!InsideRing(game, body) && InsideRing(game, other)) {
        // From outside, somebody in the ring is measured 80 further to the front, and even a
        // larger rangeY of the caller becomes 20: at 215 he counts as 295, so a body at 300
        // reaches him.
        line += 80;
        rangeY = 20;
    }
    if (IsOnCage(other)) rangeY = 20;
    const bool samePerch = to >= Platform::BackRightPost && from == to;
    const bool reaches = ReachesClimber(game, body, other) || std::abs(body.pGround - line) <= rangeY || samePerch;
    return reaches && !ArePartedByRing(game, body, other);
}

// Only names the state, which the caller has to enter; pStagger is pinned to where he lies.
int GroundReaction(GameState& game, PlayerRecord& body) {
    const int reaction = ChooseGroundReaction(body);
    body.pStagger = body.pX;
    Trace(game, "anim " + std::to_string(body.pAnim) + " (at animTim " + std::to_string(body.pAnimTim) + " with frame " + std::to_string(body.pAnimFrame) +
                    ") caused reaction " + std::to_string(reaction));
    return reaction;
}

/// He gets up as soon as he can, a player when he wants to.
bool RisingImmunity(const GameState& game, const PlayerRecord& body) {
    constexpr Range rises{Anim::OnBack, Anim::TurnOnAllFours}, byAnyWill[] = {{Anim::OnBack, Anim::PushUp}, {Anim::Rise, Anim::StandUp}};
    if (body.pDT > 0 || !rises.Has(body.pAnim)) return false;
    if (body.pControl == Control::Computer || ActionPressed(game, body)) return true;
    // A direction is enough only in these two stretches; in the rest of the rising a player has to
    // press for action.
    return (byAnyWill[0].Has(body.pAnim) || byAnyWill[1].Has(body.pAnim)) && DirPressed(game, body);
}
