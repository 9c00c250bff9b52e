#pragma once

struct GameState;
struct ItemRecord;
struct PlayerRecord;

/// Furniture beside the ring.
void LoadItems(GameState&);  ///< places what the match was given
void ItemCycle(GameState&);  ///< a frame of all of it
void WobbleItem(ItemRecord&);  ///< somebody has touched it
void BindSeat(GameState&, PlayerRecord&, int item);  ///< the seat goes where he goes
void StackItem(GameState&, int item, double x, double ground);
