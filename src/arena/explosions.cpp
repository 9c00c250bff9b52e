/*
 * Runs a fixed set of reusable bursts, fiery and wet. LoadExplosions builds the records;
 * CreateExplosion takes the next fitting one, sounds it and sets its size, place and depth;
 * ExplosionCycle then burns each active one for a frame. In Burn the counter exTim drives the
 * rest: the burst strikes people, items and weapons on one early frame, leaves its mark later and
 * is freed after the last. Nothing can be created before LoadExplosions or after RemoveEffects,
 * which empties the lists.
 */
#include "arena/effect_styles.h"
#include "arena/effects.h"
#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/ring_shake.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/figure/rendering.h"
#include "bodies/injuries.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/hits.h"
#include "moves/impacts.h"

namespace {

constexpr int lastFrame = 12, strikes = 2, leavesMark = 8;  // frames

bool IsBlast(const ExplosionRecord& burst) { return burst.exType == EffectStyle::Blast; }
int Stronger(const ExplosionRecord& burst, double reach) { return Whole(reach * burst.exSizeX); }
int Deeper(const ExplosionRecord& burst, double reach) { return Whole(reach * burst.exSizeY); }

// All three distances must fit, each stretched by the burst's own size: at exSizeX 1.25 a sideways
// reach of 100 becomes 125, while exSizeY stretches depth and height.
bool Reaches(const ExplosionRecord& burst, double x, double height, double ground, double across) {
    return Reached(x, burst.exX, Stronger(burst, across)) && Reached(ground, burst.exGround, Deeper(burst, 30)) && Reached(height, burst.exY, Deeper(burst, 130));
}
int AwayFrom(const ExplosionRecord& burst, double x) { return x > burst.exX ? 1 : -1; }

// ---- People ----

void FreeFromGrapple(GameState& game, PlayerRecord& body) {
    // The links hold player numbers, 0 for none. The two fields mirror each other, so clearing his
    // pGrappler also means clearing the partner's pGrappling, or the partner would still be tied
    // to him.
    for (int* link : {&body.pGrappler, &body.pGrappling}) {
        if (*link == 0) continue;
        PlayerRecord& partner = game.players[*link];
        ChangeAnim(partner, Anim::Stance);
        (link == &body.pGrappler ? partner.pGrappling : partner.pGrappler) = 0;
        *link = 0;
    }
}

void Hurt(GameState& game, const ExplosionRecord& burst, PlayerRecord& body) {
    PainSound(game, body, 1);
    Pop(game, 0, Crowd::Mixed, 1);
    if (IsBlast(burst)) {
        RiskHeadDamage(game, body.id, 1);
        RiskInjury(game, body.id, 0, 1);
    }
    body.pBlind = Rnd(game, 0, 200);
    // With a draw of 600 and exSizeX 1.25 a blast costs 750 and another style 250; the 750 then
    // add 250 to entScore and 375 to entHardcore.
    const int pain = Whole(Rnd(game, 500, 1000) * burst.exSizeX / (IsBlast(burst) ? 1 : 3));
    body.pHealth -= pain;
    body.pHP = 0;
    body.pDT = GetDT(game, body, pain);
    body.pHeat -= 50;
    game.entScore += pain / 3.0;
    game.entHardcore += pain / 2.0;
}

void React(GameState& game, PlayerRecord& body, int height) {
    if (height >= Reach::HandsAndKnees) {
        ChangeAnim(body, GroundReaction(game, body));
        body.pHurtTim = 4;
    } else {
        ChangeAnim(body, Anim::Stagger);
        body.pSell = reelsFromHead;
        body.pSellTim = 0;
    }
}

void BlowAway(GameState& game, const ExplosionRecord& burst, PlayerRecord& body) {
    // May replace the animation React has just chosen, which is why BlowAway comes last in
    // StrikePerson.
    if (game.random.OneIn(IsBlast(burst) ? 2 : 4)) ChangeAnim(body, Rnd(game, Anim::HeightFall.first, Anim::HeightFall.last));
    body.pLandX = body.pStagger = body.pX + AwayFrom(burst, body.pX) * Rnd(game, 50, 150) * burst.exSizeX;
    body.pLandY = 0;
}

void StrikePerson(GameState& game, const ExplosionRecord& burst, PlayerRecord& body) {
    if (body.pActive <= 0 || !Reaches(burst, body.pX, body.pY, body.pGround, 100)) return;
    // Taken before anything changes him: the steps below switch his animation, and React has to go
    // by how he was when the burst hit.
    const int height = AttackViable(game, body);
    Hurt(game, burst, body);
    ImpactChecks(game, 0, body);
    if (height == Reach::None) FreeFromGrapple(game, body);
    React(game, body, height);
    BlowAway(game, burst, body);
}

// ---- Things ----

void PushAway(GameState& game, const ExplosionRecord& burst, ItemRecord& item) {
    if (item.iStacked > 0 || item.iCarrier > 0 || item.iFire > 0) return;
    const double toX = item.iX + AwayFrom(burst, item.iX) * Rnd(game, 0, 100) * burst.exSizeX;
    const int nearer = item.iGround > burst.exGround ? 1 : -1;
    PushItem(game, item, toX, item.iY + nearer * Rnd(game, 0, 30) * burst.exSizeX);
}

void StrikeItem(GameState& game, const ExplosionRecord& burst, ItemRecord& item) {
    // The item's width is added to the reach, so a wide piece can be hit while its middle is
    // further off.
    if (!Reaches(burst, item.iX, item.iY, item.iGround, 80 + KindOf(item).iWidth)) return;
    if (!IsBlast(burst) && !game.random.OneIn(2)) return;
    if (item.iBroken > 0) RattleItem(game, item);
    else BreakItem(game, item, 0.5 + game.random.Real() / 2);
    if (IsBlast(burst) && game.random.OneIn(2)) IgniteItem(game, item);
    // PushAway refuses an item that is carried, so with this order one knocked out of the hands is
    // not also pushed by the same burst.
    PushAway(game, burst, item);
    KnockOutOfHands(game, item);
}

void HurlAway(GameState& game, const ExplosionRecord& burst, WeaponRecord& weapon) {
    ProduceSound(game, KindOf(weapon).weapSound, weapon.weapX, weapon.weapY, 0.25 + game.random.Real() / 2);
    weapon.weapAnim = weapon.weapAnimTim = 0;
    weapon.weapGravity = -Rnd(game, 10, 20) * burst.exSizeX;
    weapon.weapFlight = AwayFrom(burst, weapon.weapX) * Rnd(game, 5, 15) * burst.exSizeX;
    ArmWeapon(game, weapon, 0);
}

void StrikeWeapon(GameState& game, const ExplosionRecord& burst, WeaponRecord& weapon) {
    if (!Reaches(burst, weapon.weapX, weapon.weapY, weapon.weapGround, 90)) return;
    // A held weapon is not hurled, though a blast may still light it.
    if (weapon.weapHolder == 0 && (IsBlast(burst) || game.random.OneIn(2))) HurlAway(game, burst, weapon);
    if (IsBlast(burst) && game.random.OneIn(2)) IgniteWeapon(game, weapon);
}

void Strike(GameState& game, const ExplosionRecord& burst) {
    // Styles numbered above Beer hurt nobody and break nothing.
    if (burst.exType > EffectStyle::Beer) return;
    for (PlayerRecord& body : game.players) StrikePerson(game, burst, body);
    for (ItemRecord& item : game.items) StrikeItem(game, burst, item);
    for (WeaponRecord& weapon : game.weapons) StrikeWeapon(game, burst, weapon);
}

void LeaveMark(GameState& game, const ExplosionRecord& burst) {
    if (!IsBlast(burst)) {
        for (int side : {-1, 1}) {
            const double x = burst.exX + side * Rnd(game, 0, 50);
            CreatePool(game, burst.exType, game.random.Real(), x, burst.exGround);
        }
    } else if (std::abs(burst.exY - burst.exGround) <= 5) {
        // A blast in the air leaves no scorch; it has to go off within 5 of its floor line.
        CreatePool(game, EffectStyle::Scorch, game.random.Real(), burst.exX, burst.exGround);
    }
}

// ---- The burst itself ----

void Burn(GameState& game, ExplosionRecord& burst) {
    Picture& sprite = *burst.exSprite;
    burst.exTim += 1;
    if (burst.exSpriteType > 0) sprite.alpha -= 0.02;
    // The counter shows frames 1 to 12, and the 13th call frees the record. A splash loses 0.02
    // alpha a frame, from 0.8 to 0.56 on its last.
    if (burst.exTim > lastFrame) {
        burst.exState = 0;
        sprite.visible = false;
        return;
    }
    sprite.frame = burst.exTim;
    sprite.MoveTo(game.camX + burst.exX, game.camY + burst.exY);
    if (burst.exTim == leavesMark) LeaveMark(game, burst);
    if (burst.exTim == strikes) Strike(game, burst);
}

/// The next in turn that can show it, also one that is still burning.
ExplosionRecord& NextBurst(GameState& game, int style) {
    const int wanted = style >= EffectStyle::Foam ? 1 : 0;
    for (int tries = 0; tries < game.explosions.Count(); ++tries) {
        // An empty list would make % divide by zero, so CreateExplosion asks CanBlast first. Of 10
        // records 1 to 5 are splashes: from 5, the search for a splash passes 6 to 10 and takes 1.
        // After a full round without a fit, the record it stopped at is used.
        game.exRotor = game.exRotor % game.explosions.Count() + 1;
        if (game.explosions[game.exRotor].exSpriteType == wanted) break;
    }
    return game.explosions[game.exRotor];
}

void SoundBurst(GameState& game, int style, const EffectPlace& place) {
    const auto sound = [&](Sound heard, double volume) { ProduceSound(game, heard, place.x, place.y, volume); };
    // Foam falls into two of these ranges, so it gets a bang at half volume and a splash. The
    // comparisons depend on the order of the EffectStyle numbers.
    if (style <= EffectStyle::Foam) sound(sExplode, style == EffectStyle::Foam ? 0.5 : 1);
    if (style == EffectStyle::Water || style == EffectStyle::Beer) sound(sGlass, 1);
    if (style >= EffectStyle::Foam && style <= EffectStyle::Beer) sound(sSplash, 1);
    if (style == EffectStyle::Blood) sound(sBleed, 1);
    Pop(game, 0, Crowd::Mixed, 1);
}

double DepthOf(const GameState& game, const ExplosionRecord& burst) {
    const double line = burst.exGround, front = FrontEdge(game);
    if (game.arenaRing == 0) return line;
    const bool overRing = BetweenFrontPosts(game, burst.exX);
    if (overRing) return line > FrontRopes(game) && line < front ? front : line;
    // Beside the ring, with the front edge at 500, a burst at 490 takes its depth from BehindRing,
    // while one at 497 keeps its line.
    return line <= front - 5 ? BehindRing(line) : line;
}

}  // namespace

void LoadExplosions(GameState& game) {
    constexpr int farAway = 1000 * 1000;
    game.explosions.SetCount(game.no_explosions);
    for (int cyc = 1; cyc <= game.no_explosions; ++cyc) {
        ExplosionRecord& burst = game.explosions.Renew(cyc);
        burst.exSpriteType = cyc <= game.no_explosions / 2 ? 1 : 0;
        burst.exSprite = Clip(game, burst.exSpriteType > 0 ? "SplashFX" : "ExplosionFX", lastFrame);
        burst.exSprite->visible = false;
        // This depth holds until CreateExplosion writes a new displayZ through exLogID.
        burst.exLogID = LogEntity(game, &*burst.exSprite, farAway);
    }
}

bool CanBlast(const GameState& game) { return game.explosions.Count() > 0; }

void CreateExplosion(GameState& game, int style, EffectPlace place) {
    if (!CanBlast(game) || !IsAllowed(game, style)) return;
    ExplosionRecord& burst = NextBurst(game, style);
    burst.exType = style;
    SoundBurst(game, style, place);
    if (style == EffectStyle::Blast) {
        if (InsideRingXY(game, Whole(place.x), Whole(place.y))) ShakeRing(game, 5);
    } else {
        const int way = Rnd(game, -90, 0);
        CreateSpurt(game, style, 0.5 + game.random.Real(), 0, way, place);
    }
    Picture& sprite = *burst.exSprite;
    ShowStyle(sprite, style, burst.exSpriteType > 0 ? 0.8 : 1);
    burst.exSizeX = 0.75 + game.random.Real() / 2;
    // Mirroring is for the picture alone; exSizeX stays positive, because reach, pain and pushes
    // are multiplied by it.
    sprite.scaleX = burst.exSizeX * (game.random.OneIn(2) ? 1 : -1);
    burst.exSizeY = sprite.scaleY = 0.75 + game.random.Real() / 2;
    burst.exState = 1;
    burst.exTim = 0;
    burst.exX = place.x;
    burst.exY = place.y;
    burst.exGround = place.z > 0 ? place.z : place.y;
    // DepthOf reads exX and exGround, so both must be set by now.
    burst.exZ = DepthOf(game, burst);
    sprite.frame = 1;
    sprite.MoveTo(game.camX + burst.exX, game.camY + burst.exY);
    game.unsortedEntities[burst.exLogID].displayZ = Whole(burst.exZ * 1000);
}

void ExplosionCycle(GameState& game) {
    for (ExplosionRecord& burst : game.explosions)
        if (burst.exState > 0) Burn(game, burst);
}

void RemoveEffects(GameState& game) {
    // With no records left CanBlast is false until LoadExplosions runs again.
    game.explosions.SetCount(0);
    game.spurts.SetCount(0);
    game.pools.SetCount(0);
}
