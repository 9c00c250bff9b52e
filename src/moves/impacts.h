#pragma once

struct GameState;
struct PlayerRecord;

/// Blows that meet people, and what comes of them.

// ---- blows.cpp, ground_blows.cpp ----

/// One frame of a strike: whom it meets. attackDir 1 before him, -1 behind him; range in percent of his scale;
/// impactY a height of the world; weapon the level at which a thing in his hand counts, 0 not.
void FindImpacts(GameState&, PlayerRecord& attacker, int attackDir, int range, double impactY, double pain, int weapon);
/// The same on the ground, around a place of the world.
void FindGroundImpacts(GameState&, PlayerRecord& attacker, double impactX, double pain, int weapon);
void DoubleImpact(GameState&, PlayerRecord& attacker, PlayerRecord& victim);  ///< the victim's own blow lands too

// ---- impacts.cpp, parries.cpp ----

/// What a hit does beside its pain. `attacker` 0 is nobody.
void ImpactChecks(GameState&, int attacker, PlayerRecord& victim);
void RiskParry(GameState&, PlayerRecord& attacker, PlayerRecord& victim);       ///< the victim catches the blow

// ---- blow_moves.cpp ----
void AttackMoves(GameState&, PlayerRecord& attacker, PlayerRecord& victim);     ///< the blow turns into a grapple
void KickInFinisher(GameState&, PlayerRecord& kicker, PlayerRecord& victim);    ///< a kick that ends in a finisher; the victim may be nobody, entry 0

// ---- landings.cpp ----

/// Who leaves his feet to hit somebody must land, and pays when he met nobody.
namespace Touchdown { enum : int { OnFront = -1, OnFeet = 0, OnBack = 1 }; }
void AttackFall(GameState&, PlayerRecord& attacker, int touchdown);  ///< the end of a leaping strike
void PayForMiss(GameState&, PlayerRecord& attacker);
