/*
 * Builds the ring's pictures from the arena settings and files them in the depth list. LoadRing
 * goes from the matting up to the ropes and cage, and each loader picks a frame, tints it and logs
 * its depth. Rope and cage pieces are kept in the game's ropes and cages records, which PlaceRopes
 * and PlaceCage then move to their places on screen. The ring's centre, ringX and ringY, must be
 * set before, because depths and rope positions are counted from it.
 */
#include "arena/ring_building.h"

#include "arena/apron_texts.h"
#include "arena/ring_shake.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"

namespace {

/// A world line as the depth list counts it.
constexpr int DepthOf(double line) { return static_cast<int>(line * 1000); }

constexpr Colour asDrawn;
constexpr Colour ropeColours[] = {asDrawn,          asDrawn,     asDrawn,        {0.25, 0.25, 0.25}, {1.5, 0, 0},  {0.5, 0.75, 1.5},
                                  {0, 1, 0},        {0.75, 0.1, 0.65}, {1, 0.75, 1}, {1, 0.9, 0},    {1, 0.5, 0},  {1, 0.9, 0.8}};
// No part of a colour here may be 0, because LoadCanvas divides by each of them.
constexpr Colour canvasColours[] = {asDrawn, {0.9, 1, 1.1}, {0.25, 0.25, 0.25}, {0.5, 0.5, 0.5}, {1, 0.9, 0.8}, {0.7, 1, 0.7}, {1, 0.5, 0.5}};
constexpr struct { int frame; Colour colour; } mattings[] = {{1, asDrawn}, {1, asDrawn}, {2, asDrawn}, {3, asDrawn}, {2, {1, 1, 2}}, {2, {2, 1.5, 1}}};
constexpr Colour cageColours[] = {asDrawn, asDrawn, {0.5, 0.5, 0.5}, {0.25, 0.75, 1.25}};
// One past the end of cageColours, so LoadCage must test for it before it reads the table.
constexpr int randomCage = 4;

/// Left, right, back and front, from the ring's centre.
constexpr struct { const char* side; int x, y, depth; } ropePlaces[] = {
    {"", 0, 0, 0}, {"Side", -233, -44, -65}, {"Side", 233, -44, -65}, {"Back", 0, -119, -70}, {"Front", 0, 26, 170}};

void LoadMatting(GameState& game) {
    // Logged as it is, without DepthOf, so it lies far below the canvas at 190000.
    constexpr int depth = 10;
    const auto& matting = mattings[game.arenaMatting];
    game.gMatting = Clip(game, "Matting", matting.frame);
    game.gMatting->Tint(matting.colour);
    LogEntity(game, &*game.gMatting, depth);
}

void LoadCanvas(GameState& game) {
    game.gCanvas = Clip(game, "Canvas", game.arenaRopes == Ropes::None ? 2 : 1);
    const Colour& dye = canvasColours[game.arenaCanvas];
    game.gCanvas->Tint(dye);
    game.gCanvas->Child("Light").Tint(1 / dye.red, 1 / dye.green, 1 / dye.blue);  // the pool of light keeps its colour
    LogEntity(game, &*game.gCanvas, DepthOf(190));
}

void LoadApron(GameState& game) {
    game.gApron = Clip(game, "Apron", game.arenaApron);
    WriteApron(game, *game.gApron);
    LogEntity(game, &*game.gApron, DepthOf(game.ringY + 170));
}

// The back has the side "Back", so barbed wire there gives "BackRopesBarbed". Without ropes the
// side plays no part and one picture serves all four.
std::string RopeArt(const GameState& game, const char* side) {
    if (game.arenaRopes == Ropes::None) return "InvisibleRopes";
    const char* style = game.arenaRopes < 0 ? "Barbed" : game.arenaRopes >= Ropes::Plain ? "Plain" : "";
    return std::string(side) + "Ropes" + style;
}

void LoadRope(GameState& game, int side) {
    const auto& place = ropePlaces[side];
    RopeRecord& piece = game.ropes.Renew(side);
    piece.ropeX = game.ringX + place.x;
    piece.ropeY = game.ringY + place.y;
    piece.ropeZ = game.ringY + place.depth;
    piece.rope = Clip(game, RopeArt(game, place.side));
    // Both sides share one drawing, which is mirrored for the right.
    if (side == 2) piece.rope->scaleX = -1;
    // At the back and front only the child "Ropes" is dyed, and the rest of the picture keeps its
    // colours.
    if (game.arenaRopes > Ropes::Plain) (side <= 2 ? *piece.rope : piece.rope->Child("Ropes")).Tint(ropeColours[game.arenaRopes]);
    LogEntity(game, &*piece.rope, DepthOf(piece.ropeZ));
}

void LoadWall(GameState& game, int side, const Colour& colour) {
    // Left, right and back lie just above the canvas at 190, the front wall 5 above the front
    // ropes at ringY + 170.
    const int depths[] = {0, 192, 192, 191, game.ringY + 175};
    CageRecord& wall = game.cages.Renew(side);
    wall.cage = Clip(game, "Cage", side);
    wall.cage->Tint(colour);
    LogEntity(game, &*wall.cage, DepthOf(depths[side]));
}

void LoadCage(GameState& game, const Colour& drawn) {
    for (int side = 1; side <= 4; ++side) LoadWall(game, side, game.arenaCage == randomCage ? drawn : cageColours[game.arenaCage]);
}

Colour DrawColour(GameState& game) {
    const double red = 2 * game.random.Real(), green = 2 * game.random.Real(), blue = 2 * game.random.Real();
    return {red, green, blue};
}

}  // namespace

void LoadRing(GameState& game) {
    if (game.arenaMatting > 0) LoadMatting(game);
    LoadCanvas(game);
    LoadApron(game);
    for (int side = 1; side <= 4; ++side) LoadRope(game, side);
    // Drawn even when no cage follows, so the random numbers that come later do not depend on the
    // cage. All four walls share this colour.
    const Colour drawn = DrawColour(game);
    if (game.arenaCage > 0 && game.screen == Screen::Match) LoadCage(game, drawn);
    PlaceRopes(game);
    PlaceCage(game);
}
