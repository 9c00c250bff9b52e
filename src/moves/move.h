#pragma once
#include <optional>
#include <span>

#include "core/sounds.h"
#include "moves/move_body.h"
#include "moves/move_impacts.h"

constexpr int Forward = 1, Backward = -1;

/// How a move passes its victim on to another: `step` px ahead, and turned.
enum class Turn { Keep, Round, LikeVictim, Steer };
struct HandOver { int from; Turn turn; int to, tick, step = 0; };

/// What wrenches and what rests in a hold.
struct PosePair { int grappler, victim; };
struct HoldPoses { PosePair wrench, rest; };

/// One frame of a move: `t` is its tick, `g` the grappler, `v` his victim. Each word does something in this frame alone.
/// When somebody has freed the victim, `v` is a stand-in beside the grappler; the move plays on and need not ask.
class Move {
public:
    using enum Limbs::Set;
    Move(GameState&, PlayerRecord& grappler);

    // ---- When ----
    bool During(int first, int last) const { return t >= first && t <= last; }
    bool From(int first) const { return t >= first; }
    bool UpTo(int last) const { return t <= last; }
    template <class... Ticks> bool At(Ticks... ticks) const { return ((t == ticks) || ...); }
    template <class... Moves> bool Is(Moves... moves) const { return ((anim == moves) || ...); }
    bool Reversing() const { return v->pReverse > 0; }  ///< the victim turns the move back
    bool RanIn() const { return v->pRunUp > 0; }
    bool Holding() const { return victim > 0 && g->pGrappling == victim; }
    bool Helped() const { return g->pGrappleAssist > 0; }  ///< a partner throws with him
    bool Chance(int times, int outOf);  ///< in this frame, while he holds the victim

    /// Not on the way back, which passes every tick.
    void JumpTo(int tick) { if (!Reversing()) t = g->pAnimTim = tick; }
    void StartAt(int tick) { if (t < tick) JumpTo(tick); }
    void RunInAt(int tick) { if (RanIn()) StartAt(tick); }
    void Loop(int first, int last);  ///< over and over, until something ends it

    // ---- Both bodies ----
    Move& Poses(int grappler, int victim);
    Move& Tween(int frames) { return Tween(frames, frames); }
    Move& Tween(int grappler, int victim);
    Move& Countdown(int last) { return Tween(last + 1 - t); }  ///< the poses are reached at tick `last`
    Move& FaceToFace();        ///< the victim turns
    Move& SameWay();
    Move& GrapplerFaces();     ///< the grappler turns
    Move& GrapplerSameWay();
    Move& Place(double px) { return Place(px, v->pTransition); }  ///< the victim, before the grappler
    Move& Place(double px, int frames);
    Move& Approach(double px) { return Approach(px, g->pTransition); }  ///< the grappler, before the victim
    Move& Approach(double px, int frames);
    Move& OneLine();           ///< both stand equally near
    Move& VictimLine();        ///< the grappler comes to the victim's depth
    Move& VictimOver();        ///< the victim is drawn before the grappler
    Move& VictimUnder();
    double Lift(double share) const;  ///< a large man lifts a small one higher
    /// A partner copies the grappler by himself. In the double suplexes he has poses of his own, so far before the grappler.
    Move& Partner(int pose, double px);
    void PartnerFalls(int state);  ///< with the grappler, and helps no longer

    // ---- Chances and what comes of them ----
    Move& Reversal(int risk);
    Move& Botch(int stat, int risk);
    Move& Counter(int risk, int move, int tick);
    Move& RearCounters();
    Move& BackMoves();
    Move& BuriedHeadCounters();
    Move& LowHeadMoves();
    Move& LeapCounters(int dir);
    Move& Steer(int way);  ///< +1 toward where he wants to throw, -1 his back to it
    Move& ThrowOut(int way, int fall);
    Move& Smash(Limbs::Set limb, int landing);
    Move& Impact(int style, int level, int weapon);
    Move& Chain(int hold, int tick, int chance);

    /// Puts a hold on: stretched -1 wrenches first, 1 rests; then the states in which it ends.
    Move& Apply(int stretched, int grapplerEnds, int victimEnds);
    Move& Hold(double travel, int power, int tapper, HoldPoses);
    Move& Escape(int risk);  ///< out of blows on the ground, which are no hold: he gets away, or is let go
    /// Asks for a pin and keeps it. False when they must part: nobody is pinned, or it is over.
    bool Pin(int grapplerEnds, int victimEnds, bool guaranteed = false);

    void GoOnAs(int move, int tick);  ///< unless a counter or a botch has taken this one
    void GoOnAs(std::span<const HandOver>);
    void Release();

    GameState& game;
    const int victim, anim, cameFrom;  ///< his slot, this move, the state before it
    int t;
    MoveBody g;

private:
    std::optional<PlayerRecord> nobody;
    PlayerRecord& StandIn(const PlayerRecord& grappler);

public:
    MoveBody v;
};
