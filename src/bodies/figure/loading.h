#pragma once

struct GameState;
struct PlayerRecord;

/// Builds a person of the scene from its character: role, costume, side, place, condition and pictures.
/// The caller has set whom the slot shows and who belongs to whom.
void LoadPlayer(GameState&, int cyc);
void RemovePlayers(GameState&);  ///< takes everybody off the stage
