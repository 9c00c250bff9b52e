#pragma once

struct GameState;
struct PlayerRecord;

/// The referees look at a foul: it may cost the offender the match.
void RiskDQ(GameState&, PlayerRecord& offender, const PlayerRecord& victim);
