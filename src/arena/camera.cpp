#include "arena/camera.h"

void ManageCamera(GameState&) {}
void RopeCycle(GameState&) {}
void CageCycle(GameState&) {}
