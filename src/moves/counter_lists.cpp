/*
 * Tries the moves that can take over from a grappler, situation by situation, as lists of risk,
 * move and tick that are worked through from left to right. Each public function passes its lists
 * to RiskCounters, which asks RulesApply before every entry and then hands the entry to
 * RiskCounter. The leap function uses several short lists so that conditions can stand between
 * them, and at the end it turns the victim to suit the animation he is in.
 */
#include <initializer_list>

#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/grapple_rules.h"
#include "moves/move_ids.h"

namespace {

/// One of first..last takes over at that tick. Each counter is drawn even if an earlier one of the list has succeeded: then nobody is held any more.
struct Counter { int risk; Range moves; int tick; };

void RiskCounters(GameState& game, PlayerRecord& grappler, std::initializer_list<Counter> list) {
    for (const Counter& counter : list) {
        // Asked again before every entry, not once for the list: as soon as the rules no longer
        // apply, the remaining counters are not even drawn.
        if (!RulesApply(game, grappler)) return;
        const auto [first, last] = counter.moves;
        // The move is picked before RiskCounter decides anything. {Spinebuster,
        // InvertedAtomicDrop} lets Rnd choose within the range, while a single move such as
        // Snapmare is a range of one and needs no Rnd.
        RiskCounter(game, grappler, counter.risk, first == last ? first : Rnd(game, first, last), counter.tick);
    }
}

}  // namespace

using namespace Anim;

void RiskRearCounters(GameState& game, PlayerRecord& grappler) {
    RiskCounters(game, grappler, {{0, {SittingFacebuster, FallingFacebuster}, 2}, {2, Snapmare, 2}, {0, Bulldog, -1}, {1, Headlock, -1},
                                  {1, HeadlockTakedown, -1}, {0, SideSlam, 0}, {1, ArmDrag, 0}, {1, RussianLegsweep, 1}});
}

void RiskBackMoves(GameState& game, PlayerRecord& grappler) {
    // One toss per call picks the list, so holds and roll-ups are never risked together with the
    // suplexes and drops.
    if (game.random.OneIn(2))
        RiskCounters(game, grappler, {{0, SleeperHold, 0}, {0, AbdominalStretch, 0}, {0, FullNelson, 0}, {0, CobraClutch, 0}, {0, ArmBar, 0}, {1, HammerLock, 0},
                                      {1, SchoolboyRollUp, 0}, {0, DragonSleeper, 0}, {1, SeatedRollUp, 0}});
    else
        RiskCounters(game, grappler, {{0, GermanSuplex, 6}, {1, BackSuplex, 4}, {1, AtomicDrop, 4}, {0, FullNelsonSuplex, 0}, {0, SkullCrusher, 0},
                                      {0, TigerSuplex, 3}, {0, ReverseSuplex, 0}, {0, ReverseDDT, 0}, {0, BurningHammer, 0}});
}

void RiskBuriedHeadCounters(GameState& game, PlayerRecord& grappler) {
    RiskCounters(game, grappler, {{0, BodySlam, 0}, {0, SamoanDrop, 1}, {0, NorthernLightsSuplex, 0}, {1, Spear, 0}, {1, GrabLegs, 3}, {0, DragonScrew, 4},
                                  {1, BackBodyDrop, 1}, {1, SmallPackage, 0}, {1, {Spinebuster, InvertedAtomicDrop}, 0}});
}

void RiskLowHeadMoves(GameState& game, PlayerRecord& grappler) {
    RiskCounters(game, grappler, {{0, Suplex, 5}, {0, Piledriver, 9}, {0, Powerbomb, 9}, {0, UnderhookSuplex, 3}, {1, TornadoDDT, 8}, {1, SmallPackage, 0},
                                  {1, GutwrenchSuplex, 0}, {0, {ReverseShoulderBreaker, Dominator}, 0}, {0, JumpingFacebuster, 0}});
}

void RiskLeapCounters(GameState& game, PlayerRecord& grappler, PlayerRecord& victim, int dir) {
    RiskCounters(game, grappler, {{0, SamoanDrop, 14}, {0, Powerbomb, 18}, {0, PressSlam, 17}, {0, FallingFacebuster, 6}});
    // A tornado DDT rules out only these two; the lists before and after are tried in any case.
    if (grappler.pAnim != TornadoDDT) RiskCounters(game, grappler, {{0, BackSuplex, 9}, {0, AtomicDrop, 9}});
    RiskCounters(game, grappler, {{0, NorthernLightsSuplex, 6}, {0, BellyToBellySuplex, 10}, {0, Snapmare, 6}, {1, BackBodyDrop, 6}, {0, {Spinebuster, InvertedAtomicDrop}, 6}});
    if (dir > 0) RiskCounters(game, grappler, {{0, {ReverseShoulderBreaker, CrucifixPowerbomb}, 10}});
    RiskCounters(game, grappler, {{0, FallingNeckbreaker, 6}});
    if (dir > 0) RiskCounters(game, grappler, {{0, JumpingFacebuster, 7}});

    constexpr int fromBehind[] = {PressSlam, FallingFacebuster, BackSuplex, AtomicDrop, Snapmare};
    constexpr int fromFront[] = {SamoanDrop, Powerbomb, NorthernLightsSuplex, BellyToBellySuplex, BackBodyDrop, Spinebuster, InvertedAtomicDrop};
    // Must follow all the draws, because the victim's animation tells which counter he is in.
    if (dir > 0 && FindInArray(fromBehind, victim.pAnim)) victim.pDir = grappler.pDir;
    // The neckbreaker turns him against the grappler whatever dir is: a pDir of 1 gives him -1. A
    // move in neither array, such as JumpingFacebuster, leaves his direction alone.
    if ((dir <= 0 && FindInArray(fromFront, victim.pAnim)) || victim.pAnim == FallingNeckbreaker) victim.pDir = -grappler.pDir;
}
