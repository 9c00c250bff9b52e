#pragma once
struct GameState;

/// A new week begins.
void SetUpNewDate(GameState&);
void NewDateScreen(GameState&);
