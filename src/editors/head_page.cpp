/*
 * Steps through hair, beard and hat of the edited person and carries the head over to his other
 * costumes. The costume now worn is changed first, and only then copied, so the others take over
 * this frame's values. What is copied depends on the part, the box pressed and the order of the
 * costumes.
 */
#include "editors/head_page.h"

#include "characters/appearance.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "editors/page_fields.h"
#include "ui/menus.h"

namespace {

/// What grows or sits on a head.
struct HeadPart {
    int box, slot;
    const char* part;
    int repeat;  ///< frames between the steps of a held press
};
constexpr int faceBox = 1, hairBox = 3, beardBox = 4, hatBox = 5;
constexpr HeadPart headParts[] = {{hairBox, Slot::Hair, "Hair", 1}, {beardBox, Slot::Beard, "Beard", 2}, {hatBox, Slot::Hat, "Hat", 2}};

bool Presses(const GameState& game, int box) { return game.menuBoxes[box].menuClicked != 0; }

// Besides the rule for beards, the model of the head itself must have the part.
bool MayWear(const GameState& game, const HeadPart& part) {
    const CharacterRecord& person = game.characters[0];
    const bool beardless = part.slot == Slot::Beard && person.charGender == Gender::Female;
    return !beardless && game.players[1].pLimb[Slot::Head]->HasPart(part.part);
}

// A press on a part also makes it the one whose colour is edited. It needs the box to be active,
// so AllowPresses has to come first.
void TakeColour(GameState& game, const HeadPart& part) {
    if (!Presses(game, part.box) || game.limbFoc == part.slot || game.keytim > 0 || game.menuBoxes[part.box].menuActive <= 0) return;
    game.limbFoc = part.slot;
    ProduceSound(game, sProceed);
    game.keytim = 10;
}

// A beard that may not be worn is set to 0. Hair and hat keep their number and merely read None,
// so they are back as soon as a head with that part is chosen.
void BrowsePart(GameState& game, const HeadPart& part) {
    int& worn = game.characters[0].charLimb[game.players[1].pCostume][part.slot];
    const int count = CostumeVariants(part.slot);
    const bool may = MayWear(game, part);
    AllowPresses(game, part.box, part.box, may);
    if (!may && part.slot == Slot::Beard) worn = 0;
    TakeColour(game, part);
    worn = Whole(BrowseOption(game, part.box, worn, {1, part.repeat, 0, double(count)}));
    game.menuBoxes[part.box].menuVariable = worn > 0 && may ? std::to_string(worn) + " / " + std::to_string(count) : "None";
}

// ---- One head for three costumes ----

void ShareColour(CharacterRecord& person, int from, int to, int slot) { PaintSlot(person, to, slot, ColourOf(person, from, slot)); }

bool PaintsHat(const GameState& game) {
    return game.limbFoc == Slot::Hat && (game.menuSliderClicked[1] + game.menuSliderClicked[2] + game.menuSliderClicked[3]) > 0;
}

// Face and beard go to every other costume, hair only out of the wrestling costume, and a hat only
// to costumes that come later in the order. The colours of head, hair and beard are copied in each
// frame, without any press; that of the hat only while one of its sliders is held.
void ShareHead(GameState& game, int to) {
    CharacterRecord& person = game.characters[0];
    const int from = game.players[1].pCostume;
    const auto share = [&](int slot) { person.charLimb[to][slot] = person.charLimb[from][slot]; };
    if (Presses(game, faceBox)) share(Slot::Head);
    if (Presses(game, hairBox) && from == CostumeKind::Wrestling) share(Slot::Hair);
    if (Presses(game, beardBox)) share(Slot::Beard);
    if (Presses(game, hatBox) && to > from) share(Slot::Hat);
    for (int slot : {Slot::Head, Slot::Hair, Slot::Beard}) ShareColour(person, from, to, slot);
    if (to > from && PaintsHat(game)) ShareColour(person, from, to, Slot::Hat);
}

}  // namespace

void RunHeadPage(GameState& game) {
    for (const HeadPart& part : headParts) BrowsePart(game, part);
    const int edited = game.players[1].pCostume;
    // Comes before the sharing, because the copies are taken from this costume.
    if (Presses(game, faceBox)) ConsistentSkin(game, 0, edited);
    for (int costume = CostumeKind::Wrestling; costume <= CostumeKind::Referee; ++costume)
        if (costume != edited) ShareHead(game, costume);
}
