/*
 * Drives the screens on which people are chosen, moved, copied and searched for, and checks where
 * a pick leads and what is kept of it. Helpers turn taps, drags and pad movements into queued
 * input and run the frames that handle it, so timing is part of what is tested. Calling
 * StartAtTitle again serves as a restart: what is still there afterwards was stored. Two tests on
 * picks fill in the game state and call SelectCharacter themselves, one of them without any
 * program. World and SavedCareer turn the state into its stored text, so that two moments can be
 * compared.
 */
#include <algorithm>
#include <cmath>

#include "career/progress.h"
#include "characters/people_store.h"
#include "characters/transfers.h"
#include "editors/rosters/character_pick.h"
#include "editors/rosters/roster_strip.h"
#include "editors/rosters/search_results.h"
#include "editors/rosters/search_view.h"
#include "program.h"

namespace {

struct Choosing : Program {
    // Written in the constructor, so it is in the store before any test starts the program.
    Choosing() { WriteStore("System", R"({"gamBootCount": 3})"); }

    // Starts the program only if it is not running yet. A test can therefore plug in a pad or set
    // up a career first and then open the screen without losing it. Agenda and federation are set
    // before the screen changes, and 15 frames pass before the first input.
    GameState& Open(int screen, int agenda, int fed = 1) {
        if (!running) StartAtTitle();
        running->screenAgenda = agenda;
        running->fed = fed;
        Go(screen);
        Run(15);
        return *running;
    }
    // The target has to be written first, since LeaveScreen changes to the screen named there.
    void Go(int screen) {
        running->screen = screen;
        LeaveScreen(*running);
    }
    void Push(InputKind kind, double x, double y) { running->inputQueue.Push({.kind = kind, .x = x, .y = y}); }
    // Takes two frames, one for the press and one for the release, which counts wherever a test
    // measures the time between taps.
    void Tap(double x, double y) {
        Push(InputKind::PointerDown, x, y);
        Run(1);
        Push(InputKind::PointerUp, x, y);
        Run(1);
    }
    const Picture& BoxAt(int place) { return *running->menuBoxes[place].menuBox; }
    void TapBox(int place) { Tap(BoxAt(place).x, BoxAt(place).y); }
    /// Holds a box still until it is lifted, carries it to a place and lets go there.
    void Carry(int place, double x, double y) {
        Push(InputKind::PointerDown, BoxAt(place).x, BoxAt(place).y);
        // A press has to rest for some frames before the box is lifted; moved at once, it would
        // not carry anybody. If this fails, the ASSERT leaves Carry, but the calling test goes on.
        Run(12);
        ASSERT_EQ(running->moveFoc, place);
        Push(InputKind::PointerMove, x, y);
        Run(2);
        Push(InputKind::PointerUp, x, y);
        Run(1);
    }
    /// All that is ever stored of people and federations.
    std::string World() {
        // Saves first and reads back afterwards, so a call also overwrites what was in the store.
        // Differences that are not stored do not show.
        SaveDeviceChars(*running, 0);
        SaveDeviceRosters(*running);
        return ReadStore("Characters") + ReadStore("Rosters");
    }
    // Like World, this writes the store, here the progress of the career.
    std::string SavedCareer() {
        SaveProgress(*running);
        return ReadStore("Progress");
    }
    void CarryToSign(int place) { Carry(place, running->gFed[0]->x, running->gFed[0]->y); }
};

}  // namespace

TEST_F(Choosing, PicksBySecondTapOnTheSameBox) {
    Open(Screen::CharacterSelect, Request::EditRoster);
    TapBox(2);
    TapBox(3);
    TapBox(2);
    EXPECT_EQ(running->screen, Screen::CharacterSelect) << "a tap on another box lies between";
    EXPECT_EQ(running->foc, 2);
    Run(25);
    // Coming 25 frames after the last tap, this one counts as a first tap again, and the next one
    // is the second.
    TapBox(2);
    EXPECT_EQ(running->screen, Screen::CharacterSelect) << "too late";
    // Read before the tap, because that tap leaves the screen on which the place has a meaning.
    const int second = MemberAt(*running, 2);
    TapBox(2);
    EXPECT_EQ(running->screen, Screen::Editor);
    EXPECT_EQ(running->editChar, second);
}

TEST_F(Choosing, KeepsTheStripInPlaceUnderFingersBetweenPixels) {
    Open(Screen::CharacterSelect, Request::EditRoster);
    for (int place : {2, 5, 3, 8, 6}) {
        // Puts the finger at nine tenths of a pixel, where rounding could be taken for a small
        // drag. The places differ from one tap to the next, so none is a second tap that would
        // open the editor.
        Tap(std::floor(BoxAt(place).x) + 0.9, BoxAt(place).y);
        Run(40);
    }
    ASSERT_EQ(running->screen, Screen::CharacterSelect);
    EXPECT_EQ(running->scrollX, 0);
}

TEST_F(Choosing, ShowsEverybodyToWhomPressesTheSignThatCountsThem) {
    GameState& game = Open(Screen::CharacterSelect, Request::EditRoster);
    // Counted by box id, which starts at 1. Entry 0 stays unused and is left out of the count
    // below.
    std::vector<int> seen(static_cast<std::size_t>(game.menuBoxes.Count()) + 1);
    const auto look = [&] {
        // A box counts as seen when its centre lies within the screen.
        for (const MenuBoxRecord& box : game.menuBoxes)
            if (box.menuBox->x > 0 && box.menuBox->x < game.screenWidth) seen[box.id] += 1;
    };
    // The 40 frames let the strip come to rest before the next look.
    const auto press = [&] { Tap(60 * game.resX, 105 * game.resY), Run(40); };
    // Three looks with two presses between them have to be enough to show everybody at least once.
    look(), press(), look(), press(), look();
    EXPECT_EQ(std::count(seen.begin() + 1, seen.end(), 0), 0);
    const double end = game.scrollTX;
    press();
    EXPECT_GT(game.scrollTX, end) << "from the last page it leads back";
    EXPECT_EQ(game.screen, Screen::CharacterSelect);
}

TEST_F(Choosing, GoesOnByFingerWhenTheControllerIsGone) {
    build.device = Device::IOS;
    GameState& game = StartAtTitle();
    int pad = game.inputQueue.PlugPad("Some Pad");
    Open(Screen::CharacterSelect, Request::EditRoster);
    game.inputQueue.MovePad(pad, PadPlace::RightX, 1);
    Run(2);
    ASSERT_GT(game.moveFoc, 0);
    // The stick is still pushed when the pad goes, and no release is queued. The screen itself has
    // to let go of whoever was being carried.
    game.inputQueue.UnplugPad(pad);
    Run(2);
    EXPECT_EQ(game.moveFoc, 0) << "nobody is carried any longer";

    pad = game.inputQueue.PlugPad("Some Pad");
    Open(Screen::RosterSelect, Request::EditRoster);
    game.inputQueue.UnplugPad(pad);
    Run(2);
    for (int fed = 1; fed <= game.no_feds; ++fed) EXPECT_EQ(game.gFed[fed]->red, 1) << "sign " << fed << " looks closed";
}

TEST_F(Choosing, SendsPeopleToTheGymByAButton) {
    GameState& game = StartAtTitle();
    // The career is set up on the running program; Open then keeps it, since it does not start a
    // second time.
    game.gamMode = Career::Booker;
    game.gamChar = game.feds[1].fedBooker;
    const int pad = game.inputQueue.PlugPad("Some Pad");
    Run(2);
    Open(Screen::CharacterSelect, Request::EditRoster);
    CharacterRecord& person = game.characters[MemberAt(game, game.foc)];
    person.charVacant = person.charInjured = 0;
    // The button steps through the qualities in this order and after the last one back to 0, which
    // is no training. The button is let go between two presses, or they would be one.
    for (int stat : {int(Stat::Strength), int(Stat::Skill), int(Stat::Agility), int(Stat::Stamina), int(Stat::Toughness), 0}) {
        game.inputQueue.MovePad(pad, PadPlace::West, 1);
        Run(2);
        game.inputQueue.MovePad(pad, PadPlace::West, 0);
        Run(12);
        EXPECT_EQ(person.charTraining, stat);
    }
    EXPECT_EQ(game.screen, Screen::CharacterSelect);
}

TEST_F(Choosing, TakesAPressOnAQualityForOneOrder) {
    GameState& game = StartAtTitle();
    game.gamMode = Career::Booker;
    game.gamChar = game.feds[1].fedBooker;
    Open(Screen::CharacterSelect, Request::EditRoster);
    CharacterRecord& person = game.characters[MemberAt(game, game.foc)];
    person.charVacant = person.charInjured = person.charTraining = 0;
    const auto press = [&](int stat, int frames) {
        // The qualities stand 10 units apart below the profile, so Stat times 10 is the height of
        // its line, scaled to the screen.
        Push(InputKind::PointerDown, game.gProfile->x, game.gProfile->y + stat * 10 * game.resY);
        Run(frames);
        // Read while the finger is still down, so the order has to be given by the press and not
        // by the release.
        const int ordered = person.charTraining;
        Push(InputKind::PointerUp, game.gProfile->x, game.gProfile->y);
        Run(6);
        return ordered;
    };
    EXPECT_EQ(press(Stat::Skill, 12), Stat::Skill);
    EXPECT_EQ(press(Stat::Agility, 2), Stat::Agility);
    EXPECT_EQ(press(Stat::Agility, 12), 0) << "he takes it back";
    EXPECT_EQ(press(Stat::Agility, 20), 0) << "held on and on";
}

TEST_F(Choosing, LeadsEachPickToItsPurpose) {
    // The values are indices into people below: Own and Away are in federation 1 with the player,
    // Other is in 2 and Legend in 0. Away is the one with charVacant set.
    enum Who { Own, Other, Away, Player, Legend };
    struct Row { int mode, agenda; Who who; int screen, topic; };
    // A row that stays on CharacterSelect with topic -1 is a refused pick. The same person can
    // lead elsewhere by mode: Other leads to the editor in mode 0 and to negotiations in mode 2
    // when a roster is edited.
    const Row rows[] = {
        {0, Request::EditRoster, Other, Screen::Editor, -1}, {2, Request::EditRoster, Own, Screen::Editor, -1}, {2, Request::EditRoster, Away, Screen::CharacterSelect, -1},
        {2, Request::EditRoster, Other, Screen::Negotiations, 0}, {0, Request::Exhibition, Away, Screen::Preview, -1}, {2, Request::Exhibition, Away, Screen::CharacterSelect, -1},
        {0, Request::Tie, Other, Screen::Editor, -1}, {1, Request::Tie, Other, Screen::Meeting, 101}, {1, Request::Tie, Legend, Screen::CharacterSelect, -1},
        {2, Request::Tie, Other, Screen::CharacterSelect, -1}, {2, Request::Tie, Own, Screen::Editor, -1}, {1, Request::Browse, Own, Screen::CharacterSelect, -1},
        {2, Request::Hire, Own, Screen::Meeting, 1001}, {2, Request::Hire, Other, Screen::Negotiations, 0}, {2, Request::Hire, Player, Screen::CharacterSelect, -1}};
    for (const Row& row : rows) {
        // A fresh state for each row, without a program or frames, so no pick can influence the
        // next.
        GameState game;
        const int people[] = {11, 20, 12, 10, 30};
        for (int member : {10, 11, 12}) JoinRoster(game, member, 1);
        JoinRoster(game, 20, 2);
        JoinRoster(game, 30, 0);
        game.characters[12].charVacant = 3;
        game.gamMode = game.gamActive = row.mode;
        game.gamChar = game.editChar = 10;
        game.screenAgenda = row.agenda;
        game.screen = Screen::CharacterSelect;
        game.matchCastSlot = 1;
        // Marks the topic as untouched. 0 would not do, because negotiations start with it.
        game.negTopic = -1;
        SelectCharacter(game, people[row.who]);
        EXPECT_EQ(game.screen, row.screen) << "mode " << row.mode << ", agenda " << row.agenda << ", who " << row.who;
        EXPECT_EQ(game.negTopic, row.topic);
        // A tie is written only where the pick leads straight back to the editor. In mode 1 it
        // leads to a meeting instead, and the relationship is still 0 then.
        const bool tied = row.agenda == Request::Tie && row.screen == Screen::Editor;
        EXPECT_EQ(game.characters[10].charRelationship[1], tied ? people[row.who] : 0);
    }
}

TEST_F(Choosing, KeepsACastOfSixApart) {
    Open(Screen::Title, Request::Exhibition);
    running->no_wrestlers = 6, running->no_refs = 0, running->no_plays = 6;
    // Entry 0 is unused, and slot 2 holds 12. Choosing 15, who is in slot 5, changes nothing;
    // choosing 40 replaces 12 and leaves the other five where they are.
    running->matchCast = {0, 11, 12, 13, 14, 15, 16};
    running->matchCastSlot = 2;
    Open(Screen::CharacterSelect, Request::Exhibition);
    SelectCharacter(*running, 15);
    EXPECT_EQ(running->screen, Screen::CharacterSelect) << "he is the fifth already";
    SelectCharacter(*running, 40);
    Run(1);
    EXPECT_EQ(running->matchCast, (std::vector<int>{0, 11, 40, 13, 14, 15, 16}));
    EXPECT_EQ(running->no_plays, 6);
    EXPECT_EQ(running->players[6].pChar, 16);
}

TEST_F(Choosing, ExchangesPlacesForGood) {
    Open(Screen::CharacterSelect, Request::EditRoster, 2);
    const int first = MemberAt(*running, 1), fifth = MemberAt(*running, 5);
    // This is an exchange and not an insertion: who stood fifth goes to the first place. It is
    // checked again after a restart.
    Carry(1, BoxAt(5).x, BoxAt(5).y);
    EXPECT_EQ(MemberAt(*running, 5), first);
    StartAtTitle();
    EXPECT_EQ(running->feds[2].fedRoster[1], fifth);
    EXPECT_EQ(running->feds[2].fedRoster[5], first);
}

TEST_F(Choosing, MovesOnlyWhoWasDroppedOnTheSignOfTheFreeEditor) {
    Open(Screen::CharacterSelect, Request::Exhibition, 2);
    CarryToSign(3);
    EXPECT_EQ(running->screen, Screen::CharacterSelect) << "a cast is chosen here, nobody moves";
    EXPECT_EQ(running->moveFoc, 0);

    Open(Screen::CharacterSelect, Request::EditRoster, 2);
    // Two different people: whoever was edited last must stay in his house when just the sign is
    // tapped, and the one carried to the sign has to move.
    const int edited = running->editChar = MemberAt(*running, 7), lifted = MemberAt(*running, 3);
    Tap(running->gFed[0]->x, running->gFed[0]->y);
    ASSERT_EQ(running->screen, Screen::RosterSelect);
    Run(15);
    Tap(running->gFed[4]->x, running->gFed[4]->y);
    Run(15);
    EXPECT_EQ(running->characters[edited].charFed, 2) << "only the roster was changed";

    Open(Screen::CharacterSelect, Request::EditRoster, 2);
    CarryToSign(3);
    ASSERT_EQ(running->screen, Screen::RosterSelect);
    Run(15);
    Tap(running->gFed[5]->x, running->gFed[5]->y);
    Run(2);
    EXPECT_EQ(running->screen, Screen::CharacterSelect);
    // The screen comes back with the focus on the one who was moved, at his new place.
    EXPECT_EQ(MemberAt(*running, running->foc), lifted);
    StartAtTitle();
    EXPECT_EQ(running->characters[lifted].charFed, 5) << "after a restart too";
    EXPECT_EQ(running->characters[edited].charFed, 2);
}

TEST_F(Choosing, PastesForGoodAndOnlyWhatWasCopied) {
    Open(Screen::CharacterSelect, Request::EditRoster);
    const int source = MemberAt(*running, 4), target = MemberAt(*running, 2);
    const std::string untouched = running->characters[target].charName;
    // The manager belongs to federation 5 while the target is in 1, so the paste has to drop him
    // although it takes over the rest.
    running->characters[source].charRelationship[Relation::Manager] = running->feds[5].fedRoster[1];
    TapBox(2);
    PressKey('2');
    EXPECT_EQ(running->characters[target].charName, untouched) << "nobody was copied yet";
    Run(10);
    TapBox(4);
    // Key 1 copies whoever has the focus and key 2 pastes over him, so the box is tapped before
    // each. The frames between let the taps count as separate ones.
    PressKey('1');
    Run(10);
    TapBox(2);
    PressKey('2');
    const std::string copied = running->characters[source].charName;
    StartAtTitle();
    EXPECT_EQ(running->characters[target].charName, copied);
    EXPECT_EQ(running->characters[target].charRelationship[Relation::Manager], 0) << "who works in another house";
}

TEST_F(Choosing, LeavesNoTraceOfACareerThatWasNotBegun) {
    StartAtTitle();
    for (const auto& [mode, fed] : {std::pair{int(Career::Wrestler), int(Fed::Hollywood)}, {int(Career::Wrestler), 3}, {int(Career::Booker), 3}}) {
        const int player = running->feds[fed].fedRoster.back();
        // gamActive describes the career under way and gamMode the one about to be chosen, so the
        // two can differ here.
        running->gamActive = Career::Booker, running->gamChar = 12, running->gamDate = 30, running->gamBank = 4321;  // one is under way
        running->gamMode = mode;
        const std::string career = SavedCareer();
        running->screenAgenda = Request::NewCareer;
        running->fed = running->characters[player].charFed;
        running->characters[player].charRelationship[Relation::Partner] = 50;
        running->characters[player].charDebut = 2020;
        const std::string before = World(), name = running->characters[player].charName;
        const int apron = running->arenaApron, backdrop = running->arenaBackground;
        Open(Screen::CharacterSelect, Request::NewCareer, running->fed);
        SelectCharacter(*running, player);
        Run(1);
        ASSERT_EQ(running->screen, Screen::Editor);
        ASSERT_EQ(running->gamActive, mode);
        // If nothing had changed at this point, finding the old state again further down would
        // prove nothing.
        ASSERT_NE(World(), before);
        running->characters[player].charName = "New Name";
        // Going back from the editor to the choice is what undoes the new career: the ties and the
        // debut are as before, the look of the arena too, but the edited name stays.
        Go(Screen::CharacterSelect);
        EXPECT_EQ(MemberAt(*running, running->foc), player);
        EXPECT_EQ(running->gamActive, Career::None);
        EXPECT_EQ(running->arenaApron, apron);
        EXPECT_EQ(running->arenaBackground, backdrop);
        EXPECT_EQ(running->characters[player].charName, "New Name") << "what was edited stays";
        // The name is put back by hand, because edits survive and World would otherwise differ by
        // it.
        running->characters[player].charName = name;
        EXPECT_EQ(World(), before);
        // Only on the way to the title does the old career return; until then gamActive is None.
        Go(Screen::Title);
        EXPECT_EQ(SavedCareer(), career) << "the old one goes on";
        EXPECT_EQ(World(), before);
    }
}

TEST_F(Choosing, FindsEverybodyUnderTheLetterOfHisName) {
    // Accents are dropped and small letters raised, so "Ángel" is under A and "el" under E. Names
    // that begin with no such letter, and the empty one, give "".
    const struct { const char *name, *letter; } rows[] = {{"Ángel Feroz", "A"}, {"el Santito", "E"}, {"Übermut", "U"}, {"Łukasz", "L"}, {"50 Cents", ""}, {"", ""}, {"\xE5\xBC\xA0", ""}};
    for (const auto& row : rows) EXPECT_EQ(SearchLetter(row.name), row.letter) << row.name;
}

TEST_F(Choosing, OpensTheNameFromWhichAFingerIsLifted) {
    StartAtTitle();
    running->optDevice = Device::Android;
    GameState& game = Open(Screen::Search, Request::EditRoster);
    const auto& view = game.Own<Search>();
    // The list is 270 units high and shared evenly by its rows. The press goes into the top row
    // and the finger then moves one row down.
    const double x = 100 * game.resX, rowHeight = 270.0 / view.rows * game.resY, first = 120 * game.resY;
    Push(InputKind::PointerDown, x, first);
    Run(3);
    EXPECT_TRUE(view.plate->visible) << "he sees whom he means";
    const double shown = view.plate->y;
    Push(InputKind::PointerMove, x, first + rowHeight);
    Run(3);
    EXPECT_GT(view.plate->y, shown);
    // While the finger is down nothing is picked. On release the row under it counts, the second,
    // not the one where the press began.
    EXPECT_EQ(game.foc, 0);
    Push(InputKind::PointerUp, x, first + rowHeight);
    Run(1);
    EXPECT_EQ(game.foc, 2);
}

TEST_F(Choosing, ReachesEveryResultOfTheSearch) {
    Open(Screen::Search, Request::Exhibition);
    // Sixty people share the beginning of a name, more than the list shows at once, so it has to
    // be pulled to reach the later ones.
    for (int character = 101; character <= 160; ++character) running->characters[character].charName = "Quentin " + std::to_string(character);
    Tap(212 * running->resX, 77 * running->resY);
    ASSERT_GE(running->no_results, 60);
    const double y = 200 * running->resY;
    // The finger travels 540 units to the left. A release after such a way must count as the end
    // of a pull and not as a tap on a name.
    Push(InputKind::PointerDown, 550 * running->resX, y);
    Run(1);
    Push(InputKind::PointerMove, 10 * running->resX, y);
    Run(20);
    Push(InputKind::PointerUp, 10 * running->resX, y);
    Run(1);
    EXPECT_EQ(running->foc, 0) << "the list was pulled, nobody picked";
    Tap(310 * running->resX, 120 * running->resY);
    Run(5);
    ASSERT_EQ(running->screen, Screen::CharacterSelect);
    Run(1);
    // Which of the sixty lies under the tap is left open; the seven letters they share are enough.
    EXPECT_EQ(running->characters[MemberAt(*running, running->foc)].charName.substr(0, 7), "Quentin");
}
