#pragma once

struct GameState;

/// Who belongs to which federation. After loading, membership changes only here.

bool MoveChar(GameState&, int character, int newFed);  ///< false when nobody moved: nobody there, already there, or the last of his federation
void BuryChar(GameState&, int character);              ///< also the last of his federation, which then gets somebody else
void JoinRoster(GameState&, int character, int fed);   ///< for the loaders: appended, whatever he was before

int FindBooker(const GameState&, int fed);  ///< 0 while nobody has followed one who has died or left
int FindTopFed(const GameState&);
int FindWorstFed(const GameState&);
/// The best wrestler of a promotion (0: all that compete) by a stat 1..8, by all (0) or by salary (9).
int FindBestChar(const GameState&, int promotion, int category);

int FedAverage(const GameState&, int fed, int stat);
int CountRatio(const GameState&, int fed, int allegiance);  ///< members of an alignment, referees left out
int CountGender(const GameState&, int fed, int gender);
int CountWages(const GameState&, int fed);
