/*
 * Begins pins and the referee's counts. Both read pPin as the slot of the man who is meant, and
 * the role separates them: BeginPin turns referees away, BeginRuling everyone else. A pin ties two
 * records together through pPinning and pPinner and puts both men into matching states and poses.
 * A ruling either brings the referee down beside the victim or lets him count from where he
 * stands. Whoever is not yet allowed or near enough keeps pPin and is asked again at the next
 * call.
 */
#include "bodies/commands/ruling_commands.h"

#include <cmath>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/rendering.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "match/officials/officials.h"
#include "moves/hits.h"
#include "moves/move_ids.h"

namespace {

constexpr int acrossChest = 177, hookedLeg = 178, sittingOn = 181;           // the pinner's poses
constexpr int pinnedFlat = 176, pinnedHooked = 179, turnedOnBack = 58;       // the pinned man's
constexpr int askGivesUp = 299, kneelDown = 182, dropDown = 184;             // the referee's

bool IsOnAllFours(const PlayerRecord& body) { return body.pAnim == Anim::AllFours || body.pAnim == Anim::Crawl; }

// ---- The pin ----

bool IsFreeToBePinned(const PlayerRecord& victim) {
    // Nobody who is part of another pin or hold can be pinned, and he must still have down time
    // left.
    return victim.pPinning == 0 && victim.pPinner == 0 && victim.pGrappling == 0 && victim.pGrappler == 0 && victim.pDT > 0;
}

bool CanPin(const PlayerRecord& body) {
    const bool strikes = body.pControl == Control::Touch && Anim::Blow.Has(body.pAnim) && body.pAnimTim < 100;
    return StandsOrWalks(body) || Range(Anim::AllFours, Anim::TurnOnAllFours).Has(body.pAnim) || strikes;
}

int ChoosePinPose(GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    constexpr int poses[] = {acrossChest, hookedLeg, sittingOn};
    int pose = poses[Rnd(game, 0, 2)];
    // On his hands and knees, facing the same way as the victim, he does not hook the leg.
    if (IsOnAllFours(body) && pose == hookedLeg && body.pDir == victim.pDir) pose = acrossChest;
    // Sitting on the victim requires facing him and not coming out of a stalling suplex; otherwise
    // chance picks one of the other two poses.
    if (pose == sittingOn && (!Facing(body, victim.pX) || body.pOldAnim == Anim::StallingSuplex)) pose = game.random.OneIn(2) ? acrossChest : hookedLeg;
    return pose;
}

/// The second meter shows whom the player fights for the fall.
void ShowInMeter(GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    if (body.pControl > 0) game.meters[2].meterFoc = victim.id;
    // If both men are under control, this second line wins and the meter shows the pinner.
    if (victim.pControl > 0) game.meters[2].meterFoc = body.id;
}

// ---- The referee ----

void GoDownTo(const GameState& game, PlayerRecord& referee, PlayerRecord& victim, int ruling) {
    // The remainder strips Ruling::Decided from the number, so a hold that is already decided is
    // still treated as a hold.
    const bool standingHold = ruling % Ruling::Decided == Ruling::Hold && AttackViable(game, victim) <= Reach::Low && !IsOnAllFours(referee);
    const int pose = standingHold ? askGivesUp : IsOnAllFours(referee) ? dropDown : kneelDown;
    ChangeAnim(referee, standingHold ? Anim::AskHeldMan : Anim::CountAtMat);
    referee.pSell = pose;
    referee.pCountTim = 0;
    // A hold takes precedence over a pin. With neither, the award is 0.
    referee.pRefAward = victim.pGrappler > 0 ? victim.pGrappler : victim.pPinner;
    referee.pRefVictim = victim.id;
    // Marks the victim as taken: BeginRuling gives any other referee a ruling of 0 for him.
    victim.pChecked = referee.id;
    // The count of the pin starts over when the referee gets down.
    if (victim.pPinner > 0) victim.pPinCount = 0;
    FaceTarget(referee, victim.pX);
    referee.pPin = 0;
}

void CountFromAfar(GameState& game, PlayerRecord& referee, const PlayerRecord& victim) {
    ChangeAnim(referee, Anim::CountOutside);
    referee.pRefAward = 0;
    referee.pRefVictim = victim.id;
    // One more man who is due for a ten count is enough. pAnim is written directly here, which
    // keeps the tick and pOldAnim that ChangeAnim has just set.
    for (const PlayerRecord& other : game.players)
        if (other.id != victim.id && IsForTenCount(game, RefViable(game, other))) referee.pAnim = Anim::CountSeveral;
    FaceTarget(referee, victim.pX);
    // Claims the ten count: while this is set, BeginRuling lets no other referee start one.
    game.matchCounter = referee.id;
    referee.pPin = 0;
}

}  // namespace

bool MayPin(const GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    const bool reaches = std::abs(body.pX - victim.pX) <= 100 && InLine(game, body, victim, 20) && body.pPlatform == victim.pPlatform;
    const bool lies = IsFreeToBePinned(victim) && AttackViable(game, victim) >= Reach::HandsAndKnees;
    // The pinner must have less down time than his victim: 40 against 60 will do, equal values
    // will not.
    return reaches && lies && body.pPinning == 0 && body.pDT < victim.pDT && CanPin(body) && PinCounts(game, body, victim);
}

void BeginPin(GameState& game, PlayerRecord& body) {
    if (body.pPin <= 0 || body.pRole == Role::Referee) return;
    PlayerRecord& victim = game.players[body.pPin];
    if (!MayPin(game, body, victim)) return;
    Trace(game, "Pinning with DT of " + std::to_string(victim.pDT));
    body.pPinning = victim.id;
    victim.pPinner = body.id;
    // Both counters start at 0, so nothing is left over from an earlier pin.
    victim.pPinCount = body.pCountTim = 0;
    body.pSell = ChoosePinPose(game, body, victim);
    // The victim's pose has to fit the pinner's: a hooked leg needs its own, the other two share
    // the flat one.
    victim.pSell = body.pSell == hookedLeg ? pinnedHooked : pinnedFlat;
    // A man who does not lie on his back is turned over first.
    if (GroundReaction(game, victim) != Anim::FlatOnBack) RollOnto(game, victim, turnedOnBack);
    ChangeAnim(body, Anim::Pinning);
    ChangeAnim(victim, Anim::Pinned);
    FaceTarget(body, victim.pX);
    body.pPin = 0;
    victim.pFoc = body.id;
    ShowInMeter(game, body, victim);
}

void BeginRuling(GameState& game, PlayerRecord& body) {
    if (body.pPin <= 0 || body.pRole != Role::Referee) return;
    PlayerRecord& victim = game.players[body.pPin];
    const int ruling = victim.pChecked != 0 ? 0 : RefViable(game, victim);
    const bool ready = StandsOrWalks(body) || Range(Anim::AllFours, Anim::Groggy).Has(body.pAnim);
    const bool near = std::abs(body.pX - victim.pX) <= 140 && std::abs(body.pGround - victim.pGround) <= 40;
    // For such a ruling he has to go there. If he is too far away or not ready, the function still
    // ends here, so he does not count from afar instead.
    if (IsRuledOnTheSpot(game, ruling)) {
        if (ready && near) GoDownTo(game, body, victim, ruling);
        return;
    }
    // One referee counts at a time, though the one who is counting may begin again.
    const bool mayCount = game.matchCounter == 0 || game.matchCounter == body.id;
    const bool canCount = StandsOrWalks(body) || body.pAnim == Anim::Perched || body.pAnim == Anim::Groggy;
    if (IsForTenCount(game, ruling) && mayCount && canCount) CountFromAfar(game, body, victim);
}
