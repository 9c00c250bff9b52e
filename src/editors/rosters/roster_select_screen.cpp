/*
 * Shows the signs of the federations and takes the choice of one, either to see its roster or to
 * move somebody there. SetUpRosterSelect places signs and plates and notes which are blocked; each
 * frame RosterSelectScreen handles the way back, the search and then every sign. SelectFed makes
 * the choice and turns gotim negative, and the screen changes a frame later. Who is moved comes
 * from the character screen, by editChar with moveFoc above 0.
 */
#include "editors/rosters/roster_select_screen.h"

#include "characters/people_store.h"
#include "characters/transfers.h"
#include "characters/world_files.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "editors/keeping.h"
#include "editors/rosters/character_pick.h"
#include "ui/access_hint.h"
#include "ui/controls/controllers.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

struct RosterChoice : ScreenMemory {
    // Above 0 for a federation that cannot be chosen; indexed from 1 like the signs themselves.
    ListFrom1<int, 9> fedBlocked;
    ListFrom1<Clip, 9> plates;
    Clip pick;  ///< round the sign in focus
};

// moveFoc is still set from the character screen if somebody was dropped on the sign there.
bool MovesSomebody(const GameState& game) { return game.screenAgenda == Request::EditRoster && game.moveFoc > 0; }

bool OffersSearch(const GameState& game) {
    return !MovesSomebody(game) && game.screenAgenda != Request::NewCareer && game.optDevice < Device::Television;
}

// ---- Set-up ----

/// Three rows of three. A television cuts off the borders of the picture.
void LoadSign(GameState& game, RosterChoice& view, int fed) {
    const bool television = game.optTV > 0;
    const double x = (television ? 110 : 105) + (television ? 190 : 195) * ((fed - 1) % 3);
    // The whole-number division gives the row, the remainder above the column. Federation 5 is in
    // column 1 and row 1, so it stands at (300, 250), or at (300, 240) on a television.
    const double y = (television ? 145 : 150) + (television ? 95 : 100) * ((fed - 1) / 3);
    const bool unsuited = fed == Fed::School || fed == Fed::Hollywood;  // nobody books there
    // Blocked only at the start of a booker's career; for other purposes both can be opened.
    view.fedBlocked[fed] = unsuited && game.gamMode == Career::Booker && game.screenAgenda == Request::NewCareer ? 1 : 0;
    view.plates[fed] = PlacePicture(game, "LogoPlate", x, y);
    game.gFed[fed] = PlacePicture(game, "FedClip", x, y, fed);
    if (view.fedBlocked[fed] > 0) view.plates[fed]->Tint(0.5, 0.5, 0.5);
}

// ---- Each frame ----

/// Once changed, the people of the game itself can be written anew by an author.
void SaveByKey(GameState& game) {
    if (game.keyS <= 0 || game.keytim != 0 || !OnDesktop(game) || game.optLoad != 2) return;
    ProduceSound(game, sClick);
    if (game.optRestore > 0) SaveDeviceRosters(game);
    else SaveDefaultRosters(game);
    // Key and pause are both reset, so one press does not write the files frame after frame.
    game.keyS = 0;
    game.keytim = 20;
}

bool PointsAtSearch(const GameState& game) {
    return game.cClick > 0 && ReachedCord(game.inputQueue.PointerX(), game.inputQueue.PointerY(), game.gSearchIcon->x, game.gSearchIcon->y, Whole(30 * game.resX));
}

void RunSearchIcon(GameState& game) {
    game.gSearchIcon->visible = OffersSearch(game);
    // The access button opens the search too, which is why Confirms leaves that button out while
    // the search is offered.
    if (!OffersSearch(game) || !TakesInput(game) || (game.cAccess <= 0 && !PointsAtSearch(game))) return;
    ProduceSound(game, sProceed);
    game.screen = Screen::Search;
}

bool PointsAtSign(const GameState& game, const Picture& sign) {
    const double x = game.inputQueue.PointerX(), y = game.inputQueue.PointerY();
    // Reaches 80 units to either side and 40 up and down. With signs 195 by 100 apart, 35 units
    // between columns and 20 between rows belong to none.
    return Reached(x, sign.x, Whole(80 * game.resX)) && Reached(y, sign.y, Whole(40 * game.resY));
}

/// The frame lies round what a press would take.
void FollowMouse(GameState& game) {
    if (!OnDesktop(game) || LeadsByFocus(game) || !TakesInput(game)) return;
    for (int fed = 1; fed <= game.no_feds; ++fed)
        if (PointsAtSign(game, *game.gFed[fed])) game.foc = fed;
}

/// What opens the search does not choose a federation as well.
bool Confirms(const GameState& game) { return ButtonPressed(game) && !(OffersSearch(game) && game.cAccess > 0); }

void SelectFed(GameState& game, int federation) {
    if (game.Own<RosterChoice>().fedBlocked[federation] > 0) {
        // The pause keeps the sound from being repeated in every frame of a held press.
        if (game.keytim <= 0) ProduceSound(game, sBlock);
        game.keytim = 10;
        return;
    }
    ProduceSound(game, sProceed);
    game.keytim = 10;
    game.gFed[federation]->Tint(1.5, 1.5, 1.5);
    game.fed = game.foc = federation;
    // Starts the way out. EndFrame makes it -2, and the next frame finds it below -1 and changes
    // the screen, so the brightened sign is seen for one frame.
    game.gotim = -1;
    // Kept only if MoveChar reports true. As game.fed is set by then, the character screen opens
    // on the new house, with editChar in focus.
    if (MovesSomebody(game) && MoveChar(game, game.editChar, federation)) KeepMove(game);
}

/// By controller or keys the one in focus shines, else all that can be taken.
void LightSign(GameState& game, int fed) {
    // With a controller or keys even a blocked sign shines while in focus; SelectFed is what
    // refuses it.
    const bool lit = LeadsByFocus(game) ? game.foc == fed : game.Own<RosterChoice>().fedBlocked[fed] == 0;
    lit ? game.gFed[fed]->Tint(1, 1, 1) : game.gFed[fed]->Tint(0.5, 0.5, 0.5);
}

void RunSign(GameState& game, int fed) {
    // Lit first, or the bright tint of a sign just chosen would be overwritten in the same frame.
    LightSign(game, fed);
    if (game.cClick > 0 && TakesInput(game) && PointsAtSign(game, *game.gFed[fed])) SelectFed(game, fed);
    if (LeadsByFocus(game) && game.foc == fed && TakesInput(game) && Confirms(game)) SelectFed(game, fed);
}

void EndFrame(GameState& game) {
    CountDown(game.keytim);
    // Counts away from 0 in either direction, so a departure once begun goes on.
    game.gotim += game.gotim < 0 ? -1 : 1;
}

}  // namespace

void SetUpRosterSelect(GameState& game) {
    StartScreen(game);
    ShowMenuBackground(game, game.gamMode);
    ShowBackArrow(game);
    game.gSearchIcon = PlacePicture(game, "SearchIcon", 555, 45);
    auto& view = game.Own<RosterChoice>();
    for (int fed = 1; fed <= game.no_feds; ++fed) LoadSign(game, view, fed);
    // Opens on the federation last shown, or on the first when there is none.
    game.foc = game.oldFoc = game.fed > 0 ? game.fed : 1;
    view.pick = PlacePicture(game, "LogoPick", 0, 0);
    if (OffersSearch(game)) PlaceAccessHint(game, 520, 62);
    LoadTextFields(game, 10);
}

void RosterSelectScreen(GameState& game) {
    auto& view = game.Own<RosterChoice>();
    StartMenuFrame(game);
    if (GoesBack(game)) game.screen = WayBackFromRosters(game);
    SaveByKey(game);
    RunSearchIcon(game);
    DisplayText(game, 1, MovesSomebody(game) ? "Please select a new roster:" : "Please select a roster:", 105 * game.resX, 55 * game.resY, {.size = 40, .font = Font::Title});
    for (int fed = 1; fed <= game.no_feds; ++fed) RunSign(game, fed);
    FollowMouse(game);
    // Moved after FollowMouse, so the frame lies round this frame's focus.
    view.pick->MoveTo(game.gFed[game.foc]->x, game.gFed[game.foc]->y);
    if (game.gotim < -1) game.screen = Screen::CharacterSelect;
    EndFrame(game);
    if (game.screen == Screen::RosterSelect) return;
    // Rosters are written to the device on the way to the title, not on the way to other screens.
    if (game.screen == Screen::Title) SaveDeviceRosters(game);
    LeaveScreen(game);
}

