#pragma once

struct GameState;
struct PlayerRecord;

void ManageAnimations(GameState&, PlayerRecord&);  ///< the body's state goes on by one tick
