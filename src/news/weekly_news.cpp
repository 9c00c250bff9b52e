#include "news/weekly_news.h"

#include "career/schedule.h"
#include "core/game_state.h"

void FindWeeklyNews(GameState& game) {
    game.no_events = 0;
    for (CharacterRecord& person : game.characters) person.charWorked = 0;
    AdjustSchedule(game);
}
