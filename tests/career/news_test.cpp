/*
 * Plays the news page and the feed inside a running program and checks where they lead and what
 * they show. The page tests begin a career, empty its events, add their own with `AddEvent`, call
 * `Open` and then let frames pass with `Run` or `ReadNews`. They all work on the one running game,
 * so its fields are put in order before the page opens. Two feed tests call `ComposePost` directly
 * on a clip, while the last one goes through the feed's own screen.
 */
#include <gtest/gtest.h>

#include <set>

#include "news/articles.h"
#include "news/cover.h"
#include "news/feed_posts.h"
#include "program.h"

namespace {

struct News : Program {
    // Puts `matchLegit` and `gamMeetings` at 1, so that a row of the table below which sets 0, -1,
    // 4 or 5 departs from one known state.
    GameState& BeginCareer(int mode) {
        GameState& game = StartCareer(mode);
        game.gamOnline = 0;
        game.gamMeetings = game.matchLegit = game.arenaSetup = 1;
        return game;
    }
    void Open() {
        running->screen = Screen::News;
        LeaveScreen(*running);
    }
};

/// Nobody can knock and change the way.
void SendEverybodyAway(GameState& game) {
    for (CharacterRecord& person : game.characters) person.charVacant = 9;
    for (FederationRecord& house : game.feds) house.fedBooker = 0;
}

}  // namespace

TEST_F(News, LeadOnByWhatHasHappened) {
    // With `matchLegit` at -1 the meetings decide: 4 leads to the calendar, 5 to the finances.
    // With `matchLegit` at 0 the mode decides: the wrestler goes to the calendar, the booker to
    // the choice of characters.
    const struct { const char* story; int mode; void (*happens)(GameState&); int leadsTo; } weeks[] = {
        {"a wrestler is paid", Career::Wrestler, [](GameState&) {}, Screen::Finances},
        {"a booker goes on with his show", Career::Booker, [](GameState&) {}, Screen::Calendar},
        {"a wrestler has sparred", Career::Wrestler, [](GameState& game) { game.matchLegit = 0; }, Screen::Calendar},
        {"he has brawled before the show", Career::Wrestler, [](GameState& game) { game.matchLegit = -1, game.gamMeetings = 4; }, Screen::Calendar},
        {"he has brawled after his match", Career::Wrestler, [](GameState& game) { game.matchLegit = -1, game.gamMeetings = 5; }, Screen::Finances},
        {"a booker's man has sparred", Career::Booker, [](GameState& game) { game.matchLegit = 0; }, Screen::CharacterSelect},
        {"it is the week's news", Career::Wrestler, [](GameState& game) { SendEverybodyAway(game), game.gamMeetings = 0; }, Screen::Calendar},
        {"he has lost his job", Career::Wrestler, [](GameState& game) { game.characters[12].charFed = 0; }, Screen::Title}};
    for (const auto& week : weeks) {
        SCOPED_TRACE(week.story);
        GameState& game = BeginCareer(week.mode);
        // Counting from zero makes the two events added next articles 1 and 2, whatever the start
        // of the career had put there.
        game.no_events = 0;
        for (int person : {12, 30}) AddEvent(game, person, 0);
        game.articles[2].eReaction = -1;
        Open();
        // The change comes after the page has opened, so a way on that was fixed at opening would
        // fail the rows that differ from the first two.
        week.happens(game);
        ReadNews();
        EXPECT_EQ(game.screen, week.leadsTo);
        // Holds in both directions: the career is over if the way leads to the title, and goes on
        // if it leads elsewhere.
        EXPECT_EQ(game.gamActive == Career::None, week.leadsTo == Screen::Title);
        EXPECT_EQ(game.chThemeVol, game.optMusicVol / 100.0) << "the music is back";
    }
}

TEST_F(News, AboutNobodyShowNobodyAndChangeNobody) {
    GameState& game = BeginCareer(Career::Wrestler);
    game.characters[0].charName = "Working Copy";
    // The two values differ so that a page which carried the new health over to record 0 would be
    // noticed: 30 would have become 90.
    game.characters[0].charHealth = 30, game.characters[0].charNewHealth = 90;
    game.no_events = 0;
    AddEvent(game, 0, -50);  // of which nobody writes
    AddEvent(game, 12, 0);
    Open();
    Run(20);
    EXPECT_EQ(game.articles[1].eHeadline, "");
    // Far to the left of the stage counts as not shown; once the second page is open, body 1 must
    // stand at a positive x.
    for (const PlayerRecord& body : game.players) EXPECT_LT(body.pX, -500);
    EXPECT_FALSE(game.gProfile->visible);
    EXPECT_EQ(game.characters[0].charHealth, 30);
    // Press and release together make one click, which turns from article 1 to article 2.
    for (InputKind kind : {InputKind::PointerDown, InputKind::PointerUp}) game.inputQueue.Push({.kind = kind, .x = 300, .y = 200});
    Run(2);
    EXPECT_EQ(game.foc, 2);
    EXPECT_GT(game.players[1].pX, 0);
    EXPECT_TRUE(game.gProfile->visible);
}

TEST_F(News, WaitForTheReaderWhileAThumbRests) {
    GameState& game = BeginCareer(Career::Wrestler);
    game.no_events = 0;
    for (int page = 1; page <= 4; ++page) AddEvent(game, 0, -50);  // about nobody, so that nothing moves
    Open();
    Run(20);
    // The press has no release, so the thumb stays down for all 60 frames. It may turn one page
    // and no more; with four pages, a press that repeated itself would show as 3 or 4.
    game.inputQueue.Push({.kind = InputKind::PointerDown, .x = 5, .y = 200});
    Run(60);
    EXPECT_EQ(game.foc, 2) << "there is no way back to a page";
}

TEST_F(News, ShowTheFacesOfBothWhomTheyAreAbout) {
    GameState& game = BeginCareer(Career::Wrestler);
    int hidden = 0;
    for (int other = 20; other < 100; ++other) {
        game.no_events = 0;
        AddEvent(game, 12, 0);
        // Overwrites the second person after `AddEvent`, so that 12 is paired in turn with each of
        // 20 to 99, which makes 80 pairs of different build.
        game.articles[1].eChar[2] = other;
        Open();
        Run(1);
        // `HidesFace` is given the one with the greater `pZ` first, as he stands in front of the
        // other.
        const bool isBefore = game.players[2].pZ > game.players[1].pZ;
        hidden += HidesFace(game.players[isBefore ? 2 : 1], game.players[isBefore ? 1 : 2]);
    }
    EXPECT_LE(hidden, 2) << "of 80; 21 would be if nobody stepped aside";
}

/// People of the match and others write about it and about everything else, in whole sentences.
TEST_F(News, TheFeedHasMuchToSay) {
    std::set<std::string> said;
    for (int mode : {Career::Wrestler, Career::Booker}) {
        GameState& game = BeginCareer(mode);
        game.players = Table<PlayerRecord>(game.no_plays = 5);
        game.no_wrestlers = 2, game.no_refs = game.no_managers = 1;
        for (PlayerRecord& body : game.players) {
            // Body 1 is character 12, body 2 is 13 and so on, so the player's own character is
            // among the people of the match and must still not be the author.
            body.pChar = 11 + body.id;
            body.pTeam = body.id;
            body.pRole = body.id <= 2 ? Role::Wrestler : body.id == 3 ? Role::Referee : Role::Manager;
            body.pActive = Active::TakesPart;
            body.pBlood = body.id;
        }
        game.players[4].pClient = 1;
        Clip post(game, "Post");
        for (int round = 0; round < 1500; ++round) {
            game.gamDate = 1 + round % 48;
            // Goes through the three outcomes: remainder 0 gives 0 and 0, a draw; 1 gives winner 1
            // and loser 2; 2 gives winner 2 and loser 1.
            game.matchWinner = round % 3, game.matchLoser = (3 - game.matchWinner) % 3;
            const int author = ComposePost(game, *post);
            EXPECT_NE(author, game.gamChar);
            const std::string text = post->Text("Message").text;
            // A brace in the finished text would be a placeholder that was never filled in.
            EXPECT_EQ(text.find_first_of("{}"), std::string::npos) << text;
            EXPECT_LT(text.size(), 100u) << text;
            // Posts that open with the same 12 characters count as one, so the number at the end
            // measures different sentences and not different names further on.
            said.insert(text.substr(0, 12));
        }
    }
    EXPECT_GT(said.size(), 150u);
}

TEST_F(News, TheFeedJudgesNobodyWhoHasDiedInTheMatch) {
    constexpr int winner = 12, dead = 13;
    GameState& game = BeginCareer(Career::Booker);
    game.players = Table<PlayerRecord>(game.no_plays = game.no_wrestlers = 2);
    for (PlayerRecord& body : game.players) body.pChar = body.id == 1 ? winner : dead, body.pTeam = body.id, body.pBlood = 4;
    game.matchWinner = 1, game.matchLoser = 2;
    game.characters[dead].charName = "Baron Hollow";
    game.characters[dead].charFed = Fed::Legends;
    Clip post(game, "Post");
    // One post proves little, as the choice varies; the handle, which is the name without its
    // space, must be missing from all 300.
    for (int round = 0; round < 300; ++round) {
        ComposePost(game, *post);
        EXPECT_EQ(post->Text("Message").text.find("@BaronHollow"), std::string::npos) << post->Text("Message").text;
    }
}

/// With a page to follow the feed ends soon after the click; without one it was a tap like any other.
TEST_F(News, APostIsFollowedWhereThereIsAPage) {
    for (const char* address : {"https://example.org", ""}) {
        GameState& game = BeginCareer(Career::Wrestler);
        game.linkSocial = address;
        game.screen = Screen::Feed;
        LeaveScreen(game);
        while (game.foc < 2) Run(1);
        Run(6);
        // The place is scaled by the resolution, so the click hits the same spot of the layout at
        // any window size.
        for (InputKind kind : {InputKind::PointerDown, InputKind::PointerUp}) game.inputQueue.Push({.kind = kind, .x = 530 * game.resX, .y = 40 * game.resY});
        // Nine frames after the click the feed is still open in both cases; the tenth closes it
        // where there is a page to follow.
        Run(9);
        EXPECT_EQ(game.screen, Screen::Feed);
        Run(1);
        EXPECT_EQ(game.screen == Screen::Feed, game.linkSocial.empty());
    }
}
