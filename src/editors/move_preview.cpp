#include "editors/move_preview.h"

#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "bodies/figure/pose_table.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "moves/links.h"
#include "moves/moves.h"

namespace {

constexpr int lastBasic = 200;

/// What the figures show, and since when.
struct MoveShown {
    int state = 0, frames = 0;
    int rest = 0;  ///< frames since the move was over
};
struct MovePreview : ScreenMemory {
    MoveShown shown;
    double aside = 0, down = 0;  ///< the picture, in px
};

bool IsLockUp(int state) { return state == Anim::LockUp || Anim::GroundHold.Has(state); }

// ---- Over and over ----

void StandTogether(GameState& game) {
    for (PlayerRecord& body : game.players) {
        Uncouple(game, body);
        const bool second = body.id == 2;
        body.pX = body.pStagger = (second ? figureX + 50 : figureX) * game.resX;
        body.pY = body.pGround = FigureFloor(game);
        body.pDir = second ? -1 : 1;
        body.pRun = body.pRunUp = body.pInjured = 0;
        body.pHealth = body.pHealthLimit;
    }
}

/// Getting up slowly his legs would go through the floor.
void SpringUp(const GameState& game, PlayerRecord& figure) {
    constexpr int plainStance = 1;
    double& hips = figure.pLimbY[Slot::Hips];
    hips = std::min(hips, PoseOf(game, plainStance)[Slot::Hips].Y + figure.pOffsetY);
}

/// Wherever he ended, he begins anew on his place; the picture goes back with him instead of leaping.
void Begin(GameState& game, int state) {
    PlayerRecord& figure = game.players[1];
    const double ended = figure.pX;
    StandTogether(game);
    game.Own<MovePreview>().aside += ended - figure.pX;
    SpringUp(game, figure);
    if (TakesTwo(state)) ExecuteMove(game, figure, game.players[2], state, 0);
    else ChangeAnim(figure, state);
    game.Own<MovePreview>().shown = {.state = state};
}

void TakePlace(const GameState& game, PlayerRecord& figure) {
    figure.pDir = 1;
    figure.pX = figureX * game.resX;
    figure.pY = FigureFloor(game);
}

/// A blow is looked at for a moment before it comes again, and no hold lasts for ever.
bool MayComeAgain(const PlayerRecord& figure, MoveShown& shown) {
    constexpr int looks = 8, longEnough = 120;
    shown.frames += 1;
    shown.rest = figure.pAnim <= lastBasic ? shown.rest + 1 : 0;
    if (shown.state <= lastBasic) return figure.pAnim != shown.state;
    return IsLockUp(shown.state) ? shown.rest > 0 : shown.rest > looks || shown.frames > longEnough;
}

/// Thrown or sent off, he is his own man again.
void LetVictimFall(GameState& game) {
    PlayerRecord& victim = game.players[2];
    if (victim.pAnim == Anim::Held) return;
    if (victim.pRun > 0) victim.pTX = victim.pRunX;
    ManageAnimations(game, victim);
}

// ---- The picture ----

struct Extent { double low, high; };

/// How far it has to be moved to lie inside; what is too large is shown by its middle.
double WayInto(const Extent& shown, const Extent& room) {
    if (shown.high - shown.low > room.high - room.low) return (room.low + room.high - shown.low - shown.high) / 2;
    return std::max(room.low - shown.low, 0.0) + std::min(room.high - shown.high, 0.0);
}

void Widen(Extent& extent, double low, double length) {
    extent.low = std::min(extent.low, low);
    extent.high = std::max(extent.high, low + length);
}

/// Where they are seen, as if the picture stood still.
struct Area { Extent across{INFINITY, -INFINITY}, down = across; };

Area AreaOfFigures(const GameState& game) {
    Area area;
    for (const PlayerRecord& body : game.players) {
        if (body.pY < 0) continue;  // he is away
        for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb) {
            const Box box = body.pLimb[limb]->Bounds();
            Widen(area.across, box.x - game.camX, box.width);
            Widen(area.down, box.y - game.camY, box.height);
        }
    }
    return area;
}

/// Beside the boxes or the list, and under its captions.
Area RoomForFigures(const GameState& game) {
    const bool list = game.screenPage == EditPage::PickList, two = game.screenPage >= EditPage::MainMoves;
    if (two) return {{8 * game.resX, 242 * game.resX}, {0, 392 * game.resY}};  // whoever lies there is seen whole
    const double top = !list ? 0 : ShowsThrows(game) ? 40 : game.optTV > 0 ? 83 : 72, right = list ? 305 : game.optTV > 0 ? 262 : 272;  // design units
    return {{8 * game.resX, right * game.resX}, {top * game.resY, INFINITY}};
}

/// Back to its place it goes in so many frames, and no further than they are seen.
double Follow(double camera, int frames, const Extent& shown, const Extent& room) {
    const double eased = SmoothTransition(camera, 0, frames);
    return eased + WayInto({shown.low + eased, shown.high + eased}, room);
}

void MovePicture(GameState& game, int x, int y) {
    for (PlayerRecord& body : game.players)
        for (Clip& limb : body.pLimb.values)
            if (limb) limb->MoveTo(limb->x + x - game.camX, limb->y + y - game.camY);
    game.camX = x;
    game.camY = y;
}

}  // namespace

bool ShowsThrows(const GameState& game) { return game.screenPage == EditPage::PickList && game.listReturnPage >= EditPage::MainMoves; }

double FigureFloor(const GameState& game) { return (ShowsThrows(game) ? 280 : 380) * game.resY; }

bool TakesTwo(int state) { return Anim::StandingGrapple.Has(state) || Anim::GroundGrapple.Has(state); }

void PlayMove(GameState& game, int state) {
    MoveShown& shown = game.Own<MovePreview>().shown;
    if (state != shown.state || MayComeAgain(game.players[1], shown)) Begin(game, state);
    game.players[1].pSting = 0;  // nobody is there, and yet he does not miss
    ManageAnimations(game, game.players[1]);
    if (state <= lastBasic || IsLockUp(state)) TakePlace(game, game.players[1]);
    if (TakesTwo(state)) LetVictimFall(game);
    for (PlayerRecord& body : game.players) BounceOn(body);
}

void FollowFigures(GameState& game) {
    auto& preview = game.Own<MovePreview>();
    const Area shown = AreaOfFigures(game), room = RoomForFigures(game);
    preview.aside = Follow(preview.aside, 8, shown.across, room.across);
    preview.down = Follow(preview.down, 3, shown.down, room.down);
    MovePicture(game, Rounded(preview.aside), Rounded(preview.down));
}

double ShakeOfStage(const GameState& game) {
    constexpr double most = 2;
    double bounce = 0;
    for (const PlayerRecord& body : game.players) bounce = std::max(bounce, body.pBounceTarget);
    return game.gotim % 2 == 0 ? std::min(bounce / 4, most) : 0;
}
