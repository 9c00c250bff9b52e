#pragma once

struct GameState;
struct PlayerRecord;

/// Through the ropes, onto the aprons and off them.

void PassRopes(GameState&, PlayerRecord&);  ///< states 20 to 29
