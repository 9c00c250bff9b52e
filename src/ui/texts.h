#pragma once
#include "stage/text_field.h"

#include <string>
#include <string_view>
#include <vector>

struct GameState;

/// Beside white: what wants to be noticed, and what only explains.
namespace Ink { constexpr int amber = 0xFFAD19, cream = 0xFFF1CF; }

struct TextStyle {
    int size = 20;  ///< design units
    int colour = 0xFFFFFF;
    bool centred = false;
    Font font = Font::Comic;
    int transparency = 100;  ///< opacity in percent
    int outline = 0;         ///< colour of the shadow; none when it is the colour of the text
    bool framed = false;     ///< its shadow surrounds the letters: for texts over the moving picture of a match
    double room = 0;         ///< stage pixels; a wider text is drawn smaller. 0: as wide as it comes
};

void LoadTextFields(GameState&, int newTextFields);  ///< a new pool of pairs 0..newTextFields; 0 leaves none
void ResetText(GameState&);                          ///< hides every text, at the start of a frame
/// The size, up to the wanted one, at which even the longest has that room on one line: rows of one list look alike. Design units.
double SizeForAll(GameState&, const std::vector<std::string>& rows, double wanted, double room);
/// Shows a text for this frame. x and y are stage pixels (design units times resX and resY), y the middle of the line:
///     DisplayText(game, game.menuTextCount + 1, "Are you sure?", 300 * game.resX, 60 * game.resY, {.size = 30, .centred = true});
void DisplayText(GameState&, int id, std::string_view script, double textX, double textY, const TextStyle& = {});
/// The same for several lines, each with a pair of its own from `id` on and so far below the last one.
void DisplayLines(GameState&, int id, std::string_view lines, double textX, double textY, double apart, const TextStyle&);
