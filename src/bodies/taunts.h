#pragma once

struct GameState;
struct PlayerRecord;

/// Taunts that suit the moment.

/// A person's own, in charTaunt.
namespace TauntSlot { enum : int { Entrance = 1, Taunt, Special, Celebration }; }
constexpr int refereesGesture = -2;

int LibTaunt(int taunt);                       ///< the gesture of a taunt that characters choose from
void TriggerTaunt(GameState&, PlayerRecord&);  ///< he is told to taunt; beside a free seat he sits down
