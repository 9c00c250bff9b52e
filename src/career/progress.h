#pragma once
struct GameState;

void LoadProgress(GameState&);  ///< the saved career
/// Once people and houses are there, `complete` or not: what cannot be right is corrected, or the career set aside.
void CheckProgress(GameState&, bool complete);
void SaveProgress(GameState&);
void SaveCharts(GameState&);    ///< of the booker's television
void SaveCard(GameState&);      ///< how tonight's matches went

/// People, federations and career belong together: all are saved as they are now, or none. False when it failed.
bool SaveGame(GameState&);
