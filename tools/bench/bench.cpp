/// How long a frame takes: the game's part of it, and its drawing beside the bare quads that it consists of.
///
///     bench                                  everything
///     bench --benchmark_filter=Title         what has that in its name
#include <SDL.h>
#include <benchmark/benchmark.h>

#include <cstdio>
#include <filesystem>
#include <memory>

#include "core/game_state.h"
#include "core/screen_flow.h"
#include "core/start_up.h"
#include "stage/painter.h"

namespace {

using Game = std::unique_ptr<GameState>;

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

/// Fifty people of thirteen limbs, each with two parts, all turned: the most that a match shows.
Game WithCrowdedRing(int width, int height) {
    Game game = std::make_unique<GameState>();
    if (!game->OpenWindow({.width = width, .height = height, .offscreen = true})) return nullptr;
    return game;
}

void AddPeople(Stage& stage, std::vector<Clip>& limbs) {
    constexpr const char* parts[] = {"Hips04", "Body15", "Head01", "Thigh01", "Shin01", "Thigh01", "Shin01",
                                     "Bicep01", "Forearm01", "Hand01", "Bicep01", "Forearm01", "Hand01"};
    for (int person = 0; person < 50; ++person)
        for (int limb = 0; limb < 13; ++limb) {
            Clip& clip = limbs.emplace_back(stage, parts[limb]);
            clip->MoveTo(40 + person % 25 * 30, 160 + person / 25 * 200 + limb * 5);
            clip->turn = person * 7 + limb * 13;
            clip->depth = person;
        }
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

void CrowdedRingDrawn(benchmark::State& state) {
    const Game game = WithCrowdedRing(853, 480);
    if (!game) return;
    std::vector<Clip> limbs;
    AddPeople(*game, limbs);
    DrawFrames(state, *game);
}
BENCHMARK(CrowdedRingDrawn)->Unit(benchmark::kMicrosecond)->UseRealTime();

void CrowdedRingBareQuads(benchmark::State& state) {
    const Game game = WithCrowdedRing(853, 480);
    if (!game) return;
    std::vector<Clip> limbs;
    AddPeople(*game, limbs);
    DrawBareQuads(state, *game);
}
BENCHMARK(CrowdedRingBareQuads)->Unit(benchmark::kMicrosecond)->UseRealTime();

}  // namespace

BENCHMARK_MAIN();
