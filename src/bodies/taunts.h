#pragma once

struct GameState;
struct PlayerRecord;

/// Taunts, reactions and gestures.

void ShowTaunt(GameState&, PlayerRecord&);  ///< in every state that allows it
void HoldProp(GameState&, PlayerRecord&);  ///< what he holds while he speaks or taunts
int LibTaunt(int taunt);  ///< the pose code of a taunt that characters choose from
void TriggerTaunt(GameState&, PlayerRecord&);  ///< a taunt that suits the moment
