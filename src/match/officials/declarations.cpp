/*
 * Turns a ruling into its result: a fall, a penalty or an elimination, with the score, message and
 * gestures that follow. DeclareFall is the way in. It reduces an unfit scorer to 0, lets CarryOut
 * choose and apply the outcome, and goes on with the scorer that comes back, who may be another
 * man than the caller named. matchWinStyle must be set beforehand, because an elimination reads it
 * for credit, injuries and wording.
 */
#include "match/officials/declarations.h"

#include "arena/camera.h"
#include "bodies/body_moves.h"
#include "bodies/taunts.h"
#include "bodies/taunts_table.h"
#include "bodies/viability.h"
#include "characters/names.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/match_end.h"
#include "match/officials/legal_men.h"
#include "promos/happenings.h"
#include "ui/banner.h"
#include "ui/formatting.h"

namespace {

const CharacterRecord& CharacterOf(const GameState& game, const PlayerRecord& body) { return game.characters[body.pChar]; }

// ---- What the ruling costs ----

enum class Outcome { Fall, Penalty, Elimination };

/// Counted anew: the frame's own tallies are complete only at its end.
int CountRemaining(const GameState& game, int team) {
    int remaining = 0;
    for (const PlayerRecord& body : game.players)
        if (body.pRole == Role::Wrestler && body.pEliminated == 0 && (team == 0 || body.pTeam == team)) remaining += 1;
    return remaining;
}

// The victim still counts himself here, as Eliminate sets pEliminated only later. With teams one
// partner must be left, without teams two other men: of three he can go, of two he cannot.
bool CanSpareHim(const GameState& game, const PlayerRecord& victim) {
    return game.matchTeams > 0 ? CountRemaining(game, victim.pTeam) > 1 : CountRemaining(game, 0) > 2;
}

// A named scorer gets a fall in match types up to LastFall, while in later ones his win eliminates
// the victim. Without a scorer, a penalty replaces the elimination only where several falls count
// and the victim cannot be spared.
Outcome ChooseOutcome(const GameState& game, int scorer, const PlayerRecord& victim) {
    if (scorer > 0 && game.matchType <= Aim::LastFall) return Outcome::Fall;
    const bool countsFalls = Aim::SeveralFalls.Has(game.matchType);
    return scorer == 0 && countsFalls && !CanSpareHim(game, victim) ? Outcome::Penalty : Outcome::Elimination;
}

// ---- Each outcome; all return who scored in the end ----

void GiveFall(GameState& game, PlayerRecord& scorer, int falls) {
    scorer.pFalls += falls;
    game.teams[scorer.pTeam].teamFalls += falls;
}

void TakeSides(GameState& game, const PlayerRecord& victim) {
    Pop(game, 0, CharacterOf(game, victim).charHeel == Alignment::Face ? Crowd::Boo : Crowd::Cheer, 1);
    game.entScore += 2 * victim.pPop;
}

bool StaysDown(int winStyle) { return winStyle == WinStyle::KnockOut || winStyle == WinStyle::Blood; }
bool IsCredited(int winStyle) { return StaysDown(winStyle) || winStyle == WinStyle::Escape || winStyle == WinStyle::Furniture; }

int Eliminate(GameState& game, int scorer, PlayerRecord& victim) {
    TakeSides(game, victim);
    if (IsCredited(game.matchWinStyle)) {
        // With nobody named, pAttacker gets the credit; if that is 0 too, no fall is given.
        if (scorer == 0) scorer = victim.pAttacker;
        if (scorer > 0) GiveFall(game, game.players[scorer], 1);
    }
    if (StaysDown(game.matchWinStyle)) {
        victim.pHP = 0;
        victim.pDT += 1000;
        victim.pDizzy += 1000;
    }
    // Must come before GetNewLegal: when a friend plays the next man, FindHeir looks for another
    // partner only if the leaver is already out.
    victim.pEliminated = 1;
    GetNewLegal(game, victim, 0);
    // He is no longer legal, and without this time IntrudesRing could rule against him while he is
    // still in the ring.
    victim.pChaosTim = 200;
    if (game.matchType == Aim::LastFall && game.matchLeader == victim.id) game.matchLeader = 0;
    if (game.matchType == Aim::LastFall && scorer > 0) game.matchLeader = scorer;
    // The first man out stays the loser, while matchFinalist moves on to the latest.
    if (game.matchLoser == 0) game.matchLoser = victim.id;
    game.matchFinalist = victim.id;
    PostMessage(game, CharacterOf(game, victim).charName + (game.matchWinStyle == WinStyle::Disqualification ? " has been disqualified!" : " has been eliminated!"));
    game.comSubText = HowHeLost(game);
    return scorer;
}

std::string DescribeFall(const GameState& game, const PlayerRecord& scorer) {
    const CharacterRecord& character = CharacterOf(game, scorer);
    const bool team = game.matchTeams > 0;
    if (game.matchType == Aim::LastFall) return character.charName + (team ? "'s team have taken the lead!" : " has taken the lead!");
    if (team) return character.charName + "'s team have scored their " + DescribeNumber(game.teams[scorer.pTeam].teamFalls) + " fall!";
    return character.charName + " has scored " + ForGender(character, "his ", "her ") + DescribeNumber(scorer.pFalls) + " fall!";
}

int AwardFall(GameState& game, PlayerRecord& scorer, const PlayerRecord& victim) {
    Pop(game, scorer.id, Crowd::Loud, 1);
    game.entScore += 2 * scorer.pPop;
    // Comes before the message, which reads the tallies: a man with 1 fall is announced with 2.
    GiveFall(game, scorer, 1);
    if (game.matchType == Aim::LastFall) game.matchLeader = scorer.id;
    game.matchLoser = victim.id;
    PostMessage(game, DescribeFall(game, scorer));
    return scorer.id;
}

/// What one side loses the other side wins. The last who wins by it leads.
int RewardOthers(GameState& game, const PlayerRecord& victim) {
    int scorer = 0;
    if (game.matchTeams > 0) {
        // The fall goes to the team alone and to no man's pFalls. If teamLegal is 0, nobody
        // becomes scorer and the leader stays as he was.
        TeamRecord& rivals = game.teams[victim.pTeam == 1 ? 2 : 1];
        rivals.teamFalls += 1;
        scorer = rivals.teamLegal;
    } else {
        for (PlayerRecord& other : game.players) {
            if (other.id == victim.id || !LegalMan(game, other)) continue;
            GiveFall(game, other, 1);
            scorer = other.id;
        }
    }
    if (scorer > 0) game.matchLeader = scorer;
    return scorer;
}

int Penalize(GameState& game, PlayerRecord& victim) {
    int scorer = 0;
    TakeSides(game, victim);
    // A victim with falls pays with one of his own and nobody scores. With none, the other side
    // gains instead, so pFalls is not pushed below 0.
    if (victim.pFalls > 0) GiveFall(game, victim, -1);
    else scorer = RewardOthers(game, victim);
    if (game.matchType == Aim::LastFall && game.matchLeader == victim.id) game.matchLeader = 0;
    if (game.matchLoser == 0) game.matchLoser = victim.id;
    PostMessage(game, CharacterOf(game, victim).charName + (game.matchTeams > 0 ? "'s team have been penalized!" : " has been penalized!"));
    return scorer;
}

int CarryOut(GameState& game, int scorer, PlayerRecord& victim) {
    switch (ChooseOutcome(game, scorer, victim)) {
        case Outcome::Fall: return AwardFall(game, game.players[scorer], victim);
        case Outcome::Penalty: return Penalize(game, victim);
        default: return Eliminate(game, scorer, victim);
    }
}

// ---- What it does to the people ----

void EndHolds(PlayerRecord& scorer, PlayerRecord& victim) {
    constexpr int soonOver = 9990;
    // The holds are not released here, only their timers are moved on. The stretch is hurried only
    // when the computer drives the scorer.
    if (scorer.pPinning > 0) scorer.pAnimTim = soonOver;
    if (scorer.pControl == Control::Computer) victim.pStretchTim = soonOver;
}

void Signal(PlayerRecord& referee, const PlayerRecord& victim) {
    constexpr int pointsAtHim = -8;
    // A reaction under way is kept, so a referee who already signals is not turned towards the
    // victim.
    if (TauntViable(referee) == TauntFit::None || referee.pTaunt >= 2 || referee.pReaction != 0) return;
    FaceTarget(referee, victim.pX);
    referee.pFoc = victim.id;
    referee.pReaction = pointsAtHim;
}

void React(GameState& game, PlayerRecord& body, int scorer, const PlayerRecord& victim) {
    if (body.pRole == Role::Referee) return Signal(body, victim);
    if (scorer > 0 && body.pTeam == game.players[scorer].pTeam) body.pReaction = LibTaunt(CharacterOf(game, body).charTaunt[TauntSlot::Celebration]);
    // Overwrites the celebration if scorer and victim share a team.
    if (body.pTeam == victim.pTeam) body.pReaction = RndArray(game, libDisappoint, 0);
}

}  // namespace

void DeclareFall(GameState& game, int scorer, PlayerRecord& victim) {
    if (game.matchState < 0) return;  // the winner stands already
    RingBell(game);
    if (game.matchCountOuts < CountOuts::Elimination) CauseChaos(game, 100);
    game.matchDeclareTim = 5;
    game.crowdVol = game.crowdTarget = 1;
    // A man who is not legal, such as a waiting partner in a tag match, earns nothing.
    if (!LegalMan(game, game.players[scorer])) scorer = 0;
    if (scorer > 0) game.matchScorer = scorer;
    scorer = CarryOut(game, scorer, victim);
    ShowOnCamera(game, victim, 45);
    if (scorer > 0) EndHolds(game.players[scorer], victim);
    for (PlayerRecord& body : game.players) React(game, body, scorer, victim);
    // Must precede the reset below, or the event would report a pin count of 0.
    if (victim.pPinner > 0) Tell(game, {Event::PinEnds, victim.pPinner, victim.id, double(victim.pPinCount)});
    victim.pOutCount = victim.pPinCount = 0;
}
