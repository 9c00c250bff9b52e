#include "news/week/houses.h"

#include "characters/transfers.h"

int FindBestOfHouse(const News& news) {
    constexpr int firstPoll = 210;
    return FindBestChar(news.game, news.game.fed, news.story.event - firstPoll);
}
