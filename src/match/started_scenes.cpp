/*
 * Lets a scene break out around one body in the middle of a match, very rarely. StartScene rules
 * out the bodies and moments that may not start one, draws a number and spends it: 0 and 1 go to
 * FallOut, 2 to 4 depend on the role. The helpers above it find the second person of the scene or
 * test whether the situation fits, and a draw that doesn't fit is simply lost.
 */
#include "match/started_scenes.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "match/computer/computer_steps.h"
#include "match/officials/legal_men.h"
#include "promos/casting.h"
#include "promos/speech_ids.h"

namespace {

// The player's own character is exempt during a career only; in an exhibition his body may start a
// scene too. A running scene, where matchPromo isn't 0, blocks the next.
bool MayStart(const GameState& game, const PlayerRecord& body) {
    const bool isPlayer = game.gamMode > Career::None && body.pChar == game.gamChar;
    return game.matchState > 0 && game.gamTutorial == 0 && game.matchPromo == 0 && game.optPromos > 0 && !isPlayer;
}

bool Fights(const PlayerRecord& body) { return body.pRole == Role::Wrestler && body.pEliminated == 0; }

// ---- His partner, or the man he seconds ----

int DrawTeamMate(GameState& game, const PlayerRecord& body) {
    // Drawn blindly and given up after mostTries, so 0 can come back even for a side with several
    // members. Whether the mate is still in the match is left to FallOut.
    for (int tries = 0; tries < mostTries; ++tries) {
        const int candidate = Rnd(game, 1, game.no_wrestlers);
        if (candidate != body.id && game.players[candidate].pTeam == body.pTeam) return candidate;
    }
    return 0;
}

// Returns 0 for nobody. In a tag match the partner is the legal man of the team, so the legal man
// himself finds none and can't fall out with anybody.
int PartnerOf(GameState& game, const PlayerRecord& body) {
    if (body.pRole == Role::Manager) return body.pClient;
    if (!Fights(body)) return 0;
    const TeamRecord& team = game.teams[body.pTeam];
    if (game.matchTeams == Teams::Sides && team.teamSize > 1) return DrawTeamMate(game, body);
    return game.matchTeams == Teams::Tag && team.teamLegal != body.id ? team.teamLegal : 0;
}

void FallOut(GameState& game, const PlayerRecord& body, int roll) {
    const int partner = PartnerOf(game, body);
    if (partner > 0 && game.players[partner].pEliminated == 0) PlayScene(game, roll == 0 ? AngleId::TurnsOnPartner : AngleId::LeavesPartner, partner, body.id);
}

// ---- Between opponents ----

bool MayDemandToConcede(const GameState& game, const PlayerRecord& body) {
    const PlayerRecord& focus = game.players[body.pFoc];
    const bool faceToFace = CountFighters(game) == 2 || game.matchTeams == Teams::Tag;
    // In a wrestler's career the demand has to be aimed at the player's man; in the other modes
    // anybody may be asked.
    const bool asksPlayer = focus.id == game.matchPlayer || game.gamMode != Career::Wrestler;
    return focus.id > 0 && focus.pActive > 0 && faceToFace && LegalMan(game, body) && LegalMan(game, focus) && asksPlayer;
}

void StartAsReferee(GameState& game, const PlayerRecord& referee, int roll) {
    if (Range(2, 3).Has(roll) && game.no_managers > 0) PlayScene(game, AngleId::ClearsRingside, referee.id, 0);
    if (roll == 4) PlayScene(game, AngleId::RefereeLeaves, referee.id, 0);
}

}  // namespace

void StartScene(GameState& game, PlayerRecord& body) {
    if (!MayStart(game, body)) return;
    // The range grows with the cast: 10 bodies draw from 0 to 5000000. If each body is asked in
    // turn, a fuller ring therefore doesn't bring more scenes.
    const int roll = Rnd(game, 0, 500000 * game.no_plays);
    if (roll > 4) return;
    // Stands before the checks of the role, because managers may fall out with their clients as
    // well. A referee gets partner 0 there, and nothing happens.
    if (roll <= 1) return FallOut(game, body, roll);
    if (body.pRole == Role::Referee) return StartAsReferee(game, body, roll);
    if (!Fights(body)) return;
    if (roll == 2) PlayScene(game, AngleId::HasHadEnough, body.id, 0);
    if (roll == 3 && MayDemandToConcede(game, body)) PlayScene(game, AngleId::DemandsToConcede, body.pFoc, body.id);
}
