#pragma once

struct GameState;

/// The player's calendar. It comes with the career; until one can be played there is nothing to rebuild.
inline void ResetSchedule(GameState&, int /*fromDate*/) {}
inline void RemoveOpponent(GameState&, int /*character*/) {}
