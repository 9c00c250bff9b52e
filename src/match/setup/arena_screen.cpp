/*
 * Runs the screen on which the arena's look is chosen, with the arena itself rebuilt behind the
 * boxes as soon as a setting differs from what stands there. SetUpArena builds it, ArenaScreen
 * runs a frame, and TearDownArena clears it away. While revealTim is 0 the boxes are in use;
 * BeginReveal sets it to 1 for a booker, and from then on RunReveal counts the frames until the
 * calendar follows. ArenaView remembers the last built look and the box in use, which steer
 * rebuilding, camera and fading.
 */
#include "match/setup/arena_screen.h"

#include "arena/arena_building.h"
#include "arena/arena_look.h"
#include "arena/ring_shake.h"
#include "bodies/figure/rendering.h"
#include "career/career.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "match/setup/setting_rows.h"
#include "ui/controls/controllers.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

namespace Row { enum : int { Background = 1, Crowd, Entrance, Ring, Ropes, Canvas, Apron, Matting }; }
// One for each entry in rows and in Look; Row numbers the same boxes from 1, in the same order.
constexpr int boxes = 8;

/// The boxes hide the arena, so all but the one in use make way for a while.
struct ArenaView : ScreenMemory {
    int inUse = 0, quiet = 0;  ///< the box pressed last, and the frames since then
    double pointerX = 0, pointerY = 0;
    std::array<int, boxes> shown{};  ///< the values that the arena was built from
};

// ---- The rows ----

template <int count>
std::string OutOf(const GameState&, int value) { return std::to_string(value) + " / " + std::to_string(count); }

std::string Place(const GameState& game, int place) { return Books(game) ? game.feds[game.fed].fedCity[place] : OutOf<14>(game, place); }
std::string People(const GameState& game, int crowd) { return Books(game) ? "???" : OutOf<3>(game, crowd); }
// The range starts at -1, so two values have names of their own, and from 1 on it reads like "4 /
// 11".
std::string RopeStyle(const GameState& game, int ropes) { return ropes < 0 ? "Barbed Wire" : ropes == 0 ? "None" : OutOf<11>(game, ropes); }

constexpr AtEnds wrap = AtEnds::Wrap;
constexpr SettingRow rows[] = {
    {"Background", 300, 60, &GameState::arenaBackground, 1, 14, wrap, 3, Place},
    {"Crowd", 300, 102, &GameState::arenaCrowd, 0, 3, wrap, 3, People},
    {"Entrance", 300, 144, &GameState::arenaEntrance, 0, 1, wrap, 5, OnOff},
    {"Ring", 300, 186, &GameState::arenaRing, 0, 1, wrap, 5, OnOff},
    {"Ropes", 300, 228, &GameState::arenaRopes, -1, 11, wrap, 3, RopeStyle},
    {"Canvas", 300, 270, &GameState::arenaCanvas, 0, 6, wrap, 3, OutOf<6>},
    {"Apron", 300, 312, &GameState::arenaApron, 1, 16, wrap, 3, OutOf<16>},
    {"Matting", 300, 354, &GameState::arenaMatting, 0, 5, wrap, 3, OutOf<5>},
};

/// A booker takes the hall and the house's apron as they are.
void GreyBoxes(GameState& game) {
    const bool own = !Books(game);
    OpenBox(game, Row::Background, own, "Booked long ago");
    OpenBox(game, Row::Crowd, own, "Still outside");
    // With a ring present the apron alone can be refused, so the first reason speaks of the
    // company and fits no other row.
    for (int box = Row::Ropes; box <= Row::Matting; ++box)
        OpenBox(game, box, game.arenaRing > 0 && (own || box != Row::Apron), game.arenaRing > 0 ? "The company's own" : "Needs a ring");
}

// ---- The arena itself ----

std::array<int, boxes> Look(const GameState& game) {
    // A setting missing from this list could change without the arena being rebuilt.
    return {game.arenaBackground, game.arenaCrowd, game.arenaEntrance, game.arenaRing, game.arenaRopes, game.arenaCanvas, game.arenaApron, game.arenaMatting};
}

/// The camera stays where it looks.
void Build(GameState& game) {
    const int camX = game.camX;
    ResetDepth(game);
    LoadArena(game);
    game.camX = camX;
    PlaceArena(game);
    if (game.arenaRing > 0) PlaceRopes(game);
    // RunBoxes compares with this; without the note it would rebuild in every frame.
    game.Own<ArenaView>().shown = Look(game);
}

/// The ring stands in the middle of the picture; whoever changes the entrance sees that.
int WantedCamera(GameState& game) {
    constexpr int usualPlace = 700;
    const int ringX = game.ringX > 0 ? game.ringX : usualPlace;
    if (game.Own<ArenaView>().inUse == Row::Entrance) return 0;
    // Limits the view to the arena's edges: a screen of 800, an arena of 1400 and a ring at 700
    // give -300, within -600 to 0. The arena has to be at least as wide as the screen, or the
    // limits would be reversed.
    return std::clamp(game.screenWidth / 2 - ringX, game.screenWidth - game.arenaWidth, 0);
}

void MoveCamera(GameState& game) {
    const int way = WantedCamera(game) - game.camX;
    if (way == 0) return;
    // Covers a third of the way per frame, so 30 shrinks to 20, then 14, then 10. Below 4 it takes
    // the rest at once, since 2 / 3 is 0 in whole numbers and the camera would stop short.
    game.camX += std::abs(way) < 4 ? way : way / 3;
    PlaceArena(game);
    if (game.arenaRing > 0) PlaceRopes(game);
}

void BuildAnew(GameState& game) {
    Trace(game, "Removing arena");
    RemoveArena(game);
    Build(game);
}

// ---- The boxes make way ----

void NoteUse(GameState& game, ArenaView& view) {
    // Equals waits plus comesBack in FadeBoxes, the point where the other boxes are fully visible;
    // change them together.
    constexpr int allBack = 28;
    const double x = game.inputQueue.PointerX(), y = game.inputQueue.PointerY();
    // A pointer merely resting over another box must not bring the boxes back, so it has to have
    // moved.
    const bool pointerMoved = x != view.pointerX || y != view.pointerY;
    view.pointerX = x, view.pointerY = y;
    view.quiet += 1;
    for (const MenuBoxRecord& box : game.menuBoxes) {
        const bool pointedAt = pointerMoved && box.id != view.inUse && box.menuBox->Bounds().Has(x, y);
        if (pointedAt || (LeadsByFocus(game) && game.foc != view.inUse)) view.quiet = std::max(view.quiet, allBack);
    }
    // Comes after the loop so that a press wins over pointing and starts the quiet time anew.
    if (const int pressed = PressedBox(game); pressed > 0) view.inUse = pressed, view.quiet = 0;
}

void FadeBoxes(GameState& game, const ArenaView& view) {
    constexpr double waits = 20, comesBack = 8;
    // The others stay hidden for 20 quiet frames and return over the next 8: 0.5 at 24, 1 at 28.
    // Before the first press nothing fades.
    const double others = view.inUse == 0 ? 1 : std::clamp((view.quiet - waits) / comesBack, 0.0, 1.0);
    for (const MenuBoxRecord& box : game.menuBoxes) {
        const double alpha = box.id == view.inUse ? 1 : others;
        box.menuBox->alpha = alpha;
        for (int text : {box.menuTitleID, box.menuVariableID}) {
            game.textFields[text].textMessage->alpha = alpha;
            game.textFields[text].textOutline->alpha = alpha;
        }
    }
}

// ---- Who came to see it ----

/// For a booker the arrow leads on to his show.
void PointOnward(Picture& arrow) {
    // Turns the arrow round relative to its present state, so a second call would turn it back.
    arrow.scaleX *= -1;
    arrow.red = 0.2, arrow.green = 1.1, arrow.blue = 0.35;
}

void BeginReveal(GameState& game) {
    constexpr int crowd = 2;
    ProduceSound(game, sProceed);
    game.keytim = 10;
    game.revealTim = game.arenaSetup = 1;
    // The press that opened the doors must not also count in the reveal.
    ForgetPresses(game);
    game.menuArrow[0]->visible = false;
    // SetUpArena emptied the hall for the booker; the real crowd is set here but not seen until
    // RunReveal rebuilds the arena.
    game.arenaCrowd = game.gamArena[crowd];
    for (const MenuBoxRecord& box : game.menuBoxes) ShowBox(game, box.id, false);
}

void TellAttendance(GameState& game) {
    // For a booker the background number is also the index of the city, as in Place.
    const std::string& city = game.feds[game.fed].fedCity[game.arenaBackground];
    const std::string people = game.gamAttendance > 0 ? DisplayFigure(game.gamAttendance) + " people came to " + city : "Nobody came to " + city;
    DisplayText(game, game.menuTextCount + 1, people, 300 * game.resX, 365 * game.resY, {.size = 30, .centred = true, .framed = true, .room = 560 * game.resX});
}

void RunReveal(GameState& game) {
    constexpr int crowdComes = 10, mayLeave = 20, leaves = 50;
    game.revealTim += 1;
    if (game.revealTim >= crowdComes) TellAttendance(game);
    // The test for equality makes the cheer and the costly rebuild happen once, while the text
    // above is written again each frame.
    if (game.revealTim == crowdComes && game.arenaCrowd > 0) {
        ProduceSound(game, sCrowd[Crowd::Cheer], 0.5);
        BuildAnew(game);
    }
    const bool asked = game.cClick > 0 || game.cExit > 0;
    // A press counts from frame 21 on, so the attendance can be read first; at frame 51 the screen
    // leaves by itself.
    if (game.revealTim > leaves || (game.revealTim > mayLeave && asked)) game.screen = Screen::Calendar;
}

/// For a booker every way out is the way on.
bool OpensDoors(const GameState& game) { return Books(game) && game.cAccess > 0 && TakesInput(game); }

void RunBoxes(GameState& game) {
    auto& view = game.Own<ArenaView>();
    if (OpensDoors(game) || AsksBack(game)) {
        // Returns at once, because the boxes have just been hidden and must not be run again in
        // this frame.
        if (Books(game)) return BeginReveal(game);
        ProduceSound(game, sBack);
        game.screen = Screen::Props;
    }
    GreyBoxes(game);
    RunSettings(game, rows);
    NoteUse(game, view);
    if (view.shown != Look(game)) BuildAnew(game);
}

}  // namespace

void SetUpArena(GameState& game) {
    StartScreen(game);
    game.revealTim = 0;
    if (Books(game)) game.arenaCrowd = 0;
    // Build keeps camX, so setting it first opens the screen at its place instead of scrolling
    // there.
    game.camX = WantedCamera(game);
    Build(game);
    ShowBackArrow(game);
    if (Books(game)) PointOnward(*game.menuArrow[0]);
    LoadSettings(game, rows);
    DepthSorting(game);
}

void ArenaScreen(GameState& game) {
    StartMenuFrame(game);
    if (game.revealTim > 0) RunReveal(game);
    else RunBoxes(game);
    MoveCamera(game);
    DepthSorting(game);
    CountDown(game.keytim);
    // Asked anew, since RunBoxes may have begun the reveal in this very frame.
    if (game.revealTim == 0) {
        MenuCycle(game);
        FadeBoxes(game, game.Own<ArenaView>());
    }
    game.gotim += 1;
    if (game.screen != Screen::Arena) LeaveScreen(game);
}

void TearDownArena(GameState& game) {
    // A booker's arena is saved once the reveal has begun; without a reveal nothing is written
    // here.
    if (Books(game) && game.revealTim > 0) SaveArena(game);
    RemoveArena(game);
    ResetDepth(game);
}
