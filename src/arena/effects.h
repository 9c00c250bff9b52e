#pragma once

struct GameState;
struct PlayerRecord;

/// Blood, water and fire that fly. They come with the effects' own pictures; until then nothing is thrown.
inline void SpurtFromLimb(GameState&, const PlayerRecord&, int /*limb*/, int /*dir*/, int /*style*/, double /*size*/, int /*slow*/) {}
inline void ImpactSpurt(GameState&, const PlayerRecord&, int /*limb*/) {}
