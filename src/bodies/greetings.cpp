/*
 * Lets a calm body greet the others around him before a match and after it. GreetOthers first asks
 * whether he has an occasion at all, then tests him against each player and lets every pair that
 * passes meet. The distance between the two and their bond decide which move starts, if any.
 */
#include "bodies/greetings.h"

#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "characters/relationships.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/moves.h"

namespace {

constexpr int greeted = 2;
// These numbers must stay consecutive, because the poses are drawn with Rnd between two of them.
constexpr int liftArm = 1049, bothArms = 1050, pointAtWinner = 1051;  // poses

bool HasOccasion(const GameState& game, const PlayerRecord& body) {
    if (body.pActive < Active::Arrived || body.pAnger > 0) return false;
    if (game.matchState == 0) return true;
    if (game.matchState > 0) return false;
    // Without a winner everybody may greet; otherwise only the referee and the winner's team.
    // Testing for 0 first keeps player 0 from being looked up.
    return game.matchWinner == 0 || body.pRole == Role::Referee || game.players[game.matchWinner].pTeam == body.pTeam;
}

// Both must face each other, be able to taunt and stand on nearly the same line, both inside the
// ring or both outside it, and on the same platform.
bool CanMeet(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    return other.id != body.id && other.pActive >= Active::Arrived && body.pAcknowledge[other.id] < greeted && TauntViable(body) > 0 &&
           TauntViable(other) > 0 && Facing(body, other.pX) && Facing(other, body.pX) && std::abs(body.pGround - other.pGround) <= 10 &&
           InsideRing(game, body) == InsideRing(game, other) && body.pPlatform == other.pPlatform;
}

int AnyOfThree(GameState& game) { return Rnd(game, liftArm, pointAtWinner); }

void Celebrate(GameState& game, PlayerRecord& body, PlayerRecord& other) {
    // The coin names one of the two as the star, and only a star who won goes on. A pair with the
    // winner in it therefore celebrates on about half of the calls, and a pair without him does
    // not.
    const bool partners = body.pTeam == other.pTeam, bodyFirst = game.random.OneIn(2);
    const PlayerRecord& star = bodyFirst ? body : other;
    if (game.matchWinner != star.id) return;
    ExecuteMove(game, body, other, Anim::Celebration, 0);
    // The winner does not draw liftArm, and only a partner may draw pointAtWinner for the friend's
    // pose.
    const int starsPose = Rnd(game, bothArms, pointAtWinner), friendsPose = partners ? AnyOfThree(game) : Rnd(game, liftArm, bothArms);
    body.pSell = bodyFirst ? starsPose : friendsPose;
    other.pSell = bodyFirst ? friendsPose : starsPose;
}

// Team mates and friends shake hands at a gap between 70 and 100, and only friends hug, below 50.
// After the match a gap between 20 and 70 allows a celebration as well, so at 30 friends may get a
// hug and then a celebration in the same call.
void Meet(GameState& game, PlayerRecord& body, PlayerRecord& other) {
    const bool friends = FindFriendship(game, body.pChar, other.pChar, 0), together = friends || body.pTeam == other.pTeam;
    const double apart = std::abs(body.pX - other.pX);
    if (together && apart > 70 && apart < 100) {
        ExecuteMove(game, body, other, Anim::Handshake, 0);
        body.pWalkTim = 0;
    } else if (friends && apart < 50) {
        ExecuteMove(game, body, other, Anim::Hug + game.random.Below(2), 0);
    }
    const bool mayCelebrate = together || body.pRole == Role::Referee;
    if (game.matchState < 0 && mayCelebrate && apart > 20 && apart < 70) Celebrate(game, body, other);
}

}  // namespace

void GreetOthers(GameState& game, PlayerRecord& body) {
    if (!HasOccasion(game, body)) return;
    for (PlayerRecord& other : game.players)
        if (CanMeet(game, body, other)) Meet(game, body, other);
}
