/*
 * Checks by geometry whether a drawn pose reads: whether faces are covered and whether hands are
 * where they hold. A sketch is placed into a SeenBody, which gives each limb a position and a
 * depth. Faces are then tested at a few spots against limbs treated as thick lines, and holds by
 * the distance between two located points. CheckPair does this for two bodies in both directions,
 * CheckFace for one. An empty string means no complaint throughout.
 */
#include "contact.h"

#include <algorithm>
#include <cmath>

#include "poser.h"

namespace {

/// A body of the pair on the screen.
struct Placed : SeenBody {
    // Only a reference, so the sketch must outlive the check. CheckPair also compares its address
    // to see whether both bodies use one sketch.
    const Sketch& sketch;
};

/// A limb is as good as a thick line.
struct Bone { double fromAhead, from, to, thickness; };
// Limbs count from 1, so the first entry is empty. Thickness is measured from the axis to one
// side: limb 4 runs from 2 to 26 down and reaches 9 px around that, so along its axis it covers -7
// to 35.
constexpr Bone bones[] = {{}, {0, -6, 6, 14}, {0, -36, -4, 14}, {2, -14, -10, 15}, {0, 2, 26, 9}, {0, 0, 44, 7}, {0, 2, 26, 9}, {0, 0, 44, 7}, {0, 0, 22, 7}, {0, 0, 22, 6}, {0, 6, 6, 7}, {0, 0, 22, 7}, {0, 0, 22, 6}, {0, 6, 6, 7}};

// Distance from a point to a line with ends. The clamp keeps the nearest place on the line: from
// (0, 0) to (10, 0), the point (13, 4) is measured from the end and is 5 away. A line without
// length counts as its first point.
double WayTo(Spot point, Spot from, Spot to) {
    const double x = to.x - from.x, y = to.y - from.y, length = x * x + y * y;
    const double along = length > 0 ? std::clamp(((point.x - from.x) * x + (point.y - from.y) * y) / length, 0.0, 1.0) : 0;
    return std::hypot(point.x - from.x - along * x, point.y - from.y - along * y);
}

bool Covers(const SeenBody& body, int limb, Spot point) {
    const Bone& bone = bones[limb];
    const Spot from = Locate(body.figure, {limb, bone.fromAhead, bone.from}, body.facing), to = Locate(body.figure, {limb, bone.fromAhead, bone.to}, body.facing);
    return WayTo(point, from, to) < bone.thickness;
}

/// What lies over a spot of the face.
std::string CoveredBy(const SeenBody& body, const SeenBody& other, Spot spot) {
    for (const SeenBody* coverer : {&body, &other})
        for (int limb = 1; limb <= 13; ++limb)
            if (coverer->depth[limb] > body.depth[3] && Covers(*coverer, limb, spot)) return (coverer == &body ? "his own limb " : "the other's limb ") + std::to_string(limb);
    return {};
}

std::string HiddenFace(const Placed& body, const SeenBody& other) {
    const std::string by = HiddenBy(body, other);
    return by.empty() ? "" : "face of " + std::to_string(body.sketch.frame) + " hidden by " + by;
}

std::string MissedHold(const Placed& body, const Placed& other, const Words& hold) {
    // A dot as second character says that the point is on the other body; the two characters are
    // then cut off before the name is looked up. The hold must have at least three words.
    const bool hisOwn = hold[2][1] != '.';
    const BodyPoint* held = PointNamed(hisOwn ? hold[2] : hold[2].substr(2));
    const Placed& on = hisOwn ? body : other;
    const int hand = hold[0] == "Ra" ? 10 : hold[0] == "La" ? 13 : 0;
    const auto added = [&](std::size_t i) { return hold.size() > i && hold[i] != "out" ? std::stod(hold[i]) : 0.0; };
    // Unknown points and holds that don't begin with Ra or La are passed over without complaint.
    if (!held || hand == 0) return {};
    const Spot at = Locate(body.figure, {hand, 0, 6}, body.facing), wanted = Locate(on.figure, *held, on.facing);
    // The fourth word shifts the wanted place ahead, the fifth upwards, as y grows downwards. With
    // facing -1 and the words 5 and 4, the hand belongs 5 px to the left of the point and 4 px
    // above it.
    const double missed = std::hypot(at.x - wanted.x - added(3) * body.facing, at.y - wanted.y + added(4));
    constexpr double enough = 10;
    return missed > enough ? hold[0] + " of " + std::to_string(body.sketch.frame) + " is " + std::to_string(std::lround(missed)) + " px off " + hold[2] : "";
}

SeenBody Seen(const Sketch& sketch, const Footing& footing, double depth, const ListFrom1<int, 13>& moved) {
    constexpr int head = 3, backOfHead = 1;
    const Pose pose = sketch.ToPose();
    SeenBody seen{sketch.Placed(footing), footing.facing, {}, pose[head].F == backOfHead};
    // A whole step of depth between the bodies weighs 1000, so it outranks the limbs' own order as
    // long as their values stay well below that.
    for (int limb = 1; limb <= 13; ++limb) seen.depth[limb] = depth * 1000 + moved[limb] + pose[limb].Z;
    return seen;
}

// The holder stands at 0, faces 1 and has depth 0; ahead, facing and depth of the pair apply to
// the held one alone. Which is which is told by address, so the body must be the pair's own member
// and not a copy.
Placed Place(const Poser& poser, const Pair& pair, const PairBody& body) {
    const Sketch* sketch = poser.Find(body.frame);
    if (!sketch) throw PoseError(pair.place + ": there is no pose " + std::to_string(body.frame));
    const bool held = &body == &pair.held;
    const int facing = held ? pair.facing : 1;
    const Footing footing{held ? pair.ahead : 0, body.up, facing, body.turned};
    return {Seen(*sketch, footing, held ? pair.depth : 0, body.depth), *sketch};
}

}  // namespace

/// Eye, cheek, nose and mouth: a face reads as long as half of it is seen.
std::string HiddenBy(const SeenBody& body, const SeenBody& other) {
    constexpr int head = 3;
    if (body.backOfHead) return {};
    int hidden = 0;
    std::string by;
    for (const BodyPoint& point : {BodyPoint{head, 8, -13}, {head, 3, -8}, {head, 13, -8}, {head, 9, -1}})
        if (const std::string cover = CoveredBy(body, other, Locate(body.figure, point, body.facing)); !cover.empty()) {
            ++hidden;
            by = cover;
        }
    // Three of the four spots have to be covered. The name returned is that of the last cover
    // found, even if others lie over the rest.
    return hidden > 2 ? by : "";
}

std::string CheckFace(const Sketch& sketch) {
    constexpr double farAway = 10000;
    const Placed alone{Seen(sketch, {}, 0, {}), sketch};
    // The same sketch stands in as the other body, too far off for its limbs to reach, so only his
    // own can cover the face.
    return HiddenFace(alone, Seen(sketch, {.x = farAway, .up = 0, .facing = 1, .addedAngle = {}}, 0, {}));
}

std::vector<std::string> CheckPair(const Poser& poser, const Pair& pair) {
    const Placed holder = Place(poser, pair, pair.holder), held = Place(poser, pair, pair.held);
    std::vector<std::string> faults;
    const auto note = [&](const std::string& fault) { if (!fault.empty()) faults.push_back(pair.title + ": " + fault); };
    note(HiddenFace(holder, held));
    note(HiddenFace(held, holder));
    for (const Words& hold : holder.sketch.holds) note(MissedHold(holder, held, hold));
    // When both use one sketch, its holds have been checked from the holder's side already.
    if (&held.sketch != &holder.sketch)
        for (const Words& hold : held.sketch.holds) note(MissedHold(held, holder, hold));
    return faults;
}
