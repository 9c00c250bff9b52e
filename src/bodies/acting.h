#pragma once

struct GameState;
struct PlayerRecord;

/// What shows of a gesture, over whatever the body does.

void ShowTaunt(GameState&, PlayerRecord&);  ///< in every state that allows it
void HoldProp(GameState&, PlayerRecord&);   ///< a speaker lifts the microphone
