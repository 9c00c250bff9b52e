#pragma once

struct GameState;
struct PlayerRecord;

/// Bodies that are thrown, fall, roll or ride into what stands about.

namespace Landing { enum : int { Light = -2, OnFront = -1, None = 0, OnBack = 1 }; }  // Light: he lies and a blow presses him down

/// A frame in which he can hit something. Each thing hurts once, until his stings are armed anew. limb: whose height counts, 0 his feet.
void FindSmashes(GameState&, PlayerRecord&, int limb, int landing);
void ShakePlatform(GameState&, PlayerRecord&, int risk);  ///< he takes a blow on top of an item; with risk it may break under him
