#pragma once

struct GameState;
struct PlayerRecord;

/// The steps of the world's collision. Some answer what a runner would crash into.
namespace Crash { enum : int { None = 0, LeftOfRing = -1, RightOfRing = -2, Wall = -3 }; }  // above 0 a piece of furniture

int HoldOnFloor(GameState&, PlayerRecord&);   ///< ropes, the apron's edge and the sides of the arena
int HoldOnApron(GameState&, PlayerRecord&);
void FindCorner(GameState&, PlayerRecord&, int platform);  ///< who presses into a corner climbs its post
void HoldOnCage(GameState&, PlayerRecord&);

// What several of them ask
bool WalksAbout(const PlayerRecord&);
bool PushesOn(const GameState&, const PlayerRecord&);          ///< a touch player only while a finger is down
void Resist(double& place, double held, double& friction);     ///< puts him back on the line, which he feels
void Keep(double& place, double least, double most, double& friction);
