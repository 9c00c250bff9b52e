/*
 * Turns wishes that stand in a person's record into changes of state. TranslateInput first strikes
 * out what the rules or his condition forbid, then settles where he is heading, and after that
 * lets pin, ruling, strike, grapple and hands try in turn. What one step begins is already in
 * pAnim when the next one looks, so the order of the calls decides between wishes that compete. A
 * pin or a grab that cannot begin yet stays in the record and is tried again.
 */
#include "bodies/commands/command_translation.h"

#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/commands/prop_commands.h"
#include "bodies/commands/ruling_commands.h"
#include "bodies/commands/strike_commands.h"
#include "bodies/falling.h"
#include "bodies/greetings.h"
#include "bodies/taunts.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/trace.h"
#include "match/officials/legal_men.h"
#include "moves/hits.h"

namespace {

constexpr double fullHeat = 1000;

// ---- What he may not want now ----

/// An illegal man in the ring keeps his hands to himself, unless there is chaos.
bool MayNotFight(const GameState& game, const PlayerRecord& body) {
    // matchState has three cases here: at 0 nobody may fight, above 0 the test for legal men
    // applies, and below 0 only a promo forbids it.
    if (game.matchState == 0 || game.matchPromo > 0) return true;
    const bool underRules = game.matchState > 0 && body.pRole != Role::Referee && body.pChaosTim <= 0;
    const bool onCanvas = body.pPlatform == Platform::Floor || body.pPlatform >= Platform::BackRightPost;
    return underRules && onCanvas && !LegalMan(game, body) && InsideRing(game, body);
}

void FilterCommands(const GameState& game, PlayerRecord& body) {
    if (MayNotFight(game, body)) body.pAttack = body.pGrapple = 0;
    // This clears all five wishes, while the line before takes only blows and grabs: an illegal
    // man may still pick something up or taunt.
    if (IsForcedRun(body) || IsDazed(body)) body.pAttack = body.pGrapple = body.pPickUp = body.pTaunt = body.pPin = 0;
    if (game.matchState > 0 && game.matchFists > 0 && LegalMan(game, body)) body.pGrapple = 0;
}

// ---- Going somewhere ----

bool HasArrived(const GameState& game, const PlayerRecord& body, double x, double y) {
    // The tolerance is a box with its own width and depth, not a circle. y is meant as pTY counts,
    // hence OwnTY.
    return std::abs(body.pX - x) <= body.pFollowX && std::abs(OwnTY(game, body) - y) <= body.pFollowY;
}

// On the rebound neither counter ends his run.
bool IsHeldUp(const PlayerRecord& body) { return (body.pFrictionX > 10 || body.pNowhere > 10) && body.pAnim != Anim::Rebound; }

bool RunEnds(const GameState& game, const PlayerRecord& body) {
    const bool runs = body.pAnim == Anim::Stance || body.pAnim == Anim::Walk || body.pAnim == Anim::Rebound;
    // A pRun of 2 still counts as forced elsewhere, yet it ends the run here; from 3 upward the
    // number alone does not end it.
    return HasArrived(game, body, body.pRunX, body.pRunY) || IsHeldUp(body) || body.pRun == 2 || !runs || IsDazed(body);
}

void RunToPoint(const GameState& game, PlayerRecord& body) {
    // A 0 in either coordinate means that no point is set, so a run to exactly 0 cannot be asked
    // for.
    if (body.pRunX == 0 || body.pRunY == 0) return;
    body.pTX = body.pRunX;
    body.pTY = body.pRunY;
    // Raises 0 to 1 but leaves a higher value alone, or a forced run would turn into an ordinary
    // one.
    body.pRun = std::max(body.pRun, 1);
    if (!RunEnds(game, body)) return;
    body.pRun = 0;
    body.pRunX = body.pRunY = 0;
    const bool climbs = Anim::Ropes.Has(body.pAnim) || Anim::Climb.Has(body.pAnim);
    if (body.pControl == Control::Computer && (climbs || IsHeldUp(body))) return;  // at the edge of the ring his run ends, not his way
    // His goal becomes the spot where he stands, so SetOut finds him arrived and does not send him
    // off again.
    body.pTX = body.pX;
    body.pTY = OwnTY(game, body);
}

void StepOutOfEntrance(const GameState& game, PlayerRecord& body) {
    // The goal is set again at each call, always the same way ahead of him, until he is 30 past
    // the line of the entrance. It overrides what RunToPoint chose.
    if (body.pActive != Active::WalksIn || body.pY >= game.enterY + 30) return;
    body.pTX = body.pX + 50;
    body.pTY = OwnTY(game, body) + 100;
}

void HoldOnToPerch(PlayerRecord& body) {
    const bool onHigh = Platform::PostsAndCage.Has(body.pPlatform);
    const bool idle = body.pAnim == Anim::Stance || body.pAnim == Anim::Walk || body.pAnim == Anim::Groggy;
    if (!onHigh || !idle) return;
    ChangeAnim(body, body.pPlatform == Platform::CageBackInside ? Anim::ClimbCage : Anim::Perched);  // the back wall has no top
}

void SetOut(const GameState& game, PlayerRecord& body) {
    // A stance with a negative tick is a pause: begun at catchesBreath, -5, it keeps him from
    // walking until the count is back at 0.
    const bool ready = (body.pAnim == Anim::Stance && body.pAnimTim >= 0) || body.pAnim == Anim::Walk;
    const bool wants = body.pSatisfied <= 0 || body.pControl > 0 || IsForcedRun(body);
    // Walk is ready too, so on his way the state is begun again at each call: its tick goes back
    // to 0 and pOldAnim reads Walk.
    if (ready && wants && body.pDizzy == 0 && body.pSink == 0 && !HasArrived(game, body, body.pTX, body.pTY)) ChangeAnim(body, Anim::Walk);
}

// ---- Grapples ----

bool CanGrab(const PlayerRecord& body) {
    const bool free = body.pAnim == Anim::Stance || body.pAnim == Anim::Walk || (Anim::OnOneKnee.Has(body.pAnim) && body.pDT <= 0);
    // By touch he may also break off a blow before tick 100 to grab.
    return free || (body.pControl == Control::Touch && Anim::Blow.Has(body.pAnim) && body.pAnimTim < 100);
}

/// A finger names whom he means; the grab waits until that one is near.
bool IsInReach(GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    // Someone who runs up and faces him comes into reach at 300 instead of 100.
    const double reach = victim.pRunUp > 0 && Facing(victim, body.pX) ? 300 : 100;
    return std::abs(victim.pX - body.pX) <= reach && InLine(game, body, victim, 20);
}

void Grapple(GameState& game, PlayerRecord& body) {
    if (body.pGrapple <= 0 || body.pGrappling != 0 || body.pPickUp == -2 || body.pAnimTim < 0 || !CanGrab(body)) return;
    if (body.pControl == Control::Touch) {
        // By touch pGrapple is the victim's slot; for the other controls only its being above 0
        // matters here.
        const PlayerRecord& victim = game.players[body.pGrapple];
        // The wish is kept, so he grabs as soon as the victim is near enough.
        if (!IsInReach(game, body, victim)) return;
        if (victim.pGrappling > 0 || victim.pGrappler > 0) {
            // A victim already in a hold is given up for good, or the grab would wait and go off
            // much later.
            body.pGrapple = 0;
            return;
        }
    }
    // With nobody in focus he reaches for someone standing.
    const bool isDown = body.pFoc > 0 && AttackViable(game, game.players[body.pFoc]) >= Reach::HandsAndKnees;
    ChangeAnim(body, isDown ? Anim::ReachLying : Anim::ReachStanding);
    body.pGrapple = 0;
}

// ---- What happens by itself ----

void Taunt(PlayerRecord& body, int code) {
    body.pTaunt = 30;
    body.pTauntFrame = code;
}

void React(GameState& game, PlayerRecord& body) {
    // A reaction that his state does not allow now stays stored and is shown at the first chance.
    if (body.pReaction == 0 || TauntViable(body) == 0) return;
    Trace(game, "P" + std::to_string(body.id) + " used reaction #" + std::to_string(body.pReaction));
    Taunt(body, body.pReaction);
    body.pReaction = 0;
}

void BeginSpecial(const GameState& game, PlayerRecord& body) {
    if (body.pHeat < fullHeat || body.pSpecial > 0 || body.pAnim == Anim::SpecialPose || TauntViable(body) == 0) return;
    Taunt(body, LibTaunt(game.characters[body.pChar].charTaunt[TauntSlot::Special]));
    ChangeAnim(body, Anim::SpecialPose);
}

}  // namespace

void TranslateInput(GameState& game, PlayerRecord& body) {
    FilterCommands(game, body);
    RunToPoint(game, body);
    // The goal must be final before SetOut reads it, so both functions that may change it come
    // first.
    StepOutOfEntrance(game, body);
    HoldOnToPerch(body);
    SetOut(game, body);
    BeginPin(game, body);
    BeginRuling(game, body);
    Strike(game, body);
    Grapple(game, body);
    UseHands(game, body);
    GreetOthers(game, body);
    // Stands after the commands, so that a man without health can fall even if he has just begun
    // something.
    if (body.pHP <= 0 && body.pActive != Active::WalksIn && CollapseViable(game, body)) TriggerFall(game, body);  // in the door the picture would cut him in half
    React(game, body);
    BeginSpecial(game, body);
}
