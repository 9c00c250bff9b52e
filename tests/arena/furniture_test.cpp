/*
 * Tests the furniture: how it is laid out, stacked, pushed, burnt and broken, and how people fall
 * on it, climb it, carry it and reach for it. Hall gives an arena with two people and no
 * furniture, so pieces added with Put are numbered from 1, and a person standing on piece n has
 * the platform Items + n. ItemCycle, run through Pass, moves the furniture, while EnforceBlocks
 * and ManageAnimations are called directly for the people. Where chance decides, a test repeats a
 * scene over many seeds and checks the share of each outcome. The last test runs everything
 * together and checks that people and things still agree about each other.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "arena/arena_building.h"
#include "arena/collision/collision.h"
#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/smashes.h"
#include "arena/stings.h"
#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "core/helpers.h"
#include "warehouse.h"

namespace {

/// The ring, people who are seen, and room for furniture.
struct Hall : Scene {
    PlayerRecord& man;
    explicit Hall(std::uint64_t seed = 1) : Scene(2, seed), man(players[1]) {
        LoadArena(*this);
        Embody();
        // Cleared so that the first Put gets id 1, which the tests count on.
        no_items = 0;
        gotim = 1;
        // He stands on the floor left of the ring, where most pieces are put, and the second man
        // is far off at the right.
        Place(1, 200, 560);
        Place(2, 1100, 590);
    }
    ItemRecord& Put(int type, double x, double ground) { return AddItem(*this, type, x, ground); }
    void Pass(int frames) {
        while (frames-- > 0) ItemCycle(*this);
    }
};

}  // namespace

// ---- Laying out ----

TEST(Furniture, BesideARingBeginsWithStepsDeskAndChairWhateverWasChosen) {
    // 0 and -1 are the choices that name no type. The casts give the list one element type.
    for (int selection : {0, -1, int(ItemType::Table), int(ItemType::GlassPane)}) {
        Hall hall(3);
        hall.no_items = 100;
        hall.itemSelection = selection;
        LoadItems(hall);
        EXPECT_EQ(hall.items[1].iType, ItemType::Steps);
        EXPECT_EQ(hall.items[1].iX, hall.ringDimX[Ring::ApronFrontLeft] + 5);
        EXPECT_EQ(hall.items[2].iType, ItemType::Desk);
        EXPECT_TRUE(hall.items[3].iType == ItemType::FoldingChair || hall.items[3].iType == ItemType::OfficeChair);
        for (const ItemRecord& item : hall.items) {
            // The choice governs the pieces from id 4 on. The first three are fixed whatever it
            // is.
            EXPECT_TRUE(selection <= 0 || item.id <= 3 || item.iType == selection);
            if (item.iStacked == 0) continue;
            const ItemRecord& below = hall.items[item.iStacked];
            // Whatever carries another piece may be at most 100 high, and the first three are
            // never put on top of anything.
            EXPECT_LE(KindOf(below).iHeight, 100);
            EXPECT_GT(item.id, 3);
        }
    }
}

TEST(Furniture, StandsInsideOrOutsideAsTheLayoutSays) {
    // Layout 1 keeps the crates outside the ropes and 2 inside, again apart from the first three
    // pieces.
    for (int layout : {1, 2}) {
        Hall hall(5);
        hall.no_items = 60;
        hall.itemSelection = ItemType::Crate;
        hall.itemLayout = layout;
        LoadItems(hall);
        for (const ItemRecord& item : hall.items)
            EXPECT_TRUE(item.id <= 3 || ItemInsideRing(hall, item) == (layout == 2)) << item.iX << " " << item.iGround;
    }
}

// ---- Stacks ----

TEST(Stack, TakesWhatIsNewBetweenItsBottomAndWhatStoodOnIt) {
    Hall hall;
    hall.Put(ItemType::Table, 200, 560);
    hall.Put(ItemType::Crate, 210, 560);
    hall.Put(ItemType::Desk, 190, 560);
    StackItem(hall, 2, 210, 560);
    // The crate already lies on the table when the desk comes. The desk goes in underneath it, so
    // the chain of iStacked, which names the piece below, runs from 2 to 3 to 1.
    StackItem(hall, 3, 190, 560);
    EXPECT_EQ(hall.items[3].iStacked, 1);
    EXPECT_EQ(hall.items[2].iStacked, 3);
    hall.Pass(30);
    // Table and desk are 50 high each, so the crate rests at 560 - 100 = 460 once it has had time
    // to settle.
    EXPECT_NEAR(hall.items[2].iY, 560 - 50 - 50, 2);
}

TEST(Stack, ComesDownWhenItsBottomBreaks) {
    Hall hall;
    hall.Put(ItemType::Table, 200, 560);
    hall.Put(ItemType::Crate, 200, 560);
    StackItem(hall, 2, 200, 560);
    // The crate must be resting up there first, or its coming down would show nothing.
    hall.Pass(30);
    BreakItem(hall, hall.items[1], 1);
    hall.Pass(60);
    // The link is cut and the crate is back on its own ground.
    EXPECT_EQ(hall.items[2].iStacked, 0);
    EXPECT_EQ(hall.items[2].iY, hall.items[2].iGround);
    EXPECT_EQ(hall.items[1].iBroken, 1);
    EXPECT_EQ(hall.items[1].iFrame, 3);
    EXPECT_EQ(hall.matchDamages, 1);
}

TEST(Stack, NeverRisesFromALadderNorAcrossTheRopes) {
    Hall hall;
    // A ladder carries nothing, even at the very same spot. In the second case the table is inside
    // the left ropes and the crate outside, 60 pixels apart.
    const struct { int below; double x, ground, otherX, otherGround; } cases[] = {
        {ItemType::Ladder, 200, 560, 200, 560}, {ItemType::Table, 490, 340, 430, 340}, {ItemType::Table, 380, 440, 400, 450}};
    for (const auto& one : cases) {
        hall.Put(one.below, one.x, one.ground);
        // The id is read from the new record, so the test does not depend on how numbering goes on
        // after RemoveItems.
        const int item = hall.Put(ItemType::Crate, one.otherX, one.otherGround).id;
        StackItem(hall, item, one.otherX, one.otherGround);
        EXPECT_EQ(hall.items[item].iStacked, 0) << one.x;
        RemoveItems(hall);
    }
}

// ---- Pushes ----

TEST(Push, EndsAtRopesAndApron) {
    const struct { const char* story; double x, ground, toX, toY, endX, endY; } pushes[] = {
        {"in the ring to the left", 500, 300, 300, 300, 475, 300}, {"in the ring to the front", 600, 340, 600, 420, 600, 350},
        {"before the ring", 700, 460, 700, 300, 700, 445}, {"beside the ring", 350, 300, 600, 300, 440, 300}, {"out of the hall", 300, 590, 300, 700, 300, 600}};
    for (const auto& push : pushes) {
        Hall hall;
        ItemRecord& item = hall.Put(ItemType::Table, push.x, push.ground);
        // The limit is applied when the push is given, not while the piece slides, so no frames
        // need to pass. A table pushed from x 500 toward 300 gets 475 as its goal.
        PushItem(hall, item, push.toX, push.toY);
        EXPECT_EQ(item.iPushX, push.endX) << push.story;
        EXPECT_EQ(item.iPushY, push.endY) << push.story;
    }
}

// ---- Fire ----

TEST(Fire, ComesToWhatCanBurnAndSpreadsUpAStack) {
    Hall hall;
    hall.Put(ItemType::GlassPane, 100, 500);
    hall.Put(ItemType::Table, 300, 560);
    hall.Put(ItemType::Crate, 300, 560);
    StackItem(hall, 3, 300, 560);
    // Setting fire to glass is simply ignored, while the table takes it.
    IgniteItem(hall, hall.items[1]);
    IgniteItem(hall, hall.items[2]);
    EXPECT_EQ(hall.items[1].iFire, 0);
    EXPECT_TRUE(hall.items[2].iSprite->Child("Flame").visible);
    int burnt = 0;
    for (int frame = 0; frame < 2000 && burnt == 0; ++frame) {
        // The table's fire is renewed in each frame, as it might otherwise burn out before chance
        // lets it spread to the crate. The limit of 2000 only keeps a failing test from running
        // for ever.
        hall.items[2].iFire = 100;
        hall.Pass(1);
        burnt = hall.items[3].iFire;
    }
    EXPECT_GT(burnt, 0);
    // Both are brought to their last frame of burning, and the next cycle has to put the flame out
    // of sight.
    hall.items[2].iFire = hall.items[3].iFire = 1;
    hall.Pass(1);
    EXPECT_FALSE(hall.items[2].iSprite->Child("Flame").visible);
}

// ---- Smashes ----

TEST(Smash, OnAWholeTableCatchesPushesOrBreaksIt) {
    int caught = 0, pushed = 0, broken = 0;
    for (std::uint64_t seed = 1; seed <= 400; ++seed) {
        Hall hall(seed);
        ItemRecord& table = hall.Put(ItemType::Table, 200, 560);
        hall.Place(1, 205, 558);
        // His ground stays at 558 while his body is at 510, the height of the table's top, as if
        // he had just come down on it.
        hall.man.pY = 510;
        hall.man.pInjured = 0;
        // Without this a blow may not count, because a sting that has been used does not hurt
        // again. That is also why the second smash below must change nothing.
        ResetStings(hall, hall.man);
        const double before = hall.man.pHealth;
        FindSmashes(hall, hall.man, 0, Landing::OnBack);
        const double pain = before - hall.man.pHealth;
        const bool onTop = hall.man.pPlatform == Platform::Items + 1;
        EXPECT_GE(pain, table.iBroken > 0 ? 200 : 100);
        // Three outcomes exclude each other: he stays on top, the table breaks, or it is pushed
        // away, and only the last starts the push timer.
        EXPECT_EQ(table.iPushTim, onTop || table.iBroken > 0 ? 0 : 5);
        caught += onTop;
        broken += table.iBroken;
        pushed += table.iPushTim > 0;
        const double after = hall.man.pHealth;
        // Taken off the table, so that the second smash meets it as the first did, whatever came
        // of that.
        hall.man.pPlatform = 0;
        FindSmashes(hall, hall.man, 0, Landing::OnBack);
        EXPECT_EQ(hall.man.pHealth, after) << "it hurts once";
    }
    // Half the landings are caught. The other half divides evenly into pushes and breaks, about
    // 100 each in 400 seeds.
    EXPECT_NEAR(caught, 200, 50);
    EXPECT_NEAR(pushed, 100, 40);
    EXPECT_NEAR(broken, 100, 40);
}

TEST(Smash, IntoDebrisHurtsWhoeverLiesInItEachTime) {
    Hall hall;
    ItemRecord& table = hall.Put(ItemType::Table, 200, 560);
    hall.Place(1, 200, 560);
    hall.man.pAnim = Anim::OnBack;
    FindSmashes(hall, hall.man, 0, Landing::Light);
    EXPECT_EQ(hall.man.pHealth, hall.man.pHealthLimit) << "a whole one does not count";
    // The same light landing in the same place now counts, because the table is debris.
    BreakItem(hall, table, 1);
    hall.Pass(20);
    for (int blow = 1; blow <= 3; ++blow) {
        const double before = hall.man.pHealth;
        // No ResetStings between the blows: unlike a whole table, debris hurts every time, by at
        // least 50.
        FindSmashes(hall, hall.man, 0, Landing::Light);
        EXPECT_GE(before - hall.man.pHealth, 50);
        EXPECT_EQ(table.iAnim, ItemAnim::Rattle);
    }
}

TEST(Smash, IntoTheCageHurtsOnceASide) {
    Hall hall;
    hall.arenaCage = 1;
    // The constructor loaded the arena without a cage, so it is loaded again after the choice.
    LoadArena(hall);
    hall.Place(1, 480, 340);
    ResetStings(hall, hall.man);
    const double before = hall.man.pHealth;
    FindSmashes(hall, hall.man, 0, Landing::None);
    const double after = hall.man.pHealth;
    EXPECT_LE(after, before - 100);
    // The stings are not reset, so the same side of the cage has nothing left to give.
    FindSmashes(hall, hall.man, 0, Landing::None);
    EXPECT_EQ(hall.man.pHealth, after);
}

TEST(Smash, IntoTheCageKeepsAlsoHimDownWhoLies) {
    Hall hall;
    hall.arenaCage = 1;
    LoadArena(hall);
    hall.Place(1, 480, 340).pAnim = Anim::OnBack;
    ResetStings(hall, hall.man);
    // For somebody already lying it is pDT that must grow, and with it the time he stays down.
    const double before = hall.man.pDT;
    FindSmashes(hall, hall.man, 0, Landing::None);
    EXPECT_GT(hall.man.pDT, before);
}

TEST(Smash, UnderAManOnATableBreaksItOnlyWithRisk) {
    for (int risk : {0, 1}) {
        int broken = 0;
        for (std::uint64_t seed = 1; seed <= 100; ++seed) {
            Hall hall(seed);
            hall.Put(ItemType::Table, 200, 560);
            // Naming the platform is enough to have him on the table; his position is not set to
            // match.
            hall.man.pPlatform = Platform::Items + 1;
            ShakePlatform(hall, hall.man, risk);
            broken += hall.items[1].iBroken;
        }
        // Without risk both the expected number and the tolerance are 0, so not one may break.
        // With risk it is 50 of 100, give or take 20.
        EXPECT_NEAR(broken, risk * 50, risk * 20);
    }
}

// ---- On and against it ----

TEST(Table, IsClimbedByWhoeverPushesOn) {
    Hall hall;
    hall.Put(ItemType::Table, 300, 560);
    hall.Place(1, 215, 558);
    hall.man.pControl = Control::Buttons;
    hall.man.pAnim = Anim::Walk;
    int frames = 0;
    while (hall.man.pAnim == Anim::Walk && frames < 30) {
        ++frames;
        // The target stays 100 ahead of him. He has to go on wanting to pass, for it is the
        // pressing that makes him climb.
        hall.man.pTX = hall.man.pX + 100;
        hall.man.pX += 6;
        EnforceBlocks(hall, hall.man);
    }
    EXPECT_EQ(hall.man.pAnim, Anim::MountPlatform);
    EXPECT_EQ(hall.man.pPlatform, Platform::Items + 1);
    // Counts the approach as well as the pressing, hence the tolerance.
    EXPECT_NEAR(frames, 11, 2);
}

/// It is narrower than a step of the arrows is long.
TEST(OfficeChair, IsClimbedWithWhateverPixelHeMeetsIt) {
    for (const int dir : {1, -1}) {
        // He goes 6 pixels a frame, so six neighbouring starts cover every offset at which he can
        // meet the chair's edge.
        for (int start = 60; start < 66; ++start) {
            Hall hall;
            hall.Put(ItemType::OfficeChair, 300, 560);
            hall.Place(1, 300 - dir * start, 558);
            hall.man.pControl = Control::Buttons;
            hall.man.pAnim = Anim::Walk;
            for (int frame = 0; frame < 60 && hall.man.pAnim == Anim::Walk; ++frame) {
                hall.man.pTX = hall.man.pX + dir * 90;
                hall.man.pX += dir * 6;
                EnforceBlocks(hall, hall.man);
            }
            EXPECT_EQ(hall.man.pPlatform, Platform::Items + 1) << start << " px beside it, going " << dir;
        }
    }
}

TEST(Table, TakesBothWhenAPlayerPushesSomebodyAgainstIt) {
    Hall hall;
    hall.Put(ItemType::Table, 300, 560);
    hall.Place(1, 170, 558);
    PlayerRecord& held = hall.Place(2, 215, 558);
    hall.man.pControl = Control::Buttons;
    hall.man.pAnim = Anim::LockUp, held.pAnim = Anim::Held;
    // The hold is entered on both sides, so that either man leads to the other.
    hall.man.pGrappling = held.id, held.pGrappler = hall.man.id;
    for (int frames = 0; frames < 30 && hall.man.pAnim == Anim::LockUp; ++frames) {
        hall.man.pTX = hall.man.pX + 100;
        held.pX += 6;
        // Only the held man is moved and checked, yet the one who holds him must get onto the
        // table too.
        EnforceBlocks(hall, held);
    }
    EXPECT_EQ(hall.man.pPlatform, Platform::Items + 1);
    EXPECT_EQ(held.pPlatform, Platform::Items + 1);
}

TEST(Table, CarriesWhoeverStandsOnItAndLetsHimDownAtItsEdge) {
    Hall hall;
    ItemRecord& table = hall.Put(ItemType::Table, 300, 560);
    // The table's top is 50 above its ground, so 510 is standing height, while pGround below keeps
    // the 560 of the floor.
    hall.Place(1, 300, 510);
    hall.man.pControl = Control::Buttons;
    hall.man.pPlatform = Platform::Items + 1;
    hall.man.pGround = 560;
    // The distance the table moves in this frame is passed on to whoever stands on it: 300 + 4 =
    // 304.
    table.iTravelX = 4;
    EnforceBlocks(hall, hall.man);
    EXPECT_EQ(hall.man.pX, 304);
    // Stopped again, so that from here on his own steps alone move him.
    table.iTravelX = 0;
    hall.man.pAnim = Anim::Walk;
    for (int frame = 0; frame < 60 && hall.man.pAnim == Anim::Walk; ++frame) {
        hall.man.pTX = hall.man.pX - 200;
        hall.man.pX -= 5;
        EnforceBlocks(hall, hall.man);
    }
    EXPECT_EQ(hall.man.pAnim, Anim::DismountPlatform);
    // He is let down beside the table: 75 from its middle to the edge and 20 more, at x 205.
    EXPECT_EQ(hall.man.pPlatformX, 300 - 75 - 20);
}

TEST(Table, LetsHimDownWhoPushesAgainstTheRingsSides) {
    // steps tells whether he should get down. The last case repeats the first with the computer in
    // control and must leave him up there, as must the table in the middle of the ring.
    const struct { double x, ground; bool steps; int control = Control::Buttons; } cases[] = {
        {437, 264, true}, {910, 328, true}, {910, 345, true}, {700, 270, false}, {437, 264, false, Control::Computer}};
    for (const auto& one : cases) {
        Hall hall;
        const ItemRecord& table = hall.Put(ItemType::Table, one.x, one.ground);
        // Noted before he moves, to be compared with the side on which he is let down.
        const bool inside = ItemInsideRing(hall, table);
        hall.Place(1, one.x - 20, one.ground - 50);
        hall.man.pControl = one.control;
        hall.man.pRole = Role::Wrestler;
        hall.man.pPlatform = Platform::Items + 1;
        hall.man.pGround = one.ground;
        hall.man.pAnim = Anim::Walk;
        for (int frame = 0; frame < 20 && hall.man.pAnim == Anim::Walk; ++frame) {
            hall.man.pTX = hall.man.pX + 200;
            hall.man.pX += 5;
            EnforceBlocks(hall, hall.man);
        }
        EXPECT_EQ(hall.man.pAnim == Anim::DismountPlatform, one.steps) << one.x;
        // Where he does get down, it has to be on the table's own side of the ropes. A table close
        // to the ring's edge must not serve as a way through them.
        EXPECT_TRUE(!one.steps || InsideRingXY(hall, Whole(hall.man.pPlatformX), Whole(hall.man.pPlatformY)) == inside) << one.x << ", " << one.ground;
    }
}

TEST(Table, ThatBreaksDropsWhoeverStandsOnIt) {
    int fell = 0, sank = 0;
    for (std::uint64_t seed = 1; seed <= 60; ++seed) {
        Hall hall(seed);
        // He is assigned to piece 1 before it exists. That works because nothing looks at it until
        // EnforceBlocks runs, after the table has been made and broken.
        hall.Place(1, 300, 510).pPlatform = Platform::Items + 1;
        BreakItem(hall, hall.Put(ItemType::Table, 300, 560), 1);
        EnforceBlocks(hall, hall.man);
        fell += hall.man.pHP == 0;
        sank += hall.man.pSink;
    }
    // Each seed adds one to either sum: he falls, which empties pHP, or he sinks to the ground on
    // his feet. Neither would mean he is left standing in the air.
    EXPECT_EQ(fell + sank, 60);
    EXPECT_NEAR(fell, 30, 15);
}

// ---- In the hands ----

/// A desk stands right behind the table that broke under him.
TEST(Table, ThatBreaksLetsHimDownPastWhatStandsBehindIt) {
    Hall hall;
    hall.Put(ItemType::Desk, 300, 534);
    hall.Place(1, 300, 520);
    hall.man.pGround = 560;
    // The table itself is not needed here, since pSink is the state that its breaking leaves him
    // in.
    hall.man.pSink = 1;
    for (int frame = 0; frame < 10; ++frame) {
        hall.man.pY += 8;
        EnforceBlocks(hall, hall.man);
    }
    // Ten steps of 8 from 520 make 600. Had the desk stopped him even once, he would be short of
    // that.
    EXPECT_EQ(hall.man.pY, 600);
}

TEST(Lift, OfHighThingsComesBeforeThatOfLowOnes) {
    const struct { int type, broken, tick; } cases[] = {{ItemType::Table, 0, 3}, {ItemType::OfficeChair, 0, 3}, {ItemType::Coffin, 0, 6}, {ItemType::FoldingChair, 0, 6}, {ItemType::Table, 1, 6}};
    for (const auto& one : cases) {
        Hall hall;
        ItemRecord& item = hall.Put(one.type, 210, 558);
        item.iBroken = one.broken;
        // The piece to be lifted is named by id. It lies 10 pixels from him, well within his
        // grasp.
        hall.man.pPickUp = 1;
        ChangeAnim(hall.man, Anim::PickUpItem);
        int tick = 0;
        while (hall.man.pCarrying == 0 && tick < 20) ManageAnimations(hall, hall.man), ++tick;
        // The counter has already gone past the tick of the lift, so a piece taken in the fourth
        // call gives 4 - 1 = 3. A broken table counts as low, like a folding chair.
        EXPECT_EQ(tick - 1, one.tick) << itemKinds[one.type].iName;
        EXPECT_EQ(item.iCarrier, 1);
    }
}

TEST(Carrier, GoesTwoPixelsAcrossAndOneInDepth) {
    Hall hall;
    // Carrying is recorded on both sides, and each must name the other.
    hall.Put(ItemType::Table, 200, 560).iCarrier = 1;
    hall.man.pCarrying = 1;
    ChangeAnim(hall.man, Anim::Carry);
    // He has nowhere to go yet, and the first ticks must not move him.
    for (int tick = 0; tick < 4; ++tick) ManageAnimations(hall, hall.man);
    EXPECT_EQ(hall.man.pX, 200);
    hall.man.pTX = 400;
    hall.man.pTY = 480 - hall.optOffsetY;
    // The man moves before the furniture does, so the table follows within the same tick. Ten
    // ticks bring him 20 across and 10 in depth, from 200, 560 to 220, 550.
    for (int tick = 0; tick < 10; ++tick) ManageAnimations(hall, hall.man), hall.Pass(1);
    EXPECT_EQ(hall.man.pX, 220);
    EXPECT_EQ(hall.man.pY, 550);
    EXPECT_NEAR(hall.items[1].iX, hall.man.pX, 6);
    EXPECT_NEAR(hall.items[1].iY, hall.man.pY - 18, 6);
}

TEST(Reach, EndsAtRopesAndForThoseWithFullHands) {
    Hall hall;
    hall.Put(ItemType::Table, 430, 340);
    hall.Put(ItemType::Table, 200, 560);
    EXPECT_EQ(NearestItem(hall, hall.man, 200, 560, 30), 2);
    hall.Place(1, 490, 340);
    EXPECT_EQ(NearestItem(hall, hall.man, 490, 340, 30), 0) << "he stands behind the ropes";
    hall.Place(1, 200, 560).pCarrying = 1;
    EXPECT_EQ(NearestItem(hall, hall.man, 200, 560, 30), 0);
    // His hands are emptied again, so that in the last check it is only the post that keeps him
    // from reaching the table.
    hall.man.pCarrying = 0;
    hall.man.pPlatform = Platform::FrontLeftPost;
    EXPECT_EQ(NearestItem(hall, hall.man, 200, 560, 30), 0);
}

// ---- All at once ----

TEST(Furniture, AndPeopleAgreeOnWhoHasWhat) {
    Warehouse hall(2);
    for (int round = 0; round < 400; ++round) {
        // The first 200 rounds run without fire, so trouble in the first half cannot come from
        // burning.
        hall.matchInferno = round >= 200;  // then everything burns
        hall.Work(25);
        for (const ItemRecord& item : hall.items) {
            ASSERT_TRUE(item.iX >= -50 && item.iX <= hall.arenaWidth + 50 && item.iGround > 150 && item.iGround <= hall.arenaHeight + 50)
                << KindOf(item).iName << " at " << item.iX << " " << item.iGround;
            // Checked from the thing's side here and from the person's side below. Together they
            // rule out a piece with two carriers as well as a person holding something that does
            // not know him.
            ASSERT_TRUE(item.iCarrier == 0 || hall.players[item.iCarrier].pCarrying == item.id) << item.id;
            ASSERT_TRUE(item.iRider == 0 || hall.players[item.iRider].pSeat == item.id) << item.id;
            // Follows the stack downward. A chain that leads back to itself would never reach 0,
            // so the walk is cut off after 100 steps and then fails.
            int below = item.iStacked;
            for (int steps = 0; below > 0 && steps < 100; ++steps) below = hall.items[below].iStacked;
            ASSERT_EQ(below, 0) << "a stack has a bottom";
        }
        for (const PlayerRecord& body : hall.players) {
            // The message gives the previous state and the platform too, as a body out of place
            // usually went wrong on the way there.
            ASSERT_TRUE(body.pX >= -10 && body.pX <= hall.arenaWidth + 10) << body.id << " at " << body.pX << " in state " << body.pAnim << " after " << body.pOldAnim << " on " << body.pPlatform;
            ASSERT_TRUE(body.pCarrying == 0 || hall.items[body.pCarrying].iCarrier == body.id) << body.id;
        }
    }
    // Guards against a run in which nothing happened and all the checks passed idly.
    EXPECT_GT(hall.matchDamages, 0);
}
