#include "news/weekly_news.h"

void FindWeeklyNews(GameState&) {}
