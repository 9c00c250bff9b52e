#pragma once
struct GameState;

void TranslateText(GameState&);   ///< the word tables, once the Language screen closes
void TranslateMenus(GameState&);  ///< the captions of the boxes just built
