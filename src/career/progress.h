#pragma once
struct GameState;

void LoadProgress(GameState&);  ///< the saved career
/// Once people and houses are there, `complete` or not: what cannot be right is corrected, or the career set aside.
void CheckProgress(GameState&, bool complete);
void SaveProgress(GameState&);

/// People, federations and career belong together: all are saved as they are now, or none. False when it failed.
bool SaveGame(GameState&);
