/*
 * Plays a person's taunts and puts a microphone or phone to his face. ShowTaunt counts pTaunt down
 * and, while time is left and his animation allows it, passes the frame to Gesture, which picks
 * the pose, applies it to the upper or whole body, and handles drinking and the crowd. A
 * pTauntFrame of 0 or more is a single pose; a negative one is an index into tauntTable with its
 * sign turned. Gesture also sets pSpeaking, which HoldProp reads to see whether somebody in a
 * promo is talking.
 */
#include "bodies/acting.h"

#include <algorithm>

#include "arena/effects.h"
#include "arena/prop_kinds.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/taunts_table.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/legal_men.h"
#include "promos/happenings.h"

namespace {

// Poses
constexpr int drink = 979, speakIntoMicrophone = 4, speakIntoPhone = 1001, playGuitar = 493;

bool IsOneOf(std::initializer_list<Range> poses, int pose) {
    return std::any_of(poses.begin(), poses.end(), [=](Range range) { return range.Has(pose); });
}
bool IsOnRightArm(int pose) {
    return IsOneOf({4, {131, 132}, 141, 144, {150, 152}, {195, 196}, {199, 202}, {204, 205}, 480, {736, 739}, 1001, {1061, 1062}}, pose);
}
bool IsOnLeftArm(int pose) { return IsOneOf({130, 143, {145, 146}, {153, 154}, 161, {186, 187}, {190, 191}, 481, {748, 749}, {1341, 1346}}, pose); }
bool NeedsLegs(int pose) { return IsOneOf({{740, 741}, {744, 745}}, pose); }

void PoseRightArm(PlayerRecord& body, int pose) { SetLimbs(body.pLimbFrame, Limbs::RightArm, pose); }

// ---- A gesture ----

bool HasMicrophone(const GameState& game, const PlayerRecord& body) { return body.pHolding > 0 && game.weapons[body.pHolding].weapType == WeaponType::Microphone; }

/// The right hand is at his chin: what it would do, the left one does.
int WithLeftHand(int gesture) {
    // No result on the right is also a key on the left, so ShowTaunt can apply this in each frame:
    // -5 becomes -55 and stays so.
    constexpr std::pair<int, int> pairs[] = {{-5, -55}, {-12, -56}, {-16, -57}, {480, 481}};
    for (const auto& [right, left] : pairs)
        if (gesture == right) return left;
    return gesture;
}

/// The pose of this frame. Two poses follow each other as fast as the limbs can take them.
int NextPose(PlayerRecord& body) {
    const bool walks = body.pAnim == Anim::Walk;
    // A walking body keeps the pTransition of its walk, so the gesture changes at the pace of the
    // steps.
    if (!walks) body.pTransition = 3;
    body.pTauntTim += 1;
    body.pTauntCycle += 1;
    if (body.pTauntFrame >= 0) return body.pTauntFrame;
    const TwoPoseTaunt& taunt = tauntTable[-body.pTauntFrame];
    if (!walks) body.pTransition = taunt.tauntSpeed;
    // With a tauntSpeed of 3 each pose lasts 5 frames: ticks 1 to 5 show the first, 6 to 10 the
    // second, and at 10 the cycle starts over.
    const int each = body.pTransition + 2, tick = body.pTauntCycle;
    if (tick >= 2 * each) body.pTauntCycle = 0;
    return tick <= each ? taunt.tauntAnimA : taunt.tauntAnimB;
}

/// Water does him good, beer does not.
void Drink(GameState& game, PlayerRecord& body) {
    constexpr int waterSpray = 3, beerSpray = 4;
    // Gesture has made sure that he holds something. Both health values change in each frame of
    // the pose, not once per sip.
    const int bottle = game.weapons[body.pHolding].weapType;
    if (bottle == WeaponType::WaterBottle) {
        body.pHealth += 10;
        body.pHP += 10;
    } else if (bottle == WeaponType::BeerBottle) {
        body.pHealth -= 10;
        body.pHP -= 5;
    } else {
        return;
    }
    // The spray and its sound wait until the fourth frame of the taunt and then come at random.
    if (body.pTauntTim < 4 || Rnd(game, 0, 3) != 0) return;
    SpurtFromLimb(game, body, Slot::Head, 0, bottle == WeaponType::WaterBottle ? waterSpray : beerSpray, game.random.Real() / 2, 0);
    ProduceSound(game, body, weaponKinds[bottle].weapSound, game.random.Real() / 4);
}

/// Walking or hurt, he moves no more of himself than the gesture needs.
void SpareTheRest(PlayerRecord& body, int pose) {
    const bool rightArm = IsOnRightArm(pose), leftArm = IsOnLeftArm(pose);
    if (rightArm) PoseRightArm(body, pose);
    if (leftArm) SetLimbs(body.pLimbFrame, Limbs::LeftArm, pose);
    if (pose == drink) SetLimbs(body.pLimbFrame, Limbs::Body | Limbs::Head | Limbs::RightArm, pose);
    // With pUpperFrame at 0 only the limbs set above show the gesture. A pose that needs the legs
    // sets none, so its upper-body part is dropped.
    if (rightArm || leftArm || pose == drink || NeedsLegs(pose)) body.pUpperFrame = 0;
    // The body leans only if the upper-body pose survived the line above.
    if (body.pUpperFrame > 0 && body.pAnim == Anim::Walk) body.pLimbOffsetA[Slot::Body] -= 5;
    if (body.pUpperFrame > 0 && body.pAnim == Anim::Seated) body.pLimbOffsetA[Slot::Body] += 5;
}

/// The crowd watches the men of the match only.
void WinOverCrowd(GameState& game, PlayerRecord& body) {
    if (game.matchState <= 0 || game.matchPromo != 0 || !LegalMan(game, body)) return;
    // pTauntTim passes 5 once per taunt, so the crowd reacts once, and a taunt cut short earlier
    // earns nothing here: a pPop of 80 adds 16. Heat and the event below come in each frame.
    if (body.pTauntTim == 5 && game.screen == Screen::Match) {
        Pop(game, body.id, Crowd::Mixed, 0);
        game.entScore += body.pPop / 5.0;
    }
    body.pHeat += 1;
    Tell(game, {Event::Taunts, body.id});
}

void Gesture(GameState& game, PlayerRecord& body, int fit) {
    const int pose = NextPose(body);
    // Set before SpareTheRest, which may clear it again in favour of single limbs.
    if (fit == TauntFit::UpperBody) body.pUpperFrame = pose;
    if (fit == TauntFit::WholeBody) body.pAnimFrame = pose;
    if (pose == drink && body.pHolding > 0 && game.screen == Screen::Match) Drink(game, body);
    if (body.pAnim == Anim::Walk || body.pInjured > 0) SpareTheRest(body, pose);
    body.pSpeaking = 1;
    WinOverCrowd(game, body);
}

bool HasSlungGuitar(const GameState& game, const PlayerRecord& body) {
    const WeaponRecord& held = game.weapons[body.pHolding];
    return body.pHolding > 0 && held.weapType == WeaponType::Guitar && held.weapWear > 0;
}

}  // namespace

void ShowTaunt(GameState& game, PlayerRecord& body) {
    body.pTaunt -= 1;
    const int fit = TauntViable(body);
    if (game.matchPromo > 0 && HasMicrophone(game, body)) body.pTauntFrame = WithLeftHand(body.pTauntFrame);
    if (body.pTaunt > 0 && fit != TauntFit::None) return Gesture(game, body, fit);
    // A taunt that his animation interrupts is over and doesn't resume. Values below 0 stay, so
    // pTaunt goes on counting the frames since the last one.
    body.pTaunt = std::min(body.pTaunt, 0);
    // The next taunt has to start at tick 1, both for its first pose and for the crowd's reaction
    // at 5.
    body.pTauntTim = body.pTauntCycle = 0;
    if (fit != TauntFit::None && HasSlungGuitar(game, body)) body.pUpperFrame = playGuitar;
}

void HoldProp(GameState& game, PlayerRecord& body) {
    // In a promo only the person in promoFoc counts as speaking.
    const bool speaks = game.matchPromo > 0 && game.promoFoc == body.id && body.pSpeaking > 0;
    const bool gestures = body.pTaunt > 0 && game.matchState != 0;
    // On one knee an arm is free for the prop even where TauntViable rules out a gesture.
    const bool free = TauntViable(body) != TauntFit::None || Anim::OnOneKnee.Has(body.pAnim);
    if (body.pHolding == 0 || !free || !(speaks || gestures)) return;
    const int prop = game.weapons[body.pHolding].weapType;
    // Only the right arm is overwritten, so a gesture that WithLeftHand moved to the left arm
    // stays visible.
    if (prop == WeaponType::Microphone) PoseRightArm(body, speakIntoMicrophone);
    if (prop == WeaponType::MobilePhone) PoseRightArm(body, speakIntoPhone);
}
