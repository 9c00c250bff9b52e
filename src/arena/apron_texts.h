#pragma once

struct GameState;
struct Picture;

void WriteApron(GameState&, Picture& apron);  ///< the names and figures of special shows
