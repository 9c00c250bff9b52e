#pragma once
#include "news/week/story.h"

/// What stories 80 to 109 do: friends, enemies, and trouble with the roster.
int FindManager(const News&);
int FindPartner(const News&);
int FindFriend(const News&);     ///< of any house
int FindEnemy(const News&);

void Befriend(const News&);      ///< the two are friends, backstage
void FallOut(const News&);       ///< or enemies
void HireManager(const News&);
void LeaveManager(const News&);
void JoinPartner(const News&);
void LeavePartner(const News&);

void Turn(const News&);          ///< hero becomes villain, or the other way round
void SideWithOther(const News&);
bool IsOtherHeel(const News&);
std::string OfOtherHouse(const News&);  ///< " of Liberty Pro Wrestling", or nothing about a colleague

// ---- A booker's own people ----
void StayAway(const News&);
void GetHurtInTraining(const News&);
void BruiseBoth(const News&);
void EndFeud(const News&);
