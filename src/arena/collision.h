#pragma once

struct GameState;
struct PlayerRecord;

void EnforceBlocks(GameState&, PlayerRecord&);       ///< keeps a body out of solid parts, and lets him climb what he pushes against
void FindPerchDismounts(GameState&, PlayerRecord&);  ///< who pushes on a post or on top of the cage climbs down
