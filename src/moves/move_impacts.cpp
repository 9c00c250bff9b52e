/*
 * Works out what a landing costs and who pays for it, and joins two men in a given move. In
 * MoveImpact, Soften first settles style and level, and the sounds, the pain, the head damage and
 * the shaking ring follow from that result. Pain is reckoned once and then shared out to the
 * victim, to those who help or are taken along, and to the score. ExecuteMove ties the links
 * between the two bodies afresh, and pGrappling is the one by which MoveImpact finds its victim.
 */
#include "moves/move_impacts.h"

#include <string>

#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "arena/smashes.h"
#include "arena/stings.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/injuries.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "moves/grapple_rules.h"
#include "moves/hits.h"
#include "moves/links.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "promos/happenings.h"

namespace {

constexpr int heaviest = 5;  // of the impact sounds

struct Impact { int style, level; };

/// Some moves land softer when they answer another.
Impact Soften(const PlayerRecord& grappler, const PlayerRecord& victim, Impact impact) {
    constexpr int answered[] = {Anim::SchoolboyRollUp, Anim::HoldLegs, Anim::Sharpshooter, Anim::ElevatedCrab, Anim::BostonCrab, Anim::HalfCrab};
    if (grappler.pAnim == Anim::SittingFacebuster && grappler.pOldAnim != Anim::LockUp) impact.level = 5;
    if (grappler.pAnim == Anim::Hurricanranna && FindInArray(answered, victim.pOldAnim)) impact = {Blow::OnBack, 5};
    // A special moment lifts even a softened 5 to 10; otherwise nothing goes above 8.
    impact.level = grappler.pSpecial > 0 ? 10 : std::min(impact.level, 8);
    return impact;
}

void HearImpact(GameState& game, const PlayerRecord& grappler, const PlayerRecord& victim, Impact impact) {
    // Level 8 gives volume 1, and the 10 of a special moment 1.25. RollUp matches none of the
    // blows below, only the test that leaves out High, so it is heard as a fall alone.
    const double volume = impact.level / 8.0;
    if (impact.style == Blow::High || impact.style == Blow::OnHead) ProduceSound(game, victim, sHighImpact[heaviest], volume);
    if (impact.style == Blow::OnBack || impact.style == Blow::Bent) ProduceSound(game, victim, sLowImpact[heaviest], volume);
    if (impact.style != Blow::High) ProduceSound(game, victim, sHardFall, volume);
    if (impact.style == Blow::Bent) ProduceSound(game, victim, sBend, volume);
    PainSound(game, victim, volume);
    Pop(game, grappler.id, Crowd::Mixed, volume);
}

int PainOf(const PlayerRecord& grappler, const PlayerRecord& victim, int level) {
    // Strength 80 at level 8 gives (50 + 40) * 8 = 720; a victim at a run adds 72, and a helper
    // then adds a fifth of that 792, for 950 in all.
    int pain = Whole((50 + grappler.pStat[Stat::Strength] / 2) * level);
    if (victim.pRunUp > 0) pain += pain / 10;
    if (grappler.pGrappleAssist > 0) pain += pain / 5;
    return pain;
}

void Hurt(GameState& game, PlayerRecord& victim, int pain) {
    victim.pHealth -= pain;
    victim.pDT += GetDT(game, victim, pain);
    victim.pHeat -= pain / 10.0;
}

/// Both who help and who are taken along have their share.
void HurtOthers(GameState& game, const PlayerRecord& grappler, const PlayerRecord& victim, int pain, int level) {
    if (grappler.pGrappleAssist > 0) {
        game.players[grappler.pGrappleAssist].pHeat += pain / 10.0;
        game.entScore += pain / 4;
    }
    // 0 means nobody. A man taken along bears the full pain, not a part of it.
    if (victim.pGrappleAssist == 0) return;
    PlayerRecord& other = game.players[victim.pGrappleAssist];
    Hurt(game, other, pain);
    other.pHP = 0;
    game.entScore += pain / 4;
    PainSound(game, other, level / 10.0);
    ProduceSound(game, other, sLowImpact[heaviest]);
    ProduceSound(game, other, sHardFall);
}

void LoseBalance(GameState& game, PlayerRecord& body) {
    body.pHP = 0;
    body.pStagger = body.pX + Rnd(game, -50, 50);
}

/// Outside his special moment his own special costs the grappler as much.
void FinishInStyle(GameState& game, PlayerRecord& grappler, int pain) {
    const int special = game.characters[grappler.pChar].charMove[MoveSlot::Special];
    // pOldAnim counts too, so a special that has gone on into another animation still qualifies.
    if (grappler.pAnim != special && grappler.pOldAnim != special) return;
    Pop(game, grappler.id, Crowd::Mixed, 1);
    game.entScore += grappler.pPop;
    if (grappler.pSpecial <= 0) {
        grappler.pHealth -= pain;
        LoseBalance(game, grappler);
        grappler.pDT += GetDT(game, grappler, pain / 2);
    }
}

void ShakeFloor(GameState& game, PlayerRecord& grappler, PlayerRecord& victim, int level) {
    if (InsideRing(game, grappler)) ShakeRing(game, level / 2);
    ShakePlatform(game, victim, 1);
}

/// On a table or a chair that hurts him as much as it hurts anybody.
void HitFurniture(GameState& game, PlayerRecord& grappler, PlayerRecord& victim) {
    const int item = grappler.pPlatform - Platform::Items;
    // The grappler's platform decides for both. Items count from 1, so standing at Platform::Items
    // itself gives 0 and nothing happens; an item of type 0 does no damage.
    if (item <= 0 || item > game.items.Count()) return;
    const int type = game.items[item].iType, damage = type > 0 ? itemKinds[type].iDamage : 0;
    victim.pHealth -= damage;
    victim.pDT += damage;
    for (PlayerRecord* body : {&grappler, &victim}) SetSting(body->pItemSting, item, 0);
}

}  // namespace

void MoveImpact(GameState& game, PlayerRecord& grappler, int style, int level, int weapon) {
    if (grappler.pGrappling == 0) return;
    PlayerRecord& victim = game.players[grappler.pGrappling];
    const Impact impact = Soften(grappler, victim, {style, level});
    HearImpact(game, grappler, victim, impact);
    const int pain = PainOf(grappler, victim, impact.level);
    Trace(game, "Pain=" + std::to_string(pain));
    Hurt(game, victim, pain);
    if (impact.style == Blow::OnHead) RiskHeadDamage(game, victim.id, impact.level / 2);
    if (weapon > 0) WeaponImpact(game, grappler, victim, impact.style == Blow::OnHead ? 1 : 0, weapon);
    RiskInjury(game, victim.id, 0, -1);
    for (PlayerRecord* body : {&grappler, &victim}) body->pBreatheSpeed = 10 + game.random.Below(10);
    grappler.pHeat += pain / 10.0;
    game.entScore += pain / 2;
    HurtOthers(game, grappler, victim, pain, impact.level);
    FinishInStyle(game, grappler, pain);
    // Halved only above 10, so this never takes it below 5 and the special moment goes on.
    if (grappler.pSpecial > 10) grappler.pSpecial /= 2;
    // The higher his skill, the rarer the slip.
    if (Whole(game.random.Real() * grappler.pStat[Stat::Skill]) <= 1) LoseBalance(game, grappler);
    ShakeFloor(game, grappler, victim, impact.level);
    HitFurniture(game, grappler, victim);
    Tell(game, {Event::MoveLands, grappler.id, victim.id, double(pain)});
    PunishBannedMove(game, grappler, victim);
}

void ExecuteMove(GameState& game, PlayerRecord& grappler, PlayerRecord& victim, int move, int tick) {
    // Has to be read before the links are rewritten below, which would make it true every time. A
    // move that runs on into the next between the same two is not told as a new beginning.
    const bool goesOn = grappler.pGrappling == victim.id;
    Uncouple(game, grappler);
    Uncouple(game, victim);
    grappler.pGrappling = victim.id;
    victim.pGrappler = grappler.id;
    ChangeAnim(grappler, move);
    // Set after ChangeAnim, so that the move starts at the tick asked for.
    grappler.pAnimTim = tick;
    ChangeAnim(victim, Anim::Held);
    for (PlayerRecord* body : {&grappler, &victim}) body->pReverse = body->pStretched = 0;
    if (!goesOn) Tell(game, {Event::MoveBegins, grappler.id, victim.id});
}
