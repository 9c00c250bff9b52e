#pragma once

struct GameState;

/// Heroes and villains. Sides change only while a career is played.

void SwitchAllegiance(GameState&, int character, int newAllegiance);  ///< below 0 to the other side

/// Keeps two who feud on opposite sides: one may turn hero or villain. Both are people, not slots.
void RiskTurn(GameState&, int character, int other);
