#include <algorithm>
#include <cmath>
#include <numbers>
#include <optional>

#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/weapon_steps.h"
#include "bodies/body_moves.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/lessons/lesson_sign.h"
#include "promos/lessons/lesson_signs_table.h"

namespace {

constexpr int trainersSlot = 2, head = 3;

struct WayMarks : ScreenMemory {
    Clip trail, mark;
    int trailID = 0;
    std::optional<ArenaSpot> aim;
};

/// In the world; over its top the mark hovers.
struct Goal {
    double x, ground, top;
    int platform = 0;
    double near = 75;  ///< who is so close beside it is there
};

// ---- Where to ----

bool IsUp(const PlayerRecord& student) { return student.pPlatform >= Platform::BackRightPost; }

bool IsBetweenRopes(const GameState& game, const PlayerRecord& student) {
    return student.pPlatform == Platform::Floor && InsideRing(game, student) && student.pGround <= game.ringDimY[Ring::FrontRight];
}

/// Nobody learns to run beside the ring.
Way WayOf(const GameState& game, const PlayerRecord& student, int lesson) {
    const Way way = SignOf(lesson).way;
    return way == Way::Nowhere && lesson < lastLesson && !IsBetweenRopes(game, student) ? Way::ToTrainer : way;
}

Goal TrainerOf(const GameState& game) {
    constexpr int hair = 30;
    const PlayerRecord& trainer = game.players[trainersSlot];
    return {trainer.pX, trainer.pGround, trainer.pLimb[head]->y - game.camY - hair, trainer.pPlatform};
}

double WayTo(const PlayerRecord& student, const Goal& goal) { return std::abs(goal.x - student.pX) + std::abs(goal.ground - student.pGround); }

void PreferNearer(const PlayerRecord& student, std::optional<Goal>& goal, const Goal& other) {
    if (!goal || WayTo(student, other) < WayTo(student, *goal)) goal = other;
}

void FindFurniture(const GameState& game, const PlayerRecord& student, std::optional<Goal>& goal, int kind) {
    for (const ItemRecord& item : game.items) {
        const bool suits = (kind == 0 || item.iType == kind) && item.iBroken == 0 && item.iCarrier == 0;
        if (suits) PreferNearer(student, goal, {item.iX, item.iGround, item.iSprite->Bounds().y - game.camY});
    }
}

void FindWeapon(const GameState& game, const PlayerRecord& student, std::optional<Goal>& goal) {
    for (const WeaponRecord& weapon : game.weapons)
        if (weapon.weapHolder == 0 && !IsGone(weapon)) PreferNearer(student, goal, {weapon.weapX, weapon.weapGround, weapon.weapSprite->Bounds().y - game.camY});
}

/// Into the corner and on, until he stands on top of it.
Goal NearestPost(const GameState& game, const PlayerRecord& student) {
    constexpr int height = 100, outward = 25, back = -15, front = 20;
    std::optional<Goal> goal;
    for (int corner : {Ring::BackRight, Ring::FrontRight, Ring::FrontLeft, Ring::BackLeft}) {
        const double x = game.ringDimX[corner], line = game.ringDimY[corner];
        PreferNearer(student, goal, {x + (x < game.ringX ? -outward : outward), line + (line < game.ringY ? back : front), line - height, 0, 0});
    }
    return *goal;
}

/// With his hands full he goes back to the trainer, and so he does where nothing is left to fetch.
Goal GoalOf(const GameState& game, const PlayerRecord& student, Way way) {
    if (way == Way::ToPost && !IsUp(student) && game.arenaRing > 0) return NearestPost(game, student);
    std::optional<Goal> goal;
    const bool handsFull = student.pHolding > 0 || student.pCarrying > 0;
    if (way == Way::ToTable && student.pGrappling > 0) FindFurniture(game, student, goal, ItemType::Table);
    if (way == Way::ToThing && !handsFull) FindFurniture(game, student, goal, 0);
    if ((way == Way::ToThing && !handsFull) || (way == Way::ToWeapon && student.pHolding == 0)) FindWeapon(game, student, goal);
    return goal.value_or(TrainerOf(game));
}

bool TurnsHisBack(const PlayerRecord& student, const Goal& goal) { return std::abs(student.pX - goal.x) > 20 && !Facing(student, goal.x); }
bool IsBeside(const PlayerRecord& student, const Goal& goal) {
    return std::abs(student.pX - goal.x) < goal.near && student.pPlatform == goal.platform && !TurnsHisBack(student, goal);
}
/// No hand reaches somebody who stands further back or in front.
bool IsInLine(const PlayerRecord& student, const Goal& goal) { return Reached(student.pGround, goal.ground, 10); }

// ---- The arrows run over the mat ----

/// What lies on the mat is seen from the side: the deeper, the flatter.
void PointTo(Picture& trail, double x, double y) {
    constexpr double flatness = 0.62, size = 1.6;
    const double angle = std::atan2(y / flatness, x);
    trail.turn = std::atan2(y, x) * 180 / std::numbers::pi;
    trail.scaleX = size * std::hypot(std::cos(angle), flatness * std::sin(angle));
    trail.scaleY = size * std::hypot(std::sin(angle), flatness * std::cos(angle));
}

void ShowTrail(GameState& game, WayMarks& marks, const PlayerRecord& student, const Goal& goal, int tick) {
    constexpr int onCanvas = 190000, onFloor = 100, runs = 20;
    constexpr double nextArrow = 25, farthest = 140;
    constexpr double beyondFeet = 30;
    const double x = IsBeside(student, goal) ? 0 : goal.x - student.pX, y = goal.ground - student.pGround, way = std::max(std::hypot(x, y), 1.0);
    Picture& trail = *marks.trail;
    PointTo(trail, x, y);
    const double ahead = std::clamp(way / 2, beyondFeet, farthest) + nextArrow * trail.scaleX * (tick % runs / double(runs) - 0.5);
    trail.MoveTo(game.camX + student.pX + x / way * ahead, game.camY + student.pGround + y / way * ahead);
    game.unsortedEntities[static_cast<std::size_t>(marks.trailID)].displayZ = InsideRing(game, student) ? onCanvas : onFloor;
}

/// From above; who stands at the back has the sign over his head and is pointed at from the side.
void ShowMark(GameState& game, WayMarks& marks, const Goal& goal, int tick) {
    constexpr double above = 22, beside = 58, signEnds = 66;
    const double x = game.camX + goal.x, y = game.camY + goal.top, leap = 5 * std::abs(std::sin(tick * 0.15));
    const bool fromSide = y - 2 * above < signEnds * game.resY;
    marks.mark->turn = fromSide ? 90 : 0;
    if (fromSide) marks.mark->MoveTo(x + beside + leap, y + above);
    else marks.mark->MoveTo(x, y - above - leap);
    marks.mark.ToTop();
}

}  // namespace

void LayTrail(GameState& game) {
    auto& marks = game.Own<WayMarks>();
    marks.trail = Clip(game, "StepTrail");
    marks.trailID = LogEntity(game, &*marks.trail, 0);
    marks.mark = Clip(game, "TargetMark");
    marks.mark->Scale(0.85);
    marks.trail->visible = marks.mark->visible = false;
}

void LeadStudent(GameState& game, int lesson, int tick) {
    auto& marks = game.Own<WayMarks>();
    const PlayerRecord& student = game.players[game.matchPlayer];
    const Way way = lesson > 0 && student.id > 0 ? WayOf(game, student, lesson) : Way::Nowhere;
    marks.trail->visible = marks.mark->visible = false;
    marks.aim.reset();
    if (way == Way::Nowhere) return;
    const Goal goal = GoalOf(game, student, way);
    if (IsBeside(student, goal) && IsInLine(student, goal)) return;
    marks.mark->visible = true;
    ShowMark(game, marks, goal, tick);
    if (way == Way::ToPost && IsUp(student)) return;  // from there he flies
    marks.trail->visible = true;
    marks.aim = {goal.x, goal.ground};
    ShowTrail(game, marks, student, goal, tick);
}

std::optional<ArenaSpot> WhereArrowsLead(GameState& game) { return game.Own<WayMarks>().aim; }
