/*
 * Opens the character editor on one person, changes him, leaves or closes the program and checks
 * after a restart what was stored. The editor works on a copy in characters[0], and
 * characters[hero] gets the result when the edit is taken over. Tests therefore write to entry 0
 * and read from the entry of the person. Further tests cover who may edit, what a change costs and
 * how colours and names take input. The last two check the functions for names without a program.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "characters/names.h"
#include "core/options.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "program.h"

namespace {

constexpr int hero = 12;

struct Editor : Program {
    // Starts the program anew on each call, but the store stays, so in a loop a later case finds
    // what the earlier ones saved. Mode, person and agenda are set before the editor is entered,
    // since they decide what it allows.
    GameState& Open(int mode, int agenda) {
        GameState& game = StartAtTitle();
        game.gamMode = mode;
        game.gamChar = game.editChar = hero;
        game.screenAgenda = agenda;
        game.screen = Screen::Editor;
        LeaveScreen(game);
        Run(12);
        return game;
    }
    // Box 7 is the way out of the main page, so this works only from there.
    void Leave() {
        Press(7);
        Run(2);
    }
};

}  // namespace

TEST_F(Editor, KeepsWhatWasMadeOfSomebodyOverARestart) {
    GameState& game = Open(Career::None, Request::EditRoster);
    CharacterRecord& copy = game.characters[0];
    copy.charScale[Slot::Body] = 123;
    copy.charLimb[1][Slot::Hat] = 5;
    copy.charRelationship[Relation::Friend] = 40;
    // The other side is cleared, so that the friendship found there after the restart can only
    // come from saving this one.
    game.characters[40].charRelationship[Relation::Friend] = 0;
    // These are 24 letters but 29 bytes in UTF-8, as five of them take two. The limit has to count
    // letters, or the end would be cut off.
    const std::string name = "Íñigo Peñalver y Ordóñez";  // no letter more would be taken
    game.Own<EditorView>().name = name;
    Leave();
    EXPECT_EQ(game.screen, Screen::CharacterSelect);
    GameState& again = StartAtTitle();
    EXPECT_EQ(again.characters[hero].charName, name);
    EXPECT_EQ(again.characters[hero].charScale[Slot::Body], 123);
    EXPECT_EQ(again.characters[hero].charLimb[1][Slot::Hat], 5);
    EXPECT_EQ(again.characters[40].charRelationship[Relation::Friend], hero) << "a friendship has two sides";
}

TEST_F(Editor, KeepsWhatIsBeingMadeWhenTheProgramIsLeft) {
    struct Case { const char* name; InputKind way; int screen; } cases[] = {
        {"the window is closed", InputKind::Close, Screen::Editor},
        {"the phone shows something else", InputKind::Deactivate, Screen::Editor},
        {"a friend is being chosen", InputKind::Close, Screen::CharacterSelect},
        {"he is looked for in another house", InputKind::Close, Screen::RosterSelect},
        {"his name is being looked up", InputKind::Close, Screen::Search}};
    for (const Case& row : cases) {
        GameState& game = Open(Career::None, Request::EditRoster);
        // Measured from what is stored now: with a fixed number the later cases would pass on what
        // the first one saved.
        const int wider = game.characters[hero].charScale[Slot::Body] + 3;
        game.characters[0].charScale[Slot::Body] = wider;
        // Box 6 and then the friend lead out of the editor to the choice of a person, while the
        // edit is still in the copy.
        if (row.screen != Screen::Editor) Press(6), Press(Relation::Friend), Run(2);
        if (row.screen != game.screen) game.screen = row.screen, LeaveScreen(game);
        // Just after a click: there may be no next frame that could take the rest.
        for (InputKind click : {InputKind::PointerDown, InputKind::PointerUp}) game.inputQueue.Push({.kind = click});
        game.inputQueue.Push({.kind = row.way});
        Run(1);
        EXPECT_EQ(StartAtTitle().characters[hero].charScale[Slot::Body], wider) << row.name;
    }
}

TEST_F(Editor, TellsThatAnEditCouldNotBeSavedAndSavesItWithTheNext) {
    // A pointer, because it is set to the restarted game further down. The lambdas capture it by
    // reference and follow it there.
    GameState* game = &Open(Career::None, Request::EditRoster);
    // Gives back the new width, which is compared after the restart.
    const auto widen = [&](int person) { return game->characters[0].charScale[Slot::Body] = game->characters[person].charScale[Slot::Body] + 3; };
    const auto isTold = [&] { return std::ranges::any_of(game->ShownTexts(), [](const Lettering* shown) { return shown->visible && shown->text == "Could not be saved"; }); };
    const std::string away = folder + " away";
    std::filesystem::rename(folder, away);
    // A plain file now has the name of the folder, so nothing can be stored beneath it. It has to
    // be removed before the folder can get its name back.
    std::ofstream(folder) << "in the way";
    SaveOptions(*game);  // which nobody saves again here
    const int first = widen(hero);
    Leave();
    EXPECT_TRUE(isTold());
    std::filesystem::remove(folder);
    std::filesystem::rename(away, folder);
    // Somebody else is edited now. The first edit exists in memory alone and has to be stored
    // along with this one.
    game->editChar = hero + 1;
    game->screen = Screen::Editor;
    LeaveScreen(*game);
    const int second = widen(hero + 1);
    Leave();
    EXPECT_FALSE(isTold());
    game = &StartAtTitle();
    EXPECT_EQ(game->characters[hero].charScale[Slot::Body], first);
    EXPECT_EQ(game->characters[hero + 1].charScale[Slot::Body], second);
}

TEST_F(Editor, PutsNoHalfTypedNameOnClothesWhenTheProgramIsLeftForAMoment) {
    GameState& game = Open(Career::None, Request::EditRoster);
    const std::string worn = game.characters[0].charSlogan;
    game.Own<EditorView>().name = "M";
    // Being left for a moment saves the edit, but the typing goes on afterwards. Taking over the
    // name now would put "M" on the clothes.
    game.inputQueue.Push({.kind = InputKind::Deactivate});
    Run(1);
    EXPECT_EQ(game.characters[0].charSlogan, worn);
}

TEST_F(Editor, KeepsWhoIsMadeForACareerAlsoWhenItDoesNotBegin) {
    for (const bool talksToBoss : {false, true}) {
        GameState& game = Open(Career::Booker, Request::NewCareer);
        const int contract = game.characters[hero].charContract, wider = game.characters[hero].charScale[Slot::Body] + 3;
        GenerateCareer(game);
        // Stands for whatever a career changes in a person: it must last as long as the program
        // runs and be gone after a restart, while the new width stays.
        game.characters[hero].charContract = contract + 5;
        game.characters[0].charScale[Slot::Body] = wider;
        // Without this the program is left in the editor; with it, in the meeting that follows,
        // where the edit has already been taken over.
        if (talksToBoss) Leave();
        game.inputQueue.Push({.kind = InputKind::Deactivate});
        Run(1);
        EXPECT_EQ(game.screen, talksToBoss ? Screen::Meeting : Screen::Editor);
        EXPECT_EQ(game.characters[hero].charContract, contract + 5) << "here the career goes on";
        const GameState& again = StartAtTitle();
        EXPECT_EQ(again.characters[hero].charScale[Slot::Body], wider);
        EXPECT_EQ(again.characters[hero].charContract, contract) << "the career has not begun";
    }
}

TEST_F(Editor, KeepsABookersPeopleWhenTheWindowIsClosedOverThem) {
    for (const bool isDone : {false, true}) {
        // Here a career is really under way, so the restart has to bring back both the career and
        // the edited person. He is closed once in the editor and once on the roster behind it.
        GameState& game = StartCareer(Career::Booker, hero);
        game.editChar = hero;
        game.screenAgenda = Request::EditRoster;
        game.screen = Screen::Editor;
        LeaveScreen(game);
        Run(12);
        const int wider = game.characters[0].charScale[Slot::Body] += 3;
        if (isDone) Leave();
        EXPECT_EQ(game.screen, isDone ? Screen::CharacterSelect : Screen::Editor);
        game.inputQueue.Push({.kind = InputKind::Close});
        Run(1);
        const GameState& again = StartAtTitle();
        EXPECT_EQ(again.characters[hero].charScale[Slot::Body], wider);
        EXPECT_EQ(again.gamActive, Career::Booker);
    }
}

TEST_F(Editor, InACareerALookCostsMoneyAndIsSavedWithTheWeek) {
    constexpr struct { int box, screen; } waysOut[] = {{7, Screen::Calendar}, {2, Screen::Training}};
    for (const auto& [box, screen] : waysOut) {
        GameState& game = Open(Career::Wrestler, Request::None);
        // Without creative control, or with a lock, the editor would refuse to change the costume
        // in this mode.
        game.characters[hero].charClause[Clause::CreativeControl] = 1;
        game.characters[hero].charEditBlock = EditLock::None;
        game.gamCostumeChanges = 0;
        // Starts as saved, so that the 0 at the end shows that leaving with a changed look makes
        // the career unsaved again.
        game.gamSaved = 1;
        // One more than the stored piece, so copy and person differ for certain. This single
        // change costs 25.
        game.characters[0].charLimb[1][Slot::RightElbowPad] = game.characters[hero].charLimb[1][Slot::RightElbowPad] + 1;
        Press(box);
        Run(2);
        EXPECT_EQ(game.gamCostumeChanges, 25);
        EXPECT_EQ(game.screen, screen);
        EXPECT_EQ(game.gamSaved, 0);
    }
}

TEST_F(Editor, ASecondChangeOfGenderBringsTheOldCostumesBack) {
    constexpr int gender = 3, choice = 7;
    GameState& game = Open(Career::None, Request::EditRoster);
    CharacterRecord& copy = game.characters[0];
    // Copies and not references, since the first press overwrites the costumes they are compared
    // with later.
    const auto worn = copy.charLimb;
    const auto red = copy.charR;
    GoToPage(game, EditPage::Profile);
    Press(gender);
    Run(1);
    EXPECT_NE(copy.charLimb[1][Slot::Body], worn[1][Slot::Body]) << "dressed anew";
    // Chosen between the two presses. The second one brings the old costumes back but must leave
    // this hat alone.
    copy.charLimb[2][Slot::Hat] = choice;
    Press(gender);
    Run(1);
    for (int costume = 1; costume <= 3; ++costume)
        for (int slot = 1; slot <= Slot::count; ++slot) {
            const bool chosenSince = costume == 2 && slot == Slot::Hat;
            EXPECT_EQ(copy.charLimb[costume][slot], chosenSince ? choice : worn[costume][slot]) << costume << " " << slot;
            EXPECT_EQ(copy.charR[costume][slot], red[costume][slot]) << costume << " " << slot;
        }
}

TEST_F(Editor, AColourFollowsTheFingerThatStraysOverTheNextOne) {
    GameState& game = Open(Career::None, Request::EditRoster);
    OpenLimb(game, Slot::Body);
    Run(12);
    const CharacterRecord& copy = game.characters[0];
    const double green = copy.charG[1][Slot::Body];
    const Picture &redSlider = *game.menuSlider[1], &greenSlider = *game.menuSlider[2];
    game.inputQueue.Push({.kind = InputKind::PointerDown, .x = redSlider.x, .y = redSlider.y});
    Run(1);
    // The finger is now at the height of the green slider and far to the right. Red still follows
    // it, up to 2, because the press began there; green stays as it was.
    game.inputQueue.Push({.kind = InputKind::PointerMove, .x = game.screenWidth - 1.0, .y = greenSlider.y});
    Run(1);
    EXPECT_EQ(copy.charR[1][Slot::Body], 2);
    EXPECT_EQ(copy.charG[1][Slot::Body], green);
}

TEST_F(Editor, LetsAFingerGoOnWhenTheControllerThatSpellsANameIsGone) {
    build.device = Device::IOS;
    GameState& game = Open(Career::None, Request::EditRoster);
    const int pad = game.inputQueue.PlugPad("Some Pad");
    GoToPage(game, EditPage::Profile);
    Run(12);
    game.inputQueue.MovePad(pad, PadPlace::South, 1);
    Run(2);
    ASSERT_TRUE(game.Own<EditorView>().spells);
    // The pad goes without closing the spelling. If that stayed open, the finger on the arrow
    // below would not lead back to the main page.
    game.inputQueue.UnplugPad(pad);
    Run(20);
    game.inputQueue.Push({.kind = InputKind::FingerDown, .x = game.menuArrow[0]->x, .y = game.menuArrow[0]->y});
    Run(2);
    EXPECT_EQ(game.screenPage, EditPage::Main);
}

TEST_F(Editor, AsksWhoHasTheSay) {
    // The free editor ignores the lock. In a career box 4 needs both creative control and no lock.
    // For a new career it opens without either, but box 6 stays shut.
    const struct { int mode, agenda; bool control; int lock, box; bool open; } cases[] = {
        {Career::None, Request::EditRoster, false, EditLock::Costumes, 4, true}, {Career::Wrestler, Request::None, false, EditLock::None, 4, false},
        {Career::Wrestler, Request::None, true, EditLock::None, 4, true}, {Career::Wrestler, Request::None, true, EditLock::Costumes, 4, false},
        {Career::Wrestler, Request::NewCareer, false, EditLock::Costumes, 4, true}, {Career::Wrestler, Request::NewCareer, false, EditLock::None, 6, false}};
    for (const auto& one : cases) {
        GameState& game = Open(one.mode, one.agenda);
        game.characters[hero].charClause[Clause::CreativeControl] = one.control;
        game.characters[hero].charEditBlock = one.lock;
        Press(one.box);
        // A box that opens leaves the main page, and one that is refused stays there with a
        // reason, so exactly one of the two checks for an open page and a refusal can hold.
        EXPECT_EQ(game.screenPage != EditPage::Main, one.open) << one.mode << " " << one.agenda << " " << one.lock;
        EXPECT_EQ(game.Own<EditorView>().refusal.empty(), one.open) << "he is told why";
    }
}

TEST(EditorNames, StandOnTheClothesAlsoWhenTheyAreNew) {
    // A slogan equal to the last name gets the new last name, "Hansen" without "von". One equal to
    // the whole name gets the whole new name. Any other, such as "OUCH", stays.
    struct Case { const char *slogan, *after; } cases[] = {{"Cobb", "Hansen"}, {"Ty Cobb", "Max von Hansen"}, {"OUCH", "OUCH"}};
    for (const Case& row : cases) {
        CharacterRecord person;
        person.charName = "Ty Cobb", person.charSlogan = row.slogan;
        Rename(person, "Max von Hansen");
        EXPECT_EQ(person.charSlogan, row.after);
    }
}

TEST(EditorNames, HoldOnlyWhatAFileCanHold) {
    // The bar and the line break are dropped from the name and the rest closes up. Accented
    // letters stay, and 40 letters are cut to 24.
    EXPECT_EQ(CleanName("Joe|Bloggs\n"), "JoeBloggs");
    EXPECT_EQ(CleanName(std::string(40, 'a')), std::string(24, 'a'));
    EXPECT_EQ(CleanName("Ángel"), "Ángel");
    EXPECT_EQ(WithoutMargins("  Joe Bloggs "), "Joe Bloggs");
    // A name of nothing but spaces ends up empty.
    EXPECT_EQ(WithoutMargins("   "), "");
}
