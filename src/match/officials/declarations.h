#pragma once

struct GameState;
struct PlayerRecord;

/// Carries out what has been ruled, by matchWinStyle: a fall for the scorer, a penalty or an elimination.
void DeclareFall(GameState&, int scorer, PlayerRecord& victim);  ///< scorer 0: nobody earned it
