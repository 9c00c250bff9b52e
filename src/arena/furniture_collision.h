#pragma once

struct GameState;
struct PlayerRecord;

/// Bodies on and against furniture. They come with the furniture itself; until then nothing stands in the way.

inline void RideFurniture(GameState&, PlayerRecord&) {}  ///< he stands on a piece
inline int MeetFurniture(GameState&, PlayerRecord&) { return 0; }  ///< he walks into a piece: what a runner crashes into, 0 nothing
