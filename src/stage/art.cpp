/*
 * Reads a text library of vector art and turns its drawings into pixels. ArtLibrary splits the
 * text into lines, and each adds a picture or a part to a numbered frame of a named family.
 * Rasterise makes an empty pixel buffer for a drawing, has SDL_image draw each layer as a small
 * SVG, and blends the layers in order. The surfaces have straight alpha, the buffer premultiplied
 * alpha.
 */
#include "stage/art.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <memory>
#include <stdexcept>
#include <utility>

namespace {

/// Cuts the next word off the front of a line.
std::string_view NextWord(std::string_view& line, char end = ' ') {
    // If the end sign is missing, the whole line is the word and nothing is left. Two signs in a
    // row give an empty word.
    const std::size_t at = line.find(end);
    const std::string_view word = line.substr(0, at);
    line.remove_prefix(at == line.npos ? line.size() : at + 1);
    return word;
}

double NextNumber(std::string_view& line) {
    const std::string_view word = NextWord(line);
    double number = 0;
    // A word that is no number leaves the 0 in place.
    std::from_chars(word.data(), word.data() + word.size(), number);
    return number;
}

int NextColour(std::string_view& line) {
    const std::string_view word = NextWord(line);
    // Stays -1 for a word without a leading #, while "#0000ff" gives 255.
    int colour = -1;
    if (word.starts_with('#')) std::from_chars(word.data() + 1, word.data() + word.size(), colour, 16);
    return colour;
}

Box NextBox(std::string_view& line) {
    Box box;
    for (double* field : {&box.x, &box.y, &box.width, &box.height}) *field = NextNumber(line);
    return box;
}

int WholeNumber(std::string_view digits, int otherwise) {
    int number = otherwise;
    std::from_chars(digits.data(), digits.data() + digits.size(), number);
    return number;
}

Drawing NextDrawing(std::string_view line, int id) {
    Drawing drawing{.id = id, .box = {}, .layers = {}};
    std::string_view head = NextWord(line, '\t');
    drawing.box = NextBox(head);
    while (!line.empty()) {
        std::string_view layer = NextWord(line, '\t');
        // The bar is needed even without a clip, as in "|shapes"; otherwise the shapes would be
        // taken for the clip.
        const std::string_view clip = NextWord(layer, '|');
        drawing.layers.push_back({clip, layer});
    }
    return drawing;
}

TextPlace NextText(std::string_view line) {
    TextPlace text;
    text.box = NextBox(line);
    text.font = NextWord(line) == "title" ? Font::Title : Font::Comic;
    text.size = NextNumber(line);
    const std::string_view align = NextWord(line);
    text.align = align == "left" ? Align::Left : align == "right" ? Align::Right : Align::Centre;
    text.colour = NextColour(line);
    text.outline = NextColour(line);
    text.runsDown = NextWord(line) == "down";
    return text;
}

struct FreeSurface {
    void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

/// The part of the drawing from a row on, as a surface of the given size.
Surface DrawShapes(std::string_view shapes, const Box& box, RasterScale scale, int firstRow, int width, int height) {
    char head[240];
    // The transforms work from right to left: the box's corner moves to 0, the scale turns units
    // into pixels, and firstRow shifts the band to the top. At scale 2 with box.x at -20, a point
    // at x 20 lands on pixel 80.
    std::snprintf(head, sizeof head, "<svg width=\"%d\" height=\"%d\" viewBox=\"0 0 %d %d\"><g transform=\"translate(0 %d) scale(%.9g %.9g) translate(%.9g %.9g)\">",
                  width, height, width, height, -firstRow, scale.across, scale.down, -box.x, -box.y);
    std::string svg(head);
    svg.append(shapes).append("</g></svg>");
    // SDL reads the string in place, so svg must outlive the source. The size includes the closing
    // zero.
    SDL_RWops* const source = SDL_RWFromConstMem(svg.c_str(), static_cast<int>(svg.size()) + 1);
    Surface surface(IMG_LoadSizedSVG_RW(source, width, height));  // does not close it
    SDL_RWclose(source);
    if (!surface) throw std::runtime_error(std::string("A drawing cannot be drawn: ") + IMG_GetError());
    return surface;
}

const std::uint8_t* Row(const SDL_Surface& surface, int y) {
    // Rows may be padded, so the step is the pitch and not four times the width.
    return static_cast<const std::uint8_t*>(surface.pixels) + static_cast<std::ptrdiff_t>(y) * surface.pitch;
}

/// Lays a row of straight-alpha pixels over premultiplied ones.
void LayOver(std::uint8_t* below, const std::uint8_t* above, const std::uint8_t* mask, int count) {
    for (int x = 0; x < count; ++x, below += 4, above += 4) {
        const int alpha = mask ? above[3] * mask[4 * x + 3] / 255 : above[3];
        if (alpha == 0) continue;
        // Only the upper colour is multiplied by alpha, as the lower one already is. Adding 127
        // rounds to the nearest: black at alpha 128 over 255 leaves 127.
        for (int c = 0; c < 3; ++c) below[c] = static_cast<std::uint8_t>((above[c] * alpha + below[c] * (255 - alpha) + 127) / 255);
        below[3] = static_cast<std::uint8_t>(alpha + (below[3] * (255 - alpha) + 127) / 255);
    }
}

}  // namespace

const ArtFrame& ArtFamily::Frame(int number) const {
    // Gives the last frame that is not above the number, or the first if all are. With frames 1, 5
    // and 9, number 7 gives 5 and 0 gives 1. The family must have a frame.
    const auto above = std::ranges::upper_bound(frames, number, {}, &ArtFrame::number);
    return above == frames.begin() ? *above : *(above - 1);
}

ArtLibrary::ArtLibrary(std::string file) : text(std::move(file)) {
    // Walks the member, since file has been moved from.
    for (std::string_view rest = text; !rest.empty();) ReadLine(NextWord(rest, '\n'));
}

const ArtFamily* ArtLibrary::Find(std::string_view name) const {
    const auto found = families.find(name);
    return found == families.end() ? nullptr : &found->second;
}

ArtFrame& ArtLibrary::FrameFor(std::string_view name, int number) {
    std::vector<ArtFrame>& frames = families.try_emplace(std::string(name)).first->second.frames;
    // Inserting in order keeps the frames sorted for Frame's search. A known number returns its
    // frame, so several lines can add to it. The reference holds only until the next insertion
    // into that family.
    const auto at = std::ranges::lower_bound(frames, number, {}, &ArtFrame::number);
    if (at != frames.end() && at->number == number) return *at;
    return *frames.insert(at, ArtFrame{.number = number, .drawing = {}, .parts = {}});
}

/// "Body22.1.Shirt part 0 0 -20 -47 40 50 <tab> clip|shapes ..."
void ArtLibrary::ReadLine(std::string_view line) {
    std::string_view id = NextWord(line);
    const std::string_view kind = NextWord(line);
    if (kind.empty()) return;
    const std::string_view family = NextWord(id, '.'), number = NextWord(id, '.');
    ArtFrame& frame = FrameFor(family, WholeNumber(number, 1));
    if (kind == "picture") {
        // Two numbers stand before the box and are skipped; without this the box would be read
        // from the wrong place.
        NextNumber(line), NextNumber(line);
        frame.drawing = NextDrawing(line, drawings++);
        return;
    }
    ArtPart& part = frame.parts.emplace_back();
    part.name = NextWord(id, '.');
    // What is left of the id is the part's frame, 1 if it is missing: "Body22.1.Shirt.3" gives 3.
    part.frame = WholeNumber(id, 1);
    if (kind == "text") {
        // With a fourth piece, the third is what the text is worn on and the fourth is its name.
        if (!id.empty()) part.wornOn = std::exchange(part.name, std::string(id));
        part.kind = ArtPart::Kind::Text;
        part.text = NextText(line);
        return;
    }
    part.x = NextNumber(line);
    part.y = NextNumber(line);
    if (kind == "place") {
        part.kind = ArtPart::Kind::Place;
        const std::string_view art = NextWord(line);
        // A dash stands for art with the same name as the part.
        part.art = art == "-" ? part.name : std::string(art);
    } else {
        part.drawing = NextDrawing(line, drawings++);
    }
}

Pixels RoomFor(const Drawing& drawing, RasterScale scale) {
    // Rounds up, so 10.2 needs 11 pixels, but forgives a tiny error that would turn 100 into 101.
    // An empty box still gets one pixel.
    const auto whole = [](double length) { return std::max(1, static_cast<int>(std::ceil(length - 1e-6))); };
    Pixels pixels{whole(drawing.box.width * scale.across), whole(drawing.box.height * scale.down), {}};
    // The new bytes are zero, the transparent ground that the first layer is blended onto.
    pixels.bytes.resize(static_cast<std::size_t>(pixels.width) * pixels.height * 4);
    return pixels;
}

// Fills the rows from first up to but not including last and leaves the others alone. The buffer
// must come from RoomFor with the same scale. Running it twice over the same rows would blend the
// layers twice.
void RasteriseRows(const Drawing& drawing, RasterScale scale, Pixels& pixels, int first, int last) {
    for (const Drawing::Layer& layer : drawing.layers) {
        const auto draw = [&](std::string_view shapes) { return DrawShapes(shapes, drawing.box, scale, first, pixels.width, last - first); };
        const Surface shapes = draw(layer.shapes), clip = layer.clip.empty() ? nullptr : draw(layer.clip);
        for (int y = 0; y < std::min(last - first, shapes->h); ++y)
            LayOver(&pixels.bytes[static_cast<std::size_t>(first + y) * pixels.width * 4], Row(*shapes, y), clip ? Row(*clip, y) : nullptr,
                    std::min(pixels.width, shapes->w));
    }
}

Pixels Rasterise(const Drawing& drawing, RasterScale scale) {
    Pixels pixels = RoomFor(drawing, scale);
    RasteriseRows(drawing, scale, pixels, 0, pixels.height);
    return pixels;
}

void TakeColours(Pixels& pixels) {
    for (std::size_t i = 0; i < pixels.bytes.size(); i += 4) {
        std::uint8_t* pixel = &pixels.bytes[i];
        // The weights add up to 256, so white stays 255. Alpha is not touched, and the grey cannot
        // exceed the brightest channel, so premultiplied pixels stay valid.
        const int light = (pixel[0] * 54 + pixel[1] * 183 + pixel[2] * 19) >> 8;
        pixel[0] = pixel[1] = pixel[2] = static_cast<std::uint8_t>(light);
    }
}

double SharpScale(double seen) {
    const double wanted = std::max({seen, std::min(1.2 * seen, 4.0), leastScale});
    // Rounds up to a half power of two, so that nearby sizes share one scale. Seen at 3.5, a fifth
    // more would be 4.2 but is held at 4, which is already a step; 5 goes up to about 5.66.
    return std::exp2(std::ceil(2 * std::log2(wanted) - 1e-6) / 2);
}
