/*
 * Runs the screen for the size, rules and reward of a match, and carries the booked cast along
 * when the counts change. SetUpRules remembers the counts and the cast in RulesView. Each frame
 * RulesScreen steps the settings and works out the cast anew from that memory, so stepping a
 * number up and down again loses nobody. Until the screen is left the result goes only into the
 * players' pChar; SettleMatch then writes no_plays and matchCast.
 */
#include "match/setup/rules_screen.h"

#include "core/game_state.h"
#include "match/match_rules.h"
#include "match/match_words.h"
#include "match/setup/headline.h"
#include "match/setup/setting_rows.h"
#include "ui/screen_flow.h"

namespace {

constexpr int mostPeople = 50, preset = 1, reward = 14;  // boxes

/// Who was booked when the screen opened.
struct RulesView : ScreenMemory {
    // The counts are kept with the cast because the list alone does not tell where the wrestlers
    // end and the referees begin.
    int oldWrestlerCount = 0, oldRefCount = 0;
    std::vector<int> oldCast;
};

// ---- What a step brings with it ----

int CastLimit(const GameState& game) { return std::max(game.optCastLimit, 2); }

void LoadPreset(GameState& game) {
    // This runs every frame, but rules are loaded only when the box was clicked; otherwise the
    // preset would overwrite each rule changed by hand.
    if (game.menuBoxes[preset].menuClicked != 0) GetMatchRules(game, game.matchPreset);
    if (game.gamMode == Career::Booker) game.optCastLimit = std::min(game.optCastLimit, std::max(game.feds[game.fed].fedSize, 2));
}

/// More wrestlers than there is room for give way to the referees, but two always wrestle.
void LimitWrestlers(GameState& game) { game.no_wrestlers = std::max(std::min(game.no_wrestlers, CastLimit(game) - game.no_refs), 2); }
// Comes after LimitWrestlers, so the difference is not below zero. With a limit of 8, 7 wrestlers
// leave room for 1 referee, and 8 for none.
void LimitReferees(GameState& game) { game.no_refs = std::min(game.no_refs, CastLimit(game) - game.no_wrestlers); }

// ---- The rows ----

std::string Format(const GameState&, int format) { return format < 0 ? "Intervals" : textFormat[format]; }
std::string Minutes(const GameState&, int minutes) { return minutes > 0 ? std::to_string(minutes) + " mins" : "None"; }
std::string Stake(const GameState&, int stake) { return stake < 0 ? "Non-Title" : textReward[stake]; }

constexpr double left = 158, right = 442;
constexpr AtEnds wrap = AtEnds::Wrap, stop = AtEnds::Stop;
// The order counts: the preset settles first, so the numbers it loads pass both limits and are
// shown in the same frame.
constexpr SettingRow rows[] = {
    {"Preset", 300, 70, &GameState::matchPreset, 0, Preset::last, wrap, 2, Word<textMatch>, LoadPreset},
    {"Wrestlers", left, 115, &GameState::no_wrestlers, 2, mostPeople, stop, 2, Number, LimitWrestlers},
    {"Referees", left, 157, &GameState::no_refs, 0, 2, stop, 3, Number, LimitReferees},
    {"Aim", left, 199, &GameState::matchType, 0, 5, wrap, 3, Word<textAim>},
    {"Rules", left, 241, &GameState::matchRules, 0, 2, wrap, 3, Word<textRules>},
    {"Format", left, 283, &GameState::matchTeams, -1, 2, wrap, 3, Format},
    {"Time", left, 325, &GameState::matchTimeLim, 0, 60, stop, 2, Minutes},
    {"Pins", right, 115, &GameState::matchPins, 0, 1, wrap, 5, Word<textIgnore>},
    {"Submissions", right, 157, &GameState::matchSubs, 0, 1, wrap, 5, Word<textIgnore>},
    {"Knock-Outs", right, 199, &GameState::matchKOs, 0, 2, wrap, 3, Word<textKOs>},
    {"Blood", right, 241, &GameState::matchBlood, 0, 1, wrap, 5, Word<textIgnore>},
    {"Tables", right, 283, &GameState::matchSmashes, 0, 1, wrap, 5, Word<textIgnore>},
    {"Count-Outs", right, 325, &GameState::matchCountOuts, 0, 4, wrap, 3, Word<textCountOuts>},
    {"Reward", 300, 370, &GameState::matchReward, -1, 6, wrap, 3, Stake},
};

// ---- The booked cast ----

int PersonIn(const std::vector<int>& cast, int slot) { return slot < static_cast<int>(cast.size()) ? cast[slot] : 0; }

/// Referees stay behind the wrestlers, however many those are. The preview fills what is empty.
std::vector<int> MoveReferees(const GameState& game, const RulesView& view) {
    // Wrestlers fill the slots from 1, referees those after them. With 2 wrestlers, 1 referee and
    // the cast {0, 7, 9, 4}, a step to 4 wrestlers gives {0, 7, 9, 0, 0, 4, 0}.
    const int referees = view.oldRefCount, from = view.oldWrestlerCount, to = game.no_wrestlers;
    std::vector<int> cast = view.oldCast;
    cast.resize(std::max({static_cast<int>(cast.size()), from + referees + 1, to + std::max(referees, game.no_refs) + 2}));
    if (from != to) {
        // The old slots are emptied before any referee is set down, because the ranges can
        // overlap: from 2 to 3 wrestlers, two referees move from 3 and 4 to 4 and 5, and a single
        // loop would wipe the first again.
        for (int referee = 1; referee <= referees; ++referee) cast[from + referee] = 0;
        for (int referee = 1; referee <= referees; ++referee) cast[to + referee] = PersonIn(view.oldCast, from + referee);
    }
    for (int fresh = referees + 1; fresh <= game.no_refs; ++fresh) cast[to + fresh] = 0;  // no wrestler of a larger cast slips in
    if (game.no_refs == 0 && referees > 0) cast[to + 1] = 0;
    return cast;
}

/// The headline tells who is special among them.
void BringIntoScene(GameState& game, const std::vector<int>& cast) {
    for (PlayerRecord& body : game.players) body.pChar = PersonIn(cast, body.id);
}

void SettleMatch(GameState& game) {
    game.no_plays = game.no_wrestlers + game.no_refs;
    ConsistentRules(game);
    // Added up again, as ConsistentRules may have changed either count; the cast is moved last for
    // the same reason.
    game.no_plays = game.no_wrestlers + game.no_refs;
    game.matchCast = MoveReferees(game, game.Own<RulesView>());
}

void HoldReward(GameState& game) {
    if (game.gamMode != Career::None) return;
    game.matchReward = Reward::NonTitle;
    OpenBox(game, reward, false, "Only in a career");
}

}  // namespace

void SetUpRules(GameState& game) {
    StartScreen(game);
    ShowMenuBackground(game, game.gamMode);
    ShowBackArrow(game);
    ShowWayOn(game, "PropsIcon");
    LoadSettings(game, rows);
    // BringIntoScene goes through the players that exist, so there must be enough of them for the
    // largest number of wrestlers.
    game.players.SetCount(std::max(game.players.Count(), mostPeople));
    auto& view = game.Own<RulesView>();
    view.oldWrestlerCount = game.no_wrestlers;
    view.oldRefCount = game.no_refs;
    view.oldCast = game.matchCast;
}

void RulesScreen(GameState& game) {
    StartMenuFrame(game);
    if (GoesBack(game)) game.screen = Screen::Preview;
    else if (GoesOnward(game)) game.screen = Screen::Props;
    HoldReward(game);
    RunSettings(game, rows);
    BringIntoScene(game, MoveReferees(game, game.Own<RulesView>()));
    ShowHeadline(game, game.menuTextCount + 1);
    EndMenuFrame(game);
    if (game.screen == Screen::Rules) return;
    SettleMatch(game);
    LeaveScreen(game);
}
