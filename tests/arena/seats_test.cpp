/*
 * Seats a body on one item and checks how he settles, gets up, rides or is thrown off. Seated
 * links the two from both sides, by iRider on the item and pSeat on the body, and Tick runs the
 * animation that has to keep or undo that link. Tests steer by moving the target pTX, or interfere
 * by changing the item or the state between ticks.
 */
#include <gtest/gtest.h>

#include "arena/prop_kinds.h"
#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "scene.h"

namespace {

struct Seated : Scene {
    PlayerRecord& body;
    ItemRecord& seat;

    // The comma expression gives the scene its one item before the reference to items[1] is bound.
    explicit Seated(int type) : body(players[1]), seat((items.SetCount(1), no_items = 1, items[1])) {
        seat.iType = type;
        seat.iX = 300;
        seat.iY = seat.iGround = 500;
        seat.iRider = body.id;
        Place(1, 320, 510);
        // With the target where he stands, he has no reason to get up or ride off until a test
        // moves it.
        body.pTX = body.pX;
        Embody();
        body.pSeat = 1;
        ChangeAnim(body, Anim::Seated);
    }
    void Tick(int frames) {
        while (frames-- > 0) ManageAnimations(*this, body);
    }
};

}  // namespace

TEST(Seat, TakesHimInAndLetsHimGoWhereHeWants) {
    Seated game(ItemType::FoldingChair);
    game.body.pControl = Control::Buttons;
    game.Tick(10);
    EXPECT_NEAR(game.body.pX, 300, 1);
    EXPECT_EQ(game.body.pY, 500);
    game.body.pTX = 350;
    game.Tick(6);
    EXPECT_EQ(game.body.pAnim, Anim::Stance);
    EXPECT_EQ(game.body.pSeat, 0);
    EXPECT_EQ(game.seat.iRider, 0);
}

TEST(Seat, OnWheelsTakesHimToHisTarget) {
    Seated game(ItemType::Motorcycle);
    game.body.pControl = Control::Buttons;
    game.body.pTX = 900;
    game.body.pTY = 460;
    game.Tick(10);
    EXPECT_EQ(game.body.pAnim, Anim::Ride);
    EXPECT_GT(game.seat.iWheelSpin, 0);
    game.Tick(100);
    EXPECT_EQ(game.body.pAnim, Anim::Seated);
    EXPECT_NEAR(game.body.pX, 900, game.body.pFollowX);
}

TEST(Seat, ThatIsTakenAwayThrowsHimOff) {
    Seated game(ItemType::Wheelchair);
    game.body.pTX = 900;
    game.Tick(10);
    ASSERT_EQ(game.body.pAnim, Anim::Ride);
    // A carrier takes hold of the wheelchair in mid-ride, and a single tick has to notice it.
    game.seat.iCarrier = 2;
    game.Tick(1);
    EXPECT_EQ(game.body.pAnim, Anim::LeaveSeat);
    EXPECT_EQ(game.body.pHP, 0);
    EXPECT_EQ(game.seat.iRider, 0);
    game.Tick(5);
    EXPECT_EQ(game.body.pAnim, Anim::Stance);
}

TEST(Seat, IsFreeOnceHeFalls) {
    Seated game(ItemType::OfficeChair);
    game.Tick(3);
    // Stagger is set directly, without the way out of the seat, so the next tick has to free the
    // seat.
    ChangeAnim(game.body, Anim::Stagger);
    game.Tick(1);
    EXPECT_EQ(game.seat.iRider, 0);
}
