#pragma once
#include "news/week/story.h"

/// What stories 400 to 413 do: the player's own year.

int FindPlayer(const News&);

int FindBoss(const News&);            ///< who set the mission, or whom it is about
void DressBoss(const News&);
std::string MissionInWords(const News&);  ///< "win a title"
std::string Deadline(const News&);

int BookMatch(const News&);           ///< in three weeks. Answers whom he meets
std::string BookedMatch(const News&);
int FindNextOpponent(const News&);

int FindVictim(const News&);          ///< of the player and his last opponent the other one
int FindLastOpponent(const News&);
void LosePoise(const News&);          ///< all that he is thought to be comes down
void AwaitRevenge(const News&);       ///< a friend of the victim's will meet the player

void WinAViewer(const News&);
int FindStarOfYear(const News&);      ///< of the match that was liked best
void WearWrestlingClothes(const News&);
std::string LastBestMatch(const News&);  ///< last week's
std::string BestMatch(const News&);
std::string BestMatchDate(const News&);
bool HeldShows(const News&);
std::string BestShow(const News&);
std::string BestShowDate(const News&);

void BecomeMillionaire(const News&);
