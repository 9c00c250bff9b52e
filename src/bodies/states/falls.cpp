#include "bodies/states/falls.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "moves/move_ids.h"

namespace {

constexpr int none = -1;

/// How one fall ends. A roll may run on into another one as long as nothing stops the body.
struct Settling {
    int state;
    PoseStep poses[3];  ///< the last ones stay empty when there are fewer
    int hits, bounces;  ///< the ticks on which the floor is heard and felt
    int travel;         ///< px a tick, forward
    int ends, lies, rollsInto;
};

constexpr int never = 9999;
constexpr PoseStep nothing{never, 0, 0};

/// In ascending order: a roll into a state further down goes on in the same frame.
constexpr Settling settlings[] = {
    {Anim::BackFall, {{0, 252, 3}, {5, 255, 3}, {9, 79, 3}}, 5, 9, -2, 12, Anim::FaceDown, Anim::FrontFall},
    {Anim::PlainBackFall, {{0, 55, 4}, nothing, nothing}, none, none, 0, 6, Anim::OnBack, none},
    {Anim::SlidingBackFall, {{0, 251, 5}, {9, 250, 3}, nothing}, none, none, 2, 13, Anim::OnBack, none},
    {Anim::FrontFall, {{0, 182, 3}, {5, 254, 3}, {9, 250, 3}}, 5, 9, -2, 13, Anim::OnBack, Anim::BackFall},
    {Anim::PlainFrontFall, {{0, 225, 4}, nothing, nothing}, none, none, 0, 6, Anim::FaceDown, none},
    {Anim::ForwardRoll, {{0, 255, 3}, {5, 252, 3}, {9, 253, 3}}, 5, 9, 2, 13, Anim::OnBack, Anim::SlidingBackFall},
};

/// After these throws his arm lies across the man who threw him.
void ReachAcross(PlayerRecord& body) {
    constexpr int nearer = 5000;
    if (body.pAnim != Anim::SlidingBackFall || (body.pOldAnim != Anim::Bulldog && body.pOldAnim != Anim::FallingClothesline)) return;
    SetLimbs(body.pLimbZ, Limbs::RightArm, nearer);
}

void Settle(GameState& game, PlayerRecord& body, const Settling& fall) {
    constexpr int low = 5;
    ShowPoses(body, {fall.poses[0], fall.poses[1], fall.poses[2]});
    ReachAcross(body);
    if (body.pAnimTim == fall.hits) ProduceSound(game, body, sFall, 0.25);
    if (body.pAnimTim == fall.bounces) BounceUp(body, low);
    body.pX += (body.pStagger - body.pX) / 10 + fall.travel * body.pDir;
    if (body.pAnimTim < fall.ends) return;
    const bool rollsOn = fall.rollsInto != none && game.random.OneIn(4) && body.pFrictionX <= 0;
    ChangeAnim(body, rollsOn ? fall.rollsInto : fall.lies);
}

}  // namespace

void Fall(GameState& game, PlayerRecord& body) {
    for (const Settling& fall : settlings)
        if (fall.state == body.pAnim) Settle(game, body, fall);
}
