#pragma once
struct GameState;

/// How many wrestle, under which rules, and what for.
void SetUpRules(GameState&);
void RulesScreen(GameState&);  ///< a frame
