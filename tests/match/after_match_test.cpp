/*
 * Exercises what follows a decided match: which angle PostMatchAngles puts into matchPromo, what
 * is booked for next week, and what the scenes do to money, teams and the winner while
 * ManagePromos plays them frame by frame. Evening supplies a finished match, which its chained
 * helpers bend to each case. As much of this is drawn at random, tests either measure how often an
 * angle comes or go through many seeds, and several also count that their case came up at all. The
 * last test goes through the screens instead, from a promise to its payment.
 */
#include <algorithm>

#include "match/gimmick_ids.h"
#include "match/match_end.h"
#include "promos/casting.h"
#include "promos/choices.h"
#include "promos/happenings.h"
#include "promos/sequels/after_match.h"
#include "promos/speech.h"
#include "promos/speech_ids.h"
#include "scene.h"
#include "talks.h"

namespace {

constexpr int tonight = 10, nextWeek = 11, house = 1, otherHouse = 2;

/// The first has pinned the second after a quarter of an hour. Nobody plays, and nobody keeps order.
struct Evening : Scene {
    explicit Evening(int people = 2) : Scene(people) {
        gFist = Clip(*this, "Fist");
        no_refs = 0;
        gamChar = 1;
        gamDate = tonight;
        gamOpponent[tonight] = 2;
        matchState = -1, matchMins = 15, matchReward = Reward::NonTitle;
        matchWinner = 1, matchLoser = 2, matchWinStyle = WinStyle::Pinfall;
        for (const PlayerRecord& body : players) characters[body.pChar].charFed = house;
    }
    // The comma assigns first and then yields the fixture itself, so that calls can be chained, as
    // in Live(career).PlayAs(1).EndBy(style).
    Evening& Live(int career) { return gamMode = career, *this; }
    Evening& PlayAs(int slot) { return matchPlayer = slot, *this; }
    /// Beyond pins and holds nobody disputes the decision.
    Evening& EndBy(int style) { return matchWinStyle = style, *this; }
    /// The last of the people keeps order.
    Evening& AddReferee() {
        no_wrestlers = no_plays - 1, no_refs = 1;
        players[no_plays].pRole = Role::Referee;
        return *this;
    }
    /// Who comes after the wrestlers sides with somebody, and may have come for him.
    PlayerRecord& AddManager(int side, int client = 0, int fed = house) {
        PlayerRecord& manager = players[no_plays];
        no_wrestlers = no_plays - 1;
        manager.pRole = Role::Manager, manager.pTeam = side, manager.pClient = client;
        if (client > 0) players[client].pManager = manager.id;
        characters[manager.pChar].charFed = fed;
        return manager;
    }
    // Slots 1 and 2 form the first team and everybody else the second. The loser moves to 3,
    // because 2 is now the winner's own partner. A manager has to be added afterwards, or this
    // would overwrite his side.
    void MakeTeams() {
        matchTeams = Teams::Tag;
        for (PlayerRecord& body : players) body.pTeam = body.id <= 2 ? 1 : 2;
        matchLoser = 3, gamOpponent[tonight] = 3;
    }
    // One number serves both as the reward of the match and as the index of the title. The first
    // is entered as champion already, as if the belt had changed hands, and oldChampion is who
    // held it before.
    void WinTitle(int title, int oldChampion) {
        fed = house;
        matchReward = title;
        feds[house].fedOldChamp[title] = oldChampion, feds[house].fedChamp[title] = 1;
    }
    // Fills the weeks backwards from last week: Streak(4) marks dates 9, 8, 7 and 6 and leaves
    // tonight alone.
    void Streak(int weeks) {
        for (int week = 1; week <= weeks; ++week) gamResult[tonight - week] = 1;
    }
    double HowOften(int angle) {
        constexpr int evenings = 20000;
        int times = 0;
        for (int evening = 0; evening < evenings; ++evening) {
            // Cleared before each draw, so that an angle picked in one round isn't counted again
            // in the next. The rest of the evening is not rebuilt, and the random numbers run on
            // from round to round.
            matchPromo = 0;
            PostMatchAngles(*this);
            times += matchPromo == angle;
        }
        return static_cast<double>(times) / evenings;
    }
};

struct Chance {
    int angle;
    double chance;
    int people;
    // A plain function pointer, which the lambdas of the table convert to because they capture
    // nothing.
    void (*night)(Evening&);
};

}  // namespace

TEST(AfterMatch, EachAngleComesAsOftenAsItShould) {
    constexpr double always = 1, never = 0;
    // Rows that share an angle differ in what it depends on. Angle 337, for example, falls from
    // 1/20 to 1/40 once the rules are Hardcore, and 334 needs a streak of four weeks, as three
    // never bring it.
    const Chance chances[] = {
        {337, 1 / 20., 2, [](Evening& e) { e.players[2].pWeaponVictim = 1; }},
        {337, 1 / 40., 2, [](Evening& e) { e.players[2].pWeaponVictim = 1, e.matchRules = Rules::Hardcore; }},
        {338, 1 / 10., 2, [](Evening& e) { e.players[2].pItemVictim = 1; }},
        {338, never, 2, [](Evening& e) { e.players[2].pItemVictim = 1, e.EndBy(WinStyle::Submission); }},
        {334, 3 / 20., 2, [](Evening& e) { e.Live(Career::Wrestler).PlayAs(1).EndBy(WinStyle::Escape).Streak(4); }},
        {334, never, 2, [](Evening& e) { e.Live(Career::Wrestler).PlayAs(1).EndBy(WinStyle::Escape).Streak(3); }},
        {336, 1 / 2., 2, [](Evening& e) { e.Live(Career::Wrestler).PlayAs(2).EndBy(WinStyle::Escape).Streak(5), e.gamChar = 2; }},
        {314, 3 / 40., 3, [](Evening& e) { e.AddReferee(); }},
        {314, 3 / 20., 3, [](Evening& e) { e.AddReferee().matchMins = 0; }},
        {314, never, 3, [](Evening& e) { e.AddReferee(), e.feds[house].fedBooker = 3; }},
        {315, 7 / 30. * 59 / 60, 4, [](Evening& e) { e.MakeTeams(), e.Live(Career::Wrestler).PlayAs(1).EndBy(WinStyle::Escape); }},
        {315, never, 4, [](Evening& e) { e.MakeTeams(), e.Live(Career::Wrestler).PlayAs(1).EndBy(WinStyle::Escape).characters[1].charRelationship[Relation::Partner] = 3; }},
        {317, 7 / 60., 4, [](Evening& e) { e.MakeTeams(), e.Live(Career::Wrestler).PlayAs(4).EndBy(WinStyle::Escape), e.gamChar = 4; }},
        {316, 1 / 40., 3, [](Evening& e) { e.AddManager(2, 2); }},
        {316, 3 / 40., 3, [](Evening& e) { e.AddManager(2, 2), e.Live(Career::Wrestler).PlayAs(2).EndBy(WinStyle::Escape).gamChar = 2; }},
        {318, 1 / 20., 3, [](Evening& e) { e.AddManager(1), e.PlayAs(1).EndBy(WinStyle::Escape); }},
        {318, never, 3, [](Evening& e) { e.AddManager(1), e.PlayAs(1).EndBy(WinStyle::Escape).characters[1].charRelationship[Relation::Manager] = 9; }},
        {319, 1 / 10., 3, [](Evening& e) { e.AddManager(1); }},
        {320, 1 / 40., 3, [](Evening& e) { e.AddManager(1, 1); }},
        {321, 1 / 10., 3, [](Evening& e) { e.AddManager(1); }},
        {321, never, 3, [](Evening& e) { e.AddManager(1), e.PlayAs(1).EndBy(WinStyle::Escape); }},
        {322, 1 / 10., 3, [](Evening& e) { e.AddManager(3), e.Live(Career::Wrestler).PlayAs(1).EndBy(WinStyle::Escape); }},
        {322, 2 / 10., 3, [](Evening& e) { e.AddManager(3, 0, otherHouse), e.Live(Career::Wrestler).PlayAs(1).EndBy(WinStyle::Escape); }},
        {322, never, 3, [](Evening& e) { e.AddManager(3), e.Live(Career::Wrestler).PlayAs(1).EndBy(WinStyle::Escape).gamDate = 45; }},
        {348, 2 / 10., 3, [](Evening& e) { e.AddManager(3, 0, otherHouse), e.Live(Career::Wrestler).PlayAs(1).EndBy(WinStyle::Escape); }},
        {343, 11 / 40., 3, [](Evening& e) { e.AddManager(3, 0, otherHouse), e.Live(Career::Booker); }},
        {349, 11 / 40., 3, [](Evening& e) { e.AddManager(3, 0, otherHouse), e.Live(Career::Booker); }},
        {349, never, 3, [](Evening& e) { e.AddManager(3, 0, otherHouse), e.Live(Career::Booker).gamSchedule[tonight] = Show::InterPromotional; }},
        {326, 1 / 2., 2, [](Evening& e) { e.matchReward = Reward::LoserLeaves; }},
        {324, 1 / 16., 2, [](Evening& e) { e.Live(Career::Booker), e.players[1].pHealth = e.players[2].pHealth = 400 * e.optLength; }},
        {324, never, 2, [](Evening& e) { e.Live(Career::Booker), e.players[1].pHealth = 400 * e.optLength; }},
        {331, 1 / 8., 4, [](Evening& e) { e.feds[house].fedChamp[Title::World] = 9; }},
        {331, 1 / 20., 4, [](Evening& e) { e.Live(Career::Booker).feds[house].fedChamp[Title::World] = 9; }},
        {331, 3 / 8., 4, [](Evening& e) { e.Live(Career::Wrestler).PlayAs(1).EndBy(WinStyle::Escape).feds[house].fedChamp[Title::World] = 9; }},
        {331, never, 4, [](Evening& e) { e.feds[house].fedChamp[Title::World] = 0; }},
        {335, 1 / 12., 2, [](Evening& e) { e.fed = house, e.feds[house].fedChamp[Title::Inter] = e.feds[house].fedOldChamp[Title::Inter] = 2; }},
        {335, 1 / 2., 2, [](Evening& e) { e.Live(Career::Wrestler).fed = house, e.feds[house].fedChamp[Title::World] = e.feds[house].fedOldChamp[Title::World] = 2; }},
        {302, 1 / 80., 2, [](Evening& e) { e.PlayAs(1); }},
        {302, 1 / 14., 2, [](Evening& e) { e.PlayAs(1).matchMins = 0; }},
        {303, 1 / 40., 2, [](Evening& e) { e.PlayAs(2).EndBy(WinStyle::Disqualification); }},
        {303, never, 2, [](Evening& e) { e.PlayAs(2).EndBy(WinStyle::Disqualification).characters[1].charHeel = Alignment::Heel; }},
        {309, 1 / 80., 3, [](Evening& e) { e.AddReferee().PlayAs(1).characters[3].charRole = Role::Referee; }},
        {332, 1 / 80., 2, [](Evening& e) { e.PlayAs(1); }},
        {347, 1 / 40., 2, [](Evening& e) { e.PlayAs(2); }},
        {333, 1 / 20., 3, [](Evening& e) { e.WinTitle(Title::World, 2), e.PlayAs(3); }},
        {346, always, 3, [](Evening& e) { e.WinTitle(Title::World, 3), e.PlayAs(1); }},
        {346, never, 3, [](Evening& e) { e.WinTitle(Title::World, 9), e.PlayAs(1); }},
        {304, 1 / 16., 2, [](Evening& e) { e.PlayAs(1).matchWinner = e.matchLoser = 0, e.matchTimeLim = 15; }},
        {323, 1 / 8., 2, [](Evening& e) { e.PlayAs(1).matchWinner = e.matchLoser = 0, e.matchTimeLim = 15; }},
        {313, always, 3, [](Evening& e) { e.AddReferee().matchReward = Reward::TagShot; }},
        {313, never, 2, [](Evening& e) { e.matchReward = Reward::WorldShot; }},
        {312, always, 3, [](Evening& e) { e.AddManager(2, 2), e.Live(Career::Wrestler).PlayAs(3).matchGimmick = Gimmick::GuestManager; }},
        {311, always, 3, [](Evening& e) { e.AddManager(1, 1), e.Live(Career::Wrestler).PlayAs(3).matchGimmick = Gimmick::GuestManager; }},
        {311, never, 3, [](Evening& e) { e.AddManager(1), e.Live(Career::Wrestler).PlayAs(3).matchGimmick = Gimmick::GuestManager; }},
    };
    for (const Chance& row : chances) {
        // The pointer difference is the index of the row. It is needed to tell failures apart,
        // since many angles have several rows.
        SCOPED_TRACE(testing::Message() << row.angle << " in row " << &row - chances);
        Evening evening(row.people);
        row.night(evening);
        // The margin grows with the spread of the draw. A chance of 1/2 allows 0.002 + 0.08 * 0.25
        // = 0.022, about six standard deviations over 20000 evenings, and one of 1/80 allows about
        // 0.003. Rows with never or always get no margin, so a single stray evening fails them.
        const double sure = 0.002 + 0.08 * row.chance * (1 - row.chance);
        EXPECT_NEAR(evening.HowOften(row.angle), row.chance, row.chance == never || row.chance == always ? 0 : sure);
    }
}

TEST(AfterMatch, BribesAndBetsArePaidByWhoLost) {
    constexpr int bribed = 240, wager = 241, accepted = 1, refused = -1, sum = 500;
    // The player is slot 1, so a winner of 2 means that he lost. That earns him the bribe but
    // costs him the bet. A bribe he took and then won against pays nothing, and a refused bet
    // brings no angle at all.
    const struct { int promo, answer, winner, angle, paid; } deals[] = {
        {bribed, accepted, 2, 339, sum}, {bribed, accepted, 1, 340, 0}, {wager, accepted, 1, 341, sum}, {wager, accepted, 2, 342, -sum}, {wager, refused, 2, 0, 0}};
    for (const auto& deal : deals) {
        SCOPED_TRACE(deal.angle);
        Evening evening;
        evening.Live(Career::Wrestler).PlayAs(1).EndBy(WinStyle::Escape);
        evening.gamPromo[tonight] = deal.promo, evening.gamPromoVariable[tonight] = deal.answer;
        // With slots 1 and 2 only, 3 minus the winner is the loser.
        evening.matchWinner = deal.winner, evening.matchLoser = 3 - deal.winner;
        evening.negPayOff = sum, evening.gamBank = 1000;
        PostMatchAngles(evening);
        // Has to be checked before the loop, which runs until matchPromo is no longer above 0. The
        // limit of 500 frames keeps a scene that never ends from hanging the test.
        EXPECT_EQ(evening.matchPromo, deal.angle);
        for (int frame = 0; frame < 500 && evening.matchPromo > 0; ++frame) ManagePromos(evening);
        EXPECT_EQ(evening.gamBank, 1000 + deal.paid);
    }
}

/// Who gives up in the dark still pays what he has bet.
TEST(AfterMatch, WhatFollowsAForfeitInTheDarkHappensWhole) {
    constexpr int powerCut = 350, wager = 241, no = -1;
    Evening evening;
    evening.Live(Career::Wrestler).PlayAs(1).matchState = 1;
    evening.matchLegit = 1, evening.negPayOff = 500, evening.gamBank = 1000;
    evening.gamPromo[tonight] = wager, evening.gamPromoVariable[tonight] = 1;
    PlayScene(evening, powerCut, 1, 2);
    for (int frame = 0; frame < 1500 && evening.matchPromo > 0; ++frame) {
        // Stands in for the player's answer whenever the talk waits for a choice; without it the
        // scene could not get past that stage.
        if (evening.negStage == TalkStage::Choice) evening.negVerdict = no;
        ManagePromos(evening);
    }
    EXPECT_EQ(evening.gamBank, 500);
    // The fixture names slot 1 as the winner, so a 2 here shows that the forfeit itself has
    // decided the match. The bank above has lost exactly the wager: 1000 - 500.
    EXPECT_EQ(evening.matchWinner, 2);
}

TEST(AfterMatch, NobodyCelebratesATitleThatARestartTookAway) {
    constexpr int celebration = 274, planned = 7;
    int celebrated = 0;
    for (std::uint64_t seed = 1; seed <= 30; ++seed) {
        Evening evening;
        evening.random = Random(seed);
        evening.Live(Career::Wrestler).PlayAs(1).matchLegit = 1;
        evening.matchState = 1, evening.fed = house, evening.gamNextDate = nextWeek, evening.matchReward = Reward::World;
        evening.feds[house].fedChamp[Title::World] = evening.feds[house].fedOldChamp[Title::World] = 2;
        // An opponent planned beforehand, whom a celebration may push aside. The restart must
        // bring back this 7 and not merely clear the week.
        evening.gamOpponent[nextWeek] = planned;
        EndMatch(evening, 1);
        // Counted between the end and the restart, as the restart wipes the booking. Not every
        // seed leads to a celebration, and without at least one the checks below would prove
        // nothing.
        celebrated += evening.gamPromo[nextWeek] == celebration;
        RestartMatch(evening);
        EXPECT_EQ(evening.feds[house].fedChamp[Title::World], 2);
        EXPECT_EQ(evening.gamPromo[nextWeek], 0);
        EXPECT_EQ(evening.gamOpponent[nextWeek], planned);
    }
    EXPECT_GT(celebrated, 0);
}

/// The player and his partner have lost, with a manager in the other corner, and there is a show next week.
struct LostTagMatch : Evening {
    // The order matters: MakeTeams puts slot 5 on the second side along with the player, and only
    // then does AddManager move him over to the winners. Slots 1 to 4 remain as wrestlers, and the
    // manager has no client.
    LostTagMatch(int player, std::uint64_t seed) : Evening(5) {
        random = Random(seed);
        Live(Career::Wrestler).PlayAs(player).MakeTeams();
        AddManager(1);
        gamChar = player, gamNextDate = nextWeek, gamSchedule[nextWeek] = Show::Taping;
    }
};

/// Else a stranger blamed him for a defeat that they never shared, and became his enemy.
TEST(AfterMatch, WhatSomebodyHasToTellHimIsToldByNobodyElse) {
    constexpr int player = 3, partner = 4, manager = 5;
    // Two groups of speeches, each with the one person who may hold it: the first is for the
    // partner in slot 4, the second for the manager in slot 5.
    constexpr Range ofPartners{SpeechId::OutOfTheShadows, SpeechId::BlameForLoss}, ofIntruders{SpeechId::CentreOfAttention, SpeechId::InterferenceBoast};
    const struct { Range speeches; int teller; } tales[] = {{ofPartners, partner}, {ofIntruders, manager}};
    int told[] = {0, 0}, replaced = 0;
    for (std::uint64_t seed = 1; seed <= 4000; ++seed) {
        LostTagMatch evening(player, seed);
        evening.characters[player].charRelationship[Relation::Partner] = partner;
        PostMatchAngles(evening);
        const int opponent = evening.gamOpponent[nextWeek];
        for (int tale : {0, 1}) {
            const bool tells = tales[tale].speeches.Has(evening.gamPromo[nextWeek]);
            // Reads as an implication: if next week's speech belongs to this group, the opponent
            // must be its teller. Weeks with other speeches pass.
            ASSERT_TRUE(!tells || opponent == tales[tale].teller) << seed;
            told[tale] += tells;
        }
        // Counts the weeks in which one of the two winners, 1 or 2, is booked instead. The minimum
        // below then demands that all three outcomes have occurred, so that neither rule passes
        // for want of cases.
        replaced += opponent > 0 && opponent < player;
    }
    EXPECT_GT(std::min({told[0], told[1], replaced}), 0);
}

TEST(AfterMatch, WhatThePlayerIsToSayNextWeekStaysHisToSay) {
    constexpr int player = 3;
    int kept = 0;
    for (std::uint64_t seed = 1; seed <= 4000; ++seed) {
        LostTagMatch evening(player, seed);
        evening.gamPromo[nextWeek] = SpeechId::ProductPlacement;
        PostMatchAngles(evening);
        // An angle may put another speech in place of the planned one. Such seeds say nothing
        // about this rule and are skipped, and the count at the end makes sure that some remain.
        if (evening.gamPromo[nextWeek] != SpeechId::ProductPlacement) continue;
        // A perspective of 0 leaves the speech to the player, here as well as in the test of his
        // title celebration.
        ASSERT_EQ(evening.gamPromoPerspective[nextWeek], 0) << seed;
        kept += 1;
    }
    EXPECT_GT(kept, 0);
}

TEST(AfterMatch, ThePlayerCelebratesHisTitleHimself) {
    constexpr Range celebrations{SpeechId::FaceCelebration, SpeechId::HeelCelebration};
    int celebrated = 0, met = 0;
    for (std::uint64_t seed = 1; seed <= 4000; ++seed) {
        Evening evening(3);
        evening.random = Random(seed);
        evening.AddManager(2);
        evening.Live(Career::Wrestler).PlayAs(1).WinTitle(Title::World, 2);
        evening.gamNextDate = nextWeek, evening.gamSchedule[nextWeek] = Show::Taping;
        PostMatchAngles(evening);
        if (!celebrations.Has(evening.gamPromo[nextWeek])) continue;
        ASSERT_EQ(evening.gamPromoPerspective[nextWeek], 0) << seed;
        // The second count covers celebrations for which the manager in slot 3 is also next week's
        // opponent. That is where the speech could most easily pass to the wrong man, so at least
        // one such week is required.
        celebrated += 1, met += evening.gamOpponent[nextWeek] == 3;
    }
    EXPECT_GT(std::min(celebrated, met), 0);
}

/// Whom he helps may have turned on him, and the computer may drive him.
TEST(AfterMatch, AGuestManagerIsNotBookedAgainstHimself) {
    constexpr int player = 3;
    for (std::uint64_t seed = 1; seed <= 2000; ++seed) {
        Evening evening(3);
        evening.random = Random(seed);
        evening.AddManager(2);
        // The career belongs to character 3, who stands in the manager's slot, while matchPlayer
        // names slot 1. Booking whoever interfered tonight could therefore pick the player
        // himself.
        evening.Live(Career::Wrestler).PlayAs(1).gamChar = player;
        evening.gamNextDate = nextWeek, evening.gamSchedule[nextWeek] = Show::Taping;
        PostMatchAngles(evening);
        ASSERT_NE(evening.gamOpponent[nextWeek], player) << seed;
        ASSERT_NE(evening.matchPromo, int(AngleId::Challenge)) << seed;
    }
}

TEST(AfterMatch, TheChampionWhoLentHisTimeIsFacedNextWeek) {
    // Inside the rows, house still means the constant above and not the member of the same name. A
    // tag shot stays a tag match even at IronWill, where the shot at the Inter title becomes a
    // ShootFight.
    const struct { int reward, house, match; } shots[] = {
        {Reward::WorldShot, house, Preset::OneOnOne}, {Reward::InterShot, Fed::IronWill, Preset::ShootFight}, {Reward::TagShot, Fed::IronWill, Preset::TagTeam}};
    for (const auto& shot : shots) {
        Evening evening(3);
        evening.AddReferee().Live(Career::Wrestler).PlayAs(1);
        evening.matchReward = shot.reward, evening.fed = shot.house, evening.gamNextDate = nextWeek;
        PostMatchAngles(evening);
        // Slot 3 is the one whom AddReferee turned into tonight's referee.
        EXPECT_EQ(evening.gamOpponent[nextWeek], 3);
        EXPECT_EQ(evening.gamMatch[nextWeek], shot.match);
    }
}

/// He is in the hall, and whoever is speaking has lost control of the match.
TEST(AfterMatch, ARefereeWhoRunsInInterruptsOthers) {
    constexpr int takesOver = 301, walksOut = 344;
    int interrupted = 0;
    for (std::uint64_t seed = 1; seed <= 200; ++seed) {
        Evening evening(3);
        evening.random = Random(seed);
        evening.matchState = 1;
        // Only the role is set, without AddReferee, so no_refs stays 0 and the match has no
        // official of its own when this man arrives.
        evening.players[3].pRole = Role::Referee;
        PlayScene(evening, walksOut, 1, 0);
        Tell(evening, {Event::Arrives, 3});
        interrupted += evening.matchPromo == takesOver && evening.promoActor[1] == 3;
    }
    // He breaks in about every second time. For 200 even draws the standard deviation is about 7,
    // so a margin of 30 lies beyond four of them.
    EXPECT_NEAR(interrupted, 100, 30);
}

/// Both would be on one side, and the match would never end.
TEST(AfterMatch, WhoeverFightsAloneCannotJoinHisOpponent) {
    constexpr int changesSides = 327, wrestler = 1, opponent = 2, manager = 3;
    Evening evening(3);
    evening.AddManager(1, wrestler);
    evening.matchState = 1;
    // The manager is the first actor and his client the second. It is the manager who must end up
    // across the ring, which leaves the wrestler alone on his side.
    PlayScene(evening, changesSides, manager, wrestler);
    for (int frame = 0; frame < 500 && evening.matchPromo > 0; ++frame) ManagePromos(evening);
    EXPECT_NE(evening.players[wrestler].pTeam, evening.players[opponent].pTeam);
    EXPECT_EQ(evening.players[manager].pTeam, evening.players[opponent].pTeam);
    // The bond that AddManager wrote on the wrestler has to go as well, or he would still count as
    // managed by a man on the other side.
    EXPECT_EQ(evening.players[wrestler].pManager, 0);
}

TEST_F(Talks, WhoeverHelpedAtRingsideIsPaidWhatHeWasPromised) {
    constexpr int helpAtRingside = 3, yes = 1;
    for (const bool wins : {true, false}) {
        GameState& game = Begin(Career::Wrestler);
        Open(Screen::Meeting, Colleague(), helpAtRingside);
        // Both are read while the offer is still open, before the choice is made and before
        // anything can be paid out.
        const int promised = game.negPayOff, bank = game.gamBank;
        Choose(yes);
        Leave();
        Run(2);
        ASSERT_EQ(game.scene->screen, int(Screen::Match));
        // The player is in this match as a helper, so his pClient leads to the slot of the
        // colleague whom he promised to support.
        const int client = game.players[game.matchPlayer].pClient;
        ASSERT_EQ(game.players[client].pChar, Colleague());
        game.matchState = 1, game.matchWinStyle = WinStyle::Pinfall;
        // The client wrestles in slot 1 or 2, so 3 minus his slot is his opponent. Payment is due
        // only when the client wins.
        EndMatch(game, wins ? client : 3 - client);
        Run(250);
        // Guards the check below: with a promise of 0, winning and losing would look the same at
        // the bank.
        EXPECT_GT(promised, 0);
        EXPECT_EQ(game.gamBank, bank + (wins ? promised : 0));
    }
}
