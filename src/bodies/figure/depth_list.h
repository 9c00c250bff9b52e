#pragma once
#include <vector>

#include "stage/clip.h"

/// What stands in a scene, with the depth at which it is drawn. Owners keep the index and rewrite the depth.
struct Entity {
    Picture* sprite = nullptr;
    int displayZ = 0;  ///< world depth x 1000 and a small rank; larger is nearer
};

struct DepthList {
    std::vector<Entity> unsortedEntities;
};
