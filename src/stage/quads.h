#pragma once
#include <SDL.h>

#include <vector>

#include "stage/atlas.h"
#include "stage/picture.h"

/// Where and how something is drawn: turned, scaled, moved. Maps its own units to pixels.
struct Placement {
    double acrossX = 1, acrossY = 0, downX = 0, downY = 1, x = 0, y = 0;

    /// What lies inside it, placed by its own values.
    Placement Inside(double toX, double toY, double scaleX, double scaleY, double turn) const;
    /// Pixels that one unit takes, on its longer side.
    double Scale() const;
    bool IsUpright() const { return acrossY == 0 && downX == 0 && acrossX > 0 && downY > 0; }
};

/// Multipliers, opacity and the loss of colour, as they add up from parents to children.
struct Shade {
    double red = 1, green = 1, blue = 1, alpha = 1;
    bool grey = false;
};

/// What one draw call was given: for tools that measure.
struct DrawCall {
    SDL_Texture* texture;
    std::vector<SDL_Vertex> corners;
    std::vector<int> triangles;
};

/// Collects what is drawn and hands it to the graphics card in as few calls as possible.
class Quads {
public:
    Quads(SDL_Renderer* renderer, const Atlas& atlas) : renderer(renderer), atlas(atlas) {}

    void Add(const Sprite& sprite, const Placement& placement, const Shade& shade, bool multiplies = false, const Joint& joint = {});
    void Draw();
    void Drop() { corners.clear(); }
    /// Draw calls are also noted there, until told otherwise with nothing.
    void NoteCalls(std::vector<DrawCall>* notes) { noted = notes; }

private:
    void AddTile(const Tile& tile, const Placement& placement, SDL_Color colour, const Joint& joint);
    void AddRow(const Tile& tile, float height, const Placement& placement, SDL_Color colour, const Joint& joint);

    SDL_Renderer* renderer;
    const Atlas& atlas;
    std::vector<SDL_Vertex> corners;
    std::vector<int> triangles;  // the same pattern for every quad
    int page = 0;
    std::vector<DrawCall>* noted = nullptr;
    bool multiplying = false;
};
