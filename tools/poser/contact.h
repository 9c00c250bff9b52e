#pragma once
#include <string>
#include <vector>

struct Pair;
class Poser;

/// Names what looks wrong between two bodies where the move puts them: hidden faces, hands beside what they hold.
std::vector<std::string> CheckPair(const Poser&, const Pair&);
