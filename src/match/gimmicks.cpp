/*
 * Turns a gimmick's number into changes to rules, arena, furniture and weapons, all written
 * straight into the game state. AddGimmick first puts the stage back to its defaults, then calls
 * the gimmick's function from a table, lays the themes and finally counts the cast. Many of the
 * functions bend what is already there, by doubling, capping or raising, so the match rules have
 * to be set beforehand.
 */
#include "arena/prop_kinds.h"
#include "career/dates.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/gimmick_ids.h"
#include "match/match_rules.h"

namespace {

constexpr int furnitureMix = -1;  // itemSelection

void IgnoreCounts(GameState& game) {
    if (game.matchCountOuts <= CountOuts::Slow) game.matchCountOuts = CountOuts::Ignored;
}

// Caps without raising: with a limit of 10, 12 becomes 10 and 7 stays. AtLeast is the mirror of
// it.
void AtMost(int& value, int limit) { value = std::min(value, limit); }
void AtLeast(int& value, int limit) { value = std::max(value, limit); }

void GoHardcore(GameState& game) {
    game.matchRules = Rules::Hardcore;
    IgnoreCounts(game);
}

// All four are written, so no pin, submission, knockout or blood rule is left over from the
// preset.
void DecideBy(GameState& game, int pins, int subs, int knockOuts, int blood) {
    game.matchPins = pins;
    game.matchSubs = subs;
    game.matchKOs = knockOuts;
    game.matchBlood = blood;
}

void FightToTheEnd(GameState& game, int knockOuts, int blood) {
    game.matchType = Aim::Elimination;
    game.matchRules = Rules::Hardcore;
    DecideBy(game, 0, 0, knockOuts, blood);
    game.matchCountOuts = 0;
}

// The count is a minimum here, whereas LayWeapons sets its count outright.
void LayItems(GameState& game, int kind, int layout, int fewest) {
    game.itemSelection = kind;
    game.itemLayout = layout;
    AtLeast(game.no_items, fewest);
}

void LayWeapons(GameState& game, int kind, int layout, int count) {
    game.weapSelection = kind;
    game.weapLayout = layout;
    game.no_weaps = count;
}

// ---- One function a gimmick ----

void Hardcore(GameState& game) {
    // A tag match gets InsideRing instead. From the six of ClearStage come 12 items and 18
    // weapons.
    game.matchRules = game.matchTeams == Teams::Tag ? Rules::InsideRing : Rules::Hardcore;
    IgnoreCounts(game);
    game.no_items *= 2;
    game.no_weaps *= 3;
    game.itemLayout = game.weapLayout = Layout::Random;
}
void FurnitureSmash(GameState& game) {
    DecideBy(game, 0, 0, 0, 0);
    game.matchCountOuts = game.matchRules = 0;
    game.matchSmashes = 1;
    LayItems(game, ItemType::Table, Layout::Outside, 10);
}
void SteelCage(GameState& game) {
    game.arenaCage = 1;
    if (game.matchPreset != Preset::ShootFight) AtMost(game.matchRules, Rules::InsideRing);
}
void EmptyArena(GameState& game) { game.arenaCrowd = 0, game.arenaFilter = ArenaFilter::NoCrowd; }
void LockedCell(GameState& game) {
    game.arenaCage = 1;
    GoHardcore(game);
}
void HairVsHair(GameState& game) { game.matchReward = Reward::Hair; }
void LoserLeaves(GameState& game) { game.matchReward = Reward::LoserLeaves; }
void RaceAgainstTime(GameState& game) { game.matchTimeLim = game.optLength; }
void MultipleReferee(GameState& game) { game.no_refs = 2; }
void GuestReferee(GameState& game) { AtLeast(game.no_refs, 1); }
void HandicapGimmick(GameState& game) {
    // no_plays still holds the number from before this gimmick, as AddGimmick sums it last.
    if (game.no_plays >= game.optCastLimit) return;
    game.no_wrestlers += 1;
    AtLeast(game.matchTeams, Teams::Sides);
}
void Backstage(GameState& game) {
    game.arenaBackground = 11;
    // Without a ring, IsAtWork in entrances.cpp goes by the distance from the entry.
    game.arenaCrowd = game.arenaEntrance = game.arenaRing = 0;
    game.arenaFilter = ArenaFilter::Backstage;
}
void NoRing(GameState& game) { game.arenaRing = 0, game.arenaFilter = ArenaFilter::NoRing; }
void FurnitureMix(GameState& game) {
    // LayItems can only raise the number, so it is set first to make it exactly 10.
    game.no_items = 10;
    LayItems(game, furnitureMix, Layout::Random, 10);
    LayWeapons(game, WeaponType::SteelChair, Layout::Random, 10);
    GoHardcore(game);
}
void MakeTeams(GameState& game, int format) {
    AtLeast(game.no_wrestlers, 4);
    // A limit of 0 means none and must not turn into 15 minutes.
    if (game.matchTimeLim > 0) AtLeast(game.matchTimeLim, 15);
    game.matchTeams = format;
}
void TagTeam(GameState& game) { MakeTeams(game, Teams::Tag); }
void Team(GameState& game) { MakeTeams(game, Teams::Sides); }
void Fisticuffs(GameState& game) {
    game.matchFists = 1;
    // A match that neither pins nor submissions decide keeps its own aim; otherwise knockouts take
    // their place.
    if (game.matchPins == 0 && game.matchSubs == 0) return;
    game.matchPins = game.matchSubs = 0;
    game.matchKOs = KnockOuts::NoHealth;
    game.matchType = Aim::Elimination;
}
void Submission(GameState& game) {
    DecideBy(game, 0, 1, 0, 0);
    // A count that eliminates would decide the match beside the submission, so it goes.
    if (game.matchCountOuts >= CountOuts::Elimination) game.matchCountOuts = 0;
}
void ToTheDeath(GameState& game) { FightToTheEnd(game, KnockOuts::NoHealth, 0); }
void FirstBlood(GameState& game) { FightToTheEnd(game, 0, 1); }
void TortureChamber(GameState& game) {
    game.arenaCage = 1;
    game.arenaRopes = Ropes::BarbedWire;
    GoHardcore(game);
    LayWeapons(game, 0, Layout::Inside, 20);
}
void NonTitle(GameState& game) { game.matchReward = Reward::NonTitle; }
void RopelessRing(GameState& game) { game.arenaRopes = Ropes::None, game.arenaFilter = ArenaFilter::Ropeless; }
void RopelessCage(GameState& game) {
    RopelessRing(game);
    game.arenaCage = Rnd(game, 1, 2);
}
void BarbedWire(GameState& game) {
    game.arenaRopes = Ropes::BarbedWire;
    game.arenaFilter = ArenaFilter::BarbedWire;
    AtMost(game.matchRules, Rules::InsideRing);
}
void Exploding(GameState& game) {
    LayWeapons(game, WeaponType::Explosive, Layout::Inside, 20);
    AtMost(game.matchRules, Rules::InsideRing);
}
void ExplodingWire(GameState& game) {
    BarbedWire(game);
    Exploding(game);
}
void Inferno(GameState& game) {
    game.matchInferno = 1;
    game.matchRules = Rules::Hardcore;
    game.no_items *= 2;
    game.no_weaps *= 2;
    game.itemLayout = game.weapLayout = Layout::Random;
}
void Blackout(GameState& game) { game.arenaLighting = Lighting::Blackout; }
void Disco(GameState& game) { game.arenaLighting = Rnd(game, Lighting::FastDisco, Lighting::SmoothDisco); }

/// Where none is named, the cast knows what to do.
constexpr void (*gimmicks[])(GameState&) = {
    nullptr, Hardcore, FurnitureSmash, SteelCage, EmptyArena, LockedCell, HairVsHair, LoserLeaves, RaceAgainstTime, MultipleReferee, GuestReferee,
    nullptr, HandicapGimmick, Backstage, NoRing, FurnitureMix, TagTeam, Team, Fisticuffs, Submission, ToTheDeath, FirstBlood, TortureChamber,
    NonTitle, nullptr, RopelessRing, RopelessCage, BarbedWire, Exploding, ExplodingWire, Inferno, Blackout, Disco};

void ThemedItems(GameState& game) {
    GoHardcore(game);
    const int kind = Rnd(game, 1, itemKinds.last);
    // Where furniture is to be smashed it is strewn at random instead of laid inside.
    LayItems(game, IsChristmas(game) ? int(ItemType::ChristmasTree) : kind, game.matchSmashes > 0 ? Layout::Random : Layout::Inside, 12);
}

void ThemedWeapons(GameState& game) {
    GoHardcore(game);
    // The draw starts after TagTitle, so it never yields that kind or one before it. LayWeapons
    // keeps no minimum, hence the max below.
    const int kind = Rnd(game, WeaponType::TagTitle + 1, weaponKinds.last);
    LayWeapons(game, IsChristmas(game) ? int(WeaponType::Gift) : kind, Layout::Inside, std::max(game.no_weaps, 12));
}

// ---- What holds under every gimmick ----

int UsualStakes(const GameState& game) {
    // A booker's match always acknowledges titles; in another career it takes a preset from
    // OneOnOne on and a matchLegit above 0. Outside a career it is NonTitle.
    const bool counts = game.matchPreset >= Preset::OneOnOne && game.matchLegit > 0;
    return game.gamMode > Career::None && (counts || game.gamMode == Career::Booker) ? Reward::AcknowledgeTitles : Reward::NonTitle;
}

void ClearStage(GameState& game) {
    game.matchReward = UsualStakes(game);
    game.matchStartPromo = game.arenaFilter = game.arenaCage = game.matchInferno = game.arenaLighting = 0;
    // Starting from six each time keeps the doubling from piling up: adding Hardcore twice still
    // gives 12 items.
    game.no_items = game.no_weaps = 6;
    game.itemSelection = game.weapSelection = 0;
    game.itemLayout = game.weapLayout = Layout::Outside;
}

/// A wrestler who has a partner often brings him.
void BringPartner(GameState& game) {
    const int partner = game.characters[game.gamChar].charRelationship[Relation::Partner];
    // No partner comes when he is the day's opponent, and otherwise only one time in two.
    if (game.gamMode == Career::None || game.matchTeams < 0 || partner == 0 || game.gamOpponent[game.gamDate] == partner || !game.random.OneIn(2)) return;
    if (game.matchPreset != Preset::Handicap) AtLeast(game.no_wrestlers, 4);
    // Tag needs rules above 0; without them the partners simply fight as sides.
    if (game.matchTeams < Teams::Sides) game.matchTeams = game.matchRules > 0 ? Teams::Tag : Teams::Sides;
}

}  // namespace

void AddGimmick(GameState& game, int gimmick) {
    game.matchGimmick = gimmick;
    ClearStage(game);
    // Hardcore goes before the preset's tables, so that these replace its random item layout with
    // Outside and still keep its 12 items.
    if (gimmick == Gimmick::Hardcore) Hardcore(game);
    if (game.matchPreset == Preset::FurnitureSmash) LayItems(game, ItemType::Table, Layout::Outside, 10);
    // The themes begin at 101, past the 33 entries, and some entries are empty; both have to be
    // ruled out before the call.
    if (gimmick > Gimmick::Hardcore && gimmick < static_cast<int>(std::size(gimmicks)) && gimmicks[gimmick]) gimmicks[gimmick](game);
    if (gimmick == Gimmick::FurnitureTheme || gimmick == Gimmick::FullTheme) ThemedItems(game);
    if (gimmick == Gimmick::WeaponTheme || gimmick == Gimmick::FullTheme) ThemedWeapons(game);
    BringPartner(game);
    if (game.gamCard == 0) CapCast(game);
    // Summed last, since gimmick and partner may have added people.
    game.no_plays = game.no_wrestlers + game.no_refs;
}
