/*
 * Writes positions, animations, holds and match state straight into a Scene and asks four queries
 * what they make of them: how a body can be attacked, whom it would go for, what the referee is
 * needed for, and whether two people are level in depth. No frames are run, so each answer follows
 * from the fields set just before the call and from the defaults of Scene.
 */
#include <gtest/gtest.h>

#include "bodies/viability.h"
#include "match/officials/officials.h"
#include "match/opponents.h"
#include "moves/hits.h"
#include "scene.h"

TEST(Reaching, DependsOnWhatABodyIsDoing) {
    Scene scene;
    PlayerRecord& body = scene.players[1];
    // The tick matters as much as the animation. Number 99 gives Lying at tick 4, None at 5, Low
    // at 12 and Standing at 15, and 1101 is still Standing at 100 but None at 101, so these rows
    // hold the borders between phases.
    const struct { int anim, tick, reach; } states[] = {
        {0, 0, Reach::Standing}, {96, 0, Reach::Low}, {93, 0, Reach::HandsAndKnees}, {90, 0, Reach::Lying}, {31, 0, Reach::Standing}, {30, 0, Reach::None},
        {99, 4, Reach::Lying}, {99, 5, Reach::None}, {99, 12, Reach::Low}, {99, 15, Reach::Standing}, {1101, 100, Reach::Standing}, {1101, 101, Reach::None},
        {1101, 1001, Reach::Low}, {1107, 1001, Reach::Lying}, {1203, 200, Reach::Standing}, {1204, 200, Reach::None}, {1310, 0, Reach::None}, {210, 5, Reach::None}};
    for (const auto& state : states) {
        body.pAnim = state.anim;
        body.pAnimTim = state.tick;
        EXPECT_EQ(AttackViable(scene, body), state.reach) << state.anim << " at tick " << state.tick;
    }
}

TEST(Opponents, AreSoughtBeforeHimAndOnHisFeetLine) {
    Scene scene(4);
    PlayerRecord& body = scene.Place(1, 700, 270);
    body.pDir = 1;
    scene.Place(2, 650, 270);  // behind him
    scene.Place(3, 800, 270);
    scene.Place(4, 740, 300);  // nearer, but far in depth
    EXPECT_EQ(NearestOpponent(scene, body, body.pX, body.pGround), 3);
    // A team mate is no opponent. With 3 out of the question the search settles for 4, although he
    // is 30 off in depth, and still passes over 2, who is level but behind.
    scene.players[3].pTeam = body.pTeam;
    EXPECT_EQ(NearestOpponent(scene, body, body.pX, body.pGround), 4);
    // Only the team mate is left now, and 0 stands for nobody.
    for (const int cyc : {2, 4}) scene.players[cyc].pActive = Active::Gone;
    EXPECT_EQ(NearestOpponent(scene, body, body.pX, body.pGround), 0);
}

TEST(Rulings, NameWhatTheRefereeIsNeededFor) {
    // A ruling is a sum: the reason, plus Decided once the matter is settled. A pin counted to
    // three therefore expects Pin + Decided, while the same pin without a count expects Pin alone.
    const struct { const char* story; void (*happens)(Scene&, PlayerRecord&); int ruling; } stories[] = {
        {"nothing", [](Scene&, PlayerRecord&) {}, Ruling::None},
        {"a pin", [](Scene&, PlayerRecord& body) { body.pPinner = 2; }, Ruling::Pin},
        {"a count of three", [](Scene&, PlayerRecord& body) { body.pPinner = 2, body.pPinCount = 3; }, Ruling::Pin + Ruling::Decided},
        {"a hold", [](Scene&, PlayerRecord& body) { body.pGrappler = 2, body.pStretched = 1; }, Ruling::Hold},
        {"he gives up", [](Scene&, PlayerRecord& body) { body.pGrappler = 2, body.pStretched = -2; }, Ruling::Hold + Ruling::Decided},
        {"he leaves the ring", [](Scene& scene, PlayerRecord&) { scene.Place(1, 100, 500); }, Ruling::CountOut},
        {"counted out", [](Scene& scene, PlayerRecord& body) { scene.Place(1, 100, 500), body.pOutCount = 10; }, Ruling::CountOut + Ruling::Decided},
        {"a pin on the floor outside", [](Scene& scene, PlayerRecord& body) { scene.Place(1, 100, 500), body.pPinner = 2; }, Ruling::CountOut},
        {"an eliminated man in the ring", [](Scene&, PlayerRecord& body) { body.pEliminated = 1; }, Ruling::Illegal},
        {"after the bell", [](Scene& scene, PlayerRecord& body) { scene.matchState = -1, body.pPinner = 2; }, Ruling::None}};
    for (const auto& row : stories) {
        // Each story gets a fresh scene, because the lambdas change it and a pin or a hold would
        // otherwise carry over into the next row.
        Scene scene;
        scene.matchCountOuts = CountOuts::Slow;
        row.happens(scene, scene.players[1]);
        EXPECT_EQ(RefViable(scene, scene.players[1]), row.ruling) << row.story;
    }
}

TEST(Depth, KeepsPeopleInTheRingFromThoseOnTheFloor) {
    Scene scene;
    // The depths 340 and 345 differ by 5, which lies within a tolerance of 10 but not within one
    // of 4.
    PlayerRecord &body = scene.Place(1, 700, 340), &other = scene.Place(2, 720, 345);
    EXPECT_TRUE(InLine(scene, body, other, 10));
    EXPECT_FALSE(InLine(scene, body, other, 4));
    // At 460 the gap is 120, well within 200, so only the border between ring and floor can make
    // the answer false. It is asked in both directions because either person may be the one
    // outside.
    scene.Place(2, 720, 460);
    EXPECT_FALSE(InLine(scene, body, other, 200));
    EXPECT_FALSE(InLine(scene, other, body, 200));
}
