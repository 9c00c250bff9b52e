/*
 * Turns finger positions on the screen into places in the world by taking away the camera's shift:
 * a touch at 500 with camX at -200 lies at 700.
 */
#include "ui/controls/touch_points.h"

#include "core/game_state.h"

WorldPoint FingerAt(const GameState& game, int slot) { return {game.touches[slot].cTouchX - game.camX, game.touches[slot].cTouchY - game.camY}; }

WorldPoint FingerStart(const GameState& game, int slot) { return {game.touches[slot].cTouchSX - game.camX, game.touches[slot].cTouchSY - game.camY}; }

WorldPoint Between(const WorldPoint& one, const WorldPoint& other) { return {(one.x + other.x) / 2, (one.y + other.y) / 2}; }

WorldPoint ReferencePoint(const GameState& game, const PlayerRecord& body) { return {body.pX, body.pY - game.optOffsetY}; }
