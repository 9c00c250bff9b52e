/*
 * Draws a Stage through an SDL renderer. Walk sorts its pictures and texts by depth and goes down
 * through the children, each placed and shaded within its parent, until drawings become quads with
 * sprites from the atlas. Sprites that are missing are noted in wishes on the way; MakeWishes
 * rasterises them, and PaintStage walks again. Painter::Open sets up video, window and renderer,
 * and the destructor takes them down.
 */
#include "stage/painter.h"

#include <SDL_image.h>

#include <algorithm>
#include <atomic>
#include <cmath>
#include <cstdio>
#include <stdexcept>
#include <thread>
#include <tuple>

namespace {

constexpr int mostPages = 4;

// A NaN among the depths would break the order that sorting relies on.
double Finite(double value) { return std::isfinite(value) ? value : 0; }

// Colours and alpha multiply down the tree: 0.5 within 0.5 shows 0.25. Grey, once set by a parent,
// holds for everything below it.
Shade Within(const Shade& parent, const Picture& picture) {
    return {parent.red * picture.red, parent.green * picture.green, parent.blue * picture.blue,
            parent.alpha * std::clamp(picture.alpha, 0.0, 1.0), parent.grey || picture.grey};
}

Placement Within(const Placement& parent, const Picture& picture, double x = 0, double y = 0) {
    return parent.Inside(picture.x + x, picture.y + y, picture.scaleX, picture.scaleY, picture.turn);
}

/// Calls work(0) .. work(count - 1) on all cores, or here alone when there is little to do.
template <class Work>
void ShareOut(std::size_t count, Work work) {
    // Each strand draws its next number from here, so no item is done twice and a slow one holds
    // up nobody else.
    std::atomic<std::size_t> next = 0;
    const auto strand = [&] {
        for (std::size_t item; (item = next++) < count;) {
            // An exception that left a thread would end the program. So the fault is printed, and
            // the strand goes on with the next item.
            try {
                work(item);
            } catch (const std::exception& fault) {
                std::fprintf(stderr, "%s\n", fault.what());
            }
        }
    };
    // Ten items on eight cores give 3 helpers beside this thread, two items give none.
    // hardware_concurrency may be 0, and the max keeps the subtraction from wrapping round.
    const std::size_t helpers = std::min<std::size_t>(count / 3, std::max(1u, std::thread::hardware_concurrency()) - 1);
    std::vector<std::jthread> others;
    for (std::size_t i = 0; i < helpers; ++i) others.emplace_back(strand);
    // The jthreads are joined when others goes out of scope, before next and strand, which they
    // use. So all the work is done when ShareOut returns.
    strand();
}

void SetIcon(SDL_Window* window) {
    const ArtFamily* art = ArtLibrary::Shipped().Find("AppIcon");
    if (!art) return;
    Pixels pixels = Rasterise(art->Frame(1).drawing, {1, 1});
    // The surface borrows the bytes of pixels, which must live until it is freed. The window keeps
    // a copy of its own.
    SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormatFrom(pixels.bytes.data(), pixels.width, pixels.height, 32, pixels.width * 4, SDL_PIXELFORMAT_ABGR8888);
    SDL_SetWindowIcon(window, icon);
    SDL_FreeSurface(icon);
}

/// Where no screen is, SDL draws for nobody unless it was told to.
bool IsSeenByNobody(const WindowWish& wish) {
    return !wish.offscreen && !SDL_GetHint(SDL_HINT_VIDEODRIVER) && std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen";
}

/// There are no windows there: the picture fills the screen.
bool OnPhone() {
    const std::string_view system = SDL_GetPlatform();
    return system == "Android" || system == "iOS";
}

}  // namespace

// made holds one list of sizes for each shipped drawing and is indexed by the drawing's id.
Painter::Painter(SDL_Window* window, SDL_Renderer* renderer, Letters& letters, bool offscreen)
    : window(window), renderer(renderer), letters(letters), offscreen(offscreen), atlas(renderer), quads(renderer, atlas),
      made(static_cast<std::size_t>(ArtLibrary::Shipped().DrawingCount())) {}

// Textures go before the renderer that made them, and the renderer before its window.
Painter::~Painter() {
    if (smallStage) SDL_DestroyTexture(smallStage);
    atlas.Clear();
    SDL_DestroyRenderer(renderer);
    SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

std::unique_ptr<Painter> Painter::Open(const WindowWish& wish, Letters& letters) {
    // The driver is chosen while video starts, so this has to be set before SDL_InitSubSystem.
    if (wish.offscreen) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
    // SDL would otherwise make mouse events out of touches, and InputQueue already moves the
    // pointer for a finger.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");  // the stage is wide, however a phone is held
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
        std::fprintf(stderr, "No window can be opened: %s\n", SDL_GetError());
        return nullptr;
    }
    if (IsSeenByNobody(wish)) {
        std::fputs("No window can be opened: there is no screen\n", stderr);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        return nullptr;
    }
    SDL_DisplayMode display{0, 1920, 1080, 60, nullptr};
    SDL_GetDesktopDisplayMode(0, &display);
    const int height = wish.height > 0 ? wish.height : std::max(480, display.h * 3 / 4);
    // Takes the screen's shape, kept between 3:2 and 13:6. A screen of 1920 by 1080 gives 1440 by
    // 810; an upright one of 1080 by 1920 gives a height of 1440 and would give a width of 810,
    // which is raised to 2160.
    const int width = wish.width > 0 ? wish.width : std::clamp(height * display.w / std::max(1, display.h), height * 3 / 2, height * 13 / 6);
    const bool hidden = wish.offscreen || std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen";
    SDL_Window* window = SDL_CreateWindow(wish.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                                          SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | (wish.fullScreen || OnPhone() ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0));
    SDL_Renderer* renderer = window ? SDL_CreateRenderer(window, -1, hidden ? 0 : SDL_RENDERER_PRESENTVSYNC) : nullptr;
    if (renderer) {
        // From here on the painter owns window and renderer, so the return of nullptr below closes
        // them too.
        std::unique_ptr<Painter> painter(new Painter(window, renderer, letters, hidden));
        if (!hidden) SetIcon(window);
        if (painter->atlas.CanBlend()) return painter;
        std::fputs("No graphics driver is there that can blend pictures. Install OpenGL (on Debian: libgl1 libegl1 libgl1-mesa-dri)\n", stderr);
        return nullptr;
    }
    // Without a renderer there is no painter to clean up, so it is done by hand here, after the
    // message, since later calls could change SDL's error.
    std::fprintf(stderr, "No window can be opened: %s\n", SDL_GetError());
    if (window) SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    return nullptr;
}

/// A display takes one picture after the other. Where there is none, the driver would pile them up until no memory is left.
void Painter::Present() {
    SDL_RenderPresent(renderer);
    constexpr SDL_Rect corner{0, 0, 1, 1};
    std::uint32_t pixel = 0;
    // Reading a pixel back makes the driver finish what it was given.
    if (offscreen) SDL_RenderReadPixels(renderer, &corner, SDL_PIXELFORMAT_ABGR8888, &pixel, sizeof pixel);
}

SDL_Point Painter::PixelSize() const {
    SDL_Point size{1, 1};
    // In pixels, which on a dense display are more than the units of the window's size.
    SDL_GetRendererOutputSize(renderer, &size.x, &size.y);
    return size;
}

/// Where no window manager runs, nobody else makes the window as large as the screen.
void Painter::SetFullScreen(bool full) {
    SDL_Rect screen{};
    if (full && SDL_GetDisplayBounds(std::max(0, SDL_GetWindowDisplayIndex(window)), &screen) == 0) {
        // Noted before the window grows, so that leaving full screen can bring this size back.
        SDL_GetWindowSize(window, &windowed.x, &windowed.y);
        SDL_SetWindowPosition(window, screen.x, screen.y);
        SDL_SetWindowSize(window, screen.w, screen.h);
    }
    SDL_SetWindowFullscreen(window, full ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
    // Without a noted size there is nothing to go back to.
    if (full || windowed.x == 0) return;
    SDL_SetWindowSize(window, windowed.x, windowed.y);
    SDL_SetWindowPosition(window, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
}

namespace {

/// A stage has whole units. Where less than one is missing up to the window's edge, it is stretched by that, so that no dark line remains.
View KeepShape(const View& filling, const Stage& stage) {
    const double scale = std::min(filling.across, filling.down);
    // The gap in pixels is compared with one unit. A stage of 800 by 600 in 1001 by 750 has a
    // scale of 1.25 and a gap of 1, so it is stretched; at 1002 the gap is 2, and the bars stay.
    const bool fillsWidth = (filling.across - scale) * stage.StageWidth() < scale, fillsHeight = (filling.down - scale) * stage.StageHeight() < scale;
    return {fillsWidth ? filling.across : scale, fillsHeight ? filling.down : scale};
}

}  // namespace

View Painter::ViewOf(const Stage& stage) const {
    const SDL_Point size = PixelSize();
    View view{size.x / stage.StageWidth(), size.y / stage.StageHeight()};
    switch (stage.Fit()) {
        // Fills the window on both axes, so there is no margin to work out.
        case StageFit::Stretched: return view;
        case StageFit::Proportionate: view = KeepShape(view, stage); break;
        // The larger scale lets the stage jut out, and the margin becomes negative: 800 by 600 in
        // 1600 by 900 is scaled by 2 and begins at top -150.
        case StageFit::Cropped: view.across = view.down = std::max(view.across, view.down); break;
        // Made smaller where it must be, but never larger than one pixel for a unit.
        case StageFit::Contained: view.across = view.down = std::min({view.across, view.down, 1.0}); break;
    }
    // Whole pixels, so that the margin does not put the stage between two of them.
    view.left = std::floor((size.x - view.across * stage.StageWidth()) / 2);
    view.top = std::floor((size.y - view.down * stage.StageHeight()) / 2);
    return view;
}

/// Even the lowest is sharp; a higher one has more pixels for what turns.
void Painter::SetQuality(int level) { quality = 1 + 0.2 * std::clamp(level, 0, 2); }

void Painter::ForgetPictures() {
    // The lists are emptied but stay, since drawings index made by their id. The sprites in them
    // lie in the atlas, so they must go together with it.
    for (std::vector<Made>& sizes : made) sizes.clear();
    letterSprites.clear();
    atlas.Clear();
}

void Painter::Paint(const Stage& stage) {
    const View view = ViewOf(stage);
    // Done before the walk, because clearing the atlas later would take the sprites from quads
    // already gathered. A single frame may therefore go beyond the limit.
    if (atlas.PageCount() > mostPages) ForgetPictures();
    if (scaleMode == ScaleMode::Sharp) return PaintStage(stage, view);

    const int width = static_cast<int>(stage.StageWidth()), height = static_cast<int>(stage.StageHeight());
    if (!smallStage) {
        // One pixel for each unit of the stage; the finished picture is then stretched to the view
        // as a whole.
        smallStage = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ABGR8888, SDL_TEXTUREACCESS_TARGET, width, height);
        SDL_SetTextureScaleMode(smallStage, SDL_ScaleModeLinear);
    }
    SDL_SetRenderTarget(renderer, smallStage);
    PaintStage(stage, {});
    SDL_SetRenderTarget(renderer, nullptr);
    // The copy may leave bars beside the stage, which would keep older pictures.
    SDL_RenderClear(renderer);
    const SDL_FRect place{static_cast<float>(view.left), static_cast<float>(view.top),
                          static_cast<float>(view.across * width), static_cast<float>(view.down * height)};
    SDL_RenderCopyF(renderer, smallStage, nullptr, &place);
}

/// Software drawing works when the calls are flushed; a graphics card only takes them.
void Painter::PaintMeasured(const Stage& stage) {
    constexpr double weight = 0.1;
    const Uint64 start = SDL_GetPerformanceCounter();
    Paint(stage);
    SDL_RenderFlush(renderer);
    const double time = 1000.0 * static_cast<double>(SDL_GetPerformanceCounter() - start) / static_cast<double>(SDL_GetPerformanceFrequency());
    // A running mean: after 10 ms a single frame of 20 ms moves it to 11, so one slow frame does
    // not count for much.
    timeToPaint += (time - timeToPaint) * weight;
}

/// Pictures that are not in the atlas yet are wished for on the way; then they are made, all at once, and the way is gone again.
void Painter::PaintStage(const Stage& stage, const View& view) {
    const int ground = stage.ground;
    // The casts keep the lowest eight bits: 0x336699 gives 0x33, 0x66 and 0x99.
    SDL_SetRenderDrawColor(renderer, static_cast<Uint8>(ground >> 16), static_cast<Uint8>(ground >> 8), static_cast<Uint8>(ground), 255);
    SDL_Rect shown{static_cast<int>(view.left), static_cast<int>(view.top), static_cast<int>(std::lround(view.across * stage.StageWidth())),
                   static_cast<int>(std::lround(view.down * stage.StageHeight()))};
    // The first walk may wish, the second finds what was made. A third can be needed because
    // RestOf notes the place in each walk: what had moved in the first counts as resting in the
    // second and may then ask for its exact size.
    for (int round = 0; round < 3; ++round) {
        SDL_RenderSetClipRect(renderer, nullptr);
        SDL_RenderClear(renderer);
        // Keeps pictures that reach beyond the stage out of the bars.
        SDL_RenderSetClipRect(renderer, &shown);
        Walk(stage, view);
        if (wishes.empty()) break;
        // The next walk adds everything again, so what this one gathered would be drawn twice.
        quads.Drop();
        MakeWishes();
    }
    quads.Draw();
    SDL_RenderSetClipRect(renderer, nullptr);
}

void Painter::Prepare(const Stage& stage) {
    // While this is set, hidden pictures are walked too, and PaintDrawing asks for sprites without
    // adding quads. So a later frame finds them made.
    preparing = true;
    Walk(stage, ViewOf(stage));
    preparing = false;
    quads.Drop();
    MakeWishes();
}

void Painter::Walk(const Stage& stage, const View& view) {
    entries.clear();
    for (const Picture* picture : stage.ShownPictures())
        if (preparing || (picture->visible && picture->alpha > 0)) entries.push_back({Finite(picture->depth), picture->order, picture, nullptr});
    for (const Lettering* text : stage.ShownTexts())
        if (text->visible && text->alpha > 0 && !text->text.empty()) entries.push_back({Finite(text->depth), text->order, nullptr, text});
    // Equal depths fall back on order, so that pictures of one depth do not change places from
    // frame to frame.
    std::ranges::sort(entries, {}, [](const Entry& entry) { return std::tuple(entry.depth, entry.order); });

    const Placement root{.acrossX = view.across, .downY = view.down, .x = view.left, .y = view.top};
    for (const Entry& entry : entries) {
        if (entry.text) {
            PaintLettering(*entry.text, view);
        } else {
            // Both hold for the whole tree below: PaintDrawing reads them for each quad, and a
            // child's own values are not asked.
            multiplies = entry.picture->multiplies;
            joint = entry.picture->joint;
            PaintPicture(*entry.picture, entry.picture->Family(), root, {});
        }
    }
    multiplies = false;
}

void Painter::PaintPicture(const Picture& picture, const ArtFamily* family, const Placement& parent, const Shade& around) {
    const Shade shade = Within(around, picture);
    // Returns before the children, so a hidden picture hides them too.
    if (!preparing && (!picture.visible || shade.alpha <= 0)) return;
    const Placement placed = Within(parent, picture);
    const ArtFrame* frame = family ? &family->Frame(picture.frame) : nullptr;
    // Art of an unknown name is noted and not drawn, but the children still are.
    if (!frame && !picture.art.empty()) missingArt.insert(picture.art);

    // From back to front: children with a depth below 0, parts behind, the drawing itself, parts
    // in front, the other children.
    PaintAttached(picture, frame, placed, shade, true);
    if (frame) {
        // The colours from around the picture, without its own tint, but with its alpha and grey.
        // Ornaments take this one.
        const Shade undyed{around.red, around.green, around.blue, shade.alpha, shade.grey};
        PaintParts(picture, *frame, placed, shade, undyed, true);
        PaintDrawing(frame->drawing, placed, shade, RestOf(picture, placed));
        PaintParts(picture, *frame, placed, shade, undyed, false);
    }
    PaintAttached(picture, frame, placed, shade, false);
}

/// What the drawing holds by name, in its order. A child of that name says how it is shown. Ornaments do not take the picture's tint.
void Painter::PaintParts(const Picture& picture, const ArtFrame& frame, const Placement& placed, const Shade& shade, const Shade& undyed, bool behind) {
    // Serves each part for which the picture has no child. Being shared, it says nothing about one
    // particular part.
    static const Picture asDrawn;
    for (const ArtPart& part : frame.parts) {
        if (part.LiesBehind() != behind) continue;
        const Picture* child = &asDrawn;
        // Without a break, so of several children with the same name the last one counts.
        for (const auto& own : picture.children)
            if (own->name == (part.wornOn.empty() ? part.name : part.wornOn)) child = own.get();
        if (part.kind == ArtPart::Kind::Text) {
            const bool isWorn = !part.wornOn.empty();
            if (isWorn && !child->visible) continue;
            // The part gives the layout, the text of the same name gives the words. Worn on
            // another part, the text comes from that child and moves and fades with it.
            for (const PictureText& text : isWorn ? child->texts : picture.texts)
                if (text.name == part.name && text.visible)
                    PaintPictureText(text, part.text, isWorn ? Within(placed, *child) : placed, isWorn ? Within(shade, *child) : shade);
            continue;
        }

        if (child->ownArt && child != &asDrawn) {
            // Art of the child's own takes the part's place. With a depth below 0 it was already
            // painted by PaintAttached, behind the drawing.
            if (child->depth >= 0) PaintPicture(*child, child->Family(), placed.Inside(part.x, part.y, 1, 1, 0), shade);
            continue;
        }
        if (part.kind == ArtPart::Kind::Place) {
            const ArtFamily* family = ArtLibrary::Shipped().Find(part.art);
            if (family) PaintPicture(*child, family, placed.Inside(part.x, part.y, 1, 1, 0), shade);
            continue;
        }
        // Of a part with frames of its own, the one that the child asks for, or the nearest lower.
        const bool isBetter = std::ranges::any_of(frame.parts, [&](const ArtPart& other) {
            // With frames 1, 3 and 6 under one name and a child at frame 4, 3 beats 1, and 6 is
            // too high, so 3 is drawn. Frame 1 is never too high, even for a child below it.
            return other.name == part.name && other.frame > part.frame && other.frame <= child->frame;
        });
        const bool isTooHigh = part.frame > child->frame && part.frame > 1;
        const Shade partShade = Within(part.name == "Ornament" ? undyed : shade, *child);
        if (isBetter || isTooHigh || !(preparing || (child->visible && partShade.alpha > 0))) continue;
        const Placement partPlaced = Within(placed, *child, part.x, part.y);
        PaintAttached(*child, nullptr, partPlaced, partShade, true);
        // asDrawn stands for many parts, so a place remembered in it would be that of another; the
        // picture's own is asked instead.
        PaintDrawing(part.drawing, partPlaced, partShade, child == &asDrawn ? RestOf(picture, placed) : RestOf(*child, partPlaced));
        PaintAttached(*child, nullptr, partPlaced, partShade, false);
    }
}

/// Children that the drawing does not know.
void Painter::PaintAttached(const Picture& picture, const ArtFrame* frame, const Placement& placed, const Shade& shade, bool behind) {
    for (const auto& child : picture.children) {
        if ((child->depth < 0) != behind) continue;
        const bool isInDrawing = frame && std::ranges::any_of(frame->parts, [&](const ArtPart& part) { return part.name == child->name; });
        // A child that the drawing names is left to PaintParts, except one with art of its own
        // that lies behind, which PaintParts skips.
        if (isInDrawing && !(behind && child->ownArt)) continue;
        if (const ArtFamily* family = child->Family(); family || child->ownArt) PaintPicture(*child, family, placed, shade);
    }
}

/// A picture that is new counts as resting: most do.
Painter::Rest Painter::RestOf(const Picture& picture, const Placement& placed) {
    const bool isNew = picture.seenAcross == 0;
    // Compared exactly, since a picture that nobody touches gives the very same numbers in each
    // frame. Size and place are kept apart: what glides without growing still rests in size.
    const Rest rest{isNew || (picture.seenAcross == placed.acrossX && picture.seenDown == placed.downY),
                    isNew || (picture.seenX == placed.x && picture.seenY == placed.y)};
    picture.seenAcross = placed.acrossX, picture.seenDown = placed.downY;
    picture.seenX = placed.x, picture.seenY = placed.y;
    return rest;
}

RasterScale Painter::ScaleFor(const Drawing& drawing, const Placement& placed, bool exact) const {
    const double longest = std::max({drawing.box.width, drawing.box.height, 1.0});
    constexpr double mostPixels = 7000, widestArena = 1200, pixelsOfGlow = 0.25;
    if (longest > widestArena) return {pixelsOfGlow, pixelsOfGlow};
    // A mirrored picture has a negative acrossX; it shares the sprite, and the placement turns it
    // round.
    if (exact && placed.Scale() * longest < mostPixels) return {std::abs(placed.acrossX), placed.downY};
    double scale = SharpScale(placed.Scale() * quality);
    while (scale * longest > mostPixels) scale /= 2;
    return {scale, scale};
}

const Sprite* Painter::SpriteOf(const Drawing& drawing, RasterScale scale, bool grey) {
    // The pointer holds until the list changes, which happens in MakeWishes and ForgetPictures.
    for (const Made& known : made[drawing.id])
        if (known.scale == scale && known.grey == grey) return &known.sprite;
    // The same sprite may be wished for several times in one walk; MakeWishes sorts the doubles
    // out.
    wishes.push_back({&drawing, scale, grey});
    return nullptr;
}

/// Large upright pictures (backgrounds, boxes, the ring) are made pixel for pixel as they are seen. What turns, and the small
/// parts of people, whose sizes are many, share a few sizes. What is larger than the arena is light or dark without an edge: few pixels are enough.
void Painter::PaintDrawing(const Drawing& drawing, Placement placed, const Shade& shade, Rest rest) {
    const double scale = placed.Scale();
    // Written as a negation so that a NaN scale is turned away too, since each comparison with it
    // is false.
    if (drawing.layers.empty() || !(scale > 0.001 && scale < 1e4)) return;
    constexpr double large = 90;
    constexpr std::size_t mostSizes = 8;  // a bar that keeps growing and resting must not fill the atlas
    const bool isUpright = placed.acrossY == 0 && placed.downX == 0 && placed.downY > leastScale && std::abs(placed.acrossX) > leastScale;
    const std::vector<Made>& sizes = made[drawing.id];
    const RasterScale own = ScaleFor(drawing, placed, true);
    // Once eight sizes exist, no new exact one is made, but one that is already there is still
    // used.
    const bool exact = isUpright && rest.size && std::max(drawing.box.width, drawing.box.height) >= large &&
                       (sizes.size() < mostSizes || std::ranges::any_of(sizes, [&](const Made& known) { return known.scale == own; }));
    const Sprite* sprite = SpriteOf(drawing, ScaleFor(drawing, placed, exact), shade.grey);
    if (!sprite || preparing) return;
    // Brings the edge onto a whole pixel: x 10.3 with acrossX 2 and box.x 5 begins at 20.3, so x
    // becomes 10. What moves is left alone, or it would go in jerks.
    if (exact && rest.place) {
        placed.x = std::round(placed.x + placed.acrossX * drawing.box.x) - placed.acrossX * drawing.box.x;
        placed.y = std::round(placed.y + placed.downY * drawing.box.y) - placed.downY * drawing.box.y;
    }
    quads.Add(*sprite, placed, shade, multiplies, joint);
}

/// Rasterises on all cores what was wished for, then brings it to the graphics card, the highest first: that wastes least room.
void Painter::MakeWishes() {
    const auto key = [](const Wish& wish) { return std::tuple(wish.drawing->id, wish.scale.across, wish.scale.down, wish.grey); };
    // std::unique removes equal neighbours only, so equal wishes must stand side by side first.
    std::ranges::sort(wishes, {}, key);
    wishes.erase(std::unique(wishes.begin(), wishes.end(), [&](const Wish& a, const Wish& b) { return key(a) == key(b); }), wishes.end());

    struct Strip {
        // Points into wishes, which must not grow or be sorted until ShareOut has returned.
        Wish* wish;
        int first, last;
    };
    constexpr int rows = 128;
    std::vector<Strip> strips;
    for (Wish& wish : wishes) {
        wish.pixels = RoomFor(*wish.drawing, wish.scale);
        // A height of 300 gives the rows 0 to 128, 128 to 256 and 256 to 300. Strips do not
        // overlap, so the threads need no lock, and one tall picture keeps several cores busy.
        for (int row = 0; row < wish.pixels.height; row += rows) strips.push_back({&wish, row, std::min(row + rows, wish.pixels.height)});
    }
    ShareOut(strips.size(), [&](std::size_t i) {
        const Strip& strip = strips[i];
        RasteriseRows(*strip.wish->drawing, strip.wish->scale, strip.wish->pixels, strip.first, strip.last);
    });

    std::ranges::stable_sort(wishes, std::greater{}, [](const Wish& wish) { return wish.pixels.height; });
    for (Wish& wish : wishes) {
        if (wish.grey) TakeColours(wish.pixels);
        // Worked back from whole pixels, so that each covers 1 / scale units: 51 pixels at 0.5
        // cover 102.
        const Box covered{wish.drawing->box.x, wish.drawing->box.y, wish.pixels.width / wish.scale.across, wish.pixels.height / wish.scale.down};
        made[wish.drawing->id].push_back({wish.scale, wish.grey, atlas.Add(wish.pixels, covered)});
    }
    wishes.clear();
}

std::vector<DrawCall> Painter::PaintNoting(const Stage& stage) {
    Paint(stage);  // so that nothing is missing in the second round
    std::vector<DrawCall> calls;
    quads.NoteCalls(&calls);
    Paint(stage);
    // calls is a local of this function, so quads must let go of its address before it returns.
    quads.NoteCalls(nullptr);
    return calls;
}

// Reads what has been drawn but not yet shown: call it after Paint and before Present, after which
// SDL leaves the contents undefined. False means that the surface, the reading or the writing
// failed.
bool Painter::Save(const std::string& file) {
    const SDL_Point size = PixelSize();
    SDL_Surface* shot = SDL_CreateRGBSurfaceWithFormat(0, size.x, size.y, 32, SDL_PIXELFORMAT_ABGR8888);
    const bool saved = shot && SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_ABGR8888, shot->pixels, shot->pitch) == 0 &&
                       IMG_SavePNG(shot, file.c_str()) == 0;
    SDL_FreeSurface(shot);
    return saved;
}
