/*
 * Finds out who wants a word with the player and about what, and sends the game to that talk or on
 * to the calendar. A search clears the talk fields of the game state, names a likely visitor and
 * place, lets the wish functions overwrite them, and then looks whether topic and visitor are both
 * set. gamMeetings holds the phase between calls, so a search that finds nobody raises it and
 * starts the next one at once.
 */
#include "meetings/meetings.h"

#include "career/career.h"
#include "contracts/contract_offers.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "meetings/wishes.h"

namespace {

/// Who may come on a day; gamMeetings. Whoever comes after a match raises it once more.
enum Phase : int { ContractOffers = 1, Boss, Colleague, AllHeld };

void ExpectNobody(GameState& game) {
    game.fed = PlayersHouse(game);
    game.negChar = game.negTopic = game.negVariable = 0;
}

/// Backstage; a booker's people find him in his office as often.
void ExpectColleague(GameState& game) {
    ExpectNobody(game);
    game.negSetting = Rnd(game, MeetingPlace::Street, MeetingPlace::Gym);
    game.negView = Rnd(game, -1, 1);
    if (Books(game) && game.random.OneIn(2)) game.negSetting = MeetingPlace::Office;
}

// A topic without a visitor counts as nobody, as when FindBoss gave 0, and so does a visitor who
// is the player himself.
bool SomebodyComes(const GameState& game) { return game.negTopic != 0 && game.negChar > 0 && game.negChar != game.gamChar; }

void FindBookerMeetings(GameState& game) {
    ExpectNobody(game);
    game.negSetting = MeetingPlace::Office;
    game.negView = 0;
    // The boss stands here before anybody thinks, because a wish that names no visitor keeps this
    // one.
    game.negChar = FindBoss(game);
    Books(game) ? ThinkAsOwner(game) : ThinkAsBooker(game);
}

void FindWrestlerMeetings(GameState& game) {
    ExpectColleague(game);
    Books(game) ? ThinkAsStaff(game) : ThinkAsColleague(game);
    if (!IsHere(game, game.negChar)) game.negTopic = 0;
}

void LookFor(GameState& game, void (*find)(GameState&)) {
    find(game);
    if (SomebodyComes(game)) {
        game.screen = Screen::Meeting;
        return;
    }
    // With nobody in phase 2 this goes to 3, and from there to 4, where the calendar ends the
    // recursion.
    game.gamMeetings += 1;
    FindMeetings(game);
}

}  // namespace

void FindMeetings(GameState& game) {
    Trace(game, "Finding meetings (gamMeetings=" + std::to_string(game.gamMeetings) + ")");
    switch (game.gamMeetings) {
        case ContractOffers: return FindContractOffers(game);
        case Boss: return LookFor(game, FindBookerMeetings);
        case Colleague: return LookFor(game, FindWrestlerMeetings);
        case AllHeld: game.screen = Screen::Calendar; break;
        default: break;
    }
}

bool IsWeekOver(const GameState& game) { return Wrestles(game) && game.gamMeetings > AllHeld; }

/// Once a match was held nobody comes before the show any more.
void FindMatchMeetings(GameState& game) {
    game.gamMeetings = std::max<int>(game.gamMeetings, AllHeld);
    ExpectColleague(game);
    ThinkOfMatch(game);
    if (!SomebodyComes(game) && game.random.OneIn(2)) FindWrestlerMeetings(game);
    if (!SomebodyComes(game)) game.negChar = game.negTopic = 0;
}
