#pragma once

struct GameState;
struct ItemRecord;
struct PlayerRecord;
struct WeaponRecord;

/// Things that are held in the hand.

// ---- What the match was given: weapon_hand_out.cpp, weapon_layout.cpp ----
void LoadWeapons(GameState&);                       ///< what lies about, what is at stake and what people bring; they are there already
void LoadWeapon(GameState&, int cyc, int specify);  ///< one in that slot, of a kind or 0 any
void RemoveWeapons(GameState&);                     ///< the match is over
WeaponRecord& AddWeapon(GameState&, int type, double x, double y);  ///< one more, for tools and tests; not during a frame

// ---- What they do by themselves: weapon_physics.cpp ----
void WeaponCycle(GameState&);  ///< a frame of all of them
void WobbleWeapon(WeaponRecord&);            ///< somebody fell on it
void IgniteWeapon(GameState&, WeaponRecord&);  ///< unless it cannot burn or does already
bool TakesFire(const WeaponRecord&, const ItemRecord&);  ///< from that piece of furniture, and gives it
void ArmWeapon(GameState&, const WeaponRecord&, int armed);  ///< 1 in flight it hits whom it meets, 0 nobody
void RemoveWeapon(GameState&, WeaponRecord&);  ///< it blew up: nobody sees or reaches it again in this match

// ---- What people do with them: weapons.cpp ----
bool HoldsCrutch(const GameState&, const PlayerRecord&);
bool HoldsTwoHanded(const GameState&, const PlayerRecord&);
bool WeaponRange(const GameState&, const PlayerRecord&, int weapon);  ///< he can reach it where he stands
bool WeaponRange(const GameState&, const PlayerRecord&, int weapon, double checkX, double checkY, int offset);
void GiveWeapon(WeaponRecord&, PlayerRecord&);  ///< into his empty hand
void DropWeapon(GameState&, PlayerRecord&, int risk);  ///< of 1000 that he loses what he holds; 9999 always
void SnatchWeapon(GameState&, PlayerRecord& taker, PlayerRecord& holder);  ///< out of his hands

/// What a weapon in the hand adds to a blow or a throw. bodyPart 1 the head, 0 elsewhere; level divides its pain.
void WeaponImpact(GameState&, PlayerRecord& attacker, PlayerRecord& victim, int bodyPart, int level);
