#pragma once

struct GameState;
struct PlayerRecord;

/// How a hurt body shows its pain.

int GetSellAnim(GameState&, const PlayerRecord&, int guarantee);  ///< a pose that suits the state, or 0: 1 always gives one, 10 hardly ever; of a stagger, 1 from the head, 2 from the body
void GetSellSet(GameState&, PlayerRecord&);                       ///< what he holds as he gets up, and how long
void ShowPain(GameState&, PlayerRecord&);                         ///< the tail of every state: what he holds shows
int HoldRopes(const GameState&, const PlayerRecord&);             ///< the pose in which he rises: by the ropes or on one knee
