#pragma once
struct GameState;

void FindContractOffers(GameState&);  ///< the week's first talk is with whoever wants the player, or whose contract ends; else others may come
