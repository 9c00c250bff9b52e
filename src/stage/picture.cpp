/*
 * Keeps a tree of pictures with their art, children and texts, and answers where a picture is
 * drawn. Art is looked up by name in one shared library when first needed, and the family found is
 * remembered until Show changes the name. A hit test walks down the tree: each picture turns the
 * point into its own units, tests it against a mask of its drawing, then hands it to its children.
 */
#include "stage/picture.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>

#include "stage/art.h"
#include "stage/store.h"

namespace {

/// Where a drawing is more than faint, row by row.
struct Ink {
    int width = 0;
    std::vector<bool> dots;
};

/// Whoever asks for one place asks for a thousand, and shapes take long to draw.
const Ink& InkOf(const Drawing& drawing) {
    // One mask for each drawing id and thread, kept until the thread ends, so an id must go on
    // meaning the same drawing.
    thread_local std::map<int, Ink> known;
    const auto [found, isNew] = known.try_emplace(drawing.id);
    Ink& ink = found->second;
    if (!isNew) return ink;
    constexpr int faint = 60;
    const Pixels pixels = Rasterise(drawing, {});
    ink.width = pixels.width;
    for (std::size_t alpha = 3; alpha < pixels.bytes.size(); alpha += 4) ink.dots.push_back(pixels.bytes[alpha] > faint);
    return ink;
}

bool IsInked(const Drawing& drawing, double x, double y) {
    if (drawing.layers.empty() || !drawing.box.Has(x, y)) return false;
    // Has was asked first, so neither difference is negative and the cast rounds down: 2.5 is
    // column 2.
    const int column = static_cast<int>(x - drawing.box.x), row = static_cast<int>(y - drawing.box.y);
    const Ink& ink = InkOf(drawing);
    return ink.dots[static_cast<std::size_t>(row) * ink.width + column];
}

}  // namespace

Picture::Picture(std::string_view art, int frame) : frame(frame), art(art) {}

const ArtLibrary& ArtLibrary::Shipped() {
    static const ArtLibrary library(ReadData("pictures.txt").text);
    return library;
}

void Picture::Show(std::string_view newArt, int newFrame) {
    frame = newFrame;
    if (art == newArt) return;
    art = newArt;
    // The remembered family belongs to the old name. Without a frame in way, the new drawing
    // counts as not seen at the last step.
    family = nullptr;
    way.frame = 0;
}

const ArtFamily* Picture::Family() const {
    // A name that is not found stays null and is searched for again at the next call.
    if (!family) family = ArtLibrary::Shipped().Find(art);
    return family;
}

int Picture::LastFrame() const { return Family() ? Family()->LastFrame() : 0; }

Picture& Picture::Child(std::string_view wanted) {
    for (const auto& child : children)
        if (child->name == wanted) return *child;
    // Children are held by pointer, so references to them outlive the growth of the list.
    Picture& child = *children.emplace_back(std::make_unique<Picture>());
    child.name = wanted;
    child.art = wanted;
    child.ownArt = false;
    return child;
}

bool Picture::HasPart(std::string_view wanted) const {
    const auto isDrawn = [](const ArtPart& part) { return part.kind != ArtPart::Kind::Drawn || !part.drawing.layers.empty(); };
    return Family() && std::ranges::any_of(Family()->Frame(frame).parts, [&](const ArtPart& part) {
        return part.wornOn == wanted || (part.name == wanted && isDrawn(part));  // a part may be letters alone
    });
}

Picture& Picture::Attach(std::string_view wanted, std::string_view newArt, int newFrame) {
    Picture& child = Child(wanted);
    // Set even when the child existed before; it keeps its place and colours.
    child.ownArt = true;
    child.Show(newArt, newFrame);
    return child;
}

PictureText& Picture::Text(std::string_view wanted) {
    const auto found = std::ranges::find(texts, wanted, &PictureText::name);
    if (found != texts.end()) return *found;
    // Texts lie in the vector itself: adding one may move the others, so a reference from an
    // earlier call must not be kept across this.
    texts.push_back({.name = std::string(wanted), .text = {}});
    return texts.back();
}

Box Picture::Bounds() const {
    if (!Family()) return {x, y, 0, 0};
    const Box& drawn = Family()->Frame(frame).drawing.box;
    const double angle = turn * std::numbers::pi / 180, across = std::cos(angle), down = std::sin(angle);
    double left = INFINITY, top = INFINITY, right = -INFINITY, bottom = -INFINITY;
    for (const double px : {drawn.x, drawn.x + drawn.width})
        for (const double py : {drawn.y, drawn.y + drawn.height}) {
            // Scaled, then turned, then moved. A box of 10 by 20 at the origin, turned by 90
            // degrees, reaches from -20 to 0 across and from 0 to 10 down.
            const double cornerX = x + px * scaleX * across - py * scaleY * down, cornerY = y + px * scaleX * down + py * scaleY * across;
            left = std::min(left, cornerX), right = std::max(right, cornerX);
            top = std::min(top, cornerY), bottom = std::max(bottom, cornerY);
        }
    return {left, top, right - left, bottom - top};
}

bool Picture::Covers(const ArtFamily* shown, double px, double py) const {
    // A scale of 0 shows nothing and would be divided by below.
    if (!shown || !visible || scaleX == 0 || scaleY == 0) return false;
    const double angle = turn * std::numbers::pi / 180, across = std::cos(angle), down = std::sin(angle);
    // The steps of Bounds backwards: at a turn of 90 and a scale of 2, the point (0, 10) becomes
    // (5, 0).
    const double ownX = ((px - x) * across + (py - y) * down) / scaleX, ownY = ((py - y) * across - (px - x) * down) / scaleY;
    const ArtFrame& drawn = shown->Frame(frame);
    if (IsInked(drawn.drawing, ownX, ownY)) return true;
    for (const auto& child : children) {
        bool isInDrawing = false;
        for (const ArtPart& part : drawn.parts) {
            if (part.name != child->name) continue;
            isInDrawing = true;
            const ArtFamily* hung = child->ownArt ? child->Family() : ArtLibrary::Shipped().Find(part.art);
            // A placed part has its own origin in the drawing, so the point is moved back by it
            // before the child is asked.
            if (part.kind == ArtPart::Kind::Place && child->Covers(hung, ownX - part.x, ownY - part.y)) return true;
        }
        // A child that no part names hangs at the parent's origin and takes the point unmoved.
        if (!isInDrawing && child->Covers(child->Family(), ownX, ownY)) return true;
    }
    return false;
}
