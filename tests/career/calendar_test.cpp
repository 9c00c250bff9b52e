/*
 * Drives the career calendar and the screens beside it in a running program, and checks what match
 * making and the start of a new career leave in the shared GameState. The tests write a situation
 * straight into that state, switch screens through LeaveScreen and let frames pass. Checks on a
 * screen therefore come after Run or Press, not right after the assignment.
 */
#include "career/career.h"
#include "career/mission_goal.h"
#include "career/new_career.h"
#include "match/exhibition.h"
#include "match/scene_cast.h"
#include "program.h"

namespace {

struct CareerWeeks : Program {
    // Date and schedule are written before LeaveScreen so that the screen opens on them; the 60
    // frames let it settle.
    void OpenCareer(int mode, int screen = Screen::Calendar) {
        GameState& game = StartCareer(mode);
        game.gamDate = 22;
        game.gamSchedule[22] = Show::Taping;
        game.screen = screen;
        LeaveScreen(game);
        Run(60);
    }
    // Scales x from layout units to the window, and runs a frame after each event so that a drag
    // arrives step by step.
    void Point(InputKind kind, double x) {
        running->inputQueue.Push({.kind = kind, .x = x * running->resX, .y = 160 * running->resY});
        Run(1);
    }
};

}  // namespace

TEST_F(CareerWeeks, TheMonthsGoAsFarAsTheFinger) {
    OpenCareer(Career::Wrestler);
    const double before = running->scrollX;
    Point(InputKind::PointerDown, 400);
    // Ten steps of 15 end at 400 - 150 = 250, and the page has to follow by the same 150.
    for (int step = 1; step <= 10; ++step) Point(InputKind::PointerMove, 400 - 15 * step);
    Run(60);
    EXPECT_NEAR(running->scrollX, before - 150, 1);
    Point(InputKind::PointerUp, 250);
}

TEST_F(CareerWeeks, WhatIsHeldSinceItLedBackToThemDoesNotLeafThroughThem) {
    OpenCareer(Career::Wrestler);
    const double thisWeek = running->scrollTX;
    const int pad = running->inputQueue.PlugPad("Pad");
    running->screen = Screen::Editor;
    LeaveScreen(*running);
    Run(20);
    // The shoulder goes down in the editor and is not released, so it is still held when the
    // calendar is back. Taken there as a new press, it would move scrollTX off the week noted
    // above.
    running->inputQueue.MovePad(pad, PadPlace::LeftShoulder, 1);
    Run(60);
    EXPECT_EQ(std::pair(running->screen, running->scrollTX), std::pair(int(Screen::Calendar), thisWeek));
}

TEST_F(CareerWeeks, AMatchIsAnnouncedTheSameHoweverOftenOneLooks) {
    OpenCareer(Career::Wrestler);
    GameState& game = *running;
    game.characters[game.gamChar].charRelationship[Relation::Partner] = 20;
    game.gamMatch[22] = Preset::OneOnOne, game.gamOpponent[22] = 30;
    const auto look = [&] {
        game.screen = Screen::Calendar;
        LeaveScreen(game);
        Run(3);
        return game.no_wrestlers;
    };
    const int announced = look();
    for (int visit = 0; visit < 12; ++visit) EXPECT_EQ(look(), announced);
}

TEST_F(CareerWeeks, AfterAMatchOthersAreSuggestedButWhatWasSetUpStays) {
    for (const bool played : {true, false}) {
        OpenCareer(Career::Booker, Screen::CardSelect);
        GameState& game = *running;
        game.no_segments = 6;
        GenerateExhibition(game);
        for (int slot : {1, 2}) game.characters[game.matchCast[slot]].charWorked = played;
        const int before = game.matchCast[1];
        game.matchState = played ? -1 : 0;
        Press(1);
        EXPECT_EQ(game.screen, Screen::Preview);
        // Slot 1 must hold somebody else after a match that was played, and the same person where
        // it was only set up.
        EXPECT_EQ(game.matchCast[1] == before, !played);
    }
}

TEST_F(CareerWeeks, WhoHasWorkedTonightIsNotSuggestedAgain) {
    OpenCareer(Career::Booker);
    GameState& game = *running;
    // Odd ids have worked and even ones have not, so a draw that ignores the flag would soon show
    // in 200 tries.
    for (CharacterRecord& person : game.characters) person.charWorked = person.id % 2;
    for (int tries = 0; tries < 200; ++tries) {
        GenerateExhibition(game);
        ASSERT_EQ(game.characters[game.players[game.matchPlayer].pChar].charWorked, 0);
    }
}

TEST_F(CareerWeeks, SayWhatTheOwnerWantsHowItStandsAndByWhen) {
    OpenCareer(Career::Booker);
    GameState& game = *running;
    game.gamMission = Stat::Strength, game.gamTarget = 80, game.gamDeadline = game.gamDate + 3;
    // A reference into the house's titles, so champion = 0 further down vacates the title itself.
    int& champion = game.feds[PlayersHouse(game)].fedChamp[Title::World];
    // Record 0 gets the same 77 as the champion: were a vacant title read through index 0, the
    // text would say 77% instead of vacant.
    game.characters[0].charStat[Stat::Strength] = game.characters[champion].charStat[Stat::Strength] = 77;
    EXPECT_EQ(DescribeMission(game), "Champion: Strength 80% (now 77%), 3 weeks");
    champion = 0;
    EXPECT_EQ(DescribeMission(game), "Champion: Strength 80% (vacant), 3 weeks");
    game.gamDeadline = game.gamDate;
    EXPECT_EQ(DescribeMission(game), "Champion: Strength 80% (vacant), this week");
}

TEST_F(CareerWeeks, TheMainEventIsForTheTitleWhileTheOwnerWantsAnotherChampion) {
    constexpr int weak = 60, wanted = 75;
    // A title match needs segment 6 of 6 and a champion below 75. The last two rows each break one
    // of these conditions.
    const struct { int segment, strength; bool championIsHurt, forTitle; } nights[] = {
        {6, weak, false, true}, {6, weak, true, true}, {6, wanted, false, false}, {5, weak, false, false}};
    for (const auto& night : nights) {
        SCOPED_TRACE(testing::Message() << "segment " << night.segment << ", strength " << night.strength << ", hurt " << night.championIsHurt);
        OpenCareer(Career::Booker);
        GameState& game = *running;
        const int house = PlayersHouse(game), champion = game.feds[house].fedChamp[Title::World];
        game.no_segments = 6, game.gamSegments = night.segment - 1;
        game.gamMission = Stat::Strength, game.gamTarget = wanted, game.gamDeadline = 26;
        game.characters[champion].charStat[Stat::Strength] = night.strength;
        game.characters[champion].charInjured = night.championIsHurt ? int(Injury::Arm) : 0;
        game.matchState = -1;
        game.screen = Screen::CardSelect;
        LeaveScreen(game);
        Run(20);
        Press(1);
        ASSERT_EQ(game.screen, Screen::Preview);
        ASSERT_EQ(game.matchReward == Reward::World, night.forTitle);
        if (!night.forTitle) continue;
        EXPECT_EQ(game.no_wrestlers, 2);
        EXPECT_EQ(FindInCast(game, champion) > 0, !night.championIsHurt);
        int goodEnough = 0;
        for (int slot : {1, 2}) goodEnough += game.characters[game.matchCast[slot]].charStat[Stat::Strength] >= wanted;
        // A healthy champion has 60, so just the challenger counts; if he is hurt, both in the
        // ring must reach 75.
        EXPECT_EQ(goodEnough, night.championIsHurt ? 2 : 1);
    }
}

TEST_F(CareerWeeks, ANewCareerBeginsWithoutTheAgesAndDealsOfTheLast) {
    GameState& game = StartAtTitle();
    game.gamMode = Career::Wrestler;
    game.gamChar = 12;
    game.gamManagerCut = 90;
    CharacterRecord &youngAgain = game.characters[30], &old = game.characters[31];
    // An age of 22 lies before the peak of 38, which is therefore cleared; 45 lies past it, so
    // that peak stays.
    youngAgain.charAge = 22, youngAgain.charPeaked = 38;
    old.charAge = 45, old.charPeaked = 38;
    GenerateCareer(game);
    EXPECT_EQ(game.gamManagerCut, 10);
    EXPECT_EQ(youngAgain.charPeaked, 0) << "he may still grow";
    EXPECT_EQ(old.charPeaked, 38);
}

TEST_F(CareerWeeks, ANewCareerFindsEveryHouseBookedAlsoThatWhichTheLastPlayerLeft) {
    GameState& game = StartAtTitle();
    game.feds[2].fedBooker = 0;
    game.gamMode = Career::Wrestler;
    // Taking over house 3's own booker leaves that house without one too, so two houses need
    // somebody new.
    game.gamChar = game.feds[3].fedBooker;
    GenerateCareer(game);
    for (const FederationRecord& house : game.feds) EXPECT_TRUE(house.fedBooker > 0 && house.fedBooker != game.gamChar) << house.fedName;
}
