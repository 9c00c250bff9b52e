#pragma once

struct GameState;
struct PlayerRecord;

/// Things that are held in the hand.
void LoadWeapons(GameState&);  ///< places what the match was given
void WeaponCycle(GameState&);  ///< a frame of all of them
void DropWeapon(GameState&, PlayerRecord&, int risk);  ///< of 1000 that he loses what he holds; 9999 always
bool HoldsCrutch(const GameState&, const PlayerRecord&);
bool HoldsTwoHanded(const GameState&, const PlayerRecord&);
bool WeaponRange(const GameState&, const PlayerRecord&, int weapon);  ///< he can reach it
void SnatchWeapon(GameState&, PlayerRecord& taker, PlayerRecord& holder);  ///< out of his hands

/// What a weapon in the hand adds to a blow or a throw. bodyPart as in SpurtFromLimb: 1 the head, 0 elsewhere; level divides its pain.
void WeaponImpact(GameState&, PlayerRecord& attacker, PlayerRecord& victim, int bodyPart, int level);
