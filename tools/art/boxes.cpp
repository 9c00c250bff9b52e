/// Adds to each flattened picture the box that it covers.
///
///     art_boxes FLAT.txt SHEET.txt         one sheet
///     art_boxes --join ALL.txt SHEET...    all sheets together; no picture may stand on two
#include <algorithm>
#include <cstdio>
#include <fstream>
#include <iterator>
#include <map>
#include <stdexcept>
#include <string>

#include "kept/kept.h"
#include "stage/art.h"

namespace {

std::string Read(const char* path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) throw std::runtime_error(std::string(path) + " cannot be read");
    return {std::istreambuf_iterator<char>(file), {}};
}

void Write(const char* path, const std::string& text) {
    std::ofstream file(path, std::ios::binary);
    if (!(file << text).flush()) throw std::runtime_error(std::string(path) + " cannot be written");
}

template <class Use>
void EachLine(const std::string& text, Use use) {
    for (std::size_t from = 0, to; from < text.size(); from = to + 1) {
        to = std::min(text.find('\n', from), text.size());
        if (to > from) use(text.substr(from, to - from));
    }
}

/// A side is cut straight when each of its pixels is as opaque as the next one inside.
bool IsStraight(const Pixels& pixels, int x, int y, int alongX, int alongY, int count, int inwardX, int inwardY) {
    const auto opacity = [&](int atX, int atY) { return pixels.bytes[(static_cast<std::size_t>(atY) * pixels.width + atX) * 4 + 3]; };
    for (; count > 0; --count, x += alongX, y += alongY)
        if (opacity(x, y) == 0 || opacity(x, y) != opacity(x + inwardX, y + inwardY)) return false;
    return true;
}

/// The pixels that are not empty, as a box round the origin. Soft sides keep some room; straight ones end on the pixel, so that
/// a background reaches the edge of the screen.
Box InkBox(const Pixels& pixels, double reach, double scale) {
    int left = pixels.width, top = pixels.height, right = -1, bottom = -1;
    for (int y = 0; y < pixels.height; ++y)
        for (int x = 0; x < pixels.width; ++x)
            if (pixels.bytes[(static_cast<std::size_t>(y) * pixels.width + x) * 4 + 3]) {
                left = std::min(left, x), right = std::max(right, x);
                top = std::min(top, y), bottom = std::max(bottom, y);
            }
    if (right < 0) return {};
    const int width = right + 1 - left, height = bottom + 1 - top;
    const auto room = [](bool straight) { return straight ? 0 : 0.5; };
    const double before = room(IsStraight(pixels, left, top, 0, 1, height, 1, 0)), behind = room(IsStraight(pixels, right, top, 0, 1, height, -1, 0));
    const double above = room(IsStraight(pixels, left, top, 1, 0, width, 0, 1)), below = room(IsStraight(pixels, left, bottom, 1, 0, width, 0, -1));
    return {left / scale - reach - before, top / scale - reach - above, width / scale + before + behind, height / scale + above + below};
}

bool Touches(const Box& box, double reach) {
    return box.x < 1 - reach || box.y < 1 - reach || box.x + box.width > reach - 1 || box.y + box.height > reach - 1;
}

Box Look(Drawing drawing, double reach, double scale) {
    drawing.box = {-reach, -reach, 2 * reach, 2 * reach};
    return InkBox(Rasterise(drawing, {scale, scale}), reach, scale);
}

/// A rough look at everything comes first: what lies beyond a gap belongs to the picture too.
Box Measure(const Drawing& drawing, const std::string& name) {
    constexpr double furthest = 1400, rough = 0.125;
    const Box whole = Look(drawing, furthest, rough);
    for (const double reach : {75.0, 300.0, furthest}) {
        if (reach < furthest && Touches(whole, reach)) continue;
        const Box box = Look(drawing, reach, reach < 100 ? 1 : 0.5);
        if (box.width == 0 && reach < furthest) continue;
        if (box.width == 0) throw std::runtime_error(name + " shows nothing");
        if (!Touches(box, reach)) return box;
    }
    throw std::runtime_error(name + " reaches more than 1400 units from its origin");
}

/// "Name part x y <tab> layers" gets its box behind x and y.
std::string WithBox(const std::string& line) {
    const std::size_t tab = line.find('\t');
    const std::string head = line.substr(0, tab), name = head.substr(0, head.find(' '));
    const std::string kind = head.substr(name.size() + 1, head.find(' ', name.size() + 1) - name.size() - 1);
    if (kind != "picture" && kind != "part") return line;
    if (tab == line.npos) return head + " 0 0 0 0";
    if (std::count(head.begin(), head.end(), ' ') > 3) return line;  // the sheet says it

    const ArtLibrary one("One.1 picture 0 0 0 0 0 0" + line.substr(tab));
    const Box box = Measure(one.Find("One")->Frame(1).drawing, name);
    char numbers[100];
    std::snprintf(numbers, sizeof numbers, " %g %g %g %g", box.x, box.y, box.width, box.height);
    return head + numbers + line.substr(tab);
}

void BoxSheet(const char* flat, const char* target) {
    const Kept kept({flat}, "");
    if (kept.Bring(target)) return;
    std::string boxed;
    EachLine(Read(flat), [&](const std::string& line) { boxed += WithBox(line) + '\n'; });
    Write(target, boxed);
    kept.Keep(target);
}

void Join(const char* target, char** sheets, int count) {
    std::string all;
    std::map<std::string, std::string> sheetOf;
    for (int i = 0; i < count; ++i) {
        const std::string sheet = Read(sheets[i]);
        EachLine(sheet, [&](const std::string& line) {
            const std::string name = line.substr(0, line.find(' '));
            const auto [known, isNew] = sheetOf.try_emplace(name, sheets[i]);
            if (!isNew) throw std::runtime_error(name + " stands in " + known->second + " and in " + sheets[i]);
        });
        all += sheet;
    }
    Write(target, all);
}

}  // namespace

int main(int count, char** words) {
    try {
        if (count > 2 && std::string(words[1]) == "--join") Join(words[2], words + 3, count - 3);
        else if (count == 3) BoxSheet(words[1], words[2]);
        else throw std::runtime_error("usage: art_boxes FLAT.txt SHEET.txt | art_boxes --join ALL.txt SHEET...");
    } catch (const std::exception& fault) {
        std::fprintf(stderr, "%s\n", fault.what());
        return 1;
    }
}
