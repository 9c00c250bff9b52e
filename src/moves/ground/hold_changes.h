#pragma once
#include <initializer_list>

#include "bodies/anim.h"
#include "moves/move.h"

/// A hold on the ground may turn into another: in `times` of 2000 frames. At most one of a list in a frame.
constexpr int onTheSpot = -100;  ///< the new hold goes on at this tick, already tight
struct HoldChange { int times, hold, tick = 0; };
void TurnsInto(Move&, std::initializer_list<HoldChange>);

/// Puts a hold on as Apply does, but the time that he has been held goes on counting.
void GoOnHolding(Move&, int grapplerEnds, int victimEnds);

/// Over on his face: a man on his back, at tick 3 of a hold.
void RollOver(Move&);

/// How somebody comes out of a hold: his next state.
namespace HoldEnd {
enum : int {
    Stands = Anim::Stance, OnBack = Anim::FlatOnBack, FaceDown = Anim::FlatOnFront, LiesOnBack = Anim::OnBack, LiesFaceDown = Anim::FaceDown,
    Kneels = Anim::AllFours, GetsUp = Anim::GetUpFromHold
};
}
