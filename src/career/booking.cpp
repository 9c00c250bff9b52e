/*
 * Draws people for a match from the rosters and fills the cast. CastMatch gives the star a slot,
 * then the named opponent, and fills what is left with wrestlers and, beyond them, referees. The
 * draws are random with a limited number of tries, so they end even when nobody fits.
 */
#include "career/booking.h"

#include <algorithm>

#include "core/game_state.h"
#include "core/helpers.h"
#include "match/scene_cast.h"

namespace {

constexpr int mostTries = 100;

/// Somebody free for tonight. Nobody wrestles with himself or referees his own match.
int DrawMember(GameState& game, int fed, int role, int opponent = 0) {
    const FederationRecord& house = game.feds[fed];
    // Roster entries of 0 are empty, so they never count as a person.
    const auto isFree = [&](int other) { return other > 0 && other != opponent && FindInCast(game, other) == 0; };
    int member = 0;
    // An empty house skips the loop, which would otherwise draw between 1 and 0.
    for (int tries = 0; tries < mostTries && house.fedSize > 0; ++tries) {
        member = house.fedRoster[static_cast<std::size_t>(Rnd(game, 1, house.fedSize))];
        const CharacterRecord& person = game.characters[member];
        if (person.charRole == role && person.charVacant == 0 && person.charInjured == Injury::None && isFree(member)) return member;
    }
    // After the tries anybody free will do, whatever his role or health. If nobody is free, the
    // last one drawn is returned, or 0 for an empty house.
    const auto free = std::ranges::find_if(house.fedRoster, isFree);
    return free == house.fedRoster.end() ? member : *free;
}

/// The two stand on opposite sides, each anywhere on his own.
int DrawSlot(GameState& game, bool firstSide) {
    // With 5 wrestlers the first side is slots 1 to 2 and the second 3 to 5, so the two can't
    // collide and no search is needed.
    const int half = game.no_wrestlers / 2;
    if (game.matchTeams > 0) return firstSide ? Rnd(game, 1, std::max(half, 1)) : Rnd(game, half + 1, game.no_wrestlers);
    // Below 0 the two share slots 1 and 2, and the loop looks for the one still empty.
    const int last = game.matchTeams < 0 ? 2 : game.no_wrestlers;
    int slot = last;
    for (int tries = 0; tries < mostTries; ++tries) {
        slot = Rnd(game, 1, last);
        if (game.matchCast[static_cast<std::size_t>(slot)] == 0) break;
    }
    return slot;
}

}  // namespace

void BookDate(GameState&, int) {}
int AssignMatch(GameState&, int) { return Preset::OneOnOne; }
int AssignGimmick(GameState&, int, int) { return 0; }
int AssignPartner(GameState&, int, int) { return 0; }
int AssignReferee(GameState& game) { return DrawMember(game, game.fed, Role::Referee); }

int AssignOpponent(GameState& game, int character, int, int) { return DrawMember(game, std::max(game.characters[character].charFed, 0), Role::Wrestler, character); }

void CastMatch(GameState& game, int star, int opponent) {
    auto& cast = game.matchCast;
    // Slots count from 1, hence one entry more than the number of people.
    cast.assign(static_cast<std::size_t>(std::max(game.no_plays, 20)) + 1, 0);
    // The number of players only grows here, so records beyond this cast remain.
    game.players.SetCount(std::max(game.no_plays, game.players.Count()));
    game.matchPlayer = DrawSlot(game, true);
    cast[static_cast<std::size_t>(game.matchPlayer)] = star;
    if (opponent > 0 && game.no_wrestlers > 1) cast[static_cast<std::size_t>(DrawSlot(game, false))] = opponent;
    for (int slot = 1; slot <= game.no_plays; ++slot) {
        int& character = cast[static_cast<std::size_t>(slot)];
        if (character == 0) character = DrawMember(game, game.fed, slot <= game.no_wrestlers ? Role::Wrestler : Role::Referee);
        game.players[slot].pChar = character;
    }
}
