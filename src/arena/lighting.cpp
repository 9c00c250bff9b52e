#include "arena/lighting.h"

void LoadLighting(GameState&) {}
void ManageLighting(GameState&) {}
