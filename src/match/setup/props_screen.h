#pragma once
struct GameState;

/// What lies and stands round the ring, and what is done to the ring itself.
void SetUpProps(GameState&);
void PropsScreen(GameState&);  ///< a frame
