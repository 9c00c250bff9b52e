#pragma once
#include <array>

struct GameState;

extern const std::array<const char*, 11> textEvent;  ///< the kinds of shows

/// The player's calendar.
bool HasShow(const GameState&, int date);
bool IsShowWeek(const GameState&);              ///< there is a show this week, and nothing keeps him from it
void ResetDate(GameState&, int date);           ///< nothing is booked that week; it stays the kind of week that it is
void SetShow(GameState&, int date, int show);   ///< another kind of week; who was booked stays, but a house that was to come has no business there
void ResetSchedule(GameState&, int startDate);  ///< new shows from there to the end of the year
void AdjustSchedule(GameState&);                ///< from today on: weeks of an injury, and guests from other federations
void SuggestSpeech(GameState&);                 ///< a booker's night for others begins with a word about them
