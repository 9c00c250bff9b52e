#pragma once

struct GameState;

/// The panel that presents a person or a federation, with two figures beside it. Places are design units.

namespace CardLogo { enum : int { None, Beside, FederationCard }; }
void LoadProfile(GameState&, int character, int x, int y, int includeFed, bool includeContract);
void UpdateProfile(GameState&, int character);
void UpdateProfilePortrait(GameState&, int slot, int character);  ///< of slot 1 it also chooses the companion in slot 2
void MoveProfileFigures(GameState&);  ///< in each frame: they stand there, breathe and hold what is theirs
void RemoveProfile(GameState&);
