/*
 * Lays out and paints text, both free on the stage and inside pictures. Either way a font size in
 * window pixels is settled first, then the text is broken into lines, and PaintLine gets each line
 * with its start and look. There every letter but the space becomes a quad, whose sprite
 * LetterSprite puts into the atlas at first use. Text in a picture is first turned so that it can
 * be read, then shrunk towards its box.
 */
#include <algorithm>
#include <cmath>
#include <utility>

#include "stage/painter.h"

// Letters lie in the atlas twice, plain and with their outline, both white. A line is two rounds of them: first all outlines.

namespace {

// The sprites are white, so multiplying by the colour gives the colour itself: 0xFF8000 turns a
// plain shade into 1, 0.502, 0.
Shade Coloured(const Shade& shade, int colour) {
    const auto part = [colour](int shift) { return ((colour >> shift) & 255) / 255.0; };
    return {shade.red * part(16), shade.green * part(8), shade.blue * part(0), shade.alpha, shade.grey};
}

// In a box at 10 that is 100 wide, a line of 40 starts at 10, 70 or 40 for left, right and centre.
double StartOf(Align align, double x, double width, double lineWidth) {
    return align == Align::Left ? x : align == Align::Right ? x + width - lineWidth : x + (width - lineWidth) / 2;
}

/// Letters are never mirrored, whichever way their picture faces.
void TurnToReader(TextPlace& place, Placement& placed) {
    Box& box = place.box;
    // A negative determinant means mirrored. Turning the across axis round puts a box from 10 to
    // 40 at -40 to -10, so left and right change places too.
    if (placed.acrossX * placed.downY < placed.acrossY * placed.downX) {
        placed.acrossX = -placed.acrossX, placed.acrossY = -placed.acrossY;
        box.x = -box.x - box.width;
        if (place.align != Align::Centre) place.align = place.align == Align::Left ? Align::Right : Align::Left;
    }
    if (!place.runsDown) return;
    // A quarter turn clockwise: lines now run along the old down axis and follow each other
    // against the old across axis. The box {10, 20, 30, 80} becomes {20, -40, 80, 30}, which is
    // the same area.
    placed = {placed.downX, placed.downY, -placed.acrossX, -placed.acrossY, placed.x, placed.y};
    box = {box.y, -box.x - box.width, box.height, box.width};
}

}  // namespace

const Sprite& Painter::LetterSprite(FontFace& face, char32_t letter, bool outline) {
    // The lowest bit tells outline from plain, the next 21 hold the letter, and the address of the
    // face lies above them. An outlined A gives 65 * 2 + 1 = 131 in the low bits.
    const std::uint64_t key = (reinterpret_cast<std::uintptr_t>(&face) << 22) ^ (static_cast<std::uint64_t>(letter) << 1 | outline);
    const auto [known, isNew] = letterSprites.try_emplace(key);
    if (isNew) {
        const FontFace::Drawn drawn = face.Draw(letter, outline);
        known->second = atlas.Add(drawn.pixels, drawn.place);
    }
    return known->second;
}

void Painter::PaintLine(FontFace& face, const TextLines::Line& line, const Placement& start, const LetterLook& look) {
    // Were each letter finished in turn, its outline would cover the edge of the one before. Both
    // rounds start at x = 0 with the same kerning, so they lie exactly on each other. A negative
    // colour leaves out its round.
    for (const bool outline : {true, false}) {
        const int colour = outline ? look.outline : look.colour;
        if (colour < 0) continue;
        const Shade shade = Coloured(look.shade, colour);
        double x = 0;
        char32_t before = 0;
        for (const char32_t letter : line.letters) {
            x += face.Kerning(std::exchange(before, letter), letter);
            if (letter != U' ') quads.Add(LetterSprite(face, letter, outline), start.Inside(x, 0, 1, 1, 0), shade, multiplies);
            x += face.Advance(letter);
        }
    }
}

/// A free text starts on a whole pixel and is never scaled, so its letters are as sharp as the font makes them.
void Painter::PaintLettering(const Lettering& text, const View& view) {
    if (preparing) return;
    FontFace& face = letters.Face(text.font, text.size * view.LetterScale());
    double top = std::round(view.top + text.y * view.down) - face.CapitalMiddle();
    const LetterLook look{text.colour, text.outline, {.alpha = text.alpha}};
    for (const TextLines::Line& line : letters.Lay(face, text.text, text.wrap * view.across).lines) {
        const double x = view.left + text.x * view.across;
        // Here x is an anchor, not the edge of a box: with x at 200, a line of 50 starts at 200,
        // 150 or 175.
        const double left = text.align == Align::Left ? x : text.align == Align::Right ? x - line.width : x - line.width / 2;
        PaintLine(face, line, {.x = std::round(left), .y = top}, look);
        top += face.LineHeight();
    }
}

/// The largest size, up to the wanted one, at which the text stands in its box: on one line, or broken where more fit.
double Painter::FittingSize(const PictureText& text, Font font, double wanted, double room, double height, double scale) {
    PictureText::Fit& fit = text.fit;
    if (fit.text == text.text && fit.room == room && fit.height == height && fit.scale == scale && fit.size <= wanted) return fit.size;
    double size = wanted;
    // Each try is 6% smaller: 20, 18.8, 17.67. If none of the 25 fits, the size left, about 21% of
    // the wanted one, is returned unmeasured.
    for (int tries = 0; tries < 25; ++tries, size *= 0.94) {
        FontFace& face = letters.Face(font, size * scale);
        const TextLines broken = letters.Lay(face, text.text, room);
        const double below = broken.lines.size() > 1 ? 1.4 : 1;  // the tails of g and y
        // The last line counts by its capitals, not by a full line height. With a line height of
        // 24 and capitals of 14, three lines take 48 + 19.6 = 67.6, a single one just 14.
        const double tall = face.LineHeight() * static_cast<double>(broken.lines.size() - 1) + below * face.CapitalHeight();
        if (broken.width <= room + 1 && tall <= height + 1) break;
    }
    fit = {text.text, size, room, height, scale};
    return size;
}

void Painter::PaintPictureText(const PictureText& text, TextPlace place, Placement placed, const Shade& shade) {
    if (preparing || text.text.empty()) return;
    TurnToReader(place, placed);
    const double wide = std::hypot(placed.acrossX, placed.acrossY), high = std::hypot(placed.downX, placed.downY);
    const double scale = std::min(wide, high);  // letters are never stretched
    // Asked in the negative so that a scale that is not a number leaves here as well.
    if (!(scale > 0.001 && scale < 1e4)) return;
    // The box follows both stretches, the letters just the smaller one: a box of 100 by 20 at 2
    // across and 1.5 down gives a room of 200, a height of 30 and a scale of 1.5.
    const double room = place.box.width * wide, height = place.box.height * high, wanted = text.size > 0 ? text.size : place.size;
    const Font font = text.font ? *text.font : place.font;
    FontFace& face = letters.Face(font, FittingSize(text, font, wanted, room, height, scale) * scale);
    const TextLines laid = letters.Lay(face, text.text, room);

    // From here on in letter pixels: the placement without its scale.
    const auto direction = [](double part, double length) { return length > 0 ? part / length : 0; };
    const Placement pixel{direction(placed.acrossX, wide), direction(placed.acrossY, wide), direction(placed.downX, high), direction(placed.downY, high), 0, 0};
    const bool fromTop = height >= 2 * place.size * scale && place.align != Align::Centre;  // an article, not a label
    const double block = face.LineHeight() * static_cast<double>(laid.lines.size() - 1);
    double top = place.box.y * high + (fromTop ? 0 : height / 2 - block / 2 - face.CapitalMiddle());
    const Shade tinted{shade.red * text.tint.red, shade.green * text.tint.green, shade.blue * text.tint.blue, shade.alpha * text.alpha, shade.grey};
    // An outline of none is a choice that wins over the drawing, and PaintLine then skips that
    // round. A negative colour falls back to the drawn one.
    const LetterLook look{text.colour >= 0 ? text.colour : place.colour, text.outline != PictureText::asDrawn ? text.outline : place.outline, tinted};
    for (const TextLines::Line& line : laid.lines) {
        const double left = StartOf(place.align, place.box.x * wide, room, line.width);
        Placement start = pixel;
        start.x = placed.x + pixel.acrossX * left + pixel.downX * top;
        start.y = placed.y + pixel.acrossY * left + pixel.downY * top;
        // Whole pixels keep upright letters sharp; lines of a turned text would be shifted
        // unevenly by rounding.
        if (placed.IsUpright()) start.x = std::round(start.x), start.y = std::round(start.y);
        PaintLine(face, line, start, look);
        top += face.LineHeight();
    }
}
