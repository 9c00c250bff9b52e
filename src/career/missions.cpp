/*
 * Answers for the running mission through its row in the table.
 */
#include "career/missions.h"

#include "career/career.h"
#include "career/missions_table.h"
#include "core/game_state.h"

int AimOf(const GameState& game, int mission) { return FindMission(game, mission).aim(game, mission); }
bool IsMissionMet(const GameState& game) { return game.gamMission > 0 && FindMission(game, game.gamMission).isMet(game, game.gamMission); }

void CallOffMission(GameState& game, int character) {
    // gamTarget is a character's number only in the Outsider mission; elsewhere an equal number
    // may be a percentage or a head count.
    if (!Books(game) || game.gamMission != BookersMission::Outsider || game.gamTarget != character) return;
    game.gamMission = game.gamTarget = game.gamDeadline = 0;
}
