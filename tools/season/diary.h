#pragma once

struct GameState;

/// A career in words, for who wants to know whether a fan would believe it.
void TellWeek(const GameState&);   ///< before its show: money, popularity, and who runs the player's house
void TellMatch(const GameState&);  ///< who meets whom in what kind of match
void TellResult(const GameState&);
void TellPage(const GameState&);   ///< that lies open in the magazine
