#pragma once

/// The pages of the character editor, by number; `screenPage`. Limbs have pages of their own, by the limb's number.
namespace EditPage {
enum : int {
    PickList = -1, Main = 0, Hips = 1, LeftHand = 13, BodyParts = 14,
    Profile = 21, Attributes, Gimmick, Costumes, Moves, Relationships,
    Attacks = 30, Crushes, MainMoves, SpecialMoves, GroundMoves
};
}
constexpr bool IsLimbPage(int page) { return page >= EditPage::Hips && page <= EditPage::LeftHand; }
