#pragma once

#include "stage/clip.h"

struct GameState;
struct Picture;
struct PlayerRecord;

/// Dresses drawn figures: the pictures of their limbs, what hangs on them, sizes and colours.

void ApplyCostume(GameState&, PlayerRecord&, int limb, int character, int coz);
void ReplaceLimb(GameState&, PlayerRecord&, int limb, int variant);
void DressAnew(GameState&, PlayerRecord&, int character, int coz);  ///< all limbs and what hangs on them
void ToggleAccessory(GameState&, int slot, int coz, PlayerRecord&);  ///< the editor's switch
bool CarriesSlogan(int slot);                                        ///< on some cloth of that slot stands a name
int FindBagginess(const GameState&, const PlayerRecord&);            ///< 2: the top hangs over hips and legs, 1 sits wide, 0 tight
Clip LoadHead(GameState&, int character, int coz);  ///< his head alone, calm, with what he wears on it
Clip MakePortrait(GameState&, int character, int coz, double x, double y, int dir);  ///< the head as menus show it; black while he is away
void LoadPortrait(GameState&, int id, int character, int coz, double x, double y, int dir);
