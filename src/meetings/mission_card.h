#pragma once
struct GameState;

/// On the boss's wall hangs what he wants of the player, how far that is, and until when. A stamp tells what became of it.
void HangMissionCard(GameState&);  ///< as the room is built; in other rooms none hangs
void RunMissionCard(GameState&);
