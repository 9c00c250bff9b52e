#pragma once
struct GameState;

void ResetCard(GameState&);  ///< clears the booker's card of the show

void LoadProgress(GameState&);  ///< the saved career
void SaveProgress(GameState&);

void BookDate(GameState&, int date);  ///< completes what the player has not booked himself
