#pragma once

struct GameState;

/// The match's own time: 15 frames a second, whatever the frame rate.
void RunMatchClock(GameState&);

/// From 0 at its start to 1 when a match has gone on for long or its last minute runs: those whom the computer drives go for the win more and more.
/// Too many matches would never find one.
double Lateness(const GameState&);

constexpr int shortestWait = 25;  ///< frames until somebody who comes in is called
/// Where people come in one by one: when an interval has passed, the next one is called.
void CallNextEntrant(GameState&);
