#pragma once

struct GameState;
struct PlayerRecord;

/// Falls, staggers and knock-downs.

void Fall(GameState&, PlayerRecord&);  ///< states 50 to 55
void Stagger(GameState&, PlayerRecord&);  ///< state 60
void Collapse(GameState&, PlayerRecord&);  ///< states 68 to 79
