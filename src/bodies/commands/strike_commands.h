#pragma once

struct GameState;
struct PlayerRecord;

void Strike(GameState&, PlayerRecord&);  ///< begins the blow, stomp or dive that the command means here
