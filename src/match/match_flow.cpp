/*
 * Drives a match frame by frame: entrances, the bell, the fight and the test for its end.
 * matchState is 0 before the bell and above 0 while the match runs. matchEnter holds the slot of
 * whoever is coming in; while it is set, nobody else is queued and the bell doesn't ring.
 * ManageMatch is the one entry for each frame, and its order counts, since the tallies it clears
 * at the end are filled again by the cast before the next call.
 */
#include "match/match_flow.h"

#include <algorithm>

#include "arena/ring_geometry.h"
#include "arena/weapons.h"
#include "bodies/body_moves.h"
#include "bodies/taunts.h"
#include "career/ratings.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "match/end_conditions.h"
#include "match/match_clock.h"
#include "match/match_end.h"
#include "match/officials/legal_men.h"
#include "match/opponents.h"
#include "match/way_out.h"
#include "promos/speech.h"
#include "ui/controls/control_assignment.h"

namespace {

// ---- Who walks to the ring next ----

int NextOfFirstTwo(const GameState& game) {
    // In a countdown only slots 1 and 2 are queued here.
    for (const int slot : {1, 2})
        if (game.players[slot].pActive == Active::Waits) return slot;
    return 0;
}

/// From the last slot down; a team comes behind its legal man.
int NextEntrant(const GameState& game) {
    if (game.matchTeams == Teams::Countdown) return NextOfFirstTwo(game);
    int slot = game.no_wrestlers;
    while (slot > 0 && game.players[slot].pActive != Active::Waits) --slot;
    // If slot 4 waits and slot 3 is legal for his team and waits too, 3 goes first and 4 is found
    // by a later call. Slot 0 means nobody is left, and must not be looked up.
    const int legal = slot > 0 && game.matchTeams > 0 ? game.teams[game.players[slot].pTeam].teamLegal : 0;
    return legal > 0 && game.players[legal].pActive == Active::Waits ? legal : slot;
}

void QueueEntrant(GameState& game) {
    if (game.matchState != 0 || game.matchEnter != 0) return;
    game.matchEnter = NextEntrant(game);
    // A longer wait that already runs is kept.
    if (game.matchEnter > 0) game.matchEnterTim = std::max(game.matchEnterTim, shortestWait);
}

// ---- Under way ----

bool IsAwayForGood(const GameState& game, const PlayerRecord& legal) {
    // Outside isn't enough: either nobody counts there, or his count has begun.
    return !InsideRing(game, legal) && (game.matchCountOuts == CountOuts::Ignored || legal.pOutCount > 0);
}

/// With both legal men outside, their partners lose patience.
void RiskTagChaos(GameState& game) {
    // A draw of 0 or 1 out of 150 gets through, so the partners hold still in most frames.
    if (game.matchTeams != Teams::Tag || game.random.Below(150) > 1) return;
    if (IsAwayForGood(game, game.players[game.teams[1].teamLegal]) && IsAwayForGood(game, game.players[game.teams[2].teamLegal])) CauseChaos(game, 100);
}

// ---- The bell ----

void SendIntoRing(GameState& game, PlayerRecord& body) {
    const int left = game.ringDimX[Ring::BackLeft], right = game.ringDimX[Ring::BackRight], back = BackRopes(game), front = FrontRopes(game);
    body.pAgenda = body.pOldAgenda = Agenda::Wander;
    // A target already between the ropes is kept. This runs each frame until he arrives, and a new
    // draw every time would make him wander about outside.
    if (body.pTX < left || body.pTX > right) body.pTX = Rnd(game, left, right);
    if (const double feet = TargetFeet(game, body); feet < back || feet > front) body.pTY = Rnd(game, back, front) - game.optOffsetY;
}

/// All who are to fight stand in the ring; who lingers is sent there.
bool IsReady(GameState& game) {
    bool ready = true;
    if (game.arenaRing == 0) return true;
    for (PlayerRecord& body : game.players) {
        // Goes through all of them and doesn't stop at the first, because each latecomer has to be
        // sent on his way.
        if (!BellWaitsFor(game, body)) continue;
        ready = false;
        // Who is steered by a player must walk in by himself; the bell waits for him.
        if (body.pControl == Control::Computer) SendIntoRing(game, body);
    }
    return ready;
}

void TurnOnOpponent(GameState& game, PlayerRecord& body) {
    constexpr int always = 1000;
    if (body.pRole == Role::Referee) body.pReaction = refereesGesture;
    if (body.pRole != Role::Wrestler) return;
    body.pFoc = NearestOpponent(game, body, body.pX, body.pGround);
    body.pAgenda = Agenda::Pursue;
    // Strict rules take weapons out of hands at the bell, but what is worn stays.
    if (game.matchRules >= Rules::Strict && body.pHolding > 0 && game.weapons[body.pHolding].weapWear == 0) DropWeapon(game, body, always);
}

void SoundBell(GameState& game) {
    RingBell(game);
    Pop(game, 0, Crowd::Mixed, 1);
    Pop(game, 0, Crowd::Mixed, 0);
    for (PlayerRecord& body : game.players) TurnOnOpponent(game, body);  // while there is no chaos yet: else they turn on the referee
    CauseChaos(game, 100);
}

void ShowRating(GameState& game) {
    if (game.matchRated <= 0) return;
    // Set before the toggle, which is handed entDisplay.
    if (game.gamMode == Career::Booker && game.gamSchedule[game.gamDate] == Show::InterPromotional) game.entDisplay = 0;
    ToggleRatingsDisplay(game, game.entDisplay);
}

void BeginMatch(GameState& game) {
    // Holds the bell back while anybody is entering, the wait for the next one runs or somebody
    // speaks.
    if (game.matchState != 0 || game.matchEnter != 0 || game.matchEnterTim > 0 || game.matchPromo > 0) return;
    if (game.matchStartPromo > 0) {
        TriggerPromo(game, game.matchStartPromo);
        // Cleared at once, so the speech starts one time only. If it did begin, matchPromo keeps
        // the bell waiting in the next frames; if not, the match can begin in this one.
        game.matchStartPromo = 0;
        if (game.matchPromo > 0) return;
    }
    if (!IsReady(game)) return;
    // Training and confrontation start without a bell, and so also without the chaos and the turn
    // on opponents that come with it.
    if (game.matchPreset != Preset::Training && game.matchPreset != Preset::Confrontation) SoundBell(game);
    game.matchState = 1;
    if (game.optMultiplayer > 0) game.matchControlTim = 100;
    ShowRating(game);
}

// ---- Players who are out ----

void FindNewPlayers(GameState& game) {
    const bool wanted = game.matchTeams == Teams::Individuals && game.optControl > 0 && game.gamMode != Career::Wrestler && game.optTagControl == 0;
    // With two or fewer left there is no point in handing over control, so the eliminated player
    // keeps watching.
    if (!wanted || game.matchState <= 0 || game.matchActive <= 2) return;
    for (PlayerRecord& body : game.players) {
        if (body.pControl == Control::Computer || body.pRole != Role::Wrestler || body.pEliminated == 0) continue;
        Trace(game, "Finding new player for eliminated P" + std::to_string(body.id));
        ControlNewPlayer(game, body, NewPlayer::Wrestler);
    }
}

/// The cast counts itself anew in this frame.
void ClearTallies(GameState& game) {
    if (game.matchState <= 0) return;
    Reset<MatchTallies>(game);
    if (game.matchTeams > 0)
        for (TeamRecord& team : game.teams) team.teamSize = 0;
    // In a match for the last fall the leader outlives the frame, as he leads until somebody else
    // scores.
    if (game.matchType != Aim::LastFall) game.matchLeader = game.matchHi = 0;
}

}  // namespace

void ManageMatch(GameState& game) {
    for (int* timer : {&game.matchEnterTim, &game.matchBellTim, &game.matchDeclareTim}) CountDown(*timer);
    RunMatchClock(game);
    RestAfterSkip(game);
    // Skipping halves the wait in each frame until it is 2 or less; CountDown does the rest.
    if (game.cExit > 0 && game.matchEnterTim > 2) game.matchEnterTim /= 2;
    // Before CallNextEntrant, so that somebody just queued is already known to it.
    QueueEntrant(game);
    CallNextEntrant(game);
    if (game.matchState > 0) RiskTagChaos(game);
    // Before BeginMatch, so the frame of the bell itself isn't tested for an end.
    TestForEnd(game);
    BeginMatch(game);
    FindNewPlayers(game);
    ClearTallies(game);  // last: all above judge by the count of the last frame
}

bool BellWaitsFor(const GameState& game, const PlayerRecord& body) {
    if (body.pRole != Role::Wrestler || !LegalMan(game, body) || (game.matchTeams == Teams::Countdown && body.id > 2)) return false;
    // Who still hangs on the cage counts as not there, even if his place is inside the ropes.
    return !InsideRing(game, body) || Platform::Cage.Has(body.pPlatform);
}
