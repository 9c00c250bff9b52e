/*
 * Draws the pairs of bodies whose title begins with a given text, as single poses or tick by tick.
 * Play turns the pairs into scenes, ShootHolds thins these out and finds the grid and the zoom,
 * and Add gives the two bodies of each scene to the sheet. A scene carries its takes from the
 * start up to its tick, because the sheet plays them in turn and an eased pose grows out of the
 * one before.
 */
#include "pairs.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "bodies/figure/pose_table.h"
#include "bodies/figure/rendering.h"
#include "poser.h"
#include "table_file.h"

namespace {

/// The two bodies of a pair at a tick, with all that led there.
struct Scene { const Pair* pair; std::vector<Take> holder, held; };

double SizeOf(const GameState& game, int character) { return game.characters[character].charScale[0] / 100.0; }

Take TakeOf(const PairBody& body, const Pair& pair, int tween) {
    Take take{.pose = body.frame, .tween = tween};
    take.turned = body.turned;
    take.limbDepth = body.depth;
    // Compares addresses, so body has to be the pair's own member and not a copy; only the held
    // one gets the pair's depth.
    take.depth = &body == &pair.held ? pair.depth : 0;
    return take;
}

std::vector<Scene> Play(const GameState& game, const std::vector<const Pair*>& pairs, const PairView& view) {
    std::vector<Scene> scenes;
    double x = 0;
    int dir = view.dir;
    for (const Pair* pair : pairs) {
        if (view.ticks && pair->turns) dir = -dir;
        for (int tick = 1; tick <= (view.ticks ? pair->ticks : 1); ++tick) {
            const bool eased = view.ticks && !scenes.empty();
            // Tick by tick, a scene is the one before with one more take, so the tenth holds ten.
            // Without ticks each pair starts empty and gets a single take.
            Scene scene = eased ? scenes.back() : Scene{};
            scene.pair = pair;
            Take holder = TakeOf(pair->holder, *pair, eased ? pair->tween : 1), held = TakeOf(pair->held, *pair, eased ? pair->tween : 1);
            x = SmoothTransition(x, pair->ahead * dir, held.tween);
            // Limbs snap only as a pair begins; in its later ticks the takes keep their default of
            // no snapping.
            if (tick == 1) {
                holder.snapped = pair->holder.snapped;
                held.snapped = pair->held.snapped;
            }
            holder.up = pair->holder.up;
            held.up = pair->held.up * SizeOf(game, view.holder);  // a taller man lifts higher
            holder.dir = dir;
            held.dir = dir * pair->facing;
            held.x = x;
            scene.holder.push_back(holder);
            scene.held.push_back(held);
            scenes.push_back(scene);
        }
    }
    return scenes;
}

void Add(Sheet& sheet, const GameState& game, int character, std::vector<Take> takes, double middle, double feet) {
    for (Take& take : takes) take.x = middle + take.x * game.camZoom;
    sheet.Add({.character = character, .pose = takes.back().pose, .x = takes.back().x, .y = feet, .takes = takes});
}

}  // namespace

bool ShootHolds(GameState& game, Sheet& sheet, const Poser& poser, const std::string& title, const PairView& view) {
    std::vector<const Pair*> pairs;
    for (const Pair& pair : poser.Pairs())
        if (pair.title.starts_with(title)) pairs.push_back(&pair);
    if (pairs.empty()) return std::fprintf(stderr, "no pair is called %s\n", title.c_str()), false;

    std::vector<Scene> scenes = Play(game, pairs, view);
    if (view.ticks) {
        const auto tick = [&](int n) { return scenes.begin() + std::clamp(n, 0, static_cast<int>(scenes.size()) - 1); };
        // Counts from 0 and takes in both ends: 3 and 7 keep five scenes. Numbers beyond the film
        // are moved to its first or last scene.
        scenes = std::vector<Scene>(tick((*view.ticks)[0]), tick((*view.ticks)[1]) + 1);
    }
    constexpr std::size_t mostScenes = 25;  // a sheet holds 50 people
    if (const std::size_t every = (scenes.size() + mostScenes - 1) / mostScenes; every > 1) {
        std::size_t kept = 0;
        // Keeps the last of each group: 60 scenes give every = 3 and leave 2, 5 and so on to 59,
        // which is 20. Nothing is lost to the easing, since a kept scene has the takes that led to
        // it.
        for (std::size_t i = every - 1; i < scenes.size(); i += every) scenes[kept++] = scenes[i];
        scenes.resize(kept);
    }
    const int count = static_cast<int>(scenes.size());
    constexpr double cellWidth = 190, cellHeight = 245;
    const auto zoomWith = [&](int columns) { return std::min(game.screenWidth / (columns * cellWidth), game.screenHeight / ((count + columns - 1) / columns * cellHeight)); };
    int columns = std::max(view.columns, 1);
    // More columns are taken only if the zoom grows. With 4 scenes on 1200 by 700 px, one column
    // allows 0.71, two and three 1.43, and four 1.58, so four are taken.
    for (int wider = 2; view.columns <= 0 && wider <= count; ++wider)
        if (zoomWith(wider) > zoomWith(columns)) columns = wider;
    const int rows = (count + columns - 1) / columns;
    // Set before Add, which turns the distances into sheet pixels with it.
    game.camZoom = std::min(view.zoom, zoomWith(columns));
    for (int i = 0; i < count; ++i) {
        const Scene& scene = scenes[i];
        const double width = static_cast<double>(game.screenWidth) / columns, feet = (i / columns + 1) * (static_cast<double>(game.screenHeight) / rows) - 26;
        // Goes back by half the distance, so that the pair as a whole is centred: 40 px apart at
        // zoom 2, they stand 40 px to either side.
        const double middle = (i % columns + 0.5) * width - scene.held.back().x / 2 * game.camZoom;
        Add(sheet, game, view.holder, scene.holder, middle, feet);
        Add(sheet, game, view.held, scene.held, middle, feet);
        sheet.Write(std::to_string(scene.pair->holder.frame) + ":" + std::to_string(scene.pair->held.frame), (i % columns + 0.5) * width, feet + 10, 0xFFAD19);
    }
    return true;
}
