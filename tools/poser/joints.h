#pragma once
#include <string>
#include <vector>

struct Sketch;
struct Film;
class Poser;

void CheckJoints(Sketch&);  ///< remarks on joints that no human body has
/// Eases a body from pose to pose as the game does and names what happens between them: limbs in the floor, limbs that jump.
std::vector<std::string> CheckFilm(const Poser&, const Film&);
