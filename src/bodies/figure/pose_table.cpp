/*
 * Reads, writes and edits the table of poses. The text is a count followed by poses from 0 up to
 * that number, limb by limb, seven values to a limb, each closed by a bar. Reading is forgiving:
 * what is missing or unreadable comes from the neutral pose, and only a senseless count refuses
 * the text. ReadLimb and FramesText have to keep the same order of values. Editing keeps the
 * limbs' ranks distinct by swapping them, never by setting one alone.
 */
#include "bodies/figure/pose_table.h"

#include <charconv>
#include <cmath>

#include "bodies/figure/skeleton_table.h"
#include "bodies/player_record.h"

namespace {

/// More poses than this are a damaged file, not an ambitious one.
constexpr int mostFrames = 20000;

std::string_view Trimmed(std::string_view text) {
    const auto first = text.find_first_not_of(" \t\r\n");
    // A field of blanks has no first character, and substr from npos would throw.
    if (first == std::string_view::npos) return {};
    return text.substr(first, text.find_last_not_of(" \t\r\n") - first + 1);
}

/// The fields of a text that stand before "|" each.
class Fields {
public:
    explicit Fields(std::string_view text) : rest(text) {}
    /// A number; an empty field is 0, a missing or unreadable one the fallback.
    double Next(double fallback) {
        if (rest.empty()) return fallback;
        const auto bar = rest.find('|');
        const std::string_view field = Trimmed(rest.substr(0, bar));
        // Moves on before the field is judged, so a bad one is used up as well. From "5| |x|" come
        // 5, then 0, then the fallback, and the fallback again once the text is at its end.
        rest = bar == std::string_view::npos ? std::string_view{} : rest.substr(bar + 1);
        if (field.empty()) return 0;
        double value = 0;
        const auto [end, error] = std::from_chars(field.data(), field.data() + field.size(), value);
        // The whole field must be read, so "12a" counts as unreadable. from_chars also accepts
        // "inf" and "nan", which isfinite turns away.
        return error == std::errc{} && end == field.data() + field.size() && std::isfinite(value) ? value : fallback;
    }
    bool Done() const { return rest.empty(); }

private:
    std::string_view rest;
};

LimbPose ReadLimb(Fields& fields, const LimbPose& neutral) {
    LimbPose pose;
    pose.X = fields.Next(neutral.X);
    pose.Y = fields.Next(neutral.Y);
    pose.Z = fields.Next(neutral.Z);
    pose.A = fields.Next(neutral.A);
    pose.S = fields.Next(neutral.S);
    // Only the sign matters: anything not below 0, 0 itself included, becomes 1.
    pose.D = fields.Next(neutral.D) < 0 ? -1 : 1;
    // Clamped while still a double, since casting a value too large for int is undefined. 0
    // becomes 1 and 250 becomes 99.
    const double drawing = std::clamp(fields.Next(neutral.F), 1.0, 99.0);
    pose.F = static_cast<int>(drawing);
    return pose;
}

void Write(std::string& text, double value) {
    char digits[40];
    // A minus zero equals 0 and is written as plain 0. to_chars takes the shortest digits that
    // read back as the same value.
    const auto end = std::to_chars(digits, digits + sizeof digits, value == 0 ? 0.0 : value).ptr;
    text.append(digits, end).push_back('|');
}

int LimbOfRank(const Pose& pose, double rank) {
    for (int limb = 1; limb <= limbs; ++limb)
        if (pose[limb].Z == rank) return limb;
    return 0;
}

void SwapRanks(Pose& pose, int limb, int step) {
    const double rank = pose[limb].Z;
    const int neighbour = LimbOfRank(pose, rank + step);
    // At the end of the order there is nobody to swap with, and the pose stays as it is. Otherwise
    // the two trade places: rank 5 moving up makes the neighbour at 6 take 5.
    if (neighbour == 0) return;
    pose[neighbour].Z = rank;
    pose[limb].Z = rank + step;
}

/// Hips and legs.
bool IsLowerLimb(int limb) { return limb == 1 || (limb >= 4 && limb <= 7); }

}  // namespace

const Pose& NeutralPose() {
    static const Pose neutral = [] {
        Pose pose;
        for (int limb = 1; limb <= limbs; ++limb) pose[limb] = NeutralLimb(limb);
        return pose;
    }();
    return neutral;
}

const Pose& PoseOf(const FrameTable& table, int frame) {
    // The reference points into the table, so it must not be kept while the table is filled anew.
    if (frame < 0 || frame >= static_cast<int>(table.frames.size())) return NeutralPose();
    return table.frames[frame];
}

bool FramesLoaded(FrameTable& table, std::string_view text, std::string& reason) {
    Fields fields(text);
    // The fallback -1 makes an empty or unreadable start fail the check below, before anything in
    // the table is touched.
    const double count = fields.Next(-1);
    if (count < 0 || count > mostFrames) {
        reason = "it does not begin with a sensible number of poses";
        return false;
    }
    const int last = static_cast<int>(count);
    // The table does not shrink. With 200 poses and a file of 150, poses 151 to 200 are there and
    // neutral.
    table.no_frames = std::max(table.no_frames, last);
    table.frames.assign(table.no_frames + 1, NeutralPose());
    // A text that stops early leaves the remaining poses neutral; if it stops within a limb, the
    // rest of that limb is neutral too.
    for (int frame = 0; frame <= last && !fields.Done(); ++frame)
        for (int limb = 1; limb <= limbs; ++limb) table.frames[frame][limb] = ReadLimb(fields, NeutralPose()[limb]);
    table.loadedFrames = 1;
    return true;
}

std::string FramesText(const FrameTable& table) {
    std::string text;
    Write(text, table.no_frames);
    for (int frame = 0; frame <= table.no_frames; ++frame)
        for (int limb = 1; limb <= limbs; ++limb) {
            const LimbPose& pose = PoseOf(table, frame)[limb];
            for (double value : {pose.X, pose.Y, pose.Z, pose.A, pose.S, double(pose.D), double(pose.F)}) Write(text, value);
        }
    return text;
}

int GetFrame(const PlayerRecord& body, int limb) {
    // The narrowest wish wins: the limb's own pose, then that of its half, then the animation's.
    // Drawing clears the first two, so they have to be set anew for each frame.
    if (body.pLimbFrame[limb] > 0) return body.pLimbFrame[limb];
    const int half = IsLowerLimb(limb) ? body.pLowerFrame : body.pUpperFrame;
    return half > 0 ? half : body.pAnimFrame;
}

void CopyFrame(FrameTable& table, int sourceFrame, int targetFrame, int bodyPart) {
    // A source outside the table pastes the neutral pose; a target outside changes nothing.
    const Pose source = PoseOf(table, sourceFrame);
    if (targetFrame < 0 || targetFrame > table.no_frames) return;
    Pose& target = table.frames[targetFrame];
    for (int limb = 1; limb <= limbs; ++limb) {
        const bool taken = bodyPart == BodyPart::Whole || (bodyPart == BodyPart::Upper && !IsLowerLimb(limb)) || (bodyPart == BodyPart::Lower && IsLowerLimb(limb));
        if (!taken) continue;
        // Ranks from two poses could put two limbs on the same one, and LimbOfRank would then find
        // just the first.
        const double rank = target[limb].Z;
        target[limb] = source[limb];
        if (bodyPart != BodyPart::Whole) target[limb].Z = rank;  // half a paste keeps the order of the limbs
    }
}

void ChangeLimbZ(FrameTable& table, int frame, int limb, int dir) {
    if (frame < 0 || frame > table.no_frames) return;
    Pose& pose = table.frames[frame];
    // Ranks run from 1 to the number of limbs, and a limb at either end stays there.
    if (dir > 0 && pose[limb].Z < limbs) SwapRanks(pose, limb, 1);
    if (dir < 0 && pose[limb].Z > 1) SwapRanks(pose, limb, -1);
}
