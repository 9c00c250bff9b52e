/*
 * Puts together a random outfit whose parts belong together. WearOutfit draws one row of the
 * outfit table and one pair of dyes, then a motif from the range of the hips. Match carries that
 * motif to body, thighs and shins, so the hips must be drawn first. Pads and wristbands are left
 * to chance at the end.
 */
#include "characters/outfits.h"

#include "characters/appearance.h"
#include "characters/outfits_table.h"
#include "core/game_state.h"

namespace {

using outfits::Choice, outfits::Dyes, outfits::For, outfits::Outfit;

// Draws again until the row is not kept for the other sex, so the rows that fit are equally
// likely. The loop ends only if the table has such a row.
const Outfit& ChooseOutfit(GameState& game, int coz, bool woman) {
    const std::span<const Outfit> all = outfits::OutfitsFor(coz);
    const For other = woman ? For::Men : For::Women;
    for (;;)  // every kind of costume has something for everybody
        if (const Outfit& outfit = all[game.random.Below(static_cast<int>(all.size()))]; outfit.wearer != other) return outfit;
}

/// The picture with the motif that the hips show, or any where there is none.
int Match(GameState& game, Choice choice, Choice hips, int motif) {
    // Equal ranges keep the distance from their first picture: hips 11 to 16 with motif 13 give
    // body 68 out of 66 to 71. Unequal ones are left to chance: hips 4 to 17 with motif 9 draw a
    // body from 1 to 5.
    if (motif >= choice.first && motif <= choice.last) return motif;
    const int count = choice.last - choice.first;
    return choice.first + (count == hips.last - hips.first ? motif - hips.first : game.random.Below(count + 1));
}

// One roll serves both sides, so pads come in pairs. Success is passed on as picture 1, failure as
// picture 0.
void WearPads(GameState& game, CharacterRecord& person, int coz, bool mayBePadded, const Colour& dye) {
    DressSlots(person, coz, {Slot::RightElbowPad, Slot::LeftElbowPad}, mayBePadded && game.random.OneIn(3), dye);
    DressSlots(person, coz, {Slot::RightKneePad, Slot::LeftKneePad}, mayBePadded && game.random.OneIn(2), dye);
    DressSlots(person, coz, {Slot::RightWristband, Slot::LeftWristband}, coz == CostumeKind::Wrestling && game.random.OneIn(4), dye);
}

}  // namespace

void WearOutfit(GameState& game, int character, int coz) {
    CharacterRecord& person = game.characters[character];
    const bool woman = person.charGender == Gender::Female;
    // Stand in where the table has 0 for an arm.
    const int bareBicep = woman ? 15 : 1, bareForearm = woman ? 7 : 1;
    const Outfit& outfit = ChooseOutfit(game, coz, woman);
    const std::span<const Dyes> dyes = outfits::DyesFor(coz);
    const Dyes& dye = dyes[game.random.Below(static_cast<int>(dyes.size()))];
    const int motif = outfit.hips.first + game.random.Below(outfit.hips.last - outfit.hips.first + 1);
    const auto match = [&](Choice choice) { return Match(game, choice, outfit.hips, motif); };
    const Colour top = coz == CostumeKind::Wrestling ? dye.cloth : dye.trim;  // in the street, top and trousers differ

    DressSlots(person, coz, {Slot::Hips}, motif, dye.cloth);
    DressSlots(person, coz, {Slot::Body}, match(outfit.body), top);
    DressSlots(person, coz, {Slot::RightThigh, Slot::LeftThigh}, match(outfit.thigh), dye.cloth);
    DressSlots(person, coz, {Slot::RightFoot, Slot::LeftFoot}, match(outfit.shin), dye.cloth);
    DressSlots(person, coz, {Slot::RightBicep, Slot::LeftBicep}, outfit.bicep > 0 ? outfit.bicep : bareBicep, top);
    DressSlots(person, coz, {Slot::RightForearm, Slot::LeftForearm}, outfit.forearm > 0 ? outfit.forearm : bareForearm, top);
    DressSlots(person, coz, {Slot::RightHand, Slot::LeftHand}, outfit.hand, dye.cloth);
    DressSlots(person, coz, {Slot::Shirt, Slot::Sleeves}, 1, top);
    DressSlots(person, coz, {Slot::HipsPattern, Slot::RightPattern, Slot::LeftPattern, Slot::RightShoe, Slot::LeftShoe, Slot::RightGlove, Slot::LeftGlove}, 1, dye.trim);
    DressSlots(person, coz, {Slot::Hat}, outfit.hat, dye.cloth);
    WearPads(game, person, coz, outfit.pads, dye.trim);
}
