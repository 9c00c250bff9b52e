#pragma once

struct GameState;

/// What follows the fight, and what gives way under it.
void ManageCamera(GameState&);  ///< one frame of the camera and of the ring that still shakes
void RopeCycle(GameState&);  ///< one frame of the ropes
void CageCycle(GameState&);  ///< one frame of the cage
