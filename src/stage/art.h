#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "stage/picture.h"

/// A drawing that is still shapes: it becomes pixels at the size at which it is seen.
struct Drawing {
    struct Layer {
        std::string_view clip;    ///< shapes that cut the others, or nothing
        std::string_view shapes;  ///< SVG
    };
    int id = 0;                   ///< its place in the library
    Box box;                      ///< round the picture's origin
    std::vector<Layer> layers;
};

struct TextPlace {
    Box box;
    Font font = Font::Comic;
    double size = 20;
    Align align = Align::Centre;
    int colour = 0xFFFFFF, outline = -1;
    bool runsDown = false;    ///< as along a leg
};

/// What a frame holds besides its own shapes.
struct ArtPart {
    enum class Kind { Drawn, Text, Place };
    Kind kind = Kind::Drawn;
    std::string name;
    std::string wornOn;       ///< the part on which a text stands, if any
    int frame = 1;            ///< of a drawn part that has frames of its own
    double x = 0, y = 0;      ///< its origin in the frame
    Drawing drawing;
    TextPlace text;
    std::string art;          ///< the family that stands at a place
    /// Places numbered 0 lie behind the frame's own drawing, as hair that falls behind a face.
    bool LiesBehind() const { return kind == Kind::Place && frame == 0; }
};

struct ArtFrame {
    int number = 1;
    Drawing drawing;
    std::vector<ArtPart> parts;  ///< in the order in which they lie over each other
};

/// All frames of one name.
class ArtFamily {
public:
    /// The frame of that number, or the nearest lower one, or the first.
    const ArtFrame& Frame(int number) const;
    int LastFrame() const { return frames.back().number; }
    const std::vector<ArtFrame>& Frames() const { return frames; }

private:
    friend class ArtLibrary;
    std::vector<ArtFrame> frames;  // by number
};

/// The drawings of the game, as the build lists them in pictures.txt.
class ArtLibrary {
public:
    explicit ArtLibrary(std::string text);
    ArtLibrary(const ArtLibrary&) = delete;

    /// The one that came with the program. It is read when first asked for and never changes.
    static const ArtLibrary& Shipped();

    const ArtFamily* Find(std::string_view name) const;
    const std::map<std::string, ArtFamily, std::less<>>& Families() const { return families; }
    int DrawingCount() const { return drawings; }

private:
    void ReadLine(std::string_view line);
    ArtFrame& FrameFor(std::string_view family, int number);

    std::string text;  // the shapes are views into it
    std::map<std::string, ArtFamily, std::less<>> families;
    int drawings = 0;
};

/// Premultiplied pixels: red, green, blue, alpha.
struct Pixels {
    int width = 0, height = 0;
    std::vector<std::uint8_t> bytes;
};

/// Pixels that one unit takes.
struct RasterScale {
    double across = 1, down = 1;
    bool operator==(const RasterScale&) const = default;
};

/// Empty pixels that hold the drawing at that scale.
Pixels RoomFor(const Drawing& drawing, RasterScale scale);
/// Draws the rows from `first` up to `last`, which is left out: large pictures are shared out among the cores.
void RasteriseRows(const Drawing& drawing, RasterScale scale, Pixels& pixels, int first, int last);
Pixels Rasterise(const Drawing& drawing, RasterScale scale);
void TakeColours(Pixels& pixels);

/// At a few thousandths SDL_image reads the colours of a gradient from memory that isn't its own.
constexpr double leastScale = 1.0 / 32;

/// The scale to rasterise at for what is seen at `seen` pixels a unit: turned limbs need a little more
/// than that to stay sharp, and much more breaks up their lines.
double SharpScale(double seen);
