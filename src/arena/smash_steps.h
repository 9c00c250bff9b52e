#pragma once
#include <vector>

struct GameState;
struct PlayerRecord;

/// How a body meets what is around it, in whole pixels.
struct Contact {
    int x, height, ground;
    int landing;
};

void SmashFurniture(GameState&, PlayerRecord&, const Contact&);
void SmashWeapons(GameState&, PlayerRecord&, const Contact&);
void SmashWalls(GameState&, PlayerRecord&, const Contact&);  ///< the cage's and ropes of barbed wire
void SmashPeople(GameState&, PlayerRecord&, const Contact&);

// What several of them ask
bool IsArmed(const Contact&, const std::vector<int>& stings, int id);  ///< whoever lies is hurt each time
void Hurt(GameState&, PlayerRecord&, double pain);  ///< from his health, and when he stands also from his time on the floor
void Bleed(GameState&, PlayerRecord&, double x, double y, double ground, double size);  ///< fire, broken glass and tacks cut
