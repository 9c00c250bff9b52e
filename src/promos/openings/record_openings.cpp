/*
 * Chooses speeches by what is at stake and how earlier matches went: titles, streaks and past
 * results. The title rules come first and the memories after them, all writing into one Opening
 * where the last Tell prevails. Several rules need the champion's side, so they turn the holder
 * into a perspective, 0 for the player and -1 for the opponent. Past results come as signed
 * numbers, whose sign picks the speech.
 */
#include "career/records.h"
#include "career/titles.h"
#include "characters/relationships.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/scene_cast.h"
#include "promos/openings/opening_rules.h"
#include "promos/speech_ids.h"

namespace {

// Tag belts don't count here, unlike the two singles titles.
bool HoldsSingles(const GameState& game, int character) {
    const int belt = TitleHolder(game, character);
    return belt == Belt::World || belt == Belt::Inter;
}
bool AreColleagues(const GameState& game, const Opening& opening) { return game.characters[opening.player].charFed == game.characters[opening.opponent].charFed; }

// ---- Titles ----

/// Two rolls lead to each champion; the second only if he is an enemy.
void CallOutChampions(GameState& game, Opening& opening) {
    if (HoldsTitle(game, opening.player) || HoldsTitle(game, opening.opponent) || game.fed == Fed::School || game.fed == Fed::Hollywood) return;
    // Rolled once for both calls below, which use 0 and 1, then 2 and 3. So they can't both apply.
    const int roll = Rnd(game, 0, 100);
    const auto callOut = [&](int title, int firstRoll, int speech) {
        const int champion = game.feds[game.fed].fedChamp[title];
        // With a roll of 3 the second champion is meant only if he is the player's rival; with 2
        // he is meant in any case.
        const bool meant = roll == firstRoll || (roll == firstRoll + 1 && FindRivalry(game, opening.player, champion, 0));
        // The title may be vacant, and a champion who is already in the scene needn't be called
        // out.
        if (meant && champion > 0 && FindInCast(game, champion) == 0) opening.Tell(speech, Rnd(game, -1, 0));
    };
    const bool hasPartner = game.characters[opening.player].charRelationship[Relation::Partner] > 0;
    // Whoever has a partner goes for the tag titles, except at Iron Will, where he is sent after
    // the singles champions like anybody else.
    if (hasPartner && game.fed != Fed::IronWill) {
        callOut(Title::TagOne, 0, SpeechId::CallOutTagChampions);
        callOut(Title::TagTwo, 2, SpeechId::CallOutTagChampions);
    } else {
        callOut(Title::World, 0, SpeechId::CallOutWorldChampion);
        callOut(Title::Inter, 2, SpeechId::CallOutInterChampion);
    }
}

void ThreatenChampion(GameState& game, Opening& opening) {
    const bool hisTitle = HoldsTitle(game, opening.player);
    if (game.matchReward != Reward::AcknowledgeTitles || !AreColleagues(game, opening) || (!hisTitle && !HoldsTitle(game, opening.opponent))) return;
    // If both hold a title, the player's counts. Enemies roll in a smaller range, so the first two
    // speeches come more often between them, while the third is closed to them.
    const int roll = Rnd(game, 0, opening.enemies ? 10 : 20), side = hisTitle ? 0 : -1;
    if (roll == 0) opening.Tell(SpeechId::KissItGoodbye, side);
    if (roll == 1) opening.Tell(SpeechId::IntroduceChampion, side);
    if ((roll == 2 || roll == 3) && !opening.enemies) opening.Tell(SpeechId::BiggestThreat, side);
}

/// Only one of the two holds a title of his own.
void TellOfChampion(const GameState& game, Opening& opening, int speech, int hisSide) {
    const bool his = HoldsSingles(game, opening.player), others = HoldsSingles(game, opening.opponent);
    // -1 - hisSide swaps the two sides: 0 becomes -1 and -1 becomes 0. If both or neither hold a
    // singles title, the earlier choice stays.
    if (his != others) opening.Tell(speech, his ? hisSide : -1 - hisSide);
}

void DefendAgainstMany(GameState& game, Opening& opening) {
    const bool isCrowd = game.no_wrestlers > 2 && game.matchTeams <= 0;
    // With 0 the champion himself complains, whichever of the two he is.
    if (isCrowd && game.matchReward == Reward::AcknowledgeTitles && AreColleagues(game, opening)) TellOfChampion(game, opening, SpeechId::UnfairDefence, 0);
}

void SpareTitle(GameState& game, Opening& opening) {
    // In a team match the titles are spared just now and then, but a non-title match below needs
    // no roll.
    const bool inTeams = game.matchReward == Reward::AcknowledgeTitles && game.matchTeams > 0 && Rnd(game, 0, 3) == 0;
    // With -1 it is the one without the title who speaks: if the player is champion, the opponent
    // tells it.
    if (game.matchReward == Reward::NonTitle || inTeams) TellOfChampion(game, opening, SpeechId::NonTitleMatch, -1);
}

// ---- How the year went ----

void BoastOfStreak(GameState& game, Opening& opening) {
    // Five is the shortest streak worth a speech.
    if (FindStreak(game) > 4 && Rnd(game, 0, 3) == 0) opening.Tell(SpeechId::UndefeatedStreak, 0);
}

void Compare(GameState& game, Opening& opening) {
    const int roll = Rnd(game, 0, 30);
    const bool his = HoldsTitle(game, opening.player), others = HoldsTitle(game, opening.opponent);
    if (roll <= 1) opening.Tell(SpeechId::TaleOfTheTape, Rnd(game, -1, 1));
    // Overlaps the line above on purpose of order: at rolls 0 and 1 a lone champion turns the
    // comparison into this speech, so the two lines can't be swapped freely.
    if (roll <= 3 && his != others) opening.Tell(SpeechId::WeakChampion, his ? 0 : -1);
    if (roll == 4 && game.fed != Fed::School) opening.Tell(SpeechId::PriceComparison, Rnd(game, -1, 1));
}

/// Whoever lost last time wants it back; the winner rubs it in.
void RecallLastMatch(GameState& game, Opening& opening) {
    const int result = OpponentHistory(game, opening.opponent);
    if (result == 0) return;
    if (Rnd(game, 0, 5) == 0) opening.Tell(result > 0 ? SpeechId::LostLastTime : SpeechId::WonLastTime, 0);
    // The opponent sees the same result from the other end, so the speeches are reversed. He rolls
    // separately, and if both succeed his replaces the player's.
    if (Rnd(game, 0, 10) == 0) opening.Tell(result > 0 ? SpeechId::WonLastTime : SpeechId::LostLastTime, -1);
    // Needs no roll, so in a match of several falls this replaces both speeches above whenever the
    // two have a past result.
    if (Aim::SeveralFalls.Has(game.matchType)) opening.Tell(SpeechId::MultipleFalls, result > 0 ? 0 : -1);
}

void RecallLastOpponent(GameState& game, Opening& opening) {
    const int roll = Rnd(game, 0, 30), last = LastOpponent(game);
    // The sign tells how it ended and the absolute value who it was: with roll 2 and -17 the
    // player recalls losing to character 17.
    const bool won = roll == 1 && last > 0, lost = roll == 2 && last < 0;
    // The first test also keeps out 0, where there is no last opponent, before anybody is looked
    // up. Tonight's opponent is left to RecallLastMatch.
    if ((!won && !lost) || std::abs(last) == opening.opponent || !IsAlive(game, std::abs(last))) return;
    opening.Tell(won ? SpeechId::DefeatedLastOpponent : SpeechId::LostToLastOpponent, 0);
    game.gamPromoVariable[game.gamDate] = std::abs(last);
}

// RecallLastOpponent has the last word in this group, though the company rules still follow it.
constexpr OpeningRule* rules[] = {CallOutChampions, ThreatenChampion, DefendAgainstMany, SpareTitle, BoastOfStreak, Compare, RecallLastMatch, RecallLastOpponent};

}  // namespace

std::span<OpeningRule* const> RecordOpenings() { return rules; }
