#pragma once
#include <string>
#include <vector>

#include "contact.h"

/// One frame of a move: who holds and who is held, both as they are seen, and the mat at y 0.
struct SeenTick {
    std::string text;
    bool blow = false;
    SeenBody holder, held;
};

/// Names what the eye stumbles over: faces behind limbs, limbs in the mat, a back in the air when the blow falls, bodies that jump.
std::vector<std::string> FindFaults(const std::vector<SeenTick>&);
