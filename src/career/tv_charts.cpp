#include "career/tv_charts.h"

void UpdateTVListings(GameState&) {}
void RankTVShows(GameState&) {}
