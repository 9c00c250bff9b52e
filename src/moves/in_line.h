#pragma once
struct GameState;
struct PlayerRecord;

/// Whether two people are level in depth, within so many pixels.
bool InLine(const GameState&, const PlayerRecord&, const PlayerRecord& target, int rangeY);
