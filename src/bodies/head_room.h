#pragma once

struct GameState;
struct PlayerRecord;

/// Nobody's head ends in another's lap: who gets onto his hands and knees slides back from whoever is before him.
/// Where ropes or people behind him leave no room, the other steps back.
void MakeHeadRoom(GameState&, PlayerRecord&);
