/*
 * The costume page and the body-part list lead to the limb pages: a press picks a costume or a
 * limb, and an arrow copies one costume onto its neighbour. The costume now worn is kept in figure
 * 1 and the limb in limbFoc, where the colour sliders find both. After a choice keytim is set, and
 * while it is above 0 both pages ignore their boxes.
 */
#include "characters/appearance.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "ui/controls/controllers.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

/// Arrows between the boxes: from which costume to which, and where.
struct CopyArrow {
    int from, to;
    double x, y, turn;
};
constexpr CopyArrow arrows[] = {{1, 2, 395, 167, -90}, {2, 1, 465, 167, 90}, {2, 3, 430, 265, -90}};

void WearCostume(GameState& game, int costume) {
    game.players[1].pCostume = costume;
    // No costume has the number -1, so Dress puts the limbs on again even when the same number is
    // worn, as after a copy onto it.
    game.oldCostume = -1;
}

void CopyWholeCostume(GameState& game, int arrow) {
    CopyCostume(game, 0, arrows[arrow].from, 0, arrows[arrow].to, true);
    WearCostume(game, arrows[arrow].to);
    ProduceSound(game, sSwing);
    game.menuArrow[arrow + 1]->alpha = 0;
    OpenLimb(game, Slot::Head);
    game.keytim = 5;
}

/// They follow the boxes.
bool HasFocus(const GameState& game, int arrow) { return LeadsByFocus(game) && game.foc == game.menuBoxes.Count() + 1 + arrow; }

bool IsPressed(const GameState& game, int number) {
    const Picture& arrow = *game.menuArrow[number + 1];
    if (!TakesInput(game)) return false;
    if (HasFocus(game, number) && ButtonPressed(game)) return true;
    return game.cClick > 0 && ReachedCord(game.inputQueue.PointerX(), game.inputQueue.PointerY(), arrow.x, arrow.y, Whole(30 * game.resX));
}

void NameArrows(GameState& game) {
    const TextStyle small{.size = 12, .colour = Ink::cream, .centred = true};
    const struct { double x, y; } places[] = {{430, 167}, {462, 265}};
    int id = game.menuTextCount;
    for (const auto& [x, y] : places) DisplayText(game, ++id, "Copy", x * game.resX, y * game.resY, small);
}

void HangArrow(GameState& game, int arrow) {
    Clip& clip = game.menuArrow[arrow + 1] = PlacePicture(game, "BackArrow", arrows[arrow].x, arrows[arrow].y);
    clip->scaleX = clip->scaleY = 0.45 * game.resY;
    clip->turn = arrows[arrow].turn;
    clip->alpha = 0;
}

/// The body-part list, box by box.
constexpr int limbMap[] = {0, 3, 2, 8, 11, 9, 12, 10, 13, 1, 4, 6, 5, 7};

}  // namespace

void OpenLimb(GameState& game, int limb) {
    // With both equal FlashFocus sees no change, so a page opens without a flash.
    game.limbFoc = game.limbOldFoc = limb;
    game.gotim = 0;
    GoToPage(game, limb);
}

// Turns limbMap round: limb 9 stands at index 5, so it is box 5. A limb that is not in the list
// gives 14, and the remainder makes that 0.
int BoxOfLimb(int limb) { return static_cast<int>(std::ranges::find(limbMap, limb) - std::begin(limbMap)) % 14; }

void ShowCopyArrows(GameState& game) {
    const bool shown = game.screenPage == EditPage::Costumes && game.optDevice != Device::Television;
    if (shown) NameArrows(game);
    for (int arrow = 0; arrow < 3; ++arrow) {
        if (!game.menuArrow[arrow + 1]) HangArrow(game, arrow);
        Picture& picture = *game.menuArrow[arrow + 1];
        picture.visible = shown;
        if (!shown) continue;
        game.menuArrow[arrow + 1].ToTop();
        // Without focus an arrow gains 0.1 a frame up to 0.75; one that loses the focus drops from
        // 1 to 0.75 at once.
        picture.alpha = HasFocus(game, arrow) ? 1 : std::min(picture.alpha + 0.1, 0.75);
        picture.scaleX = picture.scaleY = (HasFocus(game, arrow) ? 0.6 : 0.45) * game.resY;
        // The copy has moved on to the head page, so the loop ends here and one press does not set
        // off a second arrow.
        if (IsPressed(game, arrow)) return CopyWholeCostume(game, arrow);
    }
}

void RunCostumePage(GameState& game) {
    const int costume = game.keytim <= 0 ? PressedBox(game) : 0;
    if (costume == 0) return;
    WearCostume(game, costume);
    const bool byController = LeadsByFocus(game);
    ProduceSound(game, byController ? sBrowse : sProceed);
    if (byController) GoToPage(game, EditPage::BodyParts), game.gotim = 0;
    else OpenLimb(game, Slot::Head);
    game.keytim = 10;
}

void RunBodyPartList(GameState& game) {
    const int box = game.keytim <= 0 ? PressedBox(game) : 0;
    if (box == 0) return;
    ProduceSound(game, sProceed);
    OpenLimb(game, limbMap[box]);
    game.keytim = 10;
}
