#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

class ArtFamily;

/// A rectangle on the stage.
struct Box {
    double x = 0, y = 0, width = 0, height = 0;
    bool Has(double px, double py) const { return px >= x && px < x + width && py >= y && py < y + height; }
};

enum class Font { Comic, Title };
enum class Align { Left, Centre, Right };

/// Multipliers of what is drawn, also above 1.
struct Colour {
    double red = 1, green = 1, blue = 1;
    double Lightness() const { return 0.21 * red + 0.72 * green + 0.07 * blue; }
};

/// A text inside a picture. Its place, size and look come with the drawing; what is set here wins.
struct PictureText {
    static constexpr int asDrawn = -2, none = -1;
    std::string name, text;
    int colour = asDrawn;       ///< 0xRRGGBB
    int outline = asDrawn;      ///< of the line round the letters, or none
    Colour tint{};              ///< multiplies both, beside the tint of its picture
    double size = 0;            ///< of the font, in the picture's own units; 0: as drawn
    std::optional<Font> font{}; ///< nothing: as drawn
    double alpha = 1;
    bool visible = true;

    struct Fit {
        std::string text;
        double size = 0, room = 0, height = 0, scale = 0;
    };
    mutable Fit fit{};          ///< the stage's: the size at which this text last filled its box
};

/// A joint inside a drawing: what lies below it is turned, and the drawing bends there.
struct Joint {
    double at = 0;       ///< its height in the picture
    double breadth = 0;  ///< of the limb there; the bend is as long
    double turn = 0;     ///< degrees, clockwise
    bool operator==(const Joint&) const = default;
};

/// How something lies on the stage, or inside its parent.
struct Stand {
    double x = 0, y = 0;
    double scaleX = 1, scaleY = 1;
    double turn = 0;                     ///< degrees, clockwise
    Joint joint{};                       ///< of a picture that stands on the stage itself; its parts bend with it
    bool operator==(const Stand&) const = default;
};

/// One drawn thing: plain values that the stage reads when it draws.
///
/// An art family such as "Body22" holds numbered frames; a frame may hold named parts ("Shirt") and texts.
/// A part is a child: it has its own place, scale and colours inside its parent, and shows the parent's frame.
struct Picture : Stand {
    explicit Picture(std::string_view art = {}, int frame = 1);
    Picture(const Picture&) = delete;
    Picture& operator=(const Picture&) = delete;

    int frame = 1;                       ///< a number without a drawing shows the nearest lower one
    double alpha = 1;
    double red = 1, green = 1, blue = 1; ///< multipliers, also above 1; they apply to the children too
    double depth = 0;                    ///< larger lies nearer; equal ones keep the order in which they came
    bool visible = true;
    bool grey = false;                   ///< drawn without its colours, children too
    bool multiplies = false;             ///< darkens what lies below instead of covering it (lighting)
    bool glides = false;                 ///< also far in one step: what the player drags or scrolls. Else that is a leap, and has no way
    const Picture* hangsOn = nullptr;    ///< an older picture; between two steps the joint of both stays closed

    /// Sets the colour multipliers and makes the picture opaque.
    void Tint(double r, double g, double b) { red = r, green = g, blue = b, alpha = 1; }
    void Tint(const Colour& colour) { Tint(colour.red, colour.green, colour.blue); }
    void Scale(double both) { scaleX = scaleY = both; }
    void MoveTo(double toX, double toY) { x = toX, y = toY; }

    /// Changes the drawing. Children keep their values.
    void Show(std::string_view newArt, int newFrame = 1);
    const std::string& Art() const { return art; }
    /// The highest frame number that is drawn; 0 when there is no such art.
    int LastFrame() const;

    /// The part of that name. Where the drawing has none, the child shows the art family of its own name
    /// (Child("Hair") shows the family "Hair"), with a frame of its own.
    Picture& Child(std::string_view name);
    /// Whether the present frame is drawn with such a part or text. An empty part keeps away what would be hung there: a mask has no hair.
    bool HasPart(std::string_view name) const;
    /// A child that shows an art family of its own. A depth below 0 puts it behind its parent.
    Picture& Attach(std::string_view name, std::string_view art, int frame = 1);

    PictureText& Text(std::string_view name);
    void SetText(std::string_view name, std::string_view text) { Text(name).text = text; }

    /// What the drawing covers on the stage, without its children.
    Box Bounds() const;
    /// Whether something of it is drawn at that place of the stage, be it hair or a hat.
    bool Covers(double px, double py) const { return Covers(Family(), px, py); }
    /// Whether it is drawn over the other one.
    bool LiesOver(const Picture& other) const { return depth == other.depth ? order > other.order : depth > other.depth; }

    struct Way {
        Stand from{}, to{};
        int frame = 0;                   ///< that it showed at the last step; 0: it was not seen then
    };
    Way way{};                           ///< the stage's: from the last step to this one

private:
    friend class Painter;
    friend class Clip;
    const ArtFamily* Family() const;
    bool Covers(const ArtFamily*, double px, double py) const;

    std::string art;
    std::string name;                    ///< as a child
    bool ownArt = true;                  ///< false: a part of the parent's drawing
    std::int64_t order = 0;
    mutable const ArtFamily* family = nullptr;
    mutable double seenX = 0, seenY = 0, seenAcross = 0, seenDown = 0;  ///< where it was drawn last: what rests is drawn sharper
    std::vector<std::unique_ptr<Picture>> children;
    std::vector<PictureText> texts;
};
