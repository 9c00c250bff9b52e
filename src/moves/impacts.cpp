/*
 * Tears a body that is hit out of what he was busy with. ImpactChecks goes through his holds, his
 * team, his pins, his work as a referee, his perch and his seat, and last turns him on the
 * attacker. Holds and pins are pairs of ids, one in each record with 0 for nobody, so the helpers
 * clear both ends together. How he reacts to the blow itself is left to the caller.
 */
#include "moves/impacts.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/taunts_table.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/links.h"
#include "promos/happenings.h"

namespace {

constexpr Range lockUp{Anim::ReachStanding, Anim::CatchStrike}, groundHold{Anim::ReachLying, Anim::HoldLegs};

bool IsMove(int anim) { return Anim::StandingMove.Has(anim) || Anim::GroundMove.Has(anim); }

// ---- Grapples ----

void StaggerBack(PlayerRecord& body) {
    ChangeAnim(body, Anim::Stagger);
    body.pSell = reelsFromHead;
    body.pSellTim = 0;
    // Thirty behind him: at pX 500 with pDir 1 he reels to 470.
    body.pStagger = body.pX - 30 * body.pDir;
}

/// He who was held on the ground stays as he lay.
void LeaveLying(const GameState& game, PlayerRecord& body) {
    if (body.pAnim == Anim::Held) DropOnGround(game, body);
}

void TakeRelease(PlayerRecord& body) {
    ChangeAnim(body, body.pReleaseAnim);
    body.pStagger = body.pX;
}

/// Helpers of a double team let go too.
void SendHelperAway(GameState& game, PlayerRecord& body) {
    if (body.pGrappleAssist > 0) {
        PlayerRecord& helper = game.players[body.pGrappleAssist];
        ChangeAnim(helper, Anim::Stance);
        helper.pGrappler = helper.pGrappling = helper.pGrappleAssist = 0;
    }
    body.pGrappleAssist = 0;
}

void Unlink(GameState& game, PlayerRecord& holder, PlayerRecord& held) {
    holder.pGrappling = held.pGrappler = 0;
    SendHelperAway(game, holder);
    SendHelperAway(game, held);
}

/// The victim loses whom he holds. In the middle of a throw he plays on without him.
void LetGo(GameState& game, PlayerRecord& holder) {
    if (holder.pGrappling == 0) return;
    PlayerRecord& held = game.players[holder.pGrappling];
    // The holder's state tells how far the grip had gone. Out of a lock-up the other reels, on the
    // ground he stays down, and out of a hold that is already on, or a pin, both take the ends
    // kept in pReleaseAnim.
    if (lockUp.Has(holder.pAnim)) {
        StaggerBack(held);
    } else if (groundHold.Has(holder.pAnim)) {
        LeaveLying(game, held);
    } else if (IsMove(holder.pAnim) && (held.pStretched != 0 || holder.pPinning > 0)) {
        TakeRelease(holder);
        TakeRelease(held);
        held.pAnimTim = catchesBreath;
    } else if (Anim::StandingMove.Has(holder.pAnim) && held.pAnim == Anim::Held) {
        StaggerBack(held);
    } else {
        LeaveLying(game, held);
    }
    Unlink(game, holder, held);
}

/// Whoever holds the victim loses him.
void BreakFree(GameState& game, PlayerRecord& held) {
    if (held.pGrappler == 0) return;
    PlayerRecord& holder = game.players[held.pGrappler];
    if (lockUp.Has(holder.pAnim) || groundHold.Has(holder.pAnim)) {
        if (groundHold.Has(holder.pAnim)) LeaveLying(game, held);
        ChangeAnim(holder, Anim::Stance);
        holder.pAnimTim = catchesBreath;
    } else if (IsMove(holder.pAnim) && (held.pStretched != 0 || held.pPinner > 0)) {
        // During a move with no hold or pin on yet, neither branch applies: both keep their states
        // and only the links go.
        TakeRelease(held);
        TakeRelease(holder);
        holder.pAnimTim = catchesBreath;
    }
    Unlink(game, holder, held);
}

// ---- Pins ----

void CheerRescue(GameState& game, const PlayerRecord& pinned) {
    // Without a count there is nothing to cheer. Broken at a count of 2, a pin gives a Pop of 1
    // and adds twice the pinned man's pPop to entScore.
    if (pinned.pPinCount <= 0) return;
    Pop(game, pinned.id, Crowd::Mixed, 0.5 * pinned.pPinCount);
    game.entScore += pinned.pPop * pinned.pPinCount;
}

void LeavePin(PlayerRecord& body, int plainPin, int afterwards) {
    // A plain pin has its own way out; one that came from a move uses pReleaseAnim.
    if (body.pAnim == plainPin) ChangeAnim(body, afterwards);
    else TakeRelease(body);
}

void BreakPins(GameState& game, PlayerRecord& victim) {
    if (victim.pPinning > 0) {
        PlayerRecord& pinned = game.players[victim.pPinning];
        LeavePin(pinned, Anim::Pinned, Anim::RollFree);
        victim.pPinning = pinned.pPinner = 0;
        CheerRescue(game, pinned);
    }
    if (victim.pPinner > 0) {
        PlayerRecord& pinner = game.players[victim.pPinner];
        LeavePin(pinner, Anim::Pinning, Anim::GetOffPinned);
        victim.pPinner = pinner.pPinning = 0;
        CheerRescue(game, victim);
    }
}

// ---- What may come of it ----

void InterruptReferee(GameState& game, PlayerRecord& referee) {
    if (referee.pRole != Role::Referee) return;
    if (referee.pRefVictim > 0) {
        Pop(game, referee.pRefVictim, Crowd::Mixed, 1);
        game.players[referee.pRefVictim].pChecked = 0;
        referee.pRefVictim = 0;
    }
    if (game.matchCounter == referee.id) game.matchCounter = 0;
}

void Protest(GameState& game, PlayerRecord& victim) {
    // Wrestlers do not protest, and a reaction that is already waiting is not replaced.
    if (victim.pRole == Role::Wrestler || victim.pHP <= 0 || victim.pReaction != 0 || AttackViable(game, victim) >= Reach::HandsAndKnees) return;
    victim.pReaction = RndArray(game, libAssault, 0);
}

// ---- Where he sits, stands or climbs ----

/// Hit high up he falls; hit low on the cage he steps down where he is.
void LosePerch(PlayerRecord& victim) {
    constexpr int nearFloor = 10;
    const int platform = victim.pPlatform;
    const bool onPost = Platform::Posts.Has(platform);
    const bool onCage = Platform::Cage.Has(platform);
    // Height is pGround minus pY: at pGround 400 somebody on the cage at 380 falls, at 395 he only
    // steps off.
    if (victim.pSeat > 0 || onPost || (onCage && victim.pY < victim.pGround - nearFloor)) {
        victim.pHP = 0;
    } else if (onCage) {
        // Below CageLeftOutside a cage part is numbered 10 above the platform on which he lands;
        // from there on he lands on the Floor.
        victim.pPlatform = platform >= Platform::CageLeftOutside ? int(Platform::Floor) : platform - 10;
        victim.pY = victim.pGround;
    }
}

void LeaveSeatOf(GameState& game, PlayerRecord& victim) {
    if (victim.pSeat > 0) game.items[victim.pSeat].iRider = 0;
    victim.pSeat = 0;
}

// ---- Whom he minds now ----

void ShowInMeters(GameState& game, const PlayerRecord& attacker, const PlayerRecord& victim) {
    const auto isPlayers = [&](const PlayerRecord& body) { return body.pControl > 0 || game.optControl == Scheme::Computer; };
    const int shown = game.meters[1].meterFoc;
    // Only the first meter is looked at: if it shows one of the two, the second changes to his
    // opponent, unless that is a referee.
    if (shown == attacker.id && isPlayers(attacker) && victim.pRole != Role::Referee) game.meters[2].meterFoc = victim.id;
    if (shown == victim.id && isPlayers(victim) && attacker.pRole != Role::Referee) game.meters[2].meterFoc = attacker.id;
}

void TurnOn(GameState& game, PlayerRecord& victim, const PlayerRecord& attacker) {
    victim.pAttacker = attacker.id;
    if (attacker.pRole != Role::Referee) {
        victim.pFoc = attacker.id;
        victim.pAgenda = Agenda::Pursue;
        // Anywhere from -25 to 49.
        victim.pAnger = game.random.Below(75) - 25;
    }
    ShowInMeters(game, attacker, victim);
}

}  // namespace

void ImpactChecks(GameState& game, int attacker, PlayerRecord& victim) {
    // LetGo and BreakFree come before BreakPins, because they tell a pin by pPinning and pPinner,
    // which it sets to 0.
    LetGo(game, victim);
    BreakFree(game, victim);
    LeaveTeam(game, victim);
    BreakPins(game, victim);
    InterruptReferee(game, victim);
    Protest(game, victim);
    Tell(game, {Event::IsHit, attacker, victim.id});
    victim.pTaunt = 0;
    const int attack = attacker > 0 ? game.players[attacker].pAnim : 0;
    // A hand that reaches for him does not bring him down from his perch. LosePerch goes before
    // LeaveSeatOf, since it still has to see pSeat.
    if (attack != Anim::ReachStanding && attack != Anim::ReachLying) LosePerch(victim);
    LeaveSeatOf(game, victim);
    if (attacker > 0) TurnOn(game, victim, game.players[attacker]);
}
