#pragma once

struct GameState;

void EndMatch(GameState&, int winner);  ///< names the result; 0 nobody won
void RingBell(GameState&);                ///< unless it rings already
void RestartMatch(GameState&);          ///< the match goes on
