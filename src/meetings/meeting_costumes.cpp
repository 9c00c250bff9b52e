#include "meetings/meeting_costumes.h"

#include "core/game_state.h"

int GetMeetingCostume(const GameState&, const PlayerRecord&) { return CostumeKind::Casual; }
