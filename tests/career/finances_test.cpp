/*
 * Checks the weekly accounts of a wrestler and of a booker without running the program. CareerWeek
 * sets up week 10 for character 1 in house 1, a test changes the few values it is about, and Of
 * works out the accounts and returns one line of them. The other lines of the same calculation can
 * then be read from gamFinances.
 */
#include <gtest/gtest.h>

#include "career/finances.h"
#include "scene.h"

namespace {

struct CareerWeek : Scene {
    CareerWeek(int mode, int show) {
        gamMode = mode;
        gamChar = 1;
        gamDate = 10;
        gamSchedule[10] = show;
        gamAttendance = 1000;
        fed = characters[1].charFed = 1;
        CharacterRecord& player = characters[1];
        player.charSalary = 1000;
        player.charWorth = 5000;
        player.charProp = 0;
        player.charClause = {};
        player.charRelationship = {};
    }
    // Calculates anew on each call, so a change to the week shows only after another Of. Column 1
    // holds the figures these tests compare.
    int Of(int line) {
        CalculateFinances(*this);
        return gamFinances[line][1];
    }
};

}  // namespace

TEST(Finances, AWrestlerIsPaidByHisContractAndHisResult) {
    // The salary is 1000 throughout, so the large show pays 1.2 times as much. Guaranteed pay
    // helps after a defeat or in a week off but not when injured, where health cover is what
    // counts.
    const struct { const char* story; int show, result, guaranteed, health, pay; } weeks[] = {
        {"a win", Show::Taping, 1, 0, 0, 1000}, {"a defeat", Show::Taping, -1, 0, 0, 0}, {"a defeat with guaranteed pay", Show::Taping, -1, 1, 0, 1000},
        {"a week off", Show::None, 0, 0, 0, 0}, {"a week off with guaranteed pay", Show::None, 0, 1, 0, 1000}, {"a large show", Show::PayPerView, 1, 0, 0, 1200},
        {"charity", Show::Charity, 1, 1, 0, 0}, {"injured", Show::Injured, 0, 1, 0, 0}, {"injured with cover", Show::Injured, 0, 0, 1, 1000}};
    for (const auto& week : weeks) {
        CareerWeek game(Career::Wrestler, week.show);
        game.gamResult[10] = week.result;
        game.characters[1].charClause[Clause::GuaranteedPay] = week.guaranteed;
        game.characters[1].charClause[Clause::HealthCover] = week.health;
        EXPECT_EQ(game.Of(Account::Pay), week.pay) << week.story;
    }
}

TEST(Finances, TheManagerHasHisShareEvenOfNothing) {
    CareerWeek game(Career::Wrestler, Show::Taping);
    game.characters[1].charRelationship[Relation::Manager] = 5;
    EXPECT_EQ(game.Of(Account::Manager), 100);
    game.gamResult[10] = 1;
    game.characters[1].charSalary = 5000;
    EXPECT_EQ(game.Of(Account::Manager), 500);
    // With a salary of 5000 and a manager's share of 500, the balance is the bank plus 4500, less
    // the cost of living.
    EXPECT_EQ(game.gamFinances[Account::Balance][1], game.gamBank + 5000 - 500 - game.gamFinances[Account::Living][1]);
}

TEST(Finances, TheRichLiveBetterButNobodyForNothing) {
    // The first row shows the least a week costs, 100 with an empty bank. The others reach 1000 by
    // different mixes of bank, salary and worth.
    const struct { int bank, salary, worth, living; } lives[] = {{0, 100, 5000, 100}, {50000, 1000, 50000, 1000}, {500000, 1000, 5000, 1000}, {5000, 5000, 50000, 1000}};
    for (const auto& life : lives) {
        CareerWeek game(Career::Wrestler, Show::Taping);
        game.gamBank = life.bank;
        game.characters[1].charSalary = life.salary;
        game.characters[1].charWorth = life.worth;
        EXPECT_EQ(game.Of(Account::Living), life.living) << life.bank;
    }
}

TEST(Finances, ABookerPaysWhoWorksWhoMayStayHomeAndWhoIsHurt) {
    CareerWeek game(Career::Booker, Show::Taping);
    // Place 0 is a filler, so fedSize is 4 although the list has five entries.
    game.feds[1].fedRoster = {0, 2, 3, 4, 5};
    game.feds[1].fedSize = 4;
    for (int member = 2; member <= 5; ++member) {
        CharacterRecord& person = game.characters[member];
        person.charSalary = 100 * member;
        person.charWorth = 900;
        person.charArrived = member < 5;
        person.charWorked = person.charInjured = 0;
        person.charClause = {};
    }
    game.characters[2].charWorked = -1;
    game.characters[3].charClause[Clause::GuaranteedPay] = 1;
    game.characters[4].charInjured = Injury::Arm;
    game.characters[4].charClause[Clause::HealthCover] = 1;
    EXPECT_EQ(game.Of(Account::Gate), 12000);
    EXPECT_EQ(game.gamFinances[Account::Pay][1], 200);
    EXPECT_EQ(game.gamFinances[Account::Manager][1], 300);
    EXPECT_EQ(game.gamFinances[Account::Look][1], 900);
    EXPECT_EQ(game.gamFinances[Account::Profit][1], 12000 - 200 - 300 - 900 - 800);
    game.gamSchedule[10] = Show::Memorial;
    EXPECT_EQ(game.Of(Account::Profit), 0);
    // The week is still the memorial show set above; without ticket money its profit falls from 0
    // to below it.
    game.gamTicket = 0;
    EXPECT_LT(game.Of(Account::Profit), 0);
}
