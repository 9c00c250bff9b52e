/*
 * Plays controllers for a script: it plugs them in and out and moves their buttons and sticks
 * through the game's input queue. A name such as 2:north becomes a device and a place, Move queues
 * a value for each part, and the frames run afterwards let the game take it in. MovePad makes a
 * whole press of this, with the way back to 0, while tilt leaves the part where it was put.
 */
#include "commands.h"

namespace {

void Plug(Drive& drive, Words& words) {
    std::string name;
    // The whole rest of the line is the name, so it may hold spaces; std::ws drops the blanks
    // before it.
    std::getline(words >> std::ws, name);
    drive.Game().inputQueue.PlugPad(name);
    drive.Frame();
}

/// The number is the one that players read over their heads.
int DeviceOf(Drive& drive, int number) {
    // A record counts only while it is connected, so the number of a pad that is not ends in
    // Failure.
    for (const PadRecord& pad : drive.Game().pads)
        if (pad.id == number && pad.padConnected > 0) return pad.device;
    throw Failure("no controller has that number");
}

/// The first, or another one: unplug 2
void Unplug(Drive& drive, Words& words) {
    int number = 0;
    drive.Game().inputQueue.UnplugPad(DeviceOf(drive, words >> number ? number : 1));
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

struct Part { int device; PadPlace place; };

/// One part or several at once, of the first controller or of another: south, 2:south, 1:north+2:north
std::vector<Part> PartsNamed(Drive& drive, const std::string& list) {
    std::vector<Part> parts;
    std::istringstream names(list);
    for (std::string name; std::getline(names, name, '+');) {
        const std::size_t colon = name.find(':');
        // atoi stops at the colon, so 2:north gives 2; without a colon the first controller is
        // meant.
        const int number = colon == std::string::npos ? 1 : std::atoi(name.c_str());
        // Without a colon npos + 1 wraps round to 0, and the whole name is looked up.
        parts.push_back({DeviceOf(drive, number), PlaceNamed(name.substr(colon + 1))});
    }
    return parts;
}

void Move(Drive& drive, const std::vector<Part>& parts, double value) {
    for (const Part& part : parts) drive.Game().inputQueue.MovePad(part.device, part.place, value);
}

/// It stays so: tilt leftx -1
void Tilt(Drive& drive, Words& words) {
    const std::string name = Take<std::string>(words, "an axis");
    Move(drive, PartsNamed(drive, name), Take<double>(words, "a value"));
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
    // Taken in its own statement, because arguments are evaluated in no fixed order and two reads
    // in one call could swap the value and the frames.
    const double value = Take<double>(words, "a value");
    MovePad(drive, name, value, Take<int>(words, "a number of frames"));
}

}  // namespace

void MovePad(Drive& drive, const std::string& name, double value, int frames) {
    const std::vector<Part> parts = PartsNamed(drive, name);  // a press may give its controller another number
    Move(drive, parts, value);
    Wait(drive, frames);
    Move(drive, parts, 0);
    // Lets the game see the part at rest; else the release and a next press could fall into the
    // same frame.
    drive.Frame();
}

const Commands controllerCommands{{"plug", Plug}, {"unplug", Unplug}, {"pad", PadButton}, {"push", PushButtons}, {"axis", PadAxis}, {"tilt", Tilt}};
