#pragma once
struct GameState;

/// The match that is about to be played: its people, its rules, and what opens it.
void SetUpPreview(GameState&);
void MatchPreviewScreen(GameState&);  ///< a frame
void TearDownPreview(GameState&);
