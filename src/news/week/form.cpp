#include "news/week/form.h"

#include "career/dates.h"

bool HasYetToPeak(const News& news) { return news.Person().charPeaked == 0; }
void Peak(const News& news) { news.Person().charPeaked = CareerAge(news.game, news.who); }
