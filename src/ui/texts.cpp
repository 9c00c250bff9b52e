/*
 * Shows texts for one frame at a time out of a pool of paired fields, a shadow and the message
 * over it. LoadTextFields has to build the pool before DisplayText has anything to write to;
 * ResetText then hides the pairs and DisplayText makes a single one visible again. DisplayLines
 * hands DisplayText one line per id, while SizeForAll measures rows beforehand on a field of its
 * own, outside the pool.
 */
#include "ui/texts.h"

#include <algorithm>

#include "core/game_state.h"
#include "core/helpers.h"

namespace {

void Write(const TextField& field, std::string_view script, const TextStyle& style, double size, double x, double y) {
    field->text = script;
    field->font = style.font;
    field->size = size;
    field->outline = -1;
    field->align = style.centred ? Align::Centre : Align::Left;
    field->x = x;
    field->y = y;
    field->alpha = style.transparency / 100.0;
    field->visible = true;
    // The width depends on text, font and size, so it is measured after these are set: 300 wide in
    // a room of 200 shrinks to two thirds.
    if (const double width = style.room > 0 ? field->Width() : 0; width > style.room) field->size *= style.room / width;
    field.ToTop();
}

}  // namespace

void LoadTextFields(GameState& game, int newTextFields) {
    game.textFields = Table<TextPair>(newTextFields);
    for (int id = 0; newTextFields > 0 && id <= newTextFields; ++id) {
        TextPair& pair = game.textFields[id];
        for (TextField* field : {&pair.textOutline, &pair.textMessage}) {
            *field = TextField(game);
            (*field)->visible = false;
        }
    }
}

void ResetText(GameState& game) {
    for (int id = 0; game.textFields.Count() > 0 && id <= game.textFields.Count(); ++id) {
        game.textFields[id].textOutline->visible = false;
        game.textFields[id].textMessage->visible = false;
    }
}

double SizeForAll(GameState& game, const std::vector<std::string>& rows, double wanted, double room) {
    const TextField row(game);
    const double scale = std::min(game.resX, game.resY);
    double size = wanted;
    row->size = wanted * scale;
    for (const std::string& words : rows) {
        row->text = words;
        // With wanted 20 and resX 1, a row 400 wide in a room of 300 gives 15. The lower bound of
        // 1 keeps an empty row from dividing by zero.
        size = std::min(size, wanted * room * game.resX / std::max(row->Width(), 1.0));
    }
    return size;
}

void DisplayText(GameState& game, int id, std::string_view script, double textX, double textY, const TextStyle& style) {
    if (game.textFields.Count() == 0 || id < 0 || id > game.textFields.Count()) return;
    const TextPair& pair = game.textFields[id];
    constexpr double roomInBoxes = 1.2;  // on a very wide screen the boxes grow no higher
    // At resX 2 and resY 1 the factor is 1.2, so size 20 becomes 24 and not 40.
    const int size = Rounded(style.size * std::min(game.resX, roomInBoxes * game.resY)), x = Whole(textX), y = Whole(textY);
    if (game.optOutline > 0 && style.outline != style.colour) {
        const int shift = size >= 30 * game.resX ? 3 : 1;
        Write(pair.textOutline, script, style, size, x + shift, y + shift);
        pair.textOutline->colour = style.outline;
        if (style.framed) pair.textOutline->outline = style.outline;
    }
    // Written after the shadow, because Write brings its field to the top and the message must
    // cover it.
    Write(pair.textMessage, script, style, size, x, y);
    pair.textMessage->colour = style.colour;
}

void DisplayLines(GameState& game, int id, std::string_view lines, double textX, double textY, double apart, const TextStyle& style) {
    for (; !lines.empty(); ++id, textY += apart) {
        // Without a further line break `find` gives npos, which the minimum turns into the rest of
        // the text. An empty line in between still uses up an id and a step down.
        const std::size_t end = std::min(lines.find('\n'), lines.size());
        DisplayText(game, id, lines.substr(0, end), textX, textY, style);
        lines.remove_prefix(std::min(end + 1, lines.size()));
    }
}
