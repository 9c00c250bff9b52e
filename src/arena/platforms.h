#pragma once

struct GameState;
struct PlayerRecord;

/// What a body stands on, and how it keeps its footing.

void RiskSlip(GameState&, PlayerRecord&);  ///< now and then he loses his footing, a skilled man less often
