#pragma once
#include "news/week/story.h"

/// What stories 20 to 34 do: contracts and moves. Newcomers have a file of their own.
bool HasOtherDied(const News&);
void WriteDown(const News&);        ///< what is said, for developers
void RenewContract(const News&);
void MayRenewQuietly(const News&);  ///< in other houses, in a full magazine, and half of the time

// Whoever cannot be spared stays, and there is no news
int LeaveForRival(const News&);     ///< whom the story is about goes to another house
int LeaveForSchool(const News&);
int LeaveForFilms(const News&);

int FindSomebodyToBuy(const News&);
void Buy(const News&);
bool WasBoughtFromFilms(const News&);
std::string PriceOf(const News&);
void MeetPlayerTonight(const News&);  ///< a film star who joins him, if nobody else is booked
