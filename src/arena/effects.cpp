/*
 * Gives the effect calls empty bodies, so they change and draw nothing; CanBlast alone returns
 * something, true once the list of explosions holds a record.
 */
#include "arena/effects.h"

#include "core/game_state.h"

void LoadExplosions(GameState&) {}
void ExplosionCycle(GameState&) {}
bool CanBlast(const GameState& game) { return game.explosions.Count() > 0; }
void CreateExplosion(GameState&, int, EffectPlace) {}
void LoadSpurts(GameState&) {}
void SpurtCycle(GameState&) {}
void CreateSpurt(GameState&, int, double, int, double, EffectPlace) {}
void SpurtFromLimb(GameState&, const PlayerRecord&, int, int, int, double, int) {}
void ImpactSpurt(GameState&, const PlayerRecord&, int) {}
void LoadPools(GameState&) {}
void PoolCycle(GameState&) {}
void CreatePool(GameState&, int, double, double, double) {}
void RemoveEffects(GameState&) {}
