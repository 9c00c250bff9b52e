/*
 * Finds whom a blow or a grab meets by walking game.players in order and taking the first who
 * passes the tests. FindVictim judges a swing at a height and also answers high or low, while
 * FindVictimOnGround judges a blow straight down. Both start from IsTarget and need the two men in
 * line, and both answer nobody while the attacker's pSting is 0 or less. For a swing the tests go
 * from who is meant, through distance and obstacles, to where it lands.
 */
#include "moves/victims.h"

#include <cmath>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/flights/dive.h"
#include "moves/hits.h"
#include "moves/strikes/crush.h"
#include "moves/strikes/strike.h"
#include "ui/controls/touched_body.h"

namespace {

bool Grabs(const PlayerRecord& body) { return body.pAnim == Anim::ReachStanding; }

// ---- Who is meant ----

bool IsTarget(const GameState& game, const PlayerRecord& attacker, const PlayerRecord& other) {
    if (other.id == attacker.id || other.pActive <= 0) return false;
    // A man of his own team is met only if the attacker has him in focus or is angry, or if his
    // slot lies beyond the wrestlers.
    return other.pTeam != attacker.pTeam || attacker.pFoc == other.id || attacker.pAnger > 0 || other.id > game.no_wrestlers;
}

// Distance is measured along the swing, so left and right need no separate cases. From x 300 with
// way -1 and reach 40, a man at 270 is 30 ahead and is met, one at 304 is 4 behind and still
// touches, one at 306 does not.
bool IsBefore(const Swing& swing, const PlayerRecord& other) {
    constexpr double touching = 5;
    const double ahead = (other.pX - swing.x) * swing.way;
    return std::abs(ahead) < swing.reach && ahead >= -touching;
}

// ---- What stands between them ----

/// Between a side of the ring and its front or back nobody is grabbed, nor through a cage.
bool ArePartedForGrab(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    constexpr Range fronts{Platform::BackApron, Platform::FrontApron};
    const int from = body.pPlatform, to = other.pPlatform;
    if ((Platform::SideAprons.Has(from) && fronts.Has(to)) || (fronts.Has(from) && Platform::SideAprons.Has(to))) return true;
    if (game.arenaCage == 0) return false;
    // In a cage, whoever is on a side apron can grab only along that same apron; others are parted
    // from the platforms beyond the bars.
    return (Platform::SideAprons.Has(from) && from != to) || (InsideRing(game, body) ? Platform::CageOutside : Platform::CageInside).Has(to);
}

/// A fist that is already on its way mostly keeps a grab off.
bool StrikesFirst(GameState& game, const PlayerRecord& other) {
    constexpr int windUp = 100;
    return Anim::Strike.Has(other.pAnim) && other.pAnimTim > windUp && other.pRunUp <= 0 && Rnd(game, 0, 2) <= 1;
}

bool AreWaitingPartners(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    return game.matchTeams == Teams::Tag && body.pTeam == other.pTeam && body.pPlatform > 0 && body.pPlatform == other.pPlatform;
}

// Waiting partners are spared from blows and grabs alike, the other two checks concern grabs
// alone. StrikesFirst draws a random number, so the game cannot be const here.
bool IsOutOfReach(GameState& game, const PlayerRecord& attacker, const PlayerRecord& other) {
    if (AreWaitingPartners(game, attacker, other)) return true;
    return Grabs(attacker) && (ArePartedForGrab(game, attacker, other) || StrikesFirst(game, other));
}

// ---- Where it lands ----

int ChooseContact(const GameState& game, const PlayerRecord& attacker, const PlayerRecord& other, double height) {
    constexpr double aboveHead = 20, aboveFeet = 10, neck = 20;
    const int target = AttackViable(game, other), attack = attacker.pAnim;
    if (target != Reach::Standing && target != Reach::Low) return Contact::None;
    const double head = other.pLimb[Slot::Head]->y - game.camY, body = other.pLimb[Slot::Body]->y - game.camY;
    const double guaranteed = target == Reach::Low && Anim::HeavyStrike.Has(attack) ? 150 : 100;
    int contact = Contact::None;
    // Y grows downwards. With feet at 400, head at 310 and body at 350, a plain blow lands between
    // 290 and 390, high above 330 and low from there on. The guaranteed span above the feet still
    // catches a man who is bent so far that his head is near them.
    if (height < other.pY - aboveFeet && (height > head - aboveHead || height > other.pY - guaranteed))
        contact = height < body - neck || attack == Attack::SwingChair || attack == Attack::SwingLong ? Contact::High : Contact::Low;
    // On the cage the span reaches 20 px below his feet, and the contact is high whatever was
    // chosen above.
    if (Anim::CageClimb.Has(other.pAnim) && height > head - aboveHead && height < other.pY + 20) contact = Contact::High;
    return contact != Contact::None && (attack == Crush::Splash || attack == Aerial::Splash) ? int(Contact::Low) : contact;
}

/// On a post, the cage or a table one is only stomped by who stands there too.
bool IsOutOfStomp(const PlayerRecord& attacker, const PlayerRecord& other) {
    const int from = attacker.pPlatform, to = other.pPlatform;
    if (attacker.pAnim == Anim::ReachLying && from != to) return true;
    return to >= Platform::BackRightPost && from != to;
}

// A stomp also meets a man who is merely Low; reaching for a lying one passes him over.
bool CanBeStomped(const GameState& game, const PlayerRecord& attacker, const PlayerRecord& other) {
    const int target = AttackViable(game, other);
    const bool low = target == Reach::Low && attacker.pAnim != Anim::ReachLying;
    return (low || target >= Reach::HandsAndKnees) && !IsOutOfStomp(attacker, other);
}

}  // namespace

Meeting FindVictim(GameState& game, const PlayerRecord& attacker, const Swing& swing) {
    const int level = Grabs(attacker) || attacker.pOldAnim == Anim::Groggy ? 15 : 10;
    if (attacker.pSting <= 0) return {};
    for (const PlayerRecord& other : game.players) {
        if (!IsTarget(game, attacker, other) || !IsBefore(swing, other) || IsOutOfReach(game, attacker, other)) continue;
        const int contact = ChooseContact(game, attacker, other, swing.height);
        if (contact != Contact::None && InLine(game, attacker, other, level)) return {other.id, contact};
    }
    return {};
}

int FindVictimOnGround(const GameState& game, const PlayerRecord& attacker, double impactX) {
    constexpr int margin = 50;
    const int level = attacker.pAnim == Anim::ReachLying ? 15 : 10;
    if (attacker.pSting <= 0) return 0;
    for (const PlayerRecord& other : game.players) {
        if (!IsTarget(game, attacker, other) || !InLine(game, attacker, other, level) || RisingImmunity(game, other)) continue;
        if (CanBeStomped(game, attacker, other) && TouchingBody(game, other, impactX, attacker.pY, margin) != Touched::Nothing) return other.id;
    }
    return 0;
}
