/*
 * Explains the controls with pictures and words laid over the match. ShowLegend drops what it
 * showed before, hides the prompts of the match, names the keys, screen buttons or gestures,
 * whichever are in use, and adds advice below the top. NameButtonsUntilBell runs by itself and
 * puts words to the screen buttons before the match begins. Each of the two has its own list of
 * clips, so emptying one leaves the other as it is.
 */
#include "ui/controls/legend.h"

#include <string>
#include <vector>

#include "core/game_state.h"
#include "core/options.h"
#include "match/match_descriptions.h"
#include "ui/controls/key_prompts.h"
#include "ui/screen_flow.h"

namespace {

struct Legend : ScreenMemory {
    std::vector<Clip> pictures;
    std::vector<Clip> untilBell;  ///< the words of the buttons, while there is time to read them
};

// ---- Buttons on the screen ----

void Repeat(GameState& game, std::vector<Clip>& pictures, const Picture& button) {
    // The reference holds only until the next picture is added, when the vector may move its
    // clips.
    Clip& picture = pictures.emplace_back(Clip(game, button.Art(), button.frame));
    picture->scaleX = button.scaleX;
    picture->scaleY = button.scaleY;
    picture->turn = button.turn;
    picture->MoveTo(button.x, button.y);
}

void Write(GameState& game, std::vector<Clip>& pictures, double x, double y, const char* word) {
    Clip& plate = pictures.emplace_back(Clip(game, "ControlWord"));
    plate->scaleX = game.buttonResX;
    plate->scaleY = game.buttonResY;
    plate->MoveTo(x, y);
    plate->SetText("Word", word);
}

void WriteWords(GameState& game, std::vector<Clip>& pictures) {
    constexpr const char* words[] = {"Attack", "Grapple", "Run", "Pick up", "Taunt / Pin"};
    constexpr int edge = 32;
    // The words follow the order of gButton, which counts from 1. With buttonResY at 2 a word
    // stands 64 below the position of its button.
    for (int button = 1; button <= 5; ++button) Write(game, pictures, game.gButton[button]->x, game.gButton[button]->y + edge * game.buttonResY, words[button - 1]);
}

void NameButtons(GameState& game, std::vector<Clip>& pictures) {
    // The first button answers for all nine pictures; without it none of them is touched.
    if (!game.gButton[1]) return;
    for (int arrow = 1; arrow <= 4; ++arrow) Repeat(game, pictures, *game.gDirection[arrow]);
    for (int button = 1; button <= 5; ++button) Repeat(game, pictures, *game.gButton[button]);
    Write(game, pictures, game.gDirection[1]->x, game.gDirection[1]->y, "Move");
    WriteWords(game, pictures);
}

// ---- Fingers on the people themselves ----

void NameGestures(GameState& game, std::vector<Clip>& pictures) {
    constexpr struct { double x, y; const char* words; } gestures[] = {
        {102, 150, "Hold a finger: walk there"}, {102, 200, "Tap a rival: strike"}, {102, 260, "Flick from yourself: run, dive"},
        {498, 150, "Pinch: grapple, pick up"}, {498, 200, "Spread: pin, taunt, drop"}, {498, 260, "Grappling, flick: throw"}};
    for (const auto& gesture : gestures) {
        pictures.push_back(PlacePicture(game, "ControlWord", gesture.x, gesture.y, 2));
        pictures.back()->SetText("Word", gesture.words);
    }
}

// ---- What several controls do together, and what matters now ----

std::string AdviceNow(const GameState& game) {
    // The first case that fits wins: once the player takes part, a tag match with elimination
    // tells him how to tag, not how to throw rivals out.
    if (game.matchState == 0 && game.players[game.matchPlayer].pActive < Active::TakesPart) return "Walk to the ring yourself";
    if (game.matchTeams == Teams::Tag) return "To tag, walk to your partner at the ropes";
    if (game.matchCountOuts == CountOuts::Elimination) return "Drag rivals to the ropes and throw them out";
    if (game.matchPins == 0) return DescribeRules(game, 1);
    return game.matchRules == Rules::Strict ? "Drag a rival off the ropes before you pin" : "Whoever is down can be pinned";
}

void Advise(GameState& game, std::vector<Clip>& pictures) {
    std::vector<std::string> lines{"Arrow + Attack: high blow.  Run + Attack: big attack", "After a grapple: arrow + button choose the move", AdviceNow(game)};
    // Done before any line is placed, so that the advice that is left moves up to the first row.
    // All three would stand at 58, 80 and 102.
    if (game.optControl == Scheme::Touch && game.optGamepad <= 0) lines.erase(lines.begin(), lines.begin() + 2);  // fingers press no buttons
    int y = game.optTV > 0 ? 69 : 58;  // below the stars
    for (const std::string& line : lines) {
        pictures.push_back(PlacePicture(game, "ControlWord", 300, y, 3));
        pictures.back()->SetText("Word", line);
        y += 22;
    }
}

/// Their words of the moment would shine through those of the legend.
void ShowPrompts(GameState& game, bool shown) {
    // Alpha belongs to the fading in RunPrompt. Changing only visible brings the prompts back as
    // bright as they were.
    for (int n = 1; n <= game.no_keys; ++n) game.gKey[n]->visible = shown;
}

}  // namespace

void ShowLegend(GameState& game, bool shown) {
    auto& pictures = game.Own<Legend>().pictures;
    pictures.clear();
    // Has to come before the return, since a call with shown false ends there and must still give
    // the prompts back.
    ShowPrompts(game, !shown);
    if (!shown || game.optControl == Scheme::Computer || game.matchPlayer == 0) return;
    // A controller goes before the screen's own controls, also on a device without a desktop.
    if (OnDesktop(game) || game.optGamepad > 0) NameControls(game, pictures);
    else if (game.optControl == Scheme::Buttons) NameButtons(game, pictures);
    else NameGestures(game, pictures);
    Advise(game, pictures);
    // In the order of the list, so words added after a picture end up above it.
    for (const Clip& picture : pictures) picture.ToTop();
}

void NameButtonsUntilBell(GameState& game) {
    auto& words = game.Own<Legend>().untilBell;
    const bool isQuiet = game.matchState == 0 && game.matchPromo == 0 && game.comTim == 0;
    if (!isQuiet || !game.gButton[1] || game.gButton[1]->alpha == 0) return words.clear();
    // Written once and then kept. Only a frame that empties the list lets them be made again.
    if (words.empty()) WriteWords(game, words);
}
