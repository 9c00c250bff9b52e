#pragma once
#include <span>

#include "ui/menus.h"

/// A page of the title screen or the editor. In the editor x is counted from the middle of its column of boxes.
struct MenuPage {
    int page;
    std::span<const BoxRow> boxes;
};
extern const std::span<const MenuPage> titlePages, editorPages;
