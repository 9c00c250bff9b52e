#pragma once
struct GameState;
struct PlayerRecord;

/// pOldAgenda of somebody who only does what he is told: scripts and tests have such people.
constexpr int withoutWill = 99;

/// What the computer wants of a body in this frame. It writes only what a player's controls would, and its own plan.
void AI(GameState&, PlayerRecord&);
