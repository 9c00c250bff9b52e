/*
 * Recognises what fingers draw during a match, by comparing where each touch started with where it
 * is now. The results are kept in cPinch, cZigZag and cCircleProgress, which TouchBegin sets back
 * to 0 with each accepted new finger. The pinch is measured before the zig-zag, because it may
 * move the starting points from which the zig-zag is measured.
 */
#include "ui/controls/gestures.h"

#include <cstdlib>

#include "core/game_state.h"
#include "core/helpers.h"
#include "ui/controls/touched_body.h"

namespace {

void CountHolds(GameState& game) {
    for (const int slot : {1, 2}) game.touches[slot].cTouchTim += game.touches[slot].cTouch > 0 ? 1 : -1;
}

void StartFromHere(TouchRecord& touch) {
    touch.cTouchSX = touch.cTouchX;
    touch.cTouchSY = touch.cTouchY;
}

void MeasurePinch(GameState& game) {
    TouchRecord &one = game.touches[1], &two = game.touches[2];
    if (std::abs(game.cPinch) > 1 || one.cTouch == 0 || two.cTouch == 0) return;
    const double before = GetDistance(one.cTouchSX, one.cTouchSY, two.cTouchSX, two.cTouchSY);
    const double now = GetDistance(one.cTouchX, one.cTouchY, two.cTouchX, two.cTouchY);
    // Fingers that began 200 apart pinch below 120 and spread above 400. Until then the starting
    // points stay, so a slow movement counts too.
    if (now < before / 100 * 60) game.cPinch = 1;
    if (now > before * 2) game.cPinch = -1;
    if (game.cPinch == 0) return;
    StartFromHere(one);  // a gesture under way is measured afresh in each frame
    StartFromHere(two);
}

void AgePinch(GameState& game) {
    if (game.cPinch > 1) game.cPinch += 1;
    if (game.cPinch < -1) game.cPinch -= 1;
    if (std::abs(game.cPinch) > 10) game.cPinch = 0;
    const bool fingerFree = game.touches[1].cTouch == 0 || game.touches[2].cTouch == 0;
    // The value stays at 1 or -1 while both fingers are down. When one lifts it becomes 2, grows
    // by one a frame up to 10 and then falls to 0; -1 runs the same way below zero. Doubling comes
    // last, so that 2 itself lasts a frame.
    if (fingerFree && std::abs(game.cPinch) == 1) game.cPinch *= 2;
}

/// One turn of a zig-zag: away from the start, then across to the other side.
void NoteSwing(int& zigZag, double from, double to, double reach, int away) {
    // With `away` 1, going left gives -1 and crossing to the right then gives 2; starting to the
    // right gives 1, then -2. The guard keeps a finished turn from falling back while the finger
    // stays on that side.
    if (to < from - reach && zigZag != -(away + 1)) zigZag = zigZag == away ? -(away + 1) : -away;
    if (to > from + reach && zigZag != away + 1) zigZag = zigZag == -away ? away + 1 : away;
}

void FollowZigZag(GameState& game) {
    const TouchRecord& touch = game.touches[game.touches[1].cTouch == 0 && game.touches[2].cTouch > 0 ? 2 : 1];
    if (touch.cTouch == 0) return;
    NoteSwing(game.cZigZag, touch.cTouchSX, touch.cTouchX, 100, 1);
    NoteSwing(game.cZigZag, touch.cTouchSY, touch.cTouchY, 50, 11);
}

/// Up, right, down and left of his chest are 1, 3, 5 and 7.
void FollowCircle(GameState& game) {
    constexpr int chest = 75, round = 8, quarter = 2;
    const TouchRecord& touch = game.touches[1];
    if (game.optCircles <= 0 || touch.cTouch == 0) return;
    const PlayerRecord& body = game.players[1];
    const int point = NearestPoint(game.camX + body.pX, game.camY + body.pY - chest, touch.cTouchX, touch.cTouchY, 4);
    // Going from left to up is (1 - 7 + 8) % 8 = 2, a quarter forward; from up to left it is 6, a
    // quarter back. A jump to the opposite side gives 4 and counts for nothing.
    const int turned = (point - game.cCirclePoint + round) % round;
    if (game.cCirclePoint > 0 && turned == quarter) game.cCircleProgress += 1;
    if (game.cCirclePoint > 0 && turned == round - quarter) game.cCircleProgress -= 1;
    game.cCirclePoint = point;
}

}  // namespace

void FindGestures(GameState& game) {
    CountHolds(game);
    MeasurePinch(game);
    AgePinch(game);
    FollowZigZag(game);
    FollowCircle(game);
}
