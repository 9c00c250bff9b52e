/*
 * Draws the match score over the ring and lets the player change how much of it shows. HangRatings
 * creates the clips hidden, ToggleRatingsDisplay sets what is visible, and RunRatingsDisplay
 * refreshes it all from the game state. They share one RatingsPlate owned by the game, so nothing
 * appears until it has been hung, and RemoveRatings empties it.
 */
#include "career/ratings_display.h"

#include "career/ratings.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "ui/formatting.h"

namespace {

constexpr double faint = 0.2;
constexpr const char* lights[] = {"Heat", "Close", "Chemistry", "Time", "Hardcore"};

struct RatingsPlate : ScreenMemory {
    Clip rays, gRatings;
    int framesOver = 0;  ///< since the bell
};

// With entBoreTim at 5, minutes 5 to 9 give 0.6 and minute 10 gives full light. The last minute
// before the time limit is tested first, so it is faint however long the match has run.
double LightOfTime(const GameState& game) {
    const bool lastMinute = game.matchMins == game.matchTimeLim - 1;
    if (lastMinute || game.matchMins < game.entBoreTim) return faint;
    return game.matchMins >= 2 * game.entBoreTim ? 1 : 0.6;
}

void LightFactors(const GameState& game, Picture& plate) {
    // Once matchState drops to 0 or below, the lights keep their last setting.
    if (game.matchState <= 0) return;
    plate.Child("Heat").alpha = game.entFeud > 0 ? 1 : 0;
    plate.Child("Close").alpha = game.entClose > 0 ? 1 : faint;
    plate.Child("Chemistry").alpha = game.entChemistry > 0 ? 1 : faint;
    plate.Child("Time").alpha = LightOfTime(game);
    plate.Child("Hardcore").alpha = IsTooHardcore(game) ? 1 : faint;
}

// Steps 0, 1, 2 and then back to 1, so clicking never hides the plate again. Setting keytim to 5
// keeps a held button from stepping on every frame.
void TakeClick(GameState& game) {
    const bool clicked = game.matchState > 0 && game.cClick > 0 && game.keytim <= 0 && Reached(game.cMouseSX, 300 * game.resX, Whole(70 * game.resX)) &&
                         Reached(game.cMouseSY, 20 * game.resY, Whole(40 * game.resY));
    if (!clicked) return;
    ProduceSound(game, sClick);
    game.keytim = 5;
    game.entDisplay = game.entDisplay >= 2 ? 1 : game.entDisplay + 1;
    ToggleRatingsDisplay(game, game.entDisplay);
}

/// A good match is worth a sunrise: they grow out of the stars, turn slowly and fade.
void SpreadRays(const GameState& game, RatingsPlate& plate) {
    constexpr int growing = 6, fading = 60, gone = 90, worthIt = 5;
    const bool shines = game.matchState < 0 && game.entDisplay > 0 && GetMatchRating(game.entTotal) >= worthIt;
    // The count restarts at 0 whenever the conditions fail. At frame 3 the rays have half their
    // size, from 6 their full size; at frame 75 alpha is 15/30, and from 90 they are hidden.
    plate.framesOver = shines ? plate.framesOver + 1 : 0;
    const int frame = plate.framesOver;
    Picture& rays = *plate.rays;
    rays.visible = shines && frame < gone;
    rays.scaleX = game.resX * std::min(frame, growing) / growing;
    rays.scaleY = game.resY * std::min(frame, growing) / growing;
    rays.turn = frame * 0.4;
    rays.alpha = frame <= fading ? 1 : std::max(0.0, double(gone - frame) / (gone - fading));
}

}  // namespace

void HangRatings(GameState& game) {
    auto& plate = game.Own<RatingsPlate>();
    const double y = (game.optTV > 0 ? 33 : 22) * game.resY;
    for (Clip* clip : {&plate.rays, &plate.gRatings}) {
        *clip = Clip(game, clip == &plate.rays ? "RatingRays" : "RatingsClip");
        (*clip)->MoveTo(300 * game.resX, y);
        (*clip)->scaleX = game.resX;
        (*clip)->scaleY = game.resY;
        (*clip)->visible = false;
    }
}

// Does not store the choice in entDisplay; the caller does. The factor lights go dark here and
// return only when LightFactors runs, which needs display 2.
void ToggleRatingsDisplay(GameState& game, int display) {
    auto& plate = game.Own<RatingsPlate>();
    if (!plate.gRatings) return;
    plate.gRatings->visible = display > 0;
    plate.gRatings->Text("Score").visible = display >= 2;
    for (const char* light : lights) plate.gRatings->Child(light).alpha = 0;
}

void RunRatingsDisplay(GameState& game) {
    auto& plate = game.Own<RatingsPlate>();
    if (!plate.gRatings) return;
    TakeClick(game);
    // Comes before the return for a hidden display, so that the rays are switched off too.
    SpreadRays(game, plate);
    if (game.entDisplay <= 0) return;
    plate.gRatings->Child("Stars").frame = GetMatchRating(game.entTotal);
    if (game.entDisplay < 2) return;
    plate.gRatings->SetText("Score", DisplayFigure(game.entTotal));
    LightFactors(game, *plate.gRatings);
}

void RemoveRatings(GameState& game) {
    game.Own<RatingsPlate>() = {};
    if (game.gamMode == Career::Booker && game.entDisplay == 0) game.entDisplay = 2;
}
