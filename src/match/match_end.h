#pragma once

struct GameState;

const char* HowHeLost(const GameState&);  ///< the last who did, in two or three words; "" when his exit tells it
void EndMatch(GameState&, int winner);  ///< names the result; 0 nobody won
void RingBell(GameState&);                ///< once, however many have a reason
void RestartMatch(GameState&);          ///< the match goes on
