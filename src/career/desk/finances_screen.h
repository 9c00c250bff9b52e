#pragma once
struct GameState;

/// The week's account, counted up line by line. The bank changes with its last one.
void SetUpFinances(GameState&);
void FinanceScreen(GameState&);
