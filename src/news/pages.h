#pragma once
#include <vector>

struct GameState;
struct NewsArticle;

/// A page while it is written: both places on the cover show him, until the story names somebody else.
NewsArticle& OpenPage(GameState&, int character, int event);
void ClosePage(GameState&, NewsArticle&, int character);  ///< who is hurt shows where, and no stat is beyond its limits

/// The wordings of its event that readers don't remember from another page.
std::vector<const char*> FreshTexts(const GameState&, const NewsArticle&, std::vector<const char*> texts);
