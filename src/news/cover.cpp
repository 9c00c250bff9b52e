/*
 * Draws the figures on the cover of page game.foc and keeps their heads inside it. ShowFigures
 * draws everybody first, because the tests for faces read the limbs that RenderFrame has placed.
 * When gotim is 0 the two are also moved apart, and the new pX and pZ stay in their records for
 * later frames. Blood, mood, face and props follow, with the depth sorting last.
 */
#include "news/cover.h"

#include <algorithm>

#include "bodies/figure/faces.h"
#include "bodies/figure/portrait_props.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "news/tales.h"

namespace {

/// Giants stand lower, whoever bends over higher and further in, so that their faces are on the cover and not behind its headline.
void KeepHeadOnCover(GameState& game, PlayerRecord& body) {
    constexpr double hairline = 34, lowest = 135, cover = 290, margin = 22;
    if (body.pY < 0) return;
    const auto head = body.pLimb[Slot::Head]->Bounds();
    // At scale 1 a head at y 20 goes down by 34 - 20 = 14, one at 150 goes up by 15, and one
    // between 34 and 135 keeps its height.
    const double below = std::min(lowest * game.resY - head.y, 0.0), above = std::max(hairline * game.resY - head.y, 0.0) + below;
    const double aside = std::max(margin * game.resX - head.x, 0.0) + std::min((cover - margin) * game.resX - head.x - head.width, 0.0);
    if (above == 0 && aside == 0) return;
    body.pX += aside;
    body.pY += above;
    // Drawn again, since the limbs still stand where the old place put them.
    RenderFrame(game, body);
}

/// Nobody smiles about a wound or a death, nor about news that he could do without.
bool IsGrave(const GameState& game, const NewsArticle& article, const PlayerRecord& body) {
    constexpr int silence = -1;
    const CharacterRecord& person = game.characters[article.eChar[body.id]];
    const bool isLessHappy = body.id == 1 && person.charNewStat[Stat::Happiness] < person.charOldStat[Stat::Happiness];
    return article.eReaction == silence || person.charInjured > Injury::None || isLessHappy;
}

void Draw(GameState& game, PlayerRecord& body) {
    body.pAnimFrame = game.articles[game.foc].eAnim[body.id];
    body.pTransition = 1;
    RenderFrame(game, body);
    KeepHeadOnCover(game, body);
}

/// The second steps aside as far as the cover reaches.
void StepAside(GameState& game) {
    constexpr int steps = 15, step = 10;
    PlayerRecord &first = game.players[1], &second = game.players[2];
    const double away = second.pLimb[Slot::Head]->x < first.pLimb[Slot::Head]->x ? -step : step;
    // A step moves the second by 10 and the first by 5 the other way, then redraws both so that
    // HidesFace sees the new limbs. Draw may push a head back from the edge, so the faces need not
    // come free and the steps are limited.
    for (int taken = 0; taken < steps && HidesFace(first, second); ++taken) {
        second.pX += away * game.resX, first.pX -= away * game.resX / 2;
        for (PlayerRecord* body : {&first, &second}) Draw(game, *body);
    }
}

/// Where that is not enough, he stands before the other's arm.
void ShowBothFaces(GameState& game) {
    PlayerRecord &first = game.players[1], &second = game.players[2];
    if (second.pY < 0) return;
    StepAside(game);
    // The second comes forward only if he would not hide the first face in turn.
    if (!HidesFace(first, second) || HidesFace(second, first)) return;
    second.pZ = second.pFilterZ = first.pZ + 1;
    Draw(game, second);
}

}  // namespace

// Sixteen points spread over the face are tried; two covered ones make it hidden, a single one is
// let pass.
bool HidesFace(const PlayerRecord& before, const PlayerRecord& behind) {
    constexpr double places[] = {0.2, 0.4, 0.6, 0.8};
    constexpr int much = 2;
    const Box face = behind.pLimb[Slot::Head]->Bounds();
    int hidden = 0;
    for (double across : places)
        for (double down : places)
            hidden += std::ranges::any_of(before.pLimb.values, [&](const Clip& limb) { return limb && limb->Covers(face.x + across * face.width, face.y + down * face.height); });
    return hidden >= much;
}

void ShowFigures(GameState& game) {
    const NewsArticle& article = game.articles[game.foc];
    for (PlayerRecord& body : game.players) Draw(game, body);
    if (game.gotim == 0) ShowBothFaces(game);
    for (PlayerRecord& body : game.players) {
        body.pBlood = body.id == 1 && article.eEvent == Tale::Stitches;
        body.pDT = IsGrave(game, article, body);
        FacialExpressions(game, body);
        HoldPortraitProp(game, body.id);
    }
    DepthSorting(game);
}
