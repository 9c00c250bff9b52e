#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/screens.h"
#include "core/table.h"
#include "stage/clip.h"
#include "stage/download.h"
#include "stage/input.h"

struct GameState;
struct ScreenEntry;

/// What only the live screen knows: its pictures, its counters, what it showed last. Each screen declares its own beside
/// its code. It is made at its first use and gone once the screen is left.
struct ScreenMemory {
    virtual ~ScreenMemory() = default;
};

namespace Device { enum : int { Desktop, SecondDesktop, Android, IOS, AmazonAndroid, Television }; }
namespace Edition { enum : int { Wrestler = 1, Booker = 2 }; }
namespace Scheme { enum : int { Computer, Buttons, Touch }; }         // optControl
namespace Level { enum : int { VeryEasy, Easy, Average, Hard, VeryHard, ExtremelyHard }; }  // optLevel
namespace Humans { enum : int { One, Versus, CoOp }; }                // optMultiplayer
namespace Language { enum : int { English, Chinese, Japanese }; }     // optLanguage
namespace FullScreen { enum : int { Windowed, LowRes, HighRes }; }    // optFullscreen
namespace Request { enum : int { RestoreUniverse = -2, GenerateUniverse = -1, None = 0, EditRoster = 1, Exhibition = 2, NewCareer = 3, Tie = 4, Browse = 5, Hire = 6 }; }  // screenAgenda

/// Which screen runs and why, with the counters that every screen uses.
struct ScreenState {
    int screen = 0;        ///< the screen that runs or, once its loop has changed it, the next one
    int oldScreen = 0;     ///< the one that was opened last
    int screenPage = 0, screenAgenda = 0;
    int screenPaused = 0;  ///< 1 while the application is in the background
    int go = 0;            ///< not 0: the screen wants to be left
    int gotim = 0;         ///< frames since the screen or its page began
    int keytim = 0;        ///< input is taken at 0 or less
    int foc = 0, oldFoc = 0;
    int revealTim = 0, flashTim = 0;
    const ScreenEntry* scene = nullptr;  ///< the live screen
    std::vector<InputEvent> heldEvents;  ///< what the player did so quickly that it waits for the next frame
    int quitting = 0;              ///< 1 once the player has asked to end the program
    std::vector<std::unique_ptr<ScreenMemory>> screenMemory;
    /// The live screen's own memory: `auto& view = game.Own<CalendarView>();`
    template <class Memory> Memory& Own() {
        for (const auto& memory : screenMemory)
            if (auto* own = dynamic_cast<Memory*>(memory.get())) return *own;
        return static_cast<Memory&>(*screenMemory.emplace_back(std::make_unique<Memory>()));
    }
    int universeRequest = 0;  ///< -1 or -2 once the title screen has confirmed that the universe is to be rebuilt
};

/// A place in the 600 x 400 design space times resX and resY is a place on the stage.
struct DisplayGeometry {
    int screenWidth = 853, screenHeight = 480;
    double resX = 853 / 600.0, resY = 480 / 400.0;
    int screenDeviceWidth = 1920, screenDeviceHeight = 1080;
    double screenSize = 20;  ///< the longer side of the device in inches
};

/// A file that came with the game and is on its way. It arrives between two frames, never at once.
struct FileRequest {
    std::string name;  ///< empty when nothing is awaited
    std::string (*arrived)(GameState&, std::string_view text) = nullptr;  ///< answers what is wrong with it, or nothing
};

/// How far the chain of data files has come. Its last link sets loadedFrames.
struct LoadFlags {
    int loadedDefaultChars = 0, loadedDefaultRosters = 0;
    int loadedDeviceChars = 0;
    FileRequest fileRequest;
    std::string fileProblem;  ///< why the requested file could not be used; empty while all is well
};

/// What the build fixes for a whole run, and what the "System" store remembers of the last ones.
struct BuildAndBoots {
    int gamMasterMode = Edition::Wrestler;
    double gamVersion = 2.15, gamOldVersion = 0;
    int gamBootCount = 0;  ///< 1 at the first start ever
};

/// What the build and the device decide.
struct DeviceOptions {
    int optDevice = Device::Desktop, optMac = 0;
    int optRestore = 1;  ///< 0 in an authoring build, which leaves the player's stores alone
    int optLoad = 2, optTV = 0;
};

struct ControlOptions {
    int optControl = Scheme::Buttons;
    int optGamepad = -1;  ///< -1 none seen, 0 one is there, 1 it drives the menus
    int optMultiplayer = Humans::One;
    int optTagControl = 0, optKeyPrompts = 0;
    double optButtonSize = 1;
};

struct MatchOptions {
    int optLevel = Level::Average, optLength = 2, optOldLength = 2, optFrameRate = 18;
    int optReferees = 1, optManagers = 1, optIntruders = 1, optEntrances = 1;
    int optCastLimit = 20, optTraining = 1, optPromos = 1;
};

struct DisplayOptions {
    int optResolution = 0, optFullscreen = FullScreen::Windowed, optQuality = 0;
    int optLabels = 1, optMeters = 2, optPortraits = 1, optCrowd = 1, optSigns = 1, optShadows = 1, optLighting = 1;
    int optFX = 3, optOutline = 1, optCamera = 0, optGore = 1, optSound = 1;
    int optMusicVol = 80, optLanguage = Language::English;
};

struct TuningConstants {
    int optOffsetY = 40;    ///< from a body's feet up to the point that walks to its target
    int optMoveSpeed = 90;  ///< how far ahead a full push of the stick aims
    int optLieTim = 150, optCrawlTim = 50, optHealthTim = 250;
    int optCircles = 0, optAds = 0;
};

struct GameOptions : DeviceOptions, ControlOptions, MatchOptions, DisplayOptions, TuningConstants {};

/// The words of the options, by value. The language screen replaces them.
struct OptionWords {
    std::vector<std::string> textOnOff{"Off", "On", "On"};
    std::vector<std::string> textLevel{"Very Easy", "Easy", "Average", "Hard", "Very Hard", "Extremely Hard"};
    std::vector<std::string> textLength{"", "Short", "Normal", "Long"};
    std::vector<std::string> textTagControl{"Whole Team", "Specific Wrestler"};
    std::vector<std::string> textMultiplayer{"None", "Versus", "Co-op"};
    std::vector<std::string> textTraining{"Automated", "Interactive"};
    std::vector<std::string> textResolution{"Stretched", "Proportionate", "Cropped", "Contained"};
    std::vector<std::string> textControl{"AI", "Virtual Buttons", "Touch Screen"};
    std::vector<std::string> textMeters{"Off", "Basic", "Detailed"};
    std::vector<std::string> textCrowd{"Static", "Animated"};
    std::vector<std::string> textFX{"None", "Explosions", "+Spurts", "+Puddles"};
};

/// Music, crowd and the noise of the hall.
struct SoundState {
    int chThemePlaying = 0;  ///< keeps its number while the game is in the background
    double chThemeVol = 1;
    double crowdVol = 0.1, crowdTarget = 0.5;
    double crowdSize = 0.5;  ///< 0 none, 0.25, 0.5 or 0.75
    int crowdMood = 0, crowdMoodTim = 0;
    int arenaAtmos = 1;  ///< 0 none, 1 empty hall, 2 city, 3 beach
    double atmosVol = 0.1, atmosTarget = 0.5;
    double arenaFire = 0;  ///< what burns in this frame; the next one hears it
};

/// What the world outside tells the game.
struct OnlineState {
    long long deviceTime = 0;  ///< what the clock is to say, in seconds since 1970; 0 asks the device
    std::unique_ptr<Download> noticeOnItsWay;
    std::vector<std::string> onlineData;  ///< the fields of the notice
    int gamOnline = 0;    ///< 1 once it has come; the news leads to the social feed only then
    int adCrossover = 0;  ///< the product on the title's tile, 1..15
};

/// Addresses on the web, as the build sets them. What has none is not offered, or opens nothing.
struct OutsideLinks {
    std::string linkWebsite = RINGCRAFT_WEBSITE, linkFanPage = RINGCRAFT_FAN_PAGE, linkVideos = RINGCRAFT_VIDEOS, linkSocial = RINGCRAFT_SOCIAL;
    std::string linkThemeSong = RINGCRAFT_THEME_SONG, linkVote = RINGCRAFT_VOTE, linkStore = RINGCRAFT_STORE;
    std::string adURL = RINGCRAFT_APP_WALL;
};

/// What the player has to know, and what a developer wants to.
struct Messages {
    std::string notice;              ///< a trouble with his saved data; the title screen shows it
    std::string faultyFiles;         ///< of the game itself: pictures or letters are missing
    std::vector<std::string> traces;  ///< the latest lines of the debug trace
};

/// Pictures that more than one screen uses. They leave the stage with their screen.
struct ScreenPictures {
    Clip gBGClip, gBackground, gLogo;
    Clip gProfile, gContract;
    ListFrom1<Clip, 9> gFed;
    Clip gLoadFrame, gLoadMeter;
    ListFrom1<Clip, 3> gFlag;
    ListFrom1<Clip, 4> gLinkLogo;
    int linkFoc = 0;  ///< the link that opens in a moment
    Clip gControlDiagram;  ///< the controller that is being calibrated
    Clip gBlackout, gSearchIcon, gStartMask;
};

struct CoreState : ScreenState, DisplayGeometry, LoadFlags, BuildAndBoots, GameOptions, OptionWords, SoundState, OnlineState, OutsideLinks, Messages, ScreenPictures {
    int oldResolution = 0;  ///< optFullscreen as it was when the display screen opened
};
