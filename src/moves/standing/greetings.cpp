/*
 * Plays friendly scenes between two standing men and the reply to a caught blow. Handshake, hug
 * and celebration each draw both men, bring them together with Meet and, from tick 10, roll each
 * tick for a change of greeting through GreetAnew. Greet adds the shared part: evening out their
 * pY, parting by chance, or a betrayal when matchState is below zero. CatchStrike stands apart: it
 * waits for one tick, then strikes back or passes to a move chosen by the helpers above it.
 */
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "characters/federation_record.h"
#include "characters/relationships.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/move_choice.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "moves/standing_moves.h"
#include "moves/strikes/strike.h"
#include "promos/turns.h"

namespace {

using enum Limbs::Set;
constexpr int liftsArm = 1049, pointsAtWinner = 1051;  // poses
constexpr int acquainted = 10;                         // tick from which they part or go on

/// He would rather not.
bool IsCool(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    return body.pAnger > 0 || FindRivalry(game, body.pChar, other.pChar, 0);
}

bool IsOfficial(const GameState& game, const PlayerRecord& body) { return body.pRole == Role::Referee || body.pChar == game.feds[Fed::School].fedBooker; }

/// A friend no longer: his finisher, out of an embrace.
void Betray(GameState& game, PlayerRecord& traitor, PlayerRecord& friendNow) {
    if (IsOfficial(game, traitor)) return;
    traitor.pSpecial = 100;
    ExecuteMove(game, traitor, friendNow, game.characters[traitor.pChar].charMove[MoveSlot::Special], 0);
    RiskTurn(game, traitor.pChar, friendNow.pChar);
    BecomeEnemies(game, traitor.pChar, friendNow.pChar, 0);
    Pop(game, traitor.id, Crowd::Loud, 1);
    traitor.pAnger = 100;
    traitor.pTeam = 0;
    game.gotim = 50;
}

}  // namespace

/// Each eases to his side of the point between them.
void StandingMove::Meet(double gap) {
    // Two scales of 100 and a gap of 0.8 give a half of 40, so around a middle of 300 they make
    // for 260 and 340. This needs opposite pDir; facing the same way, both would head for one
    // spot.
    const double middle = (g->pX + v->pX) / 2, half = gap * (g->pScale + v->pScale) / 4;
    for (MoveBody* body : {&g, &v}) body->EaseTo(middle - (*body)->pDir * half);
}

/// Friends go from one greeting to another; what is drawn in a tick decides.
void StandingMove::GreetAnew(int greeting) {
    g.Becomes(greeting);
    // Celebrate draws whatever pSell holds, so both men need a pose before its first tick.
    if (greeting == Anim::Celebration)
        for (MoveBody* body : {&g, &v}) (*body)->pSell = Rnd(game, liftsArm, pointsAtWinner);
}

void StandingMove::ShakeHands() {
    if (victim == 0) return;
    constexpr int round = 12, armed = 1042, open = 1041;
    if (++g->pWalkTim > round) g->pWalkTim = 1;
    // If only the victim has something in hand, the roles swap: the grappler takes 1042 and the
    // victim 1041. Depth and the arm brought to the front swap with them below. In the second half
    // of the 12 ticks both add 2, giving 1044 and 1043.
    const bool otherHand = v->pHolding > 0 && g->pHolding == 0, down = g->pWalkTim > round / 2;
    const int own = (otherHand ? armed : open) + (down ? 2 : 0), his = (otherHand ? open : armed) + (down ? 2 : 0);
    Poses(own, his).Tween(5);
    Meet(0.8);
    v->pOverrideZ = g->pY + (otherHand ? 1 : -1);
    (otherHand ? g : v).Front(RightArm, 3000);
    if (t < acquainted) return;
    const int roll = Rnd(game, 0, 50);
    if (roll == 0 && FindFriendship(game, g->pChar, v->pChar, 0)) GreetAnew(game.random.OneIn(2) ? Anim::Hug : Anim::Embrace);
    if (roll == 1 && game.matchState < 0) GreetAnew(Anim::Celebration);
}

void StandingMove::Hug() {
    if (victim == 0) return;
    constexpr int arms[] = {1045, 1046}, stiff[] = {1048, 1047};
    const bool embrace = Is(Anim::Embrace);
    // Only the victim's feelings count: in a plain hug the grappler draws 1045, and a cool victim
    // 1048.
    Poses(arms[embrace], IsCool(game, *v, *g) ? stiff[embrace] : arms[embrace]).Tween(4);
    Meet(embrace ? 0.35 : 0.45);
    v->pOverrideZ = g->pY - 1;
    g.Back(LeftArm, 3000);
    v.Front(RightArm, 3000);
    if (embrace) {
        const double larger = g->pScale - v->pScale;
        g.Bend(RightBicep, larger).Bend(LeftBicep, -larger);
        v.Bend(RightBicep, -larger).Bend(LeftBicep, larger);
    }
    if (t < acquainted) return;
    // One roll decides everything, so a tick can change the greeting only once. An embrace cannot
    // turn into itself, so its celebration takes the 1 that would be left over.
    const int roll = Rnd(game, 0, 50), after = embrace ? 1 : 2;
    if (roll == 0) GreetAnew(embrace ? Anim::Hug : Anim::Handshake);
    if (roll == 1 && !embrace) GreetAnew(Anim::Embrace);
    if (roll == after && game.matchState < 0) GreetAnew(Anim::Celebration);
}

void StandingMove::Celebrate() {
    if (victim == 0) return;
    Poses(g->pSell, v->pSell).Tween(3);
    Meet(0.5);
    v->pOverrideZ = g->pY + 1;
    if (UpTo(2))
        for (MoveBody* body : {&g, &v}) body->Borrow(LeftBicep | LeftForearm, 2);
    if (At(5)) Pop(game, v->id, Crowd::Mixed, 1);
    if (t < acquainted) return;
    const int roll = Rnd(game, 0, 50);
    if (roll == 0) g->pSell = liftsArm;
    if (roll == 1) v->pSell = liftsArm;
    if (roll == 2 && FindFriendship(game, g->pChar, v->pChar, 0)) GreetAnew(Anim::Hug);
}

/// What all greetings share, after their own.
void StandingMove::Greet() {
    constexpr int known = 2, friendly = 3;
    if (victim == 0) return (void)g.Becomes(Anim::Stance);
    const double middle = (g->pY + v->pY) / 2;
    for (MoveBody* one : {&g, &v}) {
        PlayerRecord &body = **one, &other = one == &g ? *v : *g;
        if (body.pSeat > 0) game.items[body.pSeat].iRider = 0;
        body.pSeat = 0;
        // The middle was taken before the loop, so both aim at one point. From 180 towards 200
        // with pTransition 5 he moves 4; at 1 or less he goes all the way, and nothing divides by
        // zero.
        body.pY += (middle - body.pY) / std::max(body.pTransition, 1);
        one->Bend(Body, body.pScale - other.pScale);
        body.pEyes = friendly;
        body.pSpeaking = 1;
        body.pAcknowledge[other.id] = known;
    }

    // Three values of 101, so about one tick in 34 parts them. A betrayal is rolled only on ticks
    // where they stay.
    if (t >= acquainted && Rnd(game, 0, 100) <= 2) {  // they have said it all
        for (MoveBody* body : {&g, &v}) {
            body->Becomes(Anim::Stance, catchesBreath);
            WanderOn(**body);
        }
        Release();
    } else if (game.matchState < 0) {
        const int roll = Rnd(game, 0, 10000);
        if (roll == 0) Betray(game, *g, *v);
        if (roll == 1) Betray(game, *v, *g);
    }
}

// ---- 209: he has caught a blow ----

namespace {

constexpr int holdsLeg = 653;

int AnySlot(GameState& game, const PlayerRecord& body) { return game.characters[body.pChar].charMove[Rnd(game, 1, 12)]; }

int OutOfLeg(GameState& game) {
    const int move = Rnd(game, Anim::Spear, Anim::DragonScrew);
    return Rnd(game, 0, 3) == 0 ? Rnd(game, Anim::Spinebuster, Anim::InvertedAtomicDrop) : move;
}
int OutOfArm(GameState& game) {
    int move = Rnd(game, Anim::ArmBar, Anim::HammerLock);
    if (Rnd(game, 0, 2) == 0) move = Anim::ArmDrag;
    // The odds grow with matchPins: one in four at 0, one in two at 2, certain at 3. It comes
    // last, so it also replaces an ArmDrag.
    if (Rnd(game, 0, 3 - game.matchPins) == 0) move = Anim::Backslide;
    return move;
}

int MoveOutOfCatch(GameState& game, const PlayerRecord& body) {
    int move = AnySlot(game, body);
    if (game.random.OneIn(2)) {
        move = body.pAnimFrame == holdsLeg ? OutOfLeg(game) : OutOfArm(game);
        // Later names overwrite earlier ones: IrishWhip comes up in 1/3 of cases, MonkeyFlip in
        // 2/9, RussianLegsweep in 4/27, and the leg or arm move survives in 8/27. A pSpecial above
        // zero overrides them all in the return.
        for (int other : {Anim::RussianLegsweep, Anim::MonkeyFlip, Anim::IrishWhip})
            if (Rnd(game, 0, 2) == 0) move = other;
    }
    return body.pSpecial > 0 ? game.characters[body.pChar].charMove[MoveSlot::Special] : move;
}

int AnyStrike(GameState& game, const PlayerRecord& body) {
    const auto& attacks = game.characters[body.pChar].charAttack;
    const int roll = Rnd(game, 0, 5);
    return roll <= 2 ? attacks[Rnd(game, 0, 1)] : roll <= 4 ? attacks[2] : Attack::Shove;
}

}  // namespace

/// The striker's arm or leg in his hands, he hits back or throws him.
void StandingMove::CatchStrike() {
    constexpr int reels = 235;
    if (victim == 0) return (void)g.Becomes(Anim::Stance);
    Tween(3).FaceToFace().Place(50).VictimOver();
    g.Front(RightArm).Back(LeftBicep);
    v.Back(LeftForearm | LeftHand);
    if (!At(g->pAnimFrame == holdsLeg ? 6 : 4)) return;
    g.StepSound();
    // With pSpecial above zero he never strikes, since MoveOutOfCatch then gives his special move.
    if (game.random.OneIn(2) && g->pSpecial <= 0) {
        Release();
        v.Becomes(Anim::Stagger).Stagger(0);
        v->pHurtTim = 3;
        v->pSell = reels;
        StrikeAtOnce(*g, AnyStrike(game, *g), *v);
    } else {
        // No Release on this branch, as the throw needs the victim. The move is picked before
        // Becomes runs, while pAnimFrame still tells leg from arm.
        g.Becomes(MoveOutOfCatch(game, *g));
    }
    g->pHP = std::max(g->pHP, 100.0);
}
