#pragma once

struct GameState;

/// The match's own time: 15 frames a second, whatever the frame rate.
void RunMatchClock(GameState&);

/// It has gone on for so long that those whom the computer drives want an end: else too many matches would never find one.
bool DragsOn(const GameState&);

/// Where people come in one by one: when an interval has passed, the next one is called.
void CallNextEntrant(GameState&);
