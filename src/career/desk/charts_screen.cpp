/*
 * Reveals the TV charts from the tenth place to the first, with the crowd answering, and then goes
 * on to the finances. SetUpCharts ranks the shows and builds the rows hidden; ChartsScreen
 * uncovers them one by one. game.foc is the rank to be revealed next and 0 once all are out, while
 * showTim counts the frames until then.
 */
#include "career/desk/charts_screen.h"

#include "career/career.h"
#include "career/tv_charts.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int rows = 10;
constexpr int ownName = 0xFFEE00, risen = 0x00FF00, fallen = 0xFF6655;
namespace Movement { enum : int { New = 1, Down, None, Up }; }  // frames of the mark

struct ChartView : ScreenMemory {
    Clip background;
    ListFrom1<Clip, rows> gChart;
    ListFrom1<int, rows> framesShown;
    Clip own;  ///< the player's show, if it is not among the ten
    int showTim = 10;
};

// A smaller rank is a better place. Coming from 14, rank 9 is New, since the show was not among
// the ten before, and 12 is Up; from 4 to 6 is Down.
int Moved(const GameState& game, int rank) {
    const int old = game.showOldRank[game.chartShow[rank]];
    if (rank <= rows && (old < 1 || old > rows)) return Movement::New;
    return rank > old ? Movement::Down : rank < old ? Movement::Up : Movement::None;
}

// ---- A row ----

void MarkOwnShow(const GameState& game, Picture& row) {
    const FederationRecord& house = game.feds[game.fed];
    row.Text("Name").colour = ownName;
    // The colour follows the house's popularity and not its place. If that has not changed, the
    // score keeps its usual colour.
    if (house.fedPop != house.fedOldPop) row.Text("Score").colour = house.fedPop > house.fedOldPop ? risen : fallen;
}

void FillRow(GameState& game, Picture& row, int rank) {
    const int show = game.chartShow[rank];
    row.SetText("Rank", std::to_string(rank) + ".");
    row.SetText("Name", game.showName[show]);
    row.SetText("Score", NumberText(game.showPop[show]) + "%");
    row.Child("Status").frame = Moved(game, rank);
    // Shows and houses share their numbers, so the player's show is the one numbered like his
    // house.
    row.Child("Own").visible = show == game.fed;
    if (show == game.fed) MarkOwnShow(game, row);
    row.visible = false;
}

void Cheer(GameState& game, int reaction) { ProduceSound(game, sCrowd[reaction], 0.5); }

void GreetRow(GameState& game, int rank) {
    // Positive when the show has climbed: from 7 to 4 gives 3. Only the player's own show is
    // greeted for its movement, but the first three places are cheered whosever they are.
    const int moved = game.showOldRank[game.chartShow[rank]] - rank;
    if (game.chartShow[rank] == game.fed && moved != 0) Cheer(game, moved < 0 ? Crowd::Groan : Crowd::Yay);
    if (rank == 1) Cheer(game, Crowd::Excite), Cheer(game, Crowd::Applaud);
    if (rank == 2) Cheer(game, Crowd::Cheer);
    if (rank == 3) Cheer(game, Crowd::Yay);
}

/// The higher, the longer they make us wait.
int WaitBefore(int rank) { return rank > 3 || rank < 1 ? 10 : 30 - 5 * rank; }

void RevealNext(GameState& game, ChartView& view) {
    view.showTim -= 1;
    if (view.showTim > 0 || game.foc < 1) return;
    view.gChart[game.foc]->visible = true;
    // A show below the ten has no turn of its own and appears together with the first place.
    if (view.own && game.foc == 1) view.own->visible = true;
    ProduceSound(game, sBrowse);
    GreetRow(game, game.foc);
    game.foc -= 1;
    // foc already names the next rank here: 10 frames before ranks 9 to 4, then 15 before the
    // third, 20 before the second and 25 before the first.
    view.showTim = WaitBefore(game.foc);
}

/// Each row drops into its place.
void SettleRows(const GameState& game, ChartView& view) {
    constexpr int frames = 3;
    for (int rank = 1; rank <= rows; ++rank) {
        Picture& row = *view.gChart[rank];
        if (!row.visible) continue;
        // A new row begins at 1.08 times its size and reaches its own after three frames.
        const double size = 1 + 0.08 * std::max(frames - view.framesShown[rank], 0) / frames;
        view.framesShown[rank] += 1;
        row.scaleX = size * game.resX;
        row.scaleY = size * game.resY;
    }
}

}  // namespace

void SetUpCharts(GameState& game) {
    StartScreen(game);
    auto& view = game.Own<ChartView>();
    view.background = PlacePicture(game, "TVBG", 0, 0);
    game.fed = PlayersHouse(game);
    UpdateTVListings(game);
    // FillRow reads the ranking and the player's house, so both must be settled before the first
    // row is filled.
    RankTVShows(game);
    for (int rank = 1; rank <= rows; ++rank) {
        view.gChart[rank] = PlacePicture(game, "TVListing", 300, 58 + 31 * (rank - 1));
        FillRow(game, *view.gChart[rank], rank);
    }
    if (const int rank = game.showRanked[game.fed]; rank > rows) {
        view.own = PlacePicture(game, "TVListing", 300, game.optTV > 0 ? 377 : 383);
        FillRow(game, *view.own, rank);
    }
    game.foc = rows;
    LoadTextFields(game, 0);
}

void ChartsScreen(GameState& game) {
    constexpr int longEnough = 100, revealing = 20;
    auto& view = game.Own<ChartView>();
    // Held at 20 while rows are still to come, so that the wait of about 80 frames begins only
    // after the first place is out.
    game.gotim = game.foc > 0 ? revealing : game.gotim + 1;
    CountDown(game.keytim);
    const bool goesOn = GoesOn(game);
    // Asked before RevealNext, so the press that uncovers the first place does not leave the
    // screen as well.
    if (game.foc <= 0 && (goesOn || game.gotim > longEnough)) game.screen = Screen::Finances;
    // A press cuts the wait short, and the next row appears in this same frame.
    if (goesOn) view.showTim = 0, game.keytim = 5;
    RevealNext(game, view);
    SettleRows(game, view);
    if (game.screen != Screen::Charts) LeaveScreen(game);
}
