/*
 * Carries out what the stories about ratings, the calendar and the whole industry do to the game,
 * and finds the people and words they need. The functions work on the News they are given, and the
 * story table names them. Several share gamSchedule: a show is cancelled one week ahead, planned
 * around four weeks ahead, and a memorial takes the present date.
 */
#include "news/week/business.h"

#include <algorithm>

#include "arena/arena_look.h"
#include "career/booking/booking.h"
#include "career/career.h"
#include "career/dates.h"
#include "career/schedule.h"
#include "characters/transfers.h"
#include "news/week/events.h"

namespace {

constexpr int month = 4, mostPopular = 99;

void MoveIndustry(const News& news, int by) {
    for (FederationRecord& house : news.game.feds)
        if (by < 0 || house.fedPop < mostPopular) house.fedPop += by;
    for (CharacterRecord& person : news.game.characters) {
        const bool canRise = person.charStat[Stat::Popularity] < mostPopular;
        // The person of the story is passed over, since stories 311 and 312 list their own
        // Popularity and Happiness beside this. On a rise, whoever is at 99 popularity gains no
        // happiness either.
        if (person.id == news.who || person.charFed <= Fed::Legends || (by > 0 && !canRise)) continue;
        for (int stat : {Stat::Popularity, Stat::Happiness}) ChangeOther(person, stat, by);
    }
}

}  // namespace

// ---- Viewers ----

void WinViewers(const News& news) { news.House().fedPop += Rnd(news.game, 1, 5); }
void LoseViewers(const News& news) { news.House().fedPop -= Rnd(news.game, 1, 5); }
void WinSomeViewers(const News& news) { news.House().fedPop += 1; }
void LoseSomeViewers(const News& news) { news.House().fedPop -= 1; }

// The page being written is left out by its id, or it would match itself.
bool WasSaidBefore(const News& news) {
    return std::ranges::any_of(news.game.articles, [&](const NewsArticle& page) { return page.id != news.page && page.eEvent == news.story.event && page.eChar[1] == news.who; });
}

// ---- The calendar ----

void CancelNextWeek(const News& news) {
    const int next = news.game.gamDate + 1;
    ResetDate(news.game, next);
    news.game.gamSchedule[next] = Show::None;
}

// Has to be read before CancelNextWeek, which sets the same date to Show::None.
std::string NextShow(const News& news) { return textEvent[news.game.gamSchedule[news.game.gamDate + 1]]; }
std::string InFourWeeks(const News& news) { return DescribeDate(news.game, news.game.gamDate + month, -1); }

int FindChallenger(const News& news) {
    const GameState& game = news.game;
    const auto draw = [&] { return game.feds[Rnd(news.game, 1, game.no_feds)].fedBooker; };
    // A booker will do only if his own house names him too: if house 3 names 12, but 12 is at
    // house 5 and that names 9, he is refused.
    return ChooseOnly(draw, [&](int booker) {
        const int home = game.characters[booker].House();
        return home != game.fed && game.feds[home].fedBooker == booker;
    });
}

void MeetOtherHouse(const News& news) {
    const int date = news.game.gamDate + month;
    news.game.gamSchedule[date] = Show::InterPromotional;
    // The opponent is given as a house with its sign turned: house 3 goes in as -3.
    BookOpponent(news.game, date, -news.Other().charFed);
}

void PlanCharity(const News& news) { SetShow(news.game, news.game.gamDate + month, Show::Charity); }

void GoOnTour(const News& news) {
    // From date 10 this takes 13, 14 and 15.
    for (int date = news.game.gamDate + month - 1; date <= news.game.gamDate + month + 1; ++date) SetShow(news.game, date, Show::PayPerView);
}

// ---- The whole industry ----

int FindBestOfWorld(const News& news) {
    constexpr int everyHouse = 0;
    // The event number holds the question: 304 asks for 4, and 300 for 0.
    return FindBestChar(news.game, everyHouse, news.story.event - Week::WorldPoll);
}

void HoldMemorial(const News& news) {
    GameState& game = news.game;
    if (game.gamSchedule[game.gamDate] == Show::Injured) return;
    SetShow(game, game.gamDate, Show::Memorial);
    GenerateArena(game, PlayersHouse(game));
}

void LiftEverybody(const News& news) { MoveIndustry(news, +1); }
void LowerEverybody(const News& news) { MoveIndustry(news, -1); }
void RaiseTickets(const News& news) { news.game.gamTicket += 1; }
void LowerTickets(const News& news) { news.game.gamTicket -= 1; }
std::string TicketPrice(const News& news) { return std::to_string(news.game.gamTicket); }
