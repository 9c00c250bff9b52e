#include "moves/moves.h"

void StandingMoves(GameState&, PlayerRecord&) {}
void GroundMoves(GameState&, PlayerRecord&) {}
void AttackAnims(GameState&, PlayerRecord&) {}
void CrushAnims(GameState&, PlayerRecord&) {}
void FlyingAnims(GameState&, PlayerRecord&) {}
void ExecuteMove(GameState&, PlayerRecord&, PlayerRecord&, int, int) {}
