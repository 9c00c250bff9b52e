#pragma once

struct GameState;
struct PlayerRecord;

void DisplayLabels(GameState&, PlayerRecord&);  ///< the count, mark or word over a person
