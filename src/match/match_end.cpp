/*
 * Ends a match and can set it going again. EndMatch acts only while matchState is above 0 and
 * makes it -1, so a match is decided once; RestartMatch puts it back to 1 and clears the result.
 * The reason for the defeat is read from matchWinStyle, which has to be set before EndMatch is
 * called, and from matchFinalist or matchLoser. RememberStakes and ReturnStakes form a pair across
 * the two, so that a restart comes after a result whose stakes were remembered.
 */
#include "match/match_end.h"

#include "arena/camera.h"
#include "arena/ring_geometry.h"
#include "bodies/taunts.h"
#include "bodies/taunts_table.h"
#include "career/ratings.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "match/stakes.h"
#include "promos/sequels/after_match.h"
#include "ui/banner.h"

void RingBell(GameState& game) {
    constexpr int rings = 10;
    // While matchBellTim still runs the call is silent and only sets it to 10 again, so reasons
    // that come close together give a single ring.
    if (game.matchBellTim <= 0) ProduceSound(game, sBell);
    game.matchBellTim = rings;
}

namespace {

void Cheer(GameState& game, int winner) {
    // Without a winner the crowd is sure to be disappointed; with one, a low draw still does it
    // now and then.
    const bool disappointed = winner == 0 || Rnd(game, 0, 10) <= 1;
    Pop(game, winner, Crowd::Mixed, disappointed ? 0 : 1);
    Pop(game, 0, disappointed ? int(Crowd::RubbishChant) : int(Crowd::Mixed), 1);
    game.crowdVol = game.crowdTarget = 1;
}

void FollowWinner(GameState& game, const PlayerRecord& winner) {
    // The option is a percentage. Dividing by 100.0 and not by 100 keeps the fraction: 50 becomes
    // 0.5 and not 0.
    PlayTheme(game, game.characters[winner.pChar].charTheme, 0, game.optMusicVol / 100.0);
    ShowOnCamera(game, winner, 45);
}

/// A decision in the ring is worth more than one on paper, above all a quick one.
void ScoreWin(GameState& game, const PlayerRecord& winner) {
    // The parts add up. With pPop 60, a pinfall in the first minute for a stake other than a
    // trophy brings 60 + 120 + 600 = 780.
    const int style = game.matchWinStyle;
    if (style <= WinStyle::None || style == WinStyle::Disqualification) return;
    game.entScore += winner.pPop;
    if (game.matchReward > 0 && game.matchReward != Reward::Trophy) game.entScore += 2 * winner.pPop;
    // Knock-outs don't count as quick, however early they come.
    const bool quick = style == WinStyle::Pinfall || style == WinStyle::Submission || style == WinStyle::Blood;
    if (game.matchMins == 0 && quick) game.entScore += 10 * winner.pPop;
}

// Draws until somebody of another team turns up. The number of tries is bounded because there may
// be no such person; then the last draw stands, whatever his team.
int DrawLoser(GameState& game, const PlayerRecord& winner) {
    int loser = 0;
    for (int tries = 0; tries < mostTries; ++tries) {
        loser = Rnd(game, 1, game.no_wrestlers);
        if (game.players[loser].pTeam != winner.pTeam) break;
    }
    return loser;
}

void NameLoser(GameState& game, int winner) {
    // Without a winner there is no loser either. Else a loser who is already known stays, and one
    // is drawn only when there is none or when he is the winner himself.
    if (winner == 0) game.matchLoser = game.matchFinalist = 0;
    else if (game.matchLoser == 0 || game.matchLoser == winner) game.matchLoser = DrawLoser(game, game.players[winner]);
}

// Values of matchTeams below Individuals never run out of time here, and a limit of 0 means none.
bool IsTimeUp(const GameState& game) { return game.matchTimeLim > 0 && game.matchTeams >= Teams::Individuals && game.matchMins >= game.matchTimeLim; }

/// Counted out and disqualified mean the same to the rules, but not to him who has lost.
const char* WhyDisqualified(const GameState& game) {
    // The finalist is asked first; matchLoser stands in only when there is no finalist.
    const PlayerRecord& last = game.players[game.matchFinalist > 0 ? game.matchFinalist : game.matchLoser];
    // The place is tested before the hands: who is outside with a weapon was counted out.
    if (!InsideRing(game, last)) return "By count-out";
    return last.pHolding > 0 ? "For an illegal weapon" : "By disqualification";
}

/// The last blow that the loser took came from somebody who does not wrestle here.
bool HadHelp(const GameState& game) {
    const PlayerRecord& beaten = game.players[game.matchFinalist > 0 ? game.matchFinalist : game.matchLoser];
    const int attacker = beaten.pAttacker;
    // Helpers are those who aren't wrestlers, and wrestlers already eliminated. Having no
    // attacker, or being one's own, is no help.
    return attacker > 0 && attacker != beaten.id && (game.players[attacker].pRole != Role::Wrestler || game.players[attacker].pEliminated > 0);
}

/// The clock names a winner only where falls are counted.
const char* WhyItEnded(const GameState& game, int winner) {
    if (IsTimeUp(game) && (winner == 0 || Aim::SeveralFalls.Has(game.matchType))) return "Time is up";
    return winner == 0 ? "" : HowHeLost(game);
}

void Announce(GameState& game, int winner) {
    if (winner == 0) PostMessage(game, "Nobody won this contest.");
    else PostMessage(game, game.characters[game.players[winner].pChar].charName + (game.matchTeams > 0 ? "'s team wins!" : " wins!"));
    game.comSubText = WhyItEnded(game, winner);
}

void React(GameState& game, PlayerRecord& body, int winner) {
    if (body.pRole == Role::Referee) {
        // A referee in the middle of a taunt or reaction isn't interrupted.
        if (body.pTaunt <= 0 && body.pReaction == 0) body.pReaction = refereesGesture;
    } else if (winner > 0 && body.pTeam == game.players[winner].pTeam) {
        // The whole team of the winner celebrates, each in his own way.
        body.pReaction = LibTaunt(game.characters[body.pChar].charTaunt[TauntSlot::Celebration]);
    } else if (winner > 0) {
        body.pFoc = winner;
        body.pReaction = RndArray(game, libDisappoint, 0);
    }
    // Done for everybody, also when nobody won: then wrestlers show no reaction, but their anger
    // still ends.
    body.pAnger = 0;
    std::fill(body.pAcknowledge.begin(), body.pAcknowledge.end(), 0);
}

}  // namespace

const char* HowHeLost(const GameState& game) {
    const bool beaten = game.matchWinStyle == WinStyle::Pinfall || game.matchWinStyle == WinStyle::Submission || game.matchWinStyle == WinStyle::KnockOut;
    // Help is looked for before the style, and overrules it only for these three ways.
    if (beaten && HadHelp(game)) return "With help from outside";
    switch (game.matchWinStyle) {
        case WinStyle::Pinfall: return "By pinfall";
        case WinStyle::Submission: return "By submission";
        case WinStyle::KnockOut: return "By knock-out";
        case WinStyle::Blood: return "By first blood";
        case WinStyle::Disqualification: return WhyDisqualified(game);
        default: return "";
    }
}

void EndMatch(GameState& game, int winner) {
    Trace(game, "Match winstyle=" + std::to_string(game.matchWinStyle));
    if (game.matchState <= 0) return;
    RingBell(game);
    Cheer(game, winner);
    game.matchWinner = winner;
    // From here on a second call returns at the top, even if something below should ask for the
    // end again.
    game.matchState = -1;
    game.gotim = 0;
    if (winner > 0) {
        FollowWinner(game, game.players[winner]);
        ScoreWin(game, game.players[winner]);
    }
    // Must come before Announce, whose reason is looked up through the loser.
    NameLoser(game, winner);
    // Comes before the title and the hair change hands, so that the state before them is what
    // RestartMatch can return to.
    RememberStakes(game);
    Announce(game, winner);
    if (game.matchRated > 0) ToggleRatingsDisplay(game, game.entDisplay);
    Trace(game, "fed=" + std::to_string(game.fed) + " winner=" + std::to_string(winner) + " loser=" + std::to_string(game.matchLoser) + " winstyle=" + std::to_string(game.matchWinStyle));
    if (winner > 0) {
        AwardTitle(game, game.players[winner]);
        ShaveLosers(game, game.players[winner]);
    }
    // After the announcement everybody reacts, so winner and loser are settled by then.
    for (PlayerRecord& body : game.players) React(game, body, winner);
    if (game.matchLegit > 0) PostMatchAngles(game);
}

namespace {

/// Whoever was thrown out and had walked off comes back on foot.
void CallBack(GameState& game, PlayerRecord& body) {
    if (body.pActive != Active::Gone) return;
    body.pActive = Active::WalksIn;
    // Sends him to the middle of the ring. The offset is taken off because pTY is kept without it,
    // as in SendIntoRing.
    body.pTX = game.ringX;
    body.pTY = game.ringY - game.optOffsetY;
}

/// Where time counts there is more of it; else the match goes on without a limit. A countdown keeps its interval.
int NewTimeLimit(const GameState& game) {
    // With a limit of 10, a match for most falls goes on to 15, while one for the first fall gets
    // 0, which is no limit. A countdown of 2 stays 2.
    if (game.matchTimeLim <= 0 || game.matchTeams == Teams::Countdown) return game.matchTimeLim;
    const bool goesOnByTime = game.matchType == Aim::MostFalls || game.matchType == Aim::LastFall;
    return goesOnByTime ? game.matchTimeLim + 5 : 0;
}

}  // namespace

void RestartMatch(GameState& game) {
    PlayTheme(game, 0, 0, 0);
    RingBell(game);
    game.matchRemaining = 2;
    game.matchActive = game.matchSurvivor = game.matchFinalist = game.matchLeader = game.matchHi = game.matchCounter = 0;
    game.matchWinner = game.matchScorer = game.matchLoser = game.matchWinStyle = 0;
    // Opens the way for EndMatch again.
    game.matchState = 1;
    game.entEndScore = -1;
    game.matchTimeLim = NewTimeLimit(game);
    ReturnStakes(game);
    for (TeamRecord& team : game.teams) team.teamFalls = 0, team.teamSize = 1;
    for (PlayerRecord& body : game.players) {
        CallBack(game, body);
        // Saved before Reset<Officiating> and put back after it, so that a pin under way isn't
        // torn apart. CallBack has already run, so pActive is the new one: who is active is back
        // in the match, anybody else keeps his elimination.
        const int eliminated = body.pActive > 0 ? 0 : body.pEliminated, pinner = body.pPinner, pinning = body.pPinning;
        Reset<Officiating>(body);
        body.pEliminated = eliminated;
        body.pPinner = pinner;
        body.pPinning = pinning;
        // Gives at least 100 of chaos, but doesn't cut a longer one short.
        body.pChaosTim = std::max(body.pChaosTim, 100);
        body.pDT = 0;
    }
}
