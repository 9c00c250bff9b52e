#include "meetings/meetings.h"

#include "core/game_state.h"

/// Until people have something to talk about, the week's meetings are over at once.
void FindMeetings(GameState& game) {
    constexpr int allHeld = 4;
    game.gamMeetings = allHeld;
    game.screen = Screen::Calendar;
}

void FindMatchMeetings(GameState&) {}
