#pragma once

struct GameState;

void FindWeeklyNews(GameState&);  ///< the week's pages; nobody has worked yet in the new one
