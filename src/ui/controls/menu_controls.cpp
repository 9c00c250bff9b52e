#include <algorithm>
#include <cmath>

#include "career/gym/gym.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "editors/edit_page.h"
#include "ui/access_hint.h"
#include "ui/controls/controllers.h"

namespace {

/// A setting in the middle of its row. A stick that is on its way up or down doesn't change it.
bool StandsAlone(const GameState& game) {
    const PadRecord& pad = MenuPad(game);
    const bool aside = std::abs(game.menuBoxes[game.foc].menuX - 300 * game.resX) > 0.5;
    return !aside && pad.padUp <= 0.3 && pad.padDown <= 0.3;
}

/// Where left and right lead to no other box they change the value: in contracts, on most pages of the editor, and of settings that stand alone.
bool StepsSideways(const GameState& game) {
    constexpr int settings[] = {Screen::Options, Screen::Display, Screen::Controls, Screen::Preview, Screen::Rules, Screen::Props, Screen::Arena};
    const int page = game.screenPage;
    if (FindInArray(settings, game.screen)) return StandsAlone(game);
    if (game.screen == Screen::Negotiations) return true;
    return game.screen == Screen::Editor && (IsLimbPage(page) || (page >= EditPage::Profile && page <= EditPage::Gimmick));
}

}  // namespace

bool TakesMenuKeys(const GameState& game) {
    switch (game.screen) {
        case Screen::Match: return game.matchPaused > 0;
        case Screen::Training: return game.screenPage == GymPage::Menu;
        case Screen::Meeting:
        case Screen::Negotiations:
        case Screen::Calibration:
        case Screen::PoseEditor: return false;
        default: return true;
    }
}

/// In a match they also drive somebody, and others ask what he wants before it is his turn.
void LetKeysLead(GameState& game) {
    if (game.menuByKeys == 0) return;
    if (TakesMenuKeys(game) || game.screen == Screen::Match) MapKeysToGamepad(game, game.pads[0]);
    else game.pads.Renew(0);
}

void LetMouseLead(GameState& game) {
    if (game.menuByKeys == 0) return;
    game.menuByKeys = game.cAccess = 0;
    game.pads.Renew(0);
    game.ShowPointer(true);
    ShowAccessHints(game);
}

bool LeadsByFocus(const GameState& game) { return game.optGamepad > 0 || (game.menuByKeys > 0 && TakesMenuKeys(game)); }

const PadRecord& MenuPad(const GameState& game) { return game.pads[game.menuByKeys > 0 ? 0 : 1]; }
PadRecord& MenuPad(GameState& game) { return game.pads[game.menuByKeys > 0 ? 0 : 1]; }

void ForgetPresses(GameState& game) {
    std::erase_if(game.heldEvents, [](const InputEvent& event) { return event.kind == InputKind::PointerDown; });
    game.cClick = game.cExit = game.cAccess = 0;
    for (PadRecord& pad : game.pads) {
        pad.padButtonA = pad.padButtonS = pad.padButtonZ = pad.padButtonX = pad.padStart = 0;
        pad.padLeftShoulder = pad.padRightShoulder = pad.padLeftTrigger = pad.padRightTrigger = 0;
    }
    game.pads.Renew(0);
    game.keyA = game.keyS = game.keyZ = game.keyX = game.keyP = game.keySpace = game.keyEnter = 0;
}

bool ButtonPressed(const GameState& game) { return ButtonPressed(game, MenuPad(game)); }

bool ButtonPressed(const GameState& game, const PadRecord& pad) {
    const bool confirmsByX = pad.padButtonX > 0 && game.cExit == 0;
    return pad.padButtonA > 0 || pad.padButtonS > 0 || pad.padButtonZ > 0 || confirmsByX || pad.padStart > 0;
}

int ButtonBrowse(const GameState& game, Browse browse) {
    const PadRecord& pad = MenuPad(game);
    const bool keyboard = pad.padConnected == 0;  // its S and X keys browse, a controller's accept and go back
    const double least = std::min(pad.padRightStickX, pad.padRightStickY), most = std::max(pad.padRightStickX, pad.padRightStickY);
    int step = 0;
    if (pad.padButtonA > 0 || (pad.padButtonS > 0 && keyboard)) step = -1;
    if (pad.padButtonZ > 0 || (pad.padButtonX > 0 && keyboard)) step = 1;
    if (browse == Browse::ButtonsAndStick && least < -0.25) step = -1;
    if (browse == Browse::ButtonsAndStick && most > 0.25) step = 1;
    if (browse == Browse::ButtonsAndStick && StepsSideways(game)) step += (pad.padRight > 0.3) - (pad.padLeft > 0.3);
    if (pad.padStart > 0) step = 1;
    return std::clamp(step, -1, 1);
}
