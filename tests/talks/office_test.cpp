/*
 * Holds office meetings in a booker's career and checks what the answer leaves behind on the
 * visitor. The three tests cross a table of topics with the ways, prepare the visitor's record,
 * open the meeting on a topic, choose, leave and compare. GetsHisWay supplies the expected outcome
 * throughout. One career and one visitor serve a whole test, so whatever a round relies on has to
 * be set again at its start.
 */
#include "meetings/meeting_topics.h"
#include "talks.h"

using namespace BookersTopic;

namespace {

/// The booker says yes, or no to somebody whose contract does or doesn't decide.
constexpr struct Way { int answer, hasClause; } ways[] = {{1, 0}, {-1, 0}, {-1, 1}};
// A yes is enough, and after a no the clause decides: {1, 0} and {-1, 1} give true, {-1, 0} gives
// false.
bool GetsHisWay(const Way& way) { return way.answer > 0 || way.hasClause > 0; }

// Has to stay in the namespace of Way, since testing::Message finds it by argument-dependent
// lookup.
std::ostream& operator<<(std::ostream& out, const Way& way) { return out << "answer " << way.answer << ", clause " << way.hasClause; }

}  // namespace

TEST_F(Talks, WhatHisPeopleMakeOfThemselvesStaysUnlessTheBookerCanForbidIt) {
    const struct { int topic, lock; } wishes[] = {
        {NewOutfit, EditLock::Costumes}, {NewHair, EditLock::Costumes}, {NewName, EditLock::Profile}, {Moustache, EditLock::Costumes}, {NewTheme, EditLock::Theme},
        {NewGestures, EditLock::Poses}, {NewAttacks, EditLock::Attacks}, {NewMoves, EditLock::Moves}, {IdolsLook, EditLock::Costumes}};
    GameState& game = Begin(Career::Booker);
    CharacterRecord& visitor = game.characters[Colleague()];
    for (const auto& wish : wishes)
        for (const Way& way : ways) {
            SCOPED_TRACE(testing::Message() << "topic " << wish.topic << ", " << way);
            // Taken anew in each round, because a granted change stays: the refusal after it must
            // keep the new look, not the first one.
            const std::string before = ImageOf(visitor);
            visitor.charClause[Clause::CreativeControl] = way.hasClause;
            // The yes before has left its lock here, and the refusal that follows expects none.
            visitor.charEditBlock = EditLock::None;
            Open(Screen::Meeting, visitor.id, wish.topic);
            Choose(way.answer);
            Leave();
            EXPECT_EQ(ImageOf(visitor) != before, GetsHisWay(way));
            EXPECT_EQ(visitor.charEditBlock, GetsHisWay(way) ? wish.lock : int(EditLock::None));
        }
}

TEST_F(Talks, WhoeverIsBroughtAlongStaysOrGoesAsTheBookerSaysUnlessAContractDecides) {
    const struct { int topic, tie; bool wantsHim; } wishes[] = {
        {NewPartner, Relation::Partner, true}, {NewManager, Relation::Manager, true}, {TeamSplit, Relation::Partner, false}, {DropManager, Relation::Manager, false}};
    GameState& game = Begin(Career::Booker);
    CharacterRecord& visitor = game.characters[Colleague()];
    for (const auto& wish : wishes)
        for (const Way& way : ways) {
            SCOPED_TRACE(testing::Message() << "topic " << wish.topic << ", " << way);
            visitor.charRelationship = {};
            // Somebody can only be dropped if he is there already; for the other wishes the tie
            // stays empty.
            if (!wish.wantsHim) visitor.charRelationship[wish.tie] = game.feds[1].fedRoster[6];
            game.characters[game.feds[1].fedRoster[6]].charVacant = 0;
            visitor.charClause[Clause::CreativeControl] = way.hasClause;
            Open(Screen::Meeting, visitor.id, wish.topic);
            // Read between opening and answer. Where company is wanted the test set no tie, so the
            // meeting itself must have entered one, and a refusal will clear it again.
            const int company = visitor.charRelationship[wish.tie];
            ASSERT_GT(company, 0);
            EXPECT_EQ(game.players[game.negVisitor + 2].pChar, company) << "he stands beside the visitor";
            Choose(way.answer);
            Leave();
            // He remains if he was wanted and granted, or unwanted and refused; in the two other
            // cases the tie must be 0.
            EXPECT_EQ(visitor.charRelationship[wish.tie], GetsHisWay(way) == wish.wantsHim ? company : 0);
            // A granted wish also makes a friend of the newcomer or an enemy of the one who goes.
            // After a refusal this is 0, as the round began with all ties cleared.
            EXPECT_EQ(visitor.charRelationship[wish.wantsHim ? Relation::RealFriend : Relation::RealEnemy], GetsHisWay(way) ? company : 0);
        }
}

TEST_F(Talks, WhoHasHealthCoverIsTreatedAtTheHousesCostWhateverTheBookerSays) {
    using Condition = int (*)(const CharacterRecord&);
    // The condition reads what the topic should change; the lambdas capture nothing and so convert
    // to plain function pointers.
    const struct { int topic; bool costs; Condition condition; } wishes[] = {
        {Exhausted, false, [](const CharacterRecord& person) { return person.charVacant; }},
        {LongInjury, true, [](const CharacterRecord& person) { return person.charInjuryTime; }},
        {LostStat, true, [](const CharacterRecord& person) { return person.charStat[Stat::Strength] + person.charStat[Stat::Skill] + person.charStat[Stat::Agility] + person.charStat[Stat::Stamina] + person.charStat[Stat::Toughness]; }},
        {TiredOfGym, true, [](const CharacterRecord& person) { return person.charScale[Slot::Body]; }},
        {Painkillers, true, [](const CharacterRecord& person) { return static_cast<int>(person.charHealth); }}};
    GameState& game = Begin(Career::Booker);
    CharacterRecord& visitor = game.characters[Colleague()];
    for (const auto& wish : wishes)
        for (const Way& way : ways) {
            SCOPED_TRACE(testing::Message() << "topic " << wish.topic << ", " << way);
            visitor.charClause[Clause::HealthCover] = way.hasClause;
            // A treatment granted in the last round has altered these, so the same patient is
            // restored.
            visitor.charInjured = Injury::Arm, visitor.charInjuryTime = 5, visitor.charVacant = 0, visitor.charHealth = 40;
            for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat) visitor.charStat[stat] = 60;
            Open(Screen::Meeting, visitor.id, wish.topic);
            // The price is read once the meeting is open and before the answer can spend it.
            const int before = wish.condition(visitor), bank = game.gamBank, price = game.negPayOff;
            Choose(way.answer);
            Leave();
            EXPECT_EQ(wish.condition(visitor) != before, GetsHisWay(way));
            // A no overruled by the clause, {-1, 1}, costs the bank as much as a yes.
            EXPECT_EQ(game.gamBank, wish.costs && GetsHisWay(way) ? bank - price : bank);
        }
}
