#pragma once

struct GameState;
struct PlayerRecord;

/// In a match nobody stays held when his holder is gone: who was held upright takes his stance, who lay writhes where he lies.
/// A partner or second victim counts as held while a pGrappleAssist names him.
void FreeIfHeldByNobody(GameState&, PlayerRecord&);

/// Nobody names him as his partner or second victim any more.
void LeaveTeam(GameState&, const PlayerRecord&);

/// Ends whatever ties him to others, at both ends: grapples, pins and help. Who is left over is freed by the rule above.
void Uncouple(GameState&, PlayerRecord&);

/// He lies as his last pose has him: face down or on his back.
void DropOnGround(const GameState&, PlayerRecord&);
