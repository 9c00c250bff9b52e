/*
 * Starts from a grapple that has just begun and checks who joins in, who is taken along as a
 * second victim, and how links end. Links are numbers stored at both ends, so the tests look at
 * the holder and at the held. Clearing a link does not by itself change a state: a man left in
 * Held stands up when FreeIfHeldByNobody is called for him. The last test concerns a banned move
 * and the mode it is punished in.
 */
#include <gtest/gtest.h>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "career/career_state.h"
#include "moves/double_teams.h"
#include "moves/grapple_rules.h"
#include "moves/links.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "scene.h"

namespace {

/// He has just caught the second; the third is near them.
struct Caught : Scene {
    PlayerRecord &grappler = players[1], &victim = players[2], &third = players[3];
    // The seed fixes what chance does, so one seed repeats one outcome and many seeds sample it.
    explicit Caught(std::uint64_t seed = 1) : Scene(3, seed) {
        matchTeams = Teams::Individuals;
        Place(1, 600, 320).pDir = 1;
        Place(2, 650, 320).pDir = -1;
        Place(3, 690, 320).pDir = -1;
        for (PlayerRecord& body : players) body.pScale = 100;
        // The link is written at both ends by hand, as no move has run yet to make it.
        grappler.pGrappling = 2;
        victim.pGrappler = 1;
        ChangeAnim(victim, Anim::Stagger);
    }
};

}  // namespace

TEST(DoubleTeams, JoinWhoeverReachesForTheSameMan) {
    Caught game;
    // The answer is the helper's number, or 0 for nobody. Standing near is not enough; the third
    // has to be reaching.
    EXPECT_EQ(FindAssistance(game, game.grappler, game.victim), 0) << "he only stands there";
    ChangeAnim(game.third, Anim::ReachStanding);
    JoinGrapple(game, game.grappler, game.victim);
    EXPECT_EQ(game.grappler.pGrappleAssist, 3);
    EXPECT_EQ(game.victim.pGrappleAssist, 0);
    EXPECT_EQ(game.third.pAnim, Anim::Held);
    EXPECT_EQ(game.third.pFoc, 2);

    game.third.pTeam = game.victim.pTeam;
    // Joining had put him into Held, so he has to reach again; otherwise his state and not his
    // team could explain the 0.
    ChangeAnim(game.third, Anim::ReachStanding);
    EXPECT_EQ(FindAssistance(game, game.grappler, game.victim), 0) << "his victim's partner helps nobody";
}

/// Strength 80 on equal men: about 1.5 in 8 take a second victim along, and nearly all of the giants do.
TEST(DoubleTeams, TakeASecondVictimTheMoreTheStrongerTheyAre) {
    const auto count = [](double strength) {
        int both = 0;
        for (int seed = 1; seed <= 2000; ++seed) {
            // Each seed gets a new scene and so one independent trial, with nothing left over from
            // the trial before.
            Caught game(static_cast<std::uint64_t>(seed));
            game.grappler.pStat[Stat::Strength] = strength;
            both += FindDoubleVictim(game, game.grappler, game.victim) == 3;
        }
        return both;
    };
    // The share is 1.5 / 8, so 375 of 2000 are expected, and 295 to 455 pass. At strength 110 not
    // a single seed may fail.
    EXPECT_NEAR(count(80), 2000 * 1.5 / 8, 80);
    EXPECT_EQ(count(110), 2000);
}

TEST(Links, EndAtBothEndsWhenSomebodyIsTakenOutOfAGrapple) {
    Caught game;
    ChangeAnim(game.grappler, Anim::LockUp);
    ChangeAnim(game.victim, Anim::Held);
    // The third takes the grappler, who is himself holding the victim. The old link has to vanish
    // at both ends while the grappler gains a new holder.
    ExecuteMove(game, game.third, game.grappler, Anim::BodySlam, 0);
    EXPECT_EQ(game.victim.pGrappler, 0);
    EXPECT_EQ(game.grappler.pGrappling, 0);
    EXPECT_EQ(game.grappler.pGrappler, 3);
    FreeIfHeldByNobody(game, game.victim);
    EXPECT_EQ(game.victim.pAnim, Anim::Stance);
}

/// A man who was grabbed while he reached for another would lie there for ever.
TEST(Links, EndWhenTheHolderDoesSomethingElse) {
    Caught game;
    game.grappler.pGrappling = game.victim.id;
    game.victim.pGrappler = game.grappler.id;
    // Both lie on their backs while the links still stand. The call is made for the holder, and it
    // must clear his end and the victim's.
    ChangeAnim(game.victim, Anim::OnBack);
    ChangeAnim(game.grappler, Anim::OnBack);
    FreeIfHeldByNobody(game, game.grappler);
    EXPECT_EQ(game.victim.pGrappler, 0);
    EXPECT_EQ(game.grappler.pGrappling, 0);
}

TEST(BannedMoves, CostAWrestlerOnlyWhereTheyAreBanned) {
    Caught game;
    game.grappler.pAnim = Anim::Piledriver;
    game.matchLegit = 1;
    game.characters[game.grappler.pChar].charFed = 2;
    game.feds[2].fedBannedMove = Anim::Piledriver;
    // The move, the legit match and the ban of fed 2 are already in place, so the mode set below
    // is the one thing that differs between the two calls.
    PunishBannedMove(game, game.grappler, game.victim);
    EXPECT_EQ(game.matchBannedMove, 0) << "an exhibition forbids nothing";
    game.gamMode = Career::Wrestler;
    PunishBannedMove(game, game.grappler, game.victim);
    EXPECT_EQ(game.matchBannedMove, game.grappler.id);
}
