#pragma once
struct GameState;

/// What people of the business write about the day.
void SetUpFeed(GameState&);
void FeedScreen(GameState&);
void TearDownFeed(GameState&);
