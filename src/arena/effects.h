#pragma once

struct GameState;
struct PlayerRecord;

/// Blood, water and fire that fly, and what they leave on the floor. Styles are those of EffectStyle.

/// A place of the world; z is the floor line below it, 0 when it lies on the floor.
struct EffectPlace { double x, y, z; };

// ---- explosions.cpp ----
void LoadExplosions(GameState&);
void ExplosionCycle(GameState&);
bool CanBlast(const GameState&);  ///< whether this match has built any; during its set-up not yet
/// It hurts, breaks, pushes and lights what is near.
void CreateExplosion(GameState&, int style, EffectPlace);

// ---- spurts.cpp ----
void LoadSpurts(GameState&);
void SpurtCycle(GameState&);
/// dir 1 or -1, 0 draws a side; angle in degrees.
void CreateSpurt(GameState&, int style, double size, int dir, double angle, EffectPlace);
/// It travels with the limb. dir 0 sprays to any side, 1 along the limb; slow 1 takes its time.
void SpurtFromLimb(GameState&, const PlayerRecord&, int limb, int dir, int style, double size, int slow = 0);
void ImpactSpurt(GameState&, const PlayerRecord&, int limb);  ///< what a hard hit sends flying

// ---- pools.cpp ----
void LoadPools(GameState&);
void PoolCycle(GameState&);
void CreatePool(GameState&, int style, double size, double displayX, double displayY);  ///< y is the floor line

void RemoveEffects(GameState&);  ///< the match is over
