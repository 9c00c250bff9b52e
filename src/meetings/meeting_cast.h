#pragma once
struct GameState;

/// Four people come to a talk: the player, the other party, and behind each of them whoever stands by him.

void InviteGuests(GameState&);  ///< who comes, by slot
void PlaceGuests(GameState&);   ///< where they stand or sit
bool IsAccompanied(const GameState&, int slot);  ///< somebody else is seen behind him, and can speak
bool BringsManager(const GameState&);            ///< the player does, to a talk with somebody else
