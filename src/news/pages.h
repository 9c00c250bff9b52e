#pragma once
#include <vector>

struct GameState;
struct NewsArticle;

/// A page while it is written: both places on the cover show him, until the story names somebody else.
NewsArticle& OpenPage(GameState&, int character, int event);
void ClosePage(GameState&, NewsArticle&, int character);  ///< who is hurt shows where, and no stat is beyond its limits

/// Of the wordings of its event the one that readers have forgotten best.
const char* ChooseText(GameState&, const NewsArticle&, const std::vector<const char*>& texts);
