/*
 * Waits for one data file at a time and holds the game on an error page when that file cannot be
 * used. RequestFile notes a name and a callback, and DeliverFile later reads the file and hands
 * its text over. A failure puts the request back together with its problem, and ShowFileProblem
 * then takes over each frame until a choice clears the problem or quits.
 */
#include "shell/data_files.h"

#include <utility>

#include "characters/world_files.h"
#include "core/game_state.h"
#include "core/lifecycle.h"
#include "core/sound.h"
#include "core/trace.h"
#include "ui/formatting.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

void RequestFile(GameState& game, std::string_view name, std::string (*arrived)(GameState&, std::string_view text)) {
    game.fileRequest = {std::string(name), arrived};
    game.fileProblem.clear();
}

void DeliverFile(GameState& game) {
    // A noted problem blocks delivery, so a bad file is not read again in every frame. Clearing
    // fileProblem is all that Try Again needs.
    if (game.fileRequest.name.empty() || !game.fileProblem.empty()) return;
    const FileRequest request = std::exchange(game.fileRequest, {});  // the file may ask for the next one
    const DataText file = ReadData(request.name);
    const std::string problem = file ? request.arrived(game, file.text) : file.problem;
    if (problem.empty()) return;
    Trace(game, request.name + ": " + problem);
    // Put back over anything the callback asked for before it failed, so a retry begins with this
    // file.
    game.fileRequest = request;
    game.fileProblem = problem;
}

// ---- When it cannot be used ----

namespace {

constexpr BoxRow waysOut[] = {
    {BoxType::Button, 300, 215, "Try Again"},
    {BoxType::Button, 300, 260, "Quit"},
    {BoxType::Button, 300, 305, "Generate People"},
};

bool CanGoOnWithout(const GameState& game) { return game.fileRequest.name != "Frames.txt"; }

void OfferWaysOut(GameState& game) {
    game.gStartMask = Clip(game, "MenuBG", game.gamMasterMode);  // hides the screen that waits
    game.gStartMask->scaleX = game.resX;
    game.gStartMask->scaleY = game.resY;
    // Without Frames.txt there is no going on, so the third button is left out. Choose knows the
    // buttons by their place in waysOut.
    LoadMenuBoxes(game, std::span(waysOut).first(CanGoOnWithout(game) ? 3 : 2));
    LoadTextFields(game, game.menuTextCount + 10);
    game.foc = 1;
}

void Choose(GameState& game, int box) {
    if (box == 0) return;
    ProduceSound(game, sProceed);
    LoadMenuBoxes(game, {});
    game.gStartMask = {};
    game.keytim = 10;
    if (box == 2) return QuitGame(game);
    game.fileProblem.clear();
    if (box == 3) GoOnWithGenerated(game);
}

void Explain(GameState& game) {
    const auto write = [&](int field, std::string_view text, double y, int size) {
        DisplayText(game, game.menuTextCount + field, text, 300 * game.resX, y * game.resY, {.size = size, .centred = true});
    };
    write(1, game.fileRequest.name + " cannot be used", 120, 30);
    write(2, game.fileProblem, 155, SqueezeFont(game.fileProblem, 14, 70));
}

}  // namespace

bool ShowFileProblem(GameState& game) {
    if (game.fileProblem.empty()) return false;
    if (game.menuBoxes.Count() == 0) OfferWaysOut(game);
    StartMenuFrame(game);
    Choose(game, PressedBox(game));
    if (game.fileProblem.empty() || game.quitting) return true;
    Explain(game);
    EndMenuFrame(game);
    return true;
}
