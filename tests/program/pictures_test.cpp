/*
 * Compares the shipped pictures with two things: their own sheets as librsvg draws them, and each
 * other. For the first, Sheet finds the named groups of an SVG file, WholeFrame joins a frame with
 * its parts, and both renderings go through Difference. For the second, frames are drawn into one
 * common window and pairs that hardly differ are reported unless alike.txt allows them. Share
 * spreads both jobs over threads, which collect their faults under a lock; the failures are raised
 * after it returns.
 */
#include <gtest/gtest.h>
#include <librsvg/rsvg.h>

#include <algorithm>
#include <atomic>
#include <cmath>
#include <cstdlib>
#include <deque>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <mutex>
#include <regex>
#include <set>
#include <thread>

#include "stage/art.h"

namespace {

std::string Read(const std::filesystem::path& path) {
    std::ifstream file(path, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
}

/// Calls work(0) .. work(count - 1) on all cores.
template <class Work>
void Share(std::size_t count, Work work) {
    // The fetch and add on next hands out each index once, whichever thread asks. The threads are
    // declared after next, so they are joined before it goes, and Share returns only when the work
    // is done; callers may therefore capture their locals by reference.
    std::atomic<std::size_t> next = 0;
    std::vector<std::jthread> threads;
    // hardware_concurrency may answer 0 when the number is unknown, and without the maximum no
    // work would be done then.
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
        threads.emplace_back([&] {
            for (std::size_t item; (item = next++) < count;) work(item);
        });
}

/// A frame with all its parts in one drawing, as the sheet shows it.
struct WholeFrame {
    explicit WholeFrame(const ArtFrame& frame) : drawing(frame.drawing) {
        for (const ArtPart& part : frame.parts) {
            if (part.kind != ArtPart::Kind::Drawn || part.drawing.layers.empty()) continue;
            Widen({part.drawing.box.x + part.x, part.drawing.box.y + part.y, part.drawing.box.width, part.drawing.box.height});
            for (const Drawing::Layer& layer : part.drawing.layers) drawing.layers.push_back({Moved(layer.clip, part), Moved(layer.shapes, part)});
        }
    }
    // Returns the shapes themselves when there is nothing to shift, and otherwise a view of a new
    // text kept in texts. The layers hold such views, so they must not outlive this object or the
    // frame it was made from.
    std::string_view Moved(std::string_view shapes, const ArtPart& part) {
        if (shapes.empty() || (part.x == 0 && part.y == 0)) return shapes;
        return texts.emplace_back("<g transform=\"translate(" + std::to_string(part.x) + " " + std::to_string(part.y) + ")\">" + std::string(shapes) + "</g>");
    }
    // Grows the box to the smallest one that holds both; a width of 0 marks a box still unset,
    // which takes over the other. For x 0, width 10 and another with x -5, width 10, the right
    // edge is 10 and the result is x -5, width 15. The right and bottom edges have to be taken
    // before x and y change.
    void Widen(const Box& other) {
        Box& box = drawing.box;
        if (box.width == 0) box = other;
        const double right = std::max(box.x + box.width, other.x + other.width), bottom = std::max(box.y + box.height, other.y + other.height);
        box.x = std::min(box.x, other.x), box.y = std::min(box.y, other.y);
        box.width = right - box.x, box.height = bottom - box.y;
    }
    Drawing drawing;
    // A deque leaves its elements where they are when it grows. In a vector a short string would
    // move together with its letters, and the views in the layers would dangle.
    std::deque<std::string> texts;
};

/// One sheet as librsvg shows it.
struct Sheet {
    explicit Sheet(const std::filesystem::path& path) {
        static const std::regex places("<rect[^>]*class=\"(text|place)\"[^>]*/>");  // they hold letters and other pictures, not ink
        const std::string text = std::regex_replace(Read(path), places, "");
        handle = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(text.data()), text.size(), nullptr);
        // A sheet that cannot be parsed keeps a null handle and an empty list of pictures; whoever
        // draws has to look at the handle first.
        if (!handle) return;
        rsvg_handle_get_intrinsic_size_in_pixels(handle, &view.width, &view.height);
        if (view.width <= 0) view.width = view.height = 1000;
        // An id such as "Arm.12" gives family "Arm" and frame 12. The second number of a translate
        // may be absent, in which case its group is empty and atof makes it 0, as SVG has it.
        static const std::regex picture("<g\\s[^>]*id=\"([A-Za-z]\\w*)\\.(\\d+)\"[^>]*>"), move("translate\\(\\s*([-+0-9.e]+)[ ,]*([-+0-9.e]*)");
        for (std::sregex_iterator found(text.begin(), text.end(), picture), end; found != end; ++found) {
            // A named copy is needed, because the matches in by point into this string.
            const std::string group = (*found)[0];
            std::smatch by;
            const bool isMoved = std::regex_search(group, by, move);
            pictures.push_back({(*found)[1], std::atoi((*found)[2].str().c_str()), isMoved ? std::atof(by[1].str().c_str()) : 0, isMoved ? std::atof(by[2].str().c_str()) : 0});
        }
        // The places are on the sheet itself: its view box must not scale them.
        gboolean hasBox = false;
        RsvgRectangle box{};
        rsvg_handle_get_intrinsic_dimensions(handle, nullptr, nullptr, nullptr, nullptr, &hasBox, &box);
        // With the viewport as large as the view box, one unit of the sheet is one unit for Draw,
        // and only the origin of the box is left to be added back there.
        if (hasBox) view.width = box.width, view.height = box.height, left = box.x, top = box.y;
    }
    ~Sheet() {
        if (handle) g_object_unref(handle);
    }
    // The object owns one reference to the handle, and a copy would release it a second time.
    Sheet(const Sheet&) = delete;

    struct Place {
        std::string family;
        int frame;
        double x, y;
    };
    // Draws one group alone, with the corner of box at the corner of the result. With place.x 200,
    // left 10 and box.x -30, the group's origin lies at 200 on the sheet and 190 in the viewport;
    // the shift of 30 - 200 + 10 brings it to 30, its distance from the left edge of the box,
    // before scaling. The handle must not be null.
    Pixels Draw(const Place& place, const Box& box, double scale, int width, int height) const {
        cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height);
        cairo_t* brush = cairo_create(surface);
        cairo_scale(brush, scale, scale);
        cairo_translate(brush, -box.x - place.x + left, -box.y - place.y + top);
        const std::string id = "#" + place.family + "." + std::to_string(place.frame);
        rsvg_handle_render_layer(handle, brush, id.c_str(), &view, nullptr);
        cairo_surface_flush(surface);
        Pixels pixels{width, height, {}};
        for (int y = 0; y < height; ++y) {
            // Cairo may pad its rows, so the step from row to row is the stride and not 4 * width.
            const unsigned char* row = cairo_image_surface_get_data(surface) + static_cast<std::ptrdiff_t>(y) * cairo_image_surface_get_stride(surface);
            // On a little-endian machine ARGB32 lies in memory as blue, green, red, alpha; the
            // order is turned into red, green, blue, alpha.
            for (int x = 0; x < width; ++x) pixels.bytes.insert(pixels.bytes.end(), {row[4 * x + 2], row[4 * x + 1], row[4 * x], row[4 * x + 3]});
        }
        cairo_destroy(brush);
        cairo_surface_destroy(surface);
        return pixels;
    }

    RsvgHandle* handle = nullptr;
    RsvgRectangle view{};
    double left = 0, top = 0;
    std::vector<Place> pictures;
};

/// The share of the ink that differs by more than the given step of brightness.
double Difference(const Pixels& one, const Pixels& other, int step) {
    // A pixel is ink if either picture has alpha there, so blank surroundings do not water down
    // the share. The channel that is furthest off decides: 10, 20, 30, 255 against 10, 60, 30, 255
    // is 40 apart, far for a step of 16 but not for 96. Both pictures must have the same size, and
    // two blank ones differ by 0.
    long ink = 0, far = 0;
    for (std::size_t i = 0; i < one.bytes.size(); i += 4) {
        if (!one.bytes[i + 3] && !other.bytes[i + 3]) continue;
        int most = 0;
        for (std::size_t c = i; c < i + 4; ++c) most = std::max(most, std::abs(one.bytes[c] - other.bytes[c]));
        ++ink;
        far += most > step;
    }
    return ink ? static_cast<double>(far) / static_cast<double>(ink) : 0;
}

/// Draws a frame into a fixed window round its origin, so that two frames can be laid over each other.
Pixels DrawInWindow(const ArtFrame& frame, const Box& window, double scale) {
    WholeFrame whole(frame);
    whole.drawing.box = window;
    return Rasterise(whole.drawing, {scale, scale});
}

// The list must not be empty, as the first frame starts the box.
Box WindowOf(const std::vector<const ArtFrame*>& frames) {
    WholeFrame all(*frames.front());
    for (const ArtFrame* frame : frames) all.Widen(WholeFrame(*frame).drawing.box);
    return all.drawing.box;
}

/// Pairs that the game wants nearly alike, as two marks on one controller: two names a line. "HairBehind *" stands for a whole family.
std::set<std::pair<std::string, std::string>> WantedAlike() {
    std::set<std::pair<std::string, std::string>> pairs;
    std::ifstream file(std::string(ASSETS_FOLDER) + "/art/alike.txt");
    // minmax puts the names in order, so a line counts whichever way round it is written; a lookup
    // has to do the same. The star sorts before letters, so "HairBehind *" is stored as "*",
    // "HairBehind".
    for (std::string one, other; file >> one >> other;) pairs.insert(std::minmax(one, other));
    return pairs;
}

}  // namespace

TEST(Pictures, LookAsTheirSheetsShowThem) {
    std::vector<std::filesystem::path> sheets;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(std::string(ASSETS_FOLDER) + "/art"))
        if (entry.path().extension() == ".svg") sheets.push_back(entry.path());
    std::mutex lock;
    std::vector<std::string> faults;
    std::atomic<int> count = 0;
    constexpr int strands = 4;  // large sheets are shared out
    Share(sheets.size() * strands, [&](std::size_t item) {
        // Item 9 is sheet 2, strand 1, and takes pictures 1, 5, 9 and so on. Each strand parses
        // the sheet for itself, so no two threads draw with one handle.
        const Sheet sheet(sheets[item / strands]);
        for (std::size_t i = item % strands; sheet.handle && i < sheet.pictures.size(); i += strands) {
            const Sheet::Place& place = sheet.pictures[i];
            const ArtFamily* family = ArtLibrary::Shipped().Find(place.family);
            const std::string name = place.family + "." + std::to_string(place.frame);
            // The number is compared as well, so that a different frame given in answer counts as
            // missing.
            if (!family || family->Frame(place.frame).number != place.frame) {
                const std::lock_guard hold(lock);
                faults.push_back(name + " is missing");
                continue;
            }
            const WholeFrame whole(family->Frame(place.frame));
            if (whole.drawing.layers.empty()) continue;
            const double size = std::max(whole.drawing.box.width, whole.drawing.box.height);
            // A picture 150 units long is drawn at 2, giving 300 pixels; one of 50 stops at 3 and
            // one of 1000 at 0.5.
            const double scale = std::clamp(300 / size, 0.5, 3.0);
            const Pixels ours = Rasterise(whole.drawing, {scale, scale});
            const double share = Difference(ours, sheet.Draw(place, whole.drawing.box, scale, ours.width, ours.height), 96);
            ++count;
            if (share <= 0.04) continue;  // unevenly scaled lines stay even in the game
            const std::lock_guard hold(lock);
            faults.push_back(name + " differs in " + std::to_string(std::lround(share * 100)) + " % of its ink");
        }
    });
    // The threads finish in changing order; sorting keeps the report the same from run to run.
    std::ranges::sort(faults);
    for (const std::string& fault : faults) ADD_FAILURE() << fault;
    // Without this a run that found no sheets would pass.
    EXPECT_GT(count, 0);
}

/// Things between which a player must be able to tell: the frames of a clip, or the variants of a garment with all their views.
struct Lookalikes {
    struct Thing {
        std::string name;
        std::vector<const ArtFrame*> views;
    };
    std::vector<Thing> things;

    // Compares each pair of things view by view and lets the largest difference speak for it, so
    // one view that can be told apart is enough. Views beyond the shorter list are left out.
    std::vector<std::string> Find(const std::set<std::pair<std::string, std::string>>& wanted) const {
        std::vector<const ArtFrame*> all;
        for (const Thing& thing : things) all.insert(all.end(), thing.views.begin(), thing.views.end());
        const Box window = WindowOf(all);
        if (window.width == 0) return {};
        // The longer side gets at most 150 pixels, and small windows are not enlarged: 300 units
        // are drawn at 0.5.
        const double scale = std::min(1.0, 150 / std::max(window.width, window.height));
        std::vector<std::vector<Pixels>> drawn(things.size());
        for (std::size_t i = 0; i < things.size(); ++i)
            for (const ArtFrame* view : things[i].views) drawn[i].push_back(DrawInWindow(*view, window, scale));

        std::vector<std::string> found;
        for (std::size_t i = 0; i < things.size(); ++i)
            for (std::size_t k = i + 1; k < things.size(); ++k) {
                double most = 0;
                for (std::size_t view = 0; view < std::min(drawn[i].size(), drawn[k].size()); ++view)
                    most = std::max(most, Difference(drawn[i][view], drawn[k][view], 16));
                // "Hair3.2" belongs to family "Hair3"; a name without a dot is taken whole, since
                // substr then runs to the end. The star needs a variable of its own because minmax
                // returns references.
                const std::string family = things[i].name.substr(0, things[i].name.find('.')), any = "*";
                if (most < 0.03 && !wanted.contains(std::minmax(things[i].name, things[k].name)) && !wanted.contains(std::minmax(family, any)))
                    found.push_back(things[i].name + " and " + things[k].name + " differ in only " + std::to_string(most * 100).substr(0, 3) + " %");
            }
        return found;
    }
};

TEST(Pictures, DifferFromEachOther) {
    std::map<std::string, Lookalikes> groups;
    for (const auto& [name, family] : ArtLibrary::Shipped().Families()) {
        Lookalikes::Thing whole{name, {}};
        for (const ArtFrame& frame : family.Frames()) {
            if (frame.drawing.layers.empty() && frame.parts.empty()) continue;
            groups[name].things.push_back({name + "." + std::to_string(frame.number), {&frame}});
            whole.views.push_back(&frame);
        }
        // Cuts the number off the end: "Hair12" becomes "Hair", and its views go to group "Hair*".
        // The star keeps that group apart from a family called plain "Hair".
        const std::string kind = name.substr(0, name.find_last_not_of("0123456789") + 1);
        if (kind != name && !whole.views.empty()) groups[kind + "*"].things.push_back(std::move(whole));
    }
    std::vector<Lookalikes> lists;
    for (auto& [name, group] : groups)
        if (group.things.size() > 1) lists.push_back(std::move(group));

    const auto wanted = WantedAlike();
    std::mutex lock;
    std::set<std::string> faults;
    Share(lists.size(), [&](std::size_t item) {
        const std::vector<std::string> found = lists[item].Find(wanted);
        const std::lock_guard hold(lock);
        faults.insert(found.begin(), found.end());
    });
    for (const std::string& fault : faults) ADD_FAILURE() << fault;
}
