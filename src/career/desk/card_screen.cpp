/*
 * Shows tonight's card to the booker, leads him to the next match and, once the last has been
 * played, lets the crowd judge the show. gamSegments counts the matches played and no_segments
 * those of the whole card; comparing them decides how a row looks, what the button says and what
 * it does. revealTim divides the screen in two: at 0 the card takes input, above 0 RunEnd counts
 * it up to the verdict and on to the charts. SetUpCard must have built the rows before
 * CardSelectScreen runs, and needs no_segments, which the calendar sets.
 */
#include "career/desk/card_screen.h"

#include <vector>

#include "career/ratings.h"
#include "career/show_end.h"
#include "career/titles.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/exhibition.h"
#include "ui/controls/controllers.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int rowX = 305, mainEvent = 0xFFEE00;

struct CardView : ScreenMemory {
    Clip sheet, house, guests, versus, rays, total;
    // Segments count from 1 and these from 0, so segment 3 is rows[2].
    std::vector<Clip> rows;
};

bool IsGuestNight(const GameState& game) { return game.gamSchedule[game.gamDate] == Show::InterPromotional; }
bool IsComplete(const GameState& game) { return game.gamSegments >= game.no_segments; }

// ---- The rows ----

struct Spacing {
    int first, step;
};
// The more rows, the closer they stand. The last one lies at 75 + 35 * 7 = 320 for eight segments,
// at 80 + 40 * 5 = 280 for six and at 95 + 60 * 2 = 215 for three.
Spacing SpacingOf(int segments) { return segments > 6 ? Spacing{75, 35} : segments > 3 ? Spacing{80, 40} : Spacing{95, 60}; }
// Rows count from 1. One past the last is valid too: AddRows asks for it to place the total, which
// for eight segments gives 355.
double HeightOf(const GameState& game, int row) {
    const Spacing spacing = SpacingOf(game.no_segments);
    return spacing.first + spacing.step * (row - 1);
}

void FillPlayed(GameState& game, Picture& row, int segment) {
    row.Child("Stars").frame = GetMatchRating(game.segScore[segment]);
    Picture& words = row.Child("Words");
    words.SetText("Description", game.segDescription[segment] + ".");
    if (game.segChar[segment] == 0) words.x = -30;  // no head stands there
}

// Only matches played have a description to measure, yet the size is set on all rows. The full
// stop is added as in FillPlayed, so that the text measured is the text drawn. Below 12 the size
// does not go, even if a line then needs more room.
void WriteAlike(GameState& game, CardView& view) {
    constexpr double drawn = 15, least = 12, room = 332;  // longer ones break
    std::vector<std::string> told;
    for (int segment = 1; segment <= std::min(game.gamSegments, game.no_segments); ++segment) told.push_back(game.segDescription[segment] + ".");
    const double size = std::max(SizeForAll(game, told, drawn, room), least);
    for (Clip& row : view.rows) row->Child("Words").Text("Description").size = size;
}

/// From top to bottom after all rows, and smaller where many stand, so that every face stays free.
void AddHeads(GameState& game) {
    // Steps of 35 and 40 shrink the heads to about 0.74 and 0.85; a step of 60 would enlarge them
    // and is held at 1.
    const double size = std::min(SpacingOf(game.no_segments).step / 47.0, 1.0);
    for (int segment = 1; segment <= std::min(game.gamSegments, game.no_segments); ++segment) {
        const int person = game.segChar[segment];
        if (person == 0) continue;
        // The segment's number is also the portrait's slot. A segment without a person is skipped
        // above, so its slot is not filled here.
        LoadPortrait(game, segment, person, CostumeKind::Wrestling, (rowX - 104) * game.resX, (HeightOf(game, segment) + 9) * game.resY, 1);
        game.menuPortrait[segment]->scaleX *= size;
        game.menuPortrait[segment]->scaleY *= size;
    }
}

/// What is known of a match before it is booked.
std::string AnnouncementOf(const GameState& game, int segment) {
    if (IsGuestNight(game)) return DescribeRound(game, segment);
    return segment == game.no_segments ? "Main event: it counts twice" : "";
}

void AddRow(GameState& game, CardView& view, int segment) {
    // This reference holds only until the next row is added, as a growing vector may move its
    // elements. Nothing called below adds one.
    Clip& row = view.rows.emplace_back(PlacePicture(game, "MatchSummary", rowX, HeightOf(game, segment)));
    const bool played = segment <= game.gamSegments;
    row->SetText("Number", std::to_string(segment) + ".");
    row->SetText("Plan", played ? "" : AnnouncementOf(game, segment));
    // Marks the first match not yet played. On a complete card that number lies past the last row,
    // and no row is marked.
    row->Child("Next").visible = segment == game.gamSegments + 1;
    row->Child("Main").visible = segment == game.no_segments;
    row->Child("Played").visible = row->Child("Stars").visible = played;
    if (segment == game.no_segments) row->Text("Number").colour = mainEvent;
    if (played) FillPlayed(game, *row, segment);
}

/// Three rounds leave room for the two houses.
void AddHouses(GameState& game, CardView& view) {
    // The guests' house is kept as a negative opponent: -3 means house 3. Zero or a positive
    // number leaves the logos out.
    const int guests = -game.gamOpponent[game.gamDate];
    if (!IsGuestNight(game) || guests <= 0) return;
    constexpr double y = 290, size = 0.85;
    view.house = PlacePicture(game, "FedClip", 84, y, game.characters[game.gamChar].charFed);
    view.guests = PlacePicture(game, "FedClip", 516, y, guests);
    view.versus = PlacePicture(game, "Versus", 300, y);
    for (Clip* logo : {&view.house, &view.guests}) (*logo)->Scale(size * game.resY);
}

/// What the people thought of it all, below the last row and with its rays behind them.
void AddRows(GameState& game, CardView& view) {
    const double y = HeightOf(game, game.no_segments + 1) + 5;
    view.rays = PlacePicture(game, "RatingRays", 300, y);
    for (int segment = 1; segment <= game.no_segments; ++segment) AddRow(game, view, segment);
    WriteAlike(game, view);
    AddHeads(game);
    view.total = PlacePicture(game, "ShowScore", 300, y);
    view.rays->visible = view.total->visible = false;
}

/// Stars come down on the sheet like a stamp.
void Stamp(Picture& stars, int frame) {
    // At frame 0 the stars are drawn at 1.7 times their size, at frame 3 at 1 + 0.7 * 2 / 5 =
    // 1.28, and from frame 5 on at their own. A negative frame keeps them hidden, so callers may
    // pass a time that has not come yet.
    constexpr int falling = 5;
    stars.Scale(1 + 0.7 * std::clamp(falling - frame, 0, falling) / falling);
    stars.visible = frame >= 0;
}

/// The match played last gets its stars before the booker's eyes.
void StampNewest(const GameState& game, CardView& view) {
    constexpr int seen = 8;
    // Before the first match there is no row to stamp, and the index would be -1. The stars stay
    // hidden until gotim reaches 8.
    if (game.gamSegments > 0 && game.gamSegments <= game.no_segments)
        Stamp(view.rows[game.gamSegments - 1]->Child("Stars"), game.gotim - seen);
}

// ---- The end of the show ----

void React(GameState& game, int stars) {
    const auto hear = [&](int reaction, double volume) { ProduceSound(game, sCrowd[reaction], volume); };
    if (stars <= 2) hear(Crowd::Boo, 0.5), hear(Crowd::Laugh, 0.25);
    else if (stars <= 4) hear(Crowd::Groan, 0.5);
    else if (stars <= 6) hear(Crowd::Yay, 0.5);
    else if (stars <= 8) hear(Crowd::Cheer, 0.5);
    else hear(Crowd::Excite, 0.5), hear(Crowd::Applaud, 0.5);
}

void RevealScore(GameState& game, CardView& view) {
    const int stars = EndShow(game);
    // The sign stands at 290, and below three rows the total comes to 95 + 60 * 3 + 5 = 280, so
    // the one has to go for the other.
    view.versus = {};
    view.total->visible = true;
    view.total->Child("Stars").frame = stars;
    // A show with fewer than 5 stars gets its total without rays, though SpreadRays goes on
    // turning them unseen.
    view.rays->visible = stars >= 5;
    React(game, stars);
}

// They grow from nothing to half their size at frame 3 and to full size at frame 6, and turn by
// 0.4 a frame for as long as they are shown.
void SpreadRays(const GameState& game, CardView& view, int frame) {
    constexpr int growing = 6;
    const double size = double(std::min(frame, growing)) / growing;
    view.rays->scaleX = size * game.resX;
    view.rays->scaleY = size * game.resY;
    view.rays->turn = frame * 0.4;
}

void RunEnd(GameState& game, CardView& view) {
    constexpr int revealed = 20, mayLeave = 30, leaves = 75;
    game.revealTim += 1;
    // The test is for equality, so that EndShow is called once and not in each frame that follows.
    if (game.revealTim == revealed) RevealScore(game, view);
    if (game.revealTim >= revealed) {
        SpreadRays(game, view, game.revealTim - revealed);
        Stamp(view.total->Child("Stars"), game.revealTim - revealed);
    }
    // A press counts only from frame 31 on, well after the verdict at 20, so nobody can leave
    // before the show has been scored. Without a press it goes on by itself at frame 76.
    const bool asked = game.revealTim > mayLeave && (game.cClick > 0 || game.cExit > 0);
    if (asked || game.revealTim > leaves) game.screen = Screen::Charts;
}

// ---- The button ----

/// Those who have just fought are done for tonight, and after a restart strangers stand there: others are suggested.
/// The main event is for the title when the owner wants another champion. What the booker has set up himself stays.
void SuggestNextMatch(GameState& game) {
    const bool isOurs = game.characters[game.matchCast[1]].charFed == game.characters[game.gamChar].charFed;
    if (game.matchState == 0 && isOurs) return;
    // The match to be booked is the one after those played: with 5 of 6 behind them, the sixth is
    // the main event.
    const bool isMainEvent = game.gamSegments + 1 == game.no_segments;
    // A title match is tried for the main event alone. When GenerateTitleMatch gives false, an
    // ordinary one is made instead.
    if (!isMainEvent || !GenerateTitleMatch(game)) GenerateExhibition(game);
    // With matchState at 0 and one of the player's own people in first place, the next press
    // returns at once and keeps this suggestion.
    game.matchState = 0;
}

void PressButton(GameState& game) {
    ProduceSound(game, sProceed);
    game.keytim = 5;
    // A complete card changes no screen here. Button and arrow vanish and revealTim starts, so
    // that RunCard goes on with RunEnd in this very frame.
    if (IsComplete(game)) {
        game.menuBoxes[1].menuActive = -1;
        game.menuBoxes[1].menuBox->visible = false;
        game.menuArrow[0]->visible = false;
        game.revealTim = 1;
        ForgetPresses(game);
        return;
    }
    // On a guest night the rounds are not the booker's to set up: nothing is suggested, the
    // preview is passed over, and PrepareContest makes the match ready when the screen is left.
    if (!IsGuestNight(game)) SuggestNextMatch(game);
    game.screen = IsGuestNight(game) ? Screen::Match : Screen::Preview;
    game.screenAgenda = IsGuestNight(game) ? Request::None : Request::Exhibition;
}

void RunCard(GameState& game, CardView& view) {
    StampNewest(game, view);
    // Once the end has begun, neither the way back nor the button is looked at any more, so the
    // show cannot be ended twice.
    if (game.revealTim == 0) {
        if (GoesBack(game)) game.screen = Screen::Calendar;
        if (game.optTV > 0) game.menuArrow[0]->alpha = 0;
        if (PressedBox(game) == 1 && game.keytim <= 0) PressButton(game);
    }
    if (game.revealTim > 0) RunEnd(game, view);
}

}  // namespace

void SetUpCard(GameState& game) {
    StartScreen(game);
    ShowMenuBackground(game, game.gamMasterMode);
    auto& view = game.Own<CardView>();
    view.sheet = PlacePicture(game, "CardSummary", 0, 0);
    AddHouses(game, view);
    AddRows(game, view);
    ShowBackArrow(game, 45, 35);
    const char* caption = IsComplete(game) ? "End Show" : IsGuestNight(game) ? "Play Match" : "Book Match";
    const BoxRow boxes[] = {{BoxType::Button, 300, game.optTV > 0 ? 360.0 : 365.0, caption}};
    LoadMenuBoxes(game, boxes);
    LoadTextFields(game, game.menuTextCount + 10);
    // At 0 the screen takes input. A value left over from the last show would start the verdict at
    // once.
    game.revealTim = 0;
    game.foc = 1;
}

void CardSelectScreen(GameState& game) {
    StartMenuFrame(game);
    RunCard(game, game.Own<CardView>());
    EndMenuFrame(game);
    if (game.screen == Screen::CardSelect) return;
    if (game.screen == Screen::Match) PrepareContest(game);
    LeaveScreen(game);
}
