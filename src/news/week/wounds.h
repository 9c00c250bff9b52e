#pragma once
#include "news/week/story.h"

/// What stories 1 to 18 do: injuries, deaths and recoveries.
void Injure(const News&);
void InjureSeriously(const News&);
void Cripple(const News&);
void Die(const News&);
void MayGoUnnoticed(const News&);  ///< always in other houses

void NeedLonger(const News&);
void HealFaster(const News&);
void ComeBack(const News&);        ///< the player says a word about it before his match

int FindOtherTagChampion(const News&);
bool HasTagPartner(const News&);
void VacateWorldTitle(const News&);
void VacateInterTitle(const News&);
void VacateTagTitles(const News&);
