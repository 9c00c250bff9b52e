#pragma once

struct GameState;
struct PlayerRecord;

/// Rules where no referee's body does, once a frame for every wrestler of the match. Fouls, escapes and smashes are always its own.
void AutoRef(GameState&, PlayerRecord&);
