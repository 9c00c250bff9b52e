#pragma once

struct GameState;

/// The plate with the stars over the ring.
void HangRatings(GameState&);
void RunRatingsDisplay(GameState&);  ///< a frame of it; a click changes what it shows
void RemoveRatings(GameState&);      ///< a booker who saw none on a night against guests sees them again
