#pragma once

struct GameState;
struct PlayerRecord;

void EnforceBlocks(GameState&, PlayerRecord&);  ///< keeps a body out of solid parts, and lets him climb what he pushes against
