#pragma once

struct GameState;
struct PlayerRecord;

/// Taunts that suit the moment.

int LibTaunt(int taunt);                       ///< the gesture of a taunt that characters choose from
void TriggerTaunt(GameState&, PlayerRecord&);  ///< he is told to taunt; beside a free seat he sits down
