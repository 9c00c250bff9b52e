/*
 * Writes the headline of the planned match: caption and name side by side, and below them one
 * sentence on the rules if there is room. SettledHeadline lets the rules be made consistent in the
 * game state itself, describes the result and then puts the plan back, so showing a headline
 * doesn't change what was chosen. ShowHeadline measures the texts before it places them, and
 * ToldRules keeps the last sentences from one call to the next to see which has changed.
 */
#include "match/setup/headline.h"

#include "career/titles.h"
#include "core/game_state.h"
#include "match/match_descriptions.h"
#include "match/match_plan.h"
#include "match/match_rules.h"
#include "match/stakes.h"
#include "ui/texts.h"

namespace {

double WidthOf(const GameState& game, int text) { return game.textFields[text].textMessage->Width(); }

/// Whoever of the house defends a title does so without being told.
int DefendedTitle(const GameState& game) {
    // A tag belt is at stake with teams and exactly four wrestlers, other belts without teams. The
    // first slot that fits decides.
    const bool alone = game.matchTeams <= 0, pairs = !alone && game.no_wrestlers == 4;
    for (int slot = 1; slot <= game.no_wrestlers && slot <= game.players.Count(); ++slot) {
        const int character = game.players[slot].pChar, belt = TitleHolder(game, character);
        if (belt == Belt::None || game.characters[character].charFed != game.fed) continue;
        if (belt == Belt::Tag ? pairs : alone) return belt;
    }
    return 0;
}

/// Of the two sentences on the rules there is room for one: that which the last step has changed.
struct ToldRules : ScreenMemory {
    std::string rules[2];
    int told = 0;
};

int StakeOf(const GameState& game) {
    if (game.gamMode == Career::None) return 0;
    const bool titles = game.matchReward == Reward::AcknowledgeTitles;
    // Rewards outside the range from World to LoserLeaves count as no stake and give 0.
    return titles ? DefendedTitle(game) : game.matchReward >= Reward::World && game.matchReward <= Reward::LoserLeaves ? game.matchReward : 0;
}

/// Where a box follows close below, the headline has the border for itself.
bool HasRoomForRules(const GameState& game) {
    const bool television = game.optTV > 0;  // it cuts off the upper border
    return !television && std::ranges::none_of(game.menuBoxes, [&](const MenuBoxRecord& box) { return box.menuY < 100 * game.resY; });
}

void TellRules(GameState& game, const Headline& settled, int text) {
    auto& view = game.Own<ToldRules>();
    // At the first call both sentences are new, which is no change by a step, so the first one is
    // told.
    const bool opens = view.rules[0].empty();
    for (int line : {1, 0})
        if (std::exchange(view.rules[line], settled.rules[line]) != settled.rules[line]) view.told = opens ? 0 : line;
    DisplayText(game, text, view.rules[view.told], game.screenWidth / 2.0, 60 * game.resY, {.size = 12, .centred = true, .room = 380 * game.resX});
}

}  // namespace

Headline SettledHeadline(GameState& game) {
    const MatchPlan plan = PlanOf(game);
    // The descriptions shall count wrestlers and referees without companions or intruders, so
    // no_plays is lowered for the time being and put back before returning.
    const int people = std::exchange(game.no_plays, game.no_wrestlers + game.no_refs);
    ConsistentRules(game);
    DropEmptyStake(game);
    // Has to be complete before FollowPlan, which takes back the adjusted settings that these
    // texts describe.
    const Headline settled{DescribeGimmick(game), DescribeMatch(game), {DescribeRules(game, 1), DescribeRules(game, 2)}, game.arenaCage > 0, StakeOf(game)};
    FollowPlan(game, plan);
    game.no_plays = people;
    return settled;
}

void ShowHeadline(GameState& game, int firstText) {
    const bool tellsRules = HasRoomForRules(game);
    const int y = tellsRules ? 34 : 26;
    const double room = 380 * game.resX, gap = 10 * game.resX;
    const Headline settled = SettledHeadline(game);
    const std::string &caption = settled.caption, &name = settled.name;
    const auto write = [&](int text, const std::string& words, double x, int size, int colour, double width) {
        DisplayText(game, text, words, x, y * game.resY, {.size = size, .colour = colour, .font = Font::Title, .room = width});
    };
    // Written at 0 without a limit just to learn the natural widths; the same two texts are
    // written again below at their final places.
    write(firstText, caption, 0, 20, Ink::amber, 0);
    write(firstText + 1, name, 0, 30, 0xFFFFFF, 0);
    const double captions = caption.empty() ? 0 : WidthOf(game, firstText), names = WidthOf(game, firstText + 1), between = caption.empty() ? 0 : gap;
    // Shrinks both by the same factor and doesn't enlarge: with room 380, gap 10 and widths 100
    // and 300 it is 370 / 400 = 0.925, so 92.5 + 10 + 277.5 fill the 380. The gap keeps its size.
    const double shrunk = std::min(1.0, (room - between) / (captions + names));
    // Centres the pair as one: on a screen of 800 those 380 begin at 400 - 190 = 210.
    const double left = game.screenWidth / 2.0 - ((captions + names) * shrunk + between) / 2;
    write(firstText, caption, left, 20, Ink::amber, captions * shrunk);
    write(firstText + 1, name, left + captions * shrunk + between, 30, 0xFFFFFF, names * shrunk);
    if (tellsRules) TellRules(game, settled, firstText + 2);
}
