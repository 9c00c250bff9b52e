/*
 * Fills the slots of a match and hands the characters to the player records. Wrestlers take the
 * slots from 1 to no_wrestlers and referees those after them. The steps depend on their order: the
 * teams must exist before anybody can be placed on the other side from the star, and the two main
 * people before the rest is filled around them.
 */
#include "career/booking/booking.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/scene_cast.h"

namespace {

void ClearCast(GameState& game) {
    constexpr int usualRoom = 20;
    ResetCast(game);
    // Slot 0 stays unused, hence the extra entry.
    game.matchCast.assign(std::max(game.no_plays, usualRoom) + 1, 0);
    game.players.SetCount(std::max(game.no_plays, game.players.Count()));
}

void FormSides(GameState& game) {
    if (game.matchTeams <= 0) return;
    // An odd number gives the second team one more: of 5, slots 1 and 2 are team 1 and 3 to 5 are
    // team 2.
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) game.players[slot].pTeam = slot <= game.no_wrestlers / 2 ? 1 : 2;
}

bool IsBesideStar(const GameState& game, int slot) { return game.matchTeams > 0 && game.players[slot].pTeam == game.players[game.matchPlayer].pTeam; }

/// Where people come in one by one, the two begin.
int DrawSlot(GameState& game) {
    const int last = game.matchTeams == Teams::Countdown ? std::min(game.no_wrestlers, 2) : game.no_wrestlers;
    return Rnd(game, 1, std::max(last, 1));
}

void PlaceStar(GameState& game, int star) {
    // In a tutorial without teams the student is always in slot 1.
    game.matchPlayer = game.gamTutorial > 0 && game.matchTeams <= 0 ? 1 : DrawSlot(game);
    game.matchCast[game.matchPlayer] = star;
}

/// A match that has no room for him does without.
void PlaceOpponent(GameState& game, int opponent) {
    for (int tries = 0; tries < mostTries; ++tries) {
        const int slot = DrawSlot(game);
        // Team mates of the star are passed over, so the opponent ends up on the other side.
        if (game.matchCast[slot] != 0 || slot == game.matchPlayer || IsBesideStar(game, slot)) continue;
        game.matchCast[slot] = opponent;
        return;
    }
}

void FillSlots(GameState& game, int star, int opponent) {
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) {
        if (game.matchCast[slot] != 0 || slot == game.matchPlayer) continue;
        // Without teams everybody is chosen as an opponent of the star; with teams each side is
        // filled around its own main man.
        if (game.matchTeams <= 0) game.matchCast[slot] = AssignOpponent(game, star, game.gamDate, BookingTask::FurtherOpponent);
        else game.matchCast[slot] = AssignPartner(game, IsBesideStar(game, slot) ? star : opponent, BookingTask::Teammate);
    }
}

/// Where nobody is left to rule, there are fewer referees.
void PlaceReferees(GameState& game) {
    for (int slot = game.no_wrestlers + 1; slot <= game.no_plays; ++slot) {
        game.matchCast[slot] = AssignReferee(game);
        if (game.matchCast[slot] > 0) continue;
        // Lowering no_plays also ends the loop. With 2 wrestlers and 2 referees planned, if slot 4
        // stays empty, no_plays becomes 3 and no_refs 1.
        game.no_plays = slot - 1;
        game.no_refs = game.no_plays - game.no_wrestlers;
    }
}

}  // namespace

void CastMatch(GameState& game, int star, int opponent) {
    ClearCast(game);
    FormSides(game);
    PlaceStar(game, star);
    // Nobody, a negative value or the star himself is replaced by a drawn opponent.
    if (opponent <= 0 || opponent == star) opponent = AssignOpponent(game, star, game.gamDate, BookingTask::FurtherOpponent);
    PlaceOpponent(game, opponent);
    FillSlots(game, star, opponent);
    PlaceReferees(game);
    for (int slot = 1; slot <= game.no_plays; ++slot) game.players[slot].pChar = game.matchCast[slot];
}
