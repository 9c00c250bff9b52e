#pragma once

struct GameState;

/// The springs of ring, ropes and cage. They come with the ring's own frame; until then nothing moves.

/// `side` is a wall 1 to 4 or a cage platform. `shakesOff`: who climbs there may fall.
inline void ShakeCage(GameState&, int /*side*/, int /*shakeX*/, int /*shakeY*/, bool /*shakesOff*/) {}
inline void ShakeRing(GameState&, int /*level*/) {}
