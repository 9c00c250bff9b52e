/*
 * Entry points of the meeting screen: set up once, then run.
 */
#pragma once
struct GameState;

void SetUpMeeting(GameState&);
void MeetingScreen(GameState&);
