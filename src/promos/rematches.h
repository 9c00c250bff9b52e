#pragma once

struct GameState;

/// In a wrestler's career the player may meet one of the two again on a date: always for risk 0, else once in 2 x risk.
void RiskMatch(GameState&, int character, int opponent, int date, int risk);
/// Whom the player meets next may open that night with a boast, or the player may.
void RiskGloat(GameState&, int opponent, bool byPlayer);
