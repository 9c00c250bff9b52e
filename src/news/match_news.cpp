#include "news/match_news.h"

void FindMatchNews(GameState&) {}
