#include "shell/title_screen.h"

#include <algorithm>

#include "adverts/occasions.h"
#include "career/new_career.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/lifecycle.h"
#include "core/options.h"
#include "core/sound.h"
#include "match/exhibition.h"
#include "shell/link_tiles.h"
#include "shell/logo.h"
#include "ui/menu_pages.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

namespace Page { enum : int { Start = 1, Play = 2, CareerChoice = 3, Restart = 4, Universe = 6, Reset = 7 }; }

// ---- The way from page to page ----

void RestartPage(GameState& game) {
    game.gotim = 0;
    game.keytim = 10;
    game.foc = 1;
}

void Turn(GameState& game, int page) {
    ProduceSound(game, sBrowse);
    game.screenPage = page;
    RestartPage(game);
    if (page == Page::CareerChoice && game.gamActive == Career::None) game.foc = 2;  // nothing to continue
    ChangeMenu(game);
}

void Leave(GameState& game, int screen) {
    ProduceSound(game, sProceed);
    game.screen = screen;
}

// ---- What each page does with a press ----

void RunStart(GameState& game, int box) {
    if (box == 1) Turn(game, Page::Play);
    if (box == 2) {
        game.gamMode = Career::None;
        game.screenAgenda = Request::EditRoster;
        Leave(game, Screen::RosterSelect);
    }
    if (box == 3) Leave(game, Screen::Options);
    if (game.keyF > 0) Leave(game, Screen::PoseEditor);
}

void RunPlay(GameState& game, int box) {
    if (box == 0) return;
    const bool training = box == 1, hasTrained = game.gamCard > 0;
    game.gamCard = training ? 1 : 0;
    if (!training) game.gamTutorial = 0;  // no career goes on with a lesson either
    if (!training && hasTrained) GenerateExhibition(game);  // else the lesson would be offered, which nobody can win
    if (box == 3) return Turn(game, Page::CareerChoice);
    game.gamMode = Career::None;
    game.screenAgenda = training ? Request::None : Request::Exhibition;
    Leave(game, Screen::Preview);
}

void ContinueCareer(GameState& game) {
    if (!TakesPress(game, 1)) return;
    game.gamMode = game.gamActive;
    game.gamMeetings = 4;  // the week's meetings are over
    Leave(game, Screen::Calendar);
}

void RunCareerChoice(GameState& game, int box) {
    OpenBox(game, 1, game.gamActive > Career::None, "No career yet");
    if (box == 1) ContinueCareer(game);
    if (box < 2) return;
    game.gamMode = box == 2 ? Career::Wrestler : Career::Booker;
    Turn(game, game.gamActive > Career::None ? Page::Restart : Page::Universe);
}

void RunRestart(GameState& game, int box) {
    if (box == 0) return;
    LayCareerAside(game);  // the saved one is kept until a new one is saved
    Turn(game, Page::Universe);
}

void RunUniverse(GameState& game, int box) {
    const bool firstStart = game.gamBootCount == 1;  // a newcomer never sees the choice
    if (firstStart || box == 1) {
        game.screenAgenda = Request::NewCareer;
        return Leave(game, Screen::RosterSelect);
    }
    if (box == 0) return;
    game.screenAgenda = box == 2 ? Request::GenerateUniverse : Request::RestoreUniverse;
    Turn(game, Page::Reset);
}

void RunReset(GameState& game, int box) {
    if (box == 0) return;
    game.universeRequest = game.screenAgenda;
    KeepCareer(game);  // the old one ends with its people
    Leave(game, Screen::Editor);
}

/// What each page shows and does, and where its back arrow leads.
struct PageRow {
    int page, back;
    const char* question;
    void (*run)(GameState&, int box);
};
constexpr PageRow pages[] = {
    {Page::Start, 0, "", RunStart},
    {Page::Play, Page::Start, "", RunPlay},
    {Page::CareerChoice, Page::Play, "", RunCareerChoice},
    {Page::Restart, Page::CareerChoice, "Are you sure?", RunRestart},
    {Page::Universe, Page::Play, "", RunUniverse},
    {Page::Reset, Page::Universe, "Lose all changes?", RunReset},
};

const PageRow& CurrentPage(const GameState& game) {
    return *std::find_if(std::begin(pages), std::end(pages) - 1, [&](const PageRow& row) { return row.page == game.screenPage; });
}

int PressTaken(const GameState& game) {
    const bool takesInput = game.screenPage == Page::Start || (game.gotim > 5 && game.keytim <= 0);
    return takesInput ? PressedBox(game) : 0;
}

// ---- Back ----

/// Phones and consoles have their own way out of a program.
bool OffersWayOut(const GameState& game) {
    const int device = game.optDevice;
    return game.screenPage != Page::Start || device == Device::Desktop || device == Device::Android || device == Device::AmazonAndroid;
}

void RunBack(GameState& game) {
    if (!OffersWayOut(game)) {
        game.menuArrow[0]->alpha = 0;
        return;
    }
    if (!GoesBack(game)) return;
    RestartPage(game);
    const int page = CurrentPage(game).back;
    if (page == 0) return QuitGame(game);
    DropCareer(game);  // nor has he begun another career
    game.screenPage = page;
    ChangeMenu(game);
}

// ---- Texts ----

const char* Translated(const GameState& game, const char* question) {
    constexpr const char* questions[] = {nullptr, "你确定吗?", "よろしいですか?"};
    return game.optLanguage == Language::English ? question : questions[game.optLanguage];
}

/// At the foot, line by line.
void WriteTrouble(GameState& game, const std::string& trouble) {
    constexpr int lastLine = 388, apart = 14;
    const auto more = std::ranges::count(trouble, '\n');
    DisplayLines(game, game.menuTextCount + 3, trouble, 300 * game.resX, (lastLine - apart * more) * game.resY, apart * game.resY,
                 {.size = 12, .colour = Ink::amber, .centred = true, .room = 560 * game.resX});
}

void WriteTexts(GameState& game) {
    WriteVersion(game, game.menuTextCount + 1);
    WriteTrouble(game, game.faultyFiles.empty() ? game.notice : game.faultyFiles);
    if (const char* question = CurrentPage(game).question; *question)
        DisplayText(game, game.menuTextCount + 2, Translated(game, question), 300 * game.resX, 60 * game.resY, {.size = 30, .centred = true});
}

// ---- Set-up ----

/// Who played with a controller that is gone goes back to the keyboard.
void SuitControls(GameState& game) {
    const bool controllerIsGone = game.pads[1].padConnected == 0 || game.optGamepad < 0;
    if (OnDesktop(game) && game.optControl == Scheme::Touch && controllerIsGone) {
        game.optControl = Scheme::Buttons;
        game.optMultiplayer = Humans::One;
    }
}

}  // namespace

void SetUpTitles(GameState& game) {
    game.screen = Screen::Title;
    DropCareer(game);  // whoever comes back here has not begun it
    StartScreen(game);
    SuitControls(game);
    ShowMenuBackground(game, game.gamMasterMode);
    HangLamps(game);
    ShowLogo(game, game.gamMasterMode == Edition::Booker ? Logo::Booking : Logo::Wrestling);
    ShowLinkTiles(game);
    ShowBackArrow(game);
    game.screenPage = Page::Start;
    game.foc = game.oldFoc = 1;
    ChangeMenu(game);
}

void TitleScreen(GameState& game) {
    StartMenuFrame(game);
    RunBack(game);
    CurrentPage(game).run(game, PressTaken(game));
    CountDown(game.keytim);
    MenuCycle(game);
    RunLinkTiles(game);
    DropLateBanner(game);
    WriteTexts(game);
    game.gotim += game.gotim < 0 ? -1 : 1;  // below 0 a link is about to open
    if (game.screen != Screen::Title) LeaveScreen(game);
}
