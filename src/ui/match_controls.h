#pragma once
struct GameState;
struct PlayerRecord;

void AssignControls(GameState&);       ///< who is played by whom, once the cast is loaded
void LoadVirtualControls(GameState&);  ///< the cross and the buttons on touch devices
void LoadKeyPrompts(GameState&);
void DisplayKeyPrompts(GameState&);    ///< one frame

enum class NewPlayer { Anybody, Wrestler };
void PassControl(GameState&, PlayerRecord& from, PlayerRecord& to);
void ControlNewPlayer(GameState&, PlayerRecord& from, NewPlayer);  ///< to the next suitable person, if there is one
