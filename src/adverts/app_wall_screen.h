#pragma once
struct GameState;

/// A wall for other people's games. It is bare.
void SetUpAdWall(GameState&);
void AdWallScreen(GameState&);
