#pragma once
struct GameState;
struct PlayerRecord;

/// Now and then one of those who fight says a word to the other that the crowd shouldn't hear.
void Whisper(GameState&, PlayerRecord&);
