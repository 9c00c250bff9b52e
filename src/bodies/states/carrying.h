#pragma once

struct GameState;
struct PlayerRecord;

/// Furniture in the hands.

void LiftItem(GameState&, PlayerRecord&);    ///< state 40; with nothing to take he bends down in vain
void CarryItem(GameState&, PlayerRecord&);   ///< state 41
void PutOnStack(GameState&, PlayerRecord&);  ///< state 42: he has set it on another piece
void SetUpItem(GameState&, PlayerRecord&);   ///< state 43: it was broken and stands up again
