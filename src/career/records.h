#pragma once

struct GameState;

/// How the player's year went so far.
int NextFreeDate(const GameState&, int date);  ///< the first show week from there on with nothing booked, 0 none
int PromoUsed(const GameState&, int promo);    ///< 1 when it was held within the last four weeks
int LastResult(const GameState&);              ///< 1 won, -1 lost, 0 nothing decided yet
int MatchRecord(const GameState&, int task);   ///< 0 shows before today, 1 percent of them won
bool HasFoughtOften(const GameState&);         ///< so that a percentage of wins says something
int OpponentHistory(const GameState&, int character);  ///< how the last match against him ended
int LastOpponent(const GameState&);            ///< below 0 after a loss
int FindStreak(const GameState&);              ///< weeks won in a row
void RemoveOpponent(GameState&, int character);  ///< matches against him are off
