#pragma once

struct GameState;
struct ItemRecord;
struct PlayerRecord;

/// Furniture beside the ring.
void LoadItems(GameState&);    ///< places what the match was given; people are there already
void RemoveItems(GameState&);
ItemRecord& AddItem(GameState&, int type, double x, double y);  ///< one more, for tools and tests; not during a frame
void ItemCycle(GameState&);    ///< a frame of all of it

// ---- What others do to it ----

void WobbleItem(ItemRecord&);                              ///< somebody has touched it
void StirItem(ItemRecord&);                                ///< the same, unless it is moving already
void SoundItem(GameState&, const ItemRecord&, double volume);          ///< of its own kind, where it stands
void BreakItem(GameState&, ItemRecord&, double volume);    ///< it collapses, as loud as that
void RattleItem(GameState&, ItemRecord&);                  ///< what is broken is hit again
void IgniteItem(GameState&, ItemRecord&);                  ///< when it can burn and doesn't yet
void PushItem(const GameState&, ItemRecord&, double toX, double toY);  ///< it slides there, or as far as ropes and apron let it
void KnockOutOfHands(GameState&, ItemRecord&);                         ///< whoever carries it loses it
void StackItem(GameState&, int item, double x, double ground);         ///< onto the first fitting piece near that place
void BindSeat(GameState&, PlayerRecord&, int item);                    ///< the seat goes where he goes

// ---- Questions ----

bool ItemInsideRing(const GameState&, const ItemRecord&);        ///< it stands on the canvas
int ItemConflict(const GameState&, int item, double x, double ground);  ///< another piece stands on that very place
int NearestItem(const GameState&, const PlayerRecord&, double x, double y, int offset);  ///< that he can reach from where he stands
