#pragma once

struct PlayerRecord;

void ChangeAnim(PlayerRecord&, int anim);         ///< a new state begins at tick 0
void ShowPose(PlayerRecord&, int pose, int easing);  ///< the whole body takes a pose, in so many frames
void FaceTarget(PlayerRecord&, double targetX);   ///< turns toward a place; within a pixel he stays as he is
bool Facing(const PlayerRecord&, double targetX);
