#pragma once

struct GameState;
struct PlayerRecord;

int GetMeetingCostume(const GameState&, const PlayerRecord&);  ///< what somebody wears to a talk
