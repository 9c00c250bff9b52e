/*
 * Chooses a speech to suit the kind of match: its preset, gimmick, rules, cage, crowd and number
 * of wrestlers. The rules run in the order of their table and share one Opening, so a later Tell
 * replaces an earlier one, and a rule that stays silent leaves the choice as it was. A rule near
 * the end of the table therefore has a better chance of being heard than one at its head.
 */
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/gimmick_ids.h"
#include "promos/openings/opening_rules.h"
#include "promos/speech_ids.h"

namespace {

// Just the roll 0 counts, so a larger range makes it rarer.
bool Happens(GameState& game, int range) { return Rnd(game, 0, range) == 0; }
// Of -1, 0 and 1 just -1 lies below 0 and goes to the opponent, so the player gets the speech more
// often.
int EitherSide(GameState& game) { return Rnd(game, -1, 1); }

/// What is special elsewhere is usual in that house.
bool IsRemarkable(GameState& game, int house, int range) { return game.fed != house || Happens(game, range); }

// Needs no roll to speak, but as the first rule it can be replaced by all the others.
void MeetBooker(GameState& game, Opening& opening) {
    if (game.feds[game.fed].fedBooker == opening.opponent) opening.Tell(Rnd(game, SpeechId::BookerWrestles, SpeechId::BookerVendetta), 0);
}

bool IsUnusual(const GameState& game) {
    const int preset = game.matchPreset;
    // The house style excuses the preset alone: with a gimmick even a shoot fight at Iron Will is
    // unusual.
    const bool isHouseStyle = preset == Preset::ShootFight && game.fed == Fed::IronWill;
    return game.matchGimmick != Gimmick::None || (preset > Preset::OneOnOne && preset != Preset::TagTeam && !isHouseStyle);
}

void ExplainMatch(GameState& game, Opening& opening) {
    if (!IsUnusual(game)) return;
    const int roll = Rnd(game, 0, 3);
    if (game.no_refs > 0 && roll <= 1) opening.Tell(roll == 0 ? SpeechId::ExplainRules : SpeechId::AskAudience, 0);
}

void CountFalls(GameState& game, Opening& opening) {
    const bool several = Aim::SeveralFalls.Has(game.matchType);
    if (Happens(game, 1) && several) opening.Tell(SpeechId::MultipleFalls, EitherSide(game));
}

void FightForReal(GameState& game, Opening& opening) {
    // A range, so it depends on the order of the presets: one inserted between these two counts as
    // a real fight as well.
    const bool isFight = game.matchPreset >= Preset::Submission && game.matchPreset <= Preset::ShootFight;
    if (Happens(game, 2) && isFight && IsRemarkable(game, Fed::IronWill, 10)) opening.Tell(SpeechId::ShootFight, EitherSide(game));
}

void PraiseRules(GameState& game, Opening& opening) {
    const bool strict = game.matchRules == Rules::Strict && Happens(game, 20);
    const bool watched = game.matchGimmick == Gimmick::MultipleReferee && Happens(game, 1);
    if (strict || watched) opening.Tell(SpeechId::PlayByTheRules, EitherSide(game));
}

void PraiseHardcore(GameState& game, Opening& opening) {
    const bool hardcore = game.matchRules == Rules::Hardcore && game.matchCountOuts != CountOuts::Elimination;
    if (Happens(game, 4) && hardcore) opening.Tell(SpeechId::HardcoreHeaven, EitherSide(game));
}

void PointAtCage(GameState& game, Opening& opening) {
    if (Happens(game, 2) && game.arenaCage > 0 && IsRemarkable(game, Fed::IronWill, 10)) opening.Tell(SpeechId::SteelCage, EitherSide(game));
}

void PointAtEmptySeats(GameState& game, Opening& opening) {
    if (Happens(game, 1) && game.arenaCrowd == 0 && IsRemarkable(game, Fed::School, 20)) opening.Tell(SpeechId::EmptyArena, EitherSide(game));
}

void LookRoundCrowd(GameState& game, Opening& opening) {
    // Two full teams of two are no crowd: 4 wrestlers need more than 4 in a team match, while 3
    // are enough without teams.
    const bool isCrowd = game.no_wrestlers > (game.matchTeams > 0 ? 4 : 2);
    if (isCrowd && Happens(game, 5)) opening.Tell(SpeechId::MakingUpNumbers, Rnd(game, -1, 0));
}

constexpr OpeningRule* rules[] = {MeetBooker,   ExplainMatch,   CountFalls,  FightForReal,      PraiseRules,
                                  PraiseHardcore, PointAtCage, PointAtEmptySeats, LookRoundCrowd};

}  // namespace

std::span<OpeningRule* const> MatchOpenings() { return rules; }
