#include "bodies/viability.h"

#include "bodies/anim.h"
#include "core/game_state.h"

namespace {

constexpr Range calmStates[] = {0, 4, 10, 31, 35, 41, 93, 96, {100, 101}, 140, {202, 204}, {402, 403}, 1300};
constexpr Range lying{90, 91}, calmHold{402, 403}, greeting{202, 204};

bool IsWindUp(int anim) { return anim == Anim::ReachStanding || anim == Anim::ReachLying || Anim::Strike.Has(anim); }

// ---- How a body can be hit ----

struct ReachRow { Range states; int reach; };
/// Later rows win.
constexpr ReachRow reaches[] = {
    {{95, 96}, Reach::Low}, {1019, Reach::Low}, {{110, 111}, Reach::Low},
    {{92, 94}, Reach::HandsAndKnees}, {98, Reach::HandsAndKnees}, {79, Reach::HandsAndKnees}, {100, Reach::HandsAndKnees}, {1020, Reach::HandsAndKnees},
    {{50, 59}, Reach::Lying}, {{66, 69}, Reach::Lying}, {{77, 78}, Reach::Lying}, {{90, 91}, Reach::Lying}, {101, Reach::Lying}, {103, Reach::Lying},
    {{1301, 1399}, Reach::None}, {{20, 30}, Reach::None}, {{32, 34}, Reach::None}, {{70, 76}, Reach::None}, {{80, 89}, Reach::None}, {{114, 115}, Reach::None}};

int ReachOfState(int anim) {
    int reach = Reach::Standing;
    for (const ReachRow& row : reaches)
        if (row.states.Has(anim)) reach = row.reach;
    return reach;
}

/// A jump to the feet: flat, out of reach, crouched, upright.
int ReachOfKipUp(int tick) { return tick <= 4 ? Reach::Lying : tick < 12 ? Reach::None : tick < 15 ? Reach::Low : Reach::Standing; }

/// Strikes that leave the floor.
int ReachOfStrike(const PlayerRecord& body) {
    const int anim = body.pAnim, tick = body.pAnimTim;
    const bool dropkick = anim == 1101 || anim == 1110, fallsFlat = anim == 1106 || anim == 1107;
    if ((dropkick || fallsFlat) && tick > 1000) return dropkick ? Reach::Low : Reach::Lying;
    if ((dropkick || fallsFlat) && tick > 100 && tick < 1000) return Reach::None;
    const bool jumps = anim == 1108 || anim == 1114 || anim == 1118, dropsOnLying = anim >= 1202 && anim != 1203 && anim != 1207;
    if ((jumps || dropsOnLying) && tick > 100) return Reach::None;
    const bool kneels = Anim::Strike.Has(anim) && body.pLowerFrame == 10;
    return kneels && anim != 1020 ? int{Reach::Low} : ReachOfState(anim);
}

/// Whoever holds another is out of reach until the hold stands still.
int ReachOfHolder(const GameState& game, const PlayerRecord& body) {
    constexpr Range flat{426, 429};
    if (game.players[body.pGrappling].pStretched == 0) return Reach::None;
    if (body.pAnim < Anim::ReachLying) return Reach::Standing;
    return body.pAnim == 413 || body.pAnim == 416 || flat.Has(body.pAnim) ? Reach::Lying : Reach::Low;
}

int ReachOfHeld(const GameState& game, const PlayerRecord& body) {
    constexpr Range grabsLying{400, 403}, lockUp{201, 205}, standing{209, 399}, ground{410, 499};
    const int hold = game.players[body.pGrappler].pAnim;
    if (grabsLying.Has(hold) || (ground.Has(hold) && body.pStretched != 0)) return Reach::Lying;
    return lockUp.Has(hold) || (standing.Has(hold) && body.pStretched != 0) ? Reach::Standing : Reach::None;
}

// ---- Faces ----

bool IsHeldCalmly(const GameState& game, const PlayerRecord& body) {
    if (body.pAnim != Anim::Held) return false;
    const int hold = game.players[body.pGrappler].pAnim;
    return greeting.Has(hold) || (calmHold.Has(hold) && body.pDT > game.optLieTim);
}

}  // namespace

int AttackViable(const GameState& game, const PlayerRecord& body) {
    constexpr Range throws{209, 399}, holds{410, 499}, strikes{1001, 1299};
    const bool pins = body.pPinning > 0 && body.pGrappling > 0, isPinned = body.pPinner > 0 && body.pGrappler > 0;
    if (pins || isPinned) return Reach::Lying;
    if (body.pAnim == Anim::Held) return ReachOfHeld(game, body);
    if (throws.Has(body.pAnim) || holds.Has(body.pAnim)) return ReachOfHolder(game, body);
    if (strikes.Has(body.pAnim)) return ReachOfStrike(body);
    return body.pAnim == 99 ? ReachOfKipUp(body.pAnimTim) : ReachOfState(body.pAnim);
}

bool FocViable(const GameState& game, const PlayerRecord& body) {
    constexpr Range fixed[] = {200, 400, {100, 101}, {109, 111}};
    const bool computer = body.pControl == Control::Computer;
    for (const Range& states : fixed)
        if (states.Has(body.pAnim)) return false;
    if (body.pAnim > 1000 && (body.pAnimTim >= 100 || computer)) return false;
    if (body.pAnim == Anim::Dive && body.pControl == Control::Touch) return false;
    return !(computer && body.pAnger > 0) && !(game.matchPromo > 0 && body.id == game.promoFoc);
}

bool GrimaceViable(const GameState& game, const PlayerRecord& body) {
    for (Range calm : calmStates)
        if (calm.Has(body.pAnim)) return false;
    if (lying.Has(body.pAnim) && body.pAnimTim > 10) return false;
    if (IsWindUp(body.pAnim) && body.pAnimTim < 100) return false;
    return !IsHeldCalmly(game, body) && body.pPinning <= 0 && body.pPinner <= 0;
}
