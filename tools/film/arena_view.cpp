/*
 * Builds one still of the arena: it sets up a match without play, applies the settings, loads and
 * places the arena, runs the light, stands four people in it and saves the picture. Settings go
 * straight into the game state, so they must be applied before the seed and camera are read back
 * and before the arena is loaded. The camera must be set before people stand, as their shadows are
 * placed by it.
 */
#include "arena_view.h"

#include <cstdlib>
#include <map>

#include "arena/arena_building.h"
#include "arena/lighting.h"
#include "arena/ring_shake.h"
#include "bodies/figure/faces.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/rendering.h"

namespace {

void Apply(GameState& game, const std::string& setting) {
    const auto equals = setting.find('=');
    const std::string name = setting.substr(0, equals);
    // "cage=1" gives 1, a bare "cage" also gives 1, and text that is no number gives 0.
    const int value = equals == std::string::npos ? 1 : std::atoi(setting.c_str() + equals + 1);
    const std::map<std::string, int*> fields{{"place", &game.arenaBackground}, {"crowd", &game.arenaCrowd}, {"ring", &game.arenaRing}, {"ropes", &game.arenaRopes},
        {"canvas", &game.arenaCanvas}, {"apron", &game.arenaApron}, {"matting", &game.arenaMatting}, {"cage", &game.arenaCage}, {"light", &game.arenaLighting},
        {"entrance", &game.arenaEntrance}, {"x", &game.camTX}, {"y", &game.camTY}, {"seed", &game.gotim}};
    const auto field = fields.find(name);
    if (field == fields.end()) std::fprintf(stderr, "no setting %s\n", name.c_str()), std::exit(2);
    *field->second = value;
}

void StandAt(GameState& game, int slot, double x, double y) {
    PlayerRecord& body = game.players[slot];
    body.pChar = slot;
    LoadPlayer(game, slot);
    body.pX = x;
    body.pY = body.pGround = body.pZ = body.pFilterZ = y;
    // Slots 1 and 3 get direction 1, slots 2 and 4 get -1.
    body.pDir = slot % 2 == 1 ? 1 : -1;
    body.pTransition = 1;
    RenderFrame(game, body);
    FacialExpressions(game, body);
    if (body.pShadow) body.pShadow->MoveTo(game.camX + body.pX, game.camY + body.pGround - 14);
}

}  // namespace

bool ShootArena(GameState& game, const std::vector<std::string>& settings, const std::string& file) {
    constexpr int framesOfLight = 60, farOff = 10000;
    game.screen = Screen::Match;
    game.resX = game.screenWidth / 600.0;
    game.resY = game.screenHeight / 400.0;
    game.players.SetCount(4);
    game.no_plays = game.no_wrestlers = 4;
    game.optEntrances = 0;
    // Stands for "not given", so that x=0 still counts as a real place.
    game.camTX = game.camTY = farOff;
    game.gotim = 1;
    for (const std::string& setting : settings) Apply(game, setting);
    const int seed = game.gotim, x = game.camTX, y = game.camTY;
    game.random = Random(static_cast<std::uint64_t>(seed));
    ResetDepth(game);
    LoadArena(game);
    // People are drawn at camX + pX, so x=300 makes camX -300 and puts world place 300 at the left
    // edge.
    if (x != farOff) game.camX = -x;
    if (y != farOff) game.camY = -y;
    PlaceArena(game);
    PlaceRopes(game);
    PlaceCage(game);
    LoadLighting(game);
    for (int frame = 0; frame < framesOfLight; ++frame) ManageLighting(game);
    StandAt(game, 1, 620, 300);
    StandAt(game, 2, 760, 240);
    StandAt(game, 3, 330, 520);
    StandAt(game, 4, 1100, 400);
    DepthSorting(game);
    return game.SaveScreenshot(file);
}
