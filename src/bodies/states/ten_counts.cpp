/*
 * Lets the referee count, one number for each fall of his hand. The hand drops at tick 100, and at
 * 101 the count of each man concerned goes up and the highest is called out. At 114 the round
 * ends, and a man whose ruling is decided by then makes the referee declare. The counts live in
 * pOutCount on the bodies, so they last from one round to the next.
 */
#include "bodies/states/ten_counts.h"

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/officials/officials.h"

namespace {

constexpr int handIsDown = 100;  // the tick at which a raised hand begins to fall

struct CountPoses { int raised, down, lowered; };
constexpr CountPoses one{199, 200, 201}, several{188, 189, 188};

void ShowCount(PlayerRecord& referee) {
    const CountPoses& poses = referee.pAnim == Anim::CountSeveral ? several : one;
    const int tick = referee.pAnimTim;
    if (tick < handIsDown) ShowPose(referee, poses.raised, 2);
    else if (tick < 108) ShowPose(referee, poses.down, 2);
    else if (tick < 111) ShowPose(referee, poses.lowered, 2);
    else ShowPose(referee, upright, 3);
}

bool IsDownForCount(const GameState& game, int ruling) { return ruling == Ruling::KnockOut && game.matchKOs == KnockOuts::TenCount; }

// A man who has reached ten stays in the count whatever the ruling. One who is held is counted
// only while he stands at 5 or less, so his count stops at 6.
bool IsCounted(const GameState& game, const PlayerRecord& body, int ruling) {
    const bool due = ruling == Ruling::CountOut || IsDownForCount(game, ruling) || body.pOutCount >= 10;
    return due && (body.pGrappler == 0 || body.pOutCount <= 5);
}

/// Who is nearest to ten sets the voice.
struct Leader {
    int id = 0;
    bool isDown = false;
};

Leader RaiseCounts(GameState& game) {
    Leader leader;
    for (PlayerRecord& body : game.players) {
        const int ruling = RefViable(game, body);
        const bool isDown = IsDownForCount(game, ruling);
        if (!IsCounted(game, body, ruling)) continue;
        // The cap keeps the count within the ten numbers that CallCount looks up in sCount.
        body.pOutCount = std::min(body.pOutCount + 1, 10);
        // With pPop 40 and a count of 6 this adds 40 / 4 * 6 / 2 = 30.
        if (isDown) game.entScore += Whole(body.pPop / 4.0 * body.pOutCount / 2);
        // On a tie the earlier man stays leader. An id of 0 means that nobody is counted.
        if (leader.id == 0 || body.pOutCount > game.players[leader.id].pOutCount) leader = {body.id, isDown};
    }
    return leader;
}

void CallCount(GameState& game, const PlayerRecord& referee, Leader leader) {
    const int count = game.players[leader.id].pOutCount;
    ProduceSound(game, referee, sCount[count], 1);
    // Men who are down have scored in RaiseCounts already. For one outside, a count of 7 adds 70.
    if (!leader.isDown) game.entScore += 10 * count;
    if (count >= 8) Pop(game, leader.id, Crowd::Mixed, 1);
}

void StopCounting(GameState& game, PlayerRecord& referee) {
    ChangeAnim(referee, Anim::Stance);
    game.matchCounter = 0;
}

void Count(GameState& game, PlayerRecord& referee) {
    // With nobody left to count, the referee breaks off in the middle of the round and walks on.
    if (const Leader leader = RaiseCounts(game); leader.id > 0) return CallCount(game, referee, leader);
    StopCounting(game, referee);
    WanderOn(referee);
}

/// Of several, the last in the cast is declared.
void FindCountedOut(GameState& game, PlayerRecord& referee) {
    const bool timed = game.matchCountOuts == CountOuts::Fast || game.matchCountOuts == CountOuts::Slow;
    for (const PlayerRecord& body : game.players) {
        const int ruling = RefViable(game, body);
        // A decided ruling is the plain one with Decided added, so it no longer equals the value
        // IsCounted looks for.
        const bool knockedOut = ruling == Ruling::KnockOut + Ruling::Decided;
        if (!knockedOut && ruling != Ruling::CountOut + Ruling::Decided) continue;
        game.matchWinStyle = knockedOut ? WinStyle::KnockOut : timed ? WinStyle::Disqualification : WinStyle::Escape;
        referee.pRefAward = 0;
        referee.pRefVictim = body.id;
        ChangeAnim(referee, Anim::Declare);
    }
}

}  // namespace

void CountToTen(GameState& game, PlayerRecord& referee) {
    const bool holdsHandUp = referee.pControl == Control::Buttons && referee.pPin > 0;
    // Cuts the wait short, so the hand falls after a few ticks. A human referee holding the pin
    // button keeps it up, at most until tick 100 comes by itself.
    if (Range(5, 99).Has(referee.pAnimTim) && !holdsHandUp) referee.pAnimTim = handIsDown;
    ShowCount(referee);
    if (referee.pAnimTim == 101) Count(game, referee);
    if (referee.pAnimTim < 114) return;
    // Must come before FindCountedOut, or the stance would replace the Declare state set there.
    StopCounting(game, referee);
    referee.pCountTim = 0;
    FindCountedOut(game, referee);
}
