#include "news/week/business.h"

void WinViewers(const News& news) { news.House().fedPop += Rnd(news.game, 1, 5); }
