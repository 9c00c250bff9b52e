/*
 * Stands the people of the coming match on the preview page, names them, and turns a press on one
 * of them into a choice. LoadPreviewCast copies the booked cast into the player records and loads
 * their pictures; RunPreviewCast needs that done, for it goes through the records and the shades
 * by slot each frame. Places are worked out anew every frame from slot, focus and screen size, and
 * the sliding of the page is kept apart from them in camX. What a pick means depends on whether
 * the match is still being booked.
 */
#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "bodies/figure/faces.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/portrait_props.h"
#include "bodies/figure/rendering.h"
#include "bodies/taunts.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/options.h"
#include "core/sound.h"
#include "match/setup/preview_steps.h"
#include "ui/controls/controllers.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int feetLine = 320;     // design units
constexpr int firstPerson = 10;   // the focus of slot s is 10 + s
constexpr int mostNames = 4;      // more would not be read

// ---- Whom the player looks at ----

int Spacing(const GameState& game) {
    // Counting at least two keeps the divisor above 0 for a lone wrestler. Four in teams stand 400
    // / 4 = 100 apart, three without teams 400 / 2 = 200.
    const double wrestlers = std::max(game.no_wrestlers, 2);
    return Whole(game.matchTeams > 0 ? 400 / wrestlers : 400 / (wrestlers - 1));
}

bool IsUnderPointer(const GameState& game, const PlayerRecord& body) {
    // Half the spacing at most, so that the areas of neighbours in a row meet but do not overlap.
    // camX is taken off the pointer because pX is the place on the page, not on the screen.
    const double halfWidth = std::min(50.0, Spacing(game) / 2.0) * game.resX, height = 160 * game.resY;
    return std::abs(game.cMouseX - game.camX - body.pX) < halfWidth && game.cMouseY > body.pY - height && game.cMouseY < body.pY;
}

/// Where two overlap, the one whom a press would take: the last to be replaced, the first to be played.
int PersonUnderMouse(const GameState& game) {
    int found = 0;
    // 0 means nobody, as slots count from 1. While the page is off its place nobody is found.
    if (!OnDesktop(game) || LeadsByFocus(game) || game.camX != 0 || !HasSettled(game)) return found;
    for (int slot = 1; slot <= game.no_plays; ++slot)
        if (IsUnderPointer(game, game.players[slot]) && (found == 0 || IsBooking(game))) found = slot;
    return found;
}

bool HasFocus(const GameState& game, const PlayerRecord& body) {
    return LeadsByFocus(game) ? game.foc == firstPerson + body.id : PersonUnderMouse(game) == body.id;
}

// ---- Where they stand ----

struct Spot {
    double x, y;
    int dir;
};

// With two sides, the first of each stands nearest to the middle. Four in teams: slots 1 and 2 at
// 200 and 100, slots 3 and 4 at 400 and 500, turned the other way. Of an odd number the right side
// gets one more. Without sides three stand at 100, 300 and 500.
Spot WrestlersSpot(const GameState& game, const PlayerRecord& body) {
    const int half = game.no_wrestlers / 2, apart = Spacing(game);
    if (!HasTwoSides(game)) return {100.0 + apart * (body.id - 1), feetLine, 1};
    if (body.id <= half) return {200.0 - apart * (body.id - 1), feetLine, 1};
    return {400.0 + apart * (body.id - half - 1), feetLine, -1};
}

// Referees are cast and loaded even where the page has no room for them, so they still need a
// spot: one above the upper edge.
Spot RefereesSpot(const GameState& game, const PlayerRecord& body) {
    constexpr Spot outOfSight{300, -100, 1};
    if (IsOnCard(game) || !HasTwoSides(game)) return outOfSight;
    if (game.no_refs == 1) return {300, feetLine, 1};
    return body.id == game.no_wrestlers + 1 ? Spot{270, feetLine, 1} : Spot{330, feetLine, -1};
}

bool IsChosen(const PlayerRecord& body) { return body.pControl > 0; }

void TakeSpot(const GameState& game, PlayerRecord& body) {
    constexpr int nearest = 100, stepForward = 6;
    const Spot spot = body.id <= game.no_wrestlers ? WrestlersSpot(game, body) : RefereesSpot(game, body);
    body.pX = body.pOldX = spot.x * game.resX;
    body.pY = body.pOldY = (spot.y + (IsChosen(body) ? stepForward : 0)) * game.resY;
    body.pGround = body.pY;
    body.pDir = spot.dir;
    // Whoever has the focus gets 100, ahead of slot 1 with 99 and slot 2 with 98.
    body.pZ = body.pFilterZ = HasFocus(game, body) ? nearest : nearest - body.id;
    // This runs every frame, so the change is only asked for when another animation is on.
    if (body.pAnim != Anim::Stance) ChangeAnim(body, Anim::Stance);
}

// ---- What they show ----

void Taunt(const GameState& game, PlayerRecord& body) {
    constexpr int wave = -16;
    // Being chosen goes before being looked at. The wave needs gotim above 0, so it ends for the
    // others once the countdown has begun.
    if (IsChosen(body)) {
        body.pTaunt = 30;
        body.pTauntFrame = LibTaunt(game.characters[body.pChar].charTaunt[TauntSlot::Entrance]);
    } else if (HasFocus(game, body) && game.gotim > 0) {
        body.pTaunt = 3;
        body.pTauntFrame = wave;
    } else {
        body.pTaunt = 0;
    }
}

/// While the player looks at nobody, all are introduced in turn.
bool IsIntroduced(const GameState& game, const PlayerRecord& body) {
    constexpr int frames = 40;
    const bool looksAtSomebody = LeadsByFocus(game) ? game.foc > firstPerson : PersonUnderMouse(game) > 0;
    // Each has 40 frames. With three wrestlers, frame 85 gives 85 / 40 = 2 and so slot 3; frame
    // 120 gives 3 % 3 = 0 and slot 1 again. Referees are never reached.
    return !looksAtSomebody && game.gotim >= 0 && body.id == 1 + game.gotim / frames % game.no_wrestlers;
}

struct Labels {
    int size;     ///< the longest name of the four decides, so that all look alike
    double room;  ///< up to the name beside it, in design units
    int step;     ///< every second name stands that much lower
};

/// Many people would have no room for their names: only whom the player looks at has his.
bool ShowsOneName(const GameState& game) { return LeadsByFocus(game) || game.no_wrestlers > mostNames; }

/// Where names are too long to stand side by side, they stand in two rows.
Labels MeasureLabels(const GameState& game) {
    // Four in teams have 100 - 10 = 90 units each, which makes 9 letters of 10. If a name then
    // needs less than size 12, all get 12 and the wide room, and the even slots go 13 lower.
    constexpr int smallest = 12, usual = 20, widest = 196, letter = 10, row = 13;
    const double beside = ShowsOneName(game) ? widest : std::min(Spacing(game) - 10, widest);
    int size = usual;
    for (int slot = 1; slot <= std::min(game.no_wrestlers, mostNames); ++slot)
        size = std::min(size, SqueezeFont(game.characters[game.players[slot].pChar].charName, usual, Whole(beside / letter)));
    if (size >= smallest) return {size, beside, 0};
    return {smallest, widest, row};
}

/// Somebody at the edge has his whole name, too.
void ShowName(GameState& game, const PlayerRecord& body) {
    constexpr double margin = 5;
    const bool byFocus = ShowsOneName(game);
    // Either one name, of whoever is looked at or introduced, or those of all wrestlers; referees
    // have none in the second case.
    if (byFocus ? !HasFocus(game, body) && !IsIntroduced(game, body) : body.id > game.no_wrestlers) return;
    const Labels labels = MeasureLabels(game);
    const int y = feetLine + (byFocus ? 10 : 15) + (body.id % 2 == 0 && !byFocus ? labels.step : 0);
    // A single name is pushed inwards by half its room: with 196 units its centre stays at least
    // 98 from either edge.
    const double room = labels.room * game.resX, x = byFocus ? std::clamp(body.pX, room / 2, game.screenWidth - room / 2) : body.pX;
    // A centred text may only be twice as wide as its centre is far from the nearer edge: at 100
    // units, 2 * (100 - 5) = 190.
    const double toEdge = 2 * (std::min(x, game.screenWidth - x) - margin * game.resX);
    DisplayText(game, game.menuTextCount + PreviewText::People + body.id, game.characters[body.pChar].charName, game.camX + x, y * game.resY,
                {.size = labels.size, .centred = true, .room = std::min(room, toEdge)});
}

void Draw(GameState& game, PlayerRecord& body) {
    RenderFrame(game, body);
    FacialExpressions(game, body);
    HoldPortraitProp(game, body.id);
    Clip& shade = game.Own<PreviewView>().feet[body.id];
    shade->MoveTo(game.camX + body.pX, body.pY);
    ShowActor(game, body);
}

// ---- Who is picked ----

bool IsPicked(const GameState& game, const PlayerRecord& body) {
    if (!HasSettled(game)) return false;
    if (LeadsByFocus(game) && HasFocus(game, body) && ButtonPressed(game)) return true;
    // The pointer is tested for this body alone, so where two overlap both can be picked in a
    // frame; for Replace the later slot then counts. keytim holds picks off after another action,
    // and IsTap keeps a swipe from picking.
    return IsUnderPointer(game, body) && game.cClick != 0 && game.keytim <= 0 && IsTap(game);
}

/// Another one may take his place in the cast.
void Replace(GameState& game, const PlayerRecord& body) {
    game.matchCastSlot = body.id;
    game.fed = game.characters[body.pChar].charFed;
    game.screen = game.fed == Fed::Legends ? Screen::RosterSelect : Screen::CharacterSelect;
}

void Choose(GameState& game, PlayerRecord& body) {
    const bool villain = game.characters[body.pChar].charHeel == Alignment::Heel;
    ProduceSound(game, sCrowd[villain ? Crowd::Boo : Crowd::Cheer], 0.25);
    // In the tutorial slot 1 is played, whoever was pressed.
    game.matchPlayer = game.gamTutorial > 0 ? 1 : body.id;
    game.players[game.matchPlayer].pControl = game.optControl;
    // Below 0, CountFrame counts down to the match: from -1 it takes ten frames to get past -10,
    // from -10 just one.
    game.gotim = game.optControl > 0 ? -1 : -10;
}

void Pick(GameState& game, PlayerRecord& body) {
    ProduceSound(game, sProceed);
    if (IsBooking(game)) Replace(game, body);
    else Choose(game, body);
}

}  // namespace

void LoadPreviewCast(GameState& game) {
    // The records only ever grow in number here. matchCast must already reach up to no_plays,
    // which FillCast sees to.
    if (game.players.Count() < game.no_plays) game.players.SetCount(game.no_plays);
    for (int slot = 1; slot <= game.no_plays; ++slot) game.players[slot].pChar = game.matchCast[slot];
    auto& feet = game.Own<PreviewView>().feet;
    feet.clear();
    // One more than there are people, so that the index is the slot; 0 stays empty.
    feet.resize(game.no_plays + 1);
    for (int slot = 1; slot <= game.no_plays; ++slot) {
        LoadPlayer(game, slot);
        LoadPortraitProp(game, slot);
        Clip& shade = feet[slot] = PlacePicture(game, "FeetShade", 0, 0);
        shade->depth = panelDepth;
        shade->glides = game.players[slot].pLimb[Slot::Hips]->glides = true;  // all else hangs on the hips
    }
}

void RunPreviewCast(GameState& game) {
    for (int slot = 1; slot <= game.no_plays; ++slot) {
        PlayerRecord& body = game.players[slot];
        // This comes first, since the name, the pointer test and the shade read the place it sets.
        // A pick does not end the loop: the rest are still drawn in this frame.
        TakeSpot(game, body);
        ShowName(game, body);
        Taunt(game, body);
        ManageAnimations(game, body);
        if (IsPicked(game, body)) Pick(game, body);
        Draw(game, body);
    }
}
