#include "news/week/locker_room.h"

#include "characters/relationships.h"

void FallOut(const News& news) { BecomeEnemies(news.game, news.who, news.other, 1); }
