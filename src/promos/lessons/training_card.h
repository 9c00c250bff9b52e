#pragma once
struct GameState;

constexpr int trainersSlot = 2;  ///< in every drill

/// A segment of a card becomes the next match: its rules, arena, cast and lesson. The cast was emptied before.
void ReadCard(GameState&, int card, int segment);

/// After the real match against him the trainer has a kind word, if nobody else speaks.
void PraiseStudent(GameState&);
