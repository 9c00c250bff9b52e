/*
 * Bends the arms of a body so that its hands stay on the man it holds, or who holds it. LoadGrips
 * fills a table by pose; KeepHold then looks up a grip for each arm, finds its point on the other
 * body, works out how far upper arm and forearm must turn, eases toward that and moves the
 * pictures. The turns are added to the pictures, so both bodies must already be drawn in their
 * poses. The eased angles live in pArmTurn from one call to the next.
 */
#include "bodies/figure/grips.h"

#include <algorithm>
#include <cmath>
#include <sstream>

#include "bodies/figure/rendering.h"
#include "bodies/figure/two_bones.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

/// How far an arm is turned beyond its pose: degrees forward, upper arm and forearm.
struct ArmTurn { double upper = 0, lower = 0; };

double Facing(const PlayerRecord& body) { return body.pSeenDir; }

// With y pointing down, a positive angle swings a hanging arm to the left: (0, 1) turned by 90
// becomes (-1, 0). That is why Turn negates its forward degrees for a body facing right.
Spot Turned(Spot way, double degrees) {
    const double turn = degrees * PI / 180;
    return {way.x * std::cos(turn) - way.y * std::sin(turn), way.x * std::sin(turn) + way.y * std::cos(turn)};
}

/// Where a point of a limb lies on the stage.
Spot On(const PlayerRecord& body, int limb, double ahead = 0, double down = 0) {
    const Picture& picture = *body.pLimb[limb];
    // Both sizes are percentages: a body at 80 with a limb at 50 gives 0.4.
    const double size = body.pScale / 100 * body.pLimbS[limb] / 100;
    const Spot way = Turned({ahead * Facing(body) * size, down * size}, picture.turn);
    return {picture.x + way.x, picture.y + way.y};
}

double Length(Spot from, Spot to) { return std::hypot(to.x - from.x, to.y - from.y); }

/// 0 hanging, 90 straight ahead of the body.
double Direction(Spot from, Spot to, double facing) { return std::atan2((to.x - from.x) * facing, to.y - from.y) * 180 / PI; }

/// 1 where a shoulder lets the arm point, 0 behind the back.
double Ease(const PlayerRecord& body, double direction) {
    constexpr double middle = 70, halfWay = 130, play = 25;
    // The lean of the body is added, so an arm that hangs straight down from a man bent forward by
    // 90 counts as pointing straight ahead of him. Up to 130 degrees from the middle is full ease,
    // 155 is none, and 142.5 gives half.
    const double fromMiddle = std::abs(Shortest(direction + body.pLimb[Slot::Body]->turn * Facing(body) - middle));
    return std::clamp((halfWay + play - fromMiddle) / play, 0.0, 1.0);
}

/// What brings the palm to a point. One that is far out of reach is let go, little by little.
ArmTurn TurnToward(const PlayerRecord& body, const Grip& grip, Spot point) {
    constexpr double palm = 6, stretches = 12, letsGo = 45;
    const double facing = Facing(body);
    const Spot shoulder = On(body, grip.arm), elbow = On(body, grip.arm + 1), hand = On(body, grip.arm + 2, 0, palm);
    // The way is mirrored by his facing, so the reach is always solved as if he faced right, with
    // the shoulder at the origin.
    const Spot way{(point.x - shoulder.x) * facing, point.y - shoulder.y};
    const Reach reach = ReachFor({}, way, Length(shoulder, elbow), Length(elbow, hand), grip.elbowOut ? Bend::Knee : Bend::Elbow);
    // A miss of up to 12 px is followed in full, one of 45 or more not at all, and 28.5 gives half
    // the turn.
    const double share = std::clamp((letsGo - reach.missedBy) / (letsGo - stretches), 0.0, 1.0) * Ease(body, reach.upper);
    return {Shortest(reach.upper - Direction(shoulder, elbow, facing)) * share, Shortest(reach.lower - Direction(elbow, hand, facing)) * share};
}

// Moves the picture round the centre and leaves its own angle alone; Turn sets that separately.
void TurnAbout(Picture& picture, Spot centre, double degrees) {
    const Spot way = Turned({picture.x - centre.x, picture.y - centre.y}, degrees);
    picture.MoveTo(centre.x + way.x, centre.y + way.y);
}

void Turn(PlayerRecord& body, int arm, ArmTurn forward) {
    const double upperTurn = -forward.upper * Facing(body), lowerTurn = -forward.lower * Facing(body);
    Picture &upper = *body.pLimb[arm], &lower = *body.pLimb[arm + 1], &hand = *body.pLimb[arm + 2];
    upper.turn += upperTurn;
    lower.turn += lowerTurn;
    hand.turn += lowerTurn;
    for (Picture* below : {&lower, &hand}) TurnAbout(*below, {upper.x, upper.y}, upperTurn);
    // The hand has already swung with the upper arm, so the elbow adds just the difference. For
    // turns of 30 and 50 it goes 30 about the shoulder, then 20 about the elbow's new place.
    TurnAbout(hand, {lower.x, lower.y}, lowerTurn - upperTurn);
}

int HeldBody(const PlayerRecord& body, const Grip& grip) { return grip.ofHeld ? body.pGrappling : body.pGrappler; }

// One pose may list grips for the holder and for the held. The first that fits the arm and has
// somebody at its other end is taken; null if there is none.
const Grip* GripOf(const GripTable& table, const PlayerRecord& body, int arm) {
    const auto pose = table.grips.find(body.pAnimFrame);
    if (pose == table.grips.end()) return nullptr;
    const auto grip = std::find_if(pose->second.begin(), pose->second.end(), [&](const Grip& each) { return each.arm == arm && HeldBody(body, each) > 0; });
    return grip == pose->second.end() ? nullptr : &*grip;
}

void KeepHold(const GameState& game, PlayerRecord& body, int arm) {
    constexpr int tween = 2;
    // Without a grip the wanted turn stays 0, so a hand that lets go eases back to its pose
    // instead of jumping.
    ArmTurn wanted;
    if (const Grip* grip = GripOf(game, body, arm)) {
        const Spot point = On(game.players[HeldBody(body, *grip)], grip->limb, grip->ahead, grip->down);
        wanted = TurnToward(body, *grip, {point.x + grip->x * Facing(body), point.y - grip->up});
    }
    double &upper = body.pArmTurn[arm], &lower = body.pArmTurn[arm + 1];
    upper = SmoothTransition(upper, wanted.upper, tween);
    lower = SmoothTransition(lower, wanted.lower, tween);
    Turn(body, arm, {upper, lower});
}

}  // namespace

void LoadGrips(GripTable& table, std::string_view text) {
    table.grips.clear();
    std::istringstream lines{std::string(text)};
    int pose = 0;
    // A row is nine values parted by any white space. Reading ends at the first row that does not
    // parse, and rows of one pose keep their order, which decides whom GripOf finds first.
    for (Grip grip; lines >> pose >> grip.arm >> grip.ofHeld >> grip.limb >> grip.ahead >> grip.down >> grip.x >> grip.up >> grip.elbowOut;) table.grips[pose].push_back(grip);
}

void KeepHold(const GameState& game, PlayerRecord& body) {
    for (int arm : {Slot::RightBicep, Slot::LeftBicep}) KeepHold(game, body, arm);
}
