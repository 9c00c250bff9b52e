#pragma once
struct GameState;
struct PlayerRecord;

/// What a referee has to rule on. 10 more: it is decided and only waits to be declared.
namespace Ruling { enum : int { None, Pin, Hold, KnockOut, Blood, CountOut, Decided = 10, Illegal = 21 }; }
int RefViable(const GameState&, const PlayerRecord&);

/// He is to be counted to ten, or was and nobody has said so yet.
bool IsForTenCount(const GameState&, int ruling);

bool FallsCount(const GameState&, const PlayerRecord&);  ///< where he is now

/// Whether the referee dislikes the one or favours the other; 0 is nobody.
bool FindCorruption(const GameState&, const PlayerRecord& referee, int against, int favoured);
