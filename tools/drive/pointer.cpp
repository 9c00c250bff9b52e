/*
 * Turns script commands into mouse and finger events in the game's input queue. Places on the
 * picture are multiplied by resX and resY, while places taken from a body or the arena are shifted
 * by camX and camY. Tap, drag and carry go through Point, which picks mouse or finger by the
 * device class; pinch, spread, swipe and finger send fingers on any device. The handlers let
 * frames pass so that the game can take the events in, except Finger, which leaves that to the
 * next command.
 */
#include "bodies/anim.h"
#include "commands.h"

namespace {

// For a first word that had to be read as text because it might be "on" or "by". Going through
// Take again gives a bad number the same failure as anywhere else.
double ToNumber(const std::string& word) {
    Words words(word);
    return Take<double>(words, "a number");
}

// Compares by order, so the device classes between these two all count as touch.
bool ByTouch(const Drive& drive) { return drive.build.device >= Device::Android && drive.build.device <= Device::AmazonAndroid; }

void Point(Drive& drive, InputKind pointer, InputKind finger, double x, double y) {
    drive.Game().inputQueue.Push({.kind = ByTouch(drive) ? finger : pointer, .x = x, .y = y});
}

/// At a place, or on a person's chest: tap 300 200, tap on 1
void Tap(Drive& drive, Words& words) {
    constexpr int chest = 60;
    const std::string first = Take<std::string>(words, "a place");
    if (first == "on") {
        const GameState& game = drive.Game();
        const PlayerRecord& body = game.players[Take<int>(words, "a person")];
        // Already in px of the picture, so resX and resY are not applied, unlike below.
        return TapAt(drive, game.camX + body.pX, game.camY + body.pY - chest);
    }
    const double x = ToNumber(first), y = Take<double>(words, "a place");
    TapAt(drive, x * drive.Game().resX, y * drive.Game().resY);
}

/// The mouse lies there and presses nothing: point 300 200
void PointAt(Drive& drive, Words& words) {
    const double x = Take<double>(words, "a place"), y = Take<double>(words, "a place");
    drive.Game().inputQueue.Push({.kind = InputKind::PointerMove, .x = x * drive.Game().resX, .y = y * drive.Game().resY});
    drive.Frame();
}

/// By the mouse or the first finger, in so many frames: drag 430 300 430 100 8
void Drag(Drive& drive, Words& words) {
    // Each variable is finished before the next begins, so the words are taken in the order of the
    // script.
    const double fromX = Take<double>(words, "a place"), fromY = Take<double>(words, "a place"), toX = Take<double>(words, "a place"), toY = Take<double>(words, "a place");
    const int frames = Take<int>(words, "a number of frames");
    // From 300 to 100 in 8 frames, frame 2 lies at 300 - 200 * 2 / 8 = 250. The doubles keep the
    // division from rounding.
    const auto at = [&](double from, double to, int frame) { return from + (to - from) * frame / frames; };
    const auto point = [&](InputKind pointer, InputKind finger, int frame) {
        Point(drive, pointer, finger, at(fromX, toX, frame) * drive.Game().resX, at(fromY, toY, frame) * drive.Game().resY);
        drive.Frame();
    };
    // Pressing and letting go take a frame each besides the moves: 8 frames of way make 10 in all.
    point(InputKind::PointerDown, InputKind::FingerDown, 0);
    for (int frame = 1; frame <= frames; ++frame) point(InputKind::PointerMove, InputKind::FingerMove, frame);
    point(InputKind::PointerUp, InputKind::FingerUp, frames);
}

/// Notches, above 0 to the top: wheel -3
void Wheel(Drive& drive, Words& words) {
    drive.Game().inputQueue.Push({.kind = InputKind::Wheel, .value = Take<double>(words, "a number of notches")});
    drive.Frame();
}

/// Holds still until the thing is lifted, then carries it on and lets go: carry 100 155 300 200
void Carry(Drive& drive, Words& words) {
    constexpr int lifted = 12, onTheWay = 6;
    const GameState& game = drive.Game();
    const double fromX = Take<double>(words, "a place"), fromY = Take<double>(words, "a place"), toX = Take<double>(words, "a place"), toY = Take<double>(words, "a place");
    const auto point = [&](InputKind pointer, InputKind finger, double share) {
        Point(drive, pointer, finger, (fromX + (toX - fromX) * share) * game.resX, (fromY + (toY - fromY) * share) * game.resY);
        drive.Frame();
    };
    AwaitInput(drive);
    point(InputKind::PointerDown, InputKind::FingerDown, 0);
    // The pointer must not move during these frames, for the thing is lifted by holding still.
    Wait(drive, lifted);
    // Without the cast the share would be 0 until the last frame; with it frame 3 of 6 gives 0.5,
    // halfway.
    for (int frame = 1; frame <= onTheWay; ++frame) point(InputKind::PointerMove, InputKind::FingerMove, frame / static_cast<double>(onTheWay));
    if (std::string end; words >> end) return;  // carry 100 155 300 200 on: it is still held
    point(InputKind::PointerUp, InputKind::FingerUp, 1);
}

/// On the picture, or so many px from a person's chest: finger 0 down 300 200, finger 0 move by 1 120 0
void Finger(Drive& drive, Words& words) {
    constexpr int chest = 75;
    // Lifting needs only the finger's number; the place is filled in for down and move.
    InputEvent event{.kind = InputKind::FingerUp, .id = Take<int>(words, "a finger")};
    const std::string what = Take<std::string>(words, "down, move or up");
    if (what != "up") {
        GameState& game = drive.Game();
        event.kind = what == "down" ? InputKind::FingerDown : InputKind::FingerMove;
        std::string first = Take<std::string>(words, "a place");
        const bool byPerson = first == "by";
        const PlayerRecord* body = byPerson ? &game.players[Take<int>(words, "a person")] : nullptr;
        if (byPerson) first = Take<std::string>(words, "a place");
        event.x = ToNumber(first);
        event.y = Take<double>(words, "a place");
        // With "by" the numbers are px from the person: "by 1 120 0" lies 120 px right of pX and
        // 75 above pY. Otherwise they are scaled like those of tap.
        event.x = byPerson ? game.camX + body->pX + event.x : event.x * game.resX;
        event.y = byPerson ? game.camY + body->pY - chest + event.y : event.y * game.resY;
    }
    // No frame is played here, so several fingers can change within the same frame.
    drive.Game().inputQueue.Push(event);
}

// In the coordinates of the arena; the camera is added only when an event is made from it.
struct ArenaPlace { double x, y; };

/// A place of the arena, or a person, where his body is: 600 540, on 2
ArenaPlace TakeArenaPlace(Drive& drive, Words& words) {
    constexpr int chest = 75, lying = 15;
    const std::string first = Take<std::string>(words, "a place");
    // Braces are evaluated from left to right, so x is read before y.
    if (first != "on") return {ToNumber(first), Take<double>(words, "a place")};
    const PlayerRecord& body = drive.Game().players[Take<int>(words, "a person")];
    return {body.pX, body.pY - (Anim::Lying.Has(body.pAnim) ? lying : chest)};
}

// The fingers lie from px to either side of the place and end to px away: a pinch goes from 120 px
// between them to 20, a spread from 40 to 140. The place was taken once, so they do not follow a
// person who walks off.
void MoveFingers(Drive& drive, const ArenaPlace& place, double from, double to) {
    GameState& game = drive.Game();
    const auto both = [&](InputKind kind, double apart) {
        for (int finger : {0, 1}) game.inputQueue.Push({.kind = kind, .id = finger, .x = place.x + game.camX + (finger == 0 ? -apart : apart), .y = place.y + game.camY});
        drive.Frame();
    };
    both(InputKind::FingerDown, from);
    both(InputKind::FingerMove, to);
    both(InputKind::FingerUp, to);
}

/// Two fingers close on it: pinch 600 540, pinch on 2
void PinchAt(Drive& drive, Words& words) { MoveFingers(drive, TakeArenaPlace(drive, words), 60, 10); }
/// They part: spread on 1
void SpreadAt(Drive& drive, Words& words) { MoveFingers(drive, TakeArenaPlace(drive, words), 20, 70); }

/// One finger goes so many px, there and back if a second way is given: swipe on 1 130 0 -130 0
void SwipeAt(Drive& drive, Words& words) {
    ArenaPlace place = TakeArenaPlace(drive, words);
    GameState& game = drive.Game();
    const auto finger = [&](InputKind kind) {
        game.inputQueue.Push({.kind = kind, .x = place.x + game.camX, .y = place.y + game.camY});
        Wait(drive, 2);
    };
    finger(InputKind::FingerDown);
    // Each pair counts from where the last one ended: 130 0 -130 0 comes back to the start.
    // Without a pair the finger only touches and lifts, which the lessons use as a touch.
    for (double x = 0, y = 0; words >> x >> y;) {
        place.x += x, place.y += y;
        finger(InputKind::FingerMove);
    }
    finger(InputKind::FingerUp);
}

}  // namespace

// Takes px of the picture, already scaled. Down and up go into separate frames, so the game sees
// the press before the release.
void TapAt(Drive& drive, double x, double y) {
    AwaitInput(drive);
    Point(drive, InputKind::PointerDown, InputKind::FingerDown, x, y);
    drive.Frame();
    Point(drive, InputKind::PointerUp, InputKind::FingerUp, x, y);
    drive.Frame();
}

const Commands pointerCommands{{"tap", Tap}, {"point", PointAt}, {"drag", Drag}, {"wheel", Wheel}, {"carry", Carry}, {"finger", Finger}, {"pinch", PinchAt}, {"spread", SpreadAt}, {"swipe", SwipeAt}};
