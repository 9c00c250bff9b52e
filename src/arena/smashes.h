#pragma once

struct GameState;
struct PlayerRecord;

/// Bodies that are thrown, fall or ride into furniture, weapons, cage and ropes. Until things lie about, they meet nothing.

namespace Landing { enum : int { Light = -2, OnFront = -1, None = 0, OnBack = 1 }; }
inline void FindSmashes(GameState&, PlayerRecord&, int /*limb*/, int /*landing*/) {}
inline void ShakePlatform(GameState&, PlayerRecord&, int /*risk*/) {}
