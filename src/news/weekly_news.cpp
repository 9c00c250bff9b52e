/*
 * Gathers the events of one week anew. The count of events goes back to 0, then every house but
 * Hollywood is searched, first as a whole and then member by member, and after that the booker's
 * own affairs and the industry add theirs. The searches are told by game.fed which house is meant,
 * so it is set before each of them and ends on the player's house.
 */
#include "news/weekly_news.h"

#include "career/career.h"
#include "career/dates.h"
#include "career/missions.h"
#include "career/schedule.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "news/articles.h"
#include "news/week/events.h"
#include "news/week/house_news.h"
#include "news/week/member_news.h"

namespace {

/// Whoever joins while it is read is met at the end; whoever leaves lets the next one slip by.
void ReadRoster(GameState& game, const FederationRecord& house) {
    for (int place = 1; place <= house.fedSize; ++place) FindNewsOfMember(game, house.id, house.fedRoster[place]);
}

void LookBackAsBooker(GameState& game) {
    constexpr int classic = 5000;
    const int player = game.gamChar, before = game.gamDate - 1;
    // A score below 5000 is out before any draw. Otherwise a house of popularity 80 is talked of
    // on a draw of 81 or more, and one of 110 not at all.
    const bool isTalkedOf = game.gamBestMatchScore[before] >= classic && Rnd(game, 60, 110) > game.feds[game.fed].fedPop;
    if (isTalkedOf) AddEvent(game, game.gamBestMatchChar[before], Week::GoesViral);
    if (game.gamDate == lastWeek)
        for (int event : {Week::MatchOfYear, Week::ShowOfYear}) AddEvent(game, player, event);
    if (game.gamDate == 1) AddEvent(game, player, Week::NewYear);
    if (game.gamMission > 0 && !IsMissionMet(game)) AddEvent(game, player, Week::OnMission);
}

/// A booker decides with his owner how somebody is mourned.
void MournTogether(GameState& game) {
    if (!Wrestles(game) || game.eFatality == 0) return;
    AddEvent(game, game.eFatality, Week::MemorialShow);
    // Cleared once the event holds the name, or the same person would be mourned again next week.
    game.eFatality = 0;
}

}  // namespace

void FindWeeklyNews(GameState& game) {
    game.no_events = 0;
    for (const FederationRecord& house : game.feds) {
        if (house.id == Fed::Hollywood) continue;
        game.fed = house.id;
        FindNewsOfHouse(game);
        ReadRoster(game, house);
    }
    game.fed = PlayersHouse(game);
    if (Books(game)) LookBackAsBooker(game);
    game.fed = Fed::Hollywood;
    FindNewsOfIndustry(game);
    MournTogether(game);
    game.fed = PlayersHouse(game);
    for (CharacterRecord& person : game.characters) person.charWorked = 0;
    AdjustSchedule(game);
}
