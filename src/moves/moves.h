#pragma once

struct GameState;
struct PlayerRecord;

/// The engines of the moves: each runs one tick of what the body does to others.

void StandingMoves(GameState&, PlayerRecord&);  ///< states 200 to 399
void GroundMoves(GameState&, PlayerRecord&);  ///< states 400 to 499
void AttackAnims(GameState&, PlayerRecord&);  ///< states 1001 to 1199
void CrushAnims(GameState&, PlayerRecord&);  ///< states 1201 to 1299
void FlyingAnims(GameState&, PlayerRecord&);  ///< states 1300 to 1399

void ExecuteMove(GameState&, PlayerRecord& grappler, PlayerRecord& victim, int move, int tick);  ///< couples two bodies in a move
