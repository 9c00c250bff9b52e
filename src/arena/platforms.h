#pragma once

struct GameState;
struct PlayerRecord;

/// Up, down and along what stands higher than the floor.

/// A place on the way; z is the depth at which the body is drawn there.
struct PlatformPoint { int x, y, z; };

void MountPlatform(GameState&, PlayerRecord&, int newPlatform, PlatformPoint);     ///< a climb; the man he grapples comes along
void DismountPlatform(PlayerRecord&, int newPlatform, PlatformPoint);  ///< a step down; y is the floor line below
void DismountCage(GameState&, PlayerRecord&, int newPlatform);                     ///< to another side of a wall
bool IsSideOutside(int platform);                                                 ///< of the cage: its left or right wall
void RiskSlip(GameState&, PlayerRecord&);                                          ///< the less his skill, the sooner he slips
