#pragma once

struct GameState;
struct PlayerRecord;

/// A belt round the waist or over the shoulder, a guitar on its strap.

void PutOnProp(GameState&, PlayerRecord&);    ///< state 130
void TakeOffProp(GameState&, PlayerRecord&);  ///< state 131: back into the hand
