#include "news/week/player.h"

void BecomeMillionaire(const News& news) { news.game.gamBankMilestone = 1'000'000; }
