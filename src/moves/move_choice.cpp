/*
 * Decides, frame by frame, what two men locked up together do next. TriggerMoves has Choose read a
 * wish from the grappler's controls or from chance, and Override may then replace it with the held
 * man's blow, a run-up, a reversal, a helper or a difference in height. The result travels as one
 * int: above 0 it is the number of a move for StartMove, below 0 a way of breaking the hold for
 * Separate, and 0 leaves the lock-up standing.
 */
#include <cmath>

#include "arena/ring_geometry.h"
#include "arena/stings.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/legal_men.h"
#include "moves/grapple_rules.h"
#include "moves/move_choice.h"
#include "moves/move_ids.h"
#include "moves/strikes/strike.h"
#include "promos/happenings.h"
#include "ui/controls/player_input.h"
#include "ui/controls/touched_body.h"

namespace {

/// What a frame of the lock-up leads to, beside the number of a move.
namespace Choice { enum : int { Shoved = -4, HitLow, HitHigh, Part, Nothing }; }
constexpr int thinks = 5;  // tick from which he may choose

// Slot 0 stands for no slot and yields Nothing, so callers may pass on an empty swipe or a draw of
// 0 unchecked.
int OwnMove(const GameState& game, const PlayerRecord& body, int slot) { return slot > 0 ? game.characters[body.pChar].charMove[slot] : int(Choice::Nothing); }
int AnySlot(GameState& game) { return Rnd(game, 0, 12); }

/// Before the ring, where a man can be rolled in under the ropes.
bool IsAtRollIn(const GameState& game, const PlayerRecord& body) {
    const double edge = FrontEdge(game);
    return body.pPlatform == Platform::Floor && game.arenaCage == 0 && body.pY > edge - 10 && body.pY < edge + 15 &&
           BetweenFrontPosts(game, body.pX);
}

// ---- By buttons ----

/// A button has four moves: alone, and with the stick to a side, up or down.
int SlotOf(const PadRecord& pad, int first) {
    // Down outranks up and up outranks a side, so a diagonal counts as its vertical part: with
    // first 5, down and left together give 8.
    if (pad.padDown > 0) return first + 3;
    if (pad.padUp > 0) return first + 2;
    return pad.padLeft > 0 || pad.padRight > 0 ? first + 1 : first;
}

int ChooseByButtons(const GameState& game, const PlayerRecord& body) {
    const PadRecord& pad = game.pads[body.pGamepad];
    int choice = Choice::Nothing;
    // These tests run from weakest to strongest, each later one overwriting the earlier, so a
    // taunt beats an attack and the roll-in beats them all.
    if (body.pGrapple > 0) choice = DirPressed(game, body) ? int(Anim::IrishWhip) : int(Choice::Part);
    if (body.pAttack > 0) choice = OwnMove(game, body, SlotOf(pad, 1));
    if (body.pRun == 1) choice = OwnMove(game, body, SlotOf(pad, 5));
    if (body.pPickUp != 0) choice = OwnMove(game, body, SlotOf(pad, 9));
    if (pad.padTaunt > 0) choice = OwnMove(game, body, MoveSlot::Special);
    if (body.pGrapple > 0 && pad.padUp > 0 && IsAtRollIn(game, body)) choice = Anim::RollIn;
    return choice;
}

// ---- By finger ----

/// The eight directions count from up, forward first.
int ChooseBySwipe(GameState& game, const PlayerRecord& body) {
    constexpr int upward = 1, backward = 7;
    const int way = TakeSwipe(game, body, 8);
    if (way == backward) return Anim::IrishWhip;
    // Way 0 passes through OwnMove as Nothing, and backward is spent on the whip, so a swipe
    // reaches slots 1 to 6 and 8.
    return way == upward && IsAtRollIn(game, body) ? int(Anim::RollIn) : OwnMove(game, body, way);
}

int SlotOfGesture(const GameState& game, const PlayerRecord& body) {
    constexpr int clockwise = 13, anticlockwise = 14, turns = 3;
    if (game.cCircleProgress >= turns) return clockwise;
    if (game.cCircleProgress <= -turns) return anticlockwise;
    switch (game.cZigZag) {
        case -12: return 11;
        case 12: return 12;
        // Slots 9 and 10 go by the way he faces: a value of 2 is 9 with pDir above 0 and 10
        // otherwise, and -2 is the reverse.
        case 2: return body.pDir > 0 ? 9 : 10;
        case -2: return body.pDir > 0 ? 10 : 9;
        default: return 0;
    }
}

int ChooseByTouch(GameState& game, const PlayerRecord& body) {
    int choice = Choice::Nothing;
    // The swipe is taken before the gesture is looked at, so it is used up even when a gesture
    // then replaces it.
    if (game.touches[1].cTouch == 0 && game.cPinch == 0) {
        choice = ChooseBySwipe(game, body);
        if (const int slot = SlotOfGesture(game, body)) choice = OwnMove(game, body, slot);
    }
    if (game.cPinch > 0) choice = OwnMove(game, body, MoveSlot::Special);
    if (game.cPinch < 0) choice = Choice::Part;
    // Cleared once read, or one pinch would choose again on the next frame.
    game.cPinch = 0;
    return choice;
}

// ---- By the computer ----

int ChooseByChance(GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    const bool official = body.pRole == Role::Referee || victim.pRole == Role::Referee, partners = body.pTeam == victim.pTeam;
    const bool patient = body.pRole == Role::Referee || partners;
    // A higher level narrows the draw, so a move comes sooner: level 0 draws up to 250, level 3 up
    // to 100, and from level 4 the bound rests at 50, which keeps all the rolls tested below
    // within reach. A grappling referee and partners stay at 250.
    const int roll = Rnd(game, 0, patient ? 250 : std::max(250 - 50 * game.optLevel, 50));
    const bool dangerousRopes = game.matchCountOuts == CountOuts::Elimination || game.arenaCage > 0 || game.arenaRopes < 0;
    int choice = Choice::Nothing;
    if (roll == 0) choice = Choice::Part;
    if (roll >= 1 && roll <= 12) choice = OwnMove(game, body, roll);
    if ((roll >= 14 && roll <= 16) || (roll >= 17 && roll <= 19 && dangerousRopes)) choice = Anim::IrishWhip;
    if (roll == 20) choice = OwnMove(game, body, MoveSlot::Special);
    // Against a partner, or with a referee on either side, any move is traded for the whip; Part
    // is below 0 and stays.
    if (choice > 0 && (official || partners)) choice = Anim::IrishWhip;
    return choice == Anim::IrishWhip && IsAtRollIn(game, body) ? int(Anim::RollIn) : choice;
}

int Choose(GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    // Override still runs on the Nothing returned here, so a blow or a follow-up can come before
    // tick 5.
    if (body.pAnimTim < thinks) return Choice::Nothing;
    if (body.pControl == Control::Computer) return ChooseByChance(game, body, victim);
    if (game.matchPromo != 0) return Choice::Nothing;
    return body.pControl == Control::Buttons ? ChooseByButtons(game, body) : ChooseByTouch(game, body);
}

// ---- What overrides the choice ----

/// The held man hits first: the stronger he is the sooner, and when the other commits himself.
int RiskFirstBlow(GameState& game, const PlayerRecord& body, const PlayerRecord& victim, int choice) {
    const bool shines = body.pSpecial > 0, other = victim.pSpecial > 0;
    if ((shines && !other) || game.gamTutorial != 0 || game.screen == Screen::Editor) return choice;
    // Strength 70 holding strength 100 gives 70 + 150 - 100 = 120 chances; from ExtremelyHard on,
    // with pControl above 0, that becomes 90, and a chosen move cuts it to 30. Fewer chances mean
    // an earlier blow, as only the rolls up to 3 do anything.
    int chances = Whole(body.pStat[Stat::Strength]) + 150 - Whole(victim.pStat[Stat::Strength]);
    if (game.optLevel >= Level::ExtremelyHard && body.pControl > 0) chances = Whole(chances * 0.75);
    if (choice > 0 || body.pAnimTim == 2 || (other && !shines)) chances /= 3;
    const int roll = Rnd(game, 0, chances);
    if (roll <= 1) return Choice::HitHigh;
    if (roll == 2) return Choice::HitLow;
    return roll == 3 && game.random.OneIn(2) ? int(Choice::Shoved) : choice;
}

/// After a reversal he answers at once.
int FollowUp(GameState& game, const PlayerRecord& body) {
    const int move = OwnMove(game, body, AnySlot(game)), roll = Rnd(game, 0, 15);
    if (roll <= 1 && InsideRing(game, body)) return Anim::IrishWhip;
    return roll == 2 ? OwnMove(game, body, MoveSlot::Special) : move;
}

bool NeedsTwoHands(int move) { return StandingHold(move) || move == Anim::GrabLegs; }

int WithPartner(GameState& game, const PlayerRecord& body) {
    const int move = OwnMove(game, body, AnySlot(game));
    // A coin toss, or a move that needs both hands, gives a suplex instead; the sum relies on
    // Suplex, StallingSuplex and SnapSuplex being 218, 219 and 220.
    return game.random.OneIn(2) || NeedsTwoHands(move) ? Anim::Suplex + Rnd(game, 0, 2) : move;
}

int OnTwoVictims(GameState& game, const PlayerRecord& body) {
    int move = 0;
    // The bound keeps a list full of holds and whips from looping for ever; when no draw fits, the
    // last one is returned.
    for (int tries = 0; tries < mostTries; ++tries) {
        move = OwnMove(game, body, AnySlot(game));
        if (move != Anim::IrishWhip && !NeedsTwoHands(move)) break;
    }
    return move;
}

/// One stands higher than the other.
bool StandApart(const GameState& game, const PlayerRecord& body, const PlayerRecord& victim) {
    constexpr Range aprons{Platform::LeftApron, Platform::FrontApron};
    const int from = body.pPlatform, to = victim.pPlatform;
    // Relies on the order of Platform, with the aprons above Floor and the posts above the aprons.
    // Floor is also the level of the mat, hence the InsideRing test further down.
    if (from == Platform::Floor && to > Platform::Floor) return true;
    if (to >= Platform::BackRightPost && from <= Platform::FrontApron) return true;
    return aprons.Has(from) && to == Platform::Floor && InsideRing(game, victim);
}

int Override(GameState& game, const PlayerRecord& body, const PlayerRecord& victim, int choice) {
    // Order is rank here, since each line may overwrite the last. A blow from RiskFirstBlow is
    // lost when either man has a run-up, the special moment only upgrades a choice that is already
    // a move, and standing apart ends in Drag whatever was chosen.
    choice = RiskFirstBlow(game, body, victim, choice);
    if (body.pRunUp > 0) choice = OwnMove(game, body, MoveSlot::Run);
    if (victim.pRunUp > 0) choice = OwnMove(game, body, MoveSlot::Momentum);
    if (body.pReverse > 0) choice = FollowUp(game, body);
    if (body.pGrappleAssist > 0) choice = WithPartner(game, body);
    if (victim.pGrappleAssist > 0) choice = OnTwoVictims(game, body);
    if (body.pSpecial > 0 && choice > 0 && choice != Anim::IrishWhip && choice != Anim::RollIn) choice = OwnMove(game, body, MoveSlot::Special);
    return StandApart(game, body, victim) ? int(Anim::Drag) : choice;
}

// ---- What comes of it ----

void StepApart(GameState& game, PlayerRecord& body, int hurt) {
    ChangeAnim(body, Anim::Stagger);
    body.pSell = Rnd(game, reelsFromBody, reelsFromHead);
    body.pSellTim = 0;
    body.pStagger = body.pX - body.pDir * 30;
    body.pHurtTim = hurt;
}

void HitFirst(GameState& game, PlayerRecord& body, PlayerRecord& victim, int choice) {
    constexpr int lowAttack = 2, reels = 235;
    const auto& attacks = game.characters[victim.pChar].charAttack;
    // The roles turn round: the held man strikes and the grappler is his target. Part is kept out
    // by Separate, so what is neither HitHigh nor HitLow is a shove.
    StrikeAtOnce(victim, choice == Choice::HitHigh ? attacks[Rnd(game, 0, 1)] : choice == Choice::HitLow ? attacks[lowAttack] : Attack::Shove, body);
    victim.pSell = reels;
    body.pStagger = body.pX;
    body.pHurtTim = 3;
}

void Separate(GameState& game, PlayerRecord& body, PlayerRecord& victim, int choice) {
    StepSound(game, body, game.random.Real() / 3);
    StepApart(game, body, 1);
    StepApart(game, victim, 3);
    // Must follow both StepApart calls, which would otherwise replace the attack just begun with a
    // stagger.
    if (choice != Choice::Part) HitFirst(game, body, victim, choice);
    body.pGrappling = victim.pGrappler = 0;
}

/// Who was caught at a run, or by a runner, may use the swing himself.
void RiskRunningCounters(GameState& game, PlayerRecord& body, PlayerRecord& victim) {
    constexpr int heavy = 5;
    if (body.pGrappling != victim.id || body.pGrappleAssist > 0 || victim.pGrappleAssist > 0) return;
    const int momentum = OwnMove(game, victim, MoveSlot::Momentum), run = OwnMove(game, victim, MoveSlot::Run);
    if (body.pRunUp > 0 && momentum > 0) RiskCounter(game, body, heavy, momentum, 0);
    if (victim.pRunUp > 0 && run > 0) RiskCounter(game, body, heavy, run, 0);
}

}  // namespace

void StartMove(GameState& game, PlayerRecord& body, PlayerRecord& victim, int move) {
    ChangeAnim(body, move);
    victim.pDT = victim.pStretched = victim.pStretchTim = 0;
    // Without this FollowUp would be chosen again, since Override goes by pReverse.
    body.pReverse = victim.pReverse = 0;
    ResetStings(game, body);
    ResetStings(game, victim);
    const bool watched = game.matchState > 0 && game.matchRules >= Rules::Strict && LegalMan(game, body) && InsideRing(game, body);
    if (watched && body.pControl == Control::Computer) DropWeapon(game, body, 900);
    Tell(game, {Event::MoveBegins, body.id, victim.id});
}

void StrikeAtOnce(PlayerRecord& body, int attack, const PlayerRecord& victim) {
    ChangeAnim(body, attack);
    body.pOldAnim = -1;
    body.pFoc = victim.id;
    body.pSting = 1;
    body.pStagger = body.pX;
}

int TakeSwipe(GameState& game, const PlayerRecord& body, int points) {
    constexpr int chest = 75, near = 100, soon = 10;
    TouchRecord& touch = game.touches[1];
    const bool fromBody = ReachedCord(touch.cTouchSX - game.camX, touch.cTouchSY - game.camY, body.pX, body.pY - chest, near);
    const bool far = GetDistance(touch.cTouchSX, touch.cTouchSY, touch.cTouchX, touch.cTouchY) > 100 * game.resX;
    if (!fromBody || touch.cTouchTim >= soon || !far) return 0;
    const int way = NearestPoint(game.camX + body.pX, game.camY + body.pY - chest, touch.cTouchX, touch.cTouchY, points);
    // Moving the start to the finger's present place uses the swipe up: the distance is 0 again,
    // so one stroke can't count twice.
    touch.cTouchSX = touch.cTouchX;
    touch.cTouchSY = touch.cTouchY;
    // Mirrored for a man with pDir below 0, so that 3 is forward for both: 7 becomes 3, 2 becomes
    // 8, and 5 maps to itself. Way 1 is kept out, as it would turn into 9. The 10 belongs to eight
    // points.
    return body.pDir < 0 && way > 1 ? 10 - way : way;
}

void TriggerMoves(GameState& game, PlayerRecord& grappler, PlayerRecord& victim) {
    const int choice = Override(game, grappler, victim, Choose(game, grappler, victim));
    // Comes after the choice, so in the editor a swipe is still used up, but neither a move nor a
    // parting follows.
    if (game.screen == Screen::Editor) return;
    if (choice > 0) StartMove(game, grappler, victim, choice);
    if (choice < 0) Separate(game, grappler, victim, choice);
    if (choice != Anim::Drag) RiskRunningCounters(game, grappler, victim);
}
