#pragma once

struct GameState;

void ManageCamera(GameState&);  ///< a frame of the match's camera; first of all that moves pictures
