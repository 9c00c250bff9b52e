/*
 * Turns sprites into textured quads in pixels and draws them in few SDL calls. Add splits a sprite
 * into passes of colour and into tiles, AddTile cuts a tile into rows, and AddRow places the
 * corners, bent where there is a joint. Corners pile up until the texture page or the blending
 * changes, since one call can have but one of each. What is left then waits for the caller's Draw.
 */
#include "stage/quads.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

/// Where a point lies once the drawing is bent: above the joint as drawn, within it on an arc, below it turned.
SDL_FPoint Bent(const Joint& joint, double x, double y) {
    const double top = joint.at - joint.breadth / 2;
    if (joint.turn == 0 || y <= top) return {static_cast<float>(x), static_cast<float>(y)};
    // The arc is as long as the breadth: 10 turned by 90 degrees gives a radius of 6.37, so the
    // kept line ends 6.37 below the top and as far to the left. A negative turn makes the radius
    // negative and bends to the right.
    const double radius = joint.breadth * 180 / (joint.turn * std::numbers::pi);
    const double within = std::min(y - top, joint.breadth), below = y - top - within;
    const double across = std::cos(within / radius), down = std::sin(within / radius);
    const double kept = joint.turn < 0 ? joint.breadth / 2 : 0;  // toes jut out to the right: where the instep folds, nothing is squeezed
    return {static_cast<float>(kept + (x - kept) * across - radius * (1 - across) - below * down),
            static_cast<float>(top + (x - kept + radius) * down + below * across)};
}

}  // namespace

// The child is scaled, then turned, then moved in its parent's units. On the default placement a
// scaleX of 2 and a turn of 90 give an acrossY of 2.
Placement Placement::Inside(double toX, double toY, double scaleX, double scaleY, double turn) const {
    double across = 1, down = 0;
    if (turn != 0) across = std::cos(turn * std::numbers::pi / 180), down = std::sin(turn * std::numbers::pi / 180);
    return {
        .acrossX = (acrossX * across + downX * down) * scaleX, .acrossY = (acrossY * across + downY * down) * scaleX,
        .downX = (downX * across - acrossX * down) * scaleY, .downY = (downY * across - acrossY * down) * scaleY,
        .x = x + acrossX * toX + downX * toY, .y = y + acrossY * toX + downY * toY};
}

double Placement::Scale() const { return std::max(std::hypot(acrossX, acrossY), std::hypot(downX, downY)); }

/// The ends of a row of the tile, whose top is 0 and whose bottom 1.
void Quads::AddRow(const Tile& tile, float height, const Placement& at, SDL_Color colour, const Joint& joint) {
    // Widths are bent at the scale of the heights and taken back below, or an uneven scale would
    // skew the turned part.
    const double broader = joint.turn == 0 ? 1 : std::hypot(at.acrossX, at.acrossY) / std::hypot(at.downX, at.downY);  // a stout leg bends as a slim one
    for (const float right : {0.0f, 1.0f}) {
        const SDL_FPoint point = Bent(joint, (tile.place.x + right * tile.place.w) * broader, tile.place.y + height * tile.place.h);
        const double x = point.x / broader, y = point.y;
        corners.push_back({{static_cast<float>(at.acrossX * x + at.downX * y + at.x), static_cast<float>(at.acrossY * x + at.downY * y + at.y)},
                           colour,
                           {tile.source.x + right * tile.source.w, tile.source.y + height * tile.source.h}});
    }
}

/// A bent drawing is laid in strips, the more the further it bends.
void Quads::AddTile(const Tile& tile, const Placement& at, SDL_Color colour, const Joint& joint) {
    if (tile.page != page) {
        Draw();
        page = tile.page;
    }
    AddRow(tile, 0, at, colour, joint);
    // A turn of 30 degrees gives 8 strips and up to 9 cuts; cuts outside the tile are left out.
    const int strips = joint.turn == 0 ? 0 : 1 + static_cast<int>(std::abs(joint.turn) / 4);
    for (int strip = 0; strips > 0 && strip <= strips; ++strip) {
        const double row = joint.at + joint.breadth * (1.0 * strip / strips - 0.5);
        const float height = static_cast<float>(row - tile.place.y) / tile.place.h;
        if (height <= 0 || height >= 1) continue;
        AddRow(tile, height, at, colour, joint);
        // Quads share no corners, so an inner row is stored twice to keep the count a multiple of
        // four.
        corners.insert(corners.end(), {corners.end()[-2], corners.end()[-1]});  // where one strip ends, the next begins
    }
    AddRow(tile, 1, at, colour, joint);
}

void Quads::Add(const Sprite& sprite, const Placement& placement, const Shade& shade, bool multiplies, const Joint& joint) {
    // Draw comes first, for what is waiting must still be blended the old way.
    if (multiplies != multiplying) {
        Draw();
        multiplying = multiplies;
    }
    constexpr double most = 6;
    double left[3] = {shade.red, shade.green, shade.blue};
    if (shade.grey) left[0] = left[1] = left[2] = Colour{shade.red, shade.green, shade.blue}.Lightness();
    // A multiplier of 2.5 takes three passes, with 1, 1 and 0.5, so 6 is also the most passes.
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
        for (int i = 0; i < sprite.tileCount; ++i) AddTile(atlas.TilesOf(sprite)[i], placement, colour, joint);
        first = false;
    } while (std::max({left[0], left[1], left[2]}) > 0.002);
}

void Quads::Draw() {
    if (corners.empty()) return;
    const std::size_t needed = corners.size() / 4 * 6;
    // The indices are kept for later calls and only added to: with 12 in store the next quad
    // starts at corner 8.
    for (int corner = static_cast<int>(triangles.size()) / 6 * 4; triangles.size() < needed; corner += 4)
        for (const int i : {0, 1, 2, 2, 1, 3}) triangles.push_back(corner + i);

    SDL_Texture* texture = atlas.Page(page);
    if (multiplying) SDL_SetTextureBlendMode(texture, MultiplyingBlend());
    SDL_RenderGeometry(renderer, texture, corners.data(), static_cast<int>(corners.size()), triangles.data(), static_cast<int>(needed));
    if (multiplying) SDL_SetTextureBlendMode(texture, CoveringBlend());
    // An earlier, larger call may have left more indices than this one used.
    if (noted) noted->push_back({texture, corners, {triangles.begin(), triangles.begin() + static_cast<std::ptrdiff_t>(needed)}});
    corners.clear();
}
