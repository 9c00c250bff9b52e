/*
 * Turns a lesson's word for a control into the text that fits the player's device and language.
 * HandsOf picks the column from the options and the first pad's type, ControlName finds the row,
 * and outside English Translate reworks the English name it finds there.
 */
#include "promos/control_names.h"

#include "core/game_state.h"
#include "core/options.h"

namespace {

// The columns stand in the order of Hands, whose value is the index: "run" with Shapes is the
// fourth, "(X) button". A new kind of hands needs a new column in each row.
struct Name {
    std::string_view what;
    const char* names[5];  ///< by what the player holds
};
constexpr Name controls[] = {
    {"run", {"[Z] key", "(R) button", "(O) button", "(X) button", "(A) button"}},
    {"attack", {"[A] key", "(A) button", "(U) button", "SQUARE button", "(X) button"}},
    {"grab", {"[S] key", "(G) button", "(Y) button", "TRIANGLE button", "(Y) button"}},
    {"pick up", {"[X] key", "(P) button", "(A) button", "(O) button", "(B) button"}},
    {"taunt", {"SPACE BAR", "button T", "right stick", "right stick", "right stick"}},
    {"button", {"KEY", "BUTTON", "BUTTON", "BUTTON", "BUTTON"}},
    // More than a name
    {"your pick-up", {"[X] is your dedicated PICK-UP key", "The (P) button is for PICK-UP", "The (A) button is for PICK-UP", "The (O) button is for PICK-UP", "The (B) button is for PICK-UP"}},
    {"taunting", {"hitting the SPACE BAR", "pressing the TAUNT command", "pressing the TAUNT command", "pressing the TAUNT command", "pressing the TAUNT command"}}};

/// What has more than its mark to tell it by.
constexpr struct { std::string_view english; const char *chinese, *japanese; } translations[] = {
    {"SPACE BAR", "空格键", "スペースキー"}, {"button T", "(T)", "(T)"}, {"right stick", "右摇杆", "右スティック"}, {"KEY", "按键", "キー"}, {"BUTTON", "按键", "ボタン"},
    {"SQUARE button", "方块键", "四角ボタン"}, {"TRIANGLE button", "三角键", "三角ボタン"}};

// A name without a row of its own is cut before its first space, so "[Z] key" becomes "[Z]"; one
// without a space stays whole.
std::string Translate(std::string_view name, int language) {
    for (const auto& row : translations)
        if (row.english == name) return language == Language::Chinese ? row.chinese : row.japanese;
    return std::string(name.substr(0, name.find(' ')));
}

}  // namespace

// The screen or keyboard counts only while no controller is set; the type is read from pad 1.
Hands HandsOf(const GameState& game) {
    if (game.optGamepad <= 0) return OnDesktop(game) ? Keyboard : Touchscreen;
    const int type = game.pads[1].padType;
    if (type == 0) return Television;
    return type == 2 || type == 5 || type == 6 || type == 8 ? Shapes : Letters;
}

// The names are compared exactly, capitals included, and an unknown one gives an empty string.
std::string ControlName(const GameState& game, std::string_view control) {
    const Hands hands = HandsOf(game);
    for (const Name& row : controls)
        if (row.what == control) return game.optLanguage == Language::English ? row.names[hands] : Translate(row.names[hands], game.optLanguage);
    return {};
}
