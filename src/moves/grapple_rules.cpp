/*
 * Decides whether the man held in a grapple turns the move back, takes over with one of his own,
 * or sees it go wrong for both. The Risk functions and BreakMove build a number of chances from
 * stats, size, level and place, draw once, and call ReverseMove, CounterMove or BotchMove when the
 * roll is low enough; fewer chances therefore mean more danger for the grappler. The two men are
 * tied by pGrappling and pGrappler, which a counter swaps and a botch clears. A move already
 * running backward, marked by pReverse, is left alone by all three draws.
 */
#include "moves/grapple_rules.h"

#include <array>
#include <string>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/faces.h"
#include "bodies/injuries.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "match/officials/fouls.h"
#include "moves/move_ids.h"
#include "moves/throw_outs.h"
#include "promos/lessons/practice.h"

namespace {

// With pGrappling at 0 this is slot 0 and not a victim, so RulesApply comes first in the drawing
// functions, and whoever calls an outcome directly must make sure that somebody is held.
PlayerRecord& VictimOf(GameState& game, const PlayerRecord& grappler) { return game.players[grappler.pGrappling]; }

/// With help on either side nobody turns a move.
bool HasHelp(const PlayerRecord& grappler, const PlayerRecord& victim) { return grappler.pGrappleAssist > 0 || victim.pGrappleAssist > 0; }

bool PlaysOwnSpecial(const GameState& game, const PlayerRecord& body) {
    // In the Finisher lesson his special counts as an ordinary move, so its chances come from the
    // stats.
    return body.pAnim == game.characters[body.pChar].charMove[MoveSlot::Special] && game.gamTutorial != Practice::Finisher;
}

/// In an elimination the ropes are near enough to fight for.
bool IsUnderRopePressure(const GameState& game, const PlayerRecord& grappler, const PlayerRecord& victim) {
    constexpr int nearRopes = 20;
    if (game.matchState <= 0 || game.matchCountOuts != CountOuts::Elimination || game.arenaCage != 0 || !InsideRing(game, grappler)) return false;
    const int half = HalfRing(game, victim.pY);
    // With half a ring of 200, a victim more than 180 from the middle counts as near the ropes.
    return std::abs(victim.pX - game.ringX) > half - nearRopes || grappler.pPlatform == Platform::FrontApron;
}

/// Above 1 for the larger man.
double SizeDifference(const GameState& game, const PlayerRecord& body, const PlayerRecord& other) {
    const auto size = [&](const PlayerRecord& of) { return of.pScale * game.characters[of.pChar].charScale[Slot::Body]; };
    // Scale times body scale, one man against the other: 120 against 100 gives 1.2. A size of 0
    // counts as equal, which avoids dividing by it.
    return size(other) > 0 ? size(body) / size(other) : 1;
}

/// Chances are whole numbers: each step cuts the fraction.
int WithSize(const GameState& game, int chances, const PlayerRecord& grappler, const PlayerRecord& victim) {
    // Size helps the grappler and a run-up costs him: 100 chances at 1.2 become 120, and 90 after
    // a run-up.
    chances = Whole(chances * SizeDifference(game, grappler, victim));
    return grappler.pRunUp != 0 ? Whole(chances * 0.75) : chances;
}
int WithLevel(const GameState& game, int chances, const PlayerRecord& grappler) {
    // At the highest levels a grappler who is not run by the computer loses a quarter: 90 becomes
    // 67.
    return game.optLevel >= Level::ExtremelyHard && grappler.pControl > 0 ? Whole(chances * 0.75) : chances;
}

void Honour(GameState& game, PlayerRecord& grappler, PlayerRecord& victim, double heat) {
    PainSound(game, victim, 0.5);
    Pop(game, victim.id, Crowd::Mixed, 1);
    game.entScore += 2 * victim.pPop;
    ProduceSound(game, victim, sSwing, 0.25);
    // What one loses the other gains, so the heat of the two together stays the same.
    grappler.pHeat -= heat;
    victim.pHeat += heat;
}

// ---- A botch ----

void LoseFooting(GameState& game, PlayerRecord& body) {
    body.pHP = 0;
    body.pStagger = body.pX + Rnd(game, -50, 50);
    body.pBreatheSpeed = 10 + game.random.Below(10);
    ChangeAnim(body, Anim::Stance);
}

void DropHelper(GameState& game, PlayerRecord& body) {
    if (body.pGrappleAssist > 0) {
        PlayerRecord& helper = game.players[body.pGrappleAssist];
        ChangeAnim(helper, Anim::Stance);
        helper.pHP = 0;
    }
    // Cleared last, because the helper is looked up through it.
    body.pGrappleAssist = 0;
}

void Mock(GameState& game) {
    const int chant = Rnd(game, 0, 10);
    // Draws of 0 to 3 pick one of four chants numbered in a row from WowChant; a higher draw
    // leaves the crowd silent.
    if (chant <= 3) Pop(game, 0, Crowd::WowChant + chant, 0);
}

/// Each blames the other.
void Quarrel(GameState& game, PlayerRecord& grappler, PlayerRecord& victim) {
    struct Line { bool grapplerSays; const char* text; int frames; };
    static constexpr std::array<Line, 6> lines{{{true, "Don't sandbag me!", 100}, {true, "That was your fault!", 100}, {false, "What was that?!", 100},
        {false, "STUPID!", 50}, {false, "That was dangerous!", 100}, {true, "You should have reversed it!", 100}}};
    if (!MayWhisper(game, grappler)) return;
    const int drawn = Rnd(game, 0, 50);
    // Only draws of 0 to 5 have a line, so most botches pass without a word, and a line added to
    // the table makes talk more frequent.
    if (drawn >= static_cast<int>(lines.size())) return;
    const Line& line = lines[drawn];
    Whisper(line.grapplerSays ? grappler : victim, line.text, line.frames);
}

}  // namespace

bool RulesApply(const GameState& game, const PlayerRecord& grappler) { return grappler.pGrappling > 0 && game.screen == Screen::Match; }

bool Outshines(const PlayerRecord& body, const PlayerRecord& other) { return body.pSpecial > 0 && other.pSpecial <= 0; }

bool StandingHold(int anim) {
    constexpr int holds[] = {Anim::SleeperHold, Anim::Headlock, Anim::AbdominalStretch, Anim::BearHug, Anim::FullNelson, Anim::CobraClutch,
                             Anim::ArmBar, Anim::HammerLock, Anim::DragonSleeper, Anim::TestOfStrength};
    return FindInArray(holds, anim) != 0;
}

// ---- Turned back ----

void RiskReversal(GameState& game, PlayerRecord& grappler, int risk) {
    if (!RulesApply(game, grappler) || PlaysAlong(game, VictimOf(game, grappler))) return;
    const PlayerRecord& victim = VictimOf(game, grappler);
    // Equal skill gives 150; 80 against 90 gives 140.
    int chances = Whole(grappler.pStat[Stat::Skill] + 150 - victim.pStat[Stat::Skill]);
    chances = WithLevel(game, WithSize(game, chances, grappler, victim), grappler);
    if (IsUnderRopePressure(game, grappler, victim)) chances /= 2;
    // His own special sets aside all that was reckoned above: a risk of 2 gives 20 chances, of
    // which rolls up to 10 turn it back.
    if (PlaysOwnSpecial(game, grappler)) chances = 10 * risk;
    const int roll = game.random.Below(chances);
    // A risk of 1 succeeds on rolls up to 5. A victim who alone is in his special needs no luck,
    // but the conditions below still hold for him.
    const bool lucky = roll <= 5 * risk || Outshines(victim, grappler);
    if (lucky && victim.pReverse == 0 && grappler.pSpecial <= 0 && !HasHelp(grappler, victim)) ReverseMove(game, grappler);
}

void ReverseMove(GameState& game, PlayerRecord& grappler) {
    PlayerRecord& victim = VictimOf(game, grappler);
    Trace(game, "Rewinded anim #" + std::to_string(grappler.pAnim));
    Honour(game, grappler, victim, 50);
    victim.pStretched = 0;
    victim.pReverse = 1;
    // The move steps back two ticks, while pReverse marks it as running backward and bars a second
    // reversal.
    grappler.pAnimTim -= 2;
}

// ---- Taken over ----

void RiskCounter(GameState& game, PlayerRecord& grappler, int risk, int move, int tick) {
    if (!RulesApply(game, grappler) || PlaysAlong(game, VictimOf(game, grappler))) return;
    const PlayerRecord& victim = VictimOf(game, grappler);
    // The counter asks for the victim's strength, agility or skill, according to the move he
    // answers with.
    const int stat = move == Anim::PressSlam ? Stat::Strength : move == Anim::Hurricanranna ? Stat::Agility : Stat::Skill;
    // The better he is the fewer the chances: a stat of 90 gives 120, one of 60 gives 180.
    int chances = Whole((150 - victim.pStat[stat]) * 2);
    chances = WithLevel(game, WithSize(game, chances, grappler, victim), grappler);
    if (Outshines(victim, grappler)) chances = move == game.characters[victim.pChar].charMove[MoveSlot::Special] ? 0 : chances / 2;
    // A risk of 0 still leaves the roll of 0, so it means the smallest chance and not none.
    const bool lucky = game.random.Below(chances) <= risk;
    if (lucky && victim.pReverse == 0 && grappler.pSpecial <= 0 && !HasHelp(grappler, victim)) CounterMove(game, grappler, move, tick);
}

void CounterMove(GameState& game, PlayerRecord& grappler, int move, int tick) {
    PlayerRecord& victim = VictimOf(game, grappler);
    Trace(game, "Countered anim " + std::to_string(grappler.pAnim) + " with anim " + std::to_string(move));
    Honour(game, grappler, victim, move == Anim::TestOfStrength ? 10 : 50);
    if (move == Anim::ElevatedCrab) ProduceSound(game, victim, sFall, 0.5);
    ChangeAnim(grappler, Anim::Held);
    ChangeAnim(victim, move);
    // Set after ChangeAnim, so that the counter starts at this tick and not at its beginning.
    victim.pAnimTim = tick;
    grappler.pPinning = victim.pPinner = 0;
    // The old hold is undone on both sides before the new one is tied the other way round; a link
    // left over would have each man holding the other.
    grappler.pGrappling = victim.pGrappler = 0;
    victim.pGrappling = grappler.id;
    grappler.pGrappler = victim.id;
    grappler.pStretched = victim.pStretched = 0;
    grappler.pReverse = victim.pReverse = 0;
}

void PunishBannedMove(GameState& game, PlayerRecord& grappler, const PlayerRecord& victim) {
    if (game.gamMode != Career::Wrestler || game.matchLegit <= 0 || grappler.pRole != Role::Wrestler) return;
    const int banned = game.feds[game.characters[grappler.pChar].charFed].fedBannedMove;
    // A federation with 0 here bans nothing.
    if (banned <= 0 || grappler.pAnim != banned) return;
    // Noted before RiskDQ, so the reason is on record when the foul is judged.
    game.matchBannedMove = grappler.id;
    RiskDQ(game, grappler, victim);
}

// ---- Spoilt ----

void BreakMove(GameState& game, PlayerRecord& grappler, int stat, int risk) {
    if (!RulesApply(game, grappler)) return;
    const PlayerRecord& victim = VictimOf(game, grappler);
    // The grappler's `stat` stands against the victim's skill: 90 against 80 gives 160 before
    // size.
    int chances = WithSize(game, Whole(grappler.pStat[stat] + 150 - victim.pStat[Stat::Skill]), grappler, victim);
    if (grappler.pInjured > 0) chances /= 2;
    chances = WithLevel(game, chances, grappler);
    if (IsUnderRopePressure(game, grappler, victim)) chances /= 2;
    if (PlaysOwnSpecial(game, grappler)) chances = 9 * risk;
    // A risk of 1 spoils it on rolls up to 3. Helpers do not prevent this as they do a reversal or
    // a counter, and a victim who plays along does not either.
    if (game.random.Below(chances) <= 3 * risk && victim.pReverse == 0 && grappler.pSpecial <= 0) BotchMove(game, grappler);
}

void BotchMove(GameState& game, PlayerRecord& grappler) {
    PlayerRecord& victim = VictimOf(game, grappler);
    Trace(game, "Broke anim " + std::to_string(grappler.pAnim));
    PainSound(game, victim, 0.5);
    Pop(game, victim.id, Crowd::Mixed, 1);
    game.entScore += victim.pPop;
    Mock(game);
    // A botch is nobody's gain in safety: both risk an injury and both lose their footing.
    for (PlayerRecord* body : {&grappler, &victim}) {
        RiskInjury(game, body->id, 0, 0);
        LoseFooting(game, *body);
    }
    grappler.pHeat -= 50;
    victim.pHeat += 50;
    // The fall may carry the grappler to either side, so it is played only in the ring or on a
    // platform above Items.
    if (InsideRing(game, grappler) || grappler.pPlatform > Platform::Items) {
        const int fall = Rnd(game, Anim::DropBackward, Anim::FlipForward);
        MoveThrowOuts(game, grappler, game.random.OneIn(2) ? 1 : -1, fall);
    }
    // `victim` was looked up at the start and stays good after the link is gone, which the lines
    // below rely on.
    grappler.pGrappling = victim.pGrappler = 0;
    DropHelper(game, grappler);
    DropHelper(game, victim);
    Quarrel(game, grappler, victim);
}
