#pragma once

struct GameState;
struct PlayerRecord;

/// Whoever has no strength left goes down where he stands.

void Collapse(GameState&, PlayerRecord&);  ///< states 70 to 79
