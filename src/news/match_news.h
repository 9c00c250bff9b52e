#pragma once

struct GameState;

void FindMatchNews(GameState&);  ///< what the match leaves behind, and its pages in the magazine
