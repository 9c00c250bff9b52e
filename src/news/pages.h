#pragma once
#include <vector>

struct GameState;
struct NewsArticle;

/// A page while it is written: both places on the cover show him, until the story names somebody else.
NewsArticle& OpenPage(GameState&, int character, int event);
void ClosePage(GameState&, NewsArticle&, int character);  ///< who is hurt shows where, and no stat is beyond its limits

/// What may stand on the cover of a story: the first, and more for magazines that tell the same on several pages.
struct Titles {
    const char* each[7] = {};
    constexpr Titles() = default;
    template <class... More>
    constexpr Titles(const char* usual, const More*... others) : each{usual, others...} {}
};

/// The next one on each page of this magazine; stories may share the first.
const char* ChooseTitle(const GameState&, const NewsArticle&, const Titles&);
/// Of the wordings of its event the one that readers have forgotten best.
const char* ChooseText(GameState&, const NewsArticle&, const std::vector<const char*>& texts);
