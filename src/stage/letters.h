#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

#include "stage/art.h"

/// A font at one size in pixels: measures its letters and makes their pixels.
class FontFace {
public:
    FontFace(Font font, int pixels);
    ~FontFace();
    FontFace(const FontFace&) = delete;

    int Pixels() const { return pixels; }
    int LineHeight() const { return lineHeight; }
    int CapitalMiddle() const { return capitalMiddle; }  ///< below the top of the line
    int CapitalHeight() const { return capitalHeight; }

    bool Has(char32_t letter);  ///< also one of the wide font, but no accent without its letter
    int Advance(char32_t letter);
    int Kerning(char32_t left, char32_t right);

    struct Drawn {
        ::Pixels pixels;
        Box place;  ///< from the letter's start at the top of the line
    };
    Drawn Draw(char32_t letter, bool outline);

private:
    struct Fonts;

    std::unique_ptr<Fonts> fonts;
    int pixels, lineHeight = 0, capitalMiddle = 0, capitalHeight = 0, outlineWidth = 1;
    std::unordered_map<char32_t, int> advances;
    std::unordered_map<std::uint64_t, int> kernings;
};

/// A text cut into lines, measured in pixels.
struct TextLines {
    struct Line {
        std::u32string letters;
        double width = 0;
    };
    std::vector<Line> lines;
    double width = 0;
};

/// All fonts in use, each size opened once.
class Letters {
public:
    Letters() = default;
    ~Letters();
    Letters(const Letters&) = delete;

    FontFace& Face(Font font, double pixels);
    bool CanOpen(const char* fontFile);
    /// Breaks lines at line ends and, where a width is given, between words.
    TextLines Lay(FontFace& face, std::string_view text, double wrap = 0);

private:
    void Begin();

    std::map<std::pair<Font, int>, std::unique_ptr<FontFace>> faces;
    bool isReady = false;  // most games of tests never write a letter
};

std::u32string DecodeText(std::string_view utf8);
