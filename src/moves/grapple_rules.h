#pragma once

struct GameState;
struct PlayerRecord;

/// What a move asks while it runs: whether the held man turns it back, takes over or spoils it.
/// A chance is one function and what comes of it another, so that a test can make it happen at any tick.

bool RulesApply(const GameState&, const PlayerRecord& grappler);  ///< he holds somebody in a match; an editor's preview plays through
bool Outshines(const PlayerRecord&, const PlayerRecord& other);  ///< he alone is in his special
bool StandingHold(int anim);

void RiskReversal(GameState&, PlayerRecord& grappler, int risk);  ///< the move runs backward, then the other has him
void ReverseMove(GameState&, PlayerRecord& grappler);

void RiskCounter(GameState&, PlayerRecord& grappler, int risk, int move, int tick);  ///< the other goes on with a move of his own
void CounterMove(GameState&, PlayerRecord& grappler, int move, int tick);

void PunishBannedMove(GameState&, PlayerRecord& grappler, const PlayerRecord& victim);  ///< in a career, what his federation forbids may cost him the match

void BreakMove(GameState&, PlayerRecord& grappler, int stat, int risk);  ///< it goes wrong for both; `stat` is what it asks of him
void BotchMove(GameState&, PlayerRecord& grappler);

// ---- Lists of counters, by how the grappler stands. The first that succeeds ends the list ----

void RiskRearCounters(GameState&, PlayerRecord& grappler);        ///< he is behind the victim
void RiskBackMoves(GameState&, PlayerRecord& grappler);           ///< he has turned his back
void RiskBuriedHeadCounters(GameState&, PlayerRecord& grappler);  ///< he holds the victim's head down
void RiskLowHeadMoves(GameState&, PlayerRecord& grappler);        ///< his own head is low
void RiskLeapCounters(GameState&, PlayerRecord& grappler, PlayerRecord& victim, int dir);  ///< he leaps; dir -1 from behind
