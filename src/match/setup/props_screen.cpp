/*
 * Runs the screen where cage, furniture, weapons, lighting and ring are chosen. SetUpProps builds
 * a box for each row and the two floors; PropsScreen steps the settings each frame and only
 * afterwards draws the headline and the things, so that both show the new values. A change of
 * game.screen is acted on at the end of the frame, when arena and rules are settled before
 * LeaveScreen.
 */
#include "match/setup/props_screen.h"

#include "arena/arena_look.h"
#include "arena/prop_kinds.h"
#include "core/game_state.h"
#include "match/match_rules.h"
#include "match/match_words.h"
#include "match/setup/headline.h"
#include "match/setup/prop_stands.h"
#include "match/setup/setting_rows.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"

namespace {

// Boxes are counted from 1 in the order of rows, so these numbers must change if a row moves.
constexpr int mostThings = 100, lightingBox = 9, filterBox = 10;

std::string Furniture(const GameState&, int kind) { return kind < 0 ? "Furniture Mix" : kind == 0 ? "Random" : Pluralize(itemKinds[kind].iName); }
std::string Weapons(const GameState&, int kind) { return kind == 0 ? "Random" : Pluralize(weaponKinds[kind].weapName); }

/// After a power cut there is no light to choose.
void HoldBlackout(GameState& game) {
    // As a settle step this runs every frame after the box was stepped, and so undoes the step
    // before the value is shown.
    if (game.gamMode == Career::None || game.gamBlackOut == 0) return;
    game.arenaLighting = Lighting::Blackout;
    OpenBox(game, lightingBox, false, "The power is out");
}

/// The week's arena, but for what this match does without.
void FilterArena(GameState& game) {
    if (game.gamMode != Career::Booker) return;
    // The arena is restored first, or filters would pile up: going from NoRing to NoCrowd must
    // bring the ring back.
    RestoreArena(game);
    switch (game.arenaFilter) {
        case ArenaFilter::BarbedWire: game.arenaRopes = Ropes::BarbedWire; break;
        case ArenaFilter::Ropeless: game.arenaRopes = Ropes::None; break;
        case ArenaFilter::NoRing: game.arenaRing = 0; break;
        case ArenaFilter::Backstage: game.arenaRing = game.arenaCrowd = 0; break;
        case ArenaFilter::NoCrowd: game.arenaCrowd = 0; break;
    }
}

constexpr double left = 158, right = 442;
constexpr AtEnds wrap = AtEnds::Wrap, stop = AtEnds::Stop;
constexpr SettingRow rows[] = {
    {"Cage", 300, 115, &GameState::arenaCage, 0, 4, wrap, 3, Word<textCage>},
    {"Furniture", left, 165, &GameState::no_items, 0, mostThings, stop, 1, Number},
    {"Selection", left, 210, &GameState::itemSelection, -1, itemKinds.last, wrap, 2, Furniture},
    {"Layout", left, 255, &GameState::itemLayout, 0, 2, wrap, 3, Word<textLayout>},
    {"Weapons", right, 165, &GameState::no_weaps, 0, mostThings, stop, 1, Number},
    {"Selection", right, 210, &GameState::weapSelection, 0, weaponKinds.last, wrap, 2, Weapons},
    {"Layout", right, 255, &GameState::weapLayout, 0, 2, wrap, 3, Word<textLayout>},
    {"Inferno", 300, 305, &GameState::matchInferno, 0, 1, wrap, 3, OnOff},
    {"Lighting", 300, 350, &GameState::arenaLighting, 0, Lighting::White, wrap, 2, Word<textLight>, HoldBlackout},
    {"Ring", 300, 70, &GameState::arenaFilter, 0, 5, wrap, 3, Word<textArenaFilter>, FilterArena},
};

/// The ring belongs to the week: only a booker takes something from it for one match, and he sets it up elsewhere.
std::span<const SettingRow> Rows(const GameState& game) {
    const std::span<const SettingRow> all(rows);
    // Ring is the last row, so leaving it out takes the first 9 and shifts no box number.
    return game.gamMode == Career::Booker ? all : all.first(filterBox - 1);
}

}  // namespace

void SetUpProps(GameState& game) {
    StartScreen(game);
    ShowMenuBackground(game, game.gamMode);
    ShowBackArrow(game);
    // Without the icon GoesOnward answers false, so a booker can only go back from here.
    if (game.gamMode != Career::Booker) ShowWayOn(game, "RingIcon");
    SetUpPropStands(game);
    LoadSettings(game, Rows(game));
}

void PropsScreen(GameState& game) {
    StartMenuFrame(game);
    if (GoesBack(game)) game.screen = Screen::Rules;
    else if (GoesOnward(game)) game.screen = Screen::Arena;
    RunSettings(game, Rows(game));
    ShowHeadline(game, game.menuTextCount + 1);
    // The counts take texts 4 and 5 past the menu's; the headline starts at 1 and must stay below
    // them.
    RunPropStands(game, game.menuTextCount + 4);
    EndMenuFrame(game);
    if (game.screen == Screen::Props) return;
    FilterArena(game);
    ConsistentRules(game);
    LeaveScreen(game);
}
