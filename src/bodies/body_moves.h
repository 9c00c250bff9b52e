#pragma once

struct PlayerRecord;

void ChangeAnim(PlayerRecord&, int anim);         ///< a new state begins at tick 0
void FaceTarget(PlayerRecord&, double targetX);   ///< turns toward a place; on the spot he stays as he is
bool Facing(const PlayerRecord&, double targetX);   ///< never true of a place on the spot
