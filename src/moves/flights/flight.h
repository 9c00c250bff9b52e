#pragma once

struct GameState;
struct PlayerRecord;

/// A frame through the air toward the landing point, until he lands (tick 1000), whether he fell or dived.
void FlightPhysics(GameState&, PlayerRecord&);

/// Nobody lands on the front apron: it is the ring or the floor.
void ChooseSideOfRopes(const GameState&, PlayerRecord&);

constexpr int tickOfLanding = 1000;
