/*
 * Works out each pose from its line of wishes. The wishes fill a draft in the order they are
 * written, but feet, height, partner and grips are set aside until the directions they depend on
 * are known. Solve finishes trunk and legs first, stores that half-done sketch where a partner can
 * find it, and then lets the hands reach. It calls itself for poses that are copied from or held,
 * and the stored poses keep each from being done twice. When all are there, the grips of pairs are
 * repeated and the joints checked last.
 */
#include "poser.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <numbers>

#include "joints.h"

namespace {

/// The other body, standing where the move puts him, and what the move does to this one.
struct Partner { Figure figure; int facing = -1; Footing own; };

/// What a line wishes for and what can only be worked out once the trunk stands.
struct Draft {
    // A reference: the line must outlive the draft, as those kept in the Poser's texts do.
    const PoseLine& line;
    Sketch sketch{};
    // Copied grips stay apart from the line's own, because they count only if this pose has a
    // partner too.
    std::vector<Words> feet{}, grips{}, copiedGrips{};
    Words partner{}, hung{};
    // Optional, since "down 0" is a wish and no "down" at all means that the height is to be
    // worked out.
    std::optional<double> down{}, air{};
    double sink = 0;      ///< a body that is still on its way when it has to be down aims lower than the floor
    bool inPair = false;  ///< a line of its own says how the move sets both down, and is checked by itself

    // Words are counted from the verb as 0, so the first number is 1.
    double Number(const Words& words, std::size_t i) const {
        if (i >= words.size()) throw PoseError(line.place + ": \"" + words.front() + "\" needs more numbers");
        return ToNumber(words[i], line.place);
    }
    [[noreturn]] void Fail(const std::string& what) const { throw PoseError(line.place + ": " + what); }
};

using FindPose = std::function<const Sketch&(int, const std::string&)>;

// ---- Wishes that count at once ----

/// The drawings of the near and the far hand.
const std::map<std::string, std::pair<int, int>> handShapes{{"open", {1, 1}}, {"grip", {2, 2}}, {"flat", {3, 3}}, {"point", {4, 5}}, {"fist", {8, 10}}, {"hold", {8, 7}}, {"thumb", {9, 9}},
    {"spread", {11, 11}}, {"palm", {12, 12}}};

// The first word shapes limb 10 and the second limb 13: "hands fist grip" gives drawings 8 and 2.
// With one word the other hand stays as it is.
void ShapeHands(Draft& draft, const Words& wish) {
    for (std::size_t i = 1; i < wish.size() && i <= 2; ++i) {
        const auto shape = handShapes.find(wish[i]);
        if (shape == handShapes.end()) draft.Fail("no hand is called " + wish[i]);
        draft.sketch.drawing[i == 1 ? 10 : 13] = i == 1 ? shape->second.first : shape->second.second;
    }
}

// "legs" takes the hips and limbs 4 to 7, "top" all the others, "arms" 8 to 13, and no word takes
// everything. The height is not copied, as Stand finds it anew. What was set earlier in the line
// is overwritten, so a pose's own directions belong after "like".
void CopyFrom(Draft& draft, const Words& wish, const FindPose& find) {
    const Sketch& source = find(static_cast<int>(draft.Number(wish, 1)), draft.line.place);
    const std::string part = wish.size() > 2 ? wish[2] : "";
    const auto taken = [&](int limb) {
        const bool lower = limb == 1 || (limb >= 4 && limb <= 7);
        return part.empty() || (part == "legs" && lower) || (part == "top" && !lower) || (part == "arms" && limb >= 8);
    };
    for (int limb = 1; limb <= 13; ++limb) {
        if (!taken(limb)) continue;
        draft.sketch.direction[limb] = source.direction[limb];
        draft.sketch.drawing[limb] = source.drawing[limb];
        // The order of drawing makes sense only for a whole body, so a part leaves it alone.
        if (part.empty()) draft.sketch.rank[limb] = source.rank[limb];
    }
    if (part != "legs") draft.copiedGrips = source.holds;
    if (part.empty() || part == "legs") {
        draft.sketch.hipsX = source.hipsX;
        draft.sketch.sideways = source.sideways;
    }
}

/// Who turns his hips away shows calves and heels, not his laces.
void TurnLegs(Sketch& sketch) {
    constexpr int fromBehind = 3;
    // Reads the drawing of the hips, which therefore has to be set before this is called.
    for (int limb = 4; limb <= 7; ++limb) sketch.drawing[limb] = sketch.drawing[1] == fromBehind ? 2 : 1;
}

// Only the directions change sides; drawings and ranks stay with their limbs.
void SwapSides(Sketch& sketch) {
    for (const auto& [right, left] : {std::pair{4, 6}, {5, 7}, {8, 11}, {9, 12}, {10, 13}}) std::swap(sketch.direction[right], sketch.direction[left]);
}

// The trunk counts its angles the other way from arms and legs, hence the two signs. Limbs without
// a direction yet stay without, so "tilt" acts on what stands before it in the line.
void Tilt(Sketch& sketch, double forward) {
    for (int limb = 1; limb <= 13; ++limb)
        if (sketch.direction[limb]) *sketch.direction[limb] += limb <= 3 ? forward : -forward;
}

/// Brings whole parts before or behind the rest of the body.
void Reorder(Draft& draft, const Words& wish) {
    std::vector<int> chosen, rest;
    for (std::size_t i = 1; i < wish.size(); ++i) {
        const std::vector<int> limbs = LimbsNamed(wish[i]);
        if (limbs.empty()) draft.Fail("no limb is called " + wish[i]);
        chosen.insert(chosen.end(), limbs.begin(), limbs.end());
    }
    // Going through the ranks from the back keeps the rest in the order they had among themselves;
    // the chosen limbs take the order in which they were named.
    for (int rank = 1; rank <= 13; ++rank)
        for (int limb = 1; limb <= 13; ++limb)
            if (draft.sketch.rank[limb] == rank && std::find(chosen.begin(), chosen.end(), limb) == chosen.end()) rest.push_back(limb);
    // A higher rank lies further to the front. "over" puts the named limbs last; "under" and
    // "order" both put them first, from the back forward.
    std::vector<int> order = wish[0] == "over" ? rest : chosen;
    const std::vector<int>& front = wish[0] == "over" ? chosen : rest;
    order.insert(order.end(), front.begin(), front.end());
    // A limb named twice stands in the chosen ones twice and is missing from the rest, which makes
    // 14.
    if (order.size() != 13) draft.Fail("a limb is named twice, or some are missing");
    for (int rank = 1; rank <= 13; ++rank) draft.sketch.rank[order[rank - 1]] = rank;
}

// One word for the verb and 7 for each limb make 92; X of limb 2 is word 8.
void TakePlain(Draft& draft, const Words& wish) {
    if (wish.size() != 1 + 13 * 7) draft.Fail("plain values are 13 times X Y Z A S D F");
    Pose pose;
    for (int limb = 1; limb <= 13; ++limb) {
        const auto value = [&](int field) { return draft.Number(wish, static_cast<std::size_t>((limb - 1) * 7 + field)); };
        pose[limb] = {value(1), value(2), value(3), value(4), value(5), value(6) < 0 ? -1 : 1, static_cast<int>(value(7))};
    }
    draft.sketch.TakeOver(pose);
}

// Numbers go to the limbs of a part in order: "Rl 2 -88" sets limb 4 to 2 and limb 5 to -88. If
// there are fewer numbers than limbs, the later limbs keep what they had.
void Point(Draft& draft, const Words& wish) {
    static const std::map<std::string, std::vector<int>> limbs{{"trunk", {1, 2, 3}}, {"hips", {1}}, {"body", {2}}, {"head", {3}}, {"Ra", {8, 9, 10}}, {"La", {11, 12, 13}}, {"Rl", {4, 5}}, {"Ll", {6, 7}},
        {"Rh", {10}}, {"Lh", {13}}};
    const std::vector<int>& parts = limbs.at(wish[0]);
    for (std::size_t i = 0; i < parts.size() && i + 1 < wish.size(); ++i) draft.sketch.direction[parts[i]] = draft.Number(wish, i + 1);
}

/// A limb that points somewhere no longer holds what it held in the pose this one was copied from.
void LetGo(Draft& draft, const std::string& limb) {
    std::erase_if(draft.copiedGrips, [&](const Words& grip) { return grip[0] == limb; });
}

using Verb = std::function<void(Draft&, const Words&, const FindPose&)>;

const std::map<std::string, Verb>& Verbs() {
    static const Verb point = [](Draft& d, const Words& w, const FindPose&) {
        // Comes before either branch: a new direction and a new grip both replace the copied grip
        // of the same limb.
        LetGo(d, w[0]);
        // A grip waits in the draft, because its target may be on a body that is not placed yet.
        w.size() > 1 && w[1] == "@" ? d.grips.push_back(w) : Point(d, w);
    };
    // Turning only the hand leaves the grip of its arm in force, so nothing is let go here.
    static const Verb turnHand = [](Draft& d, const Words& w, const FindPose&) { Point(d, w); };
    static const Verb foot = [](Draft& d, const Words& w, const FindPose&) { d.feet.push_back(w); };
    static const Verb reorder = [](Draft& d, const Words& w, const FindPose&) { Reorder(d, w); };
    static const std::map<std::string, Verb> verbs{
        {"trunk", point}, {"hips", point}, {"body", point}, {"head", point}, {"Ra", point}, {"La", point}, {"Rl", point}, {"Ll", point},
        {"Rh", turnHand}, {"Lh", turnHand}, {"Rf", foot}, {"Lf", foot}, {"over", reorder}, {"under", reorder}, {"order", reorder},
        {"like", CopyFrom},
        {"swap", [](Draft& d, const Words&, const FindPose&) { SwapSides(d.sketch); }},
        {"tilt", [](Draft& d, const Words& w, const FindPose&) { Tilt(d.sketch, d.Number(w, 1)); }},
        {"hands", [](Draft& d, const Words& w, const FindPose&) { ShapeHands(d, w); }},
        {"behind", [](Draft& d, const Words&, const FindPose&) {  // the whole body from behind
             d.sketch.sideways = true;
             // Must come before TurnLegs, which looks at drawing 1.
             d.sketch.drawing[1] = d.sketch.drawing[2] = 3;
             d.sketch.drawing[3] = 1;
             TurnLegs(d.sketch);
         }},
        {"sideways", [](Draft& d, const Words&, const FindPose&) { d.sketch.sideways = true; }},
        {"backhead", [](Draft& d, const Words&, const FindPose&) { d.sketch.drawing[3] = 1; }},
        {"facehead", [](Draft& d, const Words&, const FindPose&) { d.sketch.drawing[3] = 2; }},
        {"view", [](Draft& d, const Words& w, const FindPose&) {
             d.sketch.drawing[1] = static_cast<int>(d.Number(w, 1));
             // One number serves for both hips and body.
             d.sketch.drawing[2] = static_cast<int>(d.Number(w, w.size() > 2 ? 2 : 1));
             TurnLegs(d.sketch);
         }},
        {"X", [](Draft& d, const Words& w, const FindPose&) { d.sketch.hipsX = d.Number(w, 1); }},
        {"down", [](Draft& d, const Words& w, const FindPose&) { d.down = d.Number(w, 1); }},
        {"air", [](Draft& d, const Words& w, const FindPose&) { d.air = d.Number(w, 1); }},
        {"sink", [](Draft& d, const Words& w, const FindPose&) { d.sink = d.Number(w, 1); }},
        {"with", [](Draft& d, const Words& w, const FindPose&) { d.partner = w; }},
        {"hang", [](Draft& d, const Words& w, const FindPose&) { d.hung = w; d.air = 0; }},
        {"plain", [](Draft& d, const Words& w, const FindPose&) { TakePlain(d, w); }},
    };
    return verbs;
}

// ---- Feet and floor ----

constexpr double thighLength = 27, shinLength = 49;

/// Puts the sole on the floor: the knee bends as it must.
void PlantFoot(Draft& draft, const Words& wish) {
    const bool right = wish[0] == "Rf";
    const int thigh = right ? 4 : 6, shin = thigh + 1;
    const double x = draft.Number(wish, 1), lift = wish.size() > 2 ? draft.Number(wish, 2) : right ? 0 : 3;  // the far foot stands a little higher on the screen
    // y grows downward, so a lift of 3 is a target at -3.
    double y = -lift, missed = 0;
    // Where the sole ends up depends on the slant of the shin, and that on the target, so the
    // target is corrected step by step. With no lift and a sole found 10 too low, the next target
    // is 8 higher; going only 0.8 of the way damps the steps, and 12 below the floor is the limit.
    for (int attempt = 0; attempt < 6; ++attempt) {
        const PlacedLimb hip = draft.sketch.Placed()[thigh];
        const Reach reach = ReachFor({hip.x, hip.y}, {x, y}, thighLength * hip.size / 100, shinLength * hip.size / 100, Bend::Knee);
        draft.sketch.direction[thigh] = reach.upper;
        draft.sketch.direction[shin] = reach.lower;
        missed = reach.missedBy;
        const Figure figure = draft.sketch.Placed();
        // The lower of two points at the end of the shin counts, so neither of them sinks in when
        // the foot is slanted.
        const double sole = std::max(Locate(figure, {shin, -6, shinLength}).y, Locate(figure, {shin, 14, shinLength}).y);
        y = std::min(y + (-lift - sole) * 0.8, 12.0);
    }
    // Judges the last attempt; up to 6 px are let pass.
    if (missed > 6) draft.sketch.remarks.push_back(wish[0] + " does not reach the floor by " + std::to_string(std::lround(missed)));
}

/// How far the hips have to sink until something touches the floor.
double HeightOnFloor(const Sketch& posed) {
    // Works on a copy with the hips at 0, so that the lowest point gives the height directly and
    // the caller's sketch stays as it is.
    Sketch sketch = posed;
    sketch.hipsY = 0;
    const double lean = std::abs(Shortest(sketch.Direction(1)));
    const bool lies = lean >= 80 && lean <= 110;  // the near limbs of a lying body hang toward the viewer
    const Figure figure = sketch.Placed();
    double lowest = -1000;
    // With a lying body, limbs 4 to 13 may hang 10 px below the floor before they lift the trunk.
    for (const BodyPoint& point : Outline()) lowest = std::max(lowest, Locate(figure, point).y - (lies && point.limb > 3 ? 10 : 0));
    // The result goes straight into hipsY and is negative when the hips are above the floor: a
    // lowest point at 52.34 gives -52.3.
    return std::round(-lowest * 10) / 10;
}

void Stand(Draft& draft) {
    if (draft.sketch.plain) return;
    // The hips need their height before the feet are planted, as the legs reach down from there.
    draft.sketch.hipsY = draft.down.value_or(0);
    for (const Words& wish : draft.feet) PlantFoot(draft, wish);
    // "air" wins over "down", and "down" over the height worked out from the body. A given "down"
    // is kept even if it disagrees with the floor; beyond 4 px it earns a remark. "air" is not
    // compared with the floor at all.
    if (draft.air) draft.sketch.hipsY = *draft.air;
    else if (!draft.down) draft.sketch.hipsY = HeightOnFloor(draft.sketch) + draft.sink;
    else if (const double floor = HeightOnFloor(draft.sketch); std::abs(floor - draft.sketch.hipsY) > 4)
        draft.sketch.remarks.push_back("stands at " + std::to_string(std::lround(draft.sketch.hipsY)) + ", the floor is at " + std::to_string(std::lround(floor)));
}

// ---- The other body and the hands ----

/// "hips+30" of a move's additions.
void AddAngle(const Draft& draft, const std::string& word, Footing& footing) {
    const auto sign = word.find_first_of("+-");
    const std::vector<int> limbs = LimbsNamed(word.substr(0, sign));
    if (sign == std::string::npos || limbs.empty()) draft.Fail("\"" + word + "\" adds no angle");
    for (int limb : limbs) footing.addedAngle[limb] = ToNumber(word.substr(sign), draft.line.place);
}

/// "with 29 at 40 face up 15 Rth+10": the partner as the move places him.
Partner PlacePartner(const Draft& draft, const FindPose& find) {
    // Word 1 is the pose and word 3 the distance; the "at" between them is not read. "me" lifts
    // this body, "up" the partner, and what is none of the known words must be an added angle.
    const Words& words = draft.partner;
    const Sketch& other = find(static_cast<int>(draft.Number(words, 1)), draft.line.place);
    Partner partner{{}, -1, {}};
    Footing footing{.x = draft.Number(words, 3), .up = 0, .facing = -1, .addedAngle = {}};
    for (std::size_t i = 4; i < words.size(); ++i) {
        if (words[i] == "same") footing.facing = 1;
        else if (words[i] == "face") footing.facing = -1;
        else if (words[i] == "up") footing.up = draft.Number(words, ++i);
        else if (words[i] == "me") partner.own.up = draft.Number(words, ++i);
        else AddAngle(draft, words[i], footing);
    }
    partner.facing = footing.facing;
    partner.figure = other.Placed(footing);
    return partner;
}

/// The other body of a pair, seen from this one.
Partner PartnerInPair(const Pair& pair, int frame, const Sketch& other) {
    // Each body sees itself at 0 looking ahead, so one pair gives two views, with the lift and
    // turns of the move assigned accordingly.
    const bool holds = pair.holder.frame == frame;
    const PairBody &own = holds ? pair.holder : pair.held, &his = holds ? pair.held : pair.holder;
    // With 40 ahead and face to face, both find the other at 40. If they look the same way, the
    // held one finds his holder at -40, behind him.
    const double ahead = holds ? pair.ahead : -pair.ahead * pair.facing;
    return {other.Placed({ahead, his.up, pair.facing, his.turned}), pair.facing, {0, own.up, 1, own.turned}};
}

/// "hang seat V.neck 4 -2": moves the whole body so that its point lies on one of his; px ahead and up may follow.
void Hang(Draft& draft, const Partner& partner) {
    const Words& wish = draft.hung;
    const BodyPoint* own = wish.size() > 2 ? PointNamed(wish[1]) : nullptr;
    // The first two characters, as in "V.", are cut off; the longer-than-2 test keeps a bare
    // prefix from passing as a point.
    const BodyPoint* his = own && wish[2].size() > 2 ? PointNamed(wish[2].substr(2)) : nullptr;
    if (!his) draft.Fail("\"hang\" needs a point of this body and one of the other");
    // Both points are taken as the move sets the bodies down, with its lift and turns, since that
    // is where they have to meet.
    const Spot from = Locate(draft.sketch.Placed(partner.own), *own), to = Locate(partner.figure, *his, partner.facing);
    draft.sketch.hipsX += to.x - from.x + (wish.size() > 3 ? draft.Number(wish, 3) : 0);
    // Up is negative: from y -40 to -70 with a further "up" of -2 moves the hips by -28.
    draft.sketch.hipsY += to.y - from.y - (wish.size() > 4 ? draft.Number(wish, 4) : 0);
}

// The target is a point of the partner, a point of this body, or two plain numbers, ahead and up.
// next is the first word after it: 3 for a name, one more when a second number was used.
Spot Target(const Draft& draft, const Words& wish, const std::optional<Partner>& partner, std::size_t& next) {
    const std::string& name = wish[2];
    if (name.starts_with("V.") || name.starts_with("G.")) {
        const BodyPoint* point = PointNamed(name.substr(2));
        if (!point || !partner) draft.Fail("there is no " + name + " to hold");
        return Locate(partner->figure, *point, partner->facing);
    }
    if (const BodyPoint* point = PointNamed(name)) return Locate(draft.sketch.Placed(partner ? partner->own : Footing{}), *point);
    ++next;
    return {draft.Number(wish, 2), -draft.Number(wish, 3)};
}

/// "Ra @ V.nape 4 -2 out": the hand reaches a point; px ahead and up may follow; "out" turns the elbow the other way.
void Grip(Draft& draft, const Words& wish, const std::optional<Partner>& partner) {
    if (wish.size() < 3) draft.Fail("\"@\" needs a target");
    const bool arm = wish[0].ends_with('a');
    const int upper = wish[0] == "Ra" ? 8 : wish[0] == "La" ? 11 : wish[0] == "Rl" ? 4 : 6;
    std::size_t next = 3;
    Spot target = Target(draft, wish, partner, next);
    const bool turnedOut = wish.back() == "out";
    // Both numbers must be there for a shift, not counting a closing "out". "Ra @ V.nape 4 -2 out"
    // leaves 5 words, just enough, and moves the target 4 ahead and 2 down.
    if (wish.size() - (turnedOut ? 1 : 0) >= next + 2) {
        target.x += draft.Number(wish, next);
        target.y -= draft.Number(wish, next + 1);
    }
    // The same body without and with the move's footing; the difference of their turns is what the
    // move itself adds to a limb. Taking it into account keeps the hand on its target once the
    // move turns the body.
    const Figure plain = draft.sketch.Placed(), placed = draft.sketch.Placed(partner ? partner->own : Footing{});
    const PlacedLimb joint = placed[upper];
    const double size = joint.size / 100;
    // An arm bends as an elbow and a leg as a knee; "out" exchanges the two.
    const Bend bend = arm != turnedOut ? Bend::Elbow : Bend::Knee;
    const Reach reach = ReachFor({joint.x, joint.y}, target, (arm ? 23 : 27) * size, (arm ? 28 : 40) * size, bend);
    // what the move turns is turned back here
    draft.sketch.direction[upper] = reach.upper + placed[upper].turn - plain[upper].turn;
    draft.sketch.direction[upper + 1] = reach.lower + placed[upper + 1].turn - plain[upper + 1].turn;
    // No remark for a pair, which has its own check; HoldAgain would also repeat it with every
    // round.
    if (reach.missedBy > 6 && !draft.inPair) draft.sketch.remarks.push_back(wish[0] + " misses " + wish[2] + " by " + std::to_string(std::lround(reach.missedBy)));
}

Draft TrunkAndLegs(const PoseLine& line, int frame, const FindPose& find) {
    Draft draft{line};
    draft.sketch.frame = frame;
    draft.sketch.title = line.title;
    // Later wishes overwrite earlier ones, so their order in the line matters. The first word can
    // be read because empty parts were dropped when the text was taken in.
    for (const Words& wish : line.wishes) {
        const auto verb = Verbs().find(wish[0]);
        if (verb == Verbs().end()) draft.Fail("\"" + wish[0] + "\" means nothing");
        verb->second(draft, wish, find);
    }
    // Comes after all wishes, because the floor is found from the whole body and a later word may
    // still change it.
    Stand(draft);
    return draft;
}

}  // namespace

Poser::Poser(PoseTexts given) : texts(std::move(given)) {
    // A pose already solved on behalf of another is returned at once. All must be stored before
    // the rounds below, which look up partners without solving them.
    for (const auto& [frame, line] : texts.poses) Solve(frame, line.place);
    // Who holds a limb that itself holds something finds it where it has come to rest.
    for (int round = 0; round < 3; ++round)
        for (auto& [frame, sketch] : poses) HoldAgain(sketch);
    // Comes last, so that the final angles are judged and each joint is remarked on once.
    for (auto& [frame, sketch] : poses) CheckJoints(sketch);
}

const Sketch* Poser::Find(int frame) const {
    const auto found = poses.find(frame);
    return found == poses.end() ? nullptr : &found->second;
}

const Pair* Poser::PairOf(int frame) const {
    // The first pair that names the pose counts, in the order the texts were read. The pointer
    // leads into this Poser's own list.
    const auto pair = std::find_if(texts.pairs.begin(), texts.pairs.end(), [frame](const Pair& p) { return p.holder.frame == frame || p.held.frame == frame; });
    return pair == texts.pairs.end() ? nullptr : &*pair;
}

const Sketch& Poser::Solve(int frame, const std::string& askedBy) {
    // Also finds a sketch whose hands are still being worked out, which is what lets two poses
    // hold each other.
    if (const auto done = poses.find(frame); done != poses.end()) return done->second;
    const auto line = texts.poses.find(frame);
    if (line == texts.poses.end()) throw PoseError(askedBy + ": there is no pose " + std::to_string(frame));
    // A pose that has begun but is not stored yet is still at its trunk and legs or being hung, so
    // being asked for now means it depends on itself, as with two poses that are each "like" the
    // other.
    if (!begun.insert(frame).second) throw PoseError(askedBy + ": pose " + std::to_string(frame) + " is made from itself");

    const FindPose find = [this](int other, const std::string& place) -> const Sketch& { return Solve(other, place); };
    Draft draft = TrunkAndLegs(line->second, frame, find);
    // A "with" in the line itself goes before any pair that names the pose.
    const Pair* pair = draft.partner.empty() ? PairOf(frame) : nullptr;
    const int other = !pair ? 0 : pair->holder.frame == frame ? pair->held.frame : pair->holder.frame;
    if (const auto his = texts.poses.find(other); !draft.hung.empty()) {
        if (his == texts.poses.end()) draft.Fail("nobody to hang on: no pair names this pose");
        // Only trunk and legs of the other are worked out here, apart from the stored poses.
        // Solving him fully would lead back to this pose, which has begun but is not stored, and
        // end in the fault above.
        Hang(draft, PartnerInPair(*pair, frame, TrunkAndLegs(his->second, other, find).sketch));
    }

    // Trunk and legs are known now, so partners who hold each other find them.
    Sketch& sketch = poses[frame] = draft.sketch;
    std::optional<Partner> partner;
    if (!draft.partner.empty()) partner = PlacePartner(draft, find);
    else if (texts.poses.contains(other)) partner = PartnerInPair(*pair, frame, Solve(other, pair->place));
    // Copied grips go first, so the line's own come after them and have the last word. Without a
    // partner they are dropped, and the limbs keep their copied directions.
    if (partner) draft.grips.insert(draft.grips.begin(), draft.copiedGrips.begin(), draft.copiedGrips.end());
    draft.inPair = pair && partner;
    for (const Words& wish : draft.grips) Grip(draft, wish, partner);
    // Kept for HoldAgain and for poses made "like" this one.
    if (draft.inPair) draft.sketch.holds = draft.grips;
    return sketch = draft.sketch;
}

// Repeats the grips against the partner as he is now. Each renewed sketch replaces the old one at
// once, so poses later in the same round already reach for the new place, and the next rounds let
// the earlier ones catch up.
void Poser::HoldAgain(Sketch& sketch) {
    const Pair* pair = sketch.holds.empty() ? nullptr : PairOf(sketch.frame);
    if (!pair) return;
    const int other = pair->holder.frame == sketch.frame ? pair->held.frame : pair->holder.frame;
    // Starts from a copy of the finished sketch, so trunk, legs, height and earlier remarks are
    // kept and just the gripping limbs are set anew.
    Draft draft{texts.poses.at(sketch.frame), sketch};
    draft.inPair = true;
    for (const Words& wish : sketch.holds) Grip(draft, wish, PartnerInPair(*pair, sketch.frame, poses.at(other)));
    sketch = draft.sketch;
}
