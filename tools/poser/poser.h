#pragma once
#include <map>
#include <set>

#include "pose_text.h"
#include "sketch.h"

/// Works out the poses of the texts: joint angles, height of the hips, planted feet, hands that reach what they hold.
class Poser {
public:
    explicit Poser(PoseTexts texts);  ///< throws PoseError
    const std::map<int, Sketch>& Poses() const { return poses; }
    const std::vector<Film>& Films() const { return texts.films; }
    const Sketch* Find(int frame) const;

private:
    const Sketch& Solve(int frame, const std::string& askedBy);

    PoseTexts texts;
    std::map<int, Sketch> poses;
    std::set<int> begun;
};
