#pragma once

struct GameState;
struct PlayerRecord;

/// Up onto posts and furniture, and down again.

void ClimbUp(GameState&, PlayerRecord&);        ///< state 30
void Perch(GameState&, PlayerRecord&);          ///< state 31: on a post or on top of the cage
void StepDown(GameState&, PlayerRecord&);       ///< state 32
void Crouch(GameState&, PlayerRecord&);         ///< state 33: he has landed on his feet
void StepOntoApron(GameState&, PlayerRecord&);  ///< state 34: from furniture that stands against the ring
