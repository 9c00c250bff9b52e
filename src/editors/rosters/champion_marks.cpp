/*
 * Shows small pictures for the four titles and the booker's desk beside their holders, and lets
 * keys hand these out. LoadChampIcons has to run first, as it places one hidden picture for each
 * mark in the RosterView. BindChampIcons then shows and moves those that a character holds.
 * CrownByKey changes the holder in the federation's record, the same field that BindChampIcons
 * reads.
 */
#include "editors/rosters/champion_marks.h"

#include "core/game_state.h"
#include "editors/keeping.h"
#include "editors/rosters/roster_strip.h"
#include "editors/rosters/roster_view.h"
#include "ui/screen_flow.h"

namespace {

// Numbered behind the titles, so that one loop from Title::World covers all marks. The number is
// also the frame of the picture.
constexpr int booker = 5;
constexpr double size = 0.62, besideEachOther = 24;

/// Who holds a mark in that federation.
int& Holder(FederationRecord& house, int mark) { return mark == booker ? house.fedBooker : house.fedChamp[mark]; }

struct CrownKey {
    int InputState::*key;
    int mark;
};
constexpr CrownKey crownKeys[] = {
    {&InputState::keyB, booker}, {&InputState::keyW, Title::World}, {&InputState::keyI, Title::Inter}, {&InputState::keyT, Title::TagOne}, {&InputState::keyY, Title::TagTwo}};

/// The school and the film people fight for no titles, the shoot fighters know no teams.
bool Awards(int fed, int mark) {
    if (mark == booker) return true;
    const bool teams = mark == Title::TagOne || mark == Title::TagTwo;
    return fed != Fed::School && fed != Fed::Hollywood && !(teams && fed == Fed::IronWill);
}

}  // namespace

void LoadChampIcons(GameState& game) {
    auto& icons = game.Own<RosterView>().menuIcon;
    for (int mark = Title::World; mark <= booker; ++mark) {
        icons[mark] = PlacePicture(game, "ChampIcon", 0, 0, mark);
        // Multiplied rather than set, which keeps the scale that PlacePicture gave it.
        icons[mark]->scaleX *= size;
        icons[mark]->scaleY *= size;
        icons[mark]->glides = true;
        icons[mark]->visible = false;
    }
}

void BindChampIcons(GameState& game, int character, double x, double y) {
    if (character <= 0) return;
    FederationRecord& house = game.feds[game.characters[character].House()];
    // Only the character that is being moved gets a place of his own for the layer, all others
    // count as place 0.
    const int place = game.moveFoc > 0 && MemberAt(game, game.moveFoc) == character ? game.moveFoc : 0;
    for (int mark = Title::World; mark <= booker; ++mark) {
        if (Holder(house, mark) != character) continue;
        const Clip& icon = game.Own<RosterView>().menuIcon[mark];
        icon->visible = true;
        icon->depth = LayerOf(game, place, RosterLayer::mark);
        icon->MoveTo(x, y);
        icon.ToTop();
        // Moves on only after a mark that was shown, so there are no gaps: a second mark lies 24
        // design units left of the first.
        x -= besideEachOther * game.resX;
    }
}

void CrownByKey(GameState& game, int character) {
    // Works only while rosters are edited, and not in a booker's career.
    if (game.screenAgenda != Request::EditRoster || game.gamMode == Career::Booker || character <= 0) return;
    const bool fullScreenKey = game.keyCtrl > 0;
    for (const CrownKey& row : crownKeys) {
        int& holder = Holder(game.feds[game.fed], row.mark);
        // Who holds the mark already is passed over, so a held key changes and keeps the rosters
        // just once.
        if (game.*row.key <= 0 || fullScreenKey || !Awards(game.fed, row.mark) || holder == character) continue;
        // One field holds one person, so the former holder loses the mark by this alone.
        holder = character;
        KeepRosters(game);
    }
}
