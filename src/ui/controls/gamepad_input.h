#pragma once
struct GameState;
struct PlayerRecord;

void GamepadInput(GameState&, PlayerRecord&);  ///< a player with buttons: keyboard, on-screen controls or a controller
