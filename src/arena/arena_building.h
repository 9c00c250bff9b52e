#pragma once

struct GameState;
struct Picture;

/// The pictures of the arena, from its record.

void LoadArena(GameState&);    ///< world, ring, camera and all pictures; the depth list and the cast are the caller's
void PlaceArena(GameState&);   ///< where the camera shows them; ropes and cage place themselves
void RemoveArena(GameState&);  ///< takes the pictures away; the lighting stays

/// Every house fights and meets in the same gym, but only the school's own, where lessons are held, has its name on the wall.
void HangSchoolSign(const GameState&, Picture& backdrop);
