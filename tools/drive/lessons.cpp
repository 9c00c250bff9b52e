#include <cmath>
#include <optional>

#include "commands.h"
#include "promos/lessons/lesson_sign.h"

namespace {

/// Until the trainer goes on: he notices not every blow. At most so many times, commands between semicolons:
/// practise 4 100 place 1 600 320; key a 2; wait 20
void Practise(Drive& drive, Words& words) {
    constexpr int praise = 100;
    const int lesson = Take<int>(words, "a lesson"), most = Take<int>(words, "a number of times");
    std::string deeds;
    std::getline(words, deeds);
    const auto begins = [&] { return drive.Game().matchPromo == praise + lesson; };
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

// ---- A student who goes by the arrows ----

void Push(Drive& drive, const std::string& arrows, InputKind kind) {
    for (char arrow : arrows) drive.Game().inputQueue.Push({.kind = kind, .key = arrow == 'l' ? Key::Left : arrow == 'r' ? Key::Right : arrow == 'u' ? Key::Up : Key::Down});
}

/// For a few frames, by whatever he holds.
void Steer(Drive& drive, double x, double y) {
    constexpr int step = 3;
    constexpr double inLine = 6;
    GameState& game = drive.Game();
    const PlayerRecord& student = game.players[game.matchPlayer];
    const int across = std::abs(x) <= inLine ? 0 : x > 0 ? 1 : -1, deep = std::abs(y) <= inLine ? 0 : y > 0 ? 1 : -1;
    if (game.optGamepad > 0) {
        for (const auto& [place, value] : {std::pair{PadPlace::LeftX, across}, std::pair{PadPlace::LeftY, deep}}) game.inputQueue.MovePad(drive.pad, place, value);
        Wait(drive, step);
        for (PadPlace place : {PadPlace::LeftX, PadPlace::LeftY}) game.inputQueue.MovePad(drive.pad, place, 0);
    } else if (game.optControl == Scheme::Touch) {
        game.inputQueue.Push({.kind = InputKind::FingerDown, .x = game.camX + student.pX + x, .y = game.camY + student.pGround + y});
        Wait(drive, step);
        game.inputQueue.Push({.kind = InputKind::FingerUp, .x = game.camX + student.pX + x, .y = game.camY + student.pGround + y});
    } else {
        const std::string arrows = std::string(across < 0 ? "l" : across > 0 ? "r" : "") + (deep < 0 ? "u" : deep > 0 ? "d" : "");
        Push(drive, arrows, InputKind::KeyDown);
        Wait(drive, step);
        Push(drive, arrows, InputKind::KeyUp);
    }
    drive.Frame();
}

/// Until he is there, or the trainer speaks: follow 200
void Follow(Drive& drive, Words& words) {
    GameState& game = drive.Game();
    const int frames = Take<int>(words, "a number of frames");
    for (int i = 0; i < frames && game.matchPromo == 0; i += 4) {
        const PlayerRecord& student = game.players[game.matchPlayer];
        const std::optional<ArenaSpot> aim = WhereArrowsLead(game);
        if (!aim) return;
        Steer(drive, aim->x - student.pX, aim->ground - student.pGround);
    }
}

}  // namespace

const Commands lessonCommands{{"follow", Follow}, {"practise", Practise}, {"hearout", HearOut}};
