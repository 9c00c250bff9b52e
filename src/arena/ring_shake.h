#pragma once

struct GameState;

/// What gives way in the ring: the canvas, the ropes and the cage. It all comes to rest by itself.

void ShakeRing(GameState&, int level);  ///< a negative level bounces upward
void BounceRing(GameState&);            ///< a frame of it; the camera's

void WobbleRope(GameState&, int side, int motion);  ///< motion 1 outward first, 2 inward
void RopeCycle(GameState&);
void PlaceRopes(GameState&);

/// Side: 1 left, 2 right, 3 back, 4 front, or the platform of a climber. With shakeOff those who climb there may fall.
void ShakeCage(GameState&, int side, int shakeX, int shakeY, int shakeOff);
void CageCycle(GameState&);
void PlaceCage(GameState&);
