/*
 * Goes through the ticks of a played move and turns what looks wrong into lines of text.
 * FindFaults first looks at the ticks with a blow, then has FindFaultsOf walk the film once for
 * each of the two bodies. The Notes there join neighbouring ticks with the same fault into one
 * line, so the ticks must come in the order in which they were played. The y values grow downwards
 * from the mat at 0.
 */
#include "move_faults.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double deepest = 14, highest = 8, furthest = 60;  // px
constexpr int longestHidden = 2;                            // ticks

std::string Px(double px) { return std::to_string(std::lround(px)) + " px"; }
bool IsTrunk(int limb) { return limb <= 3; }

/// How deep the lowest point of a body lies in the mat; below 0 over it.
template <class Counts>
double Depth(const SeenBody& body, Counts counts) {
    // Starts far above the mat, so that a point that counts replaces it.
    double lowest = -1000;
    for (const BodyPoint& point : Outline())
        if (counts(point.limb)) lowest = std::max(lowest, Locate(body.figure, point, body.facing).y);
    return lowest;
}

double HandDepth(const SeenBody& body) {
    return std::max(Locate(body.figure, {10, 0, 10}, body.facing).y, Locate(body.figure, {13, 0, 10}, body.facing).y);
}

double Jump(const SeenBody& before, const SeenBody& now) {
    double way = 0;
    for (int limb = 1; limb <= 7; ++limb) way = std::max(way, std::hypot(now.figure[limb].x - before.figure[limb].x, now.figure[limb].y - before.figure[limb].y));
    return way;
}

/// What is wrong with one of the two, gathered over the ticks in which it lasts.
class Notes {
public:
    Notes(std::string who, std::vector<std::string>& faults) : who(std::move(who)), faults(faults) {}
    void Add(const std::string& tick, double worst, bool wrong) {
        // A tick without the fault closes the run, so the same fault later on gets a line of its
        // own.
        if (!wrong) return End();
        if (ticks++ == 0) from = tick;
        to = tick;
        most = std::max(most, worst);
    }
    void End() {
        // A run is told only if it is longer than leastTicks: with 2, a face must be hidden for
        // three ticks in a row. A worst of 0 is left out of the text.
        if (ticks > leastTicks) faults.push_back(from + (from == to ? "" : " to " + to) + ": " + who + (most > 0 ? " " + Px(most) : ""));
        ticks = 0;
        most = 0;
    }
    int leastTicks = 0;

private:
    std::string who, from, to;
    std::vector<std::string>& faults;
    int ticks = 0;
    double most = 0;
};

void FindFaultsOf(const std::vector<SeenTick>& film, SeenBody SeenTick::*one, SeenBody SeenTick::*other, const std::string& who, std::vector<std::string>& faults) {
    Notes face(who + "'s face is hidden", faults), trunk(who + " is in the mat", faults), legs(who + "'s legs are in the mat", faults), hands(who + "'s hand is in the mat", faults), jumps(who + " jumps", faults);
    face.leastTicks = longestHidden;
    const SeenTick* before = nullptr;
    for (const SeenTick& tick : film) {
        const SeenBody& body = tick.*one;
        const double trunkDepth = Depth(body, IsTrunk), legDepth = Depth(body, [](int limb) { return !IsTrunk(limb); }), handDepth = HandDepth(body);
        face.Add(tick.text, 0, !HiddenBy(body, tick.*other).empty());
        trunk.Add(tick.text, trunkDepth, trunkDepth > deepest);
        legs.Add(tick.text, legDepth, legDepth > deepest);
        hands.Add(tick.text, handDepth, handDepth > 2 * deepest);
        // The first tick has nothing to be compared with and counts as no jump.
        const double jump = before ? Jump(before->*one, body) : 0;
        jumps.Add(tick.text, jump, jump > furthest);
        before = &tick;
    }
    // A run that lasts to the final tick has met no good tick to close it.
    for (Notes* notes : {&face, &trunk, &legs, &hands, &jumps}) notes->End();
}

}  // namespace

std::vector<std::string> FindFaults(const std::vector<SeenTick>& film) {
    std::vector<std::string> faults;
    // Depth is negative in the air: a lowest trunk point at y -20 gives a height of 20 px, which
    // is above 8 and is told.
    for (const SeenTick& tick : film)
        if (const double height = -Depth(tick.held, IsTrunk); tick.blow && height > highest) faults.push_back(tick.text + ": at the blow the victim is " + Px(height) + " above the mat");
    FindFaultsOf(film, &SeenTick::holder, &SeenTick::held, "the grappler", faults);
    FindFaultsOf(film, &SeenTick::held, &SeenTick::holder, "the victim", faults);
    return faults;
}
