/*
 * Brings the whole game state from nothing to the loader screen. StartUp resets one family of
 * fields after another and follows a reset with the steps that fill that family. The device comes
 * first, because later steps can then rely on its kind and scale. The loader is shown last, when
 * all families have their start values.
 */
#include "shell/start_up.h"

#include <cstdio>

#include "adverts/notice.h"
#include "adverts/occasions.h"
#include "arena/arena_look.h"
#include "career/progress.h"
#include "career/tv_charts.h"
#include "characters/world_files.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "shell/loader_screen.h"
#include "ui/texts.h"

namespace {

// Off the desktop the build's own mac, restore and load are ignored for fixed values. This relies
// on the desktop devices having the lowest numbers, up to SecondDesktop.
void TakeBuild(GameState& game, const Build& build) {
    const bool onDesktop = build.device <= Device::SecondDesktop;
    game.optDevice = build.device;
    game.optMac = onDesktop ? build.mac : 0;
    game.optRestore = onDesktop ? build.restore : 1;
    game.optLoad = onDesktop ? build.load : 2;
    game.gamMasterMode = build.edition;
}

void SuitTelevision(GameState& game) {
    game.optTV = game.optGamepad = 1;
}

void MeasureDisplay(GameState& game) {
    game.screenWidth = Whole(game.StageWidth());
    game.screenHeight = Whole(game.StageHeight());
    // Layouts are written for 600 by 400, so a stage of 1200 by 800 gives 2 for both factors.
    game.resX = game.screenWidth / 600.0;
    game.resY = game.screenHeight / 400.0;
    const DeviceFacts facts = game.Facts();
    // The longer edge counts as the width however the device is held: 800 by 1280 is kept as 1280
    // by 800. The size is that edge in inches, or 0 when the density is not known.
    game.screenDeviceWidth = std::max(facts.width, facts.height);
    game.screenDeviceHeight = std::min(facts.width, facts.height);
    game.screenSize = facts.dpi > 0 ? game.screenDeviceWidth / facts.dpi : 0;
}

void InitDevice(GameState& game, const Build& build) {
    Reset<ScreenState>(game);
    Reset<LoadFlags>(game);
    Reset<BuildAndBoots>(game);
    Reset<GameOptions>(game);
    // Comes after the resets, which would otherwise put start values over those of the build.
    TakeBuild(game, build);
    if (game.optDevice == Device::Television) SuitTelevision(game);
    MeasureDisplay(game);
    const bool smallNotebook = game.screenDeviceWidth == 1280 && game.screenDeviceHeight == 800;
    if (game.optDevice == Device::Desktop && smallNotebook) game.optFullscreen = FullScreen::HighRes;
    if (game.optFullscreen > FullScreen::Windowed) ApplyFullscreen(game);
}

void InitCareer(GameState& game) {
    Reset<CareerState>(game);
    StartTVShows(game);
    Reset<NewsState>(game);  // a death that is still to be told comes back with the saved career
    // Must follow the resets, or they would wipe what was loaded. A build with restore 0 on a
    // desktop skips it.
    if (game.optRestore > 0) LoadProgress(game);
}

void InitTextsAndInput(GameState& game) {
    Reset<UiState>(game);
    LoadTextFields(game, 10);
    game.KeepAwake(true);
}

/// The data files are asked for here and arrive after the start, when all that they need stands.
void InitPeople(GameState& game) {
    Reset<BodiesState>(game);
    Reset<CharactersState>(game);
    LoadDefaultChars(game);
    InitFederations(game);
}

void InitArena(GameState& game) {
    Reset<ArenaState>(game);
    GenerateArena(game, 6);
}

/// Without pictures or letters the game is hard to play: whoever can still read is told why.
void NameFaultyFiles(GameState& game) {
    for (const std::string& fault : game.FaultyFiles()) {
        std::fprintf(stderr, "%s\n", fault.c_str());
        // Two faults "a" and "b" become "a, b", which the title screen writes in place of the
        // notice.
        game.faultyFiles += (game.faultyFiles.empty() ? "" : ", ") + fault;
    }
}

}  // namespace

void StartUp(GameState& game, const Build& build) {
    InitDevice(game, build);
    InitOptions(game);
    Reset<SoundState>(game);
    InitCareer(game);
    Reset<OnlineState>(game);
    AskForNotice(game, build.server, build.serverAllows);
    StartAdverts(game);
    InitTextsAndInput(game);
    InitPeople(game);
    InitArena(game);
    Reset<MatchState>(game);
    Reset<PromosState>(game);
    Reset<MeetingsState>(game);
    ShowLoader(game);
    if (game.HasWindow()) NameFaultyFiles(game);
}
