/*
 * Changes the body and form of the person whom a story is about, and words the stories that name a
 * height or a stat. Rising and falling stats share Pursue and differ in their target, 99 or 50;
 * both heights go through ChangeHeight, which keeps them within Limits.
 */
#include "news/week/form.h"

#include "career/dates.h"
#include "career/gym/training_results.h"
#include "characters/character_rules.h"
#include "characters/stats.h"
#include "news/week/events.h"
#include "ui/formatting.h"

namespace {

constexpr int lowest = 50, highest = 99;  // of a stat

void ChangeHeight(const News& news, int change) {
    int& height = news.Person().charScale[0];
    height = std::clamp(height + change, Limits::height.first, Limits::height.last);
}

// The step is worked out from charStat but added to charNewStat, so changes that already wait
// there are kept.
void Pursue(const News& news, int stat, int target) {
    CharacterRecord& person = news.Person();
    person.charNewStat[stat] += PursueStat(news.game, person.charStat[stat], target, 0);
}

// Event 49 is about stat 3. FallenStat counts from 54 instead, so there 57 is stat 3.
int RisenStat(const News& news) { return news.story.event - Week::StatRose; }
int FallenStat(const News& news) { return news.story.event - Week::StatFell; }

}  // namespace

bool HasYetToPeak(const News& news) { return news.Person().charPeaked == 0; }
void Peak(const News& news) { news.Person().charPeaked = CareerAge(news.game, news.who); }

void Grow(const News& news) { ChangeHeight(news, +1); }
void Shrink(const News& news) { ChangeHeight(news, -1); }
std::string HeightOf(const News& news) { return DescribeHeight(news.Person().charScale[0]); }

void GainWeight(const News& news) { ChangeWeight(news.game, news.who, +5, 0); }
void LoseWeight(const News& news) { ChangeWeight(news.game, news.who, -5, 0); }

void Improve(const News& news) { Pursue(news, RisenStat(news), highest); }
void Decline(const News& news) { Pursue(news, FallenStat(news), lowest); }
std::string TellRise(const News& news) { return news.Person().charName + "'s " + StatWord(RisenStat(news)) + " has improved considerably in recent weeks!"; }
std::string TellFall(const News& news) { return news.Person().charName + "'s " + StatWord(FallenStat(news)) + " has deteriorated considerably in recent weeks."; }

void BeHimself(const News& news) { news.Person().charEyes = Demeanour::Docile; }
