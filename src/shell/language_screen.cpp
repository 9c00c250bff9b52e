/*
 * Lets the player pick a language by its flag and goes on to the title screen. One counter, gotim,
 * does two jobs: from 0 upwards it measures the wait for a choice, and below 0 the time since one
 * was made. Choose only records the language; Leave translates the texts once the screen has
 * changed. After more than 300 frames without a choice the language stays as it was.
 */
#include "shell/language_screen.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "ui/controls/controllers.h"
#include "ui/menus.h"
#include "ui/navigation.h"
#include "ui/screen_flow.h"
#include "ui/translation.h"

namespace {

constexpr int languages[] = {0, Language::Chinese, Language::English, Language::Japanese};  // by flag
constexpr int english = 2;
constexpr double dimmed = 0.25;

bool UsesController(const GameState& game) { return LeadsByFocus(game); }

bool IsPointedAt(const GameState& game, const Picture& flag) {
    const Box box = flag.Bounds();
    return game.cClick > 0 && Reached(game.inputQueue.PointerX(), flag.x, Whole(box.width / 2)) &&
           Reached(game.inputQueue.PointerY(), flag.y, Whole(box.height / 2));
}

bool IsChosen(const GameState& game, int flag) {
    if (!HasSettled(game)) return false;
    const bool byController = game.foc == flag && UsesController(game) && ButtonPressed(game);
    // Going back counts as choosing English, so there is a way on without pointing at a flag.
    return byController || IsPointedAt(game, *game.gFlag[flag]) || (flag == english && game.cExit > 0);
}

void Choose(GameState& game, int flag) {
    ProduceSound(game, sBrowse);
    PlayTheme(game, 1, 0, game.optMusicVol / 100.0);
    game.foc = flag;
    game.optLanguage = languages[flag];
    // The same frame still takes 1 off. A pointer's -1 becomes -2 and passes the limit at -6, four
    // frames later; a controller's -10 becomes -11 and leaves at once.
    game.gotim = UsesController(game) ? -10 : -1;  // below 0 the chosen flag stays lit for a moment
}

void LightFlags(GameState& game) {
    if (game.gotim >= 0 && !UsesController(game)) return;
    for (int flag = 1; flag <= 3; ++flag) game.gFlag[flag]->alpha = flag == game.foc ? 1 : dimmed;
}

void Leave(GameState& game) {
    PlayMenuTheme(game);
    if (game.optLanguage != Language::English) TranslateText(game);
    LeaveScreen(game);
}

}  // namespace

void SetUpLanguage(GameState& game) {
    game.screen = Screen::Language;
    game.gotim = 0;
    game.keytim = 10;
    game.gBackground = Clip(game, "UniverseBG");
    game.gBackground->scaleX = game.resX;
    game.gBackground->scaleY = game.resY;
    const bool television = game.optTV > 0;
    for (int flag = 1; flag <= 3; ++flag) {
        game.gFlag[flag] = Clip(game, "Flags", languages[flag] + 1);
        // Counted from the middle flag: the centres lie at 105, 300 and 495, or at 115, 300 and
        // 485 on a television.
        game.gFlag[flag]->MoveTo((300 + (flag - english) * (television ? 185 : 195)) * game.resX, 200 * game.resY);
        game.gFlag[flag]->scaleX = game.resX * (television ? 0.9 : 1);
        game.gFlag[flag]->scaleY = game.resY * (television ? 0.9 : 1);
    }
    game.foc = UsesController(game) ? english : 0;
    LightFlags(game);
}

void LanguageScreen(GameState& game) {
    if (UsesController(game)) NavigateMenu(game);
    for (int flag = 1; flag <= 3; ++flag)
        if (IsChosen(game, flag)) Choose(game, flag);
    LightFlags(game);
    CountDown(game.keytim);
    game.gotim += game.gotim < 0 ? -1 : 1;
    if (game.gotim < -5 || game.gotim > 300) game.screen = Screen::Title;
    if (game.screen != Screen::Language) Leave(game);
}
