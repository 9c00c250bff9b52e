#pragma once
struct GameState;

int MoneyAtStake(GameState&);  ///< what a meeting may cost or bring: hundreds of dollars
