#include "table_file.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <fstream>
#include <map>
#include <sstream>

#include "bodies/skeleton_table.h"
#include "poser.h"

namespace {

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

std::string Values(const Pose& pose, const char* separator) {
    std::string text;
    for (int limb = 1; limb <= 13; ++limb) {
        const LimbPose& p = pose[limb];
        for (double value : {p.X, p.Y, p.Z, p.A, p.S, double(p.D), double(p.F)}) text += Shortly(value) + separator;
    }
    return text;
}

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

/// Puts a pose in the place of its line; one that had no text goes to the end of "edited.txt".
void WriteBack(const std::filesystem::path& folder, int frame, const Pose& pose) {
    const std::string number = std::to_string(frame);
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        if (entry.path().extension() != ".txt") continue;
        std::vector<std::string> lines = LinesOf(entry.path());
        const auto line = std::find_if(lines.begin(), lines.end(), [&](const std::string& text) { return std::istringstream(text) >> std::ws && text.starts_with(number) && !isdigit(text[std::min(number.size(), text.size() - 1)]); });
        if (line == lines.end()) continue;
        *line = line->substr(0, line->find('|')) + "| plain " + Values(pose, " ");
        std::ofstream stream(entry.path());
        for (const std::string& text : lines) stream << text << '\n';
        return;
    }
    std::ofstream(folder / "edited.txt", std::ios::app) << number << " edited | plain " << Values(pose, " ") << '\n';
}

}  // namespace

std::string FramesText(const Poser& poser) {
    const int last = poser.Poses().empty() ? lastFrame : std::max(lastFrame, poser.Poses().rbegin()->first);
    std::string text = std::to_string(last) + "|";
    for (int frame = 0; frame <= last; ++frame) text += Values(PoseOfFrame(poser, frame), "|");
    return text;
}

int AdoptFrames(const Poser& poser, const std::filesystem::path& savedTable, const std::filesystem::path& folder) {
    std::ifstream fields(savedTable);
    if (!fields) throw PoseError("cannot read " + savedTable.string());
    std::string count;
    std::getline(fields, count, '|');
    const int last = static_cast<int>(ToNumber(count, savedTable.string()));
    std::map<int, Pose> changed;  // a damaged table must not leave half of itself in the texts
    for (int frame = 0; frame <= last; ++frame) {
        const Pose saved = NextPose(fields);
        if (Values(saved, " ") != Values(PoseOfFrame(poser, frame), " ")) changed[frame] = saved;
    }
    for (const auto& [frame, pose] : changed) WriteBack(folder, frame, pose);
    return static_cast<int>(changed.size());
}
