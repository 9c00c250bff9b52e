/*
 * Builds the boxes of a menu page, finds out each frame which one is pressed, and draws their
 * plates and texts. LoadMenuBoxes makes the table; MenuCycle then notes presses in menuClicked as
 * -1 for the left or 1 for the right, and fades, tints and labels each visible box. Screens read
 * the result afterwards through PressedBox or BrowseOption, before the next cycle clears it. A box
 * is open at menuActive 1, closed but visible at 0 and hidden at -1. The wait in keytim keeps a
 * held press from acting every frame.
 */
#include "ui/menus.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "core/trace.h"
#include "editors/edit_page.h"
#include "ui/controls/controllers.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"
#include "ui/translation.h"

namespace {

// In units of the plate, so it has to be multiplied by the plate's scale wherever texts are
// placed.
constexpr double halfPlate = 77;   // from the middle of a value box to that of its halves
constexpr double roomOnHalf = 128, roomOnButton = 172;
constexpr int nameBox = 1;  // of the profile

// ---- Building ----

bool IsCentred(const GameState& game, const MenuBoxRecord& box) { return std::abs(box.menuX - 300 * game.resX) < 1; }

/// Where two columns stand side by side, boxes are narrower.
double PlateWidth(const GameState& game, const MenuBoxRecord& box) {
    // Comes before the test for the middle, so on this page even centred boxes are narrow.
    if (game.screen == Screen::Editor && game.screenPage == EditPage::BodyParts) return 0.84;
    const bool setsUpMatch = game.screen == Screen::Rules || game.screen == Screen::Props;
    return setsUpMatch && !IsCentred(game, box) ? 0.9 : 1;
}

// Numbers run on through the page: a value box, a button and another value box get 1 and 2, 3,
// then 4 and 5. The final count tells ChangeMenu how many text fields the boxes need.
void NumberTexts(GameState& game, MenuBoxRecord& box) {
    box.menuTitleID = ++game.menuTextCount;
    if (box.menuType != BoxType::Button) box.menuVariableID = ++game.menuTextCount;
}

constexpr Colour pressed{1, 0.7, 0.4}, pointedAt{0.5, 0.8, 1.7};  // orange; a blue that lights up dark plates

void RaisePlate(GameState& game, MenuBoxRecord& box) {
    box.menuBox = Clip(game, "MenuBox", box.menuType);
    box.menuBox->MoveTo(box.menuX, box.menuY);
    box.menuBox->scaleX = game.resX * PlateWidth(game, box);
    box.menuBox->scaleY = game.resY;
    if (LeadsByFocus(game)) {
        box.menuBox->Tint(0.75, 0.75, 0.75);
        // Matches the tint just given, so TintPlate does not repaint an open box without focus.
        box.menuColoured = -1;
    }
    Picture& highlight = box.menuBox->Child("Highlight");
    highlight.Tint(pressed);
    highlight.alpha = 0;
}

void BuildBox(GameState& game, MenuBoxRecord& box, const BoxRow& row) {
    box.menuType = row.menuType;
    box.menuX = row.x * game.resX;
    box.menuY = row.y * game.resY;
    box.menuTitle = row.title;
    // Both calls need the fields above: the type decides on the second text, the place on the
    // width of the plate.
    NumberTexts(game, box);
    RaisePlate(game, box);
}

// ---- Presses ----

/// Boxes that stand side by side leave a strip between them that presses neither.
bool OnStripBetweenColumns(const GameState& game, const MenuBoxRecord& box, double x) {
    const bool hasColumns = game.screen == Screen::Options || game.screen == Screen::Display || game.screen == Screen::Rules || game.screen == Screen::Props;
    // Centred boxes lie across the middle and stay pressable there.
    return hasColumns && !IsCentred(game, box) && Reached(x, game.screenWidth / 2.0, Whole(7 * game.resX));
}

/// The left half of the editor's name box belongs to its title alone.
bool OnNameTitle(const GameState& game, const MenuBoxRecord& box, double x) {
    return game.screen == Screen::Editor && game.screenPage == EditPage::Profile && box.id == nameBox && x < box.menuX;
}

/// From the edge of the plate, below 0 on it.
double WayToPlate(const MenuBoxRecord& box, double x) { return std::abs(x - box.menuX) - box.menuBox->Bounds().width / 2; }

/// Each plate takes presses a little beside it, too: between two of them the nearer one.
bool IsNearestInRow(const GameState& game, const MenuBoxRecord& box, double x) {
    // Hidden boxes do not compete, but closed ones do, so a press beside a closed box does not
    // slip to its neighbour. Equal heights mark a row.
    return std::ranges::none_of(game.menuBoxes, [&](const MenuBoxRecord& other) {
        return other.menuActive >= 0 && other.menuY == box.menuY && WayToPlate(other, x) < WayToPlate(box, x);
    });
}

bool PointerOn(const GameState& game, const MenuBoxRecord& box) {
    const double x = game.inputQueue.PointerX(), y = game.inputQueue.PointerY();
    // 15 units to either side of the plate still count, but nothing extra above, as rows stand
    // close together.
    const double beside = 15 * game.resX, reachY = box.menuBox->Bounds().height / 2;
    const bool inside = WayToPlate(box, x) <= beside && y >= box.menuY - reachY && y <= box.menuY + reachY + 1;
    return inside && IsNearestInRow(game, box, x) && !OnStripBetweenColumns(game, box, x) && !OnNameTitle(game, box, x);
}

int SidePointedAt(const GameState& game, const MenuBoxRecord& box) { return game.inputQueue.PointerX() >= box.menuX ? 1 : -1; }

// A click comes first, then the wheel, then the focus. The wheel changes settings only, so it
// cannot set off a button.
void NotePress(GameState& game, MenuBoxRecord& box) {
    if (game.cClick > 0 && PointerOn(game, box)) {
        box.menuClicked = SidePointedAt(game, box);
        // The focus follows the click, so a change to keys or gamepad goes on from this box.
        game.foc = box.id;
    } else if (game.cWheel != 0 && box.menuType != BoxType::Button && PointerOn(game, box)) {
        box.menuClicked = game.cWheel > 0 ? 1 : -1;
    } else if (LeadsByFocus(game) && game.foc == box.id) {
        box.menuClicked = ButtonBrowse(game, box.menuType == BoxType::Button ? Browse::Buttons : Browse::ButtonsAndStick);
    }
}

void Light(const MenuBoxRecord& box, int side, double alpha, const Colour& colour) {
    Picture& highlight = box.menuBox->Child("Highlight");
    highlight.Tint(colour);
    // A side of -1 mirrors the picture.
    highlight.scaleX = side;
    highlight.frame = side > 0 ? 1 : 2;  // the cut between title and value is slanted
    // Only a box with its value beside the title has halves to light; on others the shine stays in
    // the middle.
    highlight.x = box.menuType == BoxType::ValueBeside ? halfPlate * side : 0;
    highlight.alpha = alpha;
}

void ShowPress(const MenuBoxRecord& box) {
    Light(box, box.menuClicked, 0.4, pressed);
    // The tilt leans to the pressed side. SettlePlate takes back 0.2 of 1 or 0.4 of 2 a frame, so
    // both kinds are level again after five frames.
    box.menuBox->turn = (box.menuType == BoxType::ValueBeside ? 1 : 2) * box.menuClicked;
}

/// What the mouse points at shines faintly: of a setting the half that a press would take.
void ShowPointedAt(const GameState& game, const MenuBoxRecord& box) {
    const double faint = box.menuType == BoxType::Button ? 0.09 : 0.18;  // red letters need a dark plate
    const bool byMouse = OnDesktop(game) && !LeadsByFocus(game) && HasSettled(game);
    // The comparison lets the stronger glow of a press fade first. Once it drops below the faint
    // level, that level is restored each frame: 0.18 settles to 0.13 and is lifted to 0.18 again.
    if (byMouse && box.menuActive > 0 && box.menuBox->Child("Highlight").alpha < faint && PointerOn(game, box)) ShineAt(box, SidePointedAt(game, box), faint);
}

// ---- Drawing ----

struct Shade { int menuColoured; double red, green, blue; };

// The sign of the first number tells WriteTexts whether letters are bright; its size sets apart
// the reddish shades of closed boxes. With focus, a closed box under it is 2: bright letters on a
// reddish plate.
Shade WantedShade(const GameState& game, const MenuBoxRecord& box) {
    const bool active = box.menuActive > 0, focused = game.foc == box.id;
    if (!LeadsByFocus(game)) return active ? Shade{1, 1, 1, 1} : Shade{-1, 0.5, 0.5, 0.5};
    if (active) return focused ? Shade{1, 1, 1, 1} : Shade{-1, 0.75, 0.75, 0.75};
    return focused ? Shade{2, 1, 0.75, 0.75} : Shade{-2, 0.75, 0.5, 0.5};
}

void TintPlate(const GameState& game, MenuBoxRecord& box) {
    const Shade wanted = WantedShade(game, box);
    // Tints only on a change of shade.
    if (wanted.menuColoured == box.menuColoured) return;
    box.menuBox->Tint(wanted.red, wanted.green, wanted.blue);
    box.menuColoured = wanted.menuColoured;
}

void SettlePlate(const MenuBoxRecord& box) {
    Picture& highlight = box.menuBox->Child("Highlight");
    if (highlight.alpha > 0) highlight.alpha = std::max(0.0, highlight.alpha - 0.05);
    const double step = box.menuType == BoxType::ValueBeside ? 0.2 : 0.4;
    double& turn = box.menuBox->turn;
    // Stops at 0 from either side; without the limits the plate would rock back and forth around
    // it.
    turn = turn > 0 ? std::max(0.0, turn - step) : std::min(0.0, turn + step);
}

/// Why boxes of this screen are closed. The one that was pressed last says so for a while.
struct ClosedBoxes : ScreenMemory {
    // Indexed by box number, so entry 0 stays unused.
    std::vector<std::string> why;
    int asked = 0, askedTim = 0;
};

void HearQuestion(GameState& game) {
    constexpr int longEnoughToRead = 30;
    auto& closed = game.Own<ClosedBoxes>();
    // Counts down before a new press sets the time, so the press gets the full length. Pressing
    // any other box, open ones too, takes the answer off the earlier one.
    CountDown(closed.askedTim);
    if (const int box = PressedBox(game); box > 0) closed.asked = box, closed.askedTim = longEnoughToRead;
}

std::string AnswerOf(GameState& game, const MenuBoxRecord& box) {
    const auto& closed = game.Own<ClosedBoxes>();
    const bool answers = closed.askedTim > 0 && closed.asked == box.id && box.menuActive == 0;
    // The list stays empty until OpenBox is first called, hence the check of its size. An empty
    // reason leaves the usual texts in place.
    return answers && box.id < static_cast<int>(closed.why.size()) ? closed.why[box.id] : "";
}

void WriteTexts(GameState& game, const MenuBoxRecord& box) {
    constexpr int darkRed = 0x7A0F18, black = 0;  // on cream a black shadow would look like a second word
    const bool bright = box.menuColoured > 0, beside = box.menuType == BoxType::ValueBeside, below = box.menuType == BoxType::ValueBelow;
    const int aside = beside ? Whole(halfPlate * box.menuBox->scaleX) : 0;
    const double room = (beside ? roomOnHalf : roomOnButton) * box.menuBox->scaleX;
    const std::string answer = AnswerOf(game, box);
    // A button has only its title to answer with; a setting keeps its title and shows the answer
    // in place of its value.
    const bool answers = !answer.empty(), byTitle = answers && !beside && !below;
    const std::string &title = byTitle ? answer : box.menuTitle, &value = answers ? answer : box.menuVariable;
    DisplayText(game, box.menuTitleID, title, box.menuX - aside, box.menuY + (below ? -15 : -2),
                {.size = SqueezeFont(title, 20, 15), .colour = byTitle ? Ink::amber : bright ? game.menuActiveColourA : game.menuInactiveColourA, .centred = true,
                 .outline = bright && (beside || below) ? darkRed : black, .room = room});
    if (!beside && !below) return;
    DisplayText(game, box.menuVariableID, value, box.menuX + aside, box.menuY + (below ? 11 : -2),
                {.size = SqueezeFont(value, 20, 15), .colour = answers ? Ink::amber : bright ? game.menuActiveColourB : game.menuInactiveColourB, .centred = true, .room = room});
}

// ---- Settings ----

double BroughtIntoRange(double value, const BrowseRange& range) {
    const bool wraps = range.atEnds == AtEnds::Wrap;
    // Passing an end by any amount lands on the opposite end and is not carried over: in a range
    // of 1 to 10 that wraps, 12 becomes 1, otherwise 10.
    if (value < range.min) value = wraps ? range.max : range.min;
    if (value > range.max) value = wraps ? range.min : range.max;
    return value;
}

}  // namespace

void ShineAt(const MenuBoxRecord& box, int side, double strength) { Light(box, side, strength, pointedAt); }

void LoadMenuBoxes(GameState& game, std::span<const BoxRow> rows) {
    Trace(game, "Removing " + std::to_string(game.menuBoxes.Count()) + " existing boxes");
    Trace(game, "Generating " + std::to_string(rows.size()) + " new boxes");
    // Must be reset before the boxes are built, as NumberTexts counts on from here.
    game.menuTextCount = 0;
    // Reasons and answers belong to box numbers of the old page.
    game.Own<ClosedBoxes>() = {};
    game.menuBoxes = Table<MenuBoxRecord>(static_cast<int>(rows.size()));
    for (MenuBoxRecord& box : game.menuBoxes) BuildBox(game, box, rows[box.id - 1]);
    // Needs the finished boxes, whose titles were just filled with the English ones.
    if (game.optLanguage != Language::English) TranslateMenus(game);
    // Shortens a long wait left over from the press that led here, but does not lengthen a short
    // one.
    game.keytim = std::min(game.keytim, 5);
}

void MenuCycle(GameState& game) {
    for (MenuBoxRecord& box : game.menuBoxes) {
        // Cleared for hidden boxes as well, so that PressedBox cannot report a press from before
        // they were hidden.
        box.menuClicked = 0;
        if (box.menuActive < 0) continue;
        if (HasSettled(game)) NotePress(game, box);
        if (box.menuClicked != 0) ShowPress(box);
        // The order matters from here: the tint decides the colour of the texts, and fading comes
        // before the shine of the pointer, which would otherwise flicker below its level.
        TintPlate(game, box);
        SettlePlate(box);
        ShowPointedAt(game, box);
        WriteTexts(game, box);
    }
    // Runs after the texts are written, so an answer appears from the next frame on.
    HearQuestion(game);
}

void ShowBox(GameState& game, int box, bool shown) {
    // Showing also opens, so a box that is to be visible but closed needs OpenBox after this call.
    game.menuBoxes[box].menuActive = shown ? 1 : -1;
    game.menuBoxes[box].menuBox->visible = shown;
}

void OpenBox(GameState& game, int box, bool open, std::string_view whyNot) {
    game.menuBoxes[box].menuActive = open ? 1 : 0;
    auto& why = game.Own<ClosedBoxes>().why;
    // Keeps the reasons already given and makes room for box numbers that start at 1.
    why.resize(game.menuBoxes.Count() + 1);
    why[box] = whyNot;
}

int PressedBox(const GameState& game) {
    // The first in the table wins if several were pressed; 0 means none, as numbers start at 1.
    for (const MenuBoxRecord& box : game.menuBoxes)
        if (box.menuClicked != 0) return box.id;
    return 0;
}

bool TakesPress(GameState& game, int box) {
    if (game.menuBoxes[box].menuActive > 0) return true;
    // The wait keeps the sound of refusal from repeating in every frame of a held press.
    if (game.keytim == 0) {
        ProduceSound(game, sBlock);
        game.keytim = 10;
    }
    return false;
}

double BrowseOption(GameState& game, int box, double startValue, const BrowseRange& range) {
    double value = startValue;
    MenuBoxRecord& pressed = game.menuBoxes[box];
    // TakesPress is asked before the wait, so a closed box can sound its refusal and set a new
    // wait; the value then stays as it was.
    if (pressed.menuClicked != 0 && TakesPress(game, box) && game.keytim == 0) {
        value += pressed.menuClicked * range.increment;
        ProduceSound(game, sClick);
        game.keytim = range.delay;
    }
    // Happens without a press, too, so a start value outside the range comes back corrected. From
    // 10 with a maximum of 10, a press to the right gives 11 and wraps to the minimum or stays at
    // 10.
    value = BroughtIntoRange(value, range);
    pressed.menuVariable = NumberText(value);
    return value;
}
