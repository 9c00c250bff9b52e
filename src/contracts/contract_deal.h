#pragma once
struct GameState;

void CloseDeal(GameState&);  ///< after a talk about a contract: who works where and for what, who pays, and who is the next to talk
