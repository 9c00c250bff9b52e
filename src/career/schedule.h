#pragma once

struct GameState;

/// The player's calendar.
void ResetDate(GameState&, int date);           ///< nothing is booked that week; it stays the kind of week that it is
void ResetSchedule(GameState&, int startDate);  ///< new shows from there to the end of the year
void AdjustSchedule(GameState&);                ///< from today on: weeks of an injury, and guests from other federations
