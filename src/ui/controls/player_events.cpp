#include "ui/controls/player_events.h"

#include <utility>

#include "career/gym/gym.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/lifecycle.h"
#include "promos/choices.h"
#include "ui/controls/input.h"
#include "ui/screen_flow.h"

namespace {

/// What was held before a question or a contract decides nothing: there the other thumb has to be seen to lift.
bool IsAsked(const GameState& game) { return game.matchPromo > 0 && AwaitsPlayer(game); }

/// Whether the second event lets go of what the first one pressed, or answers with what it let go.
bool Undoes(const GameState& game, const InputEvent& press, const InputEvent& event) {
    switch (event.kind) {
        case InputKind::PointerDown: return press.kind == InputKind::PointerUp && IsAsked(game);
        case InputKind::PointerUp: return press.kind == InputKind::PointerDown;
        case InputKind::FingerUp: return press.kind == InputKind::FingerDown && press.id == event.id;
        case InputKind::KeyUp: return press.kind == InputKind::KeyDown && press.key == event.key;
        case InputKind::PadControl: return press.kind == event.kind && press.id == event.id && press.control == event.control && press.value != 0 && event.value == 0;
        default: return false;
    }
}

/// He leaves the program, and it may have ended before he comes back.
void KeepWork(GameState& game) {
    if (game.scene && game.scene->keep) game.scene->keep(game);
}

void Take(GameState& game, const InputEvent& event) {
    switch (event.kind) {
        case InputKind::Deactivate: return KeepWork(game), DeactivateDevice(game);
        case InputKind::Activate: return ReactivateDevice(game);
        case InputKind::Close: return KeepWork(game), QuitGame(game);
        default: return TakeInputEvent(game, event);
    }
}

/// A drill counts taps. If each had a frame of its own, those of quick thumbs would go on when it is over.
bool CountsTaps(const GameState& game, const InputEvent& event) {
    const bool byKey = event.kind == InputKind::KeyUp || event.kind == InputKind::PadControl;
    return game.screen == Screen::Training && OnDrill(game) && !byKey;
}

/// A press on a page of the editor that does not take any yet waits for it. A double click was meant for the page before.
bool ComesEarly(const GameState& game, const InputEvent& event) {
    constexpr int doubleClick = 4;
    return event.kind == InputKind::PointerDown && game.screen == Screen::Editor && game.gotim > doubleClick && !HasSettled(game);
}

/// For whoever leaves the program there may be no next frame.
bool LeavesOrReturns(const InputEvent& event) {
    return event.kind == InputKind::Close || event.kind == InputKind::Deactivate || event.kind == InputKind::Activate;
}

/// A thumb that rests on the glass doesn't make a page deaf to the other one. Where fingers work together, or mean something by lifting, the first one counts.
bool NewestFingerPoints(const GameState& game) {
    constexpr int byLifting[] = {Screen::RosterSelect, Screen::CharacterSelect, Screen::Search, Screen::Preview};
    const bool byGestures = game.screen == Screen::Match && game.optControl == Scheme::Touch && game.matchPaused == 0 && game.matchPromo == 0;
    return !byGestures && !FindInArray(byLifting, game.screen);
}

}  // namespace

/// A press that is let go within the same frame lasts until the next one, or no screen would ever see it.
void TakeEvents(GameState& game) {
    std::vector<InputEvent> waiting = std::exchange(game.heldEvents, {}), taken;
    game.cWheel = 0;
    game.inputQueue.LetNewestFingerPoint(NewestFingerPoints(game));
    if (!waiting.empty() && waiting.front().kind == InputKind::PointerDown)  // it means the place where it was made
        game.inputQueue.Push({.kind = InputKind::PointerMove, .x = waiting.front().x, .y = waiting.front().y});
    for (InputEvent event; game.inputQueue.Next(event);) waiting.push_back(event);
    for (const InputEvent& event : waiting) {
        const bool tooQuick = !CountsTaps(game, event) && std::any_of(taken.begin(), taken.end(), [&](const InputEvent& press) { return Undoes(game, press, event); });
        if (!LeavesOrReturns(event) && (tooQuick || ComesEarly(game, event) || !game.heldEvents.empty())) {
            game.heldEvents.push_back(event);
        } else {
            taken.push_back(event);
            Take(game, event);
        }
    }
}
