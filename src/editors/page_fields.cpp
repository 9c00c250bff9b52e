/*
 * Lets a table describe the boxes of an editor page, and holds the locks and captions that such
 * pages share.
 */
#include "editors/page_fields.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "editors/editor_pages.h"

void BrowseFields(GameState& game, std::span<const PageField> fields) {
    for (const PageField& field : fields) {
        // A reference into character 0, the working copy, so the new value is stored at once and
        // the words below already describe it.
        int& value = field.of(game.characters[0]);
        value = Whole(BrowseOption(game, field.box, value, field.range));
        game.menuBoxes[field.box].menuVariable = field.words(game, value);
    }
}

std::string CountWords(int value, int last) { return value == 0 ? "None" : std::to_string(value) + " / " + std::to_string(last); }

// The block is read from the person's own record, not from the working copy in character 0.
bool IsLocked(const GameState& game, int lock) { return InCareerUnderWay(game) && game.characters[game.editChar].charEditBlock == lock; }

void AllowPresses(GameState& game, int firstBox, int lastBox, bool allowed) {
    for (int box = firstBox; box <= lastBox; ++box) game.menuBoxes[box].menuActive = allowed ? 1 : 0;
}
