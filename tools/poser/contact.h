#pragma once
#include <string>
#include <vector>

struct Pair;
struct Sketch;
class Poser;

/// Names what looks wrong between two bodies where the move puts them: hidden faces, hands beside what they hold.
std::vector<std::string> CheckPair(const Poser&, const Pair&);
/// What lies over the face of somebody who is alone; empty when his face is seen.
std::string CheckFace(const Sketch&);
