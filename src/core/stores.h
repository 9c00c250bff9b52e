#pragma once
#include <string_view>
struct GameState;
class Store;

/// Fills a store from the player's data. One that cannot be read is kept aside, and the title screen tells him.
void LoadStore(GameState&, std::string_view name, Store&);
void SaveStore(GameState&, std::string_view name, const Store&);

/// What is saved in between comes from one moment: all of it is kept, or nothing.
void BeginSaving(GameState&);
bool FinishSaving(GameState&);
