#pragma once
struct GameState;
struct PlayerRecord;

void AssignControls(GameState&);  ///< who is played by whom and with what, once the cast is loaded

void PassControl(GameState&, PlayerRecord& from, PlayerRecord& to);
enum class NewPlayer { Anybody, Wrestler };
void ControlNewPlayer(GameState&, PlayerRecord& from, NewPlayer);  ///< to the next suitable person, if there is one
