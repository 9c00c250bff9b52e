#pragma once

struct GameState;
struct PlayerRecord;

/// What holds a body where it can stand, and what it does when it keeps pushing.

void EnforceBlocks(GameState&, PlayerRecord&);       ///< a frame of it, after his state and before his floor line moves
void FindPerchDismounts(GameState&, PlayerRecord&);  ///< who pushes on a post or on top of the cage climbs down
