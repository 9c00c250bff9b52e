#pragma once

struct GameState;
struct PlayerRecord;

void UseHands(GameState&, PlayerRecord&);  ///< picks up, puts down, throws and lights things
