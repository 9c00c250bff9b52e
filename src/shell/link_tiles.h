#pragma once
#include <string_view>

struct GameState;

/// The title screen's tiles that lead to the web. One without an address is not shown.
void ShowLinkTiles(GameState&);
void RunLinkTiles(GameState&);
std::string_view PromotedPage(const GameState&);  ///< where the tile of our other games leads
