#pragma once

struct GameState;
struct PlayerRecord;

void KipUp(GameState&, PlayerRecord&);  ///< state 99: from his back to his feet in one jump, which kicks who stands there
