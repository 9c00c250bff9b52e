/*
 * Puts the game into a state from which a given screen can be shown, without walking the menus.
 * GoTo first settles the career, then prepares a match, an edited character or a conversation as
 * the screen needs it, and only then sets the screen and hands over to LeaveScreen. All draws use
 * the game's own random, so a seed repeats them. FindLost stands apart and looks for bodies whose
 * position is no longer a number.
 */
#include "places.h"

#include <algorithm>
#include <cmath>

#include "bodies/anim.h"
#include "career/booking/booking.h"
#include "career/new_career.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/screens.h"
#include "match/exhibition.h"
#include "match/match_rules.h"
#include "promos/play_script.h"
#include "ui/screen_flow.h"

namespace {

// LeastSeen picks its goals from this list, and among equal counts the one that stands first. A
// screen that isn't listed can still be reached by playing.
constexpr int screens[] = {Screen::Title, Screen::Options, Screen::Display, Screen::Language, Screen::Controls, Screen::Calibration, Screen::RosterSelect,
                           Screen::CharacterSelect, Screen::Preview, Screen::CardSelect, Screen::Rules, Screen::Props, Screen::Arena, Screen::Search, Screen::Calendar,
                           Screen::News, Screen::Finances, Screen::NewDate, Screen::Feed, Screen::Charts, Screen::Match, Screen::Editor, Screen::Training,
                           Screen::Meeting, Screen::Negotiations, Screen::AdWall, Screen::Advert + 1, Screen::Advert + 4, Screen::Advert + 7};

// Relies on the order of the screen numbers from Calendar to Charts. CardSelect isn't included,
// because GoTo gives it a booker's career by itself.
bool IsOfCareer(int screen) { return Range(Screen::Calendar, Screen::Charts).Has(screen) || screen == Screen::Training || screen == Screen::Meeting || screen == Screen::Negotiations; }

/// The player has picked somebody already.
void StepIn(GameState& game) {
    GetMatchRules(game, 1 + game.random.Below(25));
    AddGimmick(game, game.random.Below(36));
    CastMatch(game, game.players[1].pChar, game.players[2].pChar);
    game.matchPlayer = 1 + game.random.Below(game.no_wrestlers);
    game.players[game.matchPlayer].pControl = game.optControl;
}

/// An exhibition of any kind, or a lesson.
void PrepareMatch(GameState& game) {
    // Only the mode is cleared. gamActive keeps the running career, and GoTo takes the mode back
    // from it for the next career screen.
    game.gamMode = Career::None;
    // One time in four it is a lesson, which gets no generated exhibition.
    game.gamCard = game.random.OneIn(4) ? 1 : 0;
    game.gamTutorial = 0;
    game.gamSegment = 1 + game.random.Below(8);
    game.screenAgenda = game.gamCard > 0 ? Request::None : Request::Exhibition;
    if (game.gamCard == 0) GenerateExhibition(game);
}

void PrepareTalk(GameState& game, int screen) {
    const FederationRecord& house = game.feds[game.characters[game.gamChar].House()];
    game.negSetting = 0;
    game.gamMeetings = game.random.Below(5);
    // A house with fewer than two on its roster always sends its booker.
    game.negChar = game.random.OneIn(3) || house.fedSize < 2 ? house.fedBooker : house.fedRoster[1 + game.random.Below(house.fedSize)];
    // Nobody talks to himself, and 0 is nobody. The booker of house 2 steps in, or of house 3 for
    // somebody of house 2. That happens to a player who is the booker of his own house, whenever
    // the booker is drawn.
    if (game.negChar == game.gamChar || game.negChar == 0) game.negChar = game.feds[house.id == 2 ? 3 : 2].fedBooker;
    game.screen = screen;
    const int topics = screen == Screen::Negotiations ? 10 : game.random.OneIn(10) ? 1002 : 300;
    // Draws until a topic turns up that is written, testing each after storing it in negTopic. The
    // limit keeps it from running for ever; after it the last draw stands.
    for (int tries = 0; tries < 10000; ++tries)
        if (IsWritten(game, game.negTopic = 1 + game.random.Below(topics))) return;
}

}  // namespace

std::span<const int> AllScreens() { return screens; }

// Mode and player are set before the career is generated from them. The first character is taken
// if he suits, otherwise draws repeat until one does, so there must be at least one wrestler in
// houses 1 to 6.
void BeginCareer(GameState& game, int mode) {
    const auto suits = [&](const CharacterRecord& person) { return person.charFed > 0 && person.charFed <= 6 && person.charRole == Role::Wrestler; };
    int player = 1;
    while (!suits(game.characters[player])) player = 1 + game.random.Below(game.no_chars);
    game.gamMode = mode;
    game.gamChar = player;
    GenerateCareer(game);
    KeepCareer(game);
    game.fed = game.characters[player].charFed;
    if (mode == Career::Booker) game.feds[game.fed].fedBooker = player;
    // The sweep of a settled calendar in Frame waits for gamSaved to be 1, so a career made here
    // isn't judged there before that.
    game.gamSaved = 0;
}

void GoTo(GameState& game, int screen) {
    const bool hasCareer = game.gamActive > Career::None;
    // Now and then a new career replaces the running one, even when there is one to go on with.
    if (IsOfCareer(screen) && (!hasCareer || game.random.OneIn(20))) BeginCareer(game, 1 + game.random.Below(2));
    else if (IsOfCareer(screen)) game.gamMode = game.gamActive;
    if (screen == Screen::Calendar) game.gamMeetings = 4, game.gamCard = 0;  // as the title goes on with it
    if (screen == Screen::Preview || screen == Screen::Rules || screen == Screen::Props || screen == Screen::Match) PrepareMatch(game);
    if (screen == Screen::RosterSelect || screen == Screen::CharacterSelect || screen == Screen::Search || screen == Screen::Editor) {
        game.gamMode = Career::None;
        game.screenAgenda = Request::EditRoster;
        game.fed = 1 + game.random.Below(game.no_feds);
        game.editChar = 1 + game.random.Below(game.no_chars);
    }
    if (screen == Screen::CardSelect) {
        // A running career of another kind is replaced, as this screen is entered only as a
        // booker.
        if (game.gamActive != Career::Booker) BeginCareer(game, Career::Booker);
        game.gamMode = Career::Booker;
    }
    // Has to come after PrepareMatch, which decides on the lesson, and before StepIn, which would
    // cast a match that wasn't generated.
    if (screen == Screen::Match && game.gamCard > 0) screen = Screen::Preview;  // where the lesson is read
    if (screen == Screen::Match) StepIn(game);
    if (screen == Screen::Training) game.editChar = game.gamChar;
    if (screen == Screen::Meeting || screen == Screen::Negotiations) PrepareTalk(game, screen);
    game.screen = screen;
    LeaveScreen(game);
}

// Catches infinite values as well as NaN, and names only the first body it finds.
std::string FindLost(const GameState& game) {
    for (const PlayerRecord& body : game.players)
        if (!std::isfinite(body.pX) || !std::isfinite(body.pY)) return "slot " + std::to_string(body.id) + " is nowhere, in state " + std::to_string(body.pAnim);
    return {};
}
