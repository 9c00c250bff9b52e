#pragma once
struct GameState;

/// The scene of meetings and of talks about contracts: a place, and the people who came.

void PrepareMeeting(GameState&);
void RunMeeting(GameState&);     ///< a frame of the people and of what they say
void QuietMusic(GameState&);     ///< one hears himself speak
void TearDownMeeting(GameState&);
