#pragma once

struct GameState;
struct PlayerRecord;

/// Blood, water and fire that fly. They come with the effects' own pictures; until then nothing is thrown.
inline void LoadExplosions(GameState&) {}
inline void LoadSpurts(GameState&) {}
inline void LoadPools(GameState&) {}
inline void ExplosionCycle(GameState&) {}
inline void SpurtCycle(GameState&) {}
inline void PoolCycle(GameState&) {}
inline void SpurtFromLimb(GameState&, const PlayerRecord&, int /*limb*/, int /*dir*/, int /*style*/, double /*size*/, int /*slow*/) {}
inline void ImpactSpurt(GameState&, const PlayerRecord&, int /*limb*/) {}
struct SpurtPlace { double x, y, z; };
inline void CreateSpurt(GameState&, int /*style*/, double /*size*/, int /*dir*/, double /*angle*/, SpurtPlace) {}
