/*
 * Judges bodies in two ways: a single sketch by the angles between neighbouring limbs, and a film
 * by playing it tick by tick. The film check carries one eased body from step to step, so every
 * tick starts where the last one ended. After each tick the body is placed and measured against
 * the floor and against its place a tick before. Findings are gathered as text and stop nothing; a
 * film that names a pose nobody wrote throws.
 */
#include "joints.h"

#include <cmath>

#include "poser.h"

namespace {

struct Window { double least, most; };

// Both ends of the window are allowed: a knee at exactly 4 degrees passes, one at 5 is remarked
// on.
void Check(Sketch& sketch, const char* joint, double angle, Window window) {
    angle = Shortest(angle);
    if (angle < window.least || angle > window.most) sketch.remarks.push_back(std::string(joint) + " " + std::to_string(std::lround(angle)));
}

// ---- Films ----

double Eased(double current, double target, int tween) {
    // Each tick goes 1/tween of the way that is left: from 0 to 30 with tween 3 gives 10, then
    // 16.7. A tween of 0 or less counts as 1 and arrives at once.
    const double next = current + (target - current) / std::max(tween, 1);
    // Without this last step the value would creep toward the target and hardly ever reach it.
    return std::abs(target - next) < 1 ? target : next;
}

// Shifts the target by one turn at most, so that the limb takes the short way: from 10 to 350 it
// heads for -10, which is 20 degrees instead of 340.
double NearestTurn(double target, double current) {
    if (current < target - 180) return target - 360;
    if (current >= target + 180) return target + 360;
    return target;
}

void Ease(Pose& current, const Pose& target, int tween) {
    for (int limb = 1; limb <= 13; ++limb) {
        // Starting from the target lets all fields that are not eased below change at once.
        LimbPose eased = target[limb];
        const LimbPose& old = current[limb];
        const double angle = std::fmod(old.A, 360);
        eased.A = Eased(angle, NearestTurn(target[limb].A, angle), tween);
        eased.X = Eased(old.X, target[limb].X, tween);
        eased.Y = Eased(old.Y, target[limb].Y, tween);
        eased.S = Eased(old.S, target[limb].S, tween);
        current[limb] = eased;
    }
}

constexpr double deepestInFloor = 14, furthestJump = 55, furthestJumpOfArms = 75;  // arms are light

std::string Sinks(const Figure& figure) {
    // Starting at the limit means that shallower points go unnoticed; y grows downward from the
    // floor at 0.
    double lowest = deepestInFloor;
    std::string limb;
    for (const BodyPoint& point : Outline())
        if (const double y = Locate(figure, point).y; y > lowest) {
            lowest = y;
            limb = "limb " + std::to_string(point.limb) + " is " + std::to_string(std::lround(y)) + " px in the floor";
        }
    return limb;
}

// Names the first limb in number order that goes too far, not the one that goes farthest.
std::string Jumps(const Figure& before, const Figure& now) {
    for (int limb = 1; limb <= 13; ++limb)
        if (const double way = std::hypot(now[limb].x - before[limb].x, now[limb].y - before[limb].y); way > (limb < 8 ? furthestJump : furthestJumpOfArms))
            return "limb " + std::to_string(limb) + " jumps " + std::to_string(std::lround(way)) + " px";
    return {};
}

}  // namespace

void CheckJoints(Sketch& sketch) {
    if (sketch.plain) return;
    const auto at = [&](int limb) { return sketch.Direction(limb); };
    // an arm held out to the side bends either way on the screen
    Check(sketch, "elbow R", at(9) - at(8), {-155, 155});
    Check(sketch, "elbow L", at(12) - at(11), {-155, 155});
    Check(sketch, "neck", at(3) - at(2), {-60, 55});
    Check(sketch, "waist", at(2) - at(1), {-45, 95});
    if (sketch.sideways) return;
    Check(sketch, "knee R", at(5) - at(4), {-150, 4});
    Check(sketch, "knee L", at(7) - at(6), {-150, 4});
    // Trunk and legs count their angles in opposite senses, hence a sum and not a difference. Hips
    // at 10 and a thigh at 30 make 40, and still do when the body is tilted by 20 to 30 and 10.
    Check(sketch, "hip R", at(4) + at(1), {-45, 150});
    Check(sketch, "hip L", at(6) + at(1), {-45, 150});
}

std::vector<std::string> CheckFilm(const Poser& poser, const Film& film) {
    std::vector<std::string> faults;
    std::optional<Pose> current;
    std::optional<Figure> before;
    for (const FilmStep& step : film.steps) {
        const Sketch* sketch = poser.Find(step.frame);
        if (!sketch) throw PoseError(film.place + ": there is no pose " + std::to_string(step.frame));
        if (!current) current = sketch->ToPose();
        for (int tick = 1; tick <= step.ticks; ++tick) {
            Ease(*current, sketch->ToPose(), step.tween);
            // This has to follow the easing, which would otherwise leave these limbs on their way.
            for (int limb : step.snapped) (*current)[limb] = sketch->ToPose()[limb];
            const Figure figure = PlaceBody(*current);
            const std::string where = film.title + ", pose " + std::to_string(step.frame) + " tick " + std::to_string(tick) + ": ";
            if (const std::string fault = Sinks(figure); !fault.empty()) faults.push_back(where + fault);
            // The very first tick has nothing before it to be compared with.
            if (before)
                if (const std::string fault = Jumps(*before, figure); !fault.empty()) faults.push_back(where + fault);
            before = figure;
        }
    }
    return faults;
}
