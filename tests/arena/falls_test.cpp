/*
 * Fells people in many places and runs the full PlayerCycle until they stand again, checking on
 * the way that nobody rests where he should not. A fall is started by setting pHP to 0 and
 * pStagger to the x he reels toward. Misplaced is the common yardstick: it judges bodies that
 * stand or lie and lets those in motion pass. The table of spots tests single falls with many
 * seeds, while Brawl keeps twenty people walking and falling for thousands of frames and stops at
 * the first fault.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/player_cycle.h"
#include "core/helpers.h"
#include "scene.h"

namespace {

bool IsUp(const PlayerRecord& body) { return body.pAnim == Anim::Stance || body.pAnim == Anim::Walk || body.pAnim == Anim::Perched; }
// States that are neither up nor down, such as falling or getting up, are on their way somewhere
// and are not judged by place.
bool IsDown(const PlayerRecord& body) { return Range(90, 98).Has(body.pAnim); }

// True on the platform of the ring but outside its ropes. The elbow room narrows that strip on
// both sides: with the left rope at x 470, somebody at 466 still counts as inside, and whoever is
// within 5 pixels of the outer edge counts as off it. There is no lower limit for y, so the strip
// behind the back ropes is included.
bool IsOnApron(const GameState& game, double x, double y) {
    constexpr int elbowRoom = 5;
    const bool overRing = y < game.ringDimY[Ring::ApronFrontRight] - elbowRoom && x > LeftEdgeX(game, y) + elbowRoom && x < RightEdgeX(game, y) - elbowRoom;
    const bool inDepth = y >= game.ringDimY[Ring::BackRight] - elbowRoom && y <= game.ringDimY[Ring::FrontRight] + elbowRoom;
    return overRing && !(inDepth && x >= LeftRopeX(game, y) - elbowRoom && x <= RightRopeX(game, y) + elbowRoom);
}

/// What is wrong with where a body stands or lies; empty when all is well.
std::string Misplaced(const GameState& game, const PlayerRecord& body) {
    std::string wrong;
    if (!IsUp(body) && !IsDown(body)) return wrong;
    // The first fault found is the one reported. Written as a negated range, the test also catches
    // a coordinate that is not a number, since every comparison with one is false. A body with
    // pSink set may be off its ground.
    if (!(body.pX >= 0 && body.pX <= game.arenaWidth && body.pY >= 0 && body.pY <= game.arenaHeight)) wrong = "outside the hall";
    else if (body.pPlatform == Platform::Floor && body.pSink == 0 && std::abs(body.pY - body.pGround) > 1) wrong = "in the air or in the floor";
    else if (body.pPlatform == Platform::Floor && IsOnApron(game, body.pX, body.pY)) wrong = "in the ropes";
    if (!wrong.empty()) wrong += " at " + std::to_string(Whole(body.pX)) + " " + std::to_string(Whole(body.pY)) + " in state " + std::to_string(body.pAnim) + " after " + std::to_string(body.pOldAnim);
    return wrong;
}

/// People who walk about, climb, and are knocked over wherever they happen to be.
struct Brawl : Scene {
    // Indexed by id from 1 to 20, so slot 0 stays unused. The round brackets matter: braces would
    // make a single element of value 21.
    std::vector<int> framesDown = std::vector<int>(21);
    std::string trouble;
    int falls = 0, longest = 0;

    explicit Brawl(std::uint64_t seed, int cage = 0) : Scene(20, seed) {
        arenaCage = cage;
        Embody();
        for (PlayerRecord& body : players) {
            // Even ids start inside the ropes, odd ones on the floor in front of the ring, so both
            // sides are peopled from the beginning.
            if (body.id % 2 == 0) Place(body.id, Rnd(*this, 520, 880), Rnd(*this, 215, 345));
            else Place(body.id, Rnd(*this, 100, 1100), Rnd(*this, 460, 590));
        }
    }
    // All chances come from the scene's own random numbers, which is what lets a seed repeat a
    // whole brawl.
    void Disturb(PlayerRecord& body) {
        if (random.OneIn(60)) {
            body.pTX = Rnd(*this, 20, 1180);
            body.pTY = Rnd(*this, 200, 590) - optOffsetY;
            // Cleared so that he sets out for the new target instead of being content where he is.
            body.pSatisfied = 0;
        }
        // Only who is up can be felled, so a fall is never restarted halfway and falls counts real
        // ones.
        if (!random.OneIn(100) || !IsUp(body)) return;
        body.pHP = 0;
        body.pStagger = body.pX + Rnd(*this, -250, 250);
        falls += 1;
    }
    void Watch(const PlayerRecord& body) {
        int& down = framesDown[body.id];
        // Counts the frames since he was last up, so the fall and the getting up are included, not
        // just the lying.
        down = IsUp(body) ? 0 : down + 1;
        longest = std::max(longest, down);
        if (trouble.empty()) trouble = Misplaced(*this, body);
    }
    // Everybody is disturbed first, then one cycle moves them all, then all are judged. It stops
    // at the first trouble, so the state that caused it is kept, and it returns the brawl so that
    // Ending can be chained.
    Brawl& Run(int frames) {
        for (int frame = 0; frame < frames && trouble.empty(); ++frame) {
            for (PlayerRecord& body : players) Disturb(body);
            PlayerCycle(*this, CycleFor::Frame);
            for (const PlayerRecord& body : players) Watch(body);
        }
        return *this;
    }
    std::string Ending() const {
        std::string all;
        for (const PlayerRecord& body : players) all += std::to_string(body.pX) + " " + std::to_string(body.pY) + " " + std::to_string(body.pAnim) + " " + std::to_string(body.pHealth) + "\n";
        return all;
    }
};

/// Where somebody is felled, and on which side of the ropes he comes to lie.
namespace Lands { enum Where { Anywhere, InRing, Outside }; }
struct Spot {
    const char* where;
    double x, y;  ///< from the middle of the ring
    int height, platform, anim;
    double push;
    int cage;
    Lands::Where lands;
};
// On aprons and on the front post he may tumble to either side, hence Anywhere. Off the cage the
// side he hung on decides. The height is taken off pY after he is placed, so his ground stays
// below him.
const Spot spots[] = {
    {"in the ring", 0, 20, 0, 0, Anim::Stance, 60, 0, Lands::InRing},
    {"by the left rope", -190, 20, 0, 0, Anim::Stance, -150, 0, Lands::InRing},
    {"by the right rope", 190, 20, 0, 0, Anim::Stance, 150, 0, Lands::InRing},
    {"by the back rope", 50, -58, 0, 0, Anim::Stance, -30, 0, Lands::InRing},
    {"by the front rope", 50, 78, 0, 0, Anim::Stance, 30, 0, Lands::InRing},
    {"on the left apron", -243, 20, 0, Platform::LeftApron, Anim::Stance, -50, 0, Lands::Anywhere},
    {"on the right apron", 243, 20, 0, Platform::RightApron, Anim::Stance, 50, 0, Lands::Anywhere},
    {"on the back apron", 0, -75, 0, Platform::BackApron, Anim::Stance, 50, 0, Lands::Anywhere},
    {"on the front apron", 0, 95, 0, Platform::FrontApron, Anim::Stance, 50, 0, Lands::Anywhere},
    {"on the floor before the ring", 0, 200, 0, 0, Anim::Stance, 50, 0, Lands::Outside},
    {"on the floor beside the ring", -360, 30, 0, 0, Anim::Stance, 50, 0, Lands::Outside},
    {"off a back post into the ring", -215, -60, 70, Platform::BackLeftPost, Anim::Perched, 200, 0, Lands::InRing},
    {"off a front post", 250, 80, 65, Platform::FrontRightPost, Anim::Perched, -200, 0, Lands::Anywhere},
    {"off the cage, inside", -243, 20, 30, Platform::CageLeftInside, Anim::ClimbCage, 50, 1, Lands::InRing},
    {"off the cage, outside", -280, 20, 60, Platform::CageLeftOutside, Anim::ClimbCage, 50, 1, Lands::Outside},
    {"off the front of the cage, outside", 0, 175, 100, Platform::CageFrontOutside, Anim::ClimbCage, 50, 1, Lands::Outside},
};

}  // namespace

TEST(Falls, FromEverywhereEndOnTheFloorAndOnHisFeetAgain) {
    // Sixteen spots with forty seeds make 640 falls.
    for (const Spot& spot : spots)
        for (int seed = 1; seed <= 40; ++seed) {
            SCOPED_TRACE(testing::Message() << spot.where << ", seed " << seed);
            Scene game(1, static_cast<std::uint64_t>(seed));
            game.Embody();
            game.arenaCage = spot.cage;
            PlayerRecord& body = game.Place(1, game.ringX + spot.x, game.ringY + spot.y);
            body.pY -= spot.height;
            body.pPlatform = spot.platform;
            ChangeAnim(body, spot.anim);
            body.pStagger = body.pX + spot.push;
            body.pHP = 0;
            bool fell = false, down = false;
            int frames = 0;
            // He is still up when the loop starts, so being up ends it only once he has been down.
            // The flags below keep what was seen in passing, as no single frame shows both the
            // fall and the landing.
            for (; frames < 2500 && !(down && IsUp(body)); ++frames) {
                body.pSatisfied = 10;  // he stays where he gets up
                PlayerCycle(game, CycleFor::Frame);
                fell |= Range(50, 89).Has(body.pAnim);
                down |= IsDown(body) || body.pAnim == Anim::FallOut;
                // Checked in each frame, and the first misplacement ends the whole test.
                ASSERT_EQ(Misplaced(game, body), "");
            }
            EXPECT_TRUE(fell && down && IsUp(body)) << "still in state " << body.pAnim;
            const bool wrongSide = spot.lands != Lands::Anywhere && InsideRing(game, body) != (spot.lands == Lands::InRing);
            EXPECT_FALSE(wrongSide) << body.pX << " " << body.pY;
        }
}

TEST(Falls, OntoHisHandsLeaveHisHeadBeforeTheOther) {
    constexpr double close = 45, behind = 80, clear = 85;
    // Distances along the line the two share. The victim starts 45 from the other and must end
    // more than 85 away, and the places differ in what is behind him: nothing, the ropes, or a
    // third man.
    const struct { const char* where; double x; bool third; } places[] = {{"in the ring", 0, false}, {"his back to the ropes", -200, false}, {"between two", 0, true}};
    for (const auto& place : places) {
        SCOPED_TRACE(place.where);
        Scene game(3);
        game.Embody();
        const double x = game.ringX + place.x, line = game.ringY + 20;
        PlayerRecord &victim = game.Place(1, x, line), &other = game.Place(2, x + close, line);
        // The third man is 80 behind, but 40 off the line unless he is meant to be in the way.
        game.Place(3, x - behind, line + (place.third ? 0 : 40));
        ChangeAnim(victim, Anim::CollapseOnHands);
        for (int frame = 0; frame < 10; ++frame) PlayerCycle(game, CycleFor::Frame);
        ASSERT_EQ(victim.pAnim, Anim::AllFours);
        EXPECT_GT(other.pX - victim.pX, clear);
        EXPECT_GT(victim.pX, LeftRopeX(game, victim.pY));
        // With somebody behind him the victim may not give ground, so the room has to come from
        // the other man.
        EXPECT_TRUE(!place.third || victim.pX >= x) << "into the man behind him";
    }
}

TEST(Falls, TwentyPeopleGetUpAgainHoweverOftenTheyAreFelled) {
    for (int cage : {0, 1}) {
        Brawl brawl(1, cage);
        brawl.Run(50000);
        EXPECT_EQ(brawl.trouble, "") << (cage ? "in the cage" : "");
        // With twenty people and a chance of one in 100 there is at most one fall in five frames
        // on average, about 10000 in all. A thousand shows that they kept getting up to be felled
        // again.
        EXPECT_GT(brawl.falls, 1000);
        EXPECT_LT(brawl.longest, 5000) << "somebody never gets up";
    }
}

TEST(Falls, TheSameSeedGivesTheSameBrawl) {
    const std::string ending = Brawl(7).Run(2000).Ending();
    // The coordinates are compared as text, so a drift of a millionth of a pixel would show.
    EXPECT_EQ(Brawl(7).Run(2000).Ending(), ending);
    // Another seed must differ, or the comparison above would prove nothing.
    EXPECT_NE(Brawl(8).Run(2000).Ending(), ending);
}
