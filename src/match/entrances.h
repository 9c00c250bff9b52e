#pragma once

struct GameState;
struct PlayerRecord;

void ManageEntrance(GameState&, PlayerRecord&);  ///< a frame of his way to the ring, or of a late arrival's
