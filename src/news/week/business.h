#pragma once
#include "news/week/story.h"

/// What stories 220 to 228 and 300 to 314 do: ratings, the calendar, and the whole industry.

void WinViewers(const News&);
void LoseViewers(const News&);
void WinSomeViewers(const News&);   ///< so few that a champion can be thanked, or blamed
void LoseSomeViewers(const News&);

bool WasSaidBefore(const News&);    ///< the same of him, on a page that readers remember

void CancelNextWeek(const News&);
std::string NextShow(const News&);
std::string InFourWeeks(const News&);
int FindChallenger(const News&);    ///< the booker of another house
void MeetOtherHouse(const News&);
void PlanCharity(const News&);
void GoOnTour(const News&);

int FindBestOfWorld(const News&);   ///< in what the poll asks for
void HoldMemorial(const News&);     ///< tonight, unless the player is hurt
void LiftEverybody(const News&);    ///< and every house
void LowerEverybody(const News&);
void RaiseTickets(const News&);
void LowerTickets(const News&);
std::string TicketPrice(const News&);
