#pragma once

struct GameState;

/// The match's own time: 15 frames a second, whatever the frame rate.
void RunMatchClock(GameState&);

/// The last minute runs, or it has gone on for long: those whom the computer drives go for the win. Too many matches would never find one.
bool NearsItsEnd(const GameState&);

/// Where people come in one by one: when an interval has passed, the next one is called.
void CallNextEntrant(GameState&);
