#pragma once

struct GameState;
struct PlayerRecord;

void ManageCamera(GameState&);  ///< a frame of the match's camera; first of all that moves pictures
void ShowOnCamera(GameState&, const PlayerRecord&, int frames);  ///< whomever it follows otherwise
