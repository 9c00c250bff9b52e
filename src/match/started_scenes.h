#pragma once
struct GameState;
struct PlayerRecord;

/// Scenes that break out in the middle of a match because somebody whom the computer drives has had enough.

void StartScene(GameState&, PlayerRecord&);
