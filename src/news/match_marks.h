#pragma once

struct GameState;
struct PlayerRecord;
struct CharacterRecord;

/// What a match changes about those who were in it. Each thing that happened to somebody replaces the last in charEvent: the news tell only one.

// ---- match_results.cpp ----
void JudgeWrestler(GameState&, const PlayerRecord&);     ///< by how he did; his name rises or falls

// ---- match_aftermath.cpp ----
void RememberMatch(GameState&, PlayerRecord&);           ///< what stays with a wrestler: friends, enemies, hair, a temper
void JudgeManager(GameState&, const PlayerRecord&);
void ExamineBody(GameState&, PlayerRecord&);             ///< cuts and injuries, of anybody

// ---- What these have in common ----

int Gained(const CharacterRecord&, int stat);            ///< of a stat, so far, by this match
bool IsOnWinningSide(const GameState&, const PlayerRecord&);
