/// How long a frame takes: the game's part of it, and its drawing beside the bare quads that it consists of.
///
///     bench                                  everything
///     bench --benchmark_filter=Title         what has that in its name
#include <SDL.h>
#include <benchmark/benchmark.h>

#include <cstdio>
#include <filesystem>
#include <memory>

#include "bodies/figure/faces.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/pose_table.h"
#include "bodies/figure/rendering.h"
#include "characters/generation.h"
#include "core/game_state.h"
#include "shell/start_up.h"
#include "stage/painter.h"
#include "ui/screen_flow.h"

namespace {

using Game = std::unique_ptr<GameState>;
constexpr int fifty = 50;

/// One frame of people who stand and breathe.
void Breathe(GameState& game) {
    for (PlayerRecord& body : game.players) {
        body.pFilterZ = body.pZ;
        RenderFrame(game, body);
        FacialExpressions(game, body);
    }
    DepthSorting(game);
}

/// The program on the title screen, with stores that nobody keeps.
Game OnTitle(int width, int height) {
    const std::string stores = (std::filesystem::temp_directory_path() / "ringcraft-bench").string();
    std::filesystem::remove_all(stores);
    Game game = std::make_unique<GameState>();
    game->random = Random(1);
    game->stores.KeepIn(stores);
    if (width > 0 && !game->OpenWindow({.width = width, .height = height, .offscreen = true})) return nullptr;
    StartUp(*game);
    for (int frame = 0; frame < 200; ++frame) PlayFrame(*game);
    return game;
}

/// Fifty people in their costumes, of all kinds, spread over the ring and before it: more than any match shows.
Game WithCrowdedRing(int width, int height) {
    Game game = std::make_unique<GameState>();
    game->random = Random(1);
    std::string reason;
    FramesLoaded(*game, ReadData("Frames.txt").text, reason);
    if (width > 0 && !game->OpenWindow({.width = width, .height = height, .offscreen = true})) return nullptr;
    game->no_chars = 0;  // nobody to copy from, so each has clothes of his own
    for (CharacterRecord& person : game->characters) GenerateCharacter(*game, person.id);
    game->no_chars = game->characters.Count();
    game->screen = Screen::Match;
    game->optShadows = 1;
    game->players.SetCount(fifty);
    game->teams.SetCount(fifty);
    game->no_plays = game->no_wrestlers = fifty;
    for (PlayerRecord& body : game->players) {
        body.pChar = body.id;
        LoadPlayer(*game, body.id);
        body.pX = 40 + body.id % 25 * 32;
        body.pY = body.pZ = 200 + body.id / 25 * 120 + body.id % 7 * 15;
    }
    Breathe(*game);
    return game;
}

/// A drawing has ended when one of its pixels was read.
void WaitForDrawing(SDL_Renderer* renderer) {
    Uint32 pixel = 0;
    const SDL_Rect one{0, 0, 1, 1};
    SDL_RenderReadPixels(renderer, &one, SDL_PIXELFORMAT_ABGR8888, &pixel, 4);
}

void DrawFrames(benchmark::State& state, const Stage& stage) {
    Painter& painter = *stage.OpenPainter();
    painter.Paint(stage);
    for ([[maybe_unused]] auto round : state) {
        painter.Paint(stage);
        WaitForDrawing(painter.Renderer());
    }
}

void DrawBareQuads(benchmark::State& state, const Stage& stage) {
    Painter& painter = *stage.OpenPainter();
    const std::vector<DrawCall> calls = painter.PaintNoting(stage);
    std::size_t quads = 0;
    for (const DrawCall& call : calls) quads += call.corners.size() / 4;
    for ([[maybe_unused]] auto round : state) {
        SDL_RenderClear(painter.Renderer());
        for (const DrawCall& call : calls)
            SDL_RenderGeometry(painter.Renderer(), call.texture, call.corners.data(), static_cast<int>(call.corners.size()),
                               call.triangles.data(), static_cast<int>(call.triangles.size()));
        WaitForDrawing(painter.Renderer());
    }
    state.counters["calls"] = static_cast<double>(calls.size());
    state.counters["quads"] = static_cast<double>(quads);
}

void TitleRules(benchmark::State& state) {
    const Game game = OnTitle(0, 0);
    for ([[maybe_unused]] auto round : state) PlayFrame(*game);
}
BENCHMARK(TitleRules)->Unit(benchmark::kMicrosecond);

void TitleDrawn(benchmark::State& state) {
    if (const Game game = OnTitle(853, 480)) DrawFrames(state, *game);
}
BENCHMARK(TitleDrawn)->Unit(benchmark::kMicrosecond)->UseRealTime();

void TitleBareQuads(benchmark::State& state) {
    if (const Game game = OnTitle(853, 480)) DrawBareQuads(state, *game);
}
BENCHMARK(TitleBareQuads)->Unit(benchmark::kMicrosecond)->UseRealTime();

void CrowdedRingRules(benchmark::State& state) {
    const Game game = WithCrowdedRing(0, 0);
    for ([[maybe_unused]] auto round : state) Breathe(*game);
}
BENCHMARK(CrowdedRingRules)->Unit(benchmark::kMicrosecond);

void CrowdedRingDrawn(benchmark::State& state) {
    if (const Game game = WithCrowdedRing(853, 480)) DrawFrames(state, *game);
}
BENCHMARK(CrowdedRingDrawn)->Unit(benchmark::kMicrosecond)->UseRealTime();

void CrowdedRingBareQuads(benchmark::State& state) {
    if (const Game game = WithCrowdedRing(853, 480)) DrawBareQuads(state, *game);
}
BENCHMARK(CrowdedRingBareQuads)->Unit(benchmark::kMicrosecond)->UseRealTime();

}  // namespace

BENCHMARK_MAIN();
