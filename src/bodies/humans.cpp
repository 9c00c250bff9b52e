/*
 * Chooses whom a further human player controls, among bodies still run by the computer. In a
 * versus game the first human's counterpart comes first, then the lowest number on the wanted
 * side, then anybody free.
 */
#include "bodies/humans.h"

#include "core/game_state.h"

namespace {

bool IsFree(const PlayerRecord& body) { return body.pControl == Control::Computer; }

bool OnWantedSide(const GameState& game, const PlayerRecord& body) {
    // A countdown match has no sides to tell apart, so everybody will do.
    if (game.matchTeams == Teams::Countdown) return true;
    const bool sameTeam = body.pTeam == game.players[game.matchPlayer].pTeam;
    return game.optMultiplayer == Humans::CoOp ? sameTeam : !sameTeam;
}

}  // namespace

int Counterpart(const GameState& game, const PlayerRecord& body) {
    if (body.pTeam != 1) return 1;
    // The second team begins after the first half: among 6 wrestlers, team 1 meets number 4.
    // Individuals meet number 2.
    return game.matchTeams > Teams::Individuals ? game.no_wrestlers / 2 + 1 : 2;
}

int IncludeHuman(const GameState& game) {
    const int opponent = Counterpart(game, game.players[game.matchPlayer]);
    // The range is checked before the lookup, since the counterpart may lie beyond no_plays.
    if (game.optMultiplayer == Humans::Versus && opponent <= game.no_plays && IsFree(game.players[opponent])) return opponent;
    for (int cyc = 1; cyc <= game.no_plays; ++cyc)
        if (IsFree(game.players[cyc]) && OnWantedSide(game, game.players[cyc])) return cyc;
    for (int cyc = 1; cyc <= game.no_plays; ++cyc)
        if (IsFree(game.players[cyc])) return cyc;
    return 0;
}
