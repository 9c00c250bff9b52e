/*
 * Builds the words that present a match: its name, the caption of its gimmick, and sentences on
 * how it is won and what is allowed. All is read from a const game state and nothing is kept, so
 * the texts follow the rules as they stand at the call. Names and captions go through a chain of
 * functions, each handed the text so far and returning either that or something more specific.
 * DescribeGimmick ends by asking DescribeMatch for the name, so a change to a name can also make a
 * caption appear or vanish.
 */
#include "match/match_descriptions.h"

#include "arena/prop_kinds.h"
#include "career/titles.h"
#include "core/game_state.h"
#include "match/gimmick_ids.h"
#include "match/match_words.h"
#include "ui/formatting.h"

namespace {

// Tests of a list are made in its order, and the last that holds decides.

bool InTeams(const GameState& game) { return game.matchTeams >= Teams::Sides; }
bool InTags(const GameState& game) { return game.matchTeams == Teams::Tag; }
// Teams can't be equal with an odd number of people: three on two sides are uneven, four are not.
bool IsUneven(const GameState& game) { return InTeams(game) && game.no_wrestlers % 2 == 1 && game.no_wrestlers >= 3 && game.no_wrestlers <= 9; }

// ---- The match ----

/// "4 Way ", "6 Man ", or nothing where the name says it.
std::string SizePrefix(const GameState& game) {
    const int people = game.no_wrestlers;
    if (game.matchPreset == Preset::TripleThreat) return "";
    // Four who fight each for himself with an aim below Elimination give "4 Way ". The space at
    // the end belongs to the prefix, since names are simply put behind it.
    if (game.matchType < Aim::Elimination && people > 2 && game.matchTeams == Teams::Individuals) return std::to_string(people) + " Way ";
    // Without teams three people are already worth a number, with teams only six: two against two
    // is what one expects.
    const bool notable = (people > 2 && !InTeams(game)) || people > 5;
    return game.matchPreset >= Preset::OneOnOne && notable ? std::to_string(people) + " Man " : "";
}

std::string PresetName(const GameState& game, const std::string& prefix) {
    const int last = static_cast<int>(textMatch.size()) - 1;
    // The clamp keeps a preset outside the list from reading past textMatch; it gets the first or
    // last name instead.
    if (game.matchPreset != Preset::OneOnOne) return prefix + textMatch[std::clamp(game.matchPreset, 0, last)];
    if (InTeams(game)) return prefix + (InTags(game) ? "Tag Team" : "Simultaneous Tag");
    // Here the size itself becomes the name: "3 Way " loses its last space and is returned as "3
    // Way".
    return prefix.empty() ? "One On One" : prefix.substr(0, prefix.size() - 1);
}

// One row of a list in which the test has already been made when the row is built.
struct MatchName {
    bool holds;
    const char* name;
    // False where the name tells the number itself or goes without it, so that no "3 Way Triple
    // Threat" comes out.
    bool withSize = true;
};

// Takes the preset's name and lets the actual rules overrule it; it survives only when no row
// holds. This is how a match whose rules were changed by hand still gets a fitting name.
std::string NameByRules(const GameState& game, const std::string& prefix, std::string name) {
    // Presets below OneOnOne are not real matches, so their Elimination aim doesn't name them.
    const bool alone = game.matchTeams == Teams::Individuals, real = game.matchPreset >= Preset::OneOnOne;
    const bool eliminates = real && game.matchType == Aim::Elimination;
    const bool pins = game.matchPins > 0, subs = game.matchSubs > 0, knockOuts = game.matchKOs > 0, blood = game.matchBlood > 0;
    // General rows stand before special ones, and moving a row changes names. For four in a tag
    // match with the Elimination aim and a real preset, "Tag Team" is replaced by "Elimination"
    // and that by "Tag Elimination".
    const MatchName names[] = {
        {alone && game.no_wrestlers == 3, "Triple Threat", false},
        {alone && game.no_wrestlers == 4, "Fatal Fourway", false},
        {InTags(game), "Tag Team"},
        {game.matchTeams == Teams::Sides && game.matchType == Aim::FirstFall, "Simultaneous Tag"},
        {IsUneven(game), "Handicap", false},
        {game.matchType == Aim::Aimless, "Confrontation"},
        {game.matchType == Aim::BestOfThree, "Best Of Three"},
        {game.matchType == Aim::MostFalls, "Ironman"},
        {game.matchType == Aim::LastFall, "Last Laugh"},
        {eliminates, "Elimination"},
        {eliminates && InTags(game), "Tag Elimination"},
        {eliminates && game.matchTeams == Teams::Sides, "War"},
        {real && game.matchKOs == KnockOuts::NoHealth, "To The Death"},
        {!pins && subs && !knockOuts, "Submission"},
        {game.matchKOs == KnockOuts::TenCount, "Last Man Standing"},
        {blood, "First Blood", false},
        {!pins && subs && knockOuts && blood, "Shoot Fight"},
        {game.matchFists > 0, "Fist Fight"},
        {game.matchCountOuts == CountOuts::Victory, "Escape To Victory"},
        {game.matchCountOuts == CountOuts::Elimination, game.no_wrestlers == 2 ? "Sumo Contest" : "Battle Royal"},
        {game.matchSmashes > 0, "Furniture Smash"},
    };
    for (const MatchName& row : names)
        if (row.holds) name = (row.withSize ? prefix : "") + row.name;
    // The name comes back with its prefix already in front, so a caller must not add it again.
    return name;
}

std::string LessonName(const GameState& game, std::string name) {
    // The blank first entry lets gamSegment, which counts from 1, be the index itself: segment 3
    // is "Grapple Training".
    constexpr const char* lessons[] = {"", "Basic Training", "Combat Training", "Grapple Training", "Submission Training", "Showmanship Training", "Weapons Training"};
    const bool onCard = game.gamMode == Career::None && game.gamCard == 1;
    return onCard && game.gamSegment >= 1 && game.gamSegment < static_cast<int>(std::size(lessons)) ? lessons[game.gamSegment] : name;
}

// ---- The gimmick ----

int CharacterIn(const GameState& game, int slot) { return slot <= game.players.Count() ? game.players[slot].pChar : 0; }

bool HasGuestReferee(const GameState& game) {
    // The first referee has the slot right behind the wrestlers: with four of them it is slot 5.
    // CharacterIn gives 0 for a slot beyond the cast, so a referee who isn't there yet makes no
    // guest.
    const int referee = game.no_refs > 0 ? CharacterIn(game, game.no_wrestlers + 1) : 0;
    return referee > 0 && game.characters[referee].charRole == Role::Wrestler;
}

bool HasChampion(const GameState& game) {
    for (int slot = 1; slot <= game.no_wrestlers; ++slot)
        if (TitleHolder(game, CharacterIn(game, slot)) != Belt::None) return true;
    return false;
}

// Starts the chain of captions, so it may return an empty text: that means the light is nothing
// special.
std::string LightCaption(const GameState& game) {
    if (game.arenaLighting == Lighting::Blackout || game.arenaLighting == Lighting::Dark) return "Blackout";
    if (game.arenaLighting == Lighting::FastDisco || game.arenaLighting == Lighting::SmoothDisco) return "Disco";
    return game.arenaLighting > 0 ? textLight[game.arenaLighting] : "";
}

// Furniture and weapons outrank the light, which is passed in as the caption and returned when
// neither is chosen.
std::string ThemeCaption(const GameState& game, std::string caption) {
    // Only positive selections may index the lists of kinds; CaptionByRules knows a selection of
    // -1, which must not get there.
    const bool items = game.itemSelection > 0, weapons = game.weapSelection > 0;
    const std::string furniture = items ? Pluralize(itemKinds[game.itemSelection].iName) : "";
    const std::string arms = weapons ? Pluralize(weaponKinds[game.weapSelection].weapName) : "";
    if (items && weapons) return furniture + " and " + arms;
    if (items) return furniture;
    // Reached only without chosen furniture; with it the explosives are named by their plural like
    // other weapons.
    if (game.weapSelection == WeaponType::Explosive) return "Exploding";
    return weapons ? arms : caption;
}

std::string StakesCaption(const GameState& game, std::string caption) {
    const int reward = game.matchReward;
    // A negative reward matters just to the booker, and only if a champion is in the match who
    // could have defended something.
    if (game.gamMode == Career::Booker && reward < 0 && HasChampion(game)) return "Non Title";
    // The reward is also the index of the belt's name, which is why the two single titles are
    // tested before the lookup.
    if (reward == Reward::World || reward == Reward::Inter) return game.feds[game.fed].fedBeltName[reward] + " Championship";
    return reward == Reward::Tags ? "Tag Championship" : caption;
}

/// What the wrestler career books has a name of its own.
std::string BookedCaption(const GameState& game, std::string caption) {
    // Gimmick 0 and numbers past the list keep the caption that came in.
    const bool named = game.matchGimmick >= 1 && game.matchGimmick < static_cast<int>(textGimmick.size());
    return named ? textGimmick[game.matchGimmick] : caption;
}

// A test and its text, used for captions and for the sentences of DescribeVictory alike.
struct Caption {
    bool holds;
    const char* text;
};

// Overrules the theme in the same manner as NameByRules does the name. A cage without ropes passes
// through "Ropeless" and "Steel Cage" and ends as "Ropeless Cage", because the combined row stands
// behind both.
std::string CaptionByRules(const GameState& game, std::string caption) {
    constexpr int anywhere = 0, furnitureMix = -1;
    // The limit is short when it isn't above optLength: 2 minutes hold against an optLength of 3,
    // 10 minutes don't. Negative matchTeams are left out.
    const bool soon = game.matchTimeLim > 0 && game.matchTimeLim <= game.optLength && game.matchTeams >= 0;
    // Strict about it: rules, count-outs and both layouts must all be at their loosest, or the
    // match isn't called hardcore.
    const bool hardcore = game.matchRules == Rules::Hardcore && game.matchCountOuts == CountOuts::Ignored && game.itemLayout == anywhere && game.weapLayout == anywhere;
    const bool notFirstFall = game.matchType != Aim::FirstFall, cage = game.arenaCage > 0;
    const Caption captions[] = {
        {HasGuestReferee(game), "Guest Referee"},
        {soon, "Race Against Time"},
        {game.matchTeams == Teams::Sides && notFirstFall, "Team"},
        {InTags(game) && notFirstFall, "Tag Team"},
        {game.no_refs > 1, "Multiple Referee"},
        {IsUneven(game), "Handicap"},
        {game.itemSelection == furnitureMix, "Furniture Mix"},
        {hardcore, "Hardcore"},
        {game.arenaRopes == Ropes::BarbedWire, "Barbed Wire"},
        {game.arenaRopes == Ropes::None, "Ropeless"},
        {game.arenaRing == 0, "No Ring"},
        {game.arenaCrowd == 0, "Empty Arena"},
        {game.arenaRing == 0 && game.arenaCrowd == 0, "Backstage"},
        {game.matchInferno > 0, "Inferno"},
        {cage, "Steel Cage"},
        {cage && game.arenaRopes == Ropes::None, "Ropeless Cage"},
        {game.matchTeams == Teams::Countdown, "Countdown"},
        {game.matchReward == Reward::Hair, "Hair Vs Hair"},
        {game.matchReward == Reward::LoserLeaves, "Loser Leaves"},
    };
    for (const Caption& row : captions)
        if (row.holds) caption = row.text;
    return caption;
}

// ---- The rules ----

std::string SideWord(const GameState& game) { return InTeams(game) ? "team" : "wrestler"; }

/// By pins and submissions, by pins, by submissions, by neither.
const char* ByFalls(const GameState& game, const char* const (&texts)[4]) {
    // The parameter is a reference to an array of exactly four, so a list of another length
    // doesn't compile.
    if (game.matchPins > 0) return texts[game.matchSubs > 0 ? 0 : 1];
    return texts[game.matchSubs > 0 ? 2 : 3];
}

std::string DescribeAim(const GameState& game) {
    // These finish a sentence begun with "The first team to", while the eliminations below are
    // whole sentences.
    constexpr const char* falls[] = {"score a pin or submission will win.", "pin their opponent for a count of 3 will win.", "score a submission will win.", "score a fall will win."};
    constexpr const char* eliminations[] = {"Wrestlers can be eliminated by pin or submission.", "Wrestlers can be eliminated by being pinned for a count of 3.",
                                            "Wrestlers can be eliminated by submission.", "Neither falls nor knock-outs eliminate anybody."};
    // Only the clock can end these two aims. Without a limit they would go on forever, so the
    // switch treats them as aimless.
    const bool clockDecides = game.matchType == Aim::MostFalls || game.matchType == Aim::LastFall;
    switch (clockDecides && game.matchTimeLim == 0 ? int(Aim::Aimless) : game.matchType) {
        case Aim::FirstFall: return "The first " + SideWord(game) + " to " + ByFalls(game, falls);
        case Aim::LastFall: return "The LAST " + SideWord(game) + " to " + ByFalls(game, falls);
        case Aim::BestOfThree: return "The first " + SideWord(game) + " to score 2 falls will win.";
        case Aim::MostFalls: return "The " + SideWord(game) + " that scores the most falls in " + std::to_string(game.matchTimeLim) + "mins will win.";
        case Aim::Elimination: return ByFalls(game, eliminations);
        default: return "This match has no aim and will continue until you choose to leave.";
    }
}

// Starts from the aim and replaces it by the last special way that holds, so one sentence is shown
// even when several ways apply. Submissions, no health and blood together first pass the separate
// sentences for health and blood, then reach the one that names all three.
std::string DescribeVictory(const GameState& game) {
    const bool noHealth = game.matchKOs == KnockOuts::NoHealth, blood = game.matchBlood > 0;
    const Caption ways[] = {
        {noHealth, "Wrestlers found to have no health will be eliminated."},
        {game.matchKOs == KnockOuts::TenCount, "Wrestlers who are down for a count of 10 will be eliminated."},
        {blood, "Wrestlers found to be bleeding will be eliminated."},
        {game.matchSubs > 0 && noHealth && blood, "Opponents can be defeated by submission, knock-out, or stoppage."},
        {game.matchSmashes > 0, "Wrestlers that are smashed through furniture will be eliminated."},
        {game.matchCountOuts == CountOuts::Elimination, "Wrestlers that are thrown out to the floor will be eliminated."},
        {game.matchCountOuts == CountOuts::Victory, "The first wrestler to escape to the outside will win."},
    };
    std::string sentence = DescribeAim(game);
    for (const Caption& way : ways)
        if (way.holds) sentence = way.text;
    return sentence;
}

std::string DescribeFormat(const GameState& game) {
    constexpr const char* rules[] = {"Falls count anywhere and there are no disqualifications.", "There are no disqualifications, but falls only count inside the ring.",
                                     "The action must stay inside the ring and rules will be enforced."};
    // In a countdown the limit is the interval between entrants. A limit of 1 or less reads as
    // "every minute."
    if (game.matchTeams == Teams::Countdown)
        return "A new wrestler will enter the match every " + (game.matchTimeLim <= 1 ? "minute." : std::to_string(game.matchTimeLim) + " minutes.");
    if (game.matchFists > 0) return "Grappling is forbidden and only strikes may be used.";
    // Clamped because the rules are the index into the three sentences.
    return rules[std::clamp<int>(game.matchRules, Rules::Hardcore, Rules::Strict)];
}

}  // namespace

std::string DescribeMatch(const GameState& game) {
    const std::string prefix = SizePrefix(game), name = PresetName(game, prefix);
    // The wrestler career keeps the preset's name; elsewhere the rules decide and a lesson
    // overrules them. Six in a tag match get the prefix "6 Man " and end as "6 Man Tag Team".
    return game.gamMode == Career::Wrestler ? name : LessonName(game, NameByRules(game, prefix, name));
}

/// Three are not one on one, and what adds people to a match of two is its name.
std::string DescribeBooking(const GameState& game, int date) {
    // Works from the calendar alone, as the rules of that date aren't loaded. A negative match
    // counts as 0, so that it can index textMatch.
    const int match = std::max(game.gamMatch[date], 0), size = game.gamMatchSize[date], gimmick = game.gamGimmick[date];
    const bool named = gimmick > Gimmick::None && gimmick < static_cast<int>(textGimmick.size());
    const std::string special = named ? textGimmick[gimmick] : "";
    // These gimmicks tell by themselves how many fight, so "One On One" behind them would be
    // wrong.
    if (match == Preset::OneOnOne && (gimmick == Gimmick::TagTeam || gimmick == Gimmick::Team || gimmick == Gimmick::Handicap)) return special;
    const std::string name = match == Preset::OneOnOne && size > 2 ? std::to_string(size) + " Way" : textMatch[match];
    return named ? "'" + special + "' " + name : name;
}

/// What the match's own name says already needs no caption.
std::string DescribeGimmick(const GameState& game) {
    // Runs from the inside out: light, then things, then stakes, each able to replace the one
    // before.
    const std::string theme = StakesCaption(game, ThemeCaption(game, LightCaption(game)));
    const std::string caption = game.gamMode == Career::Wrestler ? BookedCaption(game, theme) : CaptionByRules(game, theme);
    // The whole texts must be equal. Three on two sides may be "Handicap" both as name and as
    // caption, and then the caption is dropped.
    return caption == DescribeMatch(game) ? "" : caption;
}

// Every line but 1 gives the format.
std::string DescribeRules(const GameState& game, int line) { return line == 1 ? DescribeVictory(game) : DescribeFormat(game); }
