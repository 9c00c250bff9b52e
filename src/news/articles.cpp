#include "news/articles.h"

void AddEvent(GameState&, int, int) {}
void UnreportEvent(GameState&, int) {}
void UpdateArticle(GameState&) {}
