#pragma once
#include "core/sound.h"

struct GameState;

/// Pages that lead to what there is of the game on the web: a poster, a few words, a button. Each is a screen above Screen::Advert.
void SetUpAdvert(GameState&);
void AdvertScreen(GameState&);
void LeaveAdvert(GameState&, Sound);  ///< back to the match preview
