#pragma once
#include <optional>

struct GameState;
struct ItemRecord;
struct LessonStep;
struct PlayerRecord;

/// In a drill the student sees over the ring what he learns and what to press, and on the mat where to go.
void HangLessonSign(GameState&);
void RunLessonSign(GameState&);  ///< a frame; the speech bubble comes after it
void AskForMore(GameState&);  ///< that was right, but the trainer wants to see it again
const LessonStep& WhatSignShows(const GameState&);
void HideLessonSign(GameState&);  ///< until the next frame of the match

// ---- lesson_way.cpp ----
void LayTrail(GameState&);
void LeadStudent(GameState&, int lesson, int tick);
bool IsInRing(const GameState&, const PlayerRecord&);  ///< on the canvas, between the ropes
bool IsUp(const GameState&, const PlayerRecord&);  ///< on a post or a table in the ring
bool IsWholeTable(const ItemRecord&);
bool HasRoomForTwo(const GameState&, const ItemRecord&);  ///< one can drag the other onto it: nobody gets through the ropes like that
struct ArenaSpot { double x, ground; };
std::optional<ArenaSpot> WhereArrowsLead(GameState&);  ///< while they are shown
