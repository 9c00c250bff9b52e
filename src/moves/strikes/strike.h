#pragma once
#include "bodies/anim.h"
#include "moves/move_body.h"

/// Blows at people who stand, by name, with the numbers that people's lists of attacks hold.
namespace Attack {
enum : int {
    Punch = 1001, Kick, HeavyPunch, Slap, LeftJab, RightJab, Chop, HighKick, SideKick, LowPunch, LeftHook, RearKick, RightUppercut, LeftUppercut,
    LeftHammer, RightHammer, RightPalm, LeftPalm,
    RearElbow, MuleKick,  ///< from the knees, at somebody behind him
    Dropkick = 1101, DoubleAxeHandle, BrogueKick, SpinningPunch, Clothesline, FlyingClothesline, ShoulderBlock, SpinningHeelKick, SuperKick,
    FlyingKick, BigBoot, Spear, Headbutt, HighKnee, PalmStrike, Shove, Spit, FrontDropkick, SupermanPunch,
    SwingChair = 1190, ThrustChair, ChairOnLying, SwingLong, LongOnLying  ///< with a thing in the hands
};
}  // namespace Attack

/// From this tick on a strike is under way; before it he winds up.
constexpr int released = 100;

class StrikeTick;

/// Where a blow goes: a limb of the striker, or px and body heights above his feet or the floor under him.
struct BlowHeight {
    enum From { Limb, Feet, Floor } from = Feet;
    int limb = 0;
    double px = 0, bodies = 0;
};

enum class Kneel {
    Rises,      ///< begun on one knee, he stands up into the blow
    WhileCocked,  ///< he rises as he lets go
    Returns,    ///< he lunges and goes back to his knee
    Stays
};

/// All in which one strike differs from another. What is left out does not happen.
struct StrikeRow {
    int id = 0;
    struct { int pose = 0, tween = 0, soonest = 0, travel = 0; } windUp{};  ///< held until he lets go, after tick `soonest`
    int startsAt = 0;                                      ///< without a wind-up he begins at this tick
    int ease = 0;                                          ///< the part of the way that he closes each tick
    struct { int from = 0, pose = 0, tween = 0; } poses[7]{};  ///< each holds until the next begins; tween 0 reaches it by then
    struct { int tick = 0, pose = 0, state = Anim::Stance; } end{};  ///< pose 0 keeps the last one
    struct { int first = 0, last = 0, range = 0; BlowHeight at{}; int pain = 0, weapon = 0, way = 1, farther = 0; } blow{};  ///< the reach grows each tick
    double swing = 0.25;
    struct { int tick = 0; double loud = 0, random = 0; } step{};
    struct { int from = 0, px[11]{}; } lift{};               ///< tick by tick
    struct { int tick = 0, way = 0, slides = 0; } lands{};     ///< after a miss he may fall, so many px on
    Kneel kneel = Kneel::Rises;
    struct { int limb = 0; bool back = false, onKnee = false; int first = 0, last = 9999; } lean{};  ///< down to a smaller man; `back` from a larger one too
    struct { int first = 0, last = 0; } nearArm{};           ///< drawn before both bodies
    bool farSideBehind = false;
    struct { int first = 0, last = 0; Limbs::Set limbs = Limbs::Nothing; int pose = 0; } snaps[3]{};  ///< limbs that take a pose at once
    void (*own)(StrikeTick&) = nullptr;                      ///< what no other strike does
};

/// One frame of a strike.
class StrikeTick {
public:
    StrikeTick(GameState&, PlayerRecord&, const StrikeRow&);
    void Run();

    bool During(int first, int last) const { return t >= first && t <= last; }
    template <class... Ticks> bool At(Ticks... ticks) const { return ((t == ticks) || ...); }
    bool WindsUp() const { return strike.startsAt == 0 && t < released; }
    bool Runs() const { return me->pRunUp > 0; }
    bool GoesOn() const { return me->pAnim == strike.id; }  ///< nobody has stopped him
    double Below(double most) const;                        ///< a chance volume
    void JumpTo(int tick);
    void Aim(double travel);                                ///< faces his target, sets out and arms the blow
    void Hit(int range);

    GameState& game;
    const StrikeRow& strike;
    const int cameFrom;
    int t;
    MoveBody me;

private:
    void CockIt();
    void ShowPose();
    void Raise();
    void Strikes();
    void Hear();
    void Land();
    void Draw();
    void Lean();
    void MakeRoom();
    void Travel();
    void End();
    double Height() const;
    bool HoldsKneel() const;
};

const StrikeRow* FirstStrike();  ///< the table, in ascending order
const StrikeRow* AfterStrikes();
