#include "promos/control_names.h"

#include "core/game_state.h"
#include "core/options.h"
#include "ui/pad_types.h"

namespace {

struct Name {
    std::string_view what;
    const char* names[5];  ///< by what the player holds
};
constexpr Name controls[] = {
    {"run", {"[Z]", "(R)", "(O)", "(X)", "(A)"}},
    {"attack", {"[A]", "(A)", "(U)", "SQUARE", "(X)"}},
    {"grab", {"[S]", "(G)", "(Y)", "TRIANGLE", "(Y)"}},
    {"pick up", {"[X]", "(P)", "(A)", "(O)", "(B)"}}};

}  // namespace

Hands HandsOf(const GameState& game) {
    if (game.optGamepad <= 0) return OnDesktop(game) ? Keyboard : Touchscreen;
    const int type = game.pads[1].padType;
    if (type == 0) return Television;
    return type == 2 || type == 5 || type == 6 || type == 8 ? Shapes : Letters;
}

std::string ControlName(const GameState& game, std::string_view control) {
    const Hands device = HandsOf(game);
    for (const Name& row : controls) {
        if (row.what != control) continue;
        const char* kind = device == Keyboard ? " key" : " button";
        return row.names[device] + std::string(game.optLanguage == Language::English ? kind : "");
    }
    return {};
}
