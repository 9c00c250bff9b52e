/*
 * Packs premultiplied pictures into a few large textures and notes for each piece where it sits on
 * its page and where it lies in the picture's units. Add puts an empty edge round the pixels and
 * cuts them into tiles; AddTile gets a spot from FindRoom, uploads the pixels and records the
 * tile. The row cursor belongs to the last page, so earlier pages aren't filled further. Sprites
 * are ranges in the tile list, which Clear empties, so none may be used after it.
 */
#include "stage/atlas.h"

#include <algorithm>
#include <cstring>

namespace {

constexpr int largestPage = 4096, largestTile = 2048;

SDL_BlendMode BlendWith(SDL_BlendFactor colour) {
    return SDL_ComposeCustomBlendMode(colour, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
                                      SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
}

// The smaller limit counts, up to largestPage: 2048 and 4096 give 2048. A limit of 0, as when the
// query fails, falls back to largestPage.
int PageSize(SDL_Renderer* renderer) {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    const int most = std::min(info.max_texture_width, info.max_texture_height);
    return most > 0 ? std::min(most, largestPage) : largestPage;
}

Pixels WithEmptyEdge(const Pixels& pixels) {
    Pixels framed{pixels.width + 2, pixels.height + 2, {}};
    framed.bytes.resize(static_cast<std::size_t>(framed.width) * framed.height * 4);
    for (int y = 0; y < pixels.height; ++y)
        std::memcpy(&framed.bytes[(static_cast<std::size_t>(y + 1) * framed.width + 1) * 4],
                    &pixels.bytes[static_cast<std::size_t>(y) * pixels.width * 4], static_cast<std::size_t>(pixels.width) * 4);
    return framed;
}

}  // namespace

SDL_BlendMode CoveringBlend() { return BlendWith(SDL_BLENDFACTOR_ONE); }
// Source times what lies below, plus what the alpha lets through: 0.25 at alpha 0.5 over 0.8 gives
// 0.2 + 0.4 = 0.6.
SDL_BlendMode MultiplyingBlend() { return BlendWith(SDL_BLENDFACTOR_DST_COLOR); }

Atlas::Atlas(SDL_Renderer* renderer) : renderer(renderer), pageSize(PageSize(renderer)) {}
Atlas::~Atlas() { Clear(); }

void Atlas::Clear() {
    for (SDL_Texture* page : pages) SDL_DestroyTexture(page);
    pages.clear();
    tiles.clear();
    rowX = rowY = rowHeight = 0;
}

bool Atlas::CanBlend() const {
    SDL_Texture* trial = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ABGR8888, SDL_TEXTUREACCESS_STATIC, 4, 4);
    const bool can = trial && SDL_SetTextureBlendMode(trial, CoveringBlend()) == 0;
    SDL_DestroyTexture(trial);
    return can;
}

/// Fills the last page in rows, then opens another.
SDL_Point Atlas::FindRoom(int width, int height) {
    if (rowX + width > pageSize) rowX = 0, rowY += rowHeight, rowHeight = 0;
    // Add keeps tiles no larger than a page, so a new page has room for the tile.
    if (pages.empty() || rowY + height > pageSize) {
        SDL_Texture* page = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ABGR8888, SDL_TEXTUREACCESS_STATIC, pageSize, pageSize);
        SDL_SetTextureBlendMode(page, CoveringBlend());
        SDL_SetTextureScaleMode(page, SDL_ScaleModeLinear);
        pages.push_back(page);
        rowX = rowY = rowHeight = 0;
    }
    const SDL_Point room{rowX, rowY};
    rowX += width;
    rowHeight = std::max(rowHeight, height);
    return room;
}

/// Stores the part of the picture that is `inside`, with its neighbouring pixels, so that tiles meet without a seam.
void Atlas::AddTile(const Pixels& framed, SDL_Rect inside, const Box& place) {
    const int left = std::max(inside.x - 1, 0), top = std::max(inside.y - 1, 0);
    const int right = std::min(inside.x + inside.w + 1, framed.width), bottom = std::min(inside.y + inside.h + 1, framed.height);
    const SDL_Point room = FindRoom(right - left, bottom - top);
    const SDL_Rect target{room.x, room.y, right - left, bottom - top};
    SDL_UpdateTexture(pages.back(), &target, &framed.bytes[(static_cast<std::size_t>(top) * framed.width + left) * 4], framed.width * 4);

    const auto share = [this](int pixel) { return static_cast<float>(pixel) / static_cast<float>(pageSize); };
    // The frame is two pixels wider than the picture, and its pixel 1 lies at place.x. 100 pixels
    // for 50 units give 0.5 a pixel, so the first tile begins at place.x - 0.5.
    const double unitX = place.width / (framed.width - 2), unitY = place.height / (framed.height - 2);
    tiles.push_back({.page = PageCount() - 1,
                     .source = {share(room.x + inside.x - left), share(room.y + inside.y - top), share(inside.w), share(inside.h)},
                     .place = {static_cast<float>(place.x + (inside.x - 1) * unitX), static_cast<float>(place.y + (inside.y - 1) * unitY),
                               static_cast<float>(inside.w * unitX), static_cast<float>(inside.h * unitY)}});
}

Sprite Atlas::Add(const Pixels& pixels, const Box& place) {
    Sprite sprite{static_cast<int>(tiles.size()), 0};
    // Otherwise the frame would be 2 pixels wide or high, and AddTile would divide by zero.
    if (pixels.width == 0 || pixels.height == 0) return sprite;
    const Pixels framed = WithEmptyEdge(pixels);
    // Two less, since AddTile adds up to one neighbour on each side: 2046 + 2 = 2048 still fits.
    const int step = std::min(largestTile, pageSize) - 2;
    for (int y = 0; y < framed.height; y += step)
        for (int x = 0; x < framed.width; x += step)
            AddTile(framed, {x, y, std::min(step, framed.width - x), std::min(step, framed.height - y)}, place);
    sprite.tileCount = static_cast<int>(tiles.size()) - sprite.firstTile;
    return sprite;
}
