#pragma once

struct GameState;
struct PlayerRecord;

/// Turns what the controls or the computer want of a person into what his state allows him to begin.
void TranslateInput(GameState&, PlayerRecord&);
