#include "ui/controls/controllers.h"

#include <algorithm>
#include <cmath>

#include "bodies/humans.h"
#include "career/gym/gym.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/trace.h"
#include "ui/access_hint.h"
#include "ui/controls/calibration.h"
#include "ui/controls/key_prompts.h"
#include "ui/controls/pad_types.h"
#include "ui/controls/virtual_controls.h"

namespace {

// ---- Ports ----

PadRecord* PortOf(GameState& game, int device) {
    for (PadRecord& pad : game.pads)
        if (pad.padConnected > 0 && pad.device == device) return &pad;
    return nullptr;
}

/// Whoever finds no port free plays along with the first.
PadRecord* PortFedBy(GameState& game, int device) {
    if (PadRecord* own = PortOf(game, device)) return own;
    for (const Pad& pad : game.inputQueue.Pads())
        if (pad.id == device && IsController(pad.name)) return &game.pads[1];
    return nullptr;
}

PadRecord* FreePort(GameState& game) {
    for (PadRecord& pad : game.pads)
        if (pad.padConnected == 0) return &pad;
    return nullptr;
}

void Seat(GameState& game, PadRecord& pad, const Pad& device) {
    pad.device = device.id;
    pad.padDeviceName = device.name;
    pad.padConnected = 1;
    pad.padType = PadTypeOf(game, device.name);
    Trace(game, "Device added at Port " + std::to_string(pad.id) + " out of " + std::to_string(game.inputQueue.Pads().size()) + " devices.");
    Trace(game, "Device ID: " + std::to_string(device.id) + " Device Name: " + device.name);
}

/// The controls made for the match go, and its player uses the controller from now on, unless somebody does already.
void TakeOverMatch(GameState& game) {
    RemoveVirtualControls(game);
    RemoveKeyPrompts(game);
    if (game.matchPlayer == 0 || IsDriven(game, 1)) return;
    PlayerRecord& body = game.players[game.matchPlayer];
    if (body.pControl == Control::Computer || (body.pControl == Control::Buttons && body.pGamepad > 0)) return;
    body.pControl = Control::Buttons;
    body.pGamepad = 1;
}

void PlayWithController(GameState& game) {
    game.menuByKeys = 0;
    if (game.optGamepad <= 0) game.controlWithoutPad = game.optControl;
    game.optGamepad = 1;
    game.optControl = Scheme::Touch;
    game.optKeyPrompts = 0;
    if (OnDesktop(game)) game.ShowPointer(false);
    ShowAccessHints(game);
    if (game.screen == Screen::Match) TakeOverMatch(game);
}

void PlayWithoutController(GameState& game) {
    if (game.optDevice == Device::Television) return;
    game.optGamepad = -1;
    if (!OnDesktop(game)) game.optControl = game.controlWithoutPad;
    else if (game.optControl == Scheme::Touch) game.optControl = Scheme::Buttons;
    if (OnDesktop(game)) game.ShowPointer(true);
    ShowAccessHints(game);
}

// ---- Controllers that come and go during a match ----

/// Over his head each sees what he plays with now.
void MarkPlayers(GameState& game) { game.matchControlTim = 50; }

/// Whom keyboard or screen drive, 0 nobody.
int PlayedWithoutController(const GameState& game) {
    for (const PlayerRecord& body : game.players)
        if (body.pControl != Control::Computer && body.pGamepad == 0) return body.id;
    return 0;
}

/// His player goes back to keyboard or screen; the computer takes over when somebody else sits there.
void Unseat(GameState& game, PlayerRecord& body) {
    const bool taken = PlayedWithoutController(game) > 0, buttons = OnDesktop(game) || game.controlWithoutPad == Scheme::Buttons;
    body.pControl = taken ? Control::Computer : buttons ? Control::Buttons : Control::Touch;
    body.pGamepad = 0;
}

void LeavePlayer(GameState& game, const PadRecord& gone) {
    for (PlayerRecord& body : game.players) {
        if (body.pControl != Control::Buttons || body.pGamepad != gone.id) continue;
        Unseat(game, body);
        game.missingPads.push_back({gone.padDeviceName, body.pControl == Control::Computer ? body.id : 0});
        MarkPlayers(game);
        if (game.optDevice == Device::Television && game.screen == Screen::Match && game.matchPaused == 0) game.cPause = 1;
    }
}

/// His own man, or whomever he has become without his controller; where a friend has switched to that one, somebody free.
int ManOfReturning(const GameState& game, const MissingPad& missing) {
    const int own = missing.player > 0 ? missing.player : PlayedWithoutController(game);
    const bool isFree = own > 0 && own <= game.players.Count() && (missing.player == 0 || game.players[own].pControl == Control::Computer);
    return isFree ? own : game.optMultiplayer > Humans::One ? IncludeHuman(game) : 0;
}

void TakeBackPlayer(GameState& game, const PadRecord& pad) {
    const auto missing = std::ranges::find(game.missingPads, pad.padDeviceName, &MissingPad::name);
    if (missing == game.missingPads.end()) return;
    const int player = ManOfReturning(game, *missing);
    game.missingPads.erase(missing);
    if (game.screen != Screen::Match || player == 0 || IsDriven(game, pad.id)) return;
    game.players[player].pControl = Control::Buttons;
    game.players[player].pGamepad = pad.id;
    MarkPlayers(game);
}

/// Every menu listens to the first controller.
void BecomeFirst(GameState& game, const PadRecord& next) {
    const int port = next.id;
    game.pads[1] = next;
    game.pads[1].id = 1;
    game.pads.Renew(port);
    for (PlayerRecord& body : game.players)
        if (body.pControl == Control::Buttons && body.pGamepad == port) body.pGamepad = 1;
}

/// Without the first controller a console would have no way through its menus: the next one moves up.
void MoveUp(GameState& game) {
    for (const PadRecord& next : game.pads)
        if (next.padConnected > 0) return BecomeFirst(game, next);
}

/// Elsewhere whoever presses first leads the menus from then on. That press does no more.
bool TakesLead(GameState& game, const PadRecord& pad, double value) {
    if (value == 0 || pad.id == 1 || game.pads[1].padConnected > 0 || game.screen == Screen::Match) return false;
    BecomeFirst(game, pad);
    PlayWithController(game);
    LoadCalibration(game);
    return true;
}

// ---- What the menu controller raises beside its fields ----

bool FaceButtonsServeMenu(const GameState& game) {
    return (game.screen != Screen::Match || game.matchPaused > 0) && (game.screen != Screen::Training || game.screenPage == GymPage::Menu);
}

bool ShouldersServeMenu(const GameState& game) { return game.screen != Screen::Calendar && game.screen != Screen::Match; }

// What the press of a control raises for the screen that runs; null nothing.
using Flag = int InputState::*;
Flag BackByFace(const GameState& game) { return FaceButtonsServeMenu(game) ? &InputState::cExit : nullptr; }
Flag AcceptByFace(const GameState& game) { return FaceButtonsServeMenu(game) ? &InputState::cAccess : nullptr; }
Flag BackByShoulder(const GameState& game) { return ShouldersServeMenu(game) ? &InputState::cExit : nullptr; }
Flag AcceptByShoulder(const GameState& game) { return ShouldersServeMenu(game) ? &InputState::cAccess : nullptr; }
Flag PauseOrBack(const GameState& game) {
    const bool fighting = game.screen == Screen::Match && game.matchState > 0 && game.matchPromo == 0;
    return fighting ? &InputState::keyP : &InputState::cExit;
}
Flag PauseOrAccept(const GameState& game) { return game.screen == Screen::Match ? &InputState::keyP : &InputState::cAccess; }

// ---- Controls ----

struct SlotRow {
    int slot;  ///< of a layout
    double PadRecord::*field;
    Flag (*raise)(const GameState&);
};
/// In this order; when one control plays several parts, the later signal wins.
constexpr SlotRow slots[] = {
    {1, &PadRecord::padCursorUp, nullptr}, {2, &PadRecord::padCursorDown, nullptr},
    {3, &PadRecord::padCursorLeft, nullptr}, {4, &PadRecord::padCursorRight, nullptr},
    {13, &PadRecord::padLeftStickX, nullptr}, {14, &PadRecord::padLeftStickY, nullptr}, {15, &PadRecord::padLeftStickPress, nullptr},
    {16, &PadRecord::padRightStickX, nullptr}, {17, &PadRecord::padRightStickY, nullptr}, {18, &PadRecord::padRightStickPress, nullptr},
    {7, &PadRecord::padButtonA, nullptr}, {8, &PadRecord::padButtonS, AcceptByFace},
    {5, &PadRecord::padButtonZ, nullptr}, {6, &PadRecord::padButtonX, BackByFace},
    {9, &PadRecord::padLeftShoulder, BackByShoulder}, {10, &PadRecord::padRightShoulder, AcceptByShoulder},
    {11, &PadRecord::padLeftTrigger, BackByShoulder}, {12, &PadRecord::padRightTrigger, AcceptByShoulder},
    {19, &PadRecord::padSelect, PauseOrBack}, {20, &PadRecord::padStart, PauseOrAccept}};

/// The cross of some controllers is one axis for up and down and one for left and right.
bool IsSharedAxis(const PadLayout& layout, int slot) {
    return slot <= 4 && layout.padMap[slot] == layout.padMap[slot % 2 == 0 ? slot - 1 : slot + 1];
}

double Straightened(const PadLayout& layout, int slot, double value) {
    const bool inverted = (slot == 13 && layout.padInvertLeftX) || (slot == 14 && layout.padInvertLeftY) ||
                          (slot == 16 && layout.padInvertRightX) || (slot == 17 && layout.padInvertRightY);
    if (inverted) return -value;
    if (IsSharedAxis(layout, slot)) return std::max(0.0, slot % 2 == 0 ? value : -value);
    return value;
}

/// Pushing a shared axis one way leaves the other way as it was until the axis comes to rest.
bool LeavesAsItWas(const PadLayout& layout, int slot, double value) {
    return value != 0 && IsSharedAxis(layout, slot) && Straightened(layout, slot, value) == 0;
}

/// Letting go lowers what the press raised, whatever screen runs by then.
void SetControl(GameState& game, PadRecord& pad, const SlotRow& row, double value) {
    pad.*row.field = value;
    if (pad.id != 1 || !row.raise) return;
    Flag& raised = game.padRaised[row.slot];
    const bool held = Whole(value) != 0;
    if (held == (raised != nullptr)) return;
    if (held) raised = row.raise(game);
    if (raised) game.*raised = held;
    if (!held) raised = nullptr;
}

void SetByLayout(GameState& game, PadRecord& pad, std::string_view control, double value) {
    const PadLayout& layout = LayoutOf(game, pad);
    for (const SlotRow& row : slots)
        if (layout.padMap[row.slot] == control && control != "???" && !LeavesAsItWas(layout, row.slot, value))
            SetControl(game, pad, row, Straightened(layout, row.slot, value));
}

/// The stage knows most controllers: it names their controls by place, in the order of a layout's slots.
void SetByPlace(GameState& game, PadRecord& pad, PadPlace place, double value) {
    for (const SlotRow& row : slots)
        if (row.slot == static_cast<int>(place)) SetControl(game, pad, row, value);
}

}  // namespace

bool IsDriven(const GameState& game, int port) {
    return std::any_of(game.players.begin(), game.players.end(), [&](const PlayerRecord& body) { return body.pControl == Control::Buttons && body.pGamepad == port; });
}

int PortThatLeaves(const GameState& game) {
    const auto& raised = game.padRaised.values;
    return std::find(std::begin(raised), std::end(raised), &InputState::cExit) != std::end(raised) ? 1 : 0;
}

void ControllerActivated(GameState& game) {
    bool newcomer = false;
    for (const Pad& device : game.inputQueue.Pads()) {
        PadRecord* port = IsController(device.name) && !PortOf(game, device.id) ? FreePort(game) : nullptr;
        if (!port) continue;
        Seat(game, *port, device);
        TakeBackPlayer(game, *port);
        newcomer = true;
    }
    if (game.pads[1].padConnected == 0 || !newcomer) return;
    PlayWithController(game);
    LoadCalibration(game);
}

void ControllerRemoved(GameState& game, const InputEvent& event) {
    Trace(game, "Device removed!");
    PadRecord* pad = PortOf(game, event.id);
    if (!pad) return;
    const PadRecord gone = *pad;
    game.pads.Renew(gone.id);
    LeavePlayer(game, gone);
    if (gone.id != 1) return;
    game.cExit = game.cAccess = game.keyP = 0;
    game.padRaised = {};
    if (game.screen == Screen::Calibration) game.go = -1;
    if (game.optDevice == Device::Television) MoveUp(game);
    PlayWithoutController(game);
    if (game.screen == Screen::Match) LoadVirtualControls(game);
}

void MapGamepad(GameState& game, const InputEvent& event) {
    PadRecord* pad = PortFedBy(game, event.id);
    if (!pad) return;
    const double value = std::abs(event.value) < 0.3 ? 0 : event.value;
    if (value != 0 && OnDesktop(game)) game.ShowPointer(false);
    if (TakesLead(game, *pad, value)) return;
    const bool byPlace = event.place != PadPlace::Unknown && pad->padType != PadType::OwnLayout;
    if (byPlace) SetByPlace(game, *pad, event.place, value);
    else SetByLayout(game, *pad, event.control, value);
    if (game.screen == Screen::Calibration) CaptureControl(game, event.control, value);
}

void ReconcileDirectionInput(PadRecord& pad) {
    pad.padUp = pad.padLeftStickY < 0 ? -pad.padLeftStickY : pad.padCursorUp;
    pad.padDown = pad.padLeftStickY > 0 ? pad.padLeftStickY : pad.padCursorDown;
    pad.padLeft = pad.padLeftStickX < 0 ? -pad.padLeftStickX : pad.padCursorLeft;
    pad.padRight = pad.padLeftStickX > 0 ? pad.padLeftStickX : pad.padCursorRight;
}

void MapKeysToGamepad(const GameState& game, PadRecord& pad) {
    pad.padUp = game.cUp;
    pad.padDown = game.cDown;
    pad.padLeft = game.cLeft;
    pad.padRight = game.cRight;
    pad.padButtonA = game.keyA;
    pad.padButtonS = game.keyS;
    pad.padButtonZ = game.keyZ;
    pad.padButtonX = game.keyX;
    if (game.screen == Screen::Match) pad.padRightStickX = game.keySpace;
    pad.padStart = game.keyEnter;
}
