/*
 * Builds the arena from its pictures, places them by the camera and clears them away. LoadArena
 * measures the world first, because the camera is aimed from those sizes and every picture is
 * placed from both. PlaceArena only moves what exists, so it can be called again whenever the
 * camera or the shaking of the ring changes.
 */
#include "arena/arena_building.h"

#include "arena/crowd.h"
#include "arena/ring_building.h"
#include "arena/ring_geometry.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "ui/formatting.h"

namespace {

constexpr int offTheWorld = -1000, furtherLeft = 8;  // the backdrop whose ring stands beside the middle
constexpr int backdropDepth = 1, entranceDepth = 9;

bool IsSetUpScreen(const GameState& game) { return game.screen == Screen::Arena; }

void MeasureWorld(GameState& game) {
    const bool bare = game.arenaRing == 0 && game.arenaCrowd == 0;
    game.arenaWidth = 1200;
    // A bare arena is 400 high and others 600, but never less than the screen, so that no gap
    // shows.
    game.arenaHeight = std::max(bare && !IsSetUpScreen(game) ? 400 : 600, game.screenHeight);
    game.ringX = game.arenaRing == 0 ? offTheWorld : game.arenaBackground == furtherLeft ? 625 : 700;
    game.ringY = 270;
    MeasureRing(game);
}

void AimCamera(GameState& game) {
    if (IsSetUpScreen(game)) {
        game.camX = -100;
        game.camY = game.screenHeight >= 500 ? 0 : game.screenHeight >= 400 ? -50 : -75;
    } else if (game.optEntrances == 0 && game.arenaRing > 0) {
        // On a screen of 800 by 400 with the ring at 700, 270 the camera gets -300, -50. The ring
        // then appears at 400, 220: in the middle, and 20 below centre.
        game.camX = Whole(game.screenWidth / 2.0 - game.ringX);
        game.camY = Whole(game.screenHeight / 2.0 - game.ringY + 20);
    } else {
        // Otherwise the view starts at the bottom right corner of the world: a screen 800 wide
        // gives -400.
        game.camX = game.screenWidth - game.arenaWidth;
        game.camY = game.screenHeight - game.arenaHeight;
    }
    game.camTX = game.camX;
    game.camTY = game.camY;
}

void MoveTo(const Clip& clip, double x, double y) {
    // Crowd, entrance and ring are not in every arena; an empty clip is passed over, so PlaceArena
    // needn't ask what was loaded.
    if (clip) clip->MoveTo(x, y);
}

}  // namespace

void HangSchoolSign(const GameState& game, Picture& backdrop) {
    // Only this backdrop is asked for the sign; for the others nothing is looked up.
    if (backdrop.Art() == "BG02") backdrop.Child("SchoolSign").visible = game.fed == Fed::School || game.gamCard > 0;
}

void LoadArena(GameState& game) {
    MeasureWorld(game);
    AimCamera(game);
    Reset<RingBounce>(game);
    game.gBackground = Clip(game, "BG" + Dig(game.arenaBackground));
    HangSchoolSign(game, *game.gBackground);
    LogEntity(game, &*game.gBackground, backdropDepth);
    if (game.arenaCrowd > 0) LoadCrowds(game);
    if (game.arenaEntrance > 0) {
        game.gEntrance = Clip(game, "Entrance");
        LogEntity(game, &*game.gEntrance, entranceDepth);
    }
    if (game.arenaRing > 0) LoadRing(game);
    PlaceArena(game);
}

void PlaceArena(GameState& game) {
    // A place on screen is the place in the world plus the camera's offset.
    const int middle = game.camX + game.arenaWidth / 2, ringX = game.camX + game.ringX, ringY = game.camY + game.ringY;
    MoveTo(game.gBackground, game.camX, game.camY);
    MoveTo(game.gUpperCrowd, middle, game.camY + game.enterY - 10);
    MoveTo(game.gLowerCrowd, middle, game.camY + game.arenaHeight + 90);
    MoveTo(game.gEntrance, game.camX + game.enterX, game.camY + game.enterY);
    MoveTo(game.gMatting, ringX, ringY + 90);
    // The canvas moves half as far again as the apron: a shake of 4 shifts it by 6 and the apron
    // by 4.
    MoveTo(game.gCanvas, ringX, ringY + 1.5 * game.ringShakeY);
    MoveTo(game.gApron, ringX, ringY + 126 + game.ringShakeY);
}

void RemoveArena(GameState& game) {
    game.gBackground = {};
    Reset<ArenaPictures>(game);
    // Only the picture in each rope and cage record is emptied; the other values stay.
    for (RopeRecord& piece : game.ropes) piece.rope = {};
    for (CageRecord& wall : game.cages) wall.cage = {};
}
