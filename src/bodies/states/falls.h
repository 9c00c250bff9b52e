#pragma once

struct GameState;
struct PlayerRecord;

/// A body that has landed settles: it stays where it fell, or rolls on the way it was driven.

void Fall(GameState&, PlayerRecord&);  ///< states 50 to 55
