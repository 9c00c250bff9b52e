#include "match/pause_menu.h"

#include <utility>

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "match/match_end.h"
#include "match/simulated_result.h"
#include "match/way_out.h"
#include "promos/lessons/lesson_sign.h"
#include "ui/banner.h"
#include "ui/controls/controllers.h"
#include "ui/controls/key_prompts.h"
#include "ui/controls/legend.h"
#include "ui/menus.h"
#include "ui/navigation.h"
#include "ui/screen_flow.h"

namespace {

constexpr int resume = 1, decide = 2, leave = 3;
constexpr BoxRow boxes[] = {{BoxType::Button, 300, 150, "Resume"}, {BoxType::Button, 300, 200, "Restart"}, {BoxType::Button, 300, 260, "<<< Exit <<<"}};
constexpr int menuRate = 15;

/// Where the clock stands, also while something else is shown there.
bool IsOnClock(const GameState& game, double x, double y) {
    const bool near = Reached(x, game.screenWidth / 2.0, 30) && Reached(y, 380 * game.resY, 20);
    return near || (game.gClockPlate->visible && game.gClockPlate->Bounds().Has(x, y));
}

/// The finger that skipped the last entrance may still lie there when the bell rings. While somebody speaks, his words lie there: a press turns the page.
bool PressesClock(const GameState& game) {
    const bool skips = PressesSkip(game) || (!OnDesktop(game) && game.matchState > 0 && game.exitRest > 0);
    return game.cClick > 0 && game.matchPaused == 0 && game.matchPromo == 0 && IsOnClock(game, game.cMouseSX, game.cMouseSY) && !skips;
}

struct ClockPress : ScreenMemory {
    int frames = 0;
};

/// Two fingers that close on something under the clock never come down at once: there the first waits a moment for the other.
bool PausesByClock(GameState& game) {
    constexpr int patience = 2;
    int& held = game.Own<ClockPress>().frames;
    const int before = std::exchange(held, PressesClock(game) ? held + 1 : 0);
    const bool mayPinch = game.optControl == Scheme::Touch && game.optGamepad <= 0 && game.matchPromo == 0;
    if (!mayPinch || game.matchPaused > 0) return held > 0;
    const bool isAlone = game.cTouchCount < 2, wasTap = held == 0 && before > 0;
    return isAlone && (wasTap || held > patience);
}

/// What is held asks only once.
bool AsksForPause(GameState& game) {
    const bool thinksOfLeaving = game.gamMode != Career::None && AsksToLeave(game);
    const bool goesOn = game.matchPaused > 0 && game.cExit > 0 && IsAtStake(game);
    const bool byKey = game.keyP > 0 || game.cPause > 0 || thinksOfLeaving || goesOn;
    game.keyP = game.cPause = 0;
    if (thinksOfLeaving || goesOn) game.cExit = 0;
    const bool resumes = game.matchPaused > 0 && game.menuBoxes[resume].menuClicked != 0;
    return byKey || PausesByClock(game) || resumes;
}

/// The clock stands above the dark layer, since texts do. The caption would cover the names of the keys, and what he does the advice.
void DimTexts(GameState& game) {
    HideBannerWords(game);
    HideKeyMessage(game);
    for (TextPair& pair : game.textFields)
        for (TextField* field : {&pair.textOutline, &pair.textMessage}) (*field)->alpha *= 0.5;
}

struct PauseMenu : ScreenMemory {
    int shownTim = 0;  ///< frames since it opened
};

void Open(GameState& game, bool open) {
    game.matchPaused = open;
    game.Own<PauseMenu>().shownTim = 0;
    game.gBlackout->visible = open;
    if (open) game.gBlackout.ToTop();
    for (MenuBoxRecord& box : game.menuBoxes) {
        box.menuActive = open ? 1 : -1;
        box.menuClicked = 0;  // what was chosen last time is done
        box.menuBox->visible = open;
        if (open) box.menuBox.ToTop();
    }
    ShowLegend(game, open);
    if (open) game.foc = 1, DimTexts(game), HideLessonSign(game);
    game.SetFrameRate(open ? menuRate : game.optFrameRate);
}

bool CanDecide(const GameState& game) { return game.matchState != 0 && game.gamMode != Career::Wrestler && game.gamTutorial == 0; }

const char* WhyUndecided(const GameState& game) {
    if (game.gamTutorial > 0) return "Not in a lesson";
    return game.gamMode == Career::Wrestler ? "Fight it out" : "Not before the bell";
}

void Block(GameState& game) {
    if (game.keytim > 0) return;
    ProduceSound(game, sBlock);
    game.keytim = 10;
}

void SimulateOrRestart(GameState& game) {
    if (!CanDecide(game)) return Block(game);
    Open(game, false);
    game.matchPromo = 0;
    game.keytim = 10;
    if (game.matchState < 0) {
        RestartMatch(game);
        game.entScore = Whole(game.entScore / 2);
    } else {
        SimulateResult(game);
    }
}

void LeaveMatch(GameState& game) {
    ProduceSound(game, sBack);
    game.go = -1;
    game.matchPaused = 0;
    game.keytim = 10;
    if (game.gamMode != Career::Booker || game.matchState <= 0) return;
    EndMatch(game, 0);
    game.entScore = Whole(game.entScore / 2);
}

/// Whoever still strikes as the menu opens hasn't seen it, least of all when it was a friend who paused.
void TakeChoice(GameState& game) {
    const int seen = game.optMultiplayer > Humans::One ? 10 : 5;
    int& shownTim = game.Own<PauseMenu>().shownTim;
    shownTim += 1;
    if (shownTim <= seen) return ForgetPresses(game);
    if (game.menuBoxes[decide].menuClicked != 0) SimulateOrRestart(game);
    else if (game.menuBoxes[leave].menuClicked != 0 || (game.cExit > 0 && !IsAtStake(game))) LeaveMatch(game);
}

}  // namespace

bool IsAtStake(const GameState& game) { return game.gamMode != Career::None && game.matchLegit > 0 && game.matchState > 0; }

bool PressesSkip(const GameState& game) {
    constexpr double pauseEnds = 0.48;  // of the plate's width
    const Picture& plate = *game.gClockPlate;
    if (game.cClick <= 0 || game.matchPaused > 0 || !plate.visible || plate.frame != signAndSkip) return false;
    const auto bounds = plate.Bounds();
    const double way = game.cMouseSX - bounds.x, thumb = 15 * game.resX;
    return way > pauseEnds * bounds.width && way < bounds.width + thumb && Reached(game.cMouseSY, plate.y, Whole(20 * game.resY));
}

void LoadPauseMenu(GameState& game) {
    game.gBlackout = Clip(game, "Blackout");
    game.gBlackout->scaleX = game.resX;
    game.gBlackout->scaleY = game.resY;
    LoadMenuBoxes(game, boxes);
    Open(game, false);
    game.gBlackout->alpha = 0.5;
}

void RemovePauseMenu(GameState& game) {
    game.gBlackout = {};
    LoadMenuBoxes(game, {});
}

void TogglePause(GameState& game) {
    if (!TakesInput(game) || !AsksForPause(game)) return;
    ProduceSound(game, sClick);
    game.keytim = 5;
    Open(game, game.matchPaused == 0);
    ForgetPresses(game);  // also what opened the menu does not choose from it, nor turns a page what closed it
}

void RunPauseMenu(GameState& game) {
    if (LeadsByFocus(game)) NavigateMenu(game);
    game.menuBoxes[decide].menuTitle = game.matchState >= 0 ? "Simulate Result" : "Restart";
    OpenBox(game, decide, CanDecide(game), WhyUndecided(game));
    TakeChoice(game);
    if (game.matchPaused > 0) MenuCycle(game);
}
