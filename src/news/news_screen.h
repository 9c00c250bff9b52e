#pragma once
struct GameState;

/// The magazine: a page for each story. What it changed moves on the card while it is read.
void SetUpNews(GameState&);
void NewsScreen(GameState&);
void TearDownNews(GameState&);
