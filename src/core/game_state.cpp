/*
 * Defines the state's constructor and destructor once, in one place.
 */
#include "core/game_state.h"

GameState::GameState() = default;
GameState::~GameState() = default;
