/*
 * Finds where a push leads on the match preview and returns it; storing it is left to the caller.
 * Pushed works out the target by direction, and PreviewFocus then corrects it by whether the
 * speech options are open, that is, whether promoTim is above 0.
 */
#include "ui/preview_navigation.h"

#include <cmath>

#include "core/game_state.h"
#include "ui/controls/controllers.h"

namespace {

namespace Focus { enum : int { TheMatch, Play, Category, Script, Cast = 10 }; }

bool OnSpeech(int focus) { return focus == Focus::Category || focus == Focus::Script; }

int StepUp(int f) {
    switch (f) {
        case Focus::TheMatch: return f;
        case Focus::Play: return Focus::Cast + 1;
        case Focus::Script: return Focus::Category;
        default: return Focus::TheMatch;
    }
}

int StepDown(int f) {
    switch (f) {
        case Focus::TheMatch: return Focus::Cast + 1;
        case Focus::Category: return Focus::Script;
        default: return Focus::Play;
    }
}

/// The nearest person on that side, -1 left or 1 right, or he himself.
int Neighbour(const GameState& game, int f, int side) {
    // The match and the boxes have no neighbours, and their numbers would give no valid slot
    // below.
    if (f <= Focus::Cast) return f;
    const PlayerRecord& from = game.players[f - Focus::Cast];
    int nearest = from.id;
    double best = INFINITY;
    for (const PlayerRecord& body : game.players) {
        // Counted towards the side asked for: from x 200 to the left, 150 is 50 away, while 260
        // gives -60 and is passed over, as is he himself at 0.
        const double away = (body.pX - from.pX) * side;
        if (body.id > game.no_plays || body.pY <= 0 || away <= 0 || away >= best) continue;
        nearest = body.id;
        best = away;
    }
    return Focus::Cast + nearest;
}

int Pushed(const GameState& game) {
    const PadRecord& pad = MenuPad(game);
    const bool settingUp = game.screenAgenda == Request::Exhibition;
    int focus = game.foc;
    // All steps start from game.foc, so of several pushes the last that applies wins.
    if (settingUp && pad.padUp > 0.3) focus = StepUp(game.foc);
    if (settingUp && pad.padDown > 0.3) focus = StepDown(game.foc);
    if (game.foc > Focus::Cast && pad.padLeft > 0.3) focus = Neighbour(game, game.foc, -1);
    if (game.foc > Focus::Cast && pad.padRight > 0.3) focus = Neighbour(game, game.foc, 1);
    return focus;
}

}  // namespace

int PreviewFocus(GameState& game) {
    if (game.gamCard > 0) return game.foc;
    const int focus = Pushed(game);
    if (OnSpeech(focus)) return game.promoTim > 0 ? focus : Focus::Play;
    if (game.promoTim <= 0) return focus;
    game.promoTim = 0;  // the speech options close as the focus leaves them
    if (OnSpeech(game.foc)) return focus;
    // With the options open but the focus outside them, 0 and 1 end at the match and a person at
    // the play box.
    return focus < Focus::Category ? Focus::TheMatch : Focus::Play;
}
