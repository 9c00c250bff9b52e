/*
 * Finds the people, words and effects for the stories of the player's own year. The finders answer
 * with a character's number, where 0 means nobody and makes a story that needs him fall through.
 * The describing functions read the calendar arrays, indexed by week, and the deeds change the
 * game, the page or the person it is about. Functions used by the same story work out their week
 * in the same way, so that name, match and date belong together.
 */
#include "news/week/player.h"

#include "career/booking/booking.h"
#include "career/career.h"
#include "career/dates.h"
#include "career/missions.h"
#include "career/missions_table.h"
#include "career/records.h"
#include "career/schedule.h"
#include "characters/stats.h"
#include "match/match_descriptions.h"
#include "promos/speech_ids.h"

namespace {

// BookMatch and BookedMatch share this distance, so the page describes the very week that was
// booked.
constexpr int weeksAhead = 3;

bool WantsOutsider(const GameState& game) { return Books(game) && game.gamMission == BookersMission::Outsider; }

/// The first of those that were liked best.
int BestWeek(const ByWeek<int>& scores) {
    int best = 1;
    // Only a higher score displaces the best, so the earliest week wins a tie: 3, 5, 5 gives week
    // 2. If all scores are 0 the answer is week 1.
    for (int date = 2; date <= lastWeek; ++date)
        if (scores[date] > scores[best]) best = date;
    return best;
}

/// Within a sentence: "a Battle Royal match failed to produce a winner".
std::string Described(const GameState& game, int date) {
    std::string text = game.gamBestMatchDescribe[date];
    // The space after the article keeps a text that opens with a name such as Adam as it is.
    if (text.starts_with("A ") || text.starts_with("An ")) text.front() = 'a';
    return text;
}

int WeekOfBestMatch(const GameState& game) { return BestWeek(game.gamBestMatchScore); }
int WeekOfBestShow(const GameState& game) { return BestWeek(game.gamResult); }

}  // namespace

// Answers 0 when the story is already about the player, so that he cannot be his own opponent.
int FindPlayer(const News& news) { return IsPlayer(news, news.who) ? 0 : news.game.gamChar; }

// ---- Missions ----

int FindBoss(const News& news) {
    if (WantsOutsider(news.game)) return news.game.gamTarget;
    return Books(news.game) ? news.House().fedOwner : news.House().fedBooker;
}

// Asks the same question as FindBoss, so that the clothes suit whoever it has found.
void DressBoss(const News& news) { news.Page().eCostume[2] = WantsOutsider(news.game) ? CostumeKind::Wrestling : CostumeKind::Casual; }
std::string MissionInWords(const News& news) { return FindMission(news.game, news.game.gamMission).told(news.game, news.game.gamMission); }
std::string Deadline(const News& news) { return DescribeDate(news.game, news.game.gamDeadline, -1); }

// ---- Matches to come ----

int BookMatch(const News& news) {
    const int date = news.game.gamDate + weeksAhead;
    BookDate(news.game, date);
    return news.game.gamOpponent[date];
}

std::string BookedMatch(const News& news) {
    const int date = news.game.gamDate + weeksAhead;
    const std::string match = DescribeBooking(news.game, date);
    // The article is chosen by the first letter behind an opening quotation mark: starts_with
    // gives 1 and substr skips one character. The match itself keeps its mark.
    return Article(std::string_view(match).substr(match.starts_with("'"))) + (" " + match) + " match on the " + DescribeDate(news.game, date, -1);
}

int FindNextOpponent(const News& news) { return news.game.gamOpponent[news.game.gamDate + 1]; }

// ---- Blame ----

int FindLastOpponent(const News& news) { return news.game.gamOpponent[news.game.gamDate - 1]; }
int FindVictim(const News& news) { return IsPlayer(news, news.who) ? FindLastOpponent(news) : news.game.gamChar; }

void LosePoise(const News& news) {
    constexpr int nobody = 50;
    CharacterRecord& person = news.Person();
    // The step is measured from charStat but added to charNewStat, so changes already made for
    // this page are kept.
    for (int stat : {Stat::Popularity, Stat::Attitude, Stat::Happiness}) person.charNewStat[stat] += 2 * PursueStat(news.game, person.charStat[stat], nobody, 0);
}

void AwaitRevenge(const News& news) {
    GameState& game = news.game;
    const int avenger = news.Other().charRelationship[Relation::Friend], date = NextFreeDate(game, game.gamDate);
    const bool isColleague = avenger > 0 && game.characters[avenger].charFed == PlayersHouse(game);
    // Nothing is booked if the victim is the player himself, if his friend is the player, is
    // missing or works elsewhere, or if no week is free.
    if (IsPlayer(news, news.other) || IsPlayer(news, avenger) || !isColleague || date == 0) return;
    game.gamOpponent[date] = avenger;
    BookSpeech(game, date, SpeechId::Avenger, news.other);
}

// ---- The best of the year ----

void WinAViewer(const News& news) { news.House().fedPop += 1; }
// A week whose best wrestler has been cleared to 0 gives no star, and the story is dropped.
int FindStarOfYear(const News& news) { return news.game.gamBestMatchChar[WeekOfBestMatch(news.game)]; }
void WearWrestlingClothes(const News& news) { news.Page().eCostume[1] = CostumeKind::Wrestling; }
std::string LastBestMatch(const News& news) { return Described(news.game, news.game.gamDate - 1); }
std::string BestMatch(const News& news) { return Described(news.game, WeekOfBestMatch(news.game)); }
std::string BestMatchDate(const News& news) { return DescribeDate(news.game, WeekOfBestMatch(news.game), -1); }

// BestWeek names week 1 even when there was no show at all, so the result itself has to be looked
// at.
bool HeldShows(const News& news) { return news.game.gamResult[WeekOfBestShow(news.game)] > 0; }
std::string BestShow(const News& news) {
    const GameState& game = news.game;
    const int date = WeekOfBestShow(game);
    return textEvent[game.gamSchedule[date]] + std::string(" before ") + DisplayFigure(game.gamDraw[date]) + " fans in " + news.House().fedCity[game.gamCity[date]];
}
std::string BestShowDate(const News& news) { return DescribeDate(news.game, WeekOfBestShow(news.game), -1); }

void BecomeMillionaire(const News& news) { news.game.gamBankMilestone = 1'000'000; }
