#pragma once

struct GameState;

/// The television charts: a house's show among its rivals.
void StartTVShows(GameState&);      ///< names and viewers as the world knows them before any career
void UpdateTVListings(GameState&);  ///< what each draws this week
void RankTVShows(GameState&);
