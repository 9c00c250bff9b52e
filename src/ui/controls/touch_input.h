#pragma once
struct GameState;
struct PlayerRecord;

void TouchInput(GameState&, PlayerRecord&);  ///< a player whose fingers touch the bodies themselves
