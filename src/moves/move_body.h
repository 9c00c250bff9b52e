#pragma once
#include "bodies/limbs.h"
#include "bodies/player_record.h"
#include "core/sounds.h"

struct GameState;

/// One of the two bodies of a move, in the words in which moves are written.
/// Pose and tween last until they change; all else counts for this frame.
class MoveBody {
public:
    MoveBody(GameState& game, PlayerRecord& body) : game(game), body(body) {}
    PlayerRecord* operator->() const { return &body; }
    PlayerRecord& operator*() const { return body; }

    MoveBody& Pose(int pose);
    MoveBody& Tween(int frames);
    MoveBody& UpperPose(int pose);  ///< body, head and arms take another pose
    MoveBody& LowerPose(int pose);  ///< hips and legs
    MoveBody& Borrow(Limbs::Set, int pose);  ///< these limbs alone take another pose
    MoveBody& Snap(Limbs::Set, int pose);    ///< and these at once
    MoveBody& Bend(Limbs::Set, double degrees);
    MoveBody& Front(Limbs::Set, int depth = 2000);  ///< drawn before the other body
    MoveBody& Back(Limbs::Set, int depth = 2000);

    MoveBody& Raise(double px);
    MoveBody& Lower(double px) { return Raise(-px); }
    MoveBody& Slide(double px);  ///< the way he faces
    MoveBody& Nearer(double px);
    MoveBody& EaseTo(double x) { return EaseTo(x, body.pTransition); }
    MoveBody& EaseTo(double x, int frames);
    MoveBody& TurnRound();
    MoveBody& IgnoreItems();  ///< he passes through furniture
    MoveBody& IgnoreWorld();  ///< and through ring, ropes and cage

    MoveBody& HitMat();         ///< he is as low as his pose has him, at once
    MoveBody& Bounce(int px);
    MoveBody& Stagger(double px);  ///< where he drifts to, to the right above 0
    MoveBody& Becomes(int anim, int tick = 0);
    MoveBody& FallBack();
    MoveBody& FallFront();
    MoveBody& SettleFlat(int frames = 4);  ///< state 68: down on his back after his own throw, where he is

    MoveBody& Sound(::Sound, double volume);
    MoveBody& StepSound();
    MoveBody& StepSound(double volume);

private:
    GameState& game;
    PlayerRecord& body;
};
