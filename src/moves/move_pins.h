#pragma once

struct GameState;
struct PlayerRecord;

/// A move ends in a pin: when he wants one and it counts, or always.
void ApplyMovePin(GameState&, PlayerRecord& pinner, PlayerRecord& pinned, bool guaranteed);

/// How a pin ends, whether a man was pinned where he lay or at the end of a move.
namespace PinEnd { enum : int { None, KickOut, Release }; }
int ReleasePin(GameState&, PlayerRecord& pinner, PlayerRecord& pinned);  ///< unless it is None, they have let go of each other
