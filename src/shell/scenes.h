#pragma once
#include "ui/screen_flow.h"

/// The screen of that number; none when it has no scene.
const ScreenEntry* FindScene(int screen);

extern const ScreenEntry loaderScene, delayScene;
