#pragma once
struct GameState;
struct PlayerRecord;

/// Whether the computer strikes, grabs or pins whom it means.

bool AttackSensible(GameState&, PlayerRecord& attacker, const PlayerRecord& victim);  ///< for his side, his role and this match; may anger him
bool LeavesToOthers(const GameState&, const PlayerRecord& body, const PlayerRecord& victim);  ///< he only watches how somebody else deals with him
void DecideAttack(GameState&, PlayerRecord&);
