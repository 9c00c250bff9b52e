/*
 * Rehearses grapple moves frame by frame and checks that they end, land and turn as they should. A
 * Rehearsal builds a scene, starts one move in its constructor and then advances with Frame. Play
 * does that in a loop, lets one Turn happen at a chosen tick and returns a text, empty when all
 * went well. The large sweep crosses moves, companies and turns as far as CanHappen allows. The
 * other tests step a Rehearsal by hand or call the rules of reversal, counter and choice on it
 * directly.
 */
#include <gtest/gtest.h>

#include <cmath>
#include <cstdlib>
#include <map>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/pose_table.h"
#include "bodies/player_cycle.h"
#include "moves/grapple_rules.h"
#include "moves/impacts.h"
#include "moves/move_choice.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "pose_source.h"
#include "scene.h"

namespace {

constexpr int lastStandingMove = 381, lastGroundMove = 438;

/// What can happen to a move at any tick, beside nothing. With help on either side nobody turns or counters it.
struct Turn {
    const char* what;
    // A plain function pointer, so the lambdas in the table must not capture anything; they get
    // all they need as arguments.
    void (*happens)(GameState&, PlayerRecord& grappler, PlayerRecord& victim);
    // Set for turns that need exactly two men: CanHappen leaves them out when a third is in the
    // hold.
    bool amongTwo = false;
};
constexpr Turn turns[] = {
    {"nothing happens", [](GameState&, PlayerRecord&, PlayerRecord&) {}},
    {"it is turned back", [](GameState& game, PlayerRecord& grappler, PlayerRecord& victim) {
         const bool kept = victim.pPinner > 0 || victim.pStretched != 0 || Range(401, 403).Has(grappler.pAnim);  // no move that runs backward
         if (!kept) ReverseMove(game, grappler);
     }, true},
    {"it is countered", [](GameState& game, PlayerRecord& grappler, PlayerRecord&) { CounterMove(game, grappler, Anim::SmallPackage, 0); }, true},
    {"it goes wrong", [](GameState& game, PlayerRecord& grappler, PlayerRecord&) { BotchMove(game, grappler); }},
    {"the victim is hit by a third man", [](GameState& game, PlayerRecord&, PlayerRecord& victim) {
         ImpactChecks(game, 0, victim);
         // If the blow has left him in the hold's animation, he is torn out of it here, so the
         // grappler has to cope with a victim who is gone in every case.
         if (victim.pAnim == Anim::Held) ChangeAnim(victim, Anim::Stagger);
     }},
    {"the grappler loses him", [](GameState& game, PlayerRecord& grappler, PlayerRecord&) { ImpactChecks(game, 0, grappler); }},
};

/// Who else is in it, and how they meet.
enum class Company { None, Partner, SecondVictim, Runner, Preview };
constexpr struct { Company company; const char* what; } companies[] = {
    {Company::None, ""}, {Company::Partner, ", with a partner"}, {Company::SecondVictim, ", with a second victim"}, {Company::Runner, ", against a runner"},
    {Company::Preview, ", in the editor's preview"}};

/// A move in the middle of the ring, frame by frame, until all are free.
struct Rehearsal {
    // Must stay the first member: the references below are bound into it. They also make a copy of
    // a Rehearsal useless, since its references would still point into the old scene.
    Scene game;
    PlayerRecord &grappler = game.players[1], &victim = game.players[2];
    std::string fault;

    Rehearsal(int move, const FrameTable& poses, std::uint64_t seed, Company company = Company::None)
        : game(company == Company::Partner || company == Company::SecondVictim ? 3 : 2, seed) {
        // Replaces only the table part of the scene, so the caller can load the poses once and
        // hand them to every rehearsal.
        static_cast<FrameTable&>(game) = poses;
        game.optLength = 3;
        game.Embody();
        game.Place(1, game.ringX - 25, 300);
        game.Place(2, game.ringX + 25, 300);
        victim.pDir = -1;
        // Gives everybody a real move in each slot, so that a choice made from a hold in
        // mid-rehearsal leads to a known one.
        for (CharacterRecord& person : game.characters) {
            for (int& own : person.charMove.values) own = Anim::Spear;
            for (auto& end : person.charGroundMove.values)
                for (int& own : end.values) own = Anim::Slingshot;
        }
        if (company == Company::Preview) game.screen = Screen::Editor;
        if (company == Company::Runner) victim.pRunUp = 3;
        ChangeAnim(grappler, Anim::LockUp);
        ExecuteMove(game, grappler, victim, move, 0);
        if (game.players.Count() < 3) return;
        // The third man stands behind the grappler, already held, and is entered as assistant of
        // one side: the grappler's when he is a partner, the victim's when he is a second victim.
        game.Place(3, game.ringX - 45, 300);
        ChangeAnim(game.players[3], Anim::Held);
        (company == Company::Partner ? grappler : victim).pGrappleAssist = 3;
    }
    // True while somebody still has a link to another, or is in an animation of 200 or more, or in
    // Held. Links alone would not do: a man can be let go and still be in the animation of the
    // move.
    bool Together() {
        for (const PlayerRecord& body : game.players)
            if (body.pGrappling + body.pGrappler + body.pGrappleAssist > 0 || body.pAnim >= 200 || body.pAnim == Anim::Held) return true;
        return false;
    }

    // For the message of a failure: a man in animation 300 who holds slot 2 reads "300 holds 2, ".
    std::string States() const {
        std::string states;
        for (const PlayerRecord& body : game.players) states += std::to_string(body.pAnim) + (body.pGrappling > 0 ? " holds " + std::to_string(body.pGrappling) : "") + ", ";
        return states;
    }

    void Frame() {
        constexpr double leap = 130;
        std::vector<double> before;
        // Ids begin at 1 and the vector at 0, hence the id - 1 below.
        for (const PlayerRecord& body : game.players) before.push_back(body.pX);
        PlayerCycle(game, CycleFor::Frame);
        for (const PlayerRecord& body : game.players) {
            // Written as "not within" instead of "greater", because a position that is no number
            // fails every comparison and so is reported, too.
            if (!(std::abs(body.pX - before[body.id - 1]) <= leap)) fault = "a body leaps";
            if (body.pTransition < 0) fault = "a tween below 0";
        }
    }
    /// Holds and pins end when the referee wants it.
    void BreakUp() {
        // Pushes the clocks of a hold or pin close to their end instead of cutting the links, so
        // the move's own way out is what gets tested. The max keeps a clock that is already past
        // 9990 from being set back in each frame, which would hold it there for ever.
        for (PlayerRecord* body : {&grappler, &victim}) {
            if (body->pStretched != 0) body->pStretchTim = 10001;
            if (body->pPinning > 0) body->pAnimTim = std::max(body->pAnimTim, 9990);
        }
    }
    // Plays until all are apart, a fault turns up or 400 frames have gone by. After frame 90 holds
    // and pins are urged to end, so a long hold is not taken for one that never ends.
    std::string Play(int tick, const Turn& turn) {
        constexpr int longEnough = 90, tooLong = 400;
        for (int frame = 0; frame < tooLong && Together() && fault.empty(); ++frame) {
            // Happens once, before the frame of that number, and only if the grappler still has
            // his man; a move that is over by then is simply played to its end.
            if (frame == tick && grappler.pGrappling > 0) turn.happens(game, grappler, victim);
            if (frame > longEnough) BreakUp();
            Frame();
        }
        // A fault found on the way goes before the complaint that the men are still together.
        return fault.empty() && Together() ? "it never ends: " + States() : fault;
    }
};

}  // namespace

/// Nobody helps on the ground, nor turns a move that two do together; in the preview nothing happens, nobody chooses from a hold and blows go on.
bool CanHappen(int move, Company company, const Turn& turn) {
    const bool onGround = move > lastStandingMove, chooses = (onGround && move < Anim::Sharpshooter) || move == Anim::GrabLegs;
    const bool strikes = move == Anim::MountedPunches || move == Anim::GroinStomp || move == Anim::GroinKick || move == 438;
    // Compares addresses: only the first entry of the table, where nothing happens, is meant. So
    // the turn must be passed as a reference into the table, never as a copy.
    if (company == Company::Preview) return &turn == turns && !chooses && move != 437 && !strikes;
    const bool three = company == Company::Partner || company == Company::SecondVictim;
    return !three || (!onGround && !turn.amongTwo);
}

/// Whoever writes a move needs no test for it: all are rehearsed here, each in other ticks. RINGCRAFT_EVERY_TICK=1 takes every tick, the number of a move those of that one.
TEST(Moves, LetEverybodyGoWhateverHappensToThem) {
    constexpr int lastTick = 60, sample = 31;
    const char* wish = std::getenv("RINGCRAFT_EVERY_TICK");
    const bool all = wish != nullptr;
    // A text without a number gives 0, and a number below the first move selects none, so both run
    // all the moves.
    const int only = all ? std::atoi(wish) : 0;
    const FrameTable poses = LoadPoses();
    int samples = 0;
    for (int move = Anim::IrishWhip; move <= lastGroundMove; ++move) {
        // Leaves out the numbers between the standing moves and DragUpByHead, except 401 to 403.
        if (move > lastStandingMove && !Range(401, 403).Has(move) && move < Anim::DragUpByHead) continue;
        if (only >= Anim::IrishWhip && move != only) continue;
        for (const auto& [company, with] : companies)
            for (const Turn& turn : turns) {
                if (!CanHappen(move, company, turn)) continue;
                const int step = all ? 1 : sample;
                // Successive rehearsals start at ticks 7, 14, 21, 28, 4 and so on. As 7 and 31
                // have no common factor, 31 in a row start at 31 different ticks. A start at 4
                // also takes 35; a start at 30 has no second tick, as 61 is past the last.
                for (int tick = all ? 0 : ++samples * 7 % step; tick <= lastTick; tick += step) {
                    // The seed depends on move and tick alone, so a failure can be repeated
                    // without the rehearsals before it.
                    const std::string fault = Rehearsal(move, poses, static_cast<std::uint64_t>(move + tick), company).Play(tick, turn);
                    EXPECT_EQ(fault, "") << "move " << move << with << ", tick " << tick << ": " << turn.what;
                }
            }
    }
}

TEST(Moves, HaveTheVictimOnTheMatWhenTheBlowIsHeard) {
    constexpr double lying = 35;  // hips over the floor line
    const FrameTable poses = LoadPoses();
    for (int move : {Anim::BodySlam, Anim::Suplex, Anim::PressSlam, Anim::BackBodyDrop, Anim::SideSlam, Anim::ArmDrag}) {
        Rehearsal thrown(move, poses, 1);
        thrown.grappler.pSpecial = thrown.victim.pSpecial = 1000;  // nobody turns or spoils it
        const double health = thrown.victim.pHealth;
        // Stops right after the first frame that changes his health, so the height below is
        // measured at the moment of the blow.
        for (int frame = 0; frame < 60 && thrown.victim.pHealth == health; ++frame) thrown.Frame();
        EXPECT_LT(thrown.victim.pHealth, health) << "move " << move;
        // Y grows downward, so this is how far the hips are above his floor line.
        EXPECT_LT(thrown.victim.pY - thrown.victim.pLimb[Slot::Hips]->y, lying) << "move " << move;
    }
}

TEST(Moves, SwingBothRoundInATornadoDDT) {
    constexpr double furthest = 60;  // px in a frame
    Rehearsal tornado(Anim::TornadoDDT, LoadPoses(), 1);
    tornado.grappler.pSpecial = tornado.victim.pSpecial = 1000;  // nobody turns or spoils it
    const int facing = tornado.grappler.pDir;
    std::map<std::pair<int, int>, double> before;
    for (int frame = 0; frame < 20; ++frame) {
        tornado.Frame();
        for (const PlayerRecord& body : tornado.game.players)
            for (int limb = Slot::Hips; limb <= Slot::LeftFoot; ++limb) {
                // The first time, try_emplace stores x itself and the comparison passes; from then
                // on it returns the place in the frame before.
                const double x = body.pLimb[limb]->x, was = before.try_emplace({body.id, limb}, x).first->second;
                EXPECT_NEAR(x, was, furthest) << "body " << body.id << ", limb " << limb << ", frame " << frame;
                before[{body.id, limb}] = x;
            }
    }
    EXPECT_EQ(tornado.grappler.pDir, -facing);
}

TEST(Moves, RunBackToTheLockUpWhenTheVictimTurnsThem) {
    Rehearsal slam(Anim::BodySlam, LoadPoses(), 1);
    slam.grappler.pSpecial = slam.victim.pSpecial = 1000;  // only what the test does happens
    for (int frame = 0; frame < 10; ++frame) slam.Frame();
    ReverseMove(slam.game, slam.grappler);
    // Read after the reversal, so that only the one frame below lies between the two ticks.
    const int tick = slam.grappler.pAnimTim;
    slam.Frame();
    EXPECT_EQ(slam.grappler.pAnimTim, tick - 1) << "a tick back in each frame";
    for (int frame = 0; frame < 20 && slam.victim.pGrappling == 0; ++frame) slam.Frame();
    EXPECT_EQ(slam.victim.pGrappling, slam.grappler.id);
    EXPECT_EQ(slam.grappler.pAnim, Anim::Held);
}

TEST(GrappleRules, SpareWhoIsInHisSpecial) {
    Rehearsal slam(Anim::BodySlam, LoadPoses(), 1);
    slam.grappler.pSpecial = 1000;
    // No frame is played between the tries, so a single success out of 500 would still show in the
    // hold or in pReverse afterwards.
    for (int i = 0; i < 500; ++i) {
        RiskReversal(slam.game, slam.grappler, 3);
        RiskCounter(slam.game, slam.grappler, 5, Anim::SmallPackage, 0);
        BreakMove(slam.game, slam.grappler, Stat::Skill, 3);
    }
    EXPECT_EQ(slam.grappler.pGrappling, slam.victim.id);
    EXPECT_EQ(slam.victim.pReverse, 0);
}

/// Skill 80 on both sides, equal size: 6 reversals, and 2 counters with risk 1, in so many tries.
TEST(GrappleRules, GiveEqualMenTheirChances) {
    int reversals = 0, counters = 0;
    constexpr int tries = 20000;
    Rehearsal slam(Anim::BodySlam, LoadPoses(), 7);
    for (int i = 0; i < tries; ++i) {
        // Starts the hold anew before each try, so that a reversal or counter that succeeded does
        // not count again or spoil the next one.
        ExecuteMove(slam.game, slam.grappler, slam.victim, Anim::BodySlam, 5);
        RiskReversal(slam.game, slam.grappler, 1);
        reversals += slam.victim.pReverse;
        ExecuteMove(slam.game, slam.grappler, slam.victim, Anim::BodySlam, 5);
        RiskCounter(slam.game, slam.grappler, 1, Anim::SmallPackage, 0);
        counters += slam.victim.pGrappling == slam.grappler.id;
    }
    // 20000 tries at 6 in 150 give 800 reversals, and at 2 in 140 about 286 counters. The margins
    // leave room for chance.
    EXPECT_NEAR(reversals, tries * 6.0 / 150, 120);
    EXPECT_NEAR(counters, tries * 2.0 / 140, 80);
}

/// In the lock-up a button has four moves, the grab alone parts them and the grab with the stick whips.
TEST(MoveChoice, FollowsButtonsAndStick) {
    struct Held { const char* what; int grapple, attack, run, pickUp; double up, down, side; int taunt, move; };
    // Slot n of his moves is filled with 1000 + n, so the animation he ends in tells which slot
    // was chosen.
    constexpr int slot = 1000, parts = Anim::Stagger;
    // Each button has four slots in the order no direction, side, up, down. Run begins after 4, so
    // run with up is 4 + 3 = 7; pick up begins after 8, so with down it is 8 + 4 = 12. Up and down
    // together count as down.
    constexpr Held cases[] = {
        {"grab", 1, 0, 0, 0, 0, 0, 0, 0, parts},          {"grab, side", 1, 0, 0, 0, 0, 0, 1, 0, Anim::IrishWhip},
        {"attack", 0, 1, 0, 0, 0, 0, 0, 0, slot + 1},     {"attack, side", 0, 1, 0, 0, 0, 0, 1, 0, slot + 2},
        {"attack, up", 0, 1, 0, 0, 1, 0, 0, 0, slot + 3}, {"attack, up and down", 0, 1, 0, 0, 1, 1, 0, 0, slot + 4},
        {"run, up", 0, 0, 1, 0, 1, 0, 0, 0, slot + 7},    {"pick up, down", 0, 0, 0, 1, 0, 1, 0, 0, slot + 12},
        {"attack, taunt", 0, 1, 0, 0, 0, 0, 0, 1, slot + 15}};
    for (const Held& held : cases) {
        // An empty pose table will do, since no frame is played: TriggerMoves is called once and
        // the result read at once.
        Rehearsal tie(Anim::LockUp, FrameTable(), 1);
        tie.game.gamTutorial = 1;  // the held man does not hit first
        for (int n = 1; n <= 16; ++n) tie.game.characters[tie.grappler.pChar].charMove[n] = slot + n;
        PadRecord& pad = tie.game.pads[tie.grappler.pGamepad];
        tie.grappler.pControl = Control::Buttons;
        tie.grappler.pAnimTim = 5;
        tie.grappler.pGrapple = held.grapple, tie.grappler.pAttack = held.attack, tie.grappler.pRun = held.run, tie.grappler.pPickUp = held.pickUp;
        pad.padUp = held.up, pad.padDown = held.down, pad.padLeft = held.side, pad.padTaunt = held.taunt;
        TriggerMoves(tie.game, tie.grappler, tie.victim);
        EXPECT_EQ(tie.grappler.pAnim, held.move) << held.what;
    }
}
