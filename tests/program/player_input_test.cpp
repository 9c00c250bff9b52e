/*
 * Feeds keys, screen buttons and touch gestures to GetInput and reads the orders it leaves in the
 * player's record, such as pAttack, pPickUp, pPin and the target in pTX and pTY. The fixture sets
 * up both men with heads and shoes, so that a touch can be compared with where a body is. A test
 * fills the key or touch fields, calls GetInput once for each moment and checks the record.
 * NearestPoint is tested by itself at the end.
 */
#include <gtest/gtest.h>

#include "scene.h"
#include "ui/controls/player_input.h"
#include "ui/controls/touched_body.h"
#include "ui/controls/virtual_controls.h"

namespace {

/// Two men in the ring, the first of them played, the second 80 to his right.
struct ControlsInTheRing : testing::Test {
    Scene game;
    PlayerRecord &hero = game.players[1], &rival = game.players[2];
    ControlsInTheRing() {
        game.matchPlayer = 1;
        hero.pControl = Control::Buttons;
        Place(hero, 680, 300);
        Place(rival, 760, 300);
    }
    void Place(PlayerRecord& body, double x, double y) {
        body.pX = x;
        body.pY = body.pGround = y;
        body.pLimb[3] = Clip(game, "Head");
        body.pLimb[3]->MoveTo(x, y - 160);
        body.pLimb[5] = Clip(game, "Shoe");
        body.pLimb[5]->MoveTo(x, y);
    }
    // Moves head and shoe to either side of the body, 10 above the floor, so the limbs agree with
    // the pose; pAnim alone would leave the head at standing height.
    void LayDown(PlayerRecord& body) {
        body.pAnim = 90;
        body.pLimb[3]->MoveTo(body.pX + 80, body.pY - 10);
        body.pLimb[5]->MoveTo(body.pX - 80, body.pY - 10);
    }
    // Start and present position are the same, so this is a touch that has not moved; a flick has
    // to shift cTouchX afterwards.
    void Touch(int slot, double x, double y) {
        game.touches[slot].cTouch = 1;
        game.touches[slot].cTouchX = game.touches[slot].cTouchSX = x;
        game.touches[slot].cTouchY = game.touches[slot].cTouchSY = y;
    }
    // Clears just the contact. The positions stay, and gestures judged after the fingers are gone
    // still read them.
    void Lift() { game.touches[1].cTouch = game.touches[2].cTouch = 0; }
};

}  // namespace

TEST_F(ControlsInTheRing, ArrowsWalkAndRunGoesStraightAhead) {
    game.cLeft = game.cRight = game.cUp = 1;
    GetInput(game, hero);
    // Right wins when both sides are held: from x 680 the target is 770.
    EXPECT_EQ(hero.pTX, hero.pX + 90);
    EXPECT_EQ(hero.pTY, hero.pY - 40 - 90);
    game.cLeft = game.cRight = game.cUp = 0;
    game.keyZ = 1;
    hero.pDir = -1;
    GetInput(game, hero);
    EXPECT_EQ(hero.pTX, hero.pX - 90);
}

TEST_F(ControlsInTheRing, KeysMeanWhatTheMomentAsksFor) {
    // One press of the attack key, with pRun cleared so that an earlier run does not colour the
    // result. Up gives attack 1, no direction 2 and the run key 3.
    const auto attack = [&](int direction, int run) {
        game.cUp = direction;
        game.keyZ = run;
        hero.pRun = 0;
        game.keyA = 1;
        GetInput(game, hero);
        return hero.pAttack;
    };
    EXPECT_EQ(attack(0, 0), 2);
    EXPECT_EQ(attack(1, 0), 1);
    EXPECT_EQ(attack(0, 1), 3);

    const auto pickUp = [&](int holding, int carrying, int direction, int run) {
        // The weapon in hand must exist, and the cases go up to number 3.
        game.weapons.SetCount(4);
        hero.pHolding = holding;
        hero.pCarrying = carrying;
        game.cUp = direction;
        game.keyZ = run;
        game.keyX = 1;
        GetInput(game, hero);
        return hero.pPickUp;
    };
    EXPECT_EQ(pickUp(0, 0, 0, 0), -1) << "an empty grab";
    EXPECT_EQ(pickUp(3, 0, 1, 0), -2) << "a throw";
    EXPECT_EQ(pickUp(3, 0, 0, 0), -1) << "a drop";
    EXPECT_EQ(pickUp(0, 2, 0, 1), -1) << "an item is dropped even while running";
    EXPECT_EQ(pickUp(0, 0, 0, 1), 0);
    // Read after the last call, where the run key is held with both hands empty and pPickUp stays
    // 0.
    EXPECT_EQ(hero.pSetFire, 10);
}

TEST_F(ControlsInTheRing, TabPassesControlOnButNeverFromTheCareersOwnWrestler) {
    game.gotim = 11;
    game.keyTab = 1;
    game.gamMode = Career::Wrestler;
    hero.pChar = game.gamChar = 7;
    GetInput(game, hero);
    EXPECT_EQ(hero.pControl, Control::Buttons);
    // The test changes nothing but the career mode here, and the same held key now passes control
    // on.
    game.gamMode = Career::None;
    GetInput(game, hero);
    EXPECT_EQ(hero.pControl, Control::Computer);
    EXPECT_EQ(rival.pControl, Control::Buttons);
    EXPECT_EQ(game.matchPlayer, 2);
    GetInput(game, rival);  // not again at once
    EXPECT_EQ(rival.pControl, Control::Buttons);
}

TEST_F(ControlsInTheRing, ThumbsOnTheScreenPressKeys) {
    game.optDevice = Device::Android;
    LoadVirtualControls(game);
    const Clip &cross = game.gDirection[1], &attack = game.gButton[1], &run = game.gButton[3];
    // A point up and to the right of the middle of the cross must press both directions.
    Touch(1, cross->x + 45 * game.buttonResX, cross->y - 45 * game.buttonResY);
    // Halfway between two buttons one thumb presses both, which makes the running attack 3 below.
    Touch(2, (attack->x + run->x) / 2, (attack->y + run->y) / 2);
    GetInput(game, hero);
    EXPECT_TRUE(game.cUp && game.cRight && !game.cDown && !game.cLeft);
    EXPECT_TRUE(game.keyA && game.keyZ && !game.keyS);
    EXPECT_EQ(hero.pAttack, 3);
    EXPECT_EQ(attack->alpha, 1);
    Lift();
    GetInput(game, hero);
    EXPECT_FALSE(game.cUp || game.keyA);
    EXPECT_EQ(attack->alpha, 0.5);
}

TEST_F(ControlsInTheRing, ATapStrikesWhereItLands) {
    hero.pControl = Control::Touch;
    // The rival stands at (760, 300) with his head at y 140, and the hero is to his left. At the
    // same height the near side gives 6 and the far side 1, a tap at the feet gives 2, and y 110
    // lies above the head and strikes nothing.
    const struct { double x, y; int attack; } taps[] = {
        {rival.pX - 10, rival.pY - 120, 6}, {rival.pX + 10, rival.pY - 120, 1}, {rival.pX, rival.pY - 20, 2}, {rival.pX, rival.pY - 190, 0}};
    for (const auto& tap : taps) {
        Touch(1, tap.x, tap.y);
        GetInput(game, hero);
        EXPECT_EQ(hero.pAttack, tap.attack) << tap.x << ", " << tap.y;
    }
    LayDown(rival);
    hero.pX += 10;  // a man on the floor must be nearer
    Touch(1, rival.pX, rival.pY - 5);
    GetInput(game, hero);
    EXPECT_EQ(hero.pAttack, 12);
    EXPECT_EQ(hero.pFoc, 2);
}

TEST_F(ControlsInTheRing, ATapOutOfReachOnlyWalksToHim) {
    hero.pControl = Control::Touch;
    // At 95 apart the tap no longer strikes, while the 80 of the fixture does; focus and target
    // are set all the same.
    Place(rival, hero.pX + 95, rival.pY);
    Touch(1, rival.pX, rival.pY - 120);
    GetInput(game, hero);
    EXPECT_EQ(hero.pAttack, 0);
    EXPECT_EQ(hero.pFoc, 2);
    EXPECT_EQ(hero.pTX, rival.pX);
}

TEST_F(ControlsInTheRing, ASpreadPinsOnlyAManWhoIsDown) {
    hero.pControl = Control::Touch;
    game.matchRules = Rules::Hardcore;
    Touch(1, rival.pX - 20, rival.pY - 5);
    Touch(2, rival.pX + 20, rival.pY - 5);
    Lift();
    // A negative cPinch is a spread, a positive one a pinch.
    game.cPinch = -2;
    GetInput(game, hero);
    EXPECT_EQ(hero.pPin, 0);
    LayDown(rival);
    GetInput(game, hero);
    EXPECT_EQ(hero.pPin, 2);
    EXPECT_EQ(hero.pTX, rival.pX);
    game.cPinch = 0;
    GetInput(game, hero);
    EXPECT_EQ(hero.pPin, 2) << "the order lasts until it is carried out";
    // A new touch elsewhere calls the order off.
    Touch(1, 100, 100);
    GetInput(game, hero);
    EXPECT_EQ(hero.pPin, 0);
}

TEST_F(ControlsInTheRing, APinchGrapplesOrSnatchesTheWeapon) {
    hero.pControl = Control::Touch;
    game.weapons.SetCount(4);
    rival.pHolding = 4;
    int grapples = 0, snatches = 0;
    for (int i = 0; i < 100; ++i) {
        Touch(1, rival.pX - 10, rival.pY - 100);
        Touch(2, rival.pX + 10, rival.pY - 100);
        Lift();
        game.cPinch = 2;
        // An order left from the round before would be counted again. Each round must give one
        // order and not both, hence the sum of 100 below.
        hero.pGrapple = 0;
        GetInput(game, hero);
        grapples += hero.pGrapple == 2 && hero.pPickUp == 0;
        snatches += hero.pGrapple == 0 && hero.pPickUp == PickUp::Weapons + 4;
    }
    EXPECT_EQ(grapples + snatches, 100);
    // If the odds are even, 50 are expected with a deviation of 5, so a chance result of 25 or
    // fewer is very unlikely.
    EXPECT_GT(grapples, 25);
    EXPECT_GT(snatches, 25);
}

TEST_F(ControlsInTheRing, AFlickFromTheBodyRunsAndIsUsedUp) {
    hero.pControl = Control::Touch;
    hero.pAnim = 1001;
    Touch(1, hero.pX, hero.pY - 40);
    // The extra 1 takes the finger just past a distance of 100 scaled by resX.
    game.touches[1].cTouchX += 100 * game.resX + 1;
    Lift();
    GetInput(game, hero);
    EXPECT_EQ(hero.pRunX, game.touches[1].cTouchX);
    EXPECT_EQ(hero.pAnim, 10) << "the strike is broken off";
    // The touch record is unchanged, so if the flick were not used up this second call would set
    // pRunX again.
    hero.pRunX = 0;
    GetInput(game, hero);
    EXPECT_EQ(hero.pRunX, 0);
}

TEST(Compass, NamesTheNearestPoint) {
    // Up is 1 and the count goes clockwise, so (70, 5) is 3 and (-60, 90) is 6. (50, -50) and (90,
    // -90) lie in one direction but give 1 and 2, so distance matters and not the angle alone. A
    // place too far off gives 0.
    const struct { double x, y; int points, number; } places[] = {
        {0, -80, 8, 1}, {90, -90, 8, 2}, {90, -90, 4, 1}, {70, 5, 8, 3}, {-60, 90, 8, 6}, {50, -50, 8, 1}, {99999, 0, 8, 0}};
    for (const auto& place : places) EXPECT_EQ(NearestPoint(0, 0, place.x, place.y, place.points), place.number) << place.x << ", " << place.y;
}
