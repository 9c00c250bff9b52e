#pragma once

struct GameState;
struct PlayerRecord;

/// How a body begins to fall; the states of the falls carry it on.

void TriggerFall(GameState&, PlayerRecord&);    ///< his balance is gone: he collapses, or falls from where he stands, and lets go of whom he held
void FindFallOuts(GameState&, PlayerRecord&);   ///< who falls by the ropes may fall through them
void FallThrough(PlayerRecord&, int apron);     ///< onto that side of the ring
void SellBackFall(GameState&, PlayerRecord&);
void SellFrontFall(GameState&, PlayerRecord&);
