#pragma once

struct GameState;

/// The booker's card of tonight's show.
void ResetCard(GameState&);
int GetShowScore(const GameState&);  ///< once all is played; the main event counts twice
int GetShowRating(int score);        ///< 1..10, half a star each
