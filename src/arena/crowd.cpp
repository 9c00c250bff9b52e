/*
 * Builds two crowd pictures, one far back and one in front at 1.25 times the size, and moves both
 * on by a frame per PlayCrowds call. LoadCrowds fills gUpperCrowd and gLowerCrowd, and on the way
 * tints and letters the signs held up in them.
 */
#include "arena/crowd.h"

#include "bodies/figure/rendering.h"
#include "characters/names.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "ui/formatting.h"

namespace {

constexpr int signs = 6;
constexpr int upperDepth = 2;

/// Dark boards have white letters. All are a little faded, which makes dark ones lighter.
int LetterColour(const Picture& board) {
    constexpr double paper = 0.8, dark = 0.5, fading = 0.38, faded = 0.77;
    const double colour = paper * (0.3 * board.red + 0.59 * board.green + 0.11 * board.blue);
    // Goes 38% of the way to 0.77: a grey board of 0.25 gives 0.2, then about 0.42, and gets white
    // letters; one of 0.5 gives 0.4, then 0.54, and gets dark ones.
    const double light = colour + fading * (faded - colour);
    return light < dark ? 0xFFFFFF : 0x1C1410;
}

void TintBoard(GameState& game, Picture& board) {
    const auto channel = [&](double from, double span) { return from + game.random.Real() * span; };
    const int draw = Rnd(game, 0, 3);
    if (draw > 1) return;
    const double from = draw == 0 ? 0.75 : 0.25, span = draw == 0 ? 0.5 : 1;
    // Separate variables fix the order of the random draws; as arguments of one call it would be
    // unspecified.
    const double red = channel(from, span), green = channel(from, span), blue = channel(from, span);
    board.Tint(red, green, blue);
}

/// No two fans had the same idea.
std::string WriteSign(GameState& game, Picture& crowd, int number) {
    const auto isTaken = [&](const std::string& text) {
        for (int other = 1; other < number; ++other)
            if (crowd.Child("Sign" + Dig(other)).Text("Message").text == text) return true;
        return false;
    };
    const int size = (number - 1) % 3 + 1;
    std::string text = GenerateSign(game, size);
    // After ten redraws the last text stands, even if taken. The comparison covers the signs
    // before this one, which WriteSigns has already lettered.
    for (int tries = 0; tries < 10 && isTaken(text); ++tries) text = GenerateSign(game, size);
    return text;
}

void WriteSigns(GameState& game, Picture& crowd) {
    const bool shown = game.optSigns > 0 && game.screen != Screen::Arena;
    for (int number = 1; number <= signs; ++number) {
        Picture& sign = crowd.Child("Sign" + Dig(number));
        sign.visible = shown;
        if (!shown) continue;
        Picture& board = sign.Child("Paper");  // the letters keep their own colour
        TintBoard(game, board);
        PictureText& message = sign.Text("Message");
        message.text = WriteSign(game, crowd, number);
        // Reads the board's colour, so the tint has to come first.
        message.colour = LetterColour(board);
    }
}

Clip LoadCrowd(GameState& game, int depth) {
    Clip crowd(game, "Crowd" + Dig(game.arenaCrowd));
    LogEntity(game, &*crowd, depth);
    WriteSigns(game, *crowd);
    return crowd;
}

void Play(const Clip& crowd) {
    // Runs from 1 to LastFrame and round again: of 4 frames, 3 leads to 4 and 4 to 1. The max
    // keeps % from dividing by zero.
    if (crowd) crowd->frame = crowd->frame % std::max(crowd->LastFrame(), 1) + 1;
}

}  // namespace

void LoadCrowds(GameState& game) {
    game.gUpperCrowd = LoadCrowd(game, upperDepth);
    game.gLowerCrowd = LoadCrowd(game, (game.arenaHeight + 90) * 1000);
    game.gLowerCrowd->Scale(1.25);
}

void PlayCrowds(GameState& game) {
    if (game.optCrowd == 0) return;
    Play(game.gUpperCrowd);
    Play(game.gLowerCrowd);
}
