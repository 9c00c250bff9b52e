#pragma once
struct GameState;
struct PlayerRecord;

/// What a referee has to rule on. 10 more: it is decided and only waits to be declared.
namespace Ruling { enum : int { None, Pin, Hold, KnockOut, Blood, CountOut, Decided = 10, Illegal = 21 }; }
int RefViable(const GameState&, const PlayerRecord&);

int FirstReferee(const GameState&);  ///< his slot; 0 when nobody keeps order

/// He is to be counted to ten, or was and nobody has said so yet.
bool IsForTenCount(const GameState&, int ruling);
bool IsRuledOnTheSpot(const GameState&, int ruling);  ///< he has to go there and kneel down

bool FallsCount(const GameState&, const PlayerRecord&);  ///< where he is now
bool PinCounts(const GameState&, const PlayerRecord& pinner, const PlayerRecord& pinned);  ///< it can win the match, here and for these two

/// Whether the referee dislikes the one or favours the other; 0 is nobody.
bool FindCorruption(const GameState&, const PlayerRecord& referee, int against, int favoured);
