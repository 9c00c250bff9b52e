/*
 * Lets a crowd fight at random in the ring and around it until enough blows have fallen, and looks
 * for states that nobody should be stuck in. PlayUntil drives it: in each frame bodies may start a
 * blow, the scene and its items move on, and then FaultOf judges everybody. The first fault ends
 * the run as a sentence saying who, where and in what state, while an empty string means that none
 * was found.
 */
#include <gtest/gtest.h>

#include <cmath>
#include <cstdlib>

#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/helpers.h"
#include "pose_source.h"
#include "walkabout.h"

namespace {

/// Twenty people who hit, kick, grab, stomp and dive at whoever is near.
struct Brawl : Walkabout {
    int blows = 0;
    // One entry per body, indexed by his id from 1 to 20; entry 0 stays unused.
    std::vector<int> same = std::vector<int>(21), unheld = std::vector<int>(21), outside = std::vector<int>(21), before = std::vector<int>(21);

    Brawl(int cage, std::uint64_t seed) : Walkabout(seed) {
        // Static, so the poses are loaded once and copied into the table of each further Brawl.
        static const FrameTable poses = LoadPoses();
        static_cast<FrameTable&>(*this) = poses;
        arenaCage = cage;
        Embody();
        for (PlayerRecord& body : players) {
            // With a team of his own, everybody is an opponent of everybody else.
            body.pTeam = body.id;
            body.pScale = 80 + 2 * body.id;
            CharacterRecord& person = characters[body.pChar];
            for (int& attack : person.charAttack.values) attack = 1001 + random.Below(18);
            for (int& crush : person.charCrush.values) crush = 1201 + random.Below(14);
            for (int& move : person.charMove.values) move = 211 + random.Below(170);
            // Written after the loops, which would overwrite it. Over twenty ids the remainders
            // cover 1302 to 1306 and 1301 to 1316 completely, so each of these moves belongs to
            // somebody.
            person.charAttack[5] = 1302 + body.id % 5;
            person.charCrush[5] = 1301 + body.id % 16;
        }
        Furnish();
    }
    void Furnish() {
        gotim = 1;
        no_items = 0;
        for (int type = 1; type <= itemKinds.last; ++type) AddItem(*this, type, 100 + 70 * type, type % 2 == 0 ? ringY + 20 : ringY + 240);
    }
    int AnyBlow() {
        // A range is drawn first and then a number within it, ends included. The range from 1201
        // to 1214 stands here twice and so comes up twice as often as any other.
        constexpr Range blows[] = {{1001, 1020}, {1101, 1119}, {1190, 1194}, {1201, 1214}, {1201, 1214}, {200, 200}, {400, 400}};
        const Range range = blows[random.Below(static_cast<int>(std::size(blows)))];
        return range.first + random.Below(range.last - range.first + 1);
    }
    void DiveFromPost(PlayerRecord& body) {
        const int post = 1 + random.Below(4);
        Place(body.id, ringDimX[post], ringDimY[post]).pY -= 70;
        // Relies on the four posts being numbered in a row, in the same order as the corners in
        // ringDimX and ringDimY.
        body.pPlatform = Platform::BackRightPost + post - 1;
        body.pPlatformZ = ringDimY[post];
        ChangeAnim(body, Anim::Perched);
        ChangeAnim(body, Anim::Dive);
    }
    void Fight(PlayerRecord& body) {
        const bool free = (body.pAnim == Anim::Stance || body.pAnim == Anim::Walk) && body.pPlatform == Platform::Floor && body.pGrappler + body.pGrappling == 0;
        if (!free || !random.OneIn(20)) return;
        body.pFoc = 1 + random.Below(20);
        // Whoever happens to pick himself strikes with nobody in focus.
        if (body.pFoc == body.id) body.pFoc = 0;
        ++blows;
        if (random.OneIn(8)) DiveFromPost(body);
        else ChangeAnim(body, AnyBlow());
    }
    // A grip counts only if both sides agree on it: he names his grappler, and that one names him.
    // Somebody assisting in the hold is enough as well.
    bool IsHeld(const PlayerRecord& body) {
        for (const PlayerRecord& other : players)
            if ((body.pGrappler == other.id && other.pGrappling == body.id) || other.pGrappleAssist == body.id) return true;
        return false;
    }
    // Must run once per frame for each body, since it counts frames in a row. Being unheld for two
    // frames or outside for ten is tolerated, so that a short passage between states is no fault.
    std::string FaultOf(const PlayerRecord& body) {
        constexpr int minute = 1800;
        const auto slot = static_cast<std::size_t>(body.id);
        same[slot] = body.pAnim == before[slot] ? same[slot] + 1 : 0;

        before[slot] = body.pAnim;
        unheld[slot] = body.pAnim == Anim::Held && !IsHeld(body) ? unheld[slot] + 1 : 0;
        // One test covers all six values, because an infinity or a NaN among them leaves the sum
        // without a finite value.
        if (!std::isfinite(body.pX + body.pY + body.pGround + body.pHealth + body.pHeat + body.pHP)) return "has a number that is none";
        const bool inside = body.pX >= 0 && body.pX <= arenaWidth && body.pGround >= 0 && body.pGround <= arenaHeight;
        outside[slot] = inside || body.pAnim == Anim::Held ? 0 : outside[slot] + 1;  // he may be carried over its edge
        if (outside[slot] > 10) return "has left the hall";
        if (unheld[slot] > 2) return "is held by nobody";
        return body.pAnim != Anim::Stance && same[slot] > minute ? "is in one state for a minute" : "";
    }
    std::string PlayUntil(int enough) {
        while (blows < enough) {
            for (PlayerRecord& body : players) {
                // Topped up in each frame, so that exhaustion doesn't end the fighting before
                // enough blows have fallen.
                body.pHealth = std::max(body.pHealth, 2000.0);
                Fight(body);
            }
            for (PadRecord& pad : pads) pad.padButtonA = random.OneIn(8);  // in a lock-up he must choose
            Play(1);
            ItemCycle(*this);
            for (const PlayerRecord& body : players)
                if (const std::string fault = FaultOf(body); !fault.empty())
                    return "after " + std::to_string(blows) + " blows " + std::to_string(body.id) + " " + fault + ", in state " + std::to_string(body.pAnim) + " after " + std::to_string(body.pOldAnim) +
                               " at " + std::to_string(Whole(body.pX)) + " " + std::to_string(Whole(body.pY)) + " on " + std::to_string(body.pPlatform) + ", held by " + std::to_string(body.pGrappler) +
                               " in " + std::to_string(players[body.pGrappler].pAnim);
        }
        return "";
    }
};

}  // namespace

/// BLOWS=10000 in the environment plays on for longer.
TEST(Brawl, LeavesNobodyHeldByNobodyStuckOrOutsideTheHall) {
    const char* wanted = std::getenv("BLOWS");
    // The number is shared between the two runs, with and without a cage: BLOWS=10000 gives each
    // 5000, against 2000 by default.
    const int enough = wanted ? std::atoi(wanted) / 2 : 2000;
    for (int cage : {0, 1}) EXPECT_EQ(Brawl(cage, 7).PlayUntil(enough), "") << "cage " << cage;
}
