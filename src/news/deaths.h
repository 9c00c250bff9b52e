#pragma once

struct GameState;

/// He is gone: his house fills his place, nobody is booked against him, and a show will remember him.
void Mourn(GameState&, int character);
