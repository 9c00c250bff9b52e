/*
 * Carries out the owner's current mission for a booker at once, by moving people between rosters
 * or by handing over the world title. WorkOnMission chooses the way; the helpers draw at random
 * whom to bring in or let go.
 */
#include "missions_at_work.h"

#include "career/career.h"
#include "career/missions.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

// Below 0 `gender` admits everybody. After 1000 draws without a fit the answer is 0.
int FindElsewhere(GameState& game, int gender) {
    for (int tries = 0; tries < 1000; ++tries) {
        const CharacterRecord& person = game.characters[Rnd(game, 1, game.no_chars)];
        const bool suits = person.charFed > Fed::Legends && person.charFed != game.fed && (gender < 0 || person.charGender == gender);
        if (suits && game.feds[person.charFed].fedBooker != person.id) return person.id;
    }
    return 0;
}

void LetSomebodyGo(GameState& game) {
    const FederationRecord& house = game.feds[game.fed];
    const int member = house.fedRoster[Rnd(game, 1, house.fedSize)];
    // If the draw hits the player's own character, nobody leaves this time.
    if (member != game.gamChar) MoveChar(game, member, Fed::School);
}

}  // namespace

void WorkOnMission(GameState& game) {
    if (!Books(game) || game.gamMission <= 0 || game.random.OneIn(2)) return;
    // The helpers read game.fed, so it must be the player's house before they run.
    const int house = game.fed = PlayersHouse(game);
    switch (game.gamMission) {
        case BookersMission::Savings: case BookersMission::Ratings: return;
        case BookersMission::Outsider: MoveChar(game, game.gamTarget, house); break;
        case BookersMission::Woman: MoveChar(game, FindElsewhere(game, Gender::Female), house); break;
        case BookersMission::MorePeople: MoveChar(game, FindElsewhere(game, -1), house); break;
        case BookersMission::FewerPeople: LetSomebodyGo(game); break;
        default: game.feds[house].fedChamp[Title::World] = FindBestChar(game, house, game.gamMission);
    }
    game.fed = house;
}
