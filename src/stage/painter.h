#pragma once
#include <SDL.h>

#include <algorithm>
#include <cstdint>
#include <memory>
#include <set>
#include <string>
#include <unordered_map>
#include <utility>
#include <vector>

#include "stage/art.h"
#include "stage/atlas.h"
#include "stage/letters.h"
#include "stage/quads.h"
#include "stage/stage.h"

/// Where the stage lies in the window.
struct View {
    double across = 1, down = 1;  ///< pixels that one stage pixel takes
    double left = 0, top = 0;
    double LetterScale() const { return std::min(across, down); }  ///< letters are never stretched
};

/// The window, and how what is on the stage gets into it.
class Painter {
public:
    /// Nothing, with a message on stderr, when the device cannot draw.
    static std::unique_ptr<Painter> Open(const WindowWish& wish, Letters& letters);
    ~Painter();
    Painter(const Painter&) = delete;

    SDL_Window* Window() const { return window; }
    bool IsOffscreen() const { return offscreen; }
    SDL_Point PixelSize() const;
    View ViewOf(const Stage& stage) const;

    void Paint(const Stage& stage);
    void PaintMeasured(const Stage& stage);
    double TimeToPaint() const { return timeToPaint; }  ///< in ms, without the wait for the display; the mean of the last pictures
    bool IsHidden() const { return (SDL_GetWindowFlags(window) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN)) != 0; }
    void Present();
    void KeepOldPicture() { keepsOld = true; }  ///< for one frame
    bool TakeOldPicture() { return std::exchange(keepsOld, false); }
    bool Save(const std::string& file);
    void Prepare(const Stage& stage);  ///< hidden pictures too
    void ForgetPictures();
    bool HasSeveralPages() const { return atlas.PageCount() > 1; }

    void SetScaleMode(ScaleMode mode) { scaleMode = mode; }
    void SetFullScreen(bool full);
    void SetQuality(int level);
    /// Paints and notes the draw calls: for tools that measure.
    std::vector<DrawCall> PaintNoting(const Stage& stage);
    SDL_Renderer* Renderer() const { return renderer; }
    const std::set<std::string>& MissingArt() const { return missingArt; }

private:
    struct Entry {
        double depth;
        std::int64_t order;
        const Picture* picture;
        const Lettering* text;
    };
    struct Made {  // a drawing in the atlas
        RasterScale scale;
        bool grey;
        Sprite sprite;
    };
    struct Wish {
        const Drawing* drawing;
        RasterScale scale;
        bool grey;
        Pixels pixels{};
    };
    /// How a picture lies in the window, and whether it lies there still.
    struct Rest {
        bool size = false, place = false;
    };

    Painter(SDL_Window* window, SDL_Renderer* renderer, Letters& letters, bool offscreen);

    void PaintStage(const Stage& stage, const View& view);
    void Walk(const Stage& stage, const View& view);
    void PaintPicture(const Picture& picture, const ArtFamily* family, const Placement& parent, const Shade& around);
    void PaintParts(const Picture& picture, const ArtFrame& frame, const Placement& placed, const Shade& shade, const Shade& undyed, bool behind);
    void PaintAttached(const Picture& picture, const ArtFrame* frame, const Placement& placed, const Shade& shade, bool behind);
    static Rest RestOf(const Picture& picture, const Placement& placed);
    void PaintDrawing(const Drawing& drawing, Placement placed, const Shade& shade, Rest rest);
    void PaintPictureText(const PictureText& text, TextPlace place, Placement placed, const Shade& shade);
    double FittingSize(const PictureText& text, Font font, double wanted, double room, double height, double scale);
    void PaintLettering(const Lettering& text, const View& view);
    struct LetterLook {
        int colour, outline;
        Shade shade;
    };
    void PaintLine(FontFace& face, const TextLines::Line& line, const Placement& start, const LetterLook& look);

    RasterScale ScaleFor(const Drawing& drawing, const Placement& placed, bool exact) const;
    const Sprite* SpriteOf(const Drawing& drawing, RasterScale scale, bool grey);
    const Sprite& LetterSprite(FontFace& face, char32_t letter, bool outline);
    void MakeWishes();

    SDL_Window* window;
    SDL_Point windowed{};  // its size before it filled the screen
    SDL_Renderer* renderer;
    Letters& letters;
    bool offscreen;
    Atlas atlas;
    Quads quads;
    SDL_Texture* smallStage = nullptr;
    ScaleMode scaleMode = ScaleMode::Sharp;
    double quality = 1, timeToPaint = 0;
    bool preparing = false, multiplies = false, keepsOld = false;
    Joint joint;  // of the picture on the stage that is being painted
    std::vector<Entry> entries;
    std::vector<std::vector<Made>> made;  // by the drawing's id
    std::vector<Wish> wishes;
    std::unordered_map<std::uint64_t, Sprite> letterSprites;
    std::set<std::string> missingArt;
};
