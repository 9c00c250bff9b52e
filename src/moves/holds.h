#pragma once

struct GameState;
struct PlayerRecord;

/// Holds that go on until somebody gives way, and moves that end in one.

/// What a hold does in each tick: how far the held man crawls, how hard it wrenches, and to which side his hand taps.
struct HoldForce { double travel; int power, tapper; };
void HoldEffects(GameState&, PlayerRecord& holder, PlayerRecord& held, HoldForce);
void ReleaseHold(GameState&, PlayerRecord& holder, PlayerRecord& held, int risk);  ///< he escapes, or is let go

void SeamlessHold(GameState&, PlayerRecord& grappler, int hold, int tick, int chance);  ///< the move may flow into a hold on the ground
