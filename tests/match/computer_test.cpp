/*
 * Stages small scenes and checks what the decisions of computer-driven men leave in the player
 * record: an attack, grapple or pin, an agenda, a man in focus, a place to walk to. The Computer
 * fixture holds two men face to face and a referee, while the remaining tests build scenes of
 * their own. Steps such as DecideAttack, FollowAgenda and LeaveViewFree are called directly, and
 * where movement counts, PlayerCycle then carries the man along. Some choices are drawn at random,
 * so tests repeat the call and check a range of counts, or that something happens at no draw.
 */
#include "match/computer/computer.h"

#include <gtest/gtest.h>

#include "arena/ring_geometry.h"
#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/player_cycle.h"
#include "core/helpers.h"
#include "match/computer/attack_decisions.h"
#include "match/computer/computer_steps.h"
#include "match/officials/legal_men.h"
#include "match/officials/officials.h"
#include "match/opponents.h"
#include "match/whispers.h"
#include "scene.h"

namespace {

/// A man whom the computer drives and his opponent, face to face.
struct Computer : testing::Test {
    Scene game{3};
    // These refer to records inside game, so game has to stay declared before them.
    PlayerRecord &man = game.players[1], &rival = game.players[2], &third = game.players[3];
    // Each man has the other in focus across a gap of 60, and the referee stands 180 to the left
    // of the man. The rival starts under a player's control, which holds the computer back in
    // several decisions; a test that wants the computer on both sides has to change rival.pControl
    // itself.
    Computer() {
        game.Place(1, 680, 300).pFoc = 2;
        game.Place(2, 740, 300).pFoc = 1;
        game.Place(3, 500, 340).pRole = Role::Referee;
        game.no_wrestlers = 2;
        game.no_refs = 1;
        rival.pControl = Control::Buttons;
        man.pOldAgenda = -1;
    }
    // Counts the calls of DecideAttack that order an attack or a grapple. A call that orders both
    // counts once, and a pin doesn't count, so the result lies between 0 and frames.
    int CountAttacks(int frames) {
        int attacks = 0;
        for (int frame = 0; frame < frames; ++frame) {
            // The orders stay in the record until somebody clears them. Without this one attack
            // would be counted again in each later frame.
            man.pAttack = man.pGrapple = man.pPin = 0;
            DecideAttack(game, man);
            attacks += man.pAttack > 0 || man.pGrapple > 0;
        }
        return attacks;
    }
};

}  // namespace

TEST_F(Computer, AttacksAPlayerAsOftenAsTheLevelSays) {
    // The bounds are attacks per 1000 calls, wide enough for the luck of the draw: level 0 may
    // attack in 40 to 75 of them. From level 4 on no luck is left, and each call has to attack.
    const struct { int level, least, most; } levels[] = {{0, 40, 75}, {1, 90, 130}, {2, 190, 250}, {3, 400, 480}, {4, 1000, 1000}, {5, 1000, 1000}};
    for (const auto& [level, least, most] : levels) {
        game.optLevel = level;
        const int attacks = CountAttacks(1000);
        EXPECT_TRUE(attacks >= least && attacks <= most) << attacks << " at level " << level;
    }
}

TEST_F(Computer, LetsThePlayerAloneWhoPaidHimToLose) {
    constexpr int bribeOpponent = 239;
    game.gamMode = Career::Wrestler;
    // The deal belongs to a date: the opponent, the promo and the player's answer are all looked
    // up under gamDate. The man has to be the opponent of that date, and the rival the one whom
    // the player controls.
    game.gamOpponent[game.gamDate] = man.pChar;
    game.gamPromo[game.gamDate] = bribeOpponent;
    game.matchPlayer = rival.id;
    man.pAnger = 10;
    for (const int answer : {-1, 1}) {  // he refused, he took it
        game.gamPromoVariable[game.gamDate] = answer;
        // After a refusal there has to be at least one attack in 100 calls, after a deal none. The
        // anger of 10 stays set in both rounds, so a deal has to hold even against an angry man.
        EXPECT_EQ(CountAttacks(100) == 0, answer == 1);
    }
}

TEST_F(Computer, IsHeldBackByEverythingTogetherWithoutEverStartingToRage) {
    // The lowest level is combined with a cage, a running count, a taunt and an eliminated rival
    // who lies on his back on another platform. The test is about their sum: with 100000 calls
    // even a very rare attack would show up.
    game.optLevel = 0;
    game.arenaCage = game.arenaRing = 1;
    game.matchCountOuts = CountOuts::Victory;
    man.pPlatform = Platform::CageLeftInside;
    man.pTaunt = 30;
    man.pOutCount = 6;
    rival.pPlatform = Platform::Items + 1;
    rival.pEliminated = 1;
    rival.pAnim = Anim::OnBack;
    EXPECT_EQ(CountAttacks(100000), 0);
}

TEST_F(Computer, PinsWhoWillNotGetUpSoon) {
    rival.pAnim = Anim::OnBack;
    // A long time down and no health left make the pin certain enough to check after a single
    // call. With 150 instead of 600 it is left to chance, as the test of the last minute shows.
    rival.pDT = 600;
    rival.pHealth = 0;
    DecideAttack(game, man);
    // pPin holds the number of the man to be pinned, here the rival in slot 2.
    EXPECT_EQ(man.pPin, 2);
    game.matchPins = 0;
    // Cleared by hand, since a 2 left from the first call would look like a new order.
    man.pPin = 0;
    DecideAttack(game, man);
    EXPECT_EQ(man.pPin, 0);
}

TEST_F(Computer, LeavesThoseAloneWhoEliminateSomebodyElse) {
    // The checks below build on each other: the clock, the health and the teams keep what an
    // earlier step has set. Moving one of them changes what the later ones test.
    third.pRole = Role::Wrestler;
    rival.pPinning = 3;
    game.matchType = Aim::Elimination;
    // The pin would only remove a competitor, which suits the man, so he lets it happen.
    EXPECT_FALSE(AttackSensible(game, man, rival));
    game.matchType = Aim::FirstFall;
    EXPECT_TRUE(AttackSensible(game, man, rival)) << "he would lose the match by it";
    // Twenty minutes alone don't stop him. It takes the lack of health, set next, to make him give
    // up.
    game.matchMins = 20;
    EXPECT_TRUE(AttackSensible(game, man, rival));
    man.pHealth = 0;
    EXPECT_FALSE(AttackSensible(game, man, rival)) << "so late he is too spent to save the match";
    // He is still spent and it is still late, but now the pin would cost him his own partner, and
    // that outweighs both.
    third.pTeam = man.pTeam;
    game.matchType = Aim::Elimination;
    EXPECT_TRUE(AttackSensible(game, man, rival)) << "it is his partner";
}

/// He looked away from his rival, and walked at the heels of a referee before him.
TEST_F(Computer, HasNoQuarrelWithTheReferee) {
    // The referee is now 40 to the left and the rival 60 to the right. As the man faces left, both
    // distance and direction speak for the referee, and still the rival has to be chosen.
    game.Place(3, 640, 300);
    man.pDir = -1;
    EXPECT_EQ(NearestOpponent(game, man, man.pX, man.pY), rival.id);
    // In state -1, which a match reaches once it is decided, the referee is fair game and wins by
    // being nearer.
    game.matchState = -1;
    EXPECT_EQ(NearestOpponent(game, man, man.pX, man.pY), third.id);
}

TEST_F(Computer, GoesForTheWinInTheLastMinuteButGivesAPlayerHisTime) {
    // Returns in how many of 100 calls a pin is ordered at the given minute against a rival under
    // the given control. It changes the scene for good, so the order of the calls below matters
    // only for what both arguments set anew.
    const auto countPins = [&](int minute, int control) {
        game.matchMins = minute;
        rival.pControl = control;
        int pins = 0;
        for (int frame = 0; frame < 100; ++frame) {
            // A pin left over from the call before would be counted again.
            man.pPin = 0;
            DecideAttack(game, man);
            pins += man.pPin > 0;
        }
        return pins;
    };
    // With a limit of 5 the last minute begins when matchMins is 4. Minute 3 is still too early,
    // so there a pin stays a matter of luck, below 10 in 100.
    game.matchTimeLim = 5;
    rival.pAnim = Anim::OnBack;
    // Short enough that he isn't pinned on sight. Otherwise minute 3 would give as many pins as
    // minute 4, and the test would show nothing.
    rival.pDT = 150;
    EXPECT_LT(countPins(3, Control::Computer), 10);
    EXPECT_EQ(countPins(4, Control::Computer), 100);
    EXPECT_LT(countPins(4, Control::Buttons), 10);
}

/// The edge of the ring ends his run, not his way.
TEST(ComputerRunner, ComesIntoTheRing) {
    Scene game;
    game.Embody();
    PlayerRecord& man = game.Place(1, 150, 300);
    man.pRunX = game.ringX;
    man.pRunY = game.ringY - game.optOffsetY;
    // The whole cycle has to run, since it is what moves him and stops him at edges. Starting at x
    // 150, he can come within 30 of the ring's centre only by getting over the edge on his way.
    for (int frame = 0; frame < 200; ++frame) PlayerCycle(game, CycleFor::Frame);
    EXPECT_LT(std::abs(man.pX - game.ringX), 30) << man.pX << " " << man.pY << " in state " << man.pAnim;
}

TEST_F(Computer, PursuesNobodyBeforeTheBell) {
    // State 0 is the time before the bell. The man has his rival in focus and right before him, so
    // nothing but the state keeps him from pursuing.
    game.matchState = 0;
    for (int frame = 0; frame < 2000; ++frame) {
        AI(game, man);
        ASSERT_EQ(man.pAgenda == Agenda::Pursue, false) << frame;
    }
}

TEST_F(Computer, ForgetsAWeaponThatBlewUp) {
    game.no_weaps = 1;
    // The weapon needs a record and a sprite before it can be removed, so the scene first gets one
    // and then loses it. no_weaps still says 1 when the rolls begin, unless the removal changes
    // it.
    game.weapons.SetCount(1);
    game.weapons[1].weapSprite = Clip(game, "Weapon");
    RemoveWeapon(game, game.weapons[1]);
    // First half: a removed weapon may not be chosen as a new goal at any of the rolls.
    for (int frame = 0; frame < 20000; ++frame) {
        RollForAgenda(game, man);
        ASSERT_NE(man.pAgenda, Agenda::FetchWeapon) << frame;
    }
    // Second half: he was already on his way to it when it went. pPickUp holds PickUp::Weapons
    // plus the number of the weapon, here 1, and following the agenda has to drop the errand for
    // Wander.
    man.pAgenda = Agenda::FetchWeapon;
    man.pPickUp = PickUp::Weapons + 1;
    FollowAgenda(game, man);
    EXPECT_EQ(man.pAgenda, Agenda::Wander);
}

TEST_F(Computer, GoesBackIntoTheRingLateWhereFallsCountOnlyThere) {
    // The first row sends him back, and each of the others changes one thing from it: the minute,
    // the rules, or who controls the rival. Count-outs are ignored in all four, so it can't be the
    // count that drives him in.
    const struct { int rules, countOuts, minutes, rivalsControl; bool goesBack; } cases[] = {
        {Rules::InsideRing, CountOuts::Ignored, 30, Control::Computer, true}, {Rules::InsideRing, CountOuts::Ignored, 0, Control::Computer, false},
        {Rules::Hardcore, CountOuts::Ignored, 30, Control::Computer, false}, {Rules::InsideRing, CountOuts::Ignored, 30, Control::Buttons, false}};
    for (const auto& row : cases) {
        game.matchRules = row.rules, game.matchCountOuts = row.countOuts, game.matchMins = row.minutes;
        rival.pControl = row.rivalsControl;
        // He starts each row from the same spot outside the ring.
        game.Place(1, 200, 500);
        HeadBackToRing(game, man);
        // The target is checked, not the man: HeadBackToRing only chooses where to go, and nothing
        // moves him here.
        EXPECT_EQ(InsideRingXY(game, Whole(man.pTX), Whole(TargetFeet(game, man))), row.goesBack) << row.rules << " " << row.minutes << " " << row.rivalsControl;
    }
}

TEST_F(Computer, LooksForAWayOutOfTheCageAndNotForTheRing) {
    game.arenaCage = 1;
    game.matchCountOuts = CountOuts::Victory;
    for (int draw = 0; draw < 2000; ++draw) {
        // Every draw starts from the same agenda, so that no draw depends on the one before.
        man.pAgenda = Agenda::Wander;
        man.pOldAgenda = -1;
        Wander(game, man);
        // The feet are compared with the front edge only. A target behind the ring, between the
        // two side edges, therefore counts as within as well, and Wander may not choose that
        // either.
        const bool within = man.pTX > game.ringDimX[Ring::ApronBackLeft] && man.pTX < game.ringDimX[Ring::ApronBackRight] && TargetFeet(game, man) < game.ringDimY[Ring::ApronFrontRight];
        ASSERT_FALSE(within) << man.pTX << " " << TargetFeet(game, man);
    }
}

/// The slant of the side aprons decides where his feet are, whatever he aims at.
TEST(ComputerPartner, WaitsWhereHeCanBeTagged) {
    Scene game(6);
    game.matchTeams = Teams::Tag;
    // Even numbers go to side 1 and odd ones to side 2. With 2 and 1 as the legal men, 3 and 4 are
    // partners who wait, one for each side.
    for (PlayerRecord& body : game.players) body.pTeam = 1 + body.id % 2;
    game.teams[1].teamLegal = 2;
    game.teams[2].teamLegal = 1;
    for (int cyc : {3, 4})
        for (int draw = 0; draw < 1000; ++draw) {
            PlayerRecord& body = game.players[cyc];
            body.pOldAgenda = -1;
            Wander(game, body);
            // Side 1 waits at the back left corner and side 2 at the front right one.
            const int feet = Whole(TargetFeet(game, body)), corner = game.ringDimX[body.pTeam == 1 ? Ring::BackLeft : Ring::FrontRight];
            // More than 30 to the left of his corner, or more than 20 to its right, the target
            // lies on a side apron. There x follows from the depth of his feet, so the footing
            // replaces the x he aims at. Nearer to the corner his own target counts.
            const bool left = body.pTX < corner - 30, right = body.pTX > corner + 20;
            const int x = body.pTeam == 1 && left ? LeftFootingX(game, feet) : body.pTeam == 2 && right ? RightFootingX(game, feet) : Whole(body.pTX);
            ASSERT_EQ(TagPosition(game, x, feet), body.pTeam) << x << " " << feet;
        }
}

/// Whoever meant somebody else on the way turned round every few steps.
TEST(ComputerPartner, GoesStraightBackToHisCorner) {
    Scene game(4);
    game.matchTeams = Teams::Tag;
    // Men 1 and 3 form side 2, where 1 is legal. So the partner below is waiting, and the legal
    // man has somebody to tag.
    for (PlayerRecord& body : game.players) body.pTeam = 1 + body.id % 2, body.pOldAgenda = 0;
    game.teams[1].teamLegal = 2;
    game.teams[2].teamLegal = 1;
    PlayerRecord &legal = game.players[1], &partner = game.players[3];
    // A single roll could spare him by luck. After 1000 of them his agenda must still be to
    // wander, which is what takes him to his corner.
    for (int frame = 0; frame < 1000; ++frame) RollForFocus(game, partner);
    EXPECT_EQ(partner.pAgenda, Agenda::Wander);
    legal.pAgenda = Agenda::Tag;
    legal.pFoc = partner.id;
    FollowAgenda(game, legal);
    EXPECT_EQ(legal.pAgenda, Agenda::Tag);
    // The same errand, now from the apron: a tag has to come from the canvas, so it is dropped
    // although the focus still names the partner.
    legal.pPlatform = Platform::BackApron;
    FollowAgenda(game, legal);
    EXPECT_EQ(legal.pAgenda, Agenda::Wander) << "from the apron he reaches nobody";
}

/// A partner who waits for a tag stays where he is, and a referee who has to rule takes the shortest way.
TEST(ComputerOnlooker, StepsAsideBeforeAFighter) {
    Scene game(4);
    game.matchTeams = Teams::Tag;
    for (PlayerRecord& body : game.players) body.pTeam = 1 + body.id % 2, body.pOldAgenda = 0;
    game.teams[1].teamLegal = 2;
    game.teams[2].teamLegal = 1;
    PlayerRecord &rival = game.players[2], &partner = game.players[3], &referee = game.players[4];
    referee.pRole = Role::Referee;
    partner.pPlatform = Platform::FrontApron;
    // The front right corner is that of side 2, to which partner 3 belongs, so he stands where he
    // has to wait.
    const int corner = game.ringDimX[Ring::FrontRight];
    // Pinner 0 means that nobody pins the rival; 1 means that man 1 does, and then the referee has
    // a ruling to make.
    for (const int pinner : {0, 1}) {
        // All three crowd within 15 of each other in x: the referee at 65 from the corner, the
        // rival at 60, the partner at 50. Each onlooker would have a reason to move if only
        // distance counted.
        game.Place(rival.id, corner - 60, FrontRopes(game) - 10);
        game.Place(partner.id, corner - 50, FrontApronY(game));
        game.Place(referee.id, corner - 65, FrontRopes(game) - 1);
        rival.pPinner = pinner;
        referee.pFoc = rival.id;
        referee.pAgenda = Agenda::Pursue;
        LeaveViewFree(game, partner);
        LeaveViewFree(game, referee);
        EXPECT_EQ(partner.pTX, partner.pX);
        // Without a pin the referee's target goes more than 40 away from the rival. With one he
        // stays close, in spite of the same crowding.
        EXPECT_EQ(std::abs(referee.pTX - rival.pX) > 40, pinner == 0);
    }
}

/// Of two who only watch one goes, and nobody who just passes by.
TEST(ComputerOnlooker, DoesNotStandInOthers) {
    // Standing men need less room than one who lies: 60 apart is enough beside a man in his
    // stance, but not beside one on his back. The fourth row stays at 10 because he pursues
    // somebody, and the last has two managers, of whom one should go.
    const struct { int other, anim; double apart; int agenda; bool goes; } cases[] = {
        {Role::Wrestler, Anim::Stance, 10, Agenda::Wander, true},  {Role::Wrestler, Anim::Stance, 60, Agenda::Wander, false}, {Role::Wrestler, Anim::OnBack, 60, Agenda::Wander, true},
        {Role::Wrestler, Anim::Stance, 10, Agenda::Pursue, false}, {Role::Manager, Anim::Stance, 10, Agenda::Wander, true}};
    for (const auto& row : cases) {
        Scene game(2);
        const double x = 400, y = FrontEdge(game) + 60;
        PlayerRecord &other = game.Place(1, x, y), &manager = game.Place(2, x + row.apart, y);
        manager.pRole = Role::Manager;
        other.pRole = row.other;
        other.pAnim = row.anim;
        manager.pAgenda = row.agenda;
        // The manager is asked first. In the row with two managers this decides who goes, and the
        // other then has to keep his place.
        LeaveViewFree(game, manager);
        LeaveViewFree(game, other);
        // Moving has to make the gap larger than it was and larger than 40. From 10 apart the
        // target must be more than 40 away, from 60 more than 60.
        EXPECT_EQ(std::abs(manager.pTX - other.pX) > std::max(row.apart, 40.0), row.goes) << row.anim << " " << row.apart;
        EXPECT_EQ(other.pTX, x);
        // A man who walks to a goal 300 away only passes by, so his target must not be replaced.
        manager.pAnim = Anim::Walk;
        manager.pTX = x + 300;
        LeaveViewFree(game, manager);
        EXPECT_EQ(manager.pTX, x + 300);
    }
}

/// Late in a match a spent man no longer saves it. Then he doesn't stand in the pin, where nobody would see it.
TEST(ComputerOnlooker, StepsAsideWhereTwoOthersSettleIt) {
    for (const bool spent : {true, false}) {
        Scene game(3);
        // The third man stands at the x of the pinned man, and the pinner 40 to the left, which
        // leaves the right side free to step to.
        PlayerRecord &third = game.Place(1, game.ringX, game.ringY), &pinner = game.Place(2, game.ringX - 40, game.ringY - 1), &pinned = game.Place(3, game.ringX, game.ringY - 1);
        // At this minute health decides whether he still breaks up a pin, just as AttackSensible
        // does above.
        game.matchMins = 20;
        if (spent) third.pHealth = 0;
        pinner.pPinning = pinned.id;
        pinned.pPinner = pinner.id;
        pinned.pAnim = Anim::Pinned;
        third.pFoc = pinner.id;
        third.pAgenda = Agenda::Pursue;
        // This has to come first: it sets the target and the distance he keeps from it, and
        // LeaveViewFree then corrects that target if he is in the way.
        FollowAgenda(game, third);
        EXPECT_LE(third.pFollowX, 100) << "further off he never gets angry";
        LeaveViewFree(game, third);
        // The spent man aims more than 40 to the right of the pinned one. The fit one keeps his
        // target near the pin, as he still means to break it up.
        EXPECT_EQ(third.pTX > pinned.pX + 40, spent);
    }
}

/// A run goes on to its own target, so that has to be given up, too.
TEST_F(Computer, StopsWhereHeGetsNowhere) {
    // Walk and run get the same far goal. If only the walk were cancelled, the run would lead him
    // on to 1000.
    man.pRunX = man.pTX = 1000;
    man.pRunY = man.pTY = 100;
    man.pNowhere = 11;
    GiveUpGettingNowhere(game, man);
    EXPECT_EQ(man.pTX, man.pX);
    EXPECT_EQ(man.pRunX, 0);
    EXPECT_EQ(man.pRunY, 0);
}

/// Who stands against the ring's edge, or beside the ring, is no further than the edge of the apron.
TEST(ComputerReferee, StepsDownFromTheApronToAMan) {
    for (const int platform : {Platform::FrontApron, Platform::RightApron}) {
        Scene game(2);
        const bool front = platform == Platform::FrontApron;
        // On the front apron he stands in the middle, and on the right one at the footing that
        // belongs to the depth of the front ropes, because that apron slants.
        PlayerRecord& referee = game.Place(1, front ? game.ringX : RightFootingX(game, FrontRopes(game)), front ? FrontApronY(game) : FrontRopes(game));
        game.Place(2, referee.pX + 50, FrontEdge(game));
        game.Embody();
        referee.pRole = Role::Referee;
        referee.pPlatform = platform;
        referee.pFoc = 2;
        // The loop ends as soon as he leaves the apron, so the platform checked below is the first
        // one he reaches.
        for (int frame = 0; frame < 60 && referee.pPlatform == platform; ++frame) {
            // Set anew in each frame, so that he can't turn to something else. Then the order
            // counts: FollowAgenda picks the target, GoAroundRing bends the way to it, and
            // PlayerCycle takes the step.
            referee.pAgenda = Agenda::Pursue;
            FollowAgenda(game, referee);
            GoAroundRing(game, referee);
            PlayerCycle(game, CycleFor::Frame);
        }
        EXPECT_EQ(referee.pPlatform, Platform::Floor) << platform;
    }
}

/// At the corner of the front apron his place beside the ring is almost level with him, yet he has to get round the post.
TEST(ComputerPartner, LeavesTheFrontApronForTheSide) {
    for (const int ropes : {Ropes::Standard, Ropes::None}) {
        Scene game(4);
        // He starts 3 to the right of the front left corner, right beside the post if there is
        // one.
        PlayerRecord& partner = game.Place(1, game.ringDimX[Ring::FrontLeft] + 3, FrontApronY(game));
        game.Embody();
        game.arenaRopes = ropes;
        game.matchTeams = Teams::Tag;
        partner.pTeam = 1;
        partner.pPlatform = Platform::FrontApron;
        game.teams[1].teamLegal = 2;
        for (int frame = 0; frame < 100 && partner.pPlatform == Platform::FrontApron; ++frame) {
            // The goal lies 42 to the left of the back left corner. WalkTo is repeated in each
            // frame, as GoAroundRing may put a stopover in its place.
            WalkTo(game, partner, game.ringDimX[Ring::BackLeft] - 42, game.ringDimY[Ring::BackLeft] + 21);
            partner.pFollowX = 10;
            GoAroundRing(game, partner);
            PlayerCycle(game, CycleFor::Frame);
            EXPECT_FALSE(ropes == Ropes::None && partner.pAnim == Anim::Walk) << "there is no post to climb round";
        }
        // With ropes he must have left the front apron within 100 frames. Without them he stays on
        // it, and he must not even begin to walk.
        EXPECT_EQ(partner.pPlatform == Platform::FrontApron, ropes == Ropes::None);
    }
}

/// He keeps his distance, and so would be content to press against the ring where nobody gets up.
TEST(ComputerReferee, GetsAwayFromTheFrontCorner) {
    // Both corners are tested as mirror images: side -1 is the left one and side 1 the right one.
    for (const int side : {-1, 1})
        for (const bool intoRing : {true, false}) {
            Scene game(2);
            PlayerRecord& referee = game.Place(1, game.ringX + side * 250, FrontEdge(game));
            // The referee stands 250 from the centre. A man at 180 draws him inwards, to the front
            // of the ring, and a man at 310 outwards, past the post.
            game.Place(2, game.ringX + side * (intoRing ? 180 : 310), game.ringY);
            referee.pRole = Role::Referee;
            referee.pFoc = 2;
            referee.pAgenda = Agenda::Pursue;
            referee.pFrictionY = 10;
            FollowAgenda(game, referee);
            GoAroundRing(game, referee);
            EXPECT_EQ(BetweenFrontPosts(game, referee.pTX), intoRing) << side;
            EXPECT_EQ(BeforeRing(game, referee.pTX), intoRing) << side;
            // If the distance he is content with reached as far as the target, he would count as
            // arrived and not take a step.
            EXPECT_LT(referee.pFollowX, std::abs(referee.pTX - referee.pX)) << side;
        }
}

/// He climbed out after them and in again, time after time. Whoever is out already stays there.
TEST(ComputerReferee, CountsFromInsideTheRopes) {
    for (const bool inside : {true, false}) {
        Scene game(2);
        // The man is outside in both rounds, and only the referee's own place changes. It has to
        // decide on which side of the ropes his target lies.
        PlayerRecord &man = game.Place(1, game.ringX, FrontEdge(game) + 60), &referee = game.Place(2, game.ringX, inside ? game.ringY : FrontEdge(game) + 200.0);
        referee.pRole = Role::Referee;
        referee.pFoc = man.id;
        referee.pAgenda = Agenda::Pursue;
        FollowAgenda(game, referee);
        EXPECT_EQ(BetweenRopes(game, referee.pTX, TargetFeet(game, referee)), inside);
    }
}

/// In a triple threat he counted out the first man while the second pinned the third for nothing.
TEST(ComputerReferee, LeavesACountToTenForAPin) {
    Scene game(4);
    PlayerRecord &outside = game.Place(1, game.ringX, FrontEdge(game) + 60), &pinned = game.players[3], &referee = game.players[4];
    outside.pOutCount = 5;
    pinned.pPinner = 2;
    referee.pRole = Role::Referee;
    // Both duties are open at once: a count that has come to 5, and a pin. The pin wins, and once
    // it is gone the same call returns to the count.
    FindDuty(game, referee);
    EXPECT_EQ(referee.pFoc, pinned.id);
    pinned.pPinner = 0;
    FindDuty(game, referee);
    EXPECT_EQ(referee.pFoc, outside.id);
}

TEST(ComputerReferee, CountsHisFriendsLaterAndHisEnemiesSooner) {
    // An enemy halves the wait and a friend doubles it, and one more frame gives the ruling:
    // outside 100, 50 and 200 become 101, 51 and 201. For a man who is down 15, 7 and 30 become
    // 16, 8 and 31, as half of 15 is rounded down.
    const struct { int enemy, friendOf, outside, frames; } cases[] = {{0, 0, 1, 101}, {2, 0, 1, 51}, {0, 2, 1, 201}, {0, 0, 0, 16}, {2, 0, 0, 8}, {0, 2, 0, 31}};
    for (const auto& [enemy, friendOf, outside, frames] : cases) {
        Scene game(3);
        PlayerRecord &referee = game.players[1], &man = game.players[2];
        referee.pRole = Role::Referee;
        referee.pFoc = 2;
        game.matchCountOuts = CountOuts::Slow;
        game.matchKOs = KnockOuts::TenCount;
        game.characters[1].charRelationship[Relation::Enemy] = enemy;
        game.characters[1].charRelationship[Relation::Friend] = friendOf;
        if (outside) game.Place(2, 100, 500);
        else man.pAnim = Anim::OnBack, man.pDT = 400;
        // Counts the call that gives the ruling as well. The limit of 1000 ends the loop if no
        // ruling ever comes.
        int waited = 0;
        while (referee.pPin == 0 && waited < 1000) OrderRuling(game, referee), ++waited;
        EXPECT_EQ(waited, frames) << "enemy " << enemy << ", friend " << friendOf << ", ruling " << RefViable(game, man);
    }
}

TEST_F(Computer, WhispersWhatFitsOverHisHead) {
    // Counted in characters, the room a line has over his head.
    constexpr std::size_t longest = 28;
    game.matchRated = 1;
    game.optLabels = 1;
    game.matchMins = 9;
    // Every ailment is set at once, so that remarks which depend on one of them can be drawn, too.
    man.pBlood = man.pBlind = man.pDizzy = man.pInjured = 1;
    int said = 0;
    for (int frame = 0; frame < 3000000; ++frame) {
        // A remark still on show could hide whether this call says anything, so both the time and
        // the text are cleared first.
        man.pWhisperTim = 0;
        man.pWhisperText.clear();
        Whisper(game, man);
        said += man.pWhisperTim > 0;
        // Time and text belong together: a time without text would show an empty label, and a text
        // without time would not be seen.
        ASSERT_EQ(man.pWhisperTim > 0, !man.pWhisperText.empty());
        ASSERT_LE(man.pWhisperText.size(), longest) << man.pWhisperText;
    }
    // Guards against a test that passes because he hardly ever speaks.
    EXPECT_GT(said, 500);
}
