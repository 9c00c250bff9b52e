/*
 * Tests the verdict on a contract offer from both ends of the table. Offer builds fair terms that
 * bring nothing but Yes, and a table row changes them twice: once so that a certain verdict can
 * come, and once so that it just can't. VerdictsOn applies such a change under 600 seeds and
 * collects each verdict that turns up, because several reasons may hold at once and chance picks
 * among them. Check first makes sure that the fair terms are accepted and then goes through the
 * rows. Both tests thus pin down the limits of the rules rather than the odds.
 */
#include <set>

#include "contracts/contract_verdict.h"
#include "meetings/meeting_topics.h"
#include "scene.h"

namespace {

using Terms = void (*)(GameState&);
// Both functions start from the same fair offer, so a row spells out only what differs from it.
struct Case {
    int verdict;
    Terms brings, justNot;
};

constexpr int me = 12, him = 30, mine = 1, his = 2;

/// 24 weeks for 1000 each, which is exactly what he is worth.
void Offer(GameState& game, int career) {
    game.gamMode = career;
    game.gamChar = me, game.negChar = him;
    // The house at the table: a booker speaks for mine, while a wrestler who works for mine is
    // courted by his.
    game.fed = career == Career::Booker ? mine : his;
    // Only these two people are put back. The rows on friends and enemies also use person 40, who
    // keeps what the last row gave him, so a row that ties somebody to him has to set his house
    // itself.
    for (int person : {me, him}) game.characters.Renew(person);
    // The cast gives the list a single type, which the loop over braces needs. All four houses get
    // the same popularity and size, so that none is better than another until a row says so.
    for (int fed : {0, mine, his, int(Fed::Hollywood)}) game.feds.Renew(fed).fedPop = 80, game.feds[fed].fedSize = 20;
    game.characters[me].charFed = mine, game.characters[him].charFed = his;
    game.characters[him].charStat[Stat::Happiness] = 60;
    game.characters[him].charWorth = 5000;
    // Wipes the talks that the seed before has left. It has to come before the terms below, or it
    // would wipe them as well.
    static_cast<NegotiationRecord&>(game) = {};
    game.negTopic = career == Career::Booker ? int(ContractTopic::Signing) : int(ContractTopic::Offer);
    game.negPayOff = 0, game.gamBank = 1'000'000;
    // Worth, salary and old salary are equal, so a change of 1 in a row is enough to cross a
    // limit.
    game.negWorth = game.negSalary = game.negOldSalary = 1000;
    game.negContract = game.negOldContract = 24;
    game.negChanged = 1, game.negChances = 5;
}

std::set<int> VerdictsOn(GameState& game, int career, Terms terms) {
    std::set<int> verdicts;
    // Enough seeds to find a rare verdict: one that comes once in 50 talks would be missed in all
    // 600 with a chance of 0.98 to the power of 600, about 5 in a million.
    for (int seed = 1; seed <= 600; ++seed) {
        // Made anew for each seed, since the terms and the verdict both write to the game. The
        // seed is set only afterwards, so that the same seed gives the same draw.
        Offer(game, career);
        terms(game);
        game.random = Random(static_cast<std::uint64_t>(seed));
        // The person whose contract it is: the one who is courted when a booker asks, and the
        // player himself when he is a wrestler.
        GetContractVerdict(game, career == Career::Booker ? him : me);
        verdicts.insert(game.negVerdict);
    }
    return verdicts;
}

void Check(int career, std::initializer_list<Case> cases) {
    GameState game;
    // The ground for all the rows: if the fair offer could bring anything besides Yes, a verdict
    // in a row might not come from that row's terms.
    EXPECT_EQ(VerdictsOn(game, career, [](GameState&) {}), std::set<int>{Verdict::Yes});
    for (const Case& each : cases) {
        EXPECT_TRUE(VerdictsOn(game, career, each.brings).contains(each.verdict)) << each.verdict << " is never given";
        // Must not turn up under any of the 600 seeds, whereas the line above asks for one
        // appearance only.
        EXPECT_FALSE(VerdictsOn(game, career, each.justNot).contains(each.verdict)) << each.verdict << " is given too soon";
    }
}

// Leaves the old salary at 1000, so the new one may count as a rise or a cut.
void Pay(GameState& g, int payOff, int salary) { g.negPayOff = payOff, g.negSalary = salary; }
// Moves the old salary along with the new one, so that a different length is judged without a
// change of salary beside it.
void Weeks(GameState& g, int weeks, int salary) { g.negContract = weeks, g.negSalary = g.negOldSalary = salary; }
// The list counts from 1, so a, b and c are clauses 1 to 3. It serves the new, the old and the
// preferred clauses alike.
void Clauses(ListFrom1<int, 3>& held, int a, int b, int c) { held[1] = a, held[2] = b, held[3] = c; }
// Concerns the house his, which makes the offer to a wrestler. In a booker's talks it would be the
// policy of the other side.
void SetPolicy(GameState& g, int policy) { g.feds[his].fedPolicy = policy; }

}  // namespace

/// For each reason the terms that just bring it, and those that just don't.
TEST(Verdicts, OfAHouse) {
    // Many limits follow from 24 weeks at 1000. A salary of 2000, twice the worth, doesn't bring 8
    // but 2001 does; a pay-off of 12000, half of 24 * 1000, doesn't bring 9 but 12001 does. The
    // same terms may allow several verdicts, as a salary of 2001 is also above the 1000 where 5
    // begins. The rows from 31 to 39 first set a policy and then terms against it: under
    // PaidUpFront the usual weekly pay brings 31, but 24000 at once with no salary doesn't.
    Check(Career::Wrestler, {
        {-1, [](GameState& g) { g.negWorth = 999, g.negChances = 1; }, [](GameState& g) { g.negWorth = 999, g.negChances = 2; }},
        {1, [](GameState& g) { g.negWorth = 999; }, [](GameState&) {}},
        {2, [](GameState& g) { Weeks(g, 1, 100); }, [](GameState& g) { Weeks(g, 2, 300); }},
        {3, [](GameState& g) { Pay(g, 1000, 1001); }, [](GameState& g) { Pay(g, 1000, 1000); }},
        {4, [](GameState& g) { Pay(g, 1000, 1000); }, [](GameState& g) { Pay(g, 1000, 900); }},
        {5, [](GameState& g) { Pay(g, 0, 1001); }, [](GameState& g) { Pay(g, 0, 1000); }},
        {6, [](GameState& g) { Weeks(g, 25, 1011); }, [](GameState& g) { Weeks(g, 25, 1010); }},
        {7, [](GameState& g) { Weeks(g, 23, 987); }, [](GameState& g) { Weeks(g, 23, 986); }},
        {8, [](GameState& g) { Pay(g, 0, 2001); }, [](GameState& g) { Pay(g, 0, 2000); }},
        {9, [](GameState& g) { Pay(g, 12001, 400); }, [](GameState& g) { Pay(g, 12000, 400); }},
        {11, [](GameState& g) { Clauses(g.negClause, 1, 0, 0); }, [](GameState& g) { Clauses(g.negClause, 1, 0, 0), g.characters[me].charStat[Stat::Popularity] = 80; }},
        {13, [](GameState& g) { Clauses(g.negClause, 0, 1, 0); }, [](GameState& g) { Clauses(g.negClause, 0, 1, 0), Clauses(g.negOldClause, 0, 1, 0); }},
        {15, [](GameState& g) { Clauses(g.negClause, 0, 0, 1); }, [](GameState& g) { Clauses(g.negClause, 0, 0, 1), g.negSalary = 900; }},
        {17, [](GameState& g) { Clauses(g.negClause, 1, 0, 0), Clauses(g.negOldClause, 1, 0, 0), g.negOldSalary = 999; },
         [](GameState& g) { Clauses(g.negClause, 1, 0, 0), Clauses(g.negOldClause, 1, 0, 0); }},
        {18, [](GameState& g) { Clauses(g.negClause, 1, 0, 1), Clauses(g.negOldClause, 1, 0, 0); },
         [](GameState& g) { Clauses(g.negClause, 1, 0, 1), Clauses(g.negOldClause, 1, 0, 0), g.negSalary = 999; }},
        {19, [](GameState& g) { Clauses(g.negClause, 0, 1, 0), Clauses(g.negOldClause, 1, 1, 0); }, [](GameState& g) { Clauses(g.negClause, 0, 1, 0), Clauses(g.negOldClause, 0, 1, 0); }},
        {20, [](GameState& g) { g.negSalary = 1001, g.characters[me].charWorth = 1002; }, [](GameState& g) { g.negSalary = 1001, g.characters[me].charWorth = 1001; }},
        {31, [](GameState& g) { SetPolicy(g, Policy::PaidUpFront); }, [](GameState& g) { SetPolicy(g, Policy::PaidUpFront), Pay(g, 24000, 0); }},
        {32, [](GameState& g) { SetPolicy(g, Policy::Salaries), Pay(g, 1000, 900); }, [](GameState& g) { SetPolicy(g, Policy::Salaries); }},
        {33, [](GameState& g) { SetPolicy(g, Policy::ShortContracts), Weeks(g, 25, 500); }, [](GameState& g) { SetPolicy(g, Policy::ShortContracts), g.negOldContract = 23; }},
        {34, [](GameState& g) { SetPolicy(g, Policy::LongContracts), Weeks(g, 23, 500); }, [](GameState& g) { SetPolicy(g, Policy::LongContracts), g.negOldContract = 25; }},
        {35, [](GameState& g) { SetPolicy(g, Policy::NoCreativeControl), g.negClause[1] = 1; }, [](GameState& g) { SetPolicy(g, Policy::NoCreativeControl); }},
        {37, [](GameState& g) { SetPolicy(g, Policy::NoShowNoPay), g.negClause[2] = 1; }, [](GameState& g) { SetPolicy(g, Policy::NoShowNoPay); }},
        {39, [](GameState& g) { SetPolicy(g, Policy::NoHealthCover), g.negClause[3] = 1; }, [](GameState& g) { SetPolicy(g, Policy::NoHealthCover); }},
        {50, [](GameState& g) { g.fed = Fed::Hollywood, Weeks(g, 23, 100); }, [](GameState& g) { g.fed = Fed::Hollywood; }},
    });
}

// Now he is the one to be won, so his mood, ties, fame and house weigh in beside the money.
// Verdict 2 has two rows because it has two causes. As booker of his house he wants 100000 in all:
// 75999 + 24 * 1000 = 99999 brings it, and 76000 doesn't. It also comes when that house has a
// fedSize of 1.
TEST(Verdicts, OfWhoeverIsWanted) {
    // A salary of 500 can still bring 15, while 499 can't but opens 21 and 22. For somebody with a
    // popularity of 80, clauses lower the price: 900 is enough to avoid 35 with clause 1, and 700
    // to avoid 36 with clauses 1 and 2. In row 19 he wants a quarter in advance, 0.25 * 24 * 1000
    // = 6000, so 5999 falls short. From 41 on, the terms that bring a verdict leave the money fair
    // and change only the man, his ties or the houses.
    Check(Career::Booker, {
        {-1, [](GameState& g) { g.negSalary = 999, g.negChances = 1; }, [](GameState& g) { g.negSalary = 999, g.negChances = 1, g.characters[him].charContract = 1; }},
        {1, [](GameState& g) { g.characters[him].gamNegotiated = 1; }, [](GameState& g) { g.characters[him].gamNegotiated = 1, g.negTopic = ContractTopic::Approach; }},
        {2, [](GameState& g) { g.feds[his].fedBooker = him, Pay(g, 75999, 1000); }, [](GameState& g) { g.feds[his].fedBooker = him, Pay(g, 76000, 1000); }},
        {2, [](GameState& g) { g.feds[his].fedSize = 1; }, [](GameState& g) { g.feds[his].fedSize = 2; }},
        {3, [](GameState& g) { g.characters[him].charFed = Fed::Legends; }, [](GameState&) {}},
        {4, [](GameState& g) { g.characters[him].charRelationship[Relation::RealEnemy] = me, g.negSalary = 1999; },
         [](GameState& g) { g.characters[him].charRelationship[Relation::RealEnemy] = me, g.negSalary = 2000; }},
        {5, [](GameState& g) { g.gamBank = 999, g.negPayOff = 1000; }, [](GameState& g) { g.gamBank = g.negPayOff = 1000; }},
        {6, [](GameState& g) { g.feds[mine].fedOwner = him; }, [](GameState&) {}},
        {10, [](GameState& g) { g.negBuyOut = 1000, g.negPayOff = 999; }, [](GameState& g) { g.negBuyOut = g.negPayOff = 1000; }},
        {11, [](GameState& g) { Weeks(g, 19, 930); }, [](GameState& g) { Weeks(g, 19, 931); }},
        {12, [](GameState& g) { Weeks(g, 20, 943); }, [](GameState& g) { Weeks(g, 20, 944); }},
        {13, [](GameState& g) { Pay(g, 6001, 749); }, [](GameState& g) { Pay(g, 6000, 749); }},
        {14, [](GameState& g) { g.negSalary = 999; }, [](GameState&) {}},
        {15, [](GameState& g) { g.negSalary = 500; }, [](GameState& g) { g.negSalary = 499; }},
        {16, [](GameState& g) { g.negSalary = 999; }, [](GameState&) {}},
        {17, [](GameState& g) { g.negBuyOut = 1000, Pay(g, 1000, 999); }, [](GameState& g) { Pay(g, 1000, 900); }},
        {18, [](GameState& g) { Pay(g, 1, 999), g.negPayOffPrefer = -1; }, [](GameState& g) { Pay(g, 1, 999); }},
        {19, [](GameState& g) { Pay(g, 5999, 1000), g.negPayOffPrefer = 0.25; }, [](GameState& g) { Pay(g, 6000, 1000), g.negPayOffPrefer = 0.25; }},
        {20, [](GameState& g) { Weeks(g, 4, 1000); }, [](GameState& g) { Weeks(g, 5, 1000); }},
        {21, [](GameState& g) { g.negSalary = 499; }, [](GameState& g) { g.negSalary = 500; }},
        {22, [](GameState& g) { g.negSalary = 499; }, [](GameState& g) { g.negSalary = 500; }},
        {23, [](GameState& g) { g.negSalary = 0; }, [](GameState& g) { g.negSalary = 1; }},
        {24, [](GameState& g) { g.characters[him].charContract = 1, g.characters[him].charSalary = 1001; }, [](GameState& g) { g.characters[him].charContract = 1, g.characters[him].charSalary = 1000; }},
        {25, [](GameState& g) { g.characters[him].charFed = Fed::Hollywood, Weeks(g, 13, 1000); }, [](GameState& g) { g.characters[him].charFed = Fed::Hollywood, Weeks(g, 12, 1000); }},
        {26, [](GameState& g) { g.negSalary = g.characters[him].charWorth = 999; }, [](GameState& g) { g.negSalary = 999, g.characters[him].charWorth = 1000; }},
        {27, [](GameState& g) { g.characters[him].charFed = mine, g.feds[mine].fedChamp[Title::World] = him, g.negSalary = 999; }, [](GameState& g) { g.characters[him].charFed = mine, g.negSalary = 999; }},
        {28, [](GameState& g) { Pay(g, 1, 999); }, [](GameState& g) { Pay(g, 0, 999); }},
        {31, [](GameState& g) { g.negClausePrefer[1] = 1; }, [](GameState& g) { g.negClausePrefer[1] = g.negClause[1] = 1; }},
        {32, [](GameState& g) { g.negClausePrefer[2] = 1, g.negSalary = 1999; }, [](GameState& g) { g.negClausePrefer[2] = 1, g.negSalary = 2000; }},
        {33, [](GameState& g) { g.negClausePrefer[3] = 1; }, [](GameState& g) { g.negClausePrefer[3] = g.negClause[3] = 1; }},
        {34, [](GameState& g) { g.characters[him].charStat[Stat::Popularity] = 80, g.negSalary = 999; }, [](GameState& g) { g.characters[him].charStat[Stat::Popularity] = 79, g.negSalary = 999; }},
        {35, [](GameState& g) { g.characters[him].charStat[Stat::Popularity] = 80, g.negClause[1] = 1, g.negSalary = 899; },
         [](GameState& g) { g.characters[him].charStat[Stat::Popularity] = 80, g.negClause[1] = 1, g.negSalary = 900; }},
        {36, [](GameState& g) { g.characters[him].charStat[Stat::Popularity] = 80, Clauses(g.negClause, 1, 1, 0), g.negSalary = 699; },
         [](GameState& g) { g.characters[him].charStat[Stat::Popularity] = 80, Clauses(g.negClause, 1, 1, 0), g.negSalary = 700; }},
        {37, [](GameState& g) { g.negSalary = 999; }, [](GameState& g) { g.negClause[3] = 1, g.negSalary = 899; }},
        {41, [](GameState& g) { g.feds[his].fedChamp[Title::World] = him, g.characters[him].charStat[Stat::Happiness] = 70; }, [](GameState& g) { g.feds[his].fedChamp[Title::World] = him; }},
        {42, [](GameState& g) { g.characters[him].charRelationship[Relation::RealFriend] = 40, g.characters[40].charFed = his, g.characters[him].charStat[Stat::Happiness] = 70; },
         [](GameState& g) { g.characters[him].charRelationship[Relation::RealFriend] = 40, g.characters[40].charFed = 3, g.characters[him].charStat[Stat::Happiness] = 70; }},
        {43, [](GameState& g) { g.characters[him].charRelationship[Relation::RealEnemy] = 40, g.characters[40].charFed = mine, g.characters[him].charStat[Stat::Happiness] = 79; },
         [](GameState& g) { g.characters[him].charRelationship[Relation::RealEnemy] = 40, g.characters[40].charFed = mine, g.characters[him].charStat[Stat::Happiness] = 80; }},
        {44, [](GameState& g) { g.characters[him].charFed = mine, g.characters[him].charStat[Stat::Happiness] = 69; }, [](GameState& g) { g.characters[him].charFed = mine, g.characters[him].charStat[Stat::Happiness] = 70; }},
        {45, [](GameState& g) { g.feds[his].fedPop = 85, g.characters[him].charStat[Stat::Happiness] = 70; }, [](GameState& g) { g.feds[his].fedPop = 84, g.characters[him].charStat[Stat::Happiness] = 70; }},
        {46, [](GameState& g) { g.characters[him].charStat[Stat::Popularity] = 85; }, [](GameState& g) { g.characters[him].charStat[Stat::Popularity] = 84; }},
        {47, [](GameState& g) { g.characters[him].charOldFed = mine; }, [](GameState& g) { g.characters[him].charOldFed = mine, g.negSalary = 2000; }},
        {48, [](GameState& g) { g.characters[him].charFed = mine, g.characters[him].charOldFed = Fed::Hollywood, g.characters[him].charStat[Stat::Happiness] = 70; },
         [](GameState& g) { g.characters[him].charOldFed = Fed::Hollywood; }},
    });
}
