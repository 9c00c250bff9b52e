#include <benchmark/benchmark.h>

#include "warehouse.h"

namespace {

/// A hundred pieces of furniture alone ...
void FurnitureRules(benchmark::State& state) {
    Warehouse game(1);
    game.Work(500);
    for ([[maybe_unused]] auto round : state) ItemCycle(game);
    state.counters["pieces"] = game.items.Count();
}
BENCHMARK(FurnitureRules)->Unit(benchmark::kMicrosecond);

/// ... and with twenty people who carry, break and burn them.
void WarehouseRules(benchmark::State& state) {
    Warehouse game(1);
    for ([[maybe_unused]] auto round : state) game.Work(1);
}
BENCHMARK(WarehouseRules)->Unit(benchmark::kMicrosecond);

}  // namespace
