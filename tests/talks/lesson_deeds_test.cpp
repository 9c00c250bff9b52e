/*
 * Puts a student and a trainer into a hold in the ring, lets a deed happen and checks whether the
 * lesson notices it. The sign of notice is matchPromo leaving 0 for 100 plus the lesson number,
 * such as 121 for lesson 21. Finishers and catches are played out frame by frame, while blows,
 * falls and tables go straight to the function that has to deal with them.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/player_cycle.h"
#include "characters/move_pools.h"
#include "match/officials/declarations.h"
#include "moves/move_choice.h"
#include "pose_source.h"
#include "promos/happenings.h"
#include "scene.h"

namespace {

/// The student holds the trainer in the middle of the ring.
struct Practice : Scene {
    PlayerRecord &student = players[1], &trainer = players[2];

    Practice(int lesson, const FrameTable& poses, std::uint64_t seed) : Scene(2, seed) {
        // The cast assigns the pose part of the scene alone and leaves the rest as Scene has built
        // it.
        static_cast<FrameTable&>(*this) = poses;
        optLength = 3;
        Embody();
        Place(1, ringX - 25, 300);
        Place(2, ringX + 25, 300);
        trainer.pDir = -1;
        gamTutorial = lesson;
        matchPlayer = 1, no_refs = 0;
        // A hold is written down on both sides, each naming the other's slot.
        student.pGrappling = 2, trainer.pGrappler = 1;
        ChangeAnim(student, Anim::LockUp);
        ChangeAnim(trainer, Anim::Held);
    }
    // Another promo ends the wait too, but gives false. A deed that was noticed before the first
    // frame costs none.
    bool GoesOnWithin(int frames) {
        while (matchPromo == 0 && frames-- > 0) PlayerCycle(*this, CycleFor::Frame);
        return matchPromo == 100 + gamTutorial;
    }
};

}  // namespace

/// Some are holds, some end as another move, some only pin.
TEST(Lessons, NoticeEveryFinisherAndEveryCatch) {
    constexpr int longEnough = 150, specialLesson = 12, catchLesson = 13, tries = 8;
    const FrameTable poses = LoadPoses();
    const auto notice = [&](int lesson, int slot, int move, std::uint64_t seed) {
        Practice drill(lesson, poses, seed);
        drill.characters[1].charMove[slot] = move;
        if (lesson == catchLesson) drill.trainer.pRunUp = 4;
        StartMove(drill, drill.student, drill.trainer, move);
        return drill.GoesOnWithin(longEnough);
    };
    for (int move : LibMove()) {
        int finishers = 0, catches = 0;
        for (std::uint64_t seed = 1; seed <= tries; ++seed) {
            finishers += notice(specialLesson, MoveSlot::Special, move, seed);
            catches += notice(catchLesson, MoveSlot::Momentum, move, seed);
        }
        // Some tries may fail by chance, so 4 of the 8 seeds are enough.
        EXPECT_GE(finishers, tries / 2) << "move " << move;
        EXPECT_GE(catches, tries / 2) << "move " << move;
    }
}

TEST(Lessons, NoticeABigBlowOfAWeakStudent) {
    constexpr int strikeHard = 5, big = 3, running = 4, often = 200;
    for (const int slot : {0, big}) {
        Practice drill(strikeHard, {}, 1);
        drill.characters[1].charAttack[big] = drill.characters[1].charAttack[running] = 1105;
        drill.student.pAnim = slot == big ? 1105 : 1001;
        // The big blow has to be noticed at least once in 200 times, the small one must bring
        // nothing at all.
        for (int blow = 0; blow < often; ++blow) Tell(drill, {Event::StrikeLands, 1, 2, 40});
        EXPECT_EQ(drill.matchPromo > 0, slot == big) << slot;
    }
}

TEST(Lessons, NoticeAPinHeldToThree) {
    constexpr int pinHim = 18;
    Practice drill(pinHim, LoadPoses(), 1);
    drill.student.pPinning = 2, drill.trainer.pPinner = 1;
    drill.trainer.pPinCount = 3;
    // No frame runs here, so declaring the fall has to bring the notice by itself.
    DeclareFall(drill, 1, drill.trainer);
    EXPECT_EQ(drill.matchPromo, 100 + pinHim);
}

TEST(Lessons, AlwaysHaveAWholeTable) {
    Practice drill(21, {}, 1);
    const auto countTables = [&] { return std::ranges::count_if(drill.items, [](const ItemRecord& item) { return item.iType == ItemType::Table && item.iBroken == 0; }); };
    for (int broken = 0; broken < 3; ++broken) {
        // Five calls must not pile up tables, and from the second round on they have to replace
        // the broken one.
        for (int frame = 0; frame < 5; ++frame) AwaitStudent(drill);
        ASSERT_EQ(countTables(), 1);
        drill.items[drill.items.Count()].iBroken = 1;
    }
}

/// Whether he dragged him there or found him up there.
TEST(Lessons, NoticeWhoIsHeldOnATable) {
    constexpr int ontoTable = 21;
    Practice drill(ontoTable, {}, 1);
    AwaitStudent(drill);
    EXPECT_EQ(drill.matchPromo, 0);
    // The hold from the constructor still lasts, so the platform under both is all that is new.
    drill.student.pPlatform = drill.trainer.pPlatform = Platform::Items + 1;
    AwaitStudent(drill);
    EXPECT_EQ(drill.matchPromo, 100 + ontoTable);
}
