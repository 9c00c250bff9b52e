/*
 * Puts a cross and five buttons on the screen of a touch device and turns fingers on them into the
 * same key fields that the rest of the game reads. Loading measures a scale, places the pictures
 * and leaves them invisible; each later call of VirtualInput clears the keys, reads the touches
 * afresh and lights what is held. Touch 1 steers the cross, touches 2 and 3 press the buttons. The
 * first arrow doubles as the sign that controls are loaded, and its place is the middle of the
 * whole cross.
 */
#include "ui/controls/virtual_controls.h"

#include <algorithm>
#include <cmath>

#include "core/game_state.h"
#include "core/helpers.h"

namespace {

// These numbers index gButton, pick the frame of the "Buttons" art and index the key list in
// Press, so the three must keep the same order.
constexpr int attack = 1, run = 3, taunt = 5;  // gButton
// The first two are alphas; arm is the reach of the cross from its middle, before scaling.
constexpr double idle = 0.5, pressed = 1, arm = 100;

// ---- Laying out ----

double Shape(double width, double height) { return width / height; }

/// A square tablet draws the wide stage flatter than it is.
bool IsFlattened(const GameState& game) {
    const bool tablet = game.optDevice >= Device::Android && game.optDevice <= Device::AmazonAndroid && game.screenSize >= 5;
    // A stage of 3:2 or wider on a narrower screen: 1024 by 768 gives 1.33 and counts, 1920 by
    // 1080 gives 1.78 and does not.
    return tablet && Shape(game.screenWidth, game.screenHeight) >= 1.5 && Shape(game.screenDeviceWidth, game.screenDeviceHeight) < 1.5;
}

void MeasureControls(GameState& game) {
    // The smaller of the two factors serves both directions, so the controls keep their
    // proportions on a stretched stage.
    game.buttonResX = game.buttonResY = std::min(game.resX, game.resY) * game.optButtonSize;
    if (IsFlattened(game)) game.buttonResY *= 0.9;
    const bool veryWide = Shape(game.screenWidth, game.screenHeight) >= 1.7 && Shape(game.screenDeviceWidth, game.screenDeviceHeight) >= 1.7;
    game.buttonIndent = game.optDevice == Device::IOS && veryWide ? 10 : 0;
}

Clip Raised(GameState& game, const char* art, int frame, double x, double y) {
    Clip clip(game, art, frame);
    clip->scaleX = game.buttonResX;
    clip->scaleY = game.buttonResY;
    clip->MoveTo(x, y);
    // Stays invisible until the first VirtualInput sets the alpha.
    clip->alpha = 0;
    return clip;
}

// ---- Fingers ----

bool Holds(const TouchRecord& touch, double x, double y, double reachX, double reachY) {
    return touch.cTouch > 0 && std::abs(touch.cTouchX - Whole(x)) <= reachX && std::abs(touch.cTouchY - Whole(y)) <= reachY;
}

// A step of x and y points the arrow's way on the screen, where y grows downward; key is the field
// that it sets.
struct Direction { int arrow, x, y; int InputState::*key; };
constexpr Direction directions[] = {{1, 0, -1, &InputState::cUp}, {2, 1, 0, &InputState::cRight}, {3, 0, 1, &InputState::cDown}, {4, -1, 0, &InputState::cLeft}};

/// The strip of an arrow runs from near the middle outward; the corners press both of their arrows.
bool Presses(const GameState& game, const Direction& way) {
    const TouchRecord& thumb = game.touches[1];
    const double b = game.buttonResX, c = game.buttonResY;
    const double dx = thumb.cTouchX - Whole(game.gDirection[1]->x), dy = thumb.cTouchY - Whole(game.gDirection[1]->y);
    // Both distances are divided by the scale, so the limits below are in unscaled units. With a
    // scale of 1 and a thumb 40 above the middle, dy is -40 and "up" gets along = 40, "down" gets
    // -40.
    const double along = way.x != 0 ? dx * way.x / b : dy * way.y / c, across = way.x != 0 ? dy / c : dx / b;
    if (along >= 15 && along <= arm && std::abs(across) <= 30) return true;
    const int corner = Whole(45 * b), reach = Whole(32 * c);
    // At scale 1 a corner spans 13 to 77 on both axes. A thumb at 40 right and 40 up misses the
    // strips, as across is 40, but lies in the corner: along is positive for up and for right, so
    // both are pressed.
    const bool inCorner = std::abs(std::abs(dx) - corner) <= reach && std::abs(std::abs(dy) - corner) <= reach;
    return inCorner && along > 0;
}

void ReadCross(GameState& game) {
    for (const Direction& way : directions) {
        // Presses looks only at the place of the touch, so whether a finger is down has to be
        // asked here.
        const bool on = game.touches[1].cTouch > 0 && Presses(game, way);
        game.*way.key = on ? 1 : 0;
        game.gDirection[way.arrow]->alpha = on ? pressed : idle;
    }
}

void ReleaseButtons(GameState& game) { game.keyA = game.keyS = game.keyZ = game.keyX = game.keySpace = 0; }

void Press(GameState& game, int button) {
    // Buttons count from 1, so entry 0 is a null filler and button 0 must not be passed in.
    constexpr int InputState::*keys[] = {nullptr, &InputState::keyA, &InputState::keyS, &InputState::keyZ, &InputState::keyX, &InputState::keySpace};
    game.*keys[button] = 1;
    game.gButton[button]->alpha = pressed;
}

int ReachOfButton(const GameState& game) { return Whole(40 * game.buttonResX); }

void ReadButton(GameState& game, int button) {
    const Clip& clip = game.gButton[button];
    const int reach = ReachOfButton(game);
    // Either finger may hold the button, so two can be held at once. Neighbours in a row stand 75
    // apart with a reach of 40 each, so a finger midway presses both.
    for (const int finger : {2, 3})
        if (Holds(game.touches[finger], clip->x, clip->y, reach, reach)) Press(game, button);
}

/// One thumb between attack and run gives the big attack.
void ReadSpotBetween(GameState& game) {
    // Their middles are 75 apart in height, and their own squares overlap by only 5 at scale 1.
    // This square of 15 to each side widens the zone that presses both to 30.
    const Clip &one = game.gButton[attack], &other = game.gButton[run];
    const int reach = Whole(15 * game.buttonResX);
    if (!Holds(game.touches[2], (one->x + other->x) / 2, (one->y + other->y) / 2, reach, reach)) return;
    Press(game, attack);
    Press(game, run);
}

bool IsNear(const Clip& control, double x, double y, double reachX, double reachY) {
    // An empty clip is near nothing, so questions about places are answered with false while no
    // controls are loaded.
    return control && std::abs(x - control->x) <= reachX && std::abs(y - control->y) <= reachY;
}

}  // namespace

void LoadVirtualControls(GameState& game) {
    // Comes before the test, so that controls of an earlier call also go when the options no
    // longer want them.
    RemoveVirtualControls(game);
    if (game.optControl != Scheme::Buttons || game.optDevice < Device::Android || game.optGamepad > 0) return;
    MeasureControls(game);
    const double b = game.buttonResX, c = game.buttonResY;
    for (int arrow = 1; arrow <= 4; ++arrow) {
        // All four arrows share one middle and differ only by their turn: 0, 90, 180 and 270 for
        // up, right, down and left.
        game.gDirection[arrow] = Raised(game, "DPad", 1, (110 + game.buttonIndent) * b, game.screenHeight - 105 * c);
        game.gDirection[arrow]->turn = 90 * (arrow - 1);
    }
    const double cornerX = game.screenWidth - (55 + game.buttonIndent) * b, lower = game.screenHeight - 53 * c, upper = lower - 75 * c;
    // In the order of the button numbers: two in the upper row, three in the lower, shifted by
    // about half a step.
    const struct { double x, y; } places[] = {{cornerX - 112 * b, upper}, {cornerX - 37 * b, upper}, {cornerX - 150 * b, lower}, {cornerX - 75 * b, lower}, {cornerX, lower}};
    for (int button = attack; button <= taunt; ++button)
        game.gButton[button] = Raised(game, "Buttons", button, places[button - 1].x, places[button - 1].y);
}

/// A thumb that still lies there holds nothing any more: no later screen would ever see it rise.
void RemoveVirtualControls(GameState& game) {
    // Without loaded controls the keys are left alone, as they may be held by something else.
    if (game.gDirection[1]) {
        ReleaseButtons(game);
        game.cUp = game.cRight = game.cDown = game.cLeft = 0;
    }
    for (Clip& arrow : game.gDirection.values) arrow = {};
    for (Clip& button : game.gButton.values) button = {};
}

void VirtualInput(GameState& game) {
    if (!game.gDirection[1]) return;
    // Press only ever sets keys to 1, so without this a lifted finger would leave its key held.
    ReleaseButtons(game);
    ReadCross(game);
    for (int button = attack; button <= taunt; ++button) {
        game.gButton[button]->alpha = idle;
        ReadButton(game, button);
    }
    // Must follow the loop, which would otherwise dim attack and run again after this lit them.
    ReadSpotBetween(game);
}

bool IsOnCross(const GameState& game, double x, double y) { return IsNear(game.gDirection[1], x, y, arm * game.buttonResX, arm * game.buttonResY); }

bool IsOnButton(const GameState& game, double x, double y) {
    const int reach = ReachOfButton(game);
    return std::ranges::any_of(game.gButton.values, [&](const Clip& button) { return IsNear(button, x, y, reach, reach); });
}
