#pragma once

struct GameState;

/// Who stands in the scene: wrestlers, referees, then the companions and intruders that the set-up adds.

void ResetCast(GameState&);
void AddExtras(GameState&);  ///< completes the cast before the people are loaded
void GivePreparedMatchBack(GameState&);  ///< after a screen that showed other people: those who are booked take their slots again

int FindCharacter(const GameState&, int character);  ///< his slot in the scene, 0 when he is not there
int FindInCast(const GameState&, int character);     ///< the same among those who are booked
