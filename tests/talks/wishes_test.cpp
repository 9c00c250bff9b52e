/*
 * Measures how often people come to the player with each wish and compares that with the chance it
 * should have. A Week is a Scene in which little would give anybody a reason to come; a row
 * changes it so that one wish becomes possible, likelier or impossible. HowOften lets one of the
 * Think functions run 20000 times on that week and counts how often it picks the topic. Compare
 * makes a new Week for each row, so rows can't disturb each other, and allows for chance except
 * where the answer is always or never.
 */
#include "meetings/wishes.h"

#include "career/missions.h"
#include "meetings/meeting_topics.h"
#include "scene.h"

namespace {

constexpr int today = 10, house = 1, player = 1, boss = 2, visitor = 3, mate = 4, other = 5;

/// A quiet week without a show: nobody is hurt, tied or poor, and a mission runs that cannot be met.
struct Week : Scene {
    explicit Week(int career) {
        gamMode = career, gamChar = player, fed = house;
        gamDate = today, gamMeetings = 3, gamBank = 50000;
        gamMission = WrestlersMission::Savings, gamTarget = 1000000000, gamDeadline = 48;
        for (int id = player; id <= other; ++id) {
            CharacterRecord& person = characters[id];
            person.charFed = house, person.charRole = Role::Wrestler, person.charArrived = 1, person.charHealth = 100;
            for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) person.charStat[stat] = 80;
        }
        FederationRecord& home = feds[house];
        home.fedPop = 80, home.fedBooker = home.fedOwner = boss;
        // Slot 0 is a filler, as the roster counts from 1 and fedSize leaves it out. The visitor
        // is the only one on it who is neither the player nor the booker. Persons 4 and 5 belong
        // to the house but aren't on the roster, so a row brings them in through a tie or as an
        // opponent.
        home.fedRoster.assign({0, player, boss, visitor});
        home.fedSize = 3;
        // For a booker the visitor is the only one left on the roster, so the rows on his staff
        // describe him.
        if (career == Career::Booker) home.fedRoster = {0, visitor}, home.fedSize = 1;
    }
    auto& Ties(int person) { return characters[person].charRelationship; }
    // Used for wishes about training and lost strength, such as TiredOfGym, LostStat and Surgery.
    void Weaken(int person) {
        for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat) characters[person].charStat[stat] = 70;
    }
    // Sets the kind and the time together, so that no row has one without the other.
    void Hurt(int person) { characters[person].charInjured = Injury::Arm, characters[person].charInjuryTime = 3; }
    /// Whoever has 60 percent of each mood loses patience once in 30 draws.
    void Annoy(int person) { characters[person].charStat[Stat::Attitude] = characters[person].charStat[Stat::Happiness] = 60; }

    double HowOften(void (*think)(GameState&), int topic) {
        constexpr int days = 20000;
        int times = 0;
        for (int day = 0; day < days; ++day) {
            // Without this a day on which nobody comes would count the topic of the day before.
            // Only these three fields are put back: a Think function that changed more of the week
            // would shift the odds of the days after it.
            negTopic = 0, negChar = boss, fed = house;
            think(*this);
            times += negTopic == topic;
        }
        return static_cast<double>(times) / days;
    }
};

struct Chance {
    int topic;
    double chance;
    // A row without a change of its own measures the quiet week as it is. The changes are plain
    // function pointers, so they can't capture anything and get the week handed to them.
    void (*week)(Week&) = [](Week&) {};
};

constexpr double always = 1, never = 0;

// Takes the array by reference, so that its length is known to the loop and the distance from its
// start gives the number of the row.
template <class Chances>
void Compare(int career, void (*think)(GameState&), const Chances& chances) {
    for (const Chance& row : chances) {
        SCOPED_TRACE(testing::Message() << "topic " << row.topic << " in row " << &row - chances);
        Week week(career);
        row.week(week);
        // Wide enough for chance, narrow enough for a wrong rule. For 1 / 2 it allows 0.002 + 0.08
        // * 0.25 = 0.022, about six standard deviations of 20000 draws; for 1 / 30 about 0.0046,
        // between three and four.
        const double sure = 0.002 + 0.08 * row.chance * (1 - row.chance);
        // Always and never get no room at all: a single day out of 20000 that goes the other way
        // fails the row.
        EXPECT_NEAR(week.HowOften(think, row.topic), row.chance, row.chance == never || row.chance == always ? 0 : sure);
    }
}

}  // namespace

TEST(Wishes, AWrestlersBookerCallsAsOftenAsHeShould) {
    using namespace WrestlersTopic;
    // The share of days that is left for the later topics. PayCut, once in 52 of those, comes to
    // 45 / 62 / 52, about 0.014 of all days.
    constexpr double noNewImage = 45 / 62.;  // which he would rather talk about
    // The dot in 3 / 62. matters: whole numbers would divide to 0, which means never. Rows in
    // pairs show what a wish depends on. Dismissal needs a contract of 4, as 3 gives never;
    // LeftOffCard and DayOff need a show today. An empty bank stops FasterHealing, while Surgery
    // comes without money if the health clause is held. At its deadline a mission is Met with the
    // target equal to the bank, and Failed with the target out of reach.
    const Chance chances[] = {
        {NewOutfit, 3 / 62.},
        {NewOutfit, 3 / 16., [](Week& w) { w.characters[player].charArrived = 0; }},
        {OutsidersLook, 1 / 16., [](Week& w) { w.characters[player].charArrived = 0; }},
        {PayCut, noNewImage / 52, [](Week& w) { w.characters[player].charContract = 4, w.characters[player].charSalary = 100, w.gamResult[today - 1] = -1; }},
        {Dismissal, noNewImage / 80, [](Week& w) { w.characters[player].charContract = 4, w.characters[player].charSalary = 100, w.gamResult[today - 1] = 1; }},
        {Dismissal, never, [](Week& w) { w.characters[player].charContract = 3, w.characters[player].charSalary = 100; }},
        {LeftOffCard, noNewImage / 30, [](Week& w) { w.feds[house].fedPop = 90, w.gamSchedule[today] = Show::Taping; }},
        {LeftOffCard, never, [](Week& w) { w.feds[house].fedPop = 90; }},
        {DayOff, 3 / 40., [](Week& w) { w.characters[player].charHealth = 20, w.gamSchedule[today] = Show::Taping; }},
        {DayOff, never, [](Week& w) { w.characters[player].charHealth = 20; }},
        {WrestleHurt, 3 / 40., [](Week& w) { w.Hurt(player); }},
        {FasterHealing, 1 / 10., [](Week& w) { w.Hurt(player); }},
        {FasterHealing, never, [](Week& w) { w.Hurt(player), w.gamBank = 0; }},
        {Surgery, 1 / 10., [](Week& w) { w.Hurt(player), w.Weaken(player), w.gamBank = 0, w.characters[player].charClause[Clause::HealthCover] = 1; }},
        {DrugFine, 1 / 2., [](Week& w) { w.gamPromo[today - 1] = 211; }},
        {MissionTopic::Offered + int(WrestlersMission::Savings), always, [](Week& w) { w.gamDate = 4, w.gamMission = 0, w.gamBank = -1, w.feds[house].fedPop = 81; }},
        {MissionTopic::Failed, always, [](Week& w) { w.gamDeadline = today; }},
        {MissionTopic::Met, always, [](Week& w) { w.gamDeadline = today, w.gamTarget = w.gamBank; }},
    };
    Compare(Career::Wrestler, ThinkAsBooker, chances);
}

TEST(Wishes, AWrestlersColleagueComesAsOftenAsHeShould) {
    using namespace WrestlersTopic;
    // Fractions of the same wish show what drives it. A pay-per-view three weeks ahead doubles the
    // chance of a Challenge, and a fixed opponent rules it out. A Heel asks the player to give up
    // a friend three times as often, 3 / 4 instead of 1 / 4. Debts are a matter of degree: with
    // 19999 in the bank a friend offers help once in 10 days, with -1 on each of them.
    const Chance chances[] = {
        {Challenge, 1 / 20., [](Week& w) { w.gamSchedule[today + 3] = Show::Taping; }},
        {Challenge, 1 / 10., [](Week& w) { w.gamSchedule[today + 3] = Show::PayPerView; }},
        {Challenge, never, [](Week& w) { w.gamSchedule[today + 3] = Show::PayPerView, w.gamOpponent[today + 3] = other; }},
        {Protection, 1 / 30., [](Week& w) { w.gamSchedule[today] = Show::Taping; }},
        {Protection, never, [](Week& w) { w.gamSchedule[today] = Show::Taping, w.gamMeetings = 4; }},
        {Painkillers, 1 / 20., [](Week& w) { w.characters[player].charHealth = 70; }},
        {Painkillers, 1 / 60., [](Week& w) { w.characters[player].charHealth = 40, w.gamMeetings = 4; }},
        {Painkillers, never, [](Week& w) { w.Hurt(player), w.characters[player].charHealth = 0; }},
        {Painkillers, 1 / 20., [](Week& w) { w.Hurt(player), w.characters[player].charHealth = 0, w.gamSchedule[today] = Show::Taping; }},
        {StableForLoner, 3 / 10., [](Week& w) { w.Ties(visitor)[Relation::Manager] = mate; }},
        {StableForLoner, 1 / 10., [](Week& w) { w.Ties(visitor)[Relation::Manager] = mate, w.characters[visitor].charHeel = Alignment::Heel; }},
        {RealFight, 1 / 40., [](Week& w) { w.Ties(visitor)[Relation::Enemy] = player; }},
        {RealFight, 3 / 40., [](Week& w) { w.Ties(player)[Relation::Enemy] = visitor, w.characters[visitor].charHeel = Alignment::Heel; }},
        {Peace, 1 / 10., [](Week& w) { w.Ties(visitor)[Relation::Enemy] = player; }},
        {RivalsTeam, 1 / 10., [](Week& w) { w.Ties(visitor)[Relation::Enemy] = player; }},
        {Loan, 1 / 20., [](Week& w) { w.Ties(visitor)[Relation::Friend] = player; }},
        {HelpWithDebts, 1 / 10., [](Week& w) { w.Ties(visitor)[Relation::Friend] = player, w.gamBank = 19999; }},
        {HelpWithDebts, always, [](Week& w) { w.Ties(visitor)[Relation::Friend] = player, w.gamBank = -1; }},
        {GiveUpFriend, 1 / 4., [](Week& w) { w.Ties(visitor)[Relation::Enemy] = w.Ties(player)[Relation::Friend] = mate; }},
        {GiveUpFriend, 3 / 4., [](Week& w) { w.Ties(visitor)[Relation::Enemy] = w.Ties(player)[Relation::Friend] = mate, w.characters[visitor].charHeel = Alignment::Heel; }},
        {GiveUpFriend, never, [](Week& w) { w.Ties(visitor)[Relation::Enemy] = w.Ties(player)[Relation::Friend] = mate, w.characters[mate].charFed = Fed::Legends; }},
        {ManagerLeaves, 1 / 24., [](Week& w) { w.Ties(player)[Relation::Manager] = mate, w.Annoy(mate), w.gamResult[today - 1] = -1; }},
        {ManagerLeaves, never, [](Week& w) { w.Ties(player)[Relation::Manager] = w.gamOpponent[today] = mate, w.Annoy(mate), w.gamResult[today - 1] = -1; }},
        {PartnerLeaves, 1 / 60., [](Week& w) { w.Ties(player)[Relation::Partner] = mate, w.Annoy(mate); }},
        {PartnerLeaves, 1 / 20., [](Week& w) { w.Ties(player)[Relation::Partner] = mate, w.Annoy(mate), w.Hurt(player); }},
        {PartnersLook, 1 / 12., [](Week& w) { w.Ties(player)[Relation::Partner] = mate, w.Annoy(mate), w.characters[mate].charLimb[CostumeKind::Wrestling][Slot::Hips] = 9; }},
    };
    Compare(Career::Wrestler, ThinkAsColleague, chances);
}

TEST(Wishes, AfterAMatchPeopleComeAsOftenAsTheyShould) {
    using namespace WrestlersTopic;
    // Damages multiplies two chances, 5 / 38 and 11 / 12, to about 0.12, and a single smash of
    // matchSmashes takes it to never. For RingsideHelp to fall silent, both the visitor and the
    // boss need somebody at their side already.
    const Chance chances[] = {
        {ExtraMatch, 1 / 60.},
        {ExtraMatch, never, [](Week& w) { w.Hurt(player); }},
        {GuestReferee, 1 / 30.},
        {RingsideHelp, 1 / 30.},
        {RingsideHelp, never, [](Week& w) { w.Ties(visitor)[Relation::Manager] = w.Ties(boss)[Relation::Partner] = mate; }},
        {Damages, 5 / 38. * 11 / 12, [](Week& w) { w.matchDamages = 3, w.no_items = 2; }},
        {Damages, never, [](Week& w) { w.matchDamages = 3, w.no_items = 2, w.matchSmashes = 1; }},
        {BannedMove, always, [](Week& w) { w.matchBannedMove = w.matchPlayer = 1; }},
    };
    Compare(Career::Wrestler, ThinkOfMatch, chances);
}

TEST(Wishes, ABookersPeopleComeAsOftenAsTheyShould) {
    using namespace BookersTopic;
    // The rows for Bail and WantsToLeave keep the 50000 of the quiet week, while the others empty
    // the bank. Training doubles TiredOfGym from 1 / 16 to 1 / 8, and a talk already held,
    // gamNegotiated, keeps the visitor from asking to leave.
    const Chance chances[] = {
        {NewManager, 1 / 30., [](Week& w) { w.gamBank = 0; }},
        {ManagerStops, 1 / 30., [](Week& w) { w.Ties(visitor)[Relation::Manager] = mate, w.gamBank = 0; }},
        {Exhausted, 1 / 32., [](Week& w) { w.characters[visitor].charHealth = 40, w.gamBank = 0; }},
        {TiredOfGym, 1 / 16., [](Week& w) { w.Weaken(visitor), w.gamBank = 0; }},
        {TiredOfGym, 1 / 8., [](Week& w) { w.Weaken(visitor), w.characters[visitor].charTraining = 1, w.gamBank = 0; }},
        {LongInjury, 1 / 10., [](Week& w) { w.Hurt(visitor), w.gamBank = 0; }},
        {LostStat, 1 / 5., [](Week& w) { w.Hurt(visitor), w.Weaken(visitor), w.gamBank = 0; }},
        {Bail, 1 / 50.},
        {Bail, never, [](Week& w) { w.characters[visitor].charVacant = 1; }},
        {WantsToLeave, 1 / 100., [](Week& w) { w.characters[visitor].charContract = 2; }},
        {WantsToLeave, never, [](Week& w) { w.characters[visitor].charContract = 2, w.characters[visitor].gamNegotiated = 1; }},
    };
    Compare(Career::Booker, ThinkAsStaff, chances);
}

TEST(Wishes, ABookersOwnerCallsAsOftenAsHeShould) {
    using namespace BookersTopic;
    // Two plans for the next month fall away when the calendar doesn't allow them: charity in week
    // 45, and the tour when a Memorial stands five weeks ahead. The last target equals fedSize,
    // which is 1 for a booker, so that mission is met at once.
    const Chance chances[] = {
        {CharityNextMonth, 1 / 40.},
        {CharityNextMonth, never, [](Week& w) { w.gamDate = 45; }},
        {TourNextMonth, 1 / 20.},
        {TourNextMonth, never, [](Week& w) { w.gamSchedule[today + 5] = Show::Memorial; }},
        {NoRing, 1 / 40., [](Week& w) { w.gamSchedule[today] = Show::Taping; }},
        {PowerCut, 1 / 40., [](Week& w) { w.gamSchedule[today] = Show::Taping; }},
        {MissionTopic::Offered + int(BookersMission::MorePeople), 3 / 10., [](Week& w) { w.gamMission = 0, w.gamBank = 2000000; }},
        {MissionTopic::Met, always, [](Week& w) { w.gamMission = BookersMission::MorePeople, w.gamTarget = w.feds[house].fedSize; }},
    };
    Compare(Career::Booker, ThinkAsOwner, chances);
}
