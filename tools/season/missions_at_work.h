#pragma once
struct GameState;

/// A booker with some sense does what the owner has asked of him, before the month is over. Money and ratings come as they like.
void WorkOnMission(GameState&);
