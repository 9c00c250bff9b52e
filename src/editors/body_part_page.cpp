/*
 * Runs the page of one limb, whose number is the page number itself. Each frame it settles which
 * boxes may be pressed, then takes presses for the picture, the width, the cloth, the accessories
 * and the copy button. Changes go into record 0 for the costume the figure wears, and player 1
 * shows them. limbFoc says which slot the colours belong to, and keytim holds back the next press.
 * The head leaves halfway for a page of its own.
 */
#include "characters/appearance.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "editors/head_page.h"
#include "editors/page_fields.h"
#include "ui/menus.h"
#include "ui/texts.h"

namespace {

// What the later boxes hold depends on the limb. Thighs and upper arms have cloth in Third and a
// pad in Fourth, while forearms have no cloth and keep their wristband in Third.
enum Boxes { PictureOf = 1, Size, Third, Fourth, Fifth };

CharacterRecord& Edited(GameState& game) { return game.characters[0]; }
PlayerRecord& Figure(GameState& game) { return game.players[1]; }
int Costume(const GameState& game) { return game.players[1].pCostume; }

// Limbs have different numbers of boxes, so the count is asked first: reading a box beyond the
// table would stop the program.
bool Presses(const GameState& game, int box) { return game.menuBoxes.Count() >= box && game.menuBoxes[box].menuClicked != 0; }

// ---- The picture ----

bool Suits(const GameState& game, int limb) {
    const bool matters = limb == Slot::Body || limb == Slot::Head;
    return !matters || (GenderCompatible(game, 0, Costume(game), limb) && AgeCompatible(game, 0, Costume(game), limb));
}

/// On to the next that suits him; all the way round he keeps what he has.
void StepPicture(GameState& game, int limb, int step) {
    int& worn = Edited(game).charLimb[Costume(game)][limb];
    const int before = worn, count = CostumeVariants(limb);
    // The picture goes round within 1..count; adding count keeps the remainder from going negative
    // on a step back. With 10 pictures, a step of -1 from 1 gives 1 + (0 - 1 + 10) % 10 = 10, and
    // a step of 1 from 10 gives 1 + 20 % 10 = 1.
    do worn = 1 + (worn - 1 + step + count) % count;
    while (worn != before && !Suits(game, limb));
    if (worn != before) ReplaceLimb(game, Figure(game), limb, worn);
}

void TakePicturePress(GameState& game, int limb) {
    const MenuBoxRecord& box = game.menuBoxes[PictureOf];
    // The wait is tested before the refusal, so a held press on a closed box does not sound the
    // block in every frame: RefuseInput itself sets keytim.
    if (box.menuClicked == 0 || game.keytim > 0) return;
    if (box.menuActive <= 0) return RefuseInput(game);
    ProduceSound(game, sClick);
    game.keytim = 2;
    game.limbFoc = limb;
    // The sign of menuClicked is the direction, so it serves as the step.
    StepPicture(game, limb, box.menuClicked);
}

void BrowsePicture(GameState& game, int limb) {
    TakePicturePress(game, limb);
    game.menuBoxes[PictureOf].menuVariable = CountWords(Edited(game).charLimb[Costume(game)][limb], CostumeVariants(limb));
}

// ---- The width ----

/// What grows with it, so that nobody looks put together from several people.
std::span<const int> Followers(int limb) {
    // The numbers are limb slots, 4 to 7 for the legs and 8 to 13 for the arms. The arrays are
    // static because the returned span only points at them. A list may contain the limb itself,
    // which just gets its own width again.
    static constexpr int legs[] = {4, 5, 6, 7}, arms[] = {8, 9, 10, 11, 12, 13}, leftFoot[] = {7}, rightFoot[] = {5}, fromRight[] = {12, 10, 13}, fromLeft[] = {9, 13, 10},
                         leftHand[] = {13}, rightHand[] = {10};
    switch (limb) {
        case Slot::Hips: case Slot::RightThigh: case Slot::LeftThigh: return legs;
        case Slot::Body: case Slot::RightBicep: case Slot::LeftBicep: return arms;
        case Slot::RightFoot: return leftFoot;
        case Slot::LeftFoot: return rightFoot;
        case Slot::RightForearm: return fromRight;
        case Slot::LeftForearm: return fromLeft;
        case Slot::RightHand: return leftHand;
        case Slot::LeftHand: return rightHand;
        default: return {};
    }
}

BrowseRange Widths(int limb) {
    // The head may go from 90 to 110, slots from RightBicep on from 60 to 150, and the others from
    // 70 to 150.
    const double min = limb == Slot::Head ? 90 : limb >= Slot::RightBicep ? 60 : 70, max = limb == Slot::Head ? 110 : 150;
    return {1, 1, min, max, AtEnds::Stop};
}

void BrowseWidth(GameState& game, int limb) {
    auto& widths = Edited(game).charScale;
    const int before = widths[limb];
    widths[limb] = Whole(BrowseOption(game, Size, before, Widths(limb)));
    game.menuBoxes[Size].menuVariable = std::to_string(widths[limb]) + "%";
    // Followers are touched only by a real change. Without this return, merely opening the page
    // would overwrite widths that were set limb by limb. Once the hips go from 100 to 101, both
    // thighs and feet become 101, whatever they were before.
    if (widths[limb] == before) return;
    for (int follower : Followers(limb)) widths[follower] = widths[limb];
}

/// A press on the limb's own boxes takes the colours back to it first.
void RegainColour(GameState& game, int limb) {
    // This runs before BrowsePicture, and the keytim set here makes TakePicturePress wait. The
    // first press therefore just brings the colours back, and a later one changes the picture.
    for (int box : {PictureOf, Size}) {
        if (!Presses(game, box) || game.menuBoxes[box].menuActive <= 0 || game.limbFoc == limb) continue;
        game.limbFoc = limb;
        if (game.keytim > 0) continue;
        ProduceSound(game, sProceed);
        game.keytim = 10;
    }
}

// ---- What lies on it ----

/// Part of a limb's picture that has a colour of its own.
struct ClothPart {
    // limb is the page it appears on, slot the place its colour is kept, and part the name by
    // which the limb's picture is asked whether it has such a piece.
    int limb, slot;
    const char* part;
};
// Both upper arms name the same slot, Sleeves, so the sleeves share one colour.
constexpr ClothPart clothParts[] = {
    {Slot::Hips, Slot::HipsPattern, "Pattern"}, {Slot::Body, Slot::Shirt, "Shirt"}, {Slot::RightThigh, Slot::RightPattern, "Shorts"}, {Slot::LeftThigh, Slot::LeftPattern, "Shorts"},
    {Slot::RightFoot, Slot::RightShoe, "Shoe"}, {Slot::LeftFoot, Slot::LeftShoe, "Shoe"}, {Slot::RightBicep, Slot::Sleeves, "Sleeve"}, {Slot::LeftBicep, Slot::Sleeves, "Sleeve"},
    {Slot::RightHand, Slot::RightGlove, "Glove"}, {Slot::LeftHand, Slot::LeftGlove, "Glove"}};

void ChooseCloth(GameState& game, int limb, const ClothPart& cloth) {
    const bool isThere = Figure(game).pLimb[limb]->HasPart(cloth.part);
    AllowPresses(game, Third, Third, isThere);
    // A press on cloth that already has the colours does nothing, not even a sound.
    if (!Presses(game, Third) || game.keytim > 0 || game.limbFoc == cloth.slot) return;
    if (!isThere) return RefuseInput(game);
    game.limbFoc = cloth.slot;
    ProduceSound(game, sProceed);
    game.keytim = 10;
    // Choosing cloth that can carry a slogan writes the name held by the editor on it. The limb is
    // then put on again with its picture number unchanged, after the slogan is stored.
    if (!CarriesSlogan(cloth.slot)) return;
    Edited(game).charSlogan = game.Own<EditorView>().name;
    ReplaceLimb(game, Figure(game), limb, Edited(game).charLimb[Costume(game)][limb]);
}

// ---- Pads and bands ----

struct Accessory {
    int limb, box, slot;
};
constexpr Accessory accessories[] = {
    {Slot::RightThigh, Fourth, Slot::RightKneePad}, {Slot::LeftThigh, Fourth, Slot::LeftKneePad}, {Slot::RightBicep, Fourth, Slot::RightElbowPad},
    {Slot::LeftBicep, Fourth, Slot::LeftElbowPad}, {Slot::RightForearm, Third, Slot::RightWristband}, {Slot::LeftForearm, Third, Slot::LeftWristband}};

/// Some sleeves end in a band.
bool EndsInBand(int limb, int picture) { return picture == 8 || picture == 9 || picture == 11 || (limb == Slot::RightForearm && (picture == 12 || picture == 13)); }

/// A dark button could be a closed one.
void OfferAccessory(GameState& game, const MenuBoxRecord& box) {
    constexpr int ownText = 8, green = 0x7DFF9A;
    DisplayText(game, game.menuTextCount + ownText, "+", box.menuX - 76 * game.resX, box.menuY - 2, {.size = 28, .colour = green, .centred = true});
}

void WearAccessory(GameState& game, const Accessory& accessory) {
    auto& worn = Edited(game).charLimb[Costume(game)];
    const bool forearm = accessory.limb == Slot::RightForearm || accessory.limb == Slot::LeftForearm;
    // This is done in each frame and ahead of the press. Whatever a press makes of the band, the
    // next frame sets it to 1 again for as long as the sleeve's picture ends in one.
    if (forearm && EndsInBand(accessory.limb, worn[accessory.limb])) worn[accessory.slot] = 1;
    if (Presses(game, accessory.box)) ToggleAccessory(game, accessory.slot, Costume(game), Figure(game));
    // Here a dark button means not worn rather than closed. The press above does not look at
    // menuActive, so it can put the accessory on again.
    AllowPresses(game, accessory.box, accessory.box, worn[accessory.slot] > 0);
    if (worn[accessory.slot] == 0) OfferAccessory(game, game.menuBoxes[accessory.box]);
}

// ---- Copying ----

int OtherSide(int limb) {
    // The position in the list is the slot number, so the order must follow the slots: 4, the
    // right thigh, gives the left thigh. Slots below 4 have no other side; RunCopy and the head's
    // early exit keep them away.
    constexpr int others[] = {0, 0, 0, 0, Slot::LeftThigh, Slot::LeftFoot, Slot::RightThigh, Slot::RightFoot, Slot::LeftBicep, Slot::LeftForearm, Slot::LeftHand, Slot::RightBicep, Slot::RightForearm, Slot::RightHand};
    return others[limb];
}

void CopyToOther(GameState& game, int limb) {
    // The table names right limbs, yet serves both directions. On the right foot's page the right
    // shoe goes to the left; on the left foot's page other is the right foot, so the left shoe
    // goes to the right. A thigh matches two rows, its pad and its pattern, so the loop must not
    // stop at the first.
    constexpr struct { int limb, right, left; } own[] = {
        {Slot::RightThigh, Slot::RightKneePad, Slot::LeftKneePad}, {Slot::RightThigh, Slot::RightPattern, Slot::LeftPattern}, {Slot::RightFoot, Slot::RightShoe, Slot::LeftShoe},
        {Slot::RightBicep, Slot::RightElbowPad, Slot::LeftElbowPad}, {Slot::RightForearm, Slot::RightWristband, Slot::LeftWristband}, {Slot::RightHand, Slot::RightGlove, Slot::LeftGlove}};
    const int other = OtherSide(limb), costume = Costume(game);
    CopyLimb(game, 0, costume, limb, costume, other, 1);
    for (const auto& [right, rightSlot, leftSlot] : own) {
        if (limb == right) CopyLimb(game, 0, costume, rightSlot, costume, leftSlot, 1);
        if (other == right) CopyLimb(game, 0, costume, leftSlot, costume, rightSlot, 1);
    }
}

void ColourLegs(GameState& game) {
    for (int leg = Slot::RightThigh; leg <= Slot::LeftFoot; ++leg) CopyColour(game, 0, Costume(game), Slot::Hips, leg);
    for (int pattern : {Slot::RightPattern, Slot::LeftPattern}) CopyColour(game, 0, Costume(game), Slot::HipsPattern, pattern);
}

void ColourSkin(GameState& game) {
    const auto& worn = Edited(game).charLimb[Costume(game)];
    // The body gives its colour to bare limbs only: where FindFlesh finds nothing in the worn
    // picture, the limb keeps its own. The head is left out as well.
    for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb)
        if (limb != Slot::Head && limb != Slot::Body && FindFlesh(limb, worn[limb])) CopyColour(game, 0, Costume(game), Slot::Body, limb);
}

void RunCopy(GameState& game, int limb) {
    // The copy button is the last box, wherever the number of boxes puts it. Hips and body have no
    // other side and spread their colours instead.
    const int box = game.menuBoxes.Count();
    if (!Presses(game, box) || game.keytim > 0) return;
    ProduceSound(game, sSwing);
    game.keytim = 10;
    if (limb == Slot::Hips) ColourLegs(game);
    else if (limb == Slot::Body) ColourSkin(game);
    else CopyToOther(game, limb);
}

}  // namespace

void RunBodyPartPage(GameState& game) {
    const int limb = game.screenPage;
    const bool free = !InCareerUnderWay(game);  // what he was born with stays
    AllowPresses(game, PictureOf, PictureOf, free || limb != Slot::Head);
    AllowPresses(game, Size, Size, free);
    RegainColour(game, limb);
    BrowsePicture(game, limb);
    BrowseWidth(game, limb);
    // The head has no cloth, accessory or opposite limb in the tables here, so nothing below
    // applies to it.
    if (limb == Slot::Head) return RunHeadPage(game);
    for (const ClothPart& cloth : clothParts)
        if (cloth.limb == limb) ChooseCloth(game, limb, cloth);
    for (const Accessory& accessory : accessories)
        if (accessory.limb == limb) WearAccessory(game, accessory);
    RunCopy(game, limb);
}
