#pragma once
#include <span>
#include <string_view>

/// What is not in the list stays English.
struct Translation {
    std::string_view english, chinese, japanese;
};
extern const std::span<const Translation> translations;
