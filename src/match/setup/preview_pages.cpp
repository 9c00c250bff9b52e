/*
 * Slides the preview page aside and brings another match in, and shows the numbers of a card's
 * segments. Controller, swipe, tiles and numbers all go through BeginSlide, which just notes the
 * page and the way; Slide then moves camX frame by frame, and BringNextMatch swaps the match once
 * the old page is out of sight. On a card the page is a segment, on a free match it is merely 1
 * and ChangeMatch finds the match.
 */
#include "bodies/figure/loading.h"
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/exhibition.h"
#include "match/scene_cast.h"
#include "match/setup/preview_steps.h"
#include "promos/casting.h"
#include "ui/controls/controllers.h"
#include "ui/texts.h"

namespace {

bool CanTurn(const GameState& game) { return (IsBooking(game) || IsOnCard(game)) && game.gotim > 0; }

// The page must be above 0, as 0 stands for no slide. keytim holds off picks meanwhile, and
// promoTim at 0 lets the speech options close.
void BeginSlide(GameState& game, int page, int way) {
    auto& view = game.Own<PreviewView>();
    ProduceSound(game, sSwing, 0.5);
    game.keytim = 10;
    game.promoTim = 0;
    view.newPage = page;
    view.slideWay = way;
}

/// A page that goes to the left makes room for the next one.
int Neighbour(const GameState& game, int way) {
    // Of five segments, way -1 leads from 5 to 6 and so round to 1; way 1 leads from 1 to 0 and so
    // to 5.
    const int next = game.gamSegment - way;
    return next < 1 ? game.no_segments : next > game.no_segments ? 1 : next;
}

void Turn(GameState& game, int way) { BeginSlide(game, IsOnCard(game) ? Neighbour(game, way) : 1, way); }

/// The last and the first segment lie side by side.
int WayTo(const GameState& game, int segment) {
    const int last = game.no_segments, now = game.gamSegment;
    if (now == last && segment == 1) return -1;
    return segment > now && !(now == 1 && segment == last) ? -1 : 1;
}

// ---- What asks for another page ----

/// On a free match only from its name, so that the way to the people stays free.
void ReadController(GameState& game) {
    constexpr int theMatch = 0;
    const PadRecord& pad = MenuPad(game);
    // On a card a light tilt turns the page, on a free match only a full one.
    const double enough = IsOnCard(game) ? 0.3 : 0.999;
    if (!LeadsByFocus(game) || game.Own<PreviewView>().newPage > 0 || (!IsOnCard(game) && game.foc != theMatch)) return;
    if (pad.padLeft > enough) Turn(game, 1);
    if (pad.padRight > enough) Turn(game, -1);
}

void ReadPointer(GameState& game) {
    const double way = game.cMouseX - game.cMouseSX;
    // While the speech options are open, a swipe that began in the top 100 units, where they lie,
    // turns nothing.
    const bool belowOptions = game.promoTim <= 0 || game.cMouseSY > 100 * game.resY;
    if (game.cClick < 0 && std::abs(way) > 50 * game.resX && belowOptions) Turn(game, way < 0 ? -1 : 1);
    if (game.Own<PreviewView>().newPage > 0) return;
    if (RollsDice(game)) Turn(game, -1);
    else if (AsksForEarlier(game)) Turn(game, 1);
}

// ---- The slide ----

/// To the right lie the matches that made way: nobody loses what he has set up.
void ChangeMatch(GameState& game) {
    auto& view = game.Own<PreviewView>();
    // The earlier matches are a stack: going back takes the last one off. With none left, that way
    // brings a new match, too.
    if (view.slideWay > 0 && !view.earlier.empty()) {
        FollowPlan(game, view.earlier.back());
        view.earlier.pop_back();
        return;
    }
    view.earlier.push_back(PlanOf(game));
    GenerateExhibition(game);
}

void BringNextMatch(GameState& game, int page) {
    RemovePlayers(game);
    game.ForgetPictures();
    ResetDepth(game);
    ResetCast(game);
    if (IsOnCard(game)) game.gamSegment = page;
    else ChangeMatch(game);
    // This settles no_plays and fills the cast, which LoadPreviewCast then copies.
    PrepareMatch(game);
    LoadPreviewCast(game);
    game.Own<PreviewView>().hasNewPeople = true;
    if (IsOnCard(game)) return;
    UpdatePromo(game);
    CastActors(game, game.matchStartPromo);
}

void Slide(GameState& game) {
    auto& view = game.Own<PreviewView>();
    if (view.newPage == 0) {
        game.camX = std::abs(game.camX) < pageStep ? 0 : game.camX - (game.camX > 0 ? pageStep : -pageStep);
        return;
    }
    // With a width of 960 the old page goes to -1000, the new one starts at 960 and comes in by
    // 100 a frame; the last 60 are cut to 0.
    game.camX += pageStep * view.slideWay;
    if (std::abs(game.camX) <= game.screenWidth) return;
    game.camX = game.camX < 0 ? game.screenWidth : -game.screenWidth;
    BringNextMatch(game, std::exchange(view.newPage, 0));
}

}  // namespace

void RunPreviewPages(GameState& game) {
    if (!IsBooking(game) && !IsOnCard(game)) return;
    if (CanTurn(game)) {
        ReadController(game);
        ReadPointer(game);
    }
    // Outside the test, so that a slide once begun also ends when no page can be turned any more.
    Slide(game);
}

void RunSegmentNumbers(GameState& game) {
    constexpr int apart = 40, y = 380, current = 0x44FF66, others = 0x8FA0BD;
    if (!IsOnCard(game)) return;
    const int page = game.Own<PreviewView>().newPage, shown = page > 0 ? page : game.gamSegment;
    // Makes the area as high as it is wide in pixels.
    const double reach = 20 * game.resX / game.resY;
    // Centred on 300: five numbers run from 220 to 380.
    const int first = 300 - apart * (game.no_segments - 1) / 2;
    for (int segment = 1; segment <= game.no_segments; ++segment) {
        const int x = first + apart * (segment - 1);
        DisplayText(game, game.menuTextCount + PreviewText::Segments + segment, std::to_string(segment), x * game.resX, y * game.resY,
                    {.size = 20, .colour = segment == shown ? current : others, .centred = true, .font = Font::Title});
        const bool pressed = game.cClick > 0 && game.gotim > 0 && page == 0 && segment != game.gamSegment && PressBeganAt(game, x, y, 20, reach);
        if (!pressed) continue;
        ProduceSound(game, sClick);
        BeginSlide(game, segment, WayTo(game, segment));
    }
}
