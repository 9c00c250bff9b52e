/*
 * Dresses the edited person's costumes anew when the gender changes, and undoes that on the next
 * change. Snapshots from before and after the last change are kept; a slot that still equals the
 * later one gets the earlier one back, while a slot altered since is left alone.
 */
#include "editors/gender_change.h"

#include "characters/appearance.h"
#include "core/game_state.h"

namespace {

struct Wardrobe {
    ByCostume<int> charLimb;
    ByCostume<double> charR, charG, charB;
};

/// What the last change of gender did to the costumes.
struct GenderChange : ScreenMemory {
    bool made = false;
    Wardrobe before, after;
};

Wardrobe WardrobeOf(const CharacterRecord& person) { return {person.charLimb, person.charR, person.charG, person.charB}; }

/// What has been chosen since then stays.
bool IsAsDressed(const CharacterRecord& person, const Wardrobe& after, int coz, int slot) {
    return person.charLimb[coz][slot] == after.charLimb[coz][slot] && person.charR[coz][slot] == after.charR[coz][slot] &&
           person.charG[coz][slot] == after.charG[coz][slot] && person.charB[coz][slot] == after.charB[coz][slot];
}

void PutBackOn(CharacterRecord& person, const Wardrobe& before, int coz, int slot) {
    person.charLimb[coz][slot] = before.charLimb[coz][slot];
    PaintSlot(person, coz, slot, {before.charR[coz][slot], before.charG[coz][slot], before.charB[coz][slot]});
}

/// False when he has chosen another torso since.
bool Restore(CharacterRecord& person, const GenderChange& change, int coz) {
    // Has to be compared before the loop, which may put the former torso back on and so spoil the
    // comparison.
    const bool sameTorso = IsAsDressed(person, change.after, coz, Slot::Body);
    for (int slot = 1; slot <= Slot::count; ++slot)
        if (IsAsDressed(person, change.after, coz, slot)) PutBackOn(person, change.before, coz, slot);
    return sameTorso;
}

}  // namespace

void DressForGender(GameState& game) {
    auto& change = game.Own<GenderChange>();
    CharacterRecord& person = game.characters[0];
    // Taken before the loop overwrites the costumes. It may replace change.before only after the
    // loop, since Restore still reads the old snapshot there.
    const Wardrobe before = WardrobeOf(person);
    // The first change conforms every costume. The change back conforms only a costume whose torso
    // was replaced since.
    for (int coz = CostumeKind::Wrestling; coz <= CostumeKind::Referee; ++coz)
        if (!change.made || !Restore(person, change, coz)) ConformToGender(game, 0, coz);
    change.made = !change.made;
    change.before = before;
    change.after = WardrobeOf(person);
    game.oldCostume = -1;
}
