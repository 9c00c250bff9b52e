#pragma once

struct CharacterRecord;
struct GameState;

/// Old files name moves by their place in a pool, and some order the slots in another way.
void RemapMoves(CharacterRecord&, bool olderSlots);  ///< into move ids; `olderSlots` also brings the slots into order
bool HasOlderSlots(const CharacterRecord&);          ///< the mark by which a store without a layout of its own is judged
void InsertRunningMove(GameState&, CharacterRecord&, int slot);  ///< what stands there can be done at a run
