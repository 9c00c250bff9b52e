#pragma once
#include <vector>

struct GameState;
struct PlayerRecord;

/// Each thing that a thrown or striking body meets hurts once. These arm the contacts anew.
void ResetStings(const GameState&, PlayerRecord&);      ///< a throw, fall or flight begins
void ResetItemStings(const GameState&, PlayerRecord&);  ///< a strike begins: people count apart

/// One contact, by the number of the person or thing. What came after the throw or strike began has none.
bool CanSting(const std::vector<int>& stings, int id);
void SetSting(std::vector<int>& stings, int id, int sting);
