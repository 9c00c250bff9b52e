#pragma once

struct GameState;
struct PlayerRecord;

/// On hands and knees.

void RestOnAllFours(GameState&, PlayerRecord&);  ///< state 93
void Crawl(GameState&, PlayerRecord&);           ///< state 94
void TurnOnAllFours(GameState&, PlayerRecord&);  ///< state 98
