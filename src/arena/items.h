#pragma once

struct GameState;
struct PlayerRecord;

/// Furniture beside the ring.
void BindSeat(GameState&, PlayerRecord&, int item);  ///< the seat goes where he goes
void StackItem(GameState&, int item, double x, double ground);
