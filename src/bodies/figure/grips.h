#pragma once
#include <map>
#include <string_view>
#include <vector>

struct GameState;
struct PlayerRecord;

/// What a hand holds of the other body in a pose. A pose is made for two people of one size who have come to rest. The arm
/// follows the other body, so the hand keeps hold of it whoever the two are, and while they move.
struct Grip {
    int arm = 0;                 ///< its upper arm, 8 or 11
    bool ofHeld = true;          ///< the grappler's hand on the held one; else the other way round
    int limb = 0;                ///< of the other body
    double ahead = 0, down = 0;  ///< where on that limb
    double x = 0, up = 0;        ///< px beside that point: ahead of the one whose hand it is, and up
    bool elbowOut = false;
};
struct GripTable { std::map<int, std::vector<Grip>> grips; };  ///< by pose

void LoadGrips(GripTable&, std::string_view text);  ///< "Grips.txt": in each line a pose and the values above
void KeepHold(const GameState&, PlayerRecord&);     ///< once a frame, after all bodies were placed
