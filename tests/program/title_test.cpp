
/*
 * Walks through the title menus by pressing boxes by number and checks which screen, page and
 * agenda they lead to. GoTo starts the program as for a player who has been here before;
 * KeepCareer, called ahead of it, leaves a saved career on disk for that start to find. The last
 * test asks PromotedPage directly, without the program.
 */
#include "career/progress.h"
#include "core/sounds.h"
#include "program.h"
#include "shell/link_tiles.h"

struct Titles : Program {
    void KeepCareer() { SaveGame(StartCareer(Career::Wrestler)); }
    // The stored boot count makes the player no newcomer; without it the menus skip the choice of
    // universes and the numbers of the boxes lead elsewhere. Each number is pressed in turn from
    // the title's first page.
    void GoTo(std::initializer_list<int> boxes) {
        WriteStore("System", R"({"gamBootCount": 3})");
        StartAtTitle();
        for (int box : boxes) Press(box);
    }
};

TEST_F(Titles, LeadToEveryScreen) {
    // Boxes to press from the title, then the screen reached and what it was opened for.
    struct Row { std::initializer_list<int> boxes; int screen, agenda; };
    for (const Row& row : {Row{{2}, Screen::RosterSelect, Request::EditRoster}, {{3}, Screen::Options, Request::None}, {{1, 1}, Screen::Preview, Request::None},
                           {{1, 2}, Screen::Preview, Request::Exhibition}, {{1, 3, 2, 1}, Screen::RosterSelect, Request::NewCareer}}) {
        GoTo(row.boxes);
        EXPECT_EQ(running->screen, row.screen);
        EXPECT_EQ(running->screenAgenda, row.agenda);
    }
}

TEST_F(Titles, NeverShowTheChoiceOfUniversesToANewcomer) {
    StartAtTitle();
    // The first start has no boot count on disk. The same presses that bring others to the choice
    // of universes lead straight to the roster here.
    for (int box : {1, 3, 2}) Press(box);
    Run(1);
    EXPECT_EQ(running->screen, Screen::RosterSelect);
    EXPECT_EQ(running->screenAgenda, Request::NewCareer);
}

TEST_F(Titles, AskBeforeASavedCareerIsForgotten) {
    KeepCareer();
    GoTo({1, 3, 3});
    EXPECT_EQ(running->screenPage, 4);
    // Opening the question changes nothing yet; the career is given up with the press that answers
    // it.
    EXPECT_EQ(running->gamActive, Career::Wrestler);
    Press(1);
    EXPECT_EQ(running->screenPage, 6);
    EXPECT_EQ(running->gamActive, Career::None);
    PressKey(Key::Esc);
    EXPECT_EQ(running->screenPage, 6) << "too early";
    // A page takes no Esc in its first frames, so that one long press does not leave several pages
    // at once. Twelve frames are enough.
    Run(12);
    PressKey(Key::Esc);
    EXPECT_EQ(running->screenPage, 2);
}

TEST_F(Titles, LeadBackToTheOldCareerWhoeverBeginsNoOther) {
    KeepCareer();
    // Agrees to forget the career and goes on to choose a wrestler, but begins nothing. The saved
    // file must still be whole then, because leaving by Esc loads the old career from it.
    GoTo({1, 3, 3, 1, 1});
    ASSERT_EQ(running->screen, Screen::RosterSelect);
    EXPECT_EQ(running->gamActive, Career::None);
    Run(12);
    PressKey(Key::Esc);
    ASSERT_EQ(running->screen, Screen::Title);
    EXPECT_EQ(running->gamActive, Career::Wrestler);
}

TEST_F(Titles, ContinueOnlyASavedCareer) {
    GoTo({1, 3});
    running->soundPlayer.TakePlayed();
    Press(1);
    EXPECT_EQ(running->screen, Screen::Title);
    // The refusal is heard as well: the last sound is the one for a blocked choice.
    EXPECT_EQ(running->soundPlayer.TakePlayed().back().name, sBlock);
    // Set by hand instead of saving a career; Continue looks at this value and takes gamMode from
    // it.
    running->gamActive = Career::Booker;
    Press(1);
    EXPECT_EQ(running->screen, Screen::Calendar);
    EXPECT_EQ(running->gamMode, Career::Booker);
}

/// Before, a newcomer who came from the lessons met the trainer again, in a match without an aim.
TEST_F(Titles, OfferAMatchThatCanBeWonAfterTheLessons) {
    GoTo({1, 1});
    // The lessons leave this aim behind in the match settings, and the exhibition has to replace
    // it.
    ASSERT_EQ(running->matchType, Aim::Aimless);
    Run(12);
    PressKey(Key::Esc);
    for (int box : {1, 2}) Press(box);
    ASSERT_EQ(running->screen, Screen::Preview);
    EXPECT_EQ(running->matchType, Aim::FirstFall);
}

TEST_F(Titles, BeginNoCareerWithTheLessonThatWasLeft) {
    GoTo({1, 1});
    // Pretends the player left in the middle of the lessons. A career must start with this and
    // gamCard at 0.
    running->gamTutorial = 4;
    Run(12);
    PressKey(Key::Esc);
    ASSERT_EQ(running->screen, Screen::Title);
    for (int box : {1, 3}) Press(box);
    EXPECT_EQ(std::pair(running->gamCard, running->gamTutorial), std::pair(0, 0));
}

TEST_F(Titles, RebuildTheUniverseOnlyAfterTheQuestion) {
    GoTo({1, 3, 2, 2});
    EXPECT_EQ(running->screenPage, 7);
    running->characters[5].charName = "Somebody Edited";
    // A trace of the old universe, set next to the changed name: rebuilding must clear both, or
    // the new career would treat someone as dead.
    running->eFatality = 5;
    Press(1);
    EXPECT_STREQ(running->scene->name, "Delay");
    // The rebuilding takes place behind the Delay scene, so the result is looked at after a few
    // frames and not right after the press.
    Run(7);
    EXPECT_EQ(running->screen, Screen::RosterSelect);
    EXPECT_EQ(running->screenAgenda, Request::NewCareer);
    EXPECT_NE(running->characters[5].charName, "Somebody Edited");
    EXPECT_EQ(running->eFatality, 0) << "nobody mourns the living";
}

TEST_F(Titles, QuitOnlyWhereTheDeviceHasNoOtherWay) {
    // Goes through the device numbers in order. On the three named below cExit starts the
    // quitting; on the others it is ignored.
    for (int device = Device::Desktop; device <= Device::Television; ++device) {
        build.device = device;
        StartAtTitle();
        running->cExit = 1;
        Run(1);
        const bool quits = device == Device::Desktop || device == Device::Android || device == Device::AmazonAndroid;
        EXPECT_EQ(running->quitting > 0, quits) << device;
        EXPECT_EQ(running->screen, Screen::Title) << "it stays until the program has ended";
    }
}

TEST_F(Titles, OfferOnlyLinksThatLeadSomewhere) {
    StartAtTitle();
    EXPECT_EQ(running->gLinkLogo[1]->alpha, 0);
    running->linkWebsite = "https://ringcraft.example";
    // Gives the tile time to appear. The second link still has no address and must stay invisible.
    Run(20);
    EXPECT_EQ(running->gLinkLogo[1]->alpha, 1);
    EXPECT_EQ(running->gLinkLogo[2]->alpha, 0);
}

TEST(PromotedPage, SuitsTheGameAndTheScreen) {
    GameState game;
    // Addresses for the products are parted by bars, and a space parts a page for small screens
    // from one for large ones. Product 2 gives "two" at 4.7 and "two-large" at 7.9; the third
    // place is empty, so product 3 falls back to the home page.
    game.linkWebsite = "home", game.linkSocial = "social", game.linkStore = "one|two two-large||four";
    const struct { int product; double screenSize; const char* page; } rows[] = {
        {1, 4.7, "one"}, {1, 7.9, "one"}, {2, 4.7, "two"}, {2, 7.9, "two-large"}, {3, 4.7, "home"}, {11, 4.7, "social"}, {12, 4.7, "home"}};
    for (const auto& row : rows) {
        game.adCrossover = row.product;
        game.screenSize = row.screenSize;
        EXPECT_EQ(PromotedPage(game), row.page) << row.product << " on " << row.screenSize;
    }
    // The product is still 12, which led to the home page above. A single address without bars now
    // serves it too.
    game.linkStore = "all";
    EXPECT_EQ(PromotedPage(game), "all") << "one address leads to all of them";
}
