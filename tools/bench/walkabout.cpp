#include "walkabout.h"

#include <benchmark/benchmark.h>

#include "bodies/figure/rendering.h"

namespace {

/// Twenty people who walk about, without drawing ...
void WalkaboutRules(benchmark::State& state) {
    Walkabout game(1);
    for ([[maybe_unused]] auto round : state) game.Play(1);
}
BENCHMARK(WalkaboutRules)->Unit(benchmark::kMicrosecond);

/// ... and placing their limbs alone, which is to be a third of it at least.
void WalkaboutLimbs(benchmark::State& state) {
    Walkabout game(1);
    game.Play(1000);
    for ([[maybe_unused]] auto round : state)
        for (PlayerRecord& body : game.players) RenderFrame(game, body);
}
BENCHMARK(WalkaboutLimbs)->Unit(benchmark::kMicrosecond);

}  // namespace
