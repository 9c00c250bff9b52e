/*
 * Sets the options at the start of the program and keeps them in the "Options" store. InitOptions
 * lays down defaults first, adjusts them to edition and device, and only then reads the stores, so
 * that stored choices win. One table of keys and fields serves both loading and saving; the button
 * size is a real number and travels beside it. The functions at the end hand the chosen values to
 * the stage.
 */
#include "core/options.h"

#include <limits>

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/stores.h"
#include "core/trace.h"

namespace {

struct StoredOption {
    const char* key;
    int GameState::*field;
    int min = std::numeric_limits<int>::min(), max = std::numeric_limits<int>::max();  ///< outside of it the program would fail
};
// An entry here is both loaded and saved. Without limits it takes any int. The key is what the
// player's store holds, so a renamed key no longer finds the old value.
constexpr StoredOption storedOptions[] = {
    {"optControl", &GameState::optControl, Scheme::Computer, Scheme::Touch},
    {"optLevel", &GameState::optLevel, Level::VeryEasy, Level::ExtremelyHard},
    {"optLength", &GameState::optLength, 1, 3},
    {"optFrameRate", &GameState::optFrameRate, 15, 60},
    {"optReferees", &GameState::optReferees},
    {"optManagers", &GameState::optManagers},
    {"optIntruders", &GameState::optIntruders},
    {"optEntrances", &GameState::optEntrances},
    {"optTagControl", &GameState::optTagControl, 0, 1},
    {"optMultiplayer", &GameState::optMultiplayer, Humans::One, Humans::CoOp},
    {"optMusicVol", &GameState::optMusicVol, 0, 100},
    {"optTraining", &GameState::optTraining, 0, 1},
    {"optResolution", &GameState::optResolution, 0, 3},
    {"optFullscreen", &GameState::optFullscreen, FullScreen::Windowed, FullScreen::HighRes},
    {"optOutline", &GameState::optOutline},
    {"optLabels", &GameState::optLabels},
    {"optMeters", &GameState::optMeters, 0, 2},
    {"optCrowd", &GameState::optCrowd, 0, 1},
    {"optSigns", &GameState::optSigns},
    {"optShadows", &GameState::optShadows},
    {"optLighting", &GameState::optLighting},
    {"optFX", &GameState::optFX, 0, 3},
    {"optPortraits", &GameState::optPortraits},
    {"optCastLimit", &GameState::optCastLimit, 1, 50},
    {"optKeyPrompts", &GameState::optKeyPrompts},
};
constexpr double smallestButtons = 0.7, largestButtons = 1.2;

// A large screen that is less than one and a half times as wide as high: 1024 x 768 passes, as
// 1024 is below 1152, while 1920 x 1080 does not.
bool OnSquareTablet(const GameState& game) {
    return game.screenSize >= 5 && game.screenDeviceWidth < 1.5 * game.screenDeviceHeight;
}

void ReadButtonSize(GameState& game, const Store& store) {
    store.Get("optButtonSize", game.optButtonSize);
    // This must come before the clamp, which would turn 0 into the smallest size and let a NaN
    // through.
    if (game.optButtonSize == 0 || !std::isfinite(game.optButtonSize)) game.optButtonSize = 1;
    game.optButtonSize = std::clamp(game.optButtonSize, smallestButtons, largestButtons);
}

/// Notes that the program has started once more.
void LoadSystem(GameState& game) {
    Trace(game, "Loading system");
    Store store;
    LoadStore(game, "System", store);
    // The old version is read before the new one takes its place in the store.
    store.Get("gamVersion", game.gamOldVersion);
    store.Get("gamBootCount", game.gamBootCount);
    // The limit before the addition keeps a damaged count from overflowing; a count of 0 becomes
    // 1.
    game.gamBootCount = std::clamp(game.gamBootCount, 0, 1000000) + 1;
    store.Set("gamVersion", game.gamVersion);
    store.Set("gamBootCount", game.gamBootCount);
    SaveStore(game, "System", store);
}

void LoadOptions(GameState& game) {
    Trace(game, "Loading options");
    // Kept so that the window is only touched when the stored mode differs from the one it started
    // in.
    const int fullscreenAtStart = game.optFullscreen;
    Store store;
    LoadStore(game, "Options", store);
    for (const StoredOption& option : storedOptions) {
        int& value = game.*option.field;
        store.Get(option.key, value);
        // A value out of range goes to the nearest limit: an optFrameRate of 100 becomes 60.
        value = std::clamp(value, option.min, option.max);
    }
    ReadButtonSize(game, store);
    ChangeResolution(game, game.optResolution);
    if (game.optDevice == Device::Desktop && game.optFullscreen != fullscreenAtStart) ApplyFullscreen(game);
}

}  // namespace

// Relies on both desktops having the lowest device numbers.
bool OnDesktop(const GameState& game) { return game.optDevice <= Device::SecondDesktop; }

// The resets must come first, as they would wipe the adjustments below them. Only the families
// named here are reset; the other options keep what they held until the stores are read.
void InitOptions(GameState& game) {
    Reset<MatchOptions>(game);
    Reset<TuningConstants>(game);
    Reset<OptionWords>(game);
    if (game.gamMasterMode == Edition::Booker) game.optLevel = Level::VeryHard;
    if (OnDesktop(game)) game.optCastLimit = 10;
    game.optKeyPrompts = OnDesktop(game) ? 1 : 0;
    game.optButtonSize = OnSquareTablet(game) ? 0.75 : 1;
    game.optQuality = game.optDevice == Device::IOS && game.screenWidth >= 1.5 * game.screenHeight ? 1 : 0;
    SetQuality(game, game.optQuality);
    if (game.optRestore > 0) LoadSystem(game);
    LoadOptions(game);
}

void SaveOptions(GameState& game) {
    Trace(game, "Saving options");
    Store store;
    for (const StoredOption& option : storedOptions) store.Set(option.key, game.*option.field);
    store.Set("optButtonSize", game.optButtonSize);
    SaveStore(game, "Options", store);
}

void ChangeResolution(GameState& game, int newResolution) {
    // The order is that of the numbers 0..3 in optResolution and of the words in textResolution.
    constexpr StageFit fits[] = {StageFit::Stretched, StageFit::Proportionate, StageFit::Cropped, StageFit::Contained};
    if (game.optDevice == Device::Desktop) return game.SetFit(StageFit::Proportionate);  // a window of another shape gets borders
    if (newResolution >= 0 && newResolution < static_cast<int>(std::size(fits))) game.SetFit(fits[newResolution]);
}

void SetQuality(GameState& game, int quality) {
    // A negative quality changes nothing, and anything above 2 counts as 2.
    if (quality >= 0) game.SetQuality(std::min(quality, 2));
}

void ApplyFullscreen(GameState& game) {
    const bool keepsSharpness = game.optMac > 0 && game.optFullscreen == FullScreen::HighRes;  // a Macintosh changes it at the next start
    if (game.optFullscreen == FullScreen::LowRes) game.SetScaleMode(ScaleMode::Soft);
    else if (!keepsSharpness) game.SetScaleMode(ScaleMode::Sharp);
    game.SetFullScreen(game.optFullscreen > FullScreen::Windowed);
}
