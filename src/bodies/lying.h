#pragma once

struct GameState;
struct PlayerRecord;

/// Lying, crawling and getting up.

void LieAndRise(GameState&, PlayerRecord&);  ///< states 90 to 99
