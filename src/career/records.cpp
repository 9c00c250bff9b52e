#include "career/records.h"

int NextFreeDate(const GameState&, int) { return 0; }
int PromoUsed(const GameState&, int) { return 0; }
int LastResult(const GameState&) { return 0; }
int MatchRecord(const GameState&, int) { return 0; }
int OpponentHistory(const GameState&, int) { return 0; }
int LastOpponent(const GameState&) { return 0; }
int FindStreak(const GameState&) { return 0; }
void RemoveOpponent(GameState&, int) {}
