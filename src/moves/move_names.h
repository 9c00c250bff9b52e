#pragma once
#include <string>

/// What a move is called, by its number: a grapple, a hold on the ground, a strike or a flight; empty for none.
std::string MoveName(int id);
