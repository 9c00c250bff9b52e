/*
 * Poses a body that stands, lets it show off when a special begins, and carries out the tag. Stand
 * first picks a stance or a limp, then lets a held prop replace the pose, and last sends a body on
 * a post or the cage to its perch. In a tag both partners run through Tag together, but the one
 * going out makes the exchange, while the other still has his hand out.
 */
#include "bodies/states/standing.h"

#include "arena/prop_kinds.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/taunts_table.h"
#include "characters/appearance.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/legal_men.h"

namespace {

// Poses
constexpr int guard = 2, looseGuard = 135, limping = 98, limpingLow = 99;
constexpr int heldChair = 354, reachOut = 238, slapHand = 239;

// ---- How he stands ----

/// He changes the weight from one pose to the other over 25 frames.
struct Sway { int first, second; };
constexpr Sway groggy{235, 234}, blinded{237, 236}, onCrutch{1067, 1068};

/// Who only talks does not stand as if to fight.
bool IsAtPeace(const GameState& game, const PlayerRecord& body) {
    // These two screens come first, so that even a referee or a speaker keeps his fighting stance
    // there.
    if (game.screen == Screen::CharacterSelect || game.screen == Screen::Calendar) return false;
    const bool speaks = game.matchPromo > 0 && game.promoFoc == body.id;
    return body.pRole > Role::Wrestler || speaks || game.screen == Screen::Meeting || game.screen == Screen::Negotiations;
}

bool IsGroggy(const GameState& game, const PlayerRecord& body) {
    // A running special hides low health, but not dizziness, blindness or a crutch.
    const bool hurts = body.pHealth < game.optHealthTim * game.optLength && body.pSpecial <= 0;
    return body.pDizzy > 0 || body.pBlind > 0 || hurts || HoldsCrutch(game, body);
}

void SwayOnFeet(const GameState& game, PlayerRecord& body) {
    // The crutch goes before blindness, and what remains sways as groggy.
    const Sway sway = HoldsCrutch(game, body) ? onCrutch : body.pBlind > 0 ? blinded : groggy;
    // He comes out of another state with the quicker easing of 5. After five ticks pOldAnim is the
    // stance itself, and the slow sway of 10 takes over.
    ShowPose(body, body.pAnimTim <= 12 ? sway.first : sway.second, body.pOldAnim != 0 ? 5 : 10);
    if (body.pAnimTim > 5) body.pOldAnim = Anim::Stance;
    if (body.pAnimTim > 24) body.pAnimTim = 0;
}

void TakeStance(GameState& game, PlayerRecord& body) {
    ShowPose(body, libStance[game.characters[body.pChar].charStance], 5);
    if (game.screen == Screen::Meeting) DepictNaked(game, body);
    // The editor shows the chosen stance as it is, without the changes below.
    if (game.screen == Screen::Editor) return;
    const bool fights = body.pAnimFrame == guard || body.pAnimFrame == looseGuard;
    if (fights && IsAtPeace(game, body)) body.pAnimFrame = upright;
    if (IsGroggy(game, body)) SwayOnFeet(game, body);
}

void FavourLeg(GameState& game, PlayerRecord& body) {
    // Draws once and then keeps the result, or he would flicker between the two limps.
    if (body.pAnimFrame != limping && body.pAnimFrame != limpingLow) body.pAnimFrame = game.random.OneIn(2) ? limping : limpingLow;
}

// ---- What he holds while he stands ----

void WearHeldProp(GameState& game, PlayerRecord& body, WeaponRecord& prop) {
    if (prop.weapWear != 0) return;
    // PutOnProp reads 1 as round the waist and takes the other pose for 2.
    if (KindOf(prop).weapHold == Hold::Belt && body.pRole != Role::Referee) prop.weapWear = Rnd(game, 1, 2);
    if (prop.weapType == WeaponType::Guitar && game.screen == Screen::Match) prop.weapWear = 1;
    if (prop.weapWear != 0) ChangeAnim(body, Anim::WearProp);
}

/// A touch player has no button for the things that are fun to play with.
void PlayWithProp(PlayerRecord& body, const WeaponRecord& prop) {
    constexpr int playthings[] = {8, 11, 15, 16, 23, 35};
    const int taunt = KindOf(prop).weapTaunt;
    const bool slungGuitar = prop.weapType == WeaponType::Guitar && prop.weapWear > 0;
    if (body.pControl != Control::Touch || taunt == 0 || !(slungGuitar || FindInArray(playthings, prop.weapType))) return;
    // HandleHeldProp stops early while pTaunt is 2 or more, so a gesture is not restarted before
    // it has run down.
    body.pTaunt = 20;
    body.pTauntFrame = taunt;
}

void HandleHeldProp(GameState& game, PlayerRecord& body) {
    WeaponRecord& prop = game.weapons[body.pHolding];
    // Has to come after the stance was chosen, because it replaces that pose on every tick.
    if (KindOf(prop).weapHold == Hold::TwoHanded) body.pAnimFrame = heldChair;
    if (body.pAnimTim <= 20 || body.pTaunt >= 2) return;
    WearHeldProp(game, body, prop);
    PlayWithProp(body, prop);
}

}  // namespace

void Stand(GameState& game, PlayerRecord& body) {
    if (body.pInjured == Injury::Leg && !HoldsCrutch(game, body)) FavourLeg(game, body);
    else TakeStance(game, body);
    if (body.pHolding > 0) HandleHeldProp(game, body);
    if (Platform::PostsAndCage.Has(body.pPlatform)) ChangeAnim(body, Anim::Perched);
}

void PoseForSpecial(GameState& game, PlayerRecord& body) {
    // Coming from the groggy state, his legs stay on one knee while the upper body poses.
    if (body.pOldAnim == Anim::Groggy) body.pLowerFrame = onOneKnee;
    if (body.pAnimTim == 5) {
        if (game.crowdSize > 0) Pop(game, body.id, Crowd::SpecialChant, 1);
        else ProduceSound(game, sCrowd[Crowd::Special]);
        // Popularity 70 gives a special between 170 and 269. Tick 5 occurs once, so crowd, special
        // and score are set once.
        body.pSpecial = 100 + Whole(body.pStat[Stat::Popularity]) + game.random.Below(100);
        game.entScore += body.pPop;
    }
    if (body.pAnimTim > 10) ChangeAnim(body, Platform::PostsAndCage.Has(body.pPlatform) ? Anim::Perched : Anim::Stance);
}

// ---- The tag ----

namespace {

void TagIn(GameState& game, PlayerRecord& man, PlayerRecord& partner) {
    constexpr int chaosAfterTag = 100;
    // With 50 health on the man going out, the partner needs more than 60, or simply more
    // popularity.
    const bool welcome = partner.pHealth > 1.2 * man.pHealth || partner.pStat[Stat::Popularity] > man.pStat[Stat::Popularity];
    ProduceSound(game, man, sHighImpact[1 + game.random.Below(2)], 0.5);
    Pop(game, partner.id, Crowd::Loud, welcome ? 1 : 0);
    game.entScore += welcome ? 3 * partner.pPop : partner.pPop;
    GetNewLegal(game, man, partner.id);
    man.pChaosTim = partner.pChaosTim = chaosAfterTag;
    // The teams are numbered 1 and 2, so 3 minus his own gives the opponents.
    man.pFoc = game.teams[3 - man.pTeam].teamLegal;
    man.pAgenda = game.random.Below(2);
}

/// The first partner with his hand out becomes the legal man, so there is no second.
void SlapHand(GameState& game, PlayerRecord& man) {
    for (PlayerRecord& partner : game.players)
        if (partner.id <= game.no_wrestlers && partner.pTeam == man.pTeam && partner.pAnim == Anim::TakeTag && game.teams[man.pTeam].teamLegal == man.id) TagIn(game, man, partner);
}

}  // namespace

void Tag(GameState& game, PlayerRecord& body) {
    ShowPose(body, body.pAnimTim <= 3 ? reachOut : slapHand, 2);
    if (body.pAnim == Anim::Tag && body.pAnimTim == 2) ProduceSound(game, body, sSwing, 0.25);
    // The partner must still be in TakeTag now, and both leave the tag at tick 7. His own run
    // through here skips the exchange.
    if (body.pAnim == Anim::Tag && body.pAnimTim == 5) SlapHand(game, body);
    if (body.pAnimTim < 7) return;
    ChangeAnim(body, Anim::Stance);
    // Set after the change of state, so that the stance begins at this tick.
    body.pAnimTim = catchesBreath;
}
