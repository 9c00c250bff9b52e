#pragma once
#include <initializer_list>

#include "bodies/limbs.h"

struct GameState;
struct PlayerRecord;

void ChangeAnim(PlayerRecord&, int anim);         ///< a new state begins at tick 0
constexpr int catchesBreath = -5;                 ///< or at this one: he waits a moment
void ShowPose(PlayerRecord&, int pose, int easing);  ///< the whole body takes a pose, in so many frames

/// What a state shows by its tick: each pose holds until the next begins.
struct PoseStep { int tick, pose, easing; };
void ShowPoses(PlayerRecord&, std::initializer_list<PoseStep>);

/// Gives several limbs the same pose, or the same shift in depth.
template <class List, class Value>
void SetLimbs(List& list, Limbs::Set limbs, Value value) {
    Limbs::Each(limbs, [&](int limb) { list[limb] = value; });
}

void BounceUp(PlayerRecord&, int height);         ///< the floor throws a landing body up a little
void BounceOn(PlayerRecord&);                      ///< a frame of it; each bounce is half as high
void StaySeenAt(PlayerRecord&, double x, double y);  ///< a rule has set him elsewhere: he is seen to come over from there
void FaceTarget(PlayerRecord&, double targetX);   ///< turns toward a place; within a pixel he stays as he is
bool Facing(const PlayerRecord&, double targetX);
void StepToLine(PlayerRecord&, double line);       ///< a pixel nearer to that floor line
void WanderOn(PlayerRecord&);                      ///< whom the computer drives gives up his plan, and chooses another place to go to

// ---- What several states ask of a body ----
bool StandsOrWalks(const PlayerRecord&);
bool IsForcedRun(const PlayerRecord&);  ///< a run that he cannot stop
bool IsDazed(const PlayerRecord&);      ///< dizzy or blind
bool DrivenAhead(const PlayerRecord&);  ///< the blow drives him the way he faces
double OwnTY(const GameState&, const PlayerRecord&);  ///< where he stands, as pTY counts
double TargetFeet(const GameState&, const PlayerRecord&);  ///< the floor line to which he walks
