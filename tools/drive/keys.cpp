/*
 * Plays the keyboard for a script, from single keys to small routines that walk up to somebody or
 * skip to the bell. Names become key codes, PushKeys queues them and runs one frame, and the
 * longer commands are built from such presses and waits. The routines look at the game between
 * presses and stop once their goal is reached or their frames are used up.
 */
#include <cctype>

#include "commands.h"

namespace {

struct KeyName { const char* name; int key; };
constexpr KeyName keyNames[] = {{"esc", Key::Esc}, {"enter", Key::Enter}, {"backspace", Key::Backspace}, {"space", Key::Space}, {"tab", Key::Tab}, {"ctrl", Key::Ctrl},
                                {"up", Key::Up}, {"down", Key::Down}, {"left", Key::Left}, {"right", Key::Right}, {"back", Key::Back}, {"menu", Key::Menu}};

int KeyNamed(const std::string& name) {
    // A letter stands for its capital, so z and Z are the same key, and a digit stays as it is.
    if (name.size() == 1) return std::toupper(static_cast<unsigned char>(name[0]));
    for (const KeyName& row : keyNames)
        if (name == row.name) return row.key;
    throw Failure("no key has that name");
}

/// One key, or several at once: up+right
void PushKeys(Drive& drive, const std::string& list, InputKind kind) {
    std::istringstream names(list);
    // All keys are queued before the one frame below, so up+right arrives as a single press.
    for (std::string name; std::getline(names, name, '+');) drive.Game().inputQueue.Push({.kind = kind, .key = KeyNamed(name)});
    drive.Frame();
}

/// Until it is let go: hold left+z
void Hold(Drive& drive, Words& words) { PushKeys(drive, Take<std::string>(words, "a key"), InputKind::KeyDown); }
void LetGo(Drive& drive, Words& words) { PushKeys(drive, Take<std::string>(words, "a key"), InputKind::KeyUp); }

void HoldKey(Drive& drive, Words& words) {
    const std::string keys = Take<std::string>(words, "a key");
    const int frames = Take<int>(words, "a number of frames");
    PushKeys(drive, keys, InputKind::KeyDown);
    // PushKeys has already run one frame with the keys down: key a 5 waits 4 more, which makes 5.
    Wait(drive, frames - 1);
    PushKeys(drive, keys, InputKind::KeyUp);
}

/// By the arrows towards somebody, as a player walks who sees him: approach 2 60 900
void Approach(Drive& drive, Words& words) {
    constexpr double inLine = 8;
    constexpr int step = 4;  // frames
    const GameState& game = drive.Game();
    const int person = Take<int>(words, "a person"), near = Take<int>(words, "a distance"), frames = Take<int>(words, "a number of frames");
    for (int i = 0; i < frames && game.screen == Screen::Match; i += step) {
        const double x = game.players[person].pX - game.players[game.matchPlayer].pX, y = game.players[person].pY - game.players[game.matchPlayer].pY;
        // Each arrow brings its own plus sign, and substr(1) cuts the first: with near at 60,
        // somebody 100 to the right and 20 further up gives +right+up, pushed as right+up. No
        // arrow at all means that he is reached.
        std::string arrows;
        if (std::abs(x) > near) arrows = x > 0 ? "+right" : "+left";
        // With near at 60, closer than 30 means stepping back towards the middle of the ring; from
        // 30 to 60 no sideways arrow is needed.
        if (std::abs(x) < near / 2) arrows = game.players[game.matchPlayer].pX < game.ringX ? "+right" : "+left";  // through him is no way to hit him
        if (std::abs(y) > inLine) arrows += y > 0 ? "+down" : "+up";
        if (arrows.empty()) return;
        PushKeys(drive, arrows.substr(1), InputKind::KeyDown);
        // Press and release run a frame each, so these 2 complete the step of 4.
        Wait(drive, step - 2);
        PushKeys(drive, arrows.substr(1), InputKind::KeyUp);
    }
}

/// By Esc or Select past entrances and speeches, until that would leave the match: bell 900
void SkipToBell(Drive& drive, Words& words) {
    const GameState& game = drive.Game();
    const int frames = Take<int>(words, "a number of frames");
    // A round takes ten frames with either device, two for press and release and eight of waiting.
    for (int i = 0; i < frames && (game.matchState == 0 || game.matchPromo > 0); i += 10) {
        if (game.optGamepad > 0) MovePad(drive, "select", 1, 1);
        else PushKeys(drive, "esc", InputKind::KeyDown), PushKeys(drive, "esc", InputKind::KeyUp);
        Wait(drive, 8);
    }
    if (game.matchState == 0) throw Failure("it does not ring");
    // Running out of frames here is no failure, unlike a bell that does not ring.
    for (int i = 0; i < frames && game.exitRest > 0; ++i) drive.Frame();
}

/// On a keyboard, into whatever takes text: write Iron Marmalade
void Write(Drive& drive, Words& words) {
    std::string text;
    std::getline(words >> std::ws, text);
    drive.Game().inputQueue.Push({.kind = InputKind::Typed, .text = text});
    drive.Frame();
}

}  // namespace

const Commands keyCommands{{"key", HoldKey}, {"hold", Hold}, {"letgo", LetGo}, {"write", Write}, {"approach", Approach}, {"bell", SkipToBell}};
