#pragma once

struct GameState;

/// The pages of the magazine. What happens in a week, above 0, happens in the house `fed`.
int AddEvent(GameState&, int character, int event);  ///< one more page, with what the story does; answers whom it is about, 0 when nothing is told
void UnreportEvent(GameState&, int character);       ///< takes the last page back; what it did holds at once
