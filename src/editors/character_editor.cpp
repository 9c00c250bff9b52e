/*
 * Sets up, steps and clears away the screen on which a character is edited. The chosen character
 * is copied into record 0, the pages work on that copy, and leaving hands it to SaveEdited. In
 * each frame EditScreen takes the way back first, then runs the current page, then brings decor,
 * marks and figures up to date. screenPage chooses the page, and a go other than 0 ends the screen
 * after the frame's last step.
 */
#include "editors/character_editor.h"

#include "bodies/figure/loading.h"
#include "bodies/figure/rendering.h"
#include "characters/character_rules.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "editors/move_preview.h"
#include "editors/pick_list_view.h"
#include "ui/controls/controllers.h"
#include "ui/menu_pages.h"
#include "ui/menus.h"
#include "ui/navigation.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr double overPeople = 1e6;  // tall ones reach the arrow

void RunPage(GameState& game) {
    const int page = game.screenPage;
    // Limb pages come first because they have no case below; their page number is the limb's slot.
    // From Attacks on, one function serves every page.
    if (IsLimbPage(page)) return RunBodyPartPage(game);
    if (page >= EditPage::Attacks) return RunMoveSlotsPage(game);
    switch (page) {
        case EditPage::Main: return RunMainPage(game);
        case EditPage::BodyParts: return RunBodyPartList(game);
        case EditPage::Profile: return RunProfilePage(game);
        case EditPage::Attributes: return RunAttributesPage(game);
        case EditPage::Gimmick: return RunGimmickPage(game);
        case EditPage::Costumes: return RunCostumePage(game);
        case EditPage::Moves: return RunMovesPage(game);
        case EditPage::Relationships: return RunRelationshipsPage(game);
        case EditPage::PickList: return RunPickList(game);
    }
}

// ---- The way back ----

int PageBefore(const GameState& game) {
    // A pick list goes back to the page that opened it. A limb's page leads to the list of body
    // parts when LeadsByFocus holds, and to the costumes otherwise.
    const int page = game.screenPage;
    if (page == EditPage::PickList) return game.listReturnPage;
    if (page >= EditPage::Attacks) return EditPage::Moves;
    if (IsLimbPage(page)) return LeadsByFocus(game) ? int(EditPage::BodyParts) : int(EditPage::Costumes);
    return EditPage::Main;
}

void LeaveMainPage(GameState& game) {
    game.go = -1;
    // During a wrestler's career the way out is the calendar. Backing out of a career not yet
    // begun goes to the character selection, and so Leave does not start it.
    game.screen = game.gamMode == Career::Wrestler && game.screenAgenda != Request::NewCareer ? Screen::Calendar : Screen::CharacterSelect;
}

void GoBack(GameState& game) {
    game.keytim = 5;
    if (game.screenPage == EditPage::Main) return LeaveMainPage(game);
    const int page = game.screenPage, next = PageBefore(game);
    // The focus returns to where he came from: the list's remembered box, or the box of the limb
    // just left. It is worked out before GoToPage closes the list and changes the page.
    const int focus = page == EditPage::PickList ? game.listReturnFoc : next == EditPage::BodyParts ? BoxOfLimb(page) : 1;
    GoToPage(game, next, focus);
}

// ---- Setting up ----

void TakeCopy(GameState& game) {
    CopyCharacter(game, game.editChar, 0);
    game.characters[0].charFed = game.characters[game.editChar].charFed;
}

void HangDecor(GameState& game, EditorView& view) {
    view.column = PlacePicture(game, "EditorColumn", 430, 0);
    view.stage = PlacePicture(game, "EditorStage", 140, 380);
    for (Clip* clip : {&view.column, &view.stage}) (*clip)->depth = panelDepth;
    view.cash = PlacePicture(game, "CashIcon", 62, 374);
    view.cash->scaleX *= 0.82;
    view.cash->scaleY *= 0.82;
    view.cash->visible = false;
    for (int mark = 1; mark <= 7; ++mark) {
        view.marks[mark] = PlacePicture(game, "EditorMark", 0, 0, mark);
        view.marks[mark]->visible = false;
    }
}

/// Two who show a throw need more room than one, and a floor that is higher up.
void SetStage(const GameState& game, EditorView& view) {
    const bool throws = ShowsThrows(game);
    const char* art = throws ? "MoveStage" : "EditorStage";
    // The picture is changed only when the kind of stage changes, but its height is set in each
    // frame, since camera and shaking move it.
    if (view.stage->Art() != art) view.stage->Show(art);
    view.stage->y = FigureFloor(game) + game.camY + ShakeOfStage(game);
}

/// Each mark stands on its button and grows dark with it.
void ShowMarks(GameState& game, EditorView& view) {
    const bool shown = game.screenPage == EditPage::Main;
    for (int mark = 1; mark <= 7; ++mark) {
        Picture& picture = *view.marks[mark];
        const bool starts = mark == 7 && game.screenAgenda == Request::NewCareer;  // ">>> START >>>" has marks of its own
        picture.visible = shown && game.menuBoxes.Count() >= mark && !starts;
        // A page may have fewer boxes than there are marks. Going on without this check would read
        // a box that is not there, which stops the program.
        if (!picture.visible) continue;
        const MenuBoxRecord& box = game.menuBoxes[mark];
        picture.MoveTo(box.menuX - 76 * game.resX, box.menuY);
        picture.alpha = box.menuActive > 0 ? 1 : 0.4;
        view.marks[mark].ToTop();
    }
}

void OpenFirstPage(GameState& game) {
    const bool fromTie = game.screenAgenda == Request::Tie;
    game.screenPage = fromTie ? EditPage::Relationships : EditPage::Main;
    game.foc = fromTie ? game.matchCastSlot : 1;
    // The request for a tie is used up here. From now on the screen counts as ordinary roster
    // editing, though it opened on the relationships with the focus on matchCastSlot.
    if (fromTie) game.screenAgenda = Request::EditRoster;
    ChangeMenu(game);
}

// A positive count grows by one a frame, 1, 2, 3 and so on, so it tells how long ago the press
// began. A negative value becomes 0 at the end of the frame, and 0 stays.
void CountPress(GameState& game) {
    if (game.cClick < 0) game.cClick = 0;
    else if (game.cClick > 0) game.cClick += 1;
}

void Leave(GameState& game, const EditorView& view) {
    PlayMenuTheme(game);
    ChangeMusicVol(game, game.optMusicVol / 100.0);
    // The edited copy is handed over before StartCareer and before House() is read from the
    // roster's entry, so both come after the save.
    SaveEdited(game, view);
    const bool starts = game.screenAgenda == Request::NewCareer && game.screen == Screen::Calendar;
    if (starts) StartCareer(game);
    if (game.screen == Screen::RosterSelect || game.screen == Screen::CharacterSelect) game.fed = game.characters[game.editChar].House();
    LeaveScreen(game);
}

}  // namespace

bool InCareerUnderWay(const GameState& game) { return game.gamMode > Career::None && game.screenAgenda != Request::NewCareer; }

// The open list and the refusal belong to the page being left, so they go first. ChangeMenu comes
// last, when the new page and focus are in place.
void GoToPage(GameState& game, int page, int foc) {
    ClosePickList(game);
    game.Own<EditorView>().refusalTim = 0;
    game.screenPage = page;
    game.foc = foc;
    ChangeMenu(game);
}

void RefuseInput(GameState& game) {
    ProduceSound(game, sBlock);
    // Pages skip presses while keytim is above 0, so the refusal is not repeated at once.
    game.keytim = 10;
}

void SetUpEditor(GameState& game) {
    StartScreen(game);
    ResetDepth(game);
    // The copy must be there before the figures are brought and the first page opens, as the pages
    // read record 0.
    TakeCopy(game);
    // Outside a career gamMode is lower than Wrestler, so the wrestler's background is the least
    // that is shown.
    ShowMenuBackground(game, std::max<int>(game.gamMode, Career::Wrestler));
    auto& view = game.Own<EditorView>();
    HangDecor(game, view);
    BringFigures(game);
    ShowBackArrow(game);
    game.menuArrow[0]->depth = overPeople;
    game.limbFoc = game.limbOldFoc = Slot::Head;
    view.name = game.characters[game.editChar].charName;
    OpenFirstPage(game);
    HangSliders(game, view);
}

void EditScreen(GameState& game) {
    auto& view = game.Own<EditorView>();
    auto& editor = game.Own<CharacterEditor>();
    ResetText(game);
    // Wishes for the figure last one frame: a page that wants a pose has to ask for it again each
    // time.
    editor.wantedState = editor.wantedTaunt = 0;
    editor.mayEdit = MayEdit(game);
    // While a name is being spelled, neither the focus nor the way back may react to input.
    if (LeadsByFocus(game) && !view.spells) NavigateMenu(game);
    ShowCopyArrows(game);
    if (!view.spells && GoesBack(game)) GoBack(game);
    TouchFigure(game);
    RunSliders(game, view);
    // GoBack may just have ended the screen. The page must then not run, or it could still take a
    // press.
    if (game.go == 0) RunPage(game);
    CountDown(game.keytim);
    GiveHint(game, view);
    MenuCycle(game);
    SetStage(game, view);
    // The marks take their places from the boxes, so they follow once page and menu have had their
    // turn.
    ShowMarks(game, view);
    RunNameEntry(game, view);
    ShowCost(game, view);
    RunFigures(game);
    ShowEntranceLight(game, view);
    game.gotim += 1;
    CountPress(game);
    // Any step above may have set go, so leaving waits until the frame is complete.
    if (game.go != 0) Leave(game, view);
}

void TearDownEditor(GameState& game) {
    // Typing and the entrance light are states of the whole game, not of this screen, and would
    // otherwise last into the next one.
    game.SetTyping(false);
    game.gLighting = {};
    RemovePlayers(game);
    for (int i = 1; i <= 3; ++i) {
        game.menuArrow[i] = {};
        game.menuSlider[i] = {};
    }
    ResetDepth(game);
}
