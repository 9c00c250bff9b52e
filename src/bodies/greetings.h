#pragma once

struct GameState;
struct PlayerRecord;

void GreetOthers(GameState&, PlayerRecord&);  ///< friends shake hands before the bell and celebrate after the match
