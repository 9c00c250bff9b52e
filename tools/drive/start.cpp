#include <cstdio>
#include <filesystem>

#include "commands.h"

namespace {

void NotStarted(const Drive& drive) {
    if (drive.game) throw Failure("this comes before the first command that plays");
}

void SetSeed(Drive& drive, Words& words) { NotStarted(drive), drive.seed = Take<std::uint64_t>(words, "a number"); }
void SetDevice(Drive& drive, Words& words) { NotStarted(drive), drive.build.device = Take<int>(words, "a device class"); }
void SetEdition(Drive& drive, Words& words) { NotStarted(drive), drive.build.edition = Take<int>(words, "an edition"); }

void SetSize(Drive& drive, Words& words) {
    NotStarted(drive);
    drive.width = Take<int>(words, "a width");
    drive.height = Take<int>(words, "a height");
}

/// Where this run keeps its stores.
void SetStore(Drive& drive, Words& words) {
    NotStarted(drive);
    const std::string folder = Take<std::string>(words, "a folder");
    std::filesystem::create_directories(folder);
    drive.stores = folder;
}

/// All that comes out of the speakers until the end: listen hall.wav
void ListenTo(Drive& drive, Words& words) { NotStarted(drive), drive.recording = Take<std::string>(words, "a file"); }

/// Writes a store before the program starts: keep System {"gamBootCount": 3}
void KeepStore(Drive& drive, Words& words) {
    NotStarted(drive);
    const std::string name = Take<std::string>(words, "the name of a store");
    std::string text;
    std::getline(words >> std::ws, text);
    std::FILE* file = std::fopen((drive.stores + "/" + name + ".json").c_str(), "w");
    if (!file) throw Failure("cannot write to " + drive.stores);
    std::fputs(text.c_str(), file);
    std::fclose(file);
}

/// Ends the program and starts it again with the same stores.
void Restart(Drive& drive, Words&) { drive.End(), drive.Game(); }

}  // namespace

const Commands startCommands{
    {"seed", SetSeed}, {"device", SetDevice}, {"edition", SetEdition}, {"size", SetSize}, {"store", SetStore}, {"listen", ListenTo}, {"keep", KeepStore}, {"restart", Restart}};
