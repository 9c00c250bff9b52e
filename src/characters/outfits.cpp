#include "characters/outfits.h"

#include "characters/outfits_table.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

using outfits::Choice, outfits::Dye, outfits::Dyes, outfits::For, outfits::Outfit;

const Outfit& ChooseOutfit(GameState& game, int coz, bool woman) {
    const std::span<const Outfit> all = outfits::OutfitsFor(coz);
    const For other = woman ? For::Men : For::Women;
    for (;;)  // every kind of costume has something for everybody
        if (const Outfit& outfit = all[static_cast<std::size_t>(game.random.Below(static_cast<int>(all.size())))]; outfit.wearer != other) return outfit;
}

/// The picture with the motif that the hips show, or any where there is none.
int Match(GameState& game, Choice choice, Choice hips, int motif) {
    if (motif >= choice.first && motif <= choice.last) return motif;
    const int count = choice.last - choice.first;
    return choice.first + (count == hips.last - hips.first ? motif - hips.first : game.random.Below(count + 1));
}

void PutOn(CharacterRecord& person, int coz, std::initializer_list<int> slots, int variant, Dye dye) {
    for (int slot : slots) {
        person.charLimb[coz][slot] = variant;
        person.charR[coz][slot] = dye.red;
        person.charG[coz][slot] = dye.green;
        person.charB[coz][slot] = dye.blue;
    }
}

void WearPads(GameState& game, CharacterRecord& person, int coz, bool mayBePadded, Dye dye) {
    PutOn(person, coz, {Slot::RightElbowPad, Slot::LeftElbowPad}, mayBePadded && game.random.OneIn(3), dye);
    PutOn(person, coz, {Slot::RightKneePad, Slot::LeftKneePad}, mayBePadded && game.random.OneIn(2), dye);
    PutOn(person, coz, {Slot::RightWristband, Slot::LeftWristband}, coz == CostumeKind::Wrestling && game.random.OneIn(4), dye);
}

}  // namespace

void WearOutfit(GameState& game, int character, int coz) {
    CharacterRecord& person = game.characters[character];
    const bool woman = person.charGender == Gender::Female;
    const int bareBicep = woman ? 15 : 1, bareForearm = woman ? 7 : 1;
    const Outfit& outfit = ChooseOutfit(game, coz, woman);
    const std::span<const Dyes> dyes = outfits::DyesFor(coz);
    const Dyes& dye = dyes[static_cast<std::size_t>(game.random.Below(static_cast<int>(dyes.size())))];
    const int motif = outfit.hips.first + game.random.Below(outfit.hips.last - outfit.hips.first + 1);
    const auto match = [&](Choice choice) { return Match(game, choice, outfit.hips, motif); };
    const Dye top = coz == CostumeKind::Wrestling ? dye.cloth : dye.trim;  // in the street, top and trousers differ

    PutOn(person, coz, {Slot::Hips}, motif, dye.cloth);
    PutOn(person, coz, {Slot::Body}, match(outfit.body), top);
    PutOn(person, coz, {Slot::RightThigh, Slot::LeftThigh}, match(outfit.thigh), dye.cloth);
    PutOn(person, coz, {Slot::RightFoot, Slot::LeftFoot}, match(outfit.shin), dye.cloth);
    PutOn(person, coz, {Slot::RightBicep, Slot::LeftBicep}, outfit.bicep > 0 ? outfit.bicep : bareBicep, top);
    PutOn(person, coz, {Slot::RightForearm, Slot::LeftForearm}, outfit.forearm > 0 ? outfit.forearm : bareForearm, top);
    PutOn(person, coz, {Slot::RightHand, Slot::LeftHand}, outfit.hand, dye.cloth);
    PutOn(person, coz, {Slot::Shirt, Slot::Sleeves}, 1, top);
    PutOn(person, coz, {Slot::HipsPattern, Slot::RightPattern, Slot::LeftPattern, Slot::RightShoe, Slot::LeftShoe, Slot::RightGlove, Slot::LeftGlove}, 1, dye.trim);
    PutOn(person, coz, {Slot::Hat}, outfit.hat, dye.cloth);
    WearPads(game, person, coz, outfit.pads, dye.trim);
}
