/*
 * Turns presses on the boxes into taps, lifts, exchanges and moves to another federation, for
 * pointer and right stick alike. DragByStick imitates a held or released press, so TakeBoxPresses
 * and DropOnSign treat both kinds of drag the same. A drag lives in moveFoc: a lift sets it, and
 * an exchange or EndDrag clears it, unless somebody is taken along to the screen of federations. A
 * release lasts one frame and has to pass the boxes, then the sign, then EndDrag, in that order.
 */
#include "editors/rosters/roster_dragging.h"

#include <algorithm>
#include <cmath>

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "core/trace.h"
#include "editors/keeping.h"
#include "editors/rosters/character_pick.h"
#include "editors/rosters/roster_strip.h"
#include "editors/rosters/roster_view.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int heldStill = 10, still = 20, doubleClick = 20;  // frames, and px round the press
constexpr double stickStep = 20;

bool PointsAt(const GameState& game, const MenuBoxRecord& box) { return LiesOn(*box.menuBox, game.cMouseX, game.cMouseY); }
// cMouseSX and cMouseSY belong to the press, not to the pointer; without a controller ScrollStrip
// lets cMouseSX trail after the pointer.
bool WasPressedOn(const GameState& game, const MenuBoxRecord& box) { return LiesOn(*box.menuBox, game.cMouseSX, game.cMouseSY); }

bool IsHeldStill(const GameState& game) {
    return game.cClick > heldStill && ReachedCord(game.cMouseX, game.cMouseY, game.cMouseSX, game.cMouseSY, still);
}

void Lift(GameState& game, int place) {
    game.moveFoc = place;
    ProduceSound(game, sClick);
}

/// The second of two quick taps picks.
void TakeTap(GameState& game, const MenuBoxRecord& box) {
    constexpr int readable = 45;
    // A tap counts as repeated if the box was in focus and tapped last; it is the second of a pair
    // only while the 20 frames since then still run. A slower repeat brings up the hint instead.
    const bool again = game.foc == box.id && game.cDoubleClick == box.id, second = again && game.cDoubleClickTim > 0;
    const bool booksHere = game.screenAgenda == Request::NewCareer && game.feds[game.fed].fedBooker == MemberAt(game, box.id);  // nobody begins as he
    game.Own<RosterView>().hintTim = again && !second && !booksHere && game.screenAgenda != Request::Browse ? readable : 0;
    game.cDoubleClick = box.id;
    game.cDoubleClickTim = doubleClick;
    // The press must belong to this box as well, so a pointer that merely slides here before it is
    // released picks nobody.
    if (second && WasPressedOn(game, box)) SelectCharacter(game, MemberAt(game, box.id));
}

void ExchangePlaces(GameState& game, int place) {
    Trace(game, "Switching slot " + std::to_string(game.moveFoc) + " with " + std::to_string(place));
    auto& roster = game.feds[game.fed].fedRoster;
    std::swap(roster[place], roster[game.moveFoc]);
    RosterView& view = game.Own<RosterView>();
    // Heads are read from the roster, so they can only be renewed after the swap. Without
    // portraits hop is empty and there is nothing to make jump.
    for (int changed : {place, game.moveFoc}) {
        ShowHeadAt(game, changed);
        if (!view.hop.empty()) view.hop[changed] = 3;
    }
    ProduceSound(game, sSwing, 0.5);
    KeepRosters(game);
    // The release is used up: the remaining boxes, the sign and EndDrag no longer see it. With
    // oldFoc at 0 the card is written anew for the person who now stands in focus.
    game.cClick = game.moveFoc = game.oldFoc = 0;
}

void TakePress(GameState& game, const MenuBoxRecord& box) {
    // Noted before anything changes, so a box lifted in this frame is not taken for one that is
    // already being carried.
    const bool dragging = game.moveFoc > 0, released = game.cClick < 0;
    if (!dragging && IsHeldStill(game)) Lift(game, box.id);
    // Before foc is set below, because TakeTap has to know whether this box was in focus already.
    if (!dragging && released) TakeTap(game, box);
    game.foc = box.id;
    if (game.foc != game.oldFoc) ProduceSound(game, sBrowse);
    if (dragging && released) ExchangePlaces(game, box.id);
}

bool InFreeEditor(const GameState& game) { return game.screenAgenda == Request::EditRoster && game.gamMode == Career::None; }

bool OnSign(const GameState& game) { return LiesOn(*game.gFed[0], game.cMouseX, game.cMouseY); }

/// Over the sign stands where it leads: to the other houses, or there with whoever is carried.
void WriteOverSign(GameState& game) {
    constexpr int above = 52;
    const bool dragging = game.moveFoc > 0;
    // Somebody carried can be dropped there only in the free editor; empty-handed, the sign
    // depends on MayChangeRoster.
    if (dragging ? !InFreeEditor(game) : !MayChangeRoster(game)) return;
    DisplayText(game, game.menuTextCount + 2, dragging ? "Drop here to move" : "Other rosters", game.gFed[0]->x, game.gFed[0]->y - above * game.resY,
                {.size = 12, .colour = dragging ? Ink::amber : Ink::cream, .centred = true});
}

void PlaceOn(const GameState& game, Picture& picture, int place, bool shown) {
    picture.visible = shown;
    // Places begin at 1, and a hidden picture may come with place 0, so the box is looked up only
    // when shown.
    if (shown) picture.MoveTo(game.menuBoxes[place].menuX + game.scrollX, game.menuBoxes[place].menuY);
}

}  // namespace

bool LiesOn(const Picture& thing, double x, double y) {
    const Box drawn = thing.Bounds();
    // Something drawn 190 by 40 round (300, 155) takes x from 205 to 395 and y from 135 to 175.
    return std::abs(x - thing.x) <= drawn.width / 2 && std::abs(y - thing.y) <= drawn.height / 2;
}

void DragByStick(GameState& game) {
    const PadRecord& pad = game.pads[1];
    RosterView& view = game.Own<RosterView>();
    const bool tilted = game.optGamepad > 0 && (pad.padRightStickX != 0 || pad.padRightStickY != 0);
    // Without a tilt there is work only if the stick was dragging a frame ago; a drag by the
    // pointer is left alone.
    if (!HasSettled(game) || (!tilted && !view.draggedByStick)) return;
    if (tilted && game.moveFoc == 0 && MemberAt(game, game.foc) > 0) Lift(game, game.foc);
    // Falls back to false in the very frame the stick is let go, so the release made up below is
    // sent once.
    view.draggedByStick = tilted && game.moveFoc > 0;
    if (game.moveFoc == 0) return;
    const Picture& box = *game.menuBoxes[game.moveFoc].menuBox;
    game.cClick = tilted ? 1 : -1;
    // The carried box is placed on the pointer, so adding to its position moves it on each frame:
    // a tilt of 0.5 makes 10 px. At rest the stick adds nothing, and the drop happens where the
    // box lies.
    game.cMouseX = std::clamp(box.x + pad.padRightStickX * stickStep, 0.0, static_cast<double>(game.screenWidth));
    game.cMouseY = std::clamp(box.y + pad.padRightStickY * stickStep, 0.0, static_cast<double>(game.screenHeight));
}

void TakeBoxPresses(GameState& game) {
    if (!HasSettled(game)) return;
    // The carried box is left out: it lies under the pointer itself and would hide the one it is
    // dropped on.
    for (const MenuBoxRecord& box : game.menuBoxes)
        if (game.cClick != 0 && box.id != game.moveFoc && PointsAt(game, box)) TakePress(game, box);
}

/// With a controller the access button does it too.
void DropOnSign(GameState& game) {
    const bool dropped = (game.cClick < 0 && OnSign(game)) || game.cAccess > 0;
    if (game.moveFoc == 0 || !dropped || !InFreeEditor(game)) return;
    ProduceSound(game, sSwing, 0.5);
    // The screen of federations moves whoever stands in editChar, and knows by moveFoc that
    // somebody is to be moved. takenAlong keeps EndDrag from clearing that.
    game.editChar = MemberAt(game, game.moveFoc);
    game.Own<RosterView>().takenAlong = true;
    game.screen = Screen::RosterSelect;
}

void EndDrag(GameState& game) {
    const bool leaves = game.screen != Screen::CharacterSelect;
    if (!game.Own<RosterView>().takenAlong && (game.cClick < 0 || leaves)) game.moveFoc = 0;
}

void ShowDrag(GameState& game) {
    RosterView& view = game.Own<RosterView>();
    const bool dragging = game.moveFoc > 0;
    PlaceOn(game, *view.emptyPlace, game.moveFoc, dragging);
    // Frames the box that would change places, so not the carried one itself.
    PlaceOn(game, *view.swapFrame, game.foc, dragging && game.foc != game.moveFoc);
    view.liftShadow->visible = dragging;
    if (dragging) view.liftShadow->MoveTo(game.cMouseX + 3 * game.resX, game.cMouseY + 5 * game.resY);
    constexpr double swollen = 1.08;
    // The sign swells under the pointer when a click or drop would lead on: while carrying in the
    // free editor, otherwise for a mouse that may change the roster.
    const bool leadsOn = dragging ? InFreeEditor(game) : OnDesktop(game) && game.optGamepad <= 0 && MayChangeRoster(game);
    const double size = leadsOn && OnSign(game) ? swollen : 1;
    game.gFed[0]->scaleX = size * game.resX;
    game.gFed[0]->scaleY = size * game.resY;
    WriteOverSign(game);
}
