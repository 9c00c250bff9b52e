#pragma once
#include <array>
#include <string_view>

/// The words from which names and the crowd's signs are made.
extern const std::array<std::string_view, 125> textFirstName;
extern const std::array<std::string_view, 76> textFemaleName;
extern const std::array<std::string_view, 126> textSurname;
extern const std::array<std::string_view, 77> textNickName;
extern const std::array<std::string_view, 50> textSign1;  ///< small
extern const std::array<std::string_view, 79> textSign2;
extern const std::array<std::string_view, 57> textSign3;  ///< large
