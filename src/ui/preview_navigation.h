#pragma once
struct GameState;

/// Where the controller's push leads on the match preview: 0 the match, 1 the play box, 2 and 3 the speech before it,
/// 10 + slot a person of the cast.
int PreviewFocus(GameState&);
