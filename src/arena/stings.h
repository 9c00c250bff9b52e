#pragma once

struct GameState;
struct PlayerRecord;

/// Each thing that a thrown or striking body meets hurts once. These arm the contacts anew.
void ResetStings(const GameState&, PlayerRecord&);      ///< a throw, fall or flight begins
void ResetItemStings(const GameState&, PlayerRecord&);  ///< a strike begins: people count apart
