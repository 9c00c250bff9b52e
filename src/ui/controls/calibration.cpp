/*
 * Learns a controller's layout by asking for one control after another. OpenCalibration starts a
 * draft in newLayout with foc at 1, CaptureControl fills the place foc points to and moves on, and
 * FinishCalibration makes the draft the player's own layout and saves it. Until then ownLayout is
 * untouched, so breaking off loses nothing. LoadCalibration brings the saved layout back when the
 * first controller has the same name.
 */
#include "ui/controls/calibration.h"

#include <cmath>

#include "core/game_state.h"
#include "core/sound.h"
#include "core/stores.h"
#include "core/trace.h"
#include "ui/controls/pad_types.h"

namespace {

constexpr int lastPress = 22;  // foc: any control confirms the end

bool NeverAsked(int slot) { return slot == 15 || slot == 18 || slot == 21; }

int* InversionOf(PadLayout& layout, int slot) {
    switch (slot) {
        case 13: return &layout.padInvertLeftX;
        case 14: return &layout.padInvertLeftY;
        case 16: return &layout.padInvertRightX;
        case 17: return &layout.padInvertRightY;
        default: return nullptr;
    }
}

void ClearInversions(PadLayout& layout) {
    // These are the four slots for which InversionOf has an answer; any other would give a null
    // pointer here.
    for (const int slot : {13, 14, 16, 17}) *InversionOf(layout, slot) = 0;
}

void UseLayoutFor(GameState& game, const std::string& device) {
    game.padCalibrated = device;
    // Each connected controller of that name gets the layout, not just the one that was
    // calibrated.
    for (PadRecord& pad : game.pads)
        if (pad.padConnected > 0 && pad.padDeviceName == device) pad.padType = PadType::OwnLayout;
}

// ---- The store: of each list only the entry of the player's own layout is used ----

template <class Value>
void KeepEntry(Store& store, std::string_view key, const Value& value) {
    // The places before the last hold a plain 0 and only bring the entry to the index where
    // ReadEntry looks for it.
    std::vector<StoredValue> list(PadType::OwnLayout + 1);
    list.back() = StoredValue(value);
    store.Set(key, list);
}

template <class Value>
void ReadEntry(const Store& store, std::string_view key, Value& value) {
    if (const StoredValue* entry = store.Entry(key, PadType::OwnLayout)) entry->To(value);
}

void SaveCalibration(GameState& game) {
    Trace(game, "Saving calibration for " + game.padCalibrated);
    Store store;
    store.Set("padCalibrated", game.padCalibrated);
    KeepEntry(store, "padMap", game.ownLayout.padMap);
    KeepEntry(store, "padInvertLeftX", game.ownLayout.padInvertLeftX);
    KeepEntry(store, "padInvertLeftY", game.ownLayout.padInvertLeftY);
    KeepEntry(store, "padInvertRightX", game.ownLayout.padInvertRightX);
    KeepEntry(store, "padInvertRightY", game.ownLayout.padInvertRightY);
    SaveStore(game, "Calibration", store);
}

void ReadLayout(const Store& store, PadLayout& layout) {
    // Emptied first, because a shorter stored list leaves the last places as they are and names
    // from the former layout would remain.
    layout.padMap = ListFrom1<std::string, 21>{};
    ReadEntry(store, "padMap", layout.padMap);
    ReadEntry(store, "padInvertLeftX", layout.padInvertLeftX);
    ReadEntry(store, "padInvertLeftY", layout.padInvertLeftY);
    ReadEntry(store, "padInvertRightX", layout.padInvertRightX);
    ReadEntry(store, "padInvertRightY", layout.padInvertRightY);
}

/// No controller has a single control for up, down and left: whoever presses one for all three only looks for the way out.
bool LooksForWayOut(const GameState& game) {
    constexpr int up = 1, down = 2, left = 3;
    const auto& map = game.newLayout.padMap;
    // foc has already moved on, so 4 means that the third answer has just come in.
    return game.foc == left + 1 && map[up] == map[down] && map[down] == map[left];
}

}  // namespace

const PadLayout& LayoutOf(const GameState& game, const PadRecord& pad) {
    return pad.padType == PadType::OwnLayout ? game.ownLayout : BuiltInLayout(pad.padType);
}

void LoadCalibration(GameState& game) {
    Trace(game, "Loading calibration");
    Store store;
    LoadStore(game, "Calibration", store);
    std::string device;
    // Saved data for another controller changes nothing.
    if (!store.Get("padCalibrated", device) || device != game.pads[1].padDeviceName) return;
    ReadLayout(store, game.ownLayout);
    UseLayoutFor(game, device);
    Trace(game, "Identified saved data for controller '" + device + "' (" + std::to_string(game.pads[1].padType) + ")");
}

void OpenCalibration(GameState& game) {
    game.newLayout = LayoutOf(game, game.pads[1]);
    // CaptureControl only ever sets an inversion to 1, so one left from the former layout could
    // not be taken back.
    ClearInversions(game.newLayout);
    game.foc = 1;
}

void CaptureControl(GameState& game, std::string_view control, double value) {
    // A stick has to be pushed almost fully, and while keytim runs nothing is taken, so that one
    // long press does not answer the next question too.
    if (std::abs(value) < 0.9 || game.keytim > 0) return;
    if (game.foc == lastPress) {
        game.foc = CalibrationDone;
        return;
    }
    if (game.foc < 1 || game.foc > lastPress) return;
    ProduceSound(game, sBrowse);
    game.keytim = 5;
    // A push that reads positive marks its axis as inverted: 1.0 at slot 13 sets padInvertLeftX,
    // -1.0 leaves it 0.
    if (int* inversion = InversionOf(game.newLayout, game.foc); inversion && value > 0) *inversion = 1;
    game.newLayout.padMap[game.foc] = control;
    // Steps over the slots that are not asked: after 14 it fills 15 and stops at 16. After 20 it
    // fills 21 and stops at 22, which is lastPress and is never written to the map.
    for (game.foc += 1; NeverAsked(game.foc); game.foc += 1) game.newLayout.padMap[game.foc] = "???";
    if (LooksForWayOut(game)) game.go = -1;
}

void FinishCalibration(GameState& game) {
    ProduceSound(game, sProceed);
    // Must come before saving, which writes ownLayout together with the device name that
    // UseLayoutFor sets.
    game.ownLayout = game.newLayout;
    UseLayoutFor(game, game.pads[1].padDeviceName);
    SaveCalibration(game);
}
