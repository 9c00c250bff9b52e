#pragma once

struct GameState;

/// The match's own time: 15 frames a second, whatever the frame rate.
void RunMatchClock(GameState&);

/// Where people come in one by one: when an interval has passed, the next one is called.
void CallNextEntrant(GameState&);
