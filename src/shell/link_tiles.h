#pragma once
struct GameState;

/// The title screen's tiles that lead to the web. One without an address is not shown.
void ShowLinkTiles(GameState&);
void RunLinkTiles(GameState&);
