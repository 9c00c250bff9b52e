#pragma once
#include <optional>

struct GameState;

/// In a drill the student sees over the ring what he learns and what to press, and on the mat where to go.
void HangLessonSign(GameState&);
void RunLessonSign(GameState&);  ///< a frame; the speech bubble comes after it
void HideLessonSign(GameState&);  ///< until the next frame of the match

// ---- lesson_way.cpp ----
void LayTrail(GameState&);
void LeadStudent(GameState&, int lesson, int tick);
struct ArenaSpot { double x, ground; };
std::optional<ArenaSpot> WhereArrowsLead(GameState&);  ///< while they are shown
