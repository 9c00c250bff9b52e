#include "commands.h"

namespace {

void Plug(Drive& drive, Words& words) {
    std::string name;
    std::getline(words >> std::ws, name);
    drive.pad = drive.Game().inputQueue.PlugPad(name);
    drive.Frame();
}

void Unplug(Drive& drive, Words&) {
    drive.Game().inputQueue.UnplugPad(drive.pad);
    drive.Frame();
}

struct PlaceName { const char* name; PadPlace place; };
constexpr PlaceName placeNames[] = {
    {"up", PadPlace::Up}, {"down", PadPlace::Down}, {"left", PadPlace::Left}, {"right", PadPlace::Right},
    {"south", PadPlace::South}, {"east", PadPlace::East}, {"west", PadPlace::West}, {"north", PadPlace::North},
    {"leftshoulder", PadPlace::LeftShoulder}, {"rightshoulder", PadPlace::RightShoulder}, {"lefttrigger", PadPlace::LeftTrigger}, {"righttrigger", PadPlace::RightTrigger},
    {"leftx", PadPlace::LeftX}, {"lefty", PadPlace::LeftY}, {"rightx", PadPlace::RightX}, {"righty", PadPlace::RightY},
    {"leftpress", PadPlace::LeftPress}, {"rightpress", PadPlace::RightPress}, {"select", PadPlace::Select}, {"start", PadPlace::Start}, {"home", PadPlace::Home}};

PadPlace PlaceNamed(const std::string& name) {
    for (const PlaceName& row : placeNames)
        if (name == row.name) return row.place;
    throw Failure("a controller has no such part");
}

/// It stays so: tilt leftx -1
void Tilt(Drive& drive, Words& words) {
    const std::string name = Take<std::string>(words, "an axis");
    drive.Game().inputQueue.MovePad(drive.pad, PlaceNamed(name), Take<double>(words, "a value"));
    drive.Frame();
}

void PadButton(Drive& drive, Words& words) {
    const std::string name = Take<std::string>(words, "a button");
    MovePad(drive, name, 1, Take<int>(words, "a number of frames"));
}

/// One button after the other, each once the screen takes it: push down down south
void PushButtons(Drive& drive, Words& words) {
    for (std::string name; words >> name;) {
        AwaitInput(drive);
        MovePad(drive, name, 1, 1);
    }
}

void PadAxis(Drive& drive, Words& words) {
    const std::string name = Take<std::string>(words, "an axis");
    const double value = Take<double>(words, "a value");
    MovePad(drive, name, value, Take<int>(words, "a number of frames"));
}

}  // namespace

void MovePad(Drive& drive, const std::string& name, double value, int frames) {
    drive.Game().inputQueue.MovePad(drive.pad, PlaceNamed(name), value);
    Wait(drive, frames);
    drive.Game().inputQueue.MovePad(drive.pad, PlaceNamed(name), 0);
    drive.Frame();
}

const Commands controllerCommands{{"plug", Plug}, {"unplug", Unplug}, {"pad", PadButton}, {"push", PushButtons}, {"axis", PadAxis}, {"tilt", Tilt}};
