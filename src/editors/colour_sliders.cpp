/*
 * Three sliders, for red, green and blue, set the colour of the body part in limbFoc, in the
 * costume that figure 1 wears, straight in the working copy. HangSliders has to run first, because
 * it makes the pictures that RunSliders uses. In a frame RunSliders goes through fading, moving,
 * spreading and showing, so the number on a slider already includes that frame's change. A pressed
 * flag for each slider lasts from frame to frame and keeps the sound to one per movement.
 */
#include "characters/appearance.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "ui/controls/controllers.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int red = 1, blue = 3, margin = 15, least = 5, most = 200;
constexpr double halfWidth = 140, inset = 35;
constexpr int labels[] = {0, 0xFFB0A8, 0xA8FFB4, 0xB4CCFF}, inFocus = 0xFFFF00;

ListFrom1<double, Slot::count>& Share(CharacterRecord& person, int colour, int costume) {
    return (colour == red ? person.charR : colour == blue ? person.charB : person.charG)[costume];
}
double& Shade(GameState& game, int colour) { return Share(game.characters[0], colour, game.players[1].pCostume)[game.limbFoc]; }

double Left(const GameState& game, const Picture& slider) { return slider.x - halfWidth * game.resX; }
double Width(const GameState& game) { return 2 * halfWidth * game.resX; }

void MarkPressed(GameState& game, int colour) {
    // The flag stays 1 while the changes go on, so the sound comes with the first of them only;
    // RunSliders clears it in the first frame without a change.
    if (game.menuSliderClicked[colour] == 0) ProduceSound(game, sBrowse);
    game.menuSliderClicked[colour] = 1;
}

// ---- Moving them ----

/// The slider on which a finger came down goes with it, however it strays.
bool IsHeld(const GameState& game, const Picture& slider) {
    const double x = game.cMouseSX - Left(game, slider);
    return game.cClick > 0 && Reached(game.cMouseSY, slider.y, Whole(margin * game.resY)) && x >= -margin && x <= Width(game) + margin;
}

bool Touches(GameState& game, int colour) {
    const Picture& slider = *game.menuSlider[colour];
    if (!IsHeld(game, slider)) return false;
    MarkPressed(game, colour);
    // The full width stands for 200: a pointer a quarter of the way along gives 50, stored as 0.5,
    // and one beyond the left end is held at 5.
    const double percent = std::clamp((game.inputQueue.PointerX() - Left(game, slider)) / Width(game) * most, double(least), double(most));
    Shade(game, colour) = RoundOff(percent, 5) / 100;
    return true;
}

bool Browses(GameState& game, int colour) {
    // The sliders follow the boxes in the focus order: with 4 boxes, foc 5, 6 and 7 are red, green
    // and blue.
    if (!LeadsByFocus(game) || game.foc != game.menuBoxes.Count() + colour) return false;
    const int step = ButtonBrowse(game, Browse::ButtonsAndStick);
    double& shade = Shade(game, colour);
    if (step == 0 || (step < 0 && shade <= 0.1) || (step > 0 && shade >= 2)) return false;
    MarkPressed(game, colour);
    // A step counts 5%: 1.2 and a step of 1 give 125, then 1.25. Rounding to a whole percent keeps
    // small errors from adding up over many steps.
    shade = std::min(Rounded(100 * shade + 5 * step) / 100.0, 2.0);  // without a remainder that would let it pass its end
    return true;
}

/// Bare skin is one, and a shirt has sleeves of its own colour.
void SpreadColour(GameState& game) {
    constexpr int sleeveless[] = {76, 78, 80};
    const int costume = game.players[1].pCostume;
    if (game.limbFoc == Slot::Head) ConsistentSkin(game, 0, costume);
    // Body 76, 78 or 80 leaves the sleeves as they are; with another one they take the shirt's new
    // colour.
    if (game.limbFoc == Slot::Shirt && !FindInArray(sleeveless, game.characters[0].charLimb[costume][Slot::Body])) CopyColour(game, 0, costume, Slot::Shirt, Slot::Sleeves);
}

// ---- How they look ----

const char* NameOfSlot(int slot) {
    constexpr const char* names[] = {"", "Hips", "Body", "Skin", "Thigh", "Foot", "Thigh", "Foot", "Bicep", "Forearm", "Hand", "Bicep", "Forearm", "Hand", "Hair", "Sleeve",
                                     "Elbow pad", "Elbow pad", "Wristband", "Wristband", "Knee pad", "Knee pad", "Shoe", "Shoe", "Pattern", "Pattern", "Pattern", "Shirt", "Glove", "Glove", "Hat", "Beard"};
    return names[slot];
}

void ShowValue(GameState& game, EditorView& view, int colour) {
    const Picture& slider = *game.menuSlider[colour];
    const double shade = Shade(game, colour), left = Left(game, slider), width = Width(game);
    // 200% fills the width, hence the half. In design units 5% falls 7 from the left end of 280,
    // but the number is kept at least 35 inside, so it stops there.
    const double x = std::clamp(left + width * shade / 2, left + inset * game.resX, left + width - inset * game.resX);
    view.values[colour]->MoveTo(x, slider.y);
    view.values[colour].ToTop();
    const bool focused = LeadsByFocus(game) && game.foc == game.menuBoxes.Count() + colour;
    DisplayText(game, game.menuTextCount + colour, std::to_string(Rounded(shade * 100)) + "%", x, slider.y, {.size = 24, .colour = focused ? inFocus : labels[colour], .centred = true});
}

void ShowTag(GameState& game, EditorView& view) {
    Picture& patch = view.tag->Attach("Patch", "ColourPatch");
    patch.x = -51;
    patch.Tint(SeenColour(game, 0, game.players[1].pCostume, game.limbFoc));
    DisplayText(game, game.menuTextCount + 4, std::string(NameOfSlot(game.limbFoc)) + " colour", 438 * game.resX, 164 * game.resY, {.size = 13, .centred = true});
}

/// What is about to be coloured shows itself.
void FlashFocus(GameState& game, EditorView& view) {
    if (game.limbFoc == game.limbOldFoc) return;
    const bool lying = game.limbFoc > Slot::LeftHand || game.limbOldFoc > Slot::LeftHand;
    game.limbOldFoc = game.limbFoc;
    if (!lying) return;
    game.players[1].pLimbAlpha[game.limbFoc] = 0.01;
    // FadeSliders has already run in this frame, so the drop to 0.3 is not softened; from the next
    // frame on it adds 0.1 until 1 is reached.
    view.tag->alpha = 0.3;
    for (int colour = red; colour <= blue; ++colour) game.menuSlider[colour]->alpha = 0.3;
}

void FadeSliders(GameState& game, EditorView& view, bool shown) {
    for (int colour = red; colour <= blue; ++colour) {
        Picture& slider = *game.menuSlider[colour];
        slider.visible = view.values[colour]->visible = shown;
        slider.alpha = shown ? std::min(slider.alpha + 0.1, 1.0) : 0;
    }
    view.tag->visible = shown;
    view.tag->alpha = std::min(view.tag->alpha + 0.1, 1.0);
}

}  // namespace

void HangSliders(GameState& game, EditorView& view) {
    constexpr const char* arts[] = {"", "SliderR", "SliderG", "SliderB"};
    const double x = game.optTV > 0 ? 425 : 430;
    for (int colour = red; colour <= blue; ++colour) {
        game.menuSlider[colour] = PlacePicture(game, arts[colour], x, 45 * colour);
        game.menuSlider[colour]->alpha = 0;
        view.values[colour] = PlacePicture(game, "SliderValue", x, 45 * colour);
    }
    view.tag = PlacePicture(game, "ColourTag", 430, 164);
    FadeSliders(game, view, false);
}

void RunSliders(GameState& game, EditorView& view) {
    const bool shown = IsLimbPage(game.screenPage);
    FadeSliders(game, view, shown);
    // Without this a flag left at 1 would swallow the sound of the first change on the next limb
    // page.
    if (!shown) game.menuSliderClicked = {};
    if (!shown) return;
    FlashFocus(game, view);
    for (int colour = red; colour <= blue; ++colour) {
        const bool changed = HasSettled(game) && (Touches(game, colour) || Browses(game, colour));
        if (changed) SpreadColour(game);
        else game.menuSliderClicked[colour] = 0;
        ShowValue(game, view, colour);
    }
    ShowTag(game, view);
}
