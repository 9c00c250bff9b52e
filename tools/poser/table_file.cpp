/*
 * Writes the poses and grips as tables of numbers, and carries changes in a saved table back into
 * the texts. Values and NextPose share one order of fields, so they must change together.
 * AdoptFrames compares poses by their written values, writes those that differ into the folder,
 * and solves the folder anew until no further pose differs.
 */
#include "table_file.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <fstream>
#include <set>
#include <sstream>

#include "bodies/figure/skeleton_table.h"
#include "poser.h"

namespace {

// Gives the shortest digits that read back as the same number, so equal texts mean equal values.
// Minus zero becomes 0, or "-0" would pass for a change.
std::string Shortly(double value) {
    char digits[32];
    return {digits, std::to_chars(digits, digits + sizeof digits, value == 0 ? 0.0 : value).ptr};
}

Pose PoseOfFrame(const Poser& poser, int frame) {
    if (const Sketch* sketch = poser.Find(frame)) return sketch->ToPose();
    Pose neutral;
    for (int limb = 1; limb <= 13; ++limb) neutral[limb] = NeutralLimb(limb);
    return neutral;
}

// The separator follows the last value too, so poses can be strung together as they are.
std::string Values(const Pose& pose, const char* separator) {
    std::string text;
    for (int limb = 1; limb <= 13; ++limb) {
        const LimbPose& p = pose[limb];
        for (double value : {p.X, p.Y, p.Z, p.A, p.S, double(p.D), double(p.F)}) text += Shortly(value) + separator;
    }
    return text;
}

// Takes 13 * 7 = 91 fields and leaves the stream at the next pose.
Pose NextPose(std::istream& fields) {
    const auto next = [&] {
        std::string field;
        std::getline(fields, field, '|');
        return ToNumber(field, "the saved table");
    };
    Pose pose;
    for (int limb = 1; limb <= 13; ++limb) {
        LimbPose& p = pose[limb];
        for (double* value : {&p.X, &p.Y, &p.Z, &p.A, &p.S}) *value = next();
        p.D = next() < 0 ? -1 : 1;
        p.F = static_cast<int>(next());
    }
    return pose;
}

std::vector<std::string> LinesOf(const std::filesystem::path& file) {
    std::ifstream stream(file);
    std::vector<std::string> lines;
    for (std::string line; std::getline(stream, line);) lines.push_back(line);
    return lines;
}

// A line that does not begin with a number fails at the read, so it matches no frame, not even 0.
bool IsLineOf(const std::string& line, int frame) {
    int number = -1;
    return std::istringstream(line) >> number && number == frame;
}

/// Puts a pose in the place of its line; one that had no text goes to the end of "edited.txt".
void WriteBack(const std::filesystem::path& folder, int frame, const Pose& pose) {
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        if (entry.path().extension() != ".txt") continue;
        std::vector<std::string> lines = LinesOf(entry.path());
        // What follows the first | or # is replaced: "12 kick | lean 10" becomes "12 kick | plain
        // ..." and keeps its number and title.
        const auto line = std::find_if(lines.begin(), lines.end(), [frame](const std::string& text) { return IsLineOf(text, frame); });
        if (line == lines.end()) continue;
        *line = line->substr(0, line->find_first_of("|#")) + "| plain " + Values(pose, " ");
        std::ofstream stream(entry.path());
        for (const std::string& text : lines) stream << text << '\n';
        return;
    }
    std::ofstream(folder / "edited.txt", std::ios::app) << frame << " edited | plain " << Values(pose, " ") << '\n';
}

std::vector<Pose> ReadTable(const std::filesystem::path& file) {
    std::ifstream fields(file);
    if (!fields) throw PoseError("cannot read " + file.string());
    std::string count;
    std::getline(fields, count, '|');
    std::vector<Pose> poses;
    // The head of the table is the highest frame, not a count: 2 means three poses, 0 to 2.
    for (int last = static_cast<int>(ToNumber(count, file.string())); static_cast<int>(poses.size()) <= last;) poses.push_back(NextPose(fields));
    return poses;
}

}  // namespace

std::string FramesText(const Poser& poser) {
    // The map is sorted, so its last key is the highest frame. Frames without a text are filled
    // with the neutral pose, which leaves no gaps.
    const int last = poser.Poses().empty() ? lastFrame : std::max(lastFrame, poser.Poses().rbegin()->first);
    std::string text = std::to_string(last) + "|";
    for (int frame = 0; frame <= last; ++frame) text += Values(PoseOfFrame(poser, frame), "|");
    return text;
}

std::string GripsText(const Poser& poser) {
    std::ostringstream text;
    for (const auto& [frame, sketch] : poser.Poses())
        for (const Words& hold : sketch.holds) {
            const bool ofHeld = hold[2].starts_with("V."), ofHolder = hold[2].starts_with("G."), out = hold.back() == "out";
            const BodyPoint* point = ofHeld || ofHolder ? PointNamed(hold[2].substr(2)) : nullptr;
            if (!point || !hold[0].ends_with('a')) continue;
            // The two numbers after the point may be missing and count as 0. A closing "out" is
            // not one of them: in "Ra to V.x 3 out" the first is 3 and the second 0.
            const auto beside = [&](std::size_t i) { return i < hold.size() - (out ? 1 : 0) ? hold[i] : "0"; };
            text << frame << ' ' << (hold[0] == "Ra" ? 8 : 11) << ' ' << ofHeld << ' ' << point->limb << ' ' << point->ahead << ' ' << point->down << ' ' << beside(3) << ' ' << beside(4) << ' ' << out << '\n';
        }
    return text.str();
}

int AdoptFrames(const std::filesystem::path& savedTable, const std::filesystem::path& folder) {
    const std::vector<Pose> saved = ReadTable(savedTable);  // whole, before a text is touched: a damaged table changes nothing
    std::set<int> adopted;
    for (bool changed = true; changed;) {  // poses made from an adopted one must stay as they were saved too
        changed = false;
        const Poser poser(ReadPoseFolder(folder));
        for (int frame = 0; frame < static_cast<int>(saved.size()); ++frame) {
            const Pose& pose = saved[frame];
            // A frame enters the set only when it differs, and is written once at most, which
            // brings the loop to an end. If 13 is made from 12, adopting 12 may move 13; the next
            // round sees that and writes 13 down as well.
            if (Values(pose, " ") == Values(PoseOfFrame(poser, frame), " ") || !adopted.insert(frame).second) continue;
            WriteBack(folder, frame, pose);
            changed = true;
        }
    }
    return static_cast<int>(adopted.size());
}
