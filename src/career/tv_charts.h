#pragma once

struct GameState;

/// The television charts: a house's show among its rivals.
void UpdateTVListings(GameState&);  ///< what each draws this week
void RankTVShows(GameState&);
