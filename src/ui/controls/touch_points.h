#pragma once
struct GameState;
struct PlayerRecord;

/// Where fingers are in the arena.
struct WorldPoint { double x, y; };
WorldPoint FingerAt(const GameState&, int slot);
WorldPoint FingerStart(const GameState&, int slot);
WorldPoint Between(const WorldPoint&, const WorldPoint&);

/// The point of a body that walks to its target.
WorldPoint ReferencePoint(const GameState&, const PlayerRecord&);
