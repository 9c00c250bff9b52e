#pragma once
#include <optional>

struct GameState;
struct ItemRecord;
struct PlayerRecord;

/// Arrows on the mat lead the student to what he is asked to do.
void LayTrail(GameState&);
void LeadStudent(GameState&, int lesson, int tick);
bool IsInRing(const GameState&, const PlayerRecord&);  ///< on the canvas, between the ropes
bool StandsBefore(const PlayerRecord& student, const PlayerRecord& trainer);  ///< close enough to be shown something
bool IsUp(const GameState&, const PlayerRecord&);  ///< on a post or a table in the ring
bool IsWholeTable(const ItemRecord&);
bool HasRoomForTwo(const GameState&, const ItemRecord&);  ///< one can drag the other onto it: nobody gets through the ropes like that
struct ArenaSpot { double x, ground; };
std::optional<ArenaSpot> WhereArrowsLead(GameState&);  ///< while they are shown
