#pragma once
#include <SDL.h>

#include <vector>

#include "stage/art.h"

/// A rectangle of an atlas page and where it lies round the picture's origin.
struct Tile {
    int page = 0;
    SDL_FRect source{};  ///< shares of the page
    SDL_FRect place{};   ///< in the picture's units
};

/// One picture in the atlas. Large ones are cut into several tiles.
struct Sprite {
    int firstTile = 0, tileCount = 0;
};

/// Textures that hold all pictures and letters in use. Few of them, since each change of texture costs a draw call.
class Atlas {
public:
    explicit Atlas(SDL_Renderer* renderer);
    ~Atlas();
    Atlas(const Atlas&) = delete;

    /// Pixels with an empty pixel all round, which is drawn too: it makes the edges of turned pictures soft.
    Sprite Add(const Pixels& pixels, const Box& place);
    const Tile* TilesOf(const Sprite& sprite) const { return &tiles[sprite.firstTile]; }
    SDL_Texture* Page(int page) const { return pages[page]; }
    int PageCount() const { return static_cast<int>(pages.size()); }
    void Clear();

    /// Whether the graphics driver can blend as the pages need it.
    bool CanBlend() const;

private:
    SDL_Point FindRoom(int width, int height);
    void AddTile(const Pixels& framed, SDL_Rect inside, const Box& place);

    SDL_Renderer* renderer;
    int pageSize;
    std::vector<SDL_Texture*> pages;
    std::vector<Tile> tiles;
    int rowX = 0, rowY = 0, rowHeight = 0;
};

/// How premultiplied colours cover what lies below, and how the lighting darkens it.
SDL_BlendMode CoveringBlend();
SDL_BlendMode MultiplyingBlend();
