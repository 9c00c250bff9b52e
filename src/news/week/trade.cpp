#include "news/week/trade.h"

bool HasOtherDied(const News& news) { return news.Other().charFed == Fed::Legends; }
