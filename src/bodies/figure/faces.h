#pragma once

struct GameState;
struct PlayerRecord;

void FacialExpressions(GameState&, PlayerRecord&);  ///< blinking, brows, mouth and blood, after the body was drawn
