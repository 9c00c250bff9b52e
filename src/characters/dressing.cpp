/*
 * Turns the costume numbers and colours of a person into sized, tinted pictures. ApplyCostume does
 * this for one limb of a figure: it takes the scale for the present screen, stretches and tints
 * the limb, then walks the table of places to render what hangs on it. ReplaceLimb swaps the
 * limb's picture and has to be followed by ApplyCostume, as DressAnew does for all 13 limbs.
 * Portraits use the same accessory code without a figure, starting from LoadHead.
 */
#include "characters/dressing.h"

#include "bodies/anim.h"
#include "bodies/figure/pose_table.h"
#include "characters/appearance.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "editors/edit_page.h"

namespace {

/// A picture inside a limb's picture and the costume slot that it shows.
struct Place { int limb; const char* child; int slot; };
// A slot may have several places: a knee pad shows on thigh and foot, and Sleeves on both arms.
// The child names have to match the parts inside the limb pictures.
constexpr Place places[] = {
    {Slot::Hips, "Pattern", Slot::HipsPattern}, {Slot::Body, "Shirt", Slot::Shirt},
    {Slot::Head, "Hair", Slot::Hair}, {Slot::Head, "Hat", Slot::Hat}, {Slot::Head, "Beard", Slot::Beard},
    {Slot::RightThigh, "KneePad", Slot::RightKneePad}, {Slot::RightThigh, "Shorts", Slot::RightPattern},
    {Slot::RightFoot, "KneePad", Slot::RightKneePad}, {Slot::RightFoot, "Shoe", Slot::RightShoe},
    {Slot::LeftThigh, "KneePad", Slot::LeftKneePad}, {Slot::LeftThigh, "Shorts", Slot::LeftPattern},
    {Slot::LeftFoot, "KneePad", Slot::LeftKneePad}, {Slot::LeftFoot, "Shoe", Slot::LeftShoe},
    {Slot::RightBicep, "Sleeve", Slot::Sleeves}, {Slot::RightBicep, "ElbowPad", Slot::RightElbowPad},
    {Slot::RightForearm, "ElbowPad", Slot::RightElbowPad}, {Slot::RightForearm, "WristBand", Slot::RightWristband},
    {Slot::RightHand, "Glove", Slot::RightGlove},
    {Slot::LeftBicep, "Sleeve", Slot::Sleeves}, {Slot::LeftBicep, "ElbowPad", Slot::LeftElbowPad},
    {Slot::LeftForearm, "ElbowPad", Slot::LeftElbowPad}, {Slot::LeftForearm, "WristBand", Slot::LeftWristband},
    {Slot::LeftHand, "Glove", Slot::LeftGlove},
};

/// In the editor he stands as large as the screen. Giants fit under its edge and under captions, two beside the boxes.
double EditorScale(const GameState& game, int height) {
    // The caps apply before the factor. On a move page a height of 110 counts as 107 and is drawn
    // at 107 * 1.6 = 171.2 times resY; on GroundMoves the factor is 1.4. A list opened from the
    // move pages takes the height without a cap.
    constexpr int tallest = 107, tallestUnderCaption = 92;
    const bool list = game.screenPage == EditPage::PickList;
    if (list && game.listReturnPage >= EditPage::MainMoves) return height * game.resY;
    if (game.screenPage >= EditPage::MainMoves) return std::min(height, tallest) * game.resY * (game.screenPage == EditPage::GroundMoves ? 1.4 : 1.6);
    return std::min(height, list ? tallestUnderCaption : tallest) * game.resY * 2;
}

/// How large a person of a height is drawn on the present screen, in percent. Giants keep their heads on cards, and below the rules of a match.
double FigureScale(const GameState& game, int height) {
    // A height of 110 on a card becomes 104 * 0.75 = 78 times resY. Match and PoseEditor are the
    // two screens whose result leaves out resY.
    constexpr int tallestOnCard = 104, tallestUnderRules = 106;
    const double byScreen = height * game.resY;
    switch (game.screen) {
        case Screen::CharacterSelect:
        case Screen::Calendar: return std::min(height, tallestOnCard) * game.resY * 0.75;
        case Screen::Preview: return std::min(height, tallestUnderRules) * game.resY;
        case Screen::News: return byScreen * 3;
        case Screen::Match: return height;
        case Screen::Editor: return EditorScale(game, height);
        case Screen::Training:
        case Screen::Meeting:
        case Screen::Negotiations: return byScreen * game.camZoom;
        case Screen::PoseEditor: return 100;
        default: return byScreen;
    }
}

/// Who is away shows in the list of a career as a black figure.
bool IsAway(const GameState& game, int character) {
    return game.gamMode > Career::None && game.screen == Screen::CharacterSelect && game.characters[character].charVacant > 0;
}

// Back views of hair start at 200 and those of hats at 100, so hat 7 from behind is frame 107.
// Beards share the single back frame 100. Other slots keep the frame they already show.
int AccessoryFrame(int slot, int variant, bool fromBehind, int shown) {
    if (slot == Slot::Hair) return fromBehind ? 200 + variant : variant;
    if (slot == Slot::Hat) return fromBehind ? 100 + variant : variant;
    if (slot == Slot::Beard) return fromBehind ? 100 : variant;
    return shown;
}

/// The limb's own multipliers apply to what hangs on it, so they are divided out.
double Share(double own, double limbs) { return limbs > 0 ? own / limbs : own; }

/// Dark letters take the colour of their cloth, too, and on dark cloth nobody could read them. There they are pale.
void ColourName(PictureText& name, const Colour& cloth, int variant) {
    constexpr double dark = 0.45;
    constexpr int pale = 0xF0E8DC, embroidered = 9;  // on those trunks and tights the letters have the colour of the trim, and an outline
    const bool isLost = cloth.Lightness() < dark && variant != embroidered;
    name.colour = isLost ? pale : int(PictureText::asDrawn);
    // The pale letters get the inverse of the cloth's colour, which cancels it: red 0.25 gives a
    // tint of 4, and 0.25 * 4 is 1.
    name.tint = isLost ? Colour{Share(1, cloth.red), Share(1, cloth.green), Share(1, cloth.blue)} : Colour{};
}

// Ten steps of 0.1 end just below 1 in doubles, so an eleventh overshoots to about 1.1 and the cap
// keeps the alpha valid. The value belongs to the slot: a knee pad on thigh and foot advances it
// once for each limb.
void FadeIn(PlayerRecord& body, Picture& accessory, int slot) {
    if (body.pLimbAlpha[slot] < 1) body.pLimbAlpha[slot] += 0.1;
    accessory.alpha = std::min(body.pLimbAlpha[slot], 1.0);
}

/// Shows what a costume slot holds in the picture that is its place; `limb` carries it, `poseFrame` tells front or back.
void RenderAccessory(GameState& game, Picture* accessory, int slot, int character, int coz, int limb, int poseFrame, PlayerRecord* body) {
    if (!accessory) return;
    const CharacterRecord& person = game.characters[character];
    const int variant = person.charLimb[coz][slot];
    // Hair under a covering hat is hidden here but stays in the costume, so it returns when the
    // hat comes off.
    accessory->visible = variant > 0 && !(slot == Slot::Hair && HidesHair(person.charLimb[coz][Slot::Hat]));
    if (variant > 0) {
        const bool fromBehind = PoseOf(game, poseFrame)[Slot::Head].F == 1;
        accessory->frame = AccessoryFrame(slot, variant, fromBehind, accessory->frame);
        // A pad with red 0.9 on a limb with red 0.6 gets 1.5, and 0.6 * 1.5 shows the 0.9 that was
        // chosen.
        accessory->Tint(Share(person.charR[coz][slot], person.charR[coz][limb]), Share(person.charG[coz][slot], person.charG[coz][limb]),
                        Share(person.charB[coz][slot], person.charB[coz][limb]));
        if (CarriesSlogan(slot)) ColourName(accessory->Text("Slogan"), ColourOf(person, coz, slot), person.charLimb[coz][limb]);
    } else {
        accessory->frame = 1;
    }
    // Heads loaded for menus pass no body and skip the fade.
    if (game.screen == Screen::Editor && body) FadeIn(*body, *accessory, slot);
}

}  // namespace

void ApplyCostume(GameState& game, PlayerRecord& body, int limb, int character, int coz) {
    const CharacterRecord& person = game.characters[character];
    Picture& picture = *body.pLimb[limb];

    body.pScale = FigureScale(game, person.charScale[0]);
    body.pLimbScale[limb] = person.charScale[limb];
    // Both factors are percent, hence 10000. At a pScale of 80, a limb of 90 gets 0.72 across and
    // 0.8 down. For the head the axes are swapped, because its charScale entry is a height.
    const double stretched = body.pLimbScale[limb] * body.pScale / 10000;
    picture.scaleX = limb == Slot::Head ? body.pScale / 100 : stretched;
    picture.scaleY = limb == Slot::Head ? stretched : body.pScale / 100;
    body.pLimbWidth[limb] = picture.scaleX;

    picture.Tint(person.charR[coz][limb], person.charG[coz][limb], person.charB[coz][limb]);
    // Blackening the limb is enough, since its multipliers also reach what hangs on it. While a
    // new career is being set up the colours stay.
    if (IsAway(game, character) && game.screenAgenda != Request::NewCareer) picture.Tint(0, 0, 0);
    // Limb pictures differ in the parts they have, so HasPart is asked before Child. The head is
    // taken to have all of its parts.
    for (const Place& place : places)
        if (place.limb == limb && (limb == Slot::Head || picture.HasPart(place.child)))
            RenderAccessory(game, &picture.Child(place.child), place.slot, character, coz, limb, body.pAnimFrame, &body);
}

// The entity's sprite is pointed at the new picture before the assignment lets go of the old one;
// the other way round it would dangle for a moment. This counts on a moved Clip keeping its
// picture at the same address. The remembered frames become -1, as they described the old picture.
void ReplaceLimb(GameState& game, PlayerRecord& body, int limb, int variant) {
    Clip picture(game, CostumeArt(limb, variant));
    if (body.pLimb[limb]) game.unsortedEntities[body.pLimbID[limb]].sprite = &*picture;
    body.pLimb[limb] = std::move(picture);
    body.pLimbOldFrame[limb] = -1;
    if (limb == Slot::Head) body.pOldEyes = body.pOldMouth = body.pOldBlood = -1;
}

void DressAnew(GameState& game, PlayerRecord& body, int character, int coz) {
    for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb) {
        ReplaceLimb(game, body, limb, game.characters[character].charLimb[coz][limb]);
        ApplyCostume(game, body, limb, character, coz);
    }
}

// Works on character 0, the editor's copy. The first press on a slot moves the focus there, puts
// on variant 1 if nothing was worn, and restarts the fade. Having set keytim to 10, it then leaves
// at the check below, so the same press cannot take the piece off again.
void ToggleAccessory(GameState& game, int slot, int coz, PlayerRecord& body) {
    int& worn = game.characters[0].charLimb[coz][slot];
    if (game.limbFoc != slot) {
        game.limbFoc = slot;
        ProduceSound(game, sProceed);
        game.keytim = 10;
        if (worn == 0) worn = 1;
        body.pLimbAlpha[slot] = 0;
    }
    if (game.keytim > 0) return;
    ProduceSound(game, sClick);
    game.keytim = 10;
    // The variant is not remembered: 4 goes to 0, and the next press gives 1.
    worn = worn > 0 ? 0 : 1;
}

bool CarriesSlogan(int slot) { return slot == Slot::HipsPattern || slot == Slot::Shirt || slot == Slot::RightPattern || slot == Slot::LeftPattern; }

// Sitting in hips 35 or 36 is tested first and wins over a hanging top: top 40 with hips 35 gives
// 1 seated and 2 in another animation.
int FindBagginess(const GameState& game, const PlayerRecord& body) {
    const auto& worn = game.characters[body.pChar].charLimb[body.pCostume];
    const int top = worn[Slot::Body], hips = worn[Slot::Hips];
    if (body.pAnim == Anim::Seated && (hips == 35 || hips == 36)) return 1;
    const bool hangs = top == 26 || top == 27 || (top >= 36 && top <= 47) || (top >= 84 && top <= 88);
    return hangs ? 2 : 0;
}

Clip LoadHead(GameState& game, int character, int coz) {
    constexpr int face = 2, restingMouth = 5, frontPose = 1;
    const CharacterRecord& person = game.characters[character];
    Clip head(game, CostumeArt(Slot::Head, person.charLimb[coz][Slot::Head]), face);
    // Demeanours run against the frames: Angry 1 shows frame 4, Neutral 3, Docile 2.
    head->Child("Eyebrows").frame = 5 - person.charEyes;
    head->Child("Mouth").frame = restingMouth;
    head->Child("Blood").visible = false;
    head->Tint(ColourOf(person, coz, Slot::Head));
    for (const Place& place : places)
        if (place.limb == Slot::Head) RenderAccessory(game, &head->Child(place.child), place.slot, character, coz, Slot::Head, frontPose, nullptr);
    return head;
}

// Body height plays no part, so menu heads differ in size by the head's own percentage alone. At
// 95 percent on the Feed screen, scaleX is 1.25 and scaleY 1.1875, each times resY. A negative dir
// mirrors the head, and adding the camera position makes x and y relative to the view.
Clip MakePortrait(GameState& game, int character, int coz, double x, double y, int dir) {
    const double zoom = game.screen == Screen::Feed ? 1.25 : game.screen == Screen::CardSelect ? 1.5 : 1;
    Clip head = LoadHead(game, character, coz);
    head->scaleX = (dir < 0 ? -game.resY : game.resY) * zoom;  // a wide screen makes no wide heads
    head->scaleY = game.characters[character].charScale[Slot::Head] / 100.0 * game.resY * zoom;
    head->MoveTo(game.camX + x, game.camY + y);
    if (IsAway(game, character)) head->Tint(0, 0, 0);
    return head;
}

void LoadPortrait(GameState& game, int id, int character, int coz, double x, double y, int dir) {
    game.menuPortrait[id] = MakePortrait(game, character, coz, x, y, dir);
}
