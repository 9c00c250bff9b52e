/*
 * Shows what the week looked at holds: a plate with heads, a logo or an event box, and over it up
 * to three lines of text or the rules of the match. LoadWeeksMatch puts that week's match into the
 * game's shared match fields, and the texts read those fields, so it has to come before RunBill
 * when the focus moves to a week with a match. RunBill hangs new pictures only when the week,
 * opponent or view changes, but writes the words in every frame. TurnRules starts or stops the
 * countdown that keeps the rules in sight.
 */
#include <utility>

#include "arena/arena_look.h"
#include "bodies/figure/rendering.h"
#include "bodies/injuries.h"
#include "career/career.h"
#include "career/desk/calendar_view.h"
#include "career/mission_goal.h"
#include "career/schedule.h"
#include "career/titles.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/match_descriptions.h"
#include "match/match_rules.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int white = 0xFFFFFF, gold = 0xFFE000, red = 0xFF0000, grey = 0xBBBBBB;
// Indexed by the type in gamSchedule. DescribeWeek deals with empty and injured weeks before it
// looks up a colour here.
constexpr int eventColours[] = {white, 0x3FB8EE, 0xC685D7, 0xFFDD00, 0x4AEC46, 0xFF95CD, 0x999999};
constexpr int billY = 287, betweenHats = 204, wholeBill = 328;  // the last two: room for words
namespace Bill { enum : int { Match = 1, Quiet, Show, Rules }; }  // frames

// Match number 0 counts as a match; only a negative one means there is none. A booker's weeks
// never count, whatever gamMatch holds.
bool HasMatch(const GameState& game, int date) { return Wrestles(game) && game.gamMatch[date] >= 0; }

const FederationRecord& House(const GameState& game) { return game.feds[PlayersHouse(game)]; }

// ---- What the lines say ----

struct Line {
    std::string text;
    int colour = white;
};
struct Lines {
    Line small, event, details;
};

std::string EventName(const GameState& game, int date) {
    const int type = game.gamSchedule[date];
    const FederationRecord& legends = game.feds[Fed::Legends];
    // Roster places count from 1, so fedRoster[fedSize] is the last legend in the list. An empty
    // roster falls through to the ordinary event name.
    if (type == Show::Memorial && legends.fedSize > 0) return game.characters[legends.fedRoster[legends.fedSize]].charName + " Memorial";
    if (type == Show::Taping && House(game).id == Fed::School) return "Training Session";
    return textEvent[type];
}

/// A match that nobody made special may be about a title all the same.
Line SmallLine(const GameState& game, int date) {
    // matchReward and matchGimmick belong to the match loaded last, so this is right only after
    // LoadWeeksMatch has run for the date. A past week is not asked about titles and gets the
    // gimmick's words, which may be empty.
    const int title = date >= game.gamDate && game.matchReward == 0 && game.matchGimmick == 0 ? TitleMatch(game, game.gamChar, game.gamOpponent[date]) : 0;
    if (title == Belt::Tag) return {"Tag Championship", gold};
    if (title != Belt::None) return {House(game).fedBeltName[title] + " Championship", gold};
    return {DescribeGimmick(game), red};
}

std::string OpponentOf(const GameState& game, int date) {
    // One number holds three cases: 0 is an opponent not yet named, a positive one is a character,
    // and a negative one is a federation, so -3 stands for feds[3].
    const int opponent = game.gamOpponent[date];
    if (opponent == 0) return "Vs ???";
    if (opponent < 0) return "Vs " + game.feds[-opponent].fedName;
    const std::string& name = game.characters[opponent].charName;
    // Without a result a past match falls through to the plain "Vs" forms.
    if (date < game.gamDate && game.gamResult[date] != 0) return (game.gamResult[date] < 0 ? "Lost to " : "Defeated ") + name;
    return HasMatch(game, date) && game.matchTeams <= 0 && game.no_wrestlers > 2 ? "Vs Multiple Opponents" : "Vs " + name;
}

std::string WrestlersDetails(const GameState& game, int date) {
    // With matchTeams above 0 OpponentOf cannot answer "Vs Multiple Opponents", so the ending
    // always follows a name.
    const bool meetsTeam = date == game.gamDate && game.gamOpponent[date] != 0 && game.matchTeams > 0 && game.no_wrestlers >= 4;
    return OpponentOf(game, date) + (meetsTeam ? "'s Team" : "");
}

std::string BookersDetails(const GameState& game, int date) {
    if (game.gamSchedule[date] == Show::InterPromotional && game.gamOpponent[date] < 0) return "Vs " + game.feds[-game.gamOpponent[date]].fedName;
    if (date > game.gamDate) return "Card Subject To Change";
    const bool today = date == game.gamDate;
    // Today's crowd and place come from the live fields, and a past week's from what was stored
    // under its date. Later weeks have returned above, as their card is still open.
    return DisplayFigure(today ? game.gamAttendance : game.gamDraw[date]) + " @ " + House(game).fedCity[today ? game.arenaBackground : game.gamCity[date]];
}

bool IsBookersToday(const GameState& game, int date) { return Books(game) && date == game.gamDate; }

/// It stands on this week, and on the one with the warning sign.
Line BossesWish(const GameState& game, int date) { return date == game.gamDate || date == game.gamDeadline ? Line{DescribeMission(game), gold} : Line{}; }

/// While a show is under way; until then the boss's wish stands there.
Line BookersProgress(const GameState& game, int date) {
    if (!IsBookersToday(game, date) || game.gamSegments == 0) return BossesWish(game, date);
    if (game.gamSegments >= game.no_segments) return {"All matches played", gold};
    return {std::to_string(game.gamSegments) + " of " + std::to_string(game.no_segments) + " matches played", gold};
}

Lines DescribeWeek(const GameState& game, int date) {
    const int type = game.gamSchedule[date];
    const CharacterRecord& player = game.characters[game.gamChar];
    if (type == Show::None) return {BossesWish(game, date), {"Empty", grey}, {"Nothing scheduled"}};
    if (type == Show::Injured)
        return {{}, {"Injured", red}, {date < game.gamDate ? "Unable to complete" : textInjury[player.charInjured] + std::string(" (") + CountWeeks(player.charInjuryTime) + ")"}};
    // The lines are first filled as for a week without a match; a booker's week, or a wrestler's
    // without one, leaves with them unchanged.
    Lines lines{BookersProgress(game, date), {EventName(game, date), eventColours[type]}, {Wrestles(game) ? WrestlersDetails(game, date) : BookersDetails(game, date)}};
    if (!HasMatch(game, date)) return lines;
    // The match takes the place of the event's name and, with no colour given, is written in
    // white.
    lines.event = {DescribeMatch(game)};
    if (const Line small = SmallLine(game, date); !small.text.empty()) lines.small = small;  // what is at stake goes before what the boss wants
    return lines;
}

// ---- Writing ----

void Write(GameState& game, int field, const Line& line, double y, int size, double room = betweenHats) {
    // The fields are counted from the end of the menu's own texts, so these lines do not overwrite
    // them.
    DisplayText(game, game.menuTextCount + field, line.text, 300 * game.resX, y * game.resY, {.size = size, .colour = line.colour, .centred = true, .room = room * game.resX});
}

void WriteLines(GameState& game, const Lines& lines) {
    // With no small line the other two move up, from 281 and 304 to 272 and 298, to fill the gap.
    const bool three = !lines.small.text.empty();
    if (three) Write(game, 1, lines.small, 262, 14);
    Write(game, 2, lines.event, three ? 281 : 272, 20);
    Write(game, 3, lines.details, three ? 304 : 298, 20);
}

// Uses the same fields 1 and 2 as WriteLines, so only one of the two may write in a frame.
void WriteRules(GameState& game) {
    Write(game, 1, {DescribeRules(game, 1)}, 277, 14, wholeBill);
    Write(game, 2, {DescribeRules(game, 2)}, 299, 14, wholeBill);
}

// ---- The corners ----

Clip CornerHead(GameState& game, int character, int side) {
    constexpr double size = 1.75;
    Clip head = LoadHead(game, character, CostumeKind::Wrestling);
    // The sign mirrors the right head: side -1 gives a positive width and side 1 a negative one,
    // so the two are turned opposite ways.
    head->scaleX = -side * size * game.resY;  // a wide screen makes no wide heads
    head->scaleY = size * game.resY;
    head->MoveTo((300 + 150 * side) * game.resX, (billY + 31) * game.resY);
    return head;
}

/// A house that has not yet named its man is there with its logo.
Clip CornerLogo(GameState& game, int house) {
    constexpr double size = 0.5;
    Clip logo = PlacePicture(game, "FedClip", 300 + 152, billY + 2, house);
    logo->Scale(size * game.resY);
    return logo;
}

void HangWeek(GameState& game, CalendarView& view, int date) {
    const int type = game.gamSchedule[date], opponent = game.gamOpponent[date];
    // A wrestler whose opponent is -3 gets the match plate, his own head on the left and the logo
    // of federation 3 on the right. With opponent 0 only his head hangs, on the quiet plate. A
    // booker gets the show plate and the event box in every week.
    const bool books = Books(game), meets = !books && Show::Any.Has(type) && opponent != 0;
    view.bill.plate = PlacePicture(game, "WeekBill", 300, billY, books ? Bill::Show : meets ? Bill::Match : Bill::Quiet);
    if (books || !Show::Any.Has(type)) view.bill.event = PlacePicture(game, "WeekBox", 151, billY, type + 1);
    if (!books && Show::Any.Has(type)) view.bill.corner[0] = CornerHead(game, game.gamChar, -1);
    if (meets) view.bill.corner[1] = opponent > 0 ? CornerHead(game, opponent, 1) : CornerLogo(game, -opponent);
}

/// Long hair hangs behind the buttons, not over them.
void PutBehindButtons(CalendarView::BillPictures& bill) {
    for (Clip* picture : {&bill.plate, &bill.event, &bill.corner[0], &bill.corner[1]})
        if (*picture) (*picture)->depth = backgroundDepth + 1;
}

/// Only when it has to say something else.
void HangBill(GameState& game, CalendarView& view, bool withRules) {
    // The opponent is part of the key because he can be named while the week stays the same, and
    // the corner must then change.
    const CalendarView::OnBill wanted{view.focDate, game.gamOpponent[view.focDate], withRules};
    if (view.onBill == wanted) return;
    view.onBill = wanted;
    // Cleared first, since the next week may use fewer pictures and would otherwise keep a head or
    // box of the last one.
    view.bill = {};
    if (withRules) view.bill.plate = PlacePicture(game, "WeekBill", 300, billY, Bill::Rules);
    else HangWeek(game, view, view.focDate);
    PutBehindButtons(view.bill);
}

/// The match is announced whenever somebody looks: what lies about, and whether a partner comes, is the same each time.
Random ChanceOfWeek(const GameState& game, int date) {
    // Each part gets its own digits: year 2, date 10, character 5 and opponent 7 give 210005007.
    // The ull makes the sum 64 bits wide; in an int it would overflow from year 22 on.
    return Random(((game.gamYear * 100ull + date) * 1000 + game.gamChar) * 1000 + game.gamOpponent[date]);
}

}  // namespace

void LoadWeeksMatch(GameState& game, CalendarView& view) {
    // The match of a week stays loaded while oldDate names it. A week without a match changes
    // neither, so going back to the earlier week loads nothing again.
    if (view.focDate == view.oldDate || !HasMatch(game, view.focDate)) return;
    RestoreArena(game);
    GetMatchRules(game, game.gamMatch[view.focDate]);
    game.matchLegit = 1;
    // A stored size replaces the one that came with the rules, so it has to follow GetMatchRules;
    // 0 keeps the size of the rules.
    if (game.gamMatchSize[view.focDate] > 0) ChangeMatchSize(game, game.gamMatchSize[view.focDate]);
    // The game's own generator is set aside and put back afterwards, so leafing through the weeks
    // does not change what chance brings later.
    const Random chance = std::exchange(game.random, ChanceOfWeek(game, view.focDate));
    AddGimmick(game, game.gamGimmick[view.focDate]);
    game.random = chance;
    view.oldDate = view.focDate;
}

void RunBill(GameState& game, CalendarView& view) {
    const int date = view.focDate;
    CountDown(view.previewRules);
    // Must come before HangBill, which writes the new date into onBill. After that a change of
    // week could no longer be seen, and the rules would stay up for the next match.
    if (date != view.onBill.date) view.previewRules = 0;
    const bool withRules = view.previewRules > 0 && HasShow(game, date) && HasMatch(game, date);
    HangBill(game, view, withRules);
    if (withRules) WriteRules(game);
    else WriteLines(game, DescribeWeek(game, date));
}

void TurnRules(CalendarView& view) {
    constexpr int longEnough = 100;
    // The same button shows the rules for 100 frames or puts them away early.
    view.previewRules = view.previewRules > 0 ? 0 : longEnough;
}
