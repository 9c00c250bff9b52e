/*
 * Runs the game's frame loop and joins its window, input and drawing. Run reads the input, marks
 * where a step begins, calls the frame function once, and then draws until the next frame is due,
 * several times if something moves. For these drawings the pictures are put part of the way to
 * their new places and set back afterwards, so the frame function finds its own values. The
 * letters exist from the start, while painter and devices come with OpenWindow; without a window,
 * methods that need them do nothing or give defaults.
 */
#include "stage/stage.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "stage/between.h"
#include "stage/devices.h"
#include "stage/letters.h"
#include "stage/painter.h"

namespace {

using Ticks = Uint64;

void Wait(Ticks until) {
    const Ticks now = SDL_GetTicks64();
    if (now < until) SDL_Delay(static_cast<Uint32>(until - now));
}

void DrawBetween(Stage& stage, double share) {
    PutBetween(stage.ShownPictures(), share);
    PutBetween(stage.ShownTexts(), share);
    stage.Draw();
    PutBack(stage.ShownPictures());
    PutBack(stage.ShownTexts());
}

/// What moves is drawn as often as the display shows it; a still picture once, and so is every picture where drawing takes long.
void DrawUntil(Stage& stage, bool drawsSlowly, Ticks due, Ticks step) {
    constexpr Ticks shortest = 4;  // where the display does not hold the program back
    const bool moves = !drawsSlowly && (HasMoved(stage.ShownPictures()) || HasMoved(stage.ShownTexts()));
    Ticks now = SDL_GetTicks64();
    do {
        // At a step of 67 ms with 50 left, the share is about a quarter of the way. When the time
        // is already up, left is 0 and the new places are drawn once.
        const double left = due > now ? static_cast<double>(due - now) / static_cast<double>(step) : 0;
        const Ticks next = moves ? std::min(due, now + shortest) : due;
        DrawBetween(stage, moves ? 1 - left : 1);
        Wait(next);
        now = std::max(next, SDL_GetTicks64());
    } while (now < due);
}

}  // namespace

Stage::Stage() : stageLetters(std::make_unique<Letters>()) {}
Stage::~Stage() = default;

bool Stage::OpenWindow(const WindowWish& wish) {
    stagePainter = Painter::Open(wish, *stageLetters);
    if (!stagePainter) return false;
    stageDevices = std::make_unique<Devices>();
    SDL_StopTextInput();
    const SDL_Point size = stagePainter->PixelSize();
    stageHeight = 480;
    // A display of 1920 by 1080 gives a width of 853; one of 4:3 would give 640 and gets 720.
    stageWidth = std::clamp(std::round(480.0 * size.x / std::max(1, size.y)), 720.0, 1040.0);
    return true;
}

// The rate is never 0, as Run divides by it. One that is not finite becomes 15.
void Stage::SetFrameRate(double framesPerSecond) { stageFrameRate = std::clamp(std::isfinite(framesPerSecond) ? framesPerSecond : 15.0, 1.0, 240.0); }

void Stage::Run(const std::function<void()>& frame) {
    Ticks due = SDL_GetTicks64();
    for (stageRuns = true; stageRuns;) {
        ReadInput();
        // Asked before the frame, which still runs once with the close in the queue; the loop ends
        // only after it.
        const bool closes = inputQueue.HasClose();
        BeginStep(stagePictures);
        BeginStep(stageTexts);
        frame();
        if (closes) stageRuns = false;
        const Ticks step = static_cast<Ticks>(std::lround(1000 / stageFrameRate));
        due += step;
        // Delays of up to 250 ms are made good by shorter waits.
        if (SDL_GetTicks64() > due + 250) due = SDL_GetTicks64();  // after a pause the game goes on, it does not catch up
        const bool isUnfinished = HasWindow() && stagePainter->TakeOldPicture();
        // Without a window, or offscreen, nothing waits: frames follow one another as fast as they
        // are made. In a visible window with steps of 67 ms, a paint time above 22 means one
        // drawing per step.
        if (!HasWindow() || stagePainter->IsOffscreen()) Draw();
        else if (isUnfinished) due = SDL_GetTicks64();  // the first frame of the new screen follows at once
        else if (stagePainter->IsHidden()) Wait(due);
        else DrawUntil(*this, 3 * stagePainter->TimeToPaint() > static_cast<double>(step), due, step);
    }
}

void Stage::ReadInput() {
    if (stageDevices) stageDevices->Read(inputQueue, *stagePainter, *this);
}

void Stage::Draw() {
    if (!HasWindow()) return;
    stagePainter->PaintMeasured(*this);
    stagePainter->Present();
}

bool Stage::SaveScreenshot(const std::string& file) {
    if (!HasWindow()) return false;
    stagePainter->Paint(*this);
    return stagePainter->Save(file);
}

void Stage::PreparePictures() {
    if (HasWindow()) stagePainter->Prepare(*this);
}

/// Another screen is being built. Its boxes have no words before its first frame, so until then the old picture stays.
void Stage::ForgetPictures() {
    if (!HasWindow()) return;
    stagePainter->KeepOldPicture();
    if (stagePainter->HasSeveralPages()) stagePainter->ForgetPictures();
}

void Stage::SetFullScreen(bool full) {
    if (HasWindow() && full != IsFullScreen()) stagePainter->SetFullScreen(full);
}

// The flag holds two bits, one of them shared with the other kind of full screen, so either kind
// counts.
bool Stage::IsFullScreen() const { return HasWindow() && (SDL_GetWindowFlags(stagePainter->Window()) & SDL_WINDOW_FULLSCREEN_DESKTOP) != 0; }

void Stage::SetScaleMode(ScaleMode mode) {
    if (HasWindow()) stagePainter->SetScaleMode(mode);
}

void Stage::SetQuality(int level) {
    if (HasWindow()) stagePainter->SetQuality(level);
}

void Stage::ShowPointer(bool shown) {
    if (HasWindow()) SDL_ShowCursor(shown ? SDL_ENABLE : SDL_DISABLE);
}

void Stage::KeepAwake(bool awake) {
    if (HasWindow()) awake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

void Stage::SetTyping(bool on) {
    if (HasWindow()) on ? SDL_StartTextInput() : SDL_StopTextInput();
}

bool Stage::CanWrite(std::string_view text) const {
    FontFace &comic = stageLetters->Face(Font::Comic, 20), &title = stageLetters->Face(Font::Title, 20);
    return std::ranges::all_of(DecodeText(text), [&](char32_t letter) { return comic.Has(letter) && title.Has(letter); });
}

DeviceFacts Stage::Facts() const {
    DeviceFacts facts;
    facts.system = SDL_GetPlatform();
    if (SDL_Locale* locales = SDL_GetPreferredLocales()) {
        if (locales->language) facts.language = std::string(locales->language).substr(0, 2);
        SDL_free(locales);
    }
    if (!HasWindow()) return facts;
    // An index of -1, for a display that cannot be told, becomes the first display. What SDL
    // cannot answer keeps its default, such as 96 dpi.
    const int display = std::max(0, SDL_GetWindowDisplayIndex(stagePainter->Window()));
    SDL_DisplayMode mode{};
    if (SDL_GetDesktopDisplayMode(display, &mode) == 0) facts.width = mode.w, facts.height = mode.h;
    float dpi = 0;
    if (SDL_GetDisplayDPI(display, &dpi, nullptr, nullptr) == 0 && dpi > 0) facts.dpi = dpi;
    return facts;
}

void Stage::OpenAddress(const std::string& address) const {
    const bool isWeb = address.starts_with("https://") || address.starts_with("http://");
    if (isWeb && HasWindow() && !stagePainter->IsOffscreen()) SDL_OpenURL(address.c_str());
}

std::vector<std::string> Stage::MissingArt() const {
    if (!HasWindow()) return {};
    return {stagePainter->MissingArt().begin(), stagePainter->MissingArt().end()};
}

std::vector<std::string> Stage::FaultyFiles() const {
    std::vector<std::string> faults;
    const DataText pictures = ReadData("pictures.txt");
    // A whole file ends with a line break; an empty one counts as cut off too.
    if (!pictures) faults.push_back(pictures.problem);
    else if (pictures.text.empty() || pictures.text.back() != '\n') faults.push_back(DataFolder() + "pictures.txt is cut off");
    for (const char* font : {"TitleFont", "ComicFont", "WideFont"})
        if (!stageLetters->CanOpen(font)) faults.push_back(DataFolder() + font + ".font cannot be used");
    return faults;
}

double Stage::PixelScale() const { return HasWindow() ? stagePainter->ViewOf(*this).LetterScale() : 1; }

double Lettering::Width() const {
    const double scale = stage.PixelScale();
    // The text is laid in pixels and the width brought back: size 20 at a scale of 2 is laid as
    // 40, and 300 pixels become 150 on the stage. The wrap is scaled too, or lines would break
    // elsewhere.
    return stage.stageLetters->Lay(stage.stageLetters->Face(font, size * scale), text, wrap * scale).width / scale;
}
