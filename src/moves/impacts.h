#pragma once

struct GameState;
struct PlayerRecord;

/// Blows that meet people. They come with the strikes; until then nobody is met.

/// One frame of a strike: whom it meets before him, at that height.
inline void FindImpacts(GameState&, PlayerRecord&, int /*attackDir*/, int /*range*/, double /*impactY*/, double /*pain*/, int /*weapon*/) {}
/// The same on the ground, around a place of the world.
inline void FindGroundImpacts(GameState&, PlayerRecord&, double /*impactX*/, int /*range*/, double /*pain*/, int /*weapon*/) {}
void RiskParry(GameState&, PlayerRecord& attacker, PlayerRecord& victim);    ///< the victim catches the blow
void AttackMoves(GameState&, PlayerRecord& attacker, PlayerRecord& victim);  ///< the blow turns into a grapple
/// What a hit does beside its pain. `attacker` 0 is nobody.
void ImpactChecks(GameState&, int attacker, PlayerRecord& victim);
