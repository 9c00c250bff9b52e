/*
 * Lets a ground hold turn into another by chance, or puts it on anew without losing its count.
 */
#include "moves/ground/hold_changes.h"

#include "core/game_state.h"

void TurnsInto(Move& move, std::initializer_list<HoldChange> changes) {
    if (!move.Holding()) return;
    int roll = move.game.random.Below(2000);
    for (const HoldChange& change : changes) {
        // One roll serves the list: after {1, ...} and {2, ...} a 0 takes the first, 1 or 2 the
        // second.
        roll -= change.times;
        if (roll >= 0) continue;
        if (change.tick == onTheSpot) move.g->pAnim = change.hold;
        else move.GoOnAs(change.hold, change.tick);
        return;
    }
}

void GoOnHolding(Move& move, int grapplerEnds, int victimEnds) {
    const int held = move.v->pStretchTim;
    move.Apply(-1, grapplerEnds, victimEnds).v->pStretchTim = held;
}

void RollOver(Move& move) { move.v.Pose(56).Snap(Limbs::Hips, 56).TurnRound(); }
