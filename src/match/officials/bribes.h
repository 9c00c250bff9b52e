#pragma once
struct GameState;
struct PlayerRecord;

/// Tonight's opponent has taken the player's money to lose.
bool IsBought(const GameState&, const PlayerRecord&);
