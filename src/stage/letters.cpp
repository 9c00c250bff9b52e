/*
 * Opens fonts through SDL_ttf, measures and draws single letters, and cuts texts into lines.
 * Letters::Face starts the library when it is first needed and keeps one FontFace for each font
 * and size, which in turn remembers the advances and kernings it has looked up. Letters that the
 * own font lacks are sought in a second, wide font. Opening and closing fonts, and starting and
 * ending the library, happen under one mutex.
 */
#include "stage/letters.h"

#include <SDL_ttf.h>

#include <algorithm>
#include <cmath>
#include <mutex>
#include <utility>

#include "stage/store.h"

namespace {

/// All games of a program share the library, and those that run side by side must not open or close fonts at once.
std::recursive_mutex library;
using Alone = std::lock_guard<std::recursive_mutex>;

/// Read once for all sizes. Each size would keep the file open for itself, and a window that is pulled wider needs hundreds of sizes.
const std::string& FontFile(const std::string& name) {
    // Shared by all threads, so the caller must hold the lock. Entries are not removed, and a
    // std::map does not move them, so the bytes stay where open fonts read them.
    static std::map<std::string, std::string> files;
    const auto [file, isNew] = files.try_emplace(name);
    if (isNew) file->second = ReadData(name).text;
    return file->second;
}

TTF_Font* OpenFont(const char* name, int pixels) {
    // The mutex is recursive because CanOpen already holds it when it comes here, and
    // Letters::~Letters holds it while the fonts close.
    const Alone alone(library);
    const std::string& file = FontFile(std::string(name) + ".font");
    // The memory is not copied and has to outlive the font. The 1 hands the stream to the font,
    // which closes it.
    TTF_Font* font = TTF_OpenFontRW(SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())), 1, pixels);
    if (font) TTF_SetFontHinting(font, TTF_HINTING_LIGHT);
    return font;
}

/// White letters as the atlas wants them: premultiplied.
Pixels WhitePixels(const SDL_Surface& letter) {
    Pixels pixels{letter.w, letter.h, {}};
    pixels.bytes.reserve(static_cast<std::size_t>(letter.w) * letter.h * 4);
    for (int y = 0; y < letter.h; ++y) {
        const auto* row = static_cast<const std::uint8_t*>(letter.pixels) + static_cast<std::ptrdiff_t>(y) * letter.pitch;
        // White times its alpha is the alpha itself, so the fourth byte of each pixel is written
        // four times: 128 gives 128, 128, 128, 128.
        for (int x = 0; x < letter.w; ++x) pixels.bytes.insert(pixels.bytes.end(), 4, row[4 * x + 3]);
    }
    return pixels;
}

bool IsWide(char32_t letter) { return letter >= 0x2E80 && letter < 0xFFF0; }  // lines may break between any two of them

}  // namespace

/// Not in the header, since not every version of the library names the type alike.
struct FontFace::Fonts {
    TTF_Font* own;             ///< without the file: nothing is drawn, widths are guessed
    TTF_Font* wide = nullptr;  ///< for letters that the own font lacks; opened when one comes
    int widePixels;
    bool isWideOpen = false;
    int wideShift = 0;         ///< brings both to one base line

    Fonts(const char* name, int pixels) : own(OpenFont(name, pixels)), widePixels(std::max(1, pixels * 9 / 10)) {}
    Fonts(const Fonts&) = delete;
    Fonts& operator=(const Fonts&) = delete;
    ~Fonts() {
        const Alone alone(library);
        if (own) TTF_CloseFont(own);
        if (wide) TTF_CloseFont(wide);
    }

    TTF_Font* With(char32_t letter) {
        if (own && TTF_GlyphIsProvided32(own, letter)) return own;
        // Marked as tried even if the opening fails, so that a missing file is not sought again
        // for each letter.
        if (!std::exchange(isWideOpen, true)) {
            wide = OpenFont("WideFont", widePixels);
            // With ascents of 30 and 27 the wide letters go 3 pixels down.
            if (wide && own) wideShift = TTF_FontAscent(own) - TTF_FontAscent(wide);
        }
        // If neither has the letter, the own font comes back, which may be null.
        return wide && TTF_GlyphIsProvided32(wide, letter) ? wide : own;
    }
};

std::u32string DecodeText(std::string_view utf8) {
    std::u32string letters;
    letters.reserve(utf8.size());
    for (std::size_t i = 0; i < utf8.size();) {
        const auto lead = static_cast<unsigned char>(utf8[i++]);
        // The lead byte tells how many bytes follow, and the mask below keeps its payload. For C3
        // A9 one follows: C3 & 1F is 3, and 3 << 6 | 29 gives E9, an e with an acute accent.
        const int more = lead < 0xC0 ? 0 : lead < 0xE0 ? 1 : lead < 0xF0 ? 2 : 3;
        char32_t letter = more == 0 ? lead : lead & (0x3Fu >> more);
        // A sequence that breaks off ends here without swallowing the next letter's lead byte.
        for (int k = 0; k < more && i < utf8.size() && (utf8[i] & 0xC0) == 0x80; ++k) letter = letter << 6 | (utf8[i++] & 0x3Fu);
        letters.push_back(lead >= 0x80 && lead < 0xC0 ? U'?' : letter);
    }
    return letters;
}

FontFace::FontFace(Font font, int size)
    : fonts(std::make_unique<Fonts>(font == Font::Title ? "TitleFont" : "ComicFont", size)), pixels(size) {
    TTF_Font* const own = fonts->own;
    // A sixteenth of the size, rounded, but at least 1: size 20 gives 1, size 40 gives 3.
    outlineWidth = std::max(1, (pixels + 8) / 16);
    lineHeight = own ? TTF_FontLineSkip(own) : pixels * 6 / 5;
    capitalHeight = pixels * 7 / 10;
    const int ascent = own ? TTF_FontAscent(own) : pixels;
    if (own) TTF_GlyphMetrics32(own, U'H', nullptr, nullptr, nullptr, &capitalHeight, nullptr);
    capitalMiddle = ascent - (capitalHeight + 1) / 2;
}

FontFace::~FontFace() = default;

bool FontFace::Has(char32_t letter) {
    TTF_Font* font = fonts->With(letter);
    // With may return a font that lacks the letter, so it is asked again. An advance of 0 belongs
    // to marks that sit on another letter.
    return font && TTF_GlyphIsProvided32(font, letter) && Advance(letter) > 0;
}

int FontFace::Advance(char32_t letter) {
    // Half the size is the guess that remains where there is no font to ask.
    const auto [known, isNew] = advances.try_emplace(letter, pixels / 2);
    if (TTF_Font* font = isNew ? fonts->With(letter) : nullptr) TTF_GlyphMetrics32(font, letter, nullptr, nullptr, nullptr, nullptr, &known->second);
    return known->second;
}

int FontFace::Kerning(char32_t left, char32_t right) {
    TTF_Font* const own = fonts->own;
    if (!own || left == 0) return 0;
    // Both letters in one key, the left one in the upper 32 bits. A pair that is not wholly in the
    // own font is remembered with 0.
    const auto [known, isNew] = kernings.try_emplace(static_cast<std::uint64_t>(left) << 32 | right, 0);
    if (isNew && fonts->With(left) == own && fonts->With(right) == own) known->second = TTF_GetFontKerningSizeGlyphs32(own, left, right);
    return known->second;
}

FontFace::Drawn FontFace::Draw(char32_t letter, bool outline) {
    TTF_Font* font = fonts->With(letter);
    if (!font) return {};
    const int edge = outline ? outlineWidth : 0;
    int left = 0, top = 0;
    TTF_GlyphMetrics32(font, letter, &left, nullptr, nullptr, &top, nullptr);
    const int accent = std::max(0, top - TTF_FontAscent(font));  // the picture of an accented capital begins above its line
    // The font object serves outlined and plain letters alike, so the outline is set for this one
    // picture and taken back.
    TTF_SetFontOutline(font, edge);
    SDL_Surface* surface = TTF_RenderGlyph32_Blended(font, letter, {255, 255, 255, 255});
    TTF_SetFontOutline(font, 0);
    if (!surface) return {};
    Drawn drawn{WhitePixels(*surface), {}};
    SDL_FreeSurface(surface);
    // A letter that hangs 2 pixels to the left, with an edge of 3, begins at -5.
    drawn.place = {static_cast<double>(std::min(0, left) - edge), static_cast<double>((font == fonts->own ? 0 : fonts->wideShift) - edge - accent),
                   static_cast<double>(drawn.pixels.width), static_cast<double>(drawn.pixels.height)};
    return drawn;
}

Letters::~Letters() {
    const Alone alone(library);
    // The fonts must close while the library still runs; left to the member's own destructor, they
    // would close after TTF_Quit.
    faces.clear();
    if (isReady) TTF_Quit();
}

void Letters::Begin() {
    const Alone alone(library);
    if (!std::exchange(isReady, true)) TTF_Init();
}

FontFace& Letters::Face(Font font, double wanted) {
    Begin();
    // Close sizes share a face: 19.6 and 20.3 both get 20. What is not finite ends at the smallest
    // size, 4.
    const int pixels = std::clamp(static_cast<int>(std::lround(std::isfinite(wanted) ? wanted : 1)), 4, 600);
    std::unique_ptr<FontFace>& face = faces[{font, pixels}];
    if (!face) face = std::make_unique<FontFace>(font, pixels);
    return *face;
}

bool Letters::CanOpen(const char* fontFile) {
    const Alone alone(library);
    Begin();
    TTF_Font* font = OpenFont(fontFile, 20);
    if (font) TTF_CloseFont(font);
    return font != nullptr;
}

TextLines Letters::Lay(FontFace& face, std::string_view text, double wrap) {
    TextLines laid;
    TextLines::Line line;
    std::size_t wordStart = 0;      // where the present line may be cut
    double widthAtBreak = 0;
    const auto finish = [&](TextLines::Line& full) {
        laid.width = std::max(laid.width, full.width);
        laid.lines.push_back(std::move(full));
    };
    const auto widthOf = [&](std::u32string_view letters) {
        double width = 0;
        char32_t before = 0;
        for (const char32_t letter : letters) width += face.Kerning(std::exchange(before, letter), letter) + face.Advance(letter);
        return width;
    };
    for (const char32_t letter : DecodeText(text)) {
        if (letter == U'\n') {
            finish(line);
            line = {}, wordStart = 0;
            continue;
        }
        // A space stays at the end of its line but is not counted in the width; a wide letter
        // itself begins the next line.
        if (letter == U' ' || IsWide(letter)) wordStart = line.letters.size() + (letter == U' '), widthAtBreak = line.width;
        line.width += face.Kerning(line.letters.empty() ? 0 : line.letters.back(), letter) + face.Advance(letter);
        line.letters.push_back(letter);
        // A word without a break before it runs over the width rather than being cut, and a space
        // never starts a new line.
        if (wrap <= 0 || line.width <= wrap || letter == U' ' || wordStart == 0) continue;
        // With letters 10 wide and a wrap of 45, "ab cd" reaches 50 at the d. wordStart is 3 and
        // widthAtBreak 20, so "ab " is finished with 20 and "cd" goes on.
        TextLines::Line rest{line.letters.substr(wordStart), 0};
        // Measured anew, since its first letter no longer has kerning with the one before it.
        rest.width = widthOf(rest.letters);
        line.letters.resize(wordStart);
        line.width = widthAtBreak;
        finish(line);
        line = std::move(rest), wordStart = 0;
    }
    // Comes even if the line is empty, so an empty text has one line.
    finish(line);
    return laid;
}
