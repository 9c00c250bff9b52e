/*
 * Moves game.foc, the focus of the menus, by the directions of a controller or of keys that stand
 * in for one. NavigateMenu refreshes the pad, finds the Layout of the screen or editor page, and
 * NextFocus asks its step function where each pushed direction leads. Step functions do plain
 * arithmetic on box numbers and may overshoot; the layout's ends function then gives the range
 * into which BroughtBack clamps or wraps the result. Both therefore depend on the order in which a
 * screen numbers its boxes. The match preview finds its focus through PreviewFocus instead.
 */
#include "ui/navigation.h"

#include <algorithm>
#include <cmath>
#include <iterator>

#include "core/game_state.h"
#include "core/options.h"
#include "core/sound.h"
#include "editors/edit_page.h"
#include "ui/controls/controllers.h"
#include "ui/preview_navigation.h"

namespace {

constexpr int contractForm = 3;  // negStage

enum class Way { Up, Down, Left, Right };

// Each layout tells where a step from the focus f leads; f itself means that it leads nowhere.

// ---- One or more centred boxes, then pairs side by side ----

int Column(const GameState& game, int box, double centreLine) {
    // The clamp lets TwoColumns ask about f - 1 and f + 1 at either end of the page: the last box
    // there answers for the missing one.
    const double aside = game.menuBoxes[std::clamp(box, 1, game.menuBoxes.Count())].menuX - centreLine;
    return std::abs(aside) < 0.5 ? 0 : aside < 0 ? -1 : 1;
}

// Pairs are numbered left, then right. With 1 centred, 2 and 3, 4 and 5 as pairs and 6 centred,
// down leads from 1 to 2, from 2 to 4 and from 4 or 5 to 6; up leads from 4 to 2 and from 2 or 3
// to 1.
int TwoColumns(const GameState& game, int f, Way way, double centreLine) {
    const int column = Column(game, f, centreLine);
    // A right box has its partner at f - 1, so the row above ends at f - 2 whatever it holds. A
    // left box has to look: f - 1 is either a centred box or the right half of a pair, whose left
    // half is at f - 2. The line below mirrors this.
    const bool pairAbove = column > 0 || (column < 0 && Column(game, f - 1, centreLine) != 0);
    const bool pairBelow = column < 0 || (column > 0 && Column(game, f + 1, centreLine) != 0);
    switch (way) {
        case Way::Up: return f > 1 && pairAbove ? f - 2 : f - 1;
        case Way::Down: return f > 1 && pairBelow ? f + 2 : f + 1;
        case Way::Left: return column > 0 ? f - 1 : f;
        case Way::Right: return column < 0 ? f + 1 : f;
    }
    return f;
}

// 300 is the middle of the design width of 600, scaled like the box positions it is compared with.
int CentredPage(const GameState& game, int f, Way way) { return TwoColumns(game, f, way, 300 * game.resX); }

int BodyMap(const GameState& game, int f, Way way) { return TwoColumns(game, f, way, (game.optTV > 0 ? 420 : 430) * game.resX); }

// ---- Rows and columns ----

int OneColumn(const GameState&, int f, Way way) { return way == Way::Up ? f - 1 : way == Way::Down ? f + 1 : f; }

int OneRow(const GameState&, int f, Way way) { return way == Way::Left ? f - 1 : way == Way::Right ? f + 1 : f; }

// Rows of three, but left and right run on from row to row, as from 3 to 4. Down from 5 leads to
// 8, which FederationsStop pulls back when there are fewer.
int Federations(const GameState&, int f, Way way) {
    switch (way) {
        case Way::Up: return f >= 4 && f <= 9 ? f - 3 : f;
        case Way::Down: return f <= 6 ? f + 3 : f;
        case Way::Left: return f - 1;
        case Way::Right: return f + 1;
    }
    return f;
}

/// Between the three costumes lie the arrows that copy them: 4 and 5 side by side, then 6.
int Costumes(const GameState&, int f, Way way) {
    // The way down is 1, 4, 2, 6, 3 and back to 1, so this table wraps by itself and its ends
    // never have to act. Box 5 is reached only from 4, by a push to the right.
    switch (way) {
        case Way::Up: return f == 2 ? 4 : f == 3 ? 6 : f == 4 || f == 5 ? 1 : f == 6 ? 2 : 3;
        case Way::Down: return f == 1 ? 4 : f == 2 ? 6 : f == 4 || f == 5 ? 2 : f == 6 ? 3 : 1;
        case Way::Left: return f == 5 ? 4 : f;
        case Way::Right: return f == 4 ? 5 : f;
    }
    return f;
}

/// Six rows of three, then columns of six for the rest of the roster.
int Roster(const GameState&, int f, Way way) {
    const bool grid = f <= 18;
    switch (way) {
        case Way::Up: return !grid ? f - 1 : f >= 4 ? f - 3 : f;
        // 16 to 18 have no row below them and lead on to 19, where the columns begin. If there are
        // not that many boxes, BoxesStop brings the focus back to the last.
        case Way::Down: return !grid ? f + 1 : f <= 15 ? f + 3 : 19;
        // The column 19 to 24 stands beside the six rows: right from 6 leads to 18 + 6 / 3 = 20,
        // and left from 20 to (20 - 18) * 3 = 6. From there on, the next column is six numbers
        // away.
        case Way::Left: return grid ? f - 1 : f <= 24 ? (f - 18) * 3 : f - 6;
        case Way::Right: return !grid ? f + 6 : f % 3 == 0 ? 18 + f / 3 : f + 1;
    }
    return f;
}

/// One box on top, two columns of `rows` boxes, single boxes below.
int TwoStacks(int f, Way way, int rows) {
    // With 3 rows the left stack is 2 to 4, the right one 5 to 7, and 8 is the first box below.
    // Down from 4 must jump to 8 and up from 5 to 1, as the plain neighbours lie in the other
    // stack.
    const int lastLeft = 1 + rows, firstRight = lastLeft + 1, below = firstRight + rows;
    const bool left = f >= 2 && f <= lastLeft, right = f >= firstRight && f < below;
    switch (way) {
        case Way::Up: return f == firstRight ? 1 : f - 1;
        case Way::Down: return f == lastLeft ? below : f + 1;
        case Way::Left: return right ? f - rows : f;
        case Way::Right: return left ? f + rows : f;
    }
    return f;
}

int RulesPage(const GameState&, int f, Way way) { return TwoStacks(f, way, 6); }

int PropsPage(const GameState&, int f, Way way) { return TwoStacks(f, way, 3); }

/// The proceed box lies below the two others.
int Week(const GameState&, int f, Way way) {
    switch (way) {
        case Way::Up: return f == 1 ? 2 : f;
        case Way::Down: return 1;
        case Way::Left: return 2;
        case Way::Right: return 3;
    }
    return f;
}

// ---- Ends ----

struct Ends {
    enum { Stop, Wrap } kind;
    int first, last;
};

int BroughtBack(int focus, const Ends& ends) {
    // Without boxes, last is 0 and lies below first; std::max keeps the bounds in the order that
    // std::clamp requires.
    if (ends.kind == Ends::Stop) return std::clamp(focus, ends.first, std::max(ends.first, ends.last));
    // How far a step overshot does not count: of 7 boxes, 9 wraps to 1, not to 2.
    return focus < ends.first ? ends.last : focus > ends.last ? ends.first : focus;
}

Ends BoxesWrap(const GameState& game) { return {Ends::Wrap, 1, game.menuBoxes.Count()}; }
Ends BoxesStop(const GameState& game) { return {Ends::Stop, 1, game.menuBoxes.Count()}; }
Ends FlagsStop(const GameState&) { return {Ends::Stop, 1, 3}; }
Ends FederationsStop(const GameState& game) { return {Ends::Stop, 1, game.no_feds}; }
// Rows of a list count from 0, and no_options is the index of the last one, not their number.
Ends ListStops(const GameState& game) { return {Ends::Stop, 0, game.no_options}; }
Ends TermsStop(const GameState&) { return {Ends::Stop, 1, 7}; }
Ends CostumesStop(const GameState&) { return {Ends::Stop, 1, 6}; }
/// Three sliders for the colour follow the boxes of a limb.
Ends LimbPageWraps(const GameState& game) { return {Ends::Wrap, 1, game.menuBoxes.Count() + 3}; }

struct Layout {
    int screen;
    int (*step)(const GameState&, int f, Way);
    Ends (*ends)(const GameState&);
};
constexpr Layout layouts[] = {
    {Screen::Loader, CentredPage, BoxesWrap},  // when a data file is missing
    {Screen::Title, CentredPage, BoxesWrap},
    {Screen::Options, CentredPage, BoxesWrap},
    {Screen::Display, CentredPage, BoxesWrap},
    {Screen::Language, OneRow, FlagsStop},
    {Screen::Controls, CentredPage, BoxesWrap},
    {Screen::RosterSelect, Federations, FederationsStop},
    {Screen::CharacterSelect, Roster, BoxesStop},
    {Screen::Rules, RulesPage, BoxesStop},
    {Screen::Props, PropsPage, BoxesWrap},
    {Screen::Arena, CentredPage, BoxesWrap},
    {Screen::Calendar, Week, BoxesStop},
    {Screen::Match, CentredPage, BoxesWrap},
    {Screen::Training, OneColumn, BoxesWrap},
    {Screen::Negotiations, OneColumn, TermsStop},
};
// These are handed out by address in EditorLayout, so their screen is not searched for.
constexpr Layout editorPage{Screen::Editor, OneColumn, BoxesWrap}, limbPage{Screen::Editor, OneColumn, LimbPageWraps},
    bodyMap{Screen::Editor, BodyMap, BoxesWrap}, costumes{Screen::Editor, Costumes, CostumesStop}, pickList{Screen::Editor, OneColumn, ListStops};

const Layout* EditorLayout(const GameState& game) {
    const int page = game.screenPage;
    if (page == EditPage::PickList) return &pickList;
    if (page == EditPage::BodyParts) return &bodyMap;
    if (page == EditPage::Costumes && game.optDevice != Device::Television) return &costumes;
    return IsLimbPage(page) ? &limbPage : &editorPage;
}

const Layout* LayoutOfScreen(const GameState& game) {
    if (game.screen == Screen::Editor) return EditorLayout(game);
    // No layout means no movement: NavigateMenu then keeps the focus where it is.
    if (game.screen == Screen::Negotiations && game.negStage != contractForm) return nullptr;
    const auto found = std::find_if(std::begin(layouts), std::end(layouts), [&](const Layout& layout) { return layout.screen == game.screen; });
    return found == std::end(layouts) ? nullptr : found;
}

/// When several directions are pressed, the last that leads somewhere wins.
int NextFocus(const GameState& game, const Layout& layout) {
    const PadRecord& pad = MenuPad(game);
    const struct { Way way; double push; } pushes[] = {{Way::Up, pad.padUp}, {Way::Down, pad.padDown}, {Way::Left, pad.padLeft}, {Way::Right, pad.padRight}};
    int focus = game.foc;
    for (const auto& [way, push] : pushes) {
        // Each direction steps from game.foc and not from the focus found so far, so a diagonal
        // push does not add up to two steps. A step beyond the ends counts as leading somewhere,
        // since BroughtBack comes last.
        const int next = push > 0.3 ? layout.step(game, game.foc, way) : game.foc;
        if (next != game.foc) focus = next;
    }
    return BroughtBack(focus, layout.ends(game));
}

void ReadDirections(GameState& game) {
    PadRecord& pad = MenuPad(game);
    // Keys fill the same record as a controller, and only when none is connected, so NextFocus
    // needs to read just one source.
    if (pad.padConnected > 0) ReconcileDirectionInput(pad);
    else if (OnDesktop(game)) MapKeysToGamepad(game, pad);
    if (game.menuByKeys > 0 && game.screen == Screen::Search) pad.padButtonA = pad.padButtonS = pad.padButtonZ = pad.padButtonX = 0;  // there letters are typed
}

}  // namespace

void NavigateMenu(GameState& game) {
    ReadDirections(game);
    if (game.gotim <= 5 || game.keytim > 0) return;
    const Layout* layout = LayoutOfScreen(game);
    const int focus = layout ? NextFocus(game, *layout) : game.screen == Screen::Preview ? PreviewFocus(game) : game.foc;
    // A push that leads nowhere returns before the sound and the pause, so it stays silent and
    // delays nothing.
    if (focus == game.foc) return;
    game.foc = focus;
    ProduceSound(game, sClick);
    // EndMenuFrame counts this down, so a held direction steps at a steady pace and not in every
    // frame.
    game.keytim = 3;
}
