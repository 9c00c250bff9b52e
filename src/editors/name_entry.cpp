/*
 * Takes the edited person's name from a keyboard or lets a controller spell it letter by letter.
 * On the profile page a press on the name empties it and keeps the old one in nameBefore; keys or
 * stick then build the new one. On any other page the entry is closed, an empty name falls back to
 * an earlier one, and the result is given to the person.
 */
#include <utility>

#include "characters/names.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "ui/controls/controllers.h"
#include "ui/formatting.h"
#include "ui/menus.h"
#include "ui/texts.h"

namespace {

constexpr int nameBox = 1;
// The controller turns through these in a circle, so their order is the order in which they
// appear.
constexpr std::string_view letters = " ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'-.";

// A letter may take several bytes. Those that do not start one are dropped first, then the byte
// that does, so no half letter is left behind.
void DropLastLetter(std::string& name) {
    while (!name.empty() && !StartsLetter(name.back())) name.pop_back();
    if (!name.empty()) name.pop_back();
}

/// Where the screen has to show a keyboard, it comes with a press on the name and goes when he turns to something else.
void Type(GameState& game, EditorView& view, bool on) {
    if (view.types != on) game.SetTyping(on);
    if (on && !view.types) game.textInput.clear(), game.keyEnter = 0;  // that opened the page
    view.types = on;
}

void Begin(GameState& game, EditorView& view) {
    // A blank name does not overwrite the one remembered earlier.
    if (std::string name = WithoutMargins(view.name); !name.empty()) view.nameBefore = std::move(name);
    view.name.clear();
    game.textInput.clear();
    ProduceSound(game, sClick);
    game.keytim = 10;
    view.spells = game.optGamepad > 0;
    // Up and down change the last letter, so spelling needs one to begin with.
    if (view.spells) view.name += 'A';
    else Type(game, view, true);
}

void TakeKeys(GameState& game, EditorView& view) {
    view.name = CleanName(view.name + game.textInput);
    game.textInput.clear();
    if (game.keyEnter > 0) {
        game.keyEnter = 0;
        // Moving the focus off the box also ends the typing in the next frame.
        game.foc = nameBox + 1;
        ProduceSound(game, sProceed);
    }
    if (game.keyDelete <= 0) return;
    DropLastLetter(view.name);
    game.keyDelete = 0;
}

/// Up and down change the last letter, right adds one, left takes one away. Without the controller it is over.
void Spell(GameState& game, EditorView& view) {
    PadRecord& pad = game.pads[1];
    ReconcileDirectionInput(pad);
    if (game.keytim > 0) return;
    const int step = (pad.padUp > 0.3) - (pad.padDown > 0.3);
    std::string before = view.name;
    if (step != 0 && !view.name.empty()) {
        const std::size_t place = letters.find(view.name.back());
        // Adding count before the remainder keeps a step down from going below 0: from the space
        // at 0 it leads to place 65 of 66, the full stop. A letter that is not in the list counts
        // as place 0.
        const int count = static_cast<int>(letters.size()), next = (static_cast<int>(place == letters.npos ? 0 : place) + step + count) % count;
        view.name.back() = letters[next];
    } else if (pad.padRight > 0.3) {
        // A word begins with a capital and goes on in small letters.
        view.name = CleanName(view.name + (view.name.empty() || view.name.back() == ' ' ? "A" : "a"));
    } else if (pad.padLeft > 0.3) {
        DropLastLetter(view.name);
    }
    // Clearing nameBefore marks the name as really changed; from here on leaving no longer brings
    // the old one back.
    if (view.name != before) ProduceSound(game, sClick), game.keytim = 3, view.nameBefore.clear();
    // While confirms is set, the button is still held from an earlier frame. Without this the very
    // press that began the spelling would end it.
    const bool goesOn = game.optGamepad > 0 && (!ButtonPressed(game) || view.confirms) && game.cExit <= 0;
    if (goesOn) return;
    if (!view.nameBefore.empty()) view.name = std::exchange(view.nameBefore, "");  // he only looked
    view.spells = false;
    game.cExit = 0;
    game.keytim = 10;
}

/// His clothes may have it printed on them.
void WearName(GameState& game, const std::string& name) {
    CharacterRecord& person = game.characters[0];
    // This is called in each frame on the other pages; stopping here keeps the figure from being
    // dressed again every time.
    if (person.charName == name) return;
    Rename(person, name);
    game.oldCostume = -1;
}

void ShowCaret(GameState& game, const MenuBoxRecord& box) {
    constexpr int ownText = 9;
    const Lettering& name = *game.textFields[box.menuVariableID].textMessage;
    // The name is centred on its x, so it ends half its width further on: at x 160 and 80 wide,
    // the caret stands at 203.
    const double end = name.x + (name.text.empty() ? 0 : name.Width() / 2 + 3);
    DisplayText(game, game.menuTextCount + ownText, "|", end, box.menuY - 2, {.size = 18, .centred = true});
}

void ShowName(GameState& game, const EditorView& view) {
    MenuBoxRecord& box = game.menuBoxes[nameBox];
    box.menuVariable = view.name;
    if ((view.types || view.spells) && game.gotim % 10 < 5) ShowCaret(game, box);
}

}  // namespace

// Spaces inside stay: two spaces, "Al Bo" and another space give first 2, last 6 and so five
// letters. Nothing but spaces gives an empty name.
std::string WithoutMargins(const std::string& name) {
    const std::size_t first = name.find_first_not_of(' ');
    return first == name.npos ? "" : name.substr(first, name.find_last_not_of(' ') - first + 1);
}

// Falls back in turn: the name as entered, the one before the entry, the stored one of the person
// being edited.
std::string ChosenName(const GameState& game, const EditorView& view) {
    const bool hasOnlyLooked = view.spells && !view.nameBefore.empty();
    const std::string name = WithoutMargins(hasOnlyLooked ? view.nameBefore : view.name);
    if (!name.empty()) return name;
    return view.nameBefore.empty() ? game.characters[game.editChar].charName : view.nameBefore;
}

void RunNameEntry(GameState& game, EditorView& view) {
    if (game.screenPage != EditPage::Profile) {
        view.spells = false;
        Type(game, view, false);
        view.name = ChosenName(game, view);
        WearName(game, view.name);
        return;
    }
    // On a desktop the focus alone is enough to type. Elsewhere typing only goes on here once
    // Begin has started it.
    Type(game, view, game.optGamepad <= 0 && game.foc == nameBox && (OnDesktop(game) || view.types));
    const bool meant = game.optGamepad <= 0 || ButtonPressed(game);  // a nudge of the stick must not cost him his name
    const bool pressed = game.menuBoxes[nameBox].menuClicked != 0 && meant && game.menuByKeys == 0 && game.keytim <= 0 && !view.spells && !view.confirms;
    if (pressed && game.menuBoxes[nameBox].menuActive <= 0) RefuseInput(game);
    else if (pressed) Begin(game, view);
    if (view.spells) Spell(game, view);
    else if (view.types) TakeKeys(game, view);
    // Set last, because Spell and the test for a press need the state of the frame before.
    view.confirms = ButtonPressed(game);
    ShowName(game, view);
}
