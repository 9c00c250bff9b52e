#pragma once
#include <filesystem>
#include <string>

class Poser;

inline constexpr int lastFrame = 1340;

std::string FramesText(const Poser&);  ///< "Frames.txt": the highest number, then X Y Z A S D F of 13 limbs for each pose
std::string GripsText(const Poser&);   ///< "Grips.txt": what the hands of each pose hold of the other body
/// Brings poses that somebody changed in a saved table back into the folder's texts, as plain values. Returns how many.
int AdoptFrames(const std::filesystem::path& savedTable, const std::filesystem::path& folder);
