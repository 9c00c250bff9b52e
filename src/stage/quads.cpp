#include "stage/quads.h"

#include <algorithm>
#include <cmath>
#include <numbers>

Placement Placement::Inside(double toX, double toY, double scaleX, double scaleY, double turn) const {
    double across = 1, down = 0;
    if (turn != 0) across = std::cos(turn * std::numbers::pi / 180), down = std::sin(turn * std::numbers::pi / 180);
    return {
        .acrossX = (acrossX * across + downX * down) * scaleX, .acrossY = (acrossY * across + downY * down) * scaleX,
        .downX = (downX * across - acrossX * down) * scaleY, .downY = (downY * across - acrossY * down) * scaleY,
        .x = x + acrossX * toX + downX * toY, .y = y + acrossY * toX + downY * toY};
}

double Placement::Scale() const { return std::max(std::hypot(acrossX, acrossY), std::hypot(downX, downY)); }

void Quads::AddTile(const Tile& tile, const Placement& at, SDL_Color colour) {
    if (tile.page != page) {
        Draw();
        page = tile.page;
    }
    for (const int corner : {0, 1, 2, 3}) {
        const auto right = static_cast<float>(corner & 1), low = static_cast<float>(corner >> 1);
        const double x = tile.place.x + right * tile.place.w, y = tile.place.y + low * tile.place.h;
        corners.push_back({{static_cast<float>(at.acrossX * x + at.downX * y + at.x), static_cast<float>(at.acrossY * x + at.downY * y + at.y)},
                           colour,
                           {tile.source.x + right * tile.source.w, tile.source.y + low * tile.source.h}});
    }
}

void Quads::Add(const Sprite& sprite, const Placement& placement, const Shade& shade, bool multiplies) {
    if (multiplies != multiplying) {
        Draw();
        multiplying = multiplies;
    }
    constexpr double most = 6;
    double left[3] = {shade.red, shade.green, shade.blue};
    if (shade.grey) left[0] = left[1] = left[2] = 0.21 * shade.red + 0.72 * shade.green + 0.07 * shade.blue;
    for (double& part : left) part = std::clamp(part, 0.0, most);

    const double opaque = std::clamp(shade.alpha, 0.0, 1.0) * 255;
    bool first = true;
    do {  // What a multiplier has above 1 is drawn again with alpha 0: that adds light.
        const auto take = [opaque](double& part) {
            const double now = std::min(part, 1.0);
            part -= now;
            return static_cast<std::uint8_t>(now * opaque + 0.5);
        };
        const std::uint8_t red = take(left[0]), green = take(left[1]), blue = take(left[2]);
        const SDL_Color colour{red, green, blue, static_cast<std::uint8_t>(first ? opaque + 0.5 : 0)};
        for (int i = 0; i < sprite.tileCount; ++i) AddTile(atlas.TilesOf(sprite)[i], placement, colour);
        first = false;
    } while (std::max({left[0], left[1], left[2]}) > 0.002);
}

void Quads::Draw() {
    if (corners.empty()) return;
    const std::size_t needed = corners.size() / 4 * 6;
    for (int corner = static_cast<int>(triangles.size()) / 6 * 4; triangles.size() < needed; corner += 4)
        for (const int i : {0, 1, 2, 2, 1, 3}) triangles.push_back(corner + i);

    SDL_Texture* texture = atlas.Page(page);
    if (multiplying) SDL_SetTextureBlendMode(texture, MultiplyingBlend());
    SDL_RenderGeometry(renderer, texture, corners.data(), static_cast<int>(corners.size()), triangles.data(), static_cast<int>(needed));
    if (multiplying) SDL_SetTextureBlendMode(texture, CoveringBlend());
    if (noted) noted->push_back({texture, corners, {triangles.begin(), triangles.begin() + static_cast<std::ptrdiff_t>(needed)}});
    corners.clear();
}
