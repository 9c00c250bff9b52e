#include "career/missions.h"

#include "career/career.h"
#include "career/records.h"
#include "career/titles.h"
#include "characters/transfers.h"
#include "core/game_state.h"

namespace {

bool HasWrestlerMet(const GameState& game, const CharacterRecord& player) {
    switch (game.gamMission) {
        case WrestlersMission::Savings: return game.gamBank >= game.gamTarget;
        case WrestlersMission::LeaveSchool: return player.charFed != Fed::School;
        case WrestlersMission::Title: return HoldsTitle(game, player.id);
        case WrestlersMission::Wins: return MatchRecord(game, 1) >= game.gamTarget;
        default: return player.charStat[game.gamMission] >= game.gamTarget;
    }
}

bool HasBookerMet(const GameState& game, const FederationRecord& house) {
    const int champion = house.fedChamp[Title::World];
    switch (game.gamMission) {
        case BookersMission::Savings: return game.gamBank >= game.gamTarget;
        case BookersMission::Ratings: return house.fedPop >= game.gamTarget;
        case BookersMission::Outsider: return game.characters[game.gamTarget].charFed == house.id;
        case BookersMission::Woman: return CountGender(game, house.id, Gender::Female) > 0;
        case BookersMission::MorePeople: return house.fedSize >= game.gamTarget;
        case BookersMission::FewerPeople: return house.fedSize <= game.gamTarget;
        default: return champion > 0 && game.characters[champion].charStat[game.gamMission] >= game.gamTarget;
    }
}

}  // namespace

bool IsMissionMet(const GameState& game) {
    if (game.gamMission <= 0) return false;
    return Books(game) ? HasBookerMet(game, game.feds[PlayersHouse(game)]) : HasWrestlerMet(game, game.characters[game.gamChar]);
}

void CallOffMission(GameState& game, int character) {
    if (!Books(game) || game.gamMission != BookersMission::Outsider || game.gamTarget != character) return;
    game.gamMission = game.gamTarget = game.gamDeadline = 0;
}
