/*
 * Shows whom the edited character is tied to and lets the player choose somebody for a slot. A box
 * has the same number as its slot in charRelationship, so box, focus and slot are interchangeable
 * here. The choice is not made on this page: it sends the player to the character screen with
 * Request::Tie, where SelectCharacter fills the slot.
 */
#include "bodies/figure/portrait_props.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "editors/editor_pages.h"
#include "editors/page_fields.h"
#include "ui/texts.h"

namespace {

// 0 means that the slot is empty.
int ShownTie(const GameState& game) { return game.characters[0].charRelationship[game.foc]; }

void NameTies(GameState& game) {
    for (MenuBoxRecord& box : game.menuBoxes) {
        const int tie = game.characters[0].charRelationship[box.id];
        box.menuVariable = tie > 0 ? game.characters[tie].charName : "None";
    }
}

void WriteHeadings(GameState& game) {
    const struct { const char* text; double y; } headings[] = {{"In the business", 52}, {"On the show", 152}, {"In real life", 252}};
    // Counting starts behind the menu's own texts, so the headings do not take their ids.
    int id = game.menuTextCount;
    for (const auto& [text, y] : headings) DisplayText(game, ++id, text, game.menuBoxes[1].menuX, y * game.resY, {.size = 13, .colour = Ink::cream, .centred = true});
}

/// A partner comes dressed to wrestle, everybody else as he goes out.
void ShowCompanion(GameState& game) {
    PlayerRecord& companion = game.players[2];
    const int tie = ShownTie(game), costume = game.foc == Relation::Partner ? CostumeKind::Wrestling : CostumeKind::Casual;
    // An empty slot leaves the companion as he was. The comparison with body and costume keeps him
    // from being dressed anew in every frame.
    if (tie == 0 || (companion.pChar == tie && companion.pCostume == costume)) return;
    companion.pChar = tie;
    companion.pCostume = costume;
    DressAnew(game, companion, tie, costume);
    UpdatePortraitProp(game, companion.id);
}

void ChooseTie(GameState& game, int slot) {
    ProduceSound(game, sProceed);
    // The field for a place in the cast carries the relationship's slot here. The character screen
    // reads it back under Request::Tie.
    game.matchCastSlot = slot;
    // The character screen starts in the federation of the edited one.
    game.fed = game.characters[game.editChar].charFed;
    game.screenAgenda = Request::Tie;
    game.screen = Screen::CharacterSelect;
    game.go = 1;
}

}  // namespace

void RunRelationshipsPage(GameState& game) {
    // Covers the slots from Friend to RealEnemy, which are open only outside a career.
    AllowPresses(game, Relation::Friend, Relation::RealEnemy, game.gamMode == Career::None);
    NameTies(game);
    WriteHeadings(game);
    ShowCompanion(game);
    // PressedBox gives 0 when no box was pressed, and then TakesPress is not asked.
    if (const int box = PressedBox(game); box != 0 && TakesPress(game, box)) ChooseTie(game, box);
}
