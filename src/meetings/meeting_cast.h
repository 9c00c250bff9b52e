#pragma once
struct GameState;

/// Four people come to a talk: the player, the other party, and behind each of them whoever stands by him.

void InviteGuests(GameState&);  ///< who comes, by slot
void PlaceGuests(GameState&);   ///< where they stand or sit
