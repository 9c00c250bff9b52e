#pragma once
#include <string>
#include <vector>

#include "figure.h"

struct Pair;
struct Sketch;
class Poser;

/// A body as it is seen: the higher the depth of a limb, the nearer it is drawn.
struct SeenBody {
    Figure figure;
    int facing = 1;
    ListFrom1<double, 13> depth;
    bool backOfHead = false;
};
/// What lies over most of somebody's face; empty when it reads, or when he shows the back of his head.
std::string HiddenBy(const SeenBody&, const SeenBody& other);

/// Names what looks wrong between two bodies where the move puts them: hidden faces, hands beside what they hold.
std::vector<std::string> CheckPair(const Poser&, const Pair&);
/// What lies over the face of somebody who is alone; empty when his face is seen.
std::string CheckFace(const Sketch&);
