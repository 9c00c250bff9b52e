#pragma once
struct GameState;
struct PlayerRecord;

/// Whether the computer strikes, grabs or pins whom it means.

bool AttackSensible(GameState&, PlayerRecord& attacker, const PlayerRecord& victim);  ///< for his side, his role and this match; may anger him
void DecideAttack(GameState&, PlayerRecord&);
