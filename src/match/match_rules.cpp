/*
 * Sets the rules of a match from a table of presets and bends them until rules, arena, cast and
 * stake agree. GetMatchRules loads a row and fits it to the options; GenerateMatchSize may propose
 * another size, which ChangeMatchSize puts in place. ConsistentRules comes after the choices and
 * corrects what contradicts itself, each step relying on those before it. no_plays is wrestlers
 * plus referees: GetMatchRules and ChangeMatchSize count it anew at their end, while CapCast alone
 * leaves it as it was.
 */
#include "match/match_rules.h"

#include "career/dates.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/speech_ids.h"

namespace {

// The rows below are filled by position, so the order of these fields must not change.
struct PresetRow {
    int no_wrestlers, no_refs, matchType, matchRules, matchTeams, matchPins, matchSubs, matchKOs, matchBlood, matchCountOuts, matchTimeLim;
    // Zero by default, so only the rows that need fists or furniture go on that far.
    int matchFists = 0, matchSmashes = 0;
};

// The number of a preset is its index here. A row put in between would shift all presets behind
// it.
constexpr PresetRow presets[] = {
    {2, 0, Aim::Aimless, Rules::Hardcore, Teams::Individuals, 1, 1, KnockOuts::Ignored, 0, CountOuts::Ignored, 0},            // training session
    {2, 0, Aim::Elimination, Rules::Hardcore, Teams::Individuals, 0, 0, KnockOuts::NoHealth, 0, CountOuts::Ignored, 0},       // confrontation
    {2, 1, Aim::FirstFall, Rules::Strict, Teams::Individuals, 1, 1, KnockOuts::Ignored, 0, CountOuts::Slow, 10},              // one on one
    {2, 1, Aim::BestOfThree, Rules::Strict, Teams::Individuals, 1, 1, KnockOuts::Ignored, 0, CountOuts::Slow, 0},             // best of three
    {2, 1, Aim::MostFalls, Rules::Strict, Teams::Individuals, 1, 1, KnockOuts::Ignored, 0, CountOuts::Slow, 10},              // iron man
    {2, 1, Aim::LastFall, Rules::Strict, Teams::Individuals, 1, 1, KnockOuts::Ignored, 0, CountOuts::Slow, 10},               // last laugh
    {2, 1, Aim::FirstFall, Rules::Strict, Teams::Individuals, 0, 1, KnockOuts::Ignored, 0, CountOuts::Fast, 10},              // submission
    {2, 1, Aim::Elimination, Rules::Hardcore, Teams::Individuals, 0, 0, KnockOuts::TenCount, 0, CountOuts::Ignored, 0},       // last man standing
    {2, 1, Aim::Elimination, Rules::Hardcore, Teams::Individuals, 0, 0, KnockOuts::NoHealth, 0, CountOuts::Ignored, 0},       // to the death
    {2, 1, Aim::Elimination, Rules::Hardcore, Teams::Individuals, 0, 0, KnockOuts::Ignored, 1, CountOuts::Ignored, 0},        // first blood
    {2, 1, Aim::Elimination, Rules::Strict, Teams::Individuals, 0, 0, KnockOuts::NoHealth, 0, CountOuts::Fast, 10, 1},        // fist fight
    {2, 1, Aim::Elimination, Rules::Strict, Teams::Individuals, 0, 1, KnockOuts::NoHealth, 1, CountOuts::Fast, 10},           // shoot fight
    {3, 1, Aim::FirstFall, Rules::Strict, Teams::Individuals, 1, 1, KnockOuts::Ignored, 0, CountOuts::Slow, 10},              // triple threat
    {3, 1, Aim::FirstFall, Rules::Strict, Teams::Sides, 1, 1, KnockOuts::Ignored, 0, CountOuts::Slow, 10},                    // handicap
    {4, 1, Aim::FirstFall, Rules::Strict, Teams::Tag, 1, 1, KnockOuts::Ignored, 0, CountOuts::Slow, 15},                      // tag team
    {4, 1, Aim::Elimination, Rules::Strict, Teams::Tag, 1, 1, KnockOuts::Ignored, 0, CountOuts::Slow, 0},                     // tag elimination
    {4, 1, Aim::FirstFall, Rules::Strict, Teams::Sides, 1, 1, KnockOuts::Ignored, 0, CountOuts::Slow, 10},                    // simultaneous tag
    {4, 1, Aim::Elimination, Rules::Hardcore, Teams::Sides, 1, 1, KnockOuts::Ignored, 0, CountOuts::Ignored, 0},              // war
    {4, 1, Aim::Elimination, Rules::Strict, Teams::Individuals, 1, 1, KnockOuts::Ignored, 0, CountOuts::Slow, 0},             // elimination
    {10, 0, Aim::Elimination, Rules::Hardcore, Teams::Individuals, 0, 0, KnockOuts::Ignored, 0, CountOuts::Elimination, 0},   // battle royal
    {10, 0, Aim::Elimination, Rules::Hardcore, Teams::Countdown, 0, 0, KnockOuts::Ignored, 0, CountOuts::Elimination, 1},     // countdown battle royal
    {6, 0, Aim::Elimination, Rules::Strict, Teams::Countdown, 1, 1, KnockOuts::Ignored, 0, CountOuts::Ignored, 2},            // countdown elimination
    {2, 0, Aim::Elimination, Rules::Hardcore, Teams::Individuals, 0, 0, KnockOuts::Ignored, 0, CountOuts::Victory, 0},        // escape to victory
    {4, 0, Aim::Elimination, Rules::Hardcore, Teams::Individuals, 0, 0, KnockOuts::Ignored, 0, CountOuts::Ignored, 0, 0, 1},  // furniture smash
    {2, 1, Aim::Elimination, Rules::Strict, Teams::Individuals, 0, 1, KnockOuts::NoHealth, 1, CountOuts::Elimination, 5},     // sumo contest
    {2, 1, Aim::FirstFall, Rules::Hardcore, Teams::Individuals, 1, 1, KnockOuts::Ignored, 0, CountOuts::Ignored, 0},          // no disqualification
};

void TakePreset(GameState& game, const PresetRow& row) {
    game.no_wrestlers = row.no_wrestlers;
    game.no_refs = row.no_refs;
    game.matchType = row.matchType;
    game.matchRules = row.matchRules;
    game.matchTeams = row.matchTeams;
    game.matchPins = row.matchPins;
    game.matchSubs = row.matchSubs;
    game.matchKOs = row.matchKOs;
    game.matchBlood = row.matchBlood;
    game.matchCountOuts = row.matchCountOuts;
    game.matchTimeLim = row.matchTimeLim;
    game.matchFists = row.matchFists;
    game.matchSmashes = row.matchSmashes;
}

void CountCast(GameState& game) { game.no_plays = game.no_wrestlers + game.no_refs; }

/// A crowded ring or the option leaves no place for a referee.
bool DoesWithoutReferee(const GameState& game) { return game.optReferees == 0 || (game.no_wrestlers > 4 && game.matchTeams <= Teams::Sides); }

bool BetweenPromotions(const GameState& game) {
    // The schedule is read only within a career.
    return game.gamMode > Career::None && game.gamSchedule[game.gamDate] == Show::InterPromotional;
}

int SizeWeight(const GameState& game, int preset) {
    // The weight is the upper end of a draw in GenerateMatchSize that must hit 0, so a higher one
    // makes an unusual size rarer. Later lines overrule earlier ones.
    int weight = 3;
    if (preset == Preset::OneOnOne || preset == Preset::BestOfThree || game.fed == Fed::IronWill) weight = 12;
    const bool hasPartner = game.characters[game.gamChar].charRelationship[Relation::Partner] > 0;
    // Who has a partner mostly gets the plain match of two teams.
    if (game.gamMode > Career::None && preset == Preset::TagTeam && hasPartner) weight = 10;
    if (preset == Preset::TagElimination || (preset >= Preset::War && preset <= Preset::CountdownElimination) || preset == Preset::FurnitureSmash) weight = 1;
    // A weight of 0 makes the draw certain: between promotions team matches always get a new size.
    return BetweenPromotions(game) && preset >= Preset::TagTeam && preset <= Preset::War ? 0 : weight;
}

int DrawSize(GameState& game, int preset) {
    // Doubled so that the teams can be equal: a draw of 3 gives 6 people.
    if (preset >= Preset::TagTeam && preset <= Preset::War) return Rnd(game, 2, 5) * 2;
    const bool crowd = (preset >= Preset::Elimination && preset <= Preset::CountdownElimination) || preset == Preset::FurnitureSmash;
    return crowd ? Rnd(game, 3, 10) : Rnd(game, 2, 6);
}

}  // namespace

void CapCast(GameState& game) {
    constexpr int fewest = 2;
    // A limit below 2 is raised first; else the clamp would get a lower bound above its upper one.
    const int limit = std::max(game.optCastLimit, fewest);
    game.no_wrestlers = std::clamp(game.no_wrestlers, fewest, limit);
    // Referees get what the wrestlers leave: with a limit of 4, four wrestlers and a referee
    // become four and none.
    game.no_refs = std::min(game.no_refs, limit - game.no_wrestlers);
}

void GetMatchRules(GameState& game, int preset) {
    game.matchPreset = preset;
    // Cleared here as well as in the rows, because a preset outside the table loads no row and
    // leaves the other rules as they were.
    game.gamTutorial = game.matchSmashes = game.matchFists = 0;
    if (preset >= 0 && preset < static_cast<int>(std::size(presets))) TakePreset(game, presets[preset]);
    // With long matches 10 minutes become 15. No limit stays no limit, and matchTeams below
    // Individuals are left out.
    if (game.matchTimeLim > 0 && game.matchTeams >= Teams::Individuals && game.optLength >= 3) game.matchTimeLim += 5;
    CapCast(game);
    // After the cap, since it asks for the final number of wrestlers: five individuals lose their
    // referee, four keep him if the option allows. The count comes last because both steps can
    // change the cast.
    if (DoesWithoutReferee(game)) game.no_refs = 0;
    CountCast(game);
}

// Returns 0 when the preset's own size is to stay.
int GenerateMatchSize(GameState& game, int preset) {
    int size = 0;
    const bool fixed = preset == Preset::TripleThreat || preset == Preset::Handicap;
    // Triple threat and handicap are bound to their number. The draw is made before that is asked,
    // so it uses up a random number for them too.
    if (Rnd(game, 0, SizeWeight(game, preset)) == 0 && !fixed) size = DrawSize(game, preset);
    const bool tagMonth = game.gamMode == Career::Wrestler && GetMonth(game.gamDate) == Month::November;
    // Overrules whatever was drawn above.
    if (tagMonth && preset == Preset::TagElimination) size = 8;
    // A size above the limit is dropped altogether and not cut down to it, which could leave
    // uneven teams.
    return size > game.optCastLimit ? 0 : size;
}

void ChangeMatchSize(GameState& game, int size) {
    game.no_wrestlers = size;
    if (DoesWithoutReferee(game)) game.no_refs = 0;
    // On a card the size is taken as given, without the cap.
    if (game.gamCard == 0) CapCast(game);
    CountCast(game);
}

// ---- Rules, arena and cast must suit each other ----

namespace {

/// Where no ring is, nobody is counted out of it.
void DoWithoutRing(GameState& game) {
    // Brings tag matches down to plain sides, since there are no corners to tag in.
    game.matchTeams = std::min<int>(game.matchTeams, Teams::Sides);
    // Leaving the ring would have decided the match, so health has to do it instead. Asked before
    // the next line clears the count-outs.
    if (game.matchCountOuts >= CountOuts::Elimination) game.matchKOs = KnockOuts::NoHealth;
    game.matchRules = game.matchCountOuts = game.arenaCage = 0;
}

void PrepareCountdown(GameState& game) {
    if (game.arenaEntrance == 0) game.arenaEntrance = 1;
    // An interval of 0 would bring nobody in turn, so at least 1 is needed.
    game.matchTimeLim = std::max(game.matchTimeLim, 1);
    game.matchType = Aim::Elimination;
}

/// Whoever leaves the ring is out; in a cage he has won.
void SuitCountOuts(GameState& game) {
    const bool timedCount = game.matchCountOuts == CountOuts::Fast || game.matchCountOuts == CountOuts::Slow;
    // Without rules nobody counts to ten outside, except in the one preset that is meant to lift
    // just the disqualifications.
    if (game.matchRules == Rules::Hardcore && timedCount && game.matchPreset != Preset::NoDisqualification) game.matchCountOuts = 0;
    if (game.matchCountOuts < CountOuts::Elimination) return;
    const bool countsFalls = Aim::SeveralFalls.Has(game.matchType);
    // Falls can't be collected when leaving the ring settles it.
    if (countsFalls) game.matchType = Aim::Elimination;
    // The cage decides which of the two it is: a battle royal put into a cage becomes an escape,
    // and an escape without one becomes an elimination.
    game.matchCountOuts = game.arenaCage > 0 ? CountOuts::Victory : CountOuts::Elimination;
}

/// Everybody needs something to be thrown through.
void BringFurniture(GameState& game) {
    constexpr int insideRing = 2;
    // Four wrestlers with two items get four; a larger number is kept.
    game.no_items = std::max(game.no_items, game.no_wrestlers);
    if (game.arenaCage > 0) game.itemLayout = insideRing;
}

/// What the speech before the match promises.
void KeepPromise(GameState& game) {
    // A cage that was already chosen stays as it is.
    if (game.matchStartPromo == SpeechId::SteelCage && game.arenaCage == 0) game.arenaCage = 1;
    if (game.matchStartPromo == SpeechId::EmptyArena) game.arenaCrowd = 0;
}

void SuitStake(GameState& game) {
    // A reference, so each line below writes the game's own field and sees what the lines before
    // made of it.
    int& reward = game.matchReward;
    if ((reward == Reward::World || reward == Reward::Inter) && game.matchTeams > 0) reward = Reward::NonTitle;
    // The tag belts need exactly four people in teams.
    if (reward == Reward::Tags && (game.matchTeams < Teams::Sides || game.no_wrestlers != 4)) reward = Reward::NonTitle;
    if (reward == Reward::AcknowledgeTitles && game.matchPreset == Preset::Confrontation) reward = Reward::NonTitle;
    // A crowd without teams and without a stake fights for a trophy, unless the booker decides.
    if (game.gamMode != Career::Booker && game.no_wrestlers > 4 && game.matchTeams <= 0 && reward <= 0) reward = Reward::Trophy;
    // Last, so that outside a career even the trophy is taken away again.
    if (game.gamMode == Career::None) reward = Reward::NonTitle;
}

}  // namespace

void ConsistentRules(GameState& game) {
    // With no slot beyond the wrestlers there is nobody who could be referee.
    if (game.no_wrestlers >= game.no_plays) game.no_refs = 0;
    if (game.arenaRing == 0) DoWithoutRing(game);
    if (game.matchTeams == Teams::Countdown) PrepareCountdown(game);
    // Before SuitCountOuts, which looks at the cage: one that the speech brings in must already
    // stand there to turn an elimination into an escape.
    KeepPromise(game);
    SuitCountOuts(game);
    if (game.matchSmashes > 0) BringFurniture(game);
    SuitStake(game);
}
