#pragma once
#include <SDL_main.h>  // phones begin a program in their own way, and main has to take its arguments
