#include "meetings/mission_card.h"

#include <cctype>

#include "career/career.h"
#include "career/dates.h"
#include "career/missions.h"
#include "career/records.h"
#include "characters/stats.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "meetings/meeting_topics.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"

namespace {

constexpr double wallX = 308, wallY = 76, stampX = 22, stampY = 13;
namespace Icon { enum : int { Body = 1, Savings, Title, Signature, Fame, Roster }; }
namespace Look { enum : int { WithBar = 1, WithoutBar }; }
namespace StampLook { enum : int { Met = 1, Failed }; }

struct MissionCard : ScreenMemory {
    Clip card;
    int hung = 0, stamped = 0;  ///< frames since then
};

// ---- What he wants ----

bool IsOffered(const GameState& game) { return game.negTopic > MissionTopic::Offered && game.negTopic < MissionTopic::Met; }
int MissionInSight(const GameState& game) { return IsOffered(game) ? game.negTopic - MissionTopic::Offered : game.gamMission; }

/// Where he stands and where he has to get, as parts of a whole bar. Without an aim there is no bar.
struct Goal {
    int icon;
    std::string words;
    double now = 0, aim = 0;
};

Goal Percentage(int icon, const std::string& what, int now, int aim) { return {icon, what + " " + std::to_string(aim) + "%", now / 100.0, aim / 100.0}; }

Goal StatGoal(const GameState& game, const CharacterRecord& person, int stat) {
    std::string name = StatWord(stat);
    name[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(name[0])));
    const bool isOfBody = stat >= Stat::Strength && stat <= Stat::Toughness;
    return Percentage(isOfBody ? Icon::Body : Icon::Fame, name, person.charStat[stat], game.gamTarget);
}

Goal SavingsGoal(const GameState& game) {
    if (game.gamTarget <= 0) return {Icon::Savings, "Get out of debt"};
    return {Icon::Savings, "Save $" + DisplayFigure(game.gamTarget), game.gamBank / double(game.gamTarget), 1};
}

/// The bar begins where the roster stood as he asked.
Goal RosterGoal(const GameState& game, int mission, int size) {
    const int growth = game.gamTarget - size;
    const double missing = std::max(mission == BookersMission::MorePeople ? growth : -growth, 0);
    return {Icon::Roster, std::to_string(game.gamTarget) + " wrestlers", 1 - missing / int(MissionStep::People), 1};
}

Goal WrestlersGoal(const GameState& game, int mission) {
    switch (mission) {
        case WrestlersMission::Savings: return SavingsGoal(game);
        case WrestlersMission::LeaveSchool: return {Icon::Signature, "Major contract"};
        case WrestlersMission::Title: return {Icon::Title, "Win a title"};
        case WrestlersMission::Wins: return Percentage(Icon::Fame, "Win rate", MatchRecord(game, 1), game.gamTarget);
        default: return StatGoal(game, game.characters[game.gamChar], mission);
    }
}

Goal BookersGoal(const GameState& game, int mission) {
    const FederationRecord& house = game.feds[PlayersHouse(game)];
    switch (mission) {
        case BookersMission::Savings: return SavingsGoal(game);
        case BookersMission::Ratings: return Percentage(Icon::Fame, "Ratings", house.fedPop, game.gamTarget);
        case BookersMission::Outsider: return {Icon::Signature, "Sign " + game.characters[game.gamTarget].charName};
        case BookersMission::Woman: return {Icon::Signature, "Sign a woman"};
        case BookersMission::MorePeople: case BookersMission::FewerPeople: return RosterGoal(game, mission, house.fedSize);
        default: return StatGoal(game, game.characters[house.fedChamp[Title::World]], mission);
    }
}

bool IsAboutChampion(const GameState& game, int mission) { return Books(game) && mission <= Stat::Happiness; }

// ---- The card ----

void Write(const GameState& game, Picture& card) {
    const int mission = MissionInSight(game);
    const Goal goal = Books(game) ? BookersGoal(game, mission) : WrestlersGoal(game, mission);
    card.frame = goal.aim > 0 ? Look::WithBar : Look::WithoutBar;
    card.SetText("Title", IsAboutChampion(game, mission) ? "YOUR CHAMPION" : "YOUR MISSION");
    card.SetText("Goal", goal.words);
    card.SetText("Deadline", DescribeDate(game, game.gamDeadline, -1));
    card.Child("Icon").frame = goal.icon;
    if (goal.aim <= 0) return;
    card.Child("Aim").scaleX = std::min(goal.aim, 1.0);
    card.Child("Now").scaleX = std::clamp(goal.now, 0.0, 1.0);
}

/// It drops, and swings on its pin until it hangs still.
void Drop(GameState& game, MissionCard& view) {
    constexpr int falls = 6, swings = 24, above = 150;
    constexpr double wide = 3;
    if (++view.hung == falls) ProduceSound(game, sClick);
    const double height = std::max(falls - view.hung, 0) / double(falls), rest = std::clamp((view.hung - falls) / double(swings), 0.0, 1.0);
    view.card->y = (wallY - above * height) * game.resY;
    view.card->turn = wide * (1 - rest) * std::sin(2 * PI * rest);
}

/// Before he says what he wants, nothing hangs there.
bool HasNamedGoal(const GameState& game) {
    constexpr int namesGoal = 3;
    return !IsOffered(game) || game.promoPage > namesGoal || (game.promoPage == namesGoal && game.promoTim > 0);
}

// ---- The stamp ----

bool IsJudged(const GameState& game) {
    constexpr int breath = 30;
    return IsAbout(game, {MissionTopic::Met, MissionTopic::Failed}) && (game.promoPage > 1 || game.promoTim > breath);
}

void Stamp(GameState& game, MissionCard& view) {
    constexpr int falls = 4;
    constexpr double from = 1.6;
    if (++view.stamped == falls) ProduceSound(game, sThud);
    Picture& stamp = view.card->Child("Stamp");
    stamp.visible = true;
    stamp.Scale(1 + (from - 1) * std::max(falls - view.stamped, 0) / falls);
}

/// Only his own boss pins something up for him.
bool IsWithBoss(const GameState& game) {
    const FederationRecord& house = game.feds[PlayersHouse(game)];
    return game.negSetting == MeetingPlace::Office && game.negChar == (Books(game) ? house.fedOwner : house.fedBooker);
}

}  // namespace

void HangMissionCard(GameState& game) {
    if (!IsWithBoss(game) || MissionInSight(game) <= 0) return;
    auto& view = game.Own<MissionCard>();
    view.card = PlacePicture(game, "MissionCard", wallX, wallY);
    view.card->visible = false;
    view.card->Child("Icon").scaleX = game.resY / game.resX;
    Picture& stamp = view.card->Attach("Stamp", "MissionStamp", IsAbout(game, {MissionTopic::Failed}) ? StampLook::Failed : StampLook::Met);
    stamp.MoveTo(stampX, stampY);
    stamp.visible = false;
}

void RunMissionCard(GameState& game) {
    auto& view = game.Own<MissionCard>();
    if (!view.card || !HasNamedGoal(game)) return;
    view.card->visible = true;
    Write(game, *view.card);
    if (IsOffered(game)) Drop(game, view);
    if (IsJudged(game)) Stamp(game, view);
}
