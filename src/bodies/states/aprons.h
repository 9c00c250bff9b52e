#pragma once

struct GameState;
struct PlayerRecord;

void ClimbApron(GameState&, PlayerRecord&);  ///< states 26 to 29: from the floor onto an apron, or down again
