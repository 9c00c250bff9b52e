/*
 * Decides a match by chance. SimulateResult compares the wrestlers, rates the match, draws the
 * time and then winner, loser and way of winning, and calls EndMatch before it leaves health,
 * blood and injuries on the bodies. Most results are handed on through GameState, so the order
 * matters: Decide needs the leader from Compare, LeaveTraces needs the winner, and SuitPreset
 * comes last because it overrides the health and blood drawn before.
 */
#include "match/simulated_result.h"

#include "career/titles.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/match_end.h"

namespace {

// ---- Who is strong ----

/// Fame and skill, as far as his health allows.
int Strength(const GameState& game, int slot) {
    // An average of 75 gives 0.5 * (50 + 50) = 50 at health 100 and 25 at health 0. An average of
    // 25 brings 0, a lower one less than that.
    const int character = game.players[slot].pChar;
    return Whole((StatAverage(game, character, Stat::Popularity) - 25) / 100.0 * (50 + game.characters[character].charHealth / 2));
}

struct Field {
    int leader = 0, average = 0;
};

Field Compare(const GameState& game) {
    Field field;
    // Only a strength above 0 can lead, and the first slot keeps a tie; leader stays 0 if nobody
    // qualifies.
    int best = 0, sum = 0;
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) {
        const int strength = Strength(game, slot);
        sum += strength;
        if (strength > best) best = strength, field.leader = slot;
    }
    field.average = sum / std::max(game.no_wrestlers, 1);
    return field;
}

// ---- How it went ----

void RateMatch(GameState& game, int average) {
    // An average of 50 draws from 16 to 50, so the score ends between about 1477 and 4615 before
    // the two bonuses of a tenth.
    double quality = Rnd(game, average / 3, average) / 65.0;
    if (game.entFeud > 0) quality *= 1.1;
    if (game.matchReward > 0 && game.matchReward != Reward::Trophy) quality *= 1.1;
    const int score = Whole(6000 * quality);
    // entScore carries the score once for each worker, entTotal the bare score.
    game.entScore = double(score) * game.entWorkers;
    game.entTotal = game.entWorkers > 0 ? score : 0;
}

void PassTime(GameState& game) {
    game.matchMins = Rnd(game, game.matchMins, game.matchMins + 10);
    game.matchSecs = Rnd(game, 0, 59);
    if (game.matchTeams < 0 || game.matchTimeLim <= 0) return;
    // These two aims always last the full limit. Otherwise only a time beyond it is cut: with a
    // limit of 15, 12 minutes stand and 17 become 15:00.
    const bool runsToLimit = game.matchType == Aim::MostFalls || game.matchType == Aim::LastFall;
    if (game.matchMins <= game.matchTimeLim && !runsToLimit) return;
    game.matchMins = game.matchTimeLim;
    game.matchSecs = 0;
}

// ---- Who wins ----

bool MayWin(const GameState& game, int slot) {
    const PlayerRecord& body = game.players[slot];
    return body.pEliminated == 0 && (game.matchActive == 0 || body.pActive != Active::Waits);
}

bool IsTitleAtStake(const GameState& game) { return game.matchReward >= Reward::World && game.matchReward <= Reward::Tags; }

int DrawWinner(GameState& game, int leader) {
    for (int tries = 0; tries < mostTries; ++tries) {
        const int slot = Rnd(game, 1, game.no_wrestlers);
        // The leader passes at once, others at even odds; a title puts a second such test before
        // everyone but its holder. Among four wrestlers who may all win, without a title, the
        // leader thus takes 1 / (1 + 3 * 0.5) = 40 percent and each other 20.
        if (slot != leader && !game.random.OneIn(2)) continue;
        const bool defends = IsTitleAtStake(game) && TitleHolder(game, game.players[slot].pChar) == game.matchReward;
        if (IsTitleAtStake(game) && !defends && !game.random.OneIn(2)) continue;
        if (MayWin(game, slot)) return slot;
    }
    return 0;
}

/// One of the wrestlers for whom it holds, 0 with nobody there.
template <class Condition>
int DrawWrestler(GameState& game, Condition holds) {
    for (int tries = 0; tries < mostTries; ++tries)
        if (const int slot = Rnd(game, 1, game.no_wrestlers); holds(slot)) return slot;
    return 0;
}

void NameLoser(GameState& game) {
    const int side = game.players[game.matchWinner].pTeam;
    // A loser named already is kept; otherwise he comes from another team.
    if (game.matchLoser == 0) game.matchLoser = DrawWrestler(game, [&](int slot) { return game.players[slot].pTeam != side; });
}

void Eliminate(GameState& game) {
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) {
        PlayerRecord& body = game.players[slot];
        if (slot == game.matchWinner || body.pEliminated > 0) continue;
        game.players[Rnd(game, 1, game.no_wrestlers)].pFalls += 1;
        // Everyone on the other sides is out; a partner of the winner may have survived.
        body.pEliminated = body.pTeam == game.players[game.matchWinner].pTeam ? Rnd(game, 0, 1) : 1;
    }
    const auto isAnother = [&](int slot) { return slot != game.matchWinner && slot != game.matchLoser; };
    if (game.no_wrestlers > 2) game.matchFinalist = DrawWrestler(game, isAnother);
}

/// A fall that does not count here becomes the one that these rules ask for.
int SuitRules(const GameState& game, int winStyle) {
    // The drawn style stands if its kind of fall counts. If not, the order below decides: a
    // pinfall drawn with pins off, submissions on and furniture counting becomes Furniture.
    if ((winStyle == WinStyle::Pinfall ? game.matchPins : game.matchSubs) > 0) return winStyle;
    if (game.matchSmashes > 0) return WinStyle::Furniture;
    if (game.matchCountOuts >= CountOuts::Elimination) return WinStyle::Escape;
    if (game.matchSubs > 0) return WinStyle::Submission;
    if (game.matchPins > 0) return WinStyle::Pinfall;
    return game.matchBlood > 0 ? WinStyle::Blood : WinStyle::KnockOut;
}

void Decide(GameState& game, int leader) {
    game.matchWinner = DrawWinner(game, leader);
    if (game.matchWinner > 0) NameLoser(game);
    if (game.matchWinner > 0 && game.matchType == Aim::Elimination) Eliminate(game);
    game.matchWinStyle = SuitRules(game, Rnd(game, WinStyle::Pinfall, WinStyle::Submission));
    // One match in six ends without a winner, as does one where the draws found nobody; the fields
    // of the result are cleared together.
    if (Rnd(game, 0, 5) == 0 || game.matchWinner == 0) game.matchWinner = game.matchLoser = game.matchFinalist = game.matchWinStyle = 0;
}

// ---- What it leaves behind ----

void TireWrestler(GameState& game, PlayerRecord& body, int winningSide) {
    const bool won = game.matchWinner > 0 && body.pTeam == winningSide;
    // A winner keeps up to all of his health, a loser up to half. With no winner, won is false for
    // everybody, so all are tired like losers but keep their pHP.
    body.pHealth = Rnd(game, 0, Whole(won ? body.pHealth : body.pHealth / 2));
    if (game.matchWinner > 0 && !won) body.pHP = 0;
}

/// Without rules, in a cage or between barbed wire people get hurt more easily; who does not wrestle, less.
void RiskInjury(GameState& game, PlayerRecord& body) {
    int toughness = game.characters[body.pChar].charStat[Stat::Toughness];
    // Several of these dangers together halve it only once. Toughness 80 draws from -1 to 80: 2 of
    // 82 results injure and 4 draw blood; at 40 it is 2 and 4 of 42.
    if (game.matchRules == Rules::Hardcore || game.arenaCage > 0 || game.arenaRopes < 0) toughness /= 2;
    if (body.pRole != Role::Wrestler) toughness *= 2;
    const int luck = Rnd(game, -1, toughness);
    if (luck <= 0) body.pInjured = Rnd(game, Injury::Head, Injury::Leg), body.pHealth = 0;
    else if (luck <= 4) body.pBlood = luck;
}

void LeaveTraces(GameState& game) {
    const int winningSide = game.players[game.matchWinner].pTeam;
    for (int slot = 1; slot <= game.no_plays; ++slot) {
        PlayerRecord& body = game.players[slot];
        if (body.pActive <= 0) continue;
        body.pActive = Rnd(game, 100, 25000);
        if (body.pRole == Role::Wrestler) TireWrestler(game, body, winningSide);
        else body.pHealth = Rnd(game, Whole(body.pHealth / 2), Whole(body.pHealth));
        RiskInjury(game, body);
    }
}

/// Some matches end only when the loser is in that state.
void SuitPreset(GameState& game) {
    if (game.matchLoser == 0) return;
    PlayerRecord& loser = game.players[game.matchLoser];
    const int preset = game.matchPreset;
    if (preset == Preset::LastManStanding || preset == Preset::ToTheDeath || preset == Preset::FistFight) loser.pHealth = 0;
    if (preset == Preset::FirstBlood) loser.pBlood = 4;
}

}  // namespace

void SimulateResult(GameState& game) {
    const Field field = Compare(game);
    RateMatch(game, field.average);
    PassTime(game);
    Decide(game, field.leader);
    EndMatch(game, game.matchWinner);
    LeaveTraces(game);
    SuitPreset(game);
}
