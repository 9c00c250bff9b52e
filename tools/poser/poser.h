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
    const std::vector<Pair>& Pairs() const { return texts.pairs; }
    const Sketch* Find(int frame) const;
    const Pair* PairOf(int frame) const;  ///< the first that names the pose; its hands are made for that one

private:
    const Sketch& Solve(int frame, const std::string& askedBy);
    void HoldAgain(Sketch&);

    PoseTexts texts;
    std::map<int, Sketch> poses;
    std::set<int> begun;
};
