#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "stage/clip.h"
#include "stage/input.h"
#include "stage/sound_player.h"
#include "stage/store.h"
#include "stage/text_field.h"

class Devices;
class Letters;
class Painter;

/// How a window is opened.
struct WindowWish {
    std::string title = "Ringcraft";
    int width = 0, height = 0;  ///< in pixels of the display; 0: as large as fits well
    bool offscreen = false;     ///< draws, but shows nothing: for tools and tests
    bool fullScreen = false;    ///< phones know no other
};

/// What the device says of itself.
struct DeviceFacts {
    int width = 1920, height = 1080;  ///< of the display, in pixels
    double dpi = 96;
    std::string language = "en";      ///< two letters
    std::string system = "Linux";
};

enum class ScaleMode {
    Sharp,  ///< drawn at the display's own sharpness
    Soft    ///< drawn at the stage's size and scaled up
};

/// How the stage fills a window that has another shape.
enum class StageFit {
    Stretched,
    Proportionate,  ///< whole, with borders
    Cropped,        ///< without borders; what overflows is cut
    Contained       ///< not scaled
};

/// What the game is shown, heard and steered with. Everything also works with no window: then nothing is drawn.
///
/// Places are stage pixels: the stage is 480 high and, by the shape of the display, 720 to 1040 wide.
struct Stage {
    Stage();
    ~Stage();
    Stage(const Stage&) = delete;  // clips know where it is
    Stage& operator=(const Stage&) = delete;

    InputQueue inputQueue;
    SoundPlayer soundPlayer;
    Stores stores;
    int ground = 0;  ///< 0xRRGGBB: what is seen where nothing is drawn

    /// Opens the window and gives the stage the window's shape. False, with a message on stderr, when the device cannot draw.
    bool OpenWindow(const WindowWish& wish = {});
    bool HasWindow() const { return stagePainter != nullptr; }

    double StageWidth() const { return stageWidth; }
    double StageHeight() const { return stageHeight; }

    /// Calls the frame function at the frame rate until LeaveLoop or until the window is closed. What the player did is
    /// in the queue before. Draws as often as the display shows it: what moves is seen on its way between two calls.
    void Run(const std::function<void()>& frame);
    void LeaveLoop() { stageRuns = false; }
    void SetFrameRate(double framesPerSecond);
    double FrameRate() const { return stageFrameRate; }

    /// One step of the loop by hand: takes what the player did into the queue; draws what is on the stage.
    void ReadInput();
    void Draw();
    /// Draws and writes a PNG file of the window's size.
    bool SaveScreenshot(const std::string& file);
    /// Makes the pictures that are on the stage now ready to be drawn, on all cores, so that the next frame is quick.
    void PreparePictures();
    /// When the scene changes: makes room if the pictures made so far take much; those in use are made again.
    void ForgetPictures();

    void SetFullScreen(bool full);
    bool IsFullScreen() const;
    void SetScaleMode(ScaleMode);
    void SetFit(StageFit fit) { stageFit = fit; }
    StageFit Fit() const { return stageFit; }
    void SetQuality(int level);  ///< 0 sharp .. 2 the smoothest edges on what turns
    void ShowPointer(bool shown);
    void KeepAwake(bool awake);
    /// Letters arrive as Typed events while typing is on; devices without keys show theirs.
    void SetTyping(bool on);
    /// In every font, with no box in place of a letter.
    bool CanWrite(std::string_view text) const;

    DeviceFacts Facts() const;
    /// Opens a web address in the browser; an empty one does nothing.
    void OpenAddress(const std::string& address) const;
    /// Art that was to be shown and is not drawn yet: for tools.
    std::vector<std::string> MissingArt() const;

    /// Files of pictures and letters that are missing or cut off, each with the reason.
    std::vector<std::string> FaultyFiles() const;
    const std::vector<Picture*>& ShownPictures() const { return stagePictures; }
    const std::vector<Lettering*>& ShownTexts() const { return stageTexts; }
    /// For tools that measure the drawing itself.
    Painter* OpenPainter() const { return stagePainter.get(); }
    /// Pixels of the window that one stage pixel takes.
    double PixelScale() const;

private:
    friend class Clip;
    friend class TextField;
    friend struct LeaveStage;
    friend struct Lettering;

    // The game state inherits the stage, so these names must not meet its own.
    double stageWidth = 800, stageHeight = 480, stageFrameRate = 15;
    bool stageRuns = false;
    StageFit stageFit = StageFit::Proportionate;
    std::int64_t stageOrder = 0;
    std::vector<Picture*> stagePictures;
    std::vector<Lettering*> stageTexts;
    std::unique_ptr<Letters> stageLetters;
    std::unique_ptr<Painter> stagePainter;
    std::unique_ptr<Devices> stageDevices;
};
