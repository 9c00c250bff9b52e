#pragma once
struct GameState;

void GoOnWithContract(GameState&);  ///< whoever spoke has finished: the form comes, or the signature, or the end
