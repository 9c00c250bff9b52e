/*
 * Answers whether a style may be shown, and dresses a picture in that style's colour with the
 * alpha the caller gives.
 */
#include "arena/effect_styles.h"

#include "core/game_state.h"

namespace {

constexpr Colour white, red{0.85, 0, 0}, yellow{0.9, 0.8, 0}, green{0, 0.7, 0}, soot{0.05, 0.05, 0.05};
constexpr Colour water{0.75, 0.85, 1}, beer{0.65, 0.4, 0.15};
// The style number is the index, so the order must match EffectStyle.
constexpr ListFrom1<Colour, 8> colours{{white, white, white, water, beer, red, yellow, green, soot}};

}  // namespace

bool IsAllowed(const GameState& game, int style) { return style != EffectStyle::Blood || game.optGore > 0; }

void ShowStyle(Picture& picture, int style, double alpha) {
    picture.Tint(colours[style]);
    picture.alpha = alpha;
    picture.visible = true;
}
