/*
 * Runs the match preview from its set-up to its end, and holds the tests for mode, taps and places
 * that the other steps share. It has two phases: while screenAgenda asks for an exhibition the
 * match can be changed, and RunPlay clears that, after which a press on somebody chooses whom to
 * control. gotim counts up until then and down afterwards. Whatever sets another screen during a
 * frame ends the preview at the end of that frame.
 */
#include "match/setup/preview_screen.h"

#include "adverts/occasions.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/match_rules.h"
#include "match/scene_cast.h"
#include "match/setup/preview_steps.h"
#include "promos/lessons/training_card.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

// Here it is the focus of slot 1 itself, which preview_cast.cpp reckons as 10 + 1.
constexpr int play = 1, firstPerson = 11;

// ---- Set-up ----

void AddBoxes(GameState& game) {
    // Their order gives the numbers by which they are addressed: play 1, category 2, script 3.
    const BoxRow boxes[] = {{BoxType::Button, 300, 375, game.optControl == 0 ? ">>> WATCH >>>" : ">>> PLAY >>>"},
                            {BoxType::ValueBeside, 300, 40, "Category"}, {BoxType::ValueBeside, 300, 80, "Script"}};
    LoadMenuBoxes(game, boxes);
    LoadTextFields(game, game.menuTextCount + PreviewText::People + std::max(game.no_plays, game.players.Count()));
    ShowBox(game, play, IsBooking(game));
    CloseSpeechChoice(game);
}

// ---- The way back and on ----

void GoBack(GameState& game) {
    StartPage(game);
    // From booking or a card the way leads off the screen; from choosing a player it only leads
    // back to booking, with the play box shown again.
    if (IsBooking(game) || IsOnCard(game)) {
        game.screen = game.gamMode == Career::Booker ? Screen::CardSelect : Screen::Title;
        game.screenAgenda = Request::None;
        return;
    }
    game.screenAgenda = Request::Exhibition;
    game.foc = play;
    ShowBox(game, play, true);
}

void RunPlay(GameState& game) {
    if (!IsBooking(game) || game.menuBoxes[play].menuClicked == 0) return;
    const bool watches = game.optControl == 0;
    // RunSpeechChoice does nothing once booking is over, so open options have to be closed here.
    CloseSpeechChoice(game);
    ProduceSound(game, watches ? sProceed : sBrowse);
    ProduceSound(game, sBell, 0.25);
    game.Own<PreviewView>().popTim = 1;
    game.screenAgenda = Request::None;
    game.foc = firstPerson;
    StartPage(game);
    ShowBox(game, play, false);
    if (watches) game.screen = Screen::Match;
}

/// Once somebody was chosen it counts down to the match.
void CountFrame(GameState& game) {
    constexpr int matchBegins = -10;
    // A release, below 0, lasts one frame; a press counts the frames it is held, which IsTap
    // relies on.
    if (game.cClick < 0) game.cClick = 0;
    if (game.cClick > 0) game.cClick += 1;
    game.gotim += game.gotim < 0 ? -1 : 1;
    if (game.gotim < matchBegins) game.screen = Screen::Match;
}

void TakePointer(GameState& game) {
    const double x = game.inputQueue.PointerX(), y = game.inputQueue.PointerY();
    // Outside the screen the last valid coordinate stays, for each axis on its own.
    if (x >= 0 && x <= game.screenWidth) game.cMouseX = x;
    if (y >= 0 && y <= game.screenHeight) game.cMouseY = y;
}

}  // namespace

bool IsBooking(const GameState& game) { return game.screenAgenda == Request::Exhibition && !IsOnCard(game); }
bool IsOnCard(const GameState& game) { return game.gamCard > 0; }
bool HasTwoSides(const GameState& game) { return game.no_wrestlers <= 2 || game.matchTeams > 0; }

bool IsTap(const GameState& game) {
    constexpr int held = 5, steady = 20;
    // Up to five frames a held press may still become a swipe, so it is no tap yet; a release is
    // judged at once.
    return (game.cClick < 0 || game.cClick > held) && ReachedCord(game.cMouseX, game.cMouseY, game.cMouseSX, game.cMouseSY, steady);
}

bool PressBeganAt(const GameState& game, double x, double y, double reachX, double reachY) {
    // Measured from where the press began, not from where the pointer is now.
    return std::abs(game.cMouseSX - x * game.resX) <= reachX * game.resX && std::abs(game.cMouseSY - y * game.resY) <= reachY * game.resY;
}

void Follow(const GameState& game, Picture& picture, double x, double y) {
    const double toX = x * game.resX + game.camX;
    picture.glides = std::abs(toX - picture.x) <= pageStep;  // the next page leaps to the other side
    picture.MoveTo(toX, y * game.resY + game.camY);
}

void PrepareMatch(GameState& game) {
    if (IsOnCard(game)) ReadCard(game, game.gamCard, game.gamSegment);
    else CapCast(game);
    // This and no_plays must be settled before FillCast, which judges by them who has left and how
    // many are needed.
    if (game.gamMode == Career::Booker) game.fed = game.characters[game.gamChar].charFed;
    if (game.gamMode == Career::None) game.matchReward = Reward::NonTitle;  // an exhibition decides nothing
    game.matchPlayer = 0;
    game.no_plays = game.no_wrestlers + game.no_refs;
    FillCast(game);
}

void SetUpPreview(GameState& game) {
    game.screen = Screen::Preview;
    StartScreen(game);
    ResetDepth(game);
    ResetCast(game);
    PrepareMatch(game);
    LoadPreviewCast(game);
    ShowMenuBackground(game, game.gamMode);
    HangLamps(game);
    ShowBackArrow(game);
    SetUpSpeechChoice(game);
    SetUpPreviewTitles(game);
    SetUpPreviewLinks(game);
    // After the speech choice, because closing the options reads promoUpdated and may write on the
    // tile.
    AddBoxes(game);
    PlanFirstAdvert(game);
    game.foc = game.oldFoc = IsBooking(game) ? play : firstPerson;
    RunPreviewCast(game);  // so that everybody stands where he belongs when the screen is first seen
    DepthSorting(game);
    game.PreparePictures();
}

/// What comes later in a frame sees what the earlier has decided.
void MatchPreviewScreen(GameState& game) {
    TakePointer(game);
    StartMenuFrame(game);
    if (GoesBack(game)) GoBack(game);
    // Hides the numbers of the speech's parts; the cast, run later in the frame, shows again those
    // that are needed.
    RunSpeechChoice(game);
    RunPlay(game);
    CountDown(game.keytim);
    MenuCycle(game);
    // Before the cast, so that people are drawn where the page has moved to, or are already the
    // new ones.
    RunPreviewPages(game);
    RunPreviewCast(game);
    DepthSorting(game);
    if (std::exchange(game.Own<PreviewView>().hasNewPeople, false)) game.PreparePictures();
    ShowPreviewTitles(game);
    RunPreviewLinks(game);
    RunSegmentNumbers(game);
    ShowPlannedAdvert(game);
    // Near the end, since it wipes out the release that the steps above react to.
    CountFrame(game);
    if (game.screen != Screen::Preview) LeaveScreen(game);
}

void TearDownPreview(GameState& game) {
    const bool exhibition = game.gamMode == Career::None && game.gamCard == 0;
    game.matchLegit = 1;
    // Read before RemovePlayers takes the records away.
    if (exhibition && game.screen == Screen::Match) game.fed = game.characters[game.players[1].pChar].charFed;
    game.promoTim = 0;
    RemovePlayers(game);
    ResetDepth(game);
}
