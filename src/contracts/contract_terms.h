#pragma once

struct CharacterRecord;
struct GameState;

/// What a character is worth and on what terms he works. Money is dollars a week.

int StatAverage(const GameState&, int character, int bias);  ///< the stat `bias` counts five times, 0 none
int PhysicalAverage(const GameState&, int character);
int CalculateWorth(const GameState&, int character);
int ContractFilter(int sum, int weeks);  ///< short contracts pay less a week, long ones more
int PolicyOnClause(const GameState&, int fed, int clause);  ///< what the house decides for everybody: -1 withheld, 1 granted, 0 nothing
bool ClauseEntitled(const GameState&, int character, int clause, int promotion);
int ClauseFilter(const GameState&, int character, int sum, int clauseA, int clauseB, int clauseC, int promotion);
void GenerateContract(GameState&, int character);  ///< fresh terms in his present federation
void WorkFreely(CharacterRecord&);                 ///< no salary, no weeks, his own master: students and bookers
