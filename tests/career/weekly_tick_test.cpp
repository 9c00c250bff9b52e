/*
 * Checks what a single call of AdvanceDate does to a game. A test builds a Business, overwrites
 * just the fields its case depends on, ticks, and compares the fields afterwards. Whatever it
 * leaves alone keeps the fixture's value, such as the Strength of 70 against which growth from
 * training is measured. Where the outcome may vary, bounds are checked instead of exact numbers.
 */
#include "career/weekly_tick.h"

#include <gtest/gtest.h>

#include "business.h"
#include "career/dates.h"

TEST(Week, TheLastOneTurnsTheYear) {
    Business game;
    game.gamDate = 48;
    game.gamYear = game.gamStartYear = 2026;
    game.Player().charAge = 30;
    // Every date gets a show and a result of 1, so that the zeros expected below can only come
    // from the turn of the year.
    for (int date = 1; date <= 48; ++date) game.Week(date, Show::Taping, 30), game.gamResult[date] = 1;
    AdvanceDate(game);
    EXPECT_EQ(game.gamDate, 1);
    EXPECT_EQ(game.gamYear, 2027);
    EXPECT_EQ(CareerAge(game, 1), 31);
    // The new calendar may leave weeks empty, so the shows are only counted: more than 30 of the
    // 48 dates must hold one.
    int shows = 0;
    for (int date = 1; date <= 48; ++date) {
        EXPECT_EQ(game.gamOpponent[date], 0);
        EXPECT_EQ(game.gamResult[date], 0);
        shows += game.gamSchedule[date] != Show::None;
    }
    EXPECT_GT(shows, 30);
}

TEST(Week, HealsBringsBackAndCountsContracts) {
    for (int mode : {Career::Wrestler, Career::Booker}) {
        Business game(mode);
        CharacterRecord &hurt = game.characters[3], &away = game.characters[5], &worse = game.characters[6], &newcomer = game.characters[7];
        hurt.charInjured = worse.charInjured = Injury::Arm;
        // Times of 1 and 2 lie on either side of the limit: one tick ends the first injury and
        // leaves the second in place. The absences below are split in the same way.
        hurt.charInjuryTime = 1;
        worse.charInjuryTime = 2;
        hurt.charHealth = 0;
        away.charVacant = 1;
        newcomer.charVacant = 2;
        hurt.charArrived = worse.charArrived = 9;
        away.charArrived = newcomer.charArrived = 0;
        for (CharacterRecord* person : {&hurt, &away, &newcomer}) person->charContract = 1;
        game.gamOpponent[11] = 3;  // whom the player meets next isn't worn out elsewhere
        AdvanceDate(game);
        EXPECT_EQ(hurt.charInjured, Injury::None);
        EXPECT_EQ(hurt.charOldInjured, Injury::Arm);
        EXPECT_GE(hurt.charHealth, 35);
        EXPECT_LE(hurt.charHealth, 70);
        EXPECT_EQ(worse.charInjured, Injury::Arm);
        EXPECT_EQ(worse.charHealth, 0);
        EXPECT_EQ(hurt.charContract, 0);
        EXPECT_EQ(away.charVacant, 0);
        EXPECT_EQ(away.charOldVacant, 1);
        EXPECT_EQ(away.charArrived, 1);
        EXPECT_EQ(away.charContract, 0);
        EXPECT_EQ(newcomer.charContract, 1) << "he has not come yet";
    }
}

TEST(Week, ABookersOwnHouseChangesOnlyThroughHim) {
    Business game(Career::Booker);
    game.feds[1].fedPop = 62;
    game.feds[1].fedRep = 77;
    // The owner, 300, differs from the booker, 1, on purpose. In house 2 the tick makes booker 50
    // the owner, and here it must not do the same.
    game.feds[1].fedOwner = 300;
    game.feds[1].fedBooker = 1;
    game.feds[1].fedPolicy = Policy::Salaries;
    game.feds[2].fedBooker = 50;
    game.feds[2].fedPolicy = Policy::Salaries;
    game.feds[2].fedPop = game.feds[Fed::School].fedPop = 62;
    game.characters[1].charHealth = 100;
    AdvanceDate(game);
    EXPECT_EQ(game.feds[1].fedPop, 62);
    EXPECT_EQ(game.feds[1].fedRep, 77);
    EXPECT_EQ(game.feds[1].fedOwner, 300);
    EXPECT_EQ(game.feds[1].fedPolicy, Policy::None);
    EXPECT_EQ(game.feds[2].fedPolicy, Policy::Salaries);
    EXPECT_EQ(game.feds[2].fedOwner, 50);
    EXPECT_EQ(game.feds[2].fedPop, 65);
    EXPECT_EQ(game.feds[Fed::School].fedPop, 62);
    EXPECT_LE(game.characters[1].charHealth, 50);
    EXPECT_EQ(game.arenaSetup, 0);
}

TEST(Week, OnlyTheFitTrainAndOnlyTheYoungGrow) {
    const struct { const char* who; double health; int peaked, grows; double left; } trainees[] = {
        {"fit", 60, 0, 1, 50}, {"past his best", 60, 40, 0, 50}, {"worn out", 0, 0, 0, 0}};
    for (const auto& trainee : trainees) {
        Business game(Career::Booker);
        CharacterRecord& person = game.characters[2];
        person.charHealth = trainee.health;
        person.charStat[Stat::Stamina] = trainee.health > 0 ? 70 : 50;  // so much comes back at most
        person.charPeaked = trainee.peaked;
        person.charTraining = Stat::Strength;
        AdvanceDate(game);
        EXPECT_EQ(person.charStat[Stat::Strength], 70 + trainee.grows) << trainee.who;
        // A left of 0 is no exact value but marks the trainee who starts at 0: he must recover
        // something, yet no more than his Stamina of 50. The other two must end at exactly 50, ten
        // below where they began.
        EXPECT_TRUE(trainee.left == 0 ? person.charHealth > 0 && person.charHealth <= 50 : person.charHealth == trainee.left) << trainee.who;
        EXPECT_EQ(person.charTraining, Stat::Strength);
    }
}

TEST(Week, WearsOutEverybodyButThoseWhoMeetNext) {
    Business game;
    game.Player().charRelationship[Relation::Partner] = 4;
    game.characters[20].charPeaked = 1;
    int strongest = 0;
    for (int week = 0; week < 40; ++week) {
        // Setting the date back keeps 11 the coming week in each round. Health and injuries are
        // reset too, but stats are not, so growth can add up over the 40 ticks.
        game.gamDate = 10;
        game.gamOpponent[11] = 3;
        for (CharacterRecord& person : game.characters) person.charHealth = 90, person.charInjured = 0;
        const int before = game.characters[20].charStat[Stat::Strength];
        AdvanceDate(game);
        EXPECT_EQ(game.characters[1].charHealth, 100);
        EXPECT_EQ(game.characters[3].charHealth, 100);
        EXPECT_GE(game.characters[4].charHealth, 25) << "the player's partner is spared";
        ASSERT_LE(game.characters[20].charStat[Stat::Strength], before);
        for (const CharacterRecord& person : game.characters) strongest = std::max(strongest, person.charStat[Stat::Strength]);
    }
    EXPECT_GT(strongest, 73) << "others do grow";
}
