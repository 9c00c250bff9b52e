/*
 * Runs the page with age, gender, height, role, allegiance, eyes and prop of the character being
 * edited, characters[0]. A table ties each box to its value, its limits and its wording, and
 * BrowseFields works through that table. What a change brings with it is done afterwards: new
 * clothes for another gender, and the prop in the portrait's hand.
 */
#include "arena/prop_kinds.h"
#include "bodies/figure/portrait_props.h"
#include "career/dates.h"
#include "characters/character_rules.h"
#include "core/game_state.h"
#include "editors/editor_pages.h"
#include "editors/gender_change.h"
#include "editors/page_fields.h"
#include "ui/formatting.h"

namespace {

// Numbers of the boxes on the page, from 2 to 8. LockFields uses Age to Height as a range, so
// these three have to stay neighbours.
enum Boxes { Age = 2, GenderOf, Height, RoleOf, Allegiance, Eyes, Prop };
constexpr auto stop = AtEnds::Stop, wrap = AtEnds::Wrap;

// The list of words is a template argument, so each use becomes a plain function that fits into
// the table beside the lambdas. The value is the index into that list.
template <auto words>
std::string Word(const GameState& game, int value) { return (game.*words)[value]; }

// Each entry returns a reference, through which the value is changed in place. The age is the one
// whose wording ignores the value passed and asks CareerAge for character 0.
constexpr PageField fields[] = {
    {Age, [](CharacterRecord& person) -> int& { return person.charAge; }, {1, 1, Limits::age.first, Limits::age.last, stop}, [](const GameState& game, int) { return std::to_string(CareerAge(game, 0)) + " yrs"; }},
    {GenderOf, [](CharacterRecord& person) -> int& { return person.charGender; }, {1, 5, 0, 1, wrap}, Word<&GameState::textGender>},
    {Height, [](CharacterRecord& person) -> int& { return person.charScale[0]; }, {1, 1, Limits::height.first, Limits::height.last, stop}, [](const GameState&, int height) { return DescribeHeight(height); }},
    {RoleOf, [](CharacterRecord& person) -> int& { return person.charRole; }, {1, 5, Role::Wrestler, Role::Referee, wrap}, Word<&GameState::textRole>},
    {Allegiance, [](CharacterRecord& person) -> int& { return person.charHeel; }, {1, 5, 0, 1, wrap}, Word<&GameState::textAllegiance>},
    {Eyes, [](CharacterRecord& person) -> int& { return person.charEyes; }, {1, 5, Demeanour::Angry, Demeanour::Docile, wrap}, Word<&GameState::textDemeanour>},
    {Prop, [](CharacterRecord& person) -> int& { return person.charProp; }, {1, 2, 0, weaponKinds.last, wrap}, [](const GameState&, int prop) { return std::string(prop > 0 ? weaponKinds[prop].weapName : "None"); }},
};

/// In a career people are what they are.
void LockFields(GameState& game) {
    const bool career = InCareerUnderWay(game);
    // Covers age, gender and height together.
    AllowPresses(game, Age, Height, !career);
    // In a career only the player's own role is fixed; other people's can change unless the lock
    // forbids it.
    AllowPresses(game, RoleOf, RoleOf, !(career && game.editChar == game.gamChar) && !IsLocked(game, EditLock::RoleOnly));
    AllowPresses(game, Allegiance, Allegiance, !(career && game.gamMode == Career::Booker) && !IsLocked(game, EditLock::AllegianceOnly));
}

/// While its box is in focus he holds it.
void ShowChosenProp(GameState& game) {
    // Away from the box the prop counts as 0, which empties his hand again. The comparison below
    // spares the portrait an update in each frame.
    const int prop = game.foc == Prop ? game.characters[0].charProp : 0;
    if (game.players[1].pHolding != prop) UpdatePortraitProp(game, 1);
}

}  // namespace

void RunProfilePage(GameState& game) {
    // Remembered before BrowseFields can change it, so that clothes are changed only when the
    // gender really did.
    const int gender = game.characters[0].charGender;
    LockFields(game);
    BrowseFields(game, fields);
    if (game.characters[0].charGender != gender) DressForGender(game);
    ShowChosenProp(game);
}
