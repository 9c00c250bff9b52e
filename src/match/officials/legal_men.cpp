/*
 * Settles who may fight, who must wait and who takes over. The rest builds on LegalMan: in a tag
 * match only the man named by teamLegal passes, otherwise team-mates can be legal together.
 * FindTags merely starts the tag animations, while GetNewLegal is what moves teamLegal and the
 * player's control. CauseChaos lifts the limits for a time through pChaosTim, which RingBlock
 * reads.
 */
#include "match/officials/legal_men.h"

#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

struct Zone {
    int left, right, top, bottom;
    bool Has(int x, int y) const { return x >= left && x <= right && y >= top && y <= bottom; }
};

bool StandsStill(const PlayerRecord& body) { return body.pAnim == Anim::Stance || body.pAnim == Anim::Walk || body.pAnim == Anim::Groggy; }

// Being in the corner is not enough, since TagPosition knows only X and Y: the partner must also
// be on an apron and on his feet.
bool WaitsForTag(const GameState& game, const PlayerRecord& man, const PlayerRecord& partner) {
    return partner.id != man.id && partner.pTeam == man.pTeam && partner.pRole == Role::Wrestler && partner.pActive > 0 && partner.pEliminated == 0 &&
           StandsStill(partner) && Platform::Aprons.Has(partner.pPlatform) &&
           TagPosition(game, Whole(partner.pX), Whole(partner.pY)) == partner.pTeam;
}

void Tag(PlayerRecord& man, PlayerRecord& partner) {
    FaceTarget(man, partner.pX);
    FaceTarget(partner, man.pX);
    ChangeAnim(man, Anim::Tag);
    ChangeAnim(partner, Anim::TakeTag);
}

/// People whom the computer drives may keep out of the trouble.
bool JoinsChaos(GameState& game, const PlayerRecord& body) {
    if (body.pControl != Control::Computer) return true;
    const bool waits = game.matchTeams == Teams::Tag && body.pRole == Role::Wrestler && game.teams[body.pTeam].teamLegal != body.id &&
                       body.pPlatform >= Platform::LeftApron && body.pPlatform <= Platform::BackLeftPost;
    // Only a 0 lets him join: with 6 wrestlers the draw runs from 0 to 3.
    if (waits && Rnd(game, 0, game.no_wrestlers / 2) != 0) return false;
    const bool outsider = body.pRole == Role::Manager || body.pEliminated > 0;
    // Managers and men already out draw from 0 to 4 with 4 wrestlers, and from 0 to 40 in a cage.
    // Again only 0 joins.
    return !outsider || Rnd(game, 0, game.no_wrestlers * (game.arenaCage > 0 ? 10 : 1)) == 0;
}

bool IsTeamMate(const GameState& game, const PlayerRecord& man, const PlayerRecord& other) {
    return other.id <= game.no_wrestlers && other.id != man.id && other.pTeam == man.pTeam && other.pActive > 0 && other.pRole == Role::Wrestler && other.pEliminated == 0;
}

int FirstTeamMate(const GameState& game, const PlayerRecord& man) {
    for (const PlayerRecord& other : game.players)
        if (IsTeamMate(game, man, other)) return other.id;
    return 0;
}

/// Whom his player goes on with. Where a friend plays the next man already, whoever is out takes another one.
int FindHeir(const GameState& game, const PlayerRecord& leaver, const PlayerRecord& next) {
    if (next.pControl == Control::Computer) return next.id;
    // The next man has a player of his own, so after a mere tag the leaver keeps his control.
    if (leaver.pEliminated == 0) return 0;
    for (const PlayerRecord& other : game.players)
        if (IsTeamMate(game, leaver, other) && other.pControl == Control::Computer) return other.id;
    return 0;
}

void HandOverControl(GameState& game, PlayerRecord& from, PlayerRecord& to) {
    to.pControl = from.pControl;
    to.pGamepad = from.pGamepad;
    from.pControl = from.pGamepad = 0;
    // matchPlayer follows the control, or it would go on naming a man whom nobody plays.
    if (game.matchPlayer == from.id) game.matchPlayer = to.id;
    if (game.matchTeams == Teams::Sides) game.matchControlTim = 50;
}

}  // namespace

void GetNewLegal(GameState& game, PlayerRecord& leaver, int newbie) {
    const bool tags = game.matchTeams == Teams::Tag, controlFollows = game.optTagControl == 0 && leaver.pControl > 0;
    // A tag match needs a new legal man whoever drives the leaver. With Sides nobody holds that
    // role alone, so there is work only if control has to move.
    if (game.matchState <= 0 || !(tags || (game.matchTeams == Teams::Sides && controlFollows))) return;
    if (newbie == 0) newbie = FirstTeamMate(game, leaver);
    if (newbie == 0) return;
    PlayerRecord& next = game.players[newbie];
    if (tags) {
        game.teams[next.pTeam].teamLegal = next.id;
        // The teams are 1 and 2, so 3 - pTeam gives the other one.
        next.pFoc = game.teams[3 - next.pTeam].teamLegal;
        next.pAgenda = Agenda::Pursue;
    }
    if (!controlFollows) return;
    if (const int heir = FindHeir(game, leaver, next); heir > 0) HandOverControl(game, leaver, game.players[heir]);
}

bool LegalMan(const GameState& game, const PlayerRecord& body) {
    if (body.pActive <= Active::Arrived || body.pRole != Role::Wrestler || body.pEliminated != 0) return false;
    return game.matchTeams <= Teams::Sides || game.teams[body.pTeam].teamLegal == body.id;
}

int RingBlock(const GameState& game, const PlayerRecord& body) {
    if (game.matchState <= 0 || body.pRole == Role::Referee) return Block::Free;
    const bool mayReturn = body.pRole == Role::Wrestler && body.pEliminated == 0;
    // Asked before pChaosTim, so in this mode chaos does not let a man who is out back into the
    // ring.
    if (game.matchCountOuts == CountOuts::Elimination && !mayReturn) return Block::OutOfRing;
    if (LegalMan(game, body) || body.pChaosTim > 0) return Block::Free;
    return mayReturn ? Block::OffTheCanvas : Block::OutOfRing;
}

int TagPosition(const GameState& game, int checkX, int checkY) {
    constexpr int anywhere = -100000;
    const int leftX = game.ringDimX[Ring::BackLeft], backY = BackRopes(game);
    const int rightX = game.ringDimX[Ring::FrontRight], frontY = FrontRopes(game);
    // With rightX at 500 and frontY at 400, team 2 waits at X 525 to 535 and Y 350 to 400, or at X
    // 400 to 500 and Y 411 to 429.
    const Zone second[] = {{rightX + 25, rightX + 35, frontY - 50, frontY}, {rightX - 100, rightX, frontY + 11, frontY + 29}};
    const Zone first[] = {{leftX - 50, leftX - 35, backY, backY + 50}, {leftX, leftX + 100, anywhere, backY - 11}};
    for (const Zone& zone : second)
        if (zone.Has(checkX, checkY)) return 2;
    for (const Zone& zone : first)
        if (zone.Has(checkX, checkY)) return 1;
    return 0;
}

int FindTags(GameState& game, PlayerRecord& man, int aimX, int aimY) {
    if (game.matchState <= 0 || game.matchTeams != Teams::Tag || !LegalMan(game, man)) return 0;
    for (PlayerRecord& partner : game.players) {
        // Relies on the players being in order of id, with the wrestlers first.
        if (partner.id > game.no_wrestlers) break;
        // The reach is centred on the aimed point: from X 200 with aimX 20, a partner must be
        // between X 190 and 250, both ends excluded.
        const bool inReach = std::abs(partner.pX - (man.pX + aimX)) < 30 && std::abs(partner.pY - (man.pY + aimY)) < 20;
        if (!inReach || !WaitsForTag(game, man, partner)) continue;
        Tag(man, partner);
        return partner.id;
    }
    return man.pControl == Control::Computer && man.pAgenda == Agenda::Tag ? -1 : 0;
}

void CauseChaos(GameState& game, int chaos) {
    // The longer time wins: a man with 200 frames left keeps them when 100 are called for.
    for (PlayerRecord& body : game.players)
        if (JoinsChaos(game, body)) body.pChaosTim = std::max(body.pChaosTim, chaos);
}
