#include "promos/lessons/lesson_way.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <optional>

#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/things_at_hand.h"
#include "arena/weapon_steps.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/lessons/lesson_signs_table.h"
#include "promos/lessons/training_card.h"

namespace {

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

}  // namespace

bool IsInRing(const GameState& game, const PlayerRecord& body) { return body.pPlatform == Platform::Floor && BetweenRopes(game, body.pX, body.pGround); }
bool StandsBefore(const PlayerRecord& student, const PlayerRecord& trainer) { return Reached(student.pX, trainer.pX, 100) && Reached(student.pY, trainer.pY, 30); }
bool IsUp(const GameState& game, const PlayerRecord& body) { return body.pPlatform >= Platform::BackRightPost && InsideRing(game, body); }

bool IsWholeTable(const ItemRecord& item) { return item.iType == ItemType::Table && item.iBroken == 0 && item.iFire == 0 && item.iStacked == 0; }
bool HasRoomForTwo(const GameState& game, const ItemRecord& item) {
    constexpr int beside = 60;
    return BetweenRopes(game, item.iX - beside, item.iGround) && BetweenRopes(game, item.iX + beside, item.iGround);
}

namespace {

// ---- Where to ----

/// Nobody learns to run beside the ring.
Way WayOf(const GameState& game, const PlayerRecord& student, int lesson) {
    const Way way = SignOf(lesson).way;
    return way == Way::Nowhere && lesson < lastLesson && !IsInRing(game, student) ? Way::ToTrainer : way;
}

Goal TrainerOf(const GameState& game) {
    constexpr int hair = 30;
    const PlayerRecord& trainer = game.players[trainersSlot];
    return {trainer.pX, trainer.pGround, trainer.pLimb[Slot::Head]->y - game.camY - hair, trainer.pPlatform};
}

double WayTo(const PlayerRecord& student, const Goal& goal) { return std::abs(goal.x - student.pX) + std::abs(goal.ground - student.pGround); }

void PreferNearer(const PlayerRecord& student, std::optional<Goal>& goal, const Goal& other) {
    if (!goal || WayTo(student, other) < WayTo(student, *goal)) goal = other;
}

/// Nobody gets on from where it stands: he has to walk against it, so first he goes before or behind it.
Goal TopOf(const GameState& game, const PlayerRecord& student, const ItemRecord& table) {
    constexpr int aside = 25, front = 10;
    const int x = Whole(student.pX), feet = Whole(student.pGround);  // he is stopped by whole pixels
    const bool standsInIt = std::abs(x - table.iX) <= KindOf(table).iWidth && Within(feet, table.iGround - KindOf(table).iDepth, table.iGround + front);
    const double ground = table.iGround + (!standsInIt ? 0 : table.iGround < game.ringY ? aside : -aside);
    return {table.iX, ground, table.iSprite->Bounds().y - game.camY, 0, 0};
}

void FindTable(const GameState& game, const PlayerRecord& student, std::optional<Goal>& goal) {
    for (const ItemRecord& item : game.items)
        if (IsWholeTable(item) && item.iCarrier == 0 && HasRoomForTwo(game, item)) PreferNearer(student, goal, TopOf(game, student, item));
}

/// What lies on an apron is out of reach from both sides, and nobody goes to the very sides of the hall.
bool CanBeReached(const GameState& game, double x, double ground) {
    constexpr int sides = 45, edge = 12;
    const bool openFloor = OpenSpace(game, Whole(x) + (x < game.ringX ? edge : -edge), Whole(ground)) && x > sides && x < game.arenaWidth - sides;
    return BetweenRopes(game, x, ground) || openFloor;
}

void FindFurniture(const GameState& game, const PlayerRecord& student, std::optional<Goal>& goal) {
    for (const ItemRecord& item : game.items) {
        const bool underHim = student.pPlatform > Platform::Items && Reached(item.iX, student.pX, 100) && Reached(item.iGround, student.pGround, 20);
        const bool stands = !underHim && item.iBroken == 0 && item.iCarrier == 0 && item.iStacked == 0 && CanBeReached(game, item.iX, item.iGround);
        if (stands) PreferNearer(student, goal, {item.iX, item.iGround, item.iSprite->Bounds().y - game.camY, 0, 0});
    }
}

/// Not on a desk or in a corner behind it.
bool LiesFree(const GameState& game, const WeaponRecord& weapon) {
    const auto isInWay = [&](const ItemRecord& item) { return item.iBroken == 0 && std::abs(item.iX - weapon.weapX) < 70 && std::abs(item.iGround - weapon.weapGround) < 30; };
    return weapon.weapStacked == 0 && std::ranges::none_of(game.items, isInWay) && CanBeReached(game, weapon.weapX, weapon.weapGround);
}

/// The others only where nothing lies free.
bool IsWorthTheWay(const GameState& game, const WeaponRecord& weapon) {
    const auto lies = [](const WeaponRecord& other) { return other.weapHolder == 0 && !IsGone(other); };
    return lies(weapon) && (LiesFree(game, weapon) || std::ranges::none_of(game.weapons, [&](const WeaponRecord& other) { return lies(other) && LiesFree(game, other); }));
}

void FindWeapon(const GameState& game, const PlayerRecord& student, std::optional<Goal>& goal) {
    for (const WeaponRecord& weapon : game.weapons) {
        const double ground = weapon.weapStacked > 0 ? game.items[weapon.weapStacked].iGround : weapon.weapGround;
        if (IsWorthTheWay(game, weapon)) PreferNearer(student, goal, {weapon.weapX, ground, weapon.weapSprite->Bounds().y - game.camY, 0, 0});
    }
}

/// First into the corner, off the ropes: whoever walks against them climbs out. From there on, until he stands on top of the post.
Goal PostOf(const GameState& game, const PlayerRecord& student, int corner) {
    constexpr int height = 100, outward = 25, back = -15, front = 20, aside = 22, offRopes = 11;
    const double x = game.ringDimX[corner], line = game.ringDimY[corner];
    const int side = x < game.ringX ? -1 : 1;
    const bool atBack = line < game.ringY, inCorner = Reached(student.pX, x, 34) && Reached(student.pGround, line, 20);
    if (IsInRing(game, student) && !inCorner) return {x - side * aside, line + (atBack ? offRopes : -offRopes), line - height, 0, 0};
    return {x + side * outward, line + (atBack ? back : front), line - height, 0, 0};
}

Goal NearestPost(const GameState& game, const PlayerRecord& student) {
    std::optional<Goal> goal;
    for (int corner : {Ring::BackRight, Ring::FrontRight, Ring::FrontLeft, Ring::BackLeft}) PreferNearer(student, goal, PostOf(game, student, corner));
    return *goal;
}

Goal IntoRing(const GameState& game) {
    constexpr int height = 100;
    return {double(game.ringX), double(game.ringY), double(game.ringY - height), 0, 0};
}

/// Over those at the front everybody flies who is thrown beside them.
Goal FrontRopes(const GameState& game, const PlayerRecord& student) {
    constexpr int beyond = 6, height = 10, anywhere = 1000;
    const double line = FrontRopes(game);
    return {student.pX + student.pDir, line + beyond, line - height, student.pPlatform, anywhere};
}

/// A finger points at any part of a ladder, even across the ropes.
bool HasFurnitureAtHand(const GameState& game, const PlayerRecord& student) {
    const int item = NearestItem(game, student, student.pX, student.pGround, 30);
    return item > 0 && BetweenRopes(game, game.items[item].iX, game.items[item].iGround) == IsInRing(game, student);
}

bool IsThere(const GameState& game, const PlayerRecord& student, Way way) {
    const bool comesRunning = game.players[trainersSlot].pRun > 1;
    if (way == Way::ToTrainer && (student.pGrappling > 0 || comesRunning)) return true;
    if (way == Way::ToTable && student.pGrappling > 0) return student.pPlatform > Platform::Items || !IsInRing(game, student);
    if (way == Way::ToRopes && student.pGrappling > 0) return !IsInRing(game, student);
    if (Range(Platform::LeftApron, Platform::CageFrontOutside).Has(student.pPlatform)) return false;  // the ropes are in his way
    const int nearest = NearestWeapon(game, student, student.pX, student.pY, 10);
    const bool weapon = nearest > 0 && IsWorthTheWay(game, game.weapons[nearest]);
    if (way == Way::ToWeapon) return weapon;
    return way == Way::ToThing && student.pHolding == 0 && student.pCarrying == 0 && (weapon || HasFurnitureAtHand(game, student));
}

/// With his hands full he goes back to the trainer, and so he does where nothing is left to fetch.
Goal GoalOf(const GameState& game, const PlayerRecord& student, Way way) {
    if (way == Way::ToPost && !IsUp(game, student)) return InsideRing(game, student) ? NearestPost(game, student) : IntoRing(game);
    if (way == Way::ToRopes && student.pGrappling > 0 && game.arenaRing > 0) return FrontRopes(game, student);
    std::optional<Goal> goal;
    const bool handsFull = student.pHolding > 0 || student.pCarrying > 0;
    const bool besideRing = student.pPlatform <= Platform::FrontApron && !IsInRing(game, student);  // nobody drags anybody in
    if (way == Way::ToTable && (student.pGrappling > 0 || besideRing)) FindTable(game, student, goal);
    if (way == Way::ToThing && !handsFull) FindFurniture(game, student, goal);
    if ((way == Way::ToThing && !handsFull) || (way == Way::ToWeapon && student.pHolding == 0)) FindWeapon(game, student, goal);
    return goal.value_or(TrainerOf(game));
}

/// Beside the ring and before it: whoever cuts the corner climbs the apron, or from there the post.
ArenaSpot AroundCorner(const GameState& game, const PlayerRecord& student, const Goal& goal) {
    constexpr int close = 25, clear = 65;  // of the steps that stand there
    const int edge = FrontEdge(game);
    const bool fromBefore = student.pGround >= edge, toBefore = goal.ground >= edge;
    constexpr int offEdge = 4;
    const ArenaSpot straight{goal.x, toBefore ? std::max<double>(goal.ground, edge + offEdge) : goal.ground};
    const bool goesAcross = (student.pX < game.ringX) != (goal.x < game.ringX) || InsideRingXY(game, Whole(goal.x), Whole(goal.ground));
    if (Platform::SideAprons.Has(student.pPlatform) && !goesAcross) return {student.pX + (student.pX < game.ringX ? -clear : clear), student.pGround};
    if (fromBefore == toBefore || InsideRing(game, student) || BetweenRopes(game, goal.x, goal.ground)) return straight;
    const int side = (fromBefore ? goal.x : student.pX) < game.ringX ? -1 : 1;
    const double corner = game.ringDimX[side < 0 ? Ring::ApronFrontLeft : Ring::ApronFrontRight];
    if (side * ((fromBefore ? student.pX : goal.x) - corner) >= close) {
        const double past = std::min(side * student.pX, side * corner + clear);  // so far aside he stays, or he would be sent round it again
        return fromBefore ? ArenaSpot{side * std::max(side * goal.x, past), goal.ground} : straight;
    }
    return {corner + side * clear, fromBefore ? student.pGround : std::max<double>(goal.ground, edge + close)};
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
    const double x = IsBeside(student, goal) ? 0 : marks.aim->x - student.pX, y = marks.aim->ground - student.pGround, way = std::max(std::hypot(x, y), 1.0);
    Picture& trail = *marks.trail;
    PointTo(trail, x, y);
    const double ahead = std::clamp(way / 2, beyondFeet, farthest) + nextArrow * trail.scaleX * (tick % runs / double(runs) - 0.5);
    trail.MoveTo(game.camX + student.pX + x / way * ahead, game.camY + student.pGround + y / way * ahead);
    game.unsortedEntities[marks.trailID].displayZ = InsideRing(game, student) ? onCanvas : onFloor;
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
    const bool holdsLying = student.pGrappling > 0 && Anim::GroundGrapple.Has(student.pAnim);
    const bool hasToDrop = student.pCarrying > 0 && way != Way::ToThing;
    if (way == Way::Nowhere || holdsLying || hasToDrop || IsThere(game, student, way)) return;
    const Goal goal = GoalOf(game, student, way);
    if (IsBeside(student, goal) && IsInLine(student, goal)) return;
    marks.mark->visible = true;
    ShowMark(game, marks, goal, tick);
    if (way == Way::ToPost && IsUp(game, student)) return;  // from there he flies
    marks.trail->visible = true;
    marks.aim = AroundCorner(game, student, goal);
    ShowTrail(game, marks, student, goal, tick);
}

std::optional<ArenaSpot> WhereArrowsLead(GameState& game) { return game.Own<WayMarks>().aim; }
