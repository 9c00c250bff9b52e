#pragma once
struct GameState;

/// A segment of a card becomes the next match: its rules, arena, cast and lesson. The cast was emptied before.
void ReadCard(GameState&, int card, int segment);
