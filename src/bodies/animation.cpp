/*
 * Moves one body on by a tick. ManageAnimations runs the scripts whose range holds his state, then
 * what applies whatever he does: drift in depth, head room, taunt, pain, prop and the risk of
 * losing a weapon. These later steps see the state that the scripts left behind. The scripts hand
 * over to each other through pAnim, which is read afresh at each entry, so the order of the table
 * is part of the behaviour, and a check at compile time guards it.
 */
#include "bodies/animation.h"

#include "arena/weapons.h"
#include "bodies/acting.h"
#include "bodies/anim.h"
#include "bodies/figure/known_poses.h"
#include "bodies/head_room.h"
#include "bodies/selling.h"
#include "bodies/states/aprons.h"
#include "bodies/states/cage_climbing.h"
#include "bodies/states/carrying.h"
#include "bodies/states/collapses.h"
#include "bodies/states/falls.h"
#include "bodies/states/height_falls.h"
#include "bodies/states/lying.h"
#include "bodies/states/perches.h"
#include "bodies/states/pins.h"
#include "bodies/states/props_in_hand.h"
#include "bodies/states/rebound.h"
#include "bodies/states/referee.h"
#include "bodies/states/ropes.h"
#include "bodies/states/seats.h"
#include "bodies/states/staggers.h"
#include "bodies/states/standing.h"
#include "bodies/states/ten_counts.h"
#include "bodies/states/walking.h"
#include "bodies/states/worn_props.h"
#include "career/gym/training.h"
#include "core/game_state.h"
#include "moves/moves.h"
#include "moves/strikes/crush.h"

namespace {

struct Script {
    Range states;
    void (*run)(GameState&, PlayerRecord&);
};

/// Who runs which states. A body goes down this list once a frame: changed to a state further
/// down, it takes its first tick in the same frame; changed to one further up, in the next.
constexpr Script scripts[] = {
    {Anim::Stance, Stand},
    {Anim::SpecialPose, PoseForSpecial},
    {{Anim::Tag, Anim::TakeTag}, Tag},
    {Anim::Seated, Sit},
    {Anim::LeaveSeat, LeaveSeat},
    {Anim::Ride, Ride},
    {Anim::Every, ReleaseSeat},
    {Anim::Walk, Walk},
    {Anim::Rebound, ReboundOffRope},
    {Anim::ThroughRopes, PassRopes},
    {Anim::Aprons, ClimbApron},
    {Anim::MountPlatform, ClimbUp},
    {Anim::Perched, Perch},
    {Anim::DismountPlatform, StepDown},
    {Anim::PutDown, Crouch},
    {Anim::StepOntoApron, StepOntoApron},
    {Anim::ClimbCage, ClimbCage},
    {Anim::CrossCage, CrossCage},
    {Anim::MoveOnCage, MoveOnCage},
    {Anim::Every, CheckCageFall},
    {Anim::PickUpItem, LiftItem},
    {Anim::Carry, CarryItem},
    {Anim::StackItem, PutOnStack},
    {Anim::SetUpItem, SetUpItem},
    {{Anim::PickUpWeapon, Anim::SetFire}, HandleProps},
    {Anim::Fall, Fall},
    {Anim::Stagger, Stagger},
    {{Anim::FlatOnBack, Anim::FlatOnFront}, WritheOnFloor},
    {Anim::Collapse, Collapse},
    {Anim::HeightFall, FallFromHeight},
    {Anim::FallOut, FallOutOfRing},
    {{Anim::OnBack, Anim::KipUp}, LieAndRise},
    {Anim::Pinning, HoldPin},
    {Anim::Pinned, BePinned},
    {Anim::GetOffPinned, GetOffPinned},
    {Anim::RollFree, RollFree},
    {{Anim::AskHeldMan, Anim::CountAtMat}, WatchFall},
    {Anim::SlapMat, SlapMat},
    {{Anim::CountOutside, Anim::CountSeveral}, CountToTen},
    {{Anim::DeclareFromKnees, Anim::Declare}, DeclareResult},
    {Anim::WearProp, PutOnProp},
    {Anim::TakeOffProp, TakeOffProp},
    {Anim::Drill, TrainingAnims},
    {Anim::StandingGrapple, StandingMoves},
    {Anim::GroundGrapple, GroundMoves},
    {Anim::Strike, AttackAnims},
    {Anim::Crush, CrushAnims},
    {Anim::Flight, FlyingAnims},
};

// Each range has to begin above the end of the one before, which rules out overlaps as well as a
// wrong order. After 20 to 25 the next may begin at 26, but not at 25. The mark starts at -1, so
// Stance at 0 passes as the first entry.
constexpr bool Ascend() {
    int before = Anim::Every.first;
    for (const Script& script : scripts) {
        // Entries for every state are known by their upper end, 9999. They may stand wherever
        // their turn is needed, and they must not raise the mark, or each entry after them would
        // fail.
        if (script.states.last == Anim::Every.last) continue;
        if (script.states.first <= before) return false;
        before = script.states.last;
    }
    return true;
}
static_assert(Ascend(), "a state is listed before a lower one");

// ---- What holds in every state ----

bool SteersInDepth(const PlayerRecord& body) {
    // The blow itself steers only after tick 100; up to then this leaves his depth alone.
    const bool strikes = (Anim::Strike.Has(body.pAnim) || Anim::Crush.Has(body.pAnim)) && body.pAnimTim > 100;
    const bool reaches = body.pAnim == Anim::ReachStanding || body.pAnim == Anim::ReachLying;
    // Reaching, a computer's man steers from the start, one driven by buttons after tick 100, and
    // other kinds of control do not steer at all.
    return strikes || (reaches && (body.pControl == Control::Computer || (body.pControl == Control::Buttons && body.pAnimTim > 100)));
}

/// Striking or reaching, he drifts to the depth of the one he means, or where the stick points.
void SteerInDepth(const GameState& game, PlayerRecord& body) {
    if (!SteersInDepth(body)) return;
    if (body.pControl == Control::Buttons) {
        const PadRecord& pad = game.pads[body.pGamepad];
        if (body.pLowerFrame == onOneKnee) return;
        if (pad.padUp > 0) body.pY -= 1;
        if (pad.padDown > 0) body.pY += 1;
    } else if (body.pFoc > 0) {
        // Depths are compared by pGround, with 5 to either side left as good enough, so that he
        // does not tremble around the line. A difference of 6 moves him by 1, one of 5 does not.
        const double way = game.players[body.pFoc].pGround - body.pGround;
        if (way < -5) body.pY -= 1;
        if (way > 5) body.pY += 1;
    }
}

// Being held by someone who is merely greeting him does not count. The grappler is tested for 0
// first, because his number is used as a slot right after.
bool IsHeldHard(const GameState& game, const PlayerRecord& body) {
    return body.pAnim == Anim::Held && body.pGrappler > 0 && !Anim::Greeting.Has(game.players[body.pGrappler].pAnim);
}

bool IsBusy(const PlayerRecord& body) {
    const int anim = body.pAnim;
    // A state above 1000 counts as a miss for as long as pSting is 0.
    const bool missed = anim > 1000 && body.pSting == 0, stomps = anim == Crush::Stomp || anim == Crush::Kick;
    // Above 1200 he is busy whether or not pSting is set. Stomp and Kick are exempt from that last
    // test, which leaves pSting to decide for them.
    return anim == Anim::SnatchWeapon || anim == Anim::GetOffPinned || anim == Anim::ReachStanding || anim == Anim::LockUp || Range(Anim::CatchStrike, Anim::GroundMove.last).Has(anim) || missed || (anim > 1200 && !stomps);
}

// The causes do not exclude each other: a man who falls and is dizzy as well goes through
// DropWeapon twice in the same tick, both times with 25.
void RiskWeapon(GameState& game, PlayerRecord& body) {
    constexpr int likely = 25, hardly = 1;
    if (body.pHolding == 0) return;
    // The range runs from 50 to 84, so it covers falls, staggers, writhing and collapses. Lying at
    // 90 or 91 is outside it and does not by itself put the weapon at risk.
    if (Range(Anim::BackFall, Anim::FallOut).Has(body.pAnim) || body.pAnim == Anim::RollFree) DropWeapon(game, body, likely);
    if (IsHeldHard(game, body)) DropWeapon(game, body, likely);
    if (IsBusy(body)) DropWeapon(game, body, hardly);
    if (body.pDizzy > 0 || body.pBlind > 0) DropWeapon(game, body, likely);
}

}  // namespace

void ManageAnimations(GameState& game, PlayerRecord& body) {
    // The loop does not stop at the first match: entries for every state, and the script of a
    // state that was entered on the way, still have to get their turn.
    for (const Script& script : scripts)
        if (script.states.Has(body.pAnim)) script.run(game, body);

    SteerInDepth(game, body);
    MakeHeadRoom(game, body);
    ShowTaunt(game, body);
    ShowPain(game, body);
    HoldProp(game, body);
    RiskWeapon(game, body);
    // Counted last, whatever happened above. A state that a script begins at tick 0 runs at 0 if
    // its entry is still to come in this pass; if its entry has gone by, it is first run at 1.
    body.pAnimTim += 1;
}
