#pragma once
struct GameState;

/// Tonight's card, match by match, and at its end what the people thought of the show.
void SetUpCard(GameState&);
void CardSelectScreen(GameState&);
