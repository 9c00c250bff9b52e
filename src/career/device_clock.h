#pragma once
struct GameState;

/// What the device says the day is, in its own time.
int GetRealYear(const GameState&);
int GetRealMonth(const GameState&);  ///< 1..12
int GetRealWeek(const GameState&);   ///< of the month, 1..4
int GetWeekDay(const GameState&);    ///< 1 Monday to 7 Sunday
int GetRealHour(const GameState&);
