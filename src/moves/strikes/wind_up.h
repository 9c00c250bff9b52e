#pragma once

struct GameState;
struct PlayerRecord;

/// A frame of the wind-up of a strike or stomp: he turns to his target, aims `travel` pixels ahead, is armed, and lets go (tick 100) when he may.
void CockAttack(GameState&, PlayerRecord&, int minTim, int travel);
