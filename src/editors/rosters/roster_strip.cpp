/*
 * Lays out a roster as a strip of boxes, scrolls it and draws names, heads and the rail that tells
 * which part is seen. LoadStrip builds the boxes in roster order, so a box's id is its place, and
 * MemberAt and PlaceOf translate between places and characters. Scrolling works with two numbers:
 * scrollTX is where the strip should be, scrollX where it is, both between -scrollLimit and 0. In
 * a frame ScrollStrip comes first, PlaceBoxes follows it, and ShowBoxes draws after the presses
 * have been handled.
 */
#include "editors/rosters/roster_strip.h"

#include <algorithm>
#include <cmath>

#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "editors/rosters/champion_marks.h"
#include "editors/rosters/roster_dragging.h"
#include "editors/rosters/roster_view.h"
#include "ui/controls/controllers.h"
#include "ui/formatting.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

// Design units. Eighteen boxes fill the first screen row by row, the rest stands in columns to the right of them.
constexpr int firstScreen = 18, columnsSeen = 3, rows = 6;
constexpr double firstX = 101, firstY = 155, nextColumn = 199, nextRow = 45, nextRowTV = 43;
constexpr double margin = 100, edgeStep = 200;
constexpr double headAside = 85, headBelow = 9, markAside = 80, markAbove = 15;
constexpr double roomBesideHead = 150, roomAlone = 172;
constexpr double railX = 55, railY = 107, thumbFrom = -33, thumbRoom = 66;

struct Spot {
    int column, row;
};

Spot SpotOf(int place) {
    // Place 5 is in column 1, row 1; place 18 in column 2, row 5, the last of the first screen.
    if (place <= firstScreen) return {(place - 1) % columnsSeen, (place - 1) / columnsSeen};
    // From here on columns fill from top to bottom: place 19 is column 3, row 0, place 24 is row
    // 5, and place 25 opens column 4.
    return {columnsSeen + (place - firstScreen - 1) / rows, (place - firstScreen - 1) % rows};
}

bool HasHeads(const GameState& game) { return game.optPortraits > 0; }

BoxRow BoxAt(const GameState& game, int place) {
    const Spot spot = SpotOf(place);
    // The columns beyond the first screen stand 3 units further right: place 19 lies at 101 + 3 +
    // 3 * 199 = 701.
    const double x = place <= firstScreen ? firstX + nextColumn * spot.column : firstX + 3 + nextColumn * spot.column;
    return {BoxType::Button, x, firstY + (game.optTV > 0 ? nextRowTV : nextRow) * spot.row, game.characters[MemberAt(game, place)].charName};
}

// ---- Scrolling ----

bool PressesRail(GameState& game) {
    const Clip& rail = game.Own<RosterView>().stripRail;
    // Judged by the press point, so a press that began on the strip does not turn pages when it
    // wanders over the rail.
    return game.cClick > 0 && HasSettled(game) && game.moveFoc == 0 && rail->visible && LiesOn(*rail, game.cMouseSX, game.cMouseSY);
}

/// On its left half back, else on; at the end back again.
void TurnPage(GameState& game) {
    if (game.keytim > 0) return;
    // The end counts as reached within half a column of it. With a limit of 1197 and resX 1, a
    // target below -1097.5 is the last page, and a press turns back wherever it lies on the rail.
    const bool isLast = game.scrollTX < nextColumn / 2 * game.resX - game.scrollLimit, back = game.scrollTX < 0 && (isLast || game.cMouseSX < railX * game.resX);
    // May overshoot either end; ScrollStrip clamps it afterwards.
    game.scrollTX += (back ? 1 : -1) * columnsSeen * nextColumn * game.resX;
    game.keytim = 10;
    ProduceSound(game, sBrowse);
}

/// Pulling the strip by the pointer, or turning it on by the wheel. A finger presses between pixels, but is followed by whole ones.
void Pull(GameState& game) {
    game.scrollTX += game.cWheel * nextColumn * game.resX;
    if (PressesRail(game)) return TurnPage(game);
    // Aims at twice the pointer's lead over the press point, counted from where the strip is now.
    // A lead of 30 px sets the target 60 px on, and ScrollStrip covers 12 of them in this frame.
    // Carrying somebody must not pull the strip.
    if (game.cClick > 0 && HasSettled(game) && game.moveFoc == 0) game.scrollTX = game.scrollX + 2 * (game.cMouseX - Whole(game.cMouseSX));
}

void KeepFocusInView(GameState& game) {
    if (game.foc < 1 || game.foc > game.menuBoxes.Count()) return;
    // menuX is the place without scrolling, so home + scrollTX is where the box will stand.
    const double home = game.menuBoxes[game.foc].menuX, edge = margin * game.resX;
    game.scrollTX = std::max(game.scrollTX, edge - home);
    // With a screen 600 wide and resX 1, place 25 has its home at 900: the target is kept between
    // -800 and -400, which puts the box between 100 and 500.
    if (home > game.screenWidth) game.scrollTX = std::min(game.scrollTX, game.screenWidth - edge - home);
}

/// Who is carried to a border of the screen makes the strip slide.
void SlideAtEdges(GameState& game) {
    // Set from scrollX anew each frame, so the distance never shrinks and the strip slides evenly,
    // by a fifth of 200 units a frame, until the clamp stops it.
    if (game.cMouseX < margin * game.resX) game.scrollTX = game.scrollX + edgeStep * game.resX;
    if (game.cMouseX > (600 - margin) * game.resX) game.scrollTX = game.scrollX - edgeStep * game.resX;
}

// ---- The boxes ----

void PlaceHead(GameState& game, RosterView& view, const MenuBoxRecord& box) {
    if (view.menuPortrait.empty()) return;
    // Read from the end, as hop counts down from 3: the head rises 2, then 4, then 2 units and is
    // back at 0. A hop above 3 would read past the table.
    constexpr int jump[] = {0, 2, 4, 2};
    Picture& head = *view.menuPortrait[box.id];
    head.MoveTo(box.menuBox->x - headAside * game.resX, box.menuBox->y + (headBelow - jump[view.hop[box.id]]) * game.resY);
    head.depth = LayerOf(game, box.id, RosterLayer::head);
    CountDown(view.hop[box.id]);
}

void PlaceBox(GameState& game, RosterView& view, MenuBoxRecord& box) {
    Picture& plate = *box.menuBox;
    // menuX and menuY stay untouched, so the box finds its way home when it is let go.
    if (box.id == game.moveFoc) plate.MoveTo(game.cMouseX, game.cMouseY);
    else plate.MoveTo(box.menuX + game.scrollX, box.menuY);
    plate.depth = LayerOf(game, box.id, RosterLayer::box);
    PlaceHead(game, view, box);
    BindChampIcons(game, MemberAt(game, box.id), plate.x + markAside * game.resX, plate.y - markAbove * game.resY);
}

void ColourBox(const GameState& game, MenuBoxRecord& box) {
    const int active = box.id == game.foc || box.id == game.moveFoc ? 1 : 0;
    // The tint is set only on a change. LoadStrip must therefore start with the dim tint and
    // menuActive at 0 together.
    if (box.menuActive == active) return;
    box.menuActive = box.menuColoured = active;
    active ? box.menuBox->Tint(1, 1, 1) : box.menuBox->Tint(0.5, 0.5, 0.5);
}

/// What the mouse points at shines faintly.
void LightBox(const GameState& game, const MenuBoxRecord& box) {
    const bool byMouse = OnDesktop(game) && !LeadsByFocus(game) && game.moveFoc == 0 && box.id != game.foc;
    ShineAt(box, 1, byMouse && LiesOn(*box.menuBox, game.cMouseX, game.cMouseY) ? 0.3 : 0);
}

/// Whoever taps twice, but slowly, is told how somebody is chosen.
std::string TitleOf(const GameState& game, const RosterView& view, const MenuBoxRecord& box) {
    if (view.hintTim > 0 && box.id == game.foc) return OnDesktop(game) ? "Double-click!" : "Tap twice, fast!";
    return game.characters[MemberAt(game, box.id)].charName;
}

void WriteName(GameState& game, const RosterView& view, const MenuBoxRecord& box) {
    const std::string name = TitleOf(game, view, box);
    const double x = box.menuBox->x + (HasHeads(game) ? 9 : 0), y = box.menuBox->y - 2;
    const int colour = box.menuActive > 0 ? game.menuActiveColourB : game.menuInactiveColourB;
    const double room = (HasHeads(game) ? roomBesideHead : roomAlone) * game.resX;
    DisplayText(game, box.menuTitleID, name, x, y, {.size = SqueezeFont(name, 20, 15), .colour = colour, .centred = true, .room = room});
    // Outline and message are separate fields, and both must follow the box into the lifted layer,
    // or other boxes would cover the name of whoever is carried.
    const TextPair& pair = game.textFields[box.menuTitleID];
    for (const TextField* field : {&pair.textOutline, &pair.textMessage}) {
        (*field)->glides = true;
        (*field)->depth = LayerOf(game, box.id, RosterLayer::name);
    }
}

// ---- Which part is seen ----

/// "< 19-36 of 50 >", pointing to where there are more, and a thumb as long as the share that is seen.
void ShowRail(GameState& game) {
    RosterView& view = game.Own<RosterView>();
    const int members = game.menuBoxes.Count();
    const bool slides = game.scrollLimit > 0;
    view.stripRail->visible = view.stripThumb->visible = slides;
    if (!slides) return;
    const double whole = game.screenWidth + game.scrollLimit;
    // scrollX is negative, so the thumb moves right. With a screen of 600, a limit of 600 and resX
    // 1 it is half as long as the rail and goes from 22 to 55.
    view.stripThumb->x = (railX + thumbFrom - thumbRoom * game.scrollX / whole) * game.resX;
    view.stripThumb->scaleX = game.screenWidth / whole * game.resX;
    // Counted in whole columns scrolled past. With 50 members the strip ends at -1197, which
    // rounds to column 6 and reads 37-50 of 50.
    const int column = Rounded(-game.scrollX / (nextColumn * game.resX));
    const int first = rows * column + 1, last = std::min(members, firstScreen + rows * column);
    const std::string before = column > 0 ? "< " : "", after = last < members ? " >" : "";
    const std::string seen = before + std::to_string(first) + "-" + std::to_string(last) + " of " + std::to_string(members) + after;
    DisplayText(game, game.menuTextCount + 1, seen, railX * game.resX, (railY - 9) * game.resY, {.size = 12, .centred = true});
}

Clip LoadAround(GameState& game, const char* art, double layer, double x = 0, double y = 0) {
    Clip clip = PlacePicture(game, art, x, y);
    clip->depth = layer;
    clip->glides = true;
    clip->visible = false;
    return clip;
}

void LoadSurroundings(GameState& game) {
    RosterView& view = game.Own<RosterView>();
    view.emptyPlace = LoadAround(game, "EmptyPlace", RosterLayer::under);
    view.swapFrame = LoadAround(game, "SwapFrame", RosterLayer::frame);
    // Above the boxes at rest, but beneath the one that is carried.
    view.liftShadow = LoadAround(game, "LiftShadow", RosterLayer::lifted + RosterLayer::under);
    view.stripRail = LoadAround(game, "StripRail", RosterLayer::under, railX, railY);
    view.stripThumb = LoadAround(game, "StripThumb", RosterLayer::box, railX, railY);
}

}  // namespace

int MemberAt(const GameState& game, int place) {
    const FederationRecord& house = game.feds[game.fed];
    // 0 means nobody and is the answer for a place outside the roster, so callers may ask with
    // place 0.
    return place >= 1 && place <= house.fedSize ? house.fedRoster[place] : 0;
}

int PlaceOf(const GameState& game, int character) {
    // Searched from the end, so of two equal entries the later place is found. For character 0 the
    // search does not start.
    for (int place = game.feds[game.fed].fedSize; place >= 1 && character > 0; --place)
        if (MemberAt(game, place) == character) return place;
    return 0;
}

// Place 0 is ruled out because moveFoc is 0 too while nobody is carried.
double LayerOf(const GameState& game, int place, double layer) { return place > 0 && place == game.moveFoc ? RosterLayer::lifted + layer : layer; }

void LoadStrip(GameState& game) {
    std::vector<BoxRow> boxes;
    for (int place = 1; place <= game.feds[game.fed].fedSize; ++place) boxes.push_back(BoxAt(game, place));
    LoadMenuBoxes(game, boxes);
    // Beyond the fields of the boxes there is room for the words of the rail, the sign and the
    // card.
    LoadTextFields(game, game.menuTextCount + 10);
    LoadSurroundings(game);
    LoadChampIcons(game);
    game.scrollLimit = 0;
    RosterView& view = game.Own<RosterView>();
    // One more than there are boxes, as both lists are indexed by place from 1. It must happen
    // before ShowHeadAt, which takes an empty list to mean no portraits.
    if (HasHeads(game)) view.menuPortrait.resize(boxes.size() + 1), view.hop.resize(boxes.size() + 1);
    for (MenuBoxRecord& box : game.menuBoxes) {
        box.menuBox->glides = true;
        box.menuBox->Tint(0.5, 0.5, 0.5);
        box.menuActive = box.menuColoured = 0;
        // The last box decides: at the end of the strip it stands 101 units from the right border.
        // Place 50 lies at 1696, so the limit is 1697 - 500 = 1197 with resX 1. Up to 18 members
        // it stays 0 and nothing slides.
        if (box.id > firstScreen) game.scrollLimit = Whole(box.menuX + (firstX - 600) * game.resX);
        ShowHeadAt(game, box.id);
    }
}

void ShowHeadAt(GameState& game, int place) {
    RosterView& view = game.Own<RosterView>();
    if (view.menuPortrait.empty()) return;
    const int character = MemberAt(game, place);
    Clip& head = view.menuPortrait[place];
    head = MakePortrait(game, character, game.characters[character].charRole, 0, 0, 1);
    head->glides = true;
}

void SlideToFocus(GameState& game) {
    game.scrollTX = game.scrollX;
    KeepFocusInView(game);
    // Both numbers are set at once, so the screen opens at the right part instead of sliding
    // there.
    game.scrollX = game.scrollTX = std::clamp(game.scrollTX, -game.scrollLimit, 0.0);
}

void ScrollStrip(GameState& game) {
    constexpr double share = 5, atRest = 0.05;
    const bool controller = LeadsByFocus(game);
    Pull(game);
    // While somebody is carried, the box he would change places with is brought into view.
    if (controller || (game.moveFoc > 0 && game.foc != game.moveFoc)) KeepFocusInView(game);
    if (game.moveFoc > 0) SlideAtEdges(game);
    // After all the wishes above, none of which keeps to the ends of the strip.
    game.scrollTX = std::clamp(game.scrollTX, -game.scrollLimit, 0.0);
    // A fifth of the way each frame: 100 px shrink to 80, then 64. The last 0.05 is skipped, or
    // the strip would creep on without arriving.
    game.scrollX = std::abs(game.scrollTX - game.scrollX) < atRest ? game.scrollTX : game.scrollX + (game.scrollTX - game.scrollX) / share;
    // The press point follows the pointer by the same share, so a pull fades out when the pointer
    // stops.
    if (!controller) game.cMouseSX = std::floor(game.cMouseSX + (game.cMouseX - game.cMouseSX) / share);
}

void PlaceBoxes(GameState& game) {
    RosterView& view = game.Own<RosterView>();
    for (MenuBoxRecord& box : game.menuBoxes) PlaceBox(game, view, box);
}

void ShowBoxes(GameState& game) {
    RosterView& view = game.Own<RosterView>();
    CountDown(view.hintTim);
    for (MenuBoxRecord& box : game.menuBoxes) {
        // Before WriteName, which takes the colour of the words from menuActive.
        ColourBox(game, box);
        LightBox(game, box);
        WriteName(game, view, box);
    }
    ShowRail(game);
}
