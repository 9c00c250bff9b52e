/*
 * Holds talks between the player and a visitor and checks what they leave behind in the game. Many
 * tests begin a career, open a meeting on a topic, answer with 1 for yes or -1 for no, leave, and
 * then read the bank, the calendar, the ties or the looks. Others write an ending into game.go to
 * get straight to a match, or call the functions that choose and prepare a topic without holding
 * the talk. Rows of a table often share one career, so what a row leaves behind is put back,
 * cleared or needed by the next.
 */
#include <algorithm>
#include <set>

#include "arena/prop_kinds.h"
#include "career/missions.h"
#include "career/schedule.h"
#include "characters/relationships.h"
#include "characters/transfers.h"
#include "contracts/opening_terms.h"
#include "match/scene_cast.h"
#include "meetings/meeting_topics.h"
#include "meetings/meetings.h"
#include "meetings/recruitment.h"
#include "news/match_news.h"
#include "talks.h"

TEST_F(Talks, EverybodyIsSeenWhereverTheyMeet) {
    GameState& game = Begin(Career::Wrestler);
    const auto& roster = game.feds[1].fedRoster;
    // One pair is scaled to 113 and the other to 86, so the limits below have to hold for tall and
    // for short people.
    const struct { int person, companion, height; } pairs[] = {{game.gamChar, roster[6], 113}, {Colleague(), roster[7], 86}};
    for (const auto& pair : pairs) {
        // The companions are tied to the two who talk, so that the look at all bodies further down
        // covers more than slots 1 and 2.
        game.characters[pair.person].charRelationship[Relation::Manager] = pair.companion;
        for (int one : {pair.person, pair.companion}) game.characters[one].charScale[0] = pair.height, game.characters[one].charVacant = 0;
    }
    for (int place = MeetingPlace::Office; place <= MeetingPlace::PoliceStation; ++place)
        for (int view : {-1, 0, 1}) {
            SCOPED_TRACE(testing::Message() << "place " << place << ", view " << view);
            game.negView = view;
            Open(Screen::Meeting, Colleague(), WrestlersTopic::Protection, place);
            for (int slot : {1, 2}) {
                // The camera offset is added before the position is compared with the part of the
                // screen that is meant for the two. The limits grow with resX and resY, so they
                // hold for other resolutions too.
                const double x = game.players[slot].pX + game.camX, y = game.players[slot].pY + game.camY;
                EXPECT_TRUE(x > 40 * game.resX && x < 560 * game.resX) << x;
                EXPECT_TRUE(y > 200 * game.resY && y < 315 * game.resY) << y << ": the bubble hides whoever stands lower";
            }
            for (const PlayerRecord& body : game.players) {
                // The whole box of the head has to be inside, not just its middle.
                const Box face = body.pLimb[Slot::Head]->Bounds();
                EXPECT_TRUE(face.x > 0 && face.x + face.width < game.screenWidth) << body.id << " is cut off";
            }
            // Direction 1 with the other man 80 to the right gives 80, and direction -1 with him
            // 80 to the left gives 80 as well. Looking away makes the product negative.
            EXPECT_GT(game.players[1].pDir * (game.players[2].pX - game.players[1].pX), 0) << "they face each other";
            EXPECT_TRUE(game.MissingArt().empty());
        }
}

TEST_F(Talks, AreHeldBehindTheDeskOfWhoeverBooks) {
    constexpr int wantsToTurn = 3;
    GameState& game = Begin(Career::Booker);
    // The player sits in slot 2 when a colleague calls and in slot 1 when the owner does, unless
    // he owns the house himself.
    const struct { int visitor, seat; } visits[] = {{Colleague(), 2}, {game.feds[1].fedOwner, game.feds[1].fedOwner == game.gamChar ? 2 : 1}};
    for (const auto& visit : visits) {
        Open(Screen::Meeting, visit.visitor, wantsToTurn, MeetingPlace::Office);
        EXPECT_EQ(game.matchPlayer, visit.seat);
        EXPECT_EQ(game.players[game.negVisitor].pChar, visit.visitor);
    }
}

TEST_F(Talks, ProtectionMoneyIsPaidOnceAndSaved) {
    GameState& game = Begin(Career::Wrestler);
    const int before = game.gamBank;
    Open(Screen::Meeting, Colleague(), WrestlersTopic::Protection);
    // The price is known once the talk is open. It is read before the answer, so the sums below
    // don't depend on what happens to negPayOff later.
    const int price = game.negPayOff;
    Choose(1);
    Leave();
    EXPECT_EQ(game.gamBank, before - price);
    // Sixty more frames lead back to the calendar, and a new start has to find the same sum, so
    // the money is neither taken twice nor forgotten.
    Run(60);
    EXPECT_EQ(game.scene->screen, int(Screen::Calendar));
    EXPECT_EQ(Start().gamBank, before - price) << "a program that is closed now has forgotten it";
}

TEST_F(Talks, WhatTheBookerInventsStaysUnlessThePlayerDecides) {
    using namespace WrestlersTopic;
    // A yes keeps the idea. A no keeps it too while the player has no creative control, and takes
    // it back when he has.
    const struct { int answer, mayDecide; } ways[] = {{1, 0}, {-1, 0}, {-1, 1}};
    const struct { int topic, lock; } ideas[] = {
        {NewOutfit, EditLock::Costumes}, {NewHair, EditLock::Costumes}, {NewName, EditLock::Profile}, {Moustache, EditLock::Costumes}, {NewTheme, EditLock::Theme},
        {NewGestures, EditLock::Poses}, {NewAttacks, EditLock::Attacks}, {NewMoves, EditLock::Moves}};
    GameState& game = Begin(Career::Wrestler);
    CharacterRecord& player = game.characters[game.gamChar];
    for (const auto& idea : ideas)
        for (const auto& way : ways) {
            SCOPED_TRACE(testing::Message() << "topic " << idea.topic << ", answer " << way.answer << ", may decide " << way.mayDecide);
            // Taken anew for each row, because an idea that stayed is still on the player when the
            // next talk opens.
            const std::string before = ImageOf(player);
            const int theme = player.charTheme, prop = player.charProp;
            player.charClause[Clause::CreativeControl] = way.mayDecide;
            // Without this, a lock from the row before could pass for one that this talk has set.
            player.charEditBlock = EditLock::None;
            Open(Screen::Meeting, game.feds[1].fedBooker, idea.topic);
            Choose(way.answer);
            Leave();
            const bool stays = way.answer > 0 || !way.mayDecide;
            EXPECT_EQ(ImageOf(player) != before, stays);
            EXPECT_EQ(player.charEditBlock, stays ? idea.lock : int(EditLock::None));
            EXPECT_EQ(player.charProp, prop);
            // The moustache is the one idea that is checked against the calendar. The first two
            // answers put a charity show there, so the third has to clear it again.
            EXPECT_TRUE(idea.topic != Moustache || game.gamSchedule[game.gamDate] == (stays ? Show::Charity : Show::None));
            EXPECT_TRUE(idea.topic == NewTheme || player.charTheme == theme);
        }
}

TEST_F(Talks, AChallengeStandsInTheCalendarUntilItIsDeclined) {
    GameState& game = Begin(Career::Wrestler);
    game.gamDate = 10;
    const int date = 13, rival = Colleague();
    for (int answer : {1, -1}) {
        // Both answers share one career, so the opponent and the match of the accepted challenge
        // have to go before the second talk.
        ResetDate(game, date);
        game.gamSchedule[date] = Show::PayPerView;
        Open(Screen::Meeting, rival, WrestlersTopic::Challenge);
        Choose(answer);
        Leave();
        EXPECT_EQ(game.gamOpponent[date], answer > 0 ? rival : 0);
        // Match number 0 counts as a match, so a date without one has to hold something negative.
        EXPECT_EQ(game.gamMatch[date] >= 0, answer > 0);
        EXPECT_EQ(game.gamSchedule[date], int(Show::PayPerView));
    }
}

TEST_F(Talks, WhoIsHurtIsOperatedOrSentToWork) {
    constexpr int date = 10, bigShow = 14;
    GameState& game = Begin(Career::Wrestler);
    CharacterRecord& player = game.characters[game.gamChar];
    const int booker = game.feds[1].fedBooker;
    game.gamDate = date;
    for (int isCovered : {0, 1}) {
        player.charInjured = Injury::Leg, player.charInjuryTime = 5;
        player.charClause[Clause::HealthCover] = isCovered;
        // The injury was written by hand, so the calendar has to be brought in line with it before
        // the talk.
        AdjustSchedule(game);
        Open(Screen::Meeting, booker, WrestlersTopic::FasterHealing);
        const int before = game.gamBank, price = game.negPayOff;
        Choose(1);
        // The stake is looked at while the talk is still open, the bank after it is over. With
        // health cover both the stake and the cost are 0.
        EXPECT_EQ(game.promoStake, isCovered ? 0 : price);
        Leave();
        EXPECT_EQ(game.gamBank, before - (isCovered ? 0 : price));
        // The operation brings 5 weeks down to 2, so weeks 10 and 11 are still lost and week 12 is
        // free again.
        EXPECT_EQ(player.charInjuryTime, 2);
        for (int week : {date, date + 1, date + 2}) EXPECT_EQ(game.gamSchedule[week] == Show::Injured, week < date + 2) << week;
    }
    // This part builds on the loop, which has left him hurt for 2 weeks. The big show stands in
    // week 14 and has to turn up in week 10, although he is not fit.
    game.gamSchedule[bigShow] = Show::PayPerView;
    Open(Screen::Meeting, booker, WrestlersTopic::ForcedToWork);
    Leave();
    EXPECT_EQ(game.gamSchedule[date], int(Show::PayPerView));
    EXPECT_EQ(player.charInjuryTime, 2) << "nobody heals by being needed";
}

TEST_F(Talks, SteroidsMakeNobodyWiderThanTheEditorCan) {
    constexpr int widest = 150;
    GameState& game = Begin(Career::Wrestler);
    auto& widths = game.characters[game.gamChar].charScale;
    // The body gains 5 and the arms gain 10, but both stop at 150, as 148 and 145 do in the last
    // row. The hips end 5 below the new body: 90 becomes 100 beside a body of 105, and 145 beside
    // one of 150.
    const struct { int hips, body, arms, newHips, newBody, newArms; } shapes[] = {{100, 100, 100, 100, 105, 110}, {90, 100, 100, 100, 105, 110}, {90, 148, 145, 145, widest, widest}};
    for (const auto& shape : shapes) {
        // Limbs from the right bicep on count as arms. What is neither arm nor body gets the width
        // of the hips, the head included.
        for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb) widths[limb] = limb == Slot::Body ? shape.body : limb >= Slot::RightBicep ? shape.arms : shape.hips;
        Open(Screen::Meeting, Colleague(), WrestlersTopic::GymDrugs);
        Choose(1);
        Leave();
        for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb) {
            // No row says what becomes of the head, so it is left out.
            if (limb == Slot::Head) continue;
            EXPECT_EQ(widths[limb], limb == Slot::Body ? shape.newBody : limb >= Slot::RightBicep ? shape.newArms : shape.newHips) << limb;
        }
    }
}

TEST_F(Talks, ANameIsSoldOnceForEachProductByWhoeverOwnsIt) {
    constexpr int toy = 5;
    GameState& game = Begin(Career::Wrestler);
    // The rows build on each other: no sale without the right to decide, a sale with it, no second
    // sale of the same product, and still none when the right is gone again.
    const struct { int mayDecide; bool isSold; } offers[] = {{0, false}, {1, true}, {1, false}, {0, false}};
    int firstPrice = 0;
    for (const auto& offer : offers) {
        game.characters[game.gamChar].charClause[Clause::CreativeControl] = offer.mayDecide;
        Open(Screen::Meeting, Colleague(), WrestlersTopic::Rights);
        // Set after the talk has opened, so that all four rows are about the same product,
        // whatever the opening has picked.
        game.negVariable = toy;
        const int before = game.gamBank, price = game.negPayOff;
        Choose(1);
        Leave();
        if (offer.isSold) firstPrice = price;
        EXPECT_EQ(game.gamBank, before + (offer.isSold ? price : 0));
        // Stays 0 until the sale and then keeps the price of that sale, whatever the later talks
        // offer.
        EXPECT_EQ(game.gamRights[toy], firstPrice);
    }
}

TEST_F(Talks, NobodyComesOutInTheRingWhoHasNotSaidYes) {
    constexpr int comesOut = 291;
    GameState& game = Begin(Career::Wrestler);
    const int date = game.gamDate;
    // After a no he still wrestles while the booker decides. With creative control on his side the
    // taping is gone as well as the speech.
    const struct { int answer, mayDecide, promo; bool wrestles; } ways[] = {{1, 0, comesOut, true}, {-1, 0, 0, true}, {-1, 1, 0, false}};
    for (const auto& way : ways) {
        game.characters[game.gamChar].charClause[Clause::CreativeControl] = way.mayDecide;
        // Puts the show back and clears the speech, as the rows share one date.
        game.gamSchedule[date] = Show::Taping, game.gamPromo[date] = 0;
        game.gamPromoPerspective[date] = -1;  // an older speech was his opponent's
        Open(Screen::Meeting, game.feds[1].fedBooker, WrestlersTopic::ComingOut);
        Choose(way.answer);
        Leave();
        EXPECT_EQ(game.gamPromo[date], way.promo);
        EXPECT_TRUE(way.promo == 0 || game.gamPromoPerspective[date] == 0) << "he speaks for himself";
        EXPECT_EQ(game.gamSchedule[date] == Show::Taping, way.wrestles);
    }
}

/// Each new reason weighs more than all before it.
TEST_F(Talks, WhoIsAskedNamesHisBestReasonToRefuse) {
    GameState& game = Begin(Career::Wrestler);
    game.gamDate = 10;
    CharacterRecord &player = game.characters[game.gamChar], &asked = game.characters[Colleague()];
    const int mate = game.feds[1].fedRoster[8], other = game.feds[1].fedRoster[9];
    // Old ties could bring a verdict of their own and hide the one that a row asks for.
    player.charRelationship = asked.charRelationship = {};
    game.negChar = asked.id;
    game.gamBank = 5000;
    int wasAsked = 0;
    // A judge marks the person as asked, so the mark is set back before each call. Otherwise the
    // second judge would find him asked already and answer 1, as in the last row.
    const auto verdictOf = [&](void (*judge)(GameState&)) {
        asked.gamNegotiated = wasAsked;
        judge(game);
        EXPECT_EQ(asked.gamNegotiated, 1);
        return game.negVerdict;
    };
    // What a row does stays done, so the order of the rows is part of the test. Where one number
    // changes alone, the reason counts for that job alone: a title to defend turns the partner's
    // 11 into 10 and leaves the manager's 11. The fight tonight clears the feud first, so its 6
    // has to come from the calendar. A smaller number is not a weightier one, as 2 gives way to 7
    // once both places are his own.
    const struct { const char* because; std::function<void()> happens; int manager, partner; } reasons[] = {
        {"a referee stays one", [&] { asked.charRole = Role::Referee; }, 11, 11},
        {"the player has a title to defend", [&] { game.feds[1].fedChamp[Title::Inter] = player.id; }, 11, 10},
        {"his friend hates the player", [&] { asked.charRelationship[Relation::RealFriend] = mate, game.characters[mate].charRelationship[Relation::RealEnemy] = player.id; }, 16, 16},
        {"the player feuds with him", [&] { player.charRelationship[Relation::Enemy] = asked.id; }, 6, 6},
        {"they fight tonight", [&] { player.charRelationship[Relation::Enemy] = 0, game.gamOpponent[game.gamDate] = asked.id; }, 6, 6},
        {"nobody lends the player a cent", [&] { game.gamBank = 49; }, 5, 6},
        {"he runs the house", [&] { game.feds[1].fedBooker = asked.id; }, 4, 4},
        {"he is in a team", [&] { asked.charRelationship[Relation::Partner] = mate; }, 4, 9},
        {"he is a champion himself", [&] { game.feds[1].fedChamp[Title::World] = asked.id; }, 4, 8},
        {"both places are taken", [&] { player.charRelationship[Relation::Manager] = player.charRelationship[Relation::Partner] = other; }, 2, 2},
        {"he has the other place already", [&] { player.charRelationship[Relation::Manager] = player.charRelationship[Relation::Partner] = asked.id; }, 7, 7},
        {"he was asked this week", [&] { wasAsked = 1; }, 1, 1},
    };
    for (const auto& reason : reasons) {
        SCOPED_TRACE(reason.because);
        reason.happens();
        EXPECT_EQ(verdictOf(GetManagerVerdict), reason.manager);
        EXPECT_EQ(verdictOf(GetPartnerVerdict), reason.partner);
    }
}

TEST_F(Talks, WhoJoinsForcesHasAStableAndAMatchForIt) {
    constexpr int date = 10, alone = 0, cut = 30;
    GameState& game = Begin(Career::Wrestler);
    const int mate = game.feds[1].fedRoster[8], companion = game.feds[1].fedRoster[9];
    // The cut of 30 belongs to the manager he already has. Where he comes with a partner or alone,
    // the manager is new and the cut has to fall to 0.
    const struct { int topic, tie, newCut; } offers[] = {
        {WrestlersTopic::Stable, Relation::Manager, cut}, {WrestlersTopic::Stable, Relation::Partner, 0}, {WrestlersTopic::StableForLoner, alone, 0}};
    auto& ties = game.characters[game.gamChar].charRelationship;
    for (const auto& offer : offers) {
        SCOPED_TRACE(testing::Message() << "topic " << offer.topic << ", tie " << offer.tie);
        // The round before has tied these people together, so they all start afresh. The ties are
        // emptied in place, which keeps the reference above valid.
        for (int one : {game.gamChar, Colleague(), mate, companion}) game.characters[one].charRelationship = {}, game.characters[one].charVacant = 0;
        if (offer.tie != alone) ties[offer.tie] = companion;
        game.characters[Colleague()].charRelationship[Relation::Manager] = mate;
        game.gamDate = date, game.gamManagerCut = cut;
        ResetDate(game, date);
        game.gamSchedule[date] = Show::Taping;
        Open(Screen::Meeting, Colleague(), offer.topic);
        Choose(1);
        Leave();
        // Joining has to fill all three places. The next two checks see to it that manager and
        // partner are different people, and that whoever stood by him before keeps his place.
        for (int tie : {Relation::Manager, Relation::Partner, Relation::Friend}) EXPECT_GT(ties[tie], 0) << tie;
        EXPECT_NE(ties[Relation::Manager], ties[Relation::Partner]);
        EXPECT_TRUE(offer.tie == alone || ties[offer.tie] == companion);
        EXPECT_EQ(game.gamManagerCut, offer.newCut);
        EXPECT_GE(game.gamMatch[date], int(Preset::Confrontation));
    }
}

TEST_F(Talks, CompanyThatTheBookerHasChosenStaysUnlessThePlayerDecides) {
    GameState& game = Begin(Career::Wrestler);
    CharacterRecord& player = game.characters[game.gamChar];
    for (CharacterRecord& person : game.characters) person.charHeel = person.id == player.id ? Alignment::Face : Alignment::Heel;  // hardly anybody would join him
    const struct { int topic, tie; } ideas[] = {{WrestlersTopic::NewManager, Relation::Manager}, {WrestlersTopic::NewPartner, Relation::Partner}};
    for (const auto& idea : ideas)
        for (int mayDecide : {0, 1}) {
            SCOPED_TRACE(testing::Message() << "topic " << idea.topic << ", may decide " << mayDecide);
            const int booker = game.feds[1].fedBooker;
            player.charRelationship = {};
            // As a friend of the player the booker would be an obvious candidate, which gives the
            // check that he doesn't propose himself something to catch.
            player.charRelationship[Relation::Friend] = booker;
            player.charClause[Clause::CreativeControl] = mayDecide;
            player.charEditBlock = EditLock::None;
            Open(Screen::Meeting, booker, idea.topic);
            // The tie exists as soon as the talk is open and before the player has answered, so a
            // no that counts has to take it back.
            const int company = player.charRelationship[idea.tie];
            ASSERT_GT(company, 0);
            EXPECT_NE(company, booker) << "he proposed himself";
            EXPECT_EQ(game.players[3].pChar, company) << "he stands beside the player";
            Choose(-1);
            Leave();
            EXPECT_EQ(player.charRelationship[idea.tie], mayDecide ? 0 : company);
            // Whoever is turned down by a player who may decide becomes his enemy. If the player
            // may not, the company stays, nobody becomes an enemy and the relationships are
            // locked.
            EXPECT_EQ(player.charRelationship[Relation::Enemy], mayDecide ? company : 0);
            EXPECT_EQ(player.charEditBlock, mayDecide ? int(EditLock::None) : int(EditLock::Relationships));
        }
}

TEST_F(Talks, WhoRefusesToPayHasToFight) {
    GameState& game = Begin(Career::Wrestler);
    const int bully = Colleague();
    Open(Screen::Meeting, bully, WrestlersTopic::Protection, MeetingPlace::CarPark);
    Choose(-1);
    // No ending is written by hand here: the refusal and leaving the talk have to lead to the
    // match by themselves.
    Leave();
    EXPECT_EQ(game.screen, int(Screen::Match));
    EXPECT_EQ(game.arenaBackground, 13);
    EXPECT_EQ(game.matchLegit, -1);
    // FindCharacter gives a slot, and the slots of the cast count from 1, so a number above 0
    // means that he takes part.
    for (int fighter : {game.gamChar, bully}) EXPECT_GT(FindCharacter(game, fighter), 0);
    EXPECT_EQ(game.no_wrestlers, 2);
}

TEST_F(Talks, PartnersWhoFightEachOtherDoItAlone) {
    GameState& game = Begin(Career::Wrestler);
    const int partner = Colleague();
    // The team is formed again in each round, so that the two are partners whenever the cast for
    // their fight is put together.
    for (int fight = 0; fight < 8; ++fight) {
        FormTeam(game, game.gamChar, partner);
        Open(Screen::Meeting, partner, WrestlersTopic::RealFight);
        Run(5);
        // The ending is written by hand instead of giving an answer. Five frames before it let the
        // talk get going, and five after it have to be enough to reach the match.
        game.go = Ending::Brawl;
        Run(5);
        ASSERT_EQ(game.screen, int(Screen::Match));
        EXPECT_EQ(game.no_wrestlers, 2) << "with a stranger beside each of them";
        EXPECT_NE(game.gamOpponent[game.gamDate], partner) << "the show is another matter";
    }
}

TEST_F(Talks, WhoeverIsPaidForABullyFightsTheBully) {
    GameState& game = Begin(Career::Wrestler);
    // His enemy works for house 2, so the talk has to name somebody else, who belongs to house 1.
    game.characters[Colleague()].charRelationship[Relation::Enemy] = game.feds[2].fedRoster[5];
    Open(Screen::Meeting, Colleague(), WrestlersTopic::Bully);
    EXPECT_EQ(game.characters[game.negVariable].charFed, 1) << "whoever works elsewhere bullies nobody here";
    Choose(1);
    Leave();
    ASSERT_EQ(game.screen, int(Screen::Match));
    // Sets are compared, so it doesn't matter which of the two stands in slot 1.
    EXPECT_EQ(std::set({game.players[1].pChar, game.players[2].pChar}), std::set({game.gamChar, game.negVariable})) << "not who has only paid";
}

/// Whoever doesn't carry what he is to sell carries nothing, and whoever was robbed and gets no clothes goes without.
TEST_F(Talks, HowSomebodyIsShownLastsOrNot) {
    using namespace WrestlersTopic;
    GameState& game = Begin(Career::Wrestler);
    const int player = game.gamChar, visitor = Colleague();
    // The advert changes the player after either answer. The outsider's look is dropped by a no if
    // he may decide. With his own stolen clothes it is the no that changes him, while the visitor
    // looks different after both answers.
    const struct { int topic, answer, mayDecide, person; bool changes; } talks[] = {
        {Advert, 1, 0, player, true}, {Advert, -1, 0, player, true},
        {OutsidersLook, 1, 1, player, true}, {OutsidersLook, -1, 0, player, true}, {OutsidersLook, -1, 1, player, false},
        {StolenClothes, 1, 0, player, false}, {StolenClothes, -1, 0, player, true},
        {VisitorsStolenClothes, 1, 0, visitor, true}, {VisitorsStolenClothes, -1, 0, visitor, true}};
    // Given before the copies are taken, so the chair is part of the person that each of the
    // player's rows starts from.
    game.characters[player].charProp = WeaponType::SteelChair;
    for (const auto& talk : talks) {
        SCOPED_TRACE(testing::Message() << "topic " << talk.topic << ", answer " << talk.answer << ", may decide " << talk.mayDecide);
        CharacterRecord& person = game.characters[talk.person];
        // A full copy, which is put back at the end of the round. All nine rows can so share one
        // career without seeing each other's changes.
        const CharacterRecord before = person;
        game.characters[player].charClause[Clause::CreativeControl] = talk.mayDecide;
        Open(Screen::Meeting, visitor, talk.topic);
        Choose(talk.answer);
        Leave();
        EXPECT_EQ(ImageOf(person) != ImageOf(before), talk.changes);
        person = before;
    }
}

TEST_F(Talks, WhoHelpsOutStandsByTheRingOrRulesInIt) {
    const struct { int ending, role, control; } jobs[] = {
        {Ending::GuestManager, Role::Manager, Scheme::Buttons}, {Ending::GuestManager, Role::Manager, Scheme::Computer}, {Ending::GuestReferee, Role::Referee, Scheme::Buttons}};
    for (const auto& job : jobs) {
        SCOPED_TRACE(testing::Message() << job.ending << " by " << job.control);
        GameState& game = Begin(Career::Wrestler);
        game.optControl = job.control;
        Open(Screen::Meeting, Colleague(), WrestlersTopic::Protection);
        // The topic of the talk plays no part here. The ending alone decides what job he gets in
        // the match.
        game.go = job.ending;
        Run(5);
        ASSERT_EQ(game.screen, int(Screen::Match));
        const int slot = FindCharacter(game, game.gamChar);
        // Wrestlers take the slots up to no_wrestlers, so whoever helps out has to stand beyond
        // them.
        ASSERT_GT(slot, game.no_wrestlers);
        EXPECT_EQ(game.players[slot].pRole, job.role);
        EXPECT_EQ(game.matchPlayer, slot) << "and he is the player's, whoever drives him";
        // Lets the match go on with him in it, on each kind of control in the table. Nothing more
        // is expected than getting through these frames.
        Run(300);
    }
}

TEST_F(Talks, ASecondMatchLeavesTheResultOfTheFirst) {
    // With 0 the first match has no result yet, so the second one may take its place in the
    // calendar. A win or a loss has to stay.
    for (const int result : {1, -1, 0}) {
        GameState& game = Begin(Career::Wrestler);
        const int tonight = game.gamDate, first = game.feds[1].fedRoster[8];
        game.gamOpponent[tonight] = first, game.gamResult[tonight] = result;
        Open(Screen::Meeting, Colleague(), WrestlersTopic::ExtraMatch, MeetingPlace::Office);
        game.go = Ending::ExtraMatch;
        Run(5);
        // By now the calendar names the opponent of the extra match. He is remembered here,
        // because the news may put the first one back.
        const int second = game.gamOpponent[tonight];
        ASSERT_GT(FindCharacter(game, second), 0);
        // The player loses the second match. Where there was no result, -1 is therefore expected,
        // while a first match that he won still has to read 1.
        game.matchWinner = FindCharacter(game, second), game.matchLoser = game.matchPlayer, game.matchState = -1;
        FindMatchNews(game);
        EXPECT_EQ(game.gamOpponent[tonight], result != 0 ? first : second);
        EXPECT_EQ(game.gamResult[tonight], result != 0 ? result : -1);
    }
}

TEST_F(Talks, WhatIsMissingTonightIsMissingInTheHall) {
    using namespace BookersTopic;
    // Places in gamArena, where 0 means that the part is missing.
    constexpr int crowd = 2, ring = 4, ropes = 5;
    const struct { int topic, part; } mishaps[] = {{NoAudience, crowd}, {NoRing, ring}, {NoRopes, ropes}};
    for (const auto& mishap : mishaps) {
        SCOPED_TRACE(mishap.topic);
        GameState& game = Begin(Career::Booker);
        game.gamSchedule[game.gamDate] = Show::Taping;
        Open(Screen::Meeting, game.feds[1].fedOwner, mishap.topic, MeetingPlace::Office);
        Choose(1);
        Leave();
        // All three parts are looked at after each mishap, so a missing ring must not take the
        // ropes along, nor the other way round.
        for (int part : {crowd, ring, ropes}) EXPECT_EQ(game.gamArena[part] == 0, part == mishap.part) << part;
        EXPECT_EQ(game.gamSchedule[game.gamDate], int(Show::Taping));
    }
}

TEST_F(Talks, ANewRoleFreesEverybodyUnlessTheBookerForbidsIt) {
    // Here the player is the booker, and it is the visitor who may have creative control. The
    // booker's no holds until the visitor can decide for himself.
    const struct { int answer, mayDecide; bool changes; } ways[] = {{1, 0, true}, {-1, 0, false}, {-1, 1, true}};
    for (const auto& way : ways) {
        SCOPED_TRACE(testing::Message() << "answer " << way.answer << ", may decide " << way.mayDecide);
        GameState& game = Begin(Career::Booker);
        CharacterRecord &visitor = game.characters[Colleague()], &partner = game.characters[game.feds[1].fedRoster[6]];
        // The team is written down on both sides, since a new role has to free the partner as well
        // as the visitor.
        visitor.charRelationship[Relation::Partner] = partner.id, partner.charRelationship[Relation::Partner] = visitor.id;
        visitor.charClause[Clause::CreativeControl] = way.mayDecide;
        const int oldRole = visitor.charRole;
        Open(Screen::Meeting, visitor.id, BookersTopic::OtherRole);
        Choose(way.answer);
        Leave();
        EXPECT_EQ(visitor.charRole != oldRole, way.changes);
        for (const CharacterRecord* person : {&visitor, &partner}) EXPECT_EQ(person->charRelationship[Relation::Partner] == 0, way.changes);
    }
}

TEST_F(Talks, AFailedMissionCostsTheJobOrTheCareer) {
    // A wrestler falls from house 1 to the school and from the school to the legends. A booker
    // goes to the legends at once.
    const struct { int career, house, leadsTo; } cases[] = {
        {Career::Wrestler, 1, Fed::School}, {Career::Wrestler, Fed::School, Fed::Legends}, {Career::Booker, 1, Fed::Legends}};
    for (const auto& row : cases) {
        SCOPED_TRACE(testing::Message() << "career " << row.career << " in house " << row.house);
        GameState& game = Begin(row.career);
        MoveChar(game, game.gamChar, row.house);
        const int owner = game.feds[row.house].fedOwner;
        Open(Screen::Meeting, owner, MissionTopic::Failed);
        game.go = Ending::Over;
        Run(1);
        // Among the legends the career is over, so none is active and the title screen is back.
        // Whoever falls to the school plays on.
        const bool isOver = row.leadsTo == Fed::Legends;
        EXPECT_EQ(game.characters[game.gamChar].charFed, row.leadsTo);
        EXPECT_EQ(game.gamActive == Career::None, isOver);
        EXPECT_EQ(game.scene->screen == Screen::Title, isOver);
        EXPECT_TRUE(row.career == Career::Wrestler || game.feds[row.house].fedBooker == owner) << "the owner books his own shows again";
    }
}

TEST_F(Talks, NobodyIsSentAfterSomebodyWhomHeCannotHave) {
    GameState& game = Begin(Career::Booker);
    // Debts, an empty bank and plenty of money, with a hundred draws for each, as a single one
    // could hit a suitable person by luck.
    for (const int bank : {-5000, 0, 60000})
        for (int draw = 0; draw < 100; ++draw) {
            game.gamBank = bank;
            game.negTopic = MissionTopic::Offered + int(BookersMission::Outsider);
            ASSERT_TRUE(PrepareTopic(game));
            const CharacterRecord& wanted = game.characters[game.negVariable];
            // Debts count as 0, so with -5000 the wanted person must cost nothing to buy out, just
            // as with an empty bank.
            ASSERT_LE(BuyOutOf(wanted), std::max(bank, 0)) << wanted.charName;
            ASSERT_EQ(wanted.charVacant, 0) << "he is away and talks to nobody";
            ASSERT_NE(game.feds[wanted.charFed].fedBooker, wanted.id) << "he is too busy with a house of his own";
        }
    // The person from the last draw becomes the target of a running mission. Moving him to the
    // legends has to end that mission without any talk.
    game.gamMission = BookersMission::Outsider, game.gamTarget = game.negVariable;
    ASSERT_TRUE(MoveChar(game, game.negVariable, Fed::Legends));
    EXPECT_EQ(game.gamMission, 0) << "nobody can sign him any more";
}

/// The page that was open in the talk before says nothing about this one.
TEST_F(Talks, ShowAMissionOnlyOnceItIsNamed) {
    constexpr int namesGoal = 3;
    GameState& game = Begin(Career::Wrestler);
    // Page 9 lies beyond the page that names the goal, so a card that went by these old values
    // would hang there at once.
    game.promoPage = game.promoTim = 9;
    Open(Screen::Meeting, game.feds[1].fedBooker, MissionTopic::Offered + int(Stat::Strength), MeetingPlace::Office);
    const auto hangs = [&] { return std::ranges::any_of(game.ShownPictures(), [](const Picture* picture) { return picture->visible && picture->Art() == "MissionCard"; }); };
    // Goes on by single frames, so the card is looked for after each of them until the goal is
    // named.
    while (game.promoPage < namesGoal) {
        ASSERT_FALSE(hangs()) << "page " << game.promoPage;
        Run(1);
    }
    Run(60);
    EXPECT_TRUE(hangs());
}

TEST_F(Talks, FillTheBarOfARosterThatHasGrownBeyondItsGoal) {
    GameState& game = Begin(Career::Booker);
    game.gamMission = BookersMission::MorePeople;
    // With 30 people and a goal of 29 the share would be 30/29. That is more than a full bar,
    // which has to stop at 1.
    game.gamTarget = game.feds[1].fedSize - 1;
    // Makes the visitor the owner of the house, so the mission is spoken about by somebody in
    // charge.
    game.feds[1].fedOwner = Colleague();
    Open(Screen::Meeting, Colleague(), MissionTopic::Met, MeetingPlace::Office);
    Run(60);
    const auto shown = game.ShownPictures();
    const auto card = std::ranges::find_if(shown, [](const Picture* picture) { return picture->Art() == "MissionCard"; });
    ASSERT_NE(card, shown.end());
    EXPECT_EQ((*card)->Child("Now").scaleX, 1);
}

TEST_F(Talks, WhoLeavesTheSchoolAsAskedIsRewardedByHisNewBoss) {
    constexpr int spring = 12, bossComes = 2;
    GameState& game = Begin(Career::Wrestler);
    game.gamDate = spring;
    MoveChar(game, game.gamChar, Fed::School);
    Open(Screen::Meeting, game.feds[Fed::School].fedBooker, MissionTopic::Offered + int(WrestlersMission::LeaveSchool), MeetingPlace::Office);
    while (game.promoPage < 3) Run(1);
    // The deadline stands by the time page 3 is reached. It has to leave at least four weeks, so
    // week 16 or later, and leaving the talk must not change it.
    const int deadline = game.gamDeadline;
    EXPECT_GE(deadline, spring + 4);
    Leave();
    EXPECT_EQ(game.gamDeadline, deadline) << "what was said stands";
    ASSERT_TRUE(MoveChar(game, game.gamChar, 1));
    // Goes straight to the last week of the mission. The booker of house 1 has to come with the
    // good news, and not the one from the school.
    game.gamDate = deadline;
    game.gamMeetings = bossComes;
    FindMeetings(game);
    ASSERT_EQ(game.negTopic, int(MissionTopic::Met));
    EXPECT_EQ(game.negChar, game.feds[1].fedBooker);
    const int bank = game.gamBank;
    Open(Screen::Meeting, game.negChar, game.negTopic, MeetingPlace::Office);
    // Read while the talk is open, since leaving it is what has to pay the bonus out.
    const int bonus = game.negPayOff;
    Leave();
    EXPECT_EQ(game.gamBank, bank + bonus);
    EXPECT_EQ(game.gamMission, 0);
}

/// Whatever has happened, whoever comes is there, and not the player himself.
TEST_F(Talks, AreWantedOnlyByPeopleWhoCanCome) {
    for (int career : {Career::Wrestler, Career::Booker}) {
        GameState& game = Begin(career);
        std::set<int> topics;
        // The circumstances come from remainders of the day and not from chance: day 15 brings
        // debts and a hurt arm, day 16 neither.
        for (int day = 0; day < 3000; ++day) {
            CharacterRecord& player = game.characters[game.gamChar];
            game.gamDate = 1 + day % 48;
            game.gamBank = day % 5 == 0 ? -1 : 5000;
            player.charInjured = day % 3 == 0 ? Injury::Arm : Injury::None;
            player.charHealth = day % 100;
            // Each day another quarter of the people is away, sorted by the remainder of their
            // number, but never the player.
            for (CharacterRecord& person : game.characters) person.charVacant = person.id % 4 == day % 4 && person.id != game.gamChar ? 1 : 0;
            // All ties of the colleague lead to one person, who moves through places 3 to 11 of
            // the roster as the days go by.
            for (int tie = Relation::Manager; tie <= Relation::RealEnemy; ++tie) game.characters[Colleague()].charRelationship[tie] = game.feds[1].fedRoster[3 + day % 9];
            // Finding a meeting can lead away from the calendar, so each day has to start there
            // again.
            game.screen = Screen::Calendar;
            game.gamMeetings = 2 + day % 2;
            day % 7 == 0 ? FindMatchMeetings(game) : FindMeetings(game);
            // A day without a topic or a visitor has nothing to check. The count of topics at the
            // end makes sure that not all days were like that.
            if (game.negTopic == 0 || game.negChar == 0) continue;
            topics.insert(game.negTopic);
            // Bookers and owners of any house may come even when they are marked as away. For
            // everybody else that is an error.
            const bool isBoss = std::any_of(game.feds.begin(), game.feds.end(), [&](const FederationRecord& house) { return game.negChar == house.fedBooker || game.negChar == house.fedOwner; });
            EXPECT_NE(game.negChar, game.gamChar) << game.negTopic;
            EXPECT_TRUE(isBoss || game.characters[game.negChar].charVacant == 0) << game.negTopic;
        }
        EXPECT_GT(topics.size(), 3u);
    }
}

TEST_F(Talks, GoOnToTheReplyHoweverLongAnAnswerIsHeld) {
    for (int key : {int('A'), int(Key::Esc)}) {
        GameState& game = Begin(Career::Booker);
        Open(Screen::Meeting, Colleague(), 23);
        EXPECT_TRUE(Reaches(TalkStage::Choice));
        PressKey(Key::Up);
        // Pushed without a key up to follow, so the key counts as held from here on. A letter and
        // escape both have to get an answer across.
        game.inputQueue.Push({.kind = InputKind::KeyDown, .key = key});
        EXPECT_TRUE(Reaches(TalkStage::Reply));
        // The key that gave the answer must not turn the page of the reply too, so after 30 frames
        // it still shows page 1.
        Run(30);
        EXPECT_EQ(std::pair(game.negStage, game.promoPage), std::pair(int(TalkStage::Reply), 1));
    }
}

/// A successor is only appointed by the next magazine.
TEST_F(Talks, AreNotHeldWithABossWhoHasDiedOrLeft) {
    constexpr int bossComes = 2, elsewhere = 2;
    const struct { int career, newHouse; } ends[] = {{Career::Wrestler, Fed::Legends}, {Career::Wrestler, elsewhere}, {Career::Booker, Fed::Legends}};
    for (const auto& end : ends) {
        SCOPED_TRACE(testing::Message() << "career " << end.career << ", house " << end.newHouse);
        GameState& game = Begin(end.career);
        const FederationRecord& house = game.feds[1];
        // Copied before he is moved, because the house may name somebody else once he has gone.
        const int boss = end.career == Career::Booker ? house.fedOwner : house.fedBooker;
        // A sum far out of reach with a deadline of today, so there is a failed mission that a
        // boss would have to talk about.
        game.gamMission = WrestlersMission::Savings, game.gamTarget = 1000000000, game.gamDeadline = game.gamDate;
        ASSERT_TRUE(MoveChar(game, boss, end.newHouse));
        game.gamMeetings = bossComes;
        FindMeetings(game);
        // Somebody else may come, or nobody. It is just the old boss who must not.
        EXPECT_TRUE(game.screen != Screen::Meeting || game.negChar != boss) << "topic " << game.negTopic;
    }
}

/// Whoever booked there before him may have died in a match of his own.
TEST_F(Talks, NoCareerBeginsWithAWelcomeFromTheDead) {
    for (const bool hasOwner : {true, false}) {
        GameState& game = StartAtTitle();
        const FederationRecord& house = game.feds[1];
        game.gamMode = Career::Booker;
        game.gamChar = house.fedRoster[3];
        // The booker is gone before the career is made. In the second round the owner is gone as
        // well, so he can't step in either.
        ASSERT_TRUE(MoveChar(game, house.fedBooker, Fed::Legends));
        if (!hasOwner) MoveChar(game, house.fedOwner, Fed::Legends);
        GenerateCareer(game);
        // The house is held by reference, so this asks for whoever books there after the career
        // was made.
        EXPECT_EQ(game.characters[house.fedBooker].charFed, house.id);
    }
}

/// Draws that find nobody have to end.
TEST_F(Talks, AreDroppedWhenThereIsNobodyToTalkAbout) {
    GameState& game = Begin(Career::Wrestler);
    // Leaves the player and the colleague as the last two in house 1, so there is no third person
    // whom the talk could be about.
    for (CharacterRecord& person : game.characters)
        if (person.charFed == 1 && person.id != game.gamChar && person.id != Colleague()) person.charFed = 2;
    game.negChar = Colleague(), game.negTopic = WrestlersTopic::Colleague;
    // Preparing the topic has to give up and say so, instead of drawing for ever.
    EXPECT_FALSE(PrepareTopic(game));
}

TEST_F(Talks, AreNotHeldWhenNobodyHasWordsForThem) {
    constexpr int unheardOf = 999;
    GameState& game = Begin(Career::Wrestler);
    Open(Screen::Meeting, Colleague(), unheardOf);
    // A single frame has to be enough to get out of a meeting that has no words.
    Run(1);
    EXPECT_NE(game.screen, int(Screen::Meeting)) << "both would stand there for ever";
}
