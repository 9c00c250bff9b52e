/*
 * Loading passes straight on to the update, which changes nothing.
 */
#include "bodies/portrait_props.h"

void LoadPortraitProp(GameState& game, int cyc) { UpdatePortraitProp(game, cyc); }

void UpdatePortraitProp(GameState&, int) {}
