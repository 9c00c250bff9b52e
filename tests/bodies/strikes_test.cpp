/*
 * Plays strikes frame by frame with the real poses and checks where they aim, whom they hit, how
 * long they last and what the striker does afterwards. Begin starts a strike out of a given
 * animation, Tick advances it by one frame, and Finish ticks until the striker does something
 * else. Limbs have to be rendered before a blow can be judged by them, so Bring and Tick both end
 * in RenderFrame. Several tests run many strikes in one scene and therefore put back positions,
 * animations and health between them.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "arena/prop_kinds.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "moves/moves.h"
#include "moves/strikes/strike.h"
#include "pose_source.h"
#include "scene.h"

namespace {

/// A striker in the middle of the ring; the other stands far away until a test brings him.
struct Striking : testing::Test {
    Scene game;
    // These refer into the scene, which is why game is declared before them.
    PlayerRecord &striker = game.players[1], &victim = game.players[2];
    Striking() {
        // Loaded once for all tests of the fixture, then copied into each scene.
        static const FrameTable poses = LoadPoses();
        // Assigns only the FrameTable part of the scene and leaves the rest as it was built. It
        // has to come before Bring, which renders the bodies.
        static_cast<FrameTable&>(game) = poses;
        game.Embody();
        game.Place(1, 550, 320);
        Bring(900);
    }
    // Puts the victim at x on the striker's line, facing left, and renders everybody, so that the
    // limbs are where the bodies are before the next blow.
    void Bring(double x) {
        game.Place(2, x, 320);
        victim.pDir = -1;
        ShowPose(victim, 1, 1);
        for (PlayerRecord& body : game.players) RenderFrame(game, body);
    }
    // Changes the animation twice, because a strike depends on what it was begun from: a punch out
    // of Groggy returns there and aims less far than one out of the stance.
    void Begin(int attack, int from = Anim::Stance) {
        ChangeAnim(striker, from);
        ChangeAnim(striker, attack);
        striker.pTX = striker.pX + 200;
        striker.pFoc = victim.id;
    }
    // The count goes up after AttackAnims has seen it. A count that AttackAnims sets therefore
    // reads one higher after the tick.
    void Tick() {
        AttackAnims(game, striker);
        RenderFrame(game, striker);
        striker.pAnimTim += 1;
    }
    /// Until he does something else; how many frames it took.
    int Finish() {
        // Keeps a strike that never ends from hanging the test. Finish then returns 200 after 199
        // ticks, which fails the limit of 60 frames; otherwise the result is the number of ticks.
        constexpr int tooLong = 200;
        const int attack = striker.pAnim;
        int frames = 0;
        while (striker.pAnim == attack && ++frames < tooLong) Tick();
        return frames;
    }
};

}  // namespace

TEST_F(Striking, EndsWhereItsStrikeLeavesHim) {
    // Punches and the rear elbow go back to Groggy if they began there, while the kick and the
    // uppercut end in the stance even then.
    const struct { int attack, from, then; } ends[] = {
        {Attack::Punch, Anim::Stance, Anim::Stance},     {Attack::Punch, Anim::Groggy, Anim::Groggy},      {Attack::LowPunch, Anim::Groggy, Anim::Groggy},
        {Attack::Kick, Anim::Groggy, Anim::Stance},      {Attack::RightUppercut, Anim::Groggy, Anim::Stance}, {Attack::RearElbow, Anim::Groggy, Anim::Groggy},
        {Attack::MuleKick, Anim::AllFours, Anim::AllFours}, {Attack::BrogueKick, Anim::Stance, Anim::Stance}, {Attack::SuperKick, Anim::Stance, Anim::Stance},
        {Attack::SwingLong, Anim::Stance, Anim::Stance}, {Attack::Dropkick, Anim::Stance, 69}};
    for (const auto& row : ends) {
        game.Place(1, 550, 320);
        Begin(row.attack, row.from);
        EXPECT_LT(Finish(), 60) << row.attack;
        EXPECT_EQ(striker.pAnim, row.then) << row.attack << " begun from " << row.from;
    }
}

TEST_F(Striking, IsHeldAsLongAsThePlayerWants) {
    striker.pControl = Control::Buttons;
    Begin(Attack::Punch);
    striker.pAttack = 1;
    // With the button down the count simply runs on to 30. The first tick without it jumps to the
    // release, and Tick adds its one.
    for (int i = 0; i < 30; ++i) Tick();
    EXPECT_EQ(striker.pAnimTim, 30);
    striker.pAttack = 0;
    Tick();
    EXPECT_EQ(striker.pAnimTim, released + 1);
    // The aim is set at the release, 20 ahead, as for any punch out of the stance.
    EXPECT_NEAR(striker.pStagger, striker.pX + 20, 1e-9);
}

TEST_F(Striking, IsShownLongEnoughInTheEditor) {
    game.screen = Screen::Editor;
    striker.pControl = Control::Buttons;
    Begin(Attack::Punch);
    striker.pAttack = 1;
    // The button stays down throughout. The ticks that see 0 to 3 let the count run on to 4, and
    // the one that sees 4 releases the punch by itself.
    for (int tick = 0; tick <= 3; ++tick) Tick();
    EXPECT_EQ(striker.pAnimTim, 4);
    Tick();
    EXPECT_EQ(striker.pAnimTim, released + 1);
}

/// A bat reaches as much farther as it is long; who has nothing left in his hand reaches as far as his fists.
TEST_F(Striking, ReachesFartherWithALongThing) {
    constexpr int bat = 13, far = 100;
    // The index 13 is only right as long as the table keeps its order, so a change there stops the
    // test here.
    ASSERT_STREQ(weaponKinds[bat].weapName, "Baseball Bat");
    game.no_weaps = 1;
    game.weapons.SetCount(1);
    game.weapons[1].weapType = bat;
    striker.pSpecial = 1;
    // The victim stands 110 away. With 0, an empty hand, the blow must not cost him health; with
    // 1, the only weapon of the scene, it must.
    for (const int held : {0, 1}) {
        game.Place(1, 550, 320);
        striker.pHolding = held;
        // Ends whatever the blow before did to him, so that both rows meet a man in the same
        // state.
        ChangeAnim(victim, Anim::Stance);
        Bring(550 + far + 10);
        const double before = victim.pHealth;
        Begin(Attack::SwingLong);
        Finish();
        EXPECT_EQ(victim.pHealth < before, held > 0);
    }
}

TEST_F(Striking, AimsByRunAndKnee) {
    striker.pStat[Stat::Agility] = 70;
    // The way is how far ahead of him the strike aims in its first frame. A punch aims 20 ahead
    // from the stance, 5 out of Groggy and 90 after a run-up of 3; the rear elbow aims 3 behind
    // him.
    const struct { int attack, from, runUp; double way; } aims[] = {
        {Attack::Punch, Anim::Stance, 0, 20},   {Attack::Punch, Anim::Groggy, 0, 5},       {Attack::LeftHook, Anim::Groggy, 0, 3}, {Attack::Punch, Anim::Walk, 3, 90},
        {Attack::RearElbow, Anim::Groggy, 0, -3}, {Attack::SuperKick, Anim::Walk, 3, 110}, {Attack::BrogueKick, Anim::Walk, 3, 120}};
    for (const auto& aim : aims) {
        game.Place(1, 550, 320);
        striker.pRunUp = aim.runUp;
        Begin(aim.attack, aim.from);
        // Taken before the frame runs, so a step in that frame cannot distort the way.
        const double x = striker.pX;
        AttackAnims(game, striker);
        EXPECT_NEAR(striker.pStagger - x, aim.way, 1e-9) << aim.attack << " begun from " << aim.from;
    }
}

/// Further down the list it begins at once, further up in the next frame. Who broke out of a lock-up has no choice.
TEST_F(Striking, GoesOverToTheBigAttack) {
    auto& attacks = game.characters[striker.pChar].charAttack;
    attacks[3] = Attack::Clothesline;
    striker.pControl = Control::Buttons;
    Begin(Attack::Punch);
    // Picks the third entry of charAttack, where the clothesline was put. The new attack must show
    // its own pose in this very call, not one frame later.
    striker.pAttack = 3;
    AttackAnims(game, striker);
    EXPECT_EQ(striker.pAnim, Attack::Clothesline);
    EXPECT_EQ(striker.pAnimFrame, 547);
    // pAttack is still 3, but begun from Held the punch stays a punch and is released at once. The
    // count is exactly the release here, since AttackAnims is called without Tick.
    Begin(Attack::Punch, Anim::Held);
    AttackAnims(game, striker);
    EXPECT_EQ(striker.pAnim, Attack::Punch);
    EXPECT_EQ(striker.pAnimTim, released);
}

TEST_F(Striking, HitsOnceAndAMissCostsOnlyWhoLeaps) {
    victim.pHP = 100000;
    victim.pStat[Stat::Skill] = striker.pSpecial = 1;  // nobody parries him
    // The victim is still far away at 900, so both strikes miss. The punch costs nothing, the leap
    // costs 100 health.
    for (const int attack : {int(Attack::Punch), int(Attack::FlyingClothesline)}) {
        const double before = striker.pHealth;
        Begin(attack);
        Finish();
        EXPECT_EQ(striker.pHealth, before - (attack == Attack::Punch ? 0 : 100)) << "a miss of " << attack;
        // The leap carries him off, so he goes back to his place before the next strike.
        game.Place(1, 550, 320);
    }
    Bring(610);
    Begin(Attack::Punch);
    // The loop below stops at the first loss of health or when the punch is over, so a punch that
    // never lands fails the check instead of looping on.
    const double before = victim.pHealth;
    while (victim.pHealth == before && striker.pAnim == Attack::Punch) Tick();
    const double after = victim.pHealth;
    EXPECT_LT(after, before);
    // Plays the rest of the same punch, in which the victim must lose nothing more.
    Finish();
    EXPECT_EQ(victim.pHealth, after);
}

/// Whom his blows reach: each at a man who stands within arm's length, of his own size, a head shorter, or as a giant sees most people.
TEST_F(Striking, EveryStrikeReachesWhoStandsBeforeHim) {
    striker.pSpecial = 1;
    for (const double size : {1.0, 0.88, 0.8}) {
        victim.pScale = size * striker.pScale;
        // Goes through the whole table of strikes, so a new row is tested without being named
        // here.
        for (const StrikeRow* row = FirstStrike(); row != AfterStrikes(); ++row) {
            // Two of these are meant for a man who lies on the ground, so a standing victim proves
            // nothing about them.
            if (row->id == Attack::ChairOnLying || row->id == Attack::LongOnLying || row->id == Attack::Spit) continue;
            const bool behind = row->id == Attack::RearElbow || row->id == Attack::MuleKick;
            game.Place(1, 550, 320);
            striker.pDir = 1;
            // The two strikes to the rear need their own start: the mule kick begins on all fours,
            // the rear elbow out of Groggy.
            Begin(row->id, row->id == Attack::MuleKick ? Anim::AllFours : behind ? Anim::Groggy : Anim::Stance);
            ChangeAnim(victim, Anim::Stance);
            // Some strikes may leave the two holding each other, which would change how the next
            // one begins.
            victim.pGrappler = striker.pGrappling = 0;
            victim.pHealth = 10000;
            Bring(behind ? 505 : 610);
            // Has to follow Bring, which turns the victim to the left. A victim at 505 stands 45
            // behind the striker, one at 610 stands 60 before him.
            victim.pDir = behind ? 1 : -1;
            Finish();
            EXPECT_LT(victim.pHealth, 10000) << row->id << " at size " << size;
            striker.pGrappling = victim.pGrappler = 0;
        }
    }
}

TEST_F(Striking, StandsFirmBeforeWhoIsClose) {
    // How far the hips may jerk back and forth between frames. Hips at 600, 594 and 600 fail, as
    // both steps are longer than 5; 600, 596 and 602 pass, since the step back is only 4.
    constexpr double sways = 5;
    Bring(striker.pX + 40);
    Begin(Attack::Kick);
    std::vector<double> hips;
    while (striker.pAnim == Attack::Kick && hips.size() < 30) {
        Tick();
        hips.push_back(striker.pLimb[Slot::Hips]->x);
    }
    for (std::size_t i = 2; i < hips.size(); ++i) EXPECT_FALSE(hips[i - 1] < hips[i - 2] - sways && hips[i] > hips[i - 1] + sways) << "frame " << i;
}
