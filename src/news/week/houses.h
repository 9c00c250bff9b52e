#pragma once
#include "news/week/story.h"

/// What stories 200 to 219 and 229 to 235 do: bookers, champions, policies and owners.

int FindNewBooker(const News&);      ///< as old as can be had
void AppointBooker(const News&);

int FindWorldChampion(const News&);  ///< famous, if anybody is
int FindInterChampion(const News&);
void CrownWorldChampion(const News&);
void CrownInterChampion(const News&);
std::string DethronedWorldChampion(const News&);
std::string DethronedInterChampion(const News&);

int FindTagChampion(const News&);    ///< somebody who has a friend to share it with
int CrownWithPartner(const News&);   ///< and whom he holds the other belt with; without one nothing changes
bool WasTagChampion(const News&);    ///< his partner was one last week
std::string DethronedTeam(const News&);

void AdoptPolicy(const News&);
void DropPolicy(const News&);
std::string NewPolicy(const News&);
std::string OldPolicy(const News&);

int FindBestOfHouse(const News&);    ///< in what the poll asks for
std::string WhatReadersAsked(const News&);  ///< "fittest": also of the whole world

void VisitSchool(const News&);       ///< the player meets him there
void BanMove(const News&);
void AllowMove(const News&);

int FindNewOwner(const News&);
int FindBookerBelowHim(const News&);
bool HasBookerBelowHim(const News&);
void TakeOver(const News&);
