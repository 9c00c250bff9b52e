#include "stage/picture.h"

#include <algorithm>

void Picture::Show(std::string_view newArt, int newFrame) {
    frame = newFrame;
    if (art == newArt) return;
    art = newArt;
    family = nullptr;
}

int Picture::LastFrame() const { return 1; }

Picture& Picture::Child(std::string_view wanted) {
    for (const auto& child : children)
        if (child->name == wanted) return *child;
    Picture& child = *children.emplace_back(std::make_unique<Picture>());
    child.name = wanted;
    child.ownArt = false;
    return child;
}

bool Picture::HasPart(std::string_view) const { return true; }

Picture& Picture::Attach(std::string_view wanted, std::string_view newArt, int newFrame) {
    Picture& child = Child(wanted);
    child.ownArt = true;
    child.Show(newArt, newFrame);
    return child;
}

PictureText& Picture::Text(std::string_view wanted) {
    const auto found = std::ranges::find(texts, wanted, &PictureText::name);
    if (found != texts.end()) return *found;
    texts.push_back({.name = std::string(wanted), .text = {}});
    return texts.back();
}

Box Picture::Bounds() const { return {x, y, 0, 0}; }
