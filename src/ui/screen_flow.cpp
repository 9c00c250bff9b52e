/*
 * Runs the program frame by frame and carries it from one screen to the next. PlayFrame takes the
 * input and then calls the loop of game.scene. LeaveScreen clears the old screen away and, through
 * Redirect, opens the one that game.screen names by then, so that has to be set first. The helpers
 * for menu screens share two counters: gotim, the age of the page in frames, and keytim, the pause
 * after a press.
 */
#include "ui/screen_flow.h"

#include "adverts/notice.h"
#include "adverts/occasions.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "shell/data_files.h"
#include "shell/scenes.h"
#include "ui/controls/controllers.h"
#include "ui/controls/player_events.h"
#include "ui/menus.h"
#include "ui/navigation.h"
#include "ui/texts.h"

namespace {

constexpr double faintArrow = 0.05, fullArrow = 0.75;

bool AwaitsArenaSetup(const GameState& game) {
    return game.gamMode == Career::Booker && game.gamSchedule[game.gamDate] > 0 && game.arenaSetup == 0;
}

/// On the way to some screens something else has to be done first.
const ScreenEntry* ChooseScene(GameState& game) {
    // This changes game.screen before the tests below, so a calendar that gives way to the arena
    // does not ask for saving first.
    if (game.screen == Screen::Calendar && AwaitsArenaSetup(game)) game.screen = Screen::Arena;
    const bool savesFirst = game.screen == Screen::Calendar && game.optRestore > 0 && game.gamSaved == 0;
    const bool rebuildsUniverse = game.screen == Screen::Editor && game.universeRequest < 0;
    // The delay scene steps in while game.screen keeps the name of the screen that was wanted.
    return savesFirst || rebuildsUniverse ? &delayScene : FindScene(game.screen);
}

/// Who slides onto it from elsewhere means something else.
bool PressesArrow(const GameState& game) {
    const Picture& arrow = *game.menuArrow[0];
    return game.cClick > 0 && ReachedCord(game.cMouseSX, game.cMouseSY, arrow.x, arrow.y, Whole(40 * game.resX));
}

/// Opens the screen that game.screen names.
void Redirect(GameState& game) {
    ForgetPresses(game);
    // If ChooseScene finds nothing this stays null, and PlayFrame then runs no loop.
    game.scene = nullptr;
    game.ForgetPictures();
    if (const ScreenEntry* scene = ChooseScene(game)) EnterScene(game, *scene);
    ClearAdverts(game);
    // Set last, so that a set-up can still see which screen came before.
    game.oldScreen = game.screen;
}

}  // namespace

void PlayFrame(GameState& game) {
    TakeEvents(game);
    LetKeysLead(game);
    DeliverFile(game);
    AwaitNotice(game);
    if (game.screenPaused == 0 && game.soundPlayer.HasReturned()) RestoreSounds(game);
    // Input and files are handled even while paused; only the loop waits, unless its scene runs in
    // the background.
    if (game.scene && (game.screenPaused == 0 || game.scene->runsInBackground)) game.scene->loop(game);
}

void EnterScene(GameState& game, const ScreenEntry& scene) {
    game.scene = &scene;
    // Cleared before the set-up, which may already store something for the new screen. The scene
    // is kept by address, so its entry must outlive its stay.
    game.screenMemory.clear();
    scene.setUp(game);
}

void StartScreen(GameState& game) {
    game.go = game.gotim = 0;
    game.keytim = 10;
    game.camX = game.camY = 0;
}

void StartPage(GameState& game) {
    // Starts the wait of HasSettled again, as on a new screen.
    game.gotim = 0;
    ForgetPresses(game);
}

Clip PlacePicture(GameState& game, std::string_view art, double x, double y, int frame) {
    Clip clip(game, art, frame);
    clip->MoveTo(x * game.resX, y * game.resY);
    clip->scaleX = game.resX;
    clip->scaleY = game.resY;
    return clip;
}

void ShowMenuBackground(GameState& game, int frame) {
    game.gBGClip = Clip(game, "MenuBG", std::max(frame, 1));
    game.gBGClip->depth = backgroundDepth;
    game.gBGClip->scaleX = game.resX;
    game.gBGClip->scaleY = game.resY;
}

void HangLamps(GameState& game) { game.gBGClip->Attach("Lamps", "MenuLamps"); }

void ShowBackArrow(GameState& game, double x, double y) {
    Clip& arrow = game.menuArrow[0] = Clip(game, "BackArrow");
    arrow->scaleX = game.resX;
    arrow->scaleY = game.resY;
    arrow->MoveTo(x * game.resX, y * game.resY);
    ChangeColour(arrow, 1.25, 0.1, 0.1);
    arrow->alpha = faintArrow;
}

bool HasSettled(const GameState& game) {
    constexpr int settles = 10;
    // With 10, input counts from the frame in which gotim is 11.
    return game.gotim > settles;
}

bool TakesInput(const GameState& game) { return HasSettled(game) && game.keytim <= 0; }

bool AsksBack(GameState& game) {
    Picture& arrow = *game.menuArrow[0];
    // From 0.05 the arrow takes about seven calls to reach 0.75. It must have been placed by then,
    // as it is used unchecked.
    if (arrow.alpha < fullArrow) arrow.alpha = std::min(arrow.alpha + 0.1, fullArrow);
    if (!TakesInput(game) || (game.cExit <= 0 && !PressesArrow(game))) return false;
    // Keeps a press that lasts several frames from being taken again.
    game.keytim = 10;
    arrow.alpha = faintArrow;
    return true;
}

bool GoesBack(GameState& game) {
    const bool back = AsksBack(game);
    if (back) ProduceSound(game, sBack);
    return back;
}

bool GoesOn(const GameState& game) {
    return TakesInput(game) && (game.cClick > 0 || game.cExit > 0 || ButtonPressed(game));
}

void AskForPress(const GameState& game, Picture& mark, double x, double y, bool isReady) {
    mark.visible = isReady;
    // Sways 3 to either side of x, once in about 21 frames.
    mark.MoveTo(x + 3 * std::sin(game.gotim * 0.3), y);
}

void StartMenuFrame(GameState& game) {
    ResetText(game);
    if (LeadsByFocus(game)) NavigateMenu(game);
}

void EndMenuFrame(GameState& game) {
    CountDown(game.keytim);
    MenuCycle(game);
    game.gotim += 1;
}

void LeaveScreen(GameState& game) {
    // The screen's own teardown runs first, while its pictures and memory still exist.
    if (game.scene && game.scene->tearDown) game.scene->tearDown(game);
    Reset<ScreenPictures>(game);
    game.screenMemory.clear();
    game.menuArrow[0] = {};
    game.menuPortrait = {};
    game.gSpeech = {};
    LoadMenuBoxes(game, {});
    ResetText(game);
    // Has to be last: it builds the new screen, whose boxes and pictures the lines above would
    // remove.
    Redirect(game);
}
