#include "arena/camera.h"

void ManageCamera(GameState&) {}
