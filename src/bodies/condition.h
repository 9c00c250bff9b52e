#pragma once

struct GameState;
struct PlayerRecord;

void MonitorStatus(GameState&, PlayerRecord&);  ///< a frame of health, balance, heat and of what ails him
