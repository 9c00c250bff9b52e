#include "commands.h"
#include "promos/speech_ids.h"

namespace {

/// Until the trainer goes on: he notices not every blow. At most so many times, commands between semicolons:
/// practise 4 100 place 1 600 320; key a 2; wait 20
void Practise(Drive& drive, Words& words) {
    const int lesson = Take<int>(words, "a lesson"), most = Take<int>(words, "a number of times");
    std::string deeds;
    std::getline(words, deeds);
    const auto begins = [&] { return drive.Game().matchPromo == SpeechOfLesson(lesson); };
    for (int time = 0; time < most && !begins(); ++time) {
        Words all(deeds);
        for (std::string deed; !begins() && std::getline(all >> std::ws, deed, ';');) RunCommand(drive, deed);
    }
    if (!begins()) throw Failure("the trainer has not noticed it");
}

/// As one who reads every page: hearout 900
void HearOut(Drive& drive, Words& words) {
    const int frames = Take<int>(words, "a number of frames");
    for (int i = 0; i < frames && drive.Game().matchPromo > 0; ++i) drive.Frame();
    if (drive.Game().matchPromo > 0) throw Failure("he does not end");
}

}  // namespace

const Commands lessonCommands{{"practise", Practise}, {"hearout", HearOut}};
