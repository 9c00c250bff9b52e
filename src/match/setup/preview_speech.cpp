/*
 * Lets the booker choose the speech that opens the match, and shows who plays which part in it.
 * RunSpeechChoice opens or closes the options and lets them be browsed; ShowActor, called while
 * each person is drawn, then sets the part numbers over the heads. promoTim counts the frames the
 * options stay open, and promoUpdated is 0 as long as the choice has not been settled by
 * UpdatePromo. SetUpSpeechChoice must have placed the pictures first.
 */
#include "arena/prop_kinds.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/setup/preview_steps.h"
#include "promos/casting.h"
#include "promos/promo_catalogue.h"
#include "ui/access_hint.h"
#include "ui/controls/controllers.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"

namespace {

constexpr int play = 1, category = 2, script = 3;  // boxes, and the focus on them
constexpr int tileX = 540, tileY = 50, parts = 4;

const PromoCategory& ChosenCategory(const GameState& game) { return promoCategories[game.promoCategory]; }

int ChosenPromo(const GameState& game) {
    const std::vector<int>& promos = ChosenCategory(game).promoLib;
    // Another category may have fewer speeches than the last script number: 7 in a list of five
    // becomes 4, the last one.
    return promos[std::min(static_cast<std::size_t>(game.promoScript), promos.size() - 1)];
}

/// The tile tells what the match will open with.
void ShowOnTile(GameState& game) {
    Clip& tile = game.Own<PreviewView>().gPromoOption;
    tile->frame = game.matchStartPromo > 0 ? 1 : 2;
    tile->SetText("Title", FindPromo(game.matchStartPromo).promoTitle);
}

void ShowOptions(GameState& game, bool shown) {
    ShowBox(game, category, shown);
    ShowBox(game, script, shown);
}

bool AsksForOptions(const GameState& game) {
    // The second reach is converted so that the area is square in pixels.
    const bool pressed = game.cClick > 0 && PressBeganAt(game, tileX, tileY, 40, 40 * game.resX / game.resY);
    return TakesInput(game) && (pressed || game.cAccess > 0);
}

void Toggle(GameState& game) {
    constexpr int staysOpen = 200;
    const bool open = game.promoTim > 0;
    ProduceSound(game, weaponKinds[WeaponType::Microphone].weapSound, 0.5);
    game.keytim = 10;
    if (!open) ForgetPresses(game);  // what opens them chooses none
    // Closing only sets the time to 0; RunSpeechChoice then hides the boxes in the same frame.
    game.promoTim = open ? 0 : staysOpen;
    game.foc = open ? play : category;
}

void BrowseSpeeches(GameState& game) {
    constexpr int staysOpen = 100;
    ShowOptions(game, true);
    game.promoCategory = Whole(BrowseOption(game, category, game.promoCategory, {1, 3, 0, static_cast<double>(promoCategories.size()) - 1}));
    game.menuBoxes[category].menuVariable = ChosenCategory(game).promoCategoryName;
    // After the category, since its list sets the highest script number.
    game.promoScript = Whole(BrowseOption(game, script, game.promoScript, {1, 2, 0, static_cast<double>(ChosenCategory(game).promoLib.size()) - 1}));
    game.matchStartPromo = ChosenPromo(game);
    game.menuBoxes[script].menuVariable = FindPromo(game.matchStartPromo).promoTitle;
    if (game.menuBoxes[category].menuClicked != 0 || game.menuBoxes[script].menuClicked != 0) {
        CastActors(game, game.matchStartPromo);
        ShowOnTile(game);
        // Each press on an option sets the time to 100 frames anew, also when more were left from
        // opening.
        game.promoTim = staysOpen;
    }
    game.promoTim -= 1;
    // Marks the choice as unsettled, so that CloseSpeechChoice still runs once when the time is
    // up.
    game.promoUpdated = 0;
}

}  // namespace

bool ChoosesSpeech(const GameState& game) { return game.promoTim > 0 || game.promoUpdated == 0; }

void UpdatePromo(GameState& game) {
    game.matchStartPromo = ChosenPromo(game);
    ShowOnTile(game);
    game.promoUpdated = 1;
}

void SetUpSpeechChoice(GameState& game) {
    auto& view = game.Own<PreviewView>();
    view.gPromoOption = PlacePicture(game, "PromoOption", tileX, tileY);
    view.gPromoOption->visible = !IsOnCard(game);
    if (!IsOnCard(game)) PlaceAccessHint(game, tileX + 42, tileY - 32);
    game.promoUpdated = 1;
    game.promoTim = 0;
    // On a card matchStartPromo is left as it is, for nothing is chosen here.
    if (!IsOnCard(game)) UpdatePromo(game);
    CastActors(game, game.matchStartPromo);
    for (int part = 1; part <= parts; ++part) {
        Clip& number = view.gPromoActor[part] = PlacePicture(game, "ActorPreview", 0, 0);
        number->SetText("Title", std::to_string(part));
        number->visible = false;
    }
}

void CloseSpeechChoice(GameState& game) {
    ShowOptions(game, false);
    game.promoTim = 0;
    // Only a pending choice is settled, so this can be called with the options closed.
    if (game.promoUpdated == 0) UpdatePromo(game);
}

void RunSpeechChoice(GameState& game) {
    // ShowActor only ever shows numbers, so all are hidden first, even when the booking is over.
    for (int part = 1; part <= parts; ++part) game.Own<PreviewView>().gPromoActor[part]->visible = false;
    if (!IsBooking(game)) return;
    if (AsksForOptions(game)) Toggle(game);
    if (game.promoTim > 0) BrowseSpeeches(game);
    else if (game.promoUpdated == 0) CloseSpeechChoice(game);
}

/// Who plays several parts has their numbers side by side.
void ShowActor(GameState& game, const PlayerRecord& body) {
    constexpr int overFeet = 172, apart = 32;
    if (!ChoosesSpeech(game)) return;
    int shown = 0;
    for (int part = 1; part <= parts; ++part) {
        if (game.promoActor[part] != body.id) continue;
        Clip& number = game.Own<PreviewView>().gPromoActor[part];
        number->visible = true;
        // Somebody with parts 1 and 3 has the 1 above himself and the 3 beside it, 32 units to the
        // right.
        number->MoveTo(game.camX + body.pX + apart * shown++ * game.resX, body.pY - overFeet * game.resY);
        number.ToTop();
    }
}
