#pragma once
#include <span>

struct GameState;

/// One box as a screen describes it, in the design space of 600 x 400.
struct BoxRow {
    int menuType;  ///< a BoxType
    double x, y;
    const char* title;
};

/// Replaces the boxes of the screen by these; no rows leave none. The text pool comes after it:
///     LoadMenuBoxes(game, boxes);
///     LoadTextFields(game, game.menuTextCount + 10);
void LoadMenuBoxes(GameState&, std::span<const BoxRow> rows);
void ChangeMenu(GameState&);  ///< boxes and texts of the present page of the title screen or the editor

void NavigateMenu(GameState&);  ///< at the start of a frame while a controller is in use: moves the focus
void MenuCycle(GameState&);     ///< near the end of a frame: notes presses for the next one and draws the boxes

/// The box pressed in the last frame, 0 for none.
int PressedBox(const GameState&);

enum class AtEnds { Stop, Wrap };
struct BrowseRange {
    double increment = 1;
    int delay = 10;  ///< frames until a held press steps again
    double min = 0, max = 1;
    AtEnds atEnds = AtEnds::Wrap;
};
/// The setting after this frame's press on its box, which shows it. Screens call it every frame:
///     game.optLevel = Whole(BrowseOption(game, 2, game.optLevel, {1, 5, 0, 5}));
///     game.menuBoxes[2].menuVariable = textLevel[game.optLevel];
double BrowseOption(GameState&, int box, double startValue, const BrowseRange&);
