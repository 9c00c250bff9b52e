#pragma once
#include <span>
#include <string_view>

struct GameState;
struct MenuBoxRecord;

/// One box as a screen describes it, in the design space of 600 x 400.
struct BoxRow {
    int menuType;  ///< a BoxType
    double x, y;
    std::string_view title;
};

/// Replaces the boxes of the screen by these; no rows leave none. The text pool comes after it:
///     LoadMenuBoxes(game, boxes);
///     LoadTextFields(game, game.menuTextCount + 10);
void LoadMenuBoxes(GameState&, std::span<const BoxRow> rows);

/// Once near the end of a frame: notes presses for the next one and draws the boxes.
void MenuCycle(GameState&);

/// What the mouse points at shines faintly, for this frame: side 1 its right half, -1 its left one.
void ShineAt(const MenuBoxRecord&, int side, double strength);

void ShowBox(GameState&, int box, bool shown);  ///< a box that is not shown takes no presses

/// A closed box says why when it is pressed: in two or three words, in place of its value.
void OpenBox(GameState&, int box, bool open, std::string_view whyNot);

/// The box pressed in the last frame, 0 for none.
int PressedBox(const GameState&);
/// Whether a press on the box may act now. A press on an inactive one is answered with the block sound.
bool TakesPress(GameState&, int box);

enum class AtEnds { Stop, Wrap };
struct BrowseRange {
    double increment = 1;
    int delay = 10;  ///< frames until a held press steps again
    double min = 0, max = 1;
    AtEnds atEnds = AtEnds::Wrap;
};
/// The setting after this frame's press on its box, which shows it. Screens call it every frame:
///     game.optLevel = Whole(BrowseOption(game, 2, game.optLevel, {1, 5, 0, 5}));
///     game.menuBoxes[2].menuVariable = game.textLevel[game.optLevel];
double BrowseOption(GameState&, int box, double startValue, const BrowseRange&);
