#pragma once

struct GameState;

void FindMeetings(GameState&);       ///< the next talk of the week, or the calendar when there is none
void FindMatchMeetings(GameState&);  ///< somebody may want a word after a match
bool IsWeekOver(const GameState&);   ///< a wrestler has had his match, and the word after it
