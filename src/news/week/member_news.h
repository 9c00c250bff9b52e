#pragma once

struct GameState;

/// What a week brings to somebody of a house.
void FindNewsOfMember(GameState&, int house, int character);
