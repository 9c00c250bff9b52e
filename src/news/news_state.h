#pragma once
#include "core/table.h"

/// A page of the news: whom it shows, and how.
struct NewsArticle {
    static constexpr const char* kind = "The news";
    int id = 0;
    ListFrom1<int, 2> eChar, eCostume, eDir;
};

struct NewsState {
    Table<NewsArticle> articles;
    ListFrom1<int, 10> eStatChange;  ///< frames for which a stat that has just moved is drawn larger
};
