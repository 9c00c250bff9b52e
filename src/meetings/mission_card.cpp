/*
 * Shows what the boss wants of the player as a card on the office wall. HangMissionCard places it
 * hidden, together with a hidden stamp, and RunMissionCard then brings it to life frame by frame:
 * it waits until the goal has been named, fills in the words and bars, lets a new mission drop
 * into place and stamps one that is over. The talk's topic decides which of these happens, and the
 * MissionCard memory keeps the picture and the two frame counters between calls.
 */
#include "meetings/mission_card.h"

#include "career/career.h"
#include "career/dates.h"
#include "career/mission_goal.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "meetings/meeting_topics.h"
#include "ui/screen_flow.h"

namespace {

constexpr double wallX = 308, wallY = 76, stampX = 22, stampY = 13;
namespace Look { enum : int { WithBar = 1, WithoutBar }; }
namespace StampLook { enum : int { Met = 1, Failed }; }

struct MissionCard : ScreenMemory {
    Clip card;
    int hung = 0, stamped = 0;  ///< frames since then
};

// ---- What he wants ----

bool IsOffered(const GameState& game) { return game.negTopic > MissionTopic::Offered && game.negTopic < MissionTopic::Met; }
// An offered mission is coded into the topic as Offered plus its number, so the subtraction gets
// it back; otherwise the running mission counts.
int MissionInSight(const GameState& game) { return IsOffered(game) ? game.negTopic - MissionTopic::Offered : game.gamMission; }

// ---- The card ----

void Write(const GameState& game, Picture& card) {
    const int mission = MissionInSight(game);
    const MissionGoal goal = GoalOf(game, mission);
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
    // For 6 frames height sinks to 0 while rest stays 0 and keeps the card straight, then rest
    // climbs to 1 in 24 frames. At frame 3 the card is 75 units too high; at frame 12 rest is 0.25
    // and the turn 3 * 0.75 * 1 = 2.25.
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
    // The counter equals 4 only once, so the thud sounds once although this runs in each frame.
    // The scale goes 1.45, 1.3, 1.15 and then stays 1.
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
    // Where no card was hung the clip is empty and there is nothing to move.
    if (!view.card || !HasNamedGoal(game)) return;
    view.card->visible = true;
    Write(game, *view.card);
    if (IsOffered(game)) Drop(game, view);
    if (IsJudged(game)) Stamp(game, view);
}
