/*
 * Holds a row of four functions for each mission: what to aim for, whether it is met, how it shows
 * as a bar, and how the news words it. FindMission picks the row by the kind of career and the
 * number of the mission, and hands that number on so that one row can serve all stats. Aims are
 * worked out from the present state and come back later as gamTarget, which the other three
 * functions read. So gamTarget has to be set before a goal, a check or a text is asked for.
 */
#include "career/missions_table.h"

#include <algorithm>
#include <cctype>
#include <iterator>

#include "career/career.h"
#include "career/missions.h"
#include "career/records.h"
#include "career/titles.h"
#include "characters/names.h"
#include "characters/stats.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "ui/formatting.h"

namespace {

const CharacterRecord& Player(const GameState& game) { return game.characters[game.gamChar]; }
const FederationRecord& House(const GameState& game) { return game.feds[PlayersHouse(game)]; }
// With the title vacant, fedChamp is 0 and this is entry 0, so callers that care have to look at
// the id.
const CharacterRecord& Champion(const GameState& game) { return game.characters[House(game).fedChamp[Title::World]]; }
// Only meaningful in the Outsider mission, where gamTarget is the number of a character and not an
// amount.
const CharacterRecord& Wanted(const GameState& game) { return game.characters[game.gamTarget]; }

std::string His(const GameState& game) { return ForGender(Player(game), "his ", "her "); }
std::string Percent(int value) { return std::to_string(value) + "%"; }

// The text keeps whole percents and the bar gets fractions: 78 on the way to 85 gives "now 78%",
// 0.78 and 0.85.
MissionGoal Percentage(int icon, const std::string& what, int now, int aim) { return {icon, what + " " + Percent(aim), "now " + Percent(now), now / 100.0, aim / 100.0}; }

MissionGoal StatGoal(const GameState& game, const CharacterRecord& person, int stat) {
    std::string name = StatWord(stat);
    // toupper is undefined for negative values, which a plain char may have, hence the cast to
    // unsigned char first.
    name[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(name[0])));
    const bool isOfBody = stat >= Stat::Strength && stat <= Stat::Toughness;
    return Percentage(isOfBody ? MissionGoal::Body : MissionGoal::Fame, name, person.charStat[stat], game.gamTarget);
}

// ---- Savings ----

int SavingsWith(const GameState& game, int more) { return game.gamBank < 0 ? 0 : Whole(RoundOff(game.gamBank + more, 100)); }
// Serves the debtor as well: SavingsWith gives him an aim of 0, so he is done as soon as his
// balance is no longer negative.
bool HasSaved(const GameState& game, int) { return game.gamBank >= game.gamTarget; }

MissionGoal SavingsGoal(const GameState& game, int) {
    // Leaving here also keeps a target of 0 out of the division below.
    if (game.gamTarget <= 0) return {MissionGoal::Savings, "Get out of debt", {}};
    // The bar is a share of the target, with its aim at the very end: 5,000 of 20,000 stands at
    // 0.25.
    return {MissionGoal::Savings, "Save " + Dollars(game.gamTarget), "now " + Dollars(game.gamBank), game.gamBank / double(game.gamTarget), 1};
}

std::string TellOfSavings(const GameState& game, int) { return game.gamTarget > 0 ? "amass a bank balance of " + Dollars(game.gamTarget) : "get out of debt"; }

// ---- The roster ----

/// The bar begins where the roster stood as he asked.
MissionGoal RosterGoal(const GameState& game, int mission) {
    // Growth is positive while people are lacking and negative while there are too many; the
    // mission decides which sign counts as missing.
    const int size = House(game).fedSize, growth = game.gamTarget - size;
    // Past the aim nothing is missing. With a target of 23 and 21 on the roster, 2 are missing and
    // the bar stands at 1 - 2/3, a third; with 23 or more it is full.
    const double missing = std::max(mission == BookersMission::MorePeople ? growth : -growth, 0);
    return {MissionGoal::Roster, std::to_string(game.gamTarget) + " wrestlers", "now " + std::to_string(size), 1 - missing / int(MissionStep::People), 1};
}

// ---- Of a wrestler ----

constexpr Mission betterStat{
    [](const GameState& game, int stat) { return Player(game).charStat[stat] + MissionStep::Percent; },
    [](const GameState& game, int stat) { return Player(game).charStat[stat] >= game.gamTarget; },
    [](const GameState& game, int stat) { return StatGoal(game, Player(game), stat); },
    [](const GameState& game, int stat) { return "increase " + His(game) + StatWord(stat) + " to " + Percent(game.gamTarget); }};

// The rows stand in the order of WrestlersMission, because FindMission reaches them by position.
// LeaveSchool and Title count nothing: their aim is 0, and isMet looks at the house or the titles
// instead of gamTarget.
constexpr Mission ofWrestlers[]{
    // Savings
    {[](const GameState& game, int) { return SavingsWith(game, 2 * Player(game).charWorth); }, HasSaved, SavingsGoal, TellOfSavings},
    // LeaveSchool
    {[](const GameState&, int) { return 0; },
     [](const GameState& game, int) { return Player(game).charFed != Fed::School; },
     [](const GameState&, int) { return MissionGoal{MissionGoal::Signature, "Major contract", {}}; },
     [](const GameState&, int) -> std::string { return "sign with a major promotion"; }},
    // Title
    {[](const GameState&, int) { return 0; },
     [](const GameState& game, int) { return HoldsTitle(game, game.gamChar); },
     [](const GameState&, int) { return MissionGoal{MissionGoal::Title, "Win a title", {}}; },
     [](const GameState&, int) -> std::string { return "win a title"; }},
    // Wins
    {[](const GameState& game, int) { return MatchRecord(game, 1) + MissionStep::Percent; },
     [](const GameState& game, int) { return MatchRecord(game, 1) >= game.gamTarget; },
     [](const GameState& game, int) { return Percentage(MissionGoal::Fame, "Win rate", MatchRecord(game, 1), game.gamTarget); },
     [](const GameState& game, int) { return "improve " + His(game) + "win rate to " + Percent(game.gamTarget); }}};

// ---- Of a booker ----

/// Without a champion entry 0 stands there, which may look like anybody.
MissionGoal ChampionsGoal(const GameState& game, int stat) {
    MissionGoal goal = StatGoal(game, Champion(game), stat);
    // Only the standing is replaced. Words and aim stay, so the bar is empty while its mark still
    // shows the target.
    if (Champion(game).id == 0) goal.stands = "vacant", goal.now = 0;
    return goal;
}

constexpr Mission betterChampion{
    [](const GameState& game, int stat) { constexpr int least = 75; return std::max(Champion(game).charStat[stat] + MissionStep::Percent, least); },
    [](const GameState& game, int stat) { return Champion(game).id > 0 && Champion(game).charStat[stat] >= game.gamTarget; },
    ChampionsGoal,
    [](const GameState& game, int stat) { return std::string("put the title on someone with ") + StatWord(stat) + " of at least " + Percent(game.gamTarget); }};

// In the order of BookersMission, again reached by position. The Ratings aim adds half the weeks
// until the deadline, rounded down, so 9 weeks ask for 4 points more; gamDeadline must therefore
// be set before the aim is asked for. The Outsider aim is taken from negVariable and then serves
// as an index into the characters.
constexpr Mission ofBookers[]{
    // Savings
    {[](const GameState& game, int) { return SavingsWith(game, CountWages(game, PlayersHouse(game))); }, HasSaved, SavingsGoal, TellOfSavings},
    // Ratings
    {[](const GameState& game, int) { return House(game).fedPop + (game.gamDeadline - game.gamDate) / 2; },
     [](const GameState& game, int) { return House(game).fedPop >= game.gamTarget; },
     [](const GameState& game, int) { return Percentage(MissionGoal::Fame, "Ratings", House(game).fedPop, game.gamTarget); },
     [](const GameState& game, int) { return "get " + House(game).fedName + "'s ratings up to " + Percent(game.gamTarget); }},
    // Outsider
    {[](const GameState& game, int) { return game.negVariable; },
     [](const GameState& game, int) { return Wanted(game).charFed == PlayersHouse(game); },
     [](const GameState& game, int) { return MissionGoal{MissionGoal::Signature, "Sign " + Wanted(game).charName, game.feds[Wanted(game).House()].fedShortName}; },
     [](const GameState& game, int) { return "sign " + Wanted(game).charName + " from " + game.feds[Wanted(game).House()].fedName; }},
    // Woman
    {[](const GameState&, int) { return 0; },
     [](const GameState& game, int) { return CountGender(game, PlayersHouse(game), Gender::Female) > 0; },
     [](const GameState&, int) { return MissionGoal{MissionGoal::Signature, "Sign a woman", {}}; },
     [](const GameState&, int) -> std::string { return "sign a female wrestler"; }},
    // MorePeople
    {[](const GameState& game, int) { return House(game).fedSize + MissionStep::People; },
     [](const GameState& game, int) { return House(game).fedSize >= game.gamTarget; },
     RosterGoal,
     [](const GameState& game, int) { return "expand the roster to " + std::to_string(game.gamTarget) + " wrestlers"; }},
    // FewerPeople
    {[](const GameState& game, int) { return House(game).fedSize - MissionStep::People; },
     [](const GameState& game, int) { return House(game).fedSize <= game.gamTarget; },
     RosterGoal,
     [](const GameState& game, int) { return "reduce the roster to " + std::to_string(game.gamTarget) + " wrestlers"; }}};

constexpr int firstOfOwn = WrestlersMission::Savings;  // before them, each stat is one
// Compares counts only, here 4 rows for missions 9 to 12. Two rows in the wrong order would still
// compile, so a new mission needs its row at the same place as in the enum.
static_assert(std::size(ofWrestlers) == WrestlersMission::last - firstOfOwn + 1, "A wrestler's mission has no row");
static_assert(std::size(ofBookers) == BookersMission::last - firstOfOwn + 1, "A booker's mission has no row");

}  // namespace

// The mission must be one of the player's kind of career, as the index is not checked. Callers
// test for 0, no mission, beforehand, since 0 would end up with the stats.
const Mission& FindMission(const GameState& game, int mission) {
    if (mission < firstOfOwn) return Books(game) ? betterChampion : betterStat;
    // Mission 11 is row 2 in both tables, which is Title for a wrestler and Outsider for a booker.
    return Books(game) ? ofBookers[mission - firstOfOwn] : ofWrestlers[mission - firstOfOwn];
}
