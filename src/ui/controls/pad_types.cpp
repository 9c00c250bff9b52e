/*
 * Sorts controllers into types by device and name; BuiltInLayout then gives the controls of a
 * type.
 */
#include "ui/controls/pad_types.h"

#include <cctype>

#include "core/game_state.h"

namespace {

// The cast is needed because tolower is undefined for a negative char. The letter has to be lower
// case.
bool BeginsWith(std::string_view name, char letter) { return !name.empty() && std::tolower(static_cast<unsigned char>(name.front())) == letter; }

int TypeOnPhone(std::string_view name) {
    if (BeginsWith(name, 'n')) return 4;
    if (BeginsWith(name, 'm')) return 3;
    return PadType::Standard;
}

}  // namespace

bool IsController(std::string_view deviceName) { return !deviceName.starts_with("uinput") && deviceName != "S8"; }

int PadTypeOf(const GameState& game, std::string_view deviceName) {
    const bool android = game.optDevice == Device::Android;
    // Asked before the names below: with optMac set, even a name with P gets 5 or 6, not 2.
    if (game.optMac > 0) return deviceName == "PLAYSTATION(R)3 Controller" ? 6 : 5;
    if (game.optDevice == Device::Television) return 0;
    if (deviceName == "Wireless Controller") return android ? 8 : 5;
    if (BeginsWith(deviceName, 'p') || deviceName == "MotioninJoy Virtual Game Controller") return 2;
    const int type = game.optDevice >= Device::Android ? TypeOnPhone(deviceName) : int{PadType::Standard};
    return android && type == PadType::Standard ? 7 : type;
}
