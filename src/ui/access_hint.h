#pragma once
struct GameState;

/// Beside what the access button does: a controller's four buttons with the one that is meant, or the Tab key while keys lead through
/// the menu. Others see nothing. The hints last as long as the screen.
void PlaceAccessHint(GameState&, double x, double y);
void ShowAccessHints(GameState&);  ///< when somebody else leads: keys, the mouse, a controller that comes or goes
