#pragma once

struct GameState;

/// The pages of the magazine.
void AddEvent(GameState&, int character, int event);  ///< one more page, with what the story does to him
void UnreportEvent(GameState&, int character);        ///< takes the last page back; what it did holds at once
