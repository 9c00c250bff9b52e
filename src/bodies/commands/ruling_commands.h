#pragma once

struct GameState;
struct PlayerRecord;

/// What a wrestler and a referee mean when they point at a man who is down.
void BeginPin(GameState&, PlayerRecord&);
void BeginRuling(GameState&, PlayerRecord&);

bool MayPin(const GameState&, const PlayerRecord&, const PlayerRecord& victim);  ///< at once, from where he is
