/*
 * Runs a hold tick by tick. HoldEffects lets the held man crawl, moves the holder's clock between
 * wrenching and resting, takes health, tries for a submission and, once the hold has lasted more
 * than 20 ticks, asks ReleaseHold whether it ends. The state they share is held.pStretched:
 * negative while he is wrenched and positive while the holder rests, 1 in size while he resists
 * and 2 once he has given up. SeamlessHold stands apart and leads from another move into a hold.
 */
#include "moves/holds.h"

#include <cmath>
#include <cstdlib>

#include "arena/prop_kinds.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/pose_table.h"
#include "bodies/injuries.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/match_clock.h"
#include "match/officials/legal_men.h"
#include "moves/grapple_rules.h"
#include "moves/hits.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "promos/happenings.h"
#include "promos/lessons/practice.h"
#include "ui/controls/player_input.h"

namespace {

constexpr int easing = 5;

bool OnlySubmissionsCount(const GameState& game, const PlayerRecord& held) { return game.matchState > 0 && game.matchSubs > 0 && game.matchPins == 0 && LegalMan(game, held); }

// ---- He crawls where he wants, the other holds against it ----

void Crawl(const GameState& game, const PlayerRecord& holder, PlayerRecord& held, double travel) {
    if (game.screen == Screen::Editor) return;
    // againstX is positive when the holder pulls the other way: if the held man wants to go right
    // and the holder 30 to the left, a travel of 0.3 shrinks to 0.15.
    const double wayX = held.pTX - held.pX, againstX = (holder.pTX - holder.pX) * (wayX > 0 ? -1 : 1);
    if (holder.pFrictionX <= 0 && std::abs(wayX) > 1) held.pX += std::copysign(againstX > 20 ? travel / 2 : travel, wayX);
    const double wayY = held.pTY - OwnTY(game, held), againstY = (holder.pTY - OwnTY(game, holder)) * (wayY > 0 ? -1 : 1);
    if (holder.pFrictionY <= 0 && std::abs(wayY) > 1) held.pY += std::copysign(againstY > 10 ? travel / 4 : travel / 2, wayY);
}

/// Leaning back a player wrenches, leaning on he rests.
void SteerPhase(const GameState& game, PlayerRecord& holder, int tween) {
    if (holder.pControl == Control::Computer || game.screen == Screen::Editor) return;
    const double ahead = (holder.pTX - holder.pX) * holder.pDir;
    // With a tween of 5 these are ticks 109 and 119, near the end of each phase; set anew in each
    // tick, they keep the phase from changing while he leans.
    if (ahead < -1) holder.pAnimTim = 99 + 2 * tween;
    if (ahead > 1) holder.pAnimTim = 99 + 4 * tween;
}

// The cycle starts at tick 100 and takes four tweens. With a tween of 5, ticks 101 to 110 wrench,
// 111 to 120 rest and 121 goes back to 100. Only the sign of pStretched changes here, its size
// stays.
void ChangePhase(PlayerRecord& holder, PlayerRecord& held, int tween) {
    const int tick = holder.pAnimTim - 100;
    if (tick > 4 * tween) holder.pAnimTim = 100;
    else if (tick >= 1) held.pStretched = std::abs(held.pStretched) * (tick <= 2 * tween ? -1 : 1);
}

// ---- Pain ----

int PowerOf(GameState& game, const PlayerRecord& holder, const PlayerRecord& held, int power) {
    // Wrenching adds power; in a ChokeHold it is the resting phase that does.
    if ((held.pStretched < 0) != (holder.pAnim == Anim::ChokeHold)) power += 1;
    if (holder.pSpecial > 0) {
        power += 1;
        game.entScore += 1;
    }
    if (holder.pHolding > 0) power += Rnd(game, 0, 1);
    if (holder.pHolding > 0 && game.weapons[holder.pHolding].weapFire > 0) power += Rnd(game, 0, 1);
    return power;
}

bool HasHighVoice(const GameState& game, const PlayerRecord& body) { return game.characters[body.pChar].charGender == Gender::Female; }

void HearWeapon(GameState& game, const PlayerRecord& holder, int roll, double volume) {
    const WeaponRecord& weapon = game.weapons[holder.pHolding];
    if (Range(22, 23).Has(roll) && weapon.weapType > 0) ProduceSound(game, holder, KindOf(weapon).weapSound, volume);
    if (Range(24, 25).Has(roll) && weapon.weapFire > 0) ProduceSound(game, holder, sIgnite, volume);
}

void CryOut(GameState& game, const PlayerRecord& holder, const PlayerRecord& held, int power) {
    // One roll serves all the sounds, so choking and bending cannot fall in the same tick. With a
    // power of 3 he cries out on 0 to 3, four times in a hundred.
    const int roll = game.random.Below(100);
    const double volume = game.random.Real() / 2;
    if (roll <= power) {
        PainSound(game, held, volume);
        game.entScore += 10 * power;
    }
    if (roll == 20) ProduceSound(game, held, HasHighVoice(game, held) ? sFemChoke : sChoke, volume);
    if (roll == 21) ProduceSound(game, held, sBend, volume);
    if (holder.pHolding > 0) HearWeapon(game, holder, roll, volume);
    if (roll == 23) Pop(game, holder.id, Crowd::Loud, 0);
}

void Wrench(GameState& game, PlayerRecord& holder, PlayerRecord& held, int power) {
    // Takes between one and two times the power; health may sink below zero, which GivesUp counts
    // as spent.
    held.pHealth -= power + Rnd(game, 0, power);
    game.entScore += 1 + Rnd(game, 0, power) + (OnlySubmissionsCount(game, held) ? 1 : 0);
    CryOut(game, holder, held, power);
    holder.pHeat += 1;
    held.pHeat -= 1;
}

// ---- Giving up ----

bool GivesUp(GameState& game, const PlayerRecord& held, int power) {
    if (std::abs(held.pStretched) > 1) return false;
    // Health 5000 and Toughness 80 give 150 * 90 = 13500 chances, and a power of 3 wins on 4 of
    // them. At health 0 there are 4500 left, before any halving.
    int chances = Whole((50 + held.pHealth / 50) * (50 + held.pStat[Stat::Toughness] / 2));
    if (held.pInjured > 0) chances /= 2;
    else if (held.pHealth <= 0 && game.matchSubs > 0 && game.matchPins == 0) chances /= 2;
    // With a Lateness of 1 a computer's chances are halved, or cut to an eighth where only
    // submissions count.
    if (held.pControl == Control::Computer) chances = Whole(chances / (1 + Lateness(game) * (OnlySubmissionsCount(game, held) ? 7 : 1)));
    if (game.gamTutorial == Practice::Holds) chances = std::min(chances, 600);
    return game.random.Below(chances) <= power;
}

void Submit(GameState& game, PlayerRecord& holder, PlayerRecord& held) {
    const int cry = 2 + game.random.Below(2);
    ProduceSound(game, held, sBend);
    ProduceSound(game, held, HasHighVoice(game, held) ? sFemAgony[cry] : sAgony[cry]);
    Pop(game, holder.id, Crowd::Mixed, 1);
    game.entScore += 2 * (holder.pPop + held.pPop);
    // Doubling keeps the sign and so the phase. The hold itself goes on: Tap starts in this tick,
    // and ReleaseHold settles the end.
    held.pStretched *= 2;
    held.pHealth /= 2;
    held.pHeat /= 2;
    held.pDT = GetDT(game, held, 500);
    RiskInjury(game, held.id, 0, 10);
    Tell(game, {Event::Submits, holder.id, held.id});
}

/// His hand slaps the mat; with both hands held he nods.
void Tap(GameState& game, const PlayerRecord& holder, PlayerRecord& held, int side) {
    const bool nods = holder.pAnim == Anim::HammerLock || holder.pAnim == Anim::TestOfStrength;
    const int limb = nods ? Slot::Head : Slot::RightHand, tick = held.pAnimTim;
    const double up = nods ? 10 : 60, down = nods ? -10 : -15;
    const double pose = PoseOf(game, held.pAnimFrame)[limb].A;
    // Set from the pose each time, so the swing does not add up. A hand at 90 with side 1 goes to
    // 150 for ticks 1 to 3 and to 75 for 4 and 5, then the clock starts over.
    if (tick >= 1 && tick <= 3) held.pLimbA[limb] = pose + up * side;
    if (tick == 4 || tick == 5) held.pLimbA[limb] = pose + down * side;
    if (tick == 3) {
        const double loudness = game.random.Real() / 4;
        ProduceSound(game, held, sLowImpact[1 + game.random.Below(2)], loudness);
    }
    if (tick > 5) held.pAnimTim = 0;
}

// ---- The end ----

bool LetsGo(GameState& game, const PlayerRecord& holder, const PlayerRecord& held) {
    if (held.pStretchTim > 10000) return true;
    if (holder.pControl == Control::Computer) return holder.pOutCount > 5;
    if (holder.pControl == Control::Buttons) return holder.pGrapple > 0;
    if (game.cPinch >= 0) return false;
    // The pinch is used up, so that it does not end the next hold as well.
    game.cPinch = 0;
    return true;
}

void TakeEnd(PlayerRecord& body) {
    ChangeAnim(body, body.pReleaseAnim);
    body.pHurtTim = 3;
    body.pStagger = body.pX;
}

void ClutchGroin(PlayerRecord& held) {
    constexpr int doubledUp = 864;
    ChangeAnim(held, Anim::OnBack);
    held.pAnimTim = 2;
    held.pSell = doubledUp;
}

void Part(GameState& game, PlayerRecord& holder, PlayerRecord& held, bool escaped) {
    ProduceSound(game, holder, sSwing, 0.2);
    ProduceSound(game, holder, sFall, 0.35);
    TakeEnd(held);
    // Needs the holder's move, so it comes before his TakeEnd, but after that of the held man,
    // whose new state it replaces.
    if (holder.pAnim == Anim::GroinStomp) ClutchGroin(held);
    TakeEnd(holder);
    if (holder.pAnim == Anim::Stance || holder.pAnim == Anim::Groggy) holder.pAnimTim = catchesBreath;
    holder.pGrappling = held.pGrappler = 0;
    held.pHP = 0;
    // What follows rewards an escape; a hold that was merely let go earns nothing.
    if (!escaped) return;
    Pop(game, held.id, Crowd::Mixed, 0.5);
    PainSound(game, holder, 0.5);
    holder.pHP = 0;
    game.entScore += held.pPop * (OnlySubmissionsCount(game, held) ? 2 : 1);
}

bool MoveInArsenal(const GameState& game, int character, int move) {
    const CharacterRecord& person = game.characters[character];
    // These need no entry in the lists: anybody can do them.
    if (move <= Anim::IrishWhip || Range(Anim::StepBeside, Anim::DragUpByHead - 1).Has(move) || move == Anim::FrontFaceLock) return true;
    if (Range(Anim::DragUpByFeet, Anim::GroundMove.last).Has(move)) {
        for (int end : {1, 2})
            for (int slot : {2, 3, 4})
                if (person.charGroundMove[end][slot] == move) return true;
        return false;
    }
    for (int slot = 1; slot <= MoveSlot::Momentum; ++slot)
        if (person.charMove[slot] == move) return true;
    return false;
}

/// A trainer who shows how to give up.
bool StaysUntilHeTaps(const GameState& game, const PlayerRecord& held) {
    return game.gamTutorial == Practice::Holds && PlaysAlong(game, held) && std::abs(held.pStretched) == 1;
}

}  // namespace

void ReleaseHold(GameState& game, PlayerRecord& holder, PlayerRecord& held, int risk) {
    bool ends = LetsGo(game, holder, held);
    const bool punches = holder.pAnim == Anim::MountedPunches;
    // At Skill 80 there are 500 chances, so a risk of 3 frees him on 4 of them; with pRopes set
    // there are 250, and 5000 if the holder outshines him.
    int chances = Whole(100 + 5 * holder.pStat[Stat::Skill]);
    if (held.pRopes > 0) chances /= 2;
    if (Outshines(holder, held) && !punches) chances *= 10;
    if (Outshines(held, holder)) chances /= 10;
    if (held.pControl == Control::Computer && OnlySubmissionsCount(game, held)) chances = Whole(chances * (1 + 4 * Lateness(game)));
    const int roll = game.random.Below(chances);
    const bool escaped = roll <= risk && !StaysUntilHeTaps(game, held);
    // Punches stop more readily: with a risk of 3, rolls of 4 to 6 end them without counting as an
    // escape.
    if (punches && roll <= 2 * risk) ends = true;
    if (ends || escaped) Part(game, holder, held, escaped);
}

void HoldEffects(GameState& game, PlayerRecord& holder, PlayerRecord& held, HoldForce force) {
    Crawl(game, holder, held, force.travel);
    const int tween = Outshines(holder, held) ? Rounded(easing / 2.0) : easing;
    holder.pTransition = held.pTransition = tween;
    SteerPhase(game, holder, tween);
    // Has to come before PowerOf, which reads the sign set here.
    ChangePhase(holder, held, tween);
    const int power = PowerOf(game, holder, held, force.power);
    Wrench(game, holder, held, power);
    if (GivesUp(game, held, power)) Submit(game, holder, held);
    if (std::abs(held.pStretched) == 2) Tap(game, holder, held, force.tapper);
    held.pStretchTim += 1;
    if (held.pStretchTim == 1) {
        Pop(game, holder.id, Crowd::Mixed, 0);
        Tell(game, {Event::MoveLands, holder.id, held.id, double(power)});
    }
    const bool legal = LegalMan(game, holder) && LegalMan(game, held);
    if (held.pStretchTim > 20) ReleaseHold(game, holder, held, power);
    if (game.random.Below(150) <= 1 && held.pStretchTim > 30 && legal) CauseChaos(game, 100);
    if (Rnd(game, 0, 100) == 0) PunishBannedMove(game, holder, held);
}

// ---- Holds at the end of a move ----

void SeamlessHold(GameState& game, PlayerRecord& grappler, int hold, int tick, int chance) {
    if (grappler.pGrappling == 0 || game.screen != Screen::Match) return;
    PlayerRecord& victim = game.players[grappler.pGrappling];
    if (grappler.pGrappleAssist > 0 || victim.pGrappleAssist > 0) return;
    const bool wants = grappler.pControl == Control::Computer ? Rnd(game, 0, 2) == 0 : ActionPressed(game, grappler) && game.random.OneIn(2);
    // A hold from his own lists passes even when the roll fails, another one depends on it.
    if (!wants || !(Rnd(game, 0, chance) == 0 || MoveInArsenal(game, grappler.pChar, hold))) return;
    ExecuteMove(game, grappler, victim, hold, tick);
}
