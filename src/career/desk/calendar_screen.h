#pragma once
struct GameState;

/// The year, week by week: where each of them begins.
void SetUpCalendar(GameState&);
void CalendarScreen(GameState&);
