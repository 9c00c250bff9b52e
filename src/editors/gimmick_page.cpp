/*
 * Runs the page for stance, walk, taunts, light and theme. Each frame it first sets which boxes
 * may be pressed, then lets the table of fields take the presses, and last has the figure or the
 * music show the value in focus, so that a choice made in this frame is already the one shown.
 */
#include "bodies/anim.h"
#include "bodies/taunts.h"
#include "bodies/taunts_table.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "editors/editor_pages.h"
#include "editors/page_fields.h"
#include "match/match_words.h"

namespace {

enum Boxes { StanceOf = 1, Walk, FirstTaunt, LastTaunt = 6, Light, Theme };
constexpr int stances = libStance.last, walks = libWalk.last, taunts = libTaunt.last;

// The table holds plain function pointers, which cannot carry an index; so the number of the taunt
// is fixed at compile time.
template <int taunt>
int& TauntOf(CharacterRecord& person) { return person.charTaunt[taunt]; }
template <int last>
std::string Count(const GameState&, int value) { return CountWords(value, last); }

// Stance, walk and taunts start at 1 because one of them is needed; light and theme may go down to
// 0, which CountWords shows as None for the theme.
constexpr PageField fields[] = {
    {StanceOf, [](CharacterRecord& person) -> int& { return person.charStance; }, {1, 2, 1, stances}, Count<stances>},
    {Walk, [](CharacterRecord& person) -> int& { return person.charWalk; }, {1, 2, 1, walks}, Count<walks>},
    {FirstTaunt, TauntOf<1>, {1, 1, 1, taunts}, Count<taunts>},
    {FirstTaunt + 1, TauntOf<2>, {1, 1, 1, taunts}, Count<taunts>},
    {FirstTaunt + 2, TauntOf<3>, {1, 1, 1, taunts}, Count<taunts>},
    {LastTaunt, TauntOf<4>, {1, 1, 1, taunts}, Count<taunts>},
    {Light, [](CharacterRecord& person) -> int& { return person.charLight; }, {1, 2, 0, Lighting::White}, [](const GameState&, int light) { return std::string(textLight[light]); }},
    {Theme, [](CharacterRecord& person) -> int& { return person.charTheme; }, {1, 2, 0, no_themes}, Count<no_themes>},
};

// A person's edit block is a single value, so it is compared once for each group of boxes.
void LockFields(GameState& game) {
    AllowPresses(game, StanceOf, LastTaunt, !IsLocked(game, EditLock::Poses));
    AllowPresses(game, Light, Light, !IsLocked(game, EditLock::Lighting));
    AllowPresses(game, Theme, Theme, !IsLocked(game, EditLock::Theme));
}

// Called in each frame while the box has the focus; without the comparison the music would start
// over every time. The volume is a percentage: 70 is handed on as 0.7.
void PlayChosenTheme(GameState& game) {
    const int theme = game.characters[0].charTheme;
    if (theme != game.chThemePlaying) PlayTheme(game, theme, 0, game.optMusicVol / 100.0);
}

/// He shows what the box in focus is about.
void ShowGimmick(GameState& game) {
    auto& editor = game.Own<CharacterEditor>();
    const CharacterRecord& person = game.characters[0];
    if (game.foc == Walk) editor.wantedState = Anim::Walk;
    if (game.foc >= FirstTaunt && game.foc <= LastTaunt) editor.wantedTaunt = LibTaunt(person.charTaunt[game.foc - FirstTaunt + 1]);
    if (game.foc == Theme) PlayChosenTheme(game);
}

}  // namespace

void RunGimmickPage(GameState& game) {
    LockFields(game);
    BrowseFields(game, fields);
    ShowGimmick(game);
}
