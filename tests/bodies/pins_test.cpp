/*
 * Plays pins and the counts of referees with a pinner, a pinned man and a referee in slots 1 to 3.
 * Pin and CallReferee name the target in pPin and then give the command, after which FramesUntil
 * runs the whole PlayerCycle. That loop also keeps the pinned man's down time up, so he stays down
 * unless a test lowers the floor. A match that is over shows as a matchState below 0.
 */
#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/commands/ruling_commands.h"
#include "bodies/condition.h"
#include "bodies/player_cycle.h"
#include "scene.h"

namespace {

/// A man lies in the ring, his opponent stands over him, a referee beside them.
struct PinTest : testing::Test {
    // Comes before the references, which are bound into its players.
    Scene game{3};
    PlayerRecord &pinner = game.players[1], &pinned = game.players[2], &referee = game.players[3];
    PinTest() {
        game.no_wrestlers = 2;
        game.no_refs = 1;
        referee.pRole = Role::Referee;
        game.Place(1, 660, 300);
        game.Place(2, 700, 300);
        game.Place(3, 760, 300);
        pinned.pDT = 5000;
        ChangeAnim(pinned, Anim::OnBack);
        game.Embody();
    }
    // The command takes its target from pPin, which must be set first. A failed ASSERT leaves only
    // this helper, and the test goes on.
    void Pin() {
        pinner.pPin = pinned.id;
        BeginPin(game, pinner);
        ASSERT_EQ(pinner.pAnim, Anim::Pinning);
    }
    void CallReferee() {
        referee.pPin = pinned.id;
        BeginRuling(game, referee);
        ASSERT_EQ(referee.pAnim, Anim::CountAtMat);
    }
    template <class Until>
    int FramesUntil(Until until, int limit = 400) {
        int frames = 0;
        while (!until() && frames < limit) {
            PlayerCycle(game, CycleFor::Frame);
            // Without this his strength would come back during the count and he might kick out. It
            // acts after each frame, so lowering pDT alone has no lasting effect: a test that
            // wants a kick-out must lower stays as well.
            pinned.pDT = std::max(pinned.pDT, stays);
            frames += 1;
        }
        return frames;
    }
    int stays = 1000;  ///< down time that he keeps at least
};

}  // namespace

TEST_F(PinTest, TheRefereeCountsToThreeAndNamesTheWinner) {
    Pin();
    CallReferee();
    const int first = FramesUntil([&] { return pinned.pPinCount == 1; });
    // The first count has to fall between frame 13 and frame 27.
    EXPECT_GE(first, 8 + 5);
    EXPECT_LE(first, 9 + 16 + 2);
    FramesUntil([&] { return game.matchState < 0; });
    EXPECT_EQ(game.matchWinner, pinner.id);
    EXPECT_EQ(game.matchWinStyle, WinStyle::Pinfall);
    // The cycle goes on after the decision, for the pinner has to let go by himself.
    FramesUntil([&] { return pinner.pPinning == 0; });
    EXPECT_EQ(pinned.pPinner, 0) << "the winner stays on him for ever";
}

TEST_F(PinTest, TheRefereeDrawsBackFromWhomHeWouldKneelIn) {
    // Only 5 px from the pinned man; by the first count he must be more than 40 away on the same
    // side.
    game.Place(referee.id, pinned.pX + 5, pinned.pY);
    Pin();
    CallReferee();
    FramesUntil([&] { return pinned.pPinCount == 1; });
    EXPECT_GT(referee.pX, pinned.pX + 40);
}

TEST_F(PinTest, WithoutRefereeACountComesEvery26Frames) {
    // Takes away only the number of referees; the man himself stays in slot 3.
    game.no_refs = 0;
    Pin();
    // Each wait starts where the last one stopped, so these are gaps: the counts come at frames
    // 26, 52 and 78, and the decision at 88.
    EXPECT_EQ(FramesUntil([&] { return pinned.pPinCount == 1; }), 26);
    EXPECT_EQ(FramesUntil([&] { return pinned.pPinCount == 2; }), 26);
    EXPECT_EQ(FramesUntil([&] { return pinned.pPinCount == 3; }), 26);
    EXPECT_EQ(FramesUntil([&] { return game.matchState < 0; }), 10);
    EXPECT_EQ(game.matchWinner, pinner.id);
}

TEST_F(PinTest, AKickOutStopsTheCountAndBothGetUp) {
    Pin();
    CallReferee();
    FramesUntil([&] { return pinned.pPinCount == 2; });
    // Both are needed: with stays still at 1000, the next frame would lift his down time again.
    stays = pinned.pDT = 0;
    FramesUntil([&] { return pinner.pPinning == 0; });
    EXPECT_EQ(pinned.pPinner, 0);
    EXPECT_NE(pinned.pAnim, Anim::Pinned);
    EXPECT_NE(pinner.pAnim, Anim::Pinning);
    FramesUntil([&] { return referee.pRefVictim == 0; });
    EXPECT_EQ(pinned.pChecked, 0) << "he can be counted again";
    EXPECT_EQ(game.matchState, 1);
}

/// Otherwise two men without health kick out of every pin, and most matches end by the clock or not at all. Whom a player pins only has to be worn down.
TEST_F(PinTest, ACountGivesAsMuchNewStrengthAsHeAndTheMatchHaveLeft) {
    // perFrame is the down time lost in one frame. 3.5 over 100 frames is 350, and anything within
    // 45 of that passes.
    constexpr int frames = 100, byComputer = Control::Computer;
    constexpr struct { double health; int minute, pinner, pinned; double perFrame; } cases[] = {
        {1, 0, byComputer, byComputer, 3.5}, {0.5, 0, byComputer, byComputer, 2.2}, {0.05, 0, byComputer, byComputer, 1}, {1, 20, byComputer, byComputer, 1},
        {0.3, 20, Control::Buttons, byComputer, 3.5}, {0.05, 20, Control::Buttons, byComputer, 1.5}, {0.05, 20, byComputer, Control::Touch, 3.5}};
    Pin();
    pinned.pPinCount = 1;
    pinned.pPop = -100000;  // nobody helps him to a second wind
    for (const auto& row : cases) {
        game.matchMins = row.minute;
        pinner.pControl = row.pinner;
        pinned.pControl = row.pinned;
        // His limit goes down with his health, so both stand at the same share of what this match
        // length gives.
        pinned.pHealth = pinned.pHealthLimit = row.health * 5000 * game.optLength;
        pinned.pDT = 1000;
        // Called directly instead of through FramesUntil, which would lift the down time that is
        // measured here.
        for (int frame = 0; frame < frames; ++frame) MonitorStatus(game, pinned);
        EXPECT_NEAR(1000 - pinned.pDT, row.perFrame * frames, 45) << row.health << " in minute " << row.minute << ", driven by " << row.pinner << " and " << row.pinned;
    }
}

/// By who touches the rope; a friend of the pinner does not see it.
TEST_F(PinTest, ARopeBreaksThePin) {
    for (PlayerRecord* atRope : {&pinner, &pinned}) {
        for (const bool refereeIsFriend : {false, true}) {
            SCOPED_TRACE(testing::Message() << "slot " << atRope->id << (refereeIsFriend ? ", biased" : ""));
            // In the biased round the referee's friend is the pinner; otherwise 0 stands for no
            // friend.
            game.characters[referee.pChar].charRelationship[Relation::Friend] = refereeIsFriend ? pinner.pChar : 0;
            // All four rounds share one scene, so whatever the last one changed is put back by
            // hand before the next pin.
            game.matchState = 1;
            ChangeAnim(pinner, Anim::Stance);
            ChangeAnim(pinned, Anim::OnBack);
            ChangeAnim(referee, Anim::Stance);
            game.Place(1, 660, 300), game.Place(2, 700, 300), game.Place(3, 760, 300);
            pinned.pChecked = pinner.pDT = pinner.pAnger = 0;
            pinner.pHP = 1000;
            Pin();
            CallReferee();
            // A condition that also acts: it puts the man at the rope again before every frame,
            // and it ends the wait when the pin breaks or a count is made.
            const auto holdsRope = [&] {
                atRope->pRopes = 2;
                return pinner.pPinning == 0 || pinned.pPinCount > 0;
            };
            EXPECT_LE(FramesUntil(holdsRope), 40);
            // A fair referee breaks the pin before he counts; a friend of the pinner gets to one
            // in spite of the rope.
            EXPECT_EQ(pinned.pPinCount > 0, refereeIsFriend);
            pinner.pPinning = pinned.pPinner = pinned.pPinCount = 0;
        }
    }
}

/// Chance must never leave two bodies stuck in each other.
TEST_F(PinTest, WhoIsLeftAloneInAPinGetsUp) {
    Pin();
    FramesUntil([&] { return pinner.pAnimTim > 6; });
    // Cuts the link on one side only, while the pinned man still names his pinner. Both must be
    // out of their animations within 3 frames.
    pinner.pPinning = 0;
    FramesUntil([&] { return pinner.pAnim != Anim::Pinning && pinned.pAnim != Anim::Pinned; }, 3);
    EXPECT_NE(pinner.pAnim, Anim::Pinning);
    EXPECT_NE(pinned.pAnim, Anim::Pinned);
}

TEST_F(PinTest, MenOutsideAreCountedTogetherUpToTen) {
    game.matchCountOuts = CountOuts::Slow;
    ChangeAnim(pinned, Anim::Stance);
    game.Place(1, 700, 500);
    game.Place(2, 800, 500);
    // A head start of 3 lets the two totals differ: after the seventh ruling they are 10 and 7.
    // The min keeps an eighth from asking for 11.
    pinner.pOutCount = 3;
    for (int count = 1; count <= 8; ++count) {
        // One ruling adds one to both men, so it has to be given again each time the referee is
        // back in his stance.
        referee.pPin = pinner.id;
        BeginRuling(game, referee);
        ASSERT_EQ(referee.pAnim, Anim::CountSeveral);
        FramesUntil([&] { return referee.pAnim == Anim::Stance || referee.pAnim == Anim::Declare; });
        EXPECT_EQ(pinner.pOutCount, std::min(3 + count, 10));
        EXPECT_EQ(pinned.pOutCount, count);
        if (referee.pAnim == Anim::Declare) break;
    }
    EXPECT_EQ(referee.pRefVictim, pinner.id);
    FramesUntil([&] { return game.matchState < 0; }, 20);
    EXPECT_EQ(pinner.pEliminated, 1);
}

/// Struck down at ten, he would otherwise never say it, and nobody could lose any more.
TEST_F(PinTest, ARefereeWhoWasInterruptedAtTenSaysItLater) {
    game.matchKOs = KnockOuts::TenCount;
    // No count is played before this: he is at ten already when the referee turns to him.
    pinned.pOutCount = 10;
    referee.pPin = pinned.id;
    BeginRuling(game, referee);
    FramesUntil([&] { return game.matchState < 0; });
    EXPECT_EQ(pinned.pEliminated, 1);
    EXPECT_EQ(game.matchWinStyle, WinStyle::KnockOut);
}

TEST_F(PinTest, TheFallGoesToWhoeverPinsHimNow) {
    Pin();
    CallReferee();
    referee.pRefAward = 0;  // as when he came to somebody else's pin
    FramesUntil([&] { return game.matchState < 0; });
    EXPECT_EQ(game.matchWinner, pinner.id);
    EXPECT_EQ(pinner.pFalls, 1);
}

/// Whoever had him down before would score, too.
TEST_F(PinTest, WithoutRefereeTheFallGoesToWhoeverPinsHimNow) {
    // The third man gives up his role as referee and becomes a second pinner.
    PlayerRecord& another = referee;
    another.pRole = Role::Wrestler;
    game.no_wrestlers = 3;
    game.no_refs = 0;
    game.matchType = Aim::MostFalls;
    Pin();
    FramesUntil([&] { return pinned.pPinCount == 2; });
    // Ends the first pin by hand at two. The count itself is not cleared here, so the second pin
    // meets whatever is left of it.
    pinner.pPinning = pinned.pPinner = 0;
    ChangeAnim(pinner, Anim::Stance);
    ChangeAnim(pinned, Anim::OnBack);
    another.pPin = pinned.id;
    BeginPin(game, another);
    FramesUntil([&] { return another.pFalls > 0; });
    // The condition is never true, so this just plays ten more frames, in which a second or
    // misplaced fall would show.
    FramesUntil([] { return false; }, 10);
    EXPECT_EQ(another.pFalls, 1);
    EXPECT_EQ(pinner.pFalls, 0);
}
