/*
 * Answers questions about one body from its state, its tick within that state and the people it
 * holds or is held by, and changes nothing. How high it can be hit is settled in layers: a table
 * gives a first height, then kip-ups, strikes, holds, pins and falls may replace it in that order.
 * The other questions mostly match the state against lists of ranges, and the one about collapsing
 * falls back on the height. For a held body much of the answer comes from the holder's record.
 */
#include "bodies/viability.h"

#include "bodies/anim.h"
#include "bodies/figure/known_poses.h"
#include "core/game_state.h"
#include "moves/move_ids.h"
#include "moves/strikes/crush.h"
#include "moves/strikes/strike.h"

namespace {

template <std::size_t count>
bool IsOneOf(const Range (&states)[count], int anim) {
    for (Range range : states)
        if (range.Has(anim)) return true;
    return false;
}

// Each caller tests for Anim::Held first, since pGrappler can be 0, which names no holder.
const PlayerRecord& HolderOf(const GameState& game, const PlayerRecord& body) { return game.players[body.pGrappler]; }
bool Wrenches(const GameState& game, const PlayerRecord& body) { return game.players[body.pGrappling].pStretched != 0; }

// ---- How high he can be hit ----

/// States that decide by their number alone. A later row wins.
struct Height { Range states; int target; };
constexpr Height heights[] = {
    {{Anim::Rise, Anim::Groggy}, Reach::Low}, {Attack::RearElbow, Reach::Low}, {{Anim::CountAtMat, Anim::SlapMat}, Reach::Low},
    {{Anim::PushUp, Anim::Crawl}, Reach::HandsAndKnees}, {Anim::TurnOnAllFours, Reach::HandsAndKnees}, {Anim::SinkOnHands, Reach::HandsAndKnees},
    {Anim::Pinning, Reach::HandsAndKnees}, {Attack::MuleKick, Reach::HandsAndKnees},
    {Anim::Fall, Reach::Lying}, {{Anim::FlatOnBack, Anim::FlatOnFront}, Reach::Lying}, {Anim::SlumpOnBack, Reach::Lying}, {Anim::Lying, Reach::Lying},
    {Anim::Pinned, Reach::Lying}, {Anim::RollFree, Reach::Lying}};

int HeightOfState(const PlayerRecord& body) {
    int height = Reach::Standing;
    // The table is read after this, so a row for the same state overrides the knee.
    if (Anim::Strike.Has(body.pAnim) && body.pLowerFrame == onOneKnee) height = Reach::Low;
    for (const Height& row : heights)
        if (row.states.Has(body.pAnim)) height = row.target;
    return height;
}

int HeightWhileKippingUp(int tick) {
    // Ticks up to 4 still lie, 5 to 11 are out of reach, 12 to 14 are low, and from 15 he stands.
    if (tick <= 4) return Reach::Lying;
    if (tick < 12) return Reach::None;
    return tick < 15 ? Reach::Low : Reach::Standing;
}

/// In the air nobody reaches him; after the landing he is where he landed.
int HeightInStrike(const PlayerRecord& body, int height) {
    constexpr Range leaps[] = {Attack::Dropkick, Attack::FlyingKick}, falls{Attack::FlyingClothesline, Attack::ShoulderBlock};
    constexpr Range untouchable[] = {Attack::SpinningHeelKick, Attack::HighKnee, Attack::FrontDropkick};
    const int anim = body.pAnim, tick = body.pAnimTim;
    // Up to tick 100 he keeps the height passed in, 101 to 999 is flight, and past 1000 he has
    // landed: low after a leap, lying after a fall. At exactly 1000 neither test holds and the
    // height passed in stays.
    const bool aloft = tick > 100 && tick < 1000;
    if (IsOneOf(leaps, anim)) height = aloft ? Reach::None : tick > 1000 ? Reach::Low : height;
    if (falls.Has(anim)) height = aloft ? Reach::None : tick > 1000 ? Reach::Lying : height;
    // No landing is told apart here: from tick 101 he stays out of reach for as long as the state
    // lasts.
    if (IsOneOf(untouchable, anim) && tick > 100) height = Reach::None;
    // A stomp, a double axe handle and a kick are left out, so they keep their height after tick
    // 100 too.
    const bool jumpsOn = Anim::Crush.Has(anim) && anim != Crush::Stomp && anim != Crush::DoubleAxeHandle && anim != Crush::Kick;
    if ((jumpsOn && tick > 100) || (Anim::Flight.Has(anim) && anim != Anim::Dive)) height = Reach::None;
    return height;
}

// One unbroken span of state numbers, so whatever lies between the two ends counts as standing as
// well.
constexpr Range holdsStanding{Anim::CatchStrike, Anim::StandingMove.last};

int HeightInHold(const GameState& game, const PlayerRecord& body) {
    constexpr Range heldLying[] = {Anim::AnacondaVice, Anim::Figure4Leglock, {Anim::TriangleHold, Anim::LyingHeadlock}};
    // The holder can be hit only while the one he holds is stretched; during the rest of a move
    // both are out of reach, unless a pin says otherwise.
    if (!Wrenches(game, body)) return Reach::None;
    if (holdsStanding.Has(body.pAnim)) return Reach::Standing;
    return IsOneOf(heldLying, body.pAnim) ? Reach::Lying : Reach::Low;
}

int HeightWhileHeld(const GameState& game, const PlayerRecord& body) {
    // The holder's state decides. Reaching for a lying man and lock-ups come first because they
    // leave him open even when he isn't stretched; other holds need pStretched.
    const int hold = HolderOf(game, body).pAnim;
    if (Range(Anim::ReachLying, Anim::HoldLegs).Has(hold)) return Reach::Lying;
    if (Range(Anim::LockUp, Anim::Celebration).Has(hold)) return Reach::Standing;
    if (body.pStretched == 0) return Reach::None;
    return holdsStanding.Has(hold) ? Reach::Standing : Anim::GroundMove.Has(hold) ? Reach::Lying : Reach::None;
}

// ---- Faces ----

constexpr Range greeting{Anim::Handshake, Anim::Embrace};
// The holder in a ground hold counts as calm; the one he holds is judged by IsHeldCalmly.
constexpr Range calmStates[] = {Anim::Stance, Anim::Seated, Anim::Walk, Anim::Perched, Anim::ClimbCage, Anim::Carry, Anim::AllFours, Anim::Groggy,
                                {Anim::Pinning, Anim::Pinned}, Anim::Drill.first, greeting, Anim::GroundHold, Anim::Dive};

bool IsWindUp(int anim) { return anim == Anim::ReachStanding || anim == Anim::ReachLying || Anim::Strike.Has(anim); }

bool IsHeldCalmly(const GameState& game, const PlayerRecord& body) {
    if (body.pAnim != Anim::Held) return false;
    const int hold = HolderOf(game, body).pAnim;
    // In a ground hold the face stays calm while pDT is above optLieTim; with pDT equal to it, a
    // grimace is allowed.
    return greeting.Has(hold) || (Anim::GroundHold.Has(hold) && body.pDT > game.optLieTim);
}

}  // namespace

// The order of the steps is the rule, because each may overwrite the height before it. A held man
// whose holder stands in a lock-up is first Standing, then Lying if he is also being pinned.
int AttackViable(const GameState& game, const PlayerRecord& body) {
    const int anim = body.pAnim;
    int height = HeightOfState(body);
    if (anim == Anim::KipUp) height = HeightWhileKippingUp(body.pAnimTim);
    if (anim > 1000) height = HeightInStrike(body, height);
    if (holdsStanding.Has(anim) || Anim::GroundMove.Has(anim)) height = HeightInHold(game, body);
    if (anim == Anim::Held) height = HeightWhileHeld(game, body);
    // A pin counts for both men, but only while the grip that belongs to it still exists.
    if ((body.pPinning > 0 && body.pGrappling > 0) || (body.pPinner > 0 && body.pGrappler > 0)) height = Reach::Lying;
    const bool climbs = (Anim::Ropes.Has(anim) || Anim::Climb.Has(anim)) && anim != Anim::Perched;
    const bool falls = Range(Anim::Crumple, Anim::FlyForward).Has(anim) || Anim::HeightFall.Has(anim) || anim == Anim::FallOut;
    // This comes last so that climbing, falling and declaring put a body out of reach whatever was
    // found before. Sitting perched is exempt and keeps its height.
    if (climbs || falls || Range(Anim::DeclareFromKnees, Anim::Declare).Has(anim)) height = Reach::None;
    return height;
}

int TauntViable(const PlayerRecord& body) {
    if (body.pDizzy > 0 || body.pBlind > 0) return TauntFit::None;
    switch (body.pAnim) {
        case Anim::Stance:
        case Anim::SpecialPose:
        case Anim::Perched: return TauntFit::WholeBody;
        case Anim::Seated: return TauntFit::UpperBody;
        // Running rules a taunt out, but an injured man may gesture with his upper body even while
        // pRun is 1 or more.
        case Anim::Walk: return body.pRun < 1 || body.pInjured > 0 ? TauntFit::UpperBody : TauntFit::None;
        case Anim::Groggy:
        // He has to wait until pDT has run out; at 1 the answer is still None.
        case Anim::StandUp: return body.pDT <= 0 ? TauntFit::UpperBody : TauntFit::None;
        default: return TauntFit::None;
    }
}

bool CollapseViable(const GameState& game, const PlayerRecord& body) {
    constexpr Range always[] = {Anim::Stance, Anim::Seated, Anim::Ride, {Anim::Walk, Anim::Rebound}, Anim::Perched, Anim::PutDown, Anim::CageClimb, Anim::Carry,
                                Anim::Stagger, Anim::OnOneKnee, Anim::ReachStanding, {Anim::StraightenUp, Anim::GetUpFromHold}};
    if (IsOneOf(always, body.pAnim)) return true;
    // A lock-up has to last until tick 4. The next line asks the same of the holder, so both men
    // become able to collapse at the same tick.
    if (body.pAnim == Anim::LockUp) return body.pAnimTim >= 4;
    if (body.pAnim == Anim::Held) return HolderOf(game, body).pAnim == Anim::LockUp && HolderOf(game, body).pAnimTim > 3;
    if (body.pAnim == Anim::ReachLying) return body.pGrappling == 0;
    // A blow leaves him able to collapse only if he could be hit standing, which rules out states
    // the table sets lower.
    return Anim::Blow.Has(body.pAnim) && AttackViable(game, body) == Reach::Standing;
}

bool KnockViable(const GameState& game, const PlayerRecord& body) {
    // A held body is judged by its holder's move, so both men of a throw knock things over. Riding
    // and falling from a height are read from his own state instead.
    const int anim = body.pAnim == Anim::Held ? HolderOf(game, body).pAnim : body.pAnim;
    if (Anim::StandingMove.Has(anim) || Anim::GroundMove.Has(anim)) return true;
    return body.pAnim == Anim::Ride || Anim::HeightFall.Has(body.pAnim);
}

bool FocViable(const GameState& game, const PlayerRecord& body) {
    constexpr Range settled[] = {Anim::ReachStanding, Anim::ReachLying, {Anim::Pinning, Anim::Pinned}, {Anim::AskHeldMan, Anim::SlapMat}};
    const bool computer = body.pControl == Control::Computer;
    // In a strike a human may change his aim until tick 99, the computer not at all.
    if (body.pAnim > 1000 && (body.pAnimTim >= 100 || computer)) return false;
    if (IsOneOf(settled, body.pAnim) || (body.pControl == Control::Touch && body.pAnim == Anim::Dive)) return false;
    // An angry computer keeps its target, and so does whoever the current speech has as its focus.
    return !(computer && body.pAnger > 0) && !(game.matchPromo > 0 && game.promoFoc == body.id);
}

bool PlaysAlong(const GameState& game, const PlayerRecord& body) {
    // The student is matchPlayer, so he never plays along himself, and neither does anybody
    // without the wrestler's role.
    const bool opposesStudent = game.matchPlayer > 0 && body.id != game.matchPlayer && body.pRole == Role::Wrestler;
    return game.gamTutorial > 0 && opposesStudent && body.pControl == Control::Computer;
}

bool GrimaceViable(const GameState& game, const PlayerRecord& body) {
    if (IsOneOf(calmStates, body.pAnim)) return false;
    // He may grimace for the first 10 ticks on the mat, then his face comes to rest.
    if (Anim::Lying.Has(body.pAnim) && body.pAnimTim > 10) return false;
    // The first 99 ticks of a reach or strike are the wind-up; effort shows from tick 100.
    if (IsWindUp(body.pAnim) && body.pAnimTim < 100) return false;
    return !IsHeldCalmly(game, body) && body.pPinning <= 0 && body.pPinner <= 0;
}
