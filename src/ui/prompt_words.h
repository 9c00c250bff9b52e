#pragma once
struct GameState;

/// What a control does for the player just now. Most of the time that is what it usually does.
const char* WordNow(const GameState&, const char* usual);

/// What the player must know at once; nothing when all is well.
const char* WarningNow(const GameState&);
