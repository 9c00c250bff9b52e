#pragma once
#include <string>

#include "core/table.h"

/// A page of the news: its story, whom it shows, and how.
struct NewsArticle {
    static constexpr const char* kind = "The news";
    int id = 0;
    int eEvent = 0;   ///< below 0 what a match left behind, above 0 the week's news
    int eMag = 1;     ///< the look of the cover
    ListFrom1<int, 2> eChar, eCostume, eAnim, eDir;
    std::string eHeadline, eSubline, eText;
    int eReaction = 0;  ///< above 0 a sound of the crowd, -1 murmur and no music, -2 money
};

struct NewsState {
    Table<NewsArticle> articles;
    int no_events = 0;  ///< pages of the present news; later ones are old
    int eFatality = 0;  ///< who died and is yet to be mourned
    int eStatFoc = 0;   ///< the value that is moving: 0 health and contract, then the stats
    ListFrom1<int, 10> eStatChange;  ///< frames for which a stat that has just moved is drawn larger
};
