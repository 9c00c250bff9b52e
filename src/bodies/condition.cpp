/*
 * Keeps the condition of one body for a frame: health, balance in pHP, time down in pDT, heat, the
 * special and the stats. MonitorStatus runs the steps in a fixed order: ailments and mishaps
 * first, then recovery, then the bounds that trim both, then the way back to his feet, and last
 * the stats, which depend on the health that results. Whether a special runs is read once at the
 * start, so that all steps agree although RunSpecial counts it down on the way.
 */
#include "bodies/condition.h"

#include "arena/weapons.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/known_poses.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/match_clock.h"
#include "match/officials/bribes.h"
#include "promos/lessons/practice.h"

namespace {

constexpr double fullHeat = 1000, heatAfterSpecial = 250, calmHeat = 500;

// Full health grows with the length of the match: at an optLength of 2 it is 10000. Shares of
// health are measured against this.
double FullHealth(const GameState& game) { return 5000.0 * game.optLength; }
bool IsBruised(const PlayerRecord& body) { return body.pInjured > 0 || body.pHealth <= 0; }

// A dazed man risks it with 2 in 200 each frame, one who is just injured with 2 in 1000. Seated
// men are spared, and so is whoever holds a crutch.
void RiskCollapse(GameState& game, PlayerRecord& body) {
    if (body.pSeat != 0) return;
    const bool dazed = body.pDizzy > 0 || body.pBlind > 0;
    if (!dazed && body.pInjured <= 0) return;
    if (game.random.Below(dazed ? 200 : 1000) > 1 || !CollapseViable(game, body) || HoldsCrutch(game, body)) return;
    PainSound(game, body, game.random.Real());
    // Recover adds to a balance above 0 alone, so this 0 outlasts the frame.
    body.pHP = 0;
}

void RiskBurns(GameState& game, PlayerRecord& body) {
    const bool burns = (body.pCarrying > 0 && game.items[body.pCarrying].iFire > 0) || (body.pHolding > 0 && game.weapons[body.pHolding].weapFire > 0);
    const bool upright = body.pAnim == Anim::Stance || body.pAnim == Anim::Walk || body.pAnim == Anim::Carry;
    if (!burns || !upright || !game.random.OneIn(200)) return;
    DropWeapon(game, body, 9999);
    PainSound(game, body, 1);
    ChangeAnim(body, Anim::Stagger);
    body.pSell = reelsFromBody;
    // With the goal on his own spot he is driven neither ahead nor back.
    body.pStagger = body.pX;
    body.pHealth -= 50;
}

/// The later in a match, the less a rest beside the ring helps: fresh men could relieve each other for ever.
bool RestsInVain(GameState& game, const PlayerRecord& body) {
    return game.matchTeams == Teams::Tag && body.pControl == Control::Computer && game.teams[body.pTeam].teamLegal != body.id && game.random.Real() < Lateness(game);
}

// Stamina is the chance in percent that a frame counts: at 70 about seven frames in ten do, during
// a special all of them. Ailments stop the gain in health, while balance still returns unless it
// is at 0.
void Recover(GameState& game, PlayerRecord& body, bool special) {
    if (game.random.Real() >= body.pStat[Stat::Stamina] / 100 && !special) return;
    const bool ails = body.pGrappler > 0 || body.pInjured > 0 || body.pDizzy > 0 || body.pBlind > 0 || RestsInVain(game, body);
    if (!ails) body.pHealth += 1;
    if (body.pHP > 0) body.pHP += 1;
}

void KeepHealthInBounds(const GameState& game, PlayerRecord& body) {
    // The limit trails health downward and is not raised here, so lost health cannot all be won
    // back. At an optLength of 2 the gap is 2500: with health 4000, a limit of 6510 sinks to 6500
    // and then rests.
    if (body.pHealthLimit > body.pHealth + 1250.0 * game.optLength) body.pHealthLimit -= 10;
    body.pHealth = std::min(body.pHealth, body.pHealthLimit);
    if (body.pInjured > 0) body.pHealth -= 1;
    body.pHealth = std::max(body.pHealth, 0.0);
    // Balance may reach a tenth of health but the cap never sinks below 100: health 3450 allows
    // 345, health 600 allows 100.
    body.pHP = std::min(body.pHP, std::max<double>(Whole(body.pHealth / 10), 100));
}

/// A player always has all of it, and so has whom he pins, until he is worn down. Between others it is what the man and the match have left.
double StrengthLeft(const GameState& game, const PlayerRecord& pinned) {
    constexpr double wornDown = 0.25;
    const double health = pinned.pHealth / FullHealth(game);
    if (pinned.pControl != Control::Computer) return 1;
    const bool isPinnedByPlayer = game.players[pinned.pPinner].pControl != Control::Computer;
    // Pinned by a player, a man at a tenth of his health has 0.1 / 0.25 = 0.4 left. Between
    // others, 0.6 of health at a lateness of 0.5 leaves 0.3.
    return isPinnedByPlayer ? std::min(health / wornDown, 1.0) : health * (1 - Lateness(game));
}

/// A count gives a man new strength.
int FightCount(GameState& game, const PlayerRecord& body) {
    if (body.pPinner == 0 || body.pPinCount == 0) return 0;
    // Full strength and a draw of 0.5 take 3 frames off his time down; a strength of 0.2 with the
    // same draw takes 1.
    return Whole(game.random.Real() * StrengthLeft(game, body) * 5 + 0.5);
}

/// Whoever is hurt, or is to be beaten by a beginner, stays down longer.
void ComeRound(GameState& game, PlayerRecord& body) {
    // Slow means 0 or 1 a frame instead of 1, about half the pace. Groggy men lose one more in
    // either case, and the floor at 0 catches what the sum overshoots.
    const bool slowly = IsBruised(body) || (game.gamTutorial > 0 && body.id != game.matchPlayer);
    body.pDT -= slowly ? game.random.Below(2) : 1;
    if (body.pDT > 0 && IsBought(game, body)) body.pDT += game.random.Below(2);  // he takes his time
    if (body.pAnim == Anim::Groggy) body.pDT -= 1;
    body.pDT -= FightCount(game, body);
    body.pDT = std::max(body.pDT, 0);
}

/// Now and then somebody finds new strength, a popular man more often. A trainer is in no hurry.
void RiskSecondWind(GameState& game, PlayerRecord& body, bool special) {
    if (body.pDT <= 0 || PlaysAlong(game, body)) return;
    // A lower number means better odds. Popularity 80 and 2000 health missing give 300 - 160 + 100
    // = 240; bruises double it, a special cuts it to a tenth. Rolls up to 8 help, the higher ones
    // among them more.
    int chances = Whole(300 - 2.0 * body.pPop + (FullHealth(game) - body.pHealth) / 20);
    if (IsBruised(body)) chances *= 2;
    const bool longMatch = Aim::SeveralFalls.Has(game.matchType);
    if (longMatch || game.matchActive > 2) chances = Whole(chances * 1.25);
    if (special) chances /= 10;
    const int roll = Rnd(game, 0, chances);
    if (roll <= 5) body.pDT = Whole(body.pDT * 0.9);
    if (roll == 6) body.pDT = Whole(body.pDT * 0.75);
    if (roll == 7) body.pDT /= 2;
    if (roll == 8) body.pDT = 0;
}

void CoolDown(GameState& game, PlayerRecord& body, int special) {
    // Popular men keep their heat longer: at popularity 60 the chance to lose a point is 2 in 160
    // a frame.
    if (game.random.Below(100 + Whole(body.pStat[Stat::Popularity])) <= 1) body.pHeat -= 1;
    body.pHeat = std::max(body.pHeat, 0.0);
    if (game.gamTutorial > 0 && game.gamTutorial != Practice::Finisher && body.pHeat > calmHeat) body.pHeat -= 1;
    if (body.pHeat > fullHeat || special > 0) body.pHeat = fullHeat;
    // This must follow the refill above, which would otherwise put the heat back to full on the
    // closing count of a special.
    if (special == 1) body.pHeat = heatAfterSpecial;
}

/// A special waits while he throws somebody about.
void RunSpecial(const GameState& game, PlayerRecord& body) {
    const bool performs = Anim::StandingMove.Has(body.pAnim) || Anim::GroundMove.Has(body.pAnim);
    const bool throws = performs && body.pGrappling > 0 && game.players[body.pGrappling].pStretched == 0;
    if (!throws && body.pSpecial > 0) body.pSpecial -= 1;
}

double Form(const GameState& game, const PlayerRecord& body, bool special) {
    // Without a special form runs from 0.75 with no health to 1 with full health; half health
    // gives 0.875.
    double form = special ? 1.25 : 0.75 + body.pHealth / FullHealth(game) / 4;
    if (game.optLevel >= Level::ExtremelyHard && body.pRole == Role::Wrestler) {
        const bool withPlayer = game.matchPlayer > 0 && body.pTeam == game.players[game.matchPlayer].pTeam;
        form += body.pControl > 0 || withPlayer ? -0.05 : 0.05;
    }
    return form;
}

void AdjustStats(const GameState& game, PlayerRecord& body, bool special) {
    const double form = Form(game, body, special);
    // The stats are worked out afresh from the character each frame, so form never piles up.
    // Stamina and popularity stay as they are.
    for (int stat : {Stat::Strength, Stat::Skill, Stat::Agility, Stat::Toughness}) body.pStat[stat] = game.characters[body.pChar].charStat[stat] * form;
}

}  // namespace

void MonitorStatus(GameState& game, PlayerRecord& body) {
    const int special = body.pSpecial;
    CountDown(body.pDizzy);
    CountDown(body.pBlind);
    // A special clears dizziness and blindness before RiskCollapse looks at them.
    if (special > 0) body.pDizzy = body.pBlind = 0;

    RiskCollapse(game, body);
    RiskBurns(game, body);
    Recover(game, body, special > 0);
    KeepHealthInBounds(game, body);
    ComeRound(game, body);
    RiskSecondWind(game, body, special > 0);
    CoolDown(game, body, special);
    RunSpecial(game, body);
    AdjustStats(game, body, special > 0);
    CountDown(body.pAnger);
}
