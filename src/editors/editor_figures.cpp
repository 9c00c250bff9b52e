/*
 * Keeps two bodies on the editor's stage: figure 1 shows the working copy, and figure 2 is the
 * partner for moves and relationships. BringFigures loads both and must run before RunFigures,
 * which in each frame dresses, poses, places, draws and then shades them. The order matters,
 * because drawing uses the positions and poses set before it. oldCostume remembers what is worn,
 * so limbs are replaced only when that differs.
 */
#include "bodies/figure/faces.h"
#include "bodies/figure/grips.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/portrait_props.h"
#include "bodies/figure/rendering.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "editors/editor_frame.h"
#include "editors/editor_pages.h"
#include "editors/move_preview.h"

namespace {

bool IsAboutClothes(int page) { return IsLimbPage(page) || page == EditPage::BodyParts; }

// ---- What they wear ----

/// A page about clothes keeps the costume that is edited; elsewhere he wears what his role wears.
void Dress(GameState& game, PlayerRecord& figure) {
    if (!IsAboutClothes(game.screenPage) && game.screenPage != EditPage::PickList) figure.pCostume = game.characters[0].charRole;
    if (figure.pCostume == game.oldCostume) return;
    for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb) ReplaceLimb(game, figure, limb, game.characters[0].charLimb[figure.pCostume][limb]);
    game.oldCostume = figure.pCostume;
}

// ---- What they do ----

void HoldStill(PlayerRecord& body) {
    constexpr int plain = 1, ease = 5;
    body.pAnimFrame = plain;
    body.pTransition = ease;
}

// Runs for both bodies after PlayMove and before drawing, so nothing a previewed move leaves in
// these fields carries over into the picture.
void CalmDown(PlayerRecord& body) { body.pDT = body.pDizzy = body.pBlind = 0, body.pFlight = body.pGravity = 0; }

// ---- Where they stand ----

/// Beside him stands who matters to him; elsewhere nobody, unless he is needed for a move.
void PlaceCompanion(GameState& game, PlayerRecord& companion) {
    const PlayerRecord& figure = game.players[1];
    // The clamp keeps the index between 1 and 6 wherever the focus is: foc 9 looks at tie 6.
    const bool ties = game.screenPage == EditPage::Relationships && game.characters[0].charRelationship[std::clamp(game.foc, 1, 6)] > 0;
    if (ties) {
        companion.pX = figure.pX - 60 * game.resX;
        companion.pY = figure.pY - 10 * game.resY;
        companion.pDir = 1;
    } else if (!TakesTwo(game.Own<CharacterEditor>().wantedState)) {
        // This is off the stage. During a move for two nothing is set here, so the companion keeps
        // the place he has.
        companion.pX = companion.pY = -100;
    }
}

void Draw(GameState& game, PlayerRecord& body) {
    body.pTX = body.pX + body.pDir;
    body.pTY = body.pY - game.optOffsetY;
    body.pGround = body.pZ = body.pFilterZ = body.pY;
    RenderFrame(game, body);
    FacialExpressions(game, body);
    HoldPortraitProp(game, body.id);
}

/// What the mouse can press shines; a companion leaves the light to the one who is edited.
void ShadeFigures(GameState& game) {
    if (const int limb = PointedLimb(game); limb > 0) Shade(*game.players[1].pLimb[limb], {1.25, 1.25, 1.25});
    if (game.screenPage != EditPage::Relationships) return;
    for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb) Shade(*game.players[2].pLimb[limb], {0.82, 0.82, 0.82});
}

}  // namespace

// Multiplies what is there, so it adds up: 1.25 twice makes 1.5625. RunFigures has it done once a
// frame, after drawing.
void Shade(Picture& picture, const Colour& light) { picture.red *= light.red, picture.green *= light.green, picture.blue *= light.blue; }

void BringFigures(GameState& game) {
    game.no_plays = 2;
    game.players.SetCount(2);
    game.players[1].pChar = 0;
    // The second body starts with the stored record of the character whose copy figure 1 shows.
    game.players[2].pChar = game.editChar;
    for (PlayerRecord& body : game.players) {
        LoadPlayer(game, body.id);
        body.pX = body.id == 1 ? figureX * game.resX : -100;
        body.pY = body.id == 1 ? FigureFloor(game) : -100;
        body.pDir = 1;
        RenderFrame(game, body);
        LoadPortraitProp(game, body.id);
    }
    // Noted as already worn, so the first Dress leaves the limbs alone unless the costume changes.
    game.oldCostume = game.players[1].pCostume;
}

void RunFigures(GameState& game) {
    const auto& editor = game.Own<CharacterEditor>();
    PlayerRecord &figure = game.players[1], &companion = game.players[2];
    Dress(game, figure);
    if (figure.pHolding > 0 && game.screenPage != EditPage::Profile) UpdatePortraitProp(game, figure.id);  // he puts it away
    if (editor.wantedTaunt != 0) figure.pTaunt = 5, figure.pTauntFrame = editor.wantedTaunt;
    PlayMove(game, editor.wantedState);
    if (IsAboutClothes(game.screenPage)) HoldStill(figure);
    if (!TakesTwo(editor.wantedState)) HoldStill(companion);
    PlaceCompanion(game, companion);
    for (PlayerRecord& body : game.players) {
        CalmDown(body);
        Draw(game, body);
    }
    // A loop of its own, so that both bodies are drawn in their new places before a hold is looked
    // at.
    for (PlayerRecord& body : game.players) KeepHold(game, body);
    ShadeFigures(game);
    FollowFigures(game);
    DepthSorting(game);
}
