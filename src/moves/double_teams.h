#pragma once

struct GameState;
struct PlayerRecord;

/// A third man in a grapple: a partner who helps the grappler, or a second victim who is taken along. Their leader's pGrappleAssist names them.

int FindAssistance(GameState&, const PlayerRecord& grappler, const PlayerRecord& victim);    ///< a partner who reaches for the same man, 0 none
int FindDoubleVictim(GameState&, const PlayerRecord& grappler, const PlayerRecord& victim);  ///< another opponent whom he catches too, 0 none

/// A grab has just caught somebody: who else is in it from now on.
void JoinGrapple(GameState&, PlayerRecord& grappler, PlayerRecord& victim);

/// A frame of the third man: a partner does as the grappler does, a second victim as the first. Free again, he takes his leader's state.
void BringThirdMan(GameState&, PlayerRecord& grappler, int victim);
